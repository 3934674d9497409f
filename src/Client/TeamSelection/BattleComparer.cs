namespace ZOLT;

/// <summary>Brings the strongest sharks first, as duels and trials list them.</summary>
public class BattleComparer : IComparer<FishData>
{
    public int Compare(FishData? x, FishData? y) => x is null || y is null ? (x is null).CompareTo(y is null) : SharkOrder.First(
    [
        SharkOrder.ByStars(x, y),
        SharkOrder.ByPower(x, y),
        SharkOrder.ByClass(x, y),
        SharkOrder.BySpecies(x, y),
    ]);
}

/// <summary>The order in which events list sharks.</summary>
public sealed class BattleEventComparer : BattleComparer;
