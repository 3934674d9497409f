/*
 * Draws the layers of a wheel around a common middle at 50, 50, so that they fit when laid over
 * one another, and a pointer. Recipes gives each picture its paint method, and Petals serves two
 * of them with different colours. Field, Petals and Rim set their marks in a circle by sine and
 * cosine, half a step off the vertical, so that none sits right at the top.
 */
using Vantor;
using static Vantor.Shape;

namespace ZOLT.Art.Icons;

/// <summary>The parts of which the breeding wheel is put together.</summary>
internal sealed class WheelIcons : IIconSet
{
    /// <summary>
    /// Equal to Ribs in Field, so that each peg stands in line with a rib, 15 degrees from the
    /// next.
    /// </summary>
    private const int Pegs = 24;
    private const uint GoldTop = 0xFFEB8C;
    private const uint GoldBottom = 0xE98A12;

    public IEnumerable<KeyValuePair<string, IconRecipe>> Recipes => new Dictionary<string, IconRecipe>
    {
        ["wheel-field"] = new(Field),
        ["wheel-petals"] = new(static p => Petals(p, 0xC9579B, 0xFF9FC4, 0xFFE3EE)),
        ["wheel-petals-gold"] = new(static p => Petals(p, 0xE08A14, 0xFFD34F, 0xFFF7D0)),
        ["wheel-rim"] = new(Rim),
        ["wheel-spoke"] = new(Spoke),
        ["wheel-hub"] = new(Hub),
        ["wheel-pointer"] = new(Pointer),
    };

    /// <summary>White, to be tinted: ribbed like a shell, lighter in the middle, darker under the rim.</summary>
    private static void Field(IconPainter p)
    {
        const int Ribs = 24;
        // The radius of 45.5 reaches 1 under the rim, whose inner edge is at 44.5, so no gap shows
        // between them.
        p.Fill(Circle(50, 50, 45.5f), IconPainter.Around(Rgba.White, Rgba.Hex(0xE2D0EC), 50, 50, 46));
        for (int i = 0; i < Ribs; i++)
        {
            (float sin, float cos) = MathF.SinCos((i + .5f) * MathF.Tau / Ribs);
            p.Fill(Line(50 + (12 * sin), 50 - (12 * cos), 50 + (40 * sin), 50 - (40 * cos), 1.1f), 0x3F1D94, .1f);
            p.Fill(Circle(50 + (40 * sin), 50 - (40 * cos), 3.2f), 0xFFFFFF, .3f);
        }

        p.Fill(Circle(50, 50, 45.5f) - Circle(50, 50, 42.6f), 0x0A1C3B, .2f);
    }

    /// <summary>The edge of a shell that looks out from behind the wheel.</summary>
    private static void Petals(IconPainter p, uint deep, uint light, uint shine)
    {
        const int Count = 20;
        // One layer goes round all petals before the next begins; otherwise the dark edge of one
        // petal would cover the light part of its neighbour. The widest layer reaches 41.5 + 7.9 =
        // 49.4, just inside the picture.
        foreach ((float reach, float radius, uint color) in (ReadOnlySpan<(float, float, uint)>)
            [(41.5f, 7.9f, 0x0A1C3B), (41.5f, 7.3f, deep), (41f, 6.1f, light), (45f, 1.1f, shine)])
        {
            for (int i = 0; i < Count; i++)
            {
                (float sin, float cos) = MathF.SinCos((i + .5f) * MathF.Tau / Count);
                // Adding the cosine starts at the bottom, yet gives the same ring: 20 petals at 9,
                // 27, 45 degrees and so on lie alike above and below.
                p.Fill(Circle(50 + (reach * sin), 50 + (reach * cos), radius), color, 1);
            }
        }
    }

    private static void Rim(IconPainter p)
    {
        Shape ring = Circle(50, 50, 49.5f) - Circle(50, 50, 44.5f);
        p.Body(ring, 2).Enamel(ring, GoldTop, GoldBottom, 0, 100, .6f, .3f, 1);
        for (int i = 0; i < Pegs; i++)
        {
            (float sin, float cos) = MathF.SinCos((i + .5f) * MathF.Tau / Pegs);
            // 47 is halfway between the edges of the ring, 44.5 and 49.5.
            float x = 50 + (sin * 47);
            float y = 50 - (cos * 47);
            p.Fill(Circle(x, y + .25f, 1.35f), 0x8A4A08, .7f).Fill(Circle(x, y, 1.15f), 0xFFF9DC);
        }
    }

    /// <summary>Stands upright from the middle to the rim.</summary>
    private static void Spoke(IconPainter p) => p
        .Fill(Line(50, 50, 50, 5, 1.9f), 0x6B3A08, .8f)
        .Fill(Line(50, 50, 50, 5, 1.1f), 0xFFE27A);

    private static void Hub(IconPainter p)
    {
        Shape disc = Circle(50, 50, 46);
        Shape heart = Path("M50 80 C20 58 17 45 19 36 C22 22 40 19 50 34 C60 19 78 22 81 36 C83 45 80 58 50 80 Z", 2);
        p.Body(disc)
            .Enamel(disc, GoldTop, GoldBottom, 4, 96, .6f, .3f, 3)
            .Fill(Circle(50, 50, 37), IconPainter.Down(Rgba.Hex(0x3F1D94), Rgba.Hex(0x6E3DE6), 14, 88))
            .Enamel(heart, 0xFF9A9E, 0xE5264A, 24, 80, .6f, .3f, 3);
    }

    /// <summary>
    /// The tip is at the bottom, at y 96. The dark disc is 2 larger than the bright one and sits 1
    /// lower, so 1 of it shows above and 3 below.
    /// </summary>
    private static void Pointer(IconPainter p)
    {
        Shape drop = Path("M50 96 C40 72 20 56 20 34 C20 16 34 6 50 6 C66 6 80 16 80 34 C80 56 60 72 50 96 Z", 2);
        p.Body(drop)
            .Enamel(drop, 0xFF9A72, 0xE5313F, 6, 96, .6f, .3f, 4)
            .Fill(Circle(50, 34, 13), 0x8E1F33, .8f)
            .Fill(Circle(50, 33, 11), IconPainter.Down(Rgba.Hex(0xFFF3C0), Rgba.Hex(0xFFB73A), 20, 46));
    }
}
