/*
 * Covers a duel shark from the biting of a round to its end. DuelSharkVisual updates the behaviors
 * in ManageUpdate, and each condition here is read from the shark's record and the current round.
 * In the field a shark bites during FIGHT, then flees or celebrates during PASS; outside it, the
 * waiting behaviors hide it until another one calls Show. The fight sets its pose anew on each
 * update, whereas the end of a round is one routine that keeps its own timing.
 */
using System.Numerics;
using Vantor;
using static ZOLT.DuelSharkVisualBehaviorType;

namespace ZOLT;

/// <summary>Bites in the rhythm of the battle.</summary>
internal sealed class DuelSharkVisualBehavior_FIGHTING(DuelSharkVisual shark) : DuelSharkVisualBehavior(shark, eType.FIGHTING)
{
    /// <summary>So much of its lunge is left to a shark that meets its foe's.</summary>
    private const float Clash = 0.35f;

    private readonly FightMove move = new(shark);

    protected override bool IsDue() =>
        Record.Life > 0 && Round.State == BattleRoundState.eState.FIGHT && !Shark.IsSkillShown && IsInField;

    protected override void OnBehaviorStart()
    {
        Show();
        move.Interrupt();
        OnBehaviorUpdate();
    }

    /// <summary>
    /// The pose is set outright, not eased, so whatever else moved the transform since the last
    /// update is overwritten.
    /// </summary>
    protected override void OnBehaviorUpdate()
    {
        (Transform.Position, Transform.Rotation) = FightPose;
        move.Follow(Record);
        if (FoeFigure is { } foe)
        {
            // The foe's thrust shortens this shark's lunge: a thrust of 0 gives 1, 0.5 gives 0.675
            // and 1 gives 0.35.
            Shark.Figure.AimAt(foe, Blend.Lerp(1, Clash, foe.Motion.Thrust));
        }
    }
}

/// <summary>Waits out of sight.</summary>
internal sealed class DuelSharkVisualBehavior_FIGHTING_OB(DuelSharkVisual shark) : DuelSharkVisualBehavior(shark, eType.FIGHTING_OB)
{
    /// <summary>
    /// Differs from FIGHTING only in the field test, so the two are never due together.
    /// </summary>
    protected override bool IsDue() =>
        Record.Life > 0 && Round.State == BattleRoundState.eState.FIGHT && !Shark.IsSkillShown && !IsInField;

    protected override void OnBehaviorStart() => Hide();
}

/// <summary>After the last bite time seems to stand; then the beaten shark flees and the winner roars.</summary>
internal sealed class DuelSharkVisualBehavior_ROUND_END_SLOW_MOTION(DuelSharkVisual shark)
    : DuelSharkVisualBehavior(shark, eType.ROUND_END_SLOW_MOTION)
{
    private const float Slow = 0.2f;

    /// <summary>A winner turns so many times as fast as a loser flees.</summary>
    private const float WinnerPace = 4;

    /// <summary>Degrees a second by which a loser turns tail.</summary>
    private const float TurnOfFlight = 480;

    /// <summary>
    /// Life may already be 0 here, because the loser's flight is part of this behavior.
    /// </summary>
    protected override bool EndsWithLife => false;

    protected override bool IsDue() => Round.State == BattleRoundState.eState.PASS && IsInField;

    protected override void OnBehaviorStart() => Shark.StartRoutine(OnSharkFightEnd());

    private IEnumerator<Wait?> OnSharkFightEnd()
    {
        BattleGlobalConfigData times = Shark.BattleManager.Service!.Settings;
        Shark.Animator.Speed = Slow;
        yield return Wait.Seconds(times.BattleFightEndSlowMotionDuration);
        Shark.Animator.Speed = times.BattleAnimationSpeed;
        // Must come before the pose is read below, as the flight or turn starts from there.
        Shark.StandWhereBodyIs();
        Shark.Trigger("ToIdle");
        Shark.Trigger("FastSwim");
        bool isDead = Record.Life == 0;
        TransformPose from = Transform.WorldPose;
        // A winner's target is its own position, so it only turns.
        Vector3 to = isDead ? Stage.GetSharkTweenAnchor(Record.Group).LOSE_AWAY_TO.Position : from.Position;
        if (isDead)
        {
            // Takes the loser out of the framing, since IsOfInterest then returns false.
            Shark.HasFled = true;
            Shark.ClearAllBuffVFX();
            Shark.TriggerVFX(
                Shark.Look.BattleSharkLoserStageVFX, Shark.Joint(eJoint.BUFF_HEAD), Shark.Look.BattleSharkLoserStageVFXLifeTime);
        }

        // With a countdown of 3 and slow motion of 1, a loser flees for 2 seconds and a winner
        // turns in 0.5. Slow motion longer than the countdown gives 0, not a negative time.
        float seconds = MathF.Max(0, times.BattleCountdown - times.BattleFightEndSlowMotionDuration) / (isDead ? 1 : WinnerPace);
        yield return Wait.Over(seconds, Easing.Linear, part =>
        {
            Transform.Position = Vector3.Lerp(from.Position, to, part);
            // The turn is measured from the starting rotation, so its limit grows with elapsed
            // time: 0.25 seconds allow 120 degrees.
            Transform.Rotation = isDead
                ? Blend.Towards(from.Rotation, Angles.LookRotation(to - from.Position), TurnOfFlight * part * seconds)
                : Blend.Lerp(from.Rotation, Stage.SharkWinnerAnchor.Rotation, part);
        });

        if (!isDead)
        {
            Shark.Trigger("Win_Lit");
            if (Shark.VisualConfigSO.DieSFX.Length > 0)
            {
                Shark.AudioManager.Play(Shark.VisualConfigSO.DieSFX);
            }

            Shark.TriggerVFX(
                Shark.Look.BattleSharkWinnerStageVFX, Shark.Joint(eJoint.BODY), Shark.Look.BattleSharkWinnerStageVFXLifeTime);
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

    /// <summary>
    /// A beaten shark still in the field is left to the round's end; this applies once another has
    /// its place.
    /// </summary>
    protected override bool IsDue() => Record.Life == 0 && !IsInField;
}
