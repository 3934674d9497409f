/*
 * Runs a food rush in which schools of fish are released one by one and the sharks then go from
 * school to school. Play starts a clock that writes its progress into the shared Boost config,
 * brings goals and fish, and starts one hunt for each shark. The hunts go on until the config says
 * that the reward is delivered, a flag that this class only reads. flockGroups holds the released
 * schools, and huntLog those that a shark is after.
 */
using System.Numerics;
using Vantor;
using ZOLT.Feed;

namespace ZOLT;

/// <summary>
/// The hunt of a food rush: a swarm fills the water, school by school, and then all sharks are after it until the player has the
/// reward. Where they bite, the page over the scene lets bubbles rise.
/// </summary>
public sealed class TrialFarmSharkWanderBehavior_BOOST : TrialFarmSharkWanderBehavior
{
    private const float Chewing = 0.35f;

    private static readonly Vector3 Bite = new(1.7f, 1.5f, 0.85f);

    private readonly List<List<FlockCreature>> flockGroups = [];
    /// <summary>
    /// A school is in here from a shark's choice until that dash ends, which keeps the other sharks
    /// off it.
    /// </summary>
    private readonly List<List<FlockCreature>> huntLog = [];

    public int CurrentCreatureAmount => flockGroups.Sum(static school => school.Count);

    private TrialFarmSharkWanderBoostConfig Boost => Config.BoostConfig!;

    /// <summary>The goal of a fish, by its number among all that are released.</summary>
    public static int GoalOf(int fish, int creatures, int goals) => Math.Min(goals - 1, (int)MathF.Ceiling(fish / (float)(creatures / goals)));

    /// <param name="wholeSchool">Those that swim with it go too.</param>
    public void DestroyCreature(FlockCreature fish, bool wholeSchool)
    {
        if (flockGroups.Find(school => school.Contains(fish)) is { } home)
        {
            home.FindAll(one => wholeSchool || one == fish).ForEach(static one => one.SceneObject.Destroy());
            home.RemoveAll(one => wholeSchool || one == fish);
            // Empty schools must leave the list too, because a hunting shark picks a random fish
            // from the school it has chosen.
            flockGroups.RemoveAll(static school => school.Count == 0);
        }
    }

    protected override IEnumerator<Wait?> Play()
    {
        Boost.ResetProgress();
        Routine clock = StartRoutine(OnBoostReady());
        SceneObject goalContainer = Mark("Goals", Boost.FlockGoalContainerOutPosition);
        List<Transform> goals = [.. Enumerable.Range(0, Boost.GoalAmount).Select(rank => CreateGoal(goalContainer, rank))];
        if (Boost.VFXPrefab?.Copy(goalContainer) is { } effect)
        {
            (effect.Transform.LocalPosition, effect.Transform.LocalScale) = (Boost.VFXPosition, new Vector3(Boost.VFXSize));
        }

        StartRoutine(OnGoalContainerMove(goalContainer.Transform, Boost.FlockGoalContainerStayPosition));
        SceneObject swarm = Mark("TrialFarmWanderBoostContainer", Vector3.Zero);
        Template? fish = Engine.Assets.Load<Template>(Boost.FlockCreaturePrefab);
        // Whole division: 100 fish in schools of 30 make 3 schools, and the other 10 are not
        // released.
        int schools = Boost.CreatureAmount / Boost.CreatureAmountPreFlock;
        for (int i = 0; i < schools && fish is not null; i++)
        {
            flockGroups.Add(Release(swarm, fish, goals, i, schools));
            yield return Wait.Seconds(Boost.FlockReleasePeriod);
        }

        // Kept so that Play can wait for each shark to get home; ending earlier would let Run
        // clean up under them.
        List<Routine> ending = Sharks.ConvertAll(shark => StartRoutine(OnSharkHunting(shark)));
        yield return Wait.Until(() => Boost.IsBoostRewardDilivered);
        // Stopped before the ending, so that it does not raise the progress again after a
        // returning shark has set it to 0.
        clock.Stop();
        ending.Add(StartRoutine(OnGoalContainerMove(goalContainer.Transform, Boost.FlockGoalContainerOutPosition)));
        yield return Wait.Seconds(Boost.ResetProgressDuration);
        foreach (Routine last in ending)
        {
            yield return last;
        }
    }

    protected override void CleanUp()
    {
        base.CleanUp();
        flockGroups.Clear();
        huntLog.Clear();
        // The progress lives in the config, not in this object, so a view that is no longer the
        // current one must leave it alone.
        if (Config.CurrentView == WanderView)
        {
            Boost.ResetProgress();
        }
    }

