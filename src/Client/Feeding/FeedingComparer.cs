namespace ZOLT.Feed;

/// <summary>Brings first the sharks that are best worth feeding.</summary>
public sealed class FeedingComparer : IComparer<FishData>
{
    private static readonly string[] Classes = [Breed.ClassAssassin, Breed.ClassFighter, Breed.ClassTank];

    public int Compare(FishData? x, FishData? y)
    {
        if (x is null || y is null)
        {
            return (x is null).CompareTo(y is null);
        }

        foreach (int order in (ReadOnlySpan<int>)
        [
            x.IsMaxLevel.CompareTo(y.IsMaxLevel),
            y.Breed.Star.CompareTo(x.Breed.Star),
            Array.IndexOf(Classes, x.Breed.SharkClass).CompareTo(Array.IndexOf(Classes, y.Breed.SharkClass)),
            string.CompareOrdinal(x.BreedId, y.BreedId),
            y.Level.CompareTo(x.Level),
        ])
        {
            if (order != 0)
            {
                return order;
            }
        }

        return 0;
    }
}
