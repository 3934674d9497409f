using System.Drawing;
using System.Numerics;

namespace ZOLT;

/// <summary>Small helpers for numbers and lists here; for texts and for objects of scenes in the files beside.</summary>
public static partial class BasicFunc
{
    private const float Epsilon = 0.001f;

    public static bool FloatEqual(float a, float b) => MathF.Abs(a - b) < Epsilon;

    public static bool Vector2Equal(Vector2 a, Vector2 b) => FloatEqual(a.X, b.X) && FloatEqual(a.Y, b.Y);

    /// <summary>The smallest rectangle that holds all points.</summary>
    public static RectangleF makeRectWithPoints(IReadOnlyCollection<Vector2> points) => points.Count == 0
        ? RectangleF.Empty
        : RectangleF.FromLTRB(points.Min(static p => p.X), points.Min(static p => p.Y), points.Max(static p => p.X), points.Max(static p => p.Y));

    /// <summary>Number of the highest bit that is set; −1 when none is.</summary>
    public static int GetHighestBitPosition(uint stage) => stage == 0 ? -1 : 31 - int.LeadingZeroCount((int)stage);

    /// <summary>The remainder with the sign of the quotient; 0 for a divisor of nothing.</summary>
    public static float FloatMod(float a, float b)
    {
        if (FloatEqual(b, 0))
        {
            return 0;
        }

        float rest = MathF.Abs(a) % MathF.Abs(b);
        return (a < 0) != (b < 0) ? -rest : rest;
    }

    /// <summary>The value, or the nearest bound; the bounds may come in either order.</summary>
    public static T Clamp<T>(T value, T min, T max)
        where T : IComparable<T>
    {
        (min, max) = min.CompareTo(max) > 0 ? (max, min) : (min, max);
        return value.CompareTo(min) < 0 ? min : value.CompareTo(max) > 0 ? max : value;
    }

    /// <summary>What only the first list has, as often as it has it.</summary>
    public static List<T> DifferencesOfLists<T>(List<T> a, List<T> b) => a.FindAll(element => !b.Contains(element));

    /// <summary>Index of the first element that is not smaller, in a list that is sorted; its length when there is none.</summary>
    public static int BinarySearchBiggerOrEqual<T>(IReadOnlyList<T> sorted, T value)
        where T : IComparable<T>
    {
        int low = 0;
        for (int high = sorted.Count; low < high;)
        {
            int middle = (low + high) / 2;
            (low, high) = sorted[middle].CompareTo(value) < 0 ? (middle + 1, high) : (low, middle);
        }

        return low;
    }
}
