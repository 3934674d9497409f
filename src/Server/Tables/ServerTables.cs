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

    /// <summary>From which level on players get other tables than these, the lowest level first.</summary>
    private readonly List<(int Level, Lazy<ServerTables> Tables)> stages = [];

    private ServerTables(Dictionary<string, GameConfigBase?> tables, string differences = "")
    {
        Collection.LoadFromConfigDictionary(tables, resolveConfig: true);
        all = Collection.GetGameConfigDTOArray();
        Digest = Md5Signature.GenerateMd5(string.Concat(all.Select(table => table.Key + table.Signature)) + differences);
    }

    public GameConfigCollection Collection { get; } = new();

    /// <summary>Stands for the content of all tables, those of higher levels among them.</summary>
    public string Digest { get; }

    /// <summary>The tables of a server's content.</summary>
    public static ServerTables Load(ServerOptions options) => Load(Path.Combine(options.ContentFolder, "tables"));

    /// <summary>As <see cref="Load(ServerOptions)"/>, but all servers of this process share them.</summary>
    public static ServerTables Share(ServerOptions options) =>
        Shared.GetOrAdd(options.ContentFolder, _ => new(() => Load(options))).Value;

    public static ServerTables Load(string patchFolder)
    {
        Dictionary<string, GameConfigBase?> builtIn = ConfigGroupScript.Init();
        ConfigGroupScript.PatchA(builtIn);
        TablePatch patch = TablePatch.Read(patchFolder);
        Dictionary<string, GameConfigBase?> first = With(builtIn, patch.Apply(builtIn));
        string changes = string.Concat(Directory.GetFiles(patchFolder).Order(StringComparer.Ordinal).Select(File.ReadAllText));
        ServerTables tables = new(first, changes);
        tables.stages.AddRange(patch.Levels.Select(
            level => (level, new Lazy<ServerTables>(() => new(With(first, patch.Apply(builtIn, level, onlyGrowing: true)))))));
        return tables;
    }

    /// <summary>The tables for a session that begins at a level.</summary>
    /// <remarks>The rows of adventures, giants and gifts know no levels, and what they hold is to be worth something in each week.</remarks>
    public ServerTables AtLevel(int level) => stages.FindLast(stage => stage.Level <= level).Tables?.Value ?? this;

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

    private static Dictionary<string, GameConfigBase?> With(Dictionary<string, GameConfigBase?> tables, Dictionary<string, GameConfigBase> changed)
    {
        Dictionary<string, GameConfigBase?> all = new(tables);
        foreach ((string key, GameConfigBase table) in changed)
        {
            all[key] = table;
        }

        return all;
    }
}
