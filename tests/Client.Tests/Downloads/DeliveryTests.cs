/*
 * Publishes the game's content as bundles and plays the result against a test server, to check
 * deliveries, late bundles and signed patches. A Publisher fills two folders from the content in
 * memory: what is installed with the game, and what the server hands out. It must run before the
 * GameRun that is to lack something, and runs without loose content see nothing but bundles. For
 * patches, CodePatch emits an assembly whose class inherits CountingPatch, which counts its
 * installations in the preferences.
 */
using System.Net;
using System.Reflection;
using System.Reflection.Emit;
using System.Security.Cryptography;
using Dorvane.BaseGame.Essential.Accounts;
using Vantor;
using ZOLT.GameAction.Battle;
using ZOLT.GameAction.Tutorial;
using ZOLT.OTA;

namespace ZOLT.Client.Tests.Downloads;

/// <summary>The game as players get it, with nothing but its bundles, and our own server behind it.</summary>
public sealed class DeliveryTests : ServedTest
{
    private const string Cut = "battle/looks.b";
    private const string Texts = "texts/English.txt";

    /// <summary>
    /// A copy of the game's content in memory, filled by the constructor, so that a test can change
    /// texts or configuration without touching the game's own files.
    /// </summary>
    private readonly MemoryContent content = new();

    public DeliveryTests()
    {
        ContentFolder game = ContentFolder.OfGame();
        foreach (string path in game.Paths)
        {
            content.Add(path, game.Read(path)!);
        }
    }

    private string Preinstall => Path.Combine(Folder, AssetBundleConst.PreinstallFolder);

    /// <summary>
    /// The server hands out this folder under "/delivery/"; its neighbours in Folder must stay out
    /// of reach.
    /// </summary>
    private string Delivery => Path.Combine(Folder, "delivery");

    [Fact]
    public void ABuildWithoutItsBattlesFetchesThemThroughACutAndFights()
    {
        // LeaveBehind returns the files that it kept out of the install. The file to be cut must
        // be among them, or the relay would have nothing to break.
        Assert.Contains(Cut, new Publisher(content, Preinstall, Delivery).LeaveBehind(
            ["pages/Battle", "battle/effects", "battle/hints", "battle/cutscenes", "battle/looks", "battle/moves"], later: []));
        Assert.False(File.Exists(Path.Combine(Preinstall, Cut)));
        using CuttingRelay relay = new(Server.Url, Cut);
        using GameRun run = new(() => FindServer() with { RedirectionAddress = relay.Url + "/redirection" }, Folder, hasLooseContent: false);
        run.Engine.Part<AppConfig>().Data.ClientDebugOn = true;

        // The village does without them, on a mobile network that the player does not want to pay for.
        run.Engine.Part<NetworkState>().Simulated = NetworkReachability.ReachableViaCarrierDataNetwork;
        // Without this permission the mobile network stays unused, so the village must open with
        // the battle bundles missing.
        run.Engine.Part<BackgroundDownloadManager>().EnableCarrierDataNetworkDownloading = 0;
        run.RunIntoVillage();
        GameActionManager actions = run.Facade.GameActions;
        actions.RunAction(new Cheat { command = "tutorial.close", args = ["tutorial.close"] });
        BattleManager battles = run.Facade.GetManager<BattleManager>(ManagerName.Battle)!;
        ArenaPlayer player = Side("me", Battle.BattleGroup.PLAYER, 60), opponent = Side("you", Battle.BattleGroup.OPPONENT, 20);
        BattleGame game = actions.RunAction<BattleGame>(new StartBattle { player = player, opponent = opponent })!;
        battles.VirtualMatch.MatchGame(BattleService.eVirtualMode.NULL, new ArenaMatch(game, new BattleMatch.Rule(), player, opponent));
        // The battle needs the missing bundles, so it stops at the blocker with the loading page
        // still up, and even then nothing may be requested over the mobile network.
        run.RunUntil(() => run.Find<DownloadBlockerView>() is not null);
        run.Game.Run(2);
        Assert.Empty(relay.Requests);
        Assert.NotNull(LoadingPageManager.Of(run.Engine).Page);

        // Null ends the simulation of a mobile network, and the download may begin.
        run.Engine.Part<NetworkState>().Simulated = null;
        run.RunUntil(() => run.Find<BattleHUDController>() is not null);
        // Exactly two requests for the file: the first is broken by the relay after 800 bytes,
        // headers included, and the second asks only for the rest with a Range header.
        Assert.Equal([false, true], relay.Requests.Select(static request => request.Contains("Range: bytes=", StringComparison.Ordinal)));
        run.RunUntil(() => run.Find<BattleResultUIView>() is not null, frames: 10_000);
        Assert.Null(LoadingPageManager.Of(run.Engine).Page);
        AssertNothingWasMissed(run);

        static ArenaPlayer Side(string name, Battle.BattleGroup group, int level) => new(name, name)
        {
            sharkData = BattleVirtualTeam.GenerateVirtualSharkTeam(
                [new BattleVirtualSharkConfig { BreedId = "300001", SharkLevel = level }], group, DataManager.Breeds),
        };
    }

