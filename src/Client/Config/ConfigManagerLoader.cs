using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.HMACUtils;
using Dorvane.BaseGame.Core.Log;
using Dorvane.BaseGame.SerializableData;
using Dorvane.ClientSDK;
using Newtonsoft.Json;

namespace ZOLT;

/// <summary>Holds the design tables and decides where each comes from.</summary>
/// <remarks>
/// The built-in tables come first, then those that a server sent at an earlier login if they are newer, then what the
/// present login brings. A start without a server takes all tables from the packaged index instead.
/// </remarks>
public sealed class ConfigManagerLoader(IConfigLoaderHost host) : IRemoteServiceGameConfigLoader
{
    private const string DefaultGroup = "A";

    private readonly ConfigCache cache = new(host.SavePath);
    private List<GameConfigSignature> gameConfigSignature = [];
    private bool isLoaded;

    public GameConfigCollection GameConfigCollection { get; } = new();

    public GameConfigCollection GetGameConfigCollection() => GameConfigCollection;

    /// <summary>The group id that a login names.</summary>
    public static int GetConfigGroupID() => 11;

    /// <summary>Whether this device has been put into a group; until then the default one holds.</summary>
    public bool HasConfigGroup => host.ConfigGroup.Length > 0;

    public string GetConfigGroup() => host.ConfigGroup is { Length: > 0 } group ? group : DefaultGroup;

    public void SetConfigGroup(string? group) => host.ConfigGroup = group ?? string.Empty;

    /// <summary>Names the tables that are about to be used, so that the server sends only what differs.</summary>
    /// <remarks>A cache that is not newer than the built-in tables is deleted here.</remarks>
    public List<GameConfigSignature> GetAllSignatures()
    {
        Dictionary<string, string> signatures = ConfigGroupScript.GetSignatures();
        GameConfigCollection.ConfigVersion = LoadSignaturePatch(signatures);
        if (IsLocalCacheConfigNew())
        {
            foreach ((string key, string text) in cache.ReadAll())
            {
                signatures[key] = Md5Signature.GenerateSignature(text);
            }
        }
        else
        {
            cache.Clear();
        }

        gameConfigSignature = [.. signatures.Select(table => new GameConfigSignature { Key = table.Key, Signature = table.Value })];
        return gameConfigSignature;
    }

    /// <summary>Fills the collection with the built-in tables and the newer ones of the cache; once.</summary>
    public void LoadFromLocalSave()
    {
        if (isLoaded)
        {
            return;
        }

        Dictionary<string, GameConfigBase?> tables = ConfigGroupScript.Init();
        LoadConfigPatch(tables);
        GameConfigCollection.LoadFromConfigDictionary(tables, resolveConfig: false);
        isLoaded = true;
        if (IsLocalCacheConfigNew())
        {
            LoadCache();
        }
    }

    /// <summary>Takes over what a login brings, and keeps it for the next start.</summary>
    /// <remarks>A server can answer before the local tables are in place; they would then replace its own.</remarks>
    public void LoadFromGameServer(List<GameConfigDTO>? updatedGameConfigList, string? version, string? tag)
    {
        LoadFromLocalSave();
        GameConfigCollection.LoadFromDTOList(updatedGameConfigList, resolveConfig: true);
        if (updatedGameConfigList == null)
        {
            return;
        }

        foreach (GameConfigDTO sent in updatedGameConfigList)
        {
            string key = sent.Key ?? string.Empty;
            if (GameConfigCollection.TryGetConfig(key) is { } table)
            {
                string text = table.ToJson();
                cache.Write(key, text);
                UpdateGameConfigSignature(key, Md5Signature.GenerateSignature(text));
            }
            else
            {
                cache.Delete(key);
            }
        }

        if (updatedGameConfigList.Count > 0)
        {
            GameConfigCollection.ConfigVersion = version ?? string.Empty;
            cache.WriteVersion(version, tag);
        }

        SetConfigGroup(tag);
    }

