/*
 * Measures flat shapes by signed distance functions: a shape wraps one function, and joining,
 * moving or turning returns a new shape whose function calls those it was made from. Little is
 * worked out until Distance is called, which then runs through the whole chain of nested
 * functions. Outlines are the exception: OutlineReader cuts their text into points once, while the
 * shape is built. Polygon hands such points to OutlineSides as closed areas, and the private
 * Stroke keeps them as segments with a width. A shape does not change once built, so it can be
 * part of several others.
 */
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Vantor;

/// <summary>
/// A flat shape on a sheet of 100 x 100 with y downwards, known by its distance: negative inside, zero on the edge.
/// Shapes join with |, overlap with &amp; and are cut out with -.
/// </summary>
public sealed class Shape
{
    /// <summary>
    /// Where the search for a least distance starts. A union or stroke without parts returns it,
    /// and so has no inside.
    /// </summary>
    private const float Far = 1e9f;

    private readonly Func<float, float, float> distance;

    private Shape(Func<float, float, float> distance) => this.distance = distance;

    public float Distance(float x, float y) => distance(x, y);

    public static Shape Circle(float x, float y, float radius) => new((px, py) => Length(px - x, py - y) - radius);

    /// <summary>
    /// An estimate, not the true distance: the error in scaled space is divided by how steeply that
    /// space changes here. With radii 20 and 10, a point 30 to the right of the centre gives reach
    /// 1.5 and slope 0.075, so 1.5 * 0.5 / 0.075 = 10, which is exact on an axis.
    /// </summary>
    public static Shape Ellipse(float x, float y, float radiusX, float radiusY) => new((px, py) =>
    {
        float u = (px - x) / radiusX;
        float v = (py - y) / radiusY;
        float reach = Length(u, v);
        float slope = Length(u / radiusX, v / radiusY);
        // At the centre the slope is zero and would divide by zero; the nearest edge is the
        // smaller radius away.
        return slope < 1e-6f ? -MathF.Min(radiusX, radiusY) : reach * (reach - 1) / slope;
    });

    /// <summary>A box around (x, y), with half its width and height and the radius of its corners.</summary>
    public static Shape Box(float x, float y, float halfWidth, float halfHeight, float radius = 0) => new((px, py) =>
    {
        // Measured from a box smaller by the radius, which is taken off again at the end and so
        // rounds the corners. For Box(50, 50, 30, 20, 5) the point (90, 50) gives u = 15 and v =
        // -15, hence 15 - 5 = 10 outside.
        float u = MathF.Abs(px - x) - halfWidth + radius;
        float v = MathF.Abs(py - y) - halfHeight + radius;
        // The first term counts only inside the smaller box, the second only outside of it.
        return MathF.Min(MathF.Max(u, v), 0) + Length(MathF.Max(u, 0), MathF.Max(v, 0)) - radius;
    });

    /// <summary>
    /// The ends are round and reach half the width beyond the points: from 20 to 80 with width 19
    /// covers 10.5 to 89.5.
    /// </summary>
    public static Shape Line(float x0, float y0, float x1, float y1, float width) =>
        Stroke([[new(x0, y0), new(x1, y1)]], width, width);

    /// <summary>Part of a ring; angles in degrees, clockwise from the right.</summary>
    public static Shape Arc(float x, float y, float radius, float from, float to, float width)
    {
        // Chords stand in for the curve. In a full circle each spans 9 degrees, which at radius 23
        // strays from the true ring by about 0.07.
        const int steps = 40;
        var line = new List<Vector2>(steps + 1);
        for (int i = 0; i <= steps; i++)
        {
            line.Add(new Vector2(x, y) + (Direction(from + ((to - from) * i / steps)) * radius));
        }

        return Stroke([line], width, width);
    }

    public static Shape Star(float x, float y, float outer, float inner, int points, float turn = -90, float round = 0)
    {
        var corners = new List<Vector2>(2 * points);
        for (int i = 0; i < 2 * points; i++)
        {
            // Tips and notches take turns, 180 / points degrees apart: 36 for five points. As y
            // runs downwards, a turn of -90 puts the first tip at the top.
            corners.Add(new Vector2(x, y) + (Direction(turn + (i * 180f / points)) * (i % 2 == 0 ? outer : inner)));
        }

        return Polygon([corners], round);
    }

    /// <summary>A closed outline in the letters of vector drawings: M, L, Q, C, S and Z, all absolute.</summary>
    public static Shape Path(string path, float round = 0) => Polygon(OutlineReader.Read(path), round);

    /// <summary>The same with every point of the outline moved: one drawing then serves many builds.</summary>
    public static Shape Path(string path, float round, Func<Vector2, Vector2> bend)
    {
        List<List<Vector2>> outlines = OutlineReader.Read(path);
        // The bend is applied to points already cut from the curves, once each while building, and
        // not again when distances are asked.
        return Polygon([.. outlines.Select(line => line.ConvertAll(point => bend(point)))], round);
    }

    public static Shape Stroke(string path, float width) => Stroke(OutlineReader.Read(path), width, width);

