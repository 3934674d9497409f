using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Dorvane.BaseGame.Core.Config;

/// <summary>How packaged documents of tables are read and written.</summary>
public static class GameConfigCollectionDoc
{
    public static JsonSerializerSettings DocSerializerSettings { get; } =
        new() { TypeNameHandling = TypeNameHandling.None, DateParseHandling = DateParseHandling.None };
}

/// <summary>All tables of the game in one document, the source of an offline start.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class GameConfigCollectionAllIndex
{
    /// <summary>The one version of the document's layout.</summary>
    public const int FormatVersion = 1;

    [JsonProperty("version")]
    public int ConfigFormatVersion { get; init; }

    [JsonProperty("game")]
    public GameConfigCollectionAllIndexGame? Game { get; init; }

    /// <summary>Packs a collection into a document that serves the given config groups.</summary>
    /// <remarks>Nothing is signed: a game without a server has no key.</remarks>
    public static GameConfigCollectionAllIndex Of(GameConfigCollection collection, IEnumerable<string> groups)
    {
        List<GameConfigCollectionAllIndexConfigItem> tables =
        [
            .. collection.PublicTables.Select(table => new GameConfigCollectionAllIndexConfigItem
            {
                Key = table.Key,
                RefKey = table.Key,
                JsonOutput = table.Value.ToJObject(),
            }),
        ];
        return new GameConfigCollectionAllIndex
        {
            ConfigFormatVersion = FormatVersion,
            Game = new GameConfigCollectionAllIndexGame
            {
                ConfigVersion = collection.ConfigVersion,
                ConfigSetList = [.. groups.Select(group => new GameConfigCollectionAllIndexConfigSet { Tag = group, JsonList = tables })],
            },
        };
    }
}

/// <summary>The tables of one version, by config group.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class GameConfigCollectionAllIndexGame
{
    [JsonProperty("version")]
    public string? ConfigVersion { get; init; }

    [JsonProperty("conf")]
    public List<GameConfigCollectionAllIndexConfigSet>? ConfigSetList { get; init; }
}

/// <summary>The tables of one config group.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class GameConfigCollectionAllIndexConfigSet
{
    [JsonProperty("tag")]
    public string? Tag { get; init; }

    [JsonProperty("json_outputs")]
    public List<GameConfigCollectionAllIndexConfigItem>? JsonList { get; init; }
}

/// <summary>One table, field by field, and the key under which it is placed.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class GameConfigCollectionAllIndexConfigItem
{
    [JsonProperty("config_key")]
    public string? Key { get; init; }

    [JsonProperty("json_output")]
    public JObject? JsonOutput { get; init; }

    [JsonProperty("ref_key")]
    public string? RefKey { get; init; }
}
