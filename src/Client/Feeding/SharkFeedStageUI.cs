/*
 * Runs the feeding page as a small state machine around one shark, whose data is read anew by
 * fishId. SetArg picks the shark and ShowShark puts the page into FEEDING or MAXLEVEL. Holds of
 * the button are handled in the other part of the class, which calls Refresh after a feed and
 * UpdateState when a hold ends in growth or at the highest level. Messages bring the rest:
 * level-ups are celebrated, and the end of a growth scene opens the shark's own page, whose
 * closing sends SHARK_LEVEL_UP_FINISH and so leads back to ShowShark.
 */
using Dorvane.BaseGame.Core.World;
using Vantor;
using ZOLT.Client;

namespace ZOLT.Feed;

/// <summary>The page over the feeding stage: who the shark is, and the button that feeds it while it is held.</summary>
/// <remarks>The shark's id comes as the page's argument.</remarks>
public sealed partial class SharkFeedStageUI : PopupUIPanel
{
    private const string Music = "ZOLTMUSFeedingLp";

    private string fishId = "";
    private float feedingIdleTime;

    /// <summary>
    /// NONE lasts only until the first ShowShark. A hold is accepted in FEEDING alone, since
    /// CanBegin and CanDo both ask for it.
    /// </summary>
    public enum State
    {
        NONE,
        FEEDING,

        /// <summary>The shark has earned its growth: the stage shows it, and then the shark's own page.</summary>
        LEVELUP,

        /// <summary>Someone else has told the shark to change.</summary>
        ADULT,
        MAXLEVEL,
    }

    public ThreeDSharkInfoView Head { get; set; } = null!;

    public SharkFeedStateUILevel sharkLevel { get; set; } = null!;

    /// <summary>How much food the present level has taken, of all that it takes.</summary>
    public WaterBar FoodBar { get; set; } = null!;

    public Counter HudFood { get; set; } = null!;

    /// <summary>Holds the power and its icon. Babies have none.</summary>
    public SceneObject Power { get; set; } = null!;

    public Animator m_PowerIconAnimator { get; set; } = null!;

    public NumberChangeAnimation PowerText { get; set; } = null!;

    public SharkFeedStageGuide guide { get; set; } = null!;

    /// <summary>Shows when the shark has waited a while for food.</summary>
    public SceneObject? FeedingIdleHintHolder { get; set; }

    public float FeedingIdleHintTriggerTime { get; set; } = 5;

    public RisingTexts Gains { get; set; } = null!;

    public PressWidget infoButton { get; set; } = null!;

    /// <summary>Cuts short the scene in which a shark grows.</summary>
    public Button skipButton { get; set; } = null!;

    /// <summary>Says what that scene is about: it ends a hold.</summary>
    public SceneObject Growing { get; set; } = null!;

    /// <summary>Leads to the choice of another shark.</summary>
    public Button switchButton { get; set; } = null!;

    [NotAuthored]
    public State state { get; private set; }

    /// <summary>The shark that the page shows.</summary>
    public FishData CurrentFeedSharkData => FeedSharkHelper.GetShark(Player, fishId);

    private static PlayerData Player => DataManager.PlayerData!;

    private bool IsMaxLevel => CurrentFeedSharkData.IsMaxLevel;

    private string FoodIcon => ItemIcons.Of(CurrentFeedSharkData.Breed.Food);

    private int SharkPower => FishDataHelper.ComputeMatchmakingPower(CurrentFeedSharkData);

    public override void SetArg(object? argObj)
    {
        // Read back from the shark that was found, so fishId does not depend on what the argument
        // held.
        fishId = FeedSharkHelper.GetShark(Player, (argObj as SimpleObject<string?>)?.val).Id;
        facade.SendMessageCommand(NotiConst.TOGGLE_SHARK_STAGE_FEED, fishId);
        // A panel left open would count as lacking food and block each hold.
        ShowfeedWithDiamondPanel(false);
        GiantFoodPanel.Hide();
        // Must come before ShowShark, which schedules or stops the guide through UpdateState; a
        // later Init would put it back to its start.
        guide.Init();
        FoodBar.Show(0);
        HudFood.Icon = FoodIcon;
        HudFood.Show(SharkFeedingService.ComputeStorageLeft(Player, fishId));
        ShowShark();
    }

    public override void CloseSelf(PageAnimationType animType = PageAnimationType.NULL)
    {
        if (IsValid)
        {
            CloseKeepingStage();
            facade.SendMessageCommand(NotiConst.VILLAGE_CAMERA_RELEASE);
            facade.SendMessageCommand(NotiConst.TOGGLE_SHARK_STAGE_FEED, false);
        }
    }

