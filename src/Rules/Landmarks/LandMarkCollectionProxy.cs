using Dorvane.BaseGame.Core.World;

namespace ZOLT;

/// <summary>The landmarks that the player has unlocked. Each waits for an area of the reef and one of the globe.</summary>
public sealed class LandMarkCollectionProxy : RecordProxy<LandMarkCollection>
{
    /// <summary>What a landmark still waits for.</summary>
    public enum LandMarkUnlockState
    {
        UNKNOWN = 0,
        CANNOT_UNLOCK = 1,
        ONLY_REEF_AREA_UNLOCKED = 2,
        ONLY_MAP_AREA_UNLOCKED = 3,
        CAN_UNLOCK = 4,
        UNLOCKED = 5,
    }

    private LandMarkConfig Config => GameConfigCollection.GetLandMarkConfig();

    public bool HasCollection(int landmarkId) => Record.Collections.Contains(landmarkId);

    public void AddCollection(int landmarkId)
    {
        if (!HasCollection(landmarkId))
        {
            Record.Collections.Add(landmarkId);
        }
    }

    /// <exception cref="ValidationException">There is no such landmark.</exception>
    public LandMarkUnlockState GetState(int landmarkId)
    {
        if (HasCollection(landmarkId))
        {
            return LandMarkUnlockState.UNLOCKED;
        }

        LandMarkConfigElement row =
            Config.Get(landmarkId) ?? throw new ValidationException($"there is no landmark {landmarkId}");
        return (IsReefAreaOpen(row.reef_area_id), IsMapAreaConquered(row.map_area_id)) switch
        {
            (true, true) => LandMarkUnlockState.CAN_UNLOCK,
            (true, false) => LandMarkUnlockState.ONLY_REEF_AREA_UNLOCKED,
            (false, true) => LandMarkUnlockState.ONLY_MAP_AREA_UNLOCKED,
            _ => LandMarkUnlockState.CANNOT_UNLOCK,
        };
    }

    /// <summary>Unlocks the landmarks that come with an area of the reef.</summary>
    public void UnlockByArea(int actionAreaId)
    {
        foreach (LandMarkConfigElement row in Config.Get(row => row.auto_unlock && row.reef_area_id == actionAreaId))
        {
            AddCollection(row.landmark_id);
            DataOwner!.OnPlayerDataUpdatedWithInt(PlayerDataUpdateEventConst.LANDMARK_UNLOCK, row.landmark_id);
        }
    }

    private bool IsReefAreaOpen(int areaId) => areaId >= 1 && DataOwner!.GetPlayerStatus().AreaUnlocked(areaId);

    /// <summary>The player has been there and has gone on.</summary>
    private bool IsMapAreaConquered(int areaId) =>
        areaId < 0 || DataOwner!.GetArena().Explorations.SkipLast(1).Contains(areaId);
}
