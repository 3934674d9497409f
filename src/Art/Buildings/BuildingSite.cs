/*
 * Draws the scaffold, the celebration and the lock that BuildingCatalog wraps into looks of their
 * own. Fixed shapes go to the sketch's body; what moves, the hoist's load and the star, goes to a
 * named part whose place is its pivot and the origin of its coordinates. The x axis runs along the
 * footprint with 0 in its middle, and larger z is nearer to the viewer. Chain lays its links on
 * the surface that Heap computes for the sail, so those two have to change together.
 */
using System.Numerics;

namespace ZOLT.Art;

/// <summary>What surrounds a building while something happens to it; drawn for the width of its footprint.</summary>
internal static class BuildingSite
{
    /// <summary>A scaffold of bamboo with planks, ropes and a crate on a hoist.</summary>
    public static void Scaffold(BuildingSketch sketch, int width)
    {
        ShapePen pen = sketch.Body;
        Vector3 bamboo = Tone.Hex("d9b25a");
        // Half the scaffold's length, a little inside the footprint: 1.75 for a width of 4.
        float half = (width / 2f) - 0.25f;
        int bays = width < 6 ? 3 : 5; // odd numbers leave the door free
        for (int i = 0; i <= bays; i++)
        {
            // Three bays for a width of 4 put poles at -1.75, -0.58, 0.58 and 1.75, so none stands
            // in the middle.
            float x = -half + (2 * half * i / bays);
            foreach (float z in (ReadOnlySpan<float>)[1.65f, -0.9f])
            {
                using (pen.At(x, -0.05f, z, turnZ: pen.Between(-2, 2)))
                {
                    Pole(pen, 3.3f + pen.Between(-0.2f, 0.25f), bamboo);
                }
            }
        }

        foreach (float y in (ReadOnlySpan<float>)[1.15f, 2.35f])
        {
            using (pen.At(0, y, 1.5f))
            {
                pen.Color = pen.Varied(Palette.LightWood);
                pen.Box((half * 2) + 0.3f, 0.07f, 0.2f, 0.02f, 1.3f);
            }

            using (pen.At(0, y + 0.02f, 1.74f))
            {
                pen.Color = pen.Varied(Palette.LightWood);
                pen.Box((half * 2) + 0.1f, 0.07f, 0.2f, 0.02f, 1.3f);
            }

            using (pen.At(0, y + 0.42f, 1.66f, turnZ: 90))
            using (pen.At(0, -half, 0))
            {
                // Pole grows upward from its foot. The quarter turn lays it along x, and the shift
                // by half its length centres it.
                Pole(pen, half * 2, bamboo, 0.03f);
            }
        }

        // A ladder leans at the left, a hoist reaches out at the right.
        using (pen.At(-half + 0.35f, 0, 1.95f, turnX: -8))
        {
            foreach (float x in (ReadOnlySpan<float>)[-0.16f, 0.16f])
            {
                using (pen.At(x, 0, 0))
                {
                    Pole(pen, 2.6f, Palette.LightWood, 0.035f);
                }
            }

            // Eight rungs, from 0.28 up to 2.24, end below the tops of the 2.6 long rails.
            for (int i = 1; i < 9; i++)
            {
                using (pen.At(0, i * 0.28f, 0))
                {
                    pen.Color = Palette.LightWood;
                    pen.Box(0.36f, 0.04f, 0.05f, 0.01f);
                }
            }
        }

        using (pen.With(Palette.Wood))
        {
            pen.Tube([new(half - 0.5f, 3.15f, 1.65f), new(half + 0.1f, 3.3f, 1.7f), new(half + 0.55f, 3.42f, 1.75f)], _ => 0.06f, 6);
        }

        // The pivot lies at the tip of the beam, so the load swings from there. All that follows
        // on this pen is measured from that point.
        ShapePen load = sketch.Part("Load", PartMotion.Swing, new Vector3(half + 0.5f, 3.4f, 1.75f));
        using (load.With(Palette.Rope))
        {
            load.Tube([Vector3.Zero, new(0, -0.6f, 0), new(0, -1.25f, 0)], _ => 0.02f, 4);
        }

        using (load.At(0, -1.68f, 0, turnY: 20))
        {
            // The crate's foot hangs at -1.68, so its top at -1.24 meets the rope's end at -1.25.
            // Another size needs another height.
            load.Crate(0.44f);
        }

        using (pen.At(half - 0.2f, 2.1f, 1.85f))
        {
            pen.Lantern(0.36f, Palette.WarmLight, 1.4f);
        }
    }

    /// <summary>Pennants over the building and a star that floats above it.</summary>
    public static void Celebration(BuildingSketch sketch, int width)
    {
        ShapePen pen = sketch.Body;
        float half = (width / 2f) - 0.2f;
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            // The sign of the turn tips each post outward, away from the building.
            using (pen.At(side * half, 0, 1.6f, turnZ: -side * 4))
            {
                pen.Post(2.7f, 0.05f, Palette.LightWood);
                using (pen.At(0, 2.72f, 0))
                {
                    pen.Pearl(0.1f, 0.9f);
                }
            }
        }