    public override void OnMessage(IMessage message)
    {
        switch (message.Name)
        {
            // Stands first so that a closed page ignores all messages, whatever their name.
            case var _ when !IsValid:
                break;
            case PlayerDataUpdateEventConst.FISH_LEVEL_UP when message.Body is FishLevelUpEvent levelUp && levelUp.FishId == fishId:
                OnLevelUp(levelUp);
                break;
            case NotiConst.FISH_ADULT_TRANSFORM or NotiConst.FISH_GROWTH_TRANSFORM:
                // Ends a running hold; the new state then refuses others until ShowShark sets
                // FEEDING again.
                sharkFeedInput.Cancel();
                UpdateState(State.ADULT);
                break;
            // The level from before the feed is still the old one here, because ShowShark renews
            // it only after the opened page has closed.
            case NotiConst.FISH_ADULT_TRANSFORM_FINISH or NotiConst.FISH_GROWTH_TRANSFORM_FINISH when state is State.LEVELUP or State.ADULT:
                OpenInfo(new SharkInfoPanelCustomizer().LevelUpFrom(sharkLevelBeforeFeed));
                break;
            case NotiConst.SHARK_LEVEL_UP_FINISH:
                ShowShark();
                break;
        }
    }

    protected override void OnCreated()
    {
        // Holds the same names that OnMessage handles; a new case there needs its name here too.
        MessageList.AddRange(
        [
            PlayerDataUpdateEventConst.FISH_LEVEL_UP, NotiConst.SHARK_LEVEL_UP_FINISH, NotiConst.FISH_GROWTH_TRANSFORM_FINISH,
            NotiConst.FISH_ADULT_TRANSFORM_FINISH, NotiConst.FISH_ADULT_TRANSFORM, NotiConst.FISH_GROWTH_TRANSFORM,
        ]);
        base.OnCreated();
        ListenToFeeding();
        PowerText.FormatNumber = static power => BattlePowerHelper.FormatPower(power);
        // Changes no state itself: the page moves on when the message that ends the scene arrives.
        skipButton.AddButtonClickEvent(() => facade.SendMessageCommand(NotiConst.FISH_STOP_ADULT_TRANSFORM));
        switchButton.AddButtonClickEvent(ChooseAnother);
        infoButton.AddButtonClickEvent(() =>
        {
            AudioManager.Play("ZOLTUIHorizontalOpenOs");
            OpenInfo(new SharkInfoPanelCustomizer());
        });
        AudioManager.Play(Music, music: true);
    }

    protected override void OnUpdate()
    {
        // Counts seconds in which the shark could be fed but was not. Feeds set it to 0 as well,
        // so with a trigger time of 5 the hint shows from the fifth idle second until the next
        // feed.
        feedingIdleTime = state == State.FEEDING && !IsLackingFood ? feedingIdleTime + Engine.Time.FrameTime : 0;
        FeedingIdleHintHolder?.Active = feedingIdleTime >= FeedingIdleHintTriggerTime;
        FeedButton.Level = sharkFeedInput.Level;
    }

    /// <summary>
    /// Leaves out the camera and stage messages of CloseSelf, so that the page for choosing a shark
    /// finds the stage still there.
    /// </summary>
    private void CloseKeepingStage()
    {
        base.CloseSelf(PageAnimationType.HIDE_FROM_LEFT);
        AudioManager.Stop(Music);
    }

    private void ChooseAnother()
    {
        // The same message carries a shark's id to show it, true here, and false when feeding is
        // over.
        facade.SendMessageCommand(NotiConst.TOGGLE_SHARK_STAGE_FEED, true);
        PageManager?.PopUpPage(PageEnum.FEED_CHOOSE, PageAnimationType.SHOW_FROM_BOTTOM, new SimpleObject<string?>(fishId), single: true);
        CloseKeepingStage();
    }

    /// <summary>The shark can be fed on its own page too, so this one looks at it anew when that has closed.</summary>
    private void OpenInfo(SharkInfoPanelCustomizer info)
    {
        // Does nothing while such a page is already open, so two never lie on top of each other.
        if (PageManager is { } pages && pages.GetPopUpPageInfo(PageEnum.SHARK_LIST_INFO) is null)
        {
            SharkInfo.Open(pages, info.Display(CurrentFeedSharkData).OnClose(() => facade.SendMessageCommand(NotiConst.SHARK_LEVEL_UP_FINISH)));
        }
    }

    private void ShowShark()
    {
        // Takes the present level as the new baseline. Without this, levels gained on the shark's
        // own page would count as growth at the end of the next hold.
        FishData fish = CurrentFeedSharkData;
        (sharkLevelBeforeFeed, feedingIdleTime) = (fish.Level, 0);
        Head.Refresh(new FishDataDisplayWrapper(fish));
        sharkLevel.Init(fish.Level);
        Power.Active = fish.IsAdult;
        PowerText.Show(SharkPower);
        UpdateState(IsMaxLevel ? State.MAXLEVEL : State.FEEDING);
    }

