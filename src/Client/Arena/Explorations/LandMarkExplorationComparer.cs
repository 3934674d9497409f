namespace ZOLT;

/// <summary>Brings the sharks first that the player will miss least.</summary>
public sealed class LandMarkExplorationComparer : IComparer<FishData>
{
    public int Compare(FishData? x, FishData? y) => x is null || y is null ? (x is null).CompareTo(y is null) : SharkOrder.First(
    [
        SharkOrder.ByStars(y, x),
        SharkOrder.ByClass(x, y),
        SharkOrder.BySpecies(x, y),
        FishDataHelper.ComputeMatchmakingPower(x).CompareTo(FishDataHelper.ComputeMatchmakingPower(y)),
    ]);
}
