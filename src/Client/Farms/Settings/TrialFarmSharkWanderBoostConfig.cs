using System.Numerics;
using Vantor;

namespace ZOLT;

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
