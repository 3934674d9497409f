/*
 * Draws a barrel lying on its side and adds to it as the level rises. Draw picks the hoop colour,
 * sets a scale that holds for the rest of the method, and calls DrawBarrel, DrawFront and
 * DrawGoods; the crane, pennants and pearl follow at their own levels. The checks use "at least",
 * so whatever appears at one level stays at the higher ones. Positions are fixed numbers fitted to
 * the barrel's size, which is set inside DrawBarrel, so changing it there means adjusting the
 * front and the goods as well.
 */
using System.Numerics;

namespace ZOLT.Art;

/// <summary>A giant barrel that lies on its side, its round door to the viewer. Each level adds to the harbour around it.</summary>
internal static class StorageBarrel
{
    public static void Draw(BuildingSketch sketch, int level)
    {
        ShapePen pen = sketch.Body;
        // The highest level is tested first; in the reverse order, level 8 would already match the
        // test for 4 and never reach brass.
        Vector3 hoops = level >= 8 ? Palette.Brass : level >= 4 ? Palette.Teal : Tone.Hex("8f8aa8");
        using ShapePen.Moved _ = pen.At(0, 0, 0, size: 0.82f + (0.014f * level));
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            using (pen.At(side * 0.9f, 0.12f, 0))
            using (pen.With(Palette.Stone))
            {
                // The blocks serve as a cradle: their tops are at 0.29, while the barrel's
                // underside is at about 0.16 above their inner edges, so it is bedded into them.
                pen.Box(0.66f, 0.34f, 2.1f, 0.08f, 1.3f);
            }
        }

        DrawBarrel(pen, hoops);
        using (pen.At(0, 1.46f, 1))
        {
            DrawFront(pen, hoops);
        }

        pen.Light(new Vector3(0, 1.05f, 1.65f), Palette.WarmLight, 1.7f);
        DrawGoods(pen, level);
        if (level >= 5)
        {
            DrawCrane(sketch);
        }

        if (level >= 7)
        {
            pen.Pennants(
                new Vector3(-1.5f, 2.2f, 1.05f), new Vector3(1.35f, 2.35f, 1.05f), -0.28f, 11, [Palette.Gold, Palette.Rose, Palette.Teal, Palette.Cream], 0.2f);
        }

