/*
 * Checks how the state of a store follows from its building and from the amount it holds, and that
 * the overload query agrees with that state.
 */
using Dorvane.BaseGame.Core.World;

namespace ZOLT.Rules.Tests.Storage;

public sealed class StorageStateTests
{
    private const StorageConfig.StockType Kind = StorageConfig.StockType.GIANT_FOOD;

    [Theory]
    [InlineData(1, StorageState.Full)]
    [InlineData(5, StorageState.MaxFull)]
    public void AStoreTakesGoodsUntilItHoldsMoreThanItShould(int level, StorageState full)
    {
        PlayerData player = TestWorld.Player(TestWorld.SentConfigs);
        StorageProxy storage = player.GetStorage();
        // The kind has no fixed item id here, so the first food that is stocked as this kind
        // serves.
        string food = TestWorld.Configs.GetFoodConfig().GetAll().First(food => storage.GetItemStockType(food.id) == Kind).id;
        Assert.Equal(StorageState.NotWorking, storage.GetState(Kind));

        BuildingData building = player.GetBuildings().NewBuilding(TestWorld.ProfileId, BuildingConfig.GiantFoodStorage, level, new GridPos());
        building.state = BuildingDataState.CONSTRUCTING;
        Assert.Equal(StorageState.NotWorking, storage.GetState(Kind));

        building.state = BuildingDataState.WORKING;
        // Filled exactly to capacity, the store is still Ready and one more item is no overload.
        // The item after that tips both answers.
        storage.AddItem(food, storage.GetCapacity(Kind));
        Assert.Equal((StorageState.Ready, false), (storage.GetState(Kind), ItemQueryService.Overload(player.Context(), food, 1)));

        storage.AddItem(food, 1);
        Assert.Equal((full, true), (storage.GetState(Kind), ItemQueryService.Overload(player.Context(), food, 1)));
    }
}
