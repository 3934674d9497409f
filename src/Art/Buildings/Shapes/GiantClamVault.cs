/*
 * Builds an open clam with food floating in it. The level sets how far the upper shell leans back,
 * its size and the number of foods, and from level 3 adds pennants. Base, shells, flesh and lamps
 * go into the body pen, while a food is a bobbing part of its own, built by one of the functions
 * in Foods. Nothing scales the whole, so body and parts share the same coordinates.
 */
using System.Numerics;

namespace ZOLT.Art;

/// <summary>A giant clam, half open, that keeps the giant food in its light. Higher levels open wider and hold more.</summary>
internal static class GiantClamVault
{
    /// <summary>
    /// The order decides what a level shows: level 1 has the first entry, and a higher level adds
    /// the next ones.
    /// </summary>
    private static readonly Func<float,
    AnimalSketch>[] Foods = [FoodShapes.Tuna, FoodShapes.ClownFish, FoodShapes.Lobster, FoodShapes.CowFish, FoodShapes.Octopus];

    public static void Draw(BuildingSketch sketch, int level)
    {
        ShapePen pen = sketch.Body;
        Vector3 root = Tone.Hex("2f5fa8");
        Vector3 rim = Tone.Hex("b8f0f4");
        using (pen.With(gloss: 0.15f))
        {
            pen.Turned([new(1.85f, -0.1f), new(1.85f, 0.1f), new(1.7f, 0.18f), new(0, 0.19f)], 22, _ => Palette.PaleStone);
        }

        // The lower shell lies, the upper one stands behind it.
        using (pen.At(0, 0.52f, -0.95f, turnX: 100))
        using (pen.Stretched(1.08f, 1, -1))
        {
            pen.Scallop(2.35f, 0.5f, root, rim, 9, 62);
        }

        // The lean is -8 degrees at level 1 and -24 at level 5, while the shell's size goes from
        // 2.34 to 2.5.
        using (pen.At(0, 0.55f, -0.95f, turnX: -4 - (level * 4)))
        using (pen.Stretched(1.08f, 1, 1))
        {
            pen.Scallop(2.3f + (0.04f * level), -0.5f, root, rim, 9, 62);
        }

        using (pen.At(0, 0.72f, 0.1f))
        using (pen.Stretched(1.25f, 0.35f, 0.9f))
        using (pen.With(Tone.Hex("ff9ab8"), gloss: 0.8f, glow: 0.5f))
        {
            // The three stretches flatten the ball into a cushion about 1.06 by 0.3 by 0.77 from
            // its middle.
            pen.Ball(0.85f, 18, 9);
        }

        pen.Light(new Vector3(0, 1.25f, 0.6f), Palette.PinkLight, 2, 0.8f);
        pen.Light(new Vector3(0, 1, 1.4f), Palette.WarmLight, 1.4f, 0);
        // Subtracting half of level - 1 keeps the row centred: level 3 gives x = -0.62, 0 and
        // 0.62. Odd ones sit 0.34 higher and 0.2 further back, so neighbours overlap less.
        for (int i = 0; i < level; i++)
        {
            ShapePen food = sketch.Part(
                "Food", PartMotion.Bob, new Vector3((i - ((level - 1) / 2f)) * 0.62f, 1.2f + (i % 2 * 0.34f), 0.25f + (i % 2 * -0.2f)), i * 1.3f);
            using (food.At(Vector3.Zero, turnY: i % 2 == 0 ? 62 : -62, size: 0.95f))
            {
                // The remainder starts the list again when the level is above the number of foods.
                food.Add(Foods[i % Foods.Length](0.6f).Pen.Done());
            }
        }

        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            using (pen.At(side * 1.62f, 0.1f, 0.95f))
            {
                pen.LampPost(1.35f, Palette.TealLight);
            }
        }

        if (level >= 3)
        {
            pen.Pennants(new Vector3(-1.6f, 1.35f, 1), new Vector3(1.6f, 1.35f, 1), 0.32f, 11, [rim, root, Palette.Gold], 0.2f);
        }
    }
}
