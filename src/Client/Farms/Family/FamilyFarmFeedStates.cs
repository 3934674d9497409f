/*
 * Draws the row of a shark that is at work and runs the feeding while its button is held. A press
 * starts a routine that buys one level per pass, redraws the row and waits a little less each
 * time; release, lack of food, the top level or the row's destruction ends it. The out-of-food and
 * top-level states inherit the drawing and differ in when they hold and in the price's colour.
 */
using Vantor;
using ZOLT.Client;
using ZOLT.Feed;
using ZOLT.GameAction;
using static ZOLT.Breed;
using static ZOLT.FamilyFarmSharkItem;
using static ZOLT.GameplayBusGameplayState_Flag;
using static ZOLT.GameplayBusMVCCommand_Trigger;

namespace ZOLT;

/// <summary>The shark is at work, and grows level by level while its button is held.</summary>
public class FamilyFarmSharkItemState_FEED_AVAILABLE : FamilyFarmSharkItemState
{
    private const string Rising = "Rising";
    private const float FirstPause = 0.75f;
    private const float Quickening = 0.74f;
    private const int QuickestAfter = 5;

    private Routine? feeding;
    /// <summary>
    /// Set just before the redraw that follows a meal and cleared by it, so the once-a-second
    /// redraws do not play the rise again.
    /// </summary>
    private bool hasRisen;

    public override eState STATE_ENUM => eState.FEED_AVAILABLE;

    public bool InFeeding { get; private set; }

    private Animator? RateAnimation => UI.GetGO(eUIElement.PRODUCE_RATE).OrNull()?.GetScriptInTree<Animator>();

    public override bool IsStateActive() => IsFoodEnoughToFeedLevelUp();

    /// <summary>Levels count in blocks of a hundred, one star each.</summary>
    public override void OnUpdateVisual()
    {
        FishData shark = GetSharkWithBreed()!;
        // Level 250 gives 200, and the bar stands at 50 of 100. A shark at a top level of 300
        // would give 300 and an empty bar, so it takes 200 and shows a full one.
        int low = shark.IsMaxLevel ? shark.Breed.MaxLevel - LevelsOfAStar : shark.Level / LevelsOfAStar * LevelsOfAStar;
        UI.GetGO(eUIElement.LEVEL_PROGRESS_BAR).GetScript<ProgressBarWithText>()!.SetProgress(shark.Level - low, LevelsOfAStar, hasRisen);
        if (hasRisen)
        {
            RateAnimation?.Set(Rising, true);
        }

        hasRisen = false;
        string level = LumentaLocalization.TryGet("GENERAL_LEVEL_SHORT");
        // The first block starts at 0, but is labelled 1.
        UI.GetText(eUIElement.LOW_LEVEL_TEXT).SetRawText(level + Math.Max(1, low));
        UI.GetText(eUIElement.HIGH_LEVEL_TEXT).SetRawText(level + (low + LevelsOfAStar));
        UI.GetText(eUIElement.SHARK_LEVEL_TEXT).SetRawText(level + shark.Level);
        UI.GetText(eUIElement.PRODUCE_RATE).SetRawText(FarmLand.PerHour(shark.ProduceSpeed));
        if (!shark.IsMaxLevel)
        {
            string food = ItemIcons.Of(SharkFeedingService.GetFoodConfig(DataManager.PlayerData!, shark.Id).id);
            string need = ItemService.FormatFoodAmount(SharkFeedingService.ComputeLevelupNeedFoodAmount(DataManager.PlayerData!, shark.Id));
            UI.GetGO(eUIElement.LEVEL_UP_BUTTON).GetScript<Button>()!.Detail = $"[{food}]<color={GetButtonColor()}>{need}</color>";
        }

        UI.UpdateSharkStarList();
    }

    public void StartFeeding()
    {
        // A second routine would overwrite the handle of the first, which release could then no
        // longer stop.
        if (!InFeeding)
        {
            InFeeding = true;
            SetFlag(isFeeding: true);
            feeding = StartRoutine(Feed());
        }
    }

