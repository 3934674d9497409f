/*
 * Paints three signs in a picture of 100 by 100. Two are emblems, scaled down and coloured by
 * Plain; Popper builds the third from a cone, streamers, a star and dots.
 */
using Vantor;
using static Vantor.Shape;

namespace ZOLT.Art.Icons;

/// <summary>The signs of parties: "party" for one that is ready, "party-note" for the wish for one, "party-level" for its great reward.</summary>
public sealed class PartyIcons : IIconSet
{
    public IEnumerable<KeyValuePair<string, IconRecipe>> Recipes => new Dictionary<string, IconRecipe>
    {
        ["party"] = new(Popper),
        ["party-note"] = new(static p => Plain(p, Emblems.Note.Scale(.88f), 0xFFB0DC, 0xE2458F)),
        ["party-level"] = new(static p => Plain(p, Emblems.Up.Scale(.9f), 0xFFF08A, 0xFFA01C)),
    };

    private static void Plain(IconPainter p, Shape shape, uint top, uint bottom) => p.Body(shape).Enamel(shape, top, bottom, 10, 90, .7f, .28f, 3.6f);

    private static void Popper(IconPainter p)
    {
        Shape cone = Path("M11 89 L30 38 C46 40 60 54 62 70 Z", 2);
        Shape mouth = Ellipse(46, 54, 22, 8).Turn(45, 46, 54);
        Shape pink = Stroke("M50 48 C58 40 50 30 60 26 C66 23 68 18 66 12", 6);
        Shape teal = Stroke("M54 54 C64 48 70 58 78 52 C82 49 85 50 88 52", 6);
        Shape star = Star(81, 27, 12, 6, 5, -80, 1.5f);
        Shape dots = Circle(38, 20, 5.5f) | Circle(80, 74, 5.5f);
        // One body under the union of the pieces gives them a shared outline, so the plain fills
        // need none of their own. The stripes are cut to the cone, and the streamers come after
        // the mouth so that they seem to fly out of it.
        p.Body(cone | mouth | pink | teal | star | dots)
            .Enamel(cone, 0xFFE56E, 0xFFA01C, 38, 90, .7f, .28f, 3.4f)
            .Fill(Stroke("M18 56 L44 82 M10 72 L28 90", 7), 0xF2493F, 1, cone)
            .Fill(mouth, 0x6E3DE6)
            .Fill(pink, 0xFF7DB8)
            .Fill(teal, 0x5BE0E2)
            .Enamel(star, 0xFFF6B0, 0xFFC02C, 15, 39, .6f, .2f, 1.6f)
            .Fill(dots, 0xA6EE58);
    }
}
