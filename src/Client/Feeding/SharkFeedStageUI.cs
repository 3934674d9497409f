using Dorvane.BaseGame;
using Dorvane.BaseGame.Core.World;
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction;
using ZOLT.GameAction.Pedia;

namespace ZOLT.Feed;

/// <summary>The page over the feeding stage: who the shark is, and the button that feeds it while it is held.</summary>
/// <remarks>The shark's id comes as the page's argument.</remarks>
public sealed class SharkFeedStageUI : PopupUIPanel
{
    private const int LevelsOfAStar = 100;
    private const string Music = "ZOLTMUSFeedingLp";

    private string fishId = "";
    private IReadOnlyList<FishData>? among;
    private int feedingCount;
    private bool keepsStage;

    public enum State
    {
        NONE,
        FEEDING,

        /// <summary>The shark is growing on its stage; the page waits.</summary>
        ADULT,
        MAXLEVEL,
    }

    /// <summary>Where the food comes from.</summary>
    private enum Payment
    {
        Storage,
        Diamonds,
        Video,
    }

    public ThreeDSharkInfoView Head { get; set; } = null!;

    public SharkFeedStateUILevel sharkLevel { get; set; } = null!;

    /// <summary>How much food the present level has taken, of all that it takes.</summary>
    public WaterBar FoodBar { get; set; } = null!;

    public Counter HudFood { get; set; } = null!;

    public HoldButton FeedButton { get; set; } = null!;

    public SharkFeedInput sharkFeedInput { get; set; } = null!;

    public SharkFeedStageGuide guide { get; set; } = null!;

    public MissingFoodPanel MissingFood { get; set; } = null!;

    /// <summary>Opens the choice of giant fish. It is there for sharks whose food has a giant form, once the player may use it.</summary>
    public RoundButton GiantFoodPanelButton { get; set; } = null!;

    public SharkFeedGiantFoodPanel GiantFoodPanel { get; set; } = null!;

    public RisingTexts Gains { get; set; } = null!;

    /// <summary>Ends the scene in which a shark grows.</summary>
    public Button skipButton { get; set; } = null!;

    /// <summary>Leads to the choice of another shark.</summary>
    public Button switchButton { get; set; } = null!;

    public RoundButton Before { get; set; } = null!;

    public RoundButton Next { get; set; } = null!;

    /// <summary>The open water, where the shark can be touched.</summary>
    public ClickArea Water { get; set; } = null!;

    [NotAuthored]
    public State state { get; private set; }

    /// <summary>The shark that the page shows.</summary>
    public FishData? CurrentFeedSharkData => DataManager.Fishes?.Get(fishId);

    private static PlayerData Player => DataManager.PlayerData!;

    private string FoodIcon => ItemIcons.Of(SharkFeedingService.GetFoodConfig(Player, fishId).id);

    private bool HasGiantFood => SharkFeedingService.GetGiantFoodConfig(Player, fishId) is not null
        && FeatureUnlockSpecification.SatisfyBy(DataManager.GameConfigCollection, Player, FeatureUnlockConfigItem.eFeature.GiantFood);

    private bool IsLackingFood => MissingFood.SceneObject.Active;

    public override void SetArg(object? argObj)
    {
        string? id = (argObj as SimpleObject<string?>)?.val;
        Show(DataManager.Fishes?.Get(id)?.Id ?? throw new KeyNotFoundException($"The player has no shark {id}"));
    }

    public override void CloseSelf(PageAnimationType animType = PageAnimationType.NULL)
    {
        if (IsValid)
        {
            base.CloseSelf(animType);
            AudioManager?.Stop(Music);
            if (!keepsStage)
            {
                facade.SendMessageCommand(NotiConst.VILLAGE_CAMERA_RELEASE);
                facade.SendMessageCommand(NotiConst.TOGGLE_SHARK_STAGE_FEED, false);
            }
        }
    }

