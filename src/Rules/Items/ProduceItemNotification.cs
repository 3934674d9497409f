namespace ZOLT;

/// <summary>What became of a grant, with what became of the grants inside it.</summary>
public sealed class ProduceItemNotification(bool isSuc, Item item)
{
    public ProduceItemNotification(Item item)
        : this(false, item)
    {
    }

    public Item item { get; } = item;

    /// <summary>The grant took effect.</summary>
    public bool IsSuc { get; set; } = isSuc;

    public List<ProduceItemNotification> notifications { get; } = [];

    public void AddNotification(ProduceItemNotification child) => notifications.Add(child);
}
