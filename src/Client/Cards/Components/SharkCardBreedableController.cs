using ZOLT.Client;

namespace ZOLT;

/// <summary>Marks an unlocked species that the player lacks and could breed.</summary>
public sealed class SharkCardBreedableController : SharkCardComponentController
{
    /// <summary>One parent is enough: another player lends the second.</summary>
    public bool IsSocial { get; set; }

    public override void Init(string breedId, SharkCardControllerExtra? extra = null)
    {
        base.Init(breedId, extra);
        Face.Mark = Breed is IBreedGettable breed && IsBreedable(breed, DataManager.PlayerData!) ? "egg" : "";
    }

    private bool IsBreedable(IBreedGettable breed, Dorvane.BaseGame.Core.World.PlayerData player)
    {
        string? breedingEvent = BreedingHelper.GetBreedingEvent();
        return !breed.IsOwned(player) && breed.IsUnlocked(player) && (IsSocial
            ? breed.CanBeSocialBred(DataManager.GameConfigCollection, player, breedingEvent)
            : breed.CanBeBred(DataManager.GameConfigCollection, player, breedingEvent));
    }
}
