/*
 * Checks that the terraces have room for what the game offers, and that the camera, the placement
 * and the rules agree on where that room is. The long test climbs level by level: it adds the
 * sharks, opens the areas, then buys until the shop offers nothing more, choosing places through
 * BuildWhereRoomIsSpared. The others compare the camera before and after FreePlots.Show, and the
 * rules' areas with the scene's colliders.
 */
using System.Numerics;
using ZOLT.Art;
using ZOLT.GameAction;

namespace ZOLT.Client.Tests.Buildings;

public sealed class RoomTests : VillageGame
{
    private const int LastLevel = 44;

    private LogicTerrainManager Terrain => Run.Facade.GetManager<LogicTerrainManager>(ManagerName.LogicTerrain)!;

    /// <summary>The player never moves a building that stands, and puts each new one where it leaves the most room.</summary>
    [Fact]
    public void AllThatALevelOffersCanBeBuiltAtThatLevel()
    {
        Enter("item.add 102001 90000000", "item.add 101001 900000");
        AwaitVillage();
        for (int level = 1; level <= LastLevel; level++)
        {
            while (DataManager.PlayerStatus!.Level < level)
            {
                // Experience comes in small portions, 30 at a time for level 3, and the level is
                // checked after each, which keeps the climb from leaping far ahead.
                Cheat($"exp.add {10 * level}");
            }

            // Sharks and areas come before the shop is read, because its offers and the room for
            // them depend on both.
            BreedRecipesOf(level);
            OpenAreasOf(level);
            foreach (BuildingConfigItem row in DataManager.ConfigBuilding.Elements)
            {
                // Ends when the row is no longer offered, is a decoration or has reached its
                // limit. The rules are asked again after each purchase, and a purchase that fails
                // stops the test, so the loop cannot spin.
                while (BuildingListView.Offer(row) is { state: not BuildingListView.eState.DECORATION } && BuildingListView.Rules.CanHaveMore(row))
                {
                    Assert.True(Do(() => BuildWhereRoomIsSpared(row)), $"At level {level} there is no room for {row.name}.");
                }
            }

            Assert.True(
                BuildingListView.Rules.OwnedFactories(deluxe: false) == BuildingListView.Rules.FactoryCapacity(deluxe: false),
                $"Level {level} announces a fish farm that the shop doesn't have.");
        }
    }

    /// <summary>The player builds where he looks; where that is taken, the camera leads him to the nearest free ground.</summary>
    [Fact]
    public void ABoughtBuildingStartsUnderTheMiddleOfTheView()
    {
        Begin();
        AwaitVillage();
        VillageFreeCamera view = Run.Find<VillageFreeCamera>()!;
        BuildingData building = DataManager.Buildings!.NewBuildingIllusion(DataManager.ConfigBuilding.GetWithType(BuildingType.STORAGE)!.id, 1);
        GridPos free = Terrain.FindRoom(building).First();
        // Looks three cells above a place known to be free, in the same column.
        Do(() => view.JumpTo(VillageCameraArea.PointAt((free.y + 3) * ReefPlan.CellSize) with { X = free.x * ReefPlan.CellSize }));
        Vector3 eye = view.camera.Transform.Position;
        // Read before anything can move the camera; it is the cell where the player is looking.
        GridPos middle = Terrain.GetGridByScreenPos(view.camera.PixelSize / 2);

        Do(() => FreePlots.Show(Run.Facade, building));
        Do(() => Placement.StartBuild(building));
        Assert.InRange(Vector3.Distance(eye, view.camera.Transform.Position), 0, 1);
        // Just the column is compared, since the placement may settle on another row.
        Assert.Equal(middle.x, Placement.BuildingConstructInfo!.gridCenter.x);
        Do(Placement.CancelBuild);

        Vector3 house = Run.Find<BuildingBase>()!.SceneObject.Transform.Position;
        float inTheDark = -10 * ReefPlan.RowHeight * ReefPlan.CellSize;
        foreach (float height in (float[])[house.Y, inTheDark])
        {
            Do(() => view.JumpTo(VillageCameraArea.PointAt(height) with { X = house.X }));
            eye = view.camera.Transform.Position;
            Do(() => FreePlots.Show(Run.Facade, building));
            // The camera must travel more than one cell, both from a house and from ten terraces
            // down, and the building must then start without a collision.
            Assert.True(Vector3.Distance(eye, view.camera.Transform.Position) > ReefPlan.CellSize);
            Do(() => Placement.StartBuild(building));
            Assert.False(Placement.BuildingConstructInfo.collisionAll);
            Do(Placement.CancelBuild);
        }
    }

