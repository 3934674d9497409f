using Vantor;
using ZOLT.Client;
using ZOLT.GameAction;

namespace ZOLT.Feed;

// A hold of the button, and the other ways in which a shark gets its food: for diamonds, for a video, as giant fish.
public sealed partial class SharkFeedStageUI
{
    private int sharkLevelBeforeFeed = 1;
    private int feedingCount;
    private bool isFeeding;

    public HoldButton FeedButton { get; set; } = null!;

    public SharkFeedInput sharkFeedInput { get; set; } = null!;

    public MissingItemPanel feedWithDiamondPanel { get; set; } = null!;

    /// <summary>Opens the choice of giant fish. It is there for sharks whose food has a giant form, once the player may use it.</summary>
    public RoundButton GiantFoodPanelButton { get; set; } = null!;

    public Label HudGiantFoodTF { get; set; } = null!;

    public SharkFeedGiantFoodPanel GiantFoodPanel { get; set; } = null!;

    /// <summary>Lets the held button feed giant fish, one at a time. Only a layout for developers has it.</summary>
    public Button? FeedWithGiantFoodButton { get; set; }

    [NotAuthored]
    public bool isFeedWithGiantFood
    {
        get;
        set
        {
            field = value;
            FeedWithGiantFoodButton?.SetRawText(value ? "Switch to NormalFood!" : "Switch to GiantFood!");
        }
    }

    private bool IsLackingFood => feedWithDiamondPanel.SceneObject.Active;

    /// <summary>Null while the shark or the player has no use for giant fish.</summary>
    private Food? GiantFood =>
        DataManager.IsOpen(FeatureUnlockConfigItem.eFeature.GiantFood) ? SharkFeedingService.GetGiantFoodItem(Player, fishId) : null;

    private bool ShouldAdult => CurrentFeedSharkData is { IsAdult: true } fish && sharkLevelBeforeFeed < fish.Breed.AdultAge;

    private bool ShouldGrowth => CurrentFeedSharkData is { IsAdult: true } fish && sharkLevelBeforeFeed < fish.LastBreakLevel;

    private bool ShouldLevelUp => CurrentFeedSharkData is { IsAdult: true } fish && sharkLevelBeforeFeed < fish.Level;

    private void ListenToFeeding()
    {
        sharkFeedInput.CanBegin = sharkFeedInput.CanDo = () => IsValid && state == State.FEEDING && !IsLackingFood;
        sharkFeedInput.beginEvent += StartFeed;
        sharkFeedInput.doEvent += Feed;
        sharkFeedInput.endEvent += EndFeed;
        GiantFoodPanelButton.AddButtonClickEvent(OfferGiantFood);
        GiantFoodPanel.Left += guide.Schedule;
        isFeedWithGiantFood = false;
        FeedWithGiantFoodButton?.AddButtonClickEvent(() => isFeedWithGiantFood = !isFeedWithGiantFood);
    }

    /// <remarks>What the farm has made is booked first: growing sharks let their area begin anew.</remarks>
    private void StartFeed()
    {
        ProduceManager.SyncProduce();
        (isFeeding, sharkLevelBeforeFeed) = (true, CurrentFeedSharkData.Level);
        guide.Stop();
    }

    private void Feed()
    {
        feedingIdleTime = 0;
        if (!SharkFeedingService.IsCurrentFeedingStepFoodEnough(Player, fishId, feedingCount))
        {
            FeedWithDiamond();
            facade.SendMessageCommand(NotiConst.FEED_MISSING_FOOD);
            return;
        }

        Item food = isFeedWithGiantFood
            ? FeedSharkHelper.GetGiantFood(DataManager.GameConfigCollection, Player, fishId, 1)
            : SharkFeedingService.GetCurrentFeedingStepFood(Player, fishId, feedingCount++)!;
        bool isFed = RunFeedSharkAction(food.Amount, out bool isDoubled, feedWithGiantFood: isFeedWithGiantFood);
        if (isFed)
        {
            ShowMeal(food, isDoubled);
        }

        if (!isFed || ShouldAdult || ShouldGrowth || IsMaxLevel)
        {
            sharkFeedInput.Cancel();
        }
    }

