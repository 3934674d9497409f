using Dorvane.BaseGame.Core.Config;
using Newtonsoft.Json;
using Vantor;

namespace ZOLT;

/// <summary>The config loader's surroundings in the running game.</summary>
public sealed class ConfigLoaderHost(GameEngine engine) : IConfigLoaderHost
{
    private const string GroupKey = "configTag";
    private const string IndexPath = "config_all";

    /// <summary>Lists the tables' files, which lie beside it.</summary>
    private const string FileIndexPath = "config/index";

    private static readonly string[] Groups = ["A", "B", "C"];

    public string SavePath { get; } = Path.Combine(engine.Platform.Directories.Persistent, "Saves");

    public string ConfigGroup
    {
        get => engine.Preferences.GetText(GroupKey);
        set => engine.Preferences.SetText(GroupKey, value);
    }

    /// <remarks>
    /// A build may bring an index of its own, with the tables in it or as a list of files. Without one it is packed from the
    /// built-in tables, so that the two never drift apart.
    /// </remarks>
    public string ReadPackagedIndex()
    {
        if (engine.Assets.Exists(IndexPath))
        {
            return ReadText(IndexPath);
        }

        GameConfigCollectionAllIndex index = engine.Assets.Exists(FileIndexPath) ? ReadFileIndex() : PackBuiltInTables();
        return JsonConvert.SerializeObject(index, GameConfigCollectionDoc.DocSerializerSettings);
    }

    private static GameConfigCollectionAllIndex PackBuiltInTables()
    {
        GameConfigCollection builtIn = new() { ConfigVersion = ConfigGroupScript.Version };
        builtIn.LoadFromConfigDictionary(ConfigGroupScript.Init(), resolveConfig: false);
        return GameConfigCollectionAllIndex.Of(builtIn, Groups);
    }

    private GameConfigCollectionAllIndex ReadFileIndex()
    {
        string folder = FileIndexPath[..(FileIndexPath.LastIndexOf('/') + 1)];
        return JsonConvert.DeserializeObject<GameConfigCollectionIndex>(ReadText(FileIndexPath), GameConfigCollectionDoc.DocSerializerSettings)
            ?.ReadFiles(name => ReadText(folder + name))
            ?? throw new InvalidDataException($"{FileIndexPath} is empty");
    }

    private string ReadText(string path) =>
        engine.Assets.Load<TextAsset>(path)?.Text ?? throw new InvalidDataException($"{path} is missing or no text");
}
