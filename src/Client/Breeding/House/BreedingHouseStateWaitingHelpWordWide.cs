/*
 * Keeps a nest waiting until a parent is lent. Update looks first for a help message and, without
 * one, asks whether the game should lend the parent itself; both ways lead to Accept, which runs
 * the accepting action. Nothing here ends the state directly: IsFinished reads the breeding state,
 * and BuildingBehaviour_Breeding then enters what GetNext returns.
 */
using Dorvane.BaseGame.Core.Utils;
using Dorvane.BaseGame.Essential.Messages;
using ZOLT.Client;
using ZOLT.GameAction.Breeding;

namespace ZOLT;

/// <summary>Everybody has been asked for a parent. When nobody helps, the game lends one itself, so the request never expires.</summary>
public sealed class BreedingHouseStateWaitingHelpWordWide(string room) : BreedingHouseState(room)
{
    public override BreedingHouseStateKey Key => BreedingHouseStateKey.WaitingHelpWorldWide;

    private static GameActionManager Actions => Facade.GameActions;

    public override void Update(float deltaTime)
    {
        if (BreedingHelper.GetWorldWideHelpMessage(breedingRoomId) is { } help)
        {
            Accept(help);
        }
        else if (BreedingActionHelper.ShouldAIHelp(DataManager.PlayerData!, breedingRoomId, TimeUtil.ServerTime)
            && Actions.TryRunAction(new TimeoutLentSharkWorldWide { breedingRoomId = breedingRoomId }))
        {
            // The lending action is the last operand of the condition, so this notification and
            // the acceptance follow only when it has succeeded. Otherwise the state stays, and the
            // next Update asks again.
            BreedingHelper.Mail.NotificationManager.ScheduleNotification(
                Notification.Type.ReceiveBreedingHelpWorldWide, TimeUtil.ServerTime, null, null, BreedingHelper.GetBorrowSharkBreed(breedingRoomId));
            Accept(null);
        }
    }

    /// <remarks>Help and withdrawal both change the session at once.</remarks>
    public override bool IsFinished() => !IsBreedingState(BreedingState.WAITING_HELP);

    /// <summary>
    /// NULL means that the request is gone and the nest is free; any other state that ended the
    /// wait leads to the wheel.
    /// </summary>
    public override BreedingHouseState GetNext() =>
        IsBreedingState(BreedingState.NULL) ? new BreedingHouseStateNone(breedingRoomId) : new BreedingHouseStateSpin(breedingRoomId);

    /// <summary>
    /// Null stands for help from the game: requestId is then null and isPlayer false, while the
    /// session is read from the room in both cases.
    /// </summary>
    private void Accept(PlayerMessage? help)
    {
        Actions.TryRunAction(new AcceptLentSharkWorldWide
        {
            breedingRoomId = breedingRoomId,
            sessionId = BreedingHelper.GetSocialBreedingSessionID(breedingRoomId),
            requestId = help?.msgId,
            isPlayer = help is not null,
        });
        BreedingHelper.Mail.RunMessageActionAndDelete(help?.msgId);
    }
}
