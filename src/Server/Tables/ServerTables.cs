using System.Collections.Concurrent;
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.HMACUtils;

namespace ZOLT.Server;

/// <summary>The design tables that this server plays with: the built-in ones and its own changes.</summary>
public sealed class ServerTables
{
    /// <summary>The group of tables that every player gets.</summary>
    public const string Group = "A";

    private static readonly ConcurrentDictionary<string, Lazy<ServerTables>> Shared = [];

    private readonly List<GameConfigDTO> all;

    private ServerTables(GameConfigCollection collection)
    {
        Collection = collection;
        all = collection.GetGameConfigDTOArray();
        Digest = Md5Signature.GenerateMd5(string.Concat(all.Select(table => table.Key + table.Signature)));
    }

    public GameConfigCollection Collection { get; }

    /// <summary>Stands for the content of all tables.</summary>
    public string Digest { get; }

    /// <summary>The tables of a server's content.</summary>
    public static ServerTables Load(ServerOptions options) => Load(Path.Combine(options.ContentFolder, "tables"));

    /// <summary>As <see cref="Load(ServerOptions)"/>, but all servers of this process share them.</summary>
    public static ServerTables Share(ServerOptions options) =>
        Shared.GetOrAdd(options.ContentFolder, _ => new(() => Load(options))).Value;

    public static ServerTables Load(string patchFolder)
    {
        Dictionary<string, GameConfigBase?> tables = ConfigGroupScript.Init();
        ConfigGroupScript.PatchA(tables);
        foreach ((string key, GameConfigBase changed) in TablePatch.Read(patchFolder).Apply(tables))
        {
            tables[key] = changed;
        }

        GameConfigCollection collection = new();
        collection.LoadFromConfigDictionary(tables, resolveConfig: true);
        return new(collection);
    }

    /// <summary>Gives the set its place after the built-in one and all that were sent before it.</summary>
    public void SetRevision(long revision)
    {
        string[] builtIn = ConfigGroupScript.Version.Split('.');
        long build = long.Parse(builtIn[^1]) + revision;
        Collection.ConfigVersion = string.Join('.', [.. builtIn[..^1], build.ToString()]);
    }

    /// <summary>The tables that a client lacks or has in another form.</summary>
    public List<GameConfigDTO> MissingFrom(IEnumerable<GameConfigSignature>? held)
    {
        HashSet<(string?, string?)> known = [.. (held ?? []).Select(table => (table.Key, table.Signature))];
        return all.FindAll(table => !known.Contains((table.Key, table.Signature)));
    }
}
