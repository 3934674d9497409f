/*
 * Maps the names of menu features to methods that draw their icons on a sheet of about 100 units.
 * Recipes only pairs names with methods; the drawing happens when a recipe is given a painter.
 * Each method builds its shapes, hands a silhouette to Body and then paints over it, and the
 * sequence of calls decides what overlaps what. Where one object stands before another, as in
 * Friends, Chat and Pack, Body is called again between them. The methods keep no state, so one can
 * be changed without touching the rest.
 */
using Vantor;
using static Vantor.Shape;

namespace ZOLT.Art.Icons;

/// <summary>Features that have a door in the menu: events, draws, friends, rankings and their like.</summary>
internal sealed class FeatureIcons : IIconSet
{
    private const uint Ink = 0x0A1C3B;
    /// <summary>
    /// These two are the light upper and deep lower end of the gold that several icons share, so a
    /// change shows in all of them.
    /// </summary>
    private const uint GoldTop = 0xFFEB8C;
    private const uint GoldBottom = 0xF59A1B;

    public IEnumerable<KeyValuePair<string, IconRecipe>> Recipes => new Dictionary<string, IconRecipe>
    {
        ["calendar"] = new(Calendar),
        ["globe"] = new(Globe),
        ["ticket"] = new(Ticket),
        ["wheel"] = new(Wheel),
        ["friends"] = new(Friends),
        ["chat"] = new(Chat),
        ["ranking"] = new(Ranking),
        ["news"] = new(News),
        ["crown"] = new(Crown),
        ["pearl"] = new(Pearl),
        ["reef"] = new(Reef),
        ["potion"] = new(Potion),
        ["key"] = new(Key),
        ["pack"] = new(Pack),
        ["bell"] = new(Bell),
        ["hourglass"] = new(Hourglass),
    };

    private static void Calendar(IconPainter p)
    {
        // The page's top edge is 54 - 36 = 18.
        Shape sheet = Box(50, 54, 37, 36, 8);
        // Intersecting with the page gives the red head its rounded upper corners. The box is
        // wider than the page and starts above it, at 13, so only its lower edge, 39, shapes the
        // result.
        Shape head = sheet & Box(50, 26, 60, 13);
        Shape rings = Line(32, 10, 32, 26, 8) | Line(68, 10, 68, 26, 8);
        p.Body(sheet | rings)
            .Enamel(sheet, 0xFFFFFF, 0xD3E3EF, 18, 90, .4f, .25f, 3.2f)
            .Enamel(head, 0xFF8B7A, 0xDB3440, 16, 40, .5f, .2f, 3)
            .Fill(Box(50, 40, 37, 1.6f), 0x8E1F33, .6f, sheet)
            .Enamel(rings, 0xF4FBFF, 0x8FAECA, 10, 26, .6f, .2f, 2)
            .Enamel(Star(50, 65, 18, 9, 5, -90, 2), GoldTop, GoldBottom, 47, 82, .6f, .25f, 2.4f);
    }

    private static void Globe(IconPainter p)
    {
        // Land and its shadow are clipped to a ball one unit smaller, which leaves a thin rim of
        // sea around them even where a coast runs past the edge.
        Shape ball = Circle(50, 50, 41);
        Shape land = Path("M14 30 C26 16 40 20 44 30 C48 40 34 42 34 52 C34 62 24 66 16 58 C8 50 8 38 14 30 Z", 2)
            | Path("M56 12 C70 10 86 20 92 36 C96 48 82 50 76 42 C70 36 58 34 56 26 C54 20 52 14 56 12 Z", 2)
            | Path("M52 58 C62 50 78 54 82 64 C84 76 70 88 60 88 C50 86 44 66 52 58 Z", 2);
        p.Body(ball)
            .Enamel(ball, 0x7FE3FF, 0x1668C0, 10, 90, .55f, .28f, 4)
            .Fill(land.Move(0, 2.5f), 0x0E4A80, .5f, ball.Grow(-1))
            .Fill(land, IconPainter.Down(Rgba.Hex(0xB9F07A), Rgba.Hex(0x2FA04B), 12, 88), 1, ball.Grow(-1))
            .Fill(ball - ball.Move(3, 5), 0xFFFFFF, .3f, ball)
            .Fill(Ellipse(32, 22, 9, 5).Turn(-35, 32, 22), 0xFFFFFF, .85f);
    }

