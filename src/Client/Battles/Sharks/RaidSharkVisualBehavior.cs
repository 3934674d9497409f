/*
 * Drives a shark of a boss fight, or the boss, through preparation, teaser, fight, skills, defeat
 * and victory. RaidSharkVisual updates its behaviours in a fixed order, and each decides in IsDue
 * from the round's state and the shark's record. During the fight a living shark strikes while no
 * skill is shown, acts out its own skill, or waits for another's. Life of 0 leads to DIE, and
 * survivors of a passed raid go to RAID_END. The behaviours share the shark's animator, transform
 * and skill layer, so each start sets what it needs of them.
 */
using System.Numerics;
using Vantor;
using static ZOLT.BattleRoundState;
using static ZOLT.BattleSharkSkill;

namespace ZOLT;

/// <summary>One thing that a shark of a boss fight, or the boss, does.</summary>
public abstract class RaidSharkVisualBehavior(RaidSharkVisual shark) : BattleSharkBehavior
{
    protected RaidSharkVisual Shark => shark;

    protected Transform Transform => shark.Transform;

    protected override BattleUIData_SHARK Record => shark.SharkUISO;

    protected BattleUIData_ROUND Round => shark.Display.RoundSO_Current;

    /// <summary>
    /// Also true while another one's skill is shown. SKILL_OB tells that case by the missing
    /// SkillSO.
    /// </summary>
    protected bool IsSkillShown => Record.SkillTriggeringState.State != eSkillTriggeringState.Null;

    /// <summary>
    /// Jumps there without a blend. Rotation holds angles, so it goes to WorldAngles.
    /// </summary>
    protected void GoToPlace()
    {
        Transform.Position = shark.UnitTransConfig.Position;
        Transform.WorldAngles = shark.UnitTransConfig.Rotation;
    }

    protected void Calm() => shark.Trigger("ToIdle");

    /// <summary>A skill interrupts a lunge: the shark goes on from where that has carried it.</summary>
    protected void TurnToSkill()
    {
        shark.Animator.Speed = 1;
        shark.StandWhereBodyIs();
        // The skill behaviours do not switch this layer off when they stop. FIGHTING, DIE and
        // RAID_END do so when they start.
        shark.ShowSkillLayer(true);
    }
}

/// <summary>Swims to its place in the fight.</summary>
internal sealed class RaidSharkVisualBehavior_PREPARE(RaidSharkVisual shark) : RaidSharkVisualBehavior(shark)
{
    /// <summary>
    /// The pose at the start, kept unchanged because both blends in the update measure from it.
    /// </summary>
    private TransformPose launch;

    protected override bool IsDue() => Round.State == eState.RAID_PREPARE;

    protected override void OnBehaviorStart()
    {
        launch = Transform.WorldPose;
        Shark.Animator.Speed = 1;
        Shark.Trigger(Shark.IsBoss ? "Swim" : "FastSwim");
    }

    protected override void OnBehaviorUpdate()
    {
        float progress = Round.CurrentStateProgress;
        // The goal itself slides from launch to place, at progress 0.5 halfway, and the shark
        // trails it a little. FIGHTING's GoToPlace makes up what is left.
        Transform.Position = SmoothDamp.FromRest(
            Transform.Position, Vector3.Lerp(launch.Position, Shark.UnitTransConfig.Position, progress), 0.05f, Shark.Engine.Time.FrameTime);
        Transform.Rotation = Blend.Lerp(launch.Rotation, Angles.ToRotation(Shark.UnitTransConfig.Rotation), progress);
    }
}

/// <summary>The boss shows how terrible it is; the sharks show that they are not impressed.</summary>
internal sealed class RaidSharkVisualBehavior_TEASER(RaidSharkVisual shark) : RaidSharkVisualBehavior(shark)
{
    protected override bool IsDue() => Round.State == eState.RAID_TEASER && Record.Life > 0;

    protected override void OnBehaviorStart()
    {
        Shark.Animator.Speed = 1;
        Calm();
        Shark.Trigger(Shark.IsBoss ? "Show" : "Win_Lit");
        // BossEffects is null for the player's sharks, so it may be used only behind this test.
        if (Shark.IsBoss)
        {
            Shark.BossEffects!.SND_ENTER();
            Shark.OnCameraShake();
        }
    }
}

