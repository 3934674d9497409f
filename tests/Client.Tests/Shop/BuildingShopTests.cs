/*
 * Plays the building shop and the shark shop in a running village: which tab opens, which rows it
 * lists, and what may be bought. Cheats give the player the level, goods and sharks that a case
 * needs; the tests then click the real views or run the action and compare pages, wallet and
 * sharks. Open is the way into the building shop, while Choose, within its test, focuses the shark
 * shop's building to open its panel.
 */
using System.Numerics;
using Dorvane.BaseGame;
using Dorvane.BaseGame.Shop;
using Vantor;
using ZOLT.GameAction.Shop;
using static ZOLT.BuildingListView;

namespace ZOLT.Client.Tests.Shop;

public sealed class BuildingShopTests : VillageGame
{
    /// <summary>
    /// News of factories outranks news of buildings. Without news, a player with a fish eater
    /// starts at the factories and others at the buildings.
    /// </summary>
    [Theory]
    [InlineData(false, false, false, eState.BUILDING)]
    [InlineData(true, false, false, eState.FOOD_FACTORY)]
    [InlineData(true, true, false, eState.BUILDING)]
    [InlineData(true, true, true, eState.FOOD_FACTORY)]
    public void ItOpensOnTheTabWithNewsAndAlwaysHasThree(bool eatsFish, bool newBuildings, bool newFactories, eState first)
    {
        Enter(eatsFish ? ["exp.add 16000", "shark.add 200003 1"] : []);
        ShopPanelView shop = Open(new SimpleObject<bool, bool>(newBuildings, newFactories));

        Assert.Equal((first, 3), (shop.list.State, shop.tabs.Tabs.Count));
        // The list begins with the header of the usual factories on their tab and on no other.
        Assert.Equal(first == eState.FOOD_FACTORY, shop.list.Rows is [FoodFactoryHeaderData { isDeluxeFoodFactory: false }, ..]);
    }

    [Fact]
    public void TheShopOpensAtTheTabThatIsAskedFor()
    {
        Enter("exp.add 16000");
        AwaitVillage();
        Tile button = Run.Find<HudButtonShop>()!.SceneObject.GetScript<Tile>()!;
        Run.RunUntil(() => button.Mark == "!");
        // The mark on the button lasts until both tabs have been opened, so neither may be left
        // out before the wait below.
        Assert.All([eState.BUILDING, eState.DECORATION], tab => Assert.Equal(tab, Open(tab).list.State));
        Run.RunUntil(() => button.Mark == "", frames: 60);
    }

    [Theory]
    [InlineData("exp.add 16000", 0)]
    [InlineData("exp.add 150000", 1)]
    public void GoldenFarmsHaveAListOfTheirOwnFromLaterLevelsOn(string experience, int farms)
    {
        Enter(experience, "shark.add 200003 1", "item.add 101001 900");
        Open(eState.FOOD_FACTORY);
        // The golden farms are picked out of all the rows of the tab: none at the lower
        // experience, one at the higher, which costs diamonds and may still be built.
        BuildingShopItemData[] golden = [.. Run.Find<ShopPanelView>()!.list.Rows.OfType<BuildingShopItemData>()
            .Where(static row => BuildingShopRules.IsDeluxeFishery(row.BuildingId))];

        Assert.Equal(farms, golden.Length);
        Assert.All(golden, static row => Assert.Equal((ItemTypeConfig.Diamond, true), (row.Row.GetShopItem().cost[0].id, Rules.CanHaveMore(row.Row))));
    }

    [Fact]
    public void ABuildingAtItsCapStaysOnTheListButIsNotTakenInHand()
    {
        Enter("exp.add 2500", "food.add 90000");
        AwaitVillage();
        // One such building is enough to reach the cap at this level.
        Build("3201", new GridPos(-3, 0));
        BuildingItemView full = Open(eState.BUILDING).SceneObject.GetScriptsInTree<BuildingItemView>()
            .First(static card => card.nameText.Text == LumentaLocalization.TryGet("BUILDING_FEEDING"));
        full.button.Click();

        // The click is answered with a hint while the shop stays open and placement does not
        // begin.
        Assert.Equal(LumentaLocalization.TryGet("VILLAGE_BUILDING_MAX_LIMIT"), Await<HintUIView>().hintText.Text);
        Assert.True(full.disableEffect.Active);
        Assert.False(Placement.Editing);
        Assert.NotNull(Run.Find<ShopPanelView>());
    }

