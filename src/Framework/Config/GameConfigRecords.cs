/*
 * Carries tables and their signatures between server and client. A login answer has room for
 * tables in two forms, as typed objects and as JSON text, next to the version tag.
 * GameConfigCollection makes the signature and typed table records, and places the typed ones it
 * receives.
 */
using Dorvane.BaseGame.SerializableData;
using Newtonsoft.Json;

namespace Dorvane.BaseGame.Core.Config;

/// <summary>A table's key and the signature of its text.</summary>
[SerializableDataClass("GameConfigSignature")]
[JsonObject(MemberSerialization.OptIn)]
public sealed class GameConfigSignature : SerializableDataBase
{
    /// <summary>
    /// The class is opt-in for Json.NET, which would leave the property out without this attribute.
    /// </summary>
    [JsonProperty]
    [SerializableDataField("key")]
    public string? Key { get; set; }

    [JsonProperty]
    [SerializableDataField("signature")]
    public string? Signature { get; set; }
}

/// <summary>A table on its way to the client.</summary>
[SerializableDataClass("GameConfigDTO")]
public sealed class GameConfigDTO : SerializableDataBase
{
    [SerializableDataField("key")]
    public string? Key { get; set; }

    /// <summary>
    /// On null, LoadFromDTOList keeps the table held under a known key.
    /// </summary>
    [SerializableDataField("config")]
    public GameConfigBase? GameConfig { get; set; }

    /// <summary>
    /// GameConfigCollection computes it from the table's ToJson text, not from the field-by-field
    /// object.
    /// </summary>
    [SerializableDataField("signature")]
    public string? Signature { get; set; }
}

/// <summary>The tables that a login answer brings.</summary>
[SerializableDataClass("GameConfigResponseDTO")]
public sealed class GameConfigResponseDTO : SerializableDataBase
{
    [SerializableDataField("json_representation_array")]
    public List<JsonRepresentationDTO>? JsonRepresentationArray { get; set; }

    /// <summary>
    /// LoadFromDTOList takes null as an empty list and throws when two entries share a key.
    /// </summary>
    [SerializableDataField("updated_config_list")]
    public List<GameConfigDTO>? ConfigDTOList { get; set; }

    [SerializableDataField("config_version")]
    public string? ConfigVersion { get; set; }
}

/// <summary>A table as the text of its field-by-field object.</summary>
[SerializableDataClass("JsonRepresentationDTO")]
public sealed class JsonRepresentationDTO : SerializableDataBase
{
    [SerializableDataField("key")]
    public string? Key { get; set; }

    [SerializableDataField("json_object")]
    public string? JsonObjectString { get; set; }

    [SerializableDataField("signature")]
    public string? Signature { get; set; }
}
