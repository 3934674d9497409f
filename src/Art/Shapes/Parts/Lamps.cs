/*
 * Builds glowing bodies and, with them, the lamps whose light is baked into the surroundings. The
 * two are separate: a glow shows only on the body, while pen.Light is what lights other things.
 * Light colours are scaled down and mixed with white for the body, but go to the lamp at their own
 * strength or a fixed share of it. Everything that hangs, here and in the cloth and the bridge,
 * takes its curve from one function, so that parts given the same ends and sag fit together.
 */
using System.Numerics;

namespace ZOLT.Art;

/// <summary>Whatever shines on a building: lanterns, windows, strings of lights.</summary>
internal static class Lamps
{
    /// <summary>A brass lantern around the pen's place, about one unit high.</summary>
    public static void Lantern(this ShapePen pen, float size, Vector3 light, float reach = 1.6f)
    {
        using ShapePen.Moved _ = pen.At(Vector3.Zero, size: size);
        using (pen.With(Palette.Brass, gloss: 0.8f))
        {
            pen.Turned([new(0.36f, 0.36f), new(0.34f, 0.42f), new(0.16f, 0.52f), new(0.1f, 0.6f), new(0, 0.62f)], 10);
            pen.Turned([new(0, -0.47f), new(0.12f, -0.46f), new(0.3f, -0.4f), new(0.3f, -0.32f), new(0.2f, -0.3f)], 10);
            for (int i = 0; i < 4; i++)
            {
                // The turn of 0.78, about an eighth of a circle, puts the bars on the diagonals,
                // so none stands right before the light.
                Vector3 side = Direction((i * MathF.Tau / 4) + 0.78f);
                pen.Tube([(side * 0.27f) - (Vector3.UnitY * 0.33f), side * 0.33f, (side * 0.27f) + (Vector3.UnitY * 0.36f)], _ => 0.03f, 4);
            }
        }

        // Warm light becomes about (0.97, 0.73, 0.56): pale enough to look bright, yet tinted.
        using (pen.With(Vector3.Lerp(Vector3.One, light / 1.6f, 0.55f), gloss: 0.3f, glow: 1.35f))
        {
            pen.Ball(0.25f, 10, 6);
        }

        pen.Light(Vector3.Zero, light, reach);
    }

    /// <summary>A post with a lantern on an arm to the right.</summary>
    public static void LampPost(this ShapePen pen, float height, Vector3 light)
    {
        pen.Post(height, 0.055f, Palette.DarkWood);
        using ShapePen.Moved _ = pen.At(0, height - 0.05f, 0);
        using (pen.With(Palette.DarkWood))
        {
            pen.Tube([Vector3.Zero, new(0.12f, 0.1f, 0), new(0.28f, 0.06f, 0)], _ => 0.035f, 5);
        }

        using (pen.At(0.28f, -0.2f, 0))
        {
            // Size and place belong together: the lantern's tip is 0.62 * 0.42 = 0.26 above its
            // centre, which lies 0.2 below the pen, so it meets the arm's end at 0.06.
            pen.Lantern(0.42f, light, 1.5f);
        }
    }

    /// <summary>A round, lit window in a brass ring, facing the viewer.</summary>
    public static void RoundWindow(this ShapePen pen, float radius, Vector3 light, bool cross = false, float reach = 0.9f, float glow = 1.3f)
    {
        // Turned shapes rise along y; the quarter turn points that towards the viewer, so the
        // second number of each pair is depth.
        using (pen.At(Vector3.Zero, turnX: 90))
        {
            using (pen.With(Palette.Brass, gloss: 0.7f))
            {
                pen.Turned(
                    [new(1.2f * radius, -0.2f * radius), new(1.3f * radius, 0.1f * radius), new(1.2f * radius, 0.42f * radius),
                        new(1.02f * radius, 0.42f * radius), new(0.95f * radius, 0)], 16);
            }

            Vector3 tone = Vector3.Lerp(Vector3.One, light / 1.5f, 0.5f);
            using (pen.With(gloss: 0.5f, glow: glow))
            {
                // The tone runs from amber at the rim, i = 0, to pale yellow in the middle, i = 2.
                pen.Turned([new(radius, 0.1f * radius), new(radius * 0.6f, 0.22f * radius), new(0, 0.28f * radius)], 16,
                    i => Tone.Mix(Tone.Hex("ffb84a"), Tone.Hex("fff2c2"), i / 2f) * tone);
            }
        }

        if (cross)
        {
            // Outside the turned block z is depth again. The bars reach from 0.23 to 0.45 of the
            // radius, past the glass, which ends at 0.28.
            using (pen.At(0, 0, 0.34f * radius))
            using (pen.With(Palette.DarkWood))
            {
                pen.Box(radius * 2, 0.22f * radius, 0.22f * radius, 0.06f * radius);
                pen.Box(0.22f * radius, radius * 2, 0.22f * radius, 0.06f * radius);
            }
        }

        // A reach of 0 gives a window that glows but lights nothing.
        if (reach > 0)
        {
            pen.Light(new Vector3(0, 0, 0.45f), light * 0.8f, reach, 0.7f);
        }
    }

    /// <summary>Coloured bulbs on a cable that hangs between two places.</summary>
    public static void LightString(this ShapePen pen, Vector3 from, Vector3 to, float sag, int bulbs, ReadOnlySpan<Vector3> lights, float size = 0.075f)
    {
        pen.Cable(from, to, sag, 0.014f);
        for (int i = 0; i < bulbs; i++)
        {
            // Half a step in from the ends: 8 bulbs sit at shares 0.0625 to 0.9375.
            Vector3 place = Hanging(from, to, sag, (i + 0.5f) / bulbs);
            Vector3 light = lights[i % lights.Length];
            using (pen.At(place - new Vector3(0, size * 0.9f, 0)))
            using (pen.Stretched(1, 1.25f, 1))
            using (pen.With(Vector3.Lerp(Vector3.One, light / 1.6f, 0.65f), glow: 1.5f))
            {
                pen.Ball(size, 7, 4);
            }

            // Every second bulb gets a lamp, so 8 bulbs make 4. With three colours these take the
            // first, third, second and first.
            if (i % 2 == 0)
            {
                pen.Light(place, light * 0.55f, 0.75f, 0.55f);
            }
        }
    }

    public static void Cable(this ShapePen pen, Vector3 from, Vector3 to, float sag, float radius)
    {
        Span<Vector3> points = stackalloc Vector3[11];
        for (int i = 0; i < points.Length; i++)
        {
            // The divisor is one less than the number of points, so that the last lies on the far
            // end. The drop is a parabola: 0 at both ends, the full sag at 0.5 and three quarters
            // of it at 0.25.
            points[i] = Hanging(from, to, sag, i / 10f);
        }

        using (pen.With(Palette.Cable, gloss: 0.1f))
        {
            pen.Tube(points, _ => radius, 3);
        }
    }

    /// <summary>A place on a rope that sags between two ends.</summary>
    public static Vector3 Hanging(Vector3 from, Vector3 to, float sag, float share) =>
        Vector3.Lerp(from, to, share) - new Vector3(0, sag * 4 * share * (1 - share), 0);

    /// <summary>
    /// A unit vector in the level plane: angle 0 points to the viewer, a quarter turn to the right.
    /// </summary>
    private static Vector3 Direction(float angle) => new(MathF.Sin(angle), 0, MathF.Cos(angle));
}
