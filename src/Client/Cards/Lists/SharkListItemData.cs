using Vantor;

namespace ZOLT;

/// <summary>What one line of a list of sharks shows.</summary>
public abstract record SharkListItemData;

/// <summary>The line above a group.</summary>
/// <param name="Title">Its words, in the player's language.</param>
/// <param name="Icon">A sign before them, or nothing.</param>
/// <param name="Amount">What stands at its end, such as the number of sharks.</param>
/// <param name="Ground">The group's colour, if it has one.</param>
public record SharkListItemHeaderData(string Title, string Icon = "", string Amount = "", Skin? Ground = null) : SharkListItemData;

/// <summary>A line of cards.</summary>
/// <param name="IsSelected">Whether a card is the chosen one; null where none is.</param>
public record SharkListItemRowData(IReadOnlyList<SharkCardData> Cards, Predicate<SharkCardData>? IsSelected = null) : SharkListItemData;

/// <summary>The last line, about sharks that are not in the list.</summary>
public sealed record SharkListItemHideData(int count) : SharkListItemData;
