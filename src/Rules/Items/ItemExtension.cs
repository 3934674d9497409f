namespace ZOLT;

/// <summary>An item with what a page needs to know about it.</summary>
public sealed class ItemExtension(Item item, object[] data)
{
    public Item Item { get; } = item;

    public object[] Data { get; } = data;
}
