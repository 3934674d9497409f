using Dorvane.BaseGame.Shop;
using Dorvane.BaseGame.Shop.Shared;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Which promotions stand in the shop, and which present themselves.</summary>
public static class RuleFacade
{
    private const int ManyCoins = 5000;

    private static AppFacade Facade => AppFacade.Instance;

    private static bool IsShopReady => Facade.GetManager<IapManager>(ManagerName.Iap) is { Inited: true };

    private static bool IsShopOpen => Facade.GetManager<PageManager>(ManagerName.PageManager)?.GetPopUpPageInfo(PageEnum.IAP_SHOP) is not null;

    /// <param name="forShark">The pack is bought for its shark: who has that needs no pack.</param>
    public static bool ShouldShowPackInShop(BasePackSelection? pack, bool forShark) =>
        pack?.GetOffer() is not null && pack.IsForPurchase() && !(forShark && pack.IsBreedOwned());

    /// <summary>Whether the page that presents a pack may stand. A shark that is offered apart from the promotions has no time of its own.</summary>
    /// <inheritdoc cref="ShouldShowPackInShop"/>
    public static bool ShouldShowPackPage(BasePackSelection? pack, bool forShark) =>
        (forShark && pack?.GetOffer() is { offerType: not (SharkShopOfferType.LevelPack or SharkShopOfferType.LoserPack) })
        || ShouldShowPackInShop(pack, forShark);

    /// <summary>A lost duel brings the pack again, each time that its window has closed.</summary>
    public static bool ShouldPopupLoserPack(BasePackSelection? pack, bool hasLost) =>
        pack is not null && hasLost && IsShopReady && !pack.IsForPurchase() && !pack.IsBreedOwned();

    /// <summary>In the village each pack presents itself once.</summary>
    /// <param name="isNew">The category has something new.</param>
    public static bool ShouldPopupPack(BasePackSelection? pack, bool isNew) =>
        pack?.GetOffer() is not null && isNew && IsShopReady && pack.GetActiveTime() < 1 && !IsShopOpen;

    /// <summary>It is bought for its shark: who has that hears nothing of it.</summary>
    /// <inheritdoc cref="ShouldPopupPack"/>
    public static bool ShouldPopupLevelPack(BasePackSelection? pack, bool isNew) => ShouldPopupPack(pack, isNew) && !pack!.IsBreedOwned();

    /// <summary>Only who is short of coins hears of coins.</summary>
    /// <inheritdoc cref="ShouldPopupPack"/>
    public static bool ShouldPopupSpecialCoinPack(BasePackSelection? pack, bool isNew) =>
        DataManager.Wallet!.GetCoins() <= ManyCoins && ShouldPopupPack(pack, isNew);

    /// <summary>The pack that a category offers: an open one if there is any.</summary>
    public static BasePackSelection? SelectOnePack(IReadOnlyList<BasePackSelection> packs, IReadOnlyList<BasePackSelection> localPacks) =>
        packs.Concat(localPacks).FirstOrDefault(static pack => pack.IsForPurchase()) ?? packs.Concat(localPacks).FirstOrDefault();
}
