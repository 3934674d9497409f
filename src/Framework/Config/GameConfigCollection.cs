using Dorvane.BaseGame.Core.Log;
using Dorvane.BaseGame.SerializableData;

namespace Dorvane.BaseGame.Core.Config;

/// <summary>The tables of one game world by key, with what is computed from them.</summary>
[SerializableDataClass("GameConfigCollection")]
public sealed class GameConfigCollection : SerializableDataBase
{
    private readonly GameConfigRegistry registry;
    private readonly OrderedDictionary<string, GameConfigBase> configDict = [];
    private readonly OrderedDictionary<string, GameConfigDerivative> derivativeDict = [];

    /// <summary>Holds an empty table of every kind that the game has.</summary>
    public GameConfigCollection()
        : this(GameConfigRegistry.Instance)
    {
    }

    public GameConfigCollection(GameConfigRegistry registry)
    {
        this.registry = registry;
        foreach ((string key, Type type) in registry.Tables)
        {
            configDict.Add(key, NewTable(key, type));
        }

        foreach ((string key, Type type) in registry.Derivatives)
        {
            derivativeDict.Add(key, (GameConfigDerivative)Activator.CreateInstance(type)!);
        }
    }

    /// <summary>The version tag of the tables held; "0" before any was loaded.</summary>
    [SerializableDataField("config_version")]
    public string ConfigVersion { get; set; } = "0";

    public GameConfigBase? TryGetConfig(string key) => configDict.GetValueOrDefault(key);

    public GameConfigBase GetConfig(string key) => configDict[key];

    public string[] GetAllConfigKeys() => [.. configDict.Keys];

    public GameConfigDerivative GetDerivative(string key) => derivativeDict[key];

    /// <summary>Places ready tables; a null table becomes an empty one, a key that the game does not know is removed.</summary>
    public void LoadFromConfigDictionary(IReadOnlyDictionary<string, GameConfigBase?>? newConfigDict, bool resolveConfig)
    {
        foreach ((string key, GameConfigBase? given) in newConfigDict ?? new Dictionary<string, GameConfigBase?>())
        {
            if (!registry.Tables.TryGetValue(key, out Type? type))
            {
                configDict.Remove(key);
                continue;
            }

            GameConfigBase table = given ?? NewTable(key, type);
            configDict[key] = table;
            table.UpdateAutoCacheFields();
            table.PostLoad();
        }

        if (resolveConfig)
        {
            ResolveGameConfig();
        }
    }

    /// <summary>Places the tables that a server sent.</summary>
    /// <remarks>
    /// A table of a class that this client does not know arrives as none. The table held is better than an empty one.
    /// </remarks>
    public void LoadFromDTOList(List<GameConfigDTO>? gameConfigDTOList, bool resolveConfig)
    {
        Dictionary<string, GameConfigBase?> tables = [];
        foreach (GameConfigDTO sent in gameConfigDTOList ?? [])
        {
            tables.Add(sent.Key ?? string.Empty, sent.GameConfig);
        }

        foreach (string key in tables.Keys.Where(key => tables[key] == null && registry.Tables.ContainsKey(key)).ToArray())
        {
            ShareLog.Instance.Warn($"Config {key} came without a table, the present one stays");
            tables.Remove(key);
        }

        LoadFromConfigDictionary(tables, resolveConfig);
    }

    /// <summary>Refills the tables held, field by field.</summary>
    public void LoadFromJsonRepresentation(IEnumerable<JsonRepresentation> jsonRepresentationArray, bool resolveConfig)
    {
        foreach (JsonRepresentation representation in jsonRepresentationArray)
        {
            string key = representation.Key;
            if (!registry.Tables.TryGetValue(key, out Type? type))
            {
                configDict.Remove(key);
                continue;
            }

            GameConfigBase table = configDict[key] = representation.JsonObject == null ? NewTable(key, type) : configDict[key];
            if (representation.JsonObject != null)
            {
                table.FromJObject(representation.JsonObject);
                table.UpdateAutoCacheFields();
            }

            table.ConfigKey = key;
            table.PostLoad();
        }

        if (resolveConfig)
        {
            ResolveGameConfig();
        }
    }

    /// <summary>Computes all derivatives anew from the tables held.</summary>
    public void ResolveGameConfig()
    {
        // Derivatives may read each other, so all see the collection before the first one resolves.
        foreach (GameConfigDerivative derivative in derivativeDict.Values)
        {
            derivative.GameConfigCollection = this;
        }

        foreach (GameConfigDerivative derivative in derivativeDict.Values)
        {
            derivative.ResolveFromGameConfig();
        }
    }

    public List<GameConfigSignature> GetSignatures() =>
        [.. configDict.Select(table => new GameConfigSignature { Key = table.Key, Signature = table.Value.GetSignature() })];

    /// <summary>All tables that may leave the server.</summary>
    internal IEnumerable<KeyValuePair<string, GameConfigBase>> PublicTables => configDict.Where(static table => table.Value is not IGameConfigServerOnly);

    /// <inheritdoc cref="PublicTables"/>
    public List<GameConfigDTO> GetGameConfigDTOArray() =>
    [
        .. from table in PublicTables.AsParallel().AsOrdered()
           select new GameConfigDTO { Key = table.Key, GameConfig = table.Value, Signature = table.Value.GetSignature() },
    ];

    /// <summary>All tables that may leave the server, field by field.</summary>
    public List<JsonRepresentation> GetJsonRepresentation() =>
    [
        .. GetGameConfigDTOArray().Select(table => new JsonRepresentation
        {
            Key = table.Key!,
            JsonObject = table.GameConfig!.ToJObject(),
            Signature = table.Signature,
        }),
    ];

    private static GameConfigBase NewTable(string key, Type type)
    {
        GameConfigBase table = (GameConfigBase)Activator.CreateInstance(type)!;
        table.ConfigKey = key;
        return table;
    }
}
