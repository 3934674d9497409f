using Dorvane.BaseGame.Shop.Shared;

namespace ZOLT.Gallery;

public class ShopEntry : PlayedGame
{
    public override string Name => "play-shop";

    public override string Summary => "the shop, with every pack that is open at the player's level, and coins for diamonds";

    protected override IEnumerable<string> Preparations => ["exp.add 9000", "item.add 101001 200"];

    protected override void Show(AppFacade facade)
    {
        PromotionPacksManager packs = facade.GetManager<PromotionPacksManager>(ManagerName.PromotionPacks)!;
        foreach (PackCategoryNameEnum category in Enum.GetValues<PackCategoryNameEnum>())
        {
            if (packs.GetPromotionPackData(category).packs is [BasePackSelection first, ..])
            {
                packs.ActivePack(category, first);
            }
        }

        facade.GetManager<PageManager>(ManagerName.PageManager)!.ClearAllPages();
        Open(facade, packs);
    }

    protected virtual void Open(AppFacade facade, PromotionPacksManager packs) => facade.GetManager<IapManager>(ManagerName.Iap)!.ShowIapShop();
}

public sealed class SharkPackEntry : ShopEntry
{
    public override string Name => "play-shark-pack";

    public override string Summary => "a shark on offer presents itself";

    protected override void Open(AppFacade facade, PromotionPacksManager packs) =>
        facade.GetManager<PageManager>(ManagerName.PageManager)!.PopUpPage(PopUpLayer.ECONOMY, PageEnum.IAP_SHARKPACK_PANEL, arg: packs.LevelPack);
}
