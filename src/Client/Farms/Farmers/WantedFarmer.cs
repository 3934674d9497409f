using ZOLT.Client;

namespace ZOLT;

/// <summary>Says what a place on a farm asks of the shark that is to take it.</summary>
public static class WantedFarmer
{
    /// <summary>Null for a place that any species may take, or any of a class.</summary>
    public static Breed? BreedOf(TrialFarmConfigElementSlot slot) =>
        string.IsNullOrEmpty(slot.breed_id) ? null : DataManager.Breeds.Find<Breed>(slot.breed_id);

    public static string TitleOf(TrialFarmConfigElementSlot slot) => BreedOf(slot) is { } breed
        ? SharkNames.Of(breed)
        : LumentaLocalization.TryGet(string.IsNullOrEmpty(slot.breed_type) ? "FARM_ANY_SHARK" : "SHARK_CLASS_" + slot.breed_type.ToUpperInvariant());

    public static string WriteLevel(int level) => LumentaLocalization.TryGet("FARM_LEVEL_FROM", ("NUM", level));

    /// <summary>The number of stars, with one that looks as those of their quality do.</summary>
    public static string WriteStars(int stars, int quality) =>
        $"{Amounts.Write(stars)}[{GlobalAssetbundleReference.GetInstance().SharkStars.GetWithProgress(stars, Math.Max(1, quality), stars).Icon}]";
}
