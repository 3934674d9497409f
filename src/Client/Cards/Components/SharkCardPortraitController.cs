using ZOLT.Client;

namespace ZOLT;

/// <summary>The shark's picture, on water in the colour of its rarity. A locked species is a hollow in the sand.</summary>
public sealed class SharkCardPortraitController : SharkCardComponentController
{
    /// <summary>False also shows species that the player has yet to unlock.</summary>
    public bool checkBreedLock { get; set; } = true;

    /// <summary>A species that the player has no shark of is a hollow, too.</summary>
    public bool PrintsMissing { get; set; }

    public override void Init(FishData fishData)
    {
        base.Init(fishData);
        Refresh();
    }

    public override void Init(string breedId, SharkCardControllerExtra? extra = null)
    {
        base.Init(breedId, extra);
        if (Breed is not { } breed)
        {
            (Face.Portrait, Face.IsPrint) = ("", false);
            return;
        }

        Face.IsPrint = breed is IBreedGettable gettable
            && ((checkBreedLock && !gettable.IsUnlocked(DataManager.PlayerData!)) || (PrintsMissing && !gettable.IsOwned(DataManager.PlayerData!)));
        Face.Portrait = Face.IsPrint ? SharkPictures.PrintOf(breed) : SharkPictures.Of(breed, skin: extra?.skin ?? "");
        Face.Ground = SharkPictures.GroundOf(breed.StarQuality);
    }

    /// <summary>A shark may have grown up or changed its skin.</summary>
    public override void Refresh()
    {
        if (fishData is { } fish)
        {
            Face.Portrait = SharkPictures.Of(fish);
            Face.Ground = SharkPictures.GroundOf(fish.Breed.StarQuality);
            Face.IsPrint = false;
        }
    }
}
