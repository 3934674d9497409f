using Vantor;

namespace ZOLT;

/// <summary>A copy of a shark that plays a part in the scene of a skill.</summary>
public class BattleSharkCutsceneVisual : Base
{
    /// <summary>The scene begins close on whose skill it is. Others come into the picture so many seconds before they act.</summary>
    private const float Entrance = 0.4f;

    /// <summary>Nobody suffers half outside the picture.</summary>
    private const float OthersInPicture = 0.75f;

    private readonly List<SceneObject> effects = [];

    /// <summary>The part that it plays.</summary>
    [NotAuthored]
    public BattleCutsceneSharkConfig? CutsceneSharkConfig { get; private set; }

    /// <summary>The size that the model has before a part changes it.</summary>
    public float Size { get; set; } = 1;

    /// <summary>So much of its limbs the camera keeps while the skill is its own.</summary>
    protected virtual float CloseUp => 0.3f;

    protected Animator Animator => SceneObject.GetScriptInTree<Animator>()!;

    /// <summary>Comes onto the stage and plays a part.</summary>
    public void Play(BattleCutsceneSharkConfig part)
    {
        CutsceneSharkConfig = part;
        SceneObject.Active = true;
        Transform.LocalPosition = part.Position;
        Transform.LocalAngles = part.Roatation;
        Transform.LocalScale = part.Scale * Size;
        UpdateFeatureAnimatoryLayer();
        StartRoutine(DelayFunc(part.TriggerDelay, () => Animator.SetTrigger(part.AniTrigger)));
        FighterFigure figure = SceneObject.GetScript<FighterFigure>()!;
        figure.IsFramed = part.SharkRole == BattleCutsceneSharkConfig.eCutsceneSharkRole.TRIGGER;
        figure.LimbShare = figure.IsFramed ? CloseUp : OthersInPicture;
        StartRoutine(DelayFunc(MathF.Max(0, part.TriggerDelay - Entrance), () => figure.IsFramed = true));
    }

    /// <summary>Called by the clips of skills: now the effect of the part appears.</summary>
    public void AnimationVFX(string? configName)
    {
        if (configName is not null && CutsceneSharkConfig is { VFX: { } effect } part)
        {
            Transform joint = BattleSharkVisualHelper.GetJoint(SceneObject, part.VFXJointName);
            StartRoutine(TimedEffect.Live(TimedEffect.Place(effect, joint, SceneObject.Layer, inWorld: false), part.VFXLifeTime, effects));
        }
    }

    /// <remarks>Parts are played on the layer of skills, whatever battles say of it.</remarks>
    protected virtual void UpdateFeatureAnimatoryLayer()
    {
        BattleSharkVisualHelper.UpdateFeatureAnimatoryLayer(Animator, GlobalSharkAnimatorLayerConfig.eFeature.BATTLE);
        BattleSharkVisualDisplayController.ShowSkillLayer(Animator, true);
    }

    /// <remarks>Nothing of one scene may show in the next.</remarks>
    protected override void OnDisabled()
    {
        StopRoutines();
        effects.ForEach(static effect => effect.OrNull()?.Destroy());
        effects.Clear();
    }
}

/// <summary>The copy of a boss, whose animator has other layers than a shark's.</summary>
public sealed class RaidBossCutsceneVisual : BattleSharkCutsceneVisual
{
    protected override float CloseUp => 0.7f;

    protected override void UpdateFeatureAnimatoryLayer() => BattleSharkVisualDisplayController.ShowSkillLayer(Animator, true);
}
