/*
 * Plays a village from entering it to a restart and compares what the player sees, the
 * BuildingBase views, with what DataManager holds. A test starts with Enter or Begin and then
 * AwaitVillage, since views, terrain and placement are read right after. Buildings go through the
 * Placement object: a start call, MoveBuildingToGrid, then a confirm or cancel call, while taps
 * and pages cover harvesting, upgrades and skipping. Helpers such as Do, Await, Build, Tap and
 * FinishEarly are inherited from VillageGame. Views are looked up by BuildingUID when needed,
 * because a finished or upgraded building may be shown by another view.
 */
using System.Numerics;
using Dorvane.BaseGame;
using Vantor;
using ZOLT.Art;
using ZOLT.Feed;
using ZOLT.GameAction;
using ZOLT.Party;
using ZOLT.UI.ResourceCollection;

namespace ZOLT.Client.Tests.Buildings;

/// <summary>A new player opens an area, builds, moves the building and comes back, with a server of his own.</summary>
public sealed class BuildingLifeTests : VillageGame
{
    private const string FeedingBay = "3201";
    private const string ClownFishFarm = "1001";

    /// <summary>
    /// Looked up anew at each use, so it also finds the building after a restart. Assert.Single
    /// fails the test when there is no feeding bay or more than one, so it can be read only once
    /// the bay is built.
    /// </summary>
    private static BuildingData Bay => Assert.Single(DataManager.Buildings!.GetWithConfigId(FeedingBay));

    /// <summary>
    /// Reads the current amount each time; a test that compares before and after has to keep the
    /// earlier value in a local.
    /// </summary>
    private static long Food => ItemService.Own(ItemTypeConfig.CurrencyFood)!.Amount;

    [Fact]
    public void ALabelSaysForFiveSecondsHowLongABuildingTakes()
    {
        Enter();
        AwaitVillage();
        BuildingBase building = Views()[0];
        // The label is copied from its template and bound by hand, so the test needs no building
        // that is under construction.
        BuildingUpgradingCountDownView label = Run.Engine.Assets.Load<Template>("village/buildings/CountDown")!.Copy<BuildingUpgradingCountDownView>();
        label.Init(building.Transform, building.BuildingUID!);
        Run.Game.Frames(3);
        // The building's place in the world is projected to pixels, and the middle of the label
        // may be less than 5 pixels away from it.
        Vector3 pixel = Run.Facade.GetManager<CameraManager>(ManagerName.CameraManager)!.VillageCamera!.WorldToScreen(building.Transform.Position);
        Assert.True(Vector2.Distance(label.content.ScreenMiddle, new(pixel.X, pixel.Y)) < 5);
        Assert.Equal(TimeManager.GetTimeStr(DataManager.Buildings!.Get(building.BuildingUID!)!.CostTime()), label.duration.Text);
        // Just past the five seconds; by then the label must have removed itself, as nothing here
        // destroys it.
        Run.Game.Run(5.1);
        Assert.Null(Run.Find<BuildingUpgradingCountDownView>());
    }

    [Fact]
    public void ABuildingThatIsRaisedWhileTheVillageIsHiddenAnswersAfterwards()
    {
        Enter();
        AwaitVillage();
        string raised = Views()[0].BuildingUID!;
        SceneObject village = Run.Find<BuiltView>()!.SceneObject;
        // The three steps run separately, so the message about the finished upgrade arrives while
        // the village is inactive.
        Do(() => village.Active = false);
        Do(() => Run.Facade.SendMessageCommand(PlayerDataUpdateEventConst.BUILDING_UPGRADE_FINISHED, raised));
        Do(() => village.Active = true);
        Run.RunUntil(() => Views().Exists(view => view.BuildingUID == raised && view.Constructed));
        // Equal counts show that the building was not given a second view beside its old one, and
        // that none was lost.
        Assert.Equal(DataManager.Buildings!.GetAll().Count, Views().Count);
    }