    private static void Ticket(IconPainter p)
    {
        // The ticket is laid out upright and each part goes through the same turn, so perforation
        // and star stay in line with the paper. A part added without Turned would stand askew.
        static Shape Turned(Shape part) => part.Turn(-18);
        Shape paper = Turned(Box(50, 50, 42, 25, 6) - Circle(8, 50, 8) - Circle(92, 50, 8));
        p.Body(paper)
            .Enamel(paper, 0xFFE27A, 0xF0921A, 24, 78, .65f, .28f, 3.4f)
            .Fill(Turned(Union(Enumerable.Range(0, 5).Select(i => Circle(28, 32 + (i * 9), 2.2f)))), 0xA85A0A, .8f)
            .Fill(Turned(Star(58, 51.5f, 16, 7.6f, 5, -90, 1.5f)), 0xA85A0A, .55f)
            .Fill(Turned(Star(58, 50, 16, 7.6f, 5, -90, 1.5f)), 0xFFFBE6);
    }

    private static void Wheel(IconPainter p)
    {
        const int slices = 8;
        uint[] colors = [0xFF7A62, 0xFFD65A, 0x45D2DC, 0xA678FF];
        Shape rim = Circle(50, 54, 39);
        Shape face = Circle(50, 54, 31);
        Shape pointer = Path("M40 6 L60 6 L50 27 Z", 3);
        p.Body(rim | pointer).Enamel(rim, GoldTop, 0xD9780A, 14, 94, .7f, .28f, 3);
        // A wedge is 16 wide to either side at 46 from the hub, about 38 degrees in all, while the
        // slices are 45 apart. The golden rim painted beneath shows through the gaps of some 6
        // degrees as spokes. The wedges reach past the face and are clipped to it, and with four
        // colours, slices 0 and 4 match across the hub.
        for (int i = 0; i < slices; i++)
        {
            Shape slice = Path("M50 54 L34 8 L66 8 Z").Turn(i * 360f / slices, 50, 54);
            p.Fill(slice, colors[i % colors.Length], 1, face);
        }

        // The shadow under the rim, the hub and the pointer come after the slices, which would
        // otherwise cover them. The pointer's own shadow is clipped to the face, so none falls on
        // the rim.
        p.Fill(face - face.Move(0, 5), 0x3A1A0C, .3f, face)
            .Enamel(Circle(50, 54, 9), 0xFFFFFF, 0xC9DDED, 45, 63, .5f, .3f, 2.4f)
            .Fill((pointer | Circle(50, 10, 1)).Move(0, 3), Ink, .35f, face)
            .Enamel(pointer, 0xFF8B7A, 0xC92438, 6, 28, .6f, .25f, 2.4f);
    }

    private static void Friends(IconPainter p)
    {
        // Shoulders hang from the head's position: for 38, 38 they run from x 13 to 63 with their
        // foot at 85. The numbers enter the path as text in the current culture, so pass whole
        // ones; a fraction could be written with a decimal comma.
        static (Shape Head, Shape Body) Figure(float x, float y) =>
            (Circle(x, y, 15), Path($"M{x - 25} {y + 47} C{x - 25} {y + 20} {x + 25} {y + 20} {x + 25} {y + 47} Z", 3));
        var back = Figure(66, 30);
        var front = Figure(38, 38);
        p.Body(back.Head | back.Body)
            .Enamel(back.Body, 0x5BE0E2, 0x1488B8, 50, 80, .5f, .25f, 3)
            .Enamel(back.Head, 0xFFE3C2, 0xE8AE7C, 15, 45, .5f, .25f, 3)
            .Body(front.Head | front.Body)
            .Enamel(front.Body, 0xFF9A72, 0xE23C45, 58, 88, .5f, .25f, 3)
            .Enamel(front.Head, 0xFFEBD0, 0xF0BC8C, 23, 53, .5f, .25f, 3);
    }

