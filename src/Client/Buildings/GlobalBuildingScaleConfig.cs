namespace ZOLT;

/// <summary>How large buildings are shown.</summary>
public sealed class GlobalBuildingScaleConfig : DataAsset
{
    public float VillageScale { get; set; } = 1;
}
