using Dorvane.BaseGame.Core.Utils;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Says on a shark's page what keeps it busy and for how long, and sells the rest of the time.</summary>
public sealed class SharkInfoStatesView : Base
{
    private FishData? fishData;

    public enum State
    {
        FEEDABLE,
        BREEDING,
        TRAINING,
        MAP_EVENT,
    }

    /// <summary>Away while the shark is free.</summary>
    public SceneObject Plate { get; set; } = null!;

    /// <summary>Shows the nest, the clock of a training, or the story of an adventure.</summary>
    public IconView Icon { get; set; } = null!;

    public ITextWidget waitingText { get; set; } = null!;

    public CooldownTimeBar cooldownTimeBar { get; set; } = null!;

    public CostButtonController costButtonController { get; set; } = null!;

    /// <exception cref="InvalidOperationException">The shark is at something that the game doesn't know.</exception>
    public static State CheckState(FishData fish) => fish.CurrentActivity() switch
    {
        FishData.Activity.NONE or FishData.Activity.SWIM or FishData.Activity.BATTLE or FishData.Activity.LEND => State.FEEDABLE,
        FishData.Activity.BREED => State.BREEDING,
        FishData.Activity.TRAIN => State.TRAINING,
        FishData.Activity.MAP_EVENT => State.MAP_EVENT,
        _ => throw new InvalidOperationException("Shark state is not valid!"),
    };

    /// <param name="fish">Null for what is not one of the player's sharks.</param>
    public void Refresh(FishData? fish)
    {
        fishData = fish;
        CheckCooldown();
        StartTimer(nameof(CheckCooldown), 1, CheckCooldown, 1);
    }

    protected override void OnCreated() => costButtonController.OnButtonClick = () =>
    {
        if (Activity()?.Skip(fishData!.Id) == true)
        {
            CheckCooldown();
        }
    };

    private static string? IconOf(FishData fish) => CheckState(fish) switch
    {
        State.BREEDING when BreedingActionHelper.GetBreedingRoomOccupyingShark(
            DataManager.GameConfigCollection, DataManager.PlayerData!, fish.Id, TimeUtil.ServerTime) is { } room
            => BuildingPictures.Of(DataManager.Buildings!.Get(room)!),
        State.MAP_EVENT when FishActivityMapEvent.Find(fish.Id) is { } adventure => "story-" + adventure.StoryConfig.story_icon,
        _ => null,
    };

    private FishActivity? Activity() =>
        fishData is { } fish && DataManager.Fishes?.Get(fish.Id) is not null && CheckState(fish) != State.FEEDABLE
            ? FishActivity.Of(fish.CurrentActivity())
            : null;

    private void CheckCooldown()
    {
        FishActivity? activity = Activity();
        FishActivityData? data = activity?.GetActivityData(fishData!.Id);
        Plate.Active = data is not null;
        if (activity is null || data is null)
        {
            return;
        }

        int left = data.CanSkip ? data.LeftTime() : 0;
        Icon.Icon = IconOf(fishData!) ?? activity.GetActivityIcon(fishData!.Id);
        waitingText.SetRawText(!data.CanSkip ? activity.GetActivityCannotSkipDescription()
            : left > 0 ? activity.GetActivityDescription(fishData!.Id)
            : activity.GetActivityFinishDescription());
        cooldownTimeBar.SceneObject.Active = costButtonController.SceneObject.Active = left > 0;

        // Without a button in it, it must not look like one.
        Plate.GetScript<Panel>()!.Enabled = left > 0;
        if (left > 0)
        {
            cooldownTimeBar.UpdateCooldownView(left, data.NeedTime);
            costButtonController.SetData(data.Cost());
        }
    }
}