    /// <param name="height">Where the player looks, in terraces; from just above the reef, the buttons cover all sand.</param>
    [Theory]
    [InlineData(-10)]
    [InlineData(1.5f)]
    public void WhoeverWantsToDecorateIsShownSomeSand(float height)
    {
        Enter();
        AwaitVillage();
        VillageFreeCamera view = Run.Find<VillageFreeCamera>()!;
        // The height in terraces becomes world units by way of cells: terraces times RowHeight
        // cells, times CellSize.
        Do(() => view.JumpTo(VillageCameraArea.PointAt(height * ReefPlan.RowHeight * ReefPlan.CellSize)));
        // The start must show no free sand. Otherwise the count after choosing a decoration would
        // prove nothing about the camera.
        Assert.Empty(FreeCells());

        ChooseADecoration();
        Assert.InRange(FreeCells().Count, 3, int.MaxValue);

        // Sand beside a house will do.
        Vector3 house = Views()[0].SceneObject.Transform.Position;
        // Keeps the height and depth that PointAt gives and moves sideways to the house.
        Do(() => view.JumpTo(VillageCameraArea.PointAt(house.Y) with { X = house.X }));
        Vector3 eye = view.camera.Transform.Position;
        ChooseADecoration();
        // With free sand already in the picture the camera has to stay, give or take one unit.
        Assert.InRange(Vector3.Distance(eye, view.camera.Transform.Position), 0, 1);

        // Sand that he has planted already will not.
        Actions.RunAction(new DecorateVillage { configId = "9001", cells = FreeCells().ConvertAll(static cell => new BuildingPosition(cell)) });
        // The visible free cells have just been planted, so the same choice must now move the
        // camera by more than one unit.
        ChooseADecoration();
        Assert.InRange(Vector3.Distance(eye, view.camera.Transform.Position), 1, float.MaxValue);

        // Goes the player's way through the shop: opens it at the decorations, clicks the first
        // item and checks that decorating has begun. Cancelling ends the placement, so the helper
        // can be called again, and the camera's new position is what the callers examine.
        void ChooseADecoration()
        {
            Pages.transferToNewPage(PageEnum.BUILDING_SHOP, arg: BuildingListView.eState.DECORATION);
            Do(Await<ShopPanelView>().SceneObject.GetScriptInTree<BuildingItemView>()!.button.Click);
            Assert.True(Placement.Decorating);
            Do(Placement.CancelBuild);
        }

        // Looks at the first row of each area, keeps the cells that can be built on and projects
        // them to the screen. A fifth of the height at the low end of y is left out: in a picture
        // 1000 pixels high, y must lie between 200 and 1000.
        List<GridPos> FreeCells()
        {
            LogicTerrainManager terrain = Run.Facade.RequireManager<LogicTerrainManager>(ManagerName.LogicTerrain);
            Vector2 screen = view.camera.PixelSize;
            return
            [
                .. from area in ReefPlan.Areas
                   from x in Enumerable.Range(area.FirstColumn, area.Columns)
                   let cell = new GridPos(x, area.FirstRow)
                   where terrain.CanBuild(cell)
                   let place = view.camera.WorldToScreen(ReefPlan.PlaceOf(cell.x, cell.y)).AsVector2()
                   where place.X > 0 && place.Y > 0.2f * screen.Y && place.X < screen.X && place.Y < screen.Y
                   select cell,
            ];
        }
    }

    [Fact]
    public void WhoeverDecoratesPlantsAnywhereOnTheSandAndNowhereElse()
    {
        Enter();
        AwaitVillage();
        // The centre cell of a standing building, used below as a place where a tap must plant
        // nothing.
        GridPos house = Views()[0].ConstructInfo!.gridCenter;
        Do(() => Placement.StartDecorate(DataManager.Buildings!.NewBuildingIllusion("9001", 1)));
        SceneObject decorations = Run.Find<DecorationView>()!.SceneObject;
        int before = decorations.Children.Count;
        // Almost a whole cell below the place of the cell still counts as a tap on its sand.
        TapBelow(new GridPos(-3, 0), cells: 0.9f);
        Assert.Equal(before + 1, decorations.Children.Count);

        TapBelow(house, cells: 0);
        Assert.Equal(before + 1, decorations.Children.Count);

        // Lowers the cell's place in the world by a fraction of a cell, projects that point with
        // the current camera and taps the pixel, so the whole way from the finger to the grid is
        // tested.
        void TapBelow(GridPos cell, float cells)
        {
            Vector3 place = ReefPlan.PlaceOf(cell.x, cell.y) - (Vector3.UnitY * cells * ReefPlan.CellSize);
            Run.Game.Tap(Run.Find<VillageFreeCamera>()!.camera.WorldToScreen(place).AsVector2());
        }
    }

