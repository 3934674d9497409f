using System.Numerics;
using Vantor;

namespace ZOLT.Feed;

/// <summary>The food of the feeding stage: it comes from where the finger is, and the stage's shark eats one school after the other.</summary>
public sealed class SharkFeedingFoodController : FlockingFoodController
{
    private const float EffectSeconds = 1.5f;

    public SharkFeedingFoodCameraCollider ColliderController { get; set; } = null!;

    /// <summary>Whirls behind a shark that sets off.</summary>
    public Template DashVFX { get; set; } = null!;

    /// <summary>Crumbs and bubbles at the mouth.</summary>
    public Template BiteVFX { get; set; } = null!;

    /// <summary>The school that the shark eats next.</summary>
    [NotAuthored]
    public int EatIndex { get; private set; }

    [NotAuthored]
    public FeedSharkVisual? Shark { get; set; }

    public override void CallSharkEat()
    {
        if (Shark.OrNull() is not { WanderingState: WanderShark.eState.WANDERING } shark)
        {
            return;
        }

        // A full school sends fish on to another one, so the next in turn may be empty.
        for (int i = 0; i < FoodGroup.Count && FoodGroup[EatIndex].Count == 0; i++)
        {
            EatIndex = (EatIndex + 1) % FoodGroup.Count;
        }

        shark.DashTo(FoodAssembleAnchor[EatIndex], biting: true);
        DashVFX.CopyAt(SceneObject, shark.Transform.Position, shark.Transform.Rotation).Destroy(EffectSeconds);
        ReleaseIndex = EatIndex;
        base.CallSharkEat();
    }

    /// <summary>The jaws snap.</summary>
    public void OnSharkArriveFoodAssembleAnchor()
    {
        BiteVFX.CopyAt(SceneObject, Shark!.Mouth).Destroy(EffectSeconds);
        OnEatFood(EatIndex);
        EatIndex = (EatIndex + 1) % FoodAssembleAnchor.Count;
    }

    public override void Clear()
    {
        EatIndex = 0;
        base.Clear();
    }

    protected override Vector3 GetReleasePosition() => ColliderController.GetFeedPosition();
}
