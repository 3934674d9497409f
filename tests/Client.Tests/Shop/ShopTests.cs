using Vantor;
using ZOLT.Client.Tests.StartUp;

namespace ZOLT.Client.Tests.Shop;

public sealed class ShopTests : ServedGame
{
    private const string Starter = "iap_zolt_starterpack_1";

    private PromotionPacksManager Packs => Run.Facade.GetManager<PromotionPacksManager>(ManagerName.PromotionPacks)!;

    [Fact]
    public void APackPresentsItselfAndIsDeliveredOnce()
    {
        Enter("exp.add 2500");
        Run.RunUntil(() =>
        {
            Pages.DestroyAllPopUpPages(PageAnimationType.NULL);
            return Packs.StarterPack is { } pack && pack.IsForPurchase();
        });
        int before = DataManager.Wallet!.GetDiamonds();
        IapManager shop = Run.Facade.GetManager<IapManager>(ManagerName.Iap)!;

        shop.PurchaseOffer(Starter);
        Run.RunUntil(() => Packs.StarterPack!.IsPurchased());
        Assert.Equal(before + 50, DataManager.Wallet.GetDiamonds());
        Assert.False(RuleFacade.ShouldShowPackInShop(Packs.StarterPack));
        Assert.True(DataManager.Shop!.HasPurchased);

        Pages.DestroyAllPopUpPages(PageAnimationType.NULL);
        shop.PurchaseOffer(Starter);
        Run.RunUntil(() => Run.Find<ErrorHandlingUIView>() is not null);
        Assert.Equal(before + 50, DataManager.Wallet.GetDiamonds());
        Assert.Single(Run.Game.Entries, static entry => entry.Message.StartsWith("Qeltra push event player.iap ", StringComparison.Ordinal));
        Assert.Null(Run.ErrorView);
    }

    [Fact]
    public void CoinsCostWhatTheCatalogueSays()
    {
        Enter("item.add 101001 12");
        Run.RunUntil(() => DataManager.SharkShopConfig is not null);
        int coins = DataManager.Wallet!.GetCoins();

        Assert.True(Actions.TryRunAction(new Dorvane.BaseGame.Shop.SharkShopRedeemAction { offerId = "coins-small" }));
        Assert.False(Actions.TryRunAction(new Dorvane.BaseGame.Shop.SharkShopRedeemAction { offerId = "coins-small" }));
        Assert.False(Actions.TryRunAction(new Dorvane.BaseGame.Shop.SharkShopRedeemAction { offerId = Starter }));
        Assert.Equal(coins + 2500, DataManager.Wallet.GetCoins());
        Run.Game.Frames(300);
        Assert.Null(Run.ErrorView);
    }
}
