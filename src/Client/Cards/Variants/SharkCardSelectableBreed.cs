using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>A species that the player may pick to unlock. One that is unlocked already is faded and barred.</summary>
public sealed class SharkCardSelectableBreed : SharkCardListItemController
{
    public SceneObject forBiddenView { get; set; } = null!;

    public override void OnInit()
    {
        base.OnInit();
        forBiddenView.Active = Face.IsFaded = DataManager.Breeds.Get<IBreedGettable>(Data.breedId).IsUnlocked(DataManager.PlayerData!);
    }
}
