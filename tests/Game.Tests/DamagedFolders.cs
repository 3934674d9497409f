/*
 * Plays the game against a real data folder, damages the folder and plays again, to see what the
 * player is told and whether the same village returns. PlayAsync is one whole run, from opening
 * the folder to closing the server, and gives back the first message and the village. In between,
 * a Mishap from the table changes files, rows, the clock or the locks. Other tests call ServerKeys
 * and SaveKeeper directly, on the same kind of folder. The test class has a new instance for each
 * case, so folder and clock are never shared between cases.
 */
using System.Text.Json;
using Dorvane.ClientSDK.Network;
using Microsoft.Data.Sqlite;
using Vantor;
using ZOLT.Client;
using ZOLT.Server;

namespace ZOLT.Game.Tests;

/// <summary>Whatever has happened to the data folder since the last play: what the player is told, and that the village is there afterwards.</summary>
public sealed class DamagedFolders : IDisposable
{
    private const string Restorable = "Your save is damaged: The last good copy is from 1 June 2024";

    /// <summary>
    /// The keys are the names of the theory's cases. Each action receives the test instance and
    /// through it reaches the folder, the clock and the lock of that one case. A case with a Mend
    /// is expected to keep the player out until it has run.
    /// </summary>
    private static readonly Dictionary<string, Mishap> Mishaps = new()
    {
        ["a save cut in half"] = new(Restorable, f => File.WriteAllBytes(f.Save, File.ReadAllBytes(f.Save)[..(int)(new FileInfo(f.Save).Length / 2)])),
        ["a save of garbage"] = new(Restorable, f => File.WriteAllText(f.Save, new string('?', 9000))),
        ["an empty save"] = new(Restorable, f => File.WriteAllText(f.Save, "")),
        ["no save"] = new(Restorable, f => File.Delete(f.Save)),
        ["a record cut short"] = new(Restorable, f => f.Run("UPDATE record SET json = substr(json, 1, 20) WHERE key = 'Wallet'")),
        ["a record of another class"] = new(Restorable, f => f.Run("""UPDATE record SET json = '{"s_t":"FishDatas"}' WHERE key = 'Wallet'""")),
        ["a damaged copy before the good one"] = new(Restorable, f =>
        {
            File.WriteAllText(f.Save, "?");
            // Its name has a higher number and a later day than the good copy, so the search meets
            // it first and must pass over it.
            File.WriteAllText(f.In("server/copies/9 2024-06-02 12.00.00.db"), "?");
        }),
        ["no device id"] = new(null, f => File.Delete(f.In("device-id"))),
        ["an empty device id"] = new(null, f => File.WriteAllText(f.In("device-id"), "")),
        ["a clock that was set back"] = new("The clock went back: You last played on 1 June 2024", f => f.clock.Jump(TimeSpan.FromDays(-1))),
        ["another game"] = new("Already running", f => f.other = FolderLock.Take(f.data), f => f.other!.Dispose()),
        ["another server"] = new("Already running", f => f.other = FolderLock.Take(f.In("server")), f => f.other!.Dispose()),

        // Rights mean nothing to an administrator, but nobody may write to a folder as to a file.
        ["no right to write"] = new("The game can't save", f => f.Swap("lock", Directory.CreateDirectory), f => Directory.Delete(f.In("lock"))),
        ["a full disk"] = new(
            "The disk is full",
            f => f.Swap("server/keys.json", static path => File.CreateSymbolicLink(path + ".new", "/dev/full")),
            f => f.WriteKeys()),
        ["a full disk at the first start"] = new(
            "The disk is full", f => f.Swap("lock", static path => File.CreateSymbolicLink(path, "/dev/full")), f => File.Delete(f.In("lock"))),
        ["a letter of a closed save"] = new(Restorable, f => f.Run("UPDATE device SET digest = 'x'")),

        // Nothing vouches for a save whose game was killed, so it has to be read.
        ["a building that the tables lack"] = Killed("""UPDATE record SET json = replace(json, '"3004"', '"3999"') WHERE key = 'Building'"""),
        ["a lost record"] = Killed("DELETE FROM record WHERE key = 'Wallet'"),
        ["another player's account"] = Killed("UPDATE record SET profile_id = 'x' WHERE key = '#account'"),
        ["a way to another village"] = Killed("UPDATE device SET profile_id = replace(profile_id, substr(profile_id, 1, 1), 'a') || 'b'"),
        ["no way to the village"] = Killed("DELETE FROM device"),
        ["a setting"] = Killed("UPDATE setting SET value = 'x' || value"),
        ["a mail"] = Killed("UPDATE message SET message = substr(message, 2)"),
        ["live events"] = Killed("UPDATE live_event_set SET events = substr(events, 2)"),
        ["a clan"] = Killed("INSERT INTO clan VALUES ('clan-', '{\"Id\":\"clan-1\"}')"),
    };

