/*
 * Gives a shark of a duel its part while a skill is prepared and then displayed. DuelSkillBehavior
 * decides from the round, the shark's own record and the shark's SkillOwner whether a phase is on,
 * and leaves the choice of role to Concerns. In Prepare the roles are user, foe and onlooker. In
 * InDisplay a skill with a scene of its own freezes the sharks, and one without lets user and foe
 * act it out on the stage. Start methods change visibility, animator speed or skill layer, and
 * stop methods take back speed and layer, but not visibility.
 */
using Vantor;
using static ZOLT.BattleSharkSkill;
using static ZOLT.DuelSharkVisualBehaviorType;

namespace ZOLT;

/// <summary>What sharks do while a skill interrupts the fight.</summary>
internal abstract class DuelSkillBehavior(DuelSharkVisual shark, eType type, eSkillTriggeringState state) : DuelSharkVisualBehavior(shark, type)
{
    /// <summary>
    /// Read from this shark's own record, while Skill reads the owner's. The behaviours tell the
    /// user of a skill by this not being null.
    /// </summary>
    protected BattleSharkSkillData? OwnSkill => Record.SkillTriggeringState.SkillSO;

    /// <summary>The look of the skill that is shown, by whomever.</summary>
    protected BattleCutsceneLook Skill =>
        BattleCutsceneLook.Of(Shark.Engine, Shark.SkillOwner!.SkillTriggeringState.SkillSO!, Shark.BattleManager.Service!.GameplayMode);

    /// <summary>The skill takes place on a stage of its own.</summary>
    protected bool IsScene => Shark.SkillOwner!.SkillTriggeringState.SkillSO!.CutsceneConfig.IsLaunchCutsceneCamera;

    /// <summary>
    /// A shark of the other group that is not in the field is no foe here, but an onlooker.
    /// </summary>
    protected bool IsOwnersFoe => IsInField && Shark.SkillOwner!.Group != Record.Group;

    /// <summary>
    /// SkillOwner has to be tested before Concerns, because IsOwnersFoe and IsScene use it without
    /// a check.
    /// </summary>
    protected sealed override bool IsDue() => Round.State == BattleRoundState.eState.FIGHT
        && Record.SkillTriggeringState.State == state && Shark.SkillOwner is not null && Concerns();

    /// <summary>
    /// Picks the role among sharks in the same phase. IsScene also relies on the owner's record
    /// still holding its skill.
    /// </summary>
    protected abstract bool Concerns();
}

/// <summary>Draws its breath: the water stands still around it.</summary>
internal sealed class DuelSharkVisualBehavior_SKILL_PREPARE_SOURCE(DuelSharkVisual shark)
    : DuelSkillBehavior(shark, eType.SKILL_PREPARE_SOURCE, eSkillTriggeringState.Prepare)
{
    protected override bool Concerns() => OwnSkill is not null;

    protected override void OnBehaviorStart()
    {
        Show();
        Shark.Animator.Speed = 0;
        Shark.TriggerVFX(Skill.CutsceneLaunchVFX, Shark.Joint(eJoint.BODY), Skill.CutsceneLaunchVFXLifeTime);
    }

    /// <summary>
    /// The start has frozen the animator, and the speed stays at 0 until someone sets it again.
    /// </summary>
    protected override void OnBehaviorStop() => Shark.Animator.Speed = 1;
}

/// <summary>Sees it coming.</summary>
internal sealed class DuelSharkVisualBehavior_SKILL_PREPARE_TARGET(DuelSharkVisual shark)
    : DuelSkillBehavior(shark, eType.SKILL_PREPARE_TARGET, eSkillTriggeringState.Prepare)
{
    protected override bool Concerns() => IsOwnersFoe;

    protected override void OnBehaviorStart()
    {
        Show();
        Shark.Animator.Speed = 0;
    }

    protected override void OnBehaviorStop() => Shark.Animator.Speed = 1;
}

internal sealed class DuelSharkVisualBehavior_SKILL_PREPARE_OB(DuelSharkVisual shark)
    : DuelSkillBehavior(shark, eType.SKILL_PREPARE_OB, eSkillTriggeringState.Prepare)
{
    /// <summary>
    /// Exactly what the source and target behaviours leave over, so a change to their conditions
    /// belongs here too.
    /// </summary>
    protected override bool Concerns() => OwnSkill is null && !IsOwnersFoe;

    /// <summary>
    /// Stopping does not show the shark again. Behaviours that need it visible call Show
    /// themselves.
    /// </summary>
    protected override void OnBehaviorStart() => Hide();
}

