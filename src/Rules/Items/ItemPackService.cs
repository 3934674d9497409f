namespace ZOLT;

/// <summary>Looks into packs without opening them.</summary>
public static class ItemPackService
{
    /// <summary>A new list in which every pack is replaced by all that it may hold, packs inside packs too.</summary>
    /// <exception cref="UnpackItemFailedException">The list has an empty entry.</exception>
    public static List<Item> UnpackItems(IEnumerable<Item?> items)
    {
        List<Item> unpacked = [];
        Unpack(items, null, unpacked);
        return unpacked;
    }

    private static void Unpack(IEnumerable<Item?> items, PackPath? path, List<Item> unpacked)
    {
        foreach (Item? item in items)
        {
            if (item is null)
            {
                throw new UnpackItemFailedException();
            }

            if (item is PackItem pack)
            {
                Unpack(pack.GetSubItems(), PackPath.Enter(path, pack), unpacked);
            }
            else
            {
                unpacked.Add(item);
            }
        }
    }
}
