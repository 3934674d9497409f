using System.Numerics;
using Vantor;

namespace ZOLT.Feed;

/// <summary>The food of the feeding stage: it comes from where the finger is, and the stage's shark eats one school after the other.</summary>
public sealed class SharkFeedingFoodController : FlockingFoodController
{
    /// <summary>How far above the page's edge food appears when the finger lies on the page, as a share of the screen.</summary>
    private const float AboveEdge = 0.02f;


    public StageCamera Camera { get; set; } = null!;

    /// <summary>Distance from the camera at which food appears.</summary>
    public float StartDeep { get; set; } = 7;

    public Vector2 RandomRange { get; set; } = new(-1, 1);

    /// <summary>The school that the shark eats next.</summary>
    [NotAuthored]
    public int EatIndex { get; private set; }

    [NotAuthored]
    public FeedSharkVisual? Shark { get; set; }

    /// <summary>The middle of the school that is eaten next.</summary>
    public Vector3 EatPlace
    {
        get
        {
            List<FlockCreature> group = FoodGroup[EatIndex];
            Vector3 sum = Vector3.Zero;
            group.ForEach(fish => sum += fish.Transform.Position);
            return group.Count > 0 ? sum / group.Count : FoodAssembleAnchor[EatIndex].Transform.Position;
        }
    }

    public override void CallSharkEat()
    {
        // The school that has waited longest may have been left empty.
        for (int i = 0; i < FoodGroup.Count && FoodGroup[EatIndex].Count == 0; i++)
        {
            EatIndex = (EatIndex + 1) % FoodGroup.Count;
        }

        if (Shark.Alive() && Shark.DashToFood())
        {
            ReleaseIndex = EatIndex;
            base.CallSharkEat();
        }
    }

    /// <summary>The jaws snap.</summary>
    public void OnSharkArriveFoodAssembleAnchor()
    {
        OnEatFood(EatIndex);
        EatIndex = (EatIndex + 1) % FoodAssembleAnchor.Count;
    }

    public override void Clear()
    {
        EatIndex = 0;
        base.Clear();
    }

    protected override Vector3 GetReleasePosition()
    {
        IWindow window = Engine.Platform.Window;
        Vector2 finger = Engine.Input.Pointer;
        float lowest = Engine.Part<StageWindow>().LowerEdge + (window.Height * AboveEdge);
        finger = Vector2.Clamp(finger, new Vector2(0, lowest), new Vector2(window.Width, window.Height));
        return Camera.Camera.ScreenToWorld(new Vector3(finger, StartDeep + Engine.Random.Range(RandomRange.X, RandomRange.Y)));
    }
}
