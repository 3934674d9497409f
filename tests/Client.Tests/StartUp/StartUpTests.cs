/*
 * Starts the whole client without a window, again and again under different conditions, and checks
 * where each start ends: in the village, at an error view or at a refused login. Each test makes
 * its own GameRun with a delegate that names the servers; the delegate is asked anew at every
 * start, so a captured flag can cure a trouble between two tries. Most tests put an empty scene in
 * the village's place. RunIntoVillage also returns when an error view is up, so tests look at
 * ErrorView afterwards. Managers are reached through the run's Facade, player data through the
 * static DataManager.
 */
using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.Essential.Accounts;
using Dorvane.BaseGame.SerializableData;
using Dorvane.ClientSDK;
using Dorvane.ClientSDK.Tests;
using Newtonsoft.Json.Linq;
using Vantor;
using ZOLT.OTA;

namespace ZOLT.Client.Tests.StartUp;

/// <summary>
/// The attribute makes LongTestsFirst order this class ahead of unmarked ones.
/// </summary>
[Long]
public sealed class StartUpTests : ServedTest
{
    /// <summary>
    /// Gives the same answer to whatever it is asked and keeps the requests. One test uses it as a
    /// redirection that reports an old version, another as a place to catch failure reports.
    /// </summary>
    private readonly TestServer oldVersion = new() { Answer = static _ => """{ "Result": { "Status": 4 } }""" };

    public override async Task DisposeAsync()
    {
        oldVersion.Dispose();
        await base.DisposeAsync();
    }

    /// <summary>
    /// Each case meets one trouble on the way, reads the title of the error view, removes the
    /// trouble and presses the view's button in the same run.
    /// </summary>
    [Theory]
    [InlineData("no server", "The server is off")]
    [InlineData("no redirection", "No connection")]
    [InlineData("old version", "A new version is out")]
    [InlineData("broken patch", "The update failed")]
    [InlineData("broken settings", "That went wrong")]
    public void WhateverStopsTheStartIsToldAndAnotherTryGoesIntoTheVillage(string trouble, string title)
    {
        // Both the server delegate and the Patch capture this flag, so setting it later changes
        // what the second try meets without a new run.
        bool isCured = false;
        GameServers good = FindServer();
        using GameRun run = new GameRun(() => (isCured ? "" : trouble) switch
        {
            "no server" => throw new IOException("The disk is full."),
            "no redirection" => good with { RedirectionAddress = "https://server.invalid/redirection" },
            "old version" => good with { RedirectionAddress = oldVersion.Url },
            _ => good,
        }).WithoutVillage();
        if (trouble == "broken settings")
        {
            // The JSON breaks off in the middle, so it cannot be parsed. Files stands before the
            // game's own content, which makes this the settings file that is read.
            run.Files[AppConfig.ConfigPath] = "{ \"MainVersion\": ";
        }

        if (trouble == "broken patch")
        {
            run.Engine.Part<AppConfig>().HotUpdate = new Patch(() => isCured);
        }

        run.RunIntoVillage();
        Assert.Equal(title, run.ErrorView?.Failure!.Title);

        isCured = true;
        // All cases get whole settings here, though only one had broken ones.
        run.Files[AppConfig.ConfigPath] = "{ \"MainVersion\": \"1\", \"BuildID\": \"2\" }";
        // Without this the second try could meet what was loaded from the path before, as the new
        // text alone does not replace it.
        run.Engine.Assets.Unload(AppConfig.ConfigPath);
        run.ErrorView!.Again.Click();
        // The old view must be gone first: RunIntoVillage stops as soon as it sees an error view
        // and would return without a single frame.
        run.RunUntil(() => run.ErrorView is null);
        run.RunIntoVillage();
        Assert.Null(run.ErrorView);
    }

