/*
 * Draws the icons of menus from plain shapes and gives each a name under which other code, such as
 * IconMix, can ask for it. Recipes ties a name to a painter method, which runs only when the icon
 * is painted. The painters share a pattern: build shapes on a sheet of 0 to 100 with y growing
 * downwards, hand their union to Body, then lay colours from back to front. The order of the
 * chained calls therefore decides what covers what. They share no state, only colours and the
 * fin's path from CurrencyIcons.
 */
using Vantor;
using static Vantor.Shape;

namespace ZOLT.Art.Icons;

/// <summary>Places to go and things to do.</summary>
internal sealed class MenuIcons : IIconSet
{
    private const uint GoldTop = 0xFFE98A;
    private const uint GoldBottom = 0xF59A1B;
    private const uint SteelTop = 0xF4FBFF;
    private const uint SteelBottom = 0x9DB9D2;

    public IEnumerable<KeyValuePair<string, IconRecipe>> Recipes => new Dictionary<string, IconRecipe>
    {
        ["gear"] = new(GearWheel),
        ["lock"] = new(Lock),
        ["clock"] = new(Clock),
        ["mail"] = new(Mail),
        ["clan"] = new(Clan),
        ["shop"] = new(Shop),
        ["quest"] = new(Quest),
        ["duel"] = new(Duel),
        ["gift"] = new(Gift),
        ["hammer"] = new(Hammer),
        ["map"] = new(Map),
        ["book"] = new(Book),
        ["tick"] = new(p => Check(p, Stroke("M18 54 L41 76 L83 28", 17), 0xC8FF8A, 0x2FB84E)),
        ["cross"] = new(p => Check(p, Stroke("M24 24 L76 76 M76 24 L24 76", 18), 0xFF9A8A, 0xE0303F)),
    };

    /// <summary>
    /// The tooth is drawn once at the top and turned in steps of 45 degrees, so it must overlap the
    /// hub there and the hub must sit in the middle of the sheet.
    /// </summary>
    private static Shape Gear(Shape hub, Shape tooth) =>
        hub | Union(Enumerable.Range(0, 8).Select(i => tooth.Turn(i * 45)));

    /// <summary>
    /// The colours run from 18 to 84 for both marks, which is about the height they cover with
    /// their stroke: the tick reaches from 19.5 to 84.5.
    /// </summary>
    private static void Check(IconPainter p, Shape mark, uint top, uint bottom) =>
        p.Body(mark).Enamel(mark, top, bottom, 18, 84, .55f, .2f, 3);

    private static void GearWheel(IconPainter p)
    {
        // The hub's edge is at 20 and the tooth reaches down to 26, so no gap opens between them.
        // The hole is cut from the body as well as from the enamel; otherwise the body would fill
        // it.
        Shape wheel = Gear(Circle(50, 50, 30), Box(50, 16, 8.5f, 10, 3));
        p.Body(wheel - Circle(50, 50, 13))
            .Enamel(wheel - Circle(50, 50, 13), SteelTop, SteelBottom, 8, 92, .8f, .3f, 3.4f);
    }

    private static void Lock(IconPainter p)
    {
        // The arc ends at 32 and 68, which is 50 less and plus its radius of 18, and the two lines
        // carry on from there. They run down to 52, past the upper edge of the body at 41, which
        // is painted later and hides their ends.
        Shape shackle = Arc(50, 36, 18, 180, 360, 11) | Line(32, 36, 32, 52, 11) | Line(68, 36, 68, 52, 11);
        Shape body = Box(50, 66, 32, 25, 9);
        p.Body(shackle | body)
            .Enamel(shackle, 0xEAF4FB, 0x8FA9C4, 12, 52, .6f, .3f, 2.6f)
            .Enamel(body, 0xFFD95E, 0xF0921A, 41, 91, .65f, .28f, 3.6f)
            .Fill(Circle(50, 62, 7) | Box(50, 72, 3.6f, 9, 3), 0x6B3A06);
    }

