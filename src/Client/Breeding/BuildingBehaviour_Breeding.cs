/*
 * Ties a breeding room in the village to its session: a tap opens the page for the room's current
 * step, while a timer started in Init looks for an answer to an open request for a shark.
 * WatchRequest sends a world-wide request to WatchWorld and a clan request to WatchClan. Both
 * match mail to the session by its id, then run an accepting action; the clan path can also expire
 * the request with a refund. Clan checks pause while a server answer is pending, which waitServer
 * records.
 */
using Dorvane.BaseGame;
using Dorvane.BaseGame.Essential.Messages;
using Dorvane.ClientSDK;
using ZOLT.Client;
using ZOLT.GameAction.Breeding;
using static ZOLT.ClubMessageDataBreedingRequest;

namespace ZOLT;

/// <summary>A nest: a tap leads to wherever its breeding stands. It also watches the player's request for a shark.</summary>
public sealed class BuildingBehaviour_Breeding : BuildingBehaviourBase
{
    /// <summary>Help that came more seconds ago than this came while the player was away, and gets a page.</summary>
    private const int Absence = 120;

    /// <summary>
    /// True from a TimeoutLentShark that was started until its answer arrives. It keeps later ticks
    /// of the timer from sending the same clan request again.
    /// </summary>
    private bool waitServer;

    private long ServerTime => TimeManager!.ServerTime;

    private PlayerMessageManager Mail => facade.GetManager<PlayerMessageManager>(ManagerName.PlayerMessage)!;

    public override void Init(BuildingData data)
    {
        base.Init(data);
        StartTimer(nameof(WatchRequest), 0, WatchRequest, 1);
    }

    public override bool OnVisualSelected()
    {
        AppFacade.Instance.SendMessageCommand(NotiConst.BREED_SELECT_BREED_ROOM, Id);
        // The page follows from the room's step. An idle or preparing room opens nothing while
        // BreedingHouse.AdultCountEnough() is false.
        BreedingRoomPages.Open(Id!);
        return false;
    }

    public override void OnMessage(IMessage message)
    {
        base.OnMessage(message);
        // The message carries a room id, so the other nests ignore it.
        if (message is { Name: NotiConst.BREED_ACCEPT_SOCIAL_HELP, Body: string room } && room == Id)
        {
            BreedingRoomPages.Open(room);
        }
    }

    protected override void OnCreated()
    {
        // OnMessage handles this name, so the two must change together.
        MessageList.Add(NotiConst.BREED_ACCEPT_SOCIAL_HELP);
        base.OnCreated();
    }

    private void WatchRequest()
    {
        switch (DataManager.BreedingStatuses?.Find(Id!))
        {
            case { state: BreedingState.WAITING_HELP, type: BreedingType.WorldWide } session:
                WatchWorld(session);
                break;
            // The board must have loaded first: until then a request that exists there could look
            // missing.
            case { state: BreedingState.WAITING_HELP, type: BreedingType.Clan } session when !waitServer && ClanManager!.Messages.Inited:
                WatchClan(session);
                break;
        }
    }

    /// <remarks>When nobody helps, the game lends a shark itself before the request expires.</remarks>
    private void WatchWorld(BreedingStatusData session)
    {
        PlayerMessage? help = FindHelp(MsgTypes.LENT_SHARK_WORLD_WIDE, session);
        // The action is tried only without a player's help. If it is refused too, nothing has been
        // lent yet and the next tick looks again.
        if (help is null && !GameActionManager!.TryRunAction(new TimeoutLentSharkWorldWide { breedingRoomId = Id }))
        {
            return;
        }

        // Reached without help only when the game itself lent the shark.
        if (help is null)
        {
            NotificationManager?.ScheduleNotification(
                Notification.Type.ReceiveBreedingHelpWorldWide, ServerTime, null, null, session.GetBorrowedBreed());
        }

        GameActionManager!.TryRunAction(new AcceptLentSharkWorldWide
        {
            breedingRoomId = Id, sessionId = session.sessionId, requestId = help?.msgId, isPlayer = help is not null,
        });
        Mail.RunMessageActionAndDelete(help?.msgId);
    }

