namespace ZOLT;

public sealed class WeightPackAction(ItemActionContext context, string itemId) : PackAction(context, itemId)
{
    protected override void Draw(ProduceItemNotification notification)
    {
        WeightPackItem pack = (WeightPackItem)Pack;
        int count = Random.Next(pack.GetMinItems(), pack.GetMaxItems() + 1);

        // All entries are chosen before the first is given: packs among them draw from the same generator.
        foreach (int index in GenerateRandomList(0, pack.SubItemsCount, count))
        {
            ProduceItemNotification one = new(true, pack);
            Give(pack.GetSubItem(index), one);
            notification.AddNotification(one);
        }
    }

    /// <summary>Draws different numbers from <paramref name="start"/> up to, not including, <paramref name="end"/>.</summary>
    private List<int> GenerateRandomList(int start, int end, int count)
    {
        List<int> pool = [.. Enumerable.Range(start, end - start)];
        List<int> drawn = new(count);
        for (int i = 0; i < count; i++)
        {
            int position = Random.Next(0, pool.Count);
            drawn.Add(pool[position]);
            pool.RemoveAt(position);
        }

        return drawn;
    }
}
