using System.Numerics;
using System.Runtime.CompilerServices;

namespace Vantor;

/// <summary>Answers how far a point lies from closed outlines, and whether inside. Letters and icons share it.</summary>
internal sealed class OutlineSides
{
    /// <summary>Beyond this the distance to the surrounding box will do: no outline or shadow reaches so far.</summary>
    private const float Near = 40;

    /// <summary>All outlines: they tell what is inside.</summary>
    private readonly Side[] sides;

    /// <summary>Those parts of them that lie on the border of the whole shape: distances are taken to them.</summary>
    private readonly Side[] edges;
    private readonly Vector2 low = new(float.MaxValue);
    private readonly Vector2 high = new(float.MinValue);

    /// <param name="outlines">Closed lines.</param>
    /// <param name="merges">
    /// Drops the edges that lie inside of other outlines, as where the strokes of a letter cross: a distance to them would be
    /// wrong.
    /// </param>
    public OutlineSides(IReadOnlyList<List<Vector2>> outlines, bool merges = false)
    {
        var list = new List<Side>();
        foreach (List<Vector2> line in outlines)
        {
            for (int i = 0; i < line.Count; i++)
            {
                Vector2 start = line[i];
                Vector2 way = line[(i + 1) % line.Count] - start;
                low = Vector2.Min(low, start);
                high = Vector2.Max(high, start);
                if (way.LengthSquared() > 1e-10f)
                {
                    list.Add(new Side(start.X, start.Y, way.X, way.Y, 1 / way.LengthSquared()));
                }
            }
        }

        sides = [.. list];
        edges = merges ? [.. list.SelectMany(Pieces).Where(IsBorder)] : sides;
    }

    private readonly record struct Side(float X, float Y, float WayX, float WayY, float Inverse);

    public Vector2 Low => low;

    public Vector2 High => high;

    /// <remarks>Optimised from the first call: a page's first letters and icons would otherwise take seconds.</remarks>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public float Distance(float x, float y)
    {
        float outX = MathF.Max(MathF.Max(low.X - x, x - high.X), 0);
        float outY = MathF.Max(MathF.Max(low.Y - y, y - high.Y), 0);
        float box = (outX * outX) + (outY * outY);
        if (box > Near * Near)
        {
            return MathF.Sqrt(box) + 1;
        }

        float least = float.MaxValue;
        foreach (ref readonly Side side in edges.AsSpan())
        {
            float px = x - side.X;
            float py = y - side.Y;
            float along = ((px * side.WayX) + (py * side.WayY)) * side.Inverse;
            along = along < 0 ? 0 : along > 1 ? 1 : along;
            float awayX = px - (side.WayX * along);
            float awayY = py - (side.WayY * along);
            float away = (awayX * awayX) + (awayY * awayY);
            least = away < least ? away : least;
        }

        float distance = MathF.Sqrt(least);
        return IsInside(x, y) ? -distance : distance;
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private bool IsInside(float x, float y)
    {
        int windings = 0;
        foreach (ref readonly Side side in sides.AsSpan())
        {
            float turn = (side.WayX * (y - side.Y)) - (side.WayY * (x - side.X));
            if (side.Y <= y)
            {
                windings += side.Y + side.WayY > y && turn > 0 ? 1 : 0;
            }
            else if (side.Y + side.WayY <= y && turn < 0)
            {
                windings--;
            }
        }

        return windings != 0;
    }

    /// <summary>Cuts a side wherever another one crosses it.</summary>
    private IEnumerable<Side> Pieces(Side side)
    {
        var cuts = new List<float> { 0, 1 };
        foreach (Side other in sides)
        {
            float cross = (side.WayX * other.WayY) - (side.WayY * other.WayX);
            if (MathF.Abs(cross) < 1e-9f)
            {
                continue;
            }

            float x = other.X - side.X;
            float y = other.Y - side.Y;
            float here = ((x * other.WayY) - (y * other.WayX)) / cross;
            float there = ((x * side.WayY) - (y * side.WayX)) / cross;
            if (here is > .0001f and < .9999f && there is >= 0 and <= 1)
            {
                cuts.Add(here);
            }
        }

        cuts.Sort();
        for (int i = 1; i < cuts.Count; i++)
        {
            float length = cuts[i] - cuts[i - 1];
            if (length > 1e-5f)
            {
                yield return new Side(
                    side.X + (side.WayX * cuts[i - 1]), side.Y + (side.WayY * cuts[i - 1]), side.WayX * length, side.WayY * length,
                    side.Inverse / (length * length));
            }
        }
    }

    /// <summary>Whether one hand of a side lies inside and the other outside.</summary>
    private bool IsBorder(Side side)
    {
        float reach = .02f * MathF.Sqrt(side.Inverse);
        float x = side.X + (side.WayX / 2);
        float y = side.Y + (side.WayY / 2);
        return IsInside(x - (side.WayY * reach), y + (side.WayX * reach)) != IsInside(x + (side.WayY * reach), y - (side.WayX * reach));
    }
}
