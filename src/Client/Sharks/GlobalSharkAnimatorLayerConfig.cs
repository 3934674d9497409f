using System.Numerics;

namespace ZOLT;

/// <summary>How strongly each layer of a shark's movement counts at each place of the game.</summary>
public sealed class GlobalSharkAnimatorLayerConfig : DataAsset
{
    public enum eFeature
    {
        DEFAULT,
        VILLAGE,
        BATTLE,
        STAGE_FEED,
        STAGE_BREED,
        STAGE_TRAIN,
        UI_TOUCH_FEEDBACK,
        UI_INFO_BABY,
        STAGE_BREED_BABY,
    }

    /// <summary>How strongly a turning shark bends.</summary>
    public Vector2 RotateBlendingAniFactor { get; set; } = new(0.5f, 0.5f);

    /// <summary>Places that are not named take those of <see cref="eFeature.DEFAULT"/>.</summary>
    public Dictionary<eFeature, List<SharkAnimatorLayerConfig>> Layers { get; } = [];

    public IReadOnlyList<SharkAnimatorLayerConfig> GetSharkAnimatorLayerConfigs(eFeature feature) =>
        Layers.TryGetValue(feature, out List<SharkAnimatorLayerConfig>? own) ? own
            : Layers.TryGetValue(eFeature.DEFAULT, out List<SharkAnimatorLayerConfig>? usual) ? usual
            : [];
}

/// <summary>The weight of one layer.</summary>
[Authored]
public sealed record SharkAnimatorLayerConfig(int LayerIndex, float Weight);
