using Dorvane.BaseGame.Core.World;

namespace ZOLT.Rules.Tests.Storage;

public sealed class StorageStateTests
{
    private const StorageConfig.StockType Kind = StorageConfig.StockType.GIANT_FOOD;

    [Fact]
    public void AStoreTakesGoodsUntilItHoldsMoreThanItShould()
    {
        PlayerData player = TestWorld.Player();
        StorageProxy storage = player.GetStorage();
        string food = TestWorld.Configs.GetFoodConfig().GetAll().First(food => storage.GetItemStockType(food.id) == Kind).id;
        Assert.Equal(StorageState.NotWorking, storage.GetState(Kind));

        BuildingData building = player.GetBuildings().NewBuilding(TestWorld.ProfileId, BuildingConfig.GiantFoodStorage, 1, new GridPos());
        building.state = BuildingDataState.CONSTRUCTING;
        Assert.Equal(StorageState.NotWorking, storage.GetState(Kind));

        building.state = BuildingDataState.WORKING;
        storage.AddItem(food, storage.GetCapacity(Kind));
        Assert.Equal((StorageState.Ready, false), (storage.GetState(Kind), ItemQueryService.Overload(player.Context(), food, 1)));

        storage.AddItem(food, 1);
        StorageState expected = building.MaxLevel > 1 ? StorageState.Full : StorageState.MaxFull;
        Assert.Equal((expected, true), (storage.GetState(Kind), ItemQueryService.Overload(player.Context(), food, 1)));
    }
}
