using Vantor;

namespace ZOLT;

/// <summary>Shows a shark that the player could get for a place, and leads the way to it.</summary>
public class SharkFarmAssignCandidateSuggestBannerBase : Base
{
    public IconView SharkAvatar { get; set; } = null!;

    public ITextWidget SharkName { get; set; } = null!;

    public Button GoButton { get; set; } = null!;

    public ITextWidget TextDescription { get; set; } = null!;

    public virtual void Init(FishData suggested, Action go)
    {
        SharkAvatar.Icon = SharkPictures.Of(suggested.Breed);
        SharkName.SetRawText(SharkNames.Of(suggested.Breed));
        GoButton.Disabled = GoBreedingHelper.DescribeObstacle(suggested.BreedId) is not null;
        TextDescription.SetRawText(FarmerAdvice.Explain(suggested));
        GoButton.AddButtonClickEvent(go);
    }
}
