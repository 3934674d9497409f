/*
 * Maps the names of currency and progress icons to recipes that draw them on a sheet of about 100
 * units. Reading Recipes paints nothing: it pairs names with methods or lambdas, which run when a
 * recipe is given a painter. Most painters build their shapes first, pass the joined silhouette to
 * Body, and then lay colours from back to front. The star variants share StarShape and differ in
 * colour and layers, and the faint ones, star-dim and star-pit, go without Body.
 */
using Vantor;
using static Vantor.Shape;

namespace ZOLT.Art.Icons;

/// <summary>What players count: money, food, stars, trophies.</summary>
internal sealed class CurrencyIcons : IIconSet
{
    /// <summary>The fin that marks coin, clan and mail.</summary>
    internal const string FinPath = "M20 78 C26 50 44 24 78 16 C66 34 66 56 80 78 Z";

    /// <summary>
    /// A new dictionary is built at each read. Index initialisers overwrite, so a name entered
    /// twice would keep the later recipe without an error.
    /// </summary>
    public IEnumerable<KeyValuePair<string, IconRecipe>> Recipes => new Dictionary<string, IconRecipe>
    {
        ["coin"] = new(Coin),
        ["diamond"] = new(Diamond),
        ["food"] = new(Food),
        ["orb"] = new(Orb),
        ["energy"] = new(Energy),
        ["crystal"] = new(Crystal),
        ["trophy"] = new(Trophy),
        ["heart"] = new(Heart),
        ["level"] = new(Level),
        ["star"] = MetalStar(0xFFEE7A, 0xFFA417),
        ["star-Gold"] = MetalStar(0xFFEE7A, 0xFFA417),
        ["star-Silver"] = MetalStar(0xFFFFFF, 0x9DBBE0),
        ["star-Copper"] = MetalStar(0xFFC795, 0xE0692C),
        ["star-dim"] = new(p => p.Fill(StarShape.Grow(3), 0x0A1C3B, .35f)
            .Fill(StarShape, IconPainter.Down(Rgba.Hex(0x1E3F68), Rgba.Hex(0x2C5583), 10, 90))),
        ["star-pit"] = new(StarPit),
    };

    /// <summary>
    /// The centre is 54, not 50, because a star that points up reaches 40 above its centre but only
    /// about 40 x .81 = 32 below it. It thus spans roughly 14 to 86 and looks centred. A change
    /// here alters every star recipe in this class.
    /// </summary>
    private static Shape StarShape { get; } = Star(50, 54, 40, 21, 5, -90, 5);

    private static IconRecipe MetalStar(uint light, uint dark) =>
        new(p => p.Body(StarShape).Enamel(StarShape, light, dark, 10, 90, .7f, .28f, 4).Fill(Ellipse(38, 42, 6, 4), 0xFFFFFF, .75f));

    /// <summary>The ring in which the player's level stands, with a sign that it rises.</summary>
    private static void Level(IconPainter p)
    {
        // The bright arc covers 150 - (-90) = 240 degrees, a fixed two thirds of the ring that
        // doesn't follow a real level. Its radius of 35.5 is midway between the disc's 29 and the
        // outer 42.
        Shape disc = Circle(50, 50, 29);
        p.Body(Circle(50, 50, 42))
            .Enamel(Circle(50, 50, 42), 0x1F4C7A, 0x0E2C52, 8, 92, .4f, .25f, 3.5f)
            .Fill(Arc(50, 50, 35.5f, -90, 150, 8), 0x5FE3F2)
            .Enamel(disc, 0x59C8F2, 0x1C7FC4, 21, 79, .6f, .25f, 3)
            .Fill(Stroke("M36 54 L50 39 L64 54 M36 69 L50 54 L64 69", 8), 0xFFFFFF);
    }

    private static void Coin(IconPainter p)
    {
        // The dark circle of radius 31 starts at 19 and the golden one over it at 52 - 30 = 22, so
        // a dark crescent shows along the top and the face looks sunken. At the bottom the golden
        // one would reach 82, past 81, and is clipped. The pale fin 2.5 units lower gives the fin
        // a lit lower edge, and must be painted before it.
        Shape fin = Path(FinPath, 1.5f).Scale(.62f, 48, 52);
        p.Body(Circle(50, 50, 42))
            .Enamel(Circle(50, 50, 42), 0xFFE98A, 0xF59A1B, 8, 92, .75f, .28f, 3.5f)
            .Fill(Circle(50, 50, 31), 0xD9780A)
            .Fill(Circle(50, 52, 30), IconPainter.Down(Rgba.Hex(0xFFB321), Rgba.Hex(0xFFD65A), 22, 80), 1, Circle(50, 50, 31))
            .Fill(fin.Move(0, 2.5f), 0xFFF3B0)
            .Fill(fin, 0xC86A06);
    }

