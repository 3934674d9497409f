using System.Numerics;
using Vantor;
using ZOLT.Feed;

namespace ZOLT;

/// <summary>
/// The hunt of a food rush: a swarm fills the water, school by school, and all sharks are after it until the player has the
/// reward. Where they bite, the page over the scene lets bubbles rise.
/// </summary>
public class TrialFarmSharkWanderBehavior_BOOST : TrialFarmSharkWanderBehavior
{
    private const float HomePatience = 4;

    private readonly List<List<FlockCreature>> schools = [];
    private readonly List<List<FlockCreature>> hunted = [];
    private SceneObject? goals;
    private int hunting;

    protected TrialFarmSharkWanderBoostConfig Boost => Config.BoostConfig!;

    protected override IEnumerator<Wait?> Play()
    {
        Boost.ResetProgress();
        StartRoutine(CountTime());
        yield return StartRoutine(Hunt(() => Boost.IsBoostRewardDilivered));
        Boost.ResetProgress();
    }

    protected override void CleanUp()
    {
        base.CleanUp();
        schools.Clear();
        hunted.Clear();
        goals = null;
        hunting = 0;
        if (Config.CurrentView == WanderView)
        {
            Boost.ResetProgress();
        }
    }

    /// <summary>Lets the swarm come, has it hunted, and sees it off.</summary>
    protected IEnumerator<Wait?> Hunt(Func<bool> isOver)
    {
        goals = Bring(new SceneObject("Goals", WanderView.SceneContainer));
        for (int i = 0; i < Boost.GoalAmount; i++)
        {
            new SceneObject("TrialFarmWanderBoostGoal", goals).AddScript<TrialFarmSharkWanderBoostFlockGoalNavigator>(
                navigator => (navigator.Config, navigator.Share) = (Boost, i / (float)Boost.GoalAmount));
        }

        SceneObject swarm = Bring(new SceneObject("FlockingAgents", WanderView.SceneContainer));
        Template? fish = Engine.Assets.Load<Template>(Boost.FlockCreaturePrefab);
        for (int i = 0; i < Boost.CreatureAmount / Boost.CreatureAmountPreFlock && fish is not null && !isOver(); i++)
        {
            schools.Add(Release(swarm, fish, goals.Children[i % Boost.GoalAmount].Transform));
            if (i < Sharks.Count)
            {
                StartRoutine(OnSharkHunting(Sharks[i], isOver));
            }

            yield return Wait.Seconds(Boost.FlockReleasePeriod);
        }

        yield return Wait.Until(isOver);
        Vector3 from = goals.Transform.LocalPosition;
        yield return Wait.Over(Boost.FlockGoalTweenDuration, Easing.Linear, share =>
            goals.Transform.LocalPosition = Vector3.Lerp(from, Boost.FlockGoalContainerOutPosition, share));
        double patience = Engine.Time.Now + HomePatience;
        yield return Wait.Until(() => hunting == 0 || Engine.Time.Now > patience);
    }

    /// <summary>First everybody gets ready, then the hunt's time runs.</summary>
    private IEnumerator<Wait?> CountTime()
    {
        yield return Wait.Over(Boost.BoostBehaviorReadyDuration, Easing.Linear, share => Boost.BosstReadyProgress = share);
        yield return Wait.Over(Boost.BoostBehaviorDuration, Easing.Linear, share => Boost.BoostBehaviorTimeProgress = share);

        // Who has skipped the hunt sees its reward in peace.
        Engine.Time.Scale = 1;
    }

    private List<FlockCreature> Release(SceneObject swarm, Template fish, Transform goal)
    {
        List<FlockCreature> school = [];
        Vector3 place = Draw(Boost.ReleaseAnchors);
        for (int i = 0; i < Boost.CreatureAmountPreFlock; i++)
        {
            SceneObject one = fish.Copy(swarm);
            one.Transform.LocalPosition = place + (Engine.Random.InBall * 0.5f);
            one.Transform.LocalScale = new Vector3(Boost.FlockSize * Engine.Random.Range(0.7f, 1.3f));
            school.Add(one.AddScript<FlockCreature>(creature =>
            {
                (creature.GoalTrans, creature.Flocks, creature.speed) = (goal, school, Draw(Boost.FlockSpeedRandomRange));
                (creature.rotationSpeed, creature.neighbourDistance) = (Boost.FlockRotationSpeed, Boost.FlockNeighbourDistance);
                (creature.tankSize, creature.Rush) = (Boost.FlockTankSize, 2);
            }));
        }

        return school;
    }

    /// <summary>From school to school; no two sharks are after the same one.</summary>
    private IEnumerator<Wait?> OnSharkHunting(TrialFarmSharkVisual shark, Func<bool> isOver)
    {
        hunting++;
        while (!isOver())
        {
            List<List<FlockCreature>> free = schools.FindAll(school => !hunted.Contains(school));
            if (free.Count == 0)
            {
                yield return Wait.Seconds(0.3f);
                continue;
            }

            List<FlockCreature> chosen = Draw(free);
            hunted.Add(chosen);
            Transform prey = Draw(chosen).Transform;
            bool isThere = false;
            shark.Animator.Set("Feeding_Eat_Multi_Bite", false);
            shark.TrialFarmBehaviorDash(() => prey.Position, () => isThere = true, biting: true, openMouth: 1.4f, arrive: 0.3f, pace: 14);
            yield return Wait.Until(() => isThere || isOver());
            hunted.Remove(chosen);
            if (isThere)
            {
                OnBitten(shark);
                yield return Wait.Seconds(0.35f);
            }
        }

        bool isHome = false;
        shark.GoHome(() => isHome = true);
        yield return Wait.Until(() => isHome);
        shark.Wander();
        hunting--;
    }

    private void OnBitten(TrialFarmSharkVisual shark)
    {
        ShowEffect(Boost.SharkBiteVFX, shark.Mouth, Boost.SharkBiteVFXLifetime);
        if (Boost.PickUpPositions.Count < MathF.Ceiling(Boost.BoostBehaviorTimeProgress * Boost.BoostBehaviorDuration / Boost.PickUpFrequency))
        {
            Boost.PickUpPositions.Add(shark.Mouth);
        }
    }
}
