/*
 * Builds small props from turned profiles, boxes, tubes and balls, standing on the pen's place
 * with y = 0 as their ground. Where a size is given, the pen is scaled first and the numbers after
 * that are for size 1. Colours come from the caller, the palette or a fixed list, and some vary at
 * random through the pen. Striping works on points already in the mesh, so it must follow the wood
 * and come before anything that should stay plain.
 */
using System.Numerics;

namespace ZOLT.Art;

/// <summary>Things that stand around buildings, on the pen's place.</summary>
internal static class Goods
{
    /// <summary>A barrel with staves of two tones and brass hoops.</summary>
    public static void Barrel(this ShapePen pen, float radius, float height, Vector3? color = null)
    {
        const int staves = 14;
        Vector3 wood = color ?? Tone.Hex("a8643a");
        // Remembers where the barrel's points begin, so that striping leaves earlier shapes alone.
        int first = pen.Mesh.Positions.Count;
        using (pen.With(gloss: 0.25f))
        {
            // Each pair is a radius and a height. Points 7 and 8 turn inwards below the rim as a
            // sunken lid, and are darkened.
            pen.Turned(
                [
                    new(radius * 0.8f, 0), new(radius * 0.84f, height * 0.03f), new(radius * 0.97f, height * 0.3f), new(radius, height * 0.5f),
                    new(radius * 0.97f, height * 0.7f), new(radius * 0.82f, height * 0.97f), new(radius * 0.76f, height), new(radius * 0.74f, height * 0.95f),
                    new(0, height * 0.94f),
                ],
                staves, i => i > 6 ? wood * 0.6f : wood);
        }

        // Must come before the hoops, since it recolours everything up to the end of the mesh.
        pen.StripeStaves(first, staves);
        using (pen.With(Palette.Brass, gloss: 0.7f))
        {
            foreach (float y in (ReadOnlySpan<float>)[0.17f, 0.83f])
            {
                pen.Turned(
                    [new(radius * 0.9f, height * (y - 0.045f)), new(radius * 0.965f, height * (y - 0.04f)), new(radius * 0.965f, height * (y + 0.04f)),
                        new(radius * 0.9f, height * (y + 0.045f))],
                    staves, edges: true);
            }
        }
    }

    /// <summary>Makes every other point of turned rings lighter, as if they were made of boards.</summary>
    public static void StripeStaves(this ShapePen pen, int first, int sides, float light = 1.1f, float dark = 0.82f)
    {
        for (int i = first; i < pen.Mesh.Positions.Count; i++)
        {
            // A ring has sides + 1 points, the last on top of the first. With an even number of
            // sides both get the same tone: for 14 these are points 0 and 14. An odd number would
            // show a seam.
            bool even = (i - first) % (sides + 1) % 2 == 0;
            pen.Mesh.Colors[i] = Vantor.Color32.FromVector(pen.Mesh.Colors[i].ToVector3() * (even ? light : dark));
        }
    }

    public static void Crate(this ShapePen pen, float size, Vector3? color = null)
    {
        Vector3 wood = color ?? Palette.LightWood;
        using ShapePen.Moved _ = pen.At(0, size / 2, 0, size: size);
        pen.Color = wood * 0.72f;
        pen.Box(0.92f, 0.92f, 0.92f, 0.02f, 1.1f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            // Uprights lie at z = 0.42, crosspieces at 0.44 and the diagonal at 0.46, so their
            // front faces never share a plane. Only the side towards the viewer has boards.
            Board(side * 0.42f, 0, 0.42f, 0.18f, 1.02f, 0);
            Board(0, side * 0.43f, 0.44f, 1, 0.17f, 0);
        }

        Board(0, 0, 0.46f, 1.02f, 0.13f, 42);

        void Board(float x, float y, float z, float width, float height, float turn)
        {
            pen.Color = pen.Varied(wood);
            using (pen.At(x, y, z, turnZ: turn))
            {
                pen.Box(width, height, 0.14f, 0.02f, 1.25f);
            }
        }
    }

    /// <summary>A clay jug with two handles, 1.25 high at size 1.</summary>
    public static void Urn(this ShapePen pen, float size, Vector3 color, Vector3 band)
    {
        using ShapePen.Moved _ = pen.At(Vector3.Zero, size: size);
        using ShapePen.Finished finish = pen.With(gloss: 0.5f);
        // The last two points lead inwards and down again, which makes the mouth hollow. Point 4,
        // at the shoulder, carries the band.
        pen.Turned(
            [
                new(0.22f, 0), new(0.26f, 0.05f), new(0.44f, 0.32f), new(0.5f, 0.58f), new(0.42f, 0.86f), new(0.24f, 1.04f), new(0.2f, 1.14f),
                new(0.27f, 1.22f), new(0.24f, 1.25f), new(0.12f, 1.14f),
            ],
            14, i => i == 4 ? band : color);
        pen.Color = color * 0.9f;
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            // Both ends lie in the wall: at a height of 0.76 the jug is about 0.45 wide from its
            // axis, the handle's end only 0.43.
            pen.Tube([new(side * 0.22f, 1.1f, 0), new(side * 0.46f, 1.08f, 0), new(side * 0.5f, 0.9f, 0), new(side * 0.43f, 0.76f, 0)], _ => 0.045f, 5);
        }
    }

    /// <summary>A corked bottle that glows in the colour of what it holds.</summary>
    public static void Bottle(this ShapePen pen, Vector3 color, float size = 1)
    {
        using ShapePen.Moved _ = pen.At(Vector3.Zero, size: size);
        // The glow brightens the bottle itself; no lamp is added, so nothing around it is lit.
        using (pen.With(color, gloss: 1, glow: 0.75f))
        {
            pen.Turned([new(0, 0), new(0.09f, 0.01f), new(0.12f, 0.06f), new(0.11f, 0.17f), new(0.05f, 0.22f), new(0.05f, 0.27f)], 8);
        }

        using (pen.At(0, 0.27f, 0))
        using (pen.With(Palette.LightWood))
        {
            // The neck is open at the top; the cork's radius of 0.055 against 0.05 closes it.
            pen.Ball(0.055f, 6, 4);
        }
    }

    /// <summary>Books lying on one another.</summary>
    public static void BookStack(this ShapePen pen, int count)
    {
        ReadOnlySpan<string> covers = ["2f7fb8", "d8434e", "f2b13c", "3aa677", "7b4fc0"];
        // A random start, then in order: books on one another differ in colour, and the sixth
        // repeats the first.
        int first = pen.Choose(covers.Length);
        for (int i = 0; i < count; i++)
        {
            float width = pen.Between(0.54f, 0.7f);
            using (pen.At(pen.Between(-0.05f, 0.05f), 0.08f + (i * 0.165f), 0, turnY: pen.Between(-22, 22)))
            {
                pen.Color = Tone.Hex(covers[(first + i) % covers.Length]);
                pen.Box(width, 0.155f, 0.48f, 0.025f, 1.25f);
                using (pen.At(0.02f, 0, 0.03f))
                {
                    pen.Color = Palette.Cream;
                    // Lower than the cover and moved right and forward, the pages stand out by
                    // 0.025 in front and about 0.01 at the right, and stay hidden at the left.
                    pen.Box(width * 0.97f, 0.105f, 0.47f, 0.01f, 1);
                }
            }
        }
    }
}