    public override void OnMessage(IMessage message)
    {
        switch (message.Name)
        {
            case PlayerDataUpdateEventConst.FISH_LEVEL_UP when message.Body is FishLevelUpEvent levelUp && levelUp.FishId == fishId:
                OnLevelUp(levelUp);
                break;
            case NotiConst.FISH_GROWTH_TRANSFORM:
                sharkFeedInput.Cancel();
                UpdateState(State.ADULT);
                break;
            case NotiConst.FISH_GROWTH_TRANSFORM_FINISH:
                Settle();
                break;
        }
    }

    protected override void OnCreated()
    {
        MessageList.AddRange([PlayerDataUpdateEventConst.FISH_LEVEL_UP, NotiConst.FISH_GROWTH_TRANSFORM, NotiConst.FISH_GROWTH_TRANSFORM_FINISH]);
        base.OnCreated();
        sharkFeedInput.CanBegin = () => IsValid && state == State.FEEDING && !IsLackingFood;
        sharkFeedInput.CanDo = sharkFeedInput.CanBegin;
        sharkFeedInput.beginEvent += StartFeed;
        sharkFeedInput.doEvent += Feed;
        sharkFeedInput.endEvent += EndFeed;
        skipButton.AddButtonClickEvent(() => facade.SendMessageCommand(NotiConst.FISH_STOP_ADULT_TRANSFORM));
        switchButton.AddButtonClickEvent(ChooseAnother);
        Before.AddButtonClickEvent(() => Step(-1));
        Next.AddButtonClickEvent(() => Step(1));
        Water.Clicked += () => facade.SendMessageCommand("TouchStageShark");
        MissingFood.Left += Settle;
        GiantFoodPanelButton.AddButtonClickEvent(OfferGiantFood);
        GiantFoodPanel.Left += Settle;
        AudioManager?.Play(Music, music: true);
    }

    /// <summary>Those through which the player leafs. Their order is kept while the page is open, whatever is fed.</summary>
    private IReadOnlyList<FishData> Sharks() => among ??= [.. DataManager.Fishes!.GetAll().Order(new FeedingComparer())];

    private void Show(string id)
    {
        fishId = id;
        feedingCount = 0;
        MissingFood.Hide();
        GiantFoodPanel.Hide();
        facade.SendMessageCommand(NotiConst.TOGGLE_SHARK_STAGE_FEED, id);
        FishData fish = CurrentFeedSharkData!;
        Before.SceneObject.Active = Next.SceneObject.Active = Sharks().Count > 1;
        switchButton.Disabled = DataManager.Fishes!.GetAll().Count < 2;
        Head.Refresh(new FishDataDisplayWrapper(fish));
        sharkLevel.Init(fish.Level);
        FoodBar.Show(0);
        HudFood.Icon = FoodIcon;
        HudFood.Show(SharkFeedingService.ComputeStorageLeft(Player, id));
        Settle();
        if (fish.IsNew)
        {
            GameActionManager?.TryRunAction(new ViewShark { fishIds = [id] });
        }
    }

    /// <summary>Goes through the player's sharks, round and round.</summary>
    private void Step(int way)
    {
        if (state != State.ADULT)
        {
            List<string> sharks = [.. Sharks().Select(static fish => fish.Id)];
            int place = sharks.IndexOf(fishId);
            AudioManager?.Play("ZOLTUISharkSelectOs");
            Show(sharks[(place + way + sharks.Count) % sharks.Count]);
        }
    }

    private void ChooseAnother()
    {
        keepsStage = true;
        PageManager?.PopUpPage(PageEnum.FEED_CHOOSE, arg: new SimpleObject<string?>(fishId), single: true);
        CloseSelf(PageAnimationType.HIDE_FROM_LEFT);
    }

    private void StartFeed() => guide.Stop();

