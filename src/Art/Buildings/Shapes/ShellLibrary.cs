/*
 * Draws a round library around the vertical axis, with +z as its front. Three turned profiles give
 * the base, drum and cornice, and overlap slightly in height so that no gap shows. Pilasters and
 * windows are set round the drum by turning first and moving outward second. Door, steps, books
 * and lamps are placed by plain coordinates, and the shell sits on top. Only the two pearl lamps
 * are separate parts, since they bob above their stands.
 */
using System.Numerics;

namespace ZOLT.Art;

/// <summary>A violet drum with pale pilasters under a great spiral shell with a lamp for its heart.</summary>
internal static class ShellLibrary
{
    public static void Draw(BuildingSketch sketch)
    {
        ShapePen pen = sketch.Body;
        using (pen.With(gloss: 0.15f))
        {
            pen.Turned([new(1.62f, -0.1f), new(1.64f, 0.12f), new(1.55f, 0.18f), new(0, 0.19f)], 20, _ => Palette.PaleStone);
            pen.Turned([new(1.36f, 0.14f), new(1.32f, 1.5f), new(1.36f, 1.66f)], 20, i => Tone.Hex(i == 0 ? "5a5aa6" : "7a72c0"));
            pen.Turned([new(1.36f, 1.6f), new(1.6f, 1.68f), new(1.62f, 1.85f), new(1.44f, 1.93f), new(0, 2)], 20, i => Tone.Hex(i < 3 ? "d9a25c" : "b8743f"));
            // Eight pilasters at 26.5, 53, 79.5 and 106 degrees to either side. Zero is skipped to
            // leave room for the door, and the back of the drum stays bare.
            for (int i = -4; i <= 4; i++)
            {
                if (i != 0)
                {
                    // The turn must be the outer scope: the inner move of 1.36 then follows the
                    // turned direction and lands on the drum. The other way round, the pilaster
                    // would only spin in place at the front.
                    using (pen.At(Vector3.Zero, turnY: i * 26.5f))
                    using (pen.At(0, 0.88f, 1.36f))
                    using (pen.With(Palette.Cream * 0.94f))
                    {
                        // Centred at 0.88, the box reaches from 0.17 to 1.59, just filling the
                        // wall between base and cornice.
                        pen.Box(0.18f, 1.42f, 0.15f, 0.04f, 1.25f);
                    }
                }
            }
        }

        using (pen.At(0, 0.17f, 1.3f))
        {
            pen.StoneArch(0.76f, 1.28f, 0.19f, 0.32f, Tone.Hex("f1d9b0"));
            using (pen.At(0, 0, 0.1f))
            {
                pen.LitArch(0.76f, 1.28f, Tone.Hex("ff9a48"), Tone.Hex("fff0b8"));
            }
        }

        pen.Light(new Vector3(0, 0.95f, 1.95f), Palette.WarmLight, 1.5f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            // An angle of 40 degrees falls midway between the pilasters at 26.5 and 53.
            using (pen.At(Vector3.Zero, turnY: side * 40))
            using (pen.At(0, 0.97f, 1.37f))
            {
                pen.RoundWindow(0.21f, Palette.WarmLight, cross: true, reach: 0.8f);
            }

            using (pen.At(side * 1.28f, 1.93f, 0.5f))
            {
                pen.Turned([new(0.15f, 0), new(0.1f, 0.08f), new(0.09f, 0.36f), new(0.15f, 0.44f), new(0, 0.46f)], 8, _ => Palette.Cream);
            }

            // The stand ends at 1.93 + 0.46 = 2.39 and the pearl's underside is at 2.54 - 0.16 =
            // 2.38, so the two touch at rest.
            sketch.Part("Pearl lamp", PartMotion.Bob, new Vector3(side * 1.28f, 2.54f, 0.5f), side).Pearl(0.16f, 0.95f);
            pen.Light(new Vector3(side * 1.28f, 2.54f, 0.7f), Palette.VioletLight, 1);
        }

        using (pen.At(0, 3.08f, 0.1f, turnZ: -78))
        {
            pen.SpiralShell(1.48f, 3, Tone.Hex("fff0d2"), Tone.Hex("cf5f3c"), Tone.Hex("ffd9e6"));
        }

        using (pen.At(0, 3.08f, 0.48f))
        {
            pen.RoundWindow(0.19f, Palette.WarmLight, glow: 1.35f);
        }

        foreach ((float x, int books) in (ReadOnlySpan<(float, int)>)[(-1.2f, 4), (1.18f, 3)])
        {
            using (pen.At(x, 0.02f, 1.5f))
            {
                pen.BookStack(books);
            }
        }

        // The lantern shares x and z with the stack of three books; if that count changes, this
        // height has to follow.
        using (pen.At(1.18f, 0.72f, 1.5f))
        {
            pen.Lantern(0.34f, Palette.VioletLight, 1.2f);
        }

        using (pen.At(0, 0.18f, 1.5f))
        {
            pen.Steps(2, 1.1f, 0.09f, 0.22f, Palette.PaleStone);
        }
    }
}