    public void StopFeeding()
    {
        // A stopped routine does not reach its own last lines, so the flag and the animation are
        // reset here. Without a feeding under way this changes nothing.
        feeding?.Stop();
        EndFeeding();
    }

    /// <summary>Of the price on the button, as texts name colours.</summary>
    protected virtual string GetButtonColor() => "#FFFFFF";

    /// <remarks>The three states of a shark at work share one button; this one answers it for all.</remarks>
    protected override void OnInit()
    {
        // The row calls Init on all three states; without this check one press would start three
        // routines.
        if (STATE_ENUM == eState.FEED_AVAILABLE)
        {
            PressButton hold = UI.GetGO(eUIElement.LEVEL_UP_BUTTON).GetScript<PressButton>()!;
            hold.pressEvent += StartFeeding;
            hold.releaseEvent += StopFeeding;
        }
    }

    protected override void OnDestroyed()
    {
        StopFeeding();
        base.OnDestroyed();
    }

    /// <summary>One level after the other, faster and faster.</summary>
    private IEnumerator<Wait?> Feed()
    {
        // The shark is read anew on each pass, so the loop sees the level just gained and ends at
        // the top one.
        for (int levels = 1; GetSharkWithBreed() is { IsMaxLevel: false } shark; levels++)
        {
            ProduceManager.SyncProduce();
            long need = SharkFeedingService.ComputeLevelupNeedFoodAmount(DataManager.PlayerData!, shark.Id);
            FeedShark meal = new() { sharkId = shark.Id, entranceUI = "family_farm_ui", foodAmount = need, reason = "FamilyFarm" };
            // The meal is tried only if the store covers the whole level; either failure gives the
            // same hint and ends the feeding.
            if (SharkFeedingService.ComputeStorageLeft(DataManager.PlayerData!, shark.Id) < need || !GameActionManager.TryRunAction(meal))
            {
                facade.ShowHint("FOOD_DONATION_NO_FOOD");
                break;
            }

            hasRisen = true;
            OnUpdateVisual();
            facade.TellBus(eTriggerType.SHARK_LEVEL_UP);
            AudioManager.Play("ZOLT_Bonus_LevelUp");
            // The wait is about 0.6 seconds after the first level, 0.45 after the second, and 0.01
            // from the fifth on.
            yield return Wait.Seconds(FirstPause - MathF.Min(Quickening, levels * Quickening / QuickestAfter));
        }

        EndFeeding();
        // Lets the row change at once to out of food or top level, instead of at its next timer
        // tick.
        Visual.UpdateState();
    }

    private void EndFeeding()
    {
        if (InFeeding)
        {
            InFeeding = false;
            SetFlag(isFeeding: false);
            RateAnimation?.Set(Rising, false);
        }
    }

    /// <summary>Nothing opens over the page while a finger feeds.</summary>
    private void SetFlag(bool isFeeding) => facade.SetBusFlag(eFlag.FAMILY_FARM_ON_FEEDING, isFeeding);
}

/// <summary>
/// A press here still reaches the routine of FEED_AVAILABLE, which finds too little food and shows
/// the hint.
/// </summary>
public sealed class FamilyFarmSharkItemState_FEED_OUT_OF_FOOD : FamilyFarmSharkItemState_FEED_AVAILABLE
{
    public override eState STATE_ENUM => eState.FEED_OUT_OF_FOOD;

    public override bool IsStateActive() => GetSharkWithBreed() is { IsMaxLevel: false } && !IsFoodEnoughToFeedLevelUp();

    protected override string GetButtonColor() => "#FF8080";
}

public sealed class FamilyFarmSharkItemState_MAX_LEVEL : FamilyFarmSharkItemState_FEED_AVAILABLE
{
    public override eState STATE_ENUM => eState.MAX_LEVEL;

    public override bool IsStateActive() => GetSharkWithBreed() is { IsMaxLevel: true };
}
