/*
 * Follows buildings and decorations through placing, upgrading, selling, saving and loading.
 * Buildings are found by a uid and keep the order in which they were placed, while decorations go
 * by their cell. The life cycle test runs on a config row of its own with small round numbers, and
 * times are given as offsets from T.
 */
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.World;

namespace ZOLT.Rules.Tests.Buildings;

public sealed class BuildingTests
{
    private const long T = TestWorld.Noon;

    [Fact]
    public void BuildingsKeepTheirOrderAndAreFoundAfterASale()
    {
        BuildingsProxy buildings = TestWorld.Player().GetBuildings();
        string[] uids = [.. Enumerable.Range(0, 3).Select(x => buildings.NewBuilding("p1", "1001", 1, new GridPos(x, 0)).Id!)];

        // Taking out the middle one moves the last one up, and it must still be found by its uid.
        buildings.RemoveBuilding(uids[1]);
        // An unknown uid is passed over without an exception.
        buildings.RemoveBuilding("unknown");

        Assert.Equal(["p1_Building_0", "p1_Building_1", "p1_Building_2"], uids);
        Assert.Equal([uids[0], uids[2]], buildings.GetAll().Select(building => building.Id));
        Assert.Equal(2, buildings.Get(uids[2])!.Position.x);
        Assert.Null(buildings.Get(uids[1]));
    }

    /// <summary>One building from its unlocking over two upgrades to its sale.</summary>
    [Fact]
    public void BuildingGoesThroughItsLife()
    {
        // Level n takes 60 × n seconds to build and 7 × (n - 1) diamonds to force. The fifth level
        // is disabled, which makes 4 the highest.
        BuildingConfigItem kind = new()
        {
            id = "1001",
            levels =
            [
                .. new[] { 100, 200, 400, 800, 0 }.Select((cost, i) => new BuildingLevelConfigItem
                {
                    unlock_level = 5,
                    construct_time = 60 * (i + 1),
                    cost = [new(ItemTypeConfig.Coin, cost)],
                    unlock_cost = [new(ItemTypeConfig.Diamond, 7 * i)],
                    enable = i < 4,
                }),
            ],
        };
        GameConfigCollection configs = TestWorld.Tables(tables => ((BuildingConfig)tables["Building"]!).Elements[0] = kind);
        PlayerData player = TestWorld.Player(configs);
        BuildingData building = player.GetBuildings().NewBuilding("p1", "1001", 1, default);

        // Player level 4 is below the unlock level of 5, so the building stays locked.
        building.CheckAndUnlockBuilding(4, 99, T);
        Assert.True(building.IsLocked());
        building.CheckAndUnlockBuilding(5, 99, T);
        // Unlocking starts the construction of level 1, which can be claimed after exactly 60
        // seconds.
        Assert.Equal((false, true), (building.CanClaim(T + 59), building.CanClaim(T + 60)));
        building.Claim();
        Assert.Equal((1, true), (building.Level, building.IsWorking()));

        BuildingsProxy village = player.GetBuildings();
        Assert.Equal(100, village.GetBuildingCosts(building.Id!)[0].Amount);
        Assert.Equal(200, village.GetNextLevelBuildingCosts(building.Id!)[0].Amount);
        Assert.Equal(7, village.GetNextLevelBuildingForceCosts(building.Id!)[0].Amount);

        Assert.True(building.Upgrade(T));
        Assert.Equal((false, true), (building.CanClaim(T + 119), building.CanClaim(T + 120)));
        building.Claim();
        // Claim is given no time, so the test need not wait out the construction; checking
        // CanClaim first is up to the caller.
        building.Upgrade(T);
        building.Claim();

        // A tenth of what the levels have cost, with the one that is being paid for.
        Assert.Equal(70, building.GetSellPrice(T).Amount);
        // Before this upgrade the price is (100 + 200 + 400) / 10 = 70; the 800 now being paid
        // makes it 1500 / 10 = 150, even before the claim.
        building.Upgrade(T);
        Assert.Equal(150, building.GetSellPrice(T).Amount);
        building.Claim();

        Assert.Equal((4, 4), (building.Level, building.MaxLevel));
        // At the highest level an upgrade is refused with false and the building goes on working,
        // but asking for the next price throws.
        Assert.False(building.Upgrade(T));
        Assert.True(building.IsWorking());
        Assert.Throws<ValidationException>(() => village.GetNextLevelBuildingCosts(building.Id!));
    }

    [Fact]
    public void DecorationKeepsItsCellThroughStorage()
    {
        PlayerData player = TestWorld.Player();
        BuildingsProxy buildings = player.GetBuildings();
        buildings.AddDecoration("first", new GridPos(1, 2));
        buildings.AddDecoration("second", new GridPos(3, 4));
        // The cell is taken, so this one replaces "first" and also inherits its place in the list.
        buildings.AddDecoration("third", new GridPos(1, 2));

        BuildingDatas loaded = Stored.Copy((BuildingDatas)buildings.GetGameData());
        Assert.Equal([new GridPos(1, 2), new GridPos(3, 4)], loaded.decorations.Select(decoration => decoration.gridPos));
        Assert.Equal(["third", "second"], loaded.decorations.Select(decoration => decoration.configId));

        // Removing from a player built on the loaded copy shows that cells are still matched after
        // storage.
        BuildingsProxy again = TestWorld.Player(null, (GameDataType.Building, loaded)).GetBuildings();
        again.RemoveDecoraion(new GridPos(1, 2));
        Assert.Equal("second", Assert.Single(((BuildingDatas)again.GetGameData()).decorations).configId);
    }

    [Fact]
    public void UnknownKindOfBuildingFailsTheLoadAndStaysInTheRecord()
    {
        BuildingDatas record = new()
        {
            buildings =
            {
                new BuildingData { Id = "a", ConfigId = "no such kind", Level = 1 },
                new BuildingData { Id = "b", ConfigId = "1001", Level = 1 },
            },
        };

        // The load fails with the name of the kind instead of dropping the building, and the
        // record keeps both entries.
        Assert.Contains("no such kind", Assert.Throws<InvalidDataException>(() => TestWorld.Player(null, (GameDataType.Building, record))).Message);
        Assert.Equal(2, record.buildings.Count);
    }
}
