using Vantor;
using ZOLT.Client;
using static ZOLT.BuildingListView;

namespace ZOLT;

/// <summary>A card of the building shop. A touch takes the building into hand, or says why that cannot be.</summary>
public sealed class BuildingItemView : Cell
{
    private const string MissingCurrency = "Missing Currency";

    private static readonly Rgba SpecialName = Rgba.Hex(0x5C29A8);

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

    public Panel amountTextBG { get; set; } = null!;

    /// <summary>The usual ground, and that of what is rare or costs diamonds.</summary>
    public SceneObject[] groups { get; set; } = [];

    /// <summary>Covers the ground while the player may have no more.</summary>
    public SceneObject disableEffect { get; set; } = null!;

    /// <summary>The badge of what only few have.</summary>
    public SceneObject deluxeIcon { get; set; } = null!;

    private bool CanHaveMore => Rules.CanHaveMore(data.Row);

    /// <summary>The level that allows another one; 0 when none will.</summary>
    private int NextLevel => data.state == eState.BUILDING ? Rules.NextUnlockLevel(data.Row) : 0;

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
        int owned = Rules.Owned(data.BuildingId);
        icon.Icon = BuildingPictures.Of(building);
        nameText.SetLocalization(building.Name);
        string purposeKey = building.Name + "_SPECIAL_DESC";
        string speed = data.state == eState.FOOD_FACTORY ? Amounts.Short(new FoodProduceVisualHelper(building).Speed) : "";
        specialDesc.SetRawText(LumentaLocalization.HasKey(purposeKey) ? LumentaLocalization.TryGet(purposeKey, ("NUM", speed)) : "");
        amountText.Text = data.state switch
        {
            eState.BUILDING => $"{owned}/{Rules.Cap(data.Row)}",
            eState.FOOD_FACTORY => $"{owned}",
            _ => "",
        };
        deluxeIcon.Active = BuildingShopRules.IsDeluxe(data.BuildingId);
        bool isSpecial = deluxeIcon.Active || costItem?.ItemId == ItemTypeConfig.Diamond;
        groups[0].Active = !isSpecial;
        groups[1].Active = isSpecial;
        disableEffect.Active = !CanHaveMore;
        nameText.Color = isSpecial ? SpecialName : HouseColors.Text;
        amountTextBG.Skin = isSpecial ? Skin.Violet : Skin.Lagoon;
        amountTextBG.SceneObject.Active = data.state != eState.DECORATION;
        button.Skin = !CanHaveMore ? Skin.Dune : isSpecial ? Skin.Violet : Skin.Kelp;
        button.Text = costItem switch
        {
            _ when data.state == eState.DECORATION => LumentaLocalization.TryGet("GENERAL_FREE"),
            null or { Amount: < 1 } => LumentaLocalization.TryGet("GENERAL_FREE"),
            _ => ItemIcons.Price(costItem, CanPay, Amounts.Write(costItem.Amount)),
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
            AppFacade.Instance.ShowHint(NextLevel == 0 ? "VILLAGE_BUILDING_MAX_LIMIT" : "VILLAGE_BUILDING_LIMIT", ("RANK", NextLevel));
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
                Title = MissingCurrency, Content = MissingCurrency, Reason = data.BuildingId,
            });
        }
    }

    private void StartBuild()
    {
        // The shop is gone before the village is rearranged, and a second touch finds nothing.
        if (SceneObject.GetScriptInParents<ShopPanelView>() is { IsValid: true } shop)
        {
            shop.Leave();
            FreePlots.Show(AppFacade.Instance, building);
            PutBuilding? placement = AppFacade.Instance.GetManager<PutBuilding>(ManagerName.PutBuilding);
            if (data.state == eState.DECORATION)
            {
                placement?.StartDecorate(building);
            }
            else
            {
                placement?.StartBuild(building);
            }
        }
    }
}

/// <summary>Makes a whole card answer touches; it shows nothing itself.</summary>
public sealed class PressCard : PressWidget;
