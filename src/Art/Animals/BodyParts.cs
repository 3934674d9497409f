using System.Numerics;

namespace ZOLT.Art;

/// <summary>One cross-section of an animal's body.</summary>
/// <param name="Along">0 at the nose, 1 at the tail.</param>
/// <param name="Middle">Height of its middle.</param>
internal readonly record struct BodySection(float Along, float HalfWidth, float HalfHeight, float Middle = 0);

/// <summary>What small and large animals are made of.</summary>
internal static class BodyParts
{
    /// <summary>A smooth body through cross-sections, its nose along z, closed at both ends.</summary>
    /// <param name="color">By share of the length, height (-1 belly, 1 back) and side (-1 to 1).</param>
    public static void Body(
        this ShapePen pen, float length, BodySection[] sections, int sides, int rings, Func<float, float, float, Vector3> color, float square = 1)
    {
        pen.Sheet(sides, rings, (u, v) =>
        {
            BodySection at = Between(sections, v);
            (float side, float up) = v is 0 or 1 ? (0, 0) : Around(u, square);
            return new Vector3(side * at.HalfWidth, at.Middle + (up * at.HalfHeight), length * (0.5f - v));
        }, (u, v) =>
        {
            (float side, float up) = MathF.SinCos(u * MathF.Tau);
            return color(v, up, side);
        });
    }

    /// <summary>A thin, rounded fin.</summary>
    /// <param name="front">Where its front edge leaves the body; the back edge follows.</param>
    /// <param name="tip">Its far end.</param>
    /// <param name="point">Lower numbers make it more pointed: 2.4 is a paddle, 0.8 a sickle.</param>
    public static void Fin(
        this ShapePen pen, Vector3 front, Vector3 back, Vector3 tip, float thickness, Vector3 root, Vector3 end, int rows = 6, float point = 2.4f)
    {
        Vector3 chord = back - front;
        Vector3 side = Vector3.Normalize(Vector3.Cross(chord, tip - front)) * thickness;
        pen.Sheet(8, rows, (u, v) =>
        {
            (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
            float width = MathF.Sqrt(MathF.Max(0, 1 - MathF.Pow(v, point)));
            Vector3 lead = Vector3.Lerp(front, tip, v) + (chord * (0.16f * MathF.Sin(MathF.PI * v) * -0.6f));
            return lead + (chord * (width * (1 - cos) / 2)) + (side * (sin * (1 - (0.75f * v))));
        }, (_, v) => Tone.Mix(root, end, v));
    }

    /// <summary>Two friendly eyes with a glint, one on each side.</summary>
    /// <param name="place">The right eye's middle, on the skin.</param>
    public static void Eyes(this ShapePen pen, Vector3 place, float radius, Vector3? iris = null)
    {
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            // Flat buttons that look aside and a little ahead.
            using ShapePen.Moved _ = pen.At(place with { X = place.X * side }, turnY: side * 76);
            Button(Vector3.Zero, radius, 0.4f, iris ?? Tone.Hex("fff6dd"), 0.3f);
            Button(new Vector3(0, 0, radius * 0.16f), radius * 0.74f, 0.42f, Tone.Hex("141430"), 1);
            using (pen.With(glow: 0.9f))
            {
                Button(new Vector3(-side * radius * 0.2f, radius * 0.26f, radius * 0.42f), radius * 0.2f, 0.5f, Vector3.One, 0);
            }
        }

        void Button(Vector3 at, float size, float depth, Vector3 color, float gloss)
        {
            using ShapePen.Moved moved = pen.At(at);
            using ShapePen.Moved flat = pen.Stretched(1, 1, depth);
            using ShapePen.Finished finish = pen.With(color, gloss: gloss);
            pen.Ball(size, 10, 6);
        }
    }

    private static (float Side, float Up) Around(float u, float square)
    {
        (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
        return square == 1 ? (sin, cos) : (MathF.Sign(sin) * MathF.Pow(MathF.Abs(sin), square), MathF.Sign(cos) * MathF.Pow(MathF.Abs(cos), square));
    }

    private static BodySection Between(BodySection[] sections, float along)
    {
        int i = Math.Clamp(Array.FindIndex(sections, section => section.Along > along) - 1, 0, sections.Length - 2);
        if (along >= sections[^1].Along)
        {
            return sections[^1];
        }

        BodySection a = sections[Math.Max(i - 1, 0)];
        BodySection b = sections[i];
        BodySection c = sections[i + 1];
        BodySection d = sections[Math.Min(i + 2, sections.Length - 1)];
        float t = (along - b.Along) / (c.Along - b.Along);
        return new BodySection(along, Soft(a.HalfWidth, b.HalfWidth, c.HalfWidth, d.HalfWidth), Soft(a.HalfHeight, b.HalfHeight, c.HalfHeight, d.HalfHeight),
            Soft(a.Middle, b.Middle, c.Middle, d.Middle));

        // A curve through the sections that never swings beyond its two neighbours.
        float Soft(float before, float from, float to, float after)
        {
            float value = from + (0.5f * t * (to - before + (t * ((2 * before) - (5 * from) + (4 * to) - after + (t * ((3 * (from - to)) + after - before))))));
            return Math.Clamp(value, MathF.Min(from, to), MathF.Max(from, to));
        }
    }
}
