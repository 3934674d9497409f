/*
 * Paints chests, each closed and open, from a table of outlines and colours. Recipes turns a
 * Design into two recipes that call Paint with a lift of zero or of LidLift. Paint works from back
 * to front: outline, crest, lid, hollow and treasure if open, box, rim, plate and emblem. Fit adds
 * grooves and bands, once for the lid and once for the box. Coordinates run from 0 to 100 with y
 * downwards, so lifting means a smaller y.
 */
using Vantor;
using static Vantor.Shape;

namespace ZOLT.Art.Icons;

/// <summary>The chests that open on the page of rewards. Each has an outline of its own, and an "-open" picture.</summary>
internal sealed class TreasureChests : IIconSet
{
    /// <summary>Lid and box meet at this height.</summary>
    private const float Seam = 55;

    private const float LidLift = 10;
    private const uint Dark = 0x2A1430;
    private const uint Gold = 0xFFC23C;
    private const uint Silver = 0xB8CCE0;

    /// <summary>
    /// Static fields are set in the order of the text, so these four shapes must stand above
    /// Designs, which reads them.
    /// </summary>
    private static readonly Shape Square = Box(50, 74, 41, 19, 4);
    private static readonly Shape Tapered = Path("M8 55 L92 55 L85 93 L15 93 Z", 2.5f);
    private static readonly Shape Footed = Box(50, 71, 41, 16, 4) | Circle(19, 88, 7) | Circle(81, 88, 7);
    private static readonly Shape Dome = Path("M8 55 C8 26 24 21 50 21 C76 21 92 26 92 55 Z", 1.5f);

    /// <summary>
    /// Each lid ends and each box begins at y 55, the Seam. Paint relies on this for the rim and
    /// for the gap of an open chest, so a new design must keep to it.
    /// </summary>
    private static readonly Design[] Designs =
    [
        new("Freechest", 0xC9905A, 0xF0DDB0, Emblems.Heart, Box(50, 46, 45, 9, 3), Square)
        {
            Bands = Line(12, 60, 88, 90, 6) | Line(88, 60, 12, 90, 6) | Uprights(37, 4.5f),
            Crest = Stroke("M34 38 C34 20 66 20 66 38", 5.5f),
            CrestColor = 0xF0DDB0,
        },
        new("MapEventChest", 0x2B7CC8, Silver, Emblems.Compass, Dome, Square) { Bands = Uprights(27, 5), Grooves = Boards },
        new("ArenaChest", 0xD0402F, 0x76849C, Emblems.Swords, Path("M7 55 L17 30 L83 30 L93 55 Z", 2), Tapered)
        {
            Bands = Uprights(33, 6) | Box(50, 91, 50, 4) | Box(50, 31, 50, 4),
            Crest = Union(
                Enumerable.Range(0, 5).Select(static i => Polygon(1, new(18 + (i * 13), 32), new(24 + (i * 13), i == 2 ? 11 : 17), new(30 + (i * 13), 32)))),
            CrestColor = 0xF2F0E4,
        },
        new("ArenaDeluxeChest", 0x8A3FE0, Gold, Emblems.Swords, Path("M8 55 C6 36 26 31 50 31 C74 31 94 36 92 55 Z", 1.5f), Footed)
        {
            Bands = Uprights(35, 7) | Box(50, 92, 50, 9),
            Crest = Path("M30 35 L25 13 L39 22 L50 9 L61 22 L75 13 L70 35 Z", 1.5f),
            CrestColor = Gold,
        },
        new("DQChest", 0x2FA866, Gold, Emblems.Sheet, Path("M6 55 L9 42 L50 17 L91 42 L94 55 Z", 2), Square)
        {
            Bands = Uprights(37, 5) | Stroke("M7 44 L50 18 L93 44", 10),
            Grooves = Boards,
        },
        new("DoubleQuestChest", 0xFFB824, 0xE8405A, Emblems.Star, Box(50, 44, 45, 11, 5), Box(50, 74, 39, 19, 4))
        {
            Bands = Box(50, 50, 8, 50),
            Crest = Both(Ellipse(34, 24, 16, 9.5f).Turn(24, 34, 24) - Ellipse(33, 23.5f, 7, 2.5f).Turn(24, 33, 23.5f)) | Circle(50, 30, 7),
            CrestColor = 0xE8405A,
        },
        new("BookChest", 0xF08CB8, 0xEAF4FF, Emblems.Fin, Scallop(), Path("M6 55 L94 55 C92 80 74 93 50 93 C26 93 8 80 6 55 Z", 1.5f))
        {
            Grooves = Union(Enumerable.Range(0, 6).Select(static i => Line(50, 62, 50, 8, 1.8f).Turn(-62.5f + (i * 25), 50, 62)))
                | Both(Stroke("M22 56 C24 72 30 84 38 92", 1.8f)),
        },
        new("ExplorationChest0", 0x9A6B3C, 0x6F7C8C, Emblems.Anchor, Path("M14 55 C14 44 17 34 22 27 L78 27 C83 34 86 44 86 55 Z", 2),
            Path("M14 55 L86 55 C86 70 83 84 77 93 L23 93 C17 84 14 70 14 55 Z", 2))
        {
            Bands = Box(50, 36, 50, 3.5f) | Box(50, 84, 50, 3.5f),
            Grooves = Uprights(8, .8f) | Uprights(23, .8f),
        },
        new("ExplorationChest1", 0x22A89C, 0xD98A4A, Emblems.Coral, Path("M3 46 C16 48 24 42 29 31 L71 31 C76 42 84 48 97 46 L92 55 L8 55 Z", 1.5f), Footed)
        {
            Bands = Uprights(28, 3.5f) | Box(50, 92, 50, 7),
            Crest = Stroke("M44 32 L42 14 M43 25 C34 25 31 21 31 16 M43 27 C52 26 55 20 55 13 M63 32 L67 21", 6),
            CrestColor = 0xFF7A66,
        },
        new("ExplorationChest2", 0x34388E, 0x9FE8FF, Emblems.Crystal, Path("M6 55 L14 40 L34 33 L66 33 L86 40 L94 55 Z", 1),
            Path("M6 55 L94 55 L88 80 L74 93 L26 93 L12 80 Z", 1))
        {
            Bands = Both(Stroke("M34 33 L24 55 L30 93", 4)),
            Crest = Path("M41 36 L40 18 L50 8 L60 18 L59 36 Z", .5f) | Both(Path("M26 38 L19 25 L23 16 L33 21 L40 36 Z", .5f)),
            CrestColor = 0x6FDCFF,
        },
    ];

