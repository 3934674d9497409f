/*
 * Runs the two scenes in which the shark changes, as small state machines driven by one routine at
 * a time. A baby waits in the effect, is replaced by its adult model and shows off; an adult shows
 * off first and is then scaled up. Both end in SharkTransformFinished, which resets the states and
 * reports the end. A skip calls the next step directly, and Run stops the wait that would have led
 * there. While either state is under way, IsInCutscene holds back the feeding loops.
 */
using Vantor;

namespace ZOLT.Feed;

// How a baby becomes an adult, and how an adult grows. Each has two phases, which the player may skip one by one.
public sealed partial class SharkStageFeed
{
    private const float BabySeconds = 2;
    private const float FirstLook = 1;
    private const float LookSeconds = 0.5f;

    /// <summary>
    /// Has no lifetime of its own: it stays until SharkTransformFinished or ResetTransformations
    /// destroys it.
    /// </summary>
    private SceneObject? adultTransVfx;
    private Routine? phase;

    public enum eAdultTransState
    {
        BABY,
        TRANSFORMING,
        TRANSFORMED,
        ADULT,
    }

    public enum eGrowthTransState
    {
        IDLE,
        TRANSFORMING,
        TRANSFORMED,
    }

    /// <summary>Where a baby is put to grow up.</summary>
    public SceneObject BabyTransformAnchor { get; set; } = null!;

    /// <summary>Where an adult shows off.</summary>
    public SceneObject AdultTransformAnchor { get; set; } = null!;

    /// <summary>Surrounds a shark that grows.</summary>
    public Template AdultTransformVFX { get; set; } = null!;

    /// <summary>Seconds for which a grown shark stays in the effect.</summary>
    public float AdultTransformVFXLifeTime { get; set; } = 2;

    /// <summary>Flashes at the moment in which the shark changes.</summary>
    public Template ChangeVFX { get; set; } = null!;

    [NotAuthored]
    public eAdultTransState AdultTransState { get; private set; }

    [NotAuthored]
    public eGrowthTransState GrowthTransState { get; private set; }

    /// <summary>A shark is growing: it eats nothing meanwhile.</summary>
    public bool IsInCutscene =>
        AdultTransState is eAdultTransState.TRANSFORMING or eAdultTransState.TRANSFORMED || GrowthTransState != eGrowthTransState.IDLE;

    /// <summary>
    /// Takes the starting state from the fish, and removes the effect of a scene that was cut short
    /// by showing another shark.
    /// </summary>
    private void ResetTransformations(FishData fish)
    {
        adultTransVfx.OrNull()?.Destroy();
        (AdultTransState, GrowthTransState) = (fish.IsAdult ? eAdultTransState.ADULT : eAdultTransState.BABY, eGrowthTransState.IDLE);
    }

    private void StartAdultTransform()
    {
        ClearFood();
        // Both a level-up and a message lead here, so the state check keeps a second call from
        // starting the scene again. The food is cleared in either case.
        if (Shark.Alive() && AdultTransState == eAdultTransState.BABY)
        {
            AdultTransState = eAdultTransState.TRANSFORMING;
            BeginAt(BabyTransformAnchor);
            Run(DelayFunc(BabySeconds, AdultTransformed));
        }
    }

    private void AdultTransformed()
    {
        AdultTransState = eAdultTransState.TRANSFORMED;
        // The model is chosen anew from the fish's present data. This has to come before ShowOff
        // and Flash, which work on the current Shark.
        GenerateShark(SharkData!, usingVFX: false);
        ShowOff(AdultTransformAnchor);
        Flash();
        Run(AfterShowingOff(SharkTransformFinished));
    }

    private void StartGrowthTransform()
    {
        ClearFood();
        if (Shark.Alive() && GrowthTransState == eGrowthTransState.IDLE)
        {
            GrowthTransState = eGrowthTransState.TRANSFORMING;
            BeginAt(AdultTransformAnchor);
            // The old size is kept while the shark shows off; the new one comes only with
            // GrowthTransformed.
            Run(AfterShowingOff(() => GrowthTransformed(AdultTransformVFXLifeTime)));
        }
    }

    private void GrowthTransformed(float lifetime)
    {
        GrowthTransState = eGrowthTransState.TRANSFORMED;
        UpdateScale(SharkData!);
        Flash();
        Run(DelayFunc(lifetime, SharkTransformFinished));
    }

    private void SkipAdultTransform()
    {
        switch (AdultTransState)
        {
            // The first skip jumps to the adult model, a second one ends the scene. A skip after
            // 0.5 of the 2 seconds drops the remaining 1.5.
            case eAdultTransState.TRANSFORMING:
                AdultTransformed();
                break;
            case eAdultTransState.TRANSFORMED:
                SharkTransformFinished();
                break;
            default:
                Engine.Log.Error($"SkipAdultTransform Invalid State : {AdultTransState}");
                break;
        }
    }

    private void SkipGrowthTransform()
    {
        if (GrowthTransState == eGrowthTransState.TRANSFORMING)
        {
            // With a lifetime of 0 the new size and the flash still come, but the scene ends
            // without the usual stay in the effect.
            GrowthTransformed(lifetime: 0);
        }
        else
        {
            SharkTransformFinished();
        }
    }

    private void SharkTransformFinished()
    {
        phase?.Stop();
        adultTransVfx.OrNull()?.Destroy();
        Shark!.Transformed();
        // Has to be read before the states are reset below, as it decides which of the two
        // messages is sent. The message goes last, so its receivers find IsInCutscene false.
        bool isNewAdult = AdultTransState == eAdultTransState.TRANSFORMED;
        (AdultTransState, GrowthTransState) = (eAdultTransState.ADULT, eGrowthTransState.IDLE);
        facade.SendMessageCommand(isNewAdult ? NotiConst.FISH_ADULT_TRANSFORM_FINISH : NotiConst.FISH_GROWTH_TRANSFORM_FINISH);
    }

    /// <summary>A phase takes the place of the one before, so that a skipped one never comes due.</summary>
    private void Run(IEnumerator<Wait?> steps)
    {
        phase?.Stop();
        phase = StartRoutine(steps);
    }

    private void BeginAt(SceneObject anchor)
    {
        ShowOff(anchor);
        adultTransVfx = AdultTransformVFX.CopyAt(SceneObject, anchor.Transform.Position);
    }

    private void ShowOff(SceneObject anchor)
    {
        // Transformed, called in SharkTransformFinished, is the counterpart of this call.
        Shark!.Transforming();
        Shark.OnLevelUp();
        (Shark.Transform.Position, Shark.Transform.Rotation) = (anchor.Transform.Position, anchor.Transform.Rotation);
    }

    private void Flash() => ChangeVFX.CopyAt(SceneObject, SharkPosition).Destroy(LevelSeconds);

    /// <summary>
    /// Waits at least FirstLook plus one LookSeconds, 1.5 seconds, and looks at the animation every
    /// half second in between. If it ends after 1.2 seconds, the look at 1.5 finds it over and the
    /// next step runs at about 2.
    /// </summary>
    private IEnumerator<Wait?> AfterShowingOff(Action then)
    {
        Animator animator = Shark!.SceneObject.GetScript<Animator>()!;
        yield return Wait.Seconds(FirstLook);
        while (animator.IsIn(SharkData?.Breed.SharkClass + "_levelup", animator.LayerOf("Feeding")))
        {
            yield return Wait.Seconds(LookSeconds);
        }

        yield return Wait.Seconds(LookSeconds);
        then();
    }
}
