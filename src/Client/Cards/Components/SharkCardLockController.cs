using ZOLT.Client;

namespace ZOLT;

/// <summary>A padlock on species that the player has yet to unlock.</summary>
public sealed class SharkCardLockController : SharkCardComponentController
{
    public override void Refresh() =>
        Face.IsLocked = fishData is null && Breed is IBreedGettable breed && !breed.IsUnlocked(DataManager.PlayerData!);

    protected override void OnInit() => Refresh();
}
