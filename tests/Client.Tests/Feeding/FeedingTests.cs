using System.Numerics;
using Dorvane.BaseGame;
using Dorvane.BaseGame.Essential.Accounts;
using Vantor;
using ZOLT.Client.Tests.StartUp;
using ZOLT.Feed;
using ZOLT.Server;

namespace ZOLT.Client.Tests.Feeding;

/// <summary>A finger on the feed button of the whole game, with a server of its own.</summary>
public sealed class FeedingTests : IAsyncLifetime
{
    private readonly string folder = Directory.CreateTempSubdirectory("feeding").FullName;
    private LocalServer server = null!;
    private GameRun run = null!;

    private FishData Shark => DataManager.Fishes!.GetAll()[0];

    private SharkFeedStageUI Page => run.Find<SharkFeedStageUI>()!;

    public async Task InitializeAsync()
    {
        server = await LocalServer.StartAsync(new ServerOptions
        {
            DataFolder = folder,
            Keys = new ServerKeys("salt of the tests", "device key of the tests", "key of the tests"),
            IsDevelopment = true,
        });
    }

    public async Task DisposeAsync()
    {
        run?.Dispose();
        await server.DisposeAsync();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void AHeldButtonFeedsASharkToLevelThree()
    {
        Open("food.add 5000", level: 1);
        long held = DataManager.Storage!.GetItemAmount(ItemTypeConfig.CurrencyFood);
        Press();
        run.Game.Frame();
        Assert.True(DataManager.Storage.GetItemAmount(ItemTypeConfig.CurrencyFood) < held, "The first feed must not wait.");

        run.RunUntil(() => Shark.Level >= 3, 300);
        Release();
        int level = Shark.Level;
        SharkStageFeed stage = run.Find<SharkStageFeed>()!;
        Assert.True(stage.FoodController!.GetFoodCount() > 0);
        run.RunUntil(() => stage.FoodController.GetFoodCount() == 0, 600);
        Assert.Equal(level, Shark.Level);
        AssertSessionLives();

        Page.Leave();
        run.Game.Frames(30);
        Assert.Null(run.Find<SharkStageFeed>());
        Assert.DoesNotContain(run.Engine.Part<DrawingWorld>().Cameras, static camera => camera.Covered);
    }

    [Fact]
    public void AGrownSharkRefusesFoodAndTheGameGoesOn()
    {
        Open("food.add 90000000", level: 1);
        int most = Shark.Breed.MaxLevel;
        run.Facade.GetManager<RemoteManager>(ManagerName.Remote)!.GameActions!.RunAction(
            new Cheat { command = "shark.add", args = ["shark.add", "300001", (most - 1).ToString()] });
        FishData old = DataManager.Fishes!.GetAll()[^1];
        Page.SetArg(new SimpleObject<string?>(old.Id));
        Press();
        run.RunUntil(() => old.Level == most, 900);
        Release();
        run.RunUntil(() => Page.state == SharkFeedStageUI.State.MAXLEVEL, 600);
        long held = DataManager.Storage!.GetItemAmount(ItemTypeConfig.CurrencyFood);
        Press();
        run.Game.Frames(30);
        Release();
        Assert.Equal(held, DataManager.Storage.GetItemAmount(ItemTypeConfig.CurrencyFood));
        AssertSessionLives();
    }

    [Fact]
    public void WithoutFoodThePageSaysWhereToGetSome()
    {
        Open("diamonds.add 100000", level: 10, clearsFood: true);
        Press();
        run.RunUntil(() => Page.MissingFood!.SceneObject.Active, 60);
        Release();
        MissingFoodPanel missing = Page.MissingFood!;
        Assert.False(missing.Buy!.SceneObject.IsActive, "No island makes food, so food has no price.");
        missing.Fetch!.Click();
        missing.Fetch.Click();
        run.RunUntil(() => run.Find<SharkFeedStageUI>() is null, 60);
        Assert.Equal(10, Shark.Level);
        AssertSessionLives();
    }

    [Fact]
    public void AVideoPaysForFoodAFewTimesADay()
    {
        Open("exp.add 100000000", level: 10);
        run.Facade.GetManager<RemoteManager>(ManagerName.Remote)!.GameActions!.RunAction(new Cheat { command = "food.clear", args = ["food.clear"] });
        long before = Shark.Exp;
        SceneObject button = Page.sharkFeedInput!.SceneObject; // pages about new levels lie over it
        button.GetScript<PressButton>()!.OnPointerDown(new PointerEvent(default!, button));
        run.RunUntil(() => Page.MissingFood!.SceneObject.Active, 60);
        Page.MissingFood!.Watch!.SceneObject.GetScript<Button>()!.Click();
        run.RunUntil(() => run.Find<FilmPlayer>() is not null, 60);
        run.Find<FilmPlayer>()!.Leave!.Click();
        Assert.Equal((10, before), (Shark.Level, Shark.Exp));
        run.Find<AdsRequestView>()!.Confirm!.Click();
        run.Game.Frames(2);

        Page.MissingFood.Watch.SceneObject.GetScript<Button>()!.Click();
        run.RunUntil(() => run.Find<FilmPlayer>() is not null, 60);
        run.RunUntil(() => run.Find<FilmPlayer>() is null, 900);
        Assert.NotEqual((10, before), (Shark.Level, Shark.Exp));
        Assert.Equal(0, DataManager.Storage!.GetItemAmount(ItemTypeConfig.CurrencyFood));
        AssertSessionLives();
    }

    [Fact]
    public void GiantFishAreOfferedAsFarAsTheyAreOfUse()
    {
        Open("exp.add 100000000", level: 1);
        Assert.False(Page.GiantFoodPanelButton!.SceneObject.IsActive, "Its food has no giant form.");
        GameActionManager actions = run.Facade.GetManager<RemoteManager>(ManagerName.Remote)!.GameActions!;
        actions.RunAction(new Cheat { command = "shark.add", args = ["shark.add", "200001", "5"] });
        actions.RunAction(new Cheat { command = "food.add", args = ["food.add", "3"] });
        FishData eater = DataManager.Fishes!.GetAll()[^1];
        run.Game.Frames(60);
        Page.SetArg(new SimpleObject<string?>(eater.Id));
        Page.GiantFoodPanelButton.Click();
        SharkFeedGiantFoodPanel panel = Page.GiantFoodPanel!;
        Assert.Equal(3, panel.CurrentFeedAmount);
        panel.IncreaseAmountButton!.Click();
        panel.DecreaseAmountButton!.Click();
        FishData expected = SharkFeedingService.GetSharkCloneWithGiantFoodFeeding(DataManager.PlayerData!, eater.Id, 2);
        panel.FeedButton!.Click();
        panel.FeedButton.Click();
        Assert.Equal((expected.Level, expected.Exp), (eater.Level, eater.Exp));
        Assert.Equal(1, SharkFeedingService.ComputeStorageGiantLeft(DataManager.PlayerData!, eater.Id));
        AssertSessionLives();

        actions.RunAction(new Cheat { command = "food.add", args = ["food.add", "90000000"] });
        run.RunUntil(() => Page.state == SharkFeedStageUI.State.FEEDING, 600);
        Page.GiantFoodPanelButton.Click();
        int most = panel.CurrentFeedAmount;
        panel.IncreaseAmountButton.Click();
        Assert.Equal(most, panel.CurrentFeedAmount);
        panel.FeedButton.Click();
        Assert.Equal(eater.Breed.MaxLevel, eater.Level);
        AssertSessionLives();
    }

    private void Open(string preparation, int level, bool clearsFood = false)
    {
        run = new GameRun(() => new GameServers
        {
            ServerAddress = server.Url, RedirectionAddress = server.RedirectionUrl, RequestSalt = server.Keys.RequestSalt, DeviceIdKey = server.Keys.DeviceIdKey,
        });
        run.RunIntoVillage();
        GameActionManager actions = run.Facade.GetManager<RemoteManager>(ManagerName.Remote)!.GameActions!;
        foreach (string command in (string[])[$"shark.add 300001 {level}", clearsFood ? "food.clear" : "sendbroadcast feeding", preparation])
        {
            string[] words = command.Split(' ');
            actions.RunAction(new Cheat { command = words[0], args = [.. words] });
        }

        run.Facade.GetManager<PageManager>(ManagerName.PageManager)!.PopUpPage(PageEnum.SHARK_LIST_INFO, arg: new FishDataDisplayWrapper(Shark));
        run.RunUntil(() => run.Find<SharkFeedStageUI>() is not null);
        run.Game.Frames(20);
    }

    private void Press() => run.Game.Press(ButtonPlace());

    private void Release()
    {
        run.Game.Release(ButtonPlace());
        run.Game.Frames(3);
    }

    private Vector2 ButtonPlace() => Page.sharkFeedInput!.SceneObject.GetScript<Placement>()!.ScreenMiddle;

    /// <summary>The server has taken every action and came to the same records.</summary>
    private void AssertSessionLives()
    {
        int frames = 0;
        run.RunUntil(() => frames++ > 90);
        Assert.Equal([], run.Game.Entries.Where(static e => e.Level >= LogLevel.Error).Select(static e => $"{e.Message}\n{e.Failure}"));
        Assert.NotNull(run.Facade.GetManager<RemoteManager>(ManagerName.Remote)!.DataContext.SessionId);
        Assert.DoesNotContain(PageEnum.BASIC_DISCONNECTED, run.Facade.GetManager<PageManager>(ManagerName.PageManager)!.GetPopupPages(PopUpLayer.SYSTEM));
    }
}
