using System.Numerics;
using Vantor;
using ZOLT.Art;

namespace ZOLT;

[Authored]
public sealed class TrialFarmSharkWanderSceneLandmarkLevelConfig
{
    /// <summary>The ground that passes by; null in open water.</summary>
    public FarmGround? Backgrounds;

    /// <summary>Fills the open water.</summary>
    public Template? BackgoundVFX;

    /// <summary>The water above, as on a screen.</summary>
    public Vector3 BackgroundColor;

    /// <summary>The water in the distance and below.</summary>
    public Vector3 FogColor;

    public List<TrialFarmSharkWanderFeedFoodConfig> FeedingFoods = [];

    /// <summary>One of the foods, by their weights.</summary>
    public TrialFarmSharkWanderFeedFoodConfig? GetRandomFeedingFood(SceneRandom chance)
    {
        int place = chance.Range(0, FeedingFoods.Sum(static food => food.Weights));
        return FeedingFoods.Find(food => (place -= food.Weights) < 0);
    }
}
