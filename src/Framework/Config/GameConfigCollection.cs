using Dorvane.BaseGame.SerializableData;

namespace Dorvane.BaseGame.Core.Config;

/// <summary>The tables of one game world by key, with what is computed from them.</summary>
[SerializableDataClass("GameConfigCollection")]
public sealed class GameConfigCollection : SerializableDataBase
{
    private readonly Dictionary<string, GameConfigBase> configDict = [];
    private readonly Dictionary<string, GameConfigDerivative> derivativeDict = [];

    [SerializableDataField("config_version")]
    public string ConfigVersion { get; set; } = "0";

    public GameConfigBase? TryGetConfig(string key) => configDict.GetValueOrDefault(key);

    public GameConfigBase GetConfig(string key) => configDict[key];

    public GameConfigDerivative GetDerivative(string key) => derivativeDict[key];
}

/// <summary>An object computed once from the tables after each load, such as a repository or a factory.</summary>
public abstract class GameConfigDerivative
{
    public GameConfigCollection GameConfigCollection { get; set; } = null!;

    public abstract void ResolveFromGameConfig();
}

/// <summary>Names the key under which a derivative is held.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class GameConfigDerivativeAttribute(string derivativeKey) : Attribute
{
    public string DerivativeKey { get; } = derivativeKey;
}
