/*
 * Paints a closed chest from three pairs of colours, for lid, box and bands. A caller takes the
 * wooden set or has Painted derive one from a single board colour, then passes it to Paint with a
 * painter and perhaps an emblem. Paint works from the back forward: box and lid, bands, seam,
 * plate, and last the keyhole or the emblem, so a step moved earlier would be covered by the ones
 * after it.
 */
using Vantor;
using static Vantor.Shape;

namespace ZOLT.Art.Icons;

/// <summary>What a closed chest is made of.</summary>
public sealed record ChestColors(Rgba LidTop, Rgba LidBottom, Rgba BoxTop, Rgba BoxBottom, Rgba BandTop, Rgba BandBottom)
{
    public static ChestColors Wood { get; } = new(
        Rgba.Hex(0xEBA45E), Rgba.Hex(0xA85A28), Rgba.Hex(0xC9793C), Rgba.Hex(0x7A3E1C), Rgba.Hex(0xFFE375), Rgba.Hex(0xF0951A));

    /// <summary>Painted boards with golden bands, or with bands of another metal.</summary>
    public static ChestColors Painted(uint color, uint band = 0xFFC23C)
    {
        // The four board shades come from this one colour, lightened for the lid's top and mixed
        // with a dark blue for the rest, so one number recolours the whole chest but its bands.
        Rgba board = Rgba.Hex(color);
        Rgba dark = Rgba.Hex(0x14103A);
        return new(board.Lighter(.3f), Rgba.Mix(board, dark, .2f), Rgba.Mix(board, dark, .08f), Rgba.Mix(board, dark, .45f), Rgba.Hex(band).Lighter(.35f),
            Rgba.Hex(band));
    }
}

/// <summary>The closed chest, in any colours.</summary>
public static class ChestIcon
{
    private const uint Dark = 0x5A2A14;

    /// <param name="emblem">A sign for the plate in place of its keyhole, drawn on a sheet of its own.</param>
    public static void Paint(IconPainter p, ChestColors colors, Shape? emblem = null)
    {
        // Box takes a centre and half sizes: 66 - 24 = 42 and 66 + 24 = 90, the same heights that
        // Enamel is given to shade between.
        Shape box = Box(50, 66, 42, 24, 6);
        Shape lid = Path("M8 46 C8 14 24 10 50 10 C76 10 92 14 92 46 Z", 2);
        p.Body(box | lid)
            .Enamel(box, colors.BoxTop, colors.BoxBottom, 42, 90, .3f, .28f, 3.2f)
            .Enamel(lid, colors.LidTop, colors.LidBottom, 10, 46, .5f, .2f, 3.4f);
        // The upper strip spans 8 to 48 while the lid spans 10 to 46; the closing lid argument
        // trims it to the curve.
        foreach (float x in (float[])[24, 76])
        {
            p.Enamel(Box(x, 66, 6, 24, 1), colors.BandTop, colors.BandBottom, 42, 90, 0, 0, 2, box)
                .Enamel(Box(x, 28, 6, 20, 1), colors.BandTop, colors.BandBottom, 10, 46, 0, 0, 2, lid);
        }

        p.Fill(Box(50, 47, 44, 4.5f, 2), Dark)
            .Fill(Box(50, 45.5f, 44, 3.5f, 2), Rgba.Mix(colors.BandTop, colors.BandBottom, .4f));
        Shape plate = emblem is null ? Box(50, 52, 11, 12, 5) : Circle(50, 54, 21);
        p.Fill(plate.Grow(2.5f), Dark).Enamel(plate, colors.BandTop.Lighter(.3f), colors.BandBottom, 34, 74, .5f, .25f, 2.6f);
        if (emblem is null)
        {
            p.Fill(Circle(50, 50, 3.6f) | Box(50, 55, 1.8f, 5, 1), Dark);
        }
        else
        {
            // At .32 a sheet of 100 becomes 32 wide and fits the plate, 42 across; the move of 4
            // follows the plate's centre, at 54.
            Shape sign = emblem.Scale(.32f).Move(0, 4);
            p.Fill(sign.Move(0, 1.6f), 0xFFF6C8, .8f, plate).Fill(sign, colors.BoxBottom, 1, plate);
        }
    }
}