    /// <summary>Fills the collection from the packaged index, for a start without a server.</summary>
    public void LoadFromAssetbundle()
    {
        ShareLog.Instance.Debug("Loading Game Config from package");
        GameConfigCollectionAllIndexGame game = ReadPackagedIndex();
        Dictionary<string, JsonRepresentation> tables = [];
        foreach (GameConfigCollectionAllIndexConfigSet set in game.ConfigSetList!.Where(set => set.Tag == GetConfigGroup()))
        {
            foreach (GameConfigCollectionAllIndexConfigItem table in set.JsonList ?? [])
            {
                string key = table.RefKey ?? string.Empty;
                tables[key] = new JsonRepresentation { Key = key, JsonObject = table.JsonOutput };
            }

            GameConfigCollection.LoadFromJsonRepresentation(tables.Values, resolveConfig: true);
        }

        GameConfigCollection.ConfigVersion = game.ConfigVersion ?? string.Empty;
    }

    private GameConfigCollectionAllIndexGame ReadPackagedIndex()
    {
        GameConfigCollectionAllIndex? index;
        try
        {
            index = JsonConvert.DeserializeObject<GameConfigCollectionAllIndex>(
                host.ReadPackagedIndex(), GameConfigCollectionDoc.DocSerializerSettings);
        }
        catch (Exception failure)
        {
            throw new InvalidDataException("Can't load Game Configuration All index", failure);
        }

        return index?.ConfigFormatVersion != GameConfigCollectionAllIndex.FormatVersion
            ? throw new InvalidDataException($"Can't support ConfigFormatVersion {index?.ConfigFormatVersion}")
            : index.Game is { ConfigSetList.Count: > 0 } game
                ? game
                : throw new InvalidDataException("Game Config should has at least one config set!");
    }

    /// <summary>Whether the tables of an earlier login come before the built-in ones.</summary>
    private bool IsLocalCacheConfigNew() =>
        cache.IsNewerThan(ConfigCache.BuildNumberOf(ConfigGroupScript.Version)!.Value, GetConfigGroup());

    /// <summary>Places every cached table that proves good; the others leave the built-in one.</summary>
    /// <remarks>
    /// They are read as the schema class: a built-in class begins with all its rows and would keep those that the text
    /// lacks.
    /// </remarks>
    private void LoadCache()
    {
        ShareLog.Instance.Debug("Load local config cache");
        foreach ((string key, Type schema) in GameConfigRegistry.Instance.Tables)
        {
            if (cache.Read(key) is not { } text)
            {
                continue;
            }

            GameConfigBase? builtIn = GameConfigCollection.TryGetConfig(key);
            try
            {
                SerializableDataLibrary.Instance.SerializeFromJsonString(text, schema, out SerializableDataBase? table);
                Place(key, (GameConfigBase?)table ?? throw new InvalidDataException("the file is empty"));
            }
            catch (Exception failure)
            {
                // A table can also fail while it derives its lookups from rows that make no sense.
                ShareLog.Instance.Warn($"Can't load local config cache [{key}]: {failure}");
                Place(key, builtIn);
            }
        }
    }

    private void Place(string key, GameConfigBase? table) => GameConfigCollection.LoadFromConfigDictionary(
        new Dictionary<string, GameConfigBase?> { [key] = table }, resolveConfig: false);

    private void LoadConfigPatch(Dictionary<string, GameConfigBase?> tables)
    {
        Action<Dictionary<string, GameConfigBase?>>? patch = GetConfigGroup() switch
        {
            "A" => ConfigGroupScript.PatchA,
            "B" => ConfigGroupScript.PatchB,
            "C" => ConfigGroupScript.PatchC,
            _ => null,
        };
        patch?.Invoke(tables);
    }

    /// <summary>Fits the signatures to the player's group.</summary>
    /// <returns>The version of the group's built-in set; a group that only the server knows has the common one.</returns>
    private string LoadSignaturePatch(Dictionary<string, string> signatures) => GetConfigGroup() switch
    {
        "A" => ConfigGroupScript.PatchA(signatures),
        "B" => ConfigGroupScript.PatchB(signatures),
        "C" => ConfigGroupScript.PatchC(signatures),
        _ => ConfigGroupScript.Version,
    };

    private void UpdateGameConfigSignature(string key, string hash)
    {
        if (gameConfigSignature.Find(signature => signature.Key == key) is { } known)
        {
            known.Signature = hash;
        }
    }
}
