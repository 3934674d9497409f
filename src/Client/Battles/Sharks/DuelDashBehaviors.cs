using System.Numerics;
using Vantor;
using ZOLT.Art.Sharks;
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

    private bool hasCrashed;

    protected override bool HappensOnce => true;

    /// <summary>From here the dash just reaches the middle.</summary>
    private float RunUp => Shark.Look.BattleSharkDashReach * Shark.ModelScale;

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
        if (Round.State == BattleRoundState.eState.PICKUP_ENERGY && !Shark.Animator.IsIn(Dash) && !hasCrashed)
        {
            Shark.Trigger(Dash);
            Shark.ShowTrail(Shark.BattleManager!.Service!.Settings.BattleSharkSlideSpeedDownDuration + 1);
            Shark.SceneObject.GetScript<SharkMotion>()!.Bitten += Crash;
            if (Record.Group == Battle.BattleGroup.PLAYER)
            {
                Shark.AudioManager?.TransitionToSnapshot("SS_BATTLE_TIME_FREEZE", 0.5f);
            }
        }

        // After the crash it falls back to where the fight begins.
        Approach(FightingPlace(hasCrashed ? RestingGap : RunUp), hasCrashed ? 0.35f : 0.2f);
        LookAt(Stage.SharkFightAnchor.Position);
    }

    protected override void OnBehaviorStop()
    {
        Shark.SceneObject.GetScript<SharkMotion>()!.Bitten -= Crash;
        Shark.Animator.Speed = 1;
        if (Record.Group == Battle.BattleGroup.PLAYER)
        {
            Shark.AudioManager?.TransitionToSnapshot("SS_BATTLE_LEVEL01", 1);
        }
    }

    private float SpeedIn(BattleRoundPickUpEnergyState.ePhase phase)
    {
        BattleVisualConfigData look = Shark.Look;
        BattleGlobalConfigData times = Shark.BattleManager!.Service!.Settings;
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

    private void Crash()
    {
        hasCrashed = true;
        if (Record.Group == Battle.BattleGroup.PLAYER)
        {
            Shark.TriggerVFX(Shark.Look.BattleSharkCrashVFX, Stage.SharkFightAnchor, lifeTime: 1.5f, inWorld: true);
            Shark.AudioManager?.Play("ZOLTUIBattleCriticalAttackOs");
            Shark.facade.SendMessageCommand(NotiConst.BATTLE_EVENT, new BattleShakeCameraCommand());
        }
    }
}

/// <summary>Waits beside the others during the first dash.</summary>
internal sealed class DuelSharkVisualBehavior_INTRO_DASH_OB(DuelSharkVisual shark) : DuelSharkVisualBehavior(shark, eType.INTRO_DASH_OB)
{
    protected override bool HappensOnce => true;

    protected override bool IsDue() =>
        Round is { Index: 0, State: BattleRoundState.eState.FIND or BattleRoundState.eState.PICKUP_ENERGY } && !IsInField;

    protected override void OnBehaviorUpdate()
    {
        if (Round.State == BattleRoundState.eState.PICKUP_ENERGY)
        {
            Hide();
        }
    }
}

/// <summary>A challenger dashes in; who has won the round before turns to face it.</summary>
internal sealed class DuelSharkVisualBehavior_ROUND_DASH(DuelSharkVisual shark) : DuelSharkVisualBehavior(shark, eType.ROUND_DASH)
{
    private bool hasStayed;

    protected override bool IsDue() => Round is { Index: not 0, State: BattleRoundState.eState.FIND } && IsInField;

    protected override void OnBehaviorStart()
    {
        Show();
        Vector3 home = Stage.GetSharkGenerateAnchors(Record.Group)[Record.Index].Position;
        hasStayed = Vector3.Distance(home, Transform.Position) > Vector3.Distance(Stage.SharkFightAnchor.Position, Transform.Position);
        if (!hasStayed)
        {
            Transform.Position = Stage.GetSharkTweenAnchor(Record.Group).SWITCH_ON_FROM.Position;
            LookAt(Stage.SharkFightAnchor.Position);
            Shark.Dash();
        }
    }

    protected override void OnBehaviorUpdate()
    {
        float left = 1 - Round.CurrentStateProgress;
        Approach(FightingPlace(RestingGap), left * (hasStayed ? 0.3f : 0.2f));
        Vector3 towardsFoe = Stage.SharkFightAnchor.Position - Transform.Position;
        if (towardsFoe != Vector3.Zero)
        {
            Transform.Rotation = Blend.Lerp(
                Transform.Rotation, Angles.LookRotation(towardsFoe, Stage.SharkFightAnchor.Up), hasStayed ? Round.CurrentStateProgress : 1);
        }
    }
}

/// <summary>Makes room for a later round's dash.</summary>
internal sealed class DuelSharkVisualBehavior_ROUND_DASH_OB(DuelSharkVisual shark) : DuelSharkVisualBehavior(shark, eType.ROUND_DASH_OB)
{
    protected override bool IsDue() => Round is { Index: not 0, State: BattleRoundState.eState.FIND } && !IsInField;

    protected override void OnBehaviorStart() => Hide();
}
