using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>The caption of a living shark on a page: its species, own name, class and stars.</summary>
public sealed class ThreeDSharkInfoView : Script
{
    public Label sharkNameText { get; set; } = null!;

    /// <summary>Names the class.</summary>
    public Label Kind { get; set; } = null!;

    /// <summary>What the player calls it. Without this label the name stands before the class.</summary>
    public Label? OwnName { get; set; }

    public SharkStarsView starView { get; set; } = null!;

    public IconView typeImage { get; set; } = null!;

    public Panel TypeGround { get; set; } = null!;

    public IconView? foodImage { get; set; }

    public void Refresh(IUnitDisplayable unit)
    {
        Breed breed = DataManager.Breeds.Get<Breed>(unit.BreedId);
        string species = SharkNames.Of(breed), kind = LumentaLocalization.TryGet("SHARK_CLASS_" + breed.SharkClass.ToUpperInvariant());
        string own = unit is FishDataDisplayWrapper { Fish: var fish } && SharkNames.Of(fish) is var name && name != species ? name : "";
        sharkNameText.SetRawText(species);
        OwnName?.SetRawText(own);
        Kind.SetRawText(own.Length > 0 && OwnName is null ? $"{own} · {kind}" : kind);
        typeImage.Icon = SharkPictures.ClassIcon(breed.SharkClass);
        TypeGround.Skin = SharkPictures.ClassGround(breed.SharkClass) with { Radius = 99, LipHeight = 0 };
        starView.Show(unit);
        InitFood(breed);
    }

    public void InitFood(Breed breed) => foodImage?.Icon = ItemIcons.Of(breed.Food);

    public void SetVisible(bool visible) => SceneObject.Active = visible;

    public void ShowNewStar(int level) => starView.ShowNewStar(level);
}
