/*
 * Builds the model of a domed hall, nearly all of it through the one pen of sketch.Body. Draw lays
 * the platform and striped wall, then calls DrawShell for the plated dome and DrawHead for the
 * head and flippers, adds the lit gate, and runs DrawSide once for each side with -1 and 1. The
 * helpers share the hall's coordinates, with the gate towards positive z, so a change of the
 * wall's radius or the shell's height has to be carried into the numbers of the others.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>The clan's hall: a giant green carapace on stone legs, a round gate under it, shields and flags of the members.</summary>
internal static class TurtleHall
{
    private static readonly Vector3 Plate = Tone.Hex("3f9a62");
    private static readonly Vector3 PalePlate = Tone.Hex("b9dc74");
    private static readonly Vector3 Seam = Tone.Hex("1d5a4a");

    public static void Draw(BuildingSketch sketch)
    {
        ShapePen pen = sketch.Body;
        using (pen.With(gloss: 0.15f))
        {
            pen.Turned([new(1.85f, -0.1f), new(1.85f, 0.14f), new(1.72f, 0.2f), new(0, 0.21f)], 22, _ => Palette.PaleStone);
            // Taken right before the wall is drawn, so that StripeStaves starts at the wall's
            // first vertex and leaves the platform alone. Its count of 20 repeats the wall's 20
            // sides.
            int first = pen.Mesh.Positions.Count;
            pen.Glow = 0.3f;
            pen.Turned([new(1.4f, 0.14f), new(1.42f, 0.7f), new(1.36f, 1.34f)], 20, _ => Tone.Hex("e0b070"));
            pen.StripeStaves(first, 20, 1.06f, 0.86f);
        }

        DrawShell(pen);
        DrawHead(pen);
        using (pen.At(0, 0.19f, 1.36f))
        {
            pen.StoneArch(0.95f, 1.25f, 0.2f, 0.42f, Palette.Bone, 9);
            using (pen.At(0, 0, 0.08f))
            {
                pen.LitArch(0.95f, 1.25f, Tone.Hex("ff8f3a"), Tone.Hex("fff0b0"));
            }
        }

        pen.Light(new Vector3(0, 0.95f, 2), Palette.WarmLight, 1.7f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            DrawSide(sketch, side);
        }

        using (pen.At(0, 0.2f, 1.62f))
        {
            pen.Steps(2, 1.25f, 0.1f, 0.2f, Palette.PaleStone);
        }

        // The dome's top is at 1.22 + 0.05 + 1.42 * 1.05, about 2.76, so the vent sits just
        // beneath it.
        sketch.Vents.Add(new Vector3(0, 2.7f, 0));
    }

    /// <summary>Six-sided plates with dark seams, a pale rim, and a brow over the gate.</summary>
    private static void DrawShell(ShapePen pen)
    {
        using ShapePen.Moved _ = pen.At(0, 1.22f, 0);
        using ShapePen.Finished finish = pen.With(gloss: 0.55f);
        // Shape and colour both ask Seams at the same (u, v), which keeps the dark lines in the
        // grooves. Here u runs once round the dome and v from its edge up to the top.
        pen.Sheet(42, 13, (u, v) => Dome(u, v, Seams(u, v).Height), (u, v) =>
        {
            (float height, float shade) = Seams(u, v);
            Vector3 color = Tone.Mix(Plate, PalePlate, (0.75f * v) + (shade * 0.3f));
            // The colour fades in from the groove's height of -0.02 to 0.05; below v 0.08 the rim
            // keeps its own flat colour.
            return v < 0.08f ? Tone.Hex("f2e3a2") : Tone.Mix(Seam, color, Blend.Step(-0.02f, 0.05f, height));
        });
        // Reaches from radius 1.3 to 1.86 and so covers the dome's lower edge, which lies at 1.78
        // + 0.05 = 1.83.
        pen.Turned([new(1.3f, 0.02f), new(1.72f, -0.05f), new(1.86f, 0.03f), new(1.8f, 0.13f)], 28, i => Tone.Hex(i < 2 ? "a9884e" : "f2e3a2"));

        static Vector3 Dome(float u, float v, float height)
        {
            (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
            (float up, float flat) = MathF.SinCos(v * MathF.PI / 2);
            // Height pushes a point outwards here and stretches the dome upwards below, so plates
            // stand out on the flanks as well as near the top.
            float radius = 1.78f + height;
            return new Vector3(sin * flat * radius, (up * 1.42f * (1 + height)) + 0.05f, cos * flat * radius);
        }

        static (float Height, float Shade) Seams(float u, float v)
        {
            // Rim and pole get one height for every u. At the pole all columns meet in one point,
            // and differing heights would tear it open.
            if (v is < 0.08f or > 0.98f)
            {
                return (0.05f, 0);
            }

            // Rings of plates: seven below, five above, one on top.
            int plates = v < 0.45f ? 9 : v < 0.78f ? 6 : 1;
            float from = v < 0.45f ? 0.08f : v < 0.78f ? 0.45f : 0.78f;
            // The cap's band ends at 1.22, beyond the dome, so v = 1 is only its middle: (1 -
            // 0.78) / 0.44 = 0.5. That gives it a groove at its foot and none at the pole.
            float to = v < 0.45f ? 0.45f : v < 0.78f ? 0.78f : 1.22f;
            // Half a plate of offset sets the six plates against the nine below, like bricks.
            float across = plates == 1 ? 0.5f : (u * plates) + (plates == 6 ? 0.5f : 0);
            across -= MathF.Floor(across);
            float up = (v - from) / (to - from);
            // Distance to the nearest side of the plate: 0 in a groove, at most 0.5. For u = 0.5
            // and v = 0.265, across and up are both 0.5, so edge is min(0.6, 0.5) = 0.5, the
            // middle of a plate.
            float edge = MathF.Min(MathF.Min(across, 1 - across) * 1.2f, MathF.Min(up, 1 - up));
            return (plates == 1 ? 0.09f * Blend.Step(0, 0.25f, up) : 0.09f * Blend.Step(0.02f, 0.26f, edge) - 0.02f, Blend.Step(0, 0.5f, edge));
        }
    }

    /// <summary>It looks out over the gate, and its flippers lie to both sides.</summary>
    private static void DrawHead(ShapePen pen)
    {
        Vector3 skin = Tone.Hex("a9cf6a");
        Vector3 spots = Tone.Hex("4f8a4a");
        using ShapePen.Finished _ = pen.With(gloss: 0.5f);
        using (pen.At(0, 1.74f, 1.72f, turnX: 8))
        {
            pen.Body(1.15f, [new(0, 0.08f, 0.09f, -0.04f), new(0.09f, 0.24f, 0.22f), new(0.32f, 0.36f, 0.32f, 0.02f), new(0.62f, 0.27f, 0.25f),
                new(1, 0.28f, 0.25f, -0.03f)], 18, 14,
                (along, up, side) => up < -0.3f
                    ? skin * 1.15f
                    : Tone.Mix(skin, spots, 0.8f * Blend.Step(0.08f, 0.2f, SolidNoise.Soft(new Vector3(along * 7, up * 3, side * 3)))));
            pen.Eyes(new Vector3(0.3f, 0.09f, 0.27f), 0.1f);
        }

        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            pen.Fin(new(side * 1.15f, 0.55f, 1), new(side * 1.5f, 0.45f, 0.45f), new(side * 1.95f, 0.12f, 1.45f), 0.1f, skin, spots, 7);
        }
    }

    private static void DrawSide(BuildingSketch sketch, int side)
    {
        ShapePen pen = sketch.Body;
        // The turn has to come before the step outwards: it swings the shield 43 degrees round the
        // hall to about x 0.98, z 1.05. The other way round it would stay in front of the gate and
        // merely face aside.
        using (pen.At(Vector3.Zero, turnY: side * 43))
        using (pen.At(0, 0.78f, 1.44f))
        {
            // A round shield with a wave on it.
            using (pen.At(Vector3.Zero, turnX: 90))
            using (pen.With(gloss: 0.7f))
            {
                pen.Turned([new(0.36f, -0.03f), new(0.38f, 0.03f), new(0.3f, 0.07f), new(0.27f, 0.05f), new(0, 0.12f)], 16,
                    i => i < 3 ? Palette.Brass : side < 0 ? Tone.Hex("d8434e") : Tone.Hex("2f7fb8"));
                using (pen.At(0, 0.1f, 0))
                {
                    pen.SeaStar(0.18f, Palette.Gold);
                }
            }
        }

        using (pen.At(side * 1.72f, 0, 0.35f))
        {
            pen.Post(3.1f, 0.07f, Palette.DarkWood);
            using (pen.At(0, 3.15f, 0))
            using (pen.With(Palette.Brass, gloss: 0.8f))
            {
                pen.Ball(0.1f, 8, 6);
            }

            using (pen.At(side * 0.02f, 2.96f, 0.1f))
            {
                pen.Banner(0.58f, 1.15f, Tone.Hex("2f8f7a"), Palette.Gold);
            }

            using (pen.At(0, 1.2f, 0.2f))
            {
                pen.Lantern(0.36f, Palette.WarmLight, 1.3f);
            }
        }
    }
}
