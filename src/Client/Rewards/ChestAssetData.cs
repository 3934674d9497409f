using Vantor;

namespace ZOLT;

/// <summary>How a kind of chest looks.</summary>
[Authored]
public sealed class ChestAssetData
{
    public eChestVisualType VisualType { get; set; }

    /// <summary>Its <see cref="Animator"/> opens it at the trigger "open".</summary>
    public Template ChestModelTemplate { get; set; } = null!;

    public string ChestIcon { get; set; } = "";

    /// <summary>What shines behind it when it opens.</summary>
    public Rgba Light { get; set; }

    public static ChestAssetData? Of(eChestVisualType type) =>
        GlobalAssetbundleReference.GetInstance().ChestAssetSOList.Find(chest => chest.VisualType == type);
}