    [Fact]
    public void TheRulesKnowTheSameTerracesAsTheScene()
    {
        Begin();
        AwaitVillage();
        // Covers columns -8 to 8 and rows -100 to 9, so cells beside and above the terraces are
        // compared too.
        foreach (GridPos cell in from x in Enumerable.Range(-8, 17) from y in Enumerable.Range(-100, 110) select new GridPos(x, y))
        {
            Assert.Equal((cell, ReefPlan.AreaAt(cell.x, cell.y)?.Id), (cell, ReefGrid.AreaAt(cell)));
            // Cells blocked for building and those below the last terrace are left out. A cell
            // without a collider passes this check, and then the rules must know no area there
            // either.
            if (Terrain.ColliderSeeker.Find(cell) is not { UnavailableForBuild: true } && cell.y > -ReefPlan.RowCount * ReefPlan.RowHeight)
            {
                Assert.Equal((cell, ReefGrid.AreaAt(cell)), (cell, Terrain.ColliderSeeker.Find(cell)?.AreaIndex));
            }
        }
    }

    /// <summary>The shop has the farms whose food the player's sharks eat. This player has only the sharks whose recipes the levels give.</summary>
    private void BreedRecipesOf(int level) => Cheat([.. DataManager.ConfigPlayerLevel.Elements[level - 1].rewards
        .Select(static reward => DataManager.ItemGenerator.SpawnItem(reward))
        .Where(static item => item.ItemId.StartsWith("303", StringComparison.Ordinal))
        .Select(static recipe => $"shark.add {recipe.ItemRow!.type_obj} 1")]);

    private void OpenAreasOf(int level)
    {
        // Builds the action for the next area on each round. The id is checked against the number
        // of areas first, so no configuration is looked up beyond the last one.
        while (new UnlockArea { areaId = DataManager.PlayerStatus!.UnlockedProgress + 1 } is var next && next.areaId <= ReefPlan.Areas.Count
            && UnlockAreaHelper.GetConfig(next, DataManager.GameConfigCollection).playerLevel <= level)
        {
            // The cost is given before the action that pays it, and the message then tells the
            // scene to open the terrace.
            Give(UnlockAreaHelper.GetCommonCost(next, DataManager.GameConfigCollection));
            Actions.RunAction(next);
            Do(() => Run.Facade.SendMessageCommand(NotiConst.CONFIRM_UNLOCK_NEXT_FLOOR));
            Assert.True(DataManager.PlayerStatus.UnlockedProgress == next.areaId, $"Terrace {next.areaId} stays closed at level {level}.");
        }
    }

    private bool BuildWhereRoomIsSpared(BuildingConfigItem row)
    {
        BuyBuildingHelper.GetCosts(DataManager.GameConfigCollection, row.id).ToList().ForEach(Give);
        BuildingData building = DataManager.Buildings!.NewBuildingIllusion(row.id, 1);
        // Groups the free places by row and takes the first place of the row with the fewest: with
        // 6, 2 and 4 places, the row with 2. With no place left the result is NullValue, and the
        // confirmation is expected to return false.
        GridPos tightest = Terrain.FindRoom(building).GroupBy(static place => place.y).OrderBy(static row => row.Count())
            .Select(static row => row.First()).FirstOrDefault(GridPos.NullValue);
        Placement.StartBuild(building);
        Placement.MoveBuildingToGrid(tightest);
        return Placement.ConfirmBuild();
    }

    /// <summary>
    /// Food has a cheat command of its own; other items are added by their id.
    /// </summary>
    private void Give(Item cost) => Cheat(cost.ItemId == ItemTypeConfig.CurrencyFood ? $"food.add {cost.Amount}" : $"item.add {cost.ItemId} {cost.Amount}");
}
