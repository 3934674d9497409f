using Dorvane.BaseGame.Core.Utils;
using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.Essential.LiveEvents;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>The live events that put stories on the globe, kept for a while because many pages and clocks ask each second.</summary>
public static class LiveMapEventCache
{
    /// <summary>Seconds after which a list is read anew.</summary>
    public const int LiveEventConfigRefreshInterval = 600;

    /// <remarks>A login brings a new world, and with it a new list.</remarks>
    public static List<LiveEventItem> GetAllMapEventConfigsFromCache()
    {
        GameWorld world = DataManager.DataContext!.GameWorld!;
        long now = TimeUtil.ServerTime;
        Reading latest = GameEngine.Current.Part<Reading>();
        if (latest.World != world || now - latest.Time > LiveEventConfigRefreshInterval)
        {
            latest.World = world;
            latest.Time = now;
            latest.Configs = LiveMapEventHelper.GetAllMapEventConfigs(DataManager.LiveEventData);
        }

        return latest.Configs;
    }

    private sealed class Reading
    {
        public GameWorld? World { get; set; }

        public long Time { get; set; }

        public List<LiveEventItem> Configs { get; set; } = [];
    }
}