    /// <summary>While the server lacks a file of the second group, only players wait for it who have come to the arena.</summary>
    [Fact]
    public void BossesHoldNobodyUpBeforeLessonsLeadToThem()
    {
        const string Near = "battle/looks.b", Far = "battle/bosses.b";
        IReadOnlyCollection<string> left = new Publisher(content, Preinstall, Delivery).LeaveBehind(["battle/looks"], later: ["battle/bosses"]);
        // Other files may be left out along with these two, so this asks for a superset and not
        // for equality.
        Assert.Superset(new HashSet<string> { Near, Far }, left.ToHashSet());
        string published = Directory.GetFiles(Delivery, Path.GetFileName(Far), SearchOption.AllDirectories).Single();
        // Under another name the server cannot find the file, although the download list still
        // names it. It gets its name back further down.
        File.Move(published, published + ".late");
        using GameRun run = new(FindServer, Folder, hasLooseContent: false);
        run.Engine.Part<AppConfig>().Data.ClientDebugOn = true;
        BackgroundDownloadHelper bundles = run.Engine.Part<BackgroundDownloadHelper>();
        run.RunIntoVillage();
        // All lessons but these two are finished at once, so that what holds the stage back is
        // left to the cheats below.
        foreach (TutorialScriptData lesson in GlobalAssetbundleReference.GetInstance().TutorialConfiguration!.Collection!.Scripts.Where(
            static lesson => lesson.Id is not ("OtherWaters" or "FartherWaters")))
        {
            run.Facade.GameActions.RunAction(new FinishTutorial { scriptId = lesson.Id, scriptVersion = lesson.Version, collectionId = "" });
        }

        // The stage is a set of bits. With only the lowest one set, the village and the trial must
        // open although the boss file cannot be fetched.
        Play(stage: 0b01, "shark.add 300001 3", "shark.add 100001 1", "shark.add 100003 1");
        run.RunIntoVillage();
        Assert.Equal((true, false), (bundles.FindBundle(Near) is not null, bundles.FindBundle(Far) is not null));
        run.Scenes.SwitchToScene(SceneType.SharkTrial);
        run.RunUntil(() => run.Find<SharkTrialMain>() is not null);

        // The experience brings the second bit, and now the start waits for the boss file. Five
        // more seconds must not get past the blocker while the server lacks it.
        Play(stage: 0b11, "exp.add 4800");
        run.RunUntil(() => run.Find<DownloadBlockerView>() is not null);
        run.Game.Run(5);
        Assert.NotNull(run.Find<DownloadBlockerView>());

        // No restart follows: the waiting game must fetch the file by itself once the server has
        // it.
        File.Move(published + ".late", published);
        run.RunIntoVillage();
        Assert.NotNull(bundles.FindBundle(Far));

        // Restarts twice: the first time to let the cheats change the stage, the second so that a
        // start takes place with that stage. It returns while the second restart is under way, so
        // the caller must run the game on.
        void Play(int stage, params string[] cheats)
        {
            // The command's own name is also its first argument: "exp.add 4800" gives the
            // arguments "exp.add" and "4800".
            Array.ForEach(cheats, cheat =>
                run.Facade.GameActions.RunAction(new Cheat { command = cheat.Split(' ')[0], args = [.. cheat.Split(' ')] }));
            run.Facade.SendMessageCommand(NotiConst.RESTART_GAME);
            run.Game.Frames(2);
            run.RunIntoVillage();
            run.RunUntil(() => DataManager.PlayerStatus!.PlayerOTAStage == stage);
            run.Game.Run(2);
            run.Facade.SendMessageCommand(NotiConst.RESTART_GAME);
            run.Game.Frames(2);
        }
    }