    [Fact]
    public void WhereABuildingStandsDecorationsGo()
    {
        Enter();
        AwaitVillage();
        BuildingBase house = Views()[0];
        BuildingData data = DataManager.Buildings!.Get(house.BuildingUID!)!;
        // FindRoom is asked with the data of the house, so the cell suits both the decoration
        // planted first and the house that is moved there afterwards.
        GridPos free = Run.Facade.RequireManager<LogicTerrainManager>(ManagerName.LogicTerrain).FindRoom(data).First();
        Do(() => Placement.StartDecorate(DataManager.Buildings!.NewBuildingIllusion("9001", 1)));
        Do(() => Placement.MoveBuildingToGrid(free));
        Do(() => Placement.ConfirmBuild());
        // Exactly one decoration on the cell; without this check the last assertion could pass
        // because nothing was ever planted.
        Assert.Single(DataManager.Buildings!.GetAllDecorations(), decoration => decoration.gridPos == free);

        // The house is moved onto the planted cell, and confirming must take the decoration away
        // instead of refusing the place.
        Do(() => Placement.StartModify(house));
        Do(() => Placement.MoveBuildingToGrid(free));
        Do(() => Placement.ConfirmBuild());
        Assert.DoesNotContain(DataManager.Buildings.GetAllDecorations(), decoration => decoration.gridPos == free);
    }

    [Fact]
    public void ATapOnALockedBuildingSaysWhatItWaitsFor()
    {
        Enter("diamonds.add 1000");
        AwaitVillage();
        string uid = Assert.Single(DataManager.Buildings!.GetWithConfigId("4101")).Id!;
        SceneObject hall = Views().Single(view => view.BuildingUID == uid).SceneObject.FindChild("Lock")!;
        AssertAnswer("please unlock area 12");
        // The areas are opened one after the other up to the one that the first answer names.
        // After that the building's level condition is the one reported.
        for (int area = 2; area <= 12; area++)
        {
            Actions.RunAction(new UnlockArea { areaId = area });
        }

        LetPass(3);
        AssertAnswer("please level up to 16");

        // Calls the click handler of the lock directly with default event data, so the answer does
        // not depend on where the camera looks.
        void AssertAnswer(string words)
        {
            Do(() => hall.GetScript<TouchEventListener>()!.onClick!(default));
            Assert.Equal(words, Await<HintUIView>(30).hintText.Text);
        }
    }

