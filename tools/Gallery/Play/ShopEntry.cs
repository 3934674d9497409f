/*
 * Opens the shop and the pages that lead to it. ShopEntry activates packs and then calls Open
 * after the dive; SharkPackEntry keeps that path and replaces only Open and the commands. The
 * remaining entries build on ClanVillage and act in Begin, two by moving to a shop page and one by
 * sending a message about missing coins.
 */
using Dorvane.BaseGame.Shop.Shared;

namespace ZOLT.Gallery;

public class ShopEntry : PlayedGame
{
    public override string Name => "play-shop";

    public override string Summary => "the shop, with every pack that is open at the player's level, and coins for diamonds";

    protected override bool StartsAgain => true;

    protected override IEnumerable<string> Preparations => ["exp.add 9000", "item.add 101001 200"];

    protected override void Show(AppFacade facade)
    {
        PromotionPacksManager packs = facade.RequireManager<PromotionPacksManager>(ManagerName.PromotionPacks);
        foreach (PackCategoryNameEnum category in Enum.GetValues<PackCategoryNameEnum>())
        {
            // Matches only a list that is not null and whose first element is a BasePackSelection;
            // empty categories are passed over. Of several packs in a category, only the first is
            // activated.
            if (packs.GetPromotionPackData(category).packs is [BasePackSelection first, ..])
            {
                packs.ActivePack(category, first);
            }
        }

        // Open is handed over as a callback, so the packs are already activated by the time it
        // runs.
        ShowAfterDive(facade, () => Open(packs));
    }

    protected virtual void Open(PromotionPacksManager packs) => packs.IapManager.ShowIapShop();
}

public sealed class SharkPackEntry : ShopEntry
{
    public override string Name => "play-shark-pack";

    public override string Summary => "a shark on offer presents itself";

    /// <summary>
    /// Replaces the base list instead of adding to it, so the item command of ShopEntry is not run
    /// here.
    /// </summary>
    protected override IEnumerable<string> Preparations => ["exp.add 16000"];

    /// <summary>
    /// LevelPack is read only when the callback runs, after the base Show has activated the packs.
    /// The exclamation mark checks nothing: a null pack would be passed on to the panel.
    /// </summary>
    protected override void Open(PromotionPacksManager packs) =>
        packs.IapManager.ShowIapSharkPackPanel(packs.LevelPack!, hint: null, scheduled: false);
}

public sealed class BuildingShopEntry : ClanVillage
{
    public override string Name => "play-building-shop";

    public override string Summary => "houses and fish farms on sale";

    protected override void Begin(PageManager pages) => pages.transferToNewPage(PageEnum.BUILDING_SHOP, arg: BuildingListView.eState.FOOD_FACTORY);
}

public sealed class SharkShopEntry : ClanVillage
{
    public override string Name => "play-shark-shop";

    public override string Summary => "sharks of every species that the player knows, for coins";

    protected override void Begin(PageManager pages) => pages.transferToNewPage(PageEnum.SHARK_SHOP);
}

public sealed class MissingDiamondsEntry : ClanVillage
{
    public override string Name => "play-missing-diamonds";

    public override string Summary => "coins are missing, and so are the diamonds for them: to the shop and back, and then to the calendar with its offer";

    protected override IEnumerable<string> Preparations => ["exp.add 2500"];

    /// <summary>
    /// Reports 6000 coins as missing whatever the player owns. The second argument is the callback
    /// that opens the calendar.
    /// </summary>
    protected override void Begin(PageManager pages) => pages.facade.SendMessageCommand(
        NotiConst.ON_MISSING_ITEM,
        new MissingUIViewParam([Client.DataManager.ItemGenerator.SpawnItem(ItemTypeConfig.Coin, 6000)], () => pages.PopUpPage(PageEnum.DAILYLOGIN)));
}
