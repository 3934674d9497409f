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
