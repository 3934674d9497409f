/*
 * Draws corals and weeds procedurally as extensions of ShapePen, which collects the points and
 * supplies the random numbers. PlantNursery calls most of them to make its meshes, and the party's
 * ground draws TallWeed directly. Each method sets its surface finish for its own scope and then
 * builds from tubes, turned profiles, sheets or single points. Random values come from the pen in
 * the order of the calls, so adding or moving a call to Between changes what is drawn after it.
 * Blades and leaves also set the pen's Sway before each row of points.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>Corals and weeds, each about one cell high, growing upwards from the pen's place.</summary>
internal static class PlantShapes
{
    /// <summary>A bush of forked fingers.</summary>
    public static void Antlers(this ShapePen pen, Vector3 dark, Vector3 light)
    {
        using ShapePen.Finished _ = pen.With(gloss: 0.25f, kind: SurfaceKind.Coral);
        Branch(Vector3.Zero, Vector3.UnitY, 0.62f, 0.105f, 0, 0);

        // Depths 0, 1 and 2 give 1 + 4 + 8 = 13 tubes. Each is drawn before its twigs, and the
        // last generation has none.
        void Branch(Vector3 root, Vector3 direction, float length, float radius, int depth, float shade)
        {
            // Grow bends direction in place, so the second half carries on from the first half's
            // bend and the twigs start from the final direction.
            Vector3 middle = Grow(root, ref direction, length / 2);
            Vector3 tip = Grow(middle, ref direction, length / 2);
            // Twigs begin at nine tenths of the shade where their parent ended, so the ranges
            // overlap: 0 to 0.34, 0.31 to 0.65, 0.58 to 0.92. The tips stay just short of the full
            // light colour.
            float end = shade + 0.34f;
            pen.Tube(
                [root, middle, tip], share => radius * (1 - (0.38f * share)), depth > 1 ? 3 : 5, share => Tone.Mix(dark, light, float.Lerp(shade, end, share)));
            if (depth == 2)
            {
                return;
            }

            int twigs = depth == 0 ? 4 : 2;
            for (int i = 0; i < twigs; i++)
            {
                (float sin, float cos) = MathF.SinCos((i * MathF.Tau / twigs) + pen.Between(0, 1.5f));
                Vector3 aside = Vector3.Normalize((direction * 0.75f) + (new Vector3(sin, 0.25f, cos) * 0.85f));
                // Even twigs leave from the middle and odd ones from the tip. The factor 0.66 is
                // close to the 0.62 to which the parent has thinned at its tip.
                Branch(i % 2 == 0 ? middle : tip, aside, length * 0.68f, radius * 0.66f, depth + 1, end * 0.9f);
            }
        }

        Vector3 Grow(Vector3 from, ref Vector3 direction, float length)
        {
            // The constant 0.18 upwards makes each step turn a little towards the light, whatever
            // the random part does.
            direction = Vector3.Normalize(direction + new Vector3(pen.Between(-0.25f, 0.25f), 0.18f, pen.Between(-0.25f, 0.25f)));
            return from + (direction * length);
        }
    }

    /// <summary>Round plates on one stem.</summary>
    public static void Plates(this ShapePen pen, Vector3 dark, Vector3 light)
    {
        using ShapePen.Finished _ = pen.With(gloss: 0.2f, kind: SurfaceKind.Coral);
        pen.Tube([new(0, -0.15f, -0.1f), new(0.1f, 0.3f, -0.12f), new(-0.1f, 0.62f, -0.16f)], share => 0.15f * (1 - (0.4f * share)), 6, _ => dark * 0.6f);
        foreach ((Vector3 place, float r) in (ReadOnlySpan<(Vector3, float)>)
            [(new(0, 0.12f, 0.02f), 0.66f), (new(0.34f, 0.36f, -0.1f), 0.46f), (new(-0.22f, 0.6f, -0.16f), 0.36f)])
        {
            float phase = pen.Between(0, 6);
            using ShapePen.Moved moved = pen.At(place, turnX: 9);
            // The profile goes out along the underside, over the rim and back to the middle on
            // top; the colours follow it by index, with the brightest at the rim. The waves go 5
            // and 9 times around, whole numbers, so the edge meets itself after a full turn.
            pen.Turned(
                [new(0.1f, -0.05f), new(r * 0.7f, 0.035f), new(r * 0.98f, 0.085f), new(r * 1.02f, 0.125f), new(r * 0.93f, 0.15f), new(r * 0.5f, 0.1f),
                    new(0, 0.07f)],
                13,
                i => i switch { < 2 => dark * 0.55f, 2 => dark, 3 => light * 1.12f, 4 => light, _ => Tone.Mix(dark, light, 0.35f) },
                (angle, _) => 1 + (0.07f * MathF.Sin((angle * 5) + phase)) + (0.03f * MathF.Sin(angle * 9)));
        }
    }

    /// <summary>A ridged cushion.</summary>
    public static void Cushion(this ShapePen pen, Vector3 dark, Vector3 light)
    {
        using ShapePen.Finished _ = pen.With(gloss: 0.25f, kind: SurfaceKind.RidgedCoral);
        // Moves the noise to another place, so that each seed gets its own ridges.
        Vector3 pattern = new(pen.Between(0, 40));
        pen.Sheet(15, 7, (u, v) =>
        {
            Vector3 out1 = Outwards(u, v);
            // The ridges move the surface by at most 5.5 percent. They depend on the direction and
            // not on u, so the sheet's two ends meet without a seam.
            return out1 * new Vector3(1.15f, 0.92f, 1.15f) * (0.5f * (1 + (0.055f * Ridge(out1))));
        }, (u, v) => Tone.Mix(dark, light, 0.22f + (0.45f * Blend.Step(-0.4f, 0.7f, Ridge(Outwards(u, v))))));

        float Ridge(Vector3 out1) => MathF.Sin((9 * SolidNoise.Soft((out1 * 2.2f) + pattern)) + (out1.X * 7));

        static Vector3 Outwards(float u, float v)
        {
            (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
            (float flat, float up) = MathF.SinCos(MathF.PI * 0.56f * (1 - v));
            // At v = 1 this is the top; at v = 0 the angle is about 101 degrees, a little past the
            // widest place, so the lower edge lies just below the ground.
            return new Vector3(sin * flat, up, cos * flat);
        }
    }

    /// <summary>A bundle of open pipes.</summary>
    public static void Pipes(this ShapePen pen, Vector3 dark, Vector3 light)
    {
        using ShapePen.Finished _ = pen.With(gloss: 0.3f, kind: SurfaceKind.Coral);
        for (int i = 0; i < 4; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * 2.4f);
            // The first pipe stands in the middle and the others at 0.26, 0.30 and 0.34 from it.
            // Steps of 2.4 radians, about 137 degrees, keep them from lining up. Each leans
            // outwards by 14 degrees, and the middle one leans forwards.
            float aside = i == 0 ? 0 : 0.22f + (0.04f * i);
            float h = pen.Between(0.55f, 1.05f) * (i == 0 ? 1.15f : 0.85f);
            float w = pen.Between(0.1f, 0.15f);
            using ShapePen.Moved moved = pen.At(sin * aside, 0, cos * aside, turnX: cos * 14, turnZ: -sin * 14);
            // The profile climbs the outside, crosses the lip at index 4 and goes down inside to a
            // floor at 0.65 of the height. The dark colour from index 5 on makes the pipe look
            // hollow.
            pen.Turned(
                [new(w * 0.7f, -0.1f), new(w * 0.85f, h * 0.4f), new(w * 1.1f, h * 0.85f), new(w * 1.25f, h), new(w * 1.05f, h * 1.03f),
                    new(w * 0.7f, h * 0.92f), new(0, h * 0.65f)],
                8, k => k < 4 ? Tone.Mix(dark, light, k / 3f) : k == 4 ? light * 1.15f : dark * 0.35f);
        }
    }

    /// <summary>A flat lattice of fine twigs, best seen from the front.</summary>
    public static void Fan(this ShapePen pen, Vector3 dark, Vector3 light)
    {
        using ShapePen.Finished _ = pen.With(gloss: 0.15f, kind: SurfaceKind.Coral);
        Twig(Vector3.Zero, 0, 0.26f, 0.05f, 0);

        void Twig(Vector3 root, float angle, float length, float radius, int depth)
        {
            // Depths 0 to 3 give at most 1 + 3 + 6 + 12 = 22 twigs. From the starting length of
            // 0.26 the shortest is about 0.09, so here it is the depth that ends the recursion.
            if (depth > 3 || length < 0.07f)
            {
                return;
            }

            // The angle is measured from upright within the plane of the fan; only the small
            // random z gives it depth.
            Vector3 tip = root + new Vector3(MathF.Sin(angle) * length, MathF.Cos(angle) * length, pen.Between(-0.02f, 0.02f));
            Vector3 middle = ((root + tip) / 2) + new Vector3(pen.Between(-0.02f, 0.02f), 0, 0);
            pen.Tube([root, middle, tip], share => radius * (1 - (0.3f * share)), 3, share => Tone.Mix(dark, light, (depth + share) / 4.5f),
                _ => 0.03f * tip.Y * tip.Y);
            int twigs = depth == 0 ? 3 : 2;
            for (int i = 0; i < twigs; i++)
            {
                // Three twigs turn by -0.62, 0 and 0.62, two by -0.34 and 0.36, before the random
                // part.
                float aside = twigs == 3 ? (i - 1) * 0.62f : (i * 0.7f) - 0.34f;
                Twig(tip, angle + aside + pen.Between(-0.1f, 0.1f), length * pen.Between(0.7f, 0.86f), radius * 0.7f, depth + 1);
            }
        }
    }

    /// <summary>Wavy leaves around a heart.</summary>
    public static void Ruffles(this ShapePen pen, Vector3 dark, Vector3 light)
    {
        using ShapePen.Finished _ = pen.With(gloss: 0.2f, kind: SurfaceKind.Coral);
        for (int i = 0; i < 3; i++)
        {
            using ShapePen.Moved moved = pen.At(Vector3.Zero, turnY: (i * 120) + pen.Between(-17, 17));
            float phase = i;
            pen.Sheet(9, 2, (u, v) =>
            {
                float aside = ((u * 2) - 1) * 1.25f;
                float reach = 0.14f + (0.46f * v);
                // Multiplied by v, so the leaf is smooth at the root and waves most at its edge.
                // The phase differs from leaf to leaf, so the three do not repeat one another.
                float wave = 0.07f * MathF.Sin((u * 22) + phase) * v;
                return new Vector3(
                    MathF.Sin(aside) * reach, (v * 0.62f * (1 - (0.25f * MathF.Abs((u * 2) - 1)))) + (wave * 0.4f),
                    (MathF.Cos(aside) * reach * 0.6f) + wave - 0.15f);
            }, (_, v) => Tone.Mix(Tone.Mix(dark, light, 0.25f), light, v), both: true);
        }
    }

    /// <summary>A tuft of blades.</summary>
    public static void Grass(this ShapePen pen, Vector3 dark, Vector3 light, int blades = 6)
    {
        using ShapePen.Finished _ = pen.With(gloss: 0.1f);
        for (int i = 0; i < blades; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * 2.4f);
            // The roots wind outwards in a spiral, from 0.05 to 0.175 with six blades.
            Vector3 root = new Vector3(sin, 0, cos) * (0.05f + (0.025f * i));
            Blade(root, pen.Between(0.6f, 1.1f), 0.055f * pen.Between(0.8f, 1.3f), pen.Between(0, 3), pen.Between(-0.25f, 0.25f));
        }

        void Blade(Vector3 root, float height, float width, float twist, float lean)
        {
            const int parts = 4;
            // The blade is drawn twice with opposite normals, so that both faces are lit from
            // their own side.
            foreach (int side in (ReadOnlySpan<int>)[1, -1])
            {
                int first = pen.Mesh.Positions.Count;
                for (int i = 0; i <= parts; i++)
                {
                    float up = i / (float)parts;
                    // The sine is 0.59 at the root, widest below the middle and zero at the top,
                    // where 0.02 keeps the tip from closing to a single point.
                    float half = width * (i == parts ? 0.02f : MathF.Sin(MathF.PI * ((up * 0.8f) + 0.2f)));
                    (float sin, float cos) = MathF.SinCos(twist + up);
                    Vector3 middle = root + new Vector3((lean * up * up * height) + (0.05f * MathF.Sin((up * 5) + twist)), height * up, 0);
                    Vector3 aside = new Vector3(cos, 0, sin) * half;
                    // The twist can take the cosine below zero within one blade. Flipping the sign
                    // there keeps the normals of one pass on the same side, +z for the first and
                    // -z for the second.
                    Vector3 normal = new Vector3(-sin, 0, cos) * (cos < 0 ? -side : side);
                    // Zero at the root, so the blade stays fixed to the ground, and growing with
                    // the square of the height. It must be set before the row's points.
                    pen.Sway = 0.16f * up * up * height;
                    Vector3 color = Tone.Mix(dark, light, up);
                    pen.Point(middle - aside, normal + new Vector3(0, 0.45f, 0), color);
                    pen.Point(middle + aside, normal + new Vector3(0, 0.45f, 0), color * 1.1f);
                }

                // Counts gaps and not points: two points across make 1, and five rows make 4.
                pen.JoinRows(first, 1, parts);
            }
        }
    }

    /// <summary>One tall stem with leaves to both sides.</summary>
    public static void TallWeed(this ShapePen pen, Vector3 dark, Vector3 light, float height, bool isNear = false)
    {
        using ShapePen.Finished _ = pen.With(gloss: 0.15f);
        float phase = pen.Between(0, 6);
        Span<Vector3> stem = stackalloc Vector3[9];
        for (int i = 0; i < stem.Length; i++)
        {
            stem[i] = Stem(i / 8f);
        }

        pen.Tube(stem, share => 0.045f * (1 - (0.6f * share)), 3, share => Tone.Mix(dark, light, share * 0.6f), Bend);
        // Leaves follow the height: 5 cells give 17 and 9 give 30. Below about 0.3 there are none,
        // and the loop with its division is skipped.
        int leaves = (int)(height * 3.4f);
        for (int i = 1; i <= leaves; i++)
        {
            float up = i / (float)leaves;
            // Leaves get shorter and narrower towards the top. Each takes the stem's bend at its
            // root, so that it moves along with the stem.
            Leaf(Stem(up), i % 2 == 0 ? 1 : -1, pen.Between(0.55f, 0.85f) * (1.1f - (0.5f * up)), 0.13f * (1.15f - (0.4f * up)), Bend(up));
        }

        Vector3 Stem(float up) =>
            new(0.07f * MathF.Sin((up * 4) + phase) * up * height, height * up, 0.15f * MathF.Sin((up * 3) + phase));

        float Bend(float up) => 0.1f * up * up * height;

        void Leaf(Vector3 root, int side, float length, float width, float bend)
        {
            // The near form takes 48 points for a leaf where the plain one takes 16.
            if (isNear)
            {
                RoundLeaf(root, side, length, width * 1.15f, bend);
                return;
            }

            const int parts = 3;
            foreach (int front in (ReadOnlySpan<int>)[1, -1])
            {
                int first = pen.Mesh.Positions.Count;
                for (int i = 0; i <= parts; i++)
                {
                    float along = i / (float)parts;
                    // The sine's range stops short of both zeros, so the leaf keeps some width at
                    // the stem and at the tip.
                    float half = width * MathF.Sin(MathF.PI * ((along * 0.86f) + 0.1f));
                    // Rises to about 0.14 of the length halfway out and comes back to the root's
                    // height at the tip.
                    Vector3 middle = root + new Vector3(side * length * along, length * 0.55f * (along - (along * along)), 0.1f * along);
                    Vector3 normal = new(-side * 0.2f, 0.45f, front);
                    pen.Sway = bend * (1 + (0.5f * along));
                    pen.Point(middle + new Vector3(0, half, 0), normal, Tone.Mix(dark, light, 0.35f + (0.65f * along)) * 1.08f);
                    pen.Point(middle - new Vector3(0, half, 0), normal, Tone.Mix(dark, light, 0.2f + (0.6f * along)) * 0.85f);
                }

                pen.JoinRows(first, 1, parts);
            }
        }

        // A pointed leaf with a bright rib, whose halves fall to both sides and whose tip hangs.
        void RoundLeaf(Vector3 root, int side, float length, float width, float bend)
        {
            const int parts = 7;
            foreach (int front in (ReadOnlySpan<int>)[1, -1])
            {
                int first = pen.Mesh.Positions.Count;
                for (int i = 0; i <= parts; i++)
                {
                    float along = i / (float)parts;
                    // Widest at about 0.4 of the length. Rounding can leave the sine at the tip
                    // slightly below zero, and a fractional power of that would be NaN, hence the
                    // Max.
                    float half = width * MathF.Pow(MathF.Max(0, MathF.Sin(MathF.PI * MathF.Pow(along, 0.75f))), 0.8f);
                    // Highest at about 0.4 of the length; at the tip it is -0.2, so the tip hangs
                    // below the root.
                    float arch = (0.75f * along) - (0.95f * along * along);
                    Vector3 middle = root + new Vector3(side * length * along, length * arch, 0.14f * MathF.Sin(along * 3));
                    Vector3 tone = Tone.Mix(dark, light, 0.2f + (0.8f * along));
                    pen.Sway = bend * (1 + (0.5f * along));
                    pen.Point(middle + new Vector3(0, half, -0.3f * half), new Vector3(-side * 0.2f, 1.1f, front), tone * 1.12f);
                    pen.Point(middle, new Vector3(-side * 0.2f, 0.35f, front), tone * 1.3f);
                    pen.Point(middle - new Vector3(0, half, 0.3f * half), new Vector3(-side * 0.2f, -0.4f, front), tone * 0.72f);
                }

                pen.JoinRows(first, 2, parts);
            }
        }
    }
}