    /// <summary>A member's answer comes first, then the end of the request, then the moment that was drawn for a computer player's help.</summary>
    private void WatchClan(BreedingStatusData session)
    {
        ClubMessage? request = BreedingHelper.GetBorrowSharkRequest(Id!);
        if (request?.data is ClubMessageDataBreedingRequest { state: State.RESPONSED or State.TIMEOUT }
            || FindHelp(MsgTypes.LENT_SHARK_IN_CLAN, session) is not null)
        {
            AcceptFromClan(session, request, isPlayer: true);
        }
        else if (BreedingHelper.GetBorrowSharkLeftTime(Id!) < 1)
        {
            // Under one second left counts as over: with an expiry at 1000, server time 999 leaves
            // 1 and still asks for help below, while 1000 leaves 0 and expires.
            Expire(request);
        }
        else
        {
            waitServer = GameActionManager!.TryRunAction(
                new TimeoutLentShark
                {
                    breedingRoomId = Id, requestId = request?.id, requestCreateTime = session.borrowStartTime, requestBreedId = session.GetBorrowedBreed(),
                },
                answer => OnTimeoutLentShark(answer, session));
        }
    }

    private void OnTimeoutLentShark(NetActionCallbackContext answer, BreedingStatusData session)
    {
        // Cleared before the checks, so that a failed answer also lets the timer ask again.
        waitServer = false;
        // The session may have moved on, or this behaviour stopped, while the answer was under
        // way.
        if (answer.Success && IsRunning && session.state == BreedingState.WAITING_HELP)
        {
            AcceptFromClan(session, answer.ActionResult as ClubMessage, isPlayer: false);
        }
    }

    private void AcceptFromClan(BreedingStatusData session, ClubMessage? request, bool isPlayer)
    {
        // Looked up before the action, because its timestamp and lender's name are needed
        // afterwards.
        PlayerMessage? receipt = FindHelp(MsgTypes.LENT_SHARK_IN_CLAN, session);
        if (!ClanManager!.TryRunOnBoard(new AcceptLentShark { breedingRoomId = Id, requestId = request?.id ?? "", isPlayer = isPlayer }, out object? _))
        {
            return;
        }

        ClanManager.DeleteMessageInMemory(request?.id);
        // At exactly 120 seconds the player still gets the notification; from 121 the page takes
        // its place and is handed the message, which is not deleted here.
        if (receipt is not null && ServerTime - receipt.timestamp > Absence)
        {
            Schedule(PageEnum.SOCIAL_BREEDING_ALERT, new SimpleObject<NetPlayerMessage>(new(receipt)));
            return;
        }

        var help = request?.data as ClubMessageDataBreedingRequest;
        // The request names the helper; the mail stands in when the request is gone or has no
        // name.
        string? helper = help?.helperPlayerName ?? receipt?.properties!.GetValueOrDefault(SocialBreedingReceiptMsgProps.CREDITOR_NAME);
        NotificationManager?.ScheduleNotification(
            Notification.Type.ReceiveBreedingHelpClan, ServerTime, help?.helperProfileId, helper, session.GetBorrowedBreed());
        Mail.RunMessageActionAndDelete(receipt?.msgId);
    }

    private void Expire(ClubMessage? request)
    {
        // Worked out before the action ends the request, since both values are read from the
        // room's present breeding.
        BreedingRefund refund = new(
            BreedingActionHelper.GetTarget(DataManager.GameConfigCollection, DataManager.PlayerData!, Id!),
            BreedingActionHelper.GetRefundCost(DataManager.GameConfigCollection, DataManager.PlayerData!, Id!));
        if (ClanManager!.TryRunOnBoard(new BreedingTimeOut { breedingRoomId = Id, requestId = request?.id }, out object? _))
        {
            ClanManager.DeleteMessageInMemory(request?.id);
            Schedule(PageEnum.SOCIAL_BREED_REFUND, refund);
        }
    }

    /// <summary>
    /// The page is tied to the village scene. Without a schedule manager it is dropped silently.
    /// </summary>
    private void Schedule(PageEnum page, object argument) => facade.GetManager<SchedulePageManager>(ManagerName.SchedulePage)?.SchedulePopUpPage(
        page, new(new ScheduledPageConditionScene(SceneType.VILLAGE)), PageAnimationType.SHOW_FROM_BOTTOM, argument);

    /// <summary>
    /// Gives the first message of that type whose session id matches, or null, so mail left from an
    /// earlier session is passed over.
    /// </summary>
    private PlayerMessage? FindHelp(string type, BreedingStatusData session) =>
        Mail.GetAllByType(type).Find(message => message.properties?.GetValueOrDefault("SessionId") == session.sessionId);
}
