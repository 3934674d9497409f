namespace ZOLT;

public sealed class GlobalUIConfig : DataAsset
{
    /// <summary>The margin at the top of tall screens that report none, as a share of their height.</summary>
    public float TopMarginRatio { get; set; }
}
