/*
 * Ranks fish by six SharkOrder comparisons, listed from max level down to current level.
 */
namespace ZOLT.Feed;

/// <summary>Brings first the sharks that are best worth feeding.</summary>
public sealed class FeedingComparer : IComparer<FishData>
{
    /// <summary>
    /// A null sorts after a fish, because true compares above false; two nulls are equal.
    /// </summary>
    public int Compare(FishData? x, FishData? y) => x is null || y is null ? (x is null).CompareTo(y is null) : SharkOrder.First(
    [
        SharkOrder.ByMaxLevel(x, y),
        SharkOrder.ByBusy(x, y),
        SharkOrder.ByStars(x, y),
        SharkOrder.ByClass(x, y),
        SharkOrder.BySpecies(x, y),
        SharkOrder.ByLevel(x, y),
    ]);
}