    private void EndFeed()
    {
        if (state == State.MAXLEVEL)
        {
            facade.ShowHint("FEEDING_NO_MORE");
            return;
        }

        feedingCount = 0;
        Refresh();
        if (!isFeeding)
        {
            return;
        }

        isFeeding = false;
        if (ShouldAdult || ShouldGrowth)
        {
            UpdateState(State.LEVELUP);
        }
        else if (IsMaxLevel)
        {
            UpdateState(State.MAXLEVEL);
        }
        else if (!ShouldLevelUp)
        {
            guide.Schedule();
        }
    }

    /// <summary>Lets the fish of a held button's feed into the water. All other feeds only fill the bar.</summary>
    private void ShowMeal(Item food, bool isDoubled)
    {
        Refresh();
        if (isDoubled)
        {
            facade.SendMessageCommand(NotiConst.FEED_DOUBLE_XP);
        }

        AudioManager.Play("ZOLTUIFeedRnd");
        facade.SendMessageCommand(NotiConst.FEED_SHARK, food);
    }

    /// <returns>False when the rules refuse it.</returns>
    private bool RunFeedSharkAction(
        long foodAmount, out bool isDoubled, bool feedWithDiamond = false, bool feedWithAds = false, bool feedWithGiantFood = false)
    {
        FeedShark feed = new()
        {
            sharkId = fishId,
            entranceUI = UserPath.Instance.IsPediaAccessFromVillage ? "swimming_shark" : "shark_list",
            foodAmount = foodAmount,
            feedWithDiamond = feedWithDiamond,
            feedWithAds = feedWithAds,
            feedWithGiantFood = feedWithGiantFood,
            eventID = DailyEventManager.Running(BaseEventType.HappyFeeding)?.EventTypeID ?? "",
            reason = "Feeding",
        };
        return GameActionManager.TryRunAction(feed, out isDoubled);
    }

    /// <summary>Offers what the next level lacks.</summary>
    private void FeedWithDiamond()
    {
        isFeeding = false;
        long levelUpFood = SharkFeedingService.ComputeLevelupNeedFoodAmount(Player, fishId);
        Food missing = SharkFeedingService.GetFoodItem(Player, fishId, levelUpFood - SharkFeedingService.ComputeStorageLeft(Player, fishId))!;
        int freeFood = DataManager.GameConfigCollection.GetGlobalSettingConfig().FreeAdsFeedingFoodAmount;
        ShowfeedWithDiamondPanel(true);
        feedWithDiamondPanel.SetArg(new MissingUIViewParam([missing])
        {
            Title = LumentaLocalization.TryGet("MISSING_FOOD_FOR_BREED_TITLE"),
            Content = LumentaLocalization.TryGet("MISSING_FOOD_FOR_BREED", ("LEVEL", CurrentFeedSharkData.Level + 1)),
            SucAction = () => ForceFinishing(() => RunFeedSharkAction(levelUpFood, out _, feedWithDiamond: true)),
            AdsAction = () => ForceFinishing(() => RunFeedSharkAction(freeFood, out _, feedWithAds: true)),
            FailAction = () => ForceFinishing(null),
        });
        sharkFeedInput.Cancel();
    }

    private void ShowfeedWithDiamondPanel(bool on) => feedWithDiamondPanel.SceneObject.Active = feedWithDiamondPanel.IsValid = on;

    private void OfferGiantFood()
    {
        guide.Stop();
        if (SharkFeedingService.ComputeStorageGiantLeft(Player, fishId) == 0)
        {
            facade.ShowHint("FEED_OUT_OF_GIANT_FOOD");
            return;
        }

        sharkLevelBeforeFeed = CurrentFeedSharkData.Level;
        GiantFoodPanel.LoadFoodData(
            CurrentFeedSharkData, GiantFood!, amount => ForceFinishing(() => RunFeedSharkAction(amount, out _, feedWithGiantFood: true)));
    }

    /// <summary>A feed without a hold ends as one with a hold does.</summary>
    private void ForceFinishing(Action? feed)
    {
        (isFeeding, feedingIdleTime) = (true, 0);
        ShowfeedWithDiamondPanel(false);
        feed?.Invoke();
        EndFeed();
    }
}
