using Vantor;

namespace Dorvane.ClientSDK.Network;

/// <summary>The HTTP client of one running game. Get it with <c>engine.Part&lt;EngineNetwork&gt;()</c>.</summary>
/// <remarks>Answers arrive at the beginning of a frame, before any script's update.</remarks>
public sealed class EngineNetwork : IDisposable
{
    public EngineNetwork(GameEngine engine)
    {
        HttpClient = new(engine.Platform.Clock) { OnCallbackFailed = fault => engine.Log.Failure(fault, "Failed to run action") };
        engine.Phases.Add(FramePhase.TouchesSampled, HttpClient.Update, int.MinValue);
        Reports = new DravelClient(HttpClient);
        Reports.SetupExceptionHandling(engine.Log);
    }

    public VantorHttpClient HttpClient { get; }

    /// <summary>Reports faults to the game's makers, also those that come before any session.</summary>
    public DravelClient Reports { get; }

    public void Dispose() => HttpClient.Dispose();
}
