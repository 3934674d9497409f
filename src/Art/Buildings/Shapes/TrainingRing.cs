/*
 * Builds the model of a sparring ring: platform, roped posts, striped hoop, lit changing room and
 * loose gear. Draw puts the fixed pieces into sketch.Body and the sack into a part of its own, so
 * that it can swing alone. Place and finish are state on the pen, set by At and With for the
 * length of a using scope; nested scopes add up. Weight and Ring draw around the pen's current
 * origin, so a caller places them with At first.
 */
using System.Numerics;

namespace ZOLT.Art;

/// <summary>An open ring under a tall hoop, where sharks ram a swinging sack and swim through tyres.</summary>
internal static class TrainingRing
{
    public static void Draw(BuildingSketch sketch, Vector3 main, Vector3 second, bool isGolden)
    {
        ShapePen pen = sketch.Body;
        Vector3 metal = isGolden ? Palette.Brass : Palette.Stone;
        using (pen.With(gloss: 0.2f))
        {
            pen.Turned([new(1.8f, -0.1f), new(1.84f, 0.2f), new(1.7f, 0.3f), new(0, 0.31f)], 8, i => i < 3 ? main : second, edges: true);
        }

        // Corner posts with three ropes, open to the viewer.
        Vector3[] corners = [new(-1.35f, 0.3f, 0.85f), new(-1.35f, 0.3f, -0.95f), new(1.35f, 0.3f, -0.95f), new(1.35f, 0.3f, 0.85f)];
        foreach (Vector3 corner in corners)
        {
            using (pen.At(corner))
            {
                pen.Post(1.15f, 0.1f, main);
                using (pen.At(0, 1.22f, 0))
                using (pen.With(metal, gloss: 0.8f))
                {
                    pen.Ball(0.14f, 10, 7);
                }
            }
        }

        for (int rope = 0; rope < 3; rope++)
        {
            // Added to the corner's own 0.3, this puts the ropes at 0.7, 1.02 and 1.34, below the
            // knobs centred at 1.52.
            Vector3 up = new(0, 0.4f + (rope * 0.32f), 0);
            Vector3 color = rope == 1 ? Palette.Cream : main * 1.1f;
            using ShapePen.Finished _ = pen.With(color);
            // Links corner i to i + 1 and stops at 2, so the front stays without ropes; reordering
            // the corners would move the gap.
            for (int i = 0; i < 3; i++)
            {
                pen.Tube([corners[i] + up, ((corners[i] + corners[i + 1]) / 2) + up, corners[i + 1] + up], _ => 0.035f, 5);
            }
        }

        DrawHoop(pen, main, metal);
        // The pivot lies 0.03 under the hoop's highest centre point, 3.05, and the sack's shapes
        // are measured down from it.
        ShapePen sack = sketch.Part("Sack", PartMotion.Swing, new Vector3(0, 3.02f, 0));
        using (sack.With(metal))
        {
            sack.Tube([Vector3.Zero, new(0, -0.3f, 0), new(0, -0.62f, 0)], _ => 0.025f, 4);
        }

        // The sack is 1.15 tall, so its top comes to -0.6 and takes in the last 0.02 of the cord,
        // leaving no gap.
        using (sack.At(0, -1.75f, 0))
        using (sack.With(gloss: 0.5f))
        {
            sack.Turned([new(0, 0), new(0.26f, 0.05f), new(0.34f, 0.3f), new(0.32f, 0.85f), new(0.2f, 1.1f), new(0, 1.15f)], 14,
                i => i == 3 ? Palette.Cream : Tone.Hex("e03a4a"));
        }

        // The changing room behind gives the light.
        using (pen.At(0, 0.3f, -0.95f))
        {
            pen.Planks(1.7f, 1.25f, 7, Tone.Hex("7a5a8a"), 0.12f);
            using (pen.At(0, 0, 0.1f))
            {
                pen.LitArch(0.9f, 1.05f, Tone.Hex("ff8f3a"), Tone.Hex("fff0b0"));
            }
        }

        pen.Light(new Vector3(0, 1.1f, 0.2f), Palette.WarmLight, 1.8f, 0.8f);
        using (pen.At(-1.25f, 0.05f, 1.6f))
        {
            Weight(pen, metal);
        }

        using (pen.At(1.28f, 0.2f, 1.5f, turnX: -74, turnY: -20))
        using (pen.With(Tone.Hex("3a3550"), gloss: 0.3f))
        {
            Ring(pen, 0.3f, 0.12f);
        }
    }

    private static void DrawHoop(ShapePen pen, Vector3 color, Vector3 metal)
    {
        // Seventeen points make sixteen equal steps over half a turn: i = 0 is the left foot, 8
        // the top, 16 the right foot.
        Vector3[] arch = [.. Enumerable.Range(0, 17).Select(i =>
        {
            (float sin, float cos) = MathF.SinCos(MathF.PI * i / 16);
            return new Vector3(-cos * 1.62f, 0.1f + (sin * 2.95f), 0);
        })];
        // With 15.9 a share of 1 still falls into band 15; a full 16 would begin another band at
        // the very end.
        pen.Tube(arch, _ => 0.13f, 9, share => (int)(share * 15.9f) % 2 == 0 ? color : Palette.Cream);
        using (pen.At(0, 3.3f, 0.12f, turnX: 90))
        using (pen.With(metal, gloss: 0.8f))
        {
            pen.Turned([new(0.36f, -0.04f), new(0.38f, 0.03f), new(0.3f, 0.08f), new(0, 0.1f)], 16);
            using (pen.At(0, 0.08f, 0))
            {
                pen.SeaStar(0.26f, Palette.Gold);
            }
        }
    }

    public static void Weight(ShapePen pen, Vector3 metal)
    {
        using ShapePen.Finished _ = pen.With(metal, gloss: 0.7f);
        pen.Tube([new(-0.36f, 0.2f, 0), new(0, 0.2f, 0), new(0.36f, 0.2f, 0)], _ => 0.04f, 7);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            using (pen.At(side * 0.36f, 0.2f, 0))
            {
                pen.Ball(0.19f, 12, 8);
            }
        }
    }

    public static void Ring(ShapePen pen, float radius, float thickness)
    {
        // Point 16 comes a whole turn after point 0 and lands on it, which closes the tube into an
        // upright loop.
        Vector3[] ring = [
            .. Enumerable.Range(0, 17).Select(i => new Vector3(MathF.Sin(i * MathF.Tau / 16) * radius, MathF.Cos(i * MathF.Tau / 16) * radius, 0))];
        pen.Tube(ring, _ => thickness, 8);
    }
}
