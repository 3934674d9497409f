/*
 * Tells the player that a species may now be bred. Open wraps the breed id in a
 * BasicGetBreedRewardParam and asks the calling script's page manager for the page; without a page
 * manager nothing opens. SetArg looks the breed up by that id and fills the shark, name,
 * description and stars from it.
 */
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Names the species that the player has won the right to breed.</summary>
public sealed class BasicGetBreedRewardParam(string breedId) : BaseObject
{
    public string breedId { get; } = breedId;
}

/// <summary>Presents a species that the player may breed from now on.</summary>
public sealed class BasicGetBreedRewardPanel : PopupUIPanel
{
    public Label Title { get; set; } = null!;

    public Label Reason { get; set; } = null!;

    public PageShark Shark { get; set; } = null!;

    public ITextWidget BreedName { get; set; } = null!;

    public Label Description { get; set; } = null!;

    public StarRow Stars { get; set; } = null!;

    public static void Open(Base call, string breedId) => call.PageManager?.PopUpPage(
        PageEnum.BASIC_UNLOCK_RECIPE, PageAnimationType.SHOW_WITHOUT_ANIM, new BasicGetBreedRewardParam(breedId));

    public override void SetArg(object? argObj)
    {
        Breed breed = DataManager.Breeds.Get<Breed>(Need<BasicGetBreedRewardParam>(argObj).breedId);
        // Only a breed that the player owns already replaces title and reason; otherwise both
        // labels keep the text they hold.
        if (DataManager.Fishes!.OwnsBreed(breed.BreedId))
        {
            Title.SetLocalization("RECIPE_KNOWN_TITLE");
            Reason.SetLocalization("RECIPE_KNOWN_TEXT");
        }

        Shark.Show(breed);
        BreedName.SetLocalization(LocalizeKeyEncoder.BreedName(breed));
        Description.SetLocalization(LocalizeKeyEncoder.BreedDescription(breed));
        GlobalAssetbundleReference.GetInstance().SharkStars.Get(breed).ShowIn(Stars);
    }
}
