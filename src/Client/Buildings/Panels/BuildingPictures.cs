namespace ZOLT;

/// <summary>The icons that show buildings on cards and pages.</summary>
public static class BuildingPictures
{
    public static string Of(BuildingData building) => Of(building.VisualId);

    /// <param name="visual">The name of the building's look.</param>
    public static string Of(string visual) => "building-" + visual;

    /// <summary>The look of the same building on its first level.</summary>
    public static string OfFirstLevel(string visual)
    {
        int level = visual.IndexOf("Lv", StringComparison.Ordinal);
        return Of(level < 0 ? visual : $"{visual[..level]}Lv01");
    }
}
