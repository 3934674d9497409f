/*
 * Holds the shared settings, the rows of each area with their chests, and a list of rewards graded
 * by team power. Callers fetch an area by id, read a chest weight by index, and turn a team's
 * power into items through GetRecycleRewards. Nothing here records a journey in progress.
 */
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>Journeys of some days on which sharks find chests and do not come back.</summary>
[GameConfig("LandmarkChest")]
public class LandMarkExplorationConfig : GameConfigBase
{
    /// <summary>
    /// Starts as an empty record, whose weights are 0 and whose refresh_time is an empty string.
    /// </summary>
    [GameConfigItem("settings")]
    protected LandMarkExplorationSetting settings = new();

    [GameConfigItem("areas")]
    protected List<LandMarkExplorationAreaElement> areas = [];

    /// <summary>
    /// Rows must stand in ascending order of power, because the last row that the team reaches
    /// wins. With rows at 100, 200 and 300, a team of 250 gets the row of 200, and a team of 50
    /// falls back to that of 100. At least one row is needed for that fallback.
    /// </summary>
    [GameConfigItem("recycle_list")]
    protected List<LandMarkExplorationRecycleRewardElement> recycleList = [];

    private readonly RowIndex<int, LandMarkExplorationAreaElement> byAreaId = new(row => row.area_id);

    public LandMarkExplorationSetting GetSettings() => settings;

    public LandMarkExplorationAreaElement? GetByAreaId(int areaId) => byAreaId.Find(areas, areaId);

    /// <summary>What the sharks of a team are worth at the end; a team below the first row is paid by the first row.</summary>
    public List<ItemDesc> GetRecycleRewards(int teamPower) =>
        (recycleList.FindLast(row => row.power <= teamPower) ?? recycleList[0]).items;
}

[SerializableDataClass]
public sealed class LandMarkExplorationSetting : SerializableDataBase
{
    [SerializableDataField("chest_weight1")]
    public int chest_weight1 { get; init; }

    [SerializableDataField("chest_weight2")]
    public int chest_weight2 { get; init; }

    [SerializableDataField("chest_weight3")]
    public int chest_weight3 { get; init; }

    /// <summary>Local time of day, hours and minutes.</summary>
    [SerializableDataField("refresh_time")]
    public string refresh_time { get; init; } = "";

    /// <summary>
    /// The index counts from 0 while the field names count from 1, so index 2 gives chest_weight3.
    /// Any other index weighs 0 instead of throwing.
    /// </summary>
    public int GetChestWeightByIndex(int index) => index switch
    {
        0 => chest_weight1,
        1 => chest_weight2,
        2 => chest_weight3,
        _ => 0,
    };
}

[SerializableDataClass]
public sealed class LandMarkExplorationAreaElement : SerializableDataBase
{
    [SerializableDataField("area_id")]
    public int area_id { get; init; }

    [SerializableDataField("duration_day")]
    public int duration_day { get; init; }

    [SerializableDataField("max_shark")]
    public int max_shark { get; init; }

    [SerializableDataField("chests")]
    public List<LandMarkExplorationChestElement> chests { get; init; } = [];

    /// <summary>
    /// Reads no field, so every area counts as enabled.
    /// </summary>
    public bool IsEnable() => true;
}

[SerializableDataClass]
public sealed class LandMarkExplorationChestElement : SerializableDataBase
{
    [SerializableDataField("required_power")]
    public int required_power { get; init; }

    [SerializableDataField("chest_amount")]
    public int chest_amount { get; init; }

    [SerializableDataField("chest_id")]
    public string chest_id { get; init; } = "";
}

[SerializableDataClass]
public sealed class LandMarkExplorationRecycleRewardElement : SerializableDataBase
{
    /// <summary>
    /// Inclusive lower bound: a team of exactly this power reaches the row.
    /// </summary>
    [SerializableDataField("power")]
    public int power { get; init; }

    [SerializableDataField("items")]
    public List<ItemDesc> items { get; init; } = [];
}
