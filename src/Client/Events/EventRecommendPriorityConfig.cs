namespace ZOLT;

/// <summary>Which events players of a level see, and in what order.</summary>
public sealed class EventRecommendPriorityConfig : DataAsset
{
    /// <summary>Seconds for which the village's menu announces an event.</summary>
    public int HudRecommendBoardDuration { get; set; } = 60;

    public List<EventRecommendPriorityLevelConfig> Config { get; set; } = [];

    public EventRecommendPriorityLevelConfig? Get(int playerLevel) =>
        Config.Find(band => band.StartPlayerLevel <= playerLevel && playerLevel <= band.EndPlayerLevel);
}

[Authored]
public sealed class EventRecommendPriorityLevelConfig
{
    public int StartPlayerLevel { get; set; }

    public int EndPlayerLevel { get; set; }

    /// <summary>The most important ones first.</summary>
    public List<BaseEventType> Priorities { get; set; } = [];

    /// <summary>Those that the village's menu announces.</summary>
    public List<BaseEventType> Recommended { get; set; } = [];
}
