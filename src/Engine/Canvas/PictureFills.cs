using System.Numerics;

namespace Vantor;

/// <summary>The outline of the part of a picture that shows when it is filled only so far.</summary>
internal static class PictureFills
{
    /// <summary>A turning fill passes at most five corners; each stretch between two is one quad.</summary>
    public const int MostCorners = 6 * 4;

    /// <summary>Writes quads as shares of the picture's width and height; answers how many corners.</summary>
    public static int Corners(PictureFill kind, float fill, Span<Vector2> corners)
    {
        fill = Math.Clamp(fill, 0, 1);
        if (kind is PictureFill.Clockwise or PictureFill.CounterClockwise && fill < 1)
        {
            return Turning(kind == PictureFill.Clockwise ? 1 : -1, fill, corners);
        }

        Vector2 low = Vector2.Zero;
        Vector2 high = Vector2.One;
        switch (kind)
        {
            case PictureFill.FromLeft:
                high.X = fill;
                break;
            case PictureFill.FromRight:
                low.X = 1 - fill;
                break;
            case PictureFill.FromTop:
                high.Y = fill;
                break;
            case PictureFill.FromBottom:
                low.Y = 1 - fill;
                break;
        }

        corners[0] = low;
        corners[1] = new(low.X, high.Y);
        corners[2] = high;
        corners[3] = new(high.X, low.Y);
        return 4;
    }

    private static int Turning(int side, float fill, Span<Vector2> corners)
    {
        // The edge turns its direction at these shares of a full turn.
        ReadOnlySpan<float> bends = [.125f, .375f, .625f, .875f, 1];
        int count = 0;
        float at = 0;
        foreach (float bend in bends)
        {
            float next = MathF.Min(bend, fill);
            corners[count++] = new(.5f, .5f);
            corners[count++] = OnEdge(at * side);
            corners[count++] = OnEdge(next * side);
            corners[count++] = new(.5f, .5f);
            at = next;
            if (next >= fill)
            {
                break;
            }
        }

        return count;
    }

    private static Vector2 OnEdge(float turn)
    {
        var (sin, cos) = MathF.SinCos(turn * MathF.Tau);
        float stretch = .5f / MathF.Max(MathF.Abs(sin), MathF.Abs(cos));
        return new(.5f + (sin * stretch), .5f - (cos * stretch));
    }
}
