/*
 * Runs the money shop from offer to delivery against a real local server and a FreeStore whose
 * errors, cancellations and delays the tests set. Most tests come in through EnterShop, which
 * raises the player, restarts the game and puts one pack on sale. They then buy through the
 * IapManager and compare wallet, pages and the rules for showing packs. A few smaller ones check
 * only how prices, bonuses and discounts are worked out.
 */
using Dorvane.BaseGame.Core.Utils;
using Dorvane.BaseGame.Shop;
using Dorvane.BaseGame.Shop.Shared;
using Vantor;
using ZOLT.UI.DailyLogin;

namespace ZOLT.Client.Tests.Shop;

public sealed class ShopTests : ServedGame
{
    private const string Starter = "iap_zolt_starterpack_1";

    private PromotionPacksManager Packs => Run.Facade.GetManager<PromotionPacksManager>(ManagerName.PromotionPacks)!;

    private IapManager Shop => Run.Facade.GetManager<IapManager>(ManagerName.Iap)!;

    /// <summary>
    /// Error, Cancels and Delay decide how the store answers the next purchase. Some tests set
    /// Error as a tripwire: its text would show up if the store were asked when it should not be.
    /// </summary>
    private FreeStore Store => Run.Engine.Part<FreeStore>();

    [Fact]
    public void APackPresentsItselfAndIsDeliveredOnce()
    {
        Enter("exp.add 2500");
        // The pack's own pop-up and others are closed at every check, until the pack can be
        // bought.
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
        Assert.False(RuleFacade.ShouldShowPackInShop(Packs.StarterPack, forShark: false));
        Assert.True(DataManager.Shop!.HasPurchased);

        ClosePopUps();
        Store.Error = "The player was asked for money";
        shop.PurchaseOffer(Starter);
        // The sold-out text proves that the second attempt ended before the store, whose error
        // would have been another text.
        Assert.Equal(LumentaLocalization.TryGet("ERROR_IAP_SOLD_OUT"), Await<ErrorHandlingUIView>().contentText!.Text);
        Assert.Equal(before + 50, DataManager.Wallet.GetDiamonds());
        // One success and one first purchase are reported, although the player tried twice.
        Assert.Single(Run.Game.Entries, static entry => entry.Message == "Qeltra push event custom.player.iap success");
        Assert.Single(((StandInMarketing)Run.Engine.Part<PluginManager>().Attribution).Calls, "af_first_purchase");
        Assert.Null(Run.ErrorView);
    }

    [Fact]
    public void TheLoginGiftShowsOnTheCalendarAndTheCoinsInTheShopAlone()
    {
        Enter("exp.add 9000");
        Run.RunUntil(() =>
        {
            // Looked at before the pop-ups are closed, since closing them would hide a panel that
            // had opened by itself.
            Assert.Null(Pages.GetPopUpPageInfo(PageEnum.IAP_DAILYGIFTPACK_PANEL) ?? Pages.GetPopUpPageInfo(PageEnum.IAP_SPECIALCOINPACK_PANEL));
            ClosePopUps();
            return Packs.SpecialCoinPack?.IsForPurchase() == true && Packs.DailyGiftPack!.IsForPurchase();
        });
        int coins = DataManager.Wallet!.GetCoins();
        Shop.PurchaseOffer(Packs.SpecialCoinPack!.offerId!);
        Run.RunUntil(() => DataManager.Wallet.GetCoins() >= coins + 1000);

        Pages.PopUpPage(PageEnum.DAILYLOGIN, single: true);
        Await<IapDailyGiftOfferView>().ShowButton.Click();
        Run.RunUntil(() => Pages.GetPopUpPageInfo(PageEnum.IAP_DAILYGIFTPACK_PANEL) is not null);
        Assert.StartsWith($"[coin]{Amounts.Write(6200)}  [heart]310 in all: ", Await<IapGoodsPackView>().Words.Text, StringComparison.Ordinal);

        Shop.PurchaseOffer(Packs.DailyGiftPack!.offerId!);
        Run.RunUntil(() => Run.Find<LoginRewardVipBar>() is { SceneObject.Active: true });
        // Once the gift is bought, the calendar shows the VIP bar and its offer has to go within
        // the given wait.
        Run.RunUntil(() => Run.Find<IapDailyGiftOfferView>() is not { SceneObject.Active: true }, 60);
        AssertSessionLives();
    }

