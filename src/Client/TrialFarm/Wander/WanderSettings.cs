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
    public float DestroyVFXLifetime = 1.5f;

    /// <summary>Share of its way that it swims in a second.</summary>
    public float Speed = 0.6f;

    public bool ShakeCamera;
}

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

/// <summary>How farming sharks fight intruders.</summary>
[Authored]
public sealed class WanderFightSetting
{
    public float FightSharkDashSpeed = 15;

    /// <summary>Both sharks circle this point.</summary>
    public Vector3 FightTaregtPos;

    /// <summary>The intruder comes from here, and flees there.</summary>
    public Vector3 FightOpponentBornAnchor = new(6, 1, 0);

    /// <summary>Seconds of biting.</summary>
    public float FightBitingAnimationDuration = 4.8f;

    public Vector3 FightPlayerCelebratePos;
    public float FightWinPoseDuration = 1.6f;

    /// <summary>Where a beaten intruder was.</summary>
    public Template? DefeatVFX;
}

/// <summary>How sharks dive to a deeper level of their land.</summary>
[Authored]
public sealed class WanderDiveSetting
{
    /// <summary>Seconds until an ordered dive begins.</summary>
    public float DiveLaunchDelay = 1;

    /// <summary>Seconds that the new team gathers before it dives.</summary>
    public float DiveDelayIntroDuration = 0.8f;

    /// <summary>Sharks set out so many seconds after each other, least and most.</summary>
    public Vector2 DiveDelayToPreparePosition = new(0.05f, 0.25f);

    /// <summary>The way down of each shark.</summary>
    public TrialFarmSharkWanderDiveTimeline? DiveTimeline;

    /// <summary>Surrounds the sharks on their way down.</summary>
    public Template? DiverBackgroundPrefab;

    /// <summary>Units by which the sharks come from above in the end.</summary>
    public float DiveLandHeight = 4;

    public float DiveResetDuration = 1.5f;
    public Template? DiveLandingVFX;
}

/// <summary>The ways down of a team: one line for each place.</summary>
public sealed class TrialFarmSharkWanderDiveTimeline : DataAsset
{
    public List<TRialFarmSharkWanderDiveTimelineLine> Timelines = [];
}

[Authored]
public sealed class TRialFarmSharkWanderDiveTimelineLine
{
    public List<TrialFarmSharkWanderDiveTimelineKeyframe> Line = [];
}

[Authored]
public sealed class TrialFarmSharkWanderDiveTimelineKeyframe
{
    public Vector3 Position;

    /// <summary>Seconds on the way there.</summary>
    public float Duration = 0.5f;

    /// <summary>A movement with which the way begins.</summary>
    public string AnimationTrigger = "";
}

/// <summary>The hunt of a food rush, and how far it has come.</summary>
public sealed class TrialFarmSharkWanderBoostConfig : DataAsset
{
    /// <summary>The path of a fish's model.</summary>
    public string FlockCreaturePrefab = "";

    public List<Vector3> ReleaseAnchors = [];

    /// <summary>Goals that the schools circle.</summary>
    public int GoalAmount = 5;

    public int CreatureAmount = 120;
    public int CreatureAmountPreFlock = 12;

    /// <summary>Seconds between two schools.</summary>
    public float FlockReleasePeriod = 0.25f;

    public float FlockSize = 0.2f;
    public Vector2 FlockSpeedRandomRange = new(1.2f, 2.4f);
    public float FlockRotationSpeed = 3.5f;
    public float FlockNeighbourDistance = 0.6f;
    public float FlockTankSize = 0.7f;

    /// <summary>How far goals circle the middle, across and up.</summary>
    public Vector2 FlockGoalRadius = new(1.5f, 2.6f);

    /// <summary>Radians a second.</summary>
    public float FlockGoalAngVel = 0.55f;

    /// <summary>Seconds in which the schools leave.</summary>
    public float FlockGoalTweenDuration = 1.2f;

    public Vector3 FlockGoalContainerOutPosition = new(9, 3, 2);

    public float BoostBehaviorReadyDuration = 3;
    public float BoostBehaviorDuration = 20;

    /// <summary>Seconds that the full swarm stays when nobody has ordered a hunt.</summary>
    public float BoostFullFlockBehaviorDuration = 9;

    public Template? SharkBiteVFX;
    public float SharkBiteVFXLifetime = 1.5f;

    /// <summary>Seconds between two bubbles at least.</summary>
    public float PickUpFrequency = 1;

    /// <summary>0 to 1 until the hunt begins, and 1 while it lasts.</summary>
    [NotAuthored]
    public float BosstReadyProgress;

    /// <summary>0 to 1 while the sharks hunt.</summary>
    [NotAuthored]
    public float BoostBehaviorTimeProgress;

    /// <summary>The share of the reward that the player has seen.</summary>
    [NotAuthored]
    public float BoostBehaviorFoodProgress;

    /// <summary>The player has the reward: the hunt is over.</summary>
    [NotAuthored]
    public bool IsBoostRewardDilivered;

    /// <summary>The counter has come to its end.</summary>
    [NotAuthored]
    public bool IsBoostUIDipslayFoodComplete;

    /// <summary>Places in the scene where sharks have caught something.</summary>
    [NotAuthored]
    public List<Vector3> PickUpPositions = [];

    public void ResetProgress()
    {
        (BosstReadyProgress, BoostBehaviorTimeProgress, BoostBehaviorFoodProgress) = (0, 0, 0);
        (IsBoostRewardDilivered, IsBoostUIDipslayFoodComplete) = (false, false);
        PickUpPositions.Clear();
    }
}
