using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>Where battles take place, and the reward bubbles that drift through them. All keys are ids as text.</summary>
[GameConfig("BattleArea")]
public class BattleAreaConfig : GameConfigBase
{
    [GameConfigItem("areas")]
    protected Dictionary<string, BattleAreaConfigItem> areas = [];

    [GameConfigItem("pools")]
    protected Dictionary<string, BattleAreaBubblePoolConfigItem> pools = [];

    [GameConfigItem("bubbles")]
    protected Dictionary<string, BattleAreaBubbleConfigItem> bubbles = [];

    public IReadOnlyDictionary<string, BattleAreaConfigItem> Areas => areas;

    public IReadOnlyDictionary<string, BattleAreaBubblePoolConfigItem> Pools => pools;

    public IReadOnlyDictionary<string, BattleAreaBubbleConfigItem> Bubbles => bubbles;
}

[SerializableDataClass]
public sealed class BattleAreaConfigItem : SerializableDataBase
{
    /// <summary>Tells the rows apart for whoever writes them; nothing reads it.</summary>
    [SerializableDataField("area_id")]
    public int area_id { get; init; }

    [SerializableDataField("opening_bubbles_pool_id")]
    public int opening_bubbles_pool_id { get; init; }

    [SerializableDataField("combat_bubbles_pool_id")]
    public int combat_bubbles_pool_id { get; init; }
}

[SerializableDataClass]
public sealed class BattleAreaBubblePoolConfigItem : SerializableDataBase
{
    /// <summary>Tells the rows apart for whoever writes them; nothing reads it.</summary>
    [SerializableDataField("pool_id")]
    public int pool_id { get; init; }

    [SerializableDataField("bubbles")]
    public List<BattleAreaBubblePoolElementConfigItem> bubbles { get; init; } = [];
}

[SerializableDataClass]
public sealed class BattleAreaBubblePoolElementConfigItem : SerializableDataBase
{
    [SerializableDataField("id")]
    public int id { get; init; }

    [SerializableDataField("weight")]
    public int weight { get; init; }
}

[SerializableDataClass]
public sealed class BattleAreaBubbleConfigItem : SerializableDataBase
{
    [SerializableDataField("bubble_id")]
    public int bubble_id { get; init; }

    [SerializableDataField("bubble_name")]
    public string bubble_name { get; init; } = "";

    /// <summary>Empty: no item.</summary>
    [SerializableDataField("reward_id")]
    public string reward_id { get; init; } = "";

    [SerializableDataField("reward_amount")]
    public int reward_amount { get; init; }

    /// <summary>0: no limit.</summary>
    [SerializableDataField("limit_per_day")]
    public int limit_per_day { get; init; }

    /// <summary>What comes once the day's limit is reached; 0: nothing.</summary>
    [SerializableDataField("fallback_bubble_id")]
    public int fallback_bubble_id { get; init; }

    /// <param name="collected">How many of them the player has had today.</param>
    public bool IsWithinLimit(int amount, int collected) => limit_per_day == 0 || limit_per_day >= (long)amount + collected;
}