    [Fact]
    public void WhoLacksDiamondsGetsSomeOnceADayAndComesBackToWhatTheyWanted()
    {
        EnterShop(PackCategoryNameEnum.Starter);
        ClosePopUps();
        Pages.PopUpPage(PageEnum.CLAN_EDIT_INFO);
        CostButtonController wish = Await<EditClanInfoPanel>().createBtn;
        int before = DataManager.Wallet!.GetDiamonds(), granted = 0;
        // The price is five more than the player has: with 50 diamonds it asks for 55, just what
        // one small pack makes up.
        wish.SetData(DataManager.ItemGenerator.SpawnItem(ItemTypeConfig.Diamond, before + 5));
        wish.OnButtonClick = () => granted++;

        wish.Trigger();
        Assert.Contains(IapShopViewCatagory.DIAMOND, Await<IapShopPanel>().ShownCategories);
        // The pause lets the first purchase arrive before the second try, which must then be
        // refused and not merged with it.
        for (int tries = 0; tries < 2; tries++)
        {
            Shop.PurchaseOffer("diamonds-small");
            LetPass(5);
        }

        // Only five diamonds came, and the wish is still open, because the error and the shop lie
        // over it. Closing both below carries it out, once.
        Assert.Equal((before + 5, 0), (DataManager.Wallet.GetDiamonds(), granted));
        Assert.Equal((true, false), (Shop.IsSoldOut("diamonds-small"), Shop.IsSoldOut("diamonds-medium")));
        Await<ErrorHandlingUIView>().CloseSelf();
        Await<IapShopPanel>().CloseSelf();
        Run.RunUntil(() => granted == 1);
        AssertSessionLives();
    }

    [Fact]
    public void ALoserIsOfferedOneSharkAWeek()
    {
        BasePackSelection first = EnterShop(PackCategoryNameEnum.Loser);
        Assert.False(first.IsBreedOwned());
        // Before the shark is bought the lost duel leaves no result behind; after it, the same
        // call leaves "lose".
        Assert.Null(ResultOfALostDuel());
        Shop.PurchaseOffer(first.offerId!);
        Run.RunUntil(first.IsBreedOwned);
        Await<IapShopPanel>().CloseSelf();

        // Who buys a starter pack wants more of it than the shark.
        BasePackSelection again = new() { offerId = first.offerId, promotionId = "again" };
        Assert.Equal((false, true), (RuleFacade.ShouldPopupLevelPack(again, isNew: true), RuleFacade.ShouldPopupPack(again, isNew: true)));
        Assert.Equal("lose", ResultOfALostDuel());
        LetPass(3);

        // The days add up: after six the offer is still held back, and one more makes seven.
        Assert.False(IsOfferedAfter(days: 6));
        Assert.True(IsOfferedAfter(days: 1));
        AssertSessionLives();

        bool IsOfferedAfter(int days)
        {
            Run.Sleep(days * 86400);
            // A new session has to load its packs again, so the rule is asked only once the loser
            // packs are there.
            Restart();
            Run.RunUntil(() => Shop.Inited && Packs.GetPromotionPackData(PackCategoryNameEnum.Loser).packs.Count > 0);
            return RuleFacade.ShouldPopupLoserPack(Packs.LoserPack, hasLost: true);
        }

        string? ResultOfALostDuel()
        {
            ArenaManager arena = Shop.ArenaManager;
            BattleResultUIBackArenaBehavior.Remember(arena, new BattleEndCommand(
                0, false, 1, 2, new Dictionary<ArenaReward.eType, ArenaReward>(), null, BattleEndCommand.eResultType.ARENA, false, false));
            return arena.LastBattleResult;
        }
    }

    /// <summary>
    /// The store's details come flat or as JSON within a string. 3000000 micros make 3, and an
    /// empty price text is replaced by amount and currency, "3EUR". With the text "Free" alone, the
    /// number stays the catalogue's 7.
    /// </summary>
    [Theory]
    [InlineData("""{ "sku": "a", "priceValue": "2", "currency_iso": "USD" }""", 2, "2USD")]
    [InlineData("""{ "json": "{ 'price_amount_micros': '3000000', 'price_currency_code': 'EUR', 'price': '' }" }""", 3, "3EUR")]
    [InlineData("""{ "json": "{ 'price': 'Free' }" }""", 7, "Free")]
    public void TheStoresWordsGoBeforeThoseOfTheCatalogue(string details, float price, string written)
    {
        StoreProduct product = StoreProduct.FromVarnixJson("""[{ "id": "a", "price": 7, "title": "Pearls" }]""")![0];
        product.Verify(new StoreProduct(details));

        Assert.Equal((price, written, "Pearls"), (product.price, product.formattedPrice, product.title));
    }

    [Fact]
    public void CoinsCostWhatTheCatalogueSays()
    {
        Enter("item.add 101001 12");
        Run.RunUntil(() => DataManager.SharkShopConfig is not null);
        int coins = DataManager.Wallet!.GetCoins();

        // The offer goes through once and is refused the second time, and a pack that is sold for
        // money cannot be had by this action at all. So 2500 coins arrive, not 5000.
        Assert.True(Actions.TryRunAction(new SharkShopRedeemAction { offerId = "coins-small" }));
        Assert.False(Actions.TryRunAction(new SharkShopRedeemAction { offerId = "coins-small" }));
        Assert.False(Actions.TryRunAction(new SharkShopRedeemAction { offerId = Starter }));
        Assert.Equal(coins + 2500, DataManager.Wallet.GetCoins());
        // Time for the server to answer; a disagreement with the client would show as an error
        // view.
        Run.Game.Frames(300);
        Assert.Null(Run.ErrorView);
    }

