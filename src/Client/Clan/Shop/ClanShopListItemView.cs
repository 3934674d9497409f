/*
 * Shows one food of the clan shop with its price and the player's stock, and carries out the
 * purchase. SetData stores the item's id, which Buy and ShowStock use later, and chooses between
 * the available and the unavailable group. Buy goes through its conditions in order, and the first
 * that isn't met ends the attempt: there must be a storage building, then room in it, and then the
 * purchase action must succeed.
 */
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction;

namespace ZOLT;

/// <summary>A giant food on sale. One that none of the player's sharks eats can't be bought.</summary>
public sealed class ClanShopListItemView : UIListItemView<Item>
{
    private string itemId = "";

    public IconView icon { get; set; } = null!;

    public CostButtonController purchaseButton { get; set; } = null!;

    public ITextWidget ProductStockText { get; set; } = null!;

    /// <summary>Shows what a purchase has brought.</summary>
    public RisingTexts ProductAnchor { get; set; } = null!;

    public SceneObject AvailableGroup { get; set; } = null!;

    public SceneObject UnavailableGroup { get; set; } = null!;

    public IconView UnavailableIcon { get; set; } = null!;

    public override void SetData(Item item)
    {
        itemId = item.ItemId;
        // The food list is searched for the base_item_id from the food's config, not for the id of
        // the item on sale.
        bool isEaten = DataManager.FoodFactoryCollection!.GetAllFood().Contains(DataManager.ConfigFood.Get(itemId)!.base_item_id);
        (AvailableGroup.Active, UnavailableGroup.Active) = (isEaten, !isEaten);
        icon.Icon = UnavailableIcon.Icon = ItemIcons.Of(item);
        if (isEaten)
        {
            purchaseButton.SetData(ClanShopPurchaseHelper.GetCost(DataManager.GameConfigCollection, DataManager.PlayerData!, itemId));
            purchaseButton.OnButtonClick = Buy;
            ShowStock();
        }
    }

    private void Buy()
    {
        // With several storages the first one counts, and it is the one offered for an upgrade.
        if (DataManager.Buildings!.GetWithConfigId(BuildingConfig.GiantFoodStorage) is not [var storage, ..])
        {
            facade.ShowHint("STORAGE_GIANTFOOD_MISS");
        }
        else if (ItemService.Overload(itemId, 1))
        {
            // One more wouldn't fit, so the purchase isn't run and nothing is paid.
            OfferUpgrade(storage);
        }
        else if (GameActionManager.TryRunAction(new ClanShopPurchase { itemId = itemId }, out List<Item>? bought) && bought is [var first, ..])
        {
            // The amount comes from the first item that the action gave back, not from the
            // request.
            ProductAnchor.Show($"[{icon.Icon}]+{ItemService.AmountString(first)}", icon.Placement.ScreenMiddle, RisingKind.Gain);
            ShowStock();
        }
    }

    private void OfferUpgrade(BuildingData storage) => PageManager!.PopUpPage(
        PageEnum.BASIC_ERROR_HANDLING,
        PageAnimationType.SHOW_FROM_RIGHT,
        new ErrorHandlingUIViewParam(LumentaLocalization.TryGet(storage.Name), LumentaLocalization.TryGet("STORAGE_FULL"), choice =>
        {
            // Any other choice leaves things as they are.
            if (choice == ErrorHandlingUIView.Choose.YES)
            {
                FeaturePages.PopUp(PageEnum.BUILDING_STORAGE_UPGRADE, arg: new SimpleObject<string?>(storage.Id));
            }
        }),
        single: true);

    /// <summary>
    /// Reads the amount from storage at each call, so after a purchase it has to be called again.
    /// </summary>
    private void ShowStock() =>
        ProductStockText.SetRawText(LumentaLocalization.TryGet("CLAN_SHOP_STOCK", ("NUM", Amounts.Short(DataManager.Storage!.GetItemAmount(itemId)))));
}
