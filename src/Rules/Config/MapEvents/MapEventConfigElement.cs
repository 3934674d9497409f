using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>What an event asks and pays.</summary>
[SerializableDataClass]
public class MapEventConfigElement : SerializableDataBase
{
    [SerializableDataField("event_id")]
    public int event_id { get; init; }
}

/// <summary>Sharks are sent away for a time.</summary>
[SerializableDataClass]
public sealed class MapEventConfigIdleEvent : MapEventConfigElement
{
    /// <summary>How many sharks; empty means one.</summary>
    [SerializableDataField("quest_parameter1")]
    public string quest_parameter1 { get; init; } = "";

    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("quest_parameter2")]
    public string quest_parameter2 { get; init; } = "";

    /// <summary>Seconds.</summary>
    [SerializableDataField("event_duration")]
    public int event_duration { get; init; }

    [SerializableDataField("shark_power_requirement")]
    public int shark_power_requirement { get; init; }

    [SerializableDataField("rewards")]
    public List<ItemDesc> rewards { get; init; } = [];
}

/// <summary>A boss that keeps its wounds from fight to fight.</summary>
[SerializableDataClass]
public sealed class MapEventConfigBossFightEvent : MapEventConfigElement
{
    [SerializableDataField("daily_fight_count")]
    public int daily_fight_count { get; init; } = 3;

    [SerializableDataField("addional_fight_cost")]
    public List<ItemDesc> addional_fight_cost { get; init; } = [new(ItemTypeConfig.Diamond, 10)];
}

/// <summary>A row of battles.</summary>
[SerializableDataClass]
public class MapEventConfigBattleEvent : MapEventConfigElement
{
    /// <summary>Kinds of battle event.</summary>
    public enum eSubMode
    {
        UNKNOWN = 0,
        TEASE = 1,
        NSTAR = 2,
        ENDLESS = 3,
    }

    [SerializableDataField("battle_amount")]
    public int battle_amount { get; init; }

    [SerializableDataField("progression_rewards")]
    public List<MapEventConfigBattleEventReward> progression_rewards { get; init; } = [];

    /// <summary>None when the server finds the opponents.</summary>
    [SerializableDataField("opponent_decks")]
    public List<MapEventConfigBattleEventOpponentDeck>? opponent_decks { get; init; }

    public virtual eSubMode SubMode => eSubMode.UNKNOWN;
}

/// <summary>Battles with sharks that the player has yet to breed.</summary>
[SerializableDataClass]
public sealed class MapEventConfigTeaseEvent : MapEventConfigBattleEvent
{
    [SerializableDataField("shark_slot1_pool")]
    public int shark_slot1_pool { get; init; }

    [SerializableDataField("shark_slot2_pool")]
    public int shark_slot2_pool { get; init; }

    [SerializableDataField("shark_slot3_pool")]
    public int shark_slot3_pool { get; init; }

    [SerializableDataField("banned_shark_pool")]
    public int banned_shark_pool { get; init; }

    public override eSubMode SubMode => eSubMode.TEASE;
}

/// <summary>Battles with a team chosen from a pool.</summary>
[SerializableDataClass]
public sealed class MapEventConfigNStarEvent : MapEventConfigBattleEvent
{
    [SerializableDataField("shark_pool")]
    public int shark_pool { get; init; }

    public override eSubMode SubMode => eSubMode.NSTAR;
}

/// <summary>Battles with the player's own sharks, who keep their wounds.</summary>
[SerializableDataClass]
public sealed class MapEventConfigEndlessEvent : MapEventConfigBattleEvent
{
    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("opponent_level_min")]
    public int opponent_level_min { get; init; }

    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("opponent_level_max")]
    public int opponent_level_max { get; init; }

    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("powers")]
    public List<int> powers { get; init; } = [];

    public override eSubMode SubMode => eSubMode.ENDLESS;
}

/// <summary>What reaching a number of points pays.</summary>
[SerializableDataClass]
public sealed class MapEventConfigBattleEventReward : SerializableDataBase
{
    [SerializableDataField("points")]
    public int points { get; init; }

    [SerializableDataField("rewards")]
    public List<ItemDesc> rewards { get; init; } = [];
}

/// <summary>A team of opponents.</summary>
[SerializableDataClass]
public sealed class MapEventConfigBattleEventOpponentDeck : SerializableDataBase
{
    [SerializableDataField("deck_id")]
    public int deck_id { get; init; }

    [SerializableDataField("deck")]
    public List<string> deck { get; init; } = [];
}
