using Vantor;

namespace ZOLT;

/// <summary>How a kind of chest looks.</summary>
[Authored]
public sealed class ChestAssetData
{
    public eChestVisualType VisualType { get; set; }

    /// <summary>Path of the model, whose <see cref="Animator"/> opens it at the trigger "open".</summary>
    public string ChestModelTemplate { get; set; } = "";

    public string ChestIcon { get; set; } = "";

    /// <summary>What shines behind it when it opens.</summary>
    public Rgba Light { get; set; }

    public static ChestAssetData? Of(eChestVisualType type) =>
        GlobalAssetbundleReference.GetInstance().ChestAssetSOList.Find(chest => chest.VisualType == type);
}