    [Fact]
    public void WhatIsOpenedBuiltAndMovedIsThereAfterARestart()
    {
        Begin();
        AwaitVillage();

        // What the tables put up in advance stands on terraces with all its cells.
        Assert.DoesNotContain(Views().SelectMany(static view => view.ConstructInfo!.gridpos), static cell => ReefPlan.AreaAt(cell.pos.x, cell.pos.y) is null);

        // Only the next area can be opened, and a second press pays nothing.
        Do(() => Run.Facade.SendMessageCommand(NotiConst.BEGIN_UNLOCK_NEXT_FLOOR, new UnlockNextFloorUIParam(3)));
        // Area 3 is asked for while area 2 is still closed, so no window may open.
        Assert.Null(Run.Find<UnlockNextFloorUIView>());
        Do(() => Run.Facade.SendMessageCommand(NotiConst.BEGIN_UNLOCK_NEXT_FLOOR, new UnlockNextFloorUIParam(2)));
        Run.RunUntil(() => Run.Find<UnlockNextFloorUIView>() is not null);
        CostButtonController open = Run.Find<UnlockNextFloorUIView>()!.commonUnlock;
        Do(open.Trigger);
        Assert.Equal(2, DataManager.PlayerStatus!.UnlockedProgress);
        // Taken after the first payment; the second press on the same button must change neither
        // the progress nor this amount.
        long afterOpening = Food;
        Do(open.Trigger);
        Assert.Equal((2, afterOpening), (DataManager.PlayerStatus.UnlockedProgress, Food));

        // Nothing is paid for a building that has no room.
        PutBuilding placement = Placement;
        Do(() => placement.StartBuild(DataManager.Buildings!.NewBuildingIllusion(FeedingBay, 1)));
        // There is no room at this cell, so confirming returns false and the food stays as it was.
        Do(() => placement.MoveBuildingToGrid(new GridPos(-3, -5)));
        Assert.False(Do(placement.ConfirmBuild));
        Assert.Equal(afterOpening, Food);

        // Pop-ups that wait for a free player know that his hands are full.
        GameplayBusConditionData_BuildingEditState editing = new() { state = GameplayBusGameplayState_BuildingEdit.BuildingEditState.EDITING };
        Assert.True(editing.Match(Situation));
        // The refused confirmation has left the placement open, so the same building can be moved
        // on without another StartBuild.
        Do(() => placement.MoveBuildingToGrid(new GridPos(2, 2)));
        Assert.True(Do(placement.ConfirmBuild));
        // The bay costs 500 food. It was moved to row 2 but stands in row 0: the placement keeps
        // column 2 and settles on the ground of the terrace.
        Assert.Equal((afterOpening - 500, new GridPos(2, 0)), (Food, Bay.Position.ToGridPos()));

        // It is finished by itself; then it is taken up, and a place that it shares with itself is free.
        Assert.Equal(BuildingDataState.CONSTRUCTING, Bay.state);
        Run.RunUntil(() => Bay.IsWorking());
        // Fetched only after the work is done, so that StartModify gets the view that is shown
        // now.
        BuildingBase shown = Views().Single(view => view.BuildingUID == Bay.Id);
        Do(() => placement.StartModify(shown));
        Do(() => placement.MoveBuildingToGrid(new GridPos(1, 0)));
        Assert.True(Do(placement.ConfirmBuild));
        Assert.False(placement.Editing || editing.Match(Situation));

        // What has happened is sent within two seconds.
        int frames = 0;
        // The counter goes up by one with each check and the wait ends at the 92nd, when the value
        // compared is 91.
        Run.RunUntil(() => frames++ > 90);
        Restart();
        AwaitVillage();
        // Both values are read from the data loaded after the restart, so they show what the
        // server was told before it.
        Assert.Equal((2, new GridPos(1, 0)), (DataManager.PlayerStatus!.UnlockedProgress, Bay.Position.ToGridPos()));
        Assert.Equal(DataManager.Buildings!.GetAll().Count, Views().Count);
    }

    /// <summary>A tap on the water beside the tower opened the quests, which nobody had asked for.</summary>
    [Fact]
    public void TheWaterBesideALighthouseIsNoPartOfIt()
    {
        Begin();
        AwaitVillage();
        // Experience, material and food are given first, so that neither level nor cost stands in
        // the way of the building.
        Do(() => Cheat("exp.add 13000", "item.add 101001 500", "food.add 90000"));
        BuildingData board = Build("4201", new GridPos(2, 0));
        SceneObject house = Views().Single(view => view.BuildingUID == board.Id).SceneObject;
        Vector3 middle = house.FindChild("Location")!.Transform.Position;
        Assert.True(IsTouched(0));

        // Beside its other foot stands the board.
        Assert.False(IsTouched(-9) && IsTouched(9));

        // Sends a ray along Z from 60 units before the middle, 5 units lower and shifted aside. It
        // counts as touched when the house itself is among the hits, whatever else the ray meets.
        bool IsTouched(float aside) => Run.Engine.Part<ColliderWorld>().Meet(new Ray(middle + new Vector3(aside, -5, -60), Vector3.UnitZ))
            .Exists(hit => hit.SceneObject == house);
    }

