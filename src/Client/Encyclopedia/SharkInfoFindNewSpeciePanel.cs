/*
 * Shows the card of one species and unlocks it when the player confirms: SetArg brings the id, and
 * the press runs the UnlockBreed action with it.
 */
using Vantor;
using ZOLT.GameAction.Pedia;

namespace ZOLT;

/// <summary>A secret species shows itself to whoever has the rest of its family.</summary>
public sealed class SharkInfoFindNewSpeciePanel : PopupUIPanel
{
    private string breedID = "";

    public SharkCardController sharkCard { get; set; } = null!;

    public PressWidget confirmButton { get; set; } = null!;

    /// <summary>Takes the species' id.</summary>
    public override void SetArg(object? argObj)
    {
        breedID = Need<string>(argObj);
        sharkCard.Init(breedID);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        confirmButton.AddButtonClickEvent(() =>
        {
            // An invalid panel does not try the action, and when the action fails the popup stays
            // open and the cache is left alone.
            if (IsValid && GameActionManager.TryRunAction(new UnlockBreed { breedId = breedID }))
            {
                // The cache is updated before the message goes out, so whoever reads it on the
                // message finds the unlock already entered.
                SharkPediaDataCache.Instance.Unlock(breedID);
                CloseSelf(PageAnimationType.HIDE_FROM_LEFT);
                facade.SendMessageCommand(NotiConst.SHARK_PEDIA_ITEM_VIEWED, breedID);
            }
        });
    }
}
