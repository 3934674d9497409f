/*
 * Draws each sign from strokes, boxes, circles and closed paths joined with |, and offers it as a
 * recipe that hands the finished shape to Sign. Names get the prefix "sign-" only on the way out,
 * so the keys of the table are written without it.
 */
using static Vantor.Shape;

namespace Vantor;

/// <summary>Flat white signs for coloured buttons.</summary>
internal sealed class SignIcons : IIconSet
{
    /// <summary>
    /// The full width of a stroke. Its round ends add half of it, so the cross with points from 26
    /// to 74 covers 17.5 to 82.5.
    /// </summary>
    private const float Pen = 17;

    public IEnumerable<KeyValuePair<string, IconRecipe>> Recipes
    {
        get
        {
            // Built anew whenever the property is read. A key used twice would silently replace
            // the earlier sign.
            var signs = new Dictionary<string, Shape>
            {
                ["plus"] = Line(50, 20, 50, 80, 19) | Line(20, 50, 80, 50, 19),
                ["minus"] = Line(20, 50, 80, 50, 19),
                ["cross"] = Stroke("M26 26 L74 74 M74 26 L26 74", Pen),
                ["tick"] = Stroke("M20 54 L42 75 L81 29", Pen),
                ["back"] = Stroke("M60 20 L30 50 L60 80", Pen),
                ["next"] = Stroke("M40 20 L70 50 L40 80", Pen),
                ["up"] = Stroke("M22 48 L50 20 L78 48", Pen) | Line(50, 26, 50, 82, Pen),
                ["down"] = Stroke("M22 52 L50 80 L78 52", Pen) | Line(50, 74, 50, 18, Pen),
                ["swap"] = Stroke("M20 36 L76 36 M60 18 L78 36 L60 54", 12) | Stroke("M80 70 L24 70 M40 54 L22 70 L40 88", 12),
                ["pause"] = Box(33, 50, 9, 30, 5) | Box(67, 50, 9, 30, 5),
                ["play"] = Path("M30 20 L80 50 L30 80 Z", 5),
                ["fast"] = Path("M14 24 L48 50 L14 76 Z", 4) | Path("M50 24 L86 50 L50 76 Z", 4),
                ["bang"] = Path("M41 14 L59 14 L55 58 L45 58 Z", 4) | Circle(50, 78, 9.5f),
                ["info"] = Box(50, 62, 8, 24, 4) | Circle(50, 24, 9.5f),
                ["question"] = Stroke("M32 34 C32 12 68 12 68 34 C68 48 50 48 50 62", 14) | Circle(50, 82, 9.5f),
                ["fin"] = Path("M12 80 C20 48 42 18 84 10 C70 32 70 58 86 80 Z", 2),
                ["sound"] = Path("M16 38 L30 38 L50 20 L50 80 L30 62 L16 62 Z", 4) | Arc(52, 50, 17, -48, 48, 9) | Arc(52, 50, 33, -48, 48, 9),
                ["search"] = Arc(43, 43, 23, 0, 360, 12) | Line(62, 62, 82, 82, Pen),
                ["more"] = Circle(22, 50, 10) | Circle(50, 50, 10) | Circle(78, 50, 10),
            };
            // Runs lazily: walking the result again makes new recipes around the same shapes.
            return signs.Select(sign => KeyValuePair.Create("sign-" + sign.Key, new IconRecipe(p => p.Sign(sign.Value))));
        }
    }
}
