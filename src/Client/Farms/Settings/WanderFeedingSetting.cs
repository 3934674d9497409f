using System.Numerics;
using Vantor;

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

    public float FeedEatingOpenMouthDist = 1.6f;
    public float FeedEatingRemoveFoodDist = 0.16f;

    /// <summary>Seconds that a shark takes to swallow.</summary>
    public float FeedEndAnimationDuration = 1.4f;
}
