/*
 * Opens the shops and the offers sold in them. The pack panels get their argument from Pack, which
 * looks up an offer in the game's configuration, announces it to the promotion manager and
 * activates it. The shark info row opens such a panel itself and clicks on to the details.
 */
using Dorvane.BaseGame.Shop.Shared;
using static ZOLT.Client.Tests.Walk.PageRow;
using static ZOLT.PageEnum;

namespace ZOLT.Client.Tests.Walk;

public sealed class ShopWalk : PageWalk<ShopWalk>
{
    /// <summary>
    /// The coin purchase shows the small offer in an ordinary game; an extreme one shows the
    /// weekend offer, with coins-large as a second argument.
    /// </summary>
    public override IEnumerable<PageRow> Rows =>
    [
        PopUp(IAP_SHOP),
        PopUp(IAP_STARTERPACK_PANEL, game => Pack(game, PackCategoryNameEnum.Starter)),
        PopUp(IAP_SHARKPACK_PANEL, game => Pack(game, PackCategoryNameEnum.Level)),
        PopUp(IAP_DAILYGIFTPACK_PANEL, game => Pack(game, PackCategoryNameEnum.DailyGift)),
        PopUp(IAP_SPECIALCOINPACK_PANEL, game => Pack(game, PackCategoryNameEnum.SpecialCoin)),
        Reached(IAP_SHARK_INFO, game =>
        {
            game.Pages.PopUpPage(IAP_SHARKPACK_PANEL, arg: Pack(game, PackCategoryNameEnum.Level));
            game.Await<IapSharkPackView>().bShowDetail.Click();
        }),
        PopUp(IAP_PURCHASE_COIN, game => game.IsExtreme
            ? new ShopSlot(DataManager.SharkShopConfig!.GetOffer("coins-large-weekend")!, "coins-large")
            : new ShopSlot(DataManager.SharkShopConfig!.GetOffer("coins-small")!)),
        Full(SHARK_SHOP),
        Full(BUILDING_SHOP, _ => BuildingListView.eState.FOOD_FACTORY) with { Case = "farms" },
        PopUp(IAP_ECONOMY_DESIGN_MODIFY),
    ];

    private static IapPackPanelParam Pack(WalkGame game, PackCategoryNameEnum category)
    {
        PromotionPacksManager packs = game.Manager<PromotionPacksManager>(ManagerName.PromotionPacks);
        FeaturePackConfig table = DataManager.GameConfigCollection.GetFeaturePackConfig();
        // A level pack is tied to a breed, so this takes the last normal breed that has such a
        // pack. Other categories are found by name: Starter matches the first generic pack whose
        // pack_id is "Starter". If nothing matches, the search throws.
        string offer = category == PackCategoryNameEnum.Level
            ? DataManager.Breeds.GetBreedsWithConditon<NormalBreed>(static _ => true)
                .Select(breed => table.GetLevelPackConfigByBreedId(breed.BreedId)).Last(static row => row is not null)!.offer_id
            : table.GetGenericPacks().First(row => row.pack_id == $"{category}").offer_id;

        // Most packs are offered at lower levels than the walk's players have.
        BasePackSelection pack = new() { offerId = offer, promotionId = offer, interval = game.IsExtreme ? 600_000 : 3600 };
        // The pack is announced under its category's name before it is activated, and the same
        // object then goes to the panel.
        packs.OnNewPromotionPacks(new Dictionary<string, List<BasePackSelection>> { [$"{category}"] = [pack] });
        packs.ActivePack(category, pack);
        // An extreme game adds a text to the panel, others pass null.
        return new(pack, game.IsExtreme ? LumentaLocalization.TryGet("CLAN_LEAVE_TEXT") : null);
    }
}
