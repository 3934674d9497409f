/*
 * Draws marks that look pressed into sand. Each recipe builds one hollow shape when it is painted,
 * and Press gives it a light lower edge, a fill and a shaded upper edge. Bones joins its parts
 * along the curve of Back, while the star has rows of dimples cut out.
 */
using System.Numerics;
using Vantor;
using static Vantor.Shape;

namespace ZOLT.Art.Icons;

/// <summary>What lies pressed into the sand of a page, where its rows leave room.</summary>
internal sealed class SandPrints : IIconSet
{
    public IEnumerable<KeyValuePair<string, IconRecipe>> Recipes => new Dictionary<string, IconRecipe>
    {
        ["print-bones"] = new(static p => Press(p, Bones())),
        ["print-star"] = new(static p => Press(p, Star(50, 52, 44, 19, 5, -78, 6) - Union(Dimples()))),
    };

    /// <summary>Hollows catch the light on their lower edge, and lie in shade below the upper one.</summary>
    private static void Press(IconPainter p, Shape hollow) => p
        .Fill(hollow.Move(.5f, 1.1f), 0xFFFFFF, .75f)
        .Fill(hollow, 0xE2C597)
        .Fill(hollow - hollow.Move(.4f, .9f), 0xA87C48, .55f);

    /// <summary>A shark of long ago.</summary>
    private static Shape Bones()
    {
        Shape head = Path("M1 51 C6 40 18 33 31 37 C34 42 34 48 31 53 L13 53 Z", 1) - Circle(20, 43.5f, 2.9f);
        Shape jaw = Path("M9 57 L31 56 C30 62 24 65 18 63 Z", 1);
        Shape teeth = Union(Enumerable.Range(0, 5).Select(static i => Polygon(.2f, new(13, 53), new(16, 53), new(14.5f, 56)).Move(i * 3.4f, 0)));
        Shape spine = Union(Enumerable.Range(0, 15).Select(static i => Circle(Back(i).X, Back(i).Y, 1.9f - (i * .06f))));
        // The third rib is the longest with 16; each step away from it takes off 1.7, so the ninth
        // has 5.8.
        Shape ribs = Union(Enumerable.Range(1, 9).Select(static i => Rib(Back(i), 16 - (MathF.Abs(i - 3) * 1.7f))));
        Shape fins = Taper("M47 41 C50 34 54 28 60 24", 1.8f, .9f) | Taper("M52 41 C54 36 57 31 61 28", 1.5f, .8f)
            | Taper("M92 49 C94 42 96 36 99 30", 2, .9f) | Taper("M92 51 C94 55 95 59 97 63", 1.8f, .9f);
        return head | jaw | teeth | spine | ribs | fins;

        // The spine's points run from x 36 to 92 and arch upwards by up to 4; circles and ribs
        // both hang on them.
        static Vector2 Back(int i) => new(36 + (i * 4), 46 - (4 * MathF.Sin(i * .28f)) + (i * .25f));

        static Shape Rib(Vector2 root, float length) =>
            Taper($"M0 3 C1 {length * .6f} 3 {length * .9f} 6 {length}", 1.7f, .8f).Move(root.X, root.Y);
    }

    /// <summary>
    /// Three dimples lie on each arm, 9, 18 and 27 from the middle and shrinking outwards. The
    /// centre (50, 52) and the -78 degrees must match the star's.
    /// </summary>
    private static IEnumerable<Shape> Dimples() =>
        from arm in Enumerable.Range(0, 5)
        from step in Enumerable.Range(1, 3)
        let turn = ((arm * 72) - 78) * MathF.PI / 180
        select Circle(50 + (MathF.Cos(turn) * step * 9), 52 + (MathF.Sin(turn) * step * 9), 2.2f - (step * .35f));
}
