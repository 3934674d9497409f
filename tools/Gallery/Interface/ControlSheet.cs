/*
 * Lays out the design system on one page, a section for each helper that Fill calls, from
 * materials down to type sizes. The sections are independent of each other and hold fixed heights
 * on the page, so a taller one means moving those below it. Ordinary controls are used where they
 * can show a state by themselves. States that last only a moment are drawn by FrozenPress, which
 * takes the depth of the press as a number instead of following the mouse.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Gallery;

/// <summary>Materials, states and every control that holds a value. All of it answers the mouse.</summary>
public sealed class ControlSheet : InterfaceEntry
{
    public override string Name => "controls";

    public override string Summary => "materials, states and controls; try them";

    protected override void Fill(SceneObject page)
    {
        page.Add<Panel>(24, 24, 1032, 1872, panel => panel.Radius = 60);
        page.Add<PageHeader>(27, 27, 1026, 117, header => (header.Text, header.TextSize, header.Radius) = ("Controls", 60, 56));
        Materials(page);
        States(page);
        Motion(page);
        Quantities(page);
        Settings(page);
        Type(page);
    }

    private static void Head(SceneObject page, string text, float y) =>
        Say(page, text, 66, y, 33, label => label.Color = HouseColors.SecondText);

    private static void Materials(SceneObject page)
    {
        Head(page, "Materials", 204);
        (string Name, Skin Skin, string Use)[] materials =
        [
            ("coral", Skin.Coral, "act"), ("kelp", Skin.Kelp, "confirm"), ("sun", Skin.Sun, "reward"), ("lagoon", Skin.Lagoon, "go, open"),
            ("violet", Skin.Violet, "premium"), ("pearl", Skin.Pearl, "cancel"), ("grey", Skin.Grey, "closed"),
        ];
        // Seven samples of 120, set 137 apart from 66, end at 1008; an eighth would run over the
        // panel's edge at 1056.
        for (int i = 0; i < materials.Length; i++)
        {
            float x = 66 + (i * 137);
            // The setup has to run inside Add: the loop has a single i, which is 7 and past the
            // array's end once the loop is done.
            page.Add<Panel>(x, 237, 120, 96, panel => (panel.Skin, panel.Radius) = (materials[i].Skin, 33));
            Say(page, materials[i].Name, x + 60, 363, 30, label => label.Align = .5f);
            Say(page, materials[i].Use, x + 60, 399, 27, Small());
        }
    }

    private static void States(SceneObject page)
    {
        Head(page, "States", 468);
        // The loop below goes by position: 1 and 2 are frozen, 3 is disabled and 4 is chosen.
        // Inserting a state shifts those meanings.
        string[] states = ["Rest", "Hover", "Pressed", "Disabled", "Selected"];
        for (int i = 0; i < states.Length; i++)
        {
            float x = 66 + (i * 195);
            // Hover and press depend on the mouse in a real button, so these two are held by
            // FrozenPress: hover with a press of -.25, pressed with 1.
            if (i is 1 or 2)
            {
                page.Add<FrozenPress>(x, 501, 168, 108, frozen =>
                    (frozen.Skin, frozen.Press, frozen.Hover, frozen.Text) = (Skin.Lagoon with { Radius = 39 }, i == 1 ? -.25f : 1, i == 1 ? 1 : 0, "Feed"));
            }
            else
            {
                page.Add<Button>(x, 501, 168, 108, button =>
                    (button.Text, button.TextSize, button.Disabled, button.Chosen) = ("Feed", 42, i == 3, i == 4));
            }

            Say(page, states[i], x + 84, 645, 30, Small());
        }
    }

    private static void Motion(SceneObject page)
    {
        Head(page, "One press, in milliseconds", 714);
        (string Time, double Pressed, double Let)[] moments =
        [
            ("0", 0, 1), ("35", .035, 1), ("70", .07, 1), ("up 0", .07, 0), ("+60", 1, .06), ("+110", 1, .11), ("+170", 1, .17), ("+240", 1, .24),
        ];
        for (int i = 0; i < moments.Length; i++)
        {
            float x = 66 + (i * 120);
            // Every sample replays its own press from time 0, so none depends on the one before
            // it.
            var motion = new ButtonMotion();
            motion.Press(0);
            double now = moments[i].Pressed;
            // The caption "up 0" releases at .07 and looks at .07; "+60" releases after a full
            // second and looks at 1.06.
            if (moments[i].Let < 1)
            {
                motion.Let(now);
                now += moments[i].Let;
            }

            // The motion is asked once for a single moment, and the resulting depth stays as it
            // is.
            page.Add<FrozenPress>(x, 747, 102, 102, frozen =>
                (frozen.Skin, frozen.Press, frozen.Icon) = (Skin.Coral with { Radius = 33, LipHeight = 15 }, motion.At(now), "sign-fin"));
            Say(page, moments[i].Time, x + 51, 882, 28, Small());
        }
    }

    private static void Quantities(SceneObject page)
    {
        Head(page, "A quantity is water", 951);
        page.Add<WaterBar>(66, 984, 450, 54, bar => bar.Show(.72f));
        // Ahead is set above the level, .6 against .45, so that the stretch between them can be
        // seen.
        page.Add<WaterBar>(66, 1056, 450, 45, bar =>
        {
            (bar.Skin, bar.Ahead) = (Skin.Coral, .6f);
            bar.Show(.45f);
        });
        // A dark ground for the two bars that follow, which switch OnSand off and bring a lighter
        // top colour of their own.
        page.Add<Panel>(546, 966, 468, 150, panel => panel.Skin = new Skin
        {
            Top = Rgba.Hex(0x123C6C), Bottom = Rgba.Hex(0x0A2346), OutlineWidth = 4.5f, Radius = 36,
        });
        page.Add<WaterBar>(573, 990, 270, 36, bar =>
        {
            bar.Skin = Skin.Kelp;
            bar.TopColor = Rgba.Hex(0xB8F56A);
            bar.OnSand = false;
            // The level is lowered from .66 to .5 after the bar has been added, whereas the bar
            // below keeps the value it is shown with.
            bar.Show(.66f);
        }).Level = .5f;
        page.Add<WaterBar>(573, 1053, 270, 36, bar =>
        {
            bar.Skin = Skin.Coral;
            bar.TopColor = Rgba.Hex(0xFFC07A);
            bar.OnSand = false;
            bar.Show(.86f);
        });
        page.Add<CoolDown>(873, 984, 114, 114, skill => (skill.Skin, skill.Icon, skill.Remaining, skill.Seconds) = (Skin.Sun, "speed", .55f, "5"));
    }

    private static void Settings(SceneObject page)
    {
        Head(page, "Settings", 1176);
        // In each pair of toggles the second is left without a value for IsOn, to show the
        // control's default beside the one that is on.
        page.Add<Toggle>(66, 1209, 132, 66, toggle => toggle.IsOn = true);
        page.Add<Toggle>(216, 1209, 132, 66);
        page.Add<Toggle>(378, 1209, 66, 66, toggle => (toggle.IsBox, toggle.IsOn) = (true, true));
        page.Add<Toggle>(462, 1209, 66, 66, toggle => toggle.IsBox = true);
        page.Add<Slider>(570, 1212, 300, 60, slider => slider.Value = .62f);
        page.Add<Badge>(905, 1217, 50, 50, badge => badge.Text = "3");
        page.Add<Badge>(968, 1217, 50, 50);
        page.Add<TabBar>(66, 1315, 948, 110, tabs =>
        {
            tabs.Tabs.AddRange(["Sound", "Picture", "Account"]);
            (tabs.TextSize, tabs.Chosen) = (36, 1);
        });
    }

    /// <summary>
    /// Captions such as "Heading 48" repeat by hand the size passed beside them, so both have to
    /// change together.
    /// </summary>
    private static void Type(SceneObject page)
    {
        Head(page, "Type", 1467);
        Say(page, "Display", 60, 1572, 132, label => label.Style = TextStyle.Display);
        // Small(0) goes with an x at the left edge of the text; the plain Small() of the other
        // sections goes with an x in the middle.
        Say(page, "132", 585, 1599, 33, Small(0));
        Say(page, "Title 72", 700, 1572, 72);
        Say(page, "Heading 48", 66, 1698, 48);
        Say(page, "Body 39, semibold", 66, 1752, 39, Small(0));
        Say(page, "Small 33", 66, 1800, 33, Small(0));
        Say(page, "Least 30", 66, 1845, 30, Small(0));
        Say(page, "On the scene 36", 700, 1662, 36, label => label.Style = TextStyle.Scene);
        // The escape is a thin space, used to group the thousands.
        Say(page, "[food]1\u2009284", 700, 1722, 42, label => label.Style = TextStyle.Scene);
        page.Add<Button>(654, 1764, 360, 93, button => (button.Skin, button.Text, button.TextSize) = (Skin.Kelp, "On a button 48", 42));
    }

    /// <summary>A button held still in the middle of its motion.</summary>
    private sealed class FrozenPress : Widget
    {
        public Skin Skin { get; set; } = Skin.Lagoon;

        /// <summary>
        /// Depth of the press as the face takes it: the page passes values from -.25, for hover,
        /// through 0 at rest to 1.
        /// </summary>
        public float Press { get; set; }

        public float Hover { get; set; }

        public string Text { get; set; } = "";

        public string Icon { get; set; } = "";

        protected override void Paint(Painter painter)
        {
            // Painting the face returns the height of its middle, which moves with the press. Text
            // and icon are centred there instead of in the bounds, so they sink along with the
            // face.
            float middle = Face.Paint(painter, Bounds, Skin, Press, Hover);
            var centre = new Vector2(Bounds.Centre.X, middle);
            // Text and icon share one centre, so a caller sets one of the two.
            painter.Text(Text, centre, TextLook.Button(42, Skin), .5f);
            painter.Icon(Icon, centre, 63);
        }
    }
}
