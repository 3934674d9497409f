/*
 * Fills the head of a shark's page: Show reads name, stars and class from one FishData, and LookOf
 * turns the class into an icon and a ground colour, violet unless a case names it.
 */
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Who a shark is: its species, class and stars.</summary>
public sealed class SharkPageHead : Script
{
    public Label SharkNameTF { get; set; } = null!;

    public Label Kind { get; set; } = null!;

    public SharkStarsView Stars { get; set; } = null!;

    public IconView SharkTypeImage { get; set; } = null!;

    public Panel TypeGround { get; set; } = null!;

    public void Show(FishData fish)
    {
        SharkNameTF.SetLocalization(LocalizeKeyEncoder.BreedName(fish.Breed));
        Stars.Show(new FishDataDisplayWrapper(fish));
        (string icon, Skin skin) = LookOf(fish.Breed);
        SharkTypeImage.Icon = icon;
        // The copy made by "with" takes the new radius and lip, so the skin that LookOf returned
        // keeps its own.
        TypeGround.Skin = skin with { Radius = 38, LipHeight = 0 };
        // Upper-casing by the invariant culture gives the same key under any system language.
        Kind.SetLocalization("SHARK_CLASS_" + fish.Breed.SharkClass.ToUpperInvariant());
    }

    /// <summary>The icon and the colour of a species' class.</summary>
    private static (string Icon, Skin Ground) LookOf(Breed breed) => (SharkPictures.ClassIcon(breed.SharkClass), breed.SharkClass switch
    {
        Breed.ClassTank => Skin.Lagoon,
        Breed.ClassFighter => Skin.Coral,
        _ => Skin.Violet,
    });
}
