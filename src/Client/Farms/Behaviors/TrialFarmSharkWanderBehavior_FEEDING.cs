/*
 * Feeds the sharks in random order, with meals that can overlap. Play starts one Feed routine for
 * each shark, with a random delay between two, and waits until the eating count is back at 0. Feed
 * brings the food, lets it swim ahead, sends the shark after it and ends the meal in the way that
 * the food's DestroyMode asks for. Each meal is given the amount that HarvestCurrentLandmark
 * returns when it starts, and Show puts an amount on the screen with its effect and sound.
 */
using System.Numerics;
using Vantor;
using static ZOLT.TrialFarmSharkWanderFeedFoodConfig;

namespace ZOLT;

/// <summary>Each shark gets something to eat, one after the other. What they seem to catch is what the farm has made.</summary>
public sealed class TrialFarmSharkWanderBehavior_FEEDING : TrialFarmSharkWanderBehavior
{
    private const float Swallow = 0.3f;
    private const float LongestMeal = 6;
    private const string IsEating = "Feeding_Is_Eating";

    /// <summary>
    /// Places stay taken until CleanUp, even after their meal has ended.
    /// </summary>
    private readonly List<Vector3> takenTargets = [];
    private int eating;

    protected override IEnumerator<Wait?> Play()
    {
        // A copy, since drawing from Sharks itself would empty the view's list.
        List<TrialFarmSharkVisual> waiting = [.. Sharks];
        while (waiting.Count > 0)
        {
            TrialFarmSharkVisual shark = Engine.Random.Pick(waiting);
            waiting.Remove(shark);
            // Raised before the routine starts, because a Feed that finds no food lowers it
            // straight away.
            eating++;
            StartRoutine(Feed(shark, HarvestCurrentLandmark()));
            if (waiting.Count > 0)
            {
                yield return Wait.Seconds(Engine.Random.Range(Config.Feeding.FeedFoodReleaseDelay));
            }
        }

        // Returning sooner would let Run clean up and take the food from sharks that are still
        // eating.
        yield return Wait.Until(() => eating == 0);
    }

    protected override void CleanUp()
    {
        base.CleanUp();
        takenTargets.Clear();
        // A Feed that was stopped midway never lowers the count; left over, it would keep the next
        // Play waiting for ever.
        eating = 0;
        Sharks.ForEach(static shark => shark.OnFeedingBiteAnimationTrigger = null);
    }

    /// <summary>Announces what the land's sharks have made since the last look.</summary>
    private long HarvestCurrentLandmark() => ProduceManager.RefreshLandmarkProduce(Config.CurrentWanderData.SectionId);

    private IEnumerator<Wait?> Feed(TrialFarmSharkVisual shark, long amount)
    {
        WanderFeedingSetting setting = Config.Feeding;
        if (ChooseFood() is not { } kind
            || Engine.Assets.Load<Template>(kind.Prefab) is not { } model)
        {
            eating--;
            yield break;
        }

        SceneObject food = Bring(new SceneObject("Food", WanderView.SceneContainer));
        List<SceneObject> parts = [.. Enumerable.Range(0, kind.Amount).Select(i => PutPart(food, model, kind, i))];
        food.Transform.LocalPosition = Engine.Random.Pick(kind.FeedFoodReleaseAnchor.Count > 0 ? kind.FeedFoodReleaseAnchor : setting.FeedFoodReleaseAnchor);
        // A food with its own target does not use up one of the shared places.
        Vector3 target = kind.FeedFoodTargetPosOverride ? kind.TargetPosition : ChooseTarget();
        // The extra call turns the food towards its target at once instead of at its first update.
        food.AddScript<TrialFarmSharkWanderBehaviorFeedingFoodView>(swims => (swims.Target, swims.Speed) = (target, kind.Speed)).UpdateFood();
        yield return Wait.Seconds(setting.SharkStartUpDelay);

        bool isSchool = kind.DestroyMode == eFoodDestroyMode.MULTI_BITE;
        shark.Animator.Set("Feeding_End", true);
        shark.Animator.Set("Feeding_Eat_Multi_Bite", isSchool);
        bool isThere = false;
        Vector3 bite = new(setting.FeedEatingOpenMouthDist, setting.FeedEatingCloseMouthDist, setting.FeedEatingRemoveFoodDist);
        shark.TrialFarmBehaviorDash(food, () => isThere = true, bite, setting.FeedSharkDashSpeed);
        yield return Wait.Until(() => isThere);
        switch (kind.DestroyMode)
        {
            case eFoodDestroyMode.MULTI_BITE:
                yield return StartRoutine(EatSchool(shark, food, parts, kind, amount));
                break;
            case eFoodDestroyMode.ANIMATION:
                yield return Wait.Seconds(Swallow);
                yield return StartRoutine(LetDie(food, kind));
                yield return Chew(shark);
                break;
            default:
                yield return Wait.Seconds(Swallow);
                // Comes before Destroy, while the food is still there to give its position.
                Show(food, kind, amount, food.Transform.Position);
                food.Destroy();
                yield return Chew(shark);
                break;
        }

        yield return StartRoutine(shark.GoHome());
        eating--;
    }

