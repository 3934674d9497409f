using Vantor;
using ZOLT.Client;
using ZOLT.Feed;
using ZOLT.GameAction;
using static ZOLT.FeatureUnlockConfigItem;

namespace ZOLT;

/// <summary>Raises a shark by whole levels: one at the press, and one after the other while the button is held.</summary>
public sealed class SharkInfoActivityView : View
{
    private FishData? shark;

    public CostButtonController levelUpButton { get; set; } = null!;

    public SharkFeedInput Hold { get; set; } = null!;

    /// <summary>Stands in the button's place once the shark is fully grown.</summary>
    public SceneObject maxLevelGroup { get; set; } = null!;

    /// <summary>How much the player has of what the shark eats.</summary>
    public Counter Stock { get; set; } = null!;

    /// <summary>The level counts growth and the button counts food: shown where the two differ.</summary>
    public SceneObject Worth { get; set; } = null!;

    /// <summary>Says how much growth one piece of food is worth.</summary>
    public Label WorthWords { get; set; } = null!;

    public bool InFeeding => Hold.IsHeld;

    /// <param name="fish">Null for what the player cannot feed.</param>
    public void Init(FishData? fish)
    {
        bool isOther = shark != fish;
        shark = fish;
        SceneObject.Active = Stock.SceneObject.Active = fish is not null;
        if (isOther)
        {
            Hold.Cancel();
        }

        if (fish is not null)
        {
            RefreshLevelButton(fish);
            Stock.Show(Stock.Value);
        }
    }

    public override void OnMessage(IMessage message)
    {
        if (shark is { } fish && DataManager.Fishes!.Get(fish.Id) is not null)
        {
            RefreshLevelButton(fish);
        }
    }

    protected override void OnCreated()
    {
        MessageList.AddRange([PlayerDataUpdateEventConst.FOOD_CHANGE, PlayerDataUpdateEventConst.CURRENCY_CHANGE]);
        base.OnCreated();
        Stock.Shorten = static amount => Amounts.Short((long)amount);
        Hold.CanBegin = () => levelUpButton.IsEnabled;
        Hold.doEvent += Press;
        levelUpButton.OnButtonClickWithExchange = () => Levelup(feedWithDiamond: true);
        levelUpButton.OnButtonClickWithoutExchange = () => Levelup(feedWithDiamond: false);
    }

    /// <summary>The first press that feeds nothing is the last: it may have opened a dialog.</summary>
    private void Press()
    {
        int before = shark!.Level;
        levelUpButton.Trigger();
        if (shark.Level == before || shark.IsMaxLevel)
        {
            // The button may be gone before the finger lifts.
            Hold.Cancel();
        }
    }

    private void Levelup(bool feedWithDiamond)
    {
        FeedShark feed = new()
        {
            sharkId = shark!.Id,
            foodAmount = SharkFeedingService.ComputeLevelupNeedFoodAmount(DataManager.PlayerData!, shark.Id),
            feedWithDiamond = feedWithDiamond,
            entranceUI = "shark_info_ui",
            reason = "SharkInfo",
        };
        if (GameActionManager.TryRunAction(feed))
        {
            AudioManager.Play("ZOLT_Bonus_LevelUp");
            RefreshLevelButton(shark);

            // The lesson that waits for a level has to hear of it before a held button buys the next.
            facade.TellBus(GameplayBusMVCCommand_Trigger.eTriggerType.SHARK_LEVEL_UP);
        }
    }

    private void RefreshLevelButton(FishData fish)
    {
        FoodConfigItem meal = SharkFeedingService.GetFoodConfig(DataManager.PlayerData!, fish.Id);
        string food = meal.id;
        Stock.Icon = ItemIcons.Of(food);
        Stock.Value = food == ItemTypeConfig.CurrencyFood ? ProduceManager.GetFoodAmount(food) : DataManager.Storage!.GetItemAmount(food);

        Worth.Active = meal.exp > 1 && !fish.IsMaxLevel;
        WorthWords.SetRawText(LumentaLocalization.TryGet(
            "SHARK_FOOD_WORTH", ("FOOD", ItemIcons.Price(SharkFeedingService.GetFoodItem(DataManager.PlayerData!, fish.Id, 1)!)), ("NUM", meal.exp)));

        int unlockLevel = DataManager.GameConfigCollection.GetFeatureUnlockConfig().Get(eFeature.SharkUpgrade)!.min_player_level;
        bool isLocked = DataManager.PlayerStatus!.Level < unlockLevel;
        maxLevelGroup.Active = fish.IsMaxLevel && !isLocked;
        levelUpButton.SceneObject.Active = !maxLevelGroup.Active;
        levelUpButton.Unlock();
        long need = SharkFeedingService.ComputeLevelupNeedFoodAmount(DataManager.PlayerData!, fish.Id);
        levelUpButton.SetData(fish.IsMaxLevel ? null : SharkFeedingService.GetFoodItem(DataManager.PlayerData!, fish.Id, need));
        if (isLocked)
        {
            levelUpButton.Lock(() => facade.ShowHint("SHARK_LEVEL_UP_UNLOCK_HINT", ("PLAYERLEVEL", unlockLevel)));
        }
    }
}
