using System.Numerics;
using Vantor;
using static ZOLT.DuelSharkVisualBehaviorType;

namespace ZOLT;

/// <summary>Goes back to its own place while a round is prepared.</summary>
internal sealed class DuelSharkVisualBehavior_PREPARE(DuelSharkVisual shark) : DuelSharkVisualBehavior(shark, eType.PREPARE)
{
    protected override bool EndsWithLife => false;

    protected override bool IsDue() => Round.State == BattleRoundState.eState.PREPARE;

    protected override void OnBehaviorStart() => Transform.LocalPose = Transform.LocalPose with { Position = Shark.HomePose.Position };
}

/// <summary>The first two sharks slow down before each other, and their jaws crash together.</summary>
/// <remarks>Each part of the dash's movement takes exactly as long as its phase of the bubble time.</remarks>
internal sealed class DuelSharkVisualBehavior_INTRO_DASH(DuelSharkVisual shark) : DuelSharkVisualBehavior(shark, eType.INTRO_DASH)
{
    private const string Dash = "Rush_1";

    /// <summary>Shares of the dash at which it has carried the shark farthest, and at which the jaws let go.</summary>
    private const float Crash = 0.47f;
    private const float Release = 0.64f;

    /// <summary>Share of its way to the fight that a shark drifts in a second, so that it arrives with the first bites.</summary>
    private const float DriftPace = 2.5f;

    private bool isCrashAnimationTriggered;

    protected override bool HappensOnce => true;

    /// <summary>From here the dash just carries the shark's nose to the middle.</summary>
    private Vector3 RunUp => Stage.SharkFightAnchor.Position
        - (Vector3.Transform(Vector3.UnitZ, FightPose.Rotation) * (Shark.Figure.Front + (Shark.Look.BattleSharkDashReach * Shark.ModelScale)));

    public override void OnBattleMVCCommandTriggered(BattleCommand command)
    {
        if (command is BattleCollectEnergyRoundStatePhaseCommand phase)
        {
            Shark.Animator.Speed = SpeedIn(phase.Phase);
        }
    }

    protected override bool IsDue() =>
        Round is { Index: 0, State: BattleRoundState.eState.FIND or BattleRoundState.eState.PICKUP_ENERGY } && IsInField;

    protected override void OnBehaviorStart() => Shark.Dash();

    protected override void OnBehaviorUpdate()
    {
        if (Round.State == BattleRoundState.eState.PICKUP_ENERGY && !isCrashAnimationTriggered)
        {
            isCrashAnimationTriggered = true;
            Shark.Trigger(Dash);
            Shark.ShowTrail(Shark.BattleManager.Service!.Settings.BattleSharkSlideSpeedDownDuration + 1);
            if (Record.Group == Battle.BattleGroup.PLAYER)
            {
                Shark.TriggerVFX(Shark.Look.BattleSharkCrashVFX, Transform, lifeTime: 1);
                Shark.AudioManager.TransitionToSnapshot("SS_BATTLE_TIME_FREEZE", 0.5f);
            }
        }

        float dashed = !isCrashAnimationTriggered ? 0 : Shark.Animator.StateOf() is { Name: Dash, Fraction: var fraction } ? fraction : 1;
        if (dashed is > Crash and <= Release)
        {
            return;
        }

        if (dashed > Release)
        {
            // The dash falls back from the crash as much as the shark moves up to where the fight begins.
            Vector3 carried = Shark.Figure.Nose - (Transform.Position + (Transform.Forward * Shark.Figure.Front));
            Transform.Position = Blend.Lerp(Transform.Position, FightPose.Position - carried, FrameTime * DriftPace);
            Transform.Rotation = Blend.Lerp(Transform.Rotation, FightPose.Rotation, FrameTime * DriftPace);
            return;
        }

        Approach(RunUp, 0.2f);
        Transform.LookAt(Stage.SharkFightAnchor.Position);
    }

    protected override void OnBehaviorStop()
    {
        Shark.Trigger("ToIdle");
        Shark.Animator.Speed = 1;
        if (Record.Group == Battle.BattleGroup.PLAYER)
        {
            Shark.AudioManager.TransitionToSnapshot("SS_BATTLE_LEVEL01", 1);
        }
    }

    private float SpeedIn(BattleRoundPickUpEnergyState.ePhase phase)
    {
        BattleVisualConfigData look = Shark.Look;
        BattleGlobalConfigData times = Shark.BattleManager.Service!.Settings;
        return phase switch
        {
            BattleRoundPickUpEnergyState.ePhase.SLIDE =>
                look.BattleSharkDashAnimationLength * look.BattleSharkSlideSlowDownTimeStamp / times.BattleSharkSlideSpeedDownDuration,
            BattleRoundPickUpEnergyState.ePhase.SPLASH =>
                look.BattleSharkDashAnimationLength * (look.BattleSharkCrashSpeedUpTimeStamp
                    - look.BattleSharkSlideSlowDownTimeStamp) / times.BattleSharkSplashDuration,
            BattleRoundPickUpEnergyState.ePhase.CRASH =>
                look.BattleSharkDashAnimationLength * (1 - look.BattleSharkCrashSpeedUpTimeStamp) / times.BattleSharkCrashSpeedUpDuration,
            _ => 1,
        };
    }
}

/// <summary>Waits beside the others during the first dash.</summary>
internal sealed class DuelSharkVisualBehavior_INTRO_DASH_OB(DuelSharkVisual shark) : DuelSharkVisualBehavior(shark, eType.INTRO_DASH_OB)
{
    protected override bool HappensOnce => true;

    protected override bool IsDue() =>
        Round is { Index: 0, State: BattleRoundState.eState.FIND or BattleRoundState.eState.PICKUP_ENERGY } && !IsInField;
}

/// <summary>A challenger dashes in; who has won the round before turns to face it.</summary>
internal sealed class DuelSharkVisualBehavior_ROUND_DASH(DuelSharkVisual shark) : DuelSharkVisualBehavior(shark, eType.ROUND_DASH)
{
    protected override bool IsDue() => Round is { Index: not 0, State: BattleRoundState.eState.FIND } && IsInField;

    protected override void OnBehaviorStart()
    {
        Show();
        Shark.Animator.Speed = 1;
        Vector3 home = Stage.GetSharkGenerateAnchors(Record.Group)[Record.Index].Position;
        bool hasStayed = Vector3.Distance(home, Transform.Position) > Vector3.Distance(Stage.SharkFightAnchor.Position, Transform.Position);
        if (!hasStayed)
        {
            Transform.Position = Stage.GetSharkTweenAnchor(Record.Group).SWITCH_ON_FROM.Position;
            Transform.LookAt(Stage.SharkFightAnchor.Position);
            Shark.Dash();
        }
    }

    protected override void OnBehaviorUpdate() => TakeStand((1 - Round.CurrentStateProgress) * 0.2f);
}

/// <summary>Makes room for a later round's dash.</summary>
internal sealed class DuelSharkVisualBehavior_ROUND_DASH_OB(DuelSharkVisual shark) : DuelSharkVisualBehavior(shark, eType.ROUND_DASH_OB)
{
    protected override bool IsDue() => Round is { Index: not 0, State: BattleRoundState.eState.FIND } && !IsInField;

    protected override void OnBehaviorStart() => Hide();
}