    [Fact]
    public void AFarmBelowThePartyShipLeavesItsHullToTheFinger()
    {
        Begin();
        AwaitVillage();
        Do(() => Cheat("exp.add 13000", "item.add 101001 500", "food.add 90000"));
        BuildingData farm = Build(ClownFishFarm, new GridPos(2, 0));
        SceneObject house = Views().Single(view => view.BuildingUID == farm.Id).SceneObject;
        SceneObject ship = Run.Find<PartyHouseLandMarkMountainView>()!.SceneObject;
        VillageFreeCamera free = Run.Find<VillageFreeCamera>()!;
        free.JumpTo(ship.Transform.Position - new Vector3(0, 20, 0));
        // Taken after the jump, because the rays in Behind start here and must match the view from
        // below the ship.
        Vector3 eye = free.camera.Transform.Position;
        // Shows that a ray from this eye can meet the farm at all; without it the absence of the
        // farm below would prove nothing.
        Assert.Contains(house, Behind(house.Transform.Position + new Vector3(0, 5, 0)));
        // Five points across the hull, at -8, -4, 0, 4 and 8, each 4 units below the ship's
        // position.
        for (float aside = -8; aside <= 8; aside += 4)
        {
            List<SceneObject> touched = Behind(ship.Transform.Position + new Vector3(aside, -4, 0));
            Assert.Contains(ship, touched);
            Assert.DoesNotContain(house, touched);
        }

        // Returns what the ray from the eye through the point meets, and not just the nearest
        // object, so a farm hidden behind the ship would be found too.
        List<SceneObject> Behind(Vector3 point) => Run.Engine.Part<ColliderWorld>().Meet(new Ray(eye, Vector3.Normalize(point - eye)))
            .ConvertAll(static hit => hit.SceneObject);
    }

    [Fact]
    public void TheWorkOnAStorageWithoutALimitPromisesNoNumbers()
    {
        Begin();
        AwaitVillage();
        Do(() => Cheat("exp.add 13000", "item.add 102001 9000"));
        BuildingData storage = Build("4001", new GridPos(-3, 0));
        Pages.transferToNewPage(PageEnum.BUILDING_STORAGE_UPGRADE_SKIP, arg: new SimpleObject<string?>(storage.Id));
        StorageUpgradeSkipPanel page = Await<StorageUpgradeSkipPanel>();

        Assert.Equal(LumentaLocalization.TryGet("STORAGE_NO_LIMIT"), page.currentText.Text);
        // Without a limit there is no next number to compare with, so its text has to be switched
        // off and not merely left empty.
        Assert.False(page.nextText.SceneObject.Active);
    }

