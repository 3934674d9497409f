/*
 * Checks which configuration tables a ConfigManagerLoader names to a server and which it then
 * holds: the built-in ones, those cached by an earlier login, or those packaged with the game.
 * Most tests call Login to fill the cache on a Device, then build a second loader on the same
 * Device to play the next start. Naming comes before loading, as in a real login. Tables are
 * compared by their signatures, and a marker price of 77 tells the cached Item table from the
 * built-in one.
 */
using Dorvane.BaseGame.Core.Config;
using Newtonsoft.Json.Linq;
using Vantor;

namespace ZOLT.Tests.Config;

public sealed class ConfigManagerLoaderTests : IDisposable
{
    /// <summary>
    /// Has to stay above the version of the built-in tables, or the cache of group A would be
    /// passed over and the tests that expect 77 would fail.
    /// </summary>
    private const string NewerVersion = "0.5.0.70000";

    private readonly Device device = new();

    /// <summary>
    /// xUnit creates the class anew for each test case, so the folder deleted here belongs to one
    /// case.
    /// </summary>
    public void Dispose() => Directory.Delete(device.SavePath, recursive: true);

    [Fact]
    public void AFreshStartNamesAndHoldsTheBuiltInTables()
    {
        ConfigManagerLoader loader = new(device);

        Assert.Equal(Signatures(ConfigGroupScript.GetSignatures()), Signatures(loader));
        loader.LoadFromLocalSave();
        Assert.Equal(Signatures(loader), Held(loader));
        Assert.Equal((ConfigGroupScript.Version, "A"), (loader.GameConfigCollection.ConfigVersion, loader.GetConfigGroup()));
    }

    [Fact]
    public void WhatALoginBringsStaysForTheNextStart()
    {
        ConfigManagerLoader loader = Login(new ConfigManagerLoader(device), NewerVersion, "A", price: 77);
        Assert.Equal(77, PriceIn(loader));
        Assert.Equal(NewerVersion, loader.GameConfigCollection.ConfigVersion);

        ConfigManagerLoader next = new(device);
        // The second loader has loaded nothing yet, so the signatures it names must come from what
        // the first one left in the save folder.
        Assert.Equal(Held(loader), Signatures(next));
        next.LoadFromLocalSave();
        Assert.Equal(77, PriceIn(next));
    }

    /// <summary>
    /// Build 66587 is not newer, so its cache loses while the group is A and wins once the device
    /// is in group B. Build 70000 wins in A and in Z. A version that is no number, such as
    /// "latest", does not count as newer.
    /// </summary>
    [Theory]
    [InlineData("0.5.0.66587", "A", "A", false)]
    [InlineData("0.5.0.66587", "A", "B", true)]
    [InlineData("0.5.0.70000", "A", "A", true)]
    [InlineData("0.5.0.70000", "Z", "Z", true)]
    [InlineData("latest", "A", "A", false)]
    public void TheCacheIsUsedWhenItsBuildIsNewerOrItsGroupAnother(string version, string sentGroup, string group, bool isUsed)
    {
        Login(new ConfigManagerLoader(device), version, sentGroup, price: 77);
        device.ConfigGroup = group;

        ConfigManagerLoader next = new(device);
        next.GetAllSignatures();
        next.LoadFromLocalSave();

        Assert.Equal(isUsed, PriceIn(next) == 77);
        // A cache that is passed over is also gone from the disk after the load.
        Assert.Equal(isUsed, Directory.Exists(Path.Combine(device.SavePath, "Config", "0")));
    }

    [Theory]
    [InlineData("")]
    [InlineData("{\"elements\":[{\"id\":")]
    [InlineData("[]")]
    public void ASpoiltFileLeavesTheBuiltInTableAndTheServerHearsOfIt(string text)
    {
        Login(new ConfigManagerLoader(device), NewerVersion, "A", price: 77);
        File.WriteAllText(Path.Combine(device.SavePath, "Config", "0", "Item.json"), text);

        ConfigManagerLoader next = new(device);
        string[] named = Signatures(next);
        next.LoadFromLocalSave();

        Assert.Equal(Signatures(ConfigGroupScript.GetSignatures()), Held(next));
        // The signatures named before the load differ from those of the built-in tables held after
        // it, so a server can tell that the cached table is not the one it sent.
        Assert.NotEqual(Held(next), named);
    }

    [Fact]
    public void ASpoiltVersionFileCountsAsAnOldCache()
    {
        Login(new ConfigManagerLoader(device), NewerVersion, "A", price: 77);
        File.WriteAllText(Path.Combine(device.SavePath, "Config", "0", "configVersion.json"), "{\"BuildID\":\"x");

        // The cached Item table itself is intact here; without a readable version beside it, the
        // built-in tables are named all the same.
        Assert.Equal(Signatures(ConfigGroupScript.GetSignatures()), Signatures(new ConfigManagerLoader(device)));
    }

    [Fact]
    public void ATableThatTheGameNoLongerHasIsNamedUntilAServerRemovesIt()
    {
        Login(new ConfigManagerLoader(device), NewerVersion, "A", price: 77);
        string old = Path.Combine(device.SavePath, "Config", "0", "Trophy.json");
        File.WriteAllText(old, "{}");

        ConfigManagerLoader next = new(device);
        Assert.Contains(next.GetAllSignatures(), named => named.Key == "Trophy");
        // An entry with a key and no table asks for removal. This loader never calls
        // LoadFromLocalSave, so the 77 below shows that LoadFromGameServer also brings in the
        // cached tables that the server did not send.
        next.LoadFromGameServer([new GameConfigDTO { Key = "Trophy" }], NewerVersion, "A");

        Assert.False(File.Exists(old));
        Assert.Equal(77, PriceIn(next));
    }

