using System.Runtime.InteropServices;

namespace Vantor;

/// <summary>Copies of a picture at half, a quarter … of its size, which are shown where it is small.</summary>
public static class SmallerCopies
{
    private const uint EverySecond = 0x00FF00FF;
    private const uint HalfOfFour = 0x00020002;

    /// <summary>How many pictures there are down to a single pixel, with the whole one.</summary>
    public static int Count(int width, int height) => int.Log2(Math.Max(width, height)) + 1;

    /// <summary>Writes the picture and its copies one after the other, each pixel the mean of the four that it stands for.</summary>
    /// <param name="all">Replaced when it has not enough room.</param>
    public static void Write(Picture picture, ref Color32[] all)
    {
        (int width, int height) = (picture.Width, picture.Height);
        int pixels = 0;
        for (int copy = 0; copy < Count(width, height); copy++)
        {
            pixels += Math.Max(1, width >> copy) * Math.Max(1, height >> copy);
        }

        if (all.Length < pixels)
        {
            all = new Color32[pixels];
        }

        picture.Pixels.CopyTo(all, 0);
        Span<uint> larger = MemoryMarshal.Cast<Color32, uint>(all.AsSpan());
        while (width > 1 || height > 1)
        {
            Span<uint> smaller = larger[(width * height)..];
            (int columns, int rows) = (Math.Max(1, width / 2), Math.Max(1, height / 2));
            (int right, int below) = (width > 1 ? 1 : 0, height > 1 ? width : 0);
            for (int y = 0; y < rows; y++)
            {
                ReadOnlySpan<uint> upper = larger.Slice(y * 2 * below, width);
                ReadOnlySpan<uint> lower = larger.Slice((y * 2 * below) + below, width);
                Span<uint> row = smaller.Slice(y * columns, columns);
                for (int x = 0; x < row.Length; x++)
                {
                    int left = x * 2 * right;
                    row[x] = Mean(upper[left], upper[left + right], lower[left], lower[left + right]);
                }
            }

            larger = smaller;
            (width, height) = (columns, rows);
        }
    }

    /// <summary>Two of the four colours at a time, each in a room of two bytes.</summary>
    private static uint Mean(uint a, uint b, uint c, uint d)
    {
        uint even = (a & EverySecond) + (b & EverySecond) + (c & EverySecond) + (d & EverySecond) + HalfOfFour;
        uint odd = ((a >> 8) & EverySecond) + ((b >> 8) & EverySecond) + ((c >> 8) & EverySecond) + ((d >> 8) & EverySecond) + HalfOfFour;
        return ((even >> 2) & EverySecond) | (((odd >> 2) & EverySecond) << 8);
    }
}