    /// <summary>
    /// Paid, cancelled and failed. Cancelling is the player's own choice and brings no message,
    /// while a failure does; neither grants diamonds.
    /// </summary>
    [Theory]
    [InlineData(null, false, 50)]
    [InlineData(null, true, 0)]
    [InlineData("No card", false, 0)]
    public void ASlowStoreIsAskedOnceAndOnlyWhatWasPaidArrives(string? error, bool cancels, int diamonds)
    {
        EnterShop(PackCategoryNameEnum.Starter);
        int before = DataManager.Wallet!.GetDiamonds();
        (Store.Error, Store.Cancels, Store.Delay) = (error, cancels, 3);

        // The second call falls within the store's delay of 3 seconds and must not start another
        // purchase, so one waiting page is up.
        Shop.PurchaseOffer(Starter);
        Shop.PurchaseOffer(Starter);
        Assert.Equal([PageEnum.BASIC_WAITING], Pages.GetPopupPages(PopUpLayer.SYSTEM));
        LetPass(10);

        Assert.Equal(before + diamonds, DataManager.Wallet.GetDiamonds());
        Assert.Equal(error is null ? [] : [PageEnum.BASIC_ERROR_HANDLING], Pages.GetPopupPages(PopUpLayer.SYSTEM));
        // The pack leaves the shop only when it was paid for.
        Assert.Equal(diamonds == 0, Run.Find<IapShopPanel>()!.ShownCategories.Contains(IapShopViewCatagory.STARTER_PACK));
        AssertSessionLives();
    }

    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void WhatWasPaidComesWhenTheServerIsWellAgain(bool restarts, bool buysAgain)
    {
        EnterShop(PackCategoryNameEnum.Starter);
        int before = DataManager.Wallet!.GetDiamonds();
        Store.Delay = 3;
        Shop.PurchaseOffer(Starter);
        // After 2 of the 3 seconds the payment is still under way, so the table disappears just
        // before the purchase has to be recorded.
        LetPass(2);
        Commit([new("ALTER TABLE purchase RENAME TO missing")]);
        Assert.Equal(LumentaLocalization.TryGet("ERROR_IAP_CONNECTION"), Await<ErrorHandlingUIView>().contentText!.Text);

        Commit([new("ALTER TABLE missing RENAME TO purchase")]);
        if (restarts)
        {
            Restart();
        }

        if (buysAgain)
        {
            // The first payment stands, so this attempt must deliver it without asking the store;
            // if it did ask, this error would come up.
            Store.Error = "The player was asked for money twice";
            Shop.PurchaseOffer(Starter);
        }

        // Left alone, the delivery is tried again within 65 seconds, also after a restart; another
        // attempt to buy brings it within 10.
        LetPass(buysAgain ? 10 : 65);
        Assert.Equal(before + 50, DataManager.Wallet!.GetDiamonds());
        AssertSessionLives();
    }

    [Fact]
    public void TheUsualOffersAreBackWhenAPromotionEndsInTheOpenShop()
    {
        EnterShop(PackCategoryNameEnum.Starter);
        Assert.Contains(Promotions(), static text => text.Length > 0);

        // The end is moved to 3 seconds from now, and 5 seconds pass with the shop open, so the
        // views have to drop the promotion by themselves.
        ShopPromotionManager.GetActiveEvent()!.EndTime = TimeUtil.ServerTime + 3;
        LetPass(5);
        Assert.All(Promotions(), Assert.Empty);

        IEnumerable<string> Promotions() => Run.Engine.Objects.FindScripts<IapCurrencyCatagoryView>().Select(static view => view.tPromotion.Text);
    }

    [Fact]
    public void PricesAppearInTheOpenShopWhenTheStoreIsBack()
    {
        EnterShop(PackCategoryNameEnum.Starter);
        // Set before the restart, so that the new session finds no prices when its shop starts.
        Store.Error = "offline";
        Restart();
        LetPass(3);
        CameraManager.IntroFinish = true;
        Shop.ShowIapShop();
        Button buy = Await<IapGoodsPackView>().priceView.SceneObject.GetScript<Button>()!;
        Assert.Equal(LumentaLocalization.TryGet("IAP_NO_PRICE"), buy.Text);
        Assert.Equal([PageEnum.BASIC_ERROR_HANDLING], Pages.GetPopupPages(PopUpLayer.SYSTEM));

        Store.Error = null;
        // The same button is watched throughout: its text has to change without the shop being
        // opened again.
        Run.RunUntil(() => buy.Text == "Free");
    }

