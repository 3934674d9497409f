using Microsoft.Data.Sqlite;
using Vantor;
using ZOLT.Server;

namespace ZOLT.Client.Tests.Services;

public sealed class ChatTests : IAsyncLifetime
{
    private const string Clan = "clan-1";

    private readonly string folder = Directory.CreateTempSubdirectory("chat").FullName;
    private LocalServer server = null!;

    public async Task InitializeAsync() => server = await StartAsync("http://127.0.0.1:0");

    public async Task DisposeAsync()
    {
        await server.DisposeAsync();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>Every member hears every line once and letter for letter, also after the server was gone; a stranger hears nothing.</summary>
    [Fact]
    public void MembersHearEachOther()
    {
        using Talker first = new(this, isMember: true);
        using Talker second = new(this, isMember: true);
        using Talker stranger = new(this, isMember: false);
        Talker[] all = [first, second, stranger];
        Run(all, () => all.All(static t => t.Profile.initStatus == InitStatus.INIT_SUCCESS));
        Array.ForEach(all, static t => t.Listen());

        const string Odd = "\"Hi\" \\ & = + % <b>🦈</b>\nü";
        first.Profile.PlayerName = "somebody else";
        first.Say(Odd);
        Run(all, () => first.Heard.Count + second.Heard.Count == 2);
        Assert.Equal((first.Id, first.Name, Odd), (second.Heard[0].from, second.Heard[0].fromName, second.Heard[0].message));

        RestartServer();
        Run(all, () => second.SaysSuccessfully("back"));
        stranger.Say("let me in");
        Run(all, () => first.Heard.Count + second.Heard.Count == 4);
        Assert.Equal([Odd, "back"], first.Heard.Select(static line => line.message));
        Assert.Empty(stranger.Heard);
    }

    [Theory]
    [InlineData("evil.example/path")]
    [InlineData("user@evil.example")]
    [InlineData("")]
    public void OnlyAHostIsAServer(string cluster)
    {
        using HeadlessGame game = new();
        ChatHost host = new SceneObject("Chat").AddScript<ChatHost>();
        Assert.Throws<ArgumentException>(() => new Bucket(host, cluster, Clan, "Chat"));
    }

    private Task<LocalServer> StartAsync(string address) => LocalServer.StartAsync(new ServerOptions
    {
        DataFolder = folder,
        Urls = address,
        Clock = new ManualClock(),
        Keys = new ServerKeys("salt of the tests", "device key of the tests", "key of the tests"),
    });

    /// <remarks>Not awaited: the games belong to this thread.</remarks>
    private void RestartServer()
    {
        server.DisposeAsync().AsTask().Wait();
        server = StartAsync(server.Url).Result;
    }

    private void Run(Talker[] talkers, Func<bool> condition)
    {
        Array.ForEach(talkers, talker => talker.Game.ArePollsSettled = () => talkers.Sum(static t => t.Game.Http.LongPolls) == server.ChatListeners);
        for (int i = 0; !condition(); i++)
        {
            Assert.True(i < 5000, "It never came to that.");
            Array.ForEach(talkers, static t => t.Game.Frame());
        }
    }

    private sealed class ChatHost : Script;

    private sealed class Talker : IDisposable
    {
        private readonly ChatHost host;
        private readonly Bucket bucket;
        private bool isTrying;
        private bool hasArrived;

        public Talker(ChatTests test, bool isMember)
        {
            Game = new GameRun(() => new GameServers
            {
                ServerAddress = test.server.Url,
                RequestSalt = test.server.Keys.RequestSalt,
                DeviceIdKey = test.server.Keys.DeviceIdKey,
            }).WithoutVillage();
            Game.RunIntoVillage();
            Game.RunUntil(static () => DataManager.ProfileName is { Length: > 0 });
            (Id, Name) = (DataManager.ProfileId!, DataManager.ProfileName!);
            if (isMember)
            {
                using SqliteConnection database = new($"Data Source={Path.Combine(test.folder, "server.db")};Pooling=False");
                database.Open();
                using SqliteCommand join = new($"INSERT INTO clan_member VALUES ('{Id}', '{Clan}', 0)", database);
                join.ExecuteNonQuery();
            }

            host = Game.Facade.AppGameManager.AddScript<ChatHost>();
            bucket = new Bucket(host, new Uri(test.server.Url).Authority, Clan, "Chat");
            Profile.Init(host, $"{test.server.Url}/profile", "reef");
        }

        public GameRun Game { get; }

        public string Id { get; }

        public string Name { get; }

        public List<ChatMessage> Heard { get; } = [];

        public UserProfileManager Profile => Game.Engine.Part<UserProfileManager>();

        public void Listen() => bucket.ReadMessages(Heard.Add);

        public void Say(string text) => bucket.WriteMessage(text);

        /// <summary>Says it again until it has arrived, as a person would.</summary>
        public bool SaysSuccessfully(string text)
        {
            if (!isTrying && !hasArrived)
            {
                isTrying = true;
                bucket.WriteMessage(text, arrived => (isTrying, hasArrived) = (false, arrived));
            }

            return hasArrived;
        }

        public void Dispose() => Game.Dispose();
    }
}
