using Dorvane.BaseGame.Shop;
using ZOLT.Art;
using ZOLT.GameAction;

namespace ZOLT.Benchmarks;

/// <summary>Opens terraces, builds what the shop offers where there is room, and improves what stands.</summary>
internal sealed class Building(PlayedGame game, bool hasFisheries) : Habit(game)
{
    /// <summary>Diamonds beyond these shorten upgrades, and buy coins for the next ones.</summary>
    private const int Savings = 300;

    /// <summary>What the shop offered and the village had no room for, by the player's level then.</summary>
    public SortedDictionary<int, string> Refused { get; } = [];

    private BuildingConfig Kinds => Tables.GetBuildingConfig();

    public override void Follow()
    {
        while (UnlockAreaHelper.MeetLevel(Next, Tables, Player) && Game.Try(Next, 8))
        {
        }

        foreach (int landmark in Enumerable.Range(1, 30).Where(IsLandmarkWaiting))
        {
            Game.Try(new UnlockLandMark { landmarkId = landmark });
        }

        foreach (BuildingData building in Player.GetBuildings().GetAll().Where(one => one.CanClaim(Game.Now)).ToArray())
        {
            Game.Try(new FinishBuilding { buildingId = building.Id });
        }

        Kinds.Elements.ForEach(Build);
        foreach (BuildingData building in WorkingBuildings.ToArray())
        {
            UpgradeBuilding upgrade = new() { buildingId = building.Id };
            if (!UpgradeBuildingHelper.IsMaxLevel(upgrade, Player) && !UpgradeBuildingHelper.IsLocked(upgrade, Player) && !Game.Try(upgrade, 5) && IsRich)
            {
                Game.Try(new SharkShopRedeemAction { offerId = "coins-large" });
            }
        }

        foreach (BuildingData building in Player.GetBuildings().GetAll().Where(one => one.InUpgrading(Game.Now) && IsRich).ToArray())
        {
            Game.Try(new SkipBuildingTime { buildingId = building.Id });
        }
    }

    private bool IsRich => Player.GetWallet().GetDiamonds() > Savings;

    // The last terrace is followed by none: then the last one itself is refused.
    private UnlockArea Next => new() { areaId = Math.Min(Player.GetPlayerStatus().UnlockedProgress + 1, ReefPlan.Areas.Count) };

    private bool IsLandmarkWaiting(int landmark) => Tables.GetLandMarkConfig().Get(landmark) is not null
        && Player.GetLandMarkCollection().GetState(landmark) == LandMarkCollectionProxy.LandMarkUnlockState.CAN_UNLOCK;

    private void Build(BuildingConfigItem kind)
    {
        BuildingShopRules shop = new(Tables, Player);
        bool isFishery = kind.type == (int)BuildingType.FACTORY;
        if (!shop.IsOffered(kind) || kind.type == (int)BuildingType.DECORATION
            || (isFishery && (!hasFisheries || !IsRarestFishery(kind.id)))
            || !shop.CanHaveMore(kind)
            || !BuyBuildingHelper.CanBuy(new() { buildingConfigId = kind.id }, Tables, Purse))
        {
            return;
        }

        if (FindPlace(kind) is not { } place)
        {
            Refused[Player.GetPlayerStatus().Level] = kind.name;
            return;
        }

        Game.Try(new BuyBuilding { buildingConfigId = kind.id, position = new BuildingPosition(place) }, 15);
    }

    /// <summary>Of the fisheries whose food the player's sharks eat, the one of which there are the fewest.</summary>
    private bool IsRarestFishery(string kind) => kind == Player.GetFoodFactoryCollection().GetAllFactories()
        .Where(static id => !BuildingShopRules.IsDeluxeFishery(id)).MinBy(id => Player.GetBuildings().GetWithConfigId(id).Count);

    /// <summary>The end of the shortest free stretch of sand, as the shop suggests it.</summary>
    private GridPos? FindPlace(BuildingConfigItem kind)
    {
        HashSet<(int X, int Y)> taken = [.. Player.GetBuildings().GetAll()
            .SelectMany(one => CellsOf(one.VisualId, one.Position.ToGridPos()))];
        return (
            from area in ReefPlan.Areas.Take(Player.GetPlayerStatus().UnlockedProgress)
            let places = Enumerable.Range(area.FirstColumn, area.Columns).Select(x => new GridPos(x, area.FirstRow)).Where(cell =>
                CellsOf(kind.GetShopItem().visual_id, cell).All(covered => area.Contains(covered.X, covered.Y) && !taken.Contains(covered))).ToList()
            where places.Count > 0
            orderby places.Count
            select (GridPos?)places[0]).FirstOrDefault();
    }

    private static IEnumerable<(int X, int Y)> CellsOf(string visualId, GridPos cell) =>
        BuildingCatalog.Find(visualId)?.Footprint.Select(offset => (cell.x + offset.X, cell.y + offset.Y)) ?? [];
}
