using System.Numerics;
using Vantor;

namespace ZOLT.Art.Sharks;

/// <summary>Draws the dark line around a cut-out picture that ties it to the rest of the interface.</summary>
internal static class InkLine
{
    private static readonly Vector3 Ink = new(0.04f, 0.11f, 0.23f);

    /// <param name="thickness">Pixels.</param>
    public static Picture Around(Picture picture, float thickness)
    {
        Picture result = new(picture.Width, picture.Height);
        float[] away = DistancesTo(picture);
        for (int i = 0; i < result.Pixels.Length; i++)
        {
            Vector4 seen = picture.Pixels[i].ToVector4();
            float line = Math.Clamp(thickness + 0.5f - away[i], 0, 1);
            result.Pixels[i] = Color32.FromVector(seen + (new Vector4(Ink, 1) * (line * (1 - seen.W))));
        }

        return result;
    }

    /// <summary>How far each pixel lies from the cut-out, in pixels; soft edges count by their share.</summary>
    public static float[] DistancesTo(Picture picture)
    {
        (int width, int height) = (picture.Width, picture.Height);
        float[] away = [.. picture.Pixels.Select(static pixel => pixel.A > 0 ? 1 - (pixel.A / 255f) : 1e6f)];

        // Forth and back over the picture, each pixel asks its neighbours.
        for (int y = 0; y < height; y++)
        {
            for (int x = 0; x < width; x++)
            {
                Ask(x, y, -1, 0, 1);
                Ask(x, y, 0, -1, 1);
                Ask(x, y, -1, -1, 1.414f);
                Ask(x, y, 1, -1, 1.414f);
            }
        }

        for (int y = height - 1; y >= 0; y--)
        {
            for (int x = width - 1; x >= 0; x--)
            {
                Ask(x, y, 1, 0, 1);
                Ask(x, y, 0, 1, 1);
                Ask(x, y, 1, 1, 1.414f);
                Ask(x, y, -1, 1, 1.414f);
            }
        }

        return away;

        void Ask(int x, int y, int right, int down, float step)
        {
            (int column, int row) = (x + right, y + down);
            if (column >= 0 && column < width && row >= 0 && row < height)
            {
                ref float here = ref away[(y * width) + x];
                here = MathF.Min(here, away[(row * width) + column] + step);
            }
        }
    }
}
