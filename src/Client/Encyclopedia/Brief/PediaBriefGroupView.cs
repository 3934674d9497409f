using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>The family of a new species: a row of its faces, and its portrait.</summary>
public sealed class PediaBriefGroupView : Script
{
    private Breed newBreed = null!;
    private SharkPediaCloseUpFamilyView closeUpView = null!;

    public UIList list { get; set; } = null!;

    public ScenePicture closeupHolder { get; set; } = null!;

    /// <summary>The family's emblem, which stands in the portrait's place until that comes.</summary>
    public SharkFamilyIconView Emblem { get; set; } = null!;

    private IEnumerable<PediaBriefCardView> Cards => SceneObject.GetScriptsInTree<PediaBriefCardView>();

    public void Init(Breed breed)
    {
        newBreed = breed;
        Emblem.Init(breed.FamilyID);
    }

    public void ShowSharkList()
    {
        SceneObject.Active = true;
        list.Fill(SharkPediaCloseUpFamilyView.KnownMembers(newBreed.FamilyID)
            .Select(breed => new FamilyFace(breed, DataManager.Fishes!.OwnsBreed(breed.Id), breed == newBreed)));
    }

    public void ShowNewShark()
    {
        foreach (PediaBriefCardView card in Cards)
        {
            card.ShowNewShark();
        }
    }

    /// <summary>The family is complete: a light runs over all its faces.</summary>
    public void ShowSharkCardLight()
    {
        Emblem.IsGilded = true;
        foreach ((int place, PediaBriefCardView card) in Cards.Index())
        {
            card.ShowSharkCardLight(place);
        }
    }

    public void ShowCloseUp()
    {
        closeupHolder.SceneObject.Parent!.Active = true;
        closeUpView = closeupHolder.Open().GetScript<SharkPediaCloseUpFamilyView>()!;
        closeUpView.Init(newBreed.FamilyID, newBreed.Id);
    }

    public void ShowNewCloseUp() => closeUpView.ShowNew();
}
