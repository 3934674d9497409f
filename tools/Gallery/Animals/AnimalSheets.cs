/*
 * Shows sea animals and their prey as two sheets of models. Both entries register the game's
 * content folder and the assembly of AnimalRecipe before they ask AnimalWorkshop for anything. The
 * templates that it makes go to ModelSheet, which places the copies and the camera.
 */
using System.Numerics;
using Vantor;
using ZOLT.Art;
using ZOLT.Gallery.Buildings;

namespace ZOLT.Gallery.Animals;

/// <summary>The sea animals that players keep, all variants.</summary>
public sealed class SeaAnimals : GalleryEntry
{
    public override string Name => "animals";

    public override string Summary => "21 sea animals, swimming.";

    public override void Open(GameEngine engine)
    {
        string[] species = ["Narwhal", "MantaRay", "Seal", "SpermWhale", "KillerWhale", "BlueWhale", "SeaTurtle"];
        engine.Assets.AddSource(ContentFolder.OfGame());
        engine.Assets.Types.Add(typeof(AnimalRecipe).Assembly);
        AnimalWorkshop workshop = engine.Part<AnimalWorkshop>();
        // The three columns match the three variants, so each row holds one species: Narwhal_1 to
        // Narwhal_3 come first, and 7 species fill 7 rows. Another variant changes the column
        // count and the number in Summary.
        ModelSheet.Build(engine, [.. species.SelectMany(name => Enumerable.Range(1, 3).Select(i => workshop.Make($"{name}_{i}")))], 3, new Vector2(19, 14.6f),
            turn: 122, tilt: 24);
    }
}

/// <summary>Divers, submarines and what sharks eat.</summary>
public sealed class Prey : GalleryEntry
{
    public override string Name => "prey";

    public override string Summary => "Divers, submarines and food.";

    public override void Open(GameEngine engine)
    {
        engine.Assets.AddSource(ContentFolder.OfGame());
        engine.Assets.Types.Add(typeof(AnimalRecipe).Assembly);
        AnimalWorkshop workshop = engine.Part<AnimalWorkshop>();
        string[] names = ["GiantClownfish", "GiantLobster", "GiantCowfish", "GiantOctopus", "GiantTuna", "GiantLionFish", "Diver_1", "Diver_2",
            "Submarine_Small"];
        ModelSheet.Build(engine, [.. names.Select(workshop.Make)], 2, new Vector2(13, 9.2f), turn: 125, tilt: 16);
    }
}
