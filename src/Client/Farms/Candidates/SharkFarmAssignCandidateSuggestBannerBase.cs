using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Shows a shark that the player could get for a place, and leads the way to it.</summary>
public class SharkFarmAssignCandidateSuggestBannerBase : Base
{
    public IconView SharkAvatar { get; set; } = null!;

    public ITextWidget SharkName { get; set; } = null!;

    public Button GoButton { get; set; } = null!;

    public ITextWidget TextDescription { get; set; } = null!;

    /// <param name="isGrey">The way is closed for now.</param>
    public virtual void Init(FishData suggested, Action? go, bool isGrey)
    {
        SharkAvatar.Icon = SharkPictures.Of(suggested.Breed);
        SharkName.SetRawText(SharkNames.Of(suggested.Breed));
        GoButton.Disabled = isGrey;
        if (isGrey && FindObstacle(suggested.BreedId) is { } obstacle)
        {
            TextDescription.SetRawText(obstacle);
        }

        GoButton.AddButtonClickEvent(() => go?.Invoke());
    }

    /// <summary>What the player must do first: learn the species, or get what its breeding needs.</summary>
    private static string? FindObstacle(string breedId) =>
        DataManager.BreedCollections!.IsUnlocked(breedId) ? GoBreedingHelper.CreateStrategy(breedId).DescribeObstacle()
        : BreedUnlockFilter.SelectBreeding(breedId) is [var way, ..] ? LumentaLocalization.TryGet("FARM_SUGGEST_LOCKED", ("WAY", way))
        : null;
}
