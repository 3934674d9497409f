/*
 * Runs several whole games in one process against a local server, to check clan chat, chats of
 * chosen players and mail. Each Talker owns one game, and Run advances the games it is given frame
 * by frame on the test's own thread until a condition holds. Listen, Say and Ask enter a talker's
 * engine before they act, because the games share the process. The server keeps its data in a
 * temporary folder and takes the time from a manual clock, so it can be restarted on the same
 * data, and time passes only when a test says so.
 */
using Microsoft.Data.Sqlite;
using Vantor;
using ZOLT.Server;

namespace ZOLT.Client.Tests.Services;

public sealed class ChatTests : IAsyncLifetime
{
    /// <summary>
    /// Used both for the member's row in the database and as the id of the talkers' GameSession;
    /// the two must agree for a member to be let in.
    /// </summary>
    private const string Clan = "clan-1";

    private readonly string folder = Directory.CreateTempSubdirectory("chat").FullName;
    private readonly ManualClock clock = new();
    private LocalServer server = null!;

    /// <summary>
    /// Port 0 lets the system pick a free port; server.Url then holds the real address.
    /// </summary>
    public async Task InitializeAsync() => server = await StartAsync("http://127.0.0.1:0");

    public async Task DisposeAsync()
    {
        // The server goes first, since its database lies in the folder that is deleted next.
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

        const string Odd = "\"Hi\" \\ & = + % <b>🦈</b> ü";
        // Both the name set here and the sender in Line are false. The others must still see the
        // id and name that the talker had when it was created.
        first.Profile.PlayerName = "somebody else";
        first.Say(Odd);
        // One line makes two hearings, because the speaker hears itself too.
        Run(all, () => first.Heard.Count + second.Heard.Count == 2);
        Assert.Equal((first.Id, first.Name, Odd), (second.Heard[0].from, second.Heard[0].fromName, second.Heard[0].message));

        RestartServer();
        Run(all, () => second.SaysSuccessfully("back"));
        stranger.Say("let me in");
        // Two lines heard by two members make four. The stranger's line must not be among them.
        Run(all, () => first.Heard.Count + second.Heard.Count == 4);
        Assert.Equal([Odd, "back"], first.Heard.Select(static line => line.message));
        Assert.Empty(stranger.Heard);
    }

    /// <summary>Nobody fills the window with one line, or pushes out what the others have said.</summary>
    [Fact]
    public void OneMemberDoesNotSilenceTheOthers()
    {
        using Talker loud = new(this, isMember: true), calm = new(this, isMember: true);
        Talker[] both = [loud, calm];
        Run(both, () => both.All(static t => t.Profile.initStatus == InitStatus.INIT_SUCCESS));
        List<bool> answers = [];
        // A line with a line break is refused, and the callback reports that with false.
        loud.Say("up\nand away", (_, arrived) => answers.Add(arrived));
        Run(both, () => answers.Count == 1);
        Assert.False(answers[0]);

        foreach (int _ in Enumerable.Range(0, 30))
        {
            loud.Say("me", (_, arrived) => answers.Add(arrived));
        }

        Run(both, () => answers.Count == 31);
        // The clock stands still during the loop, so no allowance comes back: 10 of the 30 lines
        // arrive and 20 are refused. The first answer, for the refused line break, is false and
        // adds nothing to the count.
        Assert.Equal(10, answers.Count(static arrived => arrived));
        Run(both, () => calm.SaysSuccessfully("hello"));

        // Twenty seconds later the loud one may speak again.
        clock.Advance(20);
        Run(both, () => loud.SaysSuccessfully("sorry"));
    }

    /// <summary>
    /// A path, a user part and an empty text each have to give null instead of an address.
    /// </summary>
    [Theory]
    [InlineData("evil.example/path")]
    [InlineData("user@evil.example")]
    [InlineData("")]
    public void OnlyAHostIsAServer(string cluster) => Assert.Null(VarnixRequest.AddressOf(cluster));

