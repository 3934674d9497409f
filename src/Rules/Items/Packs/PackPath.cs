namespace ZOLT;

/// <summary>The packs that lie around a pack, from the inside out.</summary>
public sealed class PackPath
{
    private readonly string itemId;
    private readonly PackPath? outer;

    private PackPath(string itemId, PackPath? outer)
    {
        this.itemId = itemId;
        this.outer = outer;
    }

    /// <exception cref="ValidationException">The pack lies within itself: opening it would never end.</exception>
    public static PackPath Enter(PackPath? outer, PackItem pack)
    {
        for (PackPath? around = outer; around is not null; around = around.outer)
        {
            if (around.itemId == pack.ItemId)
            {
                throw new ValidationException($"pack {pack.ItemId} contains itself");
            }
        }

        return new PackPath(pack.ItemId, outer);
    }
}