    private static void Clock(IconPainter p)
    {
        Shape rim = Circle(50, 52, 40);
        Shape knob = Box(50, 8, 9, 5, 3);
        // The pale disc laid on this face sits 2 lower and is 1 smaller, which leaves a darker
        // crescent 3 units thick at the top. At the bottom it would stick out by 1, so it is cut
        // to the face.
        Shape face = Circle(50, 52, 29);
        p.Body(rim | knob)
            .Enamel(knob, 0xFF9A6B, 0xE2483C, 3, 13, .3f, .2f, 2)
            .Enamel(rim, 0xFF9A6B, 0xE2483C, 12, 92, .6f, .28f, 3.4f)
            .Fill(face, 0xB9CFE0)
            .Fill(Circle(50, 54, 28), 0xF8FCFF, 1, face)
            .Fill(Line(50, 53, 50, 34, 6.5f) | Line(50, 53, 63, 59, 6.5f), 0x0A1C3B)
            .Fill(Circle(50, 53, 5), 0xE2483C);
    }

    private static void Mail(IconPainter p)
    {
        Shape paper = Box(50, 52, 43, 31, 8);
        // The flap comes after the creases and its own shadow, which it must cover. Shadow and
        // flap are both cut to the paper, as the flap starts at 20 and the paper only at 21.
        Shape flap = Path("M8 20 L92 20 C80 40 64 58 50 60 C36 58 20 40 8 20 Z", 2);
        p.Body(paper)
            .Enamel(paper, 0xFFFFFF, 0xC9DDED, 21, 83, .5f, .25f, 3.4f)
            .Fill(Stroke("M10 80 L38 54 M90 80 L62 54", 4), 0xA3BFD6, 1, paper)
            .Fill(flap.Move(0, 3.5f), 0x8FAECA, .9f, paper)
            .Enamel(flap, 0xFFFFFF, 0xDDEBF6, 20, 60, 0, 0, 3, paper)
            .Enamel(Circle(50, 58, 12), 0xFF8B7A, 0xE23C45, 46, 70, .5f, .28f, 2.6f)
            .Fill(Path(CurrencyIcons.FinPath, 1).Scale(.2f, 48, 58), 0xFFFFFF);
    }

    private static void Clan(IconPainter p)
    {
        Shape shield = Path("M50 7 C62 15 76 18 89 18 C92 52 80 78 50 94 C20 78 8 52 11 18 C24 18 38 15 50 7 Z", 1.5f);
        Shape fin = Path(CurrencyIcons.FinPath, 1.5f).Scale(.6f, 49, 50);
        // The field shrinks by 9.5 and the dark layer beneath it by 8, so a line of 1.5 stays
        // visible inside the golden rim.
        p.Body(shield)
            .Enamel(shield, GoldTop, 0xF09A1E, 8, 92, .7f, .28f, 3)
            .Fill(shield.Grow(-8), 0x0C5E78)
            .Enamel(shield.Grow(-9.5f), 0x3BD6CF, 0x0E7FA0, 16, 86, .4f, .2f, 2.6f)
            .Fill(fin.Move(0, 3), 0x0A5570, .7f)
            .Fill(fin, 0xFFFFFF);
    }

    private static void Shop(IconPainter p)
    {
        // The count is tied to the steps below: the awning is 68 wide at the top and 92 at the
        // bottom, and a fifth of these is 13.6 and 18.4. Another count needs other steps.
        const int stripes = 5;
        Shape house = Box(50, 66, 33, 24, 4);
        Shape awning = Path("M16 14 L84 14 L96 42 C96 54 80 54 76 44 C74 54 58 54 54 46 L46 46 C42 54 26 54 24 44 C20 54 4 54 4 42 Z", 2);
        p.Body(house | awning)
            .Enamel(house, 0xFFE9C4, 0xE5B77C, 42, 90, .4f, .25f, 3)
            .Fill(Box(37, 72, 10, 14, 3), 0x8A4B2A)
            .Fill(Box(37, 73, 7.5f, 12, 2), 0x5E2F1D)
            .Fill(Box(66, 67, 11, 9, 3), 0x0E6E92)
            .Fill(Box(66, 68.5f, 9, 7, 2), 0x7BE8F0);
        for (int i = 0; i < stripes; i++)
        {
            // Stripe 1, for example, runs from 29.6 to 43.2 at the top and from 22.4 to 40.8 at
            // the bottom. Its round end has half the lower width as radius, 9.2, so neighbours
            // just touch.
            float bottom = 4 + (i * 18.4f);
            float top = 16 + (i * 13.6f);
            Shape stripe = Polygon(0, new(top, 13), new(top + 13.6f, 13), new(bottom + 18.4f, 42), new(bottom, 42))
                | Circle(bottom + 9.2f, 42, 9.2f);
            // Even stripes are red, and as there are five, both outer ones are.
            var (light, deep) = i % 2 == 0 ? (0xFF8466u, 0xE53F46u) : (0xFFFFFFu, 0xD6E6F2u);
            p.Fill(stripe.Move(0, 3), 0x5E2F1D, .35f, house)
                .Fill(stripe, IconPainter.Down(Rgba.Hex(light), Rgba.Hex(deep), 14, 50));
        }

        p.Fill(Box(50, 16, 33, 2.2f, 2), 0xFFFFFF, .5f);
    }

