using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>The farm lands of the trials.</summary>
[GameConfig("TrialFarm")]
public class TrialFarmConfig : GameConfigWithElement<TrialFarmConfigElement>
{
    [GameConfigItem("farm_fields")]
    protected List<TrialFarmConfigElement> farm_fields = [];

    [GameConfigItem("food_rush")]
    protected List<FoodRush> food_rush = [];

    private readonly RowIndex<int, TrialFarmConfigElement> byId = new(row => row.area_id);

    public List<TrialFarmConfigElement> FarmFields => farm_fields;

    public FoodRush FoodRush => food_rush[0];

    public TrialFarmConfigElement? GetAreaConfig(int id) => byId.Find(farm_fields, id);
}

[SerializableDataClass]
public sealed class TrialFarmConfigElement : SerializableDataBase
{
    [SerializableDataField("area_id")]
    public int area_id { get; init; }

    /// <summary>Level n at index n − 1.</summary>
    [SerializableDataField("levels")]
    public List<TrialFarmConfigElementLevel> levels { get; init; } = [];
}

[SerializableDataClass]
public sealed class TrialFarmConfigElementLevel : SerializableDataBase
{
    [SerializableDataField("area_id")]
    public int area_id { get; init; }

    /// <summary>Tells the rows apart for whoever writes them; nothing reads it.</summary>
    [SerializableDataField("level")]
    public int level { get; init; }

    [SerializableDataField("amount_per_h")]
    public long amount_per_h { get; init; }

    /// <summary>How long the land produces until its store is full.</summary>
    [SerializableDataField("duration_s")]
    public int duration_s { get; init; }

    [SerializableDataField("product")]
    public string product { get; init; } = "";

    /// <summary>What must have been harvested before the land rises above this level.</summary>
    [SerializableDataField("unlock_cost")]
    public ItemDesc unlock_cost { get; init; } = new();

    /// <summary>Given when the land reaches this level.</summary>
    [SerializableDataField("hunting_rewared")]
    public ItemDesc hunting_rewared { get; init; } = new();

    [SerializableDataField("slots")]
    public List<TrialFarmConfigElementSlot> slots { get; init; } = [];
}

/// <summary>What a farmer must be. Empty texts and zeros ask for nothing.</summary>
[SerializableDataClass]
public sealed class TrialFarmConfigElementSlot : SerializableDataBase
{
    [SerializableDataField("breed_id")]
    public string breed_id { get; init; } = "";

    [SerializableDataField("breed_type")]
    public string breed_type { get; init; } = "";

    [SerializableDataField("breed_level")]
    public int breed_level { get; init; }

    [SerializableDataField("breed_star")]
    public int breed_star { get; init; }

    [SerializableDataField("breed_quality")]
    public int breed_quality { get; init; }
}

/// <summary>The bonus harvest that is offered now and then.</summary>
[SerializableDataClass]
public sealed class FoodRush : SerializableDataBase
{
    [SerializableDataField("food_rush_trigger_time_s")]
    public int food_rush_trigger_time_s { get; set; }

    [SerializableDataField("food_rush_icon_duration_s")]
    public int food_rush_icon_duration_s { get; init; }

    [SerializableDataField("food_rush_cd_s")]
    public int food_rush_cd_s { get; set; }

    [SerializableDataField("food_rush_times_per_day")]
    public int food_rush_times_per_day { get; init; }

    /// <summary>Minutes of production.</summary>
    [SerializableDataField("food_rush_reward_factor")]
    public int food_rush_reward_factor { get; init; }

    [SerializableDataField("ads_reward_factor")]
    public int ads_reward_factor { get; init; }
}
