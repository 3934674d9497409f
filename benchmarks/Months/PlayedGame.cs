using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.Essential.Accounts;
using Dorvane.BaseGame.Essential.Messages;
using Dorvane.BaseGame.Shop;
using Dorvane.ClientSDK;
using Dorvane.ClientSDK.Tests;
using Vantor;
using ZOLT.Server;

namespace ZOLT.Benchmarks;

/// <summary>A player's device and a server of its own. Time passes for both only when the player spends it.</summary>
internal sealed class PlayedGame : IAsyncDisposable
{
    /// <summary>Fewer than fit into one request.</summary>
    private const int PassesAtOnce = 40;

    private static readonly DateTimeOffset FirstMorning = new(2024, 6, 3, 8, 0, 0, TimeSpan.Zero);

    private readonly DirectoryInfo folder;
    private readonly bool isKept;
    private readonly ManualClock serverClock;
    private readonly List<string> troubles = [];
    private readonly HashSet<string> met = [];
    private int passes;
    private LocalServer server = null!;
    private SdkClient client = null!;
    private PlayerMessageActionClient mailbox = null!;
    private LoginRequest login = null!;

    private PlayedGame(DirectoryInfo? kept, DateTimeOffset firstMorning)
    {
        (folder, isKept) = (kept ?? Directory.CreateTempSubdirectory("months-"), kept is not null);
        serverClock = new(firstMorning);
    }

    /// <summary>Those of all games in the process: tables are signed with them.</summary>
    public static ServerKeys Keys { get; } = new("salt of the tests", "device key of the tests", "key of the tests");

    public PlayerData Player => Session.PlayerData!;

    public RemoteServiceDataContext Session => client.Service.DataContext;

    /// <summary>Server seconds.</summary>
    public long Now => client.Service.ActionTime.ServerTime;

    /// <summary>Hears of each action by its name, and which prosperity and which food it has brought.</summary>
    public event Action<string, int, long>? ActionDone;

    /// <summary>Hears of each thing that the player meets for the first time.</summary>
    public event Action<string>? Met;

    /// <param name="readTables">Each side has tables of its own, as two computers would.</param>
    /// <param name="seed">Decides all that chance decides.</param>
    /// <param name="kept">The save for a game in the window, which the player goes on with after so many days; null leaves none.</param>
    public static async Task<PlayedGame> StartAsync(Func<ServerTables> readTables, int seed, (DirectoryInfo Folder, int Days)? kept = null)
    {
        PlayedGame game = new(kept?.Folder, kept is { Days: var days } ? DateTimeOffset.UtcNow.AddDays(-days).AddMinutes(-5) : FirstMorning);
        game.server = await LocalServer.StartAsync(new()
        {
            DataFolder = game.folder.FullName,
            Tables = readTables(),
            Clock = game.serverClock,
            Chance = new(seed),
            Keys = Keys,
            HasOnePlayer = kept is not null,
            Log = (_, message, fault) => game.troubles.Add($"{message} {fault}"),
        });
        ServerTables tables = readTables();
        game.login = new()
        {
            ConfigHashes = [.. tables.MissingFrom(null).Select(static table => new GameConfigSignature { Key = table.Key, Signature = table.Signature })],
        };
        game.client = new(game.server.Url) { Md5Salt = Keys.RequestSalt, DeviceIdKey = Keys.DeviceIdKey, Configs = tables.Collection };
        game.mailbox = game.client.Service.AddActionClient(new PlayerMessageActionClient(game.client.Service));
        return game;
    }

    /// <summary>Each visit begins with a login.</summary>
    public void Login()
    {
        login.ConfigHashes = client.Configs.GetSignatures();
        if (client.Login(request: login) is not 0 and var code)
        {
            throw new InvalidOperationException($"The login failed: {code}");
        }

        // What the server tells by itself arrives before the player begins.
        Pass(5);
        Finish();
        if (Ask<SharkShopRefreshResponse>(new SharkShopRefreshAction()) is { shopData: { } offers } answer)
        {
            Session.GameWorld!.UpdateShop(new() { data = offers, rev = answer.rev });
        }
    }

    /// <summary>Lets time pass. What the player does in it travels together now and then, which is faster.</summary>
    public void Pass(double seconds)
    {
        serverClock.Advance(seconds);
        client.Clock.Advance(seconds);
        if (++passes % PassesAtOnce == 0)
        {
            Meet();
        }
    }

    /// <summary>Does something, if the game allows it now.</summary>
    /// <param name="seconds">How long it takes a player.</param>
    public bool Try(ReplayAction action, double seconds = 2) => Try(action, out _, seconds);

    /// <inheritdoc cref="Try(ReplayAction, double)"/>
    public bool Try(ReplayAction action, out object? result, double seconds = 2)
    {
        result = null;
        if (client.Worker.FindObstacle(action) is not null)
        {
            return false;
        }

        (int prosperity, long food) = (Player.GetProsperityProgress().GetCurrentprosperity(), Player.GetStorage().GetFoodHoldingCount());
        result = client.Worker.RunAction(action);
        if (client.Worker.Mode != RemoteServiceActionWorker.WorkMode.Running)
        {
            IEnumerable<object?> reasons = client.Messages.Select(static told => told.Body).Concat(troubles).TakeLast(5);
            throw new InvalidOperationException($"{action.GetType().Name} has ended the session:\n{string.Join('\n', reasons)}");
        }

        ActionDone?.Invoke(
            action.GetType().Name,
            Player.GetProsperityProgress().GetCurrentprosperity() - prosperity,
            Player.GetStorage().GetFoodHoldingCount() - food);
        Pass(seconds);
        return true;
    }

    /// <summary>Notes what not every day brings.</summary>
    public void Meet(string thing)
    {
        if (met.Add(thing))
        {
            Met?.Invoke(thing);
        }
    }

    public bool Has(string thing) => met.Contains(thing);

    /// <summary>The messages of a kind that the player has not dealt with.</summary>
    public List<PlayerMessage> MessagesOf(string kind) => [.. mailbox.PendingPlayerMessages.Values.Where(message => message.msgType == kind)];

    public void Delete(PlayerMessage message)
    {
        mailbox.RunMessageAction(message.msgId!, deleteAfterRead: true, null);
        Pass(1);
    }

    public void ClaimMails()
    {
        foreach (PlayerMessage mail in mailbox.PendingPlayerMessages.Values.ToArray())
        {
            if (!mail.isRead && mail.attachedItems is { Count: > 0 })
            {
                mailbox.RunMessageAction(mail.msgId!, deleteAfterRead: true, null);
                Pass(3);
            }
        }
    }

    /// <summary>Asks the server for what only it can know.</summary>
    public TAnswer? Ask<TAnswer>(BaseAction question)
        where TAnswer : class
    {
        object? answer = null;
        client.Worker.RunAction(question, result => answer = result.ActionResult);
        Finish();
        return answer as TAnswer;
    }

    /// <summary>Waits until the server has answered everything.</summary>
    public void Finish()
    {
        do
        {
            Pass(1);
            Meet();
        }
        while (!client.Worker.IsIdle);
    }

    /// <summary>The first difference between the player's records and the server's, or null.</summary>
    public Task<string?> CompareAsync() => server.CompareAsync(Player, Session.SharedRandom!);

    public async ValueTask DisposeAsync()
    {
        client.Dispose();
        await server.DisposeAsync();
        if (!isKept)
        {
            folder.Delete(recursive: true);
        }
    }

    /// <summary>Sends what waits to be sent, and takes in the answers.</summary>
    private void Meet()
    {
        client.Service.Update();
        client.WaitForNetwork();
    }
}