    /// <summary>
    /// The changed salt gets the login refused. The delegate hands out the right one once isCured
    /// is set, so the button's new try succeeds.
    /// </summary>
    [Fact]
    public void ARefusedLoginSaysWhyAndItsButtonTriesAgain()
    {
        bool isCured = false;
        GameServers good = FindServer();
        using GameRun run = new GameRun(() => isCured ? good : good with { RequestSalt = "another salt" }).WithoutVillage();
        run.RunUntil(() => run.Find<DisconnectedPanel>() is not null);
        // Find only shows that the panel is in the tree, even if inactive; two more frames pass
        // before its text is read.
        run.Game.Frames(2);
        LoginManager login = run.Facade.GetManager<LoginManager>(ManagerName.Login)!;
        DisconnectedPanel page = run.Find<DisconnectedPanel>()!;
        // The expected text comes from the login's own failure code, so the test holds whatever
        // code the server chooses.
        Assert.Equal(ServerErrorMessage.GetErrorMsg(login.Failure.Code), page.errorMsg.Text);

        isCured = true;
        page.ok.Click();
        run.RunIntoVillage();
        Assert.True(login.Logined);
    }

    [Fact]
    public void TheServerTellsWhichDevicesItKnows()
    {
        using GameRun run = new GameRun(FindServer).WithoutVillage();
        run.RunIntoVillage();
        string device = run.Engine.Part<AppConfig>().Device!.GetDeviceId();
        // The login has made this device known. The three answers stand for a known device, an
        // unknown one and a path that the server does not have; only the last carries an error
        // code.
        Assert.Equal([(0, true), (0, false), (404, false)], [Ask(Server.Url, device), Ask(Server.Url, "another"), Ask(Server.Url + "/nowhere", device)]);

        (int ErrorCode, bool HasProfile) Ask(string server, string deviceId)
        {
            // Stays null until the callback has run. RunUntil passes the frames in which the
            // network client is updated and the callback can come.
            QueryDeviceStatusResponse? answer = null;
            new DeviceClient(run.Http).QueryStatus(server + DeviceClient.RelativeUrl, new() { DeviceId = deviceId }, heard => answer = heard);
            run.RunUntil(() => answer is not null);
            return (answer!.ErrorCode, answer.HasProfile);
        }
    }

    /// <summary>The login is refused, since its answer would name the server's own group.</summary>
    [Theory]
    [InlineData("player", "A", "B")]
    [InlineData("developer", "B")]
    [InlineData("silent developer", "A", "B")]
    public void ANewDeviceIsPutIntoAGroupOfTables(string who, params string[] groups)
    {
        using GameRun run = new GameRun(() => FindServer() with { RequestSalt = "another salt" }).WithoutVillage();
        // The tools decide whether the page for choosing a group opens at all; a player gets a
        // group without being asked.
        run.Engine.Part<AppConfig>().HasTools = who != "player";
        if (who != "player")
        {
            // The page opens before most managers are there.
            List<Exception> failures = [];
            // Listens from before the first frame, so a failure logged while the page is being
            // opened is caught.
            run.Engine.Log.Written += entry => failures.AddRange(entry.Failure is { } failure ? [failure] : []);
            run.RunUntil(() => run.Find<SelectABGroupPanel>() is { IsRunning: true });
            Assert.Empty(failures);
            // The silent developer touches nothing: after 29 seconds the button must still be
            // within reach, yet the page has to be gone when the refused login shows, at most 300
            // frames later.
            run.Game.Run(who == "developer" ? 1 : 29);
            SceneObject b = run.Find<SelectABGroupPanel>()!.noButton!.SceneObject;
            Assert.True(run.IsFree(b));
            if (who == "developer")
            {
                run.Game.Tap(b.ScreenMiddle());
            }
        }

        // The refused login marks the end of the way, by which time the group must be stored under
        // configTag.
        run.RunUntil(() => run.Find<DisconnectedPanel>() is not null, frames: 300);
        Assert.Null(run.Find<SelectABGroupPanel>());
        Assert.Contains(run.Engine.Preferences.GetText("configTag"), groups);
    }

    [Fact]
    public void ADeviceThatTheServerKnowsIsNotAskedForItsGroup()
    {
        using GameRun run = new GameRun(FindServer).WithoutVillage();
        // The first login is what makes the server know the device; only the restart below is the
        // case under test.
        run.RunIntoVillage();
        run.Engine.Part<AppConfig>().HasTools = true;
        run.Engine.Preferences.SetText("configTag", "");
        run.Facade.SendMessageCommand(NotiConst.RESTART_GAME);
        // The village is still the current scene when the message is sent. Without these frames
        // the condition below could hold at once, and nothing would have been tested.
        run.Game.Frames(2);
        run.RunUntil(() =>
        {
            // Checked before every frame, so a page that opens only briefly is caught too.
            Assert.Null(run.Find<SelectABGroupPanel>());
            return run.Scenes.GetCurrentScene() == SceneType.VILLAGE;
        });
    }

