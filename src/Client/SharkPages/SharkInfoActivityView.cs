using ZOLT.Client;
using ZOLT.Feed;
using ZOLT.GameAction;
using static ZOLT.FeatureUnlockConfigItem;

namespace ZOLT;

/// <summary>Raises a shark by whole levels where there is no stage to feed it on: one for a tap, one after the other while the button is held.</summary>
public sealed class SharkInfoActivityView : Base
{
    private const float HoldAfter = 0.4f;
    private const float RepeatEvery = 0.2f;

    private FishData shark = null!;

    /// <summary>The finger that has fed by holding buys no further level when it lets go.</summary>
    private bool hasRepeated;

    public CostButtonController levelUpButton { get; set; } = null!;

    public PressButton Hold { get; set; } = null!;

    private long NeededFood => SharkFeedingService.ComputeLevelupNeedFoodAmount(DataManager.PlayerData!, shark.Id);

    /// <summary>Only the player's own shark can be fed, not a borrowed one or its stand-in of an event.</summary>
    public void Init(FishData? fish)
    {
        StopFeeding();
        SceneObject.Active = fish is not null && DataManager.Fishes!.Get(fish.Id) == fish;
        if (SceneObject.Active)
        {
            shark = fish!;
            RefreshLevelButton();
        }
    }

    protected override void OnCreated()
    {
        Hold.pressEvent += () =>
        {
            hasRepeated = false;
            StartTimer(nameof(Repeat), HoldAfter, Repeat, RepeatEvery);
        };
        Hold.releaseEvent += StopFeeding;
        levelUpButton.OnButtonClickWithExchange = () => Levelup(feedWithDiamond: true);
        levelUpButton.OnButtonClickWithoutExchange = () => Levelup(feedWithDiamond: false);
    }

    private void StopFeeding() => StopTimer(nameof(Repeat));

    private void Repeat()
    {
        if (!levelUpButton.IsEnabled || !levelUpButton.Enough())
        {
            StopFeeding();
            return;
        }

        hasRepeated = false;
        levelUpButton.Trigger();
        hasRepeated = true;
    }

    private void Levelup(bool feedWithDiamond)
    {
        FeedShark feed = new()
        {
            sharkId = shark.Id, foodAmount = NeededFood, feedWithDiamond = feedWithDiamond, entranceUI = "shark_info_ui",
            reason = "SharkInfo"
        };
        if (!hasRepeated && GameActionManager!.TryRunAction(feed))
        {
            AudioManager?.Play("ZOLT_Bonus_LevelUp");
            RefreshLevelButton();
        }
    }

    private void RefreshLevelButton()
    {
        levelUpButton.Unlock();
        levelUpButton.SetData(
            shark.IsMaxLevel ? null : SharkFeedingService.GetFoodItem(DataManager.PlayerData!, shark.Id, NeededFood),
            LumentaLocalization.TryGet(shark.IsMaxLevel ? "FEED_FULLY_GROWN" : "SHARK_LEVEL_UP"));
        levelUpButton.SetButtonEnabled(!shark.IsMaxLevel);
        if (!FeatureUnlockSpecification.SatisfyBy(DataManager.GameConfigCollection, DataManager.PlayerData!, eFeature.SharkUpgrade))
        {
            int level = DataManager.GameConfigCollection.GetFeatureUnlockConfig().Get(eFeature.SharkUpgrade)!.min_player_level;
            levelUpButton.Lock(
                () => facade.SendMessageCommand(NotiConst.SHOW_HINT, LumentaLocalization.TryGet("SHARK_LEVEL_UP_UNLOCK_HINT", ("PLAYERLEVEL", level))));
        }
    }
}
