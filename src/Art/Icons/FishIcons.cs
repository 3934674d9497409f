/*
 * Draws four fish as icons and offers them under names that begin with "item-". Recipes pairs each
 * name with its method, which runs when the recipe is given a painter. Every method passes its
 * silhouette to Body, paints from the hindmost part forward and finishes with the shared Eye
 * helper. Eye paints at once on whatever is there, so calling it before the body's enamel would
 * bury it.
 */
using Vantor;
using static Vantor.Shape;

namespace ZOLT.Art.Icons;

/// <summary>Rare food that never swims through the village and so has no model.</summary>
internal sealed class FishIcons : IIconSet
{
    private const uint Ink = 0x0A1C3B;

    public IEnumerable<KeyValuePair<string, IconRecipe>> Recipes =>
    [
        new("item-SeaDragon", new IconRecipe(SeaDragon)),
        new("item-BlobFish", new IconRecipe(BlobFish)),
        new("item-AnglerFish", new IconRecipe(AnglerFish)),
        new("item-MahiMahi", new IconRecipe(MahiMahi)),
    ];

    private static void SeaDragon(IconPainter p)
    {
        // The tail narrows along its path from 20 to 7. Melt blends the snout into the head
        // instead of merely joining it.
        Shape body = Taper("M66 34 C84 40 82 66 62 66 C44 66 42 84 56 88 C68 90 72 80 64 76", 20, 7);
        Shape head = Circle(58, 28, 14).Melt(Taper("M50 30 L18 36", 11, 7), 8);
        Shape leaves = Union([
            Path("M74 26 C84 8 96 12 94 26 C90 36 80 36 74 34 Z", 1), Path("M82 50 C98 44 98 60 92 68 C84 70 80 62 78 58 Z", 1),
            Path("M54 66 C42 50 28 54 28 66 C34 76 46 76 54 74 Z", 1), Path("M56 16 C52 2 64 0 70 6 C72 14 66 18 62 20 Z", 1)]);
        // Body and head are enamelled as one shape, so no seam shows at the neck, and they come
        // after the leaves to hide their roots. The stripes are clipped to the body alone and
        // can't spill onto the head.
        p.Body(body | head | leaves)
            .Enamel(leaves, 0xC8F06A, 0x3FA04A, 4, 76, .5f, .25f, 2.4f)
            .Enamel(body | head, 0xFFD86A, 0xE8743A, 16, 90, .55f, .28f, 3)
            .Fill(Stroke("M70 42 L80 44 M72 52 L82 56 M62 58 L64 68 M48 68 L52 76", 3), 0xB8402F, .7f, body);
        Eye(p, 54, 26, 5.5f);
    }

    private static void BlobFish(IconPainter p)
    {
        // The mouth's curve rises to about 64 in the middle and the nose hangs down to 54 + 15 =
        // 69. As the nose is painted later, only the corners of the mouth show beside it.
        Shape body = Path("M8 58 C6 26 34 14 56 20 C80 26 88 48 96 40 C98 60 92 72 82 70 C66 90 18 90 8 58 Z", 2);
        Shape nose = Ellipse(30, 54, 11, 15);
        p.Body(body)
            .Enamel(body, 0xFFD0D4, 0xE0808F, 16, 86, .5f, .28f, 4)
            .Fill(Stroke("M12 70 C24 62 42 62 52 72", 4.5f), 0x8E3A52, 1, body)
            .Enamel(nose, 0xFFE0E0, 0xEC909C, 38, 70, .5f, .3f, 3);
        Eye(p, 18, 42, 5);
        Eye(p, 46, 42, 5.5f);
    }

    private static void AnglerFish(IconPainter p)
    {
        // The rod is painted before the body, which covers its foot. The soft glow is grown by 2
        // and goes under the light, so it shows only as a halo around it.
        Shape body = Path("M6 60 C10 36 34 26 54 30 C70 32 78 44 82 52 L96 38 L94 78 L80 68 C70 86 40 92 24 84 L40 66 Z", 2);
        Shape rod = Stroke("M48 32 C46 10 30 6 20 16", 4.5f);
        Shape light = Circle(18, 20, 9);
        p.Body(body | rod | light)
            .Fill(rod, 0x6A6FA8)
            .Enamel(body, 0x7F86C8, 0x2F2F6A, 28, 90, .45f, .25f, 3.6f)
            .Fill(Path("M8 60 L16 72 L22 62 L28 72 L33 64 L37 70 L40 65 Z M26 84 L30 74 L36 84 L41 72 L47 86 Z", .5f), 0xFFFFFF)
            .Soft(light.Grow(2), 0xB8FFE0, 6, .8f)
            .Enamel(light, 0xFFFFFF, 0x7FF0C0, 10, 30, .6f, .1f, 2);
        Eye(p, 46, 48, 6.5f);
    }

    private static void MahiMahi(IconPainter p)
    {
        // The crest lies behind the body, so its lower edge needn't follow the back. The yellow
        // belly is drawn past the outline on purpose of the clip, which trims it to the body.
        Shape body = Path("M5 54 C4 32 16 24 28 26 C52 30 70 44 80 52 L97 32 C92 46 92 62 97 78 L78 60 C58 74 24 80 10 70 C6 66 5 60 5 54 Z", 1.5f);
        Shape crest = Path("M16 28 C24 8 46 16 70 42 L76 50 L30 34 Z", 1);
        p.Body(body | crest)
            .Enamel(crest, 0x6FA8FF, 0x2A4FC8, 10, 48, .4f, .2f, 2.4f)
            .Enamel(body, 0x5FE0A0, 0x1F8FA0, 24, 70, .55f, .25f, 3.4f)
            .Fill(Path("M4 62 C30 72 56 66 82 56 L78 62 C56 78 20 84 8 70 Z"), 0xFFE45A, 1, body)
            .Fill(Union([Circle(40, 44, 2.6f), Circle(50, 50, 2.2f), Circle(34, 54, 2.2f), Circle(60, 52, 2)]), 0x14508F, .8f, body);
        Eye(p, 20, 46, 5.5f);
    }

    /// <summary>
    /// Three discs are stacked, so their order matters: a faint dark edge, the white, then the
    /// pupil. For a radius of 5 they measure 6.6, 5 and 2.9. The pupil sits 1 to the left and .5
    /// down, the way these fish face.
    /// </summary>
    private static void Eye(IconPainter p, float x, float y, float radius) =>
        p.Fill(Circle(x, y, radius + 1.6f), Ink, .5f).Fill(Circle(x, y, radius), 0xFFFFFF).Fill(Circle(x - 1, y + .5f, radius * .58f), Ink);
}
