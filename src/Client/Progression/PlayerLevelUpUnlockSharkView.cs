using Vantor;

namespace ZOLT;

/// <summary>A species that a level opens, by its name, stars and class.</summary>
public sealed class PlayerLevelUpUnlockSharkView : Script
{
    public Label nameText { get; set; } = null!;

    public StarRow starList { get; set; } = null!;

    public IconView typeImage { get; set; } = null!;

    public void Init(Breed breed)
    {
        nameText.SetRawText(SharkNames.Of(breed));
        (starList.Icon, starList.Count, starList.Of) = GlobalAssetbundleReference.GetInstance().SharkStars.Get(breed.Star, breed.StarQuality, breed.MaxLevel);
        typeImage.Icon = SharkPictures.ClassIcon(breed.SharkClass);
    }
}
