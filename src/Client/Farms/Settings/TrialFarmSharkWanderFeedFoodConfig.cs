using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>A food that farming sharks are given.</summary>
public sealed class TrialFarmSharkWanderFeedFoodConfig : DataAsset
{
    public enum eFoodDestroyMode
    {
        IMMEDIATELY = 0,
        ANIMATION = 1,

        /// <summary>A school: each bite takes some of it.</summary>
        MULTI_BITE = 2,
    }

    public int Weights = 10;

    /// <summary>The path of its model.</summary>
    public string Prefab = "";

    public float Scale = 1;

    /// <summary>Animals in a school.</summary>
    public int Amount = 1;

    public eFoodDestroyMode DestroyMode;
    public string DestroyAnimationTrigger = "";
    public float DestroyAnimationDelay;
    public float DestroyAnimationModeDuration;
    public Template? DestroyVFXPrefab;

    /// <summary>Shows at the shark's mouth with every bite but the last.</summary>
    public Template? DestroyLiteVFXPrefab;

    public float DestroyVFXLifetime = 1.5f;

    /// <summary>Where it comes from; empty for the scene's own places.</summary>
    public List<Vector3> FeedFoodReleaseAnchor = [];

    /// <summary>It swims to <see cref="TargetPosition"/>, not to one of the scene's places.</summary>
    public bool FeedFoodTargetPosOverride;

    public Vector3 TargetPosition;

    /// <summary>Share of its way that it swims in a second.</summary>
    public float Speed = 0.6f;

    public bool ShakeCamera;
}
