using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>The stories that appear on the globe, with the sharks that their battles draw.</summary>
[GameConfig("MapEvent")]
public class MapEventConfig : GameConfigBase
{
    /// <summary>Kinds of map event.</summary>
    public enum Type
    {
        IDLE_EVENT = 7101,
        BATTLE_TEASE_EVENT = 7202,
        BATTLE_NSTAR_EVENT = 7301,
        BATTLE_ENDLESS_EVENT = 7401,
        BOSS_FIGHT = 7501,
    }

    [GameConfigItem("stories")]
    protected List<MapEventStoryConfig> stories = [];

    [GameConfigItem("shark_pools")]
    protected List<MapEventSharkPoolConfig> shark_pools = [];

    [GameConfigItem("battle_event_tiers")]
    protected List<MapEventBattlePlayerSharkLevelConfig> player_shark_levels = [];

    [GameConfigItem("trial_opponent_settings")]
    protected List<MapEventBattleOpponentSharkLevelConfig> opponent_shark_levels = [];

    [GameConfigItem("settings")]
    protected MapEventSetting settings = new();

    private readonly RowIndex<string, MapEventStoryConfig> byStoryId = new(row => row.story_id);
    private readonly RowIndex<int, MapEventSharkPoolConfig> byPoolId = new(row => row.pool_id);
    private readonly RowIndex<int, MapEventBattlePlayerSharkLevelConfig> levelsByTier = new(row => row.tier);

    public MapEventSetting Setting => settings;

    /// <summary>The enabled stories that meet a condition.</summary>
    public List<MapEventStoryConfig> GetStories(Predicate<MapEventStoryConfig> condition) =>
        stories.FindAll(story => story.enable >= 1 && condition(story));

    /// <summary>A story, enabled or not.</summary>
    public MapEventStoryConfig? GetStoryConfig(string? storyId) => byStoryId.Find(stories, storyId);

    public MapEventConfigElement? GetEventConfig(int eventId)
    {
        foreach (MapEventStoryConfig story in stories)
        {
            if (GetEventConfigFromStory(story, eventId) is { } found)
            {
                return found;
            }
        }

        return null;
    }

    public MapEventConfigElement? GetEventConfigFromStory(MapEventStoryConfig story, int eventId) =>
        Find(story.idle_event_list, eventId)
        ?? Find(story.trial_event_list, eventId)
        ?? Find(story.nstar_event_list, eventId)
        ?? Find(story.endless_event_list, eventId)
        ?? Find(story.boss_event_list, eventId);

    /// <summary>The species of a pool; a new empty list when there is no such pool.</summary>
    public List<string> GetSharkPoolByPoolId(int poolId) => byPoolId.Find(shark_pools, poolId)?.breeds ?? [];

    public MapEventBattlePlayerSharkLevelConfig? GetPlayerSharkLevelConfig(int tier) =>
        levelsByTier.Find(player_shark_levels, tier);

    public List<MapEventBattleOpponentSharkLevelConfig> GetOpponentSharkLevelSetting() => opponent_shark_levels;

    private static MapEventConfigElement? Find<TEvent>(List<TEvent>? events, int eventId)
        where TEvent : MapEventConfigElement
    {
        if (events != null)
        {
            foreach (TEvent row in events)
            {
                if (row.event_id == eventId)
                {
                    return row;
                }
            }
        }

        return null;
    }
}

/// <summary>Species from which the teams of an event are drawn.</summary>
[SerializableDataClass]
public sealed class MapEventSharkPoolConfig : SerializableDataBase
{
    [SerializableDataField("pool_id")]
    public int pool_id { get; init; }

    [SerializableDataField("breeds")]
    public List<string> breeds { get; init; } = [];
}

/// <summary>How strong the player's sharks are in event battles.</summary>
[SerializableDataClass]
public sealed class MapEventBattlePlayerSharkLevelConfig : SerializableDataBase
{
    [SerializableDataField("tier")]
    public int tier { get; init; }

    [SerializableDataField("shark_level")]
    public int shark_level { get; init; }

    [SerializableDataField("shark_skill_level")]
    public int shark_skill_level { get; init; }
}

/// <summary>How much stronger the opponent of an event's n-th battle is.</summary>
[SerializableDataClass]
public sealed class MapEventBattleOpponentSharkLevelConfig : SerializableDataBase
{
    /// <summary>Counted from 1.</summary>
    [SerializableDataField("battle_number")]
    public int battle_number { get; init; }

    [SerializableDataField("level_difference")]
    public int level_difference { get; init; }

    [SerializableDataField("skill_difference")]
    public int skill_difference { get; init; }
}

[SerializableDataClass]
public sealed class MapEventSetting : SerializableDataBase
{
    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("max_point")]
    public int max_point { get; init; }

    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("refresh_cd")]
    public int refresh_cd { get; init; }

    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("hourly_chest_id")]
    public string hourly_chest_id { get; init; } = "";

    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("hourly_chest_cd")]
    public int hourly_chest_cd { get; init; }

    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("retry_cost_type")]
    public string retry_cost_type { get; init; } = "";

    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("retry_cost_amount")]
    public int retry_cost_amount { get; init; }

    /// <summary>Seconds that an expiring event lasts.</summary>
    [SerializableDataField("duration")]
    public int duration { get; init; }
}
