/*
 * Builds the recipes for sixteen emblems and twelve shields, whose names come from their places in
 * the tables. Recipes walks Signs and Enamels and wraps each entry in a lambda that calls Emblem
 * or Shield only once a painter is supplied. The order of the tables is therefore part of the
 * result: an entry put in the middle renames those after it.
 */
using Vantor;
using static Vantor.Shape;

namespace ZOLT.Art.Icons;

/// <summary>A clan's badge is two icons of one size: an emblem, "Clan-1" and on, over a shield, "ClanBg-1" and on.</summary>
public sealed class ClanIcons : IIconSet
{
    private static readonly Shape[] Signs =
    [
        Emblems.Coral, Emblems.Moon, Emblems.Leaf, Emblems.Ball, Emblems.Wave, Emblems.Bolt, Emblems.Lantern, Emblems.Drop,
        Emblems.Anchor, Emblems.Sun, Emblems.Swords, Emblems.Tooth, Emblems.Fin, Emblems.Star, Emblems.Flame, Emblems.Heart,
    ];

    /// <summary>
    /// Four outlines serve twelve enamels by remainder: ClanBg-1, ClanBg-5 and ClanBg-9 (i = 0, 4,
    /// 8) share the first one.
    /// </summary>
    private static readonly Shape[] Outlines =
    [
        Path("M50 5 C62 13 76 16 90 16 C93 52 81 78 50 95 C19 78 7 52 10 16 C24 16 38 13 50 5 Z", 1.5f),
        Circle(50, 50, 44),
        Path("M13 8 L87 8 L87 72 L50 94 L13 72 Z", 4),
        Path("M50 5 L89 27 L89 73 L50 95 L11 73 L11 27 Z", 4),
    ];

    /// <summary>From light to deep.</summary>
    private static readonly (uint Top, uint Bottom)[] Enamels =
    [
        (0xFF9A72, 0xE0343A), (0x6C7BE8, 0x28307F), (0x7FD84E, 0x1E8A42), (0xFF9FCB, 0xD23C8A), (0x3BD6CF, 0x0E7FA0), (0xB08CFF, 0x5B2FD0),
        (0xFFB84D, 0xE0660F), (0x4FA8FF, 0x1550B8), (0x8FA3B5, 0x3C4C5E), (0xD9A066, 0x8A4B2A), (0x3FD9A0, 0x0B7A66), (0xD8405A, 0x6E1030),
    ];

    public IEnumerable<KeyValuePair<string, IconRecipe>> Recipes =>
    [
        .. Signs.Select(static (sign, i) => KeyValuePair.Create($"Clan-{i + 1}", new IconRecipe(p => Emblem(p, sign.Scale(.5f, 50, 49))))),
        .. Enamels.Select(static (enamel, i) => KeyValuePair.Create($"ClanBg-{i + 1}", new IconRecipe(p => Shield(p, Outlines[i % Outlines.Length], enamel)))),
    ];

    /// <summary>
    /// There is no Body call here, since the emblem lies over a shield; two dark, grown copies set
    /// it off instead, the lower one shifted down as a shadow.
    /// </summary>
    private static void Emblem(IconPainter p, Shape sign) => p
        .Fill(sign.Grow(2).Move(0, 2.5f), 0x0A1C3B, .45f)
        .Fill(sign.Grow(1.6f), 0x0A1C3B, .7f)
        .Enamel(sign, 0xFFFFFF, 0xFFE9B0, 28, 74, .5f, .12f, 1.5f);

    /// <summary>
    /// The outline is painted three times, smaller each time: 6.5 units of gold stay visible as a
    /// rim, then 8 - 6.5 = 1.5 units of brown as a line around the enamel.
    /// </summary>
    private static void Shield(IconPainter p, Shape outline, (uint Top, uint Bottom) enamel) => p
        .Body(outline)
        .Enamel(outline, 0xFFE56E, 0xF09A1E, 8, 92, .7f, .28f, 3)
        .Fill(outline.Grow(-6.5f), 0x6E3208)
        .Enamel(outline.Grow(-8), enamel.Top, enamel.Bottom, 14, 86, .4f, .22f, 2.6f);
}
