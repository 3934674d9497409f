using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>The lands that won trials have opened, on which sharks farm food.</summary>
[SerializableDataClass("TrialFarm")]
public sealed class TrialFarm : GameData
{
    /// <summary>One for each trial section.</summary>
    [SerializableDataField("lands")]
    public List<LandData> lands = [];

    [SerializableDataField("food_rush")]
    public FoodRushData food_rush = new();
}

/// <summary>Its id is that of the trial section.</summary>
[SerializableDataClass("SectionData")]
public sealed class LandData : FarmField
{
    /// <summary>The explored level; 0 before the first.</summary>
    [SerializableDataField("level")]
    public int level;

    /// <summary>The farmers of the current level.</summary>
    [SerializableDataField("slots")]
    public List<SlotData> slots = [];

    /// <summary>What the land has put into storage so far.</summary>
    [SerializableDataField("resources")]
    public List<ItemDesc> resources = [];
}

[SerializableDataClass("SlotData")]
public sealed class SlotData : SerializableDataBase
{
    /// <summary>The farmer's uid; empty while the slot is free.</summary>
    [SerializableDataField("fish_id")]
    public string fish_id = "";
}

/// <summary>Food rushes claimed on the day of the last one.</summary>
[SerializableDataClass("FoodRushData")]
public sealed class FoodRushData : SerializableDataBase
{
    [SerializableDataField("claim_times")]
    public int claim_times;

    [SerializableDataField("last_refresh_time")]
    public long last_refresh_time;
}
