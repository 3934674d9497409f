namespace ZOLT.Gallery;

public sealed class ShopEntry : PlayedGame
{
    public override string Name => "play-shop";

    public override string Summary => "the shop, with a starter pack and coins for diamonds";

    protected override IEnumerable<string> Preparations => ["exp.add 2500", "item.add 101001 200"];

    protected override void Show(AppFacade facade)
    {
        PromotionPacksManager packs = facade.GetManager<PromotionPacksManager>(ManagerName.PromotionPacks)!;
        if (packs.StarterPack is { } starter)
        {
            packs.ActivePack(PackCategoryNameEnum.Starter, starter);
        }

        facade.GetManager<IapManager>(ManagerName.Iap)!.ShowIapShop();
    }
}
