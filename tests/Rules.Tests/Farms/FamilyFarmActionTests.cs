/*
 * Tests the family farm, where areas make food over time from the sharks of a breed. OpenArea
 * prepares an area that starts producing at T; the tests then run actions at later or earlier
 * times and compare the food in the player's storage with the area's speed per hour. They cover
 * harvesting, storing while away, the limit of one full order, a clock that was set back, and the
 * bonus for a land's own family.
 */
using Dorvane.BaseGame.Core.World;
using ZOLT.GameAction;
using ZOLT.GameAction.FamilyFarm;

namespace ZOLT.Rules.Tests.Farms;

public sealed class FamilyFarmActionTests
{
    private const long T = TestWorld.Noon;
    private const int Hour = 3600;
    private const string Breed = "300001";

    /// <summary>The only species of its family.</summary>
    private const string LoneGuest = "200047";

    private readonly PlayerData player = TestWorld.Player();

    /// <summary>
    /// Read from storage at each use, so a test has to keep the earlier amount in a variable before
    /// it acts.
    /// </summary>
    private long Food => player.GetStorage().GetItemAmount(ItemTypeConfig.CurrencyFood);

    [Fact]
    public void HarvestGivesWhatWasMadeSinceTheLastOne()
    {
        string area = OpenArea();
        long speed = player.GetFamilyFarm().GetProduceSpeed(area);
        long before = Food;

        // One hour after the start brings one hour's speed, less at most one unit lost to
        // rounding. The second harvest at the same moment must add nothing.
        player.Run(new HarvestFamilyFarm { areaIds = [area] }, T + Hour);
        player.Run(new HarvestFamilyFarm { areaIds = [area] }, T + Hour);

        Assert.InRange(Food - before, speed - 1, speed);
        // One unknown area refuses the whole action. The valid area beside it is not harvested
        // either and keeps its hour of work.
        player.Refuses<ValidationException>(new HarvestFamilyFarm { areaIds = [area, "no such area"] }, T + (2 * Hour));
        Assert.InRange(Food - before, speed - 1, speed);

        // A second shark of the family works from now on.
        player.AddShark(Breed, 20);
        // The order learns of the second shark at T + Hour, so only the following hour counts
        // double: 1 + 2 = 3 times the speed. Two harvests may each lose a unit to rounding, hence
        // the 2 below.
        player.GetFamilyFarm().UpdateOrderConfigWithBreed(Breed, T + Hour);
        player.Run(new HarvestFamilyFarm { areaIds = [area] }, T + (2 * Hour));
        Assert.InRange(Food - before, (3 * speed) - 2, 3 * speed);
    }

    /// <summary>An area keeps no more than one full order, however often the player looks in.</summary>
    [Fact]
    public void WhatWasMadeWhileAwayWaitsUntilItIsTaken()
    {
        string area = OpenArea();
        long before = Food;
        // After 100 hours the order is full, and another 100 hours must add nothing. Storing keeps
        // the products in the area, so the player's food does not change yet.
        player.Run(new StoreOfflineFamilyProduct { areaIds = [area] }, T + (100 * Hour));
        player.Run(new StoreOfflineFamilyProduct { areaIds = [area] }, T + (200 * Hour));
        long kept = player.GetFamilyFarm().GetArea(area)!.products.Sum(static product => product.amount);
        Assert.Equal((before, player.GetProduceOrders().GetMaxProductAmount(player.GetProduceOrders().Get(area)!)), (Food, kept));

        // The doubled collection pays twice what was kept and empties the area, so the plain one
        // after it adds nothing.
        player.Run(new CollectStoredProduct { isAdsDouble = true }, T + (200 * Hour));
        player.Run(new CollectStoredProduct(), T + (200 * Hour));

        Assert.Equal(before + (2 * kept), Food);
    }

