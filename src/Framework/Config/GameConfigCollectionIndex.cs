using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Dorvane.BaseGame.Core.Config;

/// <summary>The tables of the game as a list of files, one for each table.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class GameConfigCollectionIndex
{
    [JsonProperty("version")]
    public int ConfigFormatVersion { get; private set; }

    [JsonProperty("game")]
    public GameConfigCollectionIndexGame? Game { get; private set; }

    /// <summary>Puts the listed files into one document, which is what tables are loaded from.</summary>
    /// <param name="readFile">Gives the text of a listed file; each is read once.</param>
    /// <exception cref="InvalidDataException">A file holds no table.</exception>
    public GameConfigCollectionAllIndex ReadFiles(Func<string, string> readFile)
    {
        Dictionary<string, JObject> files = [];
        return new GameConfigCollectionAllIndex
        {
            ConfigFormatVersion = ConfigFormatVersion,
            Game = Game is null ? null : new GameConfigCollectionAllIndexGame
            {
                ConfigVersion = Game.ConfigVersion,
                ConfigSetList = Game.ConfigSetList?.ConvertAll(set => new GameConfigCollectionAllIndexConfigSet
                {
                    Tag = set.Tag,
                    JsonList = set.Files?.ConvertAll(file => new GameConfigCollectionAllIndexConfigItem
                    {
                        Key = file.Key,
                        RefKey = file.RefKey,
                        JsonOutput = Table(file.FileName ?? throw new InvalidDataException($"The table {file.Key} has no file")),
                    }),
                }),
            },
        };

        JObject Table(string name)
        {
            if (!files.TryGetValue(name, out JObject? table))
            {
                try
                {
                    table = JsonConvert.DeserializeObject<JObject>(readFile(name), GameConfigCollectionDoc.DocSerializerSettings);
                }
                catch (JsonException fault)
                {
                    throw new InvalidDataException($"{name} cannot be read: {fault.Message}", fault);
                }

                files[name] = table ?? throw new InvalidDataException($"{name} is empty");
            }

            return table;
        }
    }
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