    private static void Diamond(IconPainter p)
    {
        // The facets share their corners and together cover the gem. They are clipped to it
        // because its corners are rounded by 1.5 and theirs are not.
        Shape gem = Path("M27 16 L73 16 L95 42 L50 92 L5 42 Z", 1.5f);
        p.Body(gem).Fill(gem, IconPainter.Down(Rgba.Hex(0xB48BFF), Rgba.Hex(0x6A35E8), 16, 92));
        (string Facet, uint Top, uint Bottom)[] facets =
        [
            ("M27 16 L50 16 L34 42 L5 42 Z", 0xD9C4FF, 0xCDB2FF),
            ("M50 16 L73 16 L66 42 L34 42 Z", 0xFAF4FF, 0xEADCFF),
            ("M73 16 L95 42 L66 42 Z", 0xAF88FF, 0x9A6CFF),
            ("M5 42 L34 42 L50 92 Z", 0xA278FF, 0x8A58F5),
            ("M34 42 L66 42 L50 92 Z", 0xC7A8FF, 0x7C48F2),
            ("M66 42 L95 42 L50 92 Z", 0x6430DA, 0x4E1FBE),
        ];
        // The gradient runs over the gem's full height, 16 to 92, not over the facet's own. An
        // upper facet, which ends at 42, gets only the first 26 / 76, about a third, of the way to
        // its lower colour.
        foreach (var (facet, top, bottom) in facets)
        {
            p.Fill(Path(facet), IconPainter.Down(Rgba.Hex(top), Rgba.Hex(bottom), 16, 92), 1, gem);
        }

        p.Fill(Star(30, 30, 10, 2.6f, 4, 0), 0xFFFFFF);
    }

    private static void Food(IconPainter p)
    {
        Shape body = Path(
            "M96 52 C88 30 62 20 38 36 C32 40 28 44 24 46 C18 36 12 30 4 28 C8 42 8 60 4 76 C12 74 18 66 24 58 C28 62 32 66 38 70 C62 84 88 74 96 52 Z", 1);
        // The fin is enamelled before the body, which hides its root. Markings that might cross
        // the outline are clipped to the body; the eye lies well inside and isn't.
        Shape fin = Path("M44 34 C48 20 60 14 72 18 C70 24 70 28 72 32 Z", 1);
        p.Body(body | fin)
            .Enamel(fin, 0xFF8A4C, 0xE5482F, 14, 36, .3f, .2f)
            .Enamel(body, 0xFFA65A, 0xF0503A, 22, 80, .55f, .25f, 3.5f)
            .Fill(Path("M96 54 C86 70 62 80 40 68 C56 70 80 66 96 54 Z"), 0xFFE3B8, .9f, body)
            .Fill(Stroke("M64 36 C58 46 58 58 64 68", 3.6f), 0xC2352B, .85f, body)
            .Fill(Circle(77, 45, 7), 0xFFFFFF)
            .Fill(Circle(78.5f, 45.5f, 4), 0x0A1C3B)
            .Fill(Stroke("M40 48 Q45 52 40 57 M49 44 Q54 50 49 60", 3), 0xC2352B, .5f, body);
    }

    private static void Orb(IconPainter p)
    {
        // The enamel's colours are partly transparent, .25 above and .55 below, so that the round
        // glow painted first still shines through. Opaque colours would hide it.
        Shape orb = Circle(50, 50, 41);
        p.Body(orb)
            .Fill(orb, IconPainter.Around(Rgba.Hex(0xD8FFF4), Rgba.Hex(0x0E9C9A), 42, 40, 54))
            .Enamel(orb, Rgba.Hex(0x2BD6C2, .25f), Rgba.Hex(0x0A6E86, .55f), 9, 91, .6f, .3f, 3.6f)
            .Fill(Taper("M24 60 C34 78 62 80 72 58 C78 42 62 32 52 42 C44 52 56 60 60 50", 9, 2), 0xFFFFFF, .85f, orb)
            .Fill(Ellipse(34, 28, 11, 6).Turn(-35, 34, 28), 0xFFFFFF, .9f);
    }

