/*
 * Draws a stall whose centrepiece is a shark in front of a round, glowing tank. Draw lays the
 * floor and rear wall, calls DrawTank and DrawCounter, and then adds posts, awning and the big
 * roof fin. DrawTank paints the water and its brass ring on the body and passes DrawShark the pen
 * of a separate part, so the shark can bob while the tank stands still. The skin colour is shared
 * by the shark and the roof fin, so changing it alters both.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>A round tank in which a young shark waits, between a striped roof with a fin on it and a counter with eggs.</summary>
internal static class SharkStall
{
    private static readonly Vector3 Skin = Tone.Hex("4f8fd0");
    private static readonly Vector3 Belly = Tone.Hex("eaf6ff");
    private static readonly Vector3 Coral = Tone.Hex("f2603f");

    public static void Draw(BuildingSketch sketch)
    {
        ShapePen pen = sketch.Body;
        using (pen.At(0, 0.06f, -0.1f))
        using (pen.With(Palette.Stone))
        {
            pen.Box(3.2f, 0.24f, 2.1f, 0.08f, 1.3f);
        }

        using (pen.At(0, 0.16f, -0.72f))
        {
            pen.Planks(2.9f, 2.15f, 10, Tone.Hex("2f6f9a"), 0.12f);
        }

        DrawTank(sketch);
        DrawCounter(pen);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            using (pen.At(side * 1.42f, 0.16f, 0.62f))
            {
                pen.Post(2.05f, 0.08f, Palette.DarkWood);
            }
        }

        using (pen.At(0, 2.72f, -0.6f))
        {
            pen.Awning(3.2f, 1.5f, 0.5f, Coral, Palette.Cream);
        }

        using (pen.With(gloss: 0.5f))
        {
            // Both base corners lie at 2.6, below the 2.72 at which the awning is placed, so the
            // fin rises out of the cloth. Its tip at x -0.62 is almost over the left corner, which
            // gives the swept shape.
            pen.Fin(new(0.62f, 2.6f, -0.5f), new(-0.72f, 2.6f, -0.5f), new(-0.62f, 3.95f, -0.5f), 0.17f, Skin * 0.9f, Skin * 1.15f, 10, 1.5f);
        }

        using (pen.At(1.5f, 1.75f, 1.02f))
        {
            pen.Lantern(0.36f, Palette.WarmLight, 1.3f);
        }
    }

    private static void DrawTank(BuildingSketch sketch)
    {
        ShapePen pen = sketch.Body;
        // The quarter turn lays the profiles on their side: what they give as height becomes depth
        // towards the viewer.
        using (pen.At(0, 1.52f, -0.5f, turnX: 90))
        {
            using (pen.With(Tone.Hex("6fe0f0"), gloss: 1, glow: 0.75f))
            {
                pen.Turned([new(0.92f, -0.02f), new(0.86f, 0.05f), new(0, 0.07f)], 28);
            }

            using (pen.With(Palette.Brass, gloss: 0.8f))
            {
                // The ring starts at radius 0.88, inside the water's 0.92, and so hides the edge
                // of the disc.
                pen.Turned([new(0.88f, 0.02f), new(0.9f, 0.2f), new(1.04f, 0.2f), new(1.07f, 0.04f), new(1.02f, -0.05f)], 28);
            }
        }

        pen.Light(new Vector3(0, 1.5f, 0.1f), Palette.TealLight, 1.7f, 0.8f);
        // The shark is at z -0.08, in front of the water, whose surface comes no further than -0.5
        // + 0.07 = -0.43. Any closer to the tank and the disc would begin to cover it.
        DrawShark(sketch.Part("Shark", PartMotion.Bob, new Vector3(0.02f, 1.52f, -0.08f)));
    }

    /// <summary>
    /// Models the shark with its nose towards +z and its tail at -z. The turn of 74 degrees then
    /// shows it nearly side-on, nose to the right and a little towards the viewer.
    /// </summary>
    private static void DrawShark(ShapePen pen)
    {
        using ShapePen.Moved turned = pen.At(0, 0, 0, turnY: 74, size: 1.5f);
        using ShapePen.Finished wet = pen.With(gloss: 0.7f);
        // The colour goes from Belly to Skin as up rises from -0.25 to 0.05, so the pale part
        // stays underneath.
        pen.Body(0.9f, [new(0, 0.015f, 0.02f), new(0.12f, 0.075f, 0.075f), new(0.38f, 0.12f, 0.13f), new(0.72f, 0.055f, 0.06f), new(1, 0.012f, 0.018f)],
            16, 18, static (_, up, _) => Tone.Mix(Belly, Skin, Blend.Step(-0.25f, 0.05f, up)));
        pen.Fin(new(0, 0.1f, 0.1f), new(0, 0.1f, -0.1f), new(0, 0.32f, -0.12f), 0.018f, Skin, Skin * 0.8f);
        // Upper and lower tail fins start at almost the same place, but the upper one reaches 0.27
        // up and the lower only 0.15 down.
        pen.Fin(new(0, 0.01f, -0.38f), new(0, 0.01f, -0.47f), new(0, 0.27f, -0.6f), 0.015f, Skin, Skin * 0.8f);
        pen.Fin(new(0, 0, -0.38f), new(0, 0, -0.46f), new(0, -0.15f, -0.54f), 0.015f, Skin, Skin * 0.8f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            pen.Fin(new(side * 0.09f, -0.04f, 0.16f), new(side * 0.09f, -0.04f, 0.04f), new(side * 0.3f, -0.15f, -0.03f), 0.014f, Skin, Skin * 0.8f);
        }

        pen.Eyes(new Vector3(0.082f, 0.035f, 0.29f), 0.034f);
    }

    /// <summary>Eggs in nests of weed, for those who can wait.</summary>
    private static void DrawCounter(ShapePen pen)
    {
        using ShapePen.Moved _ = pen.At(0, 0.18f, 0.72f);
        pen.Planks(2.5f, 0.42f, 8, Tone.Hex("c27a42"), 0.14f);
        using (pen.At(0, 0.46f, 0.02f))
        {
            pen.Color = Palette.LightWood;
            pen.Box(2.7f, 0.1f, 0.5f, 0.04f, 1.25f);
        }

        Vector3[] shells = [Tone.Hex("ffd45a"), Tone.Hex("ff8fb0"), Tone.Hex("8fe0c0")];
        for (int i = 0; i < shells.Length; i++)
        {
            // Nests are 0.85 apart from -0.85 on. A fourth shell would land at 1.7, beyond the end
            // of the board at 1.35, so the spacing has to shrink if the list grows.
            using (pen.At(-0.85f + (i * 0.85f), 0.52f, 0.04f))
            {
                using (pen.With(Tone.Hex("3f8f5a")))
                {
                    pen.Turned([new(0.2f, 0), new(0.26f, 0.07f), new(0.18f, 0.09f), new(0, 0.05f)], 12);
                }

                // The move stands outside the stretch, so 0.17 stays as it is. The egg is 0.13 *
                // 1.28 = 0.166 from centre to end, which brings its bottom down into the hollow of
                // the nest.
                using (pen.At(0, 0.17f, 0))
                using (pen.Stretched(1, 1.28f, 1))
                using (pen.With(shells[i], gloss: 0.8f, glow: 0.15f))
                {
                    pen.Ball(0.13f, 14, 10);
                }
            }
        }
    }
}