    private void OnLevelUp(FishLevelUpEvent levelUp)
    {
        // The shark's own page celebrates what is fed there.
        if (PageManager?.GetPopUpPageInfo(PageEnum.SHARK_LIST_INFO) is not null)
        {
            return;
        }

        FishData fish = CurrentFeedSharkData;
        sharkLevel.LevelUp(fish.Level);
        Power.Active = fish.IsAdult;
        m_PowerIconAnimator.SetTrigger("power");
        // Counts up from the number on display, so no earlier power has to be remembered.
        PowerText.RunAnim(PowerText.ShownValue, SharkPower);
        if (Breed.HasNewStar(levelUp.OldFishLevel, fish.Level))
        {
            Head.ShowNewStar(fish.Level);
        }

        ShowGains(fish, levelUp);
        facade.TellBus(GameplayBusMVCCommand_Trigger.eTriggerType.SHARK_LEVEL_UP);
    }

    /// <summary>What the new levels have brought rises from the sheet's edge, where it covers no words.</summary>
    private void ShowGains(FishData fish, FishLevelUpEvent levelUp)
    {
        // Covers each level after the old one up to the new: from 3 to 5 it is Range(4, 2), levels
        // 4 and 5. Rewards of the same item are summed into one entry, so 10 and 15 of it read as
        // +25.
        string text = string.Join("  ", Enumerable.Range(levelUp.OldFishLevel + 1, levelUp.FishLevel - levelUp.OldFishLevel)
            .SelectMany(fish.Breed.GetLevelUpRewards)
            .GroupBy(static reward => reward.ItemId)
            .Select(static kind => $"+{Amounts.Write(kind.Sum(static reward => reward.Amount))}[{ItemIcons.Of(kind.Key)}]"));
        if (text.Length > 0)
        {
            Gains.Show(text, Head.SceneObject.GetScript<Placement>()!.ScreenPoint(new(0.5f, 1.2f)), RisingKind.Gain, 60);
        }
    }

    private void Refresh()
    {
        long eaten = SharkFeedingService.ComputeEatenFoodAmount(Player, fishId);
        long all = SharkFeedingService.ComputeLevelCostFoodAmount(Player, fishId);
        // Math.Max avoids a division by zero when a level costs nothing, and the cast keeps the
        // fraction: 30 eaten of 120 gives 0.25.
        FoodBar.Level = IsMaxLevel ? 1 : eaten / (float)Math.Max(1, all);
        FoodBar.Text = IsMaxLevel
            ? LumentaLocalization.TryGet("GENERAL_LEVEL_MAX")
            : $"{Amounts.Write(eaten)} / {Amounts.Write(all)}";
        HudFood.Value = SharkFeedingService.ComputeStorageLeft(Player, fishId);
        HudGiantFoodTF.Text = Amounts.Write(SharkFeedingService.ComputeStorageGiantLeft(Player, fishId));
        // Names what is still to be eaten, so 30 of 120 leaves 90 for the next level; at the
        // highest level there is no next one to price.
        FeedButton.Price = IsMaxLevel
            ? ""
            : LumentaLocalization.TryGet(
                "FEED_LEVEL_PRICE", ("FOOD", $"[{FoodIcon}]{Amounts.Write(all - eaten)}"), ("LEVEL", CurrentFeedSharkData.Level + 1));
    }

    /// <summary>
    /// The only place that writes state, so buttons, texts and guide change along with it. Go
    /// through here instead of setting state directly.
    /// </summary>
    private void UpdateState(State newState)
    {
        state = newState;
        Refresh();
        bool isGrowing = newState is State.LEVELUP or State.ADULT;
        skipButton.SceneObject.Active = Growing.Active = isGrowing;
        FeedButton.SceneObject.Active = switchButton.SceneObject.Active = infoButton.SceneObject.Active = !isGrowing;
        FeedButton.Disabled = newState == State.MAXLEVEL;
        FeedButton.SetLocalization(newState == State.MAXLEVEL ? "FEED_FULLY_GROWN" : "FEED_HOLD");
        // Offered only while feeding is possible and GiantFood finds a giant form that the player
        // may use.
        GiantFoodPanelButton.SceneObject.Active = newState == State.FEEDING && GiantFood is not null;
        GiantFoodPanelButton.Icon = GiantFood is { } giant ? ItemIcons.Of(giant) : "";
        if (newState == State.FEEDING)
        {
            guide.Schedule();
        }
        else
        {
            // Also puts the guide into its cooldown, so a later hint waits for Interval instead of
            // RunUpTime and comes only if the config repeats.
            guide.Stop();
        }
    }
}