    [Fact]
    public void AChatOfChosenPlayersLetsInOnlyThoseWhoAreAllowedAndNotBanned()
    {
        using Talker owner = new(this, isMember: false), guest = new(this, isMember: false), stranger = new(this, isMember: false);
        Talker[] all = [owner, guest, stranger];
        Run(all, () => all.All(static t => t.Profile.initStatus == InitStatus.INIT_SUCCESS));
        // These callbacks hand over an error text, so null means success here and in the calls
        // below.
        Assert.All(all, talker => Assert.Null(Ask<string?>(talker, done => talker.Chats.Initialization("reef", server.Url, done))));
        string id = Ask<string?>(owner, done => owner.Chats.CreateChat((_, session, _) => done(session), [guest.Id]))!;
        GameSession own = Assert.Single(owner.Chats.GameSessions);

        // Only the guest was named when the chat was created, so the stranger gets an error.
        Assert.NotNull(Ask<string?>(stranger, done => stranger.Chats.JoinSession(done, id)));
        Assert.Null(Ask<string?>(guest, done => guest.Chats.JoinSession(done, id)));
        GameSession joined = Assert.Single(guest.Chats.GameSessions);
        // The && sends the lines one after the other, each only after the one before was accepted.
        // That fixes their order for the fetch below.
        Assert.True(GuestSays("one") && GuestSays("two") && GuestSays("three"));
        // Having joined gives the guest no power over the chat: it can neither ban the owner nor
        // stop the session.
        Assert.NotNull(Ask<string?>(guest, done => joined.Ban([owner.Id], done)));
        Assert.False(Ask<bool>(guest, joined.Stop));

        owner.Game.Engine.Enter();
        // Of the three lines this fetch brings only the second. It carries the guest's real id,
        // although Line claims another.
        own.buckets["Chat"].FetchData(2, 2);
        Run(all, () => own.buckets["Chat"].messages.Count > 0);
        Assert.Equal([(guest.Id, "two")], own.buckets["Chat"].messages.Select(static line => (line.from, line.message)));
        Assert.Equal(BucketType.BUCKET_LOG, joined.buckets["Chat"].bType);

        Assert.Null(Ask<string?>(owner, done => own.Ban([guest.Id], done)));
        // The ban works on a session that is already joined, and it also takes the guest off the
        // list of those who joined, as the info below shows.
        Assert.False(GuestSays("four"));
        SessionInfoJson info = Ask<SessionInfoJson?>(owner, done => own.GetVarnixInfo((_, info) => done(info)))!;
        Assert.Equal((owner.Id, guest.Id), (Assert.Single(info.joined!), Assert.Single(info.banned!)));
        // Leaving doesn't cost the owner its right to stop the chat.
        Assert.Null(Ask<string?>(owner, own.Leave));
        Assert.True(Ask<bool>(owner, own.Stop));

        bool GuestSays(string text) => Ask<bool>(guest, done => joined.buckets["Chat"].WriteMessage(guest.Line(text), (_, isSent) => done(isSent)));
    }

    [Fact]
    public void MailReachesItsRecipientAloneAndGoesWhenItIsRead()
    {
        using Talker sender = new(this, isMember: false), recipient = new(this, isMember: false);
        Talker[] all = [sender, recipient];
        Run(all, () => all.All(static t => t.Profile.initStatus == InitStatus.INIT_SUCCESS));
        Assert.Null(Ask<string?>(sender, done => sender.Profile.MailboxSend(done, [recipient.Id], "a & b = (ü)!", title: "once")));
        Assert.Null(Ask<string?>(sender, done => sender.Profile.MailboxSend(done, [recipient.Id], "kept", autodestruct: false)));
        // A recipient that the server doesn't know gives the sender an error.
        Assert.NotNull(Ask<string?>(sender, done => sender.Profile.MailboxSend(done, ["nobody"], "lost")));

        Assert.Null(Mail(sender));
        // Mail destroys itself on reading unless it was sent with autodestruct: false. The first
        // reading therefore finds both mails and the second only "kept".
        Assert.Equal([(sender.Id, "a & b = (ü)!"), (sender.Id, "kept")], Mail(recipient)!.Select(static mail => (mail.from_fedid!, mail.message!)));
        Assert.Equal("kept", Assert.Single(Mail(recipient)!).message);

        MailboxReadJson[]? Mail(Talker reader) => Ask<MailboxReadJson[]?>(reader, done => reader.Profile.MailboxGet((mails, _) => done(mails)));
    }

