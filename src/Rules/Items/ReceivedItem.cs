namespace ZOLT;

/// <summary>One thing that a message has brought.</summary>
/// <param name="Item">The thing as it was promised, which may be a pack.</param>
/// <param name="Given">What the player got: the thing itself, or what was drawn from the pack.</param>
public sealed record ReceivedItem(Item Item, List<Item> Given);
