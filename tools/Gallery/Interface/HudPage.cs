using Vantor;

namespace ZOLT.Gallery;

/// <summary>The village's menu over an empty sea, with food on its way to the counter.</summary>
public sealed class HudPage : InterfaceEntry
{
    public override string Name => "hud";

    public override string Summary => "the village's menu, with food flying to its counter";

    protected override void Fill(SceneObject page)
    {
        page.Add<Shade>(0, 0, 1080, 420);
        page.Add<Shade>(0, 1380, 1080, 540, shade => (shade.Top, shade.Bottom) = (Rgba.Hex(0x04142F, 0), Rgba.Hex(0x04142F, .6f)));
        page.Add<LevelRing>(33, 42, 150, 150, ring => (ring.Text, ring.Level) = ("27", .68f));
        Say(page, "Marlo", 204, 153, 42, label => label.Style = TextStyle.Scene);
        Say(page, "[trophy]1\u2009284", 204, 204, 33, label => (label.Style, label.Color) = (TextStyle.Scene, Rgba.Hex(0xFFE9A8)));
        page.Add<Counter>(201, 42, 294, 69, counter => counter.Show(48250));
        page.Add<Counter>(519, 42, 237, 69, counter =>
        {
            counter.Icon = "diamond";
            counter.Show(365);
        });
        Counter food = page.Add<Counter>(780, 42, 264, 69, counter =>
        {
            counter.Icon = "food";
            counter.Show(1283);
        });

        (string Icon, string Word, string Mark)[] menu = [("quest", "Quests", "3"), ("shop", "Shop", "!"), ("mail", "Mail", ""), ("clan", "Clan", ""), ("egg", "Level 30", "")];
        for (int i = 0; i < menu.Length; i++)
        {
            page.Add<RoundButton>(927, 267 + (i * 186), 126, 126, button =>
                (button.Icon, button.Text, button.Mark, button.Locked) = (menu[i].Icon, menu[i].Word, menu[i].Mark, i == 4));
        }

        page.Add<RoundButton>(27, 267, 126, 126, button => (button.Icon, button.Text, button.Mark, button.Skin) = ("gift", "Ready!", "!", Skin.Sun));
        page.Add<RoundButton>(27, 453, 126, 126, button => (button.Icon, button.Text) = ("clock", "04:12"));

        Say(page, "Hatchery", 330, 712, 36, label => (label.Style, label.Align) = (TextStyle.Scene, .5f));
        page.Add<WaterBar>(213, 742, 234, 45, bar =>
        {
            (bar.OnSand, bar.Text, bar.TopColor, bar.BottomColor) = (false, "02:14:09", Rgba.Hex(0x8FF0FF), Rgba.Hex(0x1A9CC4));
            bar.Show(.62f);
        });

        page.Add<HintBubble>(150, 1290, 780, 168, hint => hint.Tail = 490);
        page.Add<Panel>(174, 1314, 120, 120, panel => panel.Skin = Skin.Lagoon with { Radius = 60, LipHeight = 0 });
        page.Add<IconView>(177, 1317, 114, 114, view => view.Icon = "shark-reef-round");
        Say(page, "Nibbles is hungry!", 318, 1347, 42);
        Say(page, "Tap her cove and give her 40 [food]", 318, 1402, 33, Small(0));

        page.Add<Dune>(-12, 1770, 1104, 180);
        (string Icon, string Word, float X, string Mark)[] tiles = [("hammer", "Build", 36, ""), ("sharks", "Sharks", 234, "2"), ("book", "Book", 666, ""), ("map", "Map", 864, "")];
        foreach ((string icon, string word, float x, string mark) in tiles)
        {
            page.Add<Tile>(x, 1704, 180, 174, tile => (tile.Icon, tile.Text, tile.Mark) = (icon, word, mark));
        }

        page.Add<Tile>(432, 1656, 216, 222, tile =>
        {
            (tile.Icon, tile.IconSize, tile.Text, tile.TextSize) = ("duel", 156, "Duel", 48);
            (tile.Skin, tile.Radius, tile.LipHeight) = (Skin.Coral, 54, 18);
        });

        RoundButton start = page.Add<RoundButton>(480, 1010, 126, 126, button => (button.Icon, button.Text, button.Skin) = ("food", "Harvest", Skin.Kelp));
        FlyingIcons flight = page.Add<FlyingIcons>();
        RisingTexts gains = page.Add<RisingTexts>();
        void Harvest()
        {
            gains.Show("+24", start.Placement.ScreenMiddle, RisingKind.Gain, 66);
            flight.Fly("food", start.Placement.ScreenMiddle, food.IconPlace, 6, () =>
            {
                food.Swell();
                food.Value += 4;
            });
        }

        start.Clicked += Harvest;
        start.StartTimer("first", 1.6f, Harvest);
    }
}
