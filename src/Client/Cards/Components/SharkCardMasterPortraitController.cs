/*
 * Picks a large picture by breed, skin and portraitType, and a ground by star quality. Both Init
 * overloads call the base first and then end in Show, which reads breedID and Breed.
 */
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>A large picture, of the shark's head or of all of it.</summary>
public sealed class SharkCardMasterPortraitController : SharkCardComponentController
{
    public enum ePortraitType
    {
        Big,
        Stand,
    }

    public ePortraitType portraitType { get; set; }

    public IconView sharkImage { get; set; } = null!;

    public override void Init(FishData fishData)
    {
        base.Init(fishData);
        Show(SharkSkinID.GetWithCode(fishData.Skin).Visual);
    }

    public override void Init(string breedId, SharkCardControllerExtra? extra = null)
    {
        base.Init(breedId, extra);
        Show(extra?.skin ?? "");
    }

    private void Show(string skin)
    {
        // The enum member's name is the suffix, as in "_Stand", so renaming a member changes which
        // picture is looked up.
        string picture = $"{SharkPictures.Of(DataManager.Breeds.GetBreedIdentifiable(breedID), skin: skin)}_{portraitType}";
        // An unknown picture leaves the icon empty and is logged.
        sharkImage.Icon = IconLibrary.Has(picture) ? picture : "";
        if (sharkImage.Icon.Length == 0)
        {
            Engine.Log.Error("cannot find shark master icon : " + picture);
        }

        Face.Ground = Breed is { } breed ? SharkPictures.GroundOf(breed.StarQuality) : Skin.Grey;
    }
}
