using Vantor;
using ZOLT.Client;
using static ZOLT.BuildingListView;

namespace ZOLT;

/// <summary>A card of the building shop. A touch takes the building into hand, or says why that cannot be.</summary>
public sealed class BuildingItemView : Cell
{
    private BuildingShopItemData data = null!;
    private BuildingData building = null!;
    private Item? costItem;

    public IconView icon { get; set; } = null!;

    public Label nameText { get; set; } = null!;

    /// <summary>What the building is good for.</summary>
    public Label specialDesc { get; set; } = null!;

    /// <summary>How many the player has, and may have.</summary>
    public Label amountText { get; set; } = null!;

    public Button button { get; set; } = null!;

    public Panel ground { get; set; } = null!;

    /// <summary>The badge of what only few have.</summary>
    public SceneObject deluxeIcon { get; set; } = null!;

    private static int Level => DataManager.PlayerStatus!.Level;

    private bool CanHaveMore => BuildingShopRules.CanHaveMore(data, Level);

    private bool CanPay => costItem is null || ItemService.Enough(costItem.ItemId, costItem.Amount);

    public void SetData(BuildingShopItemData item)
    {
        data = item;
        building = DataManager.Buildings!.NewBuildingIllusion(item.BuildingId, 1);
        costItem = BuyBuildingHelper.GetCosts(DataManager.GameConfigCollection, item.BuildingId).FirstOrDefault();
        Refresh();
    }

    public override void Refresh()
    {
        int owned = BuildingShopRules.Owned(data.BuildingId);
        bool canHaveMore = CanHaveMore;
        icon.Icon = BuildingPictures.Of(building);
        icon.Grey = canHaveMore ? 0 : .85f;
        nameText.SetLocalization(building.Name);
        specialDesc.SetRawText(BuildingWords.PurposeKey(building.Name) is { } purpose ? LumentaLocalization.TryGet(purpose) : "");
        amountText.Text = data.state switch
        {
            eState.BUILDING => $"{owned}/{BuildingShopRules.CapAt(data.Row, Level)}",
            eState.FOOD_FACTORY => $"{owned}",
            _ => "",
        };
        ground.Skin = canHaveMore ? Skin.Owned : Skin.Imprint;
        deluxeIcon.Active = BuildingShopRules.IsDeluxe(data.BuildingId);
        button.Skin = costItem?.ItemId == ItemTypeConfig.Diamond ? Skin.Violet : Skin.Kelp;
        button.SceneObject.Active = canHaveMore;
        button.Text = costItem switch
        {
            _ when data.state == eState.DECORATION => LumentaLocalization.TryGet("GENERAL_FREE"),
            null or { Amount: < 1 } => LumentaLocalization.TryGet("GENERAL_FREE"),
            _ when CanPay => ItemIcons.Price(costItem),
            _ => $"[{ItemIcons.Of(costItem.ItemId)}]<color=#FFC0B8>{ItemService.AmountString(costItem)}</color>",
        };
    }

    protected override void OnCreated()
    {
        button.AddButtonClickEvent(Choose);
        SceneObject.GetScript<PressCard>()!.Clicked += Choose;
    }

    private void Choose()
    {
        if (!CanHaveMore)
        {
            int next = data.state == eState.BUILDING ? BuildingShopRules.NextUnlockLevel(data.Row, Level) : 0;
            Say(next == 0
                ? LumentaLocalization.TryGet("VILLAGE_BUILDING_MAX_LIMIT")
                : LumentaLocalization.TryGet("VILLAGE_BUILDING_LIMIT", ("RANK", next)));
        }
        else if (CanPay || data.state == eState.DECORATION)
        {
            StartBuild();
        }
        else
        {
            AppFacade.Instance.SendMessageCommand(NotiConst.ON_MISSING_ITEM, new MissingUIViewParam(
                [ItemService.Missing(costItem!.ItemId, costItem.Amount)!], StartBuild)
            {
                Title = LumentaLocalization.TryGet("GENERAL_LACK_SP"), Reason = data.BuildingId,
            });
        }
    }

    private void StartBuild()
    {
        // The shop is gone before the village is rearranged, and a second touch finds nothing.
        if (SceneObject.GetScriptInParents<ShopPanelView>() is { IsValid: true } shop)
        {
            shop.Leave();
            PutBuilding? placement = AppFacade.Instance.GetManager<PutBuilding>(ManagerName.PutBuilding);
            if (data.state == eState.DECORATION)
            {
                placement?.StartDecorate(building);
            }
            else
            {
                FreePlots.Show(AppFacade.Instance, building);
                placement?.StartBuild(building);
            }
        }
    }

    private static void Say(string text) => AppFacade.Instance.SendMessageCommand(NotiConst.SHOW_HINT, text);
}

/// <summary>Makes a whole card answer touches; it shows nothing itself.</summary>
public sealed class PressCard : PressWidget;