    private static void Chat(IconPainter p)
    {
        // Each tail is joined to its bubble before painting, so one enamel covers both without a
        // seam. The three dots stand 16 apart around 42, the centre of the front bubble.
        Shape back = Box(62, 36, 30, 23, 13) | Path("M72 52 L90 72 L58 58 Z", 2);
        Shape front = Box(42, 56, 34, 25, 14) | Path("M22 72 L10 92 L44 80 Z", 2);
        p.Body(back)
            .Enamel(back, 0x8CF0FF, 0x1B8FC8, 12, 70, .5f, .25f, 3)
            .Body(front)
            .Enamel(front, 0xFFFFFF, 0xD2E2EE, 31, 90, .5f, .25f, 3.2f)
            .Fill(Circle(26, 56, 5.5f) | Circle(42, 56, 5.5f) | Circle(58, 56, 5.5f), 0x1C5C8A);
    }

    private static void Ranking(IconPainter p)
    {
        // The steps share one foot: 64 + 29, 73 + 20 and 78 + 15 all give 93. To change a height,
        // move the centre by as much as the half height, or the step will float or sink.
        Shape first = Box(50, 64, 16, 29, 3);
        Shape second = Box(20, 73, 15, 20, 3);
        Shape third = Box(80, 78, 15, 15, 3);
        Shape star = Star(50, 19, 15, 7.5f, 5, -90, 2);
        p.Body(first | second | third | star)
            .Enamel(second, 0xF4FBFF, 0x94B0C8, 53, 93, .6f, .28f, 3)
            .Enamel(third, 0xFFC08A, 0xB8622A, 63, 93, .6f, .28f, 3)
            .Enamel(first, GoldTop, GoldBottom, 35, 93, .7f, .28f, 3.2f)
            .Enamel(star, 0xFFF6B0, GoldBottom, 4, 34, .6f, .2f, 2.4f)
            .Fill(Path("M44 52 L52 46 L56 46 L56 72 L49 72 L49 55 L44 57 Z", .8f), 0x9A4E0C);
    }

    private static void News(IconPainter p)
    {
        // Grip and back piece go down before the horn, which covers where they meet it. The mouth
        // follows, as its ellipse closes the horn's wide end, and the dark one inside it makes the
        // horn look hollow.
        Shape horn = Path("M30 40 L78 14 C82 12 86 14 86 18 L86 78 C86 82 82 84 78 82 L30 60 Z", 2);
        Shape back = Box(24, 50, 15, 15, 7);
        Shape grip = Path("M24 62 L40 62 L46 90 L32 90 Z", 3);
        Shape mouth = Ellipse(85, 48, 7, 33);
        p.Body(horn | back | grip | mouth)
            .Enamel(grip, 0x4E86B8, 0x24507F, 62, 92, .4f, .25f, 2.4f)
            .Enamel(back, 0x5BE0E2, 0x1488B8, 35, 65, .5f, .25f, 3)
            .Enamel(horn, 0xFF9A72, 0xE23C45, 14, 84, .6f, .28f, 3.6f)
            .Enamel(mouth, 0xFFF3D8, 0xE0B98A, 15, 81, .4f, .1f, 2.6f)
            .Fill(Ellipse(86, 48, 3.6f, 25), 0x7A1830, .85f);
    }

    private static void Crown(IconPainter p)
    {
        Shape crown = Path("M10 30 L30 50 L50 16 L70 50 L90 30 L82 82 L18 82 Z", 3);
        Shape pearls = Circle(10, 27, 7) | Circle(50, 13, 8) | Circle(90, 27, 7);
        p.Body(crown | pearls)
            .Enamel(crown, GoldTop, GoldBottom, 20, 84, .7f, .28f, 3.6f)
            .Fill(Box(50, 74, 40, 3), 0xB05A0C, .45f, crown)
            .Enamel(pearls, 0xFFFFFF, 0xC6DAEA, 8, 34, .5f, .25f, 2.4f);
        // Comparing a float with 50 is exact here, as x comes straight from the literals in this
        // list. The middle gem gets 7 by 8 and the outer ones 5 by 6; if its x is changed, change
        // the comparison too.
        foreach (var (x, top, bottom) in ((float, uint, uint)[])[(30, 0x6BF3E6, 0x1488B8), (50, 0xFF8A9A, 0xD91239), (70, 0x6BF3E6, 0x1488B8)])
        {
            Shape gem = Ellipse(x, 62, x == 50 ? 7 : 5, x == 50 ? 8 : 6);
            p.Fill(gem.Grow(1.8f), 0x8A4208, .8f).Enamel(gem, top, bottom, 54, 70, .7f, .25f, 1.8f);
        }
    }

