using Dorvane.BaseGame.Core.Config;
using Newtonsoft.Json;
using Vantor;

namespace ZOLT;

/// <summary>The config loader's surroundings in the running game.</summary>
public sealed class ConfigLoaderHost(GameEngine engine) : IConfigLoaderHost
{
    private const string GroupKey = "configTag";
    private const string IndexPath = "config_all";

    private static readonly string[] Groups = ["A", "B", "C"];

    public string SavePath { get; } = Path.Combine(engine.Platform.Directories.Persistent, "Saves");

    public string ConfigGroup
    {
        get => engine.Preferences.GetText(GroupKey);
        set => engine.Preferences.SetText(GroupKey, value);
    }

    /// <remarks>
    /// A build may bring an index of its own. Without one it is packed from the built-in tables, so that the two never
    /// drift apart.
    /// </remarks>
    public string ReadPackagedIndex()
    {
        if (engine.Assets.Exists(IndexPath) && engine.Assets.Load<TextAsset>(IndexPath) is { } packaged)
        {
            return packaged.Text;
        }

        GameConfigCollection builtIn = new() { ConfigVersion = ConfigGroupScript.Version };
        builtIn.LoadFromConfigDictionary(ConfigGroupScript.Init(), resolveConfig: false);
        return JsonConvert.SerializeObject(
            GameConfigCollectionAllIndex.Of(builtIn, Groups), GameConfigCollectionDoc.DocSerializerSettings);
    }
}
