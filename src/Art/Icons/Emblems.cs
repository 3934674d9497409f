/*
 * Holds colourless shapes, each built once when the class is first initialised and then shared by
 * those who paint them. ClanIcons takes sixteen of them for its badges, and ChestIcon.Paint
 * accepts such a shape as its emblem. They are composed by joining with |, cutting with - and
 * turning copies; colour, scale and place are left to the painter. Since - binds tighter than |, a
 * cut applies only to the part right before it unless brackets say otherwise.
 */
using Vantor;
using static Vantor.Shape;

namespace ZOLT.Art.Icons;

/// <summary>Signs of one shape, on a sheet of 100 x 100: for the plates of chests, for badges and medals.</summary>
internal static class Emblems
{
    public static Shape Fin { get; } = Path("M12 84 C20 50 42 18 86 10 C70 34 70 60 88 84 Z", 2);

    /// <summary>
    /// Three copies make six arms, because each one crosses the whole sheet: turns of 0, 60 and 120
    /// degrees put an arm at every 60.
    /// </summary>
    public static Shape Snow { get; } = Union(
        Enumerable.Range(0, 3).Select(static i => (Line(50, 8, 50, 92, 11) | Stroke("M34 16 L50 32 L66 16 M34 84 L50 68 L66 84", 9)).Turn(i * 60)));

    /// <summary>
    /// Eight rays 45 degrees apart close the circle. They end at 20 and the disc begins at 50 - 22
    /// = 28, which keeps them apart from it.
    /// </summary>
    public static Shape Sun { get; } = Circle(50, 50, 22) | Union(Enumerable.Range(0, 8).Select(static i => Line(50, 8, 50, 20, 10).Turn(i * 45)));

    public static Shape Wave { get; } = Stroke("M8 38 C22 14 36 14 50 38 C64 62 78 62 92 38 M8 68 C22 44 36 44 50 68 C64 92 78 92 92 68", 13);

    /// <summary>
    /// The vein is cut out, not drawn, so the ground shows through it. It starts at 10, 92, outside
    /// the leaf, and so opens the leaf's edge.
    /// </summary>
    public static Shape Leaf { get; } = Path("M16 86 C10 40 34 10 88 12 C92 62 64 90 16 86 Z", 2) - Stroke("M10 92 L66 36", 6);

    public static Shape Bolt { get; } = Path("M58 4 L20 56 L46 56 L38 96 L80 40 L54 40 Z", 3);

    public static Shape Drop { get; } = Path("M50 6 C62 28 80 46 80 64 C80 82 66 94 50 94 C34 94 20 82 20 64 C20 46 38 28 50 6 Z");

    /// <summary>
    /// The second circle lies up and to the right, and its bite leaves a crescent that is thickest
    /// at the lower left.
    /// </summary>
    public static Shape Moon { get; } = Circle(48, 50, 40) - Circle(66, 38, 33);

    /// <summary>
    /// Static initialisers run in the order they are written, so Drop must stay above this line;
    /// below it, Drop would still be null here.
    /// </summary>
    public static Shape Twins { get; } = Drop.Scale(.72f).Move(-20, 0) | Drop.Scale(.72f).Move(22, 0);

    public static Shape Tooth { get; } = Path("M14 14 C38 24 62 24 86 14 C84 50 66 78 52 96 C34 78 16 50 14 14 Z", 2);

    public static Shape Lantern { get; } = Circle(50, 62, 28) | Arc(50, 34, 22, 180, 360, 10) | Box(50, 32, 18, 6, 3);

    public static Shape Coral { get; } = Stroke("M50 94 L50 18 M50 66 C30 64 22 50 22 28 M50 52 C70 50 78 40 78 22 M34 56 L36 38 M66 46 L64 30", 13);

    public static Shape Jaws { get; } = Path("M8 20 L92 20 L80 50 L68 24 L56 54 L44 54 L32 24 L20 50 Z M8 84 L92 84 L76 58 L62 80 L50 58 L38 80 L24 58 Z", 2);

