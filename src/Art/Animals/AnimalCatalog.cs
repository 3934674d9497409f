/*
 * Holds a fixed list of looks for whales, other swimmers, divers, submarines and food fish, and
 * finds them by exact name. The list is built once, when the class is first used, and indexed in a
 * dictionary that all look-ups share. Building it draws nothing: each look only carries a delegate
 * that makes its sketch when called. Names are put together from a species and a number, or from a
 * food with and without "Giant" in front.
 */
using System.Numerics;

namespace ZOLT.Art;

/// <summary>Every animal but the sharks, and the divers and boats among them, by the names that tables and scenes use.</summary>
public static class AnimalCatalog
{
    /// <summary>
    /// Names are compared by ordinal, so "narwhal_1" does not find "Narwhal_1". Two looks of the
    /// same name make ToDictionary throw while the class initialises, and every later use of the
    /// class then fails too.
    /// </summary>
    private static readonly Dictionary<string, AnimalLook> Looks = All().ToDictionary(look => look.Name, StringComparer.Ordinal);

    /// <summary>
    /// A view of the dictionary's values and not a copy. Dictionary promises no order, so callers
    /// should not rely on that of the list below.
    /// </summary>
    public static IReadOnlyCollection<AnimalLook> Every => Looks.Values;

    /// <summary>Null when no animal has the name.</summary>
    public static AnimalLook? Find(string name) => Looks.GetValueOrDefault(name);

    /// <summary>
    /// The place of a colour set decides its number: the second set of "Seal" becomes "Seal_2".
    /// Inserting or reordering sets therefore gives existing names other colours; new ones belong
    /// at the end. Seven species in three colours, four divers and submarines and six foods in two
    /// sizes make 37 looks.
    /// </summary>
    private static IEnumerable<AnimalLook> All() =>
    [
        .. Kinds("Narwhal", 13, WhaleShape.Narwhal, ("5a6f8f", "a8bccb", "f4f1e4", "38486a"), ("3f8fa8", "8fd6d8", "f6f4e0", "1f5f84"), ("a8559a", "f0a8cf", "fff0f0", "7a2f7a")),
        .. Kinds("MantaRay", 13, OtherSwimmers.MantaRay, ("2a3560", "4a5f96", "eef2f6", "dfe8f4"), ("1f6f7a", "3fb0a8", "f2f6e4", "b8f5d0"), ("6a2f8f", "b060d0", "fbeaff", "ffd45a")),
        .. Kinds("Seal", 9, OtherSwimmers.Seal, ("6a6f86", "9aa2b4", "dfe2e2", "3f465f"), ("8a5f3f", "c29264", "f2dfc0", "5a3a26"), ("b8c4dc", "dce4f0", "f4f4f4", "8fa4d0")),
        .. Kinds("SpermWhale", 18, WhaleShape.SpermWhale, ("3c4560", "5f6a86", "b8bfcc", "2a3048"), ("3a5f5f", "5f9088", "cfe0d0", "274444"), ("a89cc0", "d0c4dc", "f0e6ee", "8a7ca8")),
        .. Kinds("KillerWhale", 14, WhaleShape.KillerWhale, ("1d2238", "1d2238", "fbfaf0", "8f9cb4"), ("14405f", "14405f", "eafcff", "5fb8d0"), ("5a1f4a", "5a1f4a", "fff0e0", "f08fa8")),
        .. Kinds("BlueWhale", 20, WhaleShape.BlueWhale, ("2f5a8f", "4f86b8", "dceaf0", "8fc4e0"), ("2a6f86", "48a8b0", "e4f6ea", "a8ecd8"), ("4a3f9a", "7f6fd0", "efe6ff", "ffc4e8")),
        .. Kinds("SeaTurtle", 9, OtherSwimmers.SeaTurtle, ("4f7a3a", "b8c85a", "9fc87a", "4f8a4a"), ("9a5a2a", "f0b45a", "f0c48a", "a8683a"), ("2f6fa8", "7fe0e0", "8fd0e8", "3a6fb8")),
        Of("Diver_1", 7, () => Boats.Diver(Tone.Hex("2f4f9a"), Tone.Hex("ffc62c"))),
        Of("Diver_2", 7, () => Boats.Diver(Tone.Hex("a83a4a"), Palette.Cream)),
        Of("Submarine_Small", 12, Boats.SmallSubmarine),
        Of("Submarine_Big", 24, Boats.BigSubmarine),
        .. Food("Clownfish", FoodShapes.ClownFish),
        .. Food("Lobster", FoodShapes.Lobster),
        .. Food("Cowfish", FoodShapes.CowFish),
        .. Food("Octopus", FoodShapes.Octopus),
        .. Food("Tuna", FoodShapes.Tuna),
        .. Food("LionFish", FoodShapes.LionFish),
    ];

    /// <summary>
    /// The delegate is stored uncalled, and nothing here keeps its result, so each call of Draw
    /// runs the drawing again.
    /// </summary>
    private static AnimalLook Of(string name, float length, Func<AnimalSketch> draw) => new(name, length) { Draw = draw };

    /// <summary>One species in three colours: back, flank, belly and marks.</summary>
    private static IEnumerable<AnimalLook> Kinds(
        string species, float length, Func<AnimalColors, AnimalSketch> draw, params (string Back, string Flank, string Belly, string Mark)[] variants) =>
        variants.Select((colors, i) => Of($"{species}_{i + 1}", length, () => draw(AnimalColors.Of(colors.Back, colors.Flank, colors.Belly, colors.Mark))));

    /// <summary>A food and its giant sister.</summary>
    private static IEnumerable<AnimalLook> Food(string name, Func<float, AnimalSketch> draw) => [Of(name, 2.2f, () => draw(0.6f)), Of($"Giant{name}", 5, () => draw(1))];
}