    /// <summary>A stroke whose width runs from one value to another.</summary>
    public static Shape Taper(string path, float from, float to) => Stroke(OutlineReader.Read(path), from, to);

    public static Shape Polygon(float round, params Vector2[] corners) => Polygon([[.. corners]], round);

    /// <summary>
    /// Rounding moves the edge outwards by that much, so the shape grows as its corners soften. An
    /// outline within another makes a hole only if it runs the other way round, since OutlineSides
    /// counts windings. More than 40 units from the outlines' box the distance is only a rough one.
    /// </summary>
    public static Shape Polygon(IReadOnlyList<List<Vector2>> outlines, float round = 0)
    {
        var sides = new OutlineSides(outlines);
        return new((x, y) => sides.Distance(x, y) - round);
    }

    /// <summary>Several of a kind as one shape.</summary>
    public static Shape Union(IEnumerable<Shape> shapes)
    {
        // Copied, so that a lazy sequence is walked once and not for each distance.
        Shape[] all = [.. shapes];
        return new((x, y) =>
        {
            float least = Far;
            foreach (Shape shape in all)
            {
                least = MathF.Min(least, shape.distance(x, y));
            }

            return least;
        });
    }

    public static Shape operator |(Shape a, Shape b) => new((x, y) => MathF.Min(a.distance(x, y), b.distance(x, y)));

    public static Shape operator &(Shape a, Shape b) => new((x, y) => MathF.Max(a.distance(x, y), b.distance(x, y)));

    /// <summary>
    /// Negating b swaps its inside and outside. A point 5 deep in a and 2 deep in b gives max(-5,
    /// 2) = 2: it is cut away.
    /// </summary>
    public static Shape operator -(Shape a, Shape b) => new((x, y) => MathF.Max(a.distance(x, y), -b.distance(x, y)));

    /// <summary>Larger all round by so many units, or smaller.</summary>
    public Shape Grow(float by) => new((x, y) => distance(x, y) - by);

    /// <summary>
    /// As in the other transforms, the point is moved the opposite way and the unchanged shape is
    /// asked there.
    /// </summary>
    public Shape Move(float dx, float dy) => new((x, y) => distance(x - dx, y - dy));

    /// <summary>
    /// The result is multiplied by the factor to bring it back to units of the sheet; without that,
    /// rounding, growing and seams would be off. The factor must be above zero: a negative one
    /// would swap inside and outside.
    /// </summary>
    public Shape Scale(float factor, float aboutX = 50, float aboutY = 50) => new((x, y) =>
        distance(aboutX + ((x - aboutX) / factor), aboutY + ((y - aboutY) / factor)) * factor);

    public Shape Turn(float degrees, float aboutX = 50, float aboutY = 50)
    {
        // Worked out once, outside the function, to spare a sine and cosine per point. A positive
        // turn is clockwise on the sheet: at 90 degrees the point (50, 80) asks the shape at (80,
        // 50).
        Vector2 back = Direction(-degrees);
        return new((x, y) =>
        {
            float px = x - aboutX;
            float py = y - aboutY;
            return distance(aboutX + (px * back.X) - (py * back.Y), aboutY + (px * back.Y) + (py * back.X));
        });
    }

    public Shape Mirror(float aboutX = 50) => new((x, y) => distance((2 * aboutX) - x, y));

    /// <summary>Joins two shapes with a soft seam of the given width.</summary>
    public Shape Melt(Shape other, float seam) => new((x, y) =>
    {
        float a = distance(x, y);
        float b = other.distance(x, y);
        // Runs from 1 where both are equally far to 0 where they differ by the seam or more. With
        // a seam of 8 and both 2 away, the result is 2 - 8 / 4 = 0, so the edge bulges out to
        // there. The seam must be above zero, as it divides.
        float near = MathF.Max(seam - MathF.Abs(a - b), 0) / seam;
        return MathF.Min(a, b) - (near * near * seam / 4);
    });

    /// <summary>
    /// Each line spreads the change of width over its own length. From 4 to 12 along segments of 30
    /// and 10, the widths run 4 to 10 and then 10 to 12.
    /// </summary>
    private static Shape Stroke(List<List<Vector2>> lines, float from, float to)
    {
        var parts = new List<(Vector2 Start, Vector2 Way, float Inverse, float Width, float Growth)>();
        foreach (List<Vector2> line in lines)
        {
            float length = 0;
            for (int i = 1; i < line.Count; i++)
            {
                length += Vector2.Distance(line[i - 1], line[i]);
            }

            float passed = 0;
            for (int i = 1; i < line.Count; i++)
            {
                Vector2 way = line[i] - line[i - 1];
                float growth = (to - from) * way.Length() / MathF.Max(length, 1e-6f);
                // The lower bound keeps a segment without length from dividing by zero; it becomes
                // a round dot.
                parts.Add((line[i - 1], way, 1 / MathF.Max(way.LengthSquared(), 1e-6f), from + passed, growth));
                passed += growth;
            }
        }

        var segments = parts.ToArray();
        return new([MethodImpl(MethodImplOptions.AggressiveOptimization)] (x, y) =>
        {
            float least = Far;
            foreach (var (start, way, inverse, width, growth) in segments)
            {
                float px = x - start.X;
                float py = y - start.Y;
                // Held to the segment, so that points past an end measure to the end itself: this
                // makes round ends and joints.
                float along = Math.Clamp(((px * way.X) + (py * way.Y)) * inverse, 0, 1);
                least = MathF.Min(least, Length(px - (way.X * along), py - (way.Y * along)) - ((width + (growth * along)) / 2));
            }

            return least;
        });
    }

