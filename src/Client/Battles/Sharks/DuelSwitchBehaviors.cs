/*
 * Moves the sharks of a duel while one replaces another during a fight. A shark's SwitchState
 * picks its behaviour: ON comes in, OFF leaves, and NULL is for the rest. The start methods set
 * the place or pose from which a movement begins, and the updates steer towards the goal with a
 * time that shrinks as StateProgress nears 1.
 */
using System.Numerics;
using Vantor;
using static ZOLT.BattleUIData_SHARK_SKILL_TRIGGERING;
using static ZOLT.DuelSharkVisualBehaviorType;

namespace ZOLT;

/// <summary>What sharks do while one of them takes another one's place in the middle of a fight.</summary>
internal abstract class DuelSwitchBehavior(DuelSharkVisual shark, eType type, eSwitchState role) : DuelSharkVisualBehavior(shark, type)
{
    protected override bool EndsWithLife => false;

    protected override bool IsDue() => Round.State == BattleRoundState.eState.FIGHT
        && Record.SkillTriggeringState is { State: BattleSharkSkill.eSkillTriggeringState.SWITCHING, SwitchState: var state } && state == role;

    /// <summary>Grows shorter as the switch goes on, so that the shark arrives with its end.</summary>
    protected float TimeLeft(float atFirst) => (1 - Record.SkillTriggeringState.StateProgress) * atFirst;
}

/// <summary>Dashes in to use its skill.</summary>
internal sealed class DuelSharkVisualBehavior_SWITCH_ON(DuelSharkVisual shark) : DuelSwitchBehavior(shark, eType.SWITCH_ON, eSwitchState.ON)
{
    protected override void OnBehaviorStart()
    {
        Show();
        // The place comes first, because LookAt takes its direction from it.
        Transform.Position = Stage.GetSharkTweenAnchor(Record.Group).SWITCH_ON_FROM.Position;
        Transform.LookAt(Stage.SharkFightAnchor.Position);
        Shark.Animator.Speed = 1;
        Shark.Trigger("ToIdle");
        Shark.Dash();
    }

    /// <summary>
    /// The time passed on is 0.2 at progress 0, 0.1 at 0.5 and 0 at the end.
    /// </summary>
    protected override void OnBehaviorUpdate() => TakeStand(TimeLeft(0.2f));
}

/// <summary>Turns and leaves.</summary>
internal sealed class DuelSharkVisualBehavior_SWITCH_OFF(DuelSharkVisual shark) : DuelSwitchBehavior(shark, eType.SWITCH_OFF, eSwitchState.OFF)
{
    private Vector3 To => Stage.GetSharkTweenAnchor(Record.Group).SWITCH_OFF_TO.Position;

    protected override void OnBehaviorStart()
    {
        Show();
        Shark.Animator.Speed = 1;
        // A lunge may have carried the body off its transform. Without this the way out would
        // begin elsewhere than where the shark is seen.
        Shark.StandWhereBodyIs();
        Shark.Trigger("FastSwim");
    }

    protected override void OnBehaviorUpdate()
    {
        Approach(To, TimeLeft(0.3f));
        // Compares squares, so 0.01 means a distance of 0.1. Nearer than that the way is too short
        // to give a steady direction.
        if (Vector3.DistanceSquared(To, Transform.Position) > 0.01f)
        {
            // Blends from the present rotation, not the first, so the turn adds up: two updates at
            // 0.5 leave about a quarter of the angle.
            Transform.Rotation = Blend.Lerp(Transform.Rotation, Angles.LookRotation(To - Transform.Position), Record.SkillTriggeringState.StateProgress);
        }
    }

    protected override void OnBehaviorStop()
    {
        // Goes home for its next entrance, out of sight once Hide follows.
        Transform.LocalPose = Shark.HomePose;
        Hide();
    }
}

/// <summary>The foe turns to the newcomer; the others stay away.</summary>
internal sealed class DuelSharkVisualBehavior_SWITCH_OB(DuelSharkVisual shark) : DuelSwitchBehavior(shark, eType.SWITCH_OB, eSwitchState.NULL)
{
    protected override void OnBehaviorStart()
    {
        if (!IsInField)
        {
            Hide();
            return;
        }

        Shark.Animator.Speed = 1;
        Shark.StandWhereBodyIs();
        Shark.Trigger("ToIdle");
    }

    protected override void OnBehaviorUpdate()
    {
        if (IsInField)
        {
            TakeStand(TimeLeft(0.2f));
        }
    }
}
