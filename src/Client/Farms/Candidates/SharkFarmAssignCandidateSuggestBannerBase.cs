using Vantor;

namespace ZOLT;

/// <summary>Shows a shark that the player could get for a place, and leads the way to it.</summary>
public class SharkFarmAssignCandidateSuggestBannerBase : Base
{
    public IconView SharkAvatar { get; set; } = null!;

    public ITextWidget SharkName { get; set; } = null!;

    public Button GoButton { get; set; } = null!;

    public ITextWidget TextDescription { get; set; } = null!;

    /// <param name="obstacle">What the player must do before he can go there.</param>
    public virtual void Init(FishData suggested, Action? go, string? obstacle)
    {
        SharkAvatar.Icon = SharkPictures.Of(suggested.Breed);
        SharkName.SetRawText(SharkNames.Of(suggested.Breed));
        GoButton.Disabled = obstacle is not null;
        if (obstacle is not null)
        {
            TextDescription.SetRawText(obstacle);
        }

        GoButton.AddButtonClickEvent(() => go?.Invoke());
    }
}
