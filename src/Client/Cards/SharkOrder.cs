namespace ZOLT;

/// <summary>What orders of sharks are made of. Answers below zero put the first shark first.</summary>
public static class SharkOrder
{
    private static readonly string[] Classes = [Breed.ClassAssassin, Breed.ClassFighter, Breed.ClassTank];

    /// <summary>The first answer that tells the two apart.</summary>
    public static int First(ReadOnlySpan<int> answers)
    {
        foreach (int answer in answers)
        {
            if (answer != 0)
            {
                return answer;
            }
        }

        return 0;
    }

    /// <summary>More stars first.</summary>
    public static int ByStars(FishData x, FishData y) => y.Breed.Star.CompareTo(x.Breed.Star);

    /// <summary>Those that strike first, then those that bite, then those that endure; other classes last.</summary>
    public static int ByClass(FishData x, FishData y) => RankOf(x).CompareTo(RankOf(y));

    public static int BySpecies(FishData x, FishData y) => string.CompareOrdinal(x.BreedId, y.BreedId);

    public static int ByLevel(FishData x, FishData y) => y.Level.CompareTo(x.Level);

    /// <summary>Free sharks first.</summary>
    public static int ByBusy(FishData x, FishData y) => x.IsBusy().CompareTo(y.IsBusy());

    /// <summary>Those that can still grow first.</summary>
    public static int ByMaxLevel(FishData x, FishData y) => x.IsMaxLevel.CompareTo(y.IsMaxLevel);

    /// <summary>Stronger first.</summary>
    public static int ByPower(FishData x, FishData y) =>
        FishDataHelper.ComputeMatchmakingPower(y).CompareTo(FishDataHelper.ComputeMatchmakingPower(x));

    private static int RankOf(FishData fish) => Array.IndexOf(Classes, fish.Breed.SharkClass) is >= 0 and var rank ? rank : Classes.Length;
}
