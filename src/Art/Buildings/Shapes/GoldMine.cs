/*
 * Builds a hill of boulders with a mine's mouth in front. Draw places the rocks, bares gold veins
 * by level, then moves the pen for the adit, the cart and a heap beside them; pennants follow at
 * level 2 and a hoist at level 3. Nuggets makes the gold for veins, cart, heap and bucket, and
 * works with whichever pen it is given. The bucket is a separate part so that it can swing.
 */
using System.Numerics;

namespace ZOLT.Art;

/// <summary>A hill of rock with a timbered adit that glows with gold. Higher levels lay more of it bare, and add a hoist.</summary>
internal static class GoldMine
{
    private static readonly Vector3 Rock = Tone.Hex("7d6a8c");

    /// <summary>
    /// Overlapping boulders as centre and radius. The veins, the vent and the hoist's post are
    /// placed by hand to suit them, so a change here means checking those too.
    /// </summary>
    private static readonly (float X, float Y, float Z, float Radius)[] Hill =
        [(0, 1.15f, -0.45f, 1.2f), (-1.1f, 0.62f, -0.1f, 0.8f), (1.12f, 0.6f, -0.05f, 0.75f), (-0.4f, 2, -0.65f, 0.85f), (0.6f, 1.65f, -0.45f, 0.75f)];

    /// <summary>
    /// The order matters, because Draw takes veins from the start of the list.
    /// </summary>
    private static readonly Vector3[] Veins =
        [new(-0.95f, 1.2f, 0.4f), new(0.8f, 1.85f, 0.2f), new(-0.45f, 2.45f, 0), new(1.3f, 0.85f, 0.55f), new(0.1f, 2.05f, 0.2f), new(-1.5f, 0.7f, 0.55f)];

    public static void Draw(BuildingSketch sketch, int level)
    {
        ShapePen pen = sketch.Body;
        foreach ((float x, float y, float z, float radius) in Hill)
        {
            using (pen.At(x, y, z))
            {
                pen.Boulder(radius, pen.Varied(Rock), x + y);
            }
        }

        // Two more veins per level: level 1 shows two and level 3 all six. Take stops at the end
        // of the list, so higher levels are no error.
        foreach (Vector3 vein in Veins.Take(level * 2))
        {
            using (pen.At(vein, turnX: 50))
            {
                Nuggets(pen, 0.17f);
            }
        }

        using (pen.At(0, 0, 0.92f))
        {
            DrawAdit(pen);
        }

        using (pen.At(1.05f, 0, 1.35f, turnY: -18))
        {
            DrawCart(pen);
        }

        using (pen.At(-1.2f, 0, 1.3f))
        {
            // The heap grows from 0.23 at level 1 to 0.37 at level 3.
            Nuggets(pen, 0.16f + (0.07f * level));
        }

        // The vent sits near the top of the boulder at (-0.4, 2, -0.65), which reaches 2.85.
        sketch.Vents.Add(new Vector3(-0.4f, 2.8f, -0.6f));
        if (level >= 2)
        {
            pen.Pennants(new Vector3(-1.5f, 1.5f, 0.9f), new Vector3(1.5f, 1.45f, 0.9f), -0.5f, 11, [Palette.Gold, Palette.Cream, Palette.Teal], 0.2f);
        }

        if (level >= 3)
        {
            DrawHoist(sketch);
        }
    }

    /// <summary>A heap of gold that lies on the pen's place.</summary>
    public static void Nuggets(ShapePen pen, float size)
    {
        using ShapePen.Finished _ = pen.With(gloss: 0.95f, glow: 0.3f);
        // Offsets and shares are in units of size, so the heap keeps its form at any scale and
        // rests on the pen's place. With size 0.25 the top nugget is at 0.24 and 0.28 wide.
        foreach ((float x, float y, float z, float share) in (ReadOnlySpan<(float, float, float, float)>)
            [(-0.65f, 0.4f, 0.1f, 0.65f), (0.6f, 0.35f, 0.2f, 0.6f), (0, 0.3f, 0.65f, 0.5f), (0, 0.95f, 0, 0.7f)])
        {
            using (pen.At(new Vector3(x, y, z) * size, pen.Between(0, 90), pen.Between(0, 90)))
            {
                // The shade is set anew for each nugget, while gloss and glow come from the scope
                // around the loop.
                pen.Color = pen.Varied(Tone.Hex("f59a18"), 0.08f);
                pen.Box(size * share * 1.6f, size * share * 1.4f, size * share * 1.5f, size * share * 0.35f, 1.25f);
            }
        }
    }

