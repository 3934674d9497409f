/*
 * Supplies plant meshes by kind and colour and builds each on first demand. Take picks a variant,
 * looks it up and lets Raise draw it with a freshly seeded pen if it is missing. Later requests
 * get the same MeshData instance, so callers must copy from it and not change it.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>Kinds of plants that clusters choose from.</summary>
internal enum PlantKind
{
    /// <summary>
    /// The number behind each kind enters the seed in Take, so reordering the kinds changes the
    /// shapes of the plants.
    /// </summary>
    Antlers,
    Plates,
    Cushion,
    Pipes,
    Fan,
    Ruffles,
    Anemone,
    Grass,
}

/// <summary>Raises each plant once for each colour; the reef is planted with copies.</summary>
internal sealed class PlantNursery
{
    private const int VariantsPerKind = 2;

    /// <summary>Dark and light ends of the coral colours.</summary>
    private static readonly (Vector3 Dark, Vector3 Light)[] Colors =
    [
        (Tone.Hex("a61f5f"), Tone.Hex("ff8fbb")), (Tone.Hex("c2401f"), Tone.Hex("ffb067")), (Tone.Hex("b87712"), Tone.Hex("ffe78f")),
        (Tone.Hex("157a80"), Tone.Hex("8cf0d0")), (Tone.Hex("4a2f9c"), Tone.Hex("c4a2ff")), (Tone.Hex("9c1f38"), Tone.Hex("ff8473")),
    ];

    private static readonly (Vector3 Dark, Vector3 Light)[] Weeds =
    [
        (Tone.Hex("12605f"), Tone.Hex("8fe08a")), (Tone.Hex("12605f"), Tone.Hex("5fd6b0")), (Tone.Hex("3a5a1e"), Tone.Hex("d6c24a")),
    ];

    private readonly Dictionary<(PlantKind, int, int), MeshData> plants = [];

    /// <summary>One of a plant's variants; weeds take their own greens.</summary>
    public MeshData Take(PlantKind kind, int color, Random chance)
    {
        // Drawn before the lookup, so the caller's random sequence moves on equally whether or not
        // the plant exists.
        int variant = chance.Next(VariantsPerKind);
        // Colours beyond the list wrap around: 13 gives 1 for grass and for corals alike. The
        // number must not be negative, as the remainder would be too.
        color %= kind == PlantKind.Grass ? Weeds.Length : Colors.Length;
        if (!plants.TryGetValue((kind, color, variant), out MeshData? plant))
        {
            // The seed leaves out the colour, so one variant has the same shape in all colours.
            // Fan with variant 1 gets 7 + 124 + 1 = 132.
            plant = Raise(kind, color, (variant * 7) + ((int)kind * 31) + 1);
            plants.Add((kind, color, variant), plant);
        }

        return plant;
    }

    /// <summary>
    /// Expects a colour already wrapped by Take.
    /// </summary>
    private static MeshData Raise(PlantKind kind, int color, int seed)
    {
        ShapePen pen = new(seed);
        (Vector3 dark, Vector3 light) = kind == PlantKind.Grass ? Weeds[color] : Colors[color];
        switch (kind)
        {
            case PlantKind.Antlers:
                pen.Antlers(dark, light);
                break;
            case PlantKind.Plates:
                pen.Plates(dark, light);
                break;
            case PlantKind.Cushion:
                pen.Cushion(dark, light);
                break;
            case PlantKind.Pipes:
                pen.Pipes(dark, light);
                break;
            case PlantKind.Fan:
                pen.Fan(dark, light);
                break;
            case PlantKind.Ruffles:
                pen.Ruffles(dark, light);
                break;
            case PlantKind.Anemone:
                using (pen.With(kind: SurfaceKind.Coral))
                {
                    pen.Anemone(0.55f, dark, light);
                }

                break;
            // Grass lands here, and so would a new kind without a case of its own, though in coral
            // colours.
            default:
                pen.Grass(dark, light);
                break;
        }

        return pen.Done();
    }
}