    private readonly string data = Directory.CreateTempSubdirectory("damaged").FullName;
    private readonly ManualClock clock = new();
    /// <summary>
    /// A lock that the test holds as if another process had it. The case's Mend releases it again.
    /// </summary>
    private IDisposable? other;

    /// <summary>
    /// The keys have to be in place before the first play, or the server would make its own.
    /// </summary>
    public DamagedFolders() => WriteKeys();

    /// <summary>
    /// The cases of a full disk need /dev/full, which Linux has. They are picked out by the
    /// beginning of their names, so a new case of that kind has to begin likewise.
    /// </summary>
    public static TheoryData<string> Names => [.. Mishaps.Keys.Where(static name => OperatingSystem.IsLinux() || !name.StartsWith("a full disk"))];

    private string Save => In("server/server.db");

    public void Dispose() => Directory.Delete(data, recursive: true);

    [Theory]
    [MemberData(nameof(Names))]
    public async Task ThePlayerIsToldAndTheVillageIsThere(string name)
    {
        (string? told, Action<DamagedFolders> happen, Action<DamagedFolders>? mend, bool isKilled) = Mishaps[name];
        (_, string? village) = await PlayAsync();
        // The first play has closed its server by now, so the files can be changed from outside.
        happen(this);
        // Kept only where the damaged file must later be found unchanged. After a kill a server
        // may have written to it, and where the save was deleted there is nothing to keep.
        byte[]? damaged = told == Restorable && !isKilled && File.Exists(Save) ? File.ReadAllBytes(Save) : null;

        (string? message, string? found) = await PlayAsync();
        // The game can't help itself here: the player stays outside until the obstacle is gone,
        // and a third play has to reach the village. Its message is discarded, so the check below
        // still sees that of the second.
        if (mend is not null)
        {
            Assert.Null(found);
            mend(this);
            (_, found) = await PlayAsync();
        }

        // Null demands that there was no message at all. Otherwise only the beginning has to
        // agree.
        Assert.Equal(told, told is null ? message : message?[..told.Length]);
        // The text holds the player's id as well as the buildings, so a new village with the same
        // buildings wouldn't pass.
        Assert.Equal(Assert.IsType<string>(village), found);
        if (damaged is not null)
        {
            // The damaged save must have been put aside exactly once, byte for byte as it was.
            Assert.Equal(damaged, File.ReadAllBytes(Directory.GetFiles(In("server/damaged"), "server.db", SearchOption.AllDirectories).Single()));
        }
    }

    [Fact]
    public async Task WithoutAGoodCopyANewVillageIsThePlayersChoice()
    {
        (_, string? village) = await PlayAsync();
        // The save and all its copies become empty files, so nothing is left to restore.
        Array.ForEach([Save, .. Directory.GetFiles(In("server/copies"))], static file => File.WriteAllText(file, ""));

        (string? message, string? found) = await PlayAsync();

        Assert.StartsWith("Your save is damaged: There is no good copy", message);
        // PlayAsync has pressed the button of the message, which is the player's consent. The
        // village that comes up belongs to another id.
        Assert.NotEqual(village, Assert.IsType<string>(found));
    }

    [Theory]
    [InlineData("")]
    [InlineData("{}")]
    public void UnreadableKeysAreMadeAnewOnlyWhereNobodyElseHoldsThem(string text)
    {
        File.WriteAllText(In("server/keys.json"), text);

        Assert.Throws<InvalidDataException>(() => ServerKeys.Open(In("server")));
        // The left call runs first and has to store the keys it makes, as the right one, without
        // leave to renew, would otherwise throw like the call above.
        Assert.Equal(ServerKeys.Open(In("server"), renewsUnreadable: true), ServerKeys.Open(In("server")));
    }

