/*
 * Draws small sea pictures as stacks of filled vector shapes and offers them by name. Recipes
 * pairs a name with a paint method; running a recipe hands that method an IconPainter, and the
 * method lays its shapes from back to front, so the order of calls decides what covers what. The
 * methods share nothing but the constant Ink. Their coordinates are laid out for a square of about
 * 100 units with y growing downwards.
 */
using Vantor;
using static Vantor.Shape;

namespace ZOLT.Art.Icons;

/// <summary>Sharks' strengths, eggs, treasure, and small pieces of the sea.</summary>
internal sealed class SeaIcons : IIconSet
{
    private const uint Ink = 0x0A1C3B;

    /// <summary>
    /// Builds a new dictionary at each read. The keys are the names by which other icons refer to
    /// these pictures: the skill icons use "shield", "bite" and "speed" as badges, so a key renamed
    /// here must be renamed there too. A key written twice would keep the later picture without an
    /// error, because this form of initializer assigns instead of adding.
    /// </summary>
    public IEnumerable<KeyValuePair<string, IconRecipe>> Recipes => new Dictionary<string, IconRecipe>
    {
        ["bite"] = new(Bite),
        ["speed"] = new(Speed),
        ["shield"] = new(Guard),
        ["egg"] = new(Egg),
        ["fin"] = new(Fin),
        ["bubble"] = new(Bubble),
        ["spark"] = new(p => p.Fill(Star(50, 50, 46, 9, 4, 0), 0xFFFFFF)),
        ["peek"] = new(Peek),
        ["grip"] = new(Grip),
        ["hint-tail"] = new(HintTail),
    };

    private static void Bite(IconPainter p)
    {
        Shape lips = Path("M14 14 C34 4 66 4 86 14 C96 20 98 32 96 44 C92 76 72 95 50 95 C28 95 8 76 4 44 C2 32 4 20 14 14 Z", 1);
        Shape mouth = Path("M15 27 C34 18 66 18 85 27 C90 56 72 84 50 84 C28 84 10 56 15 27 Z", 1.5f);
        // The roots of both rows lie beyond the mouth's edge: in the middle the upper teeth start
        // at y 18, while the mouth begins at about y 20. Clipping to the mouth trims them, so they
        // seem to grow out of the gums.
        Shape upper = Path("M16 22 L33 20 L26 46 Z M34 20 L49.2 18 L42 50 Z M50.8 18 L66 20 L58 50 Z M67 20 L84 22 L74 46 Z", .8f);
        Shape lower = Path("M22 78 L28 54 L40 84 Z M41 88 L50 60 L59 88 Z M60 84 L72 54 L78 78 Z", .8f);
        // From the tongue on, the fills take the mouth as their clip and cannot spill over the
        // lips. The upper row goes last and covers the lower one where they meet. Before each row
        // comes a dark copy grown by 2, which stays visible as a thin rim.
        p.Body(lips)
            .Enamel(lips, 0x8FD0F2, 0x2F74B0, 6, 95, .7f, .28f, 3.4f)
            .Fill(mouth.Grow(2.6f), Ink)
            .Fill(mouth, IconPainter.Down(Rgba.Hex(0x5C0E2C), Rgba.Hex(0xB01F42), 22, 84))
            .Fill(Ellipse(50, 80, 20, 13), 0xFF7A86, 1, mouth)
            .Fill(lower.Grow(2), 0x5C0E2C, 1, mouth)
            .Fill(lower, 0xDCE9F3, 1, mouth)
            .Fill(upper.Grow(2), 0x5C0E2C, 1, mouth)
            .Fill(upper, IconPainter.Down(Rgba.White, Rgba.Hex(0xE6F1F8), 18, 50), 1, mouth);
    }

    private static void Speed(IconPainter p)
    {
        Shape bolt = Path("M58 4 L20 56 L44 56 L36 96 L82 38 L56 38 L70 4 Z", 2.5f);
        p.Body(bolt).Enamel(bolt, 0xFFF07A, 0xFF9D12, 4, 96, .7f, .28f, 3.8f);
    }