    [Fact]
    public void ASharkOnOfferCanBeLookedAtAndLeavesWhenItsTimeIsUp()
    {
        BasePackSelection pack = EnterShop(PackCategoryNameEnum.Level, prosperity: 15000);
        Assert.True(Await<IapSharkPackView>().skillList.Count > 0);
        Await<IapSharkPackView>().bShowDetail.Click();
        Assert.True(Await<IapSharkInfoPanel>().skillView.Count > 0);
        Pages.RemovePopupPage(PageEnum.IAP_SHARK_INFO);

        // Sleeps to 10 seconds before the end, so the panel still opens; the 12 seconds below then
        // carry it 2 seconds past the end.
        Run.Sleep(pack.GetLeftTimeBeforeOff() - 10);
        Pages.PopUpPage(PopUpLayer.ECONOMY, PageEnum.IAP_SHARKPACK_PANEL, arg: new IapPackPanelParam(pack));
        Await<IapPackPanel>();
        LetPass(12);

        Assert.Null(Run.Find<IapPackView>());
        Assert.Equal([PageEnum.IAP_SHOP], Pages.GetPopupPages(PopUpLayer.ECONOMY));
        AssertSessionLives();
    }

    /// <summary>
    /// The purchase brings 200 coins. If today's calendar gift was already claimed, buying in the
    /// shop adds today's part, another 200; outside the shop it does not.
    /// </summary>
    [Theory]
    [InlineData(false, true, 200)]
    [InlineData(true, true, 400)]
    [InlineData(true, false, 200)]
    public void TheDailyGiftPaysTodaysPartInTheShopWhenTheCalendarIsDone(bool hasClaimed, bool isInShop, int coins)
    {
        BasePackSelection pack = EnterShop(PackCategoryNameEnum.DailyGift);
        // The claim runs only in the cases that ask for it, since the left side is already true in
        // the others.
        Assert.True(!hasClaimed || Actions.TryRunAction(new GameAction.DailyLogin.ClaimDailyLoginReward { localTimestamp = PlayerDay.LocalTime }));
        int before = DataManager.Wallet!.GetCoins();

        if (!isInShop)
        {
            ClosePopUps();
        }

        Shop.PurchaseOffer(pack.offerId!);
        Run.RunUntil(pack.IsPurchased);
        LetPass(2);

        Assert.Equal(before + coins, DataManager.Wallet.GetCoins());
        Assert.True(DataManager.DailyLogin!.IsVip());
        AssertSessionLives();
    }

    /// <summary>
    /// The amount includes the bonus: of 120 with 20 extra, 100 is usual and the share 20 percent.
    /// When all 50 are bonus nothing is usual, and the answer is 0 instead of a division by zero.
    /// </summary>
    [Theory]
    [InlineData(120, 20, 20)]
    [InlineData(100, 50, 100)]
    [InlineData(50, 50, 0)]
    public void ABonusIsAShareOfTheUsualAmount(int amount, int bonus, int percent) =>
        Assert.Equal(percent, new SharkShopOffer { bonus = bonus, reward = new() { items = [new() { itemAmount = amount }] } }.BonusPercent());

    /// <summary>
    /// 4.99 / (1 - 0.5) is 9.98 and 4.99 / (1 - 0.8) is 24.95; both are written with an ending of
    /// .99. A sign in front is kept, one behind is dropped.
    /// </summary>
    [Theory]
    [InlineData("$4.99", 50, "$9.99")]
    [InlineData("4,99 €", 80, "24.99")]
    public void ADiscountNamesThePriceBefore(string price, int percent, string before) =>
        Assert.Equal(before, IapPriceView.OriginPrice(new StoreProduct { formattedPrice = price, price = 4.99f }, percent));

    /// <summary>Opens the shop with the first pack of a category on sale.</summary>
    private BasePackSelection EnterShop(PackCategoryNameEnum category, int prosperity = 9000)
    {
        Begin(OnlyPages);
        Cheat("tutorial.close", $"exp.add {prosperity}");
        LetPass(3);
        // The experience is given first and the game restarted after it, so the packs are loaded
        // for a player who already has that level.
        Restart();
        Run.RunUntil(() => Shop.Inited && DataManager.SharkShopConfig is not null);
        CameraManager.IntroFinish = true;
        Run.RunUntil(() => Packs.GetPromotionPackData(category).packs.Count > 0);
        BasePackSelection pack = Packs.GetPromotionPackData(category).packs[0];
        Packs.ActivePack(category, pack);
        Assert.True(Shop.ShowIapShop());
        Await<IapShopPanel>();
        return pack;
    }
}