    /// <summary>Lets a player ask the backend, and waits for what the callback gets.</summary>
    private T Ask<T>(Talker talker, Action<Action<T>> ask)
    {
        // A list rather than a variable, so that Assert.Single also catches a callback that
        // answers twice.
        List<T> answers = [];
        talker.Game.Engine.Enter();
        ask(answers.Add);
        Run([talker], () => answers.Count > 0);
        return Assert.Single(answers);
    }

    /// <summary>
    /// Folder, clock and keys are the same at each start, so a restarted server continues with the
    /// data of the one before.
    /// </summary>
    private Task<LocalServer> StartAsync(string address) => LocalServer.StartAsync(new ServerOptions
    {
        DataFolder = folder,
        Urls = address,
        Clock = clock,
        Keys = new ServerKeys("salt of the tests", "device key of the tests", "key of the tests"),
    });

    /// <remarks>Not awaited: the games belong to this thread.</remarks>
    private void RestartServer()
    {
        server.DisposeAsync().AsTask().Wait();
        // The old server's Url is passed on so that the new one listens where the talkers already
        // look for it.
        server = StartAsync(server.Url).Result;
    }

    private void Run(Talker[] talkers, Func<bool> condition)
    {
        // Long polls count as settled once those open in the given games together match the
        // listeners that the server has. It is set on each call because the sum covers just the
        // talkers passed in.
        Array.ForEach(talkers, talker => talker.Game.ArePollsSettled = () => talkers.Sum(static t => t.Game.Http.LongPolls) == server.ChatListeners);
        // The condition is checked before the first frame, so one that already holds costs no
        // time. After 5000 rounds the test fails instead of hanging.
        for (int i = 0; !condition(); i++)
        {
            Assert.True(i < 5000, "It never came to that.");
            Array.ForEach(talkers, static t => t.Game.Frame());
        }
    }

    /// <summary>
    /// One player with a game of its own and a bucket on the clan's session. Members and strangers
    /// are built alike except for the row in the clan table, so it is the server that tells them
    /// apart.
    /// </summary>
    private sealed class Talker : IDisposable
    {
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
            // The id and the name are read from the static DataManager, so this has to happen
            // right after this talker's own game has run, before another one takes its place.
            Game.RunUntil(static () => DataManager.ProfileName is { Length: > 0 });
            (Id, Name) = (DataManager.ProfileId!, DataManager.ProfileName!);
            if (isMember)
            {
                using SqliteConnection database = new($"Data Source={Path.Combine(test.folder, "server.db")};Pooling=False");
                // Membership is written straight into the server's database. Without pooling, the
                // file is let go as soon as the connection is disposed, and the folder can be
                // deleted later.
                database.Open();
                using SqliteCommand join = new($"INSERT INTO clan_member VALUES ('{Id}', '{Clan}', 0)", database);
                join.ExecuteNonQuery();
            }

            bucket = new Bucket("Chat", null, BucketType.BUCKET_LOG, new GameSession(Clan, test.server.Url));
            Profile.Init($"{test.server.Url}/profile", "reef");
        }

        public GameRun Game { get; }

        public string Id { get; }

        public string Name { get; }

        public List<ChatMessage> Heard { get; } = [];

        public UserProfileManager Profile => Game.Engine.Part<UserProfileManager>();

        public MessageManager Chats => Game.Engine.Part<MessageManager>();

        /// <summary>A line that claims to come from another player.</summary>
        public ChatMessage Line(string text) => new(0, $"not {Id}", "", text, 0);

        public void Listen()
        {
            Game.Engine.Enter();
            bucket.ReadMessages((_, line) => Heard.Add(line));
        }

        public void Say(string text, Action<GameSession, bool>? onWritten = null)
        {
            Game.Engine.Enter();
            bucket.WriteMessage(Line(text), onWritten);
        }

        /// <summary>Says it again until it has arrived, as a person would.</summary>
        public bool SaysSuccessfully(string text)
        {
            // Made to be polled as the condition of Run: each call starts an attempt only if none
            // is under way and none has succeeded. Since hasArrived is never reset, a talker can
            // use this for one line only; a later call returns true without sending anything.
            if (!isTrying && !hasArrived)
            {
                isTrying = true;
                Say(text, (_, arrived) => (isTrying, hasArrived) = (false, arrived));
            }

            return hasArrived;
        }

        public void Dispose() => Game.Dispose();
    }
}
