namespace ZOLT;

/// <summary>Stands in a file for an asset that is loaded only when somebody asks for it, and is not kept.</summary>
/// <remarks>A member of the asset's own type would load it with the file, and hold it and its bundles as long as that lives.</remarks>
[Authored]
public abstract class AssetBundleProxy
{
    /// <summary>The asset's path; where the proxy stands for a family, with places such as {0}.</summary>
    public string asset { get; set; } = "";

    /// <summary>The path with its places filled.</summary>
    public string GetAsset(params ReadOnlySpan<object?> format) =>
        format.IsEmpty ? asset : string.Format(asset, format);
}
