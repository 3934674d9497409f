namespace ZOLT;

/// <summary>Packs with the same entries.</summary>
internal sealed class PackFamily<TEntry> : IdRun
    where TEntry : ItemDesc
{
    /// <summary>How many entries an opening gives.</summary>
    public int count { get; init; } = 1;

    public List<TEntry> items { get; init; } = [];

    /// <summary>The packs of all families in a file, by id.</summary>
    public static Dictionary<string, TPack> Read<TPack>(string file, Func<string, PackFamily<TEntry>, TPack> pack) =>
        BuiltInRows.Read<PackFamily<TEntry>>(file)
            .SelectMany(family => family.Ids().Select(id => (id, pack: pack(id, family))))
            .ToDictionary(one => one.id, one => one.pack);
}
