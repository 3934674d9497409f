using Dorvane.BaseGame;
using Dorvane.BaseGame.Essential.Accounts;
using Vantor;
using ZOLT.Client.Tests.StartUp;
using ZOLT.Server;

namespace ZOLT.Client.Tests.Buildings;

/// <summary>A new player opens an area, builds, moves the building and comes back, with a server of his own.</summary>
public sealed class BuildingLifeTests : IAsyncLifetime
{
    private const string FeedingBay = "3201";
    private const string ClownFishFarm = "1001";

    private readonly string folder = Directory.CreateTempSubdirectory("buildings").FullName;
    private readonly GameClock clock = new();
    private LocalServer server = null!;

    private static BuildingData Bay => Assert.Single(DataManager.Buildings!.GetWithConfigId(FeedingBay));

    private static long Food => ItemService.Own(ItemTypeConfig.CurrencyFood)!.Amount;

    public async Task InitializeAsync() => server = await LocalServer.StartAsync(new ServerOptions
    {
        DataFolder = folder,
        IsDevelopment = true,
        Clock = clock,
        Keys = new ServerKeys("salt of the tests", "device key of the tests", "key of the tests"),
    });

    public async Task DisposeAsync()
    {
        await server.DisposeAsync();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void WhatIsOpenedBuiltAndMovedIsThereAfterARestart()
    {
        using GameRun run = Start();

        // Only the next area can be opened, and a second press pays nothing.
        Do(run, () => run.Facade.SendMessageCommand("BeginUnlockNextFloor", new UnlockNextFloorUIParam(3, clickByLandmark: false)));
        Assert.Null(run.Find<UnlockNextFloorUIView>());
        Do(run, () => run.Facade.SendMessageCommand("BeginUnlockNextFloor", new UnlockNextFloorUIParam(2, clickByLandmark: false)));
        run.RunUntil(() => run.Find<UnlockNextFloorUIView>() is not null);
        CostButtonController open = run.Find<UnlockNextFloorUIView>()!.commonUnlock!;
        Do(run, open.Trigger);
        Assert.Equal(2, DataManager.PlayerStatus!.UnlockedProgress);
        long afterOpening = Food;
        Do(run, open.Trigger);
        Assert.Equal((2, afterOpening), (DataManager.PlayerStatus.UnlockedProgress, Food));

        // Nothing is paid for a building that has no room.
        PutBuilding placement = run.Facade.GetManager<PutBuilding>(ManagerName.PutBuilding)!;
        Do(run, () => placement.StartBuild(DataManager.Buildings!.NewBuildingIllusion(FeedingBay, 1)));
        Do(run, () => placement.MoveBuildingToGrid(new GridPos(-3, -5)));
        Assert.False(Do(run, placement.ConfirmBuild));
        Assert.Equal(afterOpening, Food);
        Do(run, () => placement.MoveBuildingToGrid(new GridPos(2, 2)));
        Assert.True(Do(run, placement.ConfirmBuild));
        Assert.Equal((afterOpening - 500, new GridPos(2, 0)), (Food, Bay.Position.ToGridPos()));

        // It is finished by itself; then it is taken up, and a place that it shares with itself is free.
        Assert.Equal(BuildingDataState.CONSTRUCTING, Bay.state);
        run.RunUntil(() => Bay.IsWorking());
        BuildingBase shown = Views(run).Single(view => view.BuildingUID == Bay.Id);
        Do(run, () => placement.StartModify(shown));
        Do(run, () => placement.MoveBuildingToGrid(new GridPos(1, 0)));
        Assert.True(Do(run, placement.ConfirmBuild));
        Assert.False(placement.Editing);

        // What has happened is sent within two seconds.
        int frames = 0;
        run.RunUntil(() => frames++ > 90);
        run.Facade.SendMessageCommand("RestartGame");
        run.Game.Frames(2);
        EnterVillage(run);
        Assert.Equal((2, new GridPos(1, 0)), (DataManager.PlayerStatus!.UnlockedProgress, Bay.Position.ToGridPos()));
        Assert.Equal(DataManager.Buildings!.GetAll().Count, Views(run).Count);
    }

    [Fact]
    public void FarmIsHarvestedRaisedMovedBackAndSold()
    {
        using GameRun run = Start();
        RemoteManager remote = run.Facade.GetManager<RemoteManager>(ManagerName.Remote)!;
        foreach (string command in (string[])["exp.add 13000", "item.add 102001 9000", "item.add 101001 500", "food.add 90000", "shark.add 200003 1"])
        {
            Do(run, () => remote.GameActions.RunAction(new Cheat { command = command.Split(' ')[0], args = [.. command.Split(' ')] }));
        }

        PutBuilding placement = run.Facade.GetManager<PutBuilding>(ManagerName.PutBuilding)!;
        BuildingData storage = Build(run, placement, "4001", new GridPos(2, 0));
        BuildingData farm = Build(run, placement, ClownFishFarm, new GridPos(-3, 0));

        // Work is finished for diamonds. Then a tap takes what is there, and the next one offers the next level.
        FinishEarly(run, storage, PageEnum.BUILDING_CONSTRUCT_SKIP);
        FinishEarly(run, farm, PageEnum.BUILDING_CONSTRUCT_SKIP);
        Tap(run, storage);
        run.RunUntil(() => run.Find<StoragePanel>() is not null);
        Do(run, run.Find<StoragePanel>()!.Back);
        long fish = DataManager.Storage!.GetItemAmount("501011");
        Tap(run, farm);
        Assert.Equal(fish + 18000, DataManager.Storage.GetItemAmount("501011"));
        Assert.Null(run.Find<FoodProduceUpgradePanel>());
        Tap(run, farm);
        run.RunUntil(() => run.Find<FoodProduceUpgradePanel>() is not null);
        long coins = DataManager.Wallet!.GetCoins();
        CostButtonController raise = run.Find<FoodProduceUpgradePanel>()!.upgradeButton!;
        Do(run, raise.Trigger);
        Do(run, raise.Trigger);

        // It is paid once. Sharks may have caught a diver with a few coins meanwhile.
        Assert.InRange(DataManager.Wallet.GetCoins(), coins - 500, coins - 100);
        FinishEarly(run, farm, PageEnum.BUILDING_FOOD_PRODUCE_UPGRADE_SKIP);
        Assert.Equal(2, farm.Level);

        // It is not put onto the storage, and goes back to where it stood.
        run.RunUntil(() => Views(run).Exists(view => view.BuildingUID == farm.Id));
        Do(run, () => placement.StartModify(Views(run).Single(view => view.BuildingUID == farm.Id)));
        Do(run, () => placement.MoveBuildingToGrid(new GridPos(0, 0)));
        Assert.False(Do(run, placement.ConfirmBuild));
        Do(run, placement.CancelModify);
        Assert.Equal(new GridPos(-3, 0), farm.Position.ToGridPos());
        LogicTerrainManager terrain = run.Facade.GetManager<LogicTerrainManager>(ManagerName.LogicTerrain)!;
        Assert.True(terrain.HasBuilding(new GridPos(-3, 0)));

        Do(run, () => placement.StartModify(Views(run).Single(view => view.BuildingUID == farm.Id)));
        Assert.True(Do(run, placement.SellBuild));
        run.RunUntil(() => Views(run).TrueForAll(view => view.BuildingUID != farm.Id));
        Assert.False(terrain.HasBuilding(new GridPos(-3, 0)));
        Assert.Null(DataManager.ProduceOrders!.Get(farm.Id!));

        // Its ground can be painted now, the storage cannot; what is not confirmed goes again.
        SceneObject decorations = run.Find<DecorationView>()!.SceneObject;
        int before = decorations.Children.Count;
        Do(run, () => placement.StartDecorate(DataManager.Buildings!.NewBuildingIllusion(FeedingBay, 1)));
        foreach (int x in (int[])[-3, -2, -3, 2])
        {
            Do(run, () => placement.MoveBuildingToGrid(new GridPos(x, 1)));
        }

        Assert.Equal(before + 2, decorations.Children.Count);
        Do(run, placement.CancelBuild);
        run.Game.Frames(2);
        Assert.Equal((before, false), (decorations.Children.Count, placement.Editing));
    }

    private static BuildingData Build(GameRun run, PutBuilding placement, string configId, GridPos place)
    {
        Do(run, () => placement.StartBuild(DataManager.Buildings!.NewBuildingIllusion(configId, 1)));
        Do(run, () => placement.MoveBuildingToGrid(place));
        Assert.True(Do(run, placement.ConfirmBuild));
        return Assert.Single(DataManager.Buildings!.GetWithConfigId(configId));
    }

    private static void FinishEarly(GameRun run, BuildingData building, PageEnum page)
    {
        Do(run, () => run.Facade.GetManager<PageManager>(ManagerName.PageManager)!.PopUpPage(page, arg: new SimpleObject<string?>(building.Id)));
        run.RunUntil(() => run.Find<UpgradeSkipPanel>()?.costButtonController!.Cost is not null);
        Do(run, run.Find<UpgradeSkipPanel>()!.costButtonController!.Trigger);
        run.RunUntil(() => building.IsWorking() && run.Find<UpgradeSkipPanel>() is null);
    }

    private static void Tap(GameRun run, BuildingData building) => Do(run, () => run.Facade.SendMessageCommand("BuildingSelected", building.Id));

    private static List<BuildingBase> Views(GameRun run) =>
        [.. run.Engine.Objects.Roots.SelectMany(static root => root.GetScriptsInTree<BuildingBase>()).Where(static view => !view.Dying)];

    private GameRun Start()
    {
        GameRun run = new(() => new GameServers
        {
            ServerAddress = server.Url,
            RedirectionAddress = server.RedirectionUrl,
            RequestSalt = server.Keys.RequestSalt,
            DeviceIdKey = server.Keys.DeviceIdKey,
        });
        clock.Game = run.Game.Platform.Clock;
        EnterVillage(run);
        return run;
    }

    /// <summary>Does something as a script of the game would, within a frame.</summary>
    private static void Do(GameRun run, Action action) => Do(run, () =>
    {
        action();
        return true;
    });

    private static T Do<T>(GameRun run, Func<T> action)
    {
        T? result = default;
        bool isDone = false;
        run.Engine.Work.Post(() =>
        {
            result = action();
            isDone = true;
        });
        run.RunUntil(() => isDone);
        return result!;
    }

    private static void EnterVillage(GameRun run)
    {
        run.RunIntoVillage();
        run.RunUntil(() => run.Engine.Part<VillageMemory>().IntroFinish && Views(run).Count > 0);
    }
}
