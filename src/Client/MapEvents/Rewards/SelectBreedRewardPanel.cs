/*
 * Lets the player choose one species out of a pack and confirm it. SetArg lists the pack's
 * BreedItems as cards, and a tap on a card leads to Select, which remembers the item and frees the
 * confirm button. The handler added in OnStart passes the item id to onConfirm and closes the
 * panel; only an accepted choice leads on to the unlock page and onDone.
 */
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <param name="pack">Offers species, of which the player gets one.</param>
/// <param name="onConfirm">Takes the item id of the choice, and says whether it was accepted.</param>
/// <param name="onDone">Runs when the choice has been shown.</param>
public sealed record SelectRecipeRewardParam(SelectablePackItem pack, Func<string, bool> onConfirm, Action onDone);

/// <summary>The player picks one of several species.</summary>
public sealed class SelectBreedRewardPanel : PopupUIPanel
{
    private SelectRecipeRewardParam data = null!;
    private List<BreedItem> offered = [];
    private BreedItem? selectedItem;

    public UIList breedList { get; set; } = null!;

    public Button confirmBtn { get; set; } = null!;

    public override void SetArg(object? argObj)
    {
        data = Need<SelectRecipeRewardParam>(argObj);
        offered = [.. data.pack.GetSubItems().OfType<BreedItem>()];
        // The cards keep the order of offered; Select relies on this when it pairs breedList[i]
        // with offered[i].
        breedList.Fill(offered.Select(item =>
        {
            SharkCardData card = new(item.BreedId) { AutoClickTrigger = false };
            card.SetCallback(_ => Select(item), null);
            return card;
        }));
        confirmBtn.Disabled = true;
    }

    protected override void OnStart()
    {
        base.OnStart();
        confirmBtn.AddButtonClickEvent(() =>
        {
            if (IsValid && selectedItem is { } chosen)
            {
                bool isAccepted = data.onConfirm(chosen.ItemId);
                // A refused choice closes the panel too, so the player cannot pick again here.
                CloseSelf();
                if (isAccepted)
                {
                    // Given and promised are the same item, so Of takes the species branch and
                    // shows no replacement.
                    PageManager?.PopUpPage(
                        PageEnum.MAPEVENT_BREED_UNLOCKED, PageAnimationType.SHOW_WITHOUT_ANIM, GetBreedRewardParam.Of(chosen, chosen), single: true);
                    data.onDone();
                }
            }
        });
    }

    private void Select(BreedItem item)
    {
        // A species already unlocked only raises a hint; an earlier selection and the state of the
        // button stay as they were.
        if (DataManager.BreedCollections!.IsUnlocked(item.BreedId))
        {
            facade.ShowHint("EVENT_3STAR_UNLOCK_ERROR");
            return;
        }

        selectedItem = item;
        confirmBtn.Disabled = false;
        for (int i = 0; i < offered.Count; i++)
        {
            SharkCardController card = breedList[i].GetScript<SharkCardController>()!;
            if (offered[i] == item)
            {
                card.Select();
            }
            else
            {
                card.Unselect();
            }
        }
    }
}
