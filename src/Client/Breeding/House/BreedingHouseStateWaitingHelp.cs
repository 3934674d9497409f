/*
 * Waits for a parent from the clan until help is accepted, the request runs out or the session
 * ends elsewhere. Update looks for each of these in turn and sends a timeout or a computer
 * player's loan through Ask, which holds back further rounds until the answer. AcceptLentShark and
 * OnBreedingTimeOut set isFinished, and GetNext reads shouldReset to choose between the empty nest
 * and the wheel. HandleMessage can accept help or end the wait between two updates.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.Utils;
using Dorvane.BaseGame.Essential.Messages;
using Dorvane.ClientSDK;
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction.Breeding;
using static ZOLT.ClubMessageDataBreedingRequest;

namespace ZOLT;

/// <summary>The clan has been asked for a parent.</summary>
public sealed class BreedingHouseStateWaitingHelp(string room) : BreedingHouseState(room)
{
    /// <summary>Help that came more seconds ago than this came while the player was away, and gets a page.</summary>
    private const int Absence = 120;

    /// <summary>Seconds until what has failed is tried again.</summary>
    private const float RetryAfter = 5;

    private bool shouldReset;
    /// <summary>
    /// True from the moment Ask sends an action until its answer; meanwhile Update does nothing and
    /// HandleMessage ignores a cancelled session.
    /// </summary>
    private bool waitServer;
    private bool received;
    /// <summary>
    /// Seconds before Update acts again. A failed action sets it to RetryAfter, a successful one to
    /// 0.
    /// </summary>
    private float pause;

    public override BreedingHouseStateKey Key => BreedingHouseStateKey.WaitingHelp;

    private static ClanManager Clan => Facade.RequireManager<ClanManager>(ManagerName.ClanManager);

    private static GameActionManager Actions => Facade.GameActions;

    private ClubMessage? Request => BreedingHelper.GetBorrowSharkRequest(breedingRoomId);

    public override void HandleMessage(IMessage message)
    {
        if (message.Name == NotiConst.BREED_ACCEPT_SOCIAL_HELP && BreedingHelper.GetClanHelpMessage(breedingRoomId) is not null)
        {
            AcceptLentShark(Request, isPlayer: true);
        }
        else if (message.Name is NotiConst.BREED_CANCEL or NotiConst.CLAN_STATE_REFRESH && IsBreedingState(BreedingState.NULL) && !waitServer)
        {
            isFinished = true;
            shouldReset = true;
        }
    }

    /// <summary>A member's answer comes first, then the end of the request, then the moment that was drawn for a computer player's help.</summary>
    public override void Update(float deltaTime)
    {
        pause -= deltaTime;
        if (isFinished || waitServer || pause > 0)
        {
            return;
        }

        // The session has moved on without this state. NULL resets the nest, while any other state
        // leads on to the wheel.
        if (!IsBreedingState(BreedingState.WAITING_HELP))
        {
            (isFinished, shouldReset) = (true, IsBreedingState(BreedingState.NULL));
            return;
        }

        if (!Clan.Messages.Inited)
        {
            return;
        }

        ClubMessage? request = Request;
        if (BreedingHelper.GetBorrowSharkRequestData(breedingRoomId) is { state: State.RESPONSED or State.TIMEOUT }
            || BreedingHelper.GetClanHelpMessage(breedingRoomId) is not null)
        {
            AcceptLentShark(request, isPlayer: true);
        }
        else if (BreedingHelper.GetBorrowSharkLeftTime(breedingRoomId) < 1)
        {
            Ask(new BreedingTimeOut { breedingRoomId = breedingRoomId, requestId = request?.id }, "OnBreedingTimeOut", _ => OnBreedingTimeOut(request));
        }
        else if (request is not null && BreedingActionHelper.ShouldAIHelp(DataManager.PlayerData!, breedingRoomId, TimeUtil.ServerTime))
        {
            TimeoutLentShark lend = new()
            {
                breedingRoomId = breedingRoomId,
                requestId = request.id,
                requestCreateTime = DataManager.BreedingStatuses!.Find(breedingRoomId)!.borrowStartTime,
                requestBreedId = BreedingHelper.GetBorrowSharkBreed(breedingRoomId),
            };
            // Prefers the message that comes with the answer, and falls back on the request found
            // before the call.
            Ask(lend, nameof(TimeoutLentShark), answer => AcceptLentShark(answer.ActionResult as ClubMessage ?? request, isPlayer: false));
        }
    }

    /// <summary>
    /// The wheel opens by itself only if the shark was accepted here and the social entrance is
    /// still open; otherwise the player has to tap the nest.
    /// </summary>
    public override BreedingHouseState GetNext() => shouldReset
        ? new BreedingHouseStateNone(breedingRoomId)
        : new BreedingHouseStateSpin(breedingRoomId) { NeedAutoUI = received && IsOpen(PageEnum.SOCIAL_BREED_ENTRANCE) };

    private static void Schedule(PageEnum page, object argument) => Facade.RequireManager<SchedulePageManager>(ManagerName.SchedulePage).SchedulePopUpPage(
        page, new(new ScheduledPageConditionScene(SceneType.VILLAGE)), PageAnimationType.SHOW_FROM_BOTTOM, argument);

    /// <summary>Runs an action and does nothing else until the server has answered it.</summary>
    private void Ask(BaseAction action, string what, Action<NetActionCallbackContext> succeeded)
    {
        (waitServer, pause) = (true, RetryAfter);
        bool hasRun = Actions.TryRunAction(action, answer =>
        {
            waitServer = false;
            if (answer.Success)
            {
                // Cleared before the callback, so if AcceptLentShark returns without finishing,
                // the next Update can go on at once.
                pause = 0;
                succeeded(answer);
            }
            else
            {
                pause = RetryAfter;
                GameEngine.Current.Log.Error($"{what} exception");
            }
        });
        // An action that did not run lifts the wait, and pause still delays the next attempt by 5
        // seconds. The &= matters if the answer arrives inside TryRunAction: waitServer is then
        // already false, and a plain assignment would make it true again and block Update for
        // good.
        waitServer &= hasRun;
    }

    private void OnBreedingTimeOut(ClubMessage? request)
    {
        isFinished = true;
        shouldReset = true;
        Clan.DeleteMessageInMemory(request?.id);
        BreedingHelper.Mail.RunMessageActionAndDelete(BreedingHelper.GetClanHelpMessage(breedingRoomId)?.msgId);
        Schedule(PageEnum.SOCIAL_BREED_REFUND, SocialBreedRefundParam.Of(breedingRoomId));
    }

    private void AcceptLentShark(ClubMessage? request, bool isPlayer)
    {
        PlayerMessage? receipt = BreedingHelper.GetClanHelpMessage(breedingRoomId);
        // Leaving here sets neither isFinished nor received, so a later Update can try again.
        if (!IsBreedingState(BreedingState.WAITING_HELP)
            || !Clan.TryRunOnBoard(new AcceptLentShark { breedingRoomId = breedingRoomId, requestId = request?.id ?? "", isPlayer = isPlayer }, out object? _))
        {
            return;
        }

        (isFinished, received) = (true, true);
        Clan.DeleteMessageInMemory(request?.id);
        // A receipt 200 seconds old gets the alert page and the method ends, leaving the mail
        // action below unrun. One of 60 seconds, or of exactly 120, goes on to the notification,
        // as does help without a receipt.
        if (receipt is not null && TimeUtil.ServerTime - receipt.timestamp > Absence)
        {
            Schedule(PageEnum.SOCIAL_BREEDING_ALERT, new SimpleObject<NetPlayerMessage>(new(receipt)));
            return;
        }

        var help = request?.data as ClubMessageDataBreedingRequest;
        // The name in the request comes first, then that in the receipt; with neither, the
        // notification gets null.
        string? helper = help?.helperPlayerName ?? receipt?.properties!.GetValueOrDefault(SocialBreedingReceiptMsgProps.CREDITOR_NAME);
        Clan.NotificationManager.ScheduleNotification(
            Notification.Type.ReceiveBreedingHelpClan, request?.createTime ?? TimeUtil.ServerTime, help?.helperProfileId, helper,
            BreedingHelper.GetBorrowSharkBreed(breedingRoomId));
        BreedingHelper.Mail.RunMessageActionAndDelete(receipt?.msgId);
    }
}
