using Vantor;

namespace ZOLT.OTA;

/// <summary>A place that patched bundles come from.</summary>
public interface IHotFix
{
    /// <summary>The patch in force; null for none.</summary>
    string? PatchVersion { get; }

    bool IsHotfixed(string bundleName);

    /// <summary>The patched bundle; null when it cannot be had.</summary>
    AssetBundle? LoadHotfixBundle(string bundleName);

    /// <summary>Takes the place of the build's manifest; null when the patch has none.</summary>
    AssetBundleManifest? GetPatchedAssetBundleManifest();
}
