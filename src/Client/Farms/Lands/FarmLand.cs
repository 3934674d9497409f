using ZOLT.Client;

namespace ZOLT;

/// <summary>A trial's land has two farms: that of the trial, known by its section, and that of a shark family, known by its area.</summary>
internal static class FarmLand
{
    /// <summary>The family's area on a section's land.</summary>
    /// <exception cref="KeyNotFoundException">There is no such section.</exception>
    public static string AreaOf(string sectionId) =>
        DataManager.GameConfigCollection.GetTrialConfig().GetSection(sectionId)?.area_id.ToString()
        ?? throw new KeyNotFoundException($"There is no trial section {sectionId}.");

    /// <summary>An hour's food, as all pages of the farms write it.</summary>
    public static string PerHour(long food) => $"[food] {ItemService.FormatFoodAmount(food)} /H";

    /// <summary>The number of a depth.</summary>
    public static string DepthOf(int level) => LumentaLocalization.TryGet($"LANDMARK_LEVEL{level}_NUM");

    public static string NameOf(string sectionId) => LumentaLocalization.TryGet(sectionId.ToUpperInvariant() + "_LANDMARK");
}
