/*
 * Shows the child of a room with its worth and lets the player give it up. SetArg builds the step,
 * has the converter draw the shown data from it and ties the button to GiveUp. That runs the
 * action, closes the panel and sends the message on which the wheel and result pages close
 * themselves.
 */
using Vantor;

namespace ZOLT;

/// <summary>The child that would be given up, and what it would be worth.</summary>
public sealed record BreedingGiveUpConfirmUIDTO(string breedID, Item? reward);

public static class BreedingGiveUpConfirmUIDTOConverter
{
    /// <summary>
    /// Takes just the first recycle revenue; with none the reward is null and the panel's text
    /// stays empty.
    /// </summary>
    public static BreedingGiveUpConfirmUIDTO Update(GamblingStep step) =>
        new(step.GetChildBreedId(), step.Candidate.GetTarget().GetRecycleRevenues().FirstOrDefault());
}

/// <summary>Asks before the parents are let go.</summary>
public sealed class BreedingGiveUpConfirmPanel : PopupUIPanel
{
    public Button giveUpButton { get; set; } = null!;

    public SharkCardController sharkCard { get; set; } = null!;

    public ITextWidget rewardText { get; set; } = null!;

    /// <summary>Takes the room. Without one the page stays empty.</summary>
    public override void SetArg(object? argObj)
    {
        if (argObj is not SimpleObject<string?> { val: { } room })
        {
            return;
        }

        GamblingStep step = new(room);
        BreedingGiveUpConfirmUIDTO UIDTO = BreedingGiveUpConfirmUIDTOConverter.Update(step);
        sharkCard.Init(UIDTO.breedID);
        rewardText.SetRawText(UIDTO.reward is { } worth ? LumentaLocalization.TryGet("BREEDING_GIVE_UP_WORTH", ("PRICE", ItemIcons.Price(worth))) : "");
        // Checked once, when the room is set; GiveUp builds a new action and may still be refused.
        giveUpButton.Disabled = !GameActionManager.MayRunAction(GiveUpBreedingAssembler.ConvertGameAction(step));
        giveUpButton.AddButtonClickEvent(() => GiveUp(step));
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        giveUpButton.Refused += () => facade.ShowHint("BREEDING_GIVEUP_LIMIT");
    }

    private void GiveUp(GamblingStep step)
    {
        // If the action fails, the panel stays open and no message goes out.
        if (IsValid && GameActionManager.TryRunAction(GiveUpBreedingAssembler.ConvertGameAction(step)))
        {
            CloseSelf(PageAnimationType.HIDE_FROM_LEFT);
            facade.SendMessageCommand(NotiConst.BREED_GIVEUP, step.GetBreedingRoomID());
        }
    }
}
