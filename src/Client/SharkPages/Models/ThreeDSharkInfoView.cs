using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>The caption of a living shark on a page: its species, class and stars.</summary>
public sealed class ThreeDSharkInfoView : Script
{
    public Label sharkNameText { get; set; } = null!;

    /// <summary>Names the class.</summary>
    public Label Kind { get; set; } = null!;

    public SharkStarsView starView { get; set; } = null!;

    public IconView typeImage { get; set; } = null!;

    public Panel TypeGround { get; set; } = null!;

    public IconView? foodImage { get; set; }

    public void Refresh(IUnitDisplayable unit)
    {
        Breed breed = DataManager.Breeds.Get<Breed>(unit.BreedId);
        sharkNameText.SetRawText(SharkNames.Of(breed));
        Kind.SetRawText(LumentaLocalization.TryGet("SHARK_CLASS_" + breed.SharkClass.ToUpperInvariant()));
        typeImage.Icon = SharkPictures.ClassIcon(breed.SharkClass);
        TypeGround.Skin = SharkPictures.ClassGround(breed.SharkClass) with { Radius = 99, LipHeight = 0 };
        starView.Show(unit);
        InitFood(breed);
    }

    public void InitFood(Breed breed) => foodImage?.Icon = ItemIcons.Of(breed.Food);

    public void SetVisible(bool visible) => SceneObject.Active = visible;

    public void ShowNewStar(int level) => starView.ShowNewStar(level);
}
