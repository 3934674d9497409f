using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>A species in its family's farm: locked, to be bred, on its way, or at work and hungry.</summary>
/// <remarks>What the player does elsewhere changes it, so it looks once a second.</remarks>
public sealed class FamilyFarmSharkItem : UIListItemView<string>
{
    /// <summary>The first state that holds is the row's.</summary>
    private static readonly eState[] Order =
    [
        eState.BREEDING_PICK_UP, eState.BREEDING_IN_PROGRESS, eState.FEED_AVAILABLE, eState.FEED_OUT_OF_FOOD, eState.RECIPE_AVAILABLE,
        eState.RECIPE_LOCK, eState.MAX_LEVEL,
    ];

    /// <summary>The numbers are those of the tables that count what players see.</summary>
    public enum eState
    {
        NULL = 0,
        RECIPE_LOCK = 1,
        RECIPE_AVAILABLE = 2,
        BREEDING_IN_PROGRESS = 3,
        BREEDING_PICK_UP = 4,
        FEED_AVAILABLE = 5,
        FEED_OUT_OF_FOOD = 6,
        MAX_LEVEL = 7,
    }

    public FamilyFarmSharkItemUIElementController UIController { get; set; } = null!;

    [NotAuthored]
    public Breed Breed { get; private set; } = null!;

    [NotAuthored]
    public IReadOnlyDictionary<eState, FamilyFarmSharkItemState> States { get; private set; } = null!;

    public eState State { get; private set; }

    /// <summary>The player's first shark of the species.</summary>
    public FishData? SharkData => DataManager.Fishes!.GetWithBreedId(Breed.Id);

    public override void SetData(string item)
    {
        Breed = DataManager.Breeds.Get<Breed>(item);
        UIController.Visual = this;
        States = SceneObject.GetScriptsInTree<FamilyFarmSharkItemState>().ToDictionary(static state => state.STATE_ENUM);
        Array.ForEach(Order, state => States[state].Init(this));
        UIController.InitStaticAsset();
        UpdateState();
        StartTimer(nameof(UpdateState), 1, UpdateState, 1);
    }

    public void UpdateState()
    {
        eState now = Order.First(state => States[state].IsStateActive());
        if (now != State)
        {
            State = now;
            UIController.SwitchState(now);
            UIController.GetText(eUIElement.DEBUG_TEXT).SetRawText("UI_STATE_" + now);
        }

        States[State].OnUpdateVisual();
    }
}