    [Fact]
    public void ASignedPatchChangesTextAndCodeAndOneAlteredByteSpoilsIt()
    {
        using ECDsa makers = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        // The installed game knows only the public key; the private half signs the patch below.
        content[AppConfig.ConfigPath] = $$"""
            { "MainVersion": "1.0", "BuildID": "1", "HotfixSalt": "salt", "CodePatchKey": "{{Convert.ToBase64String(makers.ExportSubjectPublicKeyInfo())}}" }
            """;
        BundleBuilder.Build(content, Preinstall);
        using GameRun run = new(FindServer, Folder, hasLooseContent: false);
        run.RunIntoVillage();
        string before = LumentaLocalization.TryGet("DOWNLOAD_TROUBLE");
        // The bundles were built before this change, so the new text can reach the game only
        // through the patch.
        content[Texts] = new TextAsset(content.Read(Texts)!).Text.Replace(before, "Patched!", StringComparison.Ordinal);
        new Publisher(content, Preinstall, Delivery).Patch((CodePatch(), makers));

        // The order matters, because the count of installations is kept from one round to the
        // next. "texts.b" is the only case in which the code patch gets installed, so it must come
        // last for the others to see 0.
        foreach (string name in (string[])[PatchManifest.FileName, CodePatchManager.BundleName, "texts.b"])
        {
            string file = Path.Combine(Delivery, "patches", "1.0.1", "1", name);
            byte[] good = File.ReadAllBytes(file);
            // One bit of byte 50 is flipped and the length stays the same, so only a check of the
            // contents can notice it. The good bytes are put back afterwards, so that one file at
            // a time is spoilt.
            File.WriteAllBytes(file, [.. good[..50], (byte)(good[50] ^ 1), .. good[51..]]);
            Restart();
            Assert.Equal((StartUpFailure.Patch, before, name == "texts.b" ? 1 : 0), Seen());
            File.WriteAllBytes(file, good);
        }

        // The spoilt files have left errors in the log, which AssertNothingWasMissed would
        // otherwise find at the end.
        run.Game.Entries.Clear();
        Restart();
        Assert.Equal((null, "Patched!", 1), Seen());
        // The count stays 1 over further restarts: a code patch already installed in this run is
        // not installed again.
        Restart();
        Assert.Equal((null, "Patched!", 1), Seen());

        // With the patches gone from the server, the running game keeps what it has, while the new
        // run below shows the installed text.
        Directory.Delete(Path.Combine(Delivery, "patches"), recursive: true);
        Restart();
        Assert.Equal((null, "Patched!", 1), Seen());
        AssertNothingWasMissed(run);
        using GameRun next = new(FindServer, Folder, hasLooseContent: false);
        next.RunIntoVillage();
        Assert.Equal(before, LumentaLocalization.TryGet("DOWNLOAD_TROUBLE"));

        (StartUpFailure?, string, int) Seen() =>
            (run.ErrorView?.Failure, LumentaLocalization.TryGet("DOWNLOAD_TROUBLE"), run.Engine.Preferences.GetInt(CountingPatch.Key));

        void Restart()
        {
            // A failed start is left by its own button, any other state by the restart message.
            // Two frames pass before the wait, so that the old village is not taken for the new
            // one.
            if (run.ErrorView is { } view)
            {
                view.Again.Click();
            }
            else
            {
                run.Facade.SendMessageCommand(NotiConst.RESTART_GAME);
            }

            run.Game.Frames(2);
            run.RunIntoVillage();
            run.Game.Frames(30);
        }
    }

    [Theory]
    [InlineData("bundles/a.b", HttpStatusCode.OK)]
    [InlineData("bundles", HttpStatusCode.NotFound)]
    [InlineData("..%2Fsecret.json", HttpStatusCode.NotFound)]
    [InlineData("..%5Csecret.json", HttpStatusCode.NotFound)]
    [InlineData("/etc/hostname", HttpStatusCode.NotFound)]
    public async Task TheServerHandsOutNothingButItsDeliveries(string name, HttpStatusCode status)
    {
        FileManager.WriteAllText(Path.Combine(Delivery, "bundles", "a.b"), "bundle");
        // The file lies one folder above the delivery, where "../" would reach it. The slashes in
        // the cases are encoded because the client would resolve a plain "../" before sending it.
        FileManager.WriteAllText(Path.Combine(Folder, "secret.json"), "secret");
        using HttpClient http = new();
        Assert.Equal(status, (await http.GetAsync($"{Server.Url}/delivery/{name}")).StatusCode);
    }

    /// <summary>An assembly that the process does not know, with one class.</summary>
    private static byte[] CodePatch()
    {
        // The class has no members of its own: it inherits Install from CountingPatch, which must
        // therefore stay public and unsealed. Nothing is loaded here; only the bytes are returned.
        PersistedAssemblyBuilder assembly = new(new AssemblyName("Patch"), typeof(object).Assembly);
        assembly.DefineDynamicModule("Patch").DefineType("Patch", TypeAttributes.Public, typeof(CountingPatch)).CreateType();
        using MemoryStream bytes = new();
        assembly.Save(bytes);
        return bytes.ToArray();
    }

    /// <summary>
    /// Comparing with an empty list puts the messages themselves into the test's failure. Warnings
    /// count only if they speak of finding a bundle.
    /// </summary>
    private static void AssertNothingWasMissed(GameRun run) => Assert.Equal(
        [], run.Game.Entries.Where(static e => e.Level >= LogLevel.Error || (e.Level == LogLevel.Warning && e.Message.Contains("find bundle")))
            .Select(static e => $"{e.Message}\n{e.Failure}"));
}

/// <summary>What the code patch of the tests does.</summary>
public class CountingPatch : ICodePatch
{
    public const string Key = "installed patches";

    /// <summary>
    /// Adds one instead of setting a mark, so that a second installation would show.
    /// </summary>
    public void Install(GameEngine engine) => engine.Preferences.SetInt(Key, engine.Preferences.GetInt(Key) + 1);
}
