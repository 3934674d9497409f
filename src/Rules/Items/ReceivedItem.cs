namespace ZOLT;

/// <summary>One thing that a message or a victory has brought.</summary>
/// <param name="Item">The thing as it was promised, which may be a pack.</param>
/// <param name="Given">What the player got: the thing itself, what was drawn from the pack, or what is paid for a species that was known.</param>
public sealed record ReceivedItem(Item Item, List<Item> Given);
