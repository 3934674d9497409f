using Newtonsoft.Json;

namespace Dorvane.BaseGame.Core.Config;

/// <summary>The tables of the game as a list of files, one for each table.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class GameConfigCollectionIndex
{
    [JsonProperty("version")]
    public int ConfigFormatVersion { get; private set; }

    [JsonProperty("game")]
    public GameConfigCollectionIndexGame? Game { get; private set; }
}

/// <summary>The files of one version, by config group.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class GameConfigCollectionIndexGame
{
    [JsonProperty("version")]
    public string? ConfigVersion { get; private set; }

    [JsonProperty("conf")]
    public List<GameConfigCollectionIndexConfigSet>? ConfigSetList { get; private set; }
}

/// <summary>The files of one config group.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class GameConfigCollectionIndexConfigSet
{
    [JsonProperty("tag")]
    public string? Tag { get; private set; }

    [JsonProperty("json_files")]
    public List<GameConfigCollectionIndexConfigFile>? Files { get; private set; }
}

/// <summary>The file of one table and the key under which it is placed.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class GameConfigCollectionIndexConfigFile
{
    [JsonProperty("config_key")]
    public string? Key { get; private set; }

    [JsonProperty("file_name")]
    public string? FileName { get; private set; }

    [JsonProperty("ref_key")]
    public string? RefKey { get; private set; }
}
