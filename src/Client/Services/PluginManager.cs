using Vantor;

namespace ZOLT;

/// <summary>An outside service that counts how players get on.</summary>
public interface IMilestoneService
{
    void TrackEvent(string eventName);
}

/// <summary>Tells the services that the build is connected to about a player's milestones. One that fails stops no other.</summary>
public sealed class PluginManager(GameEngine engine)
{
    public List<IMilestoneService> Services { get; } = [];

    /// <summary>What the attribution service knows about the installation; empty until it answers.</summary>
    public string ConversionData { get; set; } = "";

    /// <summary>The link through which a social network sent the player; empty without one.</summary>
    public string DeferredDeepLinkData { get; set; } = "";

    public static void TrackEvent(string eventName)
    {
        PluginManager plugins = GameEngine.Current.Part<PluginManager>();
        plugins.Tell(eventName);
    }

    private void Tell(string eventName)
    {
        engine.Log.Info($"Milestone: {eventName}");
        foreach (IMilestoneService service in Services)
        {
            engine.Guard.Run(service, s => s.TrackEvent(eventName));
        }
    }
}
