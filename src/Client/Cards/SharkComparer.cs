namespace ZOLT;

/// <summary>Keeps sharks of one species together, the rarest species first.</summary>
public sealed class SharkComparer : IComparer<FishData>
{
    public int Compare(FishData? x, FishData? y) => x is null || y is null ? (x is null).CompareTo(y is null) : SharkOrder.First(
        [SharkOrder.ByStars(x, y), SharkOrder.ByClass(x, y), SharkOrder.BySpecies(x, y), SharkOrder.ByLevel(x, y)]);
}
