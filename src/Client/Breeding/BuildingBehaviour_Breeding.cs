using Dorvane.BaseGame.Core.Utils;
using Dorvane.BaseGame.Essential.Messages;
using Dorvane.ClientSDK;
using ZOLT.Client;
using ZOLT.GameAction.Breeding;

namespace ZOLT;

/// <summary>A nest: a tap leads to wherever its breeding stands. It also watches the player's request for a shark.</summary>
public sealed class BuildingBehaviour_Breeding : BuildingBehaviourBase
{
    private const string HelpMessage = "LentSharkWorldWide";

    private IEnumerable<PlayerMessage> Messages =>
        RemoteManager!.RemoteService.GetActionClient<PlayerMessageActionClient>()?.PendingPlayerMessages.Values ?? [];

    public override void Init(BuildingData data)
    {
        base.Init(data);
        StartTimer(nameof(WatchRequest), 0, WatchRequest, 1);
    }

    public override bool OnVisualSelected()
    {
        AppFacade.Instance.SendMessageCommand("BreedSelectBreedRoom", Id);
        BreedingRoomPages.Open(Id!);
        return false;
    }

    /// <remarks>When nobody helps, the game lends a shark itself before the request expires.</remarks>
    private void WatchRequest()
    {
        if (DataManager.BreedingStatuses?.Find(Id!) is not { state: BreedingState.WAITING_HELP, type: BreedingType.WorldWide } session)
        {
            return;
        }

        if (FindHelp(session.sessionId) is { } help)
        {
            Accept(session, help.msgId);
            GameActionManager!.RunMessageAction(help.msgId!, null);
        }
        else if (GameActionManager!.TryRunAction(new TimeoutLentSharkWorldWide { breedingRoomId = Id }))
        {
            NotificationManager?.ScheduleNotification(
                Notification.Type.ReceiveBreedingHelpWorldWide, TimeUtil.ServerTime, null, null, session.parents_breed[0]);
            Accept(session, null);
        }
    }

    private void Accept(BreedingStatusData session, string? requestId)
    {
        if (GameActionManager!.TryRunAction(new AcceptLentSharkWorldWide
        {
            breedingRoomId = Id, sessionId = session.sessionId, requestId = requestId, isPlayer = requestId is not null,
        }))
        {
            facade.SendMessageCommand("ShowHint", LumentaLocalization.TryGet("SOCIAL_BREED_HELPED"));
        }
    }

    private PlayerMessage? FindHelp(string? sessionId) => Messages.FirstOrDefault(message =>
        message.msgType == HelpMessage
        && !message.IsExpired(TimeUtil.ServerTime)
        && message.properties?.GetValueOrDefault("SessionId") == sessionId);
}
