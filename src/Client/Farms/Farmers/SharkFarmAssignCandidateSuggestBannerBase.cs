using Vantor;

namespace ZOLT;

/// <summary>Shows a shark that the player could get for a place, and leads the way to it.</summary>
public class SharkFarmAssignCandidateSuggestBannerBase : Base
{
    public IconView SharkAvatar { get; set; } = null!;

    public ITextWidget SharkName { get; set; } = null!;

    public Button GoButton { get; set; } = null!;

    public ITextWidget TextDescription { get; set; } = null!;

    /// <param name="isGrey">There is no way there now; whoever taps the button all the same is told why.</param>
    public virtual void Init(FishData suggested, Action go, bool isGrey)
    {
        SharkAvatar.Icon = SharkPictures.Of(suggested.Breed);
        SharkName.SetRawText(SharkNames.Of(suggested.Breed));
        GoButton.Disabled = isGrey;
        GoButton.AddButtonClickEvent(go);
        GoButton.Refused += go;
    }
}
