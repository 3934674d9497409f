using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.Utils;
using Dorvane.BaseGame.Core.World;

namespace ZOLT;

/// <summary>Sharks explore sea areas for some days and find a chest a day.</summary>
public sealed class LandMarkExplorationProxy : RecordProxy<LandMarkExploration>
{
    /// <summary>Where an exploration stands.</summary>
    public enum eLandMarkExploreState
    {
        LOCKED = 0,

        /// <summary>Sharks can be sent.</summary>
        FREE = 1,

        /// <summary>The next chest is waited for.</summary>
        CHEST_CD = 2,

        CAN_CLAIM = 3,

        /// <summary>There will be no further chest.</summary>
        EXPIRED = 4,
    }

    private LandMarkExplorationConfig Config => GameConfigCollection.GetLandMarkExplorationConfig();

    /// <remarks>The sharks sent out are the player's own: one of an unknown species fails the load, or it would be lost for good.</remarks>
    public override void PostLoad(GameConfigCollection gameConfigCollection)
    {
        base.PostLoad(gameConfigCollection);
        Record.GetAll().ForEach(status => status.Fishes?.ForEach(fish => fish.Init(gameConfigCollection)));
    }

    /// <summary>Opens an area for explorations, or forgets what went on there.</summary>
    public void AddStatusData(int areaId) => Record.AddStatus(new LandMarkExplorationStatus { AreaId = areaId });

    public LandMarkExplorationStatus? GetStatusData(int areaId) => Record.GetByAreaId(areaId);

    public List<LandMarkExplorationStatus> GetAllStatusDatas() => Record.GetAll();

    public eLandMarkExploreState GetState(int areaId) => GetStatusData(areaId) switch
    {
        null => eLandMarkExploreState.LOCKED,
        { Fishes: null or { Count: 0 } } => eLandMarkExploreState.FREE,
        { ChestIndex: >= 0 } => eLandMarkExploreState.CAN_CLAIM,
        var status when status.EndTime < status.NextChestRefreshTimeStamp => eLandMarkExploreState.EXPIRED,
        _ => eLandMarkExploreState.CHEST_CD,
    };

    /// <summary>Seconds until the next chest.</summary>
    public static int GetNextChestCD(LandMarkExplorationStatus status, long time) =>
        (int)Math.Clamp(status.NextChestRefreshTimeStamp - time, 0, int.MaxValue);

    /// <summary>The last chest of the area that these sharks are strong enough for; -1 for none.</summary>
    /// <exception cref="ValidationException">The area cannot be explored.</exception>
    public int CalcChestPossibilityIndex(int areaId, List<FishData> fishes)
    {
        LandMarkExplorationAreaElement area =
            Config.GetByAreaId(areaId) ?? throw new ValidationException($"area {areaId} has no exploration");
        int power = fishes.Sum(FishDataHelper.ComputeMatchmakingPower);
        return area.chests.FindLastIndex(chest => chest.required_power <= power);
    }

    /// <summary>The next moment at which the player's clock shows the time of the daily chest.</summary>
    public long CalcNextRefreshTime(long unixTime, string? timeZone)
    {
        TimeSpan now = TimeUtil.ConvertUnixTimestampToLocalDateTime(unixTime, timeZone).TimeOfDay;
        TimeSpan refresh = DateTime.Parse(Config.GetSettings().refresh_time).TimeOfDay;
        long wait = (long)refresh.TotalSeconds - (long)now.TotalSeconds;
        return unixTime + (wait > 0 ? wait : wait + TimeSpan.SecondsPerDay);
    }

    /// <summary>The player has seen the page that announces explorations.</summary>
    public bool IsUnlockUIViewed() => Record.IsUnlockUIViewed;

    public void ViewUnlockUI() => Record.IsUnlockUIViewed = true;
}
