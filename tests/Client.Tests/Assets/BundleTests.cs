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

        patch.IsThere = true;
        game.Engine.Part<Asset2BundlesManifestManager>().ReloadFile();
        game.Engine.Assets.Unload("Houses/Words.txt");
        Assert.Equal("patched", Words());

        patch.IsThere = false;
        File.Delete(Path.Combine(folder, "preinstall", "houses.b"));
        game.Engine.Part<Asset2BundlesManifestManager>().ReloadFile();
        game.Engine.Assets.Unload("Houses/Words.txt");
        Assert.Equal("built in", Words());

        static string? Words() => ResourceManager.LoadResource<TextAsset>("Houses/Words.txt")?.Text;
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

        public bool IsHotfixed(string bundleName) => IsThere && bundleName == "houses.b";

        public AssetBundle? LoadHotfixBundle(string bundleName)
        {
            string file = Path.Combine(engine.Platform.Directories.Persistent, "patched.b");
            using (FileStream stream = File.Create(file))
            {
                AssetBundle.Write(stream, new MemoryContent { ["Houses/Words.txt"] = "patched" }, ["Houses/Words.txt"]);
            }

            return engine.Assets.OpenBundle(file);
        }
    }
}
