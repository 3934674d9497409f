/*
 * Prices a training for one room and one shark and drives the button that starts it. Each change
 * of SelectedShark runs Refresh, which sets the price, the usual price and whether the button is
 * enabled. The constructor hangs its methods on the button, which keeps the helper alive even when
 * a page holds no reference to it.
 */
using ZOLT.Client;
using ZOLT.GameAction;

namespace ZOLT;

/// <summary>Keeps the button that begins a training in step with the chosen shark.</summary>
public sealed class SocialTrainChooseSharkHelper
{
    private readonly CostButtonController foodCostButton;

    public SocialTrainChooseSharkHelper(string building, string? shark, CostButtonController button)
    {
        (Building, foodCostButton) = (building, button);
        button.OnButtonClick = Start;
        button.ShowPrice = Refresh;
        button.MissingHint = (LumentaLocalization.TryGet("MISSING_FOOD_FOR_TRAIN_TITLE"), LumentaLocalization.TryGet("MISSING_FOOD_FOR_TRAIN"));
        // A free shark with a disabled button must be one that cannot train, hence the skill hint;
        // a busy shark gets the last hint even if it could not train either.
        button.OnButtonDisabled = () => button.facade.ShowHint(
            Shark is null ? "TRAIN_NOBODY_HINT" : TrainingComparer.IsFree(Shark) ? "NO_SKILL_TO_TRAIN" : "SHARK_IS_TRAINING");
        // Comes last because the setter calls Refresh, which needs both the room and the button.
        SelectedShark = shark;
    }

    public string Building { get; }

    public string? SelectedShark
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    }

    public FishData? Shark => DataManager.Fishes!.Get(SelectedShark);

    /// <summary>What the training would cost without the live event; null while none runs.</summary>
    public Item? OriginCost { get; private set; }

    public void Refresh()
    {
        bool canTrain = Shark is { } shark && TrainingComparer.CanTrain(shark);
        int discount = SocialTrainManager.RunningEvent?.Bonus ?? 0;
        // With a bonus of 20 the button shows CostAt(20) and this keeps CostAt(0); with no bonus
        // it stays null.
        OriginCost = canTrain && discount > 0 ? CostAt(0) : null;
        foodCostButton.SetData(canTrain ? CostAt(discount) : null);
        foodCostButton.SetButtonEnabled(canTrain && TrainingComparer.IsFree(Shark!));
    }

    private StartTrainingShark CreateAction() =>
        new() { buildingId = Building, fishId = SelectedShark, eventID = SocialTrainManager.RunningEvent?.EventTypeID };

    private Item CostAt(int discount) => StartTrainingSharkHelper.Cost(CreateAction(), DataManager.GameConfigCollection, DataManager.PlayerData!, discount);

    private void Start()
    {
        if (SocialTrainManager.Instance.StartTrain(CreateAction()))
        {
            foodCostButton.AudioManager.Play("ZOLTUITrainingStartOs");
        }
    }
}