/// <summary>Strikes in the rhythm of the battle.</summary>
internal sealed class RaidSharkVisualBehavior_FIGHTING(RaidSharkVisual shark) : RaidSharkVisualBehavior(shark)
{
    private readonly FightMove move = new(shark);

    protected override bool IsDue() => Round.State == eState.RAID_FIGHT && Record.Life > 0 && !IsSkillShown;

    protected override void OnBehaviorStart()
    {
        // Without this, Follow would take a rhythm it already knows as still playing, though a
        // skill may have moved the animator since.
        move.Interrupt();
        GoToPlace();
        Shark.ShowSkillLayer(false);
        // Takes up rhythm and aim within the start, not one update later.
        OnBehaviorUpdate();
    }

    protected override void OnBehaviorUpdate()
    {
        // Sharks are put back on their place with each update, the boss only when it takes up the
        // fight.
        if (!Shark.IsBoss)
        {
            GoToPlace();
        }

        move.Follow(Record);

        // A boss's strike keeps its aim when the blow has made another shark the strongest.
        if (!Shark.IsBoss || Shark.Figure.Motion.Thrust <= 0.1f)
        {
            // Sharks aim anew each time, as their reach shrinks with the boss's thrust. The boss
            // does so only at a thrust of 0.1 or less: at 0.4 it keeps its prey.
            Shark.TakeAim();
        }
    }
}

/// <summary>Uses its skill where it stands.</summary>
internal sealed class RaidSharkVisualBehavior_SKILL_TRIGGER_LITE(RaidSharkVisual shark) : RaidSharkVisualBehavior(shark)
{
    /// <summary>
    /// The state last acted on, so that sounds, effects and triggers come once per state and not
    /// with each update.
    /// </summary>
    private eSkillTriggeringState shown;

    private BattleCutsceneLook Look => BattleCutsceneLook.Of(Shark.Engine, Record.SkillTriggeringState.SkillSO!, BattleService.eGameplayMode.RAID);

    /// <summary>
    /// A skill with a camera scene or without display time is not played here. SKILL_OB does not
    /// take it either, because the record holds a SkillSO.
    /// </summary>
    protected override bool IsDue() => Round.State == eState.RAID_FIGHT
        && Record.SkillTriggeringState.SkillSO?.GetCutscene(BattleService.eGameplayMode.RAID) is { IsLaunchCutsceneCamera: false, DisplayDuration: > 0 };

    protected override void OnBehaviorStart()
    {
        // The same object serves one skill after another. Without the reset, a state left over
        // from the last one could pass for already shown.
        shown = eSkillTriggeringState.Null;
        OnBehaviorUpdate();
    }

    protected override void OnBehaviorUpdate()
    {
        eSkillTriggeringState now = Record.SkillTriggeringState.State;
        if (now == shown)
        {
            return;
        }

        shown = now;
        if (now == eSkillTriggeringState.Prepare)
        {
            Shark.Animator.Speed = 0;
            Shark.AudioManager.Play(Look.CutsceneSFX);
            // The life time in TriggerConfig goes before the look's own, and a 0 there counts as
            // given.
            Shark.TriggerVFX(
                Look.CutsceneLaunchVFX, Shark.Joint(eJoint.BODY), Look.TriggerConfig?.VFXLifeTime ?? Look.CutsceneLaunchVFXLifeTime);
        }
        else if (now == eSkillTriggeringState.InDisplay && Look.TriggerConfig is { } part)
        {
            // Ends the freeze that Prepare began, before the trigger comes.
            TurnToSkill();
            Shark.StartRoutine(Base.DelayFunc(part.TriggerDelay, () => Shark.Trigger(part.AniTrigger)));
            // Both delays count from now: with a TriggerDelay of 0.5 and a VFXDelay of 0.2 the
            // effect starts after 0.7 seconds, 0.2 after the movement.
            Shark.TriggerVFX(part.VFX, Shark.Joint(part.VFXJointName), part.VFXLifeTime, delay: part.TriggerDelay + part.VFXDelay);
        }
    }

    /// <summary>
    /// Needed where a skill ends while still frozen, as one without a TriggerConfig does.
    /// </summary>
    protected override void OnBehaviorStop() => Shark.Animator.Speed = 1;
}

