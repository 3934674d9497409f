namespace ZOLT;

/// <summary>Packs with the same entries.</summary>
internal sealed class PackFamily<TEntry> : IdRun
    where TEntry : ItemDesc
{
    /// <summary>How many entries an opening gives.</summary>
    public int count { get; init; } = 1;

    public List<TEntry> items { get; init; } = [];

    /// <summary>The packs of all families in a file, by id.</summary>
    public static Dictionary<string, TPack> Read<TPack>(string file, Func<string, PackFamily<TEntry>, TPack> pack)
    {
        Dictionary<string, TPack> packs = [];
        foreach (PackFamily<TEntry> family in BuiltInRows.Read<PackFamily<TEntry>>(file))
        {
            foreach (string id in family.Ids())
            {
                packs.Add(id, pack(id, family));
            }
        }

        return packs;
    }
}
