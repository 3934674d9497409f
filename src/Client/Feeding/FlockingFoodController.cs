using System.Numerics;
using Vantor;

namespace ZOLT.Feed;

/// <summary>Food that swims: lets small fish into the water, where they gather in schools until something eats a school.</summary>
/// <remarks>All fish are made ahead and used again. Who derives from this decides where food comes from and who eats it.</remarks>
public abstract class FlockingFoodController : Base
{
    private const int SpareFood = 2;

    private readonly Queue<FlockCreature> idle = new();

    /// <summary>One school gathers at each.</summary>
    public List<SceneObject> FoodAssembleAnchor { get; } = [];

    /// <summary>The most fish of one school.</summary>
    public int GROUP_LIMITATION { get; set; } = 25;

    /// <summary>How far from the release point a fish appears, on each axis.</summary>
    public Vector2 RELEASE_POS_RANDOM_RANGE { get; set; } = new(-1, 1);

    public float FOOD_NEIGHBOUR { get; set; } = 2;

    public float TANK_SIZE { get; set; } = 2;

    public float FOOD_SIZE { get; set; } = 1;

    public Vector2 FOOD_SPEED_RANGE { get; set; } = new(0.5f, 3);

    public float FOOD_ROTATE_SPEED { get; set; } = 2;

    /// <summary>Degrees by which fish start in other directions than the controller's.</summary>
    public float FOOD_RLEASE_DELTA_EULER { get; set; } = 180;

    /// <summary>Speed with which fish shoot out of the release point.</summary>
    public float ReleaseRush { get; set; }

    /// <summary>Shows where food appears.</summary>
    public Template? ReleaseVFX { get; set; }

    public float ReleaseVFXLifetime { get; set; } = 1;

    /// <summary>The schools, one for each anchor, oldest fish first.</summary>
    [NotAuthored]
    public List<List<FlockCreature>> FoodGroup { get; } = [];

    /// <summary>The school that the next fish joins.</summary>
    [NotAuthored]
    public int ReleaseIndex { get; protected set; }

    public int GetFoodCount() => FoodGroup.Sum(static group => group.Count);

    /// <summary>Makes all fish that can be in the water at once.</summary>
    public void PrepareFood(Template food)
    {
        Clear();
        while (idle.TryDequeue(out FlockCreature? old))
        {
            old.SceneObject.Destroy();
        }

        for (int i = 0; i < (FoodAssembleAnchor.Count * GROUP_LIMITATION) + SpareFood; i++)
        {
            SceneObject fish = food.Copy(SceneObject);
            fish.Active = false;
            idle.Enqueue(fish.AddScript<FlockCreature>());
        }
    }

    /// <param name="isGiantFood">One large fish comes, whatever the amount.</param>
    public void ReleaseFood(int foodAmount, bool isGiantFood)
    {
        Vector3 place = GetReleasePosition();
        for (int i = 0; i < (isGiantFood ? 1 : foodAmount) && GetFood() is { } fish; i++)
        {
            Release(fish, place, isGiantFood);
        }

        if (ReleaseVFX is not null)
        {
            SceneObject effect = ReleaseVFX.Copy(SceneObject);
            effect.Transform.Position = place;
            effect.Destroy(ReleaseVFXLifetime);
        }
    }

    /// <summary>Something goes to eat a school: the next fish join another one.</summary>
    public virtual void CallSharkEat() => ReleaseIndex = (ReleaseIndex + 1) % FoodAssembleAnchor.Count;

    /// <summary>A school is eaten.</summary>
    public void OnEatFood(int eatIndex)
    {
        AudioManager.Play("ZOLTFoleyFeedEatRnd");
        FoodGroup[eatIndex].ForEach(RecycleFood);
        FoodGroup[eatIndex].Clear();
    }

    public virtual void Clear()
    {
        FoodGroup.ForEach(group => group.ForEach(RecycleFood));
        FoodGroup.Clear();
        FoodGroup.AddRange(FoodAssembleAnchor.Select(static _ => new List<FlockCreature>()));
        ReleaseIndex = 0;
    }

    protected virtual Vector3 GetReleasePosition() => Vector3.Zero;

    /// <summary>A fish that is not in the water; null when all are.</summary>
    protected virtual FlockCreature? GetFood() => idle.TryDequeue(out FlockCreature? fish) ? fish : null;

    protected virtual void RecycleFood(FlockCreature fish)
    {
        fish.SceneObject.Active = false;
        idle.Enqueue(fish);
    }

    private void Release(FlockCreature fish, Vector3 place, bool isGiantFood)
    {
        SceneRandom chance = Engine.Random;
        GlobalFoodScaleConfig sizes = Engine.Part<VillageSettings>().FoodScale;
        List<FlockCreature> group = FoodGroup[ReleaseIndex];
        Vector3 aside = new(chance.Range(RELEASE_POS_RANDOM_RANGE), chance.Range(RELEASE_POS_RANDOM_RANGE), chance.Range(RELEASE_POS_RANDOM_RANGE));
        fish.Transform.Position = place + aside;
        fish.Transform.LocalScale = new Vector3(
            FOOD_SIZE * chance.Range(sizes.FeedScaleRandomRange) * (isGiantFood ? sizes.FeedScaleWithGiantFood : sizes.FeedScale));
        fish.Transform.LocalAngles = new Vector3(Turn(), Turn(), 0);
        (fish.GoalTrans, fish.Flocks) = (FoodAssembleAnchor[ReleaseIndex].Transform, group);
        fish.speed = chance.Range(FOOD_SPEED_RANGE);
        fish.rotationSpeed = FOOD_ROTATE_SPEED;
        fish.Rush = ReleaseRush;
        (fish.neighbourDistance, fish.tankSize) = (FOOD_NEIGHBOUR, TANK_SIZE);
        fish.SceneObject.Active = true;
        group.Add(fish);
        if (group.Count > GROUP_LIMITATION)
        {
            RecycleFood(group[0]);
            group.RemoveAt(0);
            int free = FoodGroup.FindLastIndex(other => other.Count < GROUP_LIMITATION);
            ReleaseIndex = free < 0 ? ReleaseIndex : free;
        }

        float Turn() => chance.Range(-FOOD_RLEASE_DELTA_EULER, FOOD_RLEASE_DELTA_EULER);
    }
}
