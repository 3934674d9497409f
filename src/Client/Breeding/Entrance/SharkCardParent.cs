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

    public ITextWidget BreedText { get; set; } = null!;

    public SceneObject noSharkGroup { get; set; } = null!;

    /// <summary>Says whether the parent that the player lacks is on its way.</summary>
    public ITextWidget Lack { get; set; } = null!;

    private bool IsComing => GoBreedingHelper.InBreeding(breedID);

    protected override void OnCreated()
    {
        base.OnCreated();
        breedButton.AddButtonClickEvent(() => facade.SendMessageCommand(
            NotiConst.BREED_RENTER, BreedingEntranceUIDTOConverter.UpdateData(step.GetBreedingRoomID(), "breeding_ui", FindRecipe()!.Parents)));
    }

    protected override void OnInit()
    {
        noSharkGroup.Active = !HasShark();
        Lack.SetLocalization(IsComing ? "BREEDING_PARENT_COMING" : "BREEDING_PARENT_LACKING");
        BreedText.SetLocalization(HasShark() ? "BREEDING_PARENT_BREED_AGAIN" : "BREEDING_PARENT_BREED");
        breedButton.SceneObject.Active =
            !IsComing && FindRecipe() is not null && BreedingHelper.GetState(step.GetBreedingRoomID()) == BreedingState.NULL;
    }

    protected override void OnClick() => facade.ShowHint(
        HasShark() ? "BREEDING_PARENTS_READY_HINT"
        : IsComing ? "BREEDING_PARENT_COMING_HINT"
        : "BREEDING_PARENTS_MISS_HINT");

    /// <remarks>
    /// A parent that the player has can be bred again, and from there on its parents, and theirs. With a single nest for own pairs a new species comes
    /// first, if the pair can breed one.
    /// </remarks>
    private BreedRecipe? FindRecipe()
    {
        bool isNewSpeciesReady = (step.CanBreed || step.CanBorrow) && !DataManager.Fishes!.OwnsBreed(step.Current.GetTarget().BreedId);
        return !HasShark() || !isNewSpeciesReady || BreedingHelper.GetNormalBreedingRoomsWithCondition(static room => room.IsWorking()).Count > 1
            ? DataManager.BreedRecipes.GetRecipes(breedID, BreedingHelper.GetBreedingEvent(breedID)).FirstOrDefault()
            : null;
    }
}
