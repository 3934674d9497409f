/*
 * Plays a staged fight between one shark of the farm and an opponent made for it. Play draws the
 * outcome near the start and then runs the steps in turn: the opponent enters, the shark closes
 * in, both bite, they part, the opponent bursts or flees, and the shark goes home. Moves and layer
 * weights are small actions fed with a share from 0 to 1, so several can run over one span of
 * time. The opponent is handed to Bring, so the base class takes it away at the end.
 */
using System.Numerics;
using Vantor;
using ZOLT.Art.Sharks;
using ZOLT.Client;

namespace ZOLT;

/// <summary>An intruder comes, and one of the sharks shows it who farms here. Nothing depends on who wins.</summary>
public sealed class TrialFarmSharkWanderBehavior_BATTLE : TrialFarmSharkWanderBehavior
{
    private const int FightLayer = 4;
    /// <summary>
    /// A draw must be above this to win; 50 itself is a loss.
    /// </summary>
    private const int WinningDraws = 50;
    private const float Apart = 1.3f;
    private const float TeaserSeconds = 1 / 3f;
    private const float EnterSeconds = 1;
    private const float CloseInSeconds = 0.5f;
    private const float PartSeconds = 1;
    private const float BurstSeconds = 0.5f;

    private static readonly string[] DefaultOpponentBreedIds = ["100001", "200001", "300001"];

    private WanderFightSetting Setting => Config.Fight;

    protected override IEnumerator<Wait?> Play()
    {
        // Without sharks no opponent is even made, and without an opponent the routine ends here,
        // before the land or a shark has been touched.
        if (Sharks.Count == 0 || CreateOpponent() is not { } opponent)
        {
            yield break;
        }

        TrialFarmSharkVisual shark = Engine.Random.Pick(Sharks);
        bool hasWon = Engine.Random.Range(0, 100) > WinningDraws;
        shark.Animator.SetTrigger("ToIdle");
        // As the share rises to 1, the land slows to a stop and the feeding layer fades out; the
        // way home at the end brings both back.
        yield return Wait.Over(TeaserSeconds, Easing.Linear, share => SetPace(shark, 1 - share));
        yield return StartRoutine(Approach(opponent, Setting.FightTaregtPos, EnterSeconds, Facing(-1)));
        // The opponent already waits at the target. The third value is a time, so a dash speed of
        // 2 means half a second however long the way is.
        yield return StartRoutine(
            Approach(shark, Setting.FightTaregtPos + Setting.FightPlayerSharkDashOffSet, 1 / Setting.FightPlayerSharkDashSpeed, Facing(1)));

        LaunchSharkBattleAnimation(shark, opponent);
        // Move reads where a shark is at the moment of the call, so these must be made only after
        // both approaches have ended.
        yield return Together(
            CloseInSeconds, Move(shark, Setting.FightTaregtPos, Quaternion.Identity), Move(opponent, Setting.FightTaregtPos, Quaternion.Identity),
            share => SetFighting(shark, opponent, share));
        yield return Wait.Seconds(Setting.FightBitingAnimationDuration);
        Vector3 aside = new(Apart, 0, 0);
        // They part to 1.3 units on either side of the target, 2.6 in all, while the fight layer
        // fades back to 0.
        yield return Together(
            PartSeconds, Move(shark, Setting.FightTaregtPos - aside, Facing(1)), Move(opponent, Setting.FightTaregtPos + aside, Facing(-1)),
            share => SetFighting(shark, opponent, 1 - share));
        EndFight(shark);
        EndFight(opponent);

        bool hasArrived = false;
        // The dash runs beside the opponent's end; the flag makes the pose wait until both are
        // over, whichever takes longer.
        shark.TrialFarmBehaviorDash(Mark("PlayerCelebrateAnchor", Setting.FightPlayerCelebratePos), () => hasArrived = true, pace: Setting.FightSharkDashSpeed);
        yield return StartRoutine(hasWon ? Burst(opponent) : Flee(opponent));
        yield return Wait.Until(() => hasArrived);
        shark.Animator.SetTrigger("ToIdle");
        shark.Animator.SetTrigger(hasWon ? "Att_Success" : "Def_Success");
        yield return Wait.Seconds(Setting.FightWinPoseDuration);
        yield return StartRoutine(shark.GoHome(share => SetPace(shark, share)));
        SetPace(shark, 1);
        shark.Animator.SetLayerWeight(FightLayer, 0);
    }

    /// <summary>
    /// Also runs when the fight is cut short with the land slowed or stopped, so the speed is
    /// restored here. The slider may already be gone when the scene is torn down.
    /// </summary>
    protected override void CleanUp()
    {
        base.CleanUp();
        if (WanderView.BackgroundSlider.Alive())
        {
            WanderView.BackgroundSlider.Speed = Config.LandmarkBackgroundSpeed;
        }
    }

    /// <summary>A species that guards the section, or one of the usual ones.</summary>
    private TrialFarmSharkVisual? CreateOpponent()
    {
        // A section without a configuration or levels leaves this empty, and the breed then comes
        // from the default ids.
        List<TrialBattleLevelConfig> levels = TrialManager.TrialBattleConfiguration
            .GetSectionConfig(WanderView.WanderData.SectionId)?.Levels ?? [];
        SceneRandom chance = Engine.Random;
        string[] breeds = levels.Count > 0 ? [.. chance.Pick(levels).VirtualData.OpponentTeam.Select(static shark => shark.BreedId)] : DefaultOpponentBreedIds;
        if (DataManager.Breeds.Find<Breed>(chance.Pick(breeds)) is not { } breed)
        {
            return null;
        }

        TrialFarmSharkVisual? opponent = TrialFarmSharkVisual.Create(
            WanderView.SceneContainer, new SharkVisual(breed.VisualId, SharkQuality.High), Config.Members[0].Length);
        if (opponent is not null)
        {
            opponent.VFXGroup = Battle.BattleGroup.OPPONENT;
            (opponent.Transform.LocalPosition, opponent.Transform.LocalRotation) = (Setting.FightOpponentBornAnchor, Facing(-1));
            Bring(opponent.SceneObject);
        }

        return opponent;
    }

