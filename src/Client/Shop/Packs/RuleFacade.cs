using Dorvane.BaseGame.Shop.Shared;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Which promotions stand in the shop, and which present themselves.</summary>
public static class RuleFacade
{
    private const int ManyCoins = 5000;

    /// <summary>Packs that are bought for their shark.</summary>
    private static readonly PackCategoryNameEnum[] SharkPacks = [PackCategoryNameEnum.Level, PackCategoryNameEnum.Loser];

    private static AppFacade Facade => AppFacade.Instance;

    private static bool IsShopReady => Facade.GetManager<IapManager>(ManagerName.Iap) is { Inited: true };

    private static bool IsShopOpen => Facade.GetManager<PageManager>(ManagerName.PageManager)?.GetPopUpPageInfo(PageEnum.IAP_SHOP) is not null;

    /// <summary>The pack is open, and a shark that it is bought for is new to the player.</summary>
    public static bool ShouldShowPackInShop(BasePackSelection? pack) =>
        pack?.GetOffer() is not null && pack.IsForPurchase() && !HasLostItsPoint(pack);

    /// <summary>A lost duel brings the pack again, each time that its window has closed.</summary>
    public static bool ShouldPopupLoserPack(BasePackSelection? pack, bool hasLost) =>
        pack is not null && hasLost && IsShopReady && !pack.IsForPurchase() && !pack.IsBreedOwned();

    /// <summary>In the village each pack presents itself once.</summary>
    /// <param name="isNew">The category has something new.</param>
    public static bool ShouldPopupPack(BasePackSelection? pack, bool isNew) =>
        pack?.GetOffer() is not null && isNew && IsShopReady && pack.GetActiveTime() < 1 && !HasLostItsPoint(pack) && !IsShopOpen;

    /// <summary>Only who is short of coins hears of coins.</summary>
    /// <inheritdoc cref="ShouldPopupPack"/>
    public static bool ShouldPopupSpecialCoinPack(BasePackSelection? pack, bool isNew) =>
        DataManager.Wallet!.GetCoins() <= ManyCoins && ShouldPopupPack(pack, isNew);

    /// <summary>The pack that a category offers: an open one if there is any.</summary>
    public static BasePackSelection? SelectOnePack(IReadOnlyList<BasePackSelection> packs, IReadOnlyList<BasePackSelection> localPacks) =>
        packs.Concat(localPacks).FirstOrDefault(static pack => pack.IsForPurchase()) ?? packs.Concat(localPacks).FirstOrDefault();

    private static bool HasLostItsPoint(BasePackSelection pack)
    {
        PromotionPacksManager offered = Facade.RequireManager<PromotionPacksManager>(ManagerName.PromotionPacks);
        return pack.IsBreedOwned() && SharkPacks.Select(offered.GetPromotionPackData)
            .Any(category => category.packs.Concat(category.localPacks).Any(one => one.promotionId == pack.promotionId));
    }
}