    [Fact]
    public void FailuresOfTheGameAreReported()
    {
        using GameRun run = new GameRun(FindServer).WithoutVillage();
        run.RunIntoVillage();
        DravelClient reports = run.Facade.GetManager<RemoteManager>(ManagerName.Remote)!.Reports;
        Assert.Equal(Server.Url, reports.RootUrl);

        // Reports now go to the server that keeps its requests, apart from the traffic of the
        // game.
        reports.RootUrl = oldVersion.Url;
        run.Engine.Log.Failure(new InvalidOperationException("broken"), "A page");
        run.RunUntil(() => oldVersion.Requests.Count > 0);
        // Single also fails when one failure is reported twice.
        JToken report = JObject.Parse(oldVersion.Requests.Single().Body)["data"]!;
        Assert.Equal(reports.Identity.profileId, (string?)report["profileId"]);
        // A name that is missing from the report counts as empty and fails like an empty one.
        Assert.All(["profileId", "deviceId", "gameMainVersion"], name => Assert.NotEmpty((string?)report[name] ?? ""));
    }

    [Fact]
    public void TwentyRoundsLeaveNothingBehind()
    {
        // The bundles are built into the folder that the run treats as shipped. With such a folder
        // GameRun sets KeepsUnused to false, so what a round no longer needs can go.
        BundleBuilder.Build(ContentFolder.OfGame(), Path.Combine(Folder, AssetBundleConst.PreinstallFolder));
        using GameRun run = new(FindServer, Folder);
        run.RunIntoVillage();
        Assert.Null(run.ErrorView);
        // Proves that bundles are in use; otherwise their part of the count would be empty and
        // equal in every round.
        Assert.NotEmpty(run.Engine.Part<AssetManager>().Counts);

        // The very first start also reads the recipes of all art, once.
        string? first = null;
        for (int round = 0; round < 20; round++)
        {
            run.Facade.SendMessageCommand(NotiConst.RESTART_GAME);
            // The session must be gone as soon as the message has been sent, before any frame.
            Assert.Null(run.Facade.GetManager<RemoteManager>(ManagerName.Remote)!.DataContext.SessionId);
            run.Game.Frames(2);
            run.RunIntoVillage();
            string now = Count(run);
            // The first round sets the measure and is compared with itself; the other 19 are
            // compared with it.
            Assert.Equal(first ??= now, now);
        }
    }

    [Fact]
    public void ThePlayersWhoOwnASpeciesAreCounted()
    {
        using GameRun run = new GameRun(FindServer).WithoutVillage();
        run.RunIntoVillage();
        List<NormalBreed> species = DataManager.Breeds.GetBreedsWithConditon<NormalBreed>(static breed => !breed.IsHidenType);
        run.RunUntil(() => DataManager.BreedHoldingRateData!.Exist(species[0].BreedId));
        // Ordered from the fewest stars up, and by quality among equals, so the shares should fall
        // along the array.
        float[] shares = [
            .. species.OrderBy(static b => b.Star).ThenBy(static b => b.StarQuality).Select(static b => DataManager.BreedHoldingRateData!.Get(b.BreedId))];
        Assert.InRange(shares[0], 80, 99);
        // A share may exceed the one before it by up to 3: after 60, 63 passes and 64 fails. The
        // checks on the first and last share make sure that they fall overall.
        Assert.All(shares.Zip(shares.Skip(1)), static pair => Assert.InRange(pair.Second, 0, pair.First + 3));
        Assert.InRange(shares[^1], 0, 10);
    }

