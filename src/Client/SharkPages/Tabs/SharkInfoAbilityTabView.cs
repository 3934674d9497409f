using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>What kind of shark it is: the words of the book, how large it has grown, what it can harvest, and its family.</summary>
public sealed class SharkInfoAbilityTabView : SharkInfoTabView
{
    private int familyId;

    public ITextWidget descText { get; set; } = null!;

    public SharkInfoSizeview sizeView { get; set; } = null!;

    /// <summary>The food that a fully grown one brings in an hour.</summary>
    public ITextWidget produceSpeedText { get; set; } = null!;

    public Button familyButton { get; set; } = null!;

    public SharkFamilyIconView FamilyIcon { get; set; } = null!;

    public override void Init(IUnitDisplayable unit)
    {
        Breed breed = BreedOf(unit);
        descText.SetLocalization(LocalizeKeyEncoder.BreedDescription(breed));
        familyId = breed.FamilyID;
        familyButton.SetLocalization(LocalizeKeyEncoder.FamilyName(familyId));
        FamilyIcon.Init(familyId);
        sizeView.Refresh(unit);
        produceSpeedText.SetRawText(LumentaLocalization.TryGet(
            "SHARK_PRODUCE_MOST", ("NUM", ItemService.FormatFoodAmount(breed.ComputeProduceSpeed(breed.MaxLevel)) + "/H")));
    }

    protected override void OnCreated() => familyButton.AddButtonClickEvent(() =>
        PageManager?.PopUpPage(PageEnum.SHARK_PEDIA_FAMILY_TIPS, PageAnimationType.SHOW_FROM_RIGHT, new SimpleObject<int>(familyId), single: true));
}