    [Fact]
    public async Task AFewCopiesAreKeptOneADay()
    {
        await PlayAsync();
        SaveKeeper keeper = new(In("server"), clock);
        // 16 steps of 12 hours are 8 days and so bring 8 copies, although 16 are asked for. With
        // the one from the play that makes 9, of which 5 are kept.
        for (int start = 0; start < 16; start++)
        {
            clock.Jump(TimeSpan.FromHours(12));
            keeper.CopyOnceADay();
        }

        Assert.Equal(5, Directory.GetFiles(In("server/copies")).Length);
        // The numbers go on counting when old copies are deleted, so the first sound one in the
        // list is number 9.
        Assert.Equal(9, keeper.Copies.First(static copy => SaveKeeper.FindDamage(copy) is null).Number);
    }

    /// <summary>Whatever letter changes, wherever it stands, and whatever row goes: the next start knows.</summary>
    [Fact]
    public async Task NoTableOfAClosedSaveChangesUnseen()
    {
        await PlayAsync();
        SaveKeeper keeper = new(In("server"), clock);
        byte[] sound = File.ReadAllBytes(Save);
        // The untouched save has to pass first, or the findings below would prove nothing.
        Assert.Null(keeper.FindDamage());
        List<string> tables = Ask("SELECT name FROM sqlite_schema WHERE type = 'table' AND name NOT LIKE 'sqlite%'");
        // In an empty table neither UPDATE nor DELETE would change anything, so it can't be tested
        // this way.
        List<string> filled = tables.FindAll(table => Ask($"SELECT 1 FROM {table} LIMIT 1").Count > 0);
        // Keeps the loop from passing just because the play left hardly any rows.
        Assert.True(filled.Count > 5);
        foreach (string table in filled)
        {
            List<string> texts = Ask($"SELECT name FROM pragma_table_info('{table}') WHERE type = 'TEXT'");
            // The row named 'seal' is spared, the same one that Killed deletes. It vouches for the
            // other rows, and the test is about changes to those while it stands.
            string where = $"WHERE {texts[0]} <> 'seal'";
            // One UPDATE for each text column and one DELETE: a table with three text columns is
            // damaged in four ways.
            foreach (string damage in (string[])[.. texts.Select(text => $"UPDATE {table} SET {text} = {text} || 'x' {where}"), $"DELETE FROM {table} {where}"])
            {
                Run(damage);
                Assert.True(keeper.FindDamage() is not null, damage);
                // Puts the whole file back, so each damage is tested alone.
                File.WriteAllBytes(Save, sound);
            }
        }
    }

    /// <summary>Starts the game as the program does, and presses the button of the first message.</summary>
    /// <returns>That message, and the player with their buildings if the village has come up.</returns>
    private async Task<(string? Message, string? Village)> PlayAsync()
    {
        using DataFolder folder = new(data);
        // With an obstacle no server is started, and the game gets only the obstacle to report.
        // What is declared here is disposed in reverse order: the game goes before its server, and
        // the folder is released last.
        await using OwnServer? server = folder.Obstacle is null ? new(OwnServer.OptionsFor(data, isDevelopment: false) with { Clock = clock }) : null;
        using HeadlessPlatform platform = new() { Directories = new(folder.Path, In("nothing shipped"), In("temporary")) };
        using HeadlessGame game = new(platform: platform);
        GameEngine engine = game.Engine;
        engine.Assets.Types.Add(typeof(AppFacade).Assembly);
        engine.Assets.AddSource(ContentFolder.OfGame());
        // A small configuration and an empty scene take the place of content that the test doesn't
        // need.
        engine.Assets.AddSource(new MemoryContent
        {
            [AppConfig.ConfigPath] = """{ "MainVersion": "1.0", "BuildID": "1" }""",
            ["scenes/ConeBuild.vantor"] = "objects: []",
        });
        (engine.Part<AppConfig>().ServerSource, engine.Part<AppConfig>().Obstacle) = (server, folder.Obstacle);
        // Server and obstacle are set by now, as the start-up begins with this scene.
        engine.Scenes.Load(SceneSwitchManager.LoadingScene);

        StartUpErrorView? view = RunUntilInOrTold(game);
        string? message = view is null ? null : $"{view.Failure!.Title}: {view.Failure.Text}";
        if (view is not null)
        {
            view.Again.Click();
            game.Frames(2);
            // The same button ends the program when there is an obstacle, and otherwise lets the
            // game go on with a restored or new village.
            Assert.Equal(folder.Obstacle is not null, engine.App.QuitRequested);
            // With an obstacle the message is still on the screen and is found again, so the
            // village below is null.
            view = RunUntilInOrTold(game);
        }

        return (message, view is null ? $"{DataManager.ProfileId} {string.Join(' ', DataManager.Buildings!.GetAll().Select(static b => b.ConfigId))}" : null);
    }