    /// <summary>
    /// The cases lie on either side of the limit.
    /// </summary>
    [Theory]
    [InlineData(299, false)]
    [InlineData(302, true)]
    public void WhoStaysAwayLongStartsAnew(double seconds, bool restarts)
    {
        using GameRun run = new GameRun(FindServer).WithoutVillage();
        run.RunIntoVillage();
        run.Game.Platform.Window.IsMinimized = true;
        // One frame passes with the window minimized before the long one, which carries the whole
        // absence in a single step.
        run.Game.Frame();
        run.Game.Frame(seconds);
        run.Game.Platform.Window.IsMinimized = false;
        // Only two frames, so that a restart is still seen in the loading scene.
        run.Game.Frames(2);
        Assert.Equal(restarts ? SceneType.LOADING : SceneType.VILLAGE, run.Scenes.GetCurrentScene());
    }

    /// <summary>The engine's clock stands still while the lid of a laptop is closed. The game starts anew once, not again and again.</summary>
    [Theory]
    [InlineData(299, false)]
    [InlineData(302, true)]
    public void WhoLetsTheComputerSleepForLongStartsAnew(int seconds, bool restarts)
    {
        using GameRun run = new GameRun(FindServer).WithoutVillage();
        run.RunIntoVillage();
        run.Game.Platform.Clock.Jump(TimeSpan.FromSeconds(seconds));
        Assert.Equal(restarts, StartsAnew());

        // Leads back from a restart, or returns at once if there was none. The next look must find
        // no loading, since one sleep may count only once.
        run.RunIntoVillage();
        Assert.False(StartsAnew());

        bool StartsAnew()
        {
            bool hasLoaded = false;
            for (int frame = 0; frame < 45; frame++)
            {
                run.Frame();
                // Once seen, loading is remembered, even if the village is back before the 45
                // frames are over.
                hasLoaded |= run.Scenes.GetCurrentScene() == SceneType.LOADING;
            }

            return hasLoaded;
        }
    }

    [Fact]
    public void ARestartInTheMiddleOfAChangeOfScenesWins()
    {
        using GameRun run = new GameRun(FindServer).WithoutVillage();
        run.RunIntoVillage();
        // The player is already in the village, hence the force. No frame passes before the
        // restart is sent, so it falls into the unfinished change.
        run.Scenes.SwitchToScene(SceneType.VILLAGE, force: true);
        run.Facade.SendMessageCommand(NotiConst.RESTART_GAME);
        run.Game.Frames(3);
        Assert.Equal("Loading", run.Engine.Scenes.Current);
        run.RunIntoVillage();
        Assert.Null(run.ErrorView);
        // A change of scenes that was cut off must not leave the game's time slowed or stopped.
        Assert.Equal(1, run.Engine.Time.Scale);
    }

