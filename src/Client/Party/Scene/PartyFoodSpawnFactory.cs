using System.Numerics;
using Vantor;
using ZOLT.Feed;

namespace ZOLT.Party;

/// <summary>The schools of a party: each bursts into the water at its own place, darts away, and comes back to be eaten.</summary>
public sealed class PartyFoodSpawnFactory : FlockingFoodController
{
    /// <summary>All fish that were ever made, by their food; those that are switched off are free.</summary>
    private readonly Dictionary<Template, List<FlockCreature>> pools = [];
    private Template currentFoodPrefab = null!;

    /// <summary>Where each school darts to.</summary>
    public List<SceneObject> FoodDashAnchor { get; } = [];

    public float FoodInitializeDuration { get; set; } = 1;

    public float FoodDashDuration { get; set; } = 2;

    public Vector2 FoodDashSpeedRange { get; set; } = new(8, 9);

    public float FoodDashRotateSpeed { get; set; } = 1;

    /// <summary>Shows where a school was eaten.</summary>
    public Template? EatVFX { get; set; }

    public void Serve(int foodIndex, Template food, int amount)
    {
        (ReleaseIndex, currentFoodPrefab) = (foodIndex, food);
        pools.TryAdd(food, []);
        FoodAssembleAnchor[foodIndex].GetScriptInParents<PathMover>()?.Seek(0);
        ReleaseFood(amount, isGiantFood: false);
        StartRoutine(Dart(foodIndex));
    }

    /// <summary>What a guest swims after.</summary>
    public SceneObject GetFoodEatAnchor(int eatIndex) => FoodGroup[eatIndex] is [var first, ..] ? first.SceneObject : FoodAssembleAnchor[eatIndex];

    public void OnSharkArriveFoodAssembleAnchor(int eatIndex)
    {
        EatVFX?.Copy(null, GetFoodEatAnchor(eatIndex).Transform.Position, Quaternion.Identity);
        OnEatFood(eatIndex);
    }

    protected override void OnCreated() => Clear();

    protected override Vector3 GetReleasePosition() => FoodAssembleAnchor[ReleaseIndex].Transform.Position;

    protected override FlockCreature GetFood()
    {
        List<FlockCreature> pool = pools[currentFoodPrefab];
        if (pool.Find(static fish => !fish.SceneObject.Active) is not { } free)
        {
            pool.Add(free = currentFoodPrefab.Copy(SceneObject).AddScript<FlockCreature>());
        }

        return free;
    }

    protected override void RecycleFood(FlockCreature fish) => fish.SceneObject.Active = false;

    private IEnumerator<Wait?> Dart(int foodIndex)
    {
        yield return Wait.Seconds(FoodInitializeDuration);
        Send(FoodDashAnchor[foodIndex], FoodDashSpeedRange, FoodDashRotateSpeed);
        yield return Wait.Seconds(FoodDashDuration);
        Send(FoodAssembleAnchor[foodIndex], FOOD_SPEED_RANGE, FOOD_ROTATE_SPEED);

        void Send(SceneObject goal, Vector2 speeds, float turning) => FoodGroup[foodIndex].ForEach(
            fish => (fish.GoalTrans, fish.speed, fish.rotationSpeed) = (goal.Transform, Engine.Random.Range(speeds), turning));
    }
}