    private static void DrawAdit(ShapePen pen)
    {
        pen.LitArch(1.1f, 1.35f, Tone.Hex("d8701a"), Tone.Hex("fff0a0"), 1.15f);
        pen.Light(new Vector3(0, 0.7f, 0.6f), Palette.WarmLight, 2);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            // The turn changes sign with the side, so the props lean towards each other at the
            // top, as in a mine frame.
            using (pen.At(side * 0.62f, 0.7f, 0.02f, turnZ: side * 4))
            using (pen.With(Palette.Wood))
            {
                pen.Box(0.22f, 1.45f, 0.4f, 0.04f);
            }

            using (pen.At(side * 0.24f, 0.07f, 0.45f))
            using (pen.With(Palette.PaleStone, gloss: 0.8f))
            {
                pen.Box(0.06f, 0.06f, 1, 0.015f);
            }
        }

        // Four sleepers from 0.12 to 0.84 stay within the rails, which run from -0.05 to 0.95.
        for (int i = 0; i < 4; i++)
        {
            using (pen.At(0, 0.02f, 0.12f + (i * 0.24f)))
            using (pen.With(Palette.DarkWood))
            {
                pen.Box(0.72f, 0.06f, 0.11f, 0.015f);
            }
        }

        using (pen.At(0, 1.45f, 0.04f, turnZ: 2))
        using (pen.With(Palette.LightWood))
        {
            // The beam's underside is at about 1.32 and the props reach about 1.42, so they
            // overlap and no gap shows.
            pen.Box(1.75f, 0.27f, 0.46f, 0.05f);
        }

        using (pen.At(-0.86f, 1.12f, 0.3f))
        {
            pen.Lantern(0.34f, Palette.WarmLight, 1.1f);
        }
    }

    private static void DrawCart(ShapePen pen)
    {
        using (pen.At(0, 0.36f, 0))
        using (pen.With(Palette.Teal, gloss: 0.5f))
        {
            pen.Box(0.78f, 0.4f, 0.52f, 0.06f);
        }

        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            // The quarter turn stands the wheel on edge against the cart's front face at 0.26. Its
            // centre height equals its radius of 0.14, so it touches the ground.
            using (pen.At(side * 0.23f, 0.14f, 0.26f, turnX: 90))
            using (pen.With(Palette.Cable, gloss: 0.6f))
            {
                pen.Turned([new(0.14f, 0), new(0.14f, 0.06f), new(0, 0.08f)], 12, edges: true);
            }
        }

        // The gold starts below the cart's rim at 0.56, so it seems to fill the box and heap over
        // it.
        using (pen.At(0, 0.5f, 0))
        {
            Nuggets(pen, 0.25f);
        }
    }

    private static void DrawHoist(BuildingSketch sketch)
    {
        ShapePen pen = sketch.Body;
        // One point serves as the end of the beam and the pivot of the bucket, which keeps the
        // rope tied to the beam if it is moved.
        Vector3 hook = new(1.6f, 3.25f, 0);
        using (pen.At(0.8f, 2, -0.4f))
        {
            pen.Post(1.3f, 0.08f, Palette.DarkWood);
        }

        using (pen.With(Palette.Wood))
        {
            pen.Tube([new(0.4f, 3.05f, -0.55f), new(0.8f, 3.15f, -0.4f), hook], _ => 0.07f, 6);
        }

        ShapePen load = sketch.Part("Bucket", PartMotion.Swing, hook);
        using (load.With(Palette.Rope))
        {
            load.Tube([Vector3.Zero, new(0, -0.35f, 0), new(0, -0.7f, 0)], _ => 0.02f, 4);
        }

        using (load.At(0, -1.15f, 0))
        {
            load.Barrel(0.22f, 0.34f);
            using (load.At(0, 0.3f, 0))
            {
                // The gold is drawn with the part's pen, so it swings with the bucket; the body
                // pen would leave it hanging still.
                Nuggets(load, 0.16f);
            }
        }
    }
}
