using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <param name="pack">Offers species, of which the player gets one.</param>
/// <param name="onConfirm">Takes the item id of the choice, and says whether it was accepted; null while the choice has yet to be won.</param>
/// <param name="onDone">Runs when the choice has been shown.</param>
public sealed record SelectRecipeRewardParam(SelectablePackItem pack, Func<string, bool>? onConfirm, Action? onDone);

/// <summary>The player picks one of several species, or looks at what he could win.</summary>
public sealed class SelectBreedRewardPanel : PopupUIPanel
{
    private SelectRecipeRewardParam data = null!;
    private List<BreedItem> offered = [];
    private BreedItem? selectedItem;

    public UIList breedList { get; set; } = null!;

    public Button confirmBtn { get; set; } = null!;

    public ITextWidget words { get; set; } = null!;

    public override void SetArg(object? argObj)
    {
        data = Need<SelectRecipeRewardParam>(argObj);
        offered = [.. data.pack.GetSubItems().OfType<BreedItem>()];
        breedList.Fill(offered.Select(item =>
        {
            SharkCardData card = new(item.BreedId) { AutoClickTrigger = false };
            card.SetCallback(_ => Select(item), null);
            return card;
        }));
        words.SetRawText(MapEventWinPoint.InsteadOf(data.pack) is { } other
            ? LumentaLocalization.TryGet("EVENT_CHOOSE_BREED_KNOWN", ("PRIZE", ItemIcons.Price(other)))
            : LumentaLocalization.TryGet(data.onConfirm is null ? "EVENT_CHOOSE_BREED_LATER" : "EVENT_CHOOSE_BREED_TEXT"));
        confirmBtn.SceneObject.Parent!.Active = data.onConfirm is not null;
        confirmBtn.Disabled = true;
    }

    protected override void OnStart()
    {
        base.OnStart();
        confirmBtn.AddButtonClickEvent(() =>
        {
            if (IsValid && selectedItem is { } chosen)
            {
                bool isAccepted = data.onConfirm?.Invoke(chosen.ItemId) == true;
                CloseSelf();
                if (isAccepted)
                {
                    PageManager?.PopUpPage(
                        PageEnum.MAPEVENT_BREED_UNLOCKED, PageAnimationType.SHOW_WITHOUT_ANIM, GetBreedRewardParam.Of(chosen, chosen), single: true);
                    data.onDone?.Invoke();
                }
            }
        });
    }

    private void Select(BreedItem item)
    {
        if (data.onConfirm is null)
        {
            SharkInfo.Open(PageManager!, item.BreedId);
            return;
        }

        if (DataManager.BreedCollections!.IsUnlocked(item.BreedId))
        {
            facade.ShowHint("EVENT_3STAR_UNLOCK_ERROR");
            return;
        }

        selectedItem = item;
        words.SetRawText(BreedUnlockFilter.SelectBreeding(item.BreedId) is [var way, ..]
            ? LumentaLocalization.TryGet("EVENT_CHOOSE_BREED_OTHER_WAY", ("WAY", way))
            : LumentaLocalization.TryGet("EVENT_CHOOSE_BREED_TEXT"));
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
