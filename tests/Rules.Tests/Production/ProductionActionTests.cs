/*
 * Runs the actions that order and collect production, exchange food and buy missing items, and
 * checks amounts, prices and refusals. Fishery sets up a building with a running order, whose
 * instance id then serves the collect actions and the order proxy alike. Orders start at noon, so
 * a time such as T + Hour means an hour of production. Rich supplies the level and stock for the
 * exchange tests, and the remaining tests question the proxies or tables directly.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.World;
using ZOLT.GameAction;

namespace ZOLT.Rules.Tests.Production;

public sealed class ProductionActionTests
{
    private const long T = TestWorld.Noon;
    private const int Hour = 3600;
    private const string ClownFish = "501011";

    /// <summary>
    /// xUnit creates the class anew for each case, so no order, stock or diamond carries over from
    /// one test to another.
    /// </summary>
    private readonly PlayerData player = TestWorld.Player();

    /// <summary>A first fishery makes a unit every 80 seconds for two hours.</summary>
    [Fact]
    public void OrderIsCollectedAndStartsAgain()
    {
        string fishery = Fishery();

        // An hour at 80 seconds a unit gives 3600 / 80 = 45.
        ItemExtension harvest = (ItemExtension)player.Run(Collect(fishery), T + Hour)!;

        Assert.Equal((ClownFish, 45, 45), (harvest.Item.ItemId, harvest.Item.Amount, player.GetStorage().GetItemAmount(ClownFish)));
        // Nine hours have passed since the restart, but the order is full after two: 7200 / 80 =
        // 90 units, and the other seven hours add nothing.
        player.Run(Collect(fishery), T + (10 * Hour));
        Assert.Equal(45 + 90, player.GetStorage().GetItemAmount(ClownFish));
    }

    /// <summary>A golden fishery works as fast as a common one of the same level, and a tenth longer.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    public void AGoldenFisheryHoldsATenthMore(int level)
    {
        ProduceConfig produce = TestWorld.SentConfigs.GetProduceConfig();
        for (int building = 1001; building <= 1005; building++)
        {
            // The key is the building id, a zero and the level: building 1001 at level 3 is
            // "100103", and its golden partner, five ids further on, is "100603".
            ProduceConfigItem common = produce.GetByBuildingLevelId($"{building}0{level}", 0)!;
            ProduceConfigItem golden = produce.GetByBuildingLevelId($"{building + 5}0{level}", 0)!;

            Assert.Equal((common.generate_rate, common.ads_extra_amount), (golden.generate_rate, golden.ads_extra_amount));
            // The division comes first and is in whole numbers: 7200 / 10 * 11 = 7920. A common
            // duration that is no multiple of ten would lose its rest here.
            Assert.Equal(common.generate_duration / 10 * 11, golden.generate_duration);
        }
    }

    /// <summary>Its first unit can be collected, then it makes more, then it is full.</summary>
    [Theory]
    [InlineData(30, 50)]
    [InlineData(Hour, Hour)]
    [InlineData((2 * Hour) + 1, null)]
    public void AnOrderTellsHowLongItsStateLasts(int passed, int? left)
    {
        ProduceOrderDatasProxy orders = player.GetProduceOrders();
        ProduceOrderData order = orders.Get(Fishery())!;

        // After 30 seconds the first unit is 80 - 30 = 50 seconds away. After an hour the state
        // lasts until the order is full, 7200 - 3600 = 3600. One second past the end nothing more
        // will change, so the answer is null.
        Assert.Equal(left, orders.GetTimeToNextState(order, T + passed));
        Assert.Equal((90, 90), (orders.GetOrderAmount(order), orders.GetMaxProductAmount(order)));
    }

    [Fact]
    public void AllOrdersTogetherMakeWhatEachOfThemMakes()
    {
        Fishery();
        Fishery();

        // Two full orders hold 2 * 90 = 180, and after an hour they have made 2 * 45 = 90.
        Assert.Equal((180, 90), (player.GetProduceOrders().GetTotalMaxProductAmount(), player.GetProduceOrders().GetTotalCurrentProductAmount(T + Hour)));
    }

    /// <summary>Who sells a fishery and builds it up again is paid for its later levels only.</summary>
    [Fact]
    public void ASoldFisheryPaysNoBonusTwice()
    {
        FoodFactoryCollectionProxy fisheries = player.GetFoodFactoryCollection();
        // A fishery was sold at level 3, so levels 1 to 3 count as paid.
        fisheries.AddSoldCollection(3);
        for (int level = 1; level <= 3; level++)
        {
            // Each level is refused until it has been built up again, and only then allowed. Level
            // 4 was never reached before, so it needs no such step.
            Assert.False(fisheries.CanGetConstructBonus(level));
            fisheries.UpdateSoldCollection(level);
            Assert.True(fisheries.CanGetConstructBonus(level));
        }

        Assert.True(fisheries.CanGetConstructBonus(4));
    }

    [Fact]
    public void HarvestBeforeItsTimeCostsDiamonds()
    {
        string fishery = Fishery();
        player.Refuses<ValidationException>(new CollectProduceOrder { instanceId = "no such order" });
        // An hour's harvest is due at this time, so the refusal comes from the serial number,
        // which does not match the order.
        player.Refuses<ValidationException>(new CollectProduceOrder { instanceId = fishery, autoOrder = true, autoOrderSerial = 7 }, T + Hour);

        // The first unit is nearly there, but the whole order comes with it.
        player.Refuses<ValidationException>(Collect(fishery), T + 79);
        // The same early harvest that was refused without diamonds goes through with them, and
        // gives all 90 units instead of one.
        ItemCommandService.Produce(player.Context(), ItemTypeConfig.Diamond, 100);
        player.Run(Collect(fishery), T + 79);
        Assert.Equal(90, player.GetStorage().GetItemAmount(ClownFish));
        // The exact price is left open: something must be paid, but not all 100 diamonds.
        Assert.InRange(player.GetWallet().GetDiamonds(), 1, 99);
    }

    [Fact]
    public void IdleOrderGivesNothing()
    {
        string fishery = Fishery();
        // Without autoOrder the harvest leaves the fishery idle. Collecting again then fails with
        // an exception of its own, even though another hour has passed.
        player.Run(new CollectProduceOrder { instanceId = fishery }, T + Hour);

        player.Refuses<ProduceOrderCloseInvalidException>(new CollectProduceOrder { instanceId = fishery }, T + (2 * Hour));
    }

    /// <summary>Client-made amounts below one would turn costs into gifts.</summary>
    [Theory]
    [InlineData(ClownFish, "501021", -100)]
    [InlineData(ClownFish, "501021", 0)]
    [InlineData(ClownFish, "501021", 101)]
    [InlineData(ClownFish, ItemTypeConfig.Diamond, 10)]
    [InlineData(null, null, 10)]
    public void FoodExchangeRefusesWhatIsNoTrade(string? source, string? target, int amount)
    {
        // With a player of the last level and 100 clown fish, the trade itself is the reason for
        // refusal; an amount of 101 is one more than the stock.
        Rich();

        player.Refuses<ValidationException>(new FoodExchange { sourceID = source, targetID = target, exchangeAmount = amount });
    }

    [Fact]
    public void FoodIsExchangedAtALoss()
    {
        Rich();

        // 99 of the 100 clown fish are given away for 60 of the other food, which leaves 1.
        player.Run(new FoodExchange { sourceID = ClownFish, targetID = "501021", exchangeAmount = 99 });

        Assert.Equal((1, 60), (player.GetStorage().GetItemAmount(ClownFish), player.GetStorage().GetItemAmount("501021")));
    }

    [Fact]
    public void MissingThingsAreBoughtAllTogetherOrNotAtAll()
    {
        ConvertResources purchase = new() { Items = [new ItemDesc(ClownFish, 1000), new ItemDesc("501021", 1000)] };
        // The price comes from the game's own helper, so the test holds when prices change. It is
        // asked before diamonds are given, and the player then gets one too few.
        long price = ConvertResourcesHelper.GetCosts(purchase, TestWorld.Configs, player)[0].Amount;
        ItemCommandService.Produce(player.Context(), ItemTypeConfig.Diamond, price - 1);
        // The snapshot is taken after the diamonds arrive, so that any difference comes from the
        // refused purchase, such as one item bought without the other.
        string before = RecordTexts.Of(player);
        Assert.Throws<InsufficientResourcesException>(() => player.Run(purchase));
        ActionHandlers.Instance.PreHandle(player.Action(), purchase); // who has not asked keeps the session
        Assert.Equal(before, RecordTexts.Of(player));

        // One more diamond meets the price exactly, so the wallet must end at 0.
        ItemCommandService.Produce(player.Context(), ItemTypeConfig.Diamond, 1);
        player.Run(purchase);

        Assert.Equal((0, 1000), (player.GetWallet().GetDiamonds(), player.GetStorage().GetItemAmount("501021")));
        // The storage must still enforce its limit once the purchase is over.
        Assert.True(player.GetStorage().IsCapacityCheckActive);
    }

    private static CollectProduceOrder Collect(string id) => new() { instanceId = id, autoOrder = true };

    /// <summary>
    /// The building is placed through the proxy at level 1, without a build action. Its instance id
    /// is also the id of its order.
    /// </summary>
    private string Fishery()
    {
        string id = player.GetBuildings().NewBuilding(TestWorld.ProfileId, "1001", 1, default).Id!;
        player.Run(new CreateProduceOrder { instanceId = id, orderNow = true, orderAmount = 1 });
        return id;
    }

    /// <summary>A player of the last level with a hundred clown fish.</summary>
    private void Rich()
    {
        player.GetPlayerStatus().AddPlayerExp(int.MaxValue);
        ItemCommandService.Produce(player.Context(), ClownFish, 100);
    }
}
