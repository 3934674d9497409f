using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>A species that the player may pick to unlock. One that is unlocked already is faded and barred.</summary>
public sealed class SharkCardSelectableBreed : SharkCardListItemController
{
    public SceneObject forBiddenView { get; set; } = null!;

    /// <summary>Tells which parents it takes, and whether the player has them.</summary>
    public ITextWidget Parents { get; set; } = null!;

    public override void OnInit()
    {
        base.OnInit();
        bool isUnlocked = DataManager.Breeds.Get<IBreedGettable>(Data.breedId).IsUnlocked(DataManager.PlayerData!);
        forBiddenView.Active = Face.IsFaded = isUnlocked;
        Parents.SetRawText(isUnlocked ? "" : string.Join('\n', DescribeParents(GoBreedingHelper.CreateStrategy(Data.breedId).GetRecipeParents())));
    }

    /// <summary>Two parents of one species are two sharks.</summary>
    private static IEnumerable<string> DescribeParents(string[] breedIds)
    {
        FishData? other = null;
        foreach (string breedId in breedIds)
        {
            FishData? parent = DataManager.Fishes!.GetRecipeFish(breedId, other);
            other ??= parent;
            yield return $"[{(parent is null ? "lock" : "tick")}]{SharkNames.Of(DataManager.Breeds.Get<Breed>(breedId))}";
        }
    }
}
