using System.Numerics;
using Vantor;
using ZOLT.Art.Sharks;
using ZOLT.Client;

namespace ZOLT;

/// <summary>An intruder comes, and one of the sharks shows it who farms here. Nothing depends on who wins.</summary>
public sealed class TrialFarmSharkWanderBehavior_BATTLE : TrialFarmSharkWanderBehavior
{
    private const int FightLayer = 4;
    private const int WinningDraws = 50;
    private const float Apart = 1.5f;
    private const float StopSeconds = 0.5f;

    private static readonly string[] DefaultOpponentBreedIds = ["100001", "200001", "300001"];

    protected override IEnumerator<Wait?> Play()
    {
        if (Sharks.Count == 0 || CreateOpponent() is not { } opponent)
        {
            yield break;
        }

        WanderFightSetting setting = Config.Fight;
        Transform scene = WanderView.SceneContainer.Transform;
        Vector3 middle = scene.PointToWorld(setting.FightTaregtPos);
        TrialFarmSharkVisual shark = Draw(Sharks);
        bool hasWon = Engine.Random.Range(0, 100) > WinningDraws;
        StartRoutine(SetSpeed(0));

        int ready = 0;
        opponent.TrialFarmBehaviorDash(() => middle + new Vector3(Apart, 0, 0), () => ready++, biting: false, pace: 9);
        yield return Wait.Seconds(0.6f);
        shark.TrialFarmBehaviorDash(() => middle - new Vector3(Apart, 0, 0), () => ready++, biting: false, pace: setting.FightSharkDashSpeed);
        yield return Wait.Until(() => ready == 2);

        yield return StartRoutine(Bite(shark, opponent, middle));
        Part(shark);
        Part(opponent);
        if (hasWon)
        {
            ShowEffect(setting.DefeatVFX, opponent.Transform.Position, lifetime: 2);
            WanderView.ShakeCamera();
            opponent.Animator.SetTrigger("Hit");
        }

        // Beaten or not, the intruder has had enough.
        opponent.TrialFarmBehaviorDash(() => scene.PointToWorld(setting.FightOpponentBornAnchor), static () => { }, biting: false, pace: hasWon ? 15 : 7);
        bool hasArrived = false;
        shark.TrialFarmBehaviorDash(() => scene.PointToWorld(setting.FightPlayerCelebratePos), () => hasArrived = true, biting: false, pace: 8);
        yield return Wait.Until(() => hasArrived);
        shark.Animator.SetTrigger(hasWon ? "Att_Success" : "Def_Success");
        StartRoutine(SetSpeed(Config.LandmarkBackgroundSpeed));
        yield return Wait.Seconds(setting.FightWinPoseDuration);

        bool isHome = false;
        shark.GoHome(() => isHome = true);
        yield return Wait.Until(() => isHome);
    }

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
        List<TrialBattleLevelConfig> levels = TrialManager?.TrialBattleConfiguration
            .GetSectionConfig(WanderView.WanderData.SectionId)?.Levels ?? [];
        string breedId = levels.Count > 0 ? Draw(Draw(levels).VirtualData.OpponentTeam).BreedId : Draw(DefaultOpponentBreedIds);
        if (DataManager.Breeds.Find<Breed>(breedId) is not { } breed)
        {
            return null;
        }

        TrialFarmSharkVisual? opponent = TrialFarmSharkVisual.Create(
            WanderView.SceneContainer, new SharkVisual(breed.VisualId, SharkQuality.High), Config.Members[0].Length);
        if (opponent is not null)
        {
            SceneObject home = Bring(new SceneObject("Intruder's way", WanderView.SceneContainer));
            home.Transform.LocalAngles = new Vector3(0, -100, 0);
            opponent.WanderAnchor = home.Transform;
            opponent.Transform.LocalPosition = Config.Fight.FightOpponentBornAnchor;
            opponent.Transform.LocalRotation = home.Transform.LocalRotation;
            Bring(opponent.SceneObject);
        }

        return opponent;
    }

    /// <summary>Both bite in the rhythm in which sharks of their classes fight.</summary>
    private IEnumerator<Wait?> Bite(TrialFarmSharkVisual shark, TrialFarmSharkVisual opponent, Vector3 middle)
    {
        BattleSharkFightAnimationController rhythms = new(BattleSources.Of(Engine.Assets, DataManager.GameConfigCollection).Assets);
        rhythms.RefreshConfrontationIndex(Engine.Random.Range);
        (BattleSharkData.eSharkClass own, BattleSharkData.eSharkClass other) = (ClassOf(shark), ClassOf(opponent));
        if (rhythms.GetAnimationData(own, other, Battle.BattleGroup.PLAYER) is not { } attack
            || rhythms.GetAnimationData(other, own, Battle.BattleGroup.OPPONENT) is not { } defence)
        {
            yield break;
        }

        Join(shark, FightMove.Of(attack, defence, -1));
        Join(opponent, FightMove.Of(defence, attack, 1));
        AudioManager?.Play("ZOLTSharkHitRnd");
        yield return Wait.Seconds(Config.Fight.FightBitingAnimationDuration);

        void Join(TrialFarmSharkVisual fighter, DuelMove move)
        {
            fighter.StopWander();
            (fighter.Transform.Position, fighter.Transform.Rotation) = (middle, Quaternion.Identity);
            DuelMoves.Play(fighter.Animator, move);
        }
    }

    /// <summary>The movements of a fight carry the body away from its object: the object follows.</summary>
    private static void Part(TrialFarmSharkVisual fighter)
    {
        TransformPose body = fighter.Animator.SceneObject.FindChild("ROOT/BODYW")!.Transform.WorldPose;
        fighter.Animator.Play("idle", FightLayer);
        fighter.Animator.Advance(0);
        (fighter.Transform.Position, fighter.Transform.Rotation) = (body.Position, body.Rotation);
    }

    private static BattleSharkData.eSharkClass ClassOf(TrialFarmSharkVisual shark) =>
        Enum.TryParse(shark.ClassName, out BattleSharkData.eSharkClass known) ? known : BattleSharkData.eSharkClass.Fighter;

    private IEnumerator<Wait?> SetSpeed(float speed)
    {
        float from = WanderView.BackgroundSlider.Speed;
        yield return Wait.Over(StopSeconds, Easing.Linear, share => WanderView.BackgroundSlider.Speed = float.Lerp(from, speed, share));
    }
}
