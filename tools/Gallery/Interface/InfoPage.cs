/*
 * Builds a shark's page from fixed sample values, downwards from the picture to the feeding
 * buttons. Fill places the frame and the single widgets itself and leaves the repeated or layered
 * parts to helpers: Stage for the picture, Strength for a row with a bar, Skill for a card. Later
 * widgets lie over earlier ones, so the call to Stage must stay after the frame and before the
 * badge, arrows and stars that overlap the picture. Nothing here computes a shark's state, so
 * texts and bar levels have to be kept in step by hand.
 */
using Vantor;

namespace ZOLT.Gallery;

/// <summary>Everything about one shark: stage, stars, level, strengths, skills and feeding.</summary>
public sealed class InfoPage : InterfaceEntry
{
    public override string Name => "info";

    public override string Summary => "a shark's page: stage, level, strengths, skills, feeding";

    protected override void Fill(SceneObject page)
    {
        page.Add<Panel>(36, 36, 1008, 1848);
        Stage(page);
        page.Add<Panel>(87, 90, 255, 75, panel => panel.Skin = Skin.Violet with { Radius = 38, LipHeight = 0 });
        page.Add<IconView>(81, 81, 90, 90, view => view.Icon = "bite");
        Say(page, "Striker", 189, 127, 36, label => label.Style = TextStyle.Scene);
        page.Add<RoundButton>(936, 48, 96, 96, button => (button.Icon, button.Skin) = ("sign-cross", Skin.Coral));
        page.Add<RoundButton>(60, 372, 84, 84, button => (button.Icon, button.Skin) = ("sign-back", Skin.Pearl));
        page.Add<RoundButton>(936, 372, 84, 84, button => (button.Icon, button.Skin) = ("sign-next", Skin.Pearl));
        page.Add<Panel>(318, 720, 444, 93, panel => panel.Skin = Skin.Capsule);
        page.Add<StarRow>(318, 721, 444, 87, stars => (stars.Count, stars.Gap, stars.OnSand) = (3, .96f, false));

        Say(page, "Nibbles", 540, 873, 72, label => label.Align = .5f);
        Say(page, "Blacktip reef shark", 540, 933, 33, label => (label.Align, label.Bold, label.Color) = (.5f, false, HouseColors.FaintText));
        page.Add<WaterBar>(150, 981, 846, 54, bar =>
        {
            // The text and the level are set apart from each other and must agree: 620 / 900 is
            // about .69.
            bar.Text = "620 / 900";
            bar.Show(.69f);
        });
        // A radius of half the side makes a disc. It spans x 75 to 177 and so covers the first 27
        // units of the bar, which has to be added before it.
        page.Add<Panel>(75, 957, 102, 102, panel => panel.Skin = Skin.Lagoon with { Radius = 51, LipHeight = 7 });
        Say(page, "14", 126, 1004, 51, label => (label.Style, label.Align) = (TextStyle.Scene, .5f));

        page.Add<TabBar>(84, 1075, 912, 110, tabs =>
        {
            tabs.Tabs.AddRange(["Strength", "Family", "Story"]);
            tabs.Bleed = 42;
        });
        // The rows are 81 units apart, and the y handed over is the middle of a row, not its top.
        Strength(page, 1239, "bite", "Bite", .62f, .72f, "318", "12", bar => bar.Skin = Skin.Coral);
        Strength(page, 1320, "speed", "Speed", .80f, .86f, "406", "6", bar => bar.Skin = Skin.Sun);
        Strength(page, 1401, "shield", "Guard", .38f, .50f, "197", "15", bar =>
            (bar.TopColor, bar.BottomColor) = (Rgba.Hex(0x8CC8FF), Rgba.Hex(0x2F6FD6)));

        Skill(page, 0, "bite", Skin.Coral, "Crunch", 3);
        Skill(page, 1, "speed", Skin.Lagoon, "Dash", 2);
        Skill(page, 2, "shield", Skin.Grey, "Shell", 0);

        page.Add<HoldButton>(84, 1659, 624, 162, button => (button.Text, button.Price, button.Level) = ("Hold to feed", "[food]40", .8f));
        page.Add<Button>(732, 1659, 264, 162, button => (button.Text, button.TextSize, button.Detail, button.Disabled) = ("Evolve", 42, "Level 15", true));
    }