    /// <summary>First everybody gets ready, then the hunt's time runs.</summary>
    private IEnumerator<Wait?> OnBoostReady()
    {
        yield return Wait.Over(Boost.BoostBehaviorReadyDuration, Easing.Linear, share => Boost.BosstReadyProgress = share);
        yield return Wait.Over(Boost.BoostBehaviorDuration, Easing.Linear, share => Boost.BoostBehaviorTimeProgress = share);

        // Who has skipped the hunt sees its reward in peace.
        Engine.Time.Scale = 1;
    }

    private IEnumerator<Wait?> OnGoalContainerMove(Transform container, Vector3 target)
    {
        Vector3 from = container.LocalPosition;
        yield return Wait.Over(Boost.FlockGoalTweenDuration, Easing.Linear, share => container.LocalPosition = Vector3.Lerp(from, target, share));
    }

    private Transform CreateGoal(SceneObject container, int rank)
    {
        SceneObject goal = new("TrialFarmWanderBoostGoal", container);
        goal.AddScript<TrialFarmSharkWanderBoostFlockGoalNavigator>().Init(Boost, rank);
        if (Boost.DebugMode)
        {
            Boost.DebugGoal?.Copy(goal);
        }

        return goal.Transform;
    }

    /// <summary>Later schools are slower.</summary>
    private List<FlockCreature> Release(SceneObject swarm, Template fish, List<Transform> goals, int number, int schools)
    {
        List<FlockCreature> school = [];
        // With 4 schools the first gets 1.225 times FlockSeed and the last 0.4 times.
        float pace = (1.5f - (1.1f * (number + 1) / schools)) * Boost.FlockSeed;
        for (int i = 0; i < Boost.CreatureAmountPreFlock; i++)
        {
            // Fish are numbered on through the schools: with 20 to a school, fish 3 of school 2 is
            // number 43. The goal is capped at the last one.
            Transform goal = goals[GoalOf(i + (Boost.CreatureAmountPreFlock * number), Boost.CreatureAmount, goals.Count)];
            school.Add(Boost.Release(fish, swarm, Engine.Random.Pick(Boost.ReleaseAnchors), goal, school, pace));
        }

        return school;
    }

    /// <summary>From school to school; no two sharks are after the same one.</summary>
    private IEnumerator<Wait?> OnSharkHunting(TrialFarmSharkVisual shark)
    {
        SceneObject target = Mark("TrialFarmBoostBiteTarget", Vector3.Zero);
        shark.Animator.Set("Feeding_End", false);
        shark.Animator.Set("Feeding_Eat_Multi_Bite", false);
        // A shark that finds no free school leaves the loop and goes home for good, even if one
        // comes free later.
        while (!Boost.IsBoostRewardDilivered && flockGroups.FindAll(school => !huntLog.Contains(school)) is { Count: > 0 } free)
        {
            List<FlockCreature> chosen = Engine.Random.Pick(free);
            huntLog.Add(chosen);
            target.Transform.Position = Engine.Random.Pick(chosen).Transform.Position;
            bool isThere = false;
            shark.TrialFarmBehaviorDash(target, () => isThere = true, Bite);
            // The reward ends the wait as well, so a shark still on its way turns home without a
            // bite.
            yield return Wait.Until(() => isThere || Boost.IsBoostRewardDilivered);
            huntLog.Remove(chosen);
            if (isThere)
            {
                OnBitten(shark);
                yield return Wait.Seconds(Chewing);
            }
        }

        yield return StartRoutine(shark.GoHome(_ =>
        {
            // With the first shark at home the page gets its room back.
            if (Boost.IsBoostRewardDilivered)
            {
                Boost.BosstReadyProgress = 0;
            }
        }));
    }

    private void OnBitten(TrialFarmSharkVisual shark)
    {
        ShowEffect(Boost.SharkBiteVFX, shark.Mouth, Boost.SharkBiteVFXLifetime);
        // The limit grows with the hunt's time: at progress 0.5 of 10 seconds with a frequency of
        // 2 it is 2.5 rounded up, so a third place may be added but no fourth. At progress 0 none
        // is added.
        if (Boost.PickUpPositions.Count < MathF.Ceiling(Boost.BoostBehaviorTimeProgress * Boost.BoostBehaviorDuration / Boost.PickUpFrequency))
        {
            Boost.PickUpPositions.Add(shark.Mouth);
        }
    }
}