    /// <returns>The message on the screen; null in the village.</returns>
    private static StartUpErrorView? RunUntilInOrTold(HeadlessGame game)
    {
        VantorHttpClient http = game.Engine.Part<EngineNetwork>().HttpClient;
        for (int frame = 0; frame < 3000; frame++)
        {
            // Frames run much faster than the server answers. Waiting for the network before each
            // one makes the limit of 3000 count the game's own progress. When 30 seconds pass
            // without rest, the frame is run all the same.
            SpinWait.SpinUntil(
                () =>
                {
                    http.Update();
                    return http.IsIdle;
                },
                TimeSpan.FromSeconds(30));
            game.Frame();
            // The view may exist before it has anything to tell, so it counts only once Failure is
            // set.
            if (game.Engine.Objects.Find("Start error")?.GetScript<StartUpErrorView>() is { Failure: not null } view)
            {
                return view;
            }

            if (game.Engine.Part<AppFacade>().GetManager<SceneSwitchManager>(ManagerName.SceneSwitch)?.GetCurrentScene() == SceneType.VILLAGE)
            {
                return null;
            }
        }

        // Neither message nor village has appeared: the log becomes the text of the exception, to
        // show how far the start came.
        throw new TimeoutException(string.Join('\n', game.Entries.Select(static entry => entry.Message)));
    }

    /// <summary>A process knows one key for signatures, and the tests have chosen theirs.</summary>
    private void WriteKeys()
    {
        Directory.CreateDirectory(In("server"));
        // Also the Mend of the full disk, where Swap has deleted this file.
        File.WriteAllText(In("server/keys.json"), JsonSerializer.Serialize(new ServerKeys("salt", "device key", "key of the tests")));
    }

    private string In(string name) => Path.Combine(data, name);

    /// <summary>
    /// Deletes first, because neither a folder nor a link can be made where a file stands. For the
    /// keys the link gets the name with .new, so the keys themselves are missing and writing new
    /// ones meets the full disk.
    /// </summary>
    private void Swap(string name, Func<string, FileSystemInfo> make)
    {
        File.Delete(In(name));
        make(In(name));
    }

    /// <summary>A game that was killed, and then some damage to its save.</summary>
    private static Mishap Killed(string damage) => new(Restorable, f => f.Run($"DELETE FROM setting WHERE name = 'seal'; {damage}"), IsKilled: true);

    private List<string> Ask(string sql)
    {
        using SqliteConnection database = new($"Data Source={Save};Pooling=False");
        // Without pooling the file is let go as soon as the connection is disposed. Otherwise an
        // open handle could get in the way when the save is overwritten or the folder deleted.
        database.Open();
        using SqliteCommand command = new(sql, database);
        using SqliteDataReader rows = command.ExecuteReader();
        List<string> found = [];
        while (rows.Read())
        {
            // Takes the first column as text, which also works for the number of SELECT 1.
            found.Add(rows.GetString(0));
        }

        return found;
    }

    private void Run(string sql)
    {
        using SqliteConnection database = new($"Data Source={Save};Pooling=False");
        database.Open();
        using SqliteCommand command = new(sql, database);
        // Runs all statements of the text in turn, which Killed relies on: it removes the seal and
        // then does the damage in one call.
        command.ExecuteNonQuery();
    }

    /// <param name="Told">How the message begins; null when the game helps itself.</param>
    /// <param name="Happen">Brings it about.</param>
    /// <param name="Mend">What the player has to do outside the game.</param>
    /// <param name="IsKilled">Whether a server may have been at work on the damaged save, which it leaves in other letters.</param>
    private sealed record Mishap(string? Told, Action<DamagedFolders> Happen, Action<DamagedFolders>? Mend = null, bool IsKilled = false);
}
