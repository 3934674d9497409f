/*
 * Builds stone and wooden parts by adding points and triangles to the mesh of the given ShapePen.
 * StoneArch, Steps and Planks set boxes with pen.At, LitArch and ArchBand add points themselves
 * and join them by index, and Post and Boulder hand functions to Tube and Sheet. The arches share
 * one layout: a half circle of radius width / 2 on legs of height - width / 2, so height must
 * exceed half the width. Varied and Between draw from the pen's seeded random numbers, so another
 * number or order of draws changes what the same pen draws later.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>What walls are made of: stones, arches, steps, planks, posts.</summary>
internal static class Masonry
{
    /// <summary>An arch of single stones around an opening that stands on the pen's place.</summary>
    /// <param name="thickness">Of the frame, seen from the front.</param>
    public static void StoneArch(this ShapePen pen, float width, float height, float thickness, float depth, Vector3 color, int stones = 9)
    {
        float radius = width / 2;
        float legs = height - radius;
        // Centres lie half a thickness outside the opening, so an ordinary stone only touches its
        // edge.
        float middle = radius + (thickness / 2);
        using ShapePen.Finished _ = pen.With(gloss: 0.15f);
        for (int i = 0; i < stones; i++)
        {
            // The half step aims at a stone's middle: with 9 stones the angles are 10, 30 ... 170
            // degrees, from left to right. Stone 4 gets 90 degrees and so turnZ 0, upright at the
            // top.
            float angle = MathF.PI * (i + 0.5f) / stones;
            bool keystone = i == stones / 2;
            pen.Color = pen.Varied(color);
            using (pen.At(-MathF.Cos(angle) * middle, legs + (MathF.Sin(angle) * middle), 0, turnZ: 90 - float.RadiansToDegrees(angle)))
            {
                // The width is the stone's share of the half circle, less 3% for a joint. The
                // keystone grows around its centre, so it sticks out both above and below the
                // ring.
                pen.Box(middle * MathF.PI / stones * 0.97f, thickness * (keystone ? 1.35f : 1), depth * (keystone ? 1.2f : 1));
            }
        }

        // Rows are at least 0.34 high unless only one fits: legs of 2 give 5 rows of 0.4.
        int rows = Math.Max(1, (int)(legs / 0.34f));
        for (int i = 0; i < rows; i++)
        {
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            {
                pen.Color = pen.Varied(color);
                using (pen.At(side * middle, legs * (i + 0.5f) / rows, 0))
                {
                    // Odd rows are 16% wider and 8% deeper, which makes the sides look toothed.
                    pen.Box(thickness * (1 + (i % 2 * 0.16f)), legs / rows * 0.96f, depth * (1 + (i % 2 * 0.08f)));
                }
            }
        }
    }

    /// <summary>A lit room behind an arch: brightest in its lower middle.</summary>
    public static void LitArch(this ShapePen pen, float width, float height, Vector3 edge, Vector3 heart, float glow = 1.1f)
    {
        const int parts = 12;
        float radius = width / 2;
        float legs = height - radius;
        using ShapePen.Finished _ = pen.With(gloss: 0, glow: glow);
        // Added before the rim, so that the rim's indices from first to last have no gap. It takes
        // the full glow; the rim gets three quarters.
        int middle = pen.Point(new Vector3(0, legs * 0.6f, 0), Vector3.UnitZ, heart);
        pen.Glow = glow * 0.75f;
        int first = pen.Point(new Vector3(-radius, 0, 0), Vector3.UnitZ, edge);
        for (int i = 0; i <= parts; i++)
        {
            (float sin, float cos) = MathF.SinCos(MathF.PI * i / parts);
            pen.Point(new Vector3(-cos * radius, legs + (sin * radius), 0), Vector3.UnitZ, edge);
        }

        int last = pen.Point(new Vector3(radius, 0, 0), Vector3.UnitZ, edge);
        // A fan around the middle; the last triangle returns to the first foot and closes the
        // floor line.
        for (int i = first; i <= last; i++)
        {
            pen.Triangle(middle, i, i == last ? first : i + 1);
        }
    }

    /// <summary>A flat, faintly glowing band around an arch: several behind one another make a deep gate.</summary>
    public static void ArchBand(this ShapePen pen, float width, float height, float thickness, Vector3 color, float glow)
    {
        const int parts = 14;
        float radius = width / 2;
        float legs = height - radius;
        using ShapePen.Finished _ = pen.With(gloss: 0, glow: glow);
        int first = pen.Mesh.Positions.Count;
        // One extra pair of points at either end makes the feet. Clamping gives them the angle of
        // the arc's ends, so they lie straight below those.
        for (int i = -1; i <= parts + 1; i++)
        {
            (float sin, float cos) = MathF.SinCos(MathF.PI * Math.Clamp(i, 0, parts) / parts);
            bool foot = i is < 0 or > parts;
            pen.Point(new Vector3(-cos * radius, foot ? 0 : legs + (sin * radius), 0), Vector3.UnitZ, color * 0.7f);
            // The band grows inwards from the opening's edge, so thickness must stay below half
            // the width.
            pen.Point(new Vector3(-cos * (radius - thickness), foot ? 0 : legs + (sin * (radius - thickness)), 0), Vector3.UnitZ, color * 1.25f);
        }

        // The loop added parts + 3 pairs, which have parts + 2 gaps between them; one column means
        // two points in a row.
        pen.JoinRows(first, 1, parts + 2);
    }

    /// <summary>Steps that lead down towards the viewer; the highest one begins at the pen's place.</summary>
    public static void Steps(this ShapePen pen, int count, float width, float rise, float run, Vector3 color)
    {
        for (int i = 0; i < count; i++)
        {
            // No With surrounds this, so the pen keeps the last step's shade afterwards.
            pen.Color = pen.Varied(color);
            using (pen.At(0, -rise * (i + 0.5f), run * (i + 0.5f)))
            {
                // The depth of 1.4 runs lets neighbours overlap: step 0 reaches from -0.2 to 1.2
                // runs, step 1 from 0.8 to 2.2.
                pen.Box(width * (1 + (0.08f * i)), rise * 0.98f, run * 1.4f);
            }
        }
    }

    /// <summary>A wall of upright planks that stands on the pen's place.</summary>
    public static void Planks(this ShapePen pen, float width, float height, int count, Vector3 color, float depth = 0.08f)
    {
        for (int i = 0; i < count; i++)
        {
            pen.Color = pen.Varied(color, 0.16f);
            // Planks are centred in equal shares: width 2 and count 4 give -0.75, -0.25, 0.25 and
            // 0.75. Small random shifts and turns keep the row uneven.
            using (pen.At((-width / 2) + (width * (i + 0.5f) / count), (height / 2) + pen.Between(-0.03f, 0.03f), 0, turnZ: pen.Between(-1.2f, 1.2f)))
            {
                pen.Box(width / count * 0.95f, height * pen.Between(0.98f, 1.03f), depth * pen.Between(1, 1.4f), 0.02f, 1.25f);
            }
        }
    }

    /// <summary>
    /// The tube thins from 1.15 to 0.85 of the radius and brightens upwards, and its middle point
    /// stands 2% of the height aside, so the post is slightly bent.
    /// </summary>
    public static void Post(this ShapePen pen, float height, float radius, Vector3 color)
    {
        using ShapePen.Finished _ = pen.With(color, gloss: 0.2f);
        pen.Tube([Vector3.Zero, new(0.02f * height, height / 2, 0), new(0, height, 0)],
            share => radius * (1.15f - (0.3f * share)), 7, share => color * (0.75f + (0.35f * share)));
    }

    /// <summary>An uneven stone around the pen's place.</summary>
    public static void Boulder(this ShapePen pen, float radius, Vector3 color, float shape = 0)
    {
        using ShapePen.Finished _ = pen.With(gloss: 0.1f);
        // Moves the place where the noise is read, so another shape value gives another stone of
        // the same size.
        Vector3 offset = new(shape * 3.1f);
        // Noise is read by direction and not by (u, v), so the sheet's left and right edges meet
        // and its poles stay single points.
        pen.Sheet(9, 6, (u, v) => Direction(u, v) * (radius * (1 + (0.45f * SolidNoise.Soft((Direction(u, v) * 1.3f) + offset)))),
            (u, v) => Tone.Mix(color * 0.7f, color * 1.2f, Blend.Step(-0.4f, 0.8f, Direction(u, v).Y)));

        // Leads u once around from the front over the right, and v from the lowest point (0) to
        // the highest (1). Sheet takes its normals from this order; reversing one of them would
        // turn them inwards.
        static Vector3 Direction(float u, float v)
        {
            (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
            (float up, float flat) = MathF.SinCos((v - 0.5f) * MathF.PI);
            return new Vector3(sin * flat, up, cos * flat);
        }
    }
}
