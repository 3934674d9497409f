/*
 * Calls single migration methods on the player's proxies, without the whole player migration
 * around them, and checks both what they change and what they must leave alone. Each test first
 * builds the state that the step acts on, then runs it and reads the proxies again. Objects and
 * lists fetched before a step are often read after it, so these tests also rely on the proxies
 * changing their data in place.
 */
using Dorvane.BaseGame.Core.Random;
using Dorvane.BaseGame.Core.World;

namespace ZOLT.Rules.Tests.Player;

/// <summary>The single steps that bring records of older versions up to date.</summary>
public sealed class MigrationTests
{
    [Fact]
    public void AnOldVillageBeginsAnewAndAnEmptyOneStaysEmpty()
    {
        PlayerData player = TestWorld.NewPlayer();
        string[] first = Kinds(player);
        // One building beyond the defaults gives the migration something to remove.
        string extra = player.AddBuilding("1001");

        player.GetBuildings().ClearBuildingsAndApplyDefaultOnMigration(TestWorld.ProfileId);
        Assert.Equal(first, Kinds(player));
        Assert.Null(player.GetBuildings().Get(extra));

        // This player has no buildings at all, and the migration must not hand out the defaults.
        PlayerData nobody = TestWorld.Player();
        nobody.GetBuildings().ClearBuildingsAndApplyDefaultOnMigration(TestWorld.ProfileId);
        Assert.Empty(Kinds(nobody));

        // Config ids are compared in list order, so a missing, doubled or moved building shows.
        // Instance ids are left out.
        static string[] Kinds(PlayerData player) => [.. player.GetBuildings().GetAll().Select(static building => building.ConfigId)];
    }

    [Fact]
    public void OnlyTheOrdinaryStoreIsRaisedToItsHighestLevel()
    {
        PlayerData player = TestWorld.Player(TestWorld.Tables(static tables =>
        {
            // Every row of the storage type gets exactly three enabled levels, so its highest
            // level is 3 whatever the tables held before.
            foreach (BuildingConfigItem row in ((BuildingConfig)tables["Building"]!).Elements.Where(static row => row.type == (int)BuildingType.STORAGE))
            {
                row.levels.Clear();
                row.levels.AddRange([new() { enable = true }, new() { enable = true }, new() { enable = true }]);
            }
        }));
        // The ordinary store comes first and the giant food store second; the expected pairs below
        // follow that order.
        BuildingData[] stores =
            [.. new[] { BuildingConfig.Storage, BuildingConfig.GiantFoodStorage }.Select(player.AddBuilding).Select(id => player.GetBuildings().Get(id)!)];

        player.GetBuildings().UpgradeStoragesToMaxLevelOnMigration();

        // The ordinary store rises from 1 to 3 and the giant one stays at 1, yet both end with
        // version 1.
        Assert.Equal([(3, 1), (1, 1)], stores.Select(static store => (store.Level, store.version)));
    }

    [Fact]
    public void SharksOpenTheirFisheriesOnce()
    {
        PlayerData player = TestWorld.Player(TestWorld.SentConfigs);
        player.AddShark("200002", random: new GLibcRandR(1));
        // This has to be the proxy's own list: the loop empties it to take the fisheries away and
        // reads it again to see whether the migration put any back.
        List<string> fisheries = player.GetFoodFactoryCollection().GetAllFactories();
        ((FishDatas)player.GetFishes().GetGameData()!).ConfigMigrationVersion = 0;

        foreach (bool isFirst in new[] { true, false })
        {
            // With the version set to 0, the first run fills the emptied list; the second finds
            // the work done and leaves it empty.
            fisheries.Clear();
            player.GetFishes().ResyncFoodFactoryOnMigration(TestWorld.ProfileId, new GLibcRandR(1), null);
            Assert.Equal(isFirst, fisheries.Count > 0);
        }
    }

    /// <summary>Fisheries lose their orders; whatever else produces goes on.</summary>
    [Fact]
    public void FisheriesTrainingsAndAdventuresCanBeForgotten()
    {
        PlayerData player = TestWorld.Player();
        ProduceOrderDatasProxy orders = player.GetProduceOrders();
        // The last argument is the order time. The value 5 marks both orders made here, so the
        // check below can pick them out from any others.
        orders.Create("fishery", player.GetBuildings().Get(player.AddBuilding("1001"))!.LevelConfig.id, 0, 5);
        orders.Create("field", "8", 0, 5);
        player.GetTrainingStatuses().Create("hall");
        player.GetMapEvent().SetStoryProgress("8", 8001);

        orders.RemoveFoodFactroyOrdersOnMigration();
        player.GetTrainingStatuses().ClearAllOnMigration();
        player.GetMapEvent().ClearEventsOnMigration();

        Assert.Equal("field", Assert.Single(orders.GetAll(), static order => order.orderTime == 5).id);
        Assert.Null(player.GetTrainingStatuses().Find("hall"));
        Assert.Null(player.GetMapEvent().GetStoryProgress("8"));
    }
}
