using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>What a row of the family farm can show.</summary>
public enum eUIElement
{
    SHARK_PORTRAIT = 100,
    SHARK_NAME_TEXT = 101,
    SHARK_BREED_TEXT = 102,
    SHARK_CLASS_IMAGE = 103,
    SHARK_STAR_LIST = 104,
    SHARK_LEVEL_TEXT = 105,
    LEVEL_UP_BUTTON = 200,
    LEVEL_PROGRESS_BAR = 201,
    LOW_LEVEL_TEXT = 202,
    HIGH_LEVEL_TEXT = 203,
    MAX_TEXT = 204,
    PRODUCE_RATE = 300,
    BREEDING_LEFT_TIME_PROGRESS_BAR = 400,
    BREEDING_HINT = 401,
    LAUNCH_BREEDING_BUTTON = 402,
    CHECK_BREEDING_BUTTON = 403,
    CLAIM_BREEDING_BUTTON = 404,
    LOCK_RECIPE_BUTTON = 500,
    LOCK_RECIPE_HINT = 501,
    SHARK_UNAVAILABLE_BACKGROUND = 600,
    DEBUG_TEXT = 999,
}

/// <summary>Knows the elements of a row, and shows those that its state lists.</summary>
public sealed class FamilyFarmSharkItemUIElementController : Base
{
    private int lastStarUpdateLevel;

    public Dictionary<eUIElement, SceneObject> UIElements { get; } = [];

    [NotAuthored]
    public FamilyFarmSharkItem Visual { get; set; } = null!;

    public SceneObject GetGO(eUIElement element) => UIElements[element];

    public ITextWidget GetText(eUIElement element) => GetGO(element).GetScript<ITextWidget>()!;

    public IconView GetImage(eUIElement element) => GetGO(element).GetScript<IconView>()!;

    /// <remarks>What both states show is not hidden in between: a button that is held stays held.</remarks>
    public void SwitchState(FamilyFarmSharkItem.eState state)
    {
        foreach ((eUIElement element, SceneObject shown) in UIElements)
        {
            shown.Active = Visual.States[state].UIElements.Contains(element);
        }
    }

    public void InitStaticAsset()
    {
        GetImage(eUIElement.SHARK_PORTRAIT).Icon = SharkPictures.Of(Visual.Breed);
        GetImage(eUIElement.SHARK_CLASS_IMAGE).Icon = SharkPictures.ClassIcon(Visual.Breed.SharkClass);
        GetText(eUIElement.SHARK_BREED_TEXT).SetRawText(SharkNames.Of(Visual.Breed));

        // A shark without a name of its own goes by its species, which stands above already.
        string name = Visual.SharkData is { } shark ? SharkNames.Of(shark) : "";
        GetText(eUIElement.SHARK_NAME_TEXT).SetRawText(name == SharkNames.Of(Visual.Breed) ? "" : name);
        UpdateSharkStarList();
    }

    /// <summary>A star that the shark has just earned swoops into its place.</summary>
    public void UpdateSharkStarList()
    {
        if (Visual.SharkData is not { } shark)
        {
            return;
        }

        SharkStarsView stars = GetGO(eUIElement.SHARK_STAR_LIST).GetScript<SharkStarsView>()!;
        if (lastStarUpdateLevel < 1)
        {
            stars.Show(new FishDataDisplayWrapper(shark));
        }
        else if (Breed.HasNewStar(lastStarUpdateLevel, shark.Level))
        {
            stars.ShowNewStar(shark.Level);
        }

        lastStarUpdateLevel = shark.Level;
    }
}
