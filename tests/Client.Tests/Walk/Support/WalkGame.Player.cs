using System.Numerics;
using Dorvane.BaseGame.Essential.Accounts;
using ZOLT.GameAction;

namespace ZOLT.Client.Tests.Walk;

/// <summary>The two players, and what rows hand to pages in their name.</summary>
public sealed partial class WalkGame
{
    private const int OpenAreas = 12;

    /// <summary>A farm, the storage, the notice board, the market, the nest for borrowed sharks, a training room, the bell and the mine.</summary>
    private static readonly string[] Buildings = ["1001", "4001", "4201", "4301", "3002", "3101", "5001", "1101"];

    /// <summary>A name for a player or a shark; the extreme one fills the field where it is typed.</summary>
    public string Name => isExtreme ? "Wilhelmina Marsh" : "Nori";

    public string ClanName => isExtreme ? "Midnight Hammerheads" : "Night Tide";

    public int Amount => isExtreme ? 9_999_999 : 240;

    /// <summary>A species of which the player has a grown shark; the extreme one has the longest name.</summary>
    public Breed Species => isExtreme ? ByLengthOfName().First() : DataManager.Breeds.Get<Breed>("200001");

    public FishData Shark => DataManager.Fishes!.GetWithBreedId(Species.BreedId)!;

    public List<Item> Rewards =>
    [
        .. ((string[])[ItemTypeConfig.Coin, ItemTypeConfig.CurrencyFood, ItemTypeConfig.Diamond, ItemTypeConfig.SocialPoint, ItemTypeConfig.Exp, "501011"])
            .Take(isExtreme ? 6 : 2).Select(id => Item(id, Amount)),
    ];

    /// <summary>Where a bubble points; the extreme one points at a corner.</summary>
    public Vector2 Spot => isExtreme ? new(1000, 1500) : new(540, 960);

    public static Item Item(string id, int amount = 1) => DataManager.ItemGenerator.SpawnItem(id, amount);

    /// <summary>The id of the player's building of a kind.</summary>
    public static string Building(string configId) => DataManager.Buildings!.GetWithConfigId(configId)[0].Id!;

    private static IEnumerable<Breed> ByLengthOfName() => DataManager.Breeds.GetBreedsWithConditon<NormalBreed>(static _ => true)
        .OrderByDescending(static breed => LumentaLocalization.TryGet(LocalizeKeyEncoder.BreedName(breed)).Length);

    private void Grow()
    {
        Cheat("tutorial.close", $"exp.add {(isExtreme ? 90_000_000 : 60_000)}", "coins.add 9000000", "diamonds.add 9000", "food.add 900000000", "sps.add 900");
        Cheat("item.add 211001 1", "item.add 215001 1", "item.add 209001 1", "item.add 209002 1", "arena.tier 1", "arena.enteredtier 1");
        string[] species = ["200001", "300001", "100006", "300002", "100003", "200010", "100027", .. ByLengthOfName().Take(isExtreme ? 4 : 0).Select(Id)];
        Cheat(["shark.add 100001 5", .. species.Distinct().Select(id => $"shark.add {id} {LevelOf(id)}")]);
        Do(new ChangeProfileName { newName = Name });
        Do(new ArenaExploreArea { areaId = 1 });
        Do(new SetArenaTeam { fishes = [.. DataManager.Fishes!.GetAll().TakeLast(ArenaProxy.GroutMemberCount).Select(static shark => shark.Id)] });
        for (int area = 2; area <= OpenAreas; area++)
        {
            Do(new UnlockArea { areaId = area });
        }

        foreach (string kind in Buildings.Where(static kind => DataManager.Buildings!.GetWithConfigId(kind).Count == 0))
        {
            Put(kind);
        }

        foreach (BuildingData building in DataManager.Buildings!.GetAll().ToList())
        {
            Actions.TryRunAction(new SkipBuildingTime { buildingId = building.Id });
            Actions.TryRunAction(new FinishBuilding { buildingId = building.Id });
        }

        if (isExtreme)
        {
            Cheat("coins.add 900000000", "diamonds.add 900000", "food.add 900000000", "sps.add 900000");
        }

        Quiet(3);

        // The shark with three skills is old enough to train them.
        int LevelOf(string id) => isExtreme ? DataManager.Breeds.Get<Breed>(id).MaxLevel - 1 : id == "100027" ? 130 : 30;

        static string Id(Breed breed) => breed.BreedId;
    }

    /// <summary>Buys a building, or takes it as a gift, and puts it on the first free place.</summary>
    public string Put(string configId)
    {
        IEnumerable<BuildingPosition> places =
            from row in Enumerable.Range(0, 8) from x in Enumerable.Range(-12, 24) select new BuildingPosition(new GridPos(x, row * -5));
        Assert.True(
            places.Any(place => Actions.TryRunAction(new BuyBuilding { buildingConfigId = configId, position = place }))
            || places.Any(place => Actions.TryRunAction(new SendRewardBuilding { buildingConfigId = configId, position = place })),
            $"The building {configId} finds no place.");
        return DataManager.Buildings!.GetWithConfigId(configId)[^1].Id!;
    }
}
