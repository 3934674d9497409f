/*
 * Keeps one shark model under a reusable object and plays its reactions. Init parks it with its
 * factory, LoadShark replaces the model at once or when an asynchronous load returns, and Recycle
 * empties it for the next use. Touch, show and level-up go through Play, which starts from IDLE
 * and returns there after a delay; GrowUp instead stops the running routine and swaps the baby for
 * the adult. ConstructState tells the factory what is free, GameplayState what may start.
 */
using System.Numerics;
using Vantor;
using ZOLT.Art.Sharks;
using ZOLT.Client;
using ZOLT.OTA;
using static ZOLT.GlobalSharkAnimatorLayerConfig;

namespace ZOLT;

/// <summary>The model of a shark that a page leafs to. It does one thing at a time, so that no movement cuts into another.</summary>
public sealed class InfoSharkVisual : Base
{
    private const float ShortSeconds = 0.5f;
    private const float LevelUpSeconds = 2;
    /// <summary>
    /// Added to the two seconds that the growth effect gets once the adult has appeared.
    /// </summary>
    private const float EffectLingers = 5;
    private const string LevelUpEffect = "pages/Sharks/effects/LevelUp";
    private const string GrowUpEffect = "pages/Sharks/effects/GrowUp";

    /// <summary>Counts the loads, so that a late model of an earlier one is dropped.</summary>
    private int load;

    /// <summary>
    /// Kept from the last load, so that Grow can give the adult the same look.
    /// </summary>
    private string skin = "";

    public enum eConstructState
    {
        RECYCLED,
        ACTIVE,
        INITIALZING,
    }

    public enum eGameplayState
    {
        NULL,
        IDLE,
        IDLE_ANIMATION,
        LEVEL_UP_ANIMATION,
        GROW_UP_ANIMATION,
        SHOW_ANIMATION,
    }

    public eConstructState ConstructState { get; private set; }

    /// <summary>
    /// NULL from Drop until a model is set, which makes Play refuse.
    /// </summary>
    public eGameplayState GameplayState { get; private set; }

    /// <summary>
    /// Null between Drop and the end of a load, and when the load brought no template.
    /// </summary>
    public SceneObject? SharkGO { get; private set; }

    public string BreedId { get; private set; } = "";

    public bool IsBaby { get; private set; }

    /// <summary>Holds the visual while it is recycled.</summary>
    public SceneObject? Factory { get; private set; }

    /// <summary>Where effects appear; they are widgets, which must not turn and grow with the model.</summary>
    [NotAuthored]
    public SceneObject? Effects { get; set; }

    /// <summary>
    /// Looked up at each use, because loading and growing replace the model.
    /// </summary>
    private Animator? Animator => SharkGO.OrNull()?.GetScript<Animator>();

    public void Init(SceneObject factory)
    {
        Factory = factory;
        Recycle();
    }

    public void Recycle()
    {
        // Must come before the drop: a delay left running would set IDLE on an empty visual, and a
        // growth would load a shark into it.
        StopRoutines();
        Drop("NULL", isBaby: false, eConstructState.RECYCLED);
        SceneObject.Parent = Factory;
        Transform.LocalPosition = Vector3.Zero;
        Transform.LocalRotation = Quaternion.Identity;
        Transform.LocalScale = Vector3.One;
    }

    /// <exception cref="BreedNotExistException">There is no such species.</exception>
    public void LoadShark(string breedId, bool forceBaby, bool sync, string look = "")
    {
        // Worked out before the drop, so an unknown species throws while the old model still
        // stands.
        string path = new SharkVisual(DataManager.Breeds.GetBreedIdentifiable(breedId).VisualId, SharkQuality.High, forceBaby, look).Path;
        skin = look;
        Drop(breedId, forceBaby, eConstructState.INITIALZING);
        Engine.Part<GameArt>();
        if (sync)
        {
            SetSharkGO(ResourceManager.LoadResource<Template>(path));
            return;
        }

        // If this load is number 3 and another call or a recycle raises the count to 4, the late
        // callback finds 3 against 4 and does nothing.
        int asked = load;
        ResourceManager.LoadResourceAsync<Template>(path, template =>
        {
            if (this.Alive() && asked == load)
            {
                SetSharkGO(template);
            }
        });
    }

