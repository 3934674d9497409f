using Dorvane.BaseGame.SerializableData;

namespace Dorvane.BaseGame.Core.Config;

/// <summary>A table of design data.</summary>
[SerializableDataClass("GameConfigBase")]
public abstract class GameConfigBase : SerializableDataBase
{
    protected string? configKey;

    [SerializableDataField("config_key")]
    public string? ConfigKey
    {
        get => configKey;
        set => configKey = value;
    }

    /// <summary>Derives the table's own lookups; runs after each placement, when the caches are rebuilt.</summary>
    public virtual void PostLoad()
    {
    }
}

/// <summary>A table that is a plain list of rows.</summary>
public abstract class GameConfigWithElement<TElement> : GameConfigBase
{
    [GameConfigItem("elements")]
    protected List<TElement> elements = [];

    public List<TElement> Elements => elements;
}