    public IEnumerable<KeyValuePair<string, IconRecipe>> Recipes => Designs.SelectMany(static chest => (KeyValuePair<string, IconRecipe>[])
    [
        new($"item-{chest.Name}", new(p => Paint(p, chest, lift: 0))),
        new($"item-{chest.Name}-open", new(p => Paint(p, chest, LidLift))),
    ]);

    /// <summary>
    /// The lines at 32 and 43 fall on the lid and those at 68 and 80 on the box; Fit cuts them to
    /// the part it is given.
    /// </summary>
    private static Shape Boards => Union(((float[])[32, 43, 68, 80]).Select(static y => Box(50, y, 50, .7f)));

    private static Shape Both(Shape left) => left | left.Mirror();

    /// <summary>
    /// The bands are as high as the picture and are cut to shape by Fit. Uprights(27, 5) covers x
    /// 18 to 28 and, mirrored, 72 to 82.
    /// </summary>
    private static Shape Uprights(float fromMiddle, float halfWidth) => Both(Box(50 - fromMiddle, 50, halfWidth, 50));

    /// <summary>
    /// Seven knobs, turned from -75 to 75 degrees in steps of 25 about the point 50, 62, line the
    /// edge of a large disc. The box then cuts the shell flat at y 55.
    /// </summary>
    private static Shape Scallop() =>
        (Circle(50, 62, 38) | Union(Enumerable.Range(0, 7).Select(static i => Circle(50, 26, 10).Turn(-75 + (i * 25), 50, 62)))) & Box(50, 20, 60, 35);

