using System.Numerics;

namespace Vantor;

/// <summary>A smooth line through points, walked at an even pace.</summary>
public sealed class Route
{
    private const int StepsPerLeg = 16;

    private readonly Vector3[] points;
    private readonly bool closed;
    private readonly float[] lengths;

    public Route(IEnumerable<Vector3> through, bool closed = false)
    {
        points = [.. through];
        this.closed = closed && points.Length > 2;
        lengths = new float[(Legs * StepsPerLeg) + 1];
        Vector3 last = points.Length == 0 ? default : points[0];
        for (int i = 1; i < lengths.Length; i++)
        {
            Vector3 next = At(i / StepsPerLeg, i % StepsPerLeg / (float)StepsPerLeg);
            lengths[i] = lengths[i - 1] + Vector3.Distance(last, next);
            last = next;
        }
    }

    public float Length => lengths[^1];

    private int Legs => Math.Max(0, closed ? points.Length : points.Length - 1);

    /// <summary>The point after a part of the whole way, from 0 to 1.</summary>
    public Vector3 At(float part)
    {
        float place = PlaceAt(part);
        return At((int)place, place - (int)place);
    }

    /// <summary>The direction of the way there, of length one.</summary>
    public Vector3 DirectionAt(float part)
    {
        Vector3 way = At(MathF.Min(part + 0.001f, 1)) - At(MathF.Max(part - 0.001f, 0));
        return way == Vector3.Zero ? Vector3.UnitZ : Vector3.Normalize(way);
    }

    /// <summary>The number of the point passed last, and the part of the way to the next one.</summary>
    internal float PlaceAt(float part)
    {
        float length = Math.Clamp(part, 0, 1) * Length;
        int next = Array.BinarySearch(lengths, length);
        if (next >= 0)
        {
            return next / (float)StepsPerLeg;
        }

        next = Math.Min(~next, lengths.Length - 1);
        float step = lengths[next] - lengths[next - 1];
        return (next - 1 + (step == 0 ? 0 : (length - lengths[next - 1]) / step)) / StepsPerLeg;
    }

    private Vector3 At(int leg, float t)
    {
        if (points.Length == 0)
        {
            return Vector3.Zero;
        }

        Vector3 a = Point(leg - 1);
        Vector3 b = Point(leg);
        Vector3 c = Point(leg + 1);
        Vector3 d = Point(leg + 2);

        // Slopes that heed how far the points are apart: no loops where a short leg meets a long one.
        float middle = Knot(b, c, 1);
        Vector3 slopeAtB = Slope(a, b, c, Knot(a, b, middle), middle) * middle;
        Vector3 slopeAtC = Slope(b, c, d, middle, Knot(c, d, middle)) * middle;
        float square = t * t;
        float cube = square * t;
        return (((2 * cube) - (3 * square) + 1) * b) + ((cube - (2 * square) + t) * slopeAtB)
            + (((3 * square) - (2 * cube)) * c) + ((cube - square) * slopeAtC);
    }

    private static float Knot(Vector3 from, Vector3 to, float otherwise) =>
        from == to ? otherwise : MathF.Sqrt(Vector3.Distance(from, to));

    private static Vector3 Slope(Vector3 before, Vector3 at, Vector3 after, float knotBefore, float knotAfter) =>
        ((at - before) / knotBefore) - ((after - before) / (knotBefore + knotAfter)) + ((after - at) / knotAfter);

    private Vector3 Point(int index) =>
        points[closed ? (index + points.Length) % points.Length : Math.Clamp(index, 0, points.Length - 1)];
}
