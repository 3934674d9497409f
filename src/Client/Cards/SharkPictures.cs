using Vantor;
using ZOLT.Art.Sharks;

namespace ZOLT;

/// <summary>The names of sharks' pictures, and what colours their cards have.</summary>
public static class SharkPictures
{
    private static readonly Skin[] Grounds = [Skin.Lagoon, Skin.Violet, Skin.Sun];

    /// <summary>A shark as cards show it. Young ones look alike whatever skin they will wear.</summary>
    public static string Of(IBreedIdentifiable breed, bool isAdult = true, string skin = "") =>
        $"shark-{breed.VisualId}{(!isAdult ? "_Baby" : skin.Length > 0 ? "_" + skin : "")}";

    public static string Of(FishData fish) => Of(fish.Breed, fish.IsAdult, SharkSkinID.GetWithCode(fish.Skin).Visual);

    /// <summary>The path of the model that stages show.</summary>
    public static string ModelOf(FishData fish) =>
        new SharkVisual(fish.VisualId, SharkQuality.High, !fish.IsAdult, fish.IsAdult && fish.Skin > 0 ? SharkVisual.Master : "").Path;

    /// <summary>The mark that a missing shark leaves in the sand.</summary>
    public static string PrintOf(IBreedIdentifiable breed) => $"shark-{breed.VisualId}-print";

    /// <summary>The water behind a shark: blue, violet and golden, by the rarity of its species from 1 to 3.</summary>
    /// <exception cref="ArgumentOutOfRangeException">There is no such rarity.</exception>
    public static Skin GroundOf(int starQuality) => starQuality is >= 1 and <= 3
        ? Grounds[starQuality - 1]
        : throw new ArgumentOutOfRangeException(nameof(starQuality), $"Not support quality:{starQuality}");

    /// <summary>The colour on which the sign of a class stands.</summary>
    public static Skin ClassGround(string sharkClass) => sharkClass switch
    {
        Breed.ClassTank => Skin.Lagoon,
        Breed.ClassFighter => Skin.Coral,
        Breed.ClassAssassin => Skin.Violet,
        _ => Skin.Kelp,
    };

    /// <summary>The sign of a class.</summary>
    public static string ClassIcon(string sharkClass) => sharkClass switch
    {
        Breed.ClassTank => "shield",
        Breed.ClassFighter => "bite",
        Breed.ClassAssassin => "speed",
        _ => "egg",
    };
}