    private static void Paint(IconPainter p, Design chest, float lift)
    {
        ChestColors colors = ChestColors.Painted(chest.Color, chest.Metal);
        Shape lid = chest.Lid.Move(0, -lift);
        Shape? crest = chest.Crest?.Move(0, -lift);
        // OfType drops the nulls of a missing crest or a closed lid. The extra box spans y 43 to
        // 59 and joins the raised lid, which ends at 45, to the case at 55, so that the outline
        // stays in one piece.
        p.Body(Union(((Shape?[])[lid, chest.Case, crest, lift > 0 ? Box(50, Seam - 4, 38, 8) : null]).OfType<Shape>()));
        if (crest is not null)
        {
            // The crest comes before the lid so that the lid covers its foot. The grown lid in
            // dark is then laid on the crest alone, as an edge between the two.
            p.Enamel(crest, Rgba.Hex(chest.CrestColor).Lighter(.45f), Rgba.Hex(chest.CrestColor).Darker(.15f), 8 - lift, 36 - lift, .6f, .25f, 1.8f)
                .Fill(lid.Grow(1.4f), Dark, 1, crest);
        }

        // The ends of the gradient rise with the lid, so its colours are the same open and closed.
        p.Enamel(lid, colors.LidTop, colors.LidBottom, 20 - lift, Seam - lift, .5f, .2f, 2.6f);
        Fit(p, chest, colors, lid, -lift);
        if (lift > 0)
        {
            // Shrinking the lid by 4 leaves an edge all round, but the hollow must be open below.
            // The copy moved down by 5 shifts the lower end from 41 to 46, and the lid cuts it at
            // its own end, 45.
            Shape hollow = lid.Grow(-4) | (lid.Grow(-4).Move(0, 5) & lid);
            p.Fill(hollow, IconPainter.Down(colors.BoxBottom.Darker(.5f), Rgba.Hex(0xFFB84A), 16, 46)).Soft(Ellipse(50, 48, 30, 10), 0xFFF0A0, 9, .9f, hollow);
            SeaIcons.Treasure(p);
        }

        // Painted after the treasure, so that the box hides whatever of it reaches below the seam.
        p.Enamel(chest.Case, colors.BoxTop, colors.BoxBottom, Seam, 93, .3f, .28f, 2.6f);
        Fit(p, chest, colors, chest.Case, 0);
        // Takes the lid where it lies when closed, not the raised one, so the rim is the same in
        // both pictures.
        Shape rim = Box(50, Seam + 1.5f, 50, 3) & (chest.Case | chest.Lid).Grow(1);
        Shape plate = Circle(50, 66, 15);
        Shape sign = chest.Emblem.Scale(.24f).Move(0, 16);
        p.Fill(rim.Grow(1.1f), Dark).Enamel(rim, colors.BandTop, colors.BandBottom, Seam - 2, Seam + 5, .6f, .2f, 1.2f)
            .Fill(plate.Grow(1.8f), Dark).Enamel(plate, colors.BandTop.Lighter(.4f), colors.BandBottom.Lighter(.15f), 51, 81, .6f, .25f, 1.8f)
            .Fill(sign.Move(0, 1), 0xFFFFFF, .7f, plate).Fill(sign, colors.BoxBottom.Darker(.2f), 1, plate);
    }

    /// <summary>Cuts the grooves into a lid or a box and lays the bands over it.</summary>
    private static void Fit(IconPainter p, Design chest, ChestColors colors, Shape part, float down)
    {
        if (chest.Grooves?.Move(0, down) is { } grooves)
        {
            p.Fill(grooves.Move(.6f, 1.2f), 0xFFFFFF, .25f, part).Fill(grooves, Dark, .4f, part);
        }

        if (chest.Bands?.Move(0, down) is { } bands)
        {
            // Fill is held to the part by its last argument, while Enamel gets bands that are
            // already cut to it.
            p.Fill(bands.Grow(1), Dark, .75f, part).Enamel(bands & part, colors.BandTop, colors.BandBottom, 20, 93, .7f, .25f, 1.4f);
        }
    }

    private sealed record Design(string Name, uint Color, uint Metal, Shape Emblem, Shape Lid, Shape Case)
    {
        public Shape? Bands { get; init; }

        public Shape? Grooves { get; init; }

        /// <summary>What stands on the lid.</summary>
        public Shape? Crest { get; init; }

        public uint CrestColor { get; init; }
    }
}
