/*
 * Presents a MapEventInstance as a BaseEvent, so that EventBoardHelper can filter and order it
 * together with the managers' events. The object keeps no state of its own: whether it has
 * started, can be claimed or is running out is worked out from the instance and the server's time
 * at each read. Go hands the event's place on the globe to ArenaManager and then sends the command
 * to enter battle.
 */
using Dorvane.BaseGame.Core.Utils;
using ZOLT.Client;

namespace ZOLT;

/// <summary>An adventure on the globe, on the board of events.</summary>
public sealed class MapBoardEvent(MapEventInstance instance) : BaseEvent
{
    /// <summary>
    /// A type without a counterpart becomes Null, which the board leaves out unless the level's
    /// priorities list it.
    /// </summary>
    public override BaseEventType EventType => instance.EventType switch
    {
        MapEventConfig.Type.IDLE_EVENT => BaseEventType.MapIdleEvent,
        MapEventConfig.Type.BATTLE_TEASE_EVENT => BaseEventType.MapTeaseBattle,
        MapEventConfig.Type.BATTLE_NSTAR_EVENT => BaseEventType.MapNstarBattle,
        MapEventConfig.Type.BATTLE_ENDLESS_EVENT => BaseEventType.MapEndLessBattle,
        MapEventConfig.Type.BOSS_FIGHT => BaseEventType.MapBossFight,
        _ => BaseEventType.Null,
    };

    public override string EventInstanceID => instance.InstanceId;

    public override string EventID => $"{instance.StoryId}";

    public override string NameLoc => instance.StorySlotConfig.name_loc;

    public override string DescLoc => instance.StorySlotConfig.hint_loc;

    /// <summary>The stars that a cup asks of its sharks.</summary>
    public override (string Name, object? Value)[] LocParameter =>
        instance.RawConfig is MapEventConfigNStarEvent cup && DataManager.ConfigMapEvent.GetSharkPoolByPoolId(cup.shark_pool) is [{ } first, ..]
            ? [("NUM", DataManager.Breeds.Get<Breed>(first).Star)]
            : [];

    public override string Icon => "story-" + instance.StoryConfig.story_icon;

    public override int TrackedId => instance.EventId;

    public override bool CanExpire => instance.CanExpire() || instance.IsLiveStory();

    /// <summary>
    /// All three must hold: the instance is past COOL_DOWN, which relies on the order of the eState
    /// values, its live event is active, and, for a tournament story, the tournament is active too.
    /// </summary>
    public override bool IsStarted => instance.GetState(Now) > MapEventInstance.eState.COOL_DOWN
        && LiveMapEventHelper.IsMapEventInstanceActive(DataManager.LiveEventData, instance, DataManager.PlayerTimeZoneString, Now)
        && (!instance.IsTournamentStory() || TournamentHelper.IsTournamentActive(Tournaments, instance.TournamentId, DataManager.PlayerTimeZoneString, Now));

    public override bool IsJoined => instance.IsJoined();

    public override bool CanClaim => instance.GetState(Now) == MapEventInstance.eState.CAN_CLAIM;

    /// <summary>
    /// Null when no tournament manager is registered; the helpers that take it receive that null.
    /// </summary>
    internal static Dorvane.BaseGame.Tournament.TournamentConfigCollection? Tournaments =>
        AppFacade.Instance.GetManager<TournamentManager>(ManagerName.Tournament)?.Settings;

    private static long Now => TimeUtil.ServerTime;

    /// <summary>
    /// With a start at 1000, the wait is 60 at 940 and 0 at 1005. Zero only means that the start
    /// time has come, not that IsStarted is true.
    /// </summary>
    public override long GetWaitSeconds() => Math.Max(0, instance.GetStartTime() - Now);

    /// <summary>
    /// Zero stands for an event that cannot expire, and EventCard then shows no remaining time.
    /// </summary>
    public override long GetLeftSeconds() => CanExpire
        ? LiveMapEventHelper.GetMapEventExipireTime(
            LiveMapEventCache.GetAllMapEventConfigsFromCache(), Tournaments, instance, DataManager.PlayerTimeZoneString, Now)
        : 0;

    public override void Go()
    {
        AppFacade facade = AppFacade.Instance;
        // Without a point on the globe, or while nothing is registered for the battle command,
        // there is nowhere to go, so the player gets a hint.
        if (instance.Point is not { } point || !facade.Controller.HasCommand(NotiConst.HUD_ENTER_BATTLE))
        {
            facade.ShowHint("GENERAL_COMING_SOON");
            return;
        }

        ArenaManager arena = facade.RequireManager<ArenaManager>(ManagerName.Arena);
        if (!ArenaWays.HasArena)
        {
            facade.ShowHint("ARENA_NOT_BUILT");
            return;
        }

        // Stored before the command is sent, so that the target is already there when the command
        // is handled.
        arena.BufferedFocusData = new ArenaWorldFocusData(
            ArenaWorldFocusData.Type.Event, point.AreaId, point.Slot);
        facade.SendMessageCommand(NotiConst.HUD_ENTER_BATTLE);
    }
}
