using Dorvane.BaseGame.Core.World;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Marks an unlocked species that the player lacks and could breed.</summary>
public class SharkCardBreedableController : SharkCardComponentController
{
    protected static PlayerData Player => DataManager.PlayerData!;

    public override void Init(string breedId, SharkCardControllerExtra? extra = null)
    {
        base.Init(breedId, extra);
        Face.Mark = Breed is IBreedGettable breed && !breed.IsOwned(Player) && breed.IsUnlocked(Player) && HasParents(breed) ? "egg" : "";
    }

    protected virtual bool HasParents(IBreedGettable breed) =>
        breed.CanBeBred(DataManager.GameConfigCollection, Player, BreedingHelper.GetBreedingEvent(breed.Id));
}

/// <summary>The same where one grown parent is enough: another player lends the second.</summary>
public sealed class SharkCardSocialBreedableController : SharkCardBreedableController
{
    protected override bool HasParents(IBreedGettable breed) =>
        breed.CanBeSocialBred(DataManager.GameConfigCollection, Player, BreedingHelper.GetBreedingEvent(breed.Id));
}