    private void Feed()
    {
        if (!SharkFeedingService.IsCurrentFeedingStepFoodEnough(Player, fishId, feedingCount))
        {
            LackFood();
            return;
        }

        Food food = SharkFeedingService.GetCurrentFeedingStepFood(Player, fishId, feedingCount)!;
        feedingCount++;
        if (RunFeedSharkAction(food, Payment.Storage, out bool isDoubled))
        {
            AudioManager?.Play("ZOLTUIFeedRnd");
            if (isDoubled)
            {
                Gains.Show(LumentaLocalization.TryGet("FEED_DOUBLE"), FoodBar.Placement.ScreenPoint(new(0.7f, 1.5f)), RisingKind.Critical, 60);
                facade.SendMessageCommand(NotiConst.FEED_DOUBLE_XP);
            }
        }

        if (SharkFeedingService.IsFishMaxLevel(Player, fishId))
        {
            sharkFeedInput.Cancel();
        }
    }

    private void EndFeed()
    {
        feedingCount = 0;
        FeedButton.Level = 0;
        if (state == State.MAXLEVEL)
        {
            facade.SendMessageCommand(NotiConst.SHOW_HINT, LumentaLocalization.TryGet("FEEDING_NO_MORE"));
        }
        else if (state == State.FEEDING && !IsLackingFood)
        {
            Settle();
        }
    }

    private bool RunFeedSharkAction(Food food, Payment payment, out bool isDoubled)
    {
        FeedShark feed = new()
        {
            sharkId = fishId,
            entranceUI = UserPath.Instance.IsPediaAccessFromVillage ? "swimming_shark" : "shark_list",
            foodAmount = food.Amount,
            feedWithDiamond = payment == Payment.Diamonds,
            feedWithAds = payment == Payment.Video,
            feedWithGiantFood = DataManager.ConfigFood.IsGiantFood(food.ItemId),
            eventID = DailyEventManager.Running(BaseEventType.HappyFeeding)?.EventTypeID ?? "",
            reason = "Feeding",
        };
        isDoubled = false;
        if (GameActionManager?.TryRunAction(feed, out isDoubled) != true)
        {
            sharkFeedInput.Cancel();
            return false;
        }

        Refresh();
        facade.SendMessageCommand(NotiConst.FEED_SHARK, food);
        return true;
    }

    private void LackFood()
    {
        FishData fish = CurrentFeedSharkData!;
        long needed = SharkFeedingService.ComputeLevelupNeedFoodAmount(Player, fishId);
        Food missing = SharkFeedingService.GetFoodItem(Player, fishId, needed - SharkFeedingService.ComputeStorageLeft(Player, fishId))!;
        MissingFood.Show(missing, fish.Level + 1, () =>
        {
            RunFeedSharkAction(SharkFeedingService.GetFoodItem(Player, fishId, needed)!, Payment.Diamonds, out _);
            Settle();
        }, FeedForVideo);
        sharkFeedInput.Cancel();
        FeedButton.SceneObject.Active = false;
        facade.SendMessageCommand(NotiConst.FEED_MISSING_FOOD);
    }

    private void FeedForVideo()
    {
        int amount = DataManager.GameConfigCollection.GetGlobalSettingConfig().FreeAdsFeedingFoodAmount;
        if (RunFeedSharkAction(SharkFeedingService.GetFoodItem(Player, fishId, amount)!, Payment.Video, out _))
        {
            AudioManager?.Play("ZOLTUIFeedRnd");
        }

        Settle();
    }

    private void OfferGiantFood()
    {
        if (SharkFeedingService.ComputeStorageGiantLeft(Player, fishId) == 0)
        {
            facade.SendMessageCommand(NotiConst.SHOW_HINT, LumentaLocalization.TryGet("FEED_OUT_OF_GIANT_FOOD"));
            return;
        }

        guide.Stop();
        GiantFoodPanel.Show(CurrentFeedSharkData!, amount =>
        {
            MissingFood.Hide();
            string food = SharkFeedingService.GetGiantFoodConfig(Player, fishId)!.id;
            if (RunFeedSharkAction((Food)DataManager.ItemGenerator.SpawnItem(food, amount), Payment.Storage, out _))
            {
                AudioManager?.Play("ZOLTUIFeedRnd");
            }

            Settle();
        });
    }

