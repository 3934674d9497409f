using System.Numerics;

namespace ZOLT;

/// <summary>How farming sharks are fed. Places are those of the scene.</summary>
[Authored]
public sealed class WanderFeedingSetting
{
    /// <summary>Where food comes from.</summary>
    public List<Vector3> FeedFoodReleaseAnchor = [];

    /// <summary>Where it swims to. Two sharks never eat at one place.</summary>
    public List<Vector3> FeedFoodTargetPos = [];

    /// <summary>Seconds between two foods, least and most.</summary>
    public Vector2 FeedFoodReleaseDelay = new(1, 1.5f);

    public float FeedSharkDashSpeed = 15;

    /// <summary>Seconds for which a food swims before its shark goes for it.</summary>
    public float SharkStartUpDelay = 1.6f;

    /// <summary>From a shark's middle to its food: when it gets ready, opens its mouth, and snaps.</summary>
    public float FeedEatingOpenMouthDist = 1.7f;

    public float FeedEatingCloseMouthDist = 1.5f;
    public float FeedEatingRemoveFoodDist = 0.85f;

    /// <summary>For depths that have no foods of their own.</summary>
    public List<TrialFarmSharkWanderFeedFoodConfig> FeedFoodPrefabs = [];

    /// <summary>Seconds that a shark takes to swallow when no movement of its own says so.</summary>
    public float FeedEndAnimationDuration = 1.4f;
}
