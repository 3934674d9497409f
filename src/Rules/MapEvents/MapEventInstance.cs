using Dorvane.BaseGame.Core.Config;

namespace ZOLT;

/// <summary>A living event on the globe: its record together with its rows.</summary>
public abstract class MapEventInstance
{
    private readonly MapEventSetting globalSetting;

    /// <exception cref="ValidationException">The tables lack the event or its story.</exception>
    protected MapEventInstance(MapEventData data, GameConfigCollection gameConfigCollection)
    {
        MapEventConfig config = gameConfigCollection.GetMapEventConfig();
        RawData = data;
        GameConfigCollection = gameConfigCollection;
        globalSetting = config.Setting;
        StoryConfig = config.GetStoryConfig(data.StoryId)
            ?? throw new ValidationException($"map event {data.InstanceId}: there is no story {data.StoryId}");
        StorySlotConfig = StoryConfig.GetSlotConfigByEventId(data.EventId)
            ?? throw new ValidationException($"map event {data.InstanceId}: story {data.StoryId} has no event {data.EventId}");
        RawConfig = config.GetEventConfigFromStory(StoryConfig, data.EventId)
            ?? throw new ValidationException($"map event {data.InstanceId}: event {data.EventId} has no rules");
    }

    /// <summary>Where an event stands.</summary>
    public enum eState
    {
        /// <summary>There is no event.</summary>
        NULL = 0,

        COOL_DOWN = 1,
        BEFORE_JOIN = 2,
        ON_GOING = 3,
        CAN_CLAIM = 4,
    }

    public MapEventData RawData { get; }

    public MapEventConfigElement RawConfig { get; }

    public MapEventStorySlotConfig StorySlotConfig { get; }

    public MapEventStoryConfig StoryConfig { get; }

    public string InstanceId => RawData.InstanceId;

    public MapEventPoint? Point => RawData.Point;

    public string StoryId => RawData.StoryId;

    public int EventId => RawData.EventId;

    public string? LiveEventInstanceId => RawData.LiveEventInstanceId;

    public string? LiveEventPeriodId => RawData.LiveEventPeroidId;

    public string? TournamentId => RawData.TournamentId;

    protected GameConfigCollection GameConfigCollection { get; }

    public MapEventConfig.Type EventType => (MapEventConfig.Type)StorySlotConfig.event_type;

    /// <summary>What tracking notes as the way made in the event.</summary>
    public virtual int ProcessValue => 0;

    public eState GetState(long time)
    {
        if (IsCoolDown(time))
        {
            return eState.COOL_DOWN;
        }

        if (!IsJoined())
        {
            return eState.BEFORE_JOIN;
        }

        return CanClaim(time) ? eState.CAN_CLAIM : eState.ON_GOING;
    }

    /// <summary>The event ends by itself some time after its start.</summary>
    public virtual bool CanExpire() => StoryConfig.HasFlag(MapEventStoryConfig.eFlag.FLAG_DURATION);

    public bool Expired(long time) => CanExpire() && GetExpireTime(time) <= 0;

    /// <summary>Seconds left; the highest number for an event that does not expire.</summary>
    public int GetExpireTime(long time) =>
        CanExpire() ? (int)Math.Clamp(GetExpireTimeStamp() - time, 0, int.MaxValue) : int.MaxValue;

    public long GetExpireTimeStamp() => RawData.StartTime + ExpireConfig();

    /// <summary>Seconds that an event lasts if it expires.</summary>
    public int ExpireConfig() => globalSetting.duration;

    public long GetStartTime() => RawData.StartTime;

    public virtual bool CanJoin(long time) => GetState(time) is eState.BEFORE_JOIN or eState.ON_GOING;

    public virtual List<ItemDesc> GetRewardDescList() => [];

    public bool IsCoolDown(long time) => time < RawData.StartTime;

    public bool IsJoined() => RawData.JoinTime > 0;

    public abstract bool IsCompleted(long time);

    public virtual bool CanClaim(long actionTime) => IsJoined() && IsCompleted(actionTime);

    /// <summary>The event may leave the globe.</summary>
    public bool CanContinueStory(long time) => Expired(time) || IsCompleted(time);

    public virtual void JoinEvent(List<string>? fishIds, long actionTime) => RawData.JoinTime = actionTime;

    public virtual void EndEvent()
    {
    }

    /// <summary>What was won and not taken yet; a new list.</summary>
    public virtual List<ItemDesc> UnclaimedRewards() => [];

    public bool IsLiveEventStory() => !string.IsNullOrEmpty(LiveEventInstanceId);

    public bool IsTournamentStory() => !string.IsNullOrEmpty(TournamentId);

    public bool IsLiveStory() => IsLiveEventStory() || IsTournamentStory();

    /// <summary>The event shows only while its live event runs.</summary>
    public bool ShouldCheckLiveEvent() =>
        !StoryConfig.HasFlag(MapEventStoryConfig.eFlag.FLAG_DEFAULT_ON) && !RawData.IsCheatEvent && !IsTournamentStory();

    public void ChangePostion(MapEventPoint p) => RawData.Point = p;

    public void ViewRule() => RawData.IsRuleViewed = true;

    /// <summary>Moves the start so that the event expires at a time.</summary>
    public void CheatExpire(long cheatExpireTimestamp) => RawData.StartTime = cheatExpireTimestamp - ExpireConfig();
}

/// <summary>A living event of one kind.</summary>
public abstract class MapEventInstance<TData, TConfig> : MapEventInstance
    where TData : MapEventData
    where TConfig : MapEventConfigElement
{
    /// <exception cref="ValidationException">The tables lack the event, or it has become one of another kind.</exception>
    protected MapEventInstance(TData data, GameConfigCollection gameConfigCollection)
        : base(data, gameConfigCollection)
    {
        Data = data;
        Config = RawConfig as TConfig
            ?? throw new ValidationException($"map event {data.InstanceId}: {RawConfig.GetType().Name} does not fit its record");
    }

    public TData Data { get; }

    public TConfig Config { get; }
}
