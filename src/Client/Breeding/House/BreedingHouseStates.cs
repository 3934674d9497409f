/*
 * Follows one nest from free, over the wheel and the breeding, to the child that waits, and back
 * to free; social breeding waits for help before the wheel. BuildingBehaviour_Breeding passes
 * selections and messages in and, once IsFinished is true, calls Exit, then GetNext, and enters
 * the result. Several states end by a flag set in HandleMessage or by the breeding state of the
 * room, so they also move on when the data changes without a message. A wish to go on to the next
 * page travels in needAutoNextUI, which GetNext copies into the new state.
 */
namespace ZOLT;

/// <summary>The nest is free.</summary>
public sealed class BreedingHouseStateNone(string room) : BreedingHouseState(room)
{
    public override BreedingHouseStateKey Key => BreedingHouseStateKey.None;

    /// <summary>
    /// Both NULL and CHOOSING keep the nest here, so a pair that is still being chosen does not
    /// occupy it.
    /// </summary>
    public override bool IsFinished() => !IsBreedingState(BreedingState.NULL) && !IsBreedingState(BreedingState.CHOOSING);

    /// <summary>
    /// Only the type picks the successor, not how far the breeding has got. A normal one that
    /// already reads BREEDING still enters Spin, which is finished at once if neither wheel page is
    /// open, and passes on to InBreeding.
    /// </summary>
    public override BreedingHouseState GetNext() => GetBreedingType() switch
    {
        BreedingType.Normal => new BreedingHouseStateSpin(breedingRoomId),
        BreedingType.Clan => new BreedingHouseStateWaitingHelp(breedingRoomId),
        BreedingType.WorldWide => new BreedingHouseStateWaitingHelpWordWide(breedingRoomId),
        _ => throw new InvalidOperationException("Error state"),
    };
}

/// <summary>The wheel may be spun.</summary>
public sealed class BreedingHouseStateSpin(string room) : BreedingHouseState(room)
{
    /// <summary>
    /// Makes GetNext free the nest after BREED_GIVEUP, whatever the breeding state reads at that
    /// moment.
    /// </summary>
    private bool giveUp;

    public override BreedingHouseStateKey Key => BreedingHouseStateKey.Spin;

    public override void HandleSelected() => BreedingRoomPages.OpenWheel(breedingRoomId);

    public override void HandleMessage(IMessage message)
    {
        if (IsForThisRoom(message, NotiConst.BREED_ACCEPT_RESULT))
        {
            isFinished = true;
            needAutoNextUI = true;
            giveUp = false;
        }
        else if (IsForThisRoom(message, NotiConst.BREED_GIVEUP))
        {
            isFinished = true;
            needAutoNextUI = false;
            giveUp = true;
        }
        else if (IsForThisRoom(message, NotiConst.BREED_ACCEPT_SOCIAL_HELP))
        {
            // Accepted help opens the wheel but does not end the state, since the spin is still to
            // come.
            HandleSelected();
        }
    }

    /// <remarks>The session knows the child before the wheel shows it: the nest keeps the secret for as long as those pages are open.</remarks>
    public override bool IsFinished() =>
        isFinished || (!IsBreedingState(BreedingState.CHOOSED) && !IsOpen(PageEnum.BREED_CIRCLE) && !IsOpen(PageEnum.BREED_RESULT));

    /// <summary>
    /// An accepted result sets needAutoNextUI, so the next state learns that it comes straight from
    /// the result page. Without BREEDING there is no child to wait for, and the nest is free.
    /// </summary>
    public override BreedingHouseState GetNext() => giveUp || !IsBreedingState(BreedingState.BREEDING)
        ? new BreedingHouseStateNone(breedingRoomId)
        : new BreedingHouseStateInBreeding(breedingRoomId) { NeedAutoUI = needAutoNextUI, FromBreedingResultUI = needAutoNextUI };
}

/// <summary>The child is on its way.</summary>
public sealed class BreedingHouseStateInBreeding(string room) : BreedingHouseState(room)
{
    /// <summary>The breeding has just begun: the parents dance once.</summary>
    public bool FromBreedingResultUI { get; set; }

    public override BreedingHouseStateKey Key => BreedingHouseStateKey.InBreeding;

    public override void HandleSelected()
    {
        BreedingRoomPages.OpenInBreeding(breedingRoomId, FromBreedingResultUI);
        // Cleared after the first opening, so that later selections of the same nest pass false.
        FromBreedingResultUI = false;
    }

    public override void HandleMessage(IMessage message)
    {
        if (IsForThisRoom(message, NotiConst.BREED_FINISH_COOLDOWN))
        {
            (isFinished, needAutoNextUI) = (true, true);
        }
    }

    /// <summary>
    /// The helper is asked as well, so the state ends even if no BREED_FINISH_COOLDOWN arrives for
    /// this room.
    /// </summary>
    public override bool IsFinished() => isFinished || !IsBreedingState(BreedingState.BREEDING) || BreedingHelper.IsBreedingFinished(breedingRoomId);

    /// <remarks>The page of another nest stays.</remarks>
    public override void Exit()
    {
        // The page's argument carries its room, which is compared before anything is closed. A
        // player who was watching this nest is led on to the child: needAutoNextUI is set here and
        // read by GetNext, so Exit has to run first.
        if (Pages?.GetPopUpPageInfo(PageEnum.BREED_IN_BREED)?.arg is SimpleObject<string?, bool> shown && shown.val0 == breedingRoomId)
        {
            Pages.RemovePopupPage(PageEnum.BREED_IN_BREED);
            needAutoNextUI = true;
            Facade.SendMessageCommand(NotiConst.TOGGLE_SHARK_STAGE_BREEDING, false);
        }
    }

    /// <summary>
    /// The end of the waiting time leaves the state at BREEDING until the child is put into the
    /// village. Anything else here means that the breeding is over, and there is no child to put.
    /// </summary>
    public override BreedingHouseState GetNext() => IsBreedingState(BreedingState.BREEDING)
        ? new BreedingHouseStatePutChild(breedingRoomId) { NeedAutoUI = needAutoNextUI }
        : new BreedingHouseStateNone(breedingRoomId);
}

/// <summary>The child waits to be put into the village.</summary>
public sealed class BreedingHouseStatePutChild(string room) : BreedingHouseState(room)
{
    public override BreedingHouseStateKey Key => BreedingHouseStateKey.PutChild;

    public override void HandleSelected() => BreedingRoomPages.OpenBirth(breedingRoomId);

    /// <summary>
    /// The body must be a pair of room and newborn, as BreedCongratulation sends it. A message for
    /// another nest adds false, and a flag once set stays set.
    /// </summary>
    public override void HandleMessage(IMessage message) =>
        isFinished |= message is { Name: NotiConst.BREED_PUT_CHILD, Body: SimpleObject<string?, FishData?> birth } && birth.val0 == breedingRoomId;

    public override bool IsFinished() => isFinished || !IsBreedingState(BreedingState.BREEDING);

    public override BreedingHouseState GetNext() => new BreedingHouseStateNone(breedingRoomId);
}
