using Dorvane.BaseGame;
using Dorvane.BaseGame.Essential.Accounts;
using Vantor;
using ZOLT.Client.Tests.StartUp;
using ZOLT.GameAction;
using ZOLT.Server;

namespace ZOLT.Client.Tests.Breeding;

/// <summary>A breeding through all its pages, with a server of its own and a player who quits in the middle.</summary>
public sealed class BreedingTests : IAsyncLifetime
{
    private readonly string folder = Directory.CreateTempSubdirectory("breeding").FullName;
    private LocalServer server = null!;
    private GameRun run = null!;

    private static string Room => BreedingHelper.GetNormalBreedingRooms()[^1].Id!;

    private GameActionManager Actions => run.Facade.GetManager<RemoteManager>(ManagerName.Remote)!.GameActions;

    public async Task InitializeAsync() => server = await LocalServer.StartAsync(new ServerOptions
    {
        DataFolder = folder,
        Keys = new ServerKeys("salt of the tests", "device key of the tests", "key of the tests"),
        IsDevelopment = true,
    });

    public async Task DisposeAsync()
    {
        run?.Dispose();
        await server.DisposeAsync();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void AChildIsBornOnceThoughThePlayerQuitsAndPressesTwice()
    {
        Enter();
        foreach (string command in (string[])["exp.add 200", "food.add 900000", "item.add 101001 50", "item.add 211001 1", "shark.add 300002 1", "shark.add 100003 1", "shark.add 200010 1"])
        {
            Actions.RunAction(new Cheat { command = command.Split(' ')[0], args = [.. command.Split(' ')] });
        }

        Actions.RunAction(new UnlockArea { areaId = 2 });
        Actions.TryRunAction(new FinishBuilding { buildingId = Room });

        BreedingEntrancePanel choice = Open<BreedingEntrancePanel>();
        choice.goButton!.Click();
        Assert.Equal(BreedingState.CHOOSED, BreedingHelper.GetState(Room));
        string child = DataManager.BreedingStatuses!.Find(Room)!.child_breed!;

        long food = DataManager.Storage!.GetItemAmount(ItemTypeConfig.CurrencyFood);
        BreedCircle wheel = Open<BreedCircle>();
        long price = wheel.ok!.Cost!.Amount;
        wheel.ok.Trigger();
        wheel.ok.Trigger();
        Assert.Equal(food - price, DataManager.Storage.GetItemAmount(ItemTypeConfig.CurrencyFood));

        Restart();
        Open<BreedingInBreedPanel>();
        Assert.NotNull(run.Find<SharkStageBreed>());
        FishActivityManager activities = run.Facade.GetManager<FishActivityManager>(ManagerName.FishActivityManager)!;
        string parent = DataManager.BreedingStatuses!.Find(Room)!.parents_uid[0];
        Assert.Equal(FishData.Activity.BREED, activities.GetActivityData(parent)!.Activity);
        Assert.True(activities.SkipActivity(parent));
        Assert.Null(activities.GetActivityData(parent));
        run.RunUntil(() => run.Find<BreedCongratulation>() is not null);

        int sharks = DataManager.Fishes!.GetAll().Count;
        BreedCongratulation birth = Open<BreedCongratulation>();
        birth.okButton!.Click();
        birth.okButton.Click();
        birth.feedButton!.Click();
        Assert.Equal(sharks + 1, DataManager.Fishes.GetAll().Count);
        Assert.Equal(child, DataManager.Fishes.GetAll()[^1].BreedId);

        // A lesson may give a shark meanwhile.
        run.Game.Frames(200);
        sharks = DataManager.Fishes.GetAll().Count;
        Restart();
        Assert.Equal(sharks, DataManager.Fishes!.GetAll().Count);
        Assert.Equal(BreedingState.NULL, BreedingHelper.GetState(Room));
    }

    /// <summary>Opens the page that belongs to the room now.</summary>
    private TPage Open<TPage>()
        where TPage : PopupUIPanel
    {
        BreedingRoomPages.Open(Room);
        run.RunUntil(() => run.Find<TPage>() is { IsValid: true });
        return run.Find<TPage>()!;
    }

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
        run.RunIntoVillage();
        Assert.Null(run.ErrorView);
    }

    /// <summary>Lets the server hear of everything, and comes back as another login finds the player.</summary>
    private void Restart()
    {
        run.Game.Frames(200);
        run.Facade.SendMessageCommand("RestartGame");
        run.RunUntil(() => run.Scenes.GetCurrentScene() != SceneType.VILLAGE);
        run.RunIntoVillage();
        Assert.Null(run.ErrorView);
    }
}
