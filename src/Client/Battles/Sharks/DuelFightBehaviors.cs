using System.Numerics;
using Vantor;
using ZOLT.Art.Sharks;
using static ZOLT.DuelSharkVisualBehaviorType;

namespace ZOLT;

/// <summary>Bites in the rhythm of the battle.</summary>
internal sealed class DuelSharkVisualBehavior_FIGHTING(DuelSharkVisual shark) : DuelSharkVisualBehavior(shark, eType.FIGHTING)
{
    /// <summary>The battle counts in steps; the movement may be so far from it, as a share of the loop.</summary>
    private const float Tolerance = 0.08f;

    private BattleSharkFightAnimationData? played;

    protected override bool IsDue() =>
        Record.Life > 0 && Round.State == BattleRoundState.eState.FIGHT && !Shark.IsSkillShown && IsInField;

    protected override void OnBehaviorStart()
    {
        Show();
        played = null;
        OnBehaviorUpdate();
    }

    protected override void OnBehaviorUpdate()
    {
        (Transform.Position, Transform.Rotation) = FightPose;
        if (Record.FightAnimationSO is not { } rhythm || Foe is not { } foe)
        {
            return;
        }

        Shark.Animator.Speed = Shark.FightPace;
        float place = Record.FightAnimationNormalize % 1;
        float off = MathF.Abs(place - (Shark.Animator.StateOf(DuelSharkVisual.FightLayer).Fraction % 1));
        if (rhythm != played || MathF.Min(off, 1 - off) > Tolerance)
        {
            played = rhythm;
            DuelMoves.Play(Shark.Animator, FightMove.Of(rhythm, foe.FightAnimationSO, Shark.Side), place);
            Shark.Animator.Advance(0);
        }
    }
}

/// <summary>Waits out of sight.</summary>
internal sealed class DuelSharkVisualBehavior_FIGHTING_OB(DuelSharkVisual shark) : DuelSharkVisualBehavior(shark, eType.FIGHTING_OB)
{
    protected override bool IsDue() =>
        Record.Life > 0 && Round.State == BattleRoundState.eState.FIGHT && !Shark.IsSkillShown && !IsInField;

    protected override void OnBehaviorStart() => Hide();
}

/// <summary>After the last bite time seems to stand; then the beaten shark sinks away and the winner roars.</summary>
internal sealed class DuelSharkVisualBehavior_ROUND_END_SLOW_MOTION(DuelSharkVisual shark)
    : DuelSharkVisualBehavior(shark, eType.ROUND_END_SLOW_MOTION)
{
    private const float Slow = 0.2f;

    /// <summary>A winner turns so many times as fast as a loser sinks.</summary>
    private const float WinnerPace = 4;

    protected override bool EndsWithLife => false;

    protected override bool IsDue() => Round.State == BattleRoundState.eState.PASS && IsInField;

    protected override void OnBehaviorStart() => Shark.StartRoutine(OnSharkFightEnd());

    private IEnumerator<Wait?> OnSharkFightEnd()
    {
        BattleGlobalConfigData times = Shark.BattleManager!.Service!.Settings;
        Shark.Animator.Speed = Slow;
        yield return Wait.Seconds(times.BattleFightEndSlowMotionDuration);
        Shark.Animator.Speed = 1;
        Shark.StandWhereBodyIs();
        bool isDead = Record.Life == 0;
        TransformPose from = Transform.WorldPose;
        Vector3 to = isDead ? Stage.GetSharkTweenAnchor(Record.Group).LOSE_AWAY_TO.Position : from.Position;
        if (isDead)
        {
            Shark.Trigger("Lose");
            Shark.ClearAllBuffVFX();
            Shark.TriggerVFX(
                Shark.Look.BattleSharkLoserStageVFX, Shark.Joint(BattleSharkVisualHelper.eJoint.BUFF_HEAD), Shark.Look.BattleSharkLoserStageVFXLifeTime);
        }

        float seconds = MathF.Max(0, times.BattleCountdown - times.BattleFightEndSlowMotionDuration) / (isDead ? 1 : WinnerPace);
        yield return Wait.Over(seconds, Easing.Linear, part =>
        {
            Transform.Position = Vector3.Lerp(from.Position, to, part * part);
            if (!isDead)
            {
                Transform.Rotation = Blend.Lerp(from.Rotation, Stage.SharkWinnerAnchor.Rotation, part);
            }
        });

        if (!isDead)
        {
            Shark.Trigger("Win_Lit");
            Shark.AudioManager?.Play("ZOLT_Battle_WinnerRoar");
            Shark.TriggerVFX(
                Shark.Look.BattleSharkWinnerStageVFX, Shark.Joint(BattleSharkVisualHelper.eJoint.BODY), Shark.Look.BattleSharkWinnerStageVFXLifeTime);
        }
    }
}

/// <summary>Stays out of the winner's picture.</summary>
internal sealed class DuelSharkVisualBehavior_ROUND_END_OB(DuelSharkVisual shark) : DuelSharkVisualBehavior(shark, eType.ROUND_END_OB)
{
    protected override bool IsDue() => Round.State == BattleRoundState.eState.PASS && !IsInField;

    protected override void OnBehaviorStart() => Hide();
}

/// <summary>Has no life left and has made room for another one.</summary>
internal sealed class DuelSharkVisualBehavior_DIE(DuelSharkVisual shark) : DuelSharkVisualBehavior(shark, eType.DIE)
{
    protected override bool EndsWithLife => false;

    protected override bool IsDue() => Record.Life == 0 && !IsInField;
}