    private static float Length(float x, float y) => MathF.Sqrt((x * x) + (y * y));

    private static Vector2 Direction(float degrees)
    {
        float angle = degrees * MathF.PI / 180;
        return new(MathF.Cos(angle), MathF.Sin(angle));
    }

    /// <summary>Turns the text of an outline into points.</summary>
    private static class OutlineReader
    {
        /// <summary>Curves are cut into lines of about this length.</summary>
        private const float LineLength = 3.5f;

        /// <summary>
        /// A letter holds until the next one, so further numbers repeat it; after M they count as
        /// L. The text may begin without its M.
        /// </summary>
        public static List<List<Vector2>> Read(string path)
        {
            var outlines = new List<List<Vector2>>();
            var rest = new Words(path);
            char letter = 'M';
            Vector2 at = default;
            Vector2 control = default;
            while (rest.More)
            {
                letter = rest.Letter(letter);
                switch (letter)
                {
                    case 'M':
                        at = control = rest.Point();
                        outlines.Add([at]);
                        letter = 'L';
                        break;
                    case 'L':
                        at = control = rest.Point();
                        outlines[^1].Add(at);
                        break;
                    case 'Q':
                        control = rest.Point();
                        Vector2 end = rest.Point();
                        // The same curve written as a cubic one, with both handles two thirds of
                        // the way to the single control point, so that Curve serves all kinds.
                        Curve(outlines[^1], at, Vector2.Lerp(at, control, 2 / 3f), Vector2.Lerp(end, control, 2 / 3f), end);
                        at = end;
                        break;
                    case 'C' or 'S':
                        // S mirrors the last control point about the current one: at (50, 50) with
                        // control (40, 30) it starts towards (60, 70). After M or L both are the
                        // same point, so there is no mirrored pull.
                        Vector2 first = letter == 'C' ? rest.Point() : (2 * at) - control;
                        control = rest.Point();
                        Vector2 last = rest.Point();
                        Curve(outlines[^1], at, first, control, last);
                        at = last;
                        break;
                    // Adds no point: OutlineSides joins the last point to the first by itself,
                    // while a stroke stays open.
                    case 'Z':
                        break;
                    default:
                        throw new FormatException($"'{letter}' is no letter of an outline: {path}");
                }
            }

            return outlines;
        }

        private static void Curve(List<Vector2> line, Vector2 a, Vector2 b, Vector2 c, Vector2 d)
        {
            float length = Vector2.Distance(a, b) + Vector2.Distance(b, c) + Vector2.Distance(c, d);
            // The path over the control points is never shorter than the curve. A length of 20
            // gives 6 steps; beyond 56 the limit of 16 makes the lines longer.
            int steps = Math.Clamp((int)MathF.Ceiling(length / LineLength), 3, 16);
            // Starts at 1, as the starting point is already in the line.
            for (int n = 1; n <= steps; n++)
            {
                float t = n / (float)steps;
                float u = 1 - t;
                line.Add((a * u * u * u) + (b * 3 * u * u * t) + (c * 3 * u * t * t) + (d * t * t * t));
            }
        }

        private sealed class Words(string text)
        {
            /// <summary>
            /// Rests on a character that is not blank, or at the end: each read skips the blanks
            /// behind it, which is why More can be a plain comparison.
            /// </summary>
            private int at = SkipBlanks(text, 0);

            public bool More => at < text.Length;

            public char Letter(char otherwise)
            {
                if (!char.IsLetter(text[at]))
                {
                    return otherwise;
                }

                char letter = text[at];
                at = SkipBlanks(text, at + 1);
                return letter;
            }

            /// <summary>
            /// Arguments are evaluated from left to right, so x is read before y.
            /// </summary>
            public Vector2 Point() => new(Number(), Number());

            private float Number()
            {
                int start = at;
                // A minus counts only at the start, so "10-20" reads as 10 and -20. Where no
                // number stands, the empty span makes float.Parse throw.
                while (at < text.Length && (char.IsDigit(text[at]) || text[at] == '.' || (text[at] == '-' && at == start)))
                {
                    at++;
                }

                float value = float.Parse(text.AsSpan(start, at - start));
                at = SkipBlanks(text, at);
                return value;
            }

            private static int SkipBlanks(string text, int at)
            {
                while (at < text.Length && text[at] is ' ' or ',' or '\n' or '\r')
                {
                    at++;
                }

                return at;
            }
        }
    }
}
