using Dorvane.BaseGame.Core.World;
using Vantor;
using ZOLT.Client;

namespace ZOLT.Feed;

/// <summary>Lets the player choose how many giant fish a shark gets at once, and shows what they make of it.</summary>
public sealed class SharkFeedGiantFoodPanel : Base
{
    private string sharkId = "";
    private Action<int>? feed;

    public IconView GiantFoodIcon { get; set; } = null!;

    public Label FeedAmountText { get; set; } = null!;

    public Label StockText { get; set; } = null!;

    public RoundButton DecreaseAmountButton { get; set; } = null!;

    public RoundButton IncreaseAmountButton { get; set; } = null!;

    public Label CurrentLevelHint { get; set; } = null!;

    public Label TargetLevelHint { get; set; } = null!;

    /// <summary>Stands between the two levels.</summary>
    public IconView LevelUPImageHint { get; set; } = null!;

    /// <summary>The shark's experience, and ahead of it what the chosen food adds.</summary>
    public WaterBar ExpBar { get; set; } = null!;

    public Button FeedButton { get; set; } = null!;

    public PressWidget?[] CloseButtonList { get; set; } = [];

    [NotAuthored]
    public int CurrentFeedAmount { get; private set; } = 1;

    /// <summary>The most that the player has and the shark has a use for.</summary>
    [NotAuthored]
    public int MaxFeedCap { get; private set; } = 1;

    /// <summary>The player leaves without feeding.</summary>
    public event Action? Left;

    private static PlayerData Player => DataManager.PlayerData!;

    private long Stock => SharkFeedingService.ComputeStorageGiantLeft(Player, sharkId);

    private FishData Preview => SharkFeedingService.GetSharkCloneWithGiantFoodFeeding(Player, sharkId, CurrentFeedAmount);

    /// <summary>Opens with the most that is of use.</summary>
    /// <param name="shark">Who is to eat.</param>
    /// <param name="giantFoodItem">The giant form of its food; the player must hold some.</param>
    /// <param name="feedGiantSharkHandler">Receives the chosen amount.</param>
    public void LoadFoodData(FishData shark, Food giantFoodItem, Action<int> feedGiantSharkHandler)
    {
        (sharkId, feed) = (shark.Id, feedGiantSharkHandler);
        FoodConfigItem food = DataManager.ConfigFood.Get(giantFoodItem.ItemId)!;
        FishData preview = shark.Clone();
        int amount = 0;
        for (long held = Stock; amount < held && !preview.IsMaxLevel; amount++)
        {
            preview.IncreaseExp(food.exp);
        }

        CurrentFeedAmount = MaxFeedCap = amount;
        GiantFoodIcon.Icon = ItemIcons.Of(food.id);
        SceneObject.Active = true;
        UpdateUI();
    }

    public void Hide()
    {
        feed = null;
        SceneObject.Active = false;
    }

    protected override void OnCreated()
    {
        DecreaseAmountButton.AddButtonClickEvent(Decrease);
        IncreaseAmountButton.AddButtonClickEvent(Increase);
        FeedButton.AddButtonClickEvent(Feed);
        foreach (PressWidget? button in CloseButtonList)
        {
            button.AddButtonClickEvent(() =>
            {
                Hide();
                Left?.Invoke();
            });
        }
    }

    private void Decrease()
    {
        if (CurrentFeedAmount > 1)
        {
            CurrentFeedAmount--;
            UpdateUI();
        }
    }

    private void Increase()
    {
        if (Preview.IsMaxLevel)
        {
            facade.ShowHint("FEED_GIANT_FOOD_MAX_LEVEL");
        }
        else if (CurrentFeedAmount < MaxFeedCap)
        {
            CurrentFeedAmount++;
            UpdateUI();
        }
    }

    private void Feed()
    {
        Action<int>? chosen = feed;
        Hide();
        chosen?.Invoke(CurrentFeedAmount);
    }

    private void UpdateUI()
    {
        FeedAmountText.SetRawText(Amounts.Write(CurrentFeedAmount));
        StockText.SetRawText(LumentaLocalization.TryGet("FEED_GIANT_FOOD_STOCK", ("NUM", Amounts.Write(Stock))));
        FishData shark = FeedSharkHelper.GetShark(Player, sharkId);
        FishData preview = Preview;
        bool rises = preview.Level > shark.Level;
        CurrentLevelHint.SetRawText(LumentaLocalization.TryGet("HUD_LEVEL", ("LEVEL", shark.Level)));
        TargetLevelHint.SetRawText(LumentaLocalization.TryGet("HUD_LEVEL", ("LEVEL", preview.Level)));
        TargetLevelHint.SceneObject.Active = LevelUPImageHint.SceneObject.Active = rises;

        // Counted in the fish of its farm, as on the shark's own bar.
        int fish = SharkFeedingService.GetFoodConfig(Player, sharkId).exp;
        long needed = preview.Breed.GetMaxExpOflevel(preview.Level);
        ExpBar.Show(rises ? 0 : shark.Exp / (float)Math.Max(1, needed));
        ExpBar.Ahead = preview.IsMaxLevel ? 1 : preview.Exp / (float)Math.Max(1, needed);
        ExpBar.Text = preview.IsMaxLevel
            ? LumentaLocalization.TryGet("GENERAL_LEVEL_MAX")
            : $"{ItemService.FormatFoodAmount(preview.Exp / fish)} / {ItemService.FormatFoodAmount(needed / fish)}";
    }
}
