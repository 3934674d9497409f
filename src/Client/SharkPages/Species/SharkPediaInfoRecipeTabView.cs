using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>The way to a species: its parents once it is unlocked, and before that what unlocks it.</summary>
public sealed class SharkPediaInfoRecipeTabView : SharkInfoTabView
{
    /// <summary>Null for a species for which the tables recommend no pair.</summary>
    private GoBreedingStrategy? strategy;

    public enum StateType
    {
        Own,
        Breedable,
        Unlock,
        Lock,
    }

    public ITextWidget desciption { get; set; } = null!;

    /// <summary>The parents.</summary>
    public SharkCardController[] sharkCards { get; set; } = [];

    public SceneObject unlockGroup { get; set; } = null!;

    public SceneObject lockGroup { get; set; } = null!;

    public ITextWidget lockedHintText { get; set; } = null!;

    /// <summary>Says how many sharks of the species the player has.</summary>
    public Label ownedObject { get; set; } = null!;

    /// <summary>Says why there is no way to the nest.</summary>
    public Label unbreedableObject { get; set; } = null!;

    public Button goButton { get; set; } = null!;

    public SharkPediaUnlockBreedButtonView unlockButtonButton { get; set; } = null!;

    /// <summary>Whether it may lead to the nest.</summary>
    [NotAuthored]
    public bool interactive { get; set; }

    public static StateType ComputeStateType(string breedID)
    {
        IBreedGettable breed = DataManager.Breeds.Get<IBreedGettable>(breedID);
        return breed.IsOwned(DataManager.PlayerData!) ? StateType.Own
            : !breed.IsUnlocked(DataManager.PlayerData!) ? StateType.Lock
            : breed.CanBeBred(DataManager.GameConfigCollection, DataManager.PlayerData!, BreedingHelper.GetBreedingEvent(breed.Id)) ? StateType.Breedable
            : StateType.Unlock;
    }

    public override bool IsFor(IUnitDisplayable unit) => unit is BreedDisplayWrapper;

    public override void Init(IUnitDisplayable unit)
    {
        StateType state = ComputeStateType(unit.BreedId);
        desciption.SetLocalization(LocalizeKeyEncoder.BreedDescription(BreedOf(unit)));
        (lockGroup.Active, unlockGroup.Active) = (state == StateType.Lock, state != StateType.Lock);
        if (state == StateType.Lock)
        {
            lockedHintText.SetRawText(string.Join('\n', BreedUnlockFilter.SelectPedia(unit.BreedId).Select(static (hint, i) => $"{i + 1}. {hint}")));
            unlockButtonButton.Init(unit.BreedId);
            return;
        }

        strategy = new RecommendedRecipe(unit.BreedId).Find() switch
        {
            null => null,
            var recipe when state == StateType.Breedable => new GoNomarlBreedingStrategy(recipe),
            var recipe => new DefaultGoBreedingStrategy(recipe),
        };
        ShowParents();
        goButton.SceneObject.Active = interactive && strategy is GoNomarlBreedingStrategy;
        goButton.Disabled = strategy?.CanGo() != true;
        ownedObject.SceneObject.Active = state == StateType.Own;
        ownedObject.SetRawText(LumentaLocalization.TryGet("PEDIA_OWNED", ("NUMBER", DataManager.Fishes!.GetAllWithBreedId(unit.BreedId).Count)));
        unbreedableObject.SceneObject.Active = state == StateType.Unlock || (strategy is null && state != StateType.Own);
        unbreedableObject.SetLocalization(strategy is null ? "PEDIA_NOT_BREEDABLE" : "PEDIA_PARENTS_MISSING");
    }

    protected override void OnCreated()
    {
        // A refused press says why.
        goButton.AddButtonClickEvent(Go);
        goButton.Refused += Go;
    }

    private void ShowParents()
    {
        sharkCards[0].SceneObject.Parent!.Active = strategy is not null;
        foreach ((SharkCardController card, string parent) in sharkCards.Zip(strategy?.GetRecipeParents() ?? []))
        {
            card.Init(parent);
            card.SetCallback(id => facade.SendMessageCommand(NotiConst.SHARK_PEDIA_CHOOSE_ITEM, id), parent);
        }
    }

    /// <summary>The nest opens over the book. This page makes way, since the nest shows species on it too.</summary>
    private void Go()
    {
        if (strategy!.CanGo())
        {
            SceneObject.GetScriptInParents<PopupUIPanel>()?.CloseSelf();
        }

        strategy.Go("pedia");
    }
}
