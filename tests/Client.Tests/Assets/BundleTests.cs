/*
 * Writes real bundles into a temporary folder and runs headless games on them, to check which
 * bundles a load opens and when they close again. NewGame builds a handful of small assets,
 * NewShippedGame the whole content of the game. Loading an asset also opens the bundles it refers
 * to, and Counts writes the open ones with their number of holders as text that tests compare.
 * Bundles have to be built before the game reads its table of them.
 */
using Vantor;
using ZOLT.OTA;

namespace ZOLT.Client.Tests.Assets;

public sealed class BundleTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each test, so the folder and the content are never shared,
    /// and a test may add assets before it calls NewGame.
    /// </summary>
    private readonly string folder = Directory.CreateTempSubdirectory("bundles").FullName;
    /// <summary>
    /// Houses/Hut refers to a lamp, so houses.b needs lamps.b, and Huts/Hut in turn needs the
    /// house. Words.txt lies beside the first hut but refers to nothing.
    /// </summary>
    private readonly MemoryContent content = new()
    {
        ["Houses/Hut.prefab"] = "name: Hut\nchildren:\n  - template: Lamps/Oil",
        ["Houses/Words.txt"] = "built in",
        ["Huts/Hut.prefab"] = "children: [ { template: Houses/Hut } ]",
        ["Lamps/Oil.prefab"] = "name: Oil",
        ["Lamps/Gas.prefab"] = "name: Gas",
    };

    /// <summary>
    /// Runs after the test's using variables are disposed, so the games have let go of their files
    /// by then.
    /// </summary>
    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void AssetsOpenTheBundlesTheyNeedAndGiveThemBack()
    {
        using HeadlessPlatform platform = new() { Directories = new GameDirectories(folder, folder, folder) };
        using HeadlessGame game = NewGame(platform, withContent: false);

        Template hut = ResourceManager.LoadResource<Template>("Assets/BundleAssets/Houses/Hut.prefab")!;
        Assert.Equal("Oil", hut.Copy().Children.Single().Name);
        ResourceManager.LoadResource<Template>("Houses/Hut.prefab");
        ResourceManager.LoadResource<Template>("Lamps/Gas.prefab");
        // The hut was loaded twice under two spellings, yet houses.b counts 1. The 2 of lamps.b
        // are the hut's need and the gas lamp.
        Assert.Equal("houses.b 1, lamps.b 2", Counts(game));
        Asset2BundlesManifestManager table = game.Engine.Part<Asset2BundlesManifestManager>();
        // An empty array means a bundle that needs no other, null one that isn't in the table.
        Assert.Equal((1, 0, null), (table.GetParents("houses.b")!.Length, table.GetParents("lamps.b")!.Length, table.GetParents("none.b")));

        ResourceManager.UnloadResource("Houses/Hut.prefab");
        // Given back as often as it was loaded. Closing houses.b also drops its hold on lamps.b,
        // which leaves the gas lamp's.
        ResourceManager.UnloadResource("Houses/Hut.prefab");
        Assert.Equal("lamps.b 1", Counts(game));
        // A failed load gives null and must not leave a hold behind, or the count below would not
        // become empty.
        Assert.Null(ResourceManager.LoadResource<Template>("Lamps/None.prefab"));
        ResourceManager.UnloadResource("Lamps/Gas.prefab");
        Assert.Equal("", Counts(game));
    }

    [Fact]
    public void APatchedBundleComesFirstAndAMissingOneLeavesWhatIsBuiltIn()
    {
        using HeadlessPlatform platform = new() { Directories = new GameDirectories(folder, folder, folder) };
        using HeadlessGame game = NewGame(platform, withContent: true);
        Patch patch = new(game.Engine);
        game.Engine.Part<AssetManager>().HotFix = patch;
        Assert.Equal("built in", Words());
        Assert.Equal("Oil", LampOfTheHut());

        patch.IsThere = true;
        // The table is read again after each change to the patch or the files, so that the next
        // load finds its source anew.
        game.Engine.Part<Asset2BundlesManifestManager>().ReloadFile();
        Assert.Equal("patched", Words());
        Assert.Equal("Candle", LampOfTheHut());

        patch.IsThere = false;
        // With neither the patch nor the installed bundle, only the content added to the game
        // directly is left to answer.
        File.Delete(Path.Combine(folder, "preinstall", "houses.b"));
        game.Engine.Part<Asset2BundlesManifestManager>().ReloadFile();
        Assert.Equal("built in", Words());
        Assert.Equal("Oil", LampOfTheHut());

        // The hut is not patched, holds a copy of what is, and is asked of the engine.
        string LampOfTheHut() => game.Engine.Assets.Load<Template>("Huts/Hut")!.Copy().Children.Single().Children.Single().Name;

        static string? Words() => ResourceManager.LoadResource<TextAsset>("Houses/Words.txt")?.Text;
    }

    [Fact]
    public void ProxiesFindTheMembersOfTheirFamilies()
    {
        using HeadlessPlatform platform = new() { Directories = new GameDirectories(folder, folder, folder) };
        using HeadlessGame game = NewGame(platform, withContent: false);
        // The prefix and the member fill the placeholder: "O" and "il" give Lamps/Oil.prefab. "wl"
        // leads to an asset that doesn't exist, which gives null without an error in the log.
        ComplexAssetBundleProxy lamps = new() { asset = "Lamps/{0}.prefab", prefix = "O" };
        SharkStarAssetBundleProxy stars = new() { asset = "star-{0}" };

        Assert.Equal("Oil", lamps.GetResource<Template>("il")?.Name);
        Assert.Null(lamps.GetResource<Template>("wl"));
        Assert.DoesNotContain(game.Entries, static e => e.Level >= LogLevel.Error);
        // Only whole hundreds count: 250 lights 2 stars, 99 none. The second argument is the
        // quality, and 4 is out of its range.
        Assert.Equal(new StarSprite("star-Silver", 2, 3), stars.Get(3, 2, 250));
        Assert.Equal(0, stars.Get(3, 1, 99).Lit);
        Assert.Contains("Not support quality:4", Assert.Throws<ArgumentOutOfRangeException>(() => stars.Get(3, 4, 1)).Message);
    }

    [Theory]
    [InlineData("Lamps/Oil", false)]
    [InlineData("Lamps/Oil", true)]
    [InlineData("Lamps/Oil.prefab", true)]
    [InlineData("Assets/BundleAssets/Lamps//Oil", false)]
    public void EveryWayToAnAssetLeadsThroughItsBundle(string path, bool asksTheEngine)
    {
        using HeadlessPlatform platform = new() { Directories = new GameDirectories(folder, folder, folder) };
        using HeadlessGame game = NewGame(platform, withContent: false);
        AssetManager manager = game.Engine.Part<AssetManager>();
        List<string> asked = [];
        manager.RecordAssetUsage = asked.Add;

        Assert.Equal("Oil", (asksTheEngine ? game.Engine.Assets.Load<Template>(path) : ResourceManager.LoadResource<Template>(path))?.Name);
        // Whichever spelling was used, the usage is recorded once, in the short form with its
        // extension. A second entry would mean that the asset had been loaded by two ways.
        Assert.Equal(["Lamps/Oil.prefab"], asked);
        Assert.Equal("lamps.b 1", Counts(game));
        ResourceManager.UnloadResource("Lamps/Oil");
        Assert.Equal("", Counts(game));
        Assert.True(game.Engine.Assets.Exists("Huts/Hut"));
    }

    [Fact]
    public void TwoLoadsAcrossFramesShareTheirBundlesAndAThrowingCallerStopsNobody()
    {
        using HeadlessPlatform platform = new() { Directories = new GameDirectories(folder, folder, folder) };
        using HeadlessGame game = NewGame(platform, withContent: false);
        List<Template?> arrived = [];
        // This caller throws when its asset arrives; the two loads after it still have to be
        // delivered.
        ResourceManager.LoadResourceAsync<Template>("Lamps/Oil", static _ => throw new InvalidOperationException());
        ResourceManager.LoadResourceAsync<Template>("Lamps\\Gas", arrived.Add);
        ResourceManager.LoadResourceAsync<Template>("Houses/Hut", arrived.Add);
        Assert.Empty(arrived);
        game.Frames(8);
        Assert.Equal(["Gas", "Hut"], arrived.Select(static t => t?.Name));
        // The oil lamp, the gas lamp and the hut's need make 3. The load whose caller threw keeps
        // its hold too.
        Assert.Equal("houses.b 1, lamps.b 3", Counts(game));

        // The list names what stays open: houses.b closes, and lamps.b falls from 3 to 1.
        game.Engine.Part<AssetManager>().UnloadAllBundles(["lamps.b"]);
        Assert.Equal("lamps.b 1", Counts(game));
    }

    [Fact]
    public void TheLastCopyOfATemplateGivesItsBundlesBack()
    {
        // Added before NewGame, which builds the bundles from the content as it is at that moment.
        content["Boats/Raft.prefab"] = "scripts: { RootAssetReferenceCount: { rootPrefabPath: Boats/Raft.prefab } }";
        using HeadlessPlatform platform = new() { Directories = new GameDirectories(folder, folder, folder) };
        using HeadlessGame game = NewGame(platform, withContent: false);
        // The raft names a script of this assembly, which has to be known before the template is
        // loaded.
        game.Engine.Assets.Types.Add(typeof(AssetManager).Assembly);
        Template raft = ResourceManager.LoadResource<Template>("Boats/Raft")!;
        // Both copies are made while the array is built, before the loop destroys the first. So
        // one copy still holds the bundle in the first round, and none does after the second.
        foreach ((SceneObject copy, string left) in new[] { (raft.Copy(), "boats.b 1"), (raft.Copy(), "") })
        {
            copy.Destroy();
            game.Frame();
            Assert.Equal(left, Counts(game));
        }

        Assert.Contains("Assets/BundleAssets/Boats/Raft.prefab", AssetBundleHelper.ReadRootAssetGuid().Values);
    }

    [Fact]
    public void TheMainManifestKnowsNeedsByWholeBundles()
    {
        using HeadlessPlatform platform = new() { Directories = new GameDirectories(folder, folder, folder) };
        using HeadlessGame game = NewGame(platform, withContent: false);
        game.Engine.Part<AssetManager>().VantorManifestLoading = true;
        ResourceManager.LoadResource<TextAsset>("Houses/Words.txt");
        // The text refers to nothing, but the hut in the same bundle needs a lamp, and here the
        // needs of the whole bundle count.
        Assert.Equal("houses.b 1, lamps.b 1", Counts(game));
        ResourceManager.UnloadResource("Houses/Words.txt");
        Assert.Equal("", Counts(game));
    }

    [Fact]
    public void AllOfTheGamesContentLoadsFromItsBundlesAlone()
    {
        using HeadlessPlatform platform = new() { Directories = new GameDirectories(folder, folder, folder) };
        using HeadlessGame game = NewShippedGame(platform);
        Assert.Empty(ContentCheck.Run(game.Engine.Assets));
        Assert.DoesNotContain(game.Entries, static e => e.Level >= LogLevel.Warning);
    }

    /// <summary>The way from one battle to the next need not lead through the village, where all bundles close.</summary>
    [Fact]
    public void TheDisplayOfABattleThatIsOverGivesItsBundlesBack()
    {
        using HeadlessPlatform platform = new() { Directories = new GameDirectories(folder, folder, folder) };
        using HeadlessGame game = NewShippedGame(platform);
        foreach (string display in new[] { "pages/Battle/Hud", "pages/Battle/RaidHud" })
        {
            SceneObject copy = game.Engine.Assets.Load<Template>(display)!.Copy();
            Assert.Contains("pages/battle.b 1", Counts(game));
            copy.Destroy();
            // The bundle is given back by the time a frame has passed after Destroy, so the count
            // is read only then.
            game.Frame();
            Assert.DoesNotContain("pages/battle.b", Counts(game));
        }
    }

    /// <summary>
    /// Sorted by name, so that the text doesn't depend on the order in which bundles were opened.
    /// With none open it is empty.
    /// </summary>
    private static string Counts(HeadlessGame game) =>
        string.Join(", ", game.Engine.Part<AssetManager>().Counts.OrderBy(static c => c.Key).Select(static c => $"{c.Key} {c.Value}"));

    /// <summary>A game that has nothing but the bundles of all its content.</summary>
    private HeadlessGame NewShippedGame(HeadlessPlatform platform)
    {
        BundleBuilder.Build(ContentFolder.OfGame(), Path.Combine(folder, "preinstall"));
        HeadlessGame game = new(platform: platform);
        AssetLibrary assets = game.Engine.Assets;
        // Templates name their scripts, so the assemblies that hold them are registered before the
        // content is opened.
        Array.ForEach([typeof(AppFacade), typeof(BattleContent), typeof(Art.VillageReef)], type => assets.Types.Add(type.Assembly));
        assets.AddMaker(new Art.Sounds.SoundMaker());
        Assert.True(ShippedContent.Open(game.Engine));
        return game;
    }

    private HeadlessGame NewGame(HeadlessPlatform platform, bool withContent)
    {
        BundleBuilder.Build(content, Path.Combine(folder, "preinstall"));
        HeadlessGame game = new(platform: platform);
        // With the content as a second source, assets are found even without a bundle. Without it,
        // the bundles have to supply everything.
        if (withContent)
        {
            game.Engine.Assets.AddSource(content);
        }

        game.Engine.Part<Asset2BundlesManifestManager>().ReloadFile();
        return game;
    }

    /// <summary>
    /// Stands in for a downloaded patch of houses.b that IsThere switches on and off. Its files
    /// differ from the installed ones in text and in the lamp's name, so a test can see which
    /// source has answered.
    /// </summary>
    private sealed class Patch(GameEngine engine) : IHotFix
    {
        public bool IsThere { get; set; }

        public string? PatchVersion => IsThere ? "1" : null;

        public AssetBundleManifest? GetPatchedAssetBundleManifest() => null;

        public bool IsHotfixed(string bundleName) => IsThere && bundleName == "houses.b";

        public AssetBundle? LoadHotfixBundle(string bundleName)
        {
            string file = Path.Combine(engine.Platform.Directories.Persistent, "patched.b");
            MemoryContent files = new() { ["Houses/Words.txt"] = "patched", ["Houses/Hut.prefab"] = "children: [ { name: Candle } ]" };
            // The block closes the file before OpenBundle reads it, so that everything has been
            // written by then.
            using (FileStream stream = File.Create(file))
            {
                AssetBundle.Write(stream, files, files.Paths);
            }

            return engine.Assets.OpenBundle(file);
        }
    }
}