    [Fact]
    public void AServersNameForATableNeverBecomesAPath()
    {
        string outside = Path.Combine(device.SavePath, "player.json");
        File.WriteAllText(outside, "precious");
        ConfigManagerLoader loader = new(device);

        // Seen from Config/0, two steps up lead to the save folder, where this key plus ".json"
        // would hit the file written above.
        loader.LoadFromGameServer([new GameConfigDTO { Key = "../../player", GameConfig = new ItemConfig() }], NewerVersion, "A");

        Assert.Equal("precious", File.ReadAllText(outside));
    }

    [Fact]
    public void AStartWithoutAServerHoldsTheBuiltInTablesAndTheirDerivatives()
    {
        using HeadlessGame game = new();
        game.Engine.Enter();
        ConfigManagerLoader offline = new(new ConfigLoaderHost(game.Engine));

        offline.SetConfigGroup("B");
        offline.LoadFromAssetbundle();

        Assert.Equal(Signatures(ConfigGroupScript.GetSignatures()), Held(offline));
        // The group is kept in the preferences, although the tables held are the built-in ones.
        Assert.Equal("B", game.Engine.Preferences.GetText("configTag"));
    }

    [Fact]
    public void PackagedTablesMayLieInFilesOfTheirOwn()
    {
        GameConfigCollection builtIn = new();
        builtIn.LoadFromConfigDictionary(ConfigGroupScript.Init(), resolveConfig: false);
        MemoryContent package = new();
        JArray files = [];
        foreach (JsonRepresentation table in builtIn.GetJsonRepresentation())
        {
            package[$"config/{table.Key}.json"] = table.JsonObject!.ToString();
            files.Add(new JObject { ["config_key"] = table.Key, ["ref_key"] = table.Key, ["file_name"] = $"{table.Key}.json" });
        }

        package["config/index"] = new JObject
        {
            ["version"] = 1,
            ["game"] = new JObject { ["version"] = "9", ["conf"] = new JArray(new JObject { ["tag"] = "A", ["json_files"] = files }) },
        }.ToString();
        using HeadlessGame game = new();
        game.Engine.Enter();
        game.Engine.Assets.AddSource(package);
        ConfigManagerLoader offline = new(new ConfigLoaderHost(game.Engine));

        offline.LoadFromAssetbundle();

        // The packaged tables are copies of the built-in ones, so their signatures would match
        // either way. Version 9 is what proves that the package was read.
        Assert.Equal("9", offline.GameConfigCollection.ConfigVersion);
        Assert.Equal(Signatures(ConfigGroupScript.GetSignatures()), Held(offline));
    }

    /// <summary>
    /// The cases are an index cut short, a format version other than 1, and a game section without
    /// a single set.
    /// </summary>
    [Theory]
    [InlineData("{", "Can't load Game Configuration All index")]
    [InlineData("{\"version\":2}", "Can't support ConfigFormatVersion 2")]
    [InlineData("{\"version\":1,\"game\":{\"conf\":[]}}", "Game Config should has at least one config set!")]
    public void ABadPackagedIndexSaysWhatIsWrong(string index, string expected)
    {
        device.Index = index;

        var error = Assert.Throws<InvalidDataException>(() => new ConfigManagerLoader(device).LoadFromAssetbundle());
        Assert.Equal(expected, error.Message);
    }

    /// <summary>
    /// Plays one login: names the signatures, then takes a single Item table from the server. The
    /// price goes into required_level of the first element, where PriceIn looks for it.
    /// </summary>
    private static ConfigManagerLoader Login(ConfigManagerLoader loader, string version, string group, int price)
    {
        loader.GetAllSignatures();
        StaticItemConfig table = new();
        table.Elements[0] = new ItemConfigItem { id = "101001", required_level = price };
        loader.LoadFromGameServer([new GameConfigDTO { Key = "Item", GameConfig = table }], version, group);
        return loader;
    }

    private static int PriceIn(ConfigManagerLoader loader) =>
        ((ItemConfig)loader.GameConfigCollection.GetConfig("Item")).Elements[0].required_level;

    private static string[] Signatures(ConfigManagerLoader loader) => Sort(loader.GetAllSignatures());

    private static string[] Held(ConfigManagerLoader loader) => Sort(loader.GameConfigCollection.GetSignatures());

    private static string[] Signatures(Dictionary<string, string> signatures) =>
        Sort(signatures.Select(one => new GameConfigSignature { Key = one.Key, Signature = one.Value }));

    /// <summary>
    /// Turns signatures into sorted "key signature" lines, so that two sets compare equal whatever
    /// order they were listed in.
    /// </summary>
    private static string[] Sort(IEnumerable<GameConfigSignature> signatures) =>
        [.. signatures.Select(one => $"{one.Key} {one.Signature}").Order(StringComparer.Ordinal)];

    /// <summary>
    /// Holds what outlives a loader, the save folder and the group, so that two loaders on one
    /// Device act as two starts of the same machine.
    /// </summary>
    private sealed class Device : IConfigLoaderHost
    {
        public string SavePath { get; } = Directory.CreateTempSubdirectory("config").FullName;

        public string ConfigGroup { get; set; } = string.Empty;

        public string Index { get; set; } = string.Empty;

        public string ReadPackagedIndex() => Index;
    }
}
