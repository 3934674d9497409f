using Dorvane.BaseGame.Essential.Accounts;
using Vantor;
using ZOLT.Client.Tests.StartUp;
using ZOLT.Server;
using ZOLT.UI.DailyLogin;

namespace ZOLT.Client.Tests.Quests;

/// <summary>From a Saturday to the Monday after it: what days and weeks bring comes once, and goes.</summary>
public sealed class WeekendTests : IAsyncLifetime
{
    private const string RareSpecies = "200022";
    private const double Day = 86400;

    private readonly string folder = Directory.CreateTempSubdirectory("weekend").FullName;
    private readonly GameClock clock = new();
    private LocalServer server = null!;
    private GameRun run = null!;

    private PageManager Pages => run.Facade.GetManager<PageManager>(ManagerName.PageManager)!;

    public async Task InitializeAsync() => server = await LocalServer.StartAsync(new ServerOptions
    {
        DataFolder = folder,
        Keys = new ServerKeys("salt of the tests", "device key of the tests", "key of the tests"),
        IsDevelopment = true,
        Clock = clock,
    });

    public async Task DisposeAsync()
    {
        run?.Dispose();
        await server.DisposeAsync();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void GiftsComeDailyTheDrawWeeklyAndTheRareSpeciesOnlyForTheWeekend()
    {
        Enter();
        Cheat("tutorial.close");
        while (DataManager.PlayerStatus!.Level < 12)
        {
            Cheat("exp.add 400");
        }

        run.RunUntil(() => BreedingHelper.GetBreedingEvent() is not null);
        Assert.True(DataManager.BreedCollections!.IsUnlocked(RareSpecies));

        TakeDailyGift();
        TakeDailyGift();
        Assert.Equal(1, DataManager.DailyLogin!.GetLoginDateCount());

        Open<MondayLuckyDrawPanel>(PageEnum.MONDAYLUCKYDRAW).DrawView!.ActionButton!.Click();
        Assert.Equal(MondayLuckyDrawDataProxy.eState.WARM_UP_JOINED, DataManager.MondayLuckyDraw!.GetState(PlayerDay.LocalTime));

        run.Game.Frames(200);
        ((ManualClock)run.Game.Platform.Clock).Advance(2 * Day);
        run.Facade.SendMessageCommand("RestartGame");
        run.RunUntil(() => run.Scenes.GetCurrentScene() != SceneType.VILLAGE);
        run.RunIntoVillage();
        Assert.Null(run.ErrorView);

        run.RunUntil(() => !DataManager.BreedCollections!.IsUnlocked(RareSpecies));
        Assert.Null(BreedingHelper.GetBreedingEvent());
        TakeDailyGift();
        Assert.Equal(2, DataManager.DailyLogin!.GetLoginDateCount());
        Open<MondayLuckyDrawPanel>(PageEnum.MONDAYLUCKYDRAW).DrawView!.ActionButton!.Click();
        run.RunUntil(() => run.Find<GetRewardPanel>() is not null);
        Assert.Equal(MondayLuckyDrawDataProxy.eState.ON_GOING_CANNOT_CLAIM, DataManager.MondayLuckyDraw!.GetState(PlayerDay.LocalTime));
    }

    /// <summary>The button that collects also closes the page when there is nothing left.</summary>
    private void TakeDailyGift()
    {
        LoginRewardPanel page = Open<LoginRewardPanel>(PageEnum.DAILYLOGIN);
        page.CollectButton!.Click();
        page.CollectButton.Click();
        run.RunUntil(() => run.Find<LoginRewardPanel>() is null);
    }

    private TPage Open<TPage>(PageEnum page)
        where TPage : PopupUIPanel
    {
        Pages.DestroyAllPopUpPages(PageAnimationType.NULL);
        run.RunUntil(() => run.Find<TPage>() is null);
        Pages.PopUpPage(page, single: true);
        run.RunUntil(() => run.Find<TPage>() is { IsValid: true });
        run.Game.Frames(3);
        return run.Find<TPage>()!;
    }

    private void Cheat(string command) => run.Facade.GetManager<RemoteManager>(ManagerName.Remote)!.GameActions
        .RunAction(new Cheat { command = command.Split(' ')[0], args = [.. command.Split(' ')] });

    private void Enter()
    {
        GameServers servers = new()
        {
            ServerAddress = server.Url,
            RedirectionAddress = server.RedirectionUrl,
            RequestSalt = server.Keys.RequestSalt,
            DeviceIdKey = server.Keys.DeviceIdKey,
        };
        run = new GameRun(() => servers);
        clock.Game = run.Game.Platform.Clock;
        run.RunIntoVillage();
        Assert.Null(run.ErrorView);
    }
}