        ReadOnlySpan<Vector3> colors = [Palette.Gold, Palette.Rose, Palette.Teal, Palette.Cream];
        // Tilted by 4 degrees, a post of 2.7 leans out by about 0.19 at its top, and the string of
        // pennants has to start there.
        float top = half + 0.18f;
        pen.Pennants(new Vector3(-top, 2.6f, 1.62f), new Vector3(top, 2.6f, 1.62f), 0.3f, width * 4, colors, 0.26f);
        ShapePen star = sketch.Part("Star", PartMotion.Spin, new Vector3(0, 3.9f, 0.6f));
        using (star.At(Vector3.Zero, turnX: 90))
        using (star.With(glow: 1.2f))
        {
            star.SeaStar(0.42f, Palette.Gold);
        }

        // The lamp goes to the body's pen although it belongs to the star, because BuildingModel
        // gathers lamps only from the body.
        pen.Light(new Vector3(0, 3.9f, 0.6f), Palette.WarmLight, 1.6f, 1.4f);
    }

    /// <summary>What lies where a building waits to be unlocked: its timber and crates under a sail, chained and padlocked.</summary>
    public static void Lock(BuildingSketch sketch)
    {
        ShapePen pen = sketch.Body;
        Vector3 sail = Tone.Hex("6f7fae");
        // The brightness uses the same seven waves as the folds in Heap, so ridges are light and
        // hollows dark.
        pen.Sheet(28, 10, Heap, (u, v) => sail * (0.8f + (0.25f * v) + (0.09f * MathF.Sin(u * MathF.Tau * 7))), both: true);
        foreach (float lean in (ReadOnlySpan<float>)[-0.13f, 0.13f])
        {
            // The chains run in opposite directions, from u 0.12 and from 0.38, and cross at 0.25,
            // the front of the heap, behind the padlock.
            Chain(pen, 0.25f + lean, 0.25f - lean);
        }

        using (pen.At(-1.3f, 0, 0.85f, turnY: 25))
        {
            pen.Crate(0.55f);
        }

        using (pen.At(1.35f, 0, 0.75f))
        {
            pen.Barrel(0.28f, 0.7f);
        }

        using (pen.At(0, 0.62f, 1.2f, turnX: -12))
        {
            Padlock(pen);
        }
    }

    /// <summary>A point of the sail: round the heap by u, from the sand to its top by v.</summary>
    private static Vector3 Heap(float u, float v)
    {
        (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
        // The reach falls from 1 at the sand to 0 at the top, late and steeply: halfway up it is
        // still 0.94. Max keeps rounding from putting a negative number under the root. Seven
        // whole waves make the folds meet where u returns to 0, and they fade towards the top.
        float reach = MathF.Sqrt(MathF.Max(0, 1 - (v * v * v))) * (1 + (0.07f * (1 - v) * MathF.Sin(u * MathF.Tau * 7)));
        return new Vector3(cos * reach * 1.3f, (v * 1.55f) + (0.18f * v * cos * reach), sin * reach);
    }

    private static void Chain(ShapePen pen, float from, float to)
    {
        const int links = 13;
        using ShapePen.Finished _ = pen.With(Tone.Hex("c4c8d8"), gloss: 0.7f);
        for (int i = 0; i < links; i++)
        {
            // Each link spans 1.3 steps and so overlaps its neighbours by 0.3. Even links swell in
            // the middle while odd ones stay thin, which makes them look turned against each
            // other.
            pen.Tube([At(i - 0.15f), At(i + 0.5f), At(i + 1.15f)], share => i % 2 == 0 ? 0.035f + (0.04f * MathF.Sin(share * MathF.PI)) : 0.03f, 5);
        }

        // The chain reaches "to" halfway and goes on as far again: from 0.12 to 0.38 it ends at
        // 0.64. The height share stays between about 0.04 and 0.91, so even the outermost points
        // lie on the sail. The scaling lifts the links off the cloth.
        Vector3 At(float link) => Heap(float.Lerp(from, to + (to - from), link / links), 0.05f + (0.85f * link / links)) * new Vector3(1.04f, 1, 1.06f);
    }

    private static void Padlock(ShapePen pen)
    {
        using (pen.With(Palette.Gold, gloss: 0.7f, glow: 0.25f))
        {
            pen.Box(0.72f, 0.58f, 0.24f, 0.09f, 1.3f);
        }

        using (pen.With(Tone.Hex("dfe4f0"), gloss: 0.8f))
        {
            // The shackle's legs start inside the body, so no gap shows at its top.
            pen.Tube([new(-0.22f, 0.2f, 0), new(-0.22f, 0.5f, 0), new(-0.13f, 0.66f, 0), new(0.13f, 0.66f, 0), new(0.22f, 0.5f, 0), new(0.22f, 0.2f, 0)],
                _ => 0.06f);
        }

        using (pen.With(Palette.DarkWood))
        using (pen.At(0, 0.05f, 0.11f))
        {
            pen.Ball(0.075f, 8, 5);
            pen.Tube([Vector3.Zero, new(0, -0.1f, 0), new(0, -0.2f, 0)], _ => 0.035f, 5);
        }
    }

    /// <summary>
    /// Draws upward from the current origin, so callers place the foot. The colour brightens from
    /// 0.85 at the foot to 1.05 at the top.
    /// </summary>
    private static void Pole(ShapePen pen, float length, Vector3 color, float radius = 0.05f)
    {
        using ShapePen.Finished _ = pen.With(gloss: 0.3f);
        pen.Tube([Vector3.Zero, new(0, length / 2, 0), new(0, length, 0)], _ => radius, 6, share => color * (0.85f + (0.2f * share)));
    }
}
