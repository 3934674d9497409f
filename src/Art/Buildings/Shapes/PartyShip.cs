/*
 * Draws a party ship from formulas and simple shapes. Draw sets one offset and tilt for the whole
 * ship, then calls the hull, cabin and sail in turn and hangs lights and flags between them. Hull
 * is the single source of the ship's form: planking, rails, deck and portholes sample it, so a
 * change there moves them together. The stern planks, cabin, mast and strings use fixed numbers
 * and must be matched to it by hand. The mirror ball is a separate spinning part, so its position
 * is converted from ship space first.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>A red and brown hull with lit portholes; its sail is a striped tent under a mirror ball.</summary>
internal static class PartyShip
{
    /// <summary>
    /// Hull runs from minus this value at the stern to 1.06 times it at the bow; the stern planks
    /// stand at the same minus value.
    /// </summary>
    private const float HalfLength = 2.75f;

    private static readonly Vector3[] Flags = [Palette.Gold, Palette.Rose, Palette.Teal, Palette.Cream];
    private static readonly Vector3[] Bulbs = [Palette.WarmLight, Palette.PinkLight, Palette.TealLight, Palette.VioletLight];

    public static void Draw(BuildingSketch sketch)
    {
        ShapePen pen = sketch.Body;
        using ShapePen.Moved _ = pen.At(-0.35f, 0.62f, 0, turnZ: 3.5f);
        DrawHull(pen);
        DrawCabin(pen);
        DrawSail(pen);
        // The mast, 3.5 long and tilted by -5 degrees from (0.29, 0.67), ends near (0.60, 4.16).
        // The strings start a little below that and the ball sits over it, so a new mast length or
        // tilt means changing these points too.
        Vector3 top = new(0.62f, 3.82f, 0.1f);
        pen.LightString(top, new Vector3(3.15f, 2.12f, 0), 0.38f, 9, Bulbs);
        pen.LightString(top, new Vector3(-2.6f, 2.05f, 0.62f), 0.42f, 10, Bulbs);
        // The two rows share the point (0.2, 1.26, 1.1), so they read as one line that bends there
        // along the +z side.
        pen.Pennants(new Vector3(-2.7f, 1.36f, 0.84f), new Vector3(0.2f, 1.26f, 1.1f), 0.24f, 9, Flags);
        pen.Pennants(new Vector3(0.2f, 1.26f, 1.1f), new Vector3(2.6f, 1.7f, 0.56f), 0.24f, 8, Flags);
        using (pen.With(Palette.Wood))
        {
            pen.Tube([new(2.8f, 1.42f, 0), new(3.4f, 1.83f, 0), new(3.95f, 2.24f, 0)], share => 0.1f * (1 - (0.5f * share)), 6);
        }

        using (pen.At(3.86f, 1.92f, 0))
        {
            pen.Lantern(0.36f, Palette.WarmLight, 1.3f);
        }

        pen.Light(new Vector3(0.3f, 1.7f, 1.1f), Palette.WarmLight * 0.8f, 1.9f, 0);
        // A part is placed in sketch space, outside the pen's scope, so the ship's offset and tilt
        // are applied by hand here.
        Vector3 ball = Vector3.Transform(new Vector3(0.62f, 4.22f, 0), pen.Place);
        MirrorBall(sketch.Part("Mirror ball", PartMotion.Spin, ball), 0.27f);
        pen.Light(new Vector3(0.62f, 4.22f, 0), new Vector3(1, 0.9f, 1.4f), 2.1f, 1.3f);
        sketch.Vents.Add(new Vector3(-2.3f, 2.3f, 0.3f));
    }

    /// <summary>
    /// Gives a point on the skin: u runs from stern to bow, v from keel to rim, and side (1 or -1)
    /// mirrors z.
    /// </summary>
    private static Vector3 Hull(float u, float v, int side)
    {
        float x = float.Lerp(-HalfLength, HalfLength * 1.06f, u);
        // Full breadth holds up to u 0.42 and falls to zero at u 1, where both sides meet in the
        // stem; the stern starts at 0.8 of it. The clamps keep the bases of the fractional powers
        // from going negative, which would give NaN.
        float width = 0.96f * MathF.Pow(Math.Clamp(1 - MathF.Pow(Math.Clamp((u - 0.42f) / 0.58f, 0, 1), 2.4f), 0, 1), 0.6f) * float.Lerp(
            0.8f, 1, Blend.Step(0, 0.3f, u));
        // Rim height over 0.63: zero at mid-length, 0.46 + 0.5 = 0.96 at the bow and 0.46 + 0.2 =
        // 0.66 at the stern. The 0.2 ends abruptly at u 0.2, as a step.
        float sheer = (0.46f * MathF.Pow((u * 2) - 1, 2)) + (u > 0.75f ? 0.5f * MathF.Pow((u - 0.75f) / 0.25f, 2) : 0) + (u < 0.2f ? 0.2f : 0);
        float keel = -0.76f + (0.42f * MathF.Pow(Math.Clamp((u - 0.6f) / 0.4f, 0, 1), 2));
        // The sine swells the side outward from the keel, and the last factor draws it in again to
        // 0.88 of the breadth at the rim.
        float belly = MathF.Pow(MathF.Sin(MathF.PI / 2 * Math.Clamp((v * 0.9f) + 0.12f, 0, 1)), 0.75f) * (1 - (0.12f * v * v));
        return new Vector3(x + (0.3f * v * Blend.Step(0.7f, 1, u)), float.Lerp(keel, 0.63f + sheer, v), side * width * belly);
    }

    private static void DrawHull(ShapePen pen)
    {
        foreach (int side in (ReadOnlySpan<int>)[1, -1])
        {
            // Mirroring z turns the sheet's winding round, hence the back flag for side -1.
            pen.Sheet(26, 9, (u, v) => Hull(u, v, side), (u, v) =>
            {
                // Nine strakes, of which 6 to 8 are red. The extra 0.01 guards against rounding: v
                // = 6/9 gives 6.007 and lands in strake 6, not 5.
                int strake = (int)(v * 9.01f);
                Vector3 color = Tone.Hex(strake is 6 or 7 or 8 ? "d8434e" : strake % 2 == 0 ? "a5673c" : "84502f");
                return color * (1 + (0.12f * MathF.Sin((u * 47) + (strake * 3))));
            }, back: side < 0);
            Rail(1, 0.07f, Palette.Brass * 0.95f, new Vector3(0, 0.03f, 0));
            Rail(0.52f, 0.045f, Palette.DarkWood, new Vector3(0, 0, side * 0.02f));

            void Rail(float height, float radius, Vector3 color, Vector3 offset)
            {
                // Dividing by 24 makes the 25 samples reach u 1 exactly, so the rail runs the full
                // length of the hull.
                Vector3[] points = [.. Enumerable.Range(0, 25).Select(i => Hull(i / 24f, height, side) + offset)];
                using ShapePen.Finished _ = pen.With(color);
                pen.Tube(points, _ => radius, 5);
            }
        }

        // The hull sheets leave the stern open; six upright planks close it, from about 1.52 tall
        // in the middle to 1.18 at the edges.
        for (int i = 0; i < 6; i++)
        {
            pen.Color = pen.Varied(Tone.Hex("9a5f38"));
            using (pen.At(-HalfLength, 0.36f, (i - 2.5f) * 0.25f, turnY: -90))
            {
                pen.Box(0.24f, 1.6f - (MathF.Abs(i - 2.5f) * 0.17f), 0.08f, 0.02f);
            }
        }

        // The deck spans the hull at v 0.8 from one side to its mirror image, so its edge follows
        // the skin without numbers of its own.
        pen.Sheet(20, 2, (u, v) =>
        {
            Vector3 rim = Hull(u, 0.8f, 1);
            return rim with { Z = float.Lerp(rim.Z, -rim.Z, v) };
        }, (u, _) => ((int)(u * 30) % 2 == 0 ? Palette.LightWood : Palette.Wood) * 1.05f);
        for (int i = 0; i < 5; i++)
        {
            using (pen.At(Hull(0.17f + (i * 0.145f), 0.36f, 1)))
            {
                pen.RoundWindow(0.145f, Palette.WarmLight, glow: 1.35f, reach: 0.85f);
            }
        }
    }

    private static void DrawCabin(ShapePen pen)
    {
        using ShapePen.Moved _ = pen.At(-1.96f, 1.13f, 0);
        pen.Color = Tone.Hex("2f7f8c");
        pen.Box(1.25f, 0.92f, 1.25f, 0.06f);
        foreach (float x in (ReadOnlySpan<float>)[-0.32f, 0.32f])
        {
            using (pen.At(x, 0.02f, 0.65f))
            {
                pen.RoundWindow(0.17f, Palette.WarmLight, cross: true, reach: 0.8f);
            }
        }

        using (pen.At(0, 0.52f, 0))
        {
            pen.Color = Tone.Hex("d8434e");
            pen.Box(1.46f, 0.12f, 1.5f, 0.05f, 1.3f);
            pen.Turned([new(0.68f, 0.04f), new(0.58f, 0.22f), new(0.35f, 0.38f), new(0, 0.43f)], 10, i => Tone.Hex(i % 2 == 0 ? "f2b13c" : "ffe09a"));
        }

        using (pen.At(0, 1, 0))
        {
            pen.Pearl(0.11f, 0.6f);
        }
    }

    private static void DrawSail(ShapePen pen)
    {
        using ShapePen.Moved _ = pen.At(0.29f, 0.67f, 0, turnZ: -5);
        pen.Post(3.5f, 0.09f, Palette.DarkWood);
        using (pen.At(0, 2.95f, 0))
        using (pen.With(gloss: 0.3f))
        {
            pen.Turned([new(0.1f, -0.13f), new(0.34f, -0.04f), new(0.39f, 0.23f), new(0.34f, 0.25f), new(0.3f, 0.02f), new(0, 0)], 10,
                i => i % 2 == 0 ? Palette.Wood : Palette.LightWood);
        }

        Vector3[] stripes = [Palette.Gold, Palette.Rose, Palette.Gold, Tone.Hex("46c2b4")];
        for (int i = 0; i < 8; i++)
        {
            float left = i / 8f;
            // The colour function captures i itself, which the whole loop shares, so it needs to
            // be called before the loop moves on; left is a fresh variable in each pass.
            pen.Sheet(2, 8, (u, v) =>
            {
                float down = 1 - v;
                float aside = ((left + (u / 8)) * 2) - 1;
                float width = float.Lerp(0.42f, 1.45f, MathF.Pow(down, 0.8f));
                // The cloth hangs from 2.78 down to 0.83 with its corners 0.2 higher. It bellies
                // forward by 0.53 at half height in the middle and by 0.4 of that at the sides,
                // and not at all along its top and bottom edges.
                return new Vector3(
                    (aside * width) + 0.1f, 2.78f - (1.95f * down) + (0.2f * aside * aside),
                    0.2f + (0.53f * MathF.Sin(MathF.PI * down) * (1 - (aside * aside * 0.6f))) + (0.1f * down));
            }, (_, v) => stripes[i % 4] * (1.05f - (0.1f * v)), both: true);
        }
    }

    public static void MirrorBall(ShapePen pen, float radius, int sides = 14, int rings = 9)
    {
        using ShapePen.Finished _ = pen.With(gloss: 1);
        for (int ring = 0; ring < rings; ring++)
        {
            for (int side = 0; side < sides; side++)
            {
                // One random number sets both glow and tint of a tile, so the bright tiles are
                // also the pinkest.
                float sparkle = pen.Between(0, 1);
                pen.Glow = sparkle > 0.72f ? 1.2f : 0.15f;
                Vector3 color = Tone.Mix(Tone.Hex("bfefff"), Tone.Hex("ffd1f0"), sparkle);
                // The four corners share the normal of the tile's centre, which makes the tile
                // look flat instead of blending into a smooth ball.
                Vector3 normal = On(side + 0.5f, ring + 0.5f);
                pen.Quad(Corner(side, ring), Corner(side + 1, ring), Corner(side + 1, ring + 1), Corner(side, ring + 1));

                int Corner(int i, int j) => pen.Point(On(i, j) * radius, normal, color);
            }
        }

        // Unit vector for a grid position; half steps give tile centres. Ring 0 is the bottom pole
        // and ring = rings the top, where tiles narrow to triangles. Side = sides falls back on
        // side 0 and closes the ball.
        Vector3 On(float side, float ring)
        {
            (float sin, float cos) = MathF.SinCos(side * MathF.Tau / sides);
            (float flat, float up) = MathF.SinCos(ring * MathF.PI / rings);
            return new Vector3(sin * flat, -up, cos * flat);
        }
    }
}