    private static void Guard(IconPainter p)
    {
        Shape shield = Path("M50 7 C62 15 76 18 88 18 C91 52 80 78 50 94 C20 78 9 52 12 18 C24 18 38 15 50 7 Z", 1.5f);
        Shape field = shield.Grow(-10.5f);
        p.Body(shield)
            .Enamel(shield, 0xF4FBFF, 0x9DB9D2, 8, 92, .8f, .3f, 3)
            .Fill(shield.Grow(-9), 0x1C4E96)
            .Enamel(field, 0x6FB8FF, 0x2566C8, 16, 86, .4f, .2f, 2.6f)
            .Fill(field & Box(75, 50, 25, 60), 0x0C2F78, .35f);
    }

    private static void Egg(IconPainter p)
    {
        Shape egg = Path("M50 6 C72 6 86 38 86 60 C86 82 70 94 50 94 C30 94 14 82 14 60 C14 38 28 6 50 6 Z");
        Shape spots = Circle(36, 40, 7) | Circle(62, 30, 5) | Circle(66, 62, 9) | Circle(40, 70, 6) | Circle(24, 60, 4);
        // The spots are clipped to the egg shrunk by 1, so a spot moved outwards still stops short
        // of the edge. The shine turns about its own centre, 36 and 24, and so tilts without
        // shifting.
        p.Body(egg)
            .Enamel(egg, 0xE9FFFB, 0x5FD0C4, 6, 94, .7f, .28f, 4.2f)
            .Fill(spots, 0x1E9AA0, .85f, egg.Grow(-1))
            .Fill(Ellipse(36, 24, 4, 8).Turn(30, 36, 24), 0xFFFFFF, .9f);
    }

    private static void Fin(IconPainter p)
    {
        Shape fin = Path("M12 80 C20 48 42 18 84 10 C70 32 70 58 86 80 Z", 2);
        p.Body(fin).Enamel(fin, 0x9FD4EE, 0x3C79AE, 10, 80, .7f, .28f, 4);
    }

    /// <summary>
    /// Calls no Body, so the middle stays see-through: alpha rises from .06 at the centre to .55 at
    /// radius 40. The rim is a disc of 40 less one of 37, which leaves 3 units.
    /// </summary>
    private static void Bubble(IconPainter p) => p
        .Fill(Circle(50, 50, 40), IconPainter.Around(new Rgba(.6f, .95f, 1, .06f), new Rgba(.75f, .97f, 1, .55f), 50, 50, 40))
        .Fill(Circle(50, 50, 40) - Circle(50, 50, 37), new Rgba(.9f, 1, 1, .75f))
        .Fill(Ellipse(34, 30, 12, 6).Turn(-40, 34, 30), 0xFFFFFF, .9f)
        .Fill(Circle(68, 70, 5), 0xFFFFFF, .5f);

