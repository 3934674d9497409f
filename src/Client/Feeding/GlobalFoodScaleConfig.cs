/*
 * Holds size factors for food; FlockingFoodController multiplies FOOD_SIZE by a random one and by
 * FeedScale or FeedScaleWithGiantFood.
 */
using System.Numerics;

namespace ZOLT;

/// <summary>How large food is shown.</summary>
public sealed class GlobalFoodScaleConfig : DataAsset
{
    public float VillageScale { get; set; } = 8;

    public float FeedScale { get; set; } = 1;

    public float FeedScaleWithGiantFood { get; set; } = 1;

    public Vector2 FeedScaleRandomRange { get; set; } = new(0.5f, 1.5f);
}
