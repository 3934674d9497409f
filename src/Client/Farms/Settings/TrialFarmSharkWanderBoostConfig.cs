using System.Numerics;
using Vantor;
using ZOLT.Feed;

namespace ZOLT;

/// <summary>The hunt of a food rush, and how far it has come.</summary>
public sealed class TrialFarmSharkWanderBoostConfig : DataAsset
{
    /// <summary>The speed with which fish dart into the scene.</summary>
    private const float Dart = 5;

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
    public Vector2 FlockSpeedRandomRange = new(0.8f, 1.2f);
    public float FlockRotationSpeed = 3.5f;
    public float FlockNeighbourDistance = 0.6f;
    public float FlockTankSize = 0.7f;

    /// <summary>The speed of all fish.</summary>
    public float FlockSeed = 2.4f;

    /// <summary>The middle of the goals' circles.</summary>
    public Vector3 WanderAnchorPosition = new(0, 0, 0.8f);

    public float FlockGoalRadius = 1.5f;

    /// <summary>How much narrower later goals circle, from 0 to 1.</summary>
    public float FlockGoalDiscrete = 0.5f;

    /// <summary>The first goal circles so far above <see cref="FlockGoalHeightOffSet"/>, later ones less.</summary>
    public float FlockGoalHeight = 6.4f;

    public float FlockGoalHeightOffSet = -4.2f;

    /// <summary>Radians a step.</summary>
    public float FlockGoalAngVel = 0.02f;

    /// <summary>Steps by which each goal is ahead of the next.</summary>
    public int FlockGoalReleaseStep = 120;

    /// <summary>Comes and goes with the goals.</summary>
    public Template? VFXPrefab;

    public float VFXSize = 1;
    public Vector3 VFXPosition;

    /// <summary>For developers: each goal shows a <see cref="DebugGoal"/>.</summary>
    public bool DebugMode;

    public Template? DebugGoal;

    /// <summary>Seconds in which the goals come or leave.</summary>
    public float FlockGoalTweenDuration = 1.2f;

    public Vector3 FlockGoalContainerOutPosition = new(9, 3, 2);
    public Vector3 FlockGoalContainerStayPosition;

    /// <summary>Seconds that the swarm has to leave.</summary>
    public float ResetProgressDuration = 2;

    public float BoostBehaviorReadyDuration = 3;
    public float BoostBehaviorDuration = 20;

    /// <summary>The flock that passes when nobody has ordered a hunt.</summary>
    public Template? FullFlockController;

    /// <summary>Seconds that it stays.</summary>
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

    /// <summary>Puts a fish into the water near a place.</summary>
    /// <param name="pace">Its speed, give or take a little.</param>
    public FlockCreature Release(Template fish, SceneObject parent, Vector3 place, Transform goal, List<FlockCreature> school, float pace)
    {
        SceneRandom chance = parent.Engine.Random;
        SceneObject one = fish.Copy(parent);
        one.Transform.LocalPosition = place + (chance.InBall * 0.6f);
        one.Transform.LocalRotation = Angles.LookRotation(-place);
        one.Transform.LocalScale = new Vector3(FlockSize * chance.Range(0.5f, 1.5f));
        return one.AddScript<FlockCreature>(creature =>
        {
            creature.GoalTrans = goal;
            creature.Flocks = school;
            creature.speed = pace * chance.Range(FlockSpeedRandomRange);
            (creature.rotationSpeed, creature.neighbourDistance) = (FlockRotationSpeed, FlockNeighbourDistance);
            (creature.tankSize, creature.Rush) = (FlockTankSize, Dart);
        });
    }

    public void ResetProgress()
    {
        BosstReadyProgress = 0;
        BoostBehaviorTimeProgress = 0;
        BoostBehaviorFoodProgress = 0;
        (IsBoostRewardDilivered, IsBoostUIDipslayFoodComplete) = (false, false);
        PickUpPositions.Clear();
    }
}
