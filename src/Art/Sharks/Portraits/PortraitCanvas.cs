using System.Numerics;

namespace ZOLT.Art.Sharks;

/// <summary>Draws a model into a picture on whatever thread asks, without the graphics card.</summary>
/// <remarks>Finds for each point the nearest triangle first and gives colours only to what is seen.</remarks>
internal sealed class PortraitCanvas
{
    private const int Hidden = -1;

    private readonly int width;
    private readonly int height;
    private readonly float[] depths;
    private readonly int[] triangles;

    public PortraitCanvas(int width, int height)
    {
        (this.width, this.height) = (width, height);
        depths = new float[width * height];
        triangles = new int[width * height];
        Array.Fill(depths, float.MaxValue);
        Array.Fill(triangles, Hidden);
    }

    /// <param name="seen">Places on the canvas, from its upper left; z is the distance.</param>
    public void Draw(Vector3[] seen, List<int> indices)
    {
        for (int triangle = 0; triangle < indices.Count; triangle += 3)
        {
            Vector3 a = seen[indices[triangle]];
            Vector3 b = seen[indices[triangle + 1]];
            Vector3 c = seen[indices[triangle + 2]];
            float area = Cross(a, b, c);

            // With rows running down, fronts keep their clockwise turn.
            if (area <= 1e-6f)
            {
                continue;
            }

            int left = Math.Max(0, (int)MathF.Ceiling(MathF.Min(a.X, MathF.Min(b.X, c.X)) - 0.5f));
            int right = Math.Min(width - 1, (int)MathF.Floor(MathF.Max(a.X, MathF.Max(b.X, c.X)) - 0.5f));
            int top = Math.Max(0, (int)MathF.Ceiling(MathF.Min(a.Y, MathF.Min(b.Y, c.Y)) - 0.5f));
            int bottom = Math.Min(height - 1, (int)MathF.Floor(MathF.Max(a.Y, MathF.Max(b.Y, c.Y)) - 0.5f));
            for (int y = top; y <= bottom; y++)
            {
                for (int x = left; x <= right; x++)
                {
                    Vector3 point = new(x + 0.5f, y + 0.5f, 0);
                    float u = Cross(b, c, point);
                    float v = Cross(c, a, point);
                    float w = area - u - v;
                    if (u < 0 || v < 0 || w < 0)
                    {
                        continue;
                    }

                    float depth = ((u * a.Z) + (v * b.Z) + (w * c.Z)) / area;
                    int pixel = (y * width) + x;
                    if (depth < depths[pixel])
                    {
                        depths[pixel] = depth;
                        triangles[pixel] = triangle;
                    }
                }
            }
        }
    }

    /// <summary>Where anything was drawn, row by row.</summary>
    public bool[] Covered() => [.. triangles.Select(static triangle => triangle != Hidden)];

    /// <summary>Gives every seen point its colour; <paramref name="color"/> gets a triangle and the shares of its corners.</summary>
    public Vector4[] Shade(Vector3[] seen, List<int> indices, Func<int, Vector3, Vector3> color)
    {
        Vector4[] pixels = new Vector4[width * height];
        for (int pixel = 0; pixel < pixels.Length; pixel++)
        {
            int triangle = triangles[pixel];
            if (triangle == Hidden)
            {
                continue;
            }

            Vector3 a = seen[indices[triangle]];
            Vector3 b = seen[indices[triangle + 1]];
            Vector3 c = seen[indices[triangle + 2]];
            Vector3 point = new((pixel % width) + 0.5f, (pixel / width) + 0.5f, 0);
            float area = Cross(a, b, c);
            float u = Cross(b, c, point) / area;
            float v = Cross(c, a, point) / area;
            pixels[pixel] = new Vector4(color(triangle, new Vector3(u, v, 1 - u - v)), 1);
        }

        return pixels;
    }

    private static float Cross(Vector3 a, Vector3 b, Vector3 c) => ((b.X - a.X) * (c.Y - a.Y)) - ((b.Y - a.Y) * (c.X - a.X));
}