    private static void Quest(IconPainter p)
    {
        Shape paper = Path("M24 16 L78 16 L78 82 L24 82 Z", 3);
        // The rolls are painted after the paper to cover its straight ends at 16 and 82. The seal
        // comes last and overlaps the lower roll; the third line of writing stops at 52 to leave
        // it room.
        Shape upper = Box(51, 15, 36, 8.5f, 8);
        Shape lower = Box(47, 84, 36, 8.5f, 8);
        p.Body(paper | upper | lower)
            .Enamel(paper, 0xFFF4DA, 0xF0D3A0, 16, 84, .2f, .22f, 3)
            .Fill(Line(36, 36, 66, 36, 5.5f) | Line(36, 49, 66, 49, 5.5f) | Line(36, 62, 52, 62, 5.5f), 0x9A6B3F)
            .Enamel(upper, 0xFFE0A8, 0xD99A52, 7, 24, .6f, .3f, 2.6f)
            .Enamel(lower, 0xFFE0A8, 0xD99A52, 76, 92, .6f, .3f, 2.6f)
            .Enamel(Circle(66, 67, 10.5f), 0xFF8B7A, 0xDB3440, 56, 78, .5f, .3f, 2.4f);
    }

    private static void Duel(IconPainter p)
    {
        Shape blade = Path("M50 4 C62 18 63 42 58 64 L42 64 C37 42 38 18 50 4 Z", 1);
        Shape guard = Box(50, 66, 17, 5.5f, 4);
        Shape grip = Box(50, 80, 5.5f, 12, 4);
        // Each sword gets its own body within the loop, so that the second one lies wholly over
        // the first where they cross.
        foreach (float turn in (float[])[-42, 42])
        {
            Shape Turned(Shape part) => part.Turn(turn, 50, 52);
            p.Body(Turned(blade | guard | grip), 4)
                .Enamel(Turned(blade), 0xFFFFFF, 0xB7CEE0, 4, 64, .5f, .3f, 3)
                .Enamel(Turned(grip), 0xC47A45, 0x7C4322, 60, 94, .3f, .2f, 2)
                .Enamel(Turned(guard), 0xFFD95E, 0xF0921A, 50, 80, .5f, .25f, 2.4f);
        }
    }

    private static void Gift(IconPainter p)
    {
        Shape box = Box(50, 66, 34, 26, 5);
        // The lid reaches from 29 to 51 and so covers the box's upper edge at 40. The box's ribbon
        // and the lid's shadow must be painted before it, the knot after it.
        Shape lid = Box(50, 40, 40, 11, 5);
        Shape bow = Ellipse(36, 20, 14, 9).Turn(25, 36, 20) | Ellipse(64, 20, 14, 9).Turn(-25, 64, 20);
        p.Body(box | lid | bow)
            .Enamel(bow, GoldTop, GoldBottom, 10, 30, .5f, .28f, 2.6f)
            .Enamel(box, 0x4FD9CF, 0x12869F, 40, 92, .35f, .28f, 3.4f)
            .Enamel(Box(50, 66, 8, 26), 0xFFE27A, GoldBottom, 40, 92, 0, 0, 2, box)
            .Fill(Box(50, 53, 36, 4), 0x0A1C3B, .25f, box)
            .Enamel(lid, 0x86F0E4, 0x20A3B2, 29, 51, .6f, .25f, 3)
            .Enamel(Box(50, 40, 9, 11), 0xFFF0A8, 0xFFB52B, 29, 51, 0, 0, 2, lid)
            .Enamel(Circle(50, 25, 7), GoldTop, GoldBottom, 18, 32, .5f, .25f, 2);
    }

