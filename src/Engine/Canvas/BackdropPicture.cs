/*
 * Shrinks a picture by averaging blocks of pixels, then blurs it with repeated averages along rows
 * and columns. Average returns a new picture each time, so no pass reads pixels that it has
 * already changed. Rows run in parallel, and each writes only its own pixels.
 */
namespace Vantor;

/// <summary>Makes the small, soft picture that is stretched behind pop-ups.</summary>
internal static class BackdropPicture
{
    private const int Shrink = 4;

    /// <summary>A quarter of the size to each side, blurred by so many of the small pixels.</summary>
    public static Picture Quarter(Picture source, int radius)
    {
        // Only whole blocks count: 1083 pixels give 270 and the last 3 are left out, but a side of
        // 3 still gives 1.
        int width = Math.Max(1, source.Width / Shrink);
        int height = Math.Max(1, source.Height / Shrink);
        var small = new Picture(width, height);
        Parallel.For(0, height, y =>
        {
            for (int x = 0; x < width; x++)
            {
                int r = 0, g = 0, b = 0, count = 0;
                // The limits matter for sides under 4 pixels: a 3 x 3 source gives a count of 9,
                // not 16.
                for (int row = y * Shrink; row < Math.Min((y + 1) * Shrink, source.Height); row++)
                {
                    for (int column = x * Shrink; column < Math.Min((x + 1) * Shrink, source.Width); column++)
                    {
                        Color32 pixel = source[column, row];
                        (r, g, b, count) = (r + pixel.R, g + pixel.G, b + pixel.B, count + 1);
                    }
                }

                small[x, y] = new((byte)(r / count), (byte)(g / count), (byte)(b / count));
            }
        });

        // Three passes of a plain average come close to a soft bell.
        for (int pass = 0; pass < 3 && radius > 0; pass++)
        {
            // A row pass and a column pass together average a square: with radius 2, 10 reads a
            // pixel instead of 25.
            small = Average(small, radius, 1, 0);
            small = Average(small, radius, 0, 1);
        }

        return small;
    }

    private static Picture Average(Picture source, int radius, int stepX, int stepY)
    {
        var result = new Picture(source.Width, source.Height);
        Parallel.For(0, source.Height, y =>
        {
            for (int x = 0; x < source.Width; x++)
            {
                int r = 0, g = 0, b = 0;
                for (int i = -radius; i <= radius; i++)
                {
                    // Beyond the edge the border pixel repeats, so the divisor is the same
                    // everywhere and edges do not darken.
                    Color32 pixel = source[
                        Math.Clamp(x + (i * stepX), 0, source.Width - 1), Math.Clamp(y + (i * stepY), 0, source.Height - 1)];
                    (r, g, b) = (r + pixel.R, g + pixel.G, b + pixel.B);
                }

                int count = (2 * radius) + 1;
                result[x, y] = new((byte)(r / count), (byte)(g / count), (byte)(b / count));
            }
        });
        return result;
    }
}
