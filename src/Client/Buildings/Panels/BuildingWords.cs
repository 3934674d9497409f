namespace ZOLT;

/// <summary>What cards and bubbles say of buildings.</summary>
public static class BuildingWords
{
    /// <summary>The key of a few words on what a building is good for; null for one that speaks for itself.</summary>
    /// <param name="name">The key of its name.</param>
    public static string? PurposeKey(string name) => LumentaLocalization.HasKey(name + "_SPECIAL_DESC") ? name + "_SPECIAL_DESC" : null;
}
