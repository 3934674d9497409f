using Dorvane.BaseGame.Shop;
using Dorvane.BaseGame.Shop.Shared;
using Vantor;

namespace ZOLT.Client.Tests.Shop;

public sealed class ShopTests : ServedGame
{
    private const string Starter = "iap_zolt_starterpack_1";

    private PromotionPacksManager Packs => Run.Facade.GetManager<PromotionPacksManager>(ManagerName.PromotionPacks)!;

    private IapManager Shop => Run.Facade.GetManager<IapManager>(ManagerName.Iap)!;

    private FreeStore Store => Run.Engine.Part<FreeStore>();

    [Fact]
    public void APackPresentsItselfAndIsDeliveredOnce()
    {
        Enter("exp.add 2500");
        Run.RunUntil(() =>
        {
            ClosePopUps();
            return Packs.StarterPack is { } pack && pack.IsForPurchase();
        });
        int before = DataManager.Wallet!.GetDiamonds();
        IapManager shop = Run.Facade.GetManager<IapManager>(ManagerName.Iap)!;

        shop.PurchaseOffer(Starter);
        Run.RunUntil(() => Packs.StarterPack!.IsPurchased());
        Assert.Equal(before + 50, DataManager.Wallet.GetDiamonds());
        Assert.False(RuleFacade.ShouldShowPackInShop(Packs.StarterPack));
        Assert.True(DataManager.Shop!.HasPurchased);

        ClosePopUps();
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

        Assert.True(Actions.TryRunAction(new SharkShopRedeemAction { offerId = "coins-small" }));
        Assert.False(Actions.TryRunAction(new SharkShopRedeemAction { offerId = "coins-small" }));
        Assert.False(Actions.TryRunAction(new SharkShopRedeemAction { offerId = Starter }));
        Assert.Equal(coins + 2500, DataManager.Wallet.GetCoins());
        Run.Game.Frames(300);
        Assert.Null(Run.ErrorView);
    }

    [Theory]
    [InlineData(null, false, 50)]
    [InlineData(null, true, 0)]
    [InlineData("No card", false, 0)]
    public void ASlowStoreIsAskedOnceAndOnlyWhatWasPaidArrives(string? error, bool cancels, int diamonds)
    {
        EnterShop(PackCategoryNameEnum.Starter);
        int before = DataManager.Wallet!.GetDiamonds();
        (Store.Error, Store.Cancels, Store.Delay) = (error, cancels, 3);

        Shop.PurchaseOffer(Starter);
        Shop.PurchaseOffer(Starter);
        Assert.Equal([PageEnum.BASIC_WAITING], Pages.GetPopupPages(PopUpLayer.SYSTEM));
        LetPass(10);

        Assert.Equal(before + diamonds, DataManager.Wallet.GetDiamonds());
        Assert.Equal(error is null ? [] : [PageEnum.BASIC_ERROR_HANDLING], Pages.GetPopupPages(PopUpLayer.SYSTEM));
        Assert.Equal(diamonds == 0, Run.Find<IapShopPanel>()!.ShownCatagories.Contains(IapShopViewCatagory.STARTER_PACK));
        AssertSessionLives();
    }

    [Fact]
    public void PricesAppearInTheOpenShopWhenTheStoreIsBack()
    {
        EnterShop(PackCategoryNameEnum.Starter);
        Store.Error = "offline";
        Restart();
        LetPass(3);
        Shop.ShowIapShop();
        Button buy = Await<IapGoodsPackView>().priceView.SceneObject.GetScript<Button>()!;
        Assert.Equal(LumentaLocalization.TryGet("IAP_NO_PRICE"), buy.Text);
        Assert.Equal([PageEnum.BASIC_ERROR_HANDLING], Pages.GetPopupPages(PopUpLayer.SYSTEM));

        Store.Error = null;
        Run.RunUntil(() => buy.Text == "Free");
    }

    [Fact]
    public void ASharkOnOfferCanBeLookedAtAndLeavesWhenItsTimeIsUp()
    {
        BasePackSelection pack = EnterShop(PackCategoryNameEnum.Level);
        Await<IapSharkPackView>().bShowDetail.Click();
        Assert.True(Await<IapSharkInfoPanel>().skillView.Count > 0);
        Pages.RemovePopupPage(PageEnum.IAP_SHARK_INFO);

        Run.Game.Frame(pack.GetLeftTimeBeforeOff() - 10);
        Pages.PopUpPage(PopUpLayer.ECONOMY, PageEnum.IAP_SHARKPACK_PANEL, arg: pack);
        Await<IapPackPanel>();
        LetPass(12);

        Assert.Null(Run.Find<IapPackView>());
        Assert.Equal([PageEnum.IAP_SHOP], Pages.GetPopupPages(PopUpLayer.ECONOMY));
        AssertSessionLives();
    }

    [Theory]
    [InlineData(false, 200)]
    [InlineData(true, 400)]
    public void TheDailyGiftPaysTodaysPartAtOnceWhenTheCalendarIsDone(bool hasClaimed, int coins)
    {
        BasePackSelection pack = EnterShop(PackCategoryNameEnum.DailyGift);
        Assert.True(!hasClaimed || Actions.TryRunAction(new GameAction.DailyLogin.ClaimDailyLoginReward { localTimestamp = PlayerDay.LocalTime }));
        int before = DataManager.Wallet!.GetCoins();

        Shop.PurchaseOffer(pack.offerId!);
        Run.RunUntil(pack.IsPurchased);

        Assert.Equal(before + coins, DataManager.Wallet.GetCoins());
        Assert.True(DataManager.DailyLogin!.IsVip());
        AssertSessionLives();
    }

    [Theory]
    [InlineData(120, 20, 20)]
    [InlineData(100, 50, 100)]
    [InlineData(50, 50, 0)]
    public void ABonusIsAShareOfTheUsualAmount(int amount, int bonus, int percent) =>
        Assert.Equal(percent, new SharkShopOffer { bonus = bonus, reward = new() { items = [new() { itemAmount = amount }] } }.BonusPercent());

    [Theory]
    [InlineData("$4.99", 50, "$9.99")]
    [InlineData("4,99 €", 80, "24.99")]
    public void ADiscountNamesThePriceBefore(string price, int percent, string before) =>
        Assert.Equal(before, IapPriceView.OriginPrice(new StoreProduct("id", price, 4.99f), percent));

    /// <summary>Opens the shop with the first pack of a category on sale.</summary>
    private BasePackSelection EnterShop(PackCategoryNameEnum category)
    {
        Begin(OnlyPages);
        Cheat("tutorial.close", "exp.add 9000");
        LetPass(3);
        Restart();
        Run.RunUntil(() => Shop.Inited);
        BasePackSelection pack = Packs.GetPromotionPackData(category).packs[0];
        Packs.ActivePack(category, pack);
        Assert.True(Shop.ShowIapShop());
        Await<IapShopPanel>();
        return pack;
    }
}