    private static void Pearl(IconPainter p)
    {
        // The order builds the depth: upper shell, ribs, dark opening, pearl, lower shell. The
        // pearl reaches down to 67, but the lower shell's edge is at about 59 in the middle and,
        // painted last, hides the rest, so the pearl seems to lie inside.
        Shape lower = Path("M6 52 C10 80 30 94 50 94 C70 94 90 80 94 52 C80 62 20 62 6 52 Z", 2);
        Shape upper = Path("M8 46 C2 22 24 6 50 6 C76 6 98 22 92 46 C80 56 20 56 8 46 Z", 2);
        Shape ribs = Stroke("M50 6 L50 50 M30 10 C30 26 32 40 36 50 M70 10 C70 26 68 40 64 50 M14 24 C18 36 22 44 26 50 M86 24 C82 36 78 44 74 50", 2.6f);
        p.Body(lower | upper)
            .Enamel(upper, 0xFFC8E0, 0xC8548E, 6, 54, .55f, .2f, 3.4f)
            .Fill(ribs, 0x8E2F66, .4f, upper)
            .Fill(Ellipse(50, 54, 38, 11), 0x5A1440)
            .Enamel(Circle(50, 52, 15), 0xFFFFFF, 0xBFD2EA, 37, 67, .4f, .3f, 3)
            .Fill(Ellipse(44, 45, 4.5f, 3), 0xFFFFFF)
            .Enamel(lower, 0xFFB2D2, 0xB03E78, 54, 94, .5f, .28f, 3.4f);
    }

    private static void Reef(IconPainter p)
    {
        Shape branch = Stroke(
            "M50 88 L50 30 M50 62 C36 58 28 48 28 32 M50 52 C66 50 74 40 74 24 M28 44 C20 42 14 36 14 28 M74 38 C84 36 88 30 88 22 M50 40 C44 34 42 26 44 14",
            11);
        // The sand is painted after the coral and covers its foot, which ends at 88, so the stem
        // appears to grow out of it.
        Shape sand = Path("M8 90 C18 74 34 76 50 78 C66 74 84 76 92 90 Z", 3);
        p.Body(branch | sand)
            .Enamel(branch, 0xFF9AB0, 0xE0345E, 10, 86, .6f, .28f, 3)
            .Fill(Circle(50, 66, 2.4f) | Circle(48, 50, 2) | Circle(34, 52, 2) | Circle(66, 47, 2) | Circle(50, 32, 2), 0xFFE0E6, .9f)
            .Enamel(sand, 0xFFEBC0, 0xD9A560, 76, 92, .5f, .25f, 2.6f);
    }

    private static void Potion(IconPainter p)
    {
        Shape glass = Path("M40 22 L60 22 L60 40 C78 48 86 62 82 78 C78 90 66 94 50 94 C34 94 22 90 18 78 C14 62 22 48 40 40 Z", 2);
        Shape cork = Box(50, 14, 10, 8, 3);
        // The liquid is the inside of the glass, 6 units in from its edge, met with a box that
        // starts at 78 - 22 = 56. The box is wider than the bottle, so the walls shape the sides;
        // moving the box changes the level, and the surface ellipse at 57 must move with it.
        Shape fluid = glass.Grow(-6) & Box(50, 78, 60, 22);
        p.Body(glass | cork)
            .Enamel(cork, 0xD99A5E, 0x8A4B26, 6, 22, .4f, .25f, 2.4f)
            .Enamel(glass, 0xE9FBFF, 0x9CCBE0, 22, 94, .6f, .2f, 3)
            .Enamel(fluid, 0xD79BFF, 0x6A2BD0, 56, 90, .4f, .25f, 3)
            .Fill(Ellipse(50, 57, 27, 4), 0xF0D6FF, .9f, glass.Grow(-6))
            .Fill(Circle(40, 72, 4) | Circle(58, 80, 5) | Circle(62, 66, 3), 0xFFFFFF, .55f)
            .Fill(Stroke("M28 62 C24 70 26 78 30 82", 4.5f), 0xFFFFFF, .75f);
    }

