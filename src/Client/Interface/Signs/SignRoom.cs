using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Finds room for a sign among things that it must not lie on.</summary>
public static class SignRoom
{
    /// <summary>Edges that only meet do not count as lying on each other, whatever rounding does to them.</summary>
    private const float Touching = 0.5f;

    /// <summary>The shortest way that brings an area inside another and clear of all taken ones; null when that is too far.</summary>
    public static Vector2? Find(Area wanted, Area within, List<Area> taken, float longestPush)
    {
        Area reach = wanted.Inset(-longestPush);
        if (!Overlap(reach, within))
        {
            return null;
        }

        // On each axis the best place is the wanted one, or touches an edge.
        Span<float> across = stackalloc float[3 + (2 * taken.Count)];
        Span<float> down = stackalloc float[across.Length];
        across[0] = 0;
        across[1] = within.Left - wanted.Left;
        across[2] = within.Right - wanted.Right;
        down[0] = 0;
        down[1] = within.Top - wanted.Top;
        down[2] = within.Bottom - wanted.Bottom;
        int count = 3;
        foreach (Area other in taken)
        {
            if (Overlap(other, reach))
            {
                (across[count], across[count + 1]) = (other.Left - wanted.Right, other.Right - wanted.Left);
                (down[count], down[count + 1]) = (other.Top - wanted.Bottom, other.Bottom - wanted.Top);
                count += 2;
            }
        }

        Vector2? best = null;
        foreach (float x in across[..count])
        {
            foreach (float y in down[..count])
            {
                Vector2 push = new(x, y);
                if (push.Length() < (best?.Length() ?? longestPush) && IsFree(wanted with { Left = wanted.Left + x, Top = wanted.Top + y }, within, taken))
                {
                    best = push;
                }
            }
        }

        return best;
    }

    public static bool Overlap(Area a, Area b) =>
        a.Left + Touching < b.Right && b.Left + Touching < a.Right && a.Top + Touching < b.Bottom && b.Top + Touching < a.Bottom;

    private static bool IsFree(Area area, Area within, List<Area> taken)
    {
        foreach (Area other in taken)
        {
            if (Overlap(area, other))
            {
                return false;
            }
        }

        return area.Left + Touching > within.Left && area.Right - Touching < within.Right
            && area.Top + Touching > within.Top && area.Bottom - Touching < within.Bottom;
    }
}
