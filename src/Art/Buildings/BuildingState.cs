/*
 * Draws the scaffold and the festive trimmings that stand around a building, scaled by the width
 * of its footprint in cells. Each method turns that width into half, the distance from the middle
 * to the outer poles, and places nearly everything relative to it. What stands still goes into the
 * sketch's body, while the crate and the star become parts with a motion of their own. The class
 * holds no state: the sketch collects the result, and each placement or finish ends with its using
 * scope.
 */
using System.Numerics;

namespace ZOLT.Art;

/// <summary>What surrounds a building while something happens to it; drawn for the width of its footprint.</summary>
internal static class BuildingState
{
    /// <summary>A scaffold of bamboo with planks, ropes and a crate on a hoist.</summary>
    public static void Scaffold(BuildingSketch sketch, int width)
    {
        ShapePen pen = sketch.Body;
        Vector3 bamboo = Tone.Hex("d9b25a");
        float half = (width / 2f) - 0.25f;
        int bays = width < 6 ? 3 : 5; // odd numbers leave the door free
        // One pole more than bays, in a front and a back row. Width 4 gives half = 1.75 and three
        // bays, so poles stand at x = -1.75, -0.58, 0.58 and 1.75, with none at 0.
        for (int i = 0; i <= bays; i++)
        {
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

            // The second plank lies 0.24 further forward but is only 0.2 deep, which leaves a gap
            // of 0.04 between the boards.
            using (pen.At(0, y + 0.02f, 1.74f))
            {
                pen.Color = pen.Varied(Palette.LightWood);
                pen.Box((half * 2) + 0.1f, 0.07f, 0.2f, 0.02f, 1.3f);
            }

            // A pole grows upwards from its origin, so the outer placement lays it on its side and
            // the inner one shifts it back by half its length to centre it.
            using (pen.At(0, y + 0.42f, 1.66f, turnZ: 90))
            using (pen.At(0, -half, 0))
            {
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

        // The part's place is the pivot of the swing, so it sits at the tip of the beam and the
        // load is drawn downwards from zero. Drawn around its own middle, the rope would slide off
        // the beam.
        ShapePen load = sketch.Part("Load", PartMotion.Swing, new Vector3(half + 0.5f, 3.4f, 1.75f));
        using (load.With(Palette.Rope))
        {
            load.Tube([Vector3.Zero, new(0, -0.6f, 0), new(0, -1.25f, 0)], _ => 0.02f, 4);
        }

        using (load.At(0, -1.68f, 0, turnY: 20))
        {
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
        // The posts lean outwards by 4 degrees, which moves them by 2.6 × sin 4° ≈ 0.18 at the
        // height of the line. Change the lean and this number together.
        float top = half + 0.18f;
        pen.Pennants(new Vector3(-top, 2.6f, 1.62f), new Vector3(top, 2.6f, 1.62f), 0.3f, width * 4, colors, 0.26f);
        ShapePen star = sketch.Part("Star", PartMotion.Spin, new Vector3(0, 3.9f, 0.6f));
        // The quarter turn is drawn into the mesh because MovingPart overwrites the part's angles
        // each frame and would lose a tilt set there.
        using (star.At(Vector3.Zero, turnX: 90))
        using (star.With(glow: 1.2f))
        {
            star.SeaStar(0.42f, Palette.Gold);
        }

        pen.Light(new Vector3(0, 3.9f, 0.6f), Palette.WarmLight, 1.6f, 1.4f);
    }

    private static void Pole(ShapePen pen, float length, Vector3 color, float radius = 0.05f)
    {
        using ShapePen.Finished _ = pen.With(gloss: 0.3f);
        pen.Tube([Vector3.Zero, new(0, length / 2, 0), new(0, length, 0)], _ => radius, 6, share => color * (0.85f + (0.2f * share)));
    }
}