/// <summary>Holds still while another one uses its skill.</summary>
internal sealed class RaidSharkVisualBehavior_SKILL_OB(RaidSharkVisual shark) : RaidSharkVisualBehavior(shark)
{
    protected override bool IsDue() => Round.State == eState.RAID_FIGHT
        && Record.Life > 0 && IsSkillShown && Record.SkillTriggeringState.SkillSO is null;

    protected override void OnBehaviorStart() => Shark.Animator.Speed = 0;

    protected override void OnBehaviorUpdate()
    {
        // A speed of 0 marks a shark not yet woken. TurnToSkill sets it to 1, so this runs once
        // per freeze.
        if (Record.SkillTriggeringState.State == eSkillTriggeringState.InDisplay && Shark.Animator.Speed == 0)
        {
            TurnToSkill();
            Calm();
        }
    }
}

/// <summary>A beaten shark flees; a beaten boss sinks.</summary>
internal sealed class RaidSharkVisualBehavior_DIE(RaidSharkVisual shark) : RaidSharkVisualBehavior(shark)
{
    /// <summary>A boss falls ever faster, by so much every second.</summary>
    private const float Heaviness = 3;

    /// <summary>
    /// The boss's present speed downwards, in units per second.
    /// </summary>
    private float fall;

    /// <summary>
    /// The two states form one pattern, which binds before the &amp;&amp;, so a life of 0 is
    /// required in both.
    /// </summary>
    protected override bool IsDue() => Round.State is eState.RAID_FIGHT or eState.RAID_PASS && Record.Life == 0;

    protected override void OnBehaviorStart()
    {
        Shark.ShowSkillLayer(false);
        Shark.ClearAllBuffVFX();
        Calm();
        if (Shark.IsBoss)
        {
            Shark.Animator.Speed = 0.5f;
            Shark.Trigger("Lose");
            Shark.BossEffects!.SND_DIE();
            Shark.BossEffects.PlayParticle(1);
            return;
        }

        Shark.Animator.Speed = 1;
        // Sets the course for the whole flight: the update only moves the shark along its Forward.
        Transform.LookAt(Shark.UnitTransConfig.EscapeTarget);
        Shark.Trigger("FastSwim");
        Shark.AudioManager.Play("ZOLT_Battle_RunAway");
        Shark.TriggerVFX(
            Shark.Look.BattleSharkLoserStageVFX, Shark.Joint(eJoint.BUFF_HEAD), Shark.Look.BattleSharkLoserStageVFXLifeTime);
    }

    protected override void OnBehaviorUpdate()
    {
        float time = Shark.Engine.Time.FrameTime;
        if (Shark.IsBoss)
        {
            fall += Heaviness * time;
            Transform.Position -= Vector3.UnitY * (fall * time);
            // Fall grows by 3 a second, so this turns true after about one second, some 1.5 units
            // down. From then on the cameras no longer keep the boss in the picture.
            Shark.IsSinking = fall > Heaviness;
        }
        else
        {
            Transform.Position += Transform.Forward * (Shark.UnitTransConfig.EscapeSpeed * time);
        }
    }
}

/// <summary>The surviving side has won: the sharks at once, the boss when all have seen it.</summary>
internal sealed class RaidSharkVisualBehavior_RAID_END(RaidSharkVisual shark) : RaidSharkVisualBehavior(shark)
{
    /// <summary>
    /// Seconds until the boss triggers its victory. Zero or less means that nothing is pending.
    /// </summary>
    private float wait;

    protected override bool IsDue() => Round.State == eState.RAID_PASS && Record.Life > 0;

    protected override void OnBehaviorStart()
    {
        Shark.ShowSkillLayer(false);
        Shark.Animator.Speed = 1;
        Calm();
        wait = Shark.IsBoss ? Shark.BattleManager.Service!.Settings.BattleRaidEndBossDefeatedInvokeDuration : 0;
        if (!Shark.IsBoss)
        {
            Shark.Animator.Speed = 0.5f;
            Shark.Trigger("Win_Lit");
        }
    }

    protected override void OnBehaviorUpdate()
    {
        // Subtracts only while time is left, so the trigger comes once, in the update that crosses
        // zero: 0.01 less a frame of 0.016 gives -0.006. Sharks start at 0 and never get here.
        if (wait > 0 && (wait -= Shark.Engine.Time.FrameTime) <= 0)
        {
            Shark.Trigger("Win");
        }
    }
}
