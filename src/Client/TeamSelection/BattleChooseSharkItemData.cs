namespace ZOLT;

/// <summary>How a card stands in a choice of sharks.</summary>
/// <param name="selected">It waits for a slot.</param>
/// <param name="shaking">A tap on it counts now.</param>
/// <param name="showLevel">It shows its level rather than its power.</param>
/// <param name="busy">It must be called back first.</param>
/// <param name="customData">What the page wants its cards to read.</param>
public sealed record BattleChooseSharkItemData(
    FishData fish, bool selected, bool shaking, bool showLevel, bool busy = false, object? customData = null);

/// <summary>A line of sharks to choose from.</summary>
/// <param name="StateOf">Asked whenever something has changed.</param>
public sealed record BattleChooseSharkRowData(IReadOnlyList<SharkCardData> Cards, Func<FishData, BattleChooseSharkItemData> StateOf)
    : SharkListItemRowData(Cards);
