/*
 * Shows one parent of the pair, as the player's own shark if there is one and otherwise as the
 * bare species. For a missing species that has a recipe, a button re-enters the breeding choice
 * with that recipe's parents as the pair.
 */
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>One parent of a pair. A species that the player lacks can be bred first.</summary>
public sealed class ParentView : Base
{
    private PrepareStep step = null!;
    private string breedID = "";

    public SharkCardController sharkCard { get; set; } = null!;

    public Button breedButton { get; set; } = null!;

    public void Init(PrepareStep prepareStep, Breed breed)
    {
        (step, breedID) = (prepareStep, breed.BreedId);
        FishData? shark = DataManager.Fishes!.GetRecipeFish(breedID, null);
        if (shark is null)
        {
            sharkCard.Init(breedID);
        }
        else
        {
            sharkCard.Init(shark);
        }

        // An owned parent needs no breeding, and a species without a recipe offers none.
        breedButton.SceneObject.Active = shark is null && FindRecipe() is not null;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        sharkCard.SetCallback(
            _ => facade.SendMessageCommand(NotiConst.SHOW_HINT, LumentaLocalization.TryGet(
                DataManager.Fishes!.OwnsBreed(breedID) ? "BREEDING_PARENTS_READY_HINT" : "BREEDING_PARENTS_MISS_HINT")),
            null);
        // The recipe is looked up again on the click; it may be taken as present because Init
        // shows the button only when one was found.
        breedButton.AddButtonClickEvent(() =>
            facade.SendMessageCommand(NotiConst.BREED_RENTER, new BreedingEntranceUIDTO(step.RoomId, "breeding_ui", FindRecipe()!.Parents)));
    }

    private BreedRecipe? FindRecipe() =>
        DataManager.BreedRecipes.GetRecipes(breedID, BreedingHelper.GetBreedingEvent()).FirstOrDefault();
}
