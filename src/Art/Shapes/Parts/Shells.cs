/*
 * Turns formulas for place and colour into meshes on the given ShapePen. It draws no random
 * numbers, so equal arguments on an equally set pen give equal shapes. Scallop and SpireShell pass
 * functions of (u, v) to Sheet, Pearl uses Ball, SeaStar and Anemone lay Tubes, and SpiralShell
 * adds its own rings and joins them. Sheet and Ball follow pen.Detail, while tubes and the
 * spiral's rings keep their counts. Finishes set by With end with the method or block that set
 * them.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>Shells, pearls, stars and soft animals that decorate buildings.</summary>
internal static class Shells
{
    /// <summary>
    /// Ball gets no colour function, so its points take the pen colour that With sets here.
    /// </summary>
    public static void Pearl(this ShapePen pen, float radius, float glow = 0)
    {
        using ShapePen.Finished _ = pen.With(Tone.Hex("e9dcff"), gloss: 1, glow: glow * 0.62f);
        pen.Ball(radius, 10, 7);
    }

    /// <summary>An upright fan shell with its hinge at the pen's place.</summary>
    /// <param name="dome">How far its middle bulges towards the viewer.</param>
    /// <param name="spread">Degrees to each side.</param>
    /// <param name="detail">More for shells that are seen close up.</param>
    public static void Scallop(this ShapePen pen, float radius, float dome, Vector3 root, Vector3 rim, int ribs = 9, float spread = 80, int detail = 1)
    {
        using ShapePen.Finished _ = pen.With(gloss: 0.45f);
        // Four columns for a rib catch its crest, both slopes and its valley; fewer would flatten
        // the ribs.
        pen.Sheet(ribs * 4 * detail, 8 * detail, (u, v) => Surface(u, v, 0), (u, v) =>
        {
            Vector3 color = Tone.Mix(root, rim, Blend.Step(0.25f, 1, v)) * (0.72f + (0.4f * Rib(u)));
            // 19 radians are about three waves from hinge to rim, which gives three pale bands.
            return Tone.Mix(color, rim * 1.15f, 0.25f * Blend.Step(0.35f, 0.5f, MathF.Sin(v * 19)));
        });
        // The back is a coarser sheet of its own with turned normals, set 0.04 behind at the hinge
        // and 0.09 at the rim, so the two do not coincide.
        pen.Sheet(
            ribs * 2 * detail, 4 * detail, (u, v) => Surface(u, v, 0.04f + (0.05f * v)),
            (u, v) => Tone.Mix(root * 0.6f, rim, v * v) * (0.68f + (0.32f * Rib(u))), back: true);
        // The stretch acts before the move, so it flattens the hinge knob around its own centre
        // and leaves its place alone.
        using (pen.At(0, 0.02f, dome * 0.35f))
        using (pen.Stretched(1, 0.6f, 0.7f))
        using (pen.With(root * 1.05f))
        {
            pen.Ball(radius * 0.14f, 10, 6);
        }

        // From 0 in a valley to 1 on a crest. Both side edges of the fan are crests.
        float Rib(float u) => (MathF.Cos(u * MathF.Tau * ribs) * 0.5f) + 0.5f;

        Vector3 Surface(float u, float v, float behind)
        {
            float aside = (u * 2) - 1;
            (float sin, float cos) = MathF.SinCos(aside * float.DegreesToRadians(spread));
            // Zero at v = 0, which gathers the columns at the hinge. Crests reach 5% further at
            // the rim and make it wavy; the outermost sides are 10% shorter.
            float length = radius * v * (1 + (0.05f * Rib(u) * v)) * (1 - (0.1f * MathF.Pow(MathF.Abs(aside), 3)));
            float bulge = dome * MathF.Sin(MathF.PI * MathF.Min(1, (v * 0.62f) + 0.12f)) * (1 - (0.35f * aside * aside));
            // The power of v lets the ribs rise from nothing at the hinge.
            return new Vector3(sin * length, cos * length, bulge + (0.055f * radius * Rib(u) * MathF.Pow(v, 0.7f)) - behind);
        }
    }

    /// <summary>A flat spiral shell around the pen's place, seen from its side; its mouth is where the spiral ends.</summary>
    public static void SpiralShell(this ShapePen pen, float radius, float turns, Vector3 light, Vector3 dark, Vector3 mouth)
    {
        const int partsPerTurn = 30;
        const int sides = 10;
        // By this rate a turn further in has exp(-0.108 * 2π), about 0.51, of the size.
        const float growth = 0.108f;
        int last = (int)(turns * partsPerTurn);
        float end = turns * MathF.Tau;
        using ShapePen.Finished _ = pen.With(gloss: 0.5f);
        int first = pen.Mesh.Positions.Count;

        // Each ring comes twice, so that stripes end sharply.
        for (int ring = 0; ring < last * 2; ring++)
        {
            // Gives 0, 1, 1, 2, 2 ... last: inner parts come twice, the two ends once. Rings 2p
            // and 2p + 1 bound segment p.
            int part = (ring + 1) / 2;
            float angle = end * part / last;
            // Measured back from the end, so the mouth has the full radius however many turns
            // there are.
            float reach = radius * MathF.Exp(growth * (angle - end));
            (float sin, float cos) = MathF.SinCos(end - angle);
            Vector3 outwards = new(cos, sin, 0);
            // Goes by segment and not by part, so twin rings can differ in colour. Three dark and
            // three light segments make five stripes in a turn.
            bool striped = ring / 2 % 6 < 3;
            float rib = part % 3 == 0 && part > last / 4 ? 0.95f : 1.04f;
            for (int j = 0; j <= sides; j++)
            {
                (float side, float far) = MathF.SinCos(j * MathF.Tau / sides);
                Vector3 color = Tone.Mix(light, dark, striped ? Blend.Step(-0.75f, -0.1f, far) : 0) * (part % 3 == 0 ? 0.8f : 1.05f);
                color = Tone.Mix(color * 0.38f, color, Blend.Step(-1, -0.25f, far)) * float.Lerp(0.55f, 1, Blend.Step(1, 0.55f, far));
                color = Tone.Mix(color, mouth, Blend.Step(0.97f, 1, part / (float)last));
                // The tube's centre runs at 0.755 of the reach. At rib 1.04 it covers 0.49 to
                // 1.02, and the next turn inwards ends at 0.51 * 1.02 = 0.52, so the turns
                // overlap.
                Vector3 place = (outwards * (reach * 0.755f)) + (((outwards * far) + (Vector3.UnitZ * side * 1.35f)) * (reach * 0.255f * rib));
                // The section is stretched towards the viewer, so its normal leans less that way.
                // Point brings it to length 1.
                pen.Point(place, (outwards * far) + (Vector3.UnitZ * side * 0.85f), color);
            }
        }

        for (int part = 0; part < last; part++)
        {
            // Joins just the two rings of one segment. Running on through all rows would add empty
            // quads between twin rings.
            pen.JoinRows(first + (part * 2 * (sides + 1)), sides, 1);
        }
    }

    /// <summary>A tall twisted shell that stands on the pen's place.</summary>
    public static void SpireShell(this ShapePen pen, float radius, float height, float turns, Vector3 light, Vector3 dark)
    {
        using ShapePen.Finished _ = pen.With(gloss: 0.5f);
        pen.Sheet(12, (int)(turns * 6), (u, v) =>
        {
            // Going once around adds exactly 1, so the fraction agrees at both edges of the sheet
            // and the groove climbs as one spiral. The colour function repeats this formula and
            // must change with it.
            float winding = (v * turns) + u;
            float bulge = MathF.Sin(MathF.PI * (winding - MathF.Floor(winding)));
            (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
            // The added 0.01 keeps the tip from shrinking to a point.
            float width = (radius * (1 - v) * (1 + (0.16f * bulge))) + 0.01f;
            return new Vector3(sin * width, height * v, cos * width);
        }, (u, v) =>
        {
            float winding = (v * turns) + u;
            return Tone.Mix(light, dark, Blend.Step(0.55f, 0.8f, winding - MathF.Floor(winding)));
        });
    }

    /// <summary>A sea star lying on the pen's place.</summary>
    public static void SeaStar(this ShapePen pen, float radius, Vector3 color)
    {
        using ShapePen.Finished _ = pen.With(gloss: 0.2f);
        // Arms lie 72 degrees apart, the first towards the viewer. They start in one centre and
        // run into each other there.
        for (int i = 0; i < 5; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 5);
            pen.Tube([Vector3.Zero, new(sin * radius * 0.6f, 0.01f, cos * radius * 0.6f), new(sin * radius, 0, cos * radius)],
                share => radius * 0.26f * (1 - (0.75f * share)), 6, share => Tone.Mix(color, color * 1.3f, share));
        }
    }

    /// <summary>Soft arms that reach up from the pen's place and move in the current.</summary>
    public static void Anemone(this ShapePen pen, float size, Vector3 root, Vector3 tip, int arms = 9)
    {
        using ShapePen.Finished _ = pen.With(gloss: 0.5f);
        using (pen.Stretched(1, 0.5f, 1))
        using (pen.With(root * 0.55f))
        {
            pen.Ball(size * 0.55f, 8, 5);
        }

        for (int i = 0; i < arms; i++)
        {
            // The root spreads arms evenly over the area instead of crowding the middle. As the
            // upward part is 1, reach is the tangent of the lean: with 9 arms from about 15 to 47
            // degrees.
            float reach = MathF.Sqrt((i + 0.5f) / arms) * 1.1f;
            (float sin, float cos) = MathF.SinCos(i * 2.4f);
            Vector3 arm = Vector3.Normalize(new Vector3(sin * reach, 1, cos * reach)) * size;
            pen.Tube([arm * 0.3f, (arm * 0.75f) + new Vector3(0, 0.04f, 0), (arm * 1.15f) + new Vector3(arm.X * 0.1f, -0.02f, arm.Z * 0.1f)],
                share => size * 0.085f * (1 + (0.5f * Blend.Step(0.7f, 1, share))), 5, share => Tone.Mix(root, tip, share * share),
                share => 0.15f * share * share * size);
        }
    }
}
