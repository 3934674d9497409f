using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>The card of a parent's species.</summary>
public abstract class SharkCardChooseBreeding : SharkCardController
{
    protected PrepareStep step { get; private set; } = null!;

    protected string breedID { get; private set; } = "";

    public void Init(PrepareStep prepareStep, string parentBreedID)
    {
        Init(parentBreedID);
        (step, breedID) = (prepareStep, parentBreedID);
        OnInit();
    }

    /// <summary>The player has a shark of the species, of whatever age.</summary>
    public bool HasShark() => DataManager.Fishes!.OwnsBreed(breedID);

    protected override void OnCreated()
    {
        base.OnCreated();
        SetCallback(_ => OnClick(), null);
    }

    protected abstract void OnInit();

    protected abstract void OnClick();
}

/// <summary>A parent of the player's own. A species that the player lacks can be bred first.</summary>
public sealed class SharkCardParent : SharkCardChooseBreeding
{
    /// <summary>Leads to the parents of this one.</summary>
    public PressWidget breedButton { get; set; } = null!;

    public SceneObject noSharkGroup { get; set; } = null!;

    private BreedRecipe? Recipe => DataManager.BreedRecipes.GetRecipes(breedID, BreedingHelper.GetBreedingEvent(breedID)).FirstOrDefault();

    protected override void OnCreated()
    {
        base.OnCreated();
        breedButton.AddButtonClickEvent(() => facade.SendMessageCommand(
            NotiConst.BREED_RENTER, BreedingEntranceUIDTOConverter.UpdateData(step.GetBreedingRoomID(), "breeding_ui", Recipe!.Parents)));
    }

    protected override void OnInit()
    {
        noSharkGroup.Active = !HasShark();
        breedButton.SceneObject.Active =
            !HasShark() && Recipe is not null && BreedingHelper.GetState(step.GetBreedingRoomID()) == BreedingState.NULL;
    }

    protected override void OnClick() => facade.ShowHint(HasShark() ? "BREEDING_PARENTS_READY_HINT" : "BREEDING_PARENTS_MISS_HINT");
}
