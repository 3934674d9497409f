using Vantor;

namespace ZOLT;

/// <summary>Signs and effects that several views show over creatures and places.</summary>
public sealed class CommonVFXReferenceConfig : DataAsset
{
    /// <summary>Over an area whose explorers are back.</summary>
    public Template? EventDone { get; set; }

    public Template? ReefRequestHint { get; set; }

    public Template? SeaAnimalInteractionHint { get; set; }

    public Template? SeaAnimalInteractionSuccess { get; set; }

    public Template? SeaAnimalHarvestHint { get; set; }

    public static CommonVFXReferenceConfig Instance => GlobalAssetbundleReference.GetInstance().VfxReference!;
}
