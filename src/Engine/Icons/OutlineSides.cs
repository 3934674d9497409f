using System.Numerics;

namespace Vantor;

/// <summary>Answers how far a point lies from closed outlines, and whether inside. Letters and icons share it.</summary>
internal sealed class OutlineSides
{
    /// <summary>Beyond this the distance to the surrounding box will do: no outline or shadow reaches so far.</summary>
    private const float Near = 40;

    private readonly Side[] sides;
    private readonly Vector2 low = new(float.MaxValue);
    private readonly Vector2 high = new(float.MinValue);

    public OutlineSides(IReadOnlyList<List<Vector2>> outlines)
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
    }

    private readonly record struct Side(float X, float Y, float WayX, float WayY, float Inverse);

    public Vector2 Low => low;

    public Vector2 High => high;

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
        int windings = 0;
        foreach (ref readonly Side side in sides.AsSpan())
        {
            float px = x - side.X;
            float py = y - side.Y;
            float along = ((px * side.WayX) + (py * side.WayY)) * side.Inverse;
            along = along < 0 ? 0 : along > 1 ? 1 : along;
            float awayX = px - (side.WayX * along);
            float awayY = py - (side.WayY * along);
            float away = (awayX * awayX) + (awayY * awayY);
            least = away < least ? away : least;

            if (side.Y <= y)
            {
                windings += side.Y + side.WayY > y && (side.WayX * py) - (side.WayY * px) > 0 ? 1 : 0;
            }
            else if (side.Y + side.WayY <= y && (side.WayX * py) - (side.WayY * px) < 0)
            {
                windings--;
            }
        }

        float distance = MathF.Sqrt(least);
        return windings != 0 ? -distance : distance;
    }
}
