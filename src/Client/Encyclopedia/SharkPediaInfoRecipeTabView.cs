/*
 * Fills the recipe tab of a species' page by choosing between two groups: the parents, or a text
 * on what stands in the way. Init stores the breed that the helpers and button handlers work from,
 * so it has to run before any press. The go button opens the player's own shark if there is one
 * and the breeding page otherwise. The unlock button runs UnlockBreed and appears only when the
 * conditions in ShowUnlock all hold.
 */
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction.Pedia;

namespace ZOLT;

/// <summary>The way to a species: its parents once it is unlocked, and before that what unlocks it.</summary>
public sealed class SharkPediaInfoRecipeTabView : SharkInfoTabView
{
    private Breed breed = null!;

    public ITextWidget desciption { get; set; } = null!;

    /// <summary>The parents.</summary>
    public SharkCardController?[] sharkCards { get; set; } = [];

    public SceneObject unlockGroup { get; set; } = null!;

    public SceneObject lockGroup { get; set; } = null!;

    public ITextWidget lockedHintText { get; set; } = null!;

    /// <summary>Says whether the player has sharks of the species, or lacks parents for one.</summary>
    public ITextWidget State { get; set; } = null!;

    /// <summary>Leads to the nest, or to the shark that has come out of it.</summary>
    public Button goButton { get; set; } = null!;

    /// <summary>Unlocks the species for hearts.</summary>
    public CostButtonController unlockButton { get; set; } = null!;

    [NotAuthored]
    public Action<string>? OnParentClicked { get; set; }

    public override bool IsFor(IUnitDisplayable unit) => unit is BreedDisplayWrapper;

    public override void Init(IUnitDisplayable unit)
    {
        breed = BreedOf(unit);
        desciption.SetLocalization(LocalizeKeyEncoder.BreedDescription(breed));
        BreedStatus status = BreedStatus.Of(breed.Id);
        BreedRecipe? recipe = FindRecipe();
        // Both are required: an unlocked species without a recipe falls to the lock group, which
        // then says that it cannot be bred instead of listing hints.
        unlockGroup.Active = status.IsUnlocked && recipe is not null;
        lockGroup.Active = !unlockGroup.Active;
        lockedHintText.SetRawText(status.IsUnlocked
            ? LumentaLocalization.TryGet("PEDIA_NOT_BREEDABLE")
            : string.Join('\n', BreedUnlockFilter.SelectPedia(breed.Id).Select(static (hint, i) => $"{i + 1}. {hint}")));
        // An active unlockGroup guarantees that recipe is not null. Parents are matched to cards
        // by index, and parent is declared inside the loop so that each callback keeps its own id.
        for (int i = 0; unlockGroup.Active && i < sharkCards.Length; i++)
        {
            string parent = recipe!.Parents[i];
            sharkCards[i]!.Init(parent);
            sharkCards[i]!.SetCallback(_ => OnParentClicked?.Invoke(parent), null);
        }

        int owned = DataManager.Fishes!.GetAllWithBreedId(breed.Id).Count;
        State.SceneObject.Active = unlockGroup.Active;
        // The first match wins, so an owned species shows its count even when it could also be
        // bred.
        State.SetRawText(status switch
        {
            { IsOwned: true } => LumentaLocalization.TryGet("PEDIA_OWNED", ("NUMBER", owned)),
            { Breedable: true } => LumentaLocalization.TryGet("PEDIA_BREEDABLE"),
            _ => LumentaLocalization.TryGet("PEDIA_PARENTS_MISSING"),
        });
        goButton.SceneObject.Active = unlockGroup.Active || status.IsOwned;
        // Owning the species is enough to keep the button enabled, because Go then opens that
        // shark and not the nest.
        goButton.Disabled = !status.IsOwned && !GoBreedingHelper.CanOpenUI(breed.Id);
        goButton.SetLocalization(status.IsOwned ? "PEDIA_SEE" : "PEDIA_GO");
        ShowUnlock(status);
    }

    protected override void OnCreated()
    {
        // A refused press says why.
        goButton.AddButtonClickEvent(Go);
        goButton.Refused += Go;
        unlockButton.OnButtonClick = () => GameActionManager!.TryRunAction(new UnlockBreed { breedId = breed.Id, fromPedia = true });
    }

    /// <summary>The pair that the tables recommend; species of events may have none.</summary>
    private BreedRecipe? FindRecipe()
    {
        // A recommended recipe wins, else the first in the list; an empty list gives null, which
        // Init takes as not breedable.
        List<BreedRecipe> recipes = DataManager.BreedRecipes.GetRecipes(breed.Id, BreedingHelper.GetBreedingEvent());
        return recipes.Find(static recipe => recipe.Recommended) ?? recipes.FirstOrDefault();
    }

    private void Go()
    {
        if (DataManager.Fishes!.GetWithBreedId(breed.Id) is { } own)
        {
            SharkInfo.Open(PageManager!, own);
        }
        else
        {
            GoBreedingHelper.OpenUI(breed.Id, "pedia");
        }
    }

    private void ShowUnlock(BreedStatus status)
    {
        Item? price = (breed as IBreedGettable)?.GetFastPointUnlockCost();
        // A missing or zero price, or a required level of zero, hides the button. The level is
        // inclusive: with 10 required, level 10 passes this test and level 9 does not.
        unlockButton.SceneObject.Active = !status.IsUnlocked && !status.IsHidden && price is { Amount: > 0 }
            && breed.FastUnlockRequiredPlayerLevel > 0
            && DataManager.PlayerStatus!.Level >= breed.FastUnlockRequiredPlayerLevel
            && FeatureUnlockSpecification.SatisfyBy(DataManager.GameConfigCollection, DataManager.PlayerData!, FeatureUnlockConfigItem.eFeature.SocialPoint);
        if (unlockButton.SceneObject.Active)
        {
            unlockButton.SetData(price);
        }
    }
}
