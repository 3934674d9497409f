using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>One parent of a pair. A species that the player lacks can be bred first.</summary>
public sealed class ParentView : Base
{
    private PrepareStep step = null!;
    private string breedID = "";

    public SharkCellFace? sharkCard { get; set; }

    public Button? breedButton { get; set; }

    public void Init(PrepareStep prepareStep, Breed breed)
    {
        (step, breedID) = (prepareStep, breed.BreedId);
        FishData? shark = DataManager.Fishes!.GetRecipeFish(breedID, null);
        (sharkCard!.Breed, sharkCard.IsMissing) = (breed, shark is null);
        if (shark is not null)
        {
            sharkCard.Fish = shark;
        }

        breedButton!.SceneObject.Active = shark is null && FindRecipe() is not null;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        sharkCard.AddButtonClickEvent(() => facade.SendMessageCommand("ShowHint", LumentaLocalization.TryGet(
            sharkCard!.IsMissing ? "BREEDING_PARENTS_MISS_HINT" : "BREEDING_PARENTS_READY_HINT")));
        breedButton.AddButtonClickEvent(() =>
            facade.SendMessageCommand("BreedRenter", new BreedingEntranceUIDTO(step.RoomId, "breeding_ui", FindRecipe()!.Parents)));
    }

    private BreedRecipe? FindRecipe() =>
        DataManager.BreedRecipes.GetRecipes(breedID, BreedingHelper.GetBreedingEvent()).FirstOrDefault();
}