    private static void Stage(SceneObject page)
    {
        page.Add<Panel>(63, 63, 954, 708, panel => panel.Skin = new Skin
        {
            Top = Rgba.Hex(0x39C3D6), Bottom = Rgba.Hex(0x0B4686), Outline = Rgba.Hex(0x5E3E1E, .9f), Rim = Rgba.Hex(0x04183A, .6f),
            WellDepth = 24, Radius = 48, OutlineWidth = 4.5f,
        });
        // The window lies 3 units inside the panel on all sides, with a radius 3 smaller, so the
        // masked scene leaves the panel's outline uncovered. Children of the window are placed
        // from its own corner, not from the page's.
        var window = new SceneObject("Window", page);
        window.AddScript<Placement>(place => (place.Left, place.Top, place.Width, place.Height) = (66, 66, 948, 702));
        window.AddScript<Mask>(mask => mask.Radius = 45);
        // The square's middle is at 474, -186: halfway across the window and above its top edge,
        // so the rays come down from outside the picture. The angles 34 and 146 lie evenly about
        // 90.
        window.Add<Rays>(-506, -1166, 1960, 1960, rays =>
        {
            (rays.Color, rays.Count, rays.Speed, rays.Thickness) = (Rgba.Hex(0xC8FFFF, .2f), 7, 0, .62f);
            (rays.From, rays.To) = (34, 146);
        });
        window.Add<Glow>(24, -126, 900, 900, glow => glow.Color = Rgba.Hex(0x8FF5FF, .42f));
        window.Add<Ground>(0, 516, 948, 186);
        window.Add<Glow>(150, 534, 660, 132, glow => glow.Color = Rgba.Hex(0x3A2412, .62f));
        // Added to the page and not to the window, so the mask does not cut it: its box starts at
        // y 21, while the window starts at 66.
        page.Add<IconView>(186, 21, 720, 720, view => view.Icon = "shark-reef");
    }

    /// <summary>
    /// Draws one row around the middle line y, which is why the icon, bar and arrow subtract half
    /// their height. The bar takes level and ahead as fractions, .62 and .72 for Bite, while value
    /// and gain are ready-made texts that nothing checks against them.
    /// </summary>
    private static void Strength(
        SceneObject page, float y, string icon, string name, float level, float ahead, string value, string gain, Action<WaterBar> paint)
    {
        page.Add<IconView>(81, y - 36, 72, 72, view => view.Icon = icon);
        Say(page, name, 174, y, 39, label => label.Bold = false);
        page.Add<WaterBar>(342, y - 22.5f, 408, 45, bar =>
        {
            bar.Ahead = ahead;
            bar.Show(level);
            // The caller's colours come last, after the level is set. They are passed as an action
            // because rows differ in what they set: two give a whole skin, Guard a pair of
            // colours.
            paint(bar);
        });
        Say(page, value, 858, y, 45, label => label.Align = 1);
        page.Add<IconView>(879, y - 18, 36, 36, view => (view.Icon, view.Tint) = ("sign-up", HouseColors.Gain));
        Say(page, gain, 920, y, 39, label => label.Color = HouseColors.Gain);
    }

    /// <summary>
    /// Draws card number place, counted from 0. A level of 0 means locked: the icon turns grey and
    /// faint, a lock and the needed level appear, and the method returns before the dots are drawn.
    /// </summary>
    private static void Skill(SceneObject page, int place, string icon, Skin skin, string name, int level)
    {
        // Cards are 294 wide with a gap of 15, so places 0 to 2 start at 84, 393 and 702. The
        // third ends at 996, in line with the tabs and buttons; a fourth would leave the page.
        float x = 84 + (place * 309);
        const float y = 1461;
        bool locked = level == 0;
        page.Add<Panel>(x, y, 294, 150, panel => (panel.Skin, panel.Radius) = (Skin.Card, 30));
        page.Add<Panel>(x + 21, y + 19, 108, 108, panel => panel.Skin = skin with { Radius = 54, LipHeight = 7 });
        page.Add<IconView>(x + 34.5f, y + 29.5f, 81, 81, view => (view.Icon, view.Grey, view.Alpha) = (icon, locked ? 1 : 0, locked ? .6f : 1));
        Say(page, name, x + 147, y + 51, 36, label => label.Color = locked ? HouseColors.FaintText : HouseColors.Text);
        if (locked)
        {
            page.Add<IconView>(x + 86.5f, y + 82.5f, 51, 51, view => view.Icon = "lock");
            Say(page, "Level 18", x + 147, y + 100, 30, label => (label.Bold, label.Color) = (false, HouseColors.FaintText));
            return;
        }

        // Four dots stand for the levels, and those below level are lit: level 3 lights dots 0, 1
        // and 2. A level above 4 would look the same as 4.
        for (int i = 0; i < 4; i++)
        {
            page.Add<Panel>(x + 148 + (i * 31), y + 89, 22, 22, panel => panel.Skin = i < level
                ? Skin.Flat(Rgba.Hex(0x5BE0E2), 11) with { Bottom = Rgba.Hex(0x1488B8), Outline = Rgba.Ink, OutlineWidth = 3 }
                : Skin.Flat(Rgba.Hex(0xDFC69A), 11) with { Outline = Rgba.Hex(0x9C7244, .7f), OutlineWidth = 2 });
        }
    }

    /// <summary>The sand of the stage.</summary>
    private sealed class Ground : Widget
    {
        /// <summary>
        /// The sand is painted as water in sandy colours, with waves 12 high and 700 long, so that
        /// its top edge is a gentle dune. The with expression changes a copy and leaves
        /// WaterLook.Dune as it is.
        /// </summary>
        protected override void Paint(Painter painter) => painter.Water(Bounds, 0, .8f, WaterLook.Dune with
        {
            Shallow = Rgba.Hex(0xEFD6A2),
            Deep = Rgba.Hex(0xB98A55),
            WaveHeight = 12,
            WaveLength = 700,
            Phase = .4f,
        });
    }
}
