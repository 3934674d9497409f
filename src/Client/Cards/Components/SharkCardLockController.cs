using ZOLT.Client;

namespace ZOLT;

/// <summary>A padlock on species that the player has yet to unlock.</summary>
public sealed class SharkCardLockController : SharkCardComponentController
{
    public override void Init(FishData fishData)
    {
        base.Init(fishData);
        Face.IsLocked = false;
    }

    public override void Init(string breedId, SharkCardControllerExtra? extra = null)
    {
        base.Init(breedId, extra);
        Refresh();
    }

    public override void Refresh() =>
        Face.IsLocked = fishData is null && Breed is IBreedGettable breed && !breed.IsUnlocked(DataManager.PlayerData!);
}
