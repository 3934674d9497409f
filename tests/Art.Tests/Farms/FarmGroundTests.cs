/*
 * Draws the ground of a landmark as a visitor sees it and looks for holes. Cover projects the
 * triangles of every slice into one mask of pixels. A flood from the top and both sides then fills
 * the open water, so that pixels still uncovered are enclosed by rock.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Art.Tests.Farms;

public sealed class FarmGroundTests
{
    /// <summary>
    /// Size of the mask in pixels. Row 0 is the lowest, because the projection keeps height
    /// pointing up.
    /// </summary>
    private const int Width = 270;
    private const int Height = 320;

    /// <summary>Towers that meet only at their tops left the water behind shining through, as if pieces of the wall were missing.</summary>
    [Theory]
    [InlineData("SmokingChimneys", 13020, 1.35f)]
    [InlineData("VolcanoRim", 32, 1.3f)]
    [InlineData("KelpArch", 4008, 1)]
    public void TheVisitorSeesNoHolesInTheRocks(string landmark, int seed, float height)
    {
        FarmGroundSketch sketch = new(new FarmGround { Landmark = landmark, Seed = seed, Height = height });
        bool[] covered = new bool[Width * Height];
        for (int slice = 0; slice < FarmGroundSketch.SliceCount; slice++)
        {
            Cover(covered, sketch.DrawGround(slice));
        }

        // Open water can be reached from above or from beside the picture.
        Stack<int> next = new([
            .. Enumerable.Range((Height - 1) * Width, Width),
            .. Enumerable.Range(0, Height).SelectMany(static row => (int[])[row * Width, (row * Width) + Width - 1])]);
        while (next.TryPop(out int at))
        {
            if (!covered[at])
            {
                // Marking the pixel also keeps it from being spread from twice, which ends the
                // flood.
                covered[at] = true;
                // At a border the pixel pushes itself, which is already marked and drops out.
                // Without this, index 270, the start of row 1, would leak to 269, the end of row
                // 0.
                next.Push(at % Width == 0 ? at : at - 1);
                next.Push(at % Width == Width - 1 ? at : at + 1);
                next.Push(at < Width ? at : at - Width);
                next.Push(at >= covered.Length - Width ? at : at + Width);
            }
        }

        Assert.Equal(0, covered.Count(static isCovered => !isCovered));
    }

    /// <summary>Marks what a mesh hides from a visitor before the middle of the land.</summary>
    private static void Cover(bool[] covered, MeshData mesh)
    {
        const float zoom = Height * 1.2f;
        Vector3 eye = new(FarmGroundSketch.SliceWidth * 1.5f, 0.2f, 11);
        for (int i = 0; i < mesh.Indices.Count; i += 3)
        {
            (Vector2 a, Vector2 b, Vector2 c) = (At(i), At(i + 1), At(i + 2));
            (Vector2 low, Vector2 high) = (Vector2.Min(a, Vector2.Min(b, c)), Vector2.Max(a, Vector2.Max(b, c)));
            // The box around the triangle is cut to the picture; one wholly outside gives an empty
            // loop.
            for (int y = Math.Max(0, (int)low.Y); y <= Math.Min(Height - 1, (int)high.Y); y++)
            {
                for (int x = Math.Max(0, (int)low.X); x <= Math.Min(Width - 1, (int)high.X); x++)
                {
                    Vector2 point = new(x + 0.5f, y + 0.5f);
                    (float one, float two, float three) = (Side(a, b, point), Side(b, c, point), Side(c, a, point));
                    // A pixel is covered when its centre lies on the same side of all three edges.
                    // Both signs count, so the winding of a triangle does not matter here.
                    covered[(y * Width) + x] |= (one >= 0 && two >= 0 && three >= 0) || (one <= 0 && two <= 0 && three <= 0);
                }
            }
        }

        Vector2 At(int corner)
        {
            Vector3 way = mesh.Positions[mesh.Indices[corner]] - eye;
            // Perspective looking along negative Z, for points before the eye: one that is 12 away
            // and 1 higher lands 384 / 12 = 32 pixels above the middle.
            return (way.AsVector2() * zoom / -way.Z) + (new Vector2(Width, Height) / 2);
        }

        static float Side(Vector2 from, Vector2 to, Vector2 point) => ((to.X - from.X) * (point.Y - from.Y)) - ((to.Y - from.Y) * (point.X - from.X));
    }
}
