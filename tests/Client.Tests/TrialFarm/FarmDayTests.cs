/*
 * Plays a trial farm through its pages, with a real client and a local server that xUnit sets up
 * anew for each test. InitializeAsync starts the server, brings the client into the village,
 * grants two sharks and opens the farm, and it ends when the sharks wander, the state from which
 * each test sets out. The tests press buttons or order scene behaviour, run frames until the scene
 * answers, and then compare records, pages and logged errors.
 */
using System.Numerics;
using Dorvane.BaseGame.Essential.Accounts;
using Vantor;
using ZOLT.Client.Tests.StartUp;
using ZOLT.Server;

namespace ZOLT.Client.Tests.TrialFarm;

/// <summary>A day on a farm, played on its pages with a server of its own.</summary>
public sealed class FarmDayTests : IAsyncLifetime
{
    private const string Land = "PvE_01";

    private readonly string folder = Directory.CreateTempSubdirectory("farm").FullName;
    private LocalServer server = null!;
    private GameRun run = null!;

    /// <summary>
    /// The asset carries the running state of the scene, such as CurrentWanderData and CurrentView,
    /// besides its settings, so the tests read and steer the scene through it.
    /// </summary>
    private TrialFarmSharkWanderSceneConfig Scene => run.Engine.Assets.Load<TrialFarmSharkWanderSceneConfig>(TrialFarmSharkWanderSceneConfig.Path)!;

    private TrialFarmFoodRushManager Rushes => run.Facade.GetManager<TrialFarmFoodRushManager>(ManagerName.FoodRush)!;

    private static long Food => DataManager.Storage!.GetItemAmount(ItemTypeConfig.CurrencyFood);

    public async Task InitializeAsync()
    {
        server = await LocalServer.StartAsync(new ServerOptions
        {
            DataFolder = folder,
            Keys = new ServerKeys("salt of the tests", "device key of the tests", "key of the tests"),
            IsDevelopment = true,
        });
        // Address, salt and device key come from the server just started, because requests only
        // pass if both sides use the same ones. The server therefore has to start first.
        run = new GameRun(() => new GameServers
        {
            ServerAddress = server.Url,
            RedirectionAddress = server.RedirectionUrl,
            RequestSalt = server.Keys.RequestSalt,
            DeviceIdKey = server.Keys.DeviceIdKey,
        });
        // Puts a scene with nothing but its pages in place of this one. It has to be set before
        // the client runs into the village.
        run.Files["scenes/ConeBuild.vantor"] = "objects: [ { name: Pages, scripts: { ScenePages: } } ]";
        run.RunIntoVillage();
        _ = run.Engine.Part<GameArt>();
        Cheat("exp.add 30000", "food.add 20000", "shark.add 300001 30", "shark.add 100001 20");
        Open(PageEnum.TRIAL_FARM_ENTRY, new TrialFarmEntryParam(Land));
        // Without this wait a test could give its first orders while the sharks are still on their
        // way in.
        run.RunUntil(() => Scene.CurrentWanderData.State == TrialFarmSharkWanderView.eState.WANDERING, 900);
    }

