using Dorvane.BaseGame.Core.HMACUtils;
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
    public void FromJObject(JObject root) => GameConfigFields.Of(this).Read(this, root);

    /// <summary>The item fields as one JSON object; those without a value are left out.</summary>
    public JObject ToJObject() => GameConfigFields.Of(this).Write(this);

    /// <summary>Rebuilds every lookup that is declared with <see cref="GameConfigCacheAttribute"/>.</summary>
    public void UpdateAutoCacheFields() => GameConfigFields.Of(this).UpdateCaches(this);

    /// <summary>The table as it is stored, sent and signed.</summary>
    public string ToJson()
    {
        Exception? failure = null;
        try
        {
            if (SerializableDataLibrary.Instance.SerializeToJsonString(this, out string? text))
            {
                return text!;
            }
        }
        catch (SerializableDataException error)
        {
            failure = error;
        }

        throw new GameConfigToJObjectException($"GameConfig:{configKey} ToJObject Error", failure);
    }

    /// <summary>Signs <see cref="ToJson"/> with the key that client and server share.</summary>
    public virtual string GetSignature() => Md5Signature.GenerateSignature(ToJson());
}
