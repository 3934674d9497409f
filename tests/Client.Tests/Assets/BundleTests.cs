using Vantor;
using ZOLT.OTA;

namespace ZOLT.Client.Tests.Assets;

public sealed class BundleTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("bundles").FullName;
    private readonly MemoryContent content = new()
    {
        ["Houses/Hut.prefab"] = "name: Hut\nchildren:\n  - template: Lamps/Oil",
        ["Houses/Words.txt"] = "built in",
        ["Huts/Hut.prefab"] = "children: [ { template: Houses/Hut } ]",
        ["Lamps/Oil.prefab"] = "name: Oil",
        ["Lamps/Gas.prefab"] = "name: Gas",
    };

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void AssetsOpenTheBundlesTheyNeedAndGiveThemBack()
    {
        using HeadlessPlatform platform = new() { Directories = new GameDirectories(folder, folder, folder) };
        using HeadlessGame game = NewGame(platform, withContent: false);
        AssetManager manager = game.Engine.Part<AssetManager>();

        Template hut = ResourceManager.LoadResource<Template>("Assets/BundleAssets/Houses/Hut.prefab")!;
        Assert.Equal("Oil", hut.Copy().Children.Single().Name);
        ResourceManager.LoadResource<Template>("Houses/Hut.prefab");
        ResourceManager.LoadResource<Template>("Lamps/Gas.prefab");
        Assert.Equal("houses.b 1, lamps.b 2", Counts());

        ResourceManager.UnloadResource("Houses/Hut.prefab");
        ResourceManager.UnloadResource("Houses/Hut.prefab");
        Assert.Equal("lamps.b 1", Counts());
        Assert.Null(ResourceManager.LoadResource<Template>("Lamps/None.prefab"));
        ResourceManager.UnloadResource("Lamps/Gas.prefab");
        Assert.Equal("", Counts());

        string Counts() => string.Join(", ", manager.Counts.OrderBy(static c => c.Key).Select(static c => $"{c.Key} {c.Value}"));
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
        game.Engine.Part<Asset2BundlesManifestManager>().ReloadFile();
        Assert.Equal("patched", Words());
        Assert.Equal("Candle", LampOfTheHut());

        patch.IsThere = false;
        File.Delete(Path.Combine(folder, "preinstall", "houses.b"));
        game.Engine.Part<Asset2BundlesManifestManager>().ReloadFile();
        Assert.Equal("built in", Words());
        Assert.Equal("Oil", LampOfTheHut());

        // The hut is not patched, holds a copy of what is, and is loaded past the bundles.
        string LampOfTheHut() => game.Engine.Assets.Load<Template>("Huts/Hut")!.Copy().Children.Single().Children.Single().Name;

        static string? Words() => ResourceManager.LoadResource<TextAsset>("Houses/Words.txt")?.Text;
    }

    [Fact]
    public void ProxiesFindTheMembersOfTheirFamilies()
    {
        using HeadlessPlatform platform = new() { Directories = new GameDirectories(folder, folder, folder) };
        using HeadlessGame game = NewGame(platform, withContent: false);
        ComplexAssetBundleProxy lamps = new() { asset = "Lamps/{0}.prefab", prefix = "O" };
        SharkStarAssetBundleProxy stars = new() { asset = "star-{0}" };

        Assert.Equal("Oil", lamps.GetResource<Template>("il")?.Name);
        Assert.Null(lamps.GetResource<Template>("wl"));
        Assert.DoesNotContain(game.Entries, static e => e.Level >= LogLevel.Error);
        Assert.Equal(new StarSprite("star-Silver", 2, 3), stars.Get(3, 2, 250));
        Assert.Equal(0, stars.Get(3, 1, 99).Lit);
        Assert.Contains("Not support quality:4", Assert.Throws<ArgumentOutOfRangeException>(() => stars.Get(3, 4, 1)).Message);
    }

    private HeadlessGame NewGame(HeadlessPlatform platform, bool withContent)
    {
        BundleBuilder.Build(content, Path.Combine(folder, "preinstall"));
        HeadlessGame game = new(platform: platform);
        if (withContent)
        {
            game.Engine.Assets.AddSource(content);
        }

        game.Engine.Part<Asset2BundlesManifestManager>().ReloadFile();
        return game;
    }

    private sealed class Patch(GameEngine engine) : IHotFix
    {
        public bool IsThere { get; set; }

        public IEnumerable<string> PatchedContent => IsThere ? ["houses.b"] : [];

        public bool IsHotfixed(string bundleName) => IsThere && bundleName == "houses.b";

        public AssetBundle? LoadHotfixBundle(string bundleName)
        {
            string file = Path.Combine(engine.Platform.Directories.Persistent, "patched.b");
            MemoryContent files = new() { ["Houses/Words.txt"] = "patched", ["Houses/Hut.prefab"] = "children: [ { name: Candle } ]" };
            using (FileStream stream = File.Create(file))
            {
                AssetBundle.Write(stream, files, files.Paths);
            }

            return engine.Assets.OpenBundle(file);
        }
    }
}