    private static void Hammer(IconPainter p)
    {
        static Shape Turned(Shape part) => part.Turn(40);
        // All parts are placed as if the hammer stood upright and then turned by the same angle,
        // so change positions in the upright drawing. The bands are 2 higher than the head on
        // either side and stand out from it.
        Shape handle = Turned(Box(50, 62, 7, 36, 6));
        Shape head = Turned(Box(50, 24, 31, 15, 5));
        Shape bands = Turned(Box(23, 24, 5, 17, 3) | Box(77, 24, 5, 17, 3));
        p.Body(handle | head | bands)
            .Enamel(handle, 0xE0A066, 0x8A4B26, 20, 96, .45f, .28f, 3)
            .Enamel(head, SteelTop, 0x8FAECA, 5, 60, .7f, .3f, 3.4f)
            .Enamel(bands, 0xFFE27A, 0xF0921A, 5, 60, .5f, .25f, 2.2f);
    }

    private static void Map(IconPainter p)
    {
        Shape paper = Path("M8 22 L36 12 L64 22 L92 12 L92 78 L64 88 L36 78 L8 88 Z", 2.5f);
        // The middle panel reaches 4 beyond the paper above and below and is cut to it. It is
        // filled twice: solid under the sea, then as a faint shade over it, so that the water
        // looks folded too.
        Shape fold = Path("M36 8 L64 18 L64 92 L36 82 Z");
        p.Body(paper)
            .Fill(paper, 0xFFF0D0)
            .Fill(fold, 0xE3BE8A, 1, paper)
            .Fill(Path("M0 70 C20 50 40 76 60 56 C76 42 86 52 100 40 L100 100 L0 100 Z"), 0x3CC6C8, .9f, paper)
            .Fill(fold, 0x0A1C3B, .14f, paper)
            .Fill(Stroke("M18 40 L28 34 M38 32 L48 36 M58 42 L66 38", 4.5f), 0xE2483C)
            .Fill(Stroke("M72 26 L82 36 M82 26 L72 36", 5), 0xE2483C);
    }

    private static void Book(IconPainter p)
    {
        Shape cover = (Path("M50 24 C38 14 20 14 6 18 L6 80 C20 76 38 76 50 86 Z", 2)
            | Path("M50 24 C62 14 80 14 94 18 L94 80 C80 76 62 76 50 86 Z", 2)).Grow(1);
        // The pages end at 11 and 89, the cover at 6 and 94, which leaves a rim of the cover in
        // sight. The stroke down the middle comes after both pages and hides their seam.
        Shape leftPage = Path("M50 22 C40 12 24 11 11 14 L11 73 C24 70 40 71 50 80 Z", 1.5f);
        Shape rightPage = Path("M50 22 C60 12 76 11 89 14 L89 73 C76 70 60 71 50 80 Z", 1.5f);
        p.Body(cover)
            .Fill(cover, 0x157F9C)
            .Enamel(leftPage, 0xFFFFFF, 0xE6D3B0, 12, 80, .2f, 0, 2)
            .Enamel(rightPage, 0xFFF9EA, 0xE0C79B, 12, 80, .2f, .1f, 2)
            .Fill(Stroke("M50 24 L50 78", 3), 0xA97F4D)
            .Fill(Path(CurrencyIcons.FinPath, 2).Scale(.3f, 29, 40), 0x1FA0B0)
            .Fill(Line(62, 34, 79, 31, 4) | Line(62, 46, 79, 43, 4) | Line(62, 58, 73, 56, 4), 0xB08A58);
    }
}
