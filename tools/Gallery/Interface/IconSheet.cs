/*
 * Lays out three bands on a page 1080 units wide: 30 captioned icons on cards, 14 signs on round
 * buttons, and three icons repeated at four sizes. Fill works downwards with fixed coordinates,
 * and Line draws the rule above the second and third bands. The last captions centre on y 1249 and
 * the last buttons end at 1647, so one more row in either grid would run into the rule at 1326 or
 * 1680.
 */
using Vantor;

namespace ZOLT.Gallery;

/// <summary>Icons on cards, signs on buttons, and three icons at four sizes.</summary>
public sealed class IconSheet : InterfaceEntry
{
    private const int Columns = 6;

    public override string Name => "icons";

    public override string Summary => "icons and signs of the interface";

    protected override void Fill(SceneObject page)
    {
        page.Add<Panel>(24, 24, 1032, 1872, panel => panel.Radius = 60);
        page.Add<PageHeader>(27, 27, 1026, 117, header => (header.Text, header.TextSize, header.Radius) = ("Icons", 60, 56));
        (string Icon, string Word)[] icons =
        [
            ("coin", "coin"), ("diamond", "diamond"), ("food", "food"), ("trophy", "trophy"), ("star", "star"), ("heart", "heart"),
            ("gear", "settings"), ("lock", "lock"), ("clock", "clock"), ("mail", "mail"), ("clan", "clan"), ("shop", "shop"),
            ("quest", "quests"), ("bite", "bite"), ("speed", "speed"), ("shield", "guard"), ("egg", "breeding"), ("fin", "fin"),
            ("duel", "duel"), ("gift", "gift"), ("hammer", "build"), ("tick", "yes"), ("cross", "no"), ("chest", "chest"),
            ("chest-open", "chest, open"), ("map", "map"), ("book", "book"), ("sharks", "sharks"), ("star-pit", "empty star"), ("bubble", "bubble"),
        ];
        for (int i = 0; i < icons.Length; i++)
        {
            // x and y are the middle of a card: the remainder picks the column, the whole quotient
            // the row. Icon 8 falls in column 2 of row 1, at 456, 471.
            float x = 120 + (i % Columns * 168);
            float y = 246 + (i / Columns * 225);
            page.Add<Panel>(x - 75, y - 75, 150, 150, panel => panel.Skin = Skin.Card with { Radius = 33, ShadowBlur = 0 });
            if (icons[i].Icon == "bubble")
            {
                // Leaves 3 units of the card showing on every side, and the radius is 3 less than
                // the card's 33 so that the corners run parallel.
                page.Add<Panel>(x - 72, y - 72, 144, 144, panel => panel.Skin = Skin.Flat(Rgba.Hex(0x1E86B4), 30) with { Bottom = Rgba.Hex(0x12508C) });
            }

            // The lambda captures i itself, one variable for the whole loop, so it relies on being
            // run within Add. Run after the loop, it would read index 30, past the end.
            page.Add<IconView>(x - 57, y - 57, 114, 114, view => view.Icon = icons[i].Icon);
            Say(page, icons[i].Word, x, y + 103, 28, Small());
        }

        Line(page, 1326);
        Say(page, "Signs: one flat white shape, for coloured buttons", 540, 1377, 33, label => label.Align = .5f);
        (string Sign, Skin Skin)[] signs =
        [
            ("plus", Skin.Kelp), ("cross", Skin.Coral), ("tick", Skin.Kelp), ("back", Skin.Lagoon), ("next", Skin.Lagoon), ("up", Skin.Kelp),
            ("swap", Skin.Lagoon), ("pause", Skin.Lagoon), ("play", Skin.Kelp), ("fast", Skin.Sun),
            ("bang", Skin.Coral), ("info", Skin.Lagoon), ("fin", Skin.Lagoon), ("sound", Skin.Lagoon),
        ];
        for (int i = 0; i < signs.Length; i++)
        {
            page.Add<RoundButton>(48 + (i % 8 * 126), 1416 + (i / 8 * 129), 102, 102, button =>
                (button.Icon, button.Skin) = ("sign-" + signs[i].Sign, signs[i].Skin));
        }

        Line(page, 1680);
        float left = 66;
        foreach (int size in (int[])[33, 48, 66, 96])
        {
            foreach (string icon in (string[])["coin", "bite", "clan"])
            {
                page.Add<IconView>(left, 1764 - (size / 2f), size, size, view => view.Icon = icon);
                left += size * 1.16f;
            }

            // By now left stands three steps of 1.16 sizes past the group's start, so going back
            // half of that, 1.74 sizes, centres the number under the group. For size 33 that is
            // 180.84 - 57.42 = 123.42.
            Say(page, size.ToString(), left - (size * 1.74f), 1842, 28, Small());
            left += 40;
        }
    }

    private static void Line(SceneObject page, float y) =>
        page.Add<Panel>(45, y, 990, 3, panel => panel.Skin = Skin.Flat(Rgba.Hex(0xD2AE7A)));
}
