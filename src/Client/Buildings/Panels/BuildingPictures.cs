namespace ZOLT;

/// <summary>The icons that show buildings on cards and pages.</summary>
public static class BuildingPictures
{
    public static string Of(BuildingData building) => "building-" + building.VisualId;
}
