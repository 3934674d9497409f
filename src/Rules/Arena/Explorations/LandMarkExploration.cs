using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>The sharks that explore sea areas for the player.</summary>
[SerializableDataClass("LandMarkExploration")]
public sealed class LandMarkExploration : GameData
{
    [SerializableDataField("explorations")]
    private List<LandMarkExplorationStatus> statuses = [];

    /// <summary>The player has seen the page that announces explorations.</summary>
    [SerializableDataField("is_unlock_ui_viewed")]
    public bool IsUnlockUIViewed { get; set; }

    public List<LandMarkExplorationStatus> GetAll() => statuses;

    public LandMarkExplorationStatus? GetByAreaId(int areaId) => statuses.Find(status => status.AreaId == areaId);

    /// <summary>Takes the place of whatever the area had.</summary>
    public void AddStatus(LandMarkExplorationStatus status)
    {
        statuses.RemoveAll(other => other.AreaId == status.AreaId);
        statuses.Add(status);
    }
}

/// <summary>The exploration of one sea area.</summary>
[SerializableDataClass("LandMarkExplorationStatus")]
public sealed class LandMarkExplorationStatus : SerializableDataBase
{
    [SerializableDataField("area_id")]
    public int AreaId { get; set; }

    [SerializableDataField("end_time")]
    public long EndTime { get; set; }

    /// <summary>The sharks sent. While they are here they are not among the player's own.</summary>
    [SerializableDataField("fishes")]
    public List<FishData>? Fishes { get; set; }

    /// <summary>The highest chest tier that the sharks' power reaches; -1 for none.</summary>
    [SerializableDataField("chest_possibility_index")]
    public int ChestPossibilityIndex { get; set; }

    /// <summary>The chest that waits; -1 for none.</summary>
    [SerializableDataField("chest_index")]
    public int ChestIndex { get; set; }

    [SerializableDataField("chest_next_refresh_time")]
    public long NextChestRefreshTimeStamp { get; set; }
}