    /// <summary>Tables may make a full order smaller than what an area has kept.</summary>
    [Fact]
    public void AnOverfullAreaIsCutToAFullOrder()
    {
        string area = OpenArea();
        // This is the area's own list, so what is added here lies in the area when FixStocks runs.
        // The food is cut to a full order, while the 5 of the other item stay.
        List<ItemDesc> kept = player.GetFamilyFarm().GetArea(area)!.products;
        kept.AddRange([new(ItemTypeConfig.CurrencyFood, long.MaxValue), new("501011", 5)]);

        player.GetFamilyFarm().FixStocks();

        Assert.Equal([player.GetProduceOrders().GetMaxProductAmount(player.GetProduceOrders().Get(area)!), 5], kept.Select(static item => item.amount));
    }

    /// <summary>An area that opened while the records were loaded has made nothing yet.</summary>
    [Fact]
    public void IdleAreaGivesNothing()
    {
        string area = OpenArea();
        // An order time of 0 stands for no start. Taken as a real time, it would pay for all the
        // hours up to now.
        player.GetProduceOrders().Get(area)!.orderTime = 0;
        long before = Food;

        player.Run(new HarvestFamilyFarm { areaIds = [area] }, T + Hour);

        Assert.Equal(before, Food);
    }

    /// <summary>A computer's clock may have run ahead until somebody set it right.</summary>
    [Fact]
    public void AreaBeginsAnewOnceTheClockWasSetBack()
    {
        string area = OpenArea();
        long speed = player.GetFamilyFarm().GetProduceSpeed(area);
        long before = Food;

        // The harvest lies before the start of the order, so it gives nothing, but it moves the
        // start to the earlier time. The harvest an hour later then brings exactly one hour's
        // food.
        player.Run(new HarvestFamilyFarm { areaIds = [area] }, T - (1000 * Hour));
        Assert.Equal(before, Food);
        player.Run(new HarvestFamilyFarm { areaIds = [area] }, T - (999 * Hour));

        Assert.InRange(Food - before, speed - 1, speed);
    }

    /// <summary>A building can give its order up; an area without one would never make anything again.</summary>
    [Fact]
    public void AreaIsNotCollectedLikeABuilding()
    {
        string area = OpenArea();

        // The order of an area is kept among the produce orders under the area's id, so this
        // action could find it and has to refuse it.
        player.Refuses<ValidationException>(new CollectProduceOrder { instanceId = area, autoRemove = true }, T + Hour);
    }

    /// <summary>Families without a land of their own work on that of another.</summary>
    [Fact]
    public void OnlyALandsOwnFamilyBringsItsBonus()
    {
        PlayerData host = TestWorld.Player(TestWorld.SentConfigs);
        FamilyFarmProxy farm = host.GetFamilyFarm();
        // The land on which the lone guest works, which belongs to another family. The guest alone
        // brings no bonus; only once all members of the land's family are there does the rate
        // equal the land's percentage.
        FamilyFarmConfigElement land = TestWorld.SentConfigs.GetFamilyFarmConfig().GetFarmField($"{farm.GetAreaWithBreedID(LoneGuest)}")!;
        farm.UnlockLand($"{land.area_id}");

        host.AddShark(LoneGuest);
        Assert.Equal(0, farm.ComputeBoostRate());

        foreach (string member in TestWorld.SentConfigs.GetFishFamilyRepository().GetFamilyBreeds(land.family_id))
        {
            host.AddShark(member);
        }

        Assert.Equal(land.family_boost_percent, farm.ComputeBoostRate());
    }

    /// <summary>
    /// Opens the area of the test breed and returns its id. Experience comes first, then the land,
    /// then the shark, and only then is production started at T, when there is somebody to work.
    /// The check on the speed keeps the tests from passing with an area that makes nothing.
    /// </summary>
    private string OpenArea()
    {
        player.GetPlayerStatus().AddPlayerExp(int.MaxValue);
        FamilyFarmProxy farm = player.GetFamilyFarm();
        string area = farm.GetAreaWithBreedID(Breed).ToString();
        farm.UnlockLand(area);
        player.AddShark(Breed, 20);
        farm.UpdateAreaProduce(area, T);
        Assert.NotEqual(0, farm.GetProduceSpeed(area));
        return area;
    }
}