    private static void Key(IconPainter p)
    {
        static Shape Turned(Shape part) => part.Turn(40);
        // The bow's hole is cut before shaft and teeth are joined, and the whole is turned in one
        // go. The teeth begin at 53 and 53, inside the shaft's right edge at 56, so no gap opens
        // between them.
        Shape key = Turned((Circle(50, 26, 21) - Circle(50, 26, 9)) | Box(50, 66, 6, 28, 2) | Box(62, 74, 9, 5, 2) | Box(60, 88, 7, 5, 2));
        p.Body(key).Enamel(key, GoldTop, GoldBottom, 10, 92, .7f, .28f, 3.2f);
    }

    private static void Pack(IconPainter p)
    {
        // Each card turns about its own centre. The picture and the fin use the front card's
        // centre and its -8 degrees, which keeps them square to it with an even border of 27 - 20
        // = 38 - 31 = 7; a new tilt must be given to all three.
        Shape back = Box(58, 50, 25, 37, 6).Turn(12, 58, 50);
        Shape front = Box(44, 52, 27, 38, 6).Turn(-8, 44, 52);
        Shape picture = Box(44, 52, 20, 31, 4).Turn(-8, 44, 52);
        p.Body(back)
            .Enamel(back, 0xBE9DFF, 0x6E3DE6, 14, 88, .5f, .25f, 3)
            .Body(front)
            .Enamel(front, 0xFFFFFF, 0xD6E6F2, 14, 90, .5f, .25f, 3)
            .Enamel(picture, 0x5BE0E2, 0x1488B8, 20, 84, .2f, .2f, 2.4f)
            .Fill(Path(CurrencyIcons.FinPath, 1.5f).Scale(.44f, 44, 52).Turn(-8, 44, 52), 0xFFFFFF);
    }

    private static void Bell(IconPainter p)
    {
        // The clapper spans 69 to 91 and is painted before the bell, whose lower edge at 74 hides
        // its top.
        Shape bell = Path("M50 10 C70 10 78 28 78 46 C78 62 84 68 90 74 L10 74 C16 68 22 62 22 46 C22 28 30 10 50 10 Z", 3);
        Shape clapper = Circle(50, 80, 11);
        p.Body(bell | clapper | Circle(50, 9, 6))
            .Enamel(clapper, 0xFFD24A, 0xC8690A, 70, 92, .4f, .25f, 2.6f)
            .Enamel(Circle(50, 9, 6), GoldTop, GoldBottom, 3, 15, .5f, .2f, 2)
            .Enamel(bell, GoldTop, GoldBottom, 10, 76, .7f, .28f, 3.8f)
            .Fill(Box(50, 66, 44, 2.4f), 0xB05A0C, .45f, bell);
    }

    private static void Hourglass(IconPainter p)
    {
        // The upper sand is the glass's inside met with a box from 29 to 47, the lower a heap
        // clipped by the same inside, so neither touches the glass wall. The frame comes last and
        // covers the ends of the glass, which reach 3 units into its bars.
        Shape glass = Path("M24 16 L76 16 C76 36 60 42 56 50 C60 58 76 64 76 84 L24 84 C24 64 40 58 44 50 C40 42 24 36 24 16 Z", 1);
        Shape frame = Box(50, 12, 32, 7, 4) | Box(50, 88, 32, 7, 4);
        p.Body(glass | frame)
            .Enamel(glass, 0xF2FDFF, 0xA8D4E8, 16, 84, .5f, .2f, 3)
            .Fill(glass.Grow(-5) & Box(50, 38, 40, 9), IconPainter.Down(Rgba.Hex(0xFFE58A), Rgba.Hex(0xF0A030), 28, 48))
            .Fill(Line(50, 44, 50, 76, 3), 0xF0A030)
            .Fill(glass.Grow(-5) & Path("M20 86 L50 62 L80 86 Z", 3), IconPainter.Down(Rgba.Hex(0xFFE58A), Rgba.Hex(0xF0A030), 62, 84))
            .Enamel(frame, 0xD99A5E, 0x8A4B26, 5, 95, .5f, .28f, 2.6f);
    }
}