/// <summary>A skill on the stage itself: both sharks stand face to face and play their parts.</summary>
internal abstract class DuelLiteSkillBehavior(DuelSharkVisual shark, eType type) : DuelSkillBehavior(shark, type, eSkillTriggeringState.InDisplay)
{
    /// <summary>
    /// What this side plays. Null lets the shark only stand in its pose and aim.
    /// </summary>
    protected abstract BattleCutsceneSharkConfig? Part { get; }

    protected override void OnBehaviorStart()
    {
        Show();
        Shark.Animator.Speed = 1;
        Shark.ShowSkillLayer(true);
        (Transform.Position, Transform.Rotation) = FightPose;
        // Fails for a missing part and for an empty trigger. The effect is then left out as well,
        // even if one is configured.
        if (Part is { AniTrigger.Length: > 0 } part)
        {
            Shark.Trigger(part.AniTrigger);
            Shark.TriggerVFX(part.VFX, Shark.Joint(part.VFXJointName), part.VFXLifeTime, delay: part.VFXDelay);
        }
    }

    protected override void OnBehaviorUpdate()
    {
        // Aims anew with each update, since both figures may move. Without a foe the last aim
        // stays.
        if (FoeFigure is { } foe)
        {
            Shark.Figure.AimAt(foe);
        }
    }

    protected override void OnBehaviorStop() => Shark.ShowSkillLayer(false);
}

internal sealed class DuelSharkVisualBehavior_SKILL_TRIGGER_LITE_SOURCE(DuelSharkVisual shark)
    : DuelLiteSkillBehavior(shark, eType.SKILL_TRIGGER_LITE_SOURCE)
{
    protected override BattleCutsceneSharkConfig? Part => Skill.TriggerConfig;

    protected override bool Concerns() => OwnSkill is not null && !IsScene;

    protected override void OnBehaviorStart()
    {
        base.OnBehaviorStart();
        // Only the user's side plays the sound, so it is heard once though two sharks act. It does
        // not depend on Part.
        if (Skill.CutsceneSFX.Length > 0)
        {
            Shark.AudioManager.Play(Skill.CutsceneSFX);
        }
    }
}

internal sealed class DuelSharkVisualBehavior_SKILL_TRIGGER_LITE_TARGET(DuelSharkVisual shark)
    : DuelLiteSkillBehavior(shark, eType.SKILL_TRIGGER_LITE_TARGET)
{
    protected override BattleCutsceneSharkConfig? Part => Skill.TriggerOpponentConfig;

    protected override bool Concerns() => IsOwnersFoe && !IsScene;
}

/// <summary>Holds still while the skill's own scene is shown.</summary>
internal sealed class DuelSharkVisualBehavior_SKILL_TRIGGER_CUTSCENE(DuelSharkVisual shark)
    : DuelSkillBehavior(shark, eType.SKILL_TRIGGER_CUTSCENE, eSkillTriggeringState.InDisplay)
{
    /// <summary>
    /// Asks for no role: user, foe and onlookers hold still alike, and each stays as visible as it
    /// was.
    /// </summary>
    protected override bool Concerns() => IsScene;

    protected override void OnBehaviorStart() => Shark.Animator.Speed = 0;

    /// <summary>
    /// Repeated so that a speed set elsewhere in the meantime does not last.
    /// </summary>
    protected override void OnBehaviorUpdate() => Shark.Animator.Speed = 0;

    protected override void OnBehaviorStop() => Shark.Animator.Speed = 1;
}

/// <summary>Has no part in the skill.</summary>
internal sealed class DuelSharkVisualBehavior_SKILL_TRIGGER_OB(DuelSharkVisual shark)
    : DuelSkillBehavior(shark, eType.SKILL_TRIGGER_OB, eSkillTriggeringState.InDisplay)
{
    protected override bool Concerns() => OwnSkill is null && !IsOwnersFoe && !IsScene;

    protected override void OnBehaviorStart() => Hide();
}
