using Dorvane.BaseGame.SerializableData;
using Newtonsoft.Json.Linq;

namespace Dorvane.BaseGame.Core.Config;

/// <summary>The tables of one game world by key, with what is computed from them.</summary>
[SerializableDataClass("GameConfigCollection")]
public sealed class GameConfigCollection : SerializableDataBase
{
    private readonly Dictionary<string, GameConfigBase> configDict = [];
    private readonly Dictionary<string, GameConfigDerivative> derivativeDict = [];

    /// <summary>The version tag of the tables held; "0" before any was loaded.</summary>
    [SerializableDataField("config_version")]
    public string ConfigVersion { get; set; } = "0";

    public GameConfigBase? TryGetConfig(string key) => configDict.GetValueOrDefault(key);

    public GameConfigBase GetConfig(string key) => configDict[key];

    public string[] GetAllConfigKeys() => [.. configDict.Keys];

    public GameConfigDerivative GetDerivative(string key) => derivativeDict[key];

    /// <summary>Places ready tables; a null table becomes an empty one, an unknown key is dropped.</summary>
    public void LoadFromConfigDictionary(Dictionary<string, GameConfigBase?>? newConfigDict, bool resolveConfig) =>
        throw new NotImplementedException();

    /// <summary>Places the tables that a server sent.</summary>
    public void LoadFromDTOList(List<GameConfigDTO>? gameConfigDTOList, bool resolveConfig) =>
        throw new NotImplementedException();

    /// <summary>Refills tables field by field.</summary>
    public void LoadFromJsonRepresentation(JsonRepresentation[] jsonRepresentationArray, bool resolveConfig) =>
        throw new NotImplementedException();

    /// <summary>Computes all derivatives anew from the tables held.</summary>
    public void ResolveGameConfig() => throw new NotImplementedException();

    public List<GameConfigSignature> GetSignatures() => throw new NotImplementedException();

    public List<GameConfigDTO> GetGameConfigDTOArray() => throw new NotImplementedException();

    public List<JsonRepresentation> GetJsonRepresentation() => throw new NotImplementedException();
}

/// <summary>A table as its field-by-field object.</summary>
[SerializableDataClass("JsonRepresentation")]
public sealed class JsonRepresentation : SerializableDataBase
{
    [SerializableDataField("key")]
    public string? Key { get; set; }

    public JObject? JsonObject { get; set; }

    [SerializableDataField("signature")]
    public string? Signature { get; set; }
}
