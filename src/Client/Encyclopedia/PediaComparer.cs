using ZOLT.Client;

namespace ZOLT;

/// <summary>The order of species in the shark book: by family, the secret ones last, then by stars.</summary>
public sealed class PediaComparer : IComparer<string>
{
    public int Compare(string? x, string? y) => x is null || y is null ? string.CompareOrdinal(x, y) : CompareBreeds(x, y);

    public static int CompareBreeds(string x, string y)
    {
        IBreedClassifiable first = DataManager.Breeds.Get<IBreedClassifiable>(x);
        IBreedClassifiable second = DataManager.Breeds.Get<IBreedClassifiable>(y);
        return SharkOrder.First(
        [
            OrderOf(first).CompareTo(OrderOf(second)), first.IsHidenType.CompareTo(second.IsHidenType), first.Star.CompareTo(second.Star),
        ]);
    }

    private static int OrderOf(IBreedClassifiable breed) =>
        DataManager.ConfigFamilyChest.Get(breed.FamilyID)?.display_order ?? int.MaxValue;
}