    /// <summary>A shark that looks over the edge of a pop-up.</summary>
    private static void Peek(IconPainter p)
    {
        Shape fin = Path("M46.5 16 C47 8 48 0 50 -5 C52 0 53 8 53.5 16 Z", 1.2f);
        Shape head = Path("M2 112 C4 78 12 46 26 27 C34 16 43 11 50 11 C57 11 66 16 74 27 C88 46 96 78 98 112 Z", 1);
        Shape belly = Path("M-4 112 C6 86 18 72 34 69 C44 67 56 67 66 69 C82 72 94 86 104 112 Z");
        Shape mouth = Path("M19 76 C34 84 66 84 81 76 C83 96 70 112 50 112 C30 112 17 96 19 76 Z", 1.2f);
        Shape teeth = Union(Enumerable.Range(0, 7).Select(i =>
        {
            // Steps of 8.17 put the fourth of the seven teeth at 50.01, the middle of the face. A
            // tooth is 8 wide, so .17 stays free between neighbours.
            float x = 25.5f + (i * 8.17f);
            // A parabola that follows the upper lip, whose corners lie 31 from the middle, at x 19
            // and 81. It gives 82.2 at x 50 and about 78.95 for the outer teeth, so a new mouth
            // path needs new numbers here.
            float y = 77 + (5.2f * (1 - MathF.Pow((x - 50) / 31, 2)));
            return Polygon(.5f, new(x - 4, y - 2), new(x + 4, y - 2), new(x, y + 11));
        }));
        // The fin goes before the head, which then hides its root. Belly and tongue are drawn
        // larger than what shows and rely on their clips.
        p.Body(head | fin)
            .Enamel(fin, 0x5FA9D6, 0x2A5F98, -8, 16, .3f, .2f, 2)
            .Enamel(head, 0x6FB8E2, 0x2F74B0, 8, 100, .6f, .18f, 3)
            .Soft(Ellipse(50, 30, 17, 12), 0xFFFFFF, 9, .35f, head)
            .Fill(belly, IconPainter.Down(Rgba.White, Rgba.Hex(0xD5E6F2), 68, 100), 1, head)
            .Fill(mouth.Grow(1.9f), Ink, 1, head)
            .Fill(mouth, IconPainter.Down(Rgba.Hex(0x8E1537), Rgba.Hex(0x5A0C2C), 78, 100), 1, head)
            .Fill(Ellipse(50, 108, 17, 11), 0xFF7A86, 1, mouth)
            .Fill(teeth, 0xFFFFFF, 1, mouth.Grow(.6f));
        foreach (int side in (int[])[-1, 1])
        {
            // Mirrors a distance from the middle line: X(25) is 25 in the first pass and 75 in the
            // second. The glint's -1.6 is added outside X, so it falls on the left of both pupils,
            // as from one light.
            float X(float away) => 50 + (side * away);
            // Its lower edge falls from y 42 outside to 51.5 near the middle. Cut from both the
            // eye and its ink ring, it makes the scowl.
            Shape lid = Polygon(0, new(X(8), 20), new(X(44), 20), new(X(44), 42), new(X(14), 51.5f));
            Shape eye = Ellipse(X(25), 54, 9, 10) - lid;
            p.Fill(Ellipse(X(25), 54, 10.8f, 11.8f) - lid, Ink)
                .Fill(eye, IconPainter.Down(Rgba.White, Rgba.Hex(0xFFE27A), 46, 64))
                .Fill(Ellipse(X(23), 56, 4.4f, 5.8f), Ink, 1, eye)
                .Fill(Circle(X(23) - 1.6f, 54, 1.9f), 0xFFFFFF, 1, eye)
                .Fill(Taper($"M{X(13)} 51.5 L{X(37)} 43.6", 4.2f, 2.6f), Ink)
                .Fill(Ellipse(X(7), 66, 2.1f, 1.5f), Ink);
        }
    }

    /// <summary>Its fin, holding on to the edge.</summary>
    private static void Grip(IconPainter p)
    {
        Shape fin = Path("M14 14 C30 4 70 4 86 14 C94 34 84 62 66 82 C58 90 46 90 38 80 C18 60 6 36 14 14 Z", 2);
        p.Body(fin).Enamel(fin, 0x6FB8E2, 0x2A5F98, 6, 88, .6f, .28f, 4);
    }

    /// <summary>The tail of a speech bubble; its upper edge melts into the bubble's sand.</summary>
    private static void HintTail(IconPainter p) => p
        .Fill(Path("M10 0 L90 0 C74 14 64 50 50 76 C36 50 26 14 10 0 Z", 1).Grow(6), Ink, 1, Box(50, 70, 70, 60))
        .Fill(Path("M4 -12 L96 -12 L90 0 C74 14 64 50 50 76 C36 50 26 14 10 0 Z", 1), 0xF5E2BF);
}