    [Fact]
    public void FarmIsHarvestedRaisedMovedBackAndSold()
    {
        Begin();
        AwaitVillage();
        Do(() => Cheat("exp.add 13000", "item.add 102001 9000", "item.add 101001 500", "food.add 90000", "shark.add 200003 1"));

        PutBuilding placement = Placement;
        BuildingData farm = Build(ClownFishFarm, new GridPos(-3, 0));
        Do(() =>
        {
            // A throwaway object takes one behaviour of each class in the enum, so a class that
            // cannot be attached is named by the failing assertion. It is destroyed in the same
            // step and takes no part in the rest of the test.
            SceneObject carrier = new("Whatever a building can do");
            Assert.All(
                Enum.GetValues<BuildingBehaviourInjectLib.eBehaviourClass>(),
                behaviour => Assert.True(BuildingBehaviourInjectLib.AttachBehaviourToGO(behaviour, carrier, farm)));
            carrier.Destroy();
        });

        // Work is finished for diamonds. A catch that has nowhere to go stays.
        FinishEarly(farm, PageEnum.BUILDING_CONSTRUCT_SKIP);
        // The amount before the first tap. With no storage built the tap may not change it, and
        // the catch must still be there for the later tap.
        long fish = DataManager.Storage!.GetItemAmount("501011");
        Tap(farm);
        Assert.Equal(fish, DataManager.Storage.GetItemAmount("501011"));
        BuildingData storage = Build("4001", new GridPos(2, 0));

        // Then a tap takes what is there, and the next one offers the next level.
        FinishEarly(storage, PageEnum.BUILDING_CONSTRUCT_SKIP);
        Tap(storage);
        Run.RunUntil(() => Run.Find<StoragePanel>() is not null);
        // The storage page is closed before the farm is tapped again.
        Do(Run.Find<StoragePanel>()!.Back);
        Tap(farm);
        // One full catch is 40000. It arrives whole, which shows that the tap without a storage
        // lost nothing, and the harvesting tap opens no upgrade page.
        Assert.Equal(fish + 40000, DataManager.Storage.GetItemAmount("501011"));
        Assert.Null(Run.Find<FoodProduceUpgradePanel>());
        Tap(farm);
        Run.RunUntil(() => Run.Find<FoodProduceUpgradePanel>() is not null);
        Assert.Equal("Level 2 brings more.", Run.Find<FoodProduceUpgradePanel>()!.unlockLevelText.Text);
        long coins = DataManager.Wallet!.GetCoins();
        CostButtonController raise = Run.Find<FoodProduceUpgradePanel>()!.upgradeButton;
        Do(raise.Trigger);
        // The second press comes straight after the first, on the same button object, and must not
        // be charged.
        Do(raise.Trigger);

        // It is paid once. Sharks may have caught a diver with a few coins meanwhile.
        Assert.InRange(DataManager.Wallet.GetCoins(), coins - 500, coins - 100);
        FinishEarly(farm, PageEnum.BUILDING_FOOD_PRODUCE_UPGRADE_SKIP);
        Assert.Equal(2, farm.Level);

        // Fish swim over it from when some can be taken until there is no room for more.
        ProduceOrderDatasProxy orders = DataManager.ProduceOrders!;
        Run.RunUntil(() => orders.Get(farm.Id!) is not null);
        // Waits until one second past the time in which nothing can be taken, so the fish may
        // appear.
        Run.Sleep(orders.GetUncollectibleDuration(orders.Get(farm.Id!)!) + 1);
        // School can be null here; the comparison is then false and the wait goes on.
        Run.RunUntil(() => School()?.AllFish.Count > 0);
        // A whole order's duration is enough to fill the farm, whatever part of it has already
        // passed.
        Run.Sleep(orders.GetOrderDuration(orders.Get(farm.Id!)!));
        Run.RunUntil(() => School() is null);

        // Diamonds empty all farms at once.
        long stock = DataManager.Storage!.GetItemAmount("501011");
        Actions.RunAction(new HarvestFood());
        Run.RunUntil(() => DataManager.Storage.GetItemAmount("501011") > stock);

        // It is not put onto the storage, and goes back to where it stood.
        Run.RunUntil(() => Views().Exists(view => view.BuildingUID == farm.Id));
        // The view is looked up again, as the upgrade may have put another one in its place.
        Do(() => placement.StartModify(Views().Single(view => view.BuildingUID == farm.Id)));
        Do(() => placement.MoveBuildingToGrid(new GridPos(0, 0)));
        Assert.False(Do(placement.ConfirmBuild));
        // The refused confirmation leaves the farm taken up, so it has to be put back explicitly
        // before it can be taken up again.
        Do(placement.CancelModify);
        Assert.Equal(new GridPos(-3, 0), farm.Position.ToGridPos());
        LogicTerrainManager terrain = Run.Facade.GetManager<LogicTerrainManager>(ManagerName.LogicTerrain)!;
        // The grid must point to the very object that is shown, or taps and placement would work
        // with a stale one.
        Assert.Same(Views().Single(view => view.BuildingUID == farm.Id).SceneObject, terrain.GetBuildingObj(new GridPos(-3, 0)));

        Do(() => placement.StartModify(Views().Single(view => view.BuildingUID == farm.Id)));
        Assert.True(Do(placement.SellBuild));
        Run.RunUntil(() => Views().TrueForAll(view => view.BuildingUID != farm.Id));
        // Selling has to clear each record of the farm: its view, its cell on the grid, the object
        // kept for that cell and its production order.
        Assert.False(terrain.HasBuilding(new GridPos(-3, 0)));
        Assert.Null(terrain.GetBuildingObj(new GridPos(-3, 0)));
        Assert.Null(DataManager.ProduceOrders!.Get(farm.Id!));

        // Its ground can be painted now, the storage cannot; what is not confirmed goes again.
        int before = CountDecorations();
        Do(() => placement.StartDecorate(DataManager.Buildings!.NewBuildingIllusion(FeedingBay, 1)));
        // Four strokes leave two new decorations: -3 and -2 are planted, the second -3 is already
        // taken, and 2 lies under the storage.
        foreach (int x in (int[])[-3, -2, -3, 2])
        {
            Do(() => placement.MoveBuildingToGrid(new GridPos(x, 1)));
        }

        Assert.Equal(before + 2, CountDecorations());
        Do(placement.CancelBuild);
        // Gives the cancelled decorations two frames to leave the scene before they are counted.
        Run.Game.Frames(2);
        Assert.Equal((before, false), (CountDecorations(), placement.Editing));

        int CountDecorations() => Run.Find<DecorationView>()!.SceneObject.GetScriptsInTree<Decoraion>().Count;

        // Null when the farm has no view at the moment and also when its view has no fish, so it
        // can be polled while views are replaced.
        GlobalFlockLeader? School() => Views().Find(view => view.BuildingUID == farm.Id)?.SceneObject.GetScriptInTree<GlobalFlockLeader>();
    }