        if (level >= 10)
        {
            using (pen.At(0, 2.92f, 0.5f))
            {
                pen.Pearl(0.24f, 0.95f);
            }

            pen.Light(new Vector3(0, 2.95f, 0.7f), Palette.VioletLight, 1.2f);
        }
    }

    private static void DrawBarrel(ShapePen pen, Vector3 hoops)
    {
        const int staves = 22;
        const float r = 1.42f;
        const float h = 2.2f;
        using ShapePen.Moved _ = pen.At(0, 1.46f, -1.1f, turnX: 90);
        // Remembers where the barrel's vertices begin, so it has to be read before Turned adds
        // them. StripeStaves then gets this index and the same stave count, and runs before the
        // hoops put more vertices in the mesh.
        int first = pen.Mesh.Positions.Count;
        using (pen.With(gloss: 0.25f))
        {
            // Lying down, the profile's height runs from z -1.1 to 1.1. The last two points fold
            // back inside the mouth as a dark lip, ending at z 0.99 with radius 1.04, where the
            // round front is set.
            pen.Turned(
                [new(r * 0.82f, 0), new(r * 0.9f, h * 0.12f), new(r * 0.985f, h * 0.35f), new(r, h * 0.5f), new(r * 0.985f, h * 0.65f),
                    new(r * 0.9f, h * 0.88f), new(r * 0.84f, h), new(r * 0.74f, h * 1.005f), new(r * 0.73f, h * 0.95f)],
                staves, i => i > 6 ? Palette.DarkWood : Tone.Hex("a8643a"));
        }

        pen.StripeStaves(first, staves, 1.12f, 0.78f);
        foreach (float y in (ReadOnlySpan<float>)[0.14f, 0.36f, 0.66f, 0.88f])
        {
            // A parabola follows the belly of the staves: the full radius at y 0.5 and 0.9 of it
            // at the ends, plus 0.035 to stand clear. For y 0.14 this gives 1.38, for y 0.36 it
            // gives 1.44.
            float ring = (r * (0.9f + (0.1f * (1 - MathF.Pow(MathF.Abs(y - 0.5f) * 2, 2))))) + 0.035f;
            using (pen.With(hoops, gloss: 0.8f))
            {
                pen.Turned([new(ring - 0.05f, h * (y - 0.045f)), new(ring, h * (y - 0.04f)), new(ring, h * (y + 0.04f)), new(ring - 0.05f, h * (y + 0.045f))],
                    staves, edges: true);
            }

            for (int i = 0; i < 10; i++)
            {
                (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 10);
                // Rivets are centred on the hoop's surface, so half of each shows. The hoop colour
                // is brightened by half and capped at 1 per channel.
                using (pen.At(sin * ring, h * y, cos * ring))
                using (pen.With(Vector3.Min(hoops * 1.5f, Vector3.One), gloss: 0.8f))
                {
                    pen.Ball(0.052f, 6, 4);
                }
            }
        }
    }

    private static void DrawFront(ShapePen pen, Vector3 hoops)
    {
        for (int i = 0; i < 7; i++)
        {
            float x = (i - 3) * 0.3f;
            pen.Color = pen.Varied(Tone.Hex("8a5030"), 0.15f);
            using (pen.At(x, 0, 0))
            {
                // The plank is as tall as a circle of radius 1.04 at its x: 2.08 in the middle,
                // 1.04 at x 0.9. Max keeps the root from turning into NaN if a plank is ever
                // placed outside the circle.
                pen.Box(0.29f, 2 * MathF.Sqrt(MathF.Max(0, (1.04f * 1.04f) - (x * x))), 0.08f, 0.02f);
            }
        }

        using (pen.At(0, -0.88f, 0.08f))
        {
            pen.StoneArch(0.81f, 1.28f, 0.16f, 0.16f, hoops, 7);
            using (pen.At(0, 0, 0.02f))
            {
                pen.LitArch(0.81f, 1.28f, Tone.Hex("ff9a3a"), Tone.Hex("ffe9a8"), 1.15f);
            }
        }

        using (pen.At(0, 0.8f, 0.08f))
        {
            pen.RoundWindow(0.15f, Palette.WarmLight, reach: 0.5f);
        }
    }

    private static void DrawGoods(ShapePen pen, int level)
    {
        using (pen.At(-1.4f, 0, 0.9f))
        {
            pen.Barrel(0.3f, 0.7f);
        }

        if (level >= 2)
        {
            using (pen.At(1.2f, 0, 1.25f))
            {
                pen.Urn(0.62f, Tone.Hex("3f9fa0"), Tone.Hex("fbe3b4"));
            }
        }

        if (level >= 3)
        {
            using (pen.At(-1.05f, 0, 1.4f))
            {
                pen.Urn(0.5f, Tone.Hex("e2683f"), Tone.Hex("fbe3b4"));
            }

            using (pen.At(-1.06f, 2.36f, 1.16f))
            {
                pen.Lantern(0.38f, Palette.WarmLight, 1.2f);
            }
        }

        if (level >= 4)
        {
            using (pen.At(-1.58f, 0, 0.1f, turnY: 15))
            {
                pen.Crate(0.62f);
                // The second crate stands on the first, hence the height of 0.62. Its 25 degrees
                // add to the 15 of the scope around it.
                using (pen.At(0.04f, 0.62f, 0, turnY: 25))
                {
                    pen.Crate(0.44f, Palette.Wood);
                }
            }
        }

        if (level >= 6)
        {
            using (pen.At(1.66f, 0, 0.85f))
            {
                pen.Barrel(0.26f, 0.6f, Tone.Hex("7a4a8a"));
            }
        }
    }

    private static void DrawCrane(BuildingSketch sketch)
    {
        ShapePen pen = sketch.Body;
        using ShapePen.Moved _ = pen.At(1.42f, 0, 0.3f);
        pen.Post(3.2f, 0.085f, Palette.DarkWood);
        using (pen.With(Palette.Wood))
        {
            pen.Tube([new(-0.7f, 3.18f, 0.1f), new(0, 3.32f, 0), new(0.62f, 3.52f, 0.15f)], _ => 0.07f, 6);
        }

        Vector3 hook = new(0.58f, 3.5f, 0.15f);
        // The load is a part of its own, so the hook's position is taken through the crane's
        // offset and the level's scale first. Everything drawn with load counts from the hook,
        // about which it swings.
        ShapePen load = sketch.Part("Load", PartMotion.Swing, Vector3.Transform(hook, pen.Place));
        using (load.With(Palette.Rope))
        {
            // The rope ends at -1.35, just inside the crate, whose top is at -1.78 + 0.46 = -1.32.
            load.Tube([Vector3.Zero, new(0, -0.7f, 0), new(0, -1.35f, 0)], _ => 0.02f, 4);
        }

        using (load.At(0, -1.78f, 0, turnY: 20))
        {
            load.Crate(0.46f);
        }
    }
}
