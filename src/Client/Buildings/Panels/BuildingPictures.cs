namespace ZOLT;

/// <summary>The icons that show buildings on cards and pages.</summary>
public static class BuildingPictures
{
    /// <summary>Stands for all fish farms.</summary>
    public const string Farms = "building-FoodClownfish_Lv03";

    public static string Of(BuildingData building) => "building-" + building.VisualId;
}