    /// <summary>Looks to the right or, for -1, to the left.</summary>
    private static Quaternion Facing(int side) => Angles.LookRotation(new Vector3(side, 0, 0));

    /// <summary>The step of a move from where a shark is now.</summary>
    private static Action<float> Move(TrialFarmSharkVisual shark, Vector3 place, Quaternion turn)
    {
        (Vector3 from, Quaternion turned) = (shark.Transform.LocalPosition, shark.Transform.LocalRotation);
        // The start values stay as they were when the action was made, so each share gives a place
        // on one fixed line, not a step from the last place.
        return share => (shark.Transform.LocalPosition, shark.Transform.LocalRotation) = (Vector3.Lerp(from, place, share), Blend.Lerp(turned, turn, share));
    }

    private static Wait Together(float seconds, params Action<float>[] steps) =>
        Wait.Over(seconds, Easing.Smooth, share => Array.ForEach(steps, step => step(share)));

    private static IEnumerator<Wait?> Approach(TrialFarmSharkVisual shark, Vector3 place, float seconds, Quaternion turn)
    {
        shark.Animator.SetTrigger("FastSwim");
        yield return Together(seconds, Move(shark, place, turn));
        shark.Animator.SetTrigger("ToIdle");
    }

    /// <summary>The movements of a fight carry both bodies away from the point on which the sharks stand.</summary>
    private static void SetFighting(TrialFarmSharkVisual shark, TrialFarmSharkVisual opponent, float share)
    {
        foreach (Animator animator in new[] { shark.Animator, opponent.Animator })
        {
            animator.SetLayerWeight(FightLayer, share);
            animator.Set("Bite_Speed", share);
        }
    }

    /// <summary>
    /// Called when the layer's weight has faded to 0, so the change to idle is made before the
    /// weight goes back to 1.
    /// </summary>
    private static void EndFight(TrialFarmSharkVisual fighter)
    {
        fighter.Animator.Play("idle", FightLayer);
        fighter.Animator.SetLayerWeight(FightLayer, 1);
        fighter.Animator.Set("Bite_Speed", 1f);
    }

    private static BattleSharkData.eSharkClass ClassOf(TrialFarmSharkVisual shark) =>
        Enum.TryParse(shark.ClassName, out BattleSharkData.eSharkClass known) ? known : BattleSharkData.eSharkClass.Fighter;

    /// <summary>Both bite in the rhythm in which sharks of their classes fight.</summary>
    private void LaunchSharkBattleAnimation(TrialFarmSharkVisual shark, TrialFarmSharkVisual opponent)
    {
        BattleSharkFightAnimationController rhythms = new(BattleSources.Of(Engine.Assets, DataManager.GameConfigCollection).Assets);
        rhythms.RefreshConfrontationIndex(Engine.Random.Range);
        (BattleSharkData.eSharkClass own, BattleSharkData.eSharkClass other) = (ClassOf(shark), ClassOf(opponent));
        // Both sides' data is needed, since each move is built from its own and the other's. If
        // either is missing, the sharks still close in and part, but without these moves and the
        // sound.
        if (rhythms.GetAnimationData(own, other, Battle.BattleGroup.PLAYER) is { } attack
            && rhythms.GetAnimationData(other, own, Battle.BattleGroup.OPPONENT) is { } defence)
        {
            Join(shark.Animator, FightMove.Of(attack, defence, -1));
            Join(opponent.Animator, FightMove.Of(defence, attack, 1));
            // The close-in step in Play raises this from 0, so the bites fade in as the two meet.
            SetFighting(shark, opponent, 0);
            AudioManager.Play("ZOLTSharkHitRnd");
        }

        static void Join(Animator animator, DuelMove move)
        {
            // Approach has ended by setting this trigger; if it were still pending, it could pull
            // the animator back out of the rush.
            animator.ResetTrigger("ToIdle");
            DuelMoves.Play(animator, move);
            animator.SetTrigger("Rush_Big");
        }
    }

    /// <summary>The land stands still for the fight.</summary>
    private void SetPace(TrialFarmSharkVisual shark, float share)
    {
        WanderView.BackgroundSlider.Speed = Config.LandmarkBackgroundSpeed * share;
        shark.Animator.SetLayerWeight(TrialFarmSharkVisual.FeedingLayer, share);
    }

    private IEnumerator<Wait?> Burst(TrialFarmSharkVisual opponent)
    {
        opponent.Animator.SetTrigger("Feeding_Boom");
        yield return Wait.Seconds(BurstSeconds);
        ShowEffect(Setting.DefeatVFX, opponent.Transform.Position, lifetime: 2);
        WanderView.ShakeCamera();
        opponent.SceneObject.Active = false;
    }

    private IEnumerator<Wait?> Flee(TrialFarmSharkVisual opponent)
    {
        bool isGone = false;
        opponent.TrialFarmBehaviorDash(Mark("Way out", Setting.FightOpponentBornAnchor), () => isGone = true);
        yield return Wait.Until(() => isGone);
    }
}