    private void OnLevelUp(FishLevelUpEvent levelUp)
    {
        FishData fish = CurrentFeedSharkData!;
        sharkLevel.LevelUp(fish.Level);
        if (fish.Level / LevelsOfAStar > levelUp.OldFishLevel / LevelsOfAStar)
        {
            Head.ShowNewStar(fish.Level);
        }

        ShowGains(fish, levelUp);
        facade.SendMessageCommand(NotiConst.GAMEPLAY_BUS, new GameplayBusMVCCommand_Trigger(GameplayBusMVCCommand_Trigger.eTriggerType.SHARK_LEVEL_UP));
    }

    /// <summary>What the new levels have brought rises from the badge.</summary>
    private void ShowGains(FishData fish, FishLevelUpEvent levelUp)
    {
        Dictionary<string, long> gains = [];
        for (int level = levelUp.OldFishLevel + 1; level <= levelUp.FishLevel; level++)
        {
            foreach (Item reward in fish.Breed.GetLevelUpRewards(level))
            {
                gains[reward.ItemId] = gains.GetValueOrDefault(reward.ItemId) + reward.Amount;
            }
        }

        string text = string.Join("  ", gains.Select(gain => $"+{Amounts.Write(gain.Value)}[{ItemIcons.Of(gain.Key)}]"));
        if (text.Length > 0)
        {
            Gains.Show(text, sharkLevel.SceneObject.GetScript<Placement>()!.ScreenPoint(new(1.6f, 1.3f)), RisingKind.Gain, 60);
        }
    }

    private void Refresh()
    {
        long eaten = SharkFeedingService.ComputeEatenFoodAmount(Player, fishId);
        long all = SharkFeedingService.ComputeLevelCostFoodAmount(Player, fishId);
        bool isGrown = SharkFeedingService.IsFishMaxLevel(Player, fishId);
        FoodBar.Level = isGrown ? 1 : eaten / (float)Math.Max(1, all);
        FoodBar.Text = isGrown
            ? LumentaLocalization.TryGet("GENERAL_LEVEL_MAX")
            : $"{ItemService.FormatFoodAmount(eaten)} / {ItemService.FormatFoodAmount(all)}";
        HudFood.Value = SharkFeedingService.ComputeStorageLeft(Player, fishId);
        FeedButton.Price = isGrown
            ? ""
            : $"[{FoodIcon}]" + ItemService.FormatFoodAmount(SharkFeedingService.ComputeCurrentFeedingStepFoodAmount(Player, fishId, feedingCount));
    }

    /// <summary>Brings the page into the state that fits the shark.</summary>
    private void Settle() => UpdateState(SharkFeedingService.IsFishMaxLevel(Player, fishId) ? State.MAXLEVEL : State.FEEDING);

    private void UpdateState(State newState)
    {
        state = newState;
        Refresh();
        FeedButton.SceneObject.Active = newState != State.ADULT;
        skipButton.SceneObject.Active = newState == State.ADULT;
        FeedButton.Disabled = newState == State.MAXLEVEL;
        GiantFoodPanelButton.SceneObject.Active = newState == State.FEEDING && HasGiantFood;
        GiantFoodPanelButton.Icon = HasGiantFood ? ItemIcons.Of(SharkFeedingService.GetGiantFoodConfig(Player, fishId)!.id) : "";
        GiantFoodPanelButton.Mark = SharkFeedingService.ComputeStorageGiantLeft(Player, fishId) is > 0 and var held ? ItemService.FormatFoodAmount(held) : "";
        FeedButton.SetLocalization(newState == State.MAXLEVEL ? "FEED_FULLY_GROWN" : "FEED_HOLD");
        if (newState == State.FEEDING)
        {
            guide.Schedule();
        }
        else
        {
            guide.Stop();
        }
    }
}
