/*
 * Checks when bundles that the installed game lacks are fetched, who has to wait for them, and
 * when the player is asked or told of trouble. NewRun gives a whole game whose bundles lie only on
 * a local file server; WithList gives a bare headless game with just a download list, for tests of
 * single parts. Troubles queued with files.Prepare are used up by the requests in order, so they
 * must be queued before the request they are meant for.
 */
using System.IO.Compression;
using System.IO.Hashing;
using Newtonsoft.Json;
using Vantor;
using ZOLT.GameAction.Tutorial;
using ZOLT.OTA;
using static ZOLT.Client.Tests.Downloads.UnreliableFiles;

namespace ZOLT.Client.Tests.Downloads;

public sealed class BackgroundDownloadTests : ServedTest
{
    private readonly UnreliableFiles files = new();

    /// <summary>
    /// The file server stops before the base class takes down what it holds.
    /// </summary>
    public override async Task DisposeAsync()
    {
        files.Dispose();
        await base.DisposeAsync();
    }

    /// <summary>
    /// A player who has come so far that they need the second group waits for it. On a mobile network they are asked first.
    /// </summary>
    [Fact]
    public void AStartHoldsUntilWhatThePlayerNeedsIsHere()
    {
        using GameRun run = NewRun(("near", 0), ("far", 1), ("later", 2));
        NetworkState network = run.Engine.Part<NetworkState>();
        network.Simulated = NetworkReachability.ReachableViaCarrierDataNetwork;
        // With 0 here, a mobile network may not be used until the player agrees, so the village
        // opens with no request made and "near" still missing.
        run.Engine.Part<BackgroundDownloadManager>().EnableCarrierDataNetworkDownloading = 0;
        run.RunIntoVillage();
        Assert.Empty(files.Requests);
        Assert.Null(Word("near"));

        // The stage decides whether a start waits. At the first start the village opened without
        // any bundle; after this the restart stops at the blocker until both "near" and "far" are
        // here.
        run.Facade.GameActions.RunAction(new SetPlayerOTAStageAction { stage = 1 });
        run.Game.Run(2);
        run.Facade.SendMessageCommand(NotiConst.RESTART_GAME);
        run.RunUntil(() => run.Find<DownloadWarningView>() is not null);
        run.Game.Run(1);
        Assert.NotNull(run.Find<DownloadBlockerView>());
        Assert.Empty(files.Requests);

        // Queued only now, so the first two requests after the player's yes meet them: one breaks
        // off, one brings wrong bytes. Neither may end in an error view.
        files.Prepare(Trouble.Cut, Trouble.Corrupt);
        ((Button)run.Find<DownloadWarningView>()!.m_Yes).Click();
        run.RunIntoVillage();
        Assert.Null(run.ErrorView);
        Assert.Null(run.Find<DownloadBlockerView>());
        Assert.Equal(("near", "far"), (Word("near"), Word("far")));
        // "later" belongs to checkpoint 2, which stage 1 does not wait for, so its end is awaited
        // separately after the village has opened.
        run.RunUntil(() => run.Engine.Part<BackgroundDownloadManager>().IsFinished);
        Assert.Equal("later", Word("later"));

        // A further restart must find everything on disk and add no request.
        int requests = files.Requests.Count;
        run.Facade.SendMessageCommand(NotiConst.RESTART_GAME);
        run.RunIntoVillage();
        Assert.Equal(requests, files.Requests.Count);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoeverWantsSomethingThatIsOnItsWayGetsItWhenItIsHere(bool inAPack)
    {
        using GameRun run = NewRun(("near", 0));
        // In this case the list names only the archive, so "near.b" can reach the game only by
        // being unpacked from it.
        if (inAPack)
        {
            using MemoryStream pack = new();
            // The archive writes its directory when it is disposed, so this block must end before
            // the bytes are taken. leaveOpen keeps the memory stream usable after that.
            using (ZipArchive archive = new(pack, ZipArchiveMode.Create, leaveOpen: true))
            using (Stream entry = archive.CreateEntry("near.b").Open())
            {
                entry.Write(files.Files["/Android/near.b"]);
            }

            files.Files["/Android/packs/all.zip"] = pack.ToArray();
            run.Files[BackgroundDownloadHelper.DownloadListPath] = JsonConvert.SerializeObject(
                new BackgroundDownloadList([new("packs/all.zip", null, pack.Length, 0)]));
        }

        // Two failed attempts keep the bundle on its way, so that the load below is asked for
        // before it has arrived.
        files.Prepare(Trouble.ServerError, Trouble.ServerError);
        run.RunIntoVillage();
        List<string?> arrived = [];
        run.Engine.Work.Post(() => ResourceManager.LoadResourceAsync<TextAsset>("near/Word.json", word => arrived.Add(word?.Text)));
        run.RunUntil(() => arrived.Count > 0);
        // One element means that the callback ran once, and with the text; an early answer without
        // the bundle would have put null here.
        Assert.Equal(["near"], arrived);
    }

    [Fact]
    public void TheWatchAsksWhenAMobileNetworkBeginsAndTakesTheQuestionBack()
    {
        using GameRun run = NewRun(("near", 0));
        // Fifty failures keep the download unfinished for the whole loop, since a finished one
        // would leave nothing to ask about.
        files.Prepare([.. Enumerable.Repeat(Trouble.ServerError, 50)]);
        run.ReplaceVillage("objects: [ { name: Pages, scripts: { ScenePages: } } ]");
        run.RunIntoVillage();
        // The watch is a routine that the test starts itself, on the village scene that it has
        // just replaced.
        run.Scenes.StartRoutine(run.Engine.Part<BackgroundDownloadControl>().Detect4GNetwork().GetEnumerator());
        // Each kind of network gets two seconds. The question must be there for the mobile one
        // alone, so a question left over from that pass fails the next one.
        foreach (NetworkReachability network in Enum.GetValues<NetworkReachability>())
        {
            run.Engine.Part<NetworkState>().Simulated = network;
            run.Game.Run(2);
            Assert.Equal(network == NetworkReachability.ReachableViaCarrierDataNetwork, run.Find<DownloadWarningView>() is not null);
        }
    }

    [Fact]
    public void APlayerCanBeAskedOnAnyNetworkAndCanWaitForAllOfTheDownload()
    {
        using GameRun run = NewRun(("near", 0), ("later", 2));
        // Eight failures leave time to ask twice and to see the blocker before the download can
        // finish.
        files.Prepare([.. Enumerable.Repeat(Trouble.ServerError, 8)]);
        run.ReplaceVillage("objects: [ { name: Pages, scripts: { ScenePages: } } ]");
        run.RunIntoVillage();
        BackgroundDownloadManager download = run.Engine.Part<BackgroundDownloadManager>();
        BackgroundDownloadControl control = run.Engine.Part<BackgroundDownloadControl>();
        control.AskForConfirmation();
        // The view can be found before it is running, so the click waits for IsRunning and two
        // more frames.
        run.RunUntil(() => run.Find<DownloadWarningView>() is { IsRunning: true });
        run.Game.Frames(2);
        run.Find<DownloadWarningView>()!.m_Yes.Click();
        run.RunUntil(() => run.Find<DownloadWarningView>() is null);
        // The player has said yes, so asking again must bring up no second question.
        control.AskForConfirmation();
        run.Game.Run(1);
        Assert.Null(run.Find<DownloadWarningView>());

        // Here the blocker stays until the whole list is done, checkpoint 2 included: it is up
        // while IsFinished is false and gone only once it is true.
        control.CompleteDownloadAndRelaunch();
        run.RunUntil(() => run.Find<DownloadBlockerView>() is not null);
        Assert.False(download.IsFinished);
        run.RunUntil(() => run.Find<DownloadBlockerView>() is null);
        Assert.True(download.IsFinished);
        Assert.Equal("later", Word("later"));
    }

    [Fact]
    public void BundlesOfEarlierBuildsGoEvenIfNothingIsDownloaded()
    {
        using HeadlessGame game = WithList(new AssetBundleDownloadInfo("kept/a.b", null, 1, 0));
        string folder = game.Engine.Part<BackgroundDownloadHelper>().DownloadBundleDirectory;
        // Only "kept/a.b" is in the list. Its half-fetched part stays, so that it can be
        // continued; "kept/b.b" goes, and "old" goes with the only file in it.
        Array.ForEach(["kept/a.b", "kept/a.b.part", "kept/b.b", "old/c.b.part"], name => FileManager.CreateFile(Path.Combine(folder, name)));
        // Asking for the manager is enough to clear the folder; no download is started.
        game.Engine.Part<BackgroundDownloadManager>();
        Assert.Equal(
            ["kept", "kept/a.b", "kept/a.b.part"],
            Directory.GetFileSystemEntries(folder, "*", SearchOption.AllDirectories).Select(file => Utility.GetRelativePath(file, folder)).Order());
    }

    [Fact]
    public void AListWithANamelessBundleIsReportedAndNothingIsDownloaded()
    {
        using HeadlessGame game = new();
        game.Engine.Assets.AddSource(new MemoryContent
        {
            [BackgroundDownloadHelper.DownloadListPath] = """{ "List": [ { "BundleName": "a.b" }, { "Size": 1 } ] }""",
        });
        // The second entry has no name, and that spoils the whole list: the good "a.b" is not
        // returned either.
        Assert.Empty(game.Engine.Part<BackgroundDownloadHelper>().GetDownloadList());
        Assert.Contains(game.Entries, static entry => entry.Message.Contains("Download list is not valid"));
    }

    [Fact]
    public void WithDownloadsSwitchedOffABundleThatADeveloperHasPutThereCounts()
    {
        using HeadlessGame game = WithList(new AssetBundleDownloadInfo("a.b", null, 1, 0));
        BackgroundDownloadHelper bundles = game.Engine.Part<BackgroundDownloadHelper>();
        FileManager.CreateFile(Path.Combine(bundles.DownloadBundleDirectory, "a.b"));
        // The file lies in the right folder and is in the list, but nothing has downloaded it, so
        // it does not count. The marker file changes that at once, for the same helper.
        Assert.Null(bundles.FindBundle("a.b"));
        FileManager.CreateFile(Path.Combine(game.Platform.Directories.Persistent, "_nodownload"));
        Assert.NotNull(bundles.FindBundle("a.b"));
    }

    /// <summary>After a large file has come at once, a small one is only half here in eleven seconds.</summary>
    [Fact]
    public void AConnectionFarSlowerThanTheOthersIsBegunAnew()
    {
        (files.Files["/slow.b"], files.Files["/fast.b"]) = (new byte[2000], new byte[900_000]);
        using HeadlessGame game = WithList(new AssetBundleDownloadInfo("slow.b", null, 2000, 0));
        DownloadManager downloads = game.Engine.Part<DownloadManager>();
        BackgroundDownloadManager manager = game.Engine.Part<BackgroundDownloadManager>();
        manager.RootUrl = files.Url;
        downloads.CreateDownloadRequest(new DownloadFileData($"{files.Url}/fast.b", "fast", "fast.b", null));
        game.Frames(2);
        // Queued after "fast.b" has been started, so that "slow.b" is the one that falls silent
        // halfway, at 1000 of its 2000 bytes.
        files.Prepare(Trouble.Silent);
        manager.StartDownload();
        game.Engine.Step();
        // Bytes arrive in real time while the game's clock stands still: 900,000 of the fast file
        // and 1,000 of the slow one make 901,000.
        Assert.True(SpinWait.SpinUntil(() => downloads.DownloadedBytes == 901_000, TimeSpan.FromSeconds(20)));
        // To the game eleven seconds have now passed with only 1000 bytes of "slow.b", far below
        // the speed of the first file.
        game.Platform.Clock.Advance(11);
        game.Engine.Step();
        game.Run(0.3);

        // The spelling is that of the log message and must match it.
        Assert.Contains(game.Entries, static e => e.Message.Contains("downloding slow") && e.Message.EndsWith("slow.b, currrentsize = 1000"));
        // The first request, for "fast.b", is skipped. The new connection goes on from byte 1000
        // and does not fetch the first half again.
        Assert.Equal([("/slow.b", 0), ("/slow.b", 1000)], files.Requests.Skip(1));
        Assert.True(manager.IsFinished);
    }

    /// <summary>A line that breaks all the time but brings something with each attempt is no reason to wait long or to worry the player.</summary>
    [Theory]
    [InlineData(Trouble.Cut, 8, false)]
    [InlineData(Trouble.ServerError, 3, true)]
    public void OnlyAttemptsThatBringNothingAreTrouble(Trouble trouble, int times, bool isTold)
    {
        files.Files["/reef.b"] = new byte[100_000];
        // Each cut lets half of the remaining bytes through, so even after eight of them some 390
        // of the 100,000 are left and every attempt has brought something. A server error brings
        // nothing.
        files.Prepare([.. Enumerable.Repeat(trouble, times)]);
        using HeadlessGame game = WithList(new AssetBundleDownloadInfo("reef.b", null, 100_000, 0));
        BackgroundDownloadManager manager = game.Engine.Part<BackgroundDownloadManager>();
        manager.RootUrl = files.Url;
        manager.StartDownload();
        bool wasTold = false;
        // Trouble can be cleared again before the end, so it is looked at before each frame and
        // remembered. The limit is ten seconds of game time.
        for (double begin = game.Engine.Time.RealNow; !manager.IsFinished; game.Frame())
        {
            wasTold |= manager.Trouble.Length > 0;
            Assert.True(game.Engine.Time.RealNow < begin + 10, "The file waits too long for its next attempt.");
        }

        // Each trouble costs one request and the last one succeeds: eight cuts make nine requests
        // without a word to the player, three server errors make four and are told.
        Assert.Equal((times + 1, isTold), (files.Requests.Count, wasTold));
    }

    /// <summary>
    /// The configuration names no address for downloads, so tests that fetch something must set
    /// RootUrl first. The caller disposes the game.
    /// </summary>
    private static HeadlessGame WithList(params AssetBundleDownloadInfo[] list)
    {
        HeadlessGame game = new();
        game.Engine.Assets.AddSource(new MemoryContent
        {
            [AppConfig.ConfigPath] = """{ "MainVersion": "1.0", "BuildID": "1" }""",
            [BackgroundDownloadHelper.DownloadListPath] = JsonConvert.SerializeObject(new BackgroundDownloadList(list)),
        });
        return game;
    }

    /// <summary>
    /// Each bundle holds its own name as its text, so a mix-up of bundles would show. Null means
    /// that the bundle is not here.
    /// </summary>
    private static string? Word(string bundle) => ResourceManager.LoadResource<TextAsset>($"{bundle}/Word.json")?.Text;

    /// <summary>A game that lacks some bundles, one a name.</summary>
    private GameRun NewRun(params (string Name, int Checkpoint)[] bundles)
    {
        // Real bundles are built into the install folder, then each is moved to the file server.
        // The game therefore lacks them, while the list tells their true size and checksum.
        MemoryContent content = new();
        foreach ((string name, _) in bundles)
        {
            content[$"{name}/Word.json"] = name;
        }

        string preinstalled = Path.Combine(Folder, AssetBundleConst.PreinstallFolder);
        BundleBuilder.Build(content, preinstalled);
        List<AssetBundleDownloadInfo> list = [];
        foreach ((string name, int checkpoint) in bundles)
        {
            byte[] bundle = File.ReadAllBytes(Path.Combine(preinstalled, $"{name}.b"));
            File.Delete(Path.Combine(preinstalled, $"{name}.b"));
            files.Files[$"/Android/{name}.b"] = bundle;
            // The checksum is written as eight lower-case hex digits with leading zeros: 0x1a2b
            // becomes "00001a2b".
            list.Add(new AssetBundleDownloadInfo($"{name}.b", $"{Crc32.HashToUInt32(bundle):x8}", bundle.Length, checkpoint));
        }

        // A redirection would name another place for the bundles.
        GameRun run = new GameRun(() => FindServer() with { RedirectionAddress = null }, Folder).WithoutVillage();
        run.Files[BackgroundDownloadHelper.DownloadListPath] = JsonConvert.SerializeObject(new BackgroundDownloadList([.. list]));
        // The address is the server's root, while the files lie under "/Android": the game adds
        // that folder itself.
        run.Files[AppConfig.ConfigPath] =
            $$"""{ "MainVersion": "1.0", "BuildID": "1", "ClientDebugOn": true, "EnableDownloadFromCDN": true, "CDNAddress": "{{files.Url}}/" }""";
        return run;
    }
}