    /// <summary>Answers a touch.</summary>
    public void IdelPose() => Play(eGameplayState.IDLE_ANIMATION, ShortSeconds, static shark => shark.AnswerTouch());

    public void Show() => Play(eGameplayState.SHOW_ANIMATION, ShortSeconds, static shark => shark.SetTrigger("Show"));

    public void LevelUp() => Play(eGameplayState.LEVEL_UP_ANIMATION, LevelUpSeconds, shark =>
    {
        Cheer(shark);

        // Behind the shark, which is what the player wants to see.
        SceneObject? effect = GetLevelUpVFX(LevelUpEffect);
        effect?.SiblingIndex = 0;
        effect?.Destroy(LevelUpSeconds);
    });

    /// <summary>A baby becomes an adult, whatever it is at.</summary>
    public void GrowUp()
    {
        if (IsBaby && GameplayState != eGameplayState.GROW_UP_ANIMATION)
        {
            // Otherwise the delay of a running reaction would set IDLE in the middle of the
            // growth.
            StopRoutines();
            StartRoutine(Grow());
        }
    }

    private IEnumerator<Wait?> Grow()
    {
        GameplayState = eGameplayState.GROW_UP_ANIMATION;
        Animator?.SetTrigger("LevelUp");
        SceneObject? effect = GetLevelUpVFX(GrowUpEffect);
        yield return Wait.Seconds(LevelUpSeconds);
        // Loaded synchronously, so that the animator asked for next is the adult's; setting the
        // model also ends the growth state with IDLE.
        LoadShark(BreedId, forceBaby: false, sync: true, skin);
        if (Animator is { } adult)
        {
            Cheer(adult);
        }

        // Two seconds have passed, and 2 + 5 = 7 more follow; the effect may have gone during the
        // wait.
        effect.OrNull()?.Destroy(LevelUpSeconds + EffectLingers);
    }

    private void Cheer(Animator shark)
    {
        shark.SetTrigger("LevelUp");
        AudioManager.Play("ZOLT_Bonus_LevelUp");
    }

    private SceneObject? GetLevelUpVFX(string path)
    {
        SceneObject? effect = Engine.Assets.Load<Template>(path)?.Copy(Effects ?? SceneObject);
        effect?.Name = "VFX_InfoShark_LevelUp";
        return effect;
    }

    /// <summary>
    /// Does nothing while another reaction runs, without an animator, or when the script isn't
    /// running; a refused call is not queued.
    /// </summary>
    private void Play(eGameplayState state, float seconds, Action<Animator> begin)
    {
        if (GameplayState == eGameplayState.IDLE && Animator is { } shark && IsRunning)
        {
            GameplayState = state;
            UpdateFeatureAnimatoryLayer();
            begin(shark);
            StartRoutine(DelayFunc(seconds, () => GameplayState = eGameplayState.IDLE));
        }
    }

    private void Drop(string breedId, bool isBaby, eConstructState state)
    {
        // Makes any load still under way out of date.
        load++;
        SharkGO.OrNull()?.Destroy();
        SharkGO = null;
        BreedId = breedId;
        IsBaby = isBaby;
        ConstructState = state;
        GameplayState = eGameplayState.NULL;
    }

    private void SetSharkGO(Template? model)
    {
        (ConstructState, GameplayState) = (eConstructState.ACTIVE, eGameplayState.IDLE);
        // Without a template the state is still IDLE, but Play finds no animator and refuses.
        SharkGO = model?.Copy(SceneObject);
        if (SharkGO?.GetScript<SharkStand>() is { } stand)
        {
            (SharkGO.Transform.LocalPosition, SharkGO.Transform.LocalScale) = (stand.Position, stand.Scale);
        }

        UpdateFeatureAnimatoryLayer();
    }

    private void UpdateFeatureAnimatoryLayer()
    {
        if (Animator is { } animator)
        {
            BattleSharkVisualHelper.UpdateFeatureAnimatoryLayer(animator, IsBaby ? eFeature.UI_INFO_BABY : eFeature.UI_TOUCH_FEEDBACK);
        }
    }
}
