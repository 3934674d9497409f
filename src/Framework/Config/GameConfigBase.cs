using Dorvane.BaseGame.SerializableData;
using Newtonsoft.Json.Linq;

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

    /// <summary>Fills every item field from a JSON object; a field that it lacks becomes empty.</summary>
    public void FromJObject(JObject root) => throw new NotImplementedException();

    public JObject ToJObject() => throw new NotImplementedException();

    /// <summary>Rebuilds every lookup that is declared with <see cref="GameConfigCacheAttribute"/>.</summary>
    public void UpdateAutoCacheFields() => throw new NotImplementedException();

    /// <summary>The table as it is stored, sent and signed.</summary>
    public string ToJson() => throw new NotImplementedException();

    public virtual string GetSignature() => throw new NotImplementedException();
}
