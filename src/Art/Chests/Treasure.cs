/*
 * Piles up treasure from back to front: a mound, rows of coins over it, then stones and pearls on
 * top. Paint turns the heap into one height, from which all of these take their places, so that
 * they rise together. Coin and Stone each build one piece in layers, darkest and widest first.
 * Spread and tilt come from row and coin numbers, not from chance, so equal input gives an equal
 * heap.
 */
using System.Numerics;
using Vantor;
using static Vantor.Shape;

namespace ZOLT.Art.Icons;

/// <summary>Coins, stones and pearls that lie in an open chest.</summary>
internal static class Treasure
{
    private const uint Seam = 0x7A3A08;

    /// <summary>
    /// Height is a share of the rise, counted up from 53: 1.02 puts a stone at about 43.8 for heap
    /// 1 and 34.6 for heap 2.
    /// </summary>
    private static readonly (float X, float Height, uint Top, uint Bottom)[] Stones =
    [
        (26, .62f, 0xFFC2CC, 0xE01E48), (74, .66f, 0xC8FFF6, 0x12A2B8), (59, 1.02f, 0xE8D8FF, 0x7A3CF0), (41, .3f, 0xD4FFB4, 0x2FAE3C),
    ];

    /// <param name="box">Its front will cover what lies lower.</param>
    /// <param name="heap">1 fills it to the edge, 2 lets it stand high.</param>
    public static void Paint(IconPainter p, Shape box, float heap)
    {
        float rise = 9 * heap;
        // Clips mound and coins, but not stones and pearls. The added block lets them stand above
        // the box.
        Shape inside = box.Grow(-1) | Box(50, 20, 41, 37);
        p.Fill(Path($"M10 62 C20 {54 - rise} 34 {52 - rise} 50 {50 - rise} C66 {52 - rise} 80 {54 - rise} 90 62 Z"), 0xB05A0C, 1, inside);
        // Heap 1 gives 4 rows of 4, 5, 7 and 9 coins, heap 2 gives 6 rows. From heap 0 up there
        // are at least 3, so rows - 1 can divide.
        int rows = 3 + (int)(heap * 1.5f);
        for (int row = 0; row < rows; row++)
        {
            float share = row / (float)(rows - 1);
            int coins = 4 + (int)(share * 5);
            for (int i = 0; i < coins; i++)
            {
                // Even rows start a quarter step in, odd ones three quarters, which staggers them.
                // It stays between -.5 and .5, so hill stays above 0.
                float across = ((i + (row % 2 * .5f)) / coins) - .5f + (.25f / coins);
                float x = 50 + (across * 78 * (.5f + (.5f * share)));
                float hill = 1 - MathF.Pow(MathF.Abs(across * 2), 2.2f);
                Coin(p, x, 58 - ((1 - share) * rise) - (hill * rise * .62f) + ((i * 7 % 5) * .5f), ((i * 5) + (row * 3)) % 7 * 14 - 40, inside);
            }
        }

        foreach (var (x, height, top, bottom) in Stones)
        {
            Stone(p, x, 53 - (height * rise), top, bottom);
        }

        foreach (Vector2 pearl in (Vector2[])[new(50, 45.5f), new(19, 49.5f), new(82, 49)])
        {
            // The places suit heap 1, where rise is 9; heap 2 lifts them by 6.3.
            float y = pearl.Y + ((9 - rise) * .7f);
            p.Fill(Circle(pearl.X, y, 4.1f), Seam).Fill(Circle(pearl.X, y, 3.4f), IconPainter.Around(Rgba.White, Rgba.Hex(0xC9B8E8), pearl.X - 1, y - 1.2f, 5))
                .Fill(Circle(pearl.X - 1.1f, y - 1.2f, .9f), 0xFFFFFF);
        }
    }

    private static void Coin(IconPainter p, float x, float y, float turn, Shape within)
    {
        // Turns about the coin's centre, not the ellipse's own, so that the layers tilt as one.
        Shape At(float width, float height, float down) => Ellipse(x, y + down, width, height).Turn(turn * .35f, x, y);
        p.Fill(At(7.4f, 5.6f, 1.3f), Seam, 1, within)
            .Fill(At(6.7f, 4.9f, 1), 0xD9790E, 1, within)
            .Fill(At(6.7f, 4.8f, 0), IconPainter.Down(Rgba.Hex(0xFFF3A6), Rgba.Hex(0xFF9E1C), y - 4, y + 4.5f), 1, within)
            .Fill(At(4.6f, 3.1f, .1f), 0xD97F0E, .9f, within)
            .Fill(At(4.4f, 2.9f, .5f), 0xFFD34F, 1, within)
            .Fill(At(1.6f, .7f, -2.9f).Move(-2.4f, .4f), 0xFFFFFF, .9f, within);
    }

    private static void Stone(IconPainter p, float x, float y, uint top, uint bottom)
    {
        Shape gem = Polygon(.4f, new(x - 6, y - 2.6f), new(x - 3.2f, y - 6.2f), new(x + 3.2f, y - 6.2f), new(x + 6, y - 2.6f), new(x, y + 6));
        p.Fill(gem.Grow(1.1f), 0x0A1C3B)
            .Enamel(gem, top, bottom, y - 6, y + 6, .6f, .3f, 1)
            .Fill(Polygon(0, new(x - 2.6f, y - 2.6f), new(x + 2.6f, y - 2.6f), new(x, y + 5)), 0xFFFFFF, .38f, gem)
            .Fill(Polygon(0, new(x - 5, y - 2.9f), new(x - 2.9f, y - 5.4f), new(x - 2.2f, y - 2.9f)), 0xFFFFFF, .6f, gem);
    }
}
