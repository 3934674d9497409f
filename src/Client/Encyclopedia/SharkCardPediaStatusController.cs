using ZOLT.Client;

namespace ZOLT;

/// <summary>Draws a species as the player knows it: the shark itself, a grey one that can be bred, or a hollow in the sand.</summary>
public sealed class SharkCardPediaStatusController : SharkCardComponentController
{
    public override void Init(string breedId, SharkCardControllerExtra? extra = null)
    {
        base.Init(breedId, extra);
        Refresh();
    }

    public override void Refresh()
    {
        BreedStatus status = BreedStatus.Of(breedID);
        IBreedIdentifiable breed = DataManager.Breeds.GetBreedIdentifiable(breedID);
        Face.IsPrint = status.IsHidden || !status.IsUnlocked;
        Face.Portrait = status.IsHidden ? "sign-question" : Face.IsPrint ? SharkPictures.PrintOf(breed) : SharkPictures.Of(breed);
        Face.IsLocked = Face.IsPrint && !status.IsComingSoon && !status.IsHidden;
        Face.IsPale = status.IsUnlocked && !status.IsOwned;
        Face.Mark = !Face.IsPale ? "" : status.Breedable ? "egg" : "";
        Face.Title = status.IsHidden || status.IsComingSoon ? "" : LumentaLocalization.TryGet(LocalizeKeyEncoder.BreedName(breed));
        Face.Condition = !Face.IsPrint ? "" : Condition(status, breed as Breed);
        Face.Tag = status.IsHidden && status.IsFound ? LumentaLocalization.TryGet("PEDIA_FOUND")
            : status.IsNew ? LumentaLocalization.TryGet("CARD_NEW")
            : "";
    }

    private static string Condition(BreedStatus status, Breed? breed) => status switch
    {
        { IsComingSoon: true } => LumentaLocalization.TryGet("GENERAL_COMING_SOON"),
        { IsHidden: true } => LumentaLocalization.TryGet("PEDIA_SECRET"),
        _ when breed!.CanUnlockWithPlayerLevelUp() => LumentaLocalization.TryGet("PEDIA_LEVEL", ("PLAYERLEVEL", breed.UnlockPlayerLevel)),
        _ => "",
    };
}
