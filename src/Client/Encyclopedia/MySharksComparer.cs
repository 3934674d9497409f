namespace ZOLT;

/// <summary>The player's own sharks: what is new comes first, then the rarest species.</summary>
public sealed class MySharksComparer : IComparer<FishData>
{
    /// <summary>Young ones first.</summary>
    public static int AdultCompare(FishData x, FishData y) => x.IsAdult.CompareTo(y.IsAdult);

    public int Compare(FishData? x, FishData? y) => x is null || y is null ? (x is null).CompareTo(y is null) : SharkOrder.First(
        [y.IsNew.CompareTo(x.IsNew), SharkOrder.ByStars(x, y), SharkOrder.BySpecies(x, y), SharkOrder.ByLevel(x, y)]);
}
