using Vantor;

namespace ZOLT;

/// <summary>The log, the console and the other tools that lie above the game of a developer. Players never get them.</summary>
public static class DeveloperOverlay
{
    private const string Layout = "developers/Overlay";

    /// <summary>Makes this run a developer's: commands are allowed, and the tools stay until the program ends.</summary>
    public static void Open(GameEngine engine)
    {
        AppConfig config = engine.Part<AppConfig>();
        (config.HasTools, config.Data.ClientDebugOn) = (true, true);
        ProfilerLoading profiler = engine.Part<ProfilerLoading>();
        profiler.IsRecording = true;
        profiler.LogCurrentTime("enginestartup");
        profiler.BeginSample("loading...loadingtime");
        engine.Assets.Load<Template>(Layout)!.Copy().SurvivesScenes = true;
    }
}
