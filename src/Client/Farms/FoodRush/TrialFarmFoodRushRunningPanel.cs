/*
 * Turns the progress of the hunt into bubbles, and burst bubbles into a running sum. ManageUpdate
 * releases food in step with time, one bubble for each pick-up position; each bubble calls Collect
 * once its food has arrived. The counter then glides towards the collected sum. Through the shared
 * BoostConfig the panel reports food progress and a finished counter, and the view controller
 * waits for both.
 */
using System.Numerics;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>The hunt: bubbles with food rise where sharks have bitten, and what they hold adds up to the reward.</summary>
public sealed class TrialFarmFoodRushRunningPanel : PopupUIPanel
{
    /// <summary>Seconds in which the counter catches up.</summary>
    private const float FoodTextUpdateDuration = 1;

    private const int PlacesTried = 12;

    private readonly List<TrialFarmSharkWanderBoostFoodBubble> bubbles = [];
    private int made;
    private long released;
    private long collected;
    private long shown;
    private double foodTextUpdateProgress;
    private long total;

    public TrialFarmSharkWanderSceneConfig sharkWanderSceneConfig { get; set; } = null!;

    public IconView foodIcon { get; set; } = null!;

    public Label foodAmount { get; set; } = null!;

    public PressWidget skipButton { get; set; } = null!;

    public WaterBar progressBar { get; set; } = null!;

    public Template foodBubblePrefab { get; set; } = null!;

    /// <summary>Bubbles gather here.</summary>
    public Placement BubbleReadyAnchor { get; set; } = null!;

    private TrialFarmSharkWanderBoostConfig Boost => sharkWanderSceneConfig.BoostConfig!;

    public override void ManageUpdate()
    {
        float time = Boost.BoostBehaviorTimeProgress;
        progressBar.Show(time);
        while (time < 1 && made < Boost.PickUpPositions.Count && sharkWanderSceneConfig.CurrentView is { } scene)
        {
            // The first bubble takes all the food that is due; others of the same moment get a little by themselves.
            long due = (long)(time * total) - released;
            // With a total of 1000, a time of 0.25 and 100 released, this bubble gets 150; a
            // second one in the same frame gets 0, which it raises to a small amount when it
            // bursts.
            released += due;
            CreateBubble(scene.ConvertWanderSpacePosToScreenPos(Boost.PickUpPositions[made]), due);
            made++;
        }

        // Bubbles stay in the list while their food flies, so this waits for the last arrival.
        // Setting the sum to the total adds food that no bubble carried.
        if (time >= 1 && bubbles.Count == 0)
        {
            (Boost.BoostBehaviorFoodProgress, collected) = (1, total);
        }

        // Adds a growing share of the gap: from 100 towards 300 at progress 0.5 it adds 100. At
        // full progress the share is 1, so the counter lands exactly on the sum despite the
        // rounding down.
        shown += (long)(foodTextUpdateProgress / FoodTextUpdateDuration * (collected - shown));
        foodTextUpdateProgress = Math.Min(FoodTextUpdateDuration, foodTextUpdateProgress + Engine.Time.FrameTime);
        foodAmount.SetRawText(ItemService.FormatFoodAmount(shown));
        Boost.IsBoostUIDipslayFoodComplete = shown >= total;
    }

    protected override void OnStart()
    {
        base.OnStart();
        Item reward = DataManager.TrialFarm!.ComputeFoodRushReward(watchAds: false);
        total = reward.Amount;
        foodIcon.Icon = ItemIcons.Of(reward.ItemId);
        skipButton.AddButtonClickEvent(Skip);
        RegisterUpdateScript();
    }

    private void CreateBubble(Vector2 place, long amount)
    {
        Placement page = SceneObject.GetScript<Placement>()!;
        Vector2 low = page.ScreenPoint(Vector2.Zero);
        // Page units for each screen unit: a page 1000 wide that spans 500 on screen gives 2.
        Vector2 units = page.Size / (page.ScreenPoint(Vector2.One) - low);
        Vector2 area = BubbleReadyAnchor.Size;
        Vector2 ready = (BubbleReadyAnchor.ScreenMiddle - low) * units;

        // Of a few places the one with the most room: none hides another.
        ready = Enumerable.Range(0, PlacesTried)
            .Select(_ => ready + (new Vector2(Engine.Random.Range(-0.5f, 0.5f), Engine.Random.Range(-0.5f, 0.5f)) * area))
            .MaxBy(place => bubbles.Count == 0 ? 0 : bubbles.Min(other => Vector2.Distance(place, other.Ready)));
        TrialFarmSharkWanderBoostFoodBubble bubble = foodBubblePrefab.Copy(SceneObject).GetScript<TrialFarmSharkWanderBoostFoodBubble>()!;
        bubble.FoodAmount = amount;
        bubble.FoodAmountVisualTarget = foodAmount.SceneObject;
        bubble.Callback = Collect;
        // Bursts up to two seconds before the hunt ends: halfway through 10 seconds it lives 3 to
        // 5. Near the end this can fall below zero, and the bubble bursts in its first update.
        bubble.LifeTime = ((1 - Boost.BoostBehaviorTimeProgress) * Boost.BoostBehaviorDuration) - Engine.Random.Range(0f, 2f);
        bubble.Init((place - low) * units, ready);
        bubbles.Add(bubble);
    }

    private void Collect(long amount, TrialFarmSharkWanderBoostFoodBubble bubble)
    {
        // Raised amounts of empty bubbles can push the sum past the total, hence the limit.
        collected = Math.Min(total, collected + amount);
        foodTextUpdateProgress = 0;
        bubbles.Remove(bubble);
        bubble.SceneObject.Destroy();
        // Stays below 1 so that the controller cannot move on while other bubbles are still out;
        // only ManageUpdate sets 1.
        Boost.BoostBehaviorFoodProgress = MathF.Min(0.999f, total > 0 ? collected / (float)total : 0);
    }

    private void Skip()
    {
        skipButton.SceneObject.Destroy();
        sharkWanderSceneConfig.CurrentView?.LaunchBehaivor(TrialFarmSharkWanderView.eState.FEEDING, force: true);
        TrialFarmFoodRushUITrackerHelper.Track(Qeltra.FoodRushUIClickType.ClickSkipAnimatin);
    }
}
