using Vantor;

namespace ZOLT;

/// <summary>Who a shark is: its name, class, family and stars.</summary>
public sealed class SharkPageHead : Script
{
    public Label? SharkNameTF { get; set; }

    public Label? Kind { get; set; }

    public StarRow? Stars { get; set; }

    public IconView? SharkTypeImage { get; set; }

    public Panel? TypeGround { get; set; }

    public void Show(FishData fish)
    {
        SharkNameTF!.SetLocalization(LocalizeKeyEncoder.BreedName(fish.Breed));
        Stars!.Count = fish.Breed.Star;
        (string icon, Skin skin) = fish.Breed.SharkClass switch
        {
            Breed.ClassTank => ("shield", Skin.Lagoon),
            Breed.ClassFighter => ("bite", Skin.Coral),
            _ => ("speed", Skin.Violet),
        };
        SharkTypeImage!.Icon = icon;
        TypeGround!.Skin = skin with { Radius = 38, LipHeight = 0 };
        Kind!.SetLocalization("SHARK_CLASS_" + fish.Breed.SharkClass.ToUpperInvariant());
    }
}
