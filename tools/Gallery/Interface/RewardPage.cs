/*
 * Builds the reward pop-up: lights, titles, a chest, three prizes, a button and sparks. Fill
 * places them all at once, and the order in time comes from scripts: ChestOpening runs the chest,
 * and Item gives its card a FlyIn whose delay is counted from ChestOpening.OpensAfter. A change to
 * that value therefore moves the prizes along with the chest.
 */
using Vantor;

namespace ZOLT.Gallery;

/// <summary>A chest that falls, shakes, opens, and throws out what was won.</summary>
public sealed class RewardPage : PopUpEntry
{
    public override string Name => "dialog-reward";

    public override string Summary => "a chest opens and throws out its treasures";

    protected override float Dim => .8f;

    protected override void Fill(SceneObject page)
    {
        // This glow and the rays after it share the middle 540, 1110, so they have to be moved
        // together.
        page.Add<Glow>(-240, 330, 1560, 1560, glow => (glow.Color, glow.Adds) = (Rgba.Hex(0xFF9A2A, .7f), true));
        page.Add<Rays>(-810, -240, 2700, 2700);
        Say(page, "Treasure!", 540, 222, 132, label => (label.Style, label.Align) = (TextStyle.Display, .5f));
        Say(page, "First win of the day", 540, 327, 42, label => (label.Style, label.Align, label.Color) = (TextStyle.Scene, .5f, Rgba.Hex(0xFFE9B8)));
        // A dark glow centred on y 1440, close to the chest's lower edge at 1446. It is added
        // before the chest so that it lies under it.
        page.Add<Glow>(210, 1374, 660, 132, glow => glow.Color = Rgba.Hex(0x04102A, .7f));
        page.Add<ChestOpening>(270, 906, 540, 540);
        Item(page, 0, 210, 699, "coin", "2\u2009400", Skin.Sun);
        Item(page, 1, 540, 606, "egg", "Mako egg", Skin.Violet);
        Item(page, 2, 870, 699, "diamond", "25", Skin.Lagoon);
        page.Add<Button>(330, 1596, 420, 162, button => (button.Skin, button.Text, button.TextSize) = (Skin.Kelp, "Collect", 60));
        foreach ((float x, float y, float size) in ((float, float, float)[])
            [(120, 980, 54), (960, 1010, 66), (190, 1330, 40), (890, 1300, 48), (400, 860, 36), (700, 880, 44), (90, 460, 40), (980, 430, 50), (330, 430, 30)])
        {
            page.Add<IconView>(x - (size / 2), y - (size / 2), size, size, view => (view.Icon, view.Tint) = ("spark", Rgba.Hex(0xFFF3C0, .95f)));
        }
    }

    /// <summary>
    /// x and y are the middle of the card, which is 258 by 306.
    /// </summary>
    private static void Item(SceneObject page, int place, float x, float y, string icon, string text, Skin rarity)
    {
        var card = new SceneObject("Item", page);
        card.AddScript<Placement>(at => (at.Left, at.Top, at.Width, at.Height) = (x - 129, y - 153, 258, 306));
        // Prizes start .12 apart, the first just as the chest opens. For the one at 210, 699 the
        // start is 330, -401: across to the page's middle at 540, and the 401 units between the
        // card and y 1100, with the sign turned against Top, which grows downwards.
        card.AddScript<FlyIn>(flight => (flight.Delay, flight.From) = (ChestOpening.OpensAfter + (place * .12f), new(540 - x, y - 1100)));
        card.Add<Glow>(-131, -107, 520, 520, glow => (glow.Color, glow.Adds) = (rarity.Top.Fade(.55f), true));
        card.Add<Panel>(panel => panel.Skin = Skin.Owned with { Radius = 39, Shadow = Rgba.Hex(0x03102A, .5f), ShadowBlur = 24, ShadowDrop = 15 });
        card.Add<Panel>(12, 12, 234, 204, panel => panel.Skin = new Skin
        {
            Top = rarity.Top, Bottom = rarity.Bottom, Outline = Rgba.Hex(0x0A1C3B, .55f), OutlineWidth = 3, Radius = 28,
            Rim = Rgba.Hex(0x04183A, .25f), WellDepth = 12,
        });
        card.Add<Glow>(29, 14, 200, 200, glow => glow.Color = Rgba.Hex(0xFFFFFF, .6f));
        card.Add<IconView>(51, 36, 156, 156, view => view.Icon = icon);
        Say(card, text, 129, 252, 45, label => label.Align = .5f);
        if (icon == "egg")
        {
            // Centred on the card, with half its height above the upper edge.
            card.Add<Badge>(63, -24, 132, 48, badge => badge.Text = "New!");
        }
    }
}