    /// <summary>The village steps in the pace of its frames; a battle counts on the usual step from its first hook on.</summary>
    [Fact]
    public void TheVillageGivesTheFixedStepBackBeforeTheNextSceneBegins()
    {
        using GameRun run = new(FindServer);
        // Read before the first frame, while the village has not yet set its own step.
        float usual = run.Engine.Time.FixedStep;
        // Lets the scene text below name StepWitness, which lives in the test assembly.
        run.Engine.Assets.Types.Add(typeof(StepWitness).Assembly);
        run.Files["scenes/Battle.vantor"] = "objects: [ { name: Battle, scripts: { StepWitness: } } ]";
        run.RunIntoVillage();
        // If the village did not change the step, the last check would prove nothing.
        Assert.NotEqual(usual, run.Engine.Time.FixedStep);
        run.Engine.Scenes.Load("scenes/Battle");
        run.Game.Frame();
        Assert.Equal(usual, run.Find<StepWitness>()!.StepAtFirst);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void OnlyADevelopmentBuildWipesItsPlayer(bool isForDevelopers)
    {
        using GameRun run = new GameRun(FindServer).WithoutVillage();
        // Switches the wipe on in a copy of the loading scene, by putting a field in front of the
        // StartScene entry. Both cases get it; only ClientDebugOn differs.
        run.Files[SceneSwitchManager.LoadingScene] = new TextAsset(run.Engine.Assets.Read(SceneSwitchManager.LoadingScene)!).Text
            .Replace("StartScene:", "resetProfile: true, StartScene:", StringComparison.Ordinal);
        run.Files[AppConfig.ConfigPath] = $$"""{ "MainVersion": "1.0", "BuildID": "1", "ClientDebugOn": {{(isForDevelopers ? "true" : "false")}} }""";
        run.Engine.Preferences.SetInt("Remembered", 1);
        // A wipe ends with the app asking to quit and not in the village, so either end stops the
        // wait.
        run.RunUntil(() => run.Engine.App.QuitRequested || run.Scenes.GetCurrentScene() == SceneType.VILLAGE);
        Assert.Equal((isForDevelopers, !isForDevelopers), (run.Engine.App.QuitRequested, run.Engine.Preferences.Has("Remembered")));
    }

    [Fact]
    public void ASlowUpdateIsToldUntilThePlayerHasReadIt()
    {
        using GameRun run = new GameRun(FindServer).WithoutVillage();
        Patch patch = new(static () => true) { IsLasting = true };
        run.Engine.Part<AppConfig>().HotUpdate = patch;
        run.RunUntil(() => run.Find<HotfixLoadingPage>()?.m_HotfixDownloadSlow.Active == true);
        HotfixLoadingPage page = run.Find<HotfixLoadingPage>()!;
        page.m_OkButton.Click();
        // The speed is still low, yet the notice stays away once it has been confirmed.
        run.Game.Run(1);
        Assert.False(page.m_HotfixDownloadSlow.Active);

        // A fast second makes the game forget the confirmation, so the next slow one shows the
        // notice again.
        patch.Speed = 90_000;
        run.Game.Run(1);
        patch.Speed = 900;
        run.Game.Run(1);
        Assert.True(page.m_HotfixDownloadSlow.Active);
        // The state now falls back to the end that StartPatch has set, and the start can go on.
        patch.IsLasting = false;
        run.RunIntoVillage();
    }

    [Fact]
    public void WithoutAServerThePlayerComesOutOfFiles()
    {
        using GameRun first = NewRun();
        first.RunIntoVillage();
        DataManager.PlayerStatus!.MountainId = 7;
        DataManager.AvatarData!.UnlockFrame(3);
        // DataManager is static and takes no run, so the records are read before the second game
        // is made.
        Dictionary<string, GameData> records = DataManager.PlayerData!.SaveToPlayerProfileDTO().gameDataList;

        using GameRun second = NewRun();
        // Each record becomes a file of its own, named after its key, before the second game runs
        // its first frame.
        string saved = Directory.CreateDirectory(Path.Combine(second.Engine.Platform.Directories.Persistent, "SavedData")).FullName;
        foreach ((string key, GameData record) in records)
        {
            SerializableDataLibrary.Instance.SerializeToJsonString(record, out string? text);
            File.WriteAllText(Path.Combine(saved, key + ".json"), text);
        }

        second.RunIntoVillage();
        Assert.Null(second.ErrorView);
        Assert.Equal(7, DataManager.PlayerStatus!.MountainId);
        Assert.True(DataManager.AvatarData!.OwnFrame(3));
        Assert.Single(((StandInMarketing)second.Engine.Part<PluginManager>().Attribution).Calls, "af_app_launch");

        static GameRun NewRun()
        {
            // A look for servers would throw and bring up the error view, which the test would
            // notice.
            GameRun run = new GameRun(static () => throw new IOException("Nobody may ask.")).WithoutVillage();
            run.Engine.Part<AppConfig>().Offline = true;
            return run;
        }
    }

    [Theory]
    [InlineData("  Nori ", "Nori")]
    [InlineData("   ", null)]
    public void APlayerKeepsTheNameThatWasChosen(string written, string? expected)
    {
        using GameRun run = new GameRun(FindServer).WithoutVillage();
        run.RunIntoVillage();
        string given = DataManager.ProfileName!;
        CouroutineTask choice = new();
        // The empty village has nothing that sets up the pages, so the test adds it.
        new SceneObject("Pages").AddScript<PageSetUp>().InitPageManager();
        run.Facade.GetManager<PageManager>(ManagerName.PageManager)!.PopUpPage(PageEnum.APP_SET_PROFILE_NAME, arg: choice);
        run.Game.Run(1);
        SetProfileName page = run.Find<SetProfileName>()!;
        page.iInputArea.Text = written;
        page.bConfirm.Click();
        Assert.True(choice.Success);
        string chosen = DataManager.ProfileName!;
        // For a blank name this compares the name with itself; then only the next line counts,
        // which asks for some name other than the given one.
        Assert.Equal(expected ?? chosen, chosen);
        Assert.NotEqual(given, chosen);

        run.Game.Run(3);
        run.Facade.SendMessageCommand(NotiConst.RESTART_GAME);
        run.Game.Frames(2);
        run.RunIntoVillage();
        Assert.Equal(chosen, DataManager.ProfileName);
    }

    [Fact]
    public void TheServerHearsOnceWhatServicesFindOutAfterTheLogin()
    {
        using GameRun run = new GameRun(FindServer).WithoutVillage();
        PluginManager plugins = run.Engine.Part<PluginManager>();
        // Known before the login, so it must not turn up among the actions sent afterwards.
        plugins.ConversionData = "known before";
        run.RunIntoVillage();
        List<string?> sent = [];
        RemoteServiceActionWorker worker = run.Facade.GetManager<RemoteManager>(ManagerName.Remote)!.RemoteService.ActionWorker;
        // Each answer becomes its error code, a space and the data, if the action is one of the
        // two kinds.
        worker.NetActionLog += answer => sent.Add($"{answer.ErrorCode} {answer.SendAction.Action switch
        {
            UpdateGroupCDataAction attribution => attribution.Data,
            UpdateGroupFDataAction link => link.Data,
            _ => null,
        }}");
        run.Game.Run(2);
        plugins.ConversionData = "friend";
        plugins.DeferredDeepLinkData = "reef://gift";
        run.RunUntil(() => sent.Contains("0 reef://gift"));
        // Time in which a second sending of the same data would show.
        run.Game.Run(3);
        // Other actions that succeed leave just "0 ", two characters, and are dropped. One that
        // fails with a longer code stays and breaks the comparison.
        Assert.Equal(["0 friend", "0 reef://gift"], sent.Where(static s => s!.Length > 2));
    }

    /// <summary>What there is, once every timer of the village has had its first turn.</summary>
    private static string Count(GameRun run)
    {
        run.Game.Frames(100);
        List<SceneObject> roots = [.. run.Engine.Objects.Roots];
        List<Script> scripts = [.. roots.SelectMany(static r => r.GetScriptsInTree<Script>(includeInactive: true))];
        // As text, a difference shows at once what was left behind. The bundles are sorted, so
        // their order cannot cause one.
        return $"""
            {roots.Count} roots, {scripts.Count} scripts, {scripts.OfType<Manager>().Count()} managers,
            {run.Facade.Controller.ViewCount} views, {run.Game.Platform.Sound.Voices.Count} sounds,
            bundles: {string.Join(", ", run.Engine.Part<AssetManager>().Counts.OrderBy(static c => c.Key))}
            """;
    }

    private sealed class PageSetUp : UIPageInit;

    /// <summary>
    /// An update steered by the test: it loads nothing, and its state follows from IsLasting and
    /// the last StartPatch.
    /// </summary>
    private sealed class Patch(Func<bool> isCured) : IHotUpdate
    {
        private HotfixState end;

        public bool IsLasting { get; set; }

        public float Speed { get; set; } = 900;

        /// <summary>
        /// While IsLasting is set it hides the end, even one that has already been reached.
        /// </summary>
        public HotfixState State => IsLasting ? HotfixState.DownloadOtherBundle : end;

        public string? PatchVersion => null;

        public string? GameBuildVersion { get; set; }

        public float GetDownloadProgress() => 0;

        public float GetCurrentSpeed() => Speed;

        public void SetupPatchParameters(IEnumerable<string?> urls, string? targetPatchId, string? targetPatchSignature)
        {
        }

        /// <summary>
        /// Asks isCured at every start, so the same patch can fail first and succeed at the next
        /// try.
        /// </summary>
        public void StartPatch() => end = isCured() ? HotfixState.Finish : HotfixState.Error;
    }
}

/// <summary>Keeps the fixed step that it was created under.</summary>
public sealed class StepWitness : Script
{
    public float StepAtFirst { get; private set; }

    /// <summary>
    /// Taken in the creation hook, since a later reading would miss a step that was given back too
    /// late.
    /// </summary>
    protected override void OnCreated() => StepAtFirst = Engine.Time.FixedStep;
}