    /// <summary>Until its movement has ended.</summary>
    private Wait Chew(TrialFarmSharkVisual shark) => shark.Animator.GetBool(IsEating)
        ? Wait.Until(() => !shark.Animator.GetBool(IsEating))
        : Wait.Seconds(Config.Feeding.FeedEndAnimationDuration);

    /// <summary>A food of this depth; one of the scene's own where the depth has none.</summary>
    private TrialFarmSharkWanderFeedFoodConfig? ChooseFood() =>
        Config.FindLevel(WanderView.WanderData.SectionId, WanderView.WanderData.Level)?.GetRandomFeedingFood(Engine.Random)
        ?? (Config.Feeding.FeedFoodPrefabs is { Count: > 0 } usual ? Engine.Random.Pick(usual) : null);

    private static IEnumerator<Wait?> LetDie(SceneObject food, TrialFarmSharkWanderFeedFoodConfig kind)
    {
        if (food.GetScriptInTree<Animator>() is not { } animator)
        {
            food.Destroy();
            yield break;
        }

        // Without this script the food no longer swims on while it dies. It can be relied on
        // because Feed has added it to the same object.
        food.GetScript<TrialFarmSharkWanderBehaviorFeedingFoodView>()!.Destroy();
        yield return Wait.Seconds(kind.DestroyAnimationDelay);
        animator.SetTrigger(kind.DestroyAnimationTrigger);
        food.Destroy(kind.DestroyAnimationModeDuration);
    }

    private SceneObject PutPart(SceneObject food, Template model, TrialFarmSharkWanderFeedFoodConfig kind, int number)
    {
        SceneObject part = new("Part", food);
        if (number > 0)
        {
            // The first part stays in the middle; the others are spread around it, at scale 2 by a
            // factor of 1.1.
            part.Transform.LocalPosition = Engine.Random.InBall * (0.55f * kind.Scale);
        }

        part.Transform.LocalScale = new Vector3(kind.Scale);
        model.Copy(part).GetScriptInTree<Animator>()?.SetTrigger("Swim");
        part.AddScript<TrialFarmSharkWanderFreeMoveEntity>();
        return part;
    }

    /// <summary>A place where nobody eats; when all are taken, any.</summary>
    private Vector3 ChooseTarget()
    {
        List<Vector3> all = Config.Feeding.FeedFoodTargetPos;
        List<Vector3> free = all.FindAll(place => !takenTargets.Contains(place));
        Vector3 target = Engine.Random.Pick(free.Count > 0 ? free : all);
        takenTargets.Add(target);
        return target;
    }

    /// <summary>Each bite takes a share of the school and shows a share of the food.</summary>
    private IEnumerator<Wait?> EatSchool(
        TrialFarmSharkVisual shark, SceneObject food, List<SceneObject> parts, TrialFarmSharkWanderFeedFoodConfig kind, long amount)
    {
        float eaten = 0;
        long released = 0;
        shark.OnFeedingBiteAnimationTrigger = progress =>
        {
            eaten = progress;
            // With 5 parts and progress 0.5 the limit is 2.5, so parts 0, 1 and 2 are hidden.
            for (int i = 0; i < parts.Count && i < parts.Count * progress; i++)
            {
                parts[i].Active = false;
            }

            // Taking the share from the total keeps rounding from adding up: 10 with progress
            // 0.33, 0.66 and 1 shows 3, 3 and 4.
            long due = (long)(amount * progress) - released;
            released += due;
            Show(food, kind, due, shark.Mouth);
            // On the last bite the effect is null, which ShowEffect takes as nothing to show.
            ShowEffect(progress < 1 ? kind.DestroyLiteVFXPrefab : null, shark.Mouth, kind.DestroyVFXLifetime);
        };
        double patience = Engine.Time.Now + LongestMeal;
        // Normally full progress and the end of the movement must both come; the time limit keeps
        // a shark whose bites stop coming from holding up the whole feeding.
        yield return Wait.Until(() => Engine.Time.Now > patience || (eaten >= 1 && !shark.Animator.GetBool(IsEating)));
        // Must go before the food does, since the handler reads the food's position and hides its
        // parts.
        shark.OnFeedingBiteAnimationTrigger = null;
        food.Destroy();
    }

    /// <param name="hintPlace">Where the amount shows.</param>
    private void Show(SceneObject food, TrialFarmSharkWanderFeedFoodConfig kind, long amount, Vector3 hintPlace)
    {
        ShowEffect(kind.DestroyVFXPrefab, food.Transform.Position, kind.DestroyVFXLifetime);
        AudioManager.Play("ZOLTFoleyFeedEatRnd");
        if (kind.ShakeCamera)
        {
            WanderView.ShakeCamera();
        }

        // The amount appears at hintPlace but the effect at the food, so the bites of a school
        // show their numbers at the shark's mouth.
        WanderView.ScreenHintController.SendFoodGainHintWithScreenPos(amount, WanderView.ConvertWanderSpacePosToScreenPos(hintPlace));
    }
}
