/*
 * Holds the data that tells one chest from another: a table from chest name to ChestLook, whose
 * painting methods do the drawing. An entry sets just what differs, and the rest keeps the
 * defaults of ChestLook. ChestIconSet walks the table and makes five pictures of each entry, with
 * the key as part of their names, so renaming a key renames its pictures. It also looks up
 * "DQChest" and "DoubleQuestChest" directly and fails if either is missing.
 */
using Vantor;
using static Vantor.Shape;

namespace ZOLT.Art.Icons;

/// <summary>The game's chests by name.</summary>
internal static class ChestCatalog
{
    /// <summary>
    /// A flat shut lid on the sheet of 100 x 100, where y grows downwards. Its lower edge at 57
    /// reaches one unit past ChestLook.Seam, so that no gap shows between lid and box.
    /// </summary>
    private const string Slab = "M5 57 L6 33 C6 30 8 28 11 28 L89 28 C92 28 94 30 94 33 L95 57 Z";

    /// <summary>
    /// The same lid standing open. It goes down to 62 because the box is painted after it and hides
    /// what lies below the box's upper edge at 56.
    /// </summary>
    private const string OpenSlab = "M7 62 L6 14 C6 11 8 9 11 9 L89 9 C92 9 94 11 94 14 L93 62 Z";