    [Fact]
    public void ASharkMovesInOnceItIsPaidAndTheShopClosesEitherWay()
    {
        Enter("exp.add 80000", "item.add 102001 30000", "item.add 101001 900", "food.add 90000", "shark.add 300001 1", "shark.star 3 20");
        AwaitVillage();
        BuildingData house = Build("4901", new GridPos(-3, 0));
        // The shop must be finished before its building can be focused and sell sharks.
        FinishEarly(house, PageEnum.BUILDING_CONSTRUCT_SKIP);
        (int sharks, int coins) = (DataManager.Fishes!.GetAll().Count, DataManager.Wallet!.GetCoins());

        // Of two sharks of a species it is the new one that comes out of the door.
        Do(Choose().button.Click);
        GlobalGainSharkUI gift = Await<GlobalGainSharkUI>();
        // The newest shark is the last of the list; it shares its species with the one added by
        // cheat, so its model is looked up by its own id.
        FishData newcomer = DataManager.Fishes.GetAll()[^1];
        Assert.Equal(2, DataManager.Fishes.GetAllWithBreedId(newcomer.BreedId).Count);
        Assert.InRange(Vector3.Distance(Run.Find<FishShopBuilding>()!.Transform.Position, Model()!.Transform.Position), 0, 15);
        Do(gift.closeBtns[0]!.Click);
        LeaveNews();
        Run.RunUntil(() => Run.Find<FishShopPanel>() is null && IsOutside());
        // One purchase costs 25,000 coins and brings one shark.
        Assert.Equal((sharks + 1, coins - 25_000), (DataManager.Fishes.GetAll().Count, DataManager.Wallet.GetCoins()));

        // What is left no longer pays for a second shark. Closing the page that says so must close
        // the shop too, and the number of sharks stays as it was.
        Do(Choose().button.Click);
        Do(() => Await<MissingItemPanel>().CloseSelf());
        Run.RunUntil(() => Run.Find<FishShopPanel>() is null);
        Assert.Equal(sharks + 1, DataManager.Fishes.GetAll().Count);

        Do(() => Pages.PopUpPage(PageEnum.SHARK_SELL, arg: new SellSharkPanel.Param { Fish = newcomer }));
        Do(Await<SellSharkPanel>()._bSell.Click);
        // The sale brings the count back to where it began and takes the newcomer's model out of
        // the village.
        Assert.Equal((sharks, false), (DataManager.Fishes.GetAll().Count, IsOutside()));
        AssertSessionLives();

        SceneObject? Model() => Run.Facade.GetManager<VillageSharkManager>(ManagerName.VillageSharkManager)!.GetShark(newcomer.Id);

        // False both for a shark without a model and for one whose model is switched off.
        bool IsOutside() => Model() is { Active: true };

        FishShopItemView Choose()
        {
            Do(Run.Find<FishShopBuilding>()!.ToFocus);
            Await<FishShopItemView>();

            // The most common species is the last.
            return Run.Find<FishShopPanel>()!.SceneObject.GetScriptsInTree<FishShopItemView>().Last();
        }
    }

    [Fact]
    public void ASpeciesThatThePlayerDoesNotKnowIsNotForSale()
    {
        Enter("exp.add 80000", "item.add 102001 9000000");
        SharkShopOffer[] offers = [.. DataManager.SharkShopConfig!.GetCategory(SharkShopRedeemActionHelper.SharkCategory)!.slots.Values
            .Select(static slot => DataManager.SharkShopConfig.GetOffer(slot.offerId)!)];

        // The same player buys an offer of a known species and is refused one of an unknown
        // species, so knowing it decides. Both kinds must be on offer, or First throws.
        Assert.All([true, false], isKnown => Assert.Equal(isKnown, Actions.TryRunAction(new SharkShopRedeemAction
        {
            offerId = offers.First(offer => DataManager.BreedCollections!.IsUnlocked(offer.Shark()!.BreedId) == isKnown).offerId,
        })));
        AssertSessionLives();
    }

    /// <summary>
    /// The argument is either a tab or a pair of flags for new buildings and new factories. Pages
    /// still open are destroyed first, so that the view returned is one opened with this argument
    /// and not a shop left from an earlier call.
    /// </summary>
    private ShopPanelView Open(object argument)
    {
        AwaitVillage();
        Pages.DestroyAllPages(PageAnimationType.NULL);
        Pages.transferToNewPage(PageEnum.BUILDING_SHOP, arg: argument);
        return Await<ShopPanelView>();
    }
}