    /// <summary>
    /// The brackets make a ring of 19 less 9 first, and that ring is cut from the eye. Without them
    /// both circles would be cut and the pupil would be lost.
    /// </summary>
    public static Shape Eye { get; } = Path("M4 50 C22 20 78 20 96 50 C78 80 22 80 4 50 Z") - (Circle(50, 50, 19) - Circle(50, 50, 9));

    public static Shape Flame { get; } = Path(
        "M52 4 C58 26 84 40 82 66 C80 86 66 96 50 96 C32 96 18 84 18 64 C18 48 30 42 34 28 C42 34 44 42 46 46 C54 34 54 18 52 4 Z");

    public static Shape Crystal { get; } = Path("M50 4 L78 34 L64 94 L36 94 L22 34 Z", 2) - Stroke("M22 34 L78 34 M50 34 L50 94", 4);

    public static Shape Anchor { get; } = Stroke("M50 28 L50 90 M30 42 L70 42 M14 62 C18 84 36 90 50 90 C64 90 82 84 86 62", 11)
        | (Circle(50, 18, 13) - Circle(50, 18, 5));

    public static Shape Question { get; } = Stroke("M30 34 C30 8 70 8 70 34 C70 50 50 50 50 66", 15) | Circle(50, 87, 9);

    public static Shape Star { get; } = Shape.Star(50, 54, 46, 23, 5, -90, 3);

    public static Shape Heart { get; } = Path("M50 90 C10 60 4 40 12 24 C22 8 44 10 50 28 C56 10 78 8 88 24 C96 40 90 60 50 90 Z");

    /// <summary>
    /// The writing line is cut from the page alone; the two binding rings are joined afterwards and
    /// stay whole.
    /// </summary>
    public static Shape Sheet { get; } = Box(50, 54, 36, 36, 8) - Stroke("M18 38 L82 38", 6) | Line(32, 8, 32, 26, 9) | Line(68, 8, 68, 26, 9);

    public static Shape Flag { get; } = Line(24, 8, 24, 94, 11) | Path("M26 12 C46 2 62 26 88 14 L88 56 C62 68 46 44 26 54 Z", 1);

    public static Shape Up { get; } = Path("M50 8 L90 50 L66 50 L66 92 L34 92 L34 50 L10 50 Z", 4);

    /// <summary>
    /// The needle reaches 28 from the centre and the ring begins at 33, so a gap of 5 keeps them
    /// legible in one colour.
    /// </summary>
    public static Shape Compass { get; } = (Circle(50, 50, 44) - Circle(50, 50, 33)) | Path("M50 22 L60 50 L50 78 L40 50 Z");

    public static Shape Hourglass { get; } = Path("M20 10 L80 10 L80 20 L56 50 L80 80 L80 90 L20 90 L20 80 L44 50 L20 20 Z", 3);

    public static Shape Hand { get; } = Union([Line(30, 30, 30, 60, 13), Line(46, 18, 46, 60, 13), Line(62, 22, 62, 60, 13), Line(78, 34, 76, 60, 12),
        Box(54, 68, 29, 20, 12), Line(14, 54, 34, 74, 13)]);

    public static Shape Ball { get; } = Circle(50, 50, 40) - Circle(36, 34, 10);

    public static Shape Note { get; } = Ellipse(30, 78, 19, 14) | Line(45, 76, 45, 14, 9) | Path("M42 10 L82 24 L82 44 L42 30 Z", 2);

    public static Shape Swords { get; } = Stroke("M16 16 L80 80 M84 16 L20 80", 13) | Stroke("M62 86 L86 62 M38 86 L14 62", 9);

    /// <summary>
    /// The centres are 42 apart and the radii add up to 50, so the rings overlap by 8. Each hole is
    /// cut before the join and reaches only 41 or 59, clear of the other ring, which begins at 46
    /// or ends at 54.
    /// </summary>
    public static Shape Infinity { get; } = (Circle(29, 50, 25) - Circle(29, 50, 12)) | (Circle(71, 50, 25) - Circle(71, 50, 12));
}
