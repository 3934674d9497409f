using Dorvane.BaseGame;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>What kind of shark it is: the words of the book, how large it has grown, and its family.</summary>
public sealed class SharkInfoAbilityTabView : SharkInfoTabView
{
    private int familyId;

    public ITextWidget descText { get; set; } = null!;

    /// <summary>One step for each size; the paler part is what the species can reach.</summary>
    public WaterBar sizeBar { get; set; } = null!;

    public Button familyButton { get; set; } = null!;

    public override void Init(IUnitDisplayable unit)
    {
        Breed breed = BreedOf(unit);
        descText.SetLocalization(LocalizeKeyEncoder.BreedDescription(breed));
        familyId = breed.FamilyID;
        familyButton.SetLocalization(LocalizeKeyEncoder.FamilyName(familyId));

        GlobalSharkScaleConfig scales = VillageSettings.Instance.SharkScale;
        List<string> sizes = [.. scales.LevelScaleSteps.Select(static step => step.sizeLoc).Distinct()];
        sizeBar.Show(ShareAt(unit.Level));
        sizeBar.Ahead = ShareAt(breed.MaxLevel);
        sizeBar.Text = LumentaLocalization.TryGet(scales.GetSizeLoc(unit.Level));

        float ShareAt(int level) => (sizes.IndexOf(scales.GetSizeLoc(level)) + 1f) / sizes.Count;
    }

    protected override void OnCreated() => familyButton.AddButtonClickEvent(() =>
        PageManager?.PopUpPage(PageEnum.SHARK_PEDIA_FAMILY_TIPS, PageAnimationType.SHOW_FROM_RIGHT, new SimpleObject<int>(familyId), single: true));
}
