/*
 * Shows one species field of the wheel: its shark card, its wheel picture and a button that raises
 * its odds. Init binds the field to a slot of the shared step, and Refresh then reads cost, gain
 * and fullness from that step again instead of keeping copies. A click runs Raise, which passes
 * the old odds on to the rest of the screen once the action has gone through.
 */
using ZOLT.Client;
using static ZOLT.GameplayBusMVCCommand_Trigger;

namespace ZOLT;

/// <summary>A species on the wheel, and better odds for it against diamonds.</summary>
public sealed class TargetBreedView : GamblingTargetView
{
    private const int Full = 100;

    public SharkCardController sharkCardController { get; set; } = null!;

    public CostButtonController increaseCostButtonController { get; set; } = null!;

    public override string Icon => ItemIcons.OfShark(Candidate);

    private Breed Candidate => step.Candidate.GetCandidate(index);

    /// <summary>
    /// Counts in percent, whereas the widths on the wheel are shares that add up to 1.
    /// </summary>
    private bool IsFull => step.GetPossibility(index) >= Full;

    /// <remarks>The first breeding always succeeds, so its parents need no help.</remarks>
    public override void Init(int slot, GamblingStep gamblingStep)
    {
        base.Init(slot, gamblingStep);
        sharkCardController.Init(Candidate.BreedId);
        // The child's field keeps its button even in a first breeding.
        increaseCostButtonController.SceneObject.Active =
            slot == IncreaseFoalPossibilityHelper.ChildIndex || !BreedingActionHelper.IsFirstBreeding(DataManager.PlayerData!);
        Refresh();
    }

    public override void Refresh()
    {
        base.Refresh();
        string room = step.GetBreedingRoomID();
        increaseCostButtonController.SetButtonEnabled(!IsFull);
        // A null cost goes with the text for full odds, so no further gain is worked out at 100 or
        // above.
        increaseCostButtonController.SetData(
            IsFull ? null : IncreaseFoalPossibilityHelper.GetIncCost(ItemService.CreateItemActionContext(), room, index),
            IsFull
                ? LumentaLocalization.TryGet("BREEDING_MAX")
                : $"+{IncreaseFoalPossibilityHelper.GetIncPossibility(DataManager.GameConfigCollection, DataManager.PlayerData!, room, index)}%");
    }

    public override void OnMessage(IMessage message)
    {
        base.OnMessage(message);
        // The start of a turn locks the button; the next message of another name that arrives here
        // opens it again, unless the odds are full.
        increaseCostButtonController.SetButtonEnabled(!IsFull && message.Name != NotiConst.BREED_ROTATING_START);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        increaseCostButtonController.OnButtonClick = Raise;
        increaseCostButtonController.OnButtonDisabled = () => facade.ShowHint("BREEDING_POSSIBILITY_MAXED");
    }

    protected override void OnButtonInClicked() => SharkInfo.Open(PageManager!, Candidate.BreedId);

    private void Raise()
    {
        // Must be read before the action runs, because the message below carries the odds as they
        // were.
        float[] before = step.GetPossibilities();
        if (GameActionManager.TryRunAction(IncreaseFoalPossibilityAssembler.ConvertGameAction(step, index)))
        {
            AudioManager.Play("ZOLTUIWheelPossibilityRnd");
            facade.SendMessageCommand(NotiConst.BREED_CHANGE_POSSIBILITY, before);
            facade.TellBus(eTriggerType.BREEDING_STATUS_UPDATE);
        }
    }
}