    [Fact]
    public void EveryQuestionAboutABuildingCanBeAnsweredWithNo()
    {
        Enter();
        AwaitVillage();
        Do(() => Cheat("exp.add 13000", "food.add 90000", "shark.add 200003 1"));
        BuildingData farm = Build(ClownFishFarm, new GridPos(-3, 0));
        SimpleObject<string?> storage = new(Build("4001", new GridPos(2, 0)).Id);
        // Pairs each page with the kind of argument it is opened with; one of another type would
        // not fit the page.
        foreach ((PageEnum page, object argument) in (List<(PageEnum, object)>)
        [
            (PageEnum.BUILDING_CONSTRUCT_SKIP, new SimpleObject<string?>(farm.Id)),
            (PageEnum.BUILDING_FOOD_PRODUCE_UPGRADE, new SimpleObject<string?>(farm.Id)),
            (PageEnum.BUILDING_SELL, new SimpleObject<BuildingData>(farm)),
            (PageEnum.BUILDING_STORAGE_UPGRADE, storage),
            (PageEnum.VILLAGE_UNLOCK_AREA, new UnlockNextFloorUIParam(2)),
        ])
        {
            Do(() => Pages.PopUpPage(page, arg: argument));
            Run.RunUntil(() => Opened(page) is not null);
            // The button is found by its path, so each of these windows must keep its refusal at
            // this place in its tree.
            Do(Opened(page)!.SceneObject.FindChild("Window/Body/Buttons/No")!.GetScript<Button>()!.Click);
            Assert.True(Pages.GetPopUpPageInfo(page) is null, $"{page} is still open");
        }

        // Searches the whole scene for a valid view whose page has this type. The result is null
        // until the page has been loaded, which is what the wait above relies on.
        UIBase? Opened(PageEnum page) =>
            Run.Engine.Objects.Roots.SelectMany(static root => root.GetScriptsInTree<UIBase>()).FirstOrDefault(open => open.IsValid && open.Page?.type == page);
    }

    [Theory]
    [InlineData(PopUpLayer.NORMAL)]
    [InlineData(PopUpLayer.NORMAL_HIGH)]
    public void CountersComeForGainsOnlyWhileAPageHidesThoseOfTheVillage(PopUpLayer layer)
    {
        Enter();
        AwaitVillage();
        Do(Pages.RemoveAllTutorialPages);
        MainPanel strip = Run.Find<MainPanel>()!;
        GameplayBusConditionData_Flag isShowing = new() { Flag = GameplayBusGameplayState_Flag.eFlag.COLLECT_RESOURCE_ANIMATION };
        // Announces a gain of five coins by message, the signal on which the strip shows its
        // counters.
        void Gain() => Do(() => Run.Facade.SendMessageCommand(
            NotiConst.COLLECT_CURRENCY, new CurrencyGainData(DataManager.ItemGenerator.SpawnItem(ItemTypeConfig.Coin, 5), default)));

        Gain();
        // With no page over the village its own counters can be seen, so the strip stays idle.
        Assert.Equal(MainPanel.State.Idle, strip.state);

        Do(() => Pages.PopUpPage(layer, PageEnum.PROSPERITY_LIST));
        Await<ProsperityListPanel>();
        Gain();
        Assert.True(strip.state == MainPanel.State.Showing && isShowing.Match(Situation));

        // The last gain counts.
        Run.Game.Frames(60);
        Gain();
        // This is 135 frames after the previous gain but only 75 after the last one. The strip
        // still shows, so a new gain must start its time afresh.
        Run.Game.Frames(75);
        Assert.Equal(MainPanel.State.Showing, strip.state);
        // The flag has to go within 60 more frames, so a strip that never hides fails here.
        Run.RunUntil(() => !isShowing.Match(Situation), 60);

        // The flag goes with a strip that is destroyed while it shows.
        Gain();
        // Destroyed while a gain is being shown, when nothing else would end the animation and
        // clear the flag.
        Do(strip.SceneObject.Destroy);
        Run.Game.Frames(2);
        Assert.False(isShowing.Match(Situation));
    }
}