    /// <summary>
    /// Built once and shared by all who read it; a key written twice would silently keep the later
    /// look. Foot and Crown must follow the outlines of Box and Lid, because the bands are slanted
    /// by them and not by the paths. The box of "ArenaChest" narrows from 84 to 68, a share of .81,
    /// and has a Foot of .82: its band at 22 ends at 50 - 28 * .82, about 27. Crest pieces are
    /// painted in order, so the last one stands in front.
    /// </summary>
    public static IReadOnlyDictionary<string, ChestLook> Looks { get; } = new Dictionary<string, ChestLook>
    {
        ["DQChest"] = new(),

        // The same one, filled twice.
        ["DoubleQuestChest"] = new() { Heap = 2.4f },

        // A crate tied up with rope.
        ["Freechest"] = new()
        {
            Lid = Path(Slab, 1.6f),
            Open = Path(OpenSlab, 1.6f),
            Board = 0xE2A866,
            Metal = ChestMetal.Rope,
            Lining = 0x8A5428,
            Boards = 4,
            Bands = [28, 72],
            BandWidth = 3.6f,
            Foot = 1,
            Crown = 1,
            Box = Path("M8 56 L92 56 L92 93 L8 93 Z", 2.2f),
            Emblem = Emblems.Anchor,
        },

        // What sailors take along.
        ["MapEventChest"] = new() { Board = 0x2A86E4, Metal = ChestMetal.Silver, Lining = 0x14306E, Emblem = Emblems.Compass },

        // For fighters: red iron with teeth in its seam and along its back.
        ["ArenaChest"] = new()
        {
            Lid = Path("M5 57 L8 34 L26 16 L74 16 L92 34 L95 57 Z", 2),
            Open = Path("M7 62 L8 26 L26 5 L74 5 L92 26 L93 62 Z", 2),
            Box = Path("M8 56 L92 56 L84 93 L16 93 Z", 2.2f),
            Board = 0xD93A30,
            Metal = ChestMetal.Iron,
            Lining = 0x5A0F1E,
            Foot = .82f,
            Crown = .72f,
            Emblem = Emblems.Jaws,
            CrestSinks = -2,
            Crest = [Horn(26, 12), Horn(74, 12), Horn(38, 17), Horn(62, 17), Horn(50, 21)],
            OnLid = static p =>
            {
                // Eight teeth, 8.8 wide at 52 and pointed at 68, centred at 10, 20 and so on to
                // 90. The one at 50 is left out, as it would stick out below the clasp. PaintLid
                // calls this before it paints the rim, which then covers the roots, while the
                // points hang over the box.
                Shape teeth = Union(Enumerable.Range(0, 9).Where(static i => i != 4).Select(static i =>
                    Polygon(.6f, new(10 + (i * 10) - 4.4f, 52), new(10 + (i * 10) + 4.4f, 52), new(10 + (i * 10), 68))));
                // The wider dark shape goes first and remains as an outline 1.3 wide; painted
                // second, it would cover the teeth.
                p.Fill(teeth.Grow(1.3f), 0x2A0A14).Enamel(teeth, 0xFFFFFF, 0xD8C2A4, 52, 68, .6f, .3f, 1.4f);
            },
        },

        // Violet lacquer under a crown.
        ["ArenaDeluxeChest"] = new()
        {
            Board = 0x8B3FE8,
            Lining = 0x4A1470,
            Boards = 2,
            Bands = [17, 83],
            BandWidth = 6.4f,
            Heap = 1.9f,
            Emblem = Emblems.Star,
            Crest =
            [
                new(Path("M31 17 L27 -7 L39 3 L50 -14 L61 3 L73 -7 L69 17 Z", 1.2f), 0xFFF3A8, 0xF2920F, -12, 16),
                new(Circle(27, -8, 3.6f) | Circle(73, -8, 3.6f), 0xFFC2DA, 0xE82468, -12, -4),
                new(Circle(50, -15, 4.4f), 0xC8F8FF, 0x1C9CE0, -19, -11),
                new(Box(50, 11.5f, 20, 2.6f, 1.2f), 0xFFE37A, 0xD9780A, 9, 14),
                new(Circle(50, 4.5f, 3.2f), 0xFFC2DA, 0xE82468, 1, 8),
            ],
        },

        ["BookChest"] = new ClamLook(),

        // A keg that lies on its side.
        ["ExplorationChest0"] = new()
        {
            Lid = Path("M6 57 C3 50 4 30 14 19 C26 14 74 14 86 19 C96 30 97 50 94 57 Z", 1.6f),
            Open = Path("M7 62 C3 42 5 18 15 8 C28 3 72 3 85 8 C95 18 97 42 93 62 Z", 1.6f),
            Box = Path("M6 56 L94 56 C96 70 92 84 86 91 C74 94 26 94 14 91 C8 84 4 70 6 56 Z", 1.6f),
            Board = 0xB8743A,
            Metal = ChestMetal.Iron,
            Lining = 0x4A2410,
            Boards = 4,
            Bands = [20, 80],
            Foot = .95f,
            Crown = .95f,
            Emblem = Emblems.Drop,
        },

        // Below a roof that swings upwards, overgrown with coral.
        ["ExplorationChest1"] = new()
        {
            Lid = Path("M0 46 C8 48 14 44 18 36 C22 26 26 18 34 16 L66 16 C74 18 78 26 82 36 C86 44 92 48 100 46 L95 57 L5 57 Z", 1.4f),
            Open = Path("M7 62 L7 40 L0 30 C10 30 16 24 20 14 C23 7 28 4 36 4 L64 4 C72 4 77 7 80 14 C84 24 90 30 100 30 L93 40 L93 62 Z", 1.4f),
            Board = 0x1FB5A6,
            Metal = ChestMetal.Copper,
            Lining = 0x0F4A50,
            Bands = [26, 74],
            Crown = .62f,
            Emblem = Emblems.Wave,
            Crest =
            [
                new(
                    Stroke("M50 18 L50 -10 M50 8 C40 6 36 0 36 -8 M50 3 C60 1 64 -5 63 -13 M41 4 C35 4 30 2 28 -3 M60 -1 C66 0 70 -2 73 -6", 6),
                    0xFFB59A, 0xE8402F, -14, 18),
            ],
        },

        // Cut like a stone, with crystals that break out of its lid.
        ["ExplorationChest2"] = new()
        {
            Lid = Path("M5 57 L10 36 L30 16 L70 16 L90 36 L95 57 Z", 1),
            Open = Path("M7 62 L8 28 L28 4 L72 4 L92 28 L93 62 Z", 1),
            Box = Path("M8 56 L92 56 L82 93 L18 93 Z", 1),
            Board = 0x4A4FD8,
            Metal = ChestMetal.Ice,
            Lining = 0x1A1A6A,
            Boards = 2,
            Bands = [24, 76],
            BandWidth = 3.6f,
            Foot = .78f,
            Crown = .6f,
            Heap = 1.9f,
            Emblem = Emblems.Crystal,
            Crest =
            [
                new(Polygon(.6f, new(24, 20), new(18, 4), new(23, -2), new(31, 5), new(36, 20)), 0xF2FFFF, 0x5AB8F0, -2, 18),
                new(Polygon(.6f, new(64, 20), new(69, 3), new(77, -4), new(82, 4), new(76, 20)), 0xF2FFFF, 0x5AB8F0, -4, 18),
                new(Polygon(.6f, new(42, 20), new(40, -6), new(49, -18), new(58, -6), new(57, 20)), 0xFFFFFF, 0x63C8FF, -18, 18),
                new(Polygon(.3f, new(49, 20), new(49, -16), new(57.4f, -5.6f), new(56.5f, 20)), 0x9FE4FF, 0x2F86E0, -16, 18),
                new(Polygon(.6f, new(32, 20), new(34, 4), new(39, 0), new(44, 6), new(44, 20)), 0xFFFFFF, 0x7AD4FF, 0, 18),
            ],
        },
    };

    /// <summary>
    /// Makes one horn for a lid whose top edge lies at y 16, as that of "ArenaChest" does; x is the
    /// middle of its root and height its rise over that edge. Horn(26, 12) has its top at 4, its
    /// waist at 10 and its tip at 22.16.
    /// </summary>
    private static ChestOrnament Horn(float x, float height)
    {
        // May turn negative, as with height 21, which gives -5. ChestIconSet leaves 20 units above
        // the sheet for whole chests with a crest, so a horn has to end below that.
        float top = 16 - height;
        // Leans the tip away from the middle by .16 of the distance: a horn at 50 stands straight,
        // those beside it spread outwards.
        float tip = x + ((x - 50) * .16f);
        float waist = top + (height * .5f);
        // The root goes down to 20, four units into the lid, and is hidden there because the
        // boards are painted over the crest.
        Shape horn = Path($"M{x - 6} 20 C{x - 5} {waist} {tip - 2} {top + 4} {tip} {top} C{tip + 2} {top + 4} {x + 5} {waist} {x + 6} 20 Z", .6f);
        // The colours run from the tip to the root, so horns of different heights each show the
        // whole range.
        return new ChestOrnament(horn, 0xFFFDF2, 0xC9A980, top, 20);
    }
}