    public async Task DisposeAsync()
    {
        // The client goes before the server it talks to, and the folder goes last, as the server
        // keeps its data there.
        run.Dispose();
        await server.DisposeAsync();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void FarmersAreChosenTheLandIsHarvestedAndARushPaysWhatItShows()
    {
        TrialFarmEntryPanel page = run.Find<TrialFarmEntryPanel>()!;
        page.unlockLevel!.Click();
        TrialFarmerAssignerPanel choice = Await<TrialFarmerAssignerPanel>();
        choice.aiButton!.Click();
        choice.goButton!.Click();
        // A second press on the same button must not buy again: the land is at level 1 afterwards
        // and has a single farmer.
        choice.goButton.Click();
        Assert.Equal(1, DataManager.TrialFarm!.GetLandLevel(Land));
        Assert.Equal("300001", DataManager.Fishes!.Get(DataManager.TrialFarm.GetAssignedFishes(Land).Single())!.BreedId);

        run.RunUntil(() => !page.harvest!.Disabled, 900);
        long before = Food;
        page.harvest!.Click();
        page.harvest.Click();
        Assert.True(Food > before);

        run.Scenes.SwitchToScene(SceneType.Trial);
        run.Facade.SendMessageCommand(NotiConst.GAMEPLAY_BUS, new GameplayBusMVCCommand_Trigger(
            GameplayBusMVCCommand_Trigger.eTriggerType.SCENE_SWITCH,
            new GameplayBusTriggerSceneSwitchParam { MainScene = GameplayBusGameplayState_Scene.eScene.TRIAL }));
        run.RunUntil(() => Rushes.HasValidFoodRush(), 900);
        run.RunUntil(() => page.foodRushViewController!.foodRushButton.foodRushGroup.IsActive, 900);
        page.foodRushViewController!.foodRushButton.bFoodRush.Click();
        run.RunUntil(() => run.Find<TrialFarmSharkWanderBoostFoodBubble>() is not null, 900);
        Vector2 bubble = run.Find<TrialFarmSharkWanderBoostFoodBubble>()!.SceneObject.GetScript<Placement>()!.ScreenMiddle;
        // A swipe: the press lands 300 to the right of the bubble, moves onto it and is released
        // there. The frames between let the game see each step by itself.
        run.Game.Press(bubble + new Vector2(300, 0));
        run.Game.Frame();
        run.Game.MoveTo(bubble);
        run.Game.Frame();
        run.Game.Release(bubble);

        TrialFarmFoodRushResultPanel result = Await<TrialFarmFoodRushResultPanel>(1500);
        // Computed before the claim, so the amount paid is compared with what was due while the
        // result was open.
        long reward = DataManager.TrialFarm.ComputeFoodRushReward(watchAds: false).Amount;
        Assert.True(reward > 0);
        result.Leave();
        // Read after the page is left, so the two clicks alone must bring the reward, and once:
        // with 1000 food and a reward of 500 it has to be 1500 and not 2000.
        before = Food;
        result.noadsButton!.Click();
        result.noadsButton.Click();
        Assert.Equal(before + reward, Food);
        run.RunUntil(() => Scene.CurrentWanderData.State == TrialFarmSharkWanderView.eState.WANDERING && page.unlockLevel.SceneObject.IsActive, 600);
        AssertSessionLives();
    }

    /// <summary>Whatever is ordered whenever, the sharks end up swimming over their land.</summary>
    [Fact]
    public void OrdersNeverStrandTheScene()
    {
        // The fixed seed repeats the same orders and pauses in each run, so a failure can be
        // played again.
        SceneRandom chance = new(7);
        TrialFarmSharkWanderView.eState[] orders =
        [
            TrialFarmSharkWanderView.eState.FEEDING, TrialFarmSharkWanderView.eState.BATTLE, TrialFarmSharkWanderView.eState.DIVING,
            TrialFarmSharkWanderView.eState.BOOST_FULL_FLOCK, TrialFarmSharkWanderView.eState.BOOST,
        ];
        for (int i = 0; i < 16; i++)
        {
            // The upper bound is left out, so the index stays inside orders. Range(0, 3) gives 0,
            // 1 or 2, and two of these three force the order.
            Scene.CurrentView!.LaunchBehaivor(orders[chance.Range(0, orders.Length)], force: chance.Range(0, 3) > 0);
            run.Game.Run(chance.Range(0.1f, 4));
            Scene.BoostConfig!.IsBoostRewardDilivered = true;
        }

        run.RunUntil(
            () =>
            {
                // Set again at each poll, so a boost that starts only during the wait doesn't hold
                // the scene up.
                Scene.BoostConfig!.IsBoostRewardDilivered = true;
                return Scene.CurrentWanderData.State == TrialFarmSharkWanderView.eState.WANDERING && !Scene.IsBoostOrdered && !Scene.IsDiveDeeperOrdered;
            },
            3000);
        Assert.Equal(1, run.Engine.Time.Scale);
        // The two sharks are those granted in InitializeAsync; none may be lost or doubled by the
        // orders.
        Assert.Equal(2, Scene.CurrentView!.SharkVisuals.Count);
        Assert.Empty(run.Game.Entries.Where(static entry => entry.Level == LogLevel.Error).Select(static entry => entry.Message + entry.Failure));
    }

    [Fact]
    public void AHeldButtonFeedsAFamilysSharkUntilTheFoodIsGone()
    {
        Open(PageEnum.FAMILYFARM_LIST, null);
        FamilyFarmSharkItem row = Await<FamilyFarmSharkItem>();
        int level = row.SharkData!.Level;
        PressButton hold = row.levelUpButton!.SceneObject.GetScript<PressButton>()!;
        // No release follows until the end of the test, so the button counts as held through all
        // the frames between.
        hold.OnPointerDown(new PointerEvent(default!, hold.SceneObject));
        run.Game.Run(1);
        // More than one level, because a single press would already explain the first.
        Assert.True(row.SharkData.Level > level + 1, "It levels up while the button is held.");

        Cheat("food.clear");
        // Gives the button time to notice the empty storage. Only then is the level noted, which
        // must stay the same for as long again.
        run.Game.Run(2);
        level = row.SharkData.Level;
        run.Game.Run(2);
        hold.OnPointerUp(new PointerEvent(default!, hold.SceneObject));
        run.Game.Run(1);
        Assert.Equal((level, FamilyFarmSharkItem.eState.FEED_OUT_OF_FOOD), (row.SharkData.Level, row.State));
        AssertSessionLives();
    }

    private void Open(PageEnum page, object? argument) =>
        run.Facade.GetManager<PageManager>(ManagerName.PageManager)!.PopUpPage(page, PageAnimationType.SHOW_WITHOUT_ANIM, argument, single: true);

    /// <summary>
    /// Waits until the script exists and runs, then lets two more frames pass before the test
    /// touches it. Fails if that takes more than the given frames.
    /// </summary>
    private T Await<T>(int frames = 300)
        where T : Script
    {
        run.RunUntil(() => run.Find<T>() is { IsRunning: true }, frames);
        run.Game.Frames(2);
        return run.Find<T>()!;
    }

    private void Cheat(params string[] commands)
    {
        foreach (string[] words in commands.Select(static command => command.Split(' ')))
        {
            // args repeats the command's name as its first word: "food.add 20000" sends food.add
            // with the arguments food.add and 20000.
            run.Facade.GetManager<RemoteManager>(ManagerName.Remote)!.GameActions!.RunAction(new Cheat { command = words[0], args = [.. words] });
        }
    }

    /// <summary>The server has taken every action and came to the same records.</summary>
    private void AssertSessionLives()
    {
        int frames = 0;
        // Passes at the 92nd poll, when frames++ yields 91. Until then the server has time to
        // answer, so a late refusal still shows up in the checks below.
        run.RunUntil(() => frames++ > 90);
        Assert.Equal([], run.Game.Entries.Where(static e => e.Level >= LogLevel.Error).Select(static e => $"{e.Message}\n{e.Failure}"));
        Assert.NotNull(run.Facade.GetManager<RemoteManager>(ManagerName.Remote)!.DataContext.SessionId);
        Assert.DoesNotContain(PageEnum.BASIC_DISCONNECTED, run.Facade.GetManager<PageManager>(ManagerName.PageManager)!.GetPopupPages(PopUpLayer.SYSTEM));
    }
}
