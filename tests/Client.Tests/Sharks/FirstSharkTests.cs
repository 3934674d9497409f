using Dorvane.BaseGame.Essential.Accounts;
using ZOLT.Client.Tests.StartUp;
using ZOLT.Server;

namespace ZOLT.Client.Tests.Sharks;

public sealed class FirstSharkTests : IAsyncLifetime
{
    private readonly string folder = Directory.CreateTempSubdirectory("first-shark").FullName;
    private LocalServer server = null!;

    public async Task InitializeAsync() => server = await LocalServer.StartAsync(new ServerOptions
    {
        DataFolder = folder,
        IsDevelopment = true,
        Keys = new ServerKeys("salt of the tests", "device key of the tests", "key of the tests"),
    });

    public async Task DisposeAsync()
    {
        await server.DisposeAsync();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>Each new species is presented once, from the level on at which there is a book for it; the milestone is told once.</summary>
    [Fact]
    public void ASpeciesIsPresentedWithItsFirstShark()
    {
        using GameRun run = new GameRun(() => new GameServers
        {
            ServerAddress = server.Url,
            RedirectionAddress = server.RedirectionUrl,
            RequestSalt = server.Keys.RequestSalt,
            DeviceIdKey = server.Keys.DeviceIdKey,
        }).WithoutVillage();
        run.RunIntoVillage();
        StandInMarketing network = new();
        StandInMarketing attribution = new();
        (run.Engine.Part<PluginManager>().SocialNetwork, run.Engine.Part<PluginManager>().Attribution) = (network, attribution);
        List<string> requests = [];
        run.Facade.Controller.RegisterCommand("AddGameplayBusRequest", new Requests(requests));
        string[] threeStars = [];

        Do(() =>
        {
            threeStars = [.. DataManager.Breeds.GetBreedsWithConditon<NormalBreed>(static b => b.Star == 3).Select(static b => b.BreedId).Take(3)];
            Add(threeStars[0]);
        });
        Assert.Equal(["fb_1st_3star_shark"], network.Calls);
        Assert.DoesNotContain("PediaCollection", requests);

        Do(() => Cheat("item.add", "103001", "60000"));
        Do(() => Array.ForEach([threeStars[0], threeStars[1], threeStars[2], threeStars[2]], Add));
        Assert.Equal(["fb_1st_3star_shark", "fb_reach_player_level_7"], network.Calls);
        Assert.Equal(["af_1st_3star_shark", "af_reach_player_level_7"], attribution.Calls);
        Assert.Equal(2, requests.Count(static r => r == "PediaCollection"));

        void Add(string breed) => Cheat("shark.add", breed, "60");

        void Cheat(params string[] words) =>
            run.Facade.GetManager<RemoteManager>(ManagerName.Remote)!.GameActions.RunAction(new Cheat { command = words[0], args = [.. words] });

        void Do(Action action)
        {
            run.Engine.Work.Post(action);
            int frames = 0;
            run.RunUntil(() => frames++ > 5);
        }
    }

    private sealed class Requests(List<string> seen) : ICommand
    {
        public void Execute(IMessage message) => seen.Add(((GameplayBusRequestOrder)message.Body!).ProfileId);
    }
}