    private static void Energy(IconPainter p)
    {
        // The grown, dark copy of the bolt has to come before the bolt itself, as it is the
        // outline that parts yellow from the blue drop.
        Shape drop = Path("M50 5 C56 24 84 42 84 64 C84 82 69 94 50 94 C31 94 16 82 16 64 C16 42 44 24 50 5 Z", 1);
        Shape bolt = Path("M57 34 L35 64 L48 64 L43 86 L67 55 L53 55 Z", 1.5f);
        p.Body(drop)
            .Enamel(drop, 0x8CF0FF, 0x1B7FE0, 6, 94, .6f, .28f, 4)
            .Fill(bolt.Grow(3), 0x0B3F8C, .8f)
            .Enamel(bolt, 0xFFF7A8, 0xFFC02A, 34, 86, .5f, .15f, 2);
    }

    private static void Crystal(IconPainter p)
    {
        // The middle prism overlaps both side ones and is therefore enamelled after them. The
        // white paths then brighten one side of each prism, clipped to that prism so its
        // neighbours keep their shade.
        Shape middle = Path("M50 4 L68 24 L64 90 L36 90 L32 24 Z", 1.5f);
        Shape left = Path("M20 34 L36 44 L40 90 L20 90 L8 52 Z", 1.5f);
        Shape right = Path("M82 30 L94 50 L82 90 L60 90 L64 42 Z", 1.5f);
        p.Body(middle | left | right)
            .Enamel(left, 0xFFA8E0, 0xC0358E, 34, 90, .5f, .28f, 3)
            .Enamel(right, 0xFF93D2, 0xA82A80, 30, 90, .45f, .3f, 3)
            .Enamel(middle, 0xFFD6F2, 0xE0489F, 4, 90, .6f, .25f, 3.4f)
            .Fill(Path("M50 4 L54 26 L52 90 L36 90 L32 24 Z"), 0xFFFFFF, .35f, middle)
            .Fill(Path("M20 34 L24 54 L24 90 L20 90 L8 52 Z"), 0xFFFFFF, .3f, left)
            .Fill(Path("M82 30 L80 50 L74 90 L60 90 L64 42 Z"), 0xFFFFFF, .22f, right);
    }

    private static void Trophy(IconPainter p)
    {
        // The left arc runs from 60 to 300 degrees by way of 180 and the right one from -120 to
        // 120 by way of 0, so both open towards the cup. The cup is painted over their ends and
        // over the stem, which starts at 58 while the cup reaches 60.
        Shape cup = Path("M24 12 L76 12 C76 40 70 56 50 60 C30 56 24 40 24 12 Z", 2);
        Shape handles = Arc(24, 28, 13, 60, 300, 7) | Arc(76, 28, 13, -120, 120, 7);
        Shape stem = Box(50, 68, 6, 10, 1);
        Shape foot = Box(50, 83, 22, 7, 3);
        p.Body(cup | handles | stem | foot)
            .Enamel(handles, 0xFFD24A, 0xE58A12, 12, 44, .4f, .25f, 2.4f)
            .Enamel(stem, 0xF3A01E, 0xC8690A, 58, 78, .2f, .2f)
            .Enamel(foot, 0x3A6EA8, 0x1F4377, 76, 90, .4f, .2f, 2.4f)
            .Enamel(cup, 0xFFEB8C, 0xF59A1B, 12, 60, .7f, .28f, 3.5f)
            .Fill(Star(50, 33, 13, 6, 5, -90, 1), 0xFFF9D8);
    }

    private static void Heart(IconPainter p)
    {
        // Turn is given the highlight's own centre, 28 and 32, so it tilts in place; another pivot
        // would carry it off.
        Shape heart = Path("M50 90 C20 68 6 50 8 32 C10 12 38 8 50 28 C62 8 90 12 92 32 C94 50 80 68 50 90 Z", 1);
        p.Body(heart)
            .Enamel(heart, 0xFF8A9A, 0xE3244F, 10, 90, .6f, .28f, 4.5f)
            .Fill(Ellipse(28, 32, 9, 6).Turn(-35, 28, 32), 0xFFFFFF, .85f);
    }

    /// <summary>
    /// The star minus a copy 6 units lower leaves slivers along its upper edges. Darkened, they
    /// read as a shadow cast into a hollow, while the white copy, 3 units lower and painted
    /// earlier, lights the bottom edge.
    /// </summary>
    private static void StarPit(IconPainter p) => p
        .Fill(StarShape.Grow(1), 0xA67B4A, .55f)
        .Fill(StarShape.Move(0, 3), 0xFFFFFF, .6f)
        .Fill(StarShape, IconPainter.Down(Rgba.Hex(0xC7A270), Rgba.Hex(0xDEC398), 10, 90))
        .Fill(StarShape - StarShape.Move(0, 6), 0x8A6238, .45f, StarShape);
}
