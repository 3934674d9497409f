/*
 * Lays out the village's menu and plays a harvest on it. Fill builds three corners, each as large
 * as the design page but held to other edges of the window, and places the widgets inside them by
 * design coordinates. Flying icons and rising texts belong to the page itself, since they cross
 * from one corner to another. The local function Harvest ties the button, the flight and the food
 * counter together, and runs both on a click and from a timer.
 */
using Vantor;

namespace ZOLT.Gallery;

/// <summary>The village's menu over an empty sea, with food on its way to the counter.</summary>
public sealed class HudPage : InterfaceEntry
{
    public override string Name => "hud";

    public override string Summary => "the village's menu, with food flying to its counter";

    /// <summary>
    /// The corners hold to the edges of the page, so it has to fill the window for them to reach
    /// the window's edges.
    /// </summary>
    protected override bool SpansWindow => true;

    protected override void Fill(SceneObject page)
    {
        page.Add<Shade>(place: place => (place.Top, place.Height) = (0, 420));
        page.Add<Shade>(
            shade => (shade.Top, shade.Bottom) = (Rgba.Hex(0x04142F, 0), Rgba.Hex(0x04142F, .6f)), place => (place.Bottom, place.Height) = (0, 540));
        // The negative distances let the dune run past the bottom and both sides, so its ends stay
        // out of sight.
        page.Add<Dune>(place: place => (place.Bottom, place.Height, place.Left, place.Right) = (-30, 180, -12, -12));

        // Each corner of the menu holds to its own edges of the window.
        SceneObject left = Corner(page, place => (place.Left, place.Top) = (0, 0));
        // Positions inside are still counted from the left of a full design page, so 927 lies near
        // the right edge however wide the window is.
        SceneObject right = Corner(page, place => (place.Right, place.Top) = (0, 0));
        SceneObject foot = Corner(page, place => (place.CentreX, place.Bottom) = (0, 0));
        left.Add<LevelRing>(33, 42, 150, 150, ring => (ring.Text, ring.Level) = ("27", .68f));
        Say(left, "Marlo", 204, 153, 42, label => label.Style = TextStyle.Scene);
        Say(left, "[trophy]1\u2009284", 204, 204, 33, label => (label.Style, label.Color) = (TextStyle.Scene, Rgba.Hex(0xFFE9A8)));
        right.Add<Counter>(201, 42, 294, 69, counter => counter.Show(48250));
        right.Add<Counter>(519, 42, 237, 69, counter =>
        {
            counter.Icon = "diamond";
            counter.Show(365);
        });
        // Kept in a variable because Harvest needs it both as the target of the flight and as the
        // counter to raise.
        Counter food = right.Add<Counter>(780, 42, 264, 69, counter =>
        {
            counter.Icon = "food";
            counter.Show(1283);
        });

        (string Icon, string Word, string Mark)[] menu = [("quest", "Quests", "3"), ("shop", "Shop", "!"), ("mail", "Mail", ""), ("clan", "Clan", ""),
            ("egg", "Level 30", "")];
        // Buttons follow each other at steps of 186, from 267 to 1011, the same step as on the
        // left side. The last of the five, at index 4, is the locked one, so a new entry goes
        // before it or the test changes.
        for (int i = 0; i < menu.Length; i++)
        {
            // As the setup reads menu[i], it has to run before the loop moves on.
            right.Add<RoundButton>(927, 267 + (i * 186), 126, 126, button =>
                (button.Icon, button.Text, button.Mark, button.Locked) = (menu[i].Icon, menu[i].Word, menu[i].Mark, i == 4));
        }

        left.Add<RoundButton>(27, 267, 126, 126, button => (button.Icon, button.Text, button.Mark, button.Skin) = ("gift", "Ready!", "!", Skin.Sun));
        left.Add<RoundButton>(27, 453, 126, 126, button => (button.Icon, button.Text) = ("clock", "04:12"));

        Say(foot, "Hatchery", 330, 712, 36, label => (label.Style, label.Align) = (TextStyle.Scene, .5f));
        foot.Add<WaterBar>(213, 742, 234, 45, bar =>
        {
            (bar.OnSand, bar.Text, bar.TopColor, bar.BottomColor) = (false, "02:14:09", Rgba.Hex(0x8FF0FF), Rgba.Hex(0x1A9CC4));
            bar.Show(.62f);
        });

        foot.Add<HintBubble>(150, 1290, 780, 168, hint => hint.Tail = 490);
        // A radius of half the width makes the panel a disc, and the portrait sits 3 inside it.
        foot.Add<Panel>(174, 1314, 120, 120, panel => panel.Skin = Skin.Lagoon with { Radius = 60, LipHeight = 0 });
        foot.Add<IconView>(177, 1317, 114, 114, view => view.Icon = "shark-reef-round");
        Say(foot, "Nibbles is hungry!", 318, 1347, 42);
        Say(foot, "Tap her cove and give her 40 [food]", 318, 1402, 33, Small(0));

        (string Icon, string Word, float X, string Mark)[] tiles = [("hammer", "Build", 36, ""), ("sharks", "Sharks", 234, "2"), ("book", "Book", 666, ""),
            ("map", "Map", 864, "")];
        foreach ((string icon, string word, float x, string mark) in tiles)
        {
            foot.Add<Tile>(x, 1704, 180, 174, tile => (tile.Icon, tile.Text, tile.Mark) = (icon, word, mark));
        }

        // The large tile is centred on 540 and ends at 1878 like the small ones; 18 stays free on
        // either side, between 414 and 432 and between 648 and 666.
        foot.Add<Tile>(432, 1656, 216, 222, tile =>
        {
            (tile.Icon, tile.IconSize, tile.Text, tile.TextSize) = ("duel", 156, "Duel", 48);
            (tile.Skin, tile.Radius, tile.LipHeight) = (Skin.Coral, 54, 18);
        });

        RoundButton start = foot.Add<RoundButton>(480, 1010, 126, 126, button => (button.Icon, button.Text, button.Skin) = ("food", "Harvest", Skin.Kelp));
        FlyingIcons flight = page.Add<FlyingIcons>();
        RisingTexts gains = page.Add<RisingTexts>();
        // Places are read at each harvest and not once at the start, so a resized window does not
        // send the icons astray.
        void Harvest()
        {
            gains.Show("+24", start.Placement.ScreenMiddle, RisingKind.Gain, 66);
            // The text promises 24, which is 6 icons times the 4 that the callback adds; the three
            // numbers belong together.
            flight.Fly("food", start.Placement.ScreenMiddle, food.IconPlace, 6, () =>
            {
                food.Swell();
                // The value is raised in the callback, so the counter does not change at the click
                // itself.
                food.Value += 4;
            });
        }

        start.Clicked += Harvest;
        // Starts a harvest without a click, so that the entry shows the flight even when nobody
        // touches it.
        start.StartTimer("first", 1.6f, Harvest);
    }

    /// <summary>
    /// Makes an empty holder for widgets. Its size is set first and stays that of the design page;
    /// the callback then only says which edges or middle it holds to.
    /// </summary>
    private static SceneObject Corner(SceneObject page, Action<Placement> hold)
    {
        var corner = new SceneObject("Corner", page);
        corner.AddScript<Placement>(place =>
        {
            (place.Width, place.Height) = (Canvas.DesignSize.X, Canvas.DesignSize.Y);
            hold(place);
        });
        return corner;
    }
}
