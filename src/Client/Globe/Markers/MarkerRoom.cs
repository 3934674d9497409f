using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Hands out the free room of the screen to round markers, first come, first served.</summary>
public sealed class MarkerRoom
{
    /// <summary>A marker that would have to go farther from its place no longer tells where that is.</summary>
    private const float LongestWay = 180;

    private const float Step = 20;
    private const int Directions = 16;

    /// <summary>Leaves room for badges.</summary>
    private const float Gap = 36;

    private readonly List<Area> covered = [];
    private readonly List<(Vector2 Middle, float Radius)> taken = [];
    private Area screen;

    public void Clear(Area whole)
    {
        screen = whole;
        covered.Clear();
        taken.Clear();
    }

    public void Cover(Area part) => covered.Add(part);

    /// <summary>The free place nearest to a wish; null when there is none near enough.</summary>
    /// <param name="foot">What the marker points to.</param>
    public Vector2? Take(Vector2 foot, Vector2 wish, float radius)
    {
        if (PassesUnderCover(wish, foot))
        {
            return null;
        }

        for (float way = 0; way <= LongestWay; way += Step)
        {
            for (int i = 0; i < (way == 0 ? 1 : Directions); i++)
            {
                // Upwards first, then to either side by turns.
                (float sin, float cos) = MathF.SinCos((i + 1) / 2 * (i % 2 == 0 ? -1 : 1) * MathF.Tau / Directions);
                Vector2 middle = wish + (new Vector2(sin, -cos) * way);
                if (IsFree(middle, radius + Gap) && !PassesUnderCover(middle, foot))
                {
                    taken.Add((middle, radius));
                    return middle;
                }
            }
        }

        return null;
    }

    /// <summary>A pointer may end under a cover, but one that comes out again on its other side looks torn. Then its place is behind a button.</summary>
    private bool PassesUnderCover(Vector2 middle, Vector2 foot)
    {
        bool wasCovered = false;
        int steps = 1 + (int)(Vector2.Distance(middle, foot) / Step);
        for (int i = 0; i <= steps; i++)
        {
            Vector2 point = Vector2.Lerp(middle, foot, i / (float)steps);
            bool isCovered = covered.Exists(part => part.Contains(point));
            if (wasCovered && !isCovered)
            {
                return true;
            }

            wasCovered = isCovered;
        }

        return false;
    }

    private bool IsFree(Vector2 middle, float radius)
    {
        foreach (Area part in covered)
        {
            if (Vector2.Distance(middle, Vector2.Clamp(middle, new Vector2(part.Left, part.Top), new Vector2(part.Right, part.Bottom))) < radius)
            {
                return false;
            }
        }

        foreach ((Vector2 other, float its) in taken)
        {
            if (Vector2.Distance(middle, other) < radius + its)
            {
                return false;
            }
        }

        return screen.Inset(radius).Contains(middle);
    }
}
