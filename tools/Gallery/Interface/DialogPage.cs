/*
 * Builds a pop-up that lists three needed goods and offers two answers. Fill adds the frame with
 * its ornaments, then has Need draw a card for each good, then adds the buttons. The amounts are
 * sample texts, and nothing is bought or closed here.
 */
using Vantor;

namespace ZOLT.Gallery;

/// <summary>A dialog that names what is missing and offers to get it.</summary>
public sealed class DialogPage : PopUpEntry
{
    public override string Name => "dialog";

    public override string Summary => "a pop-up over the blurred village";

    protected override float Dim => .55f;

    protected override void Fill(SceneObject page)
    {
        page.AddScript<PopUpMotion>();
        // Reaches down to 552, which is 18 below the panel's upper edge. The panel is added
        // afterwards so that it covers this strip.
        page.Add<IconView>(405, 282, 270, 270, view => view.Icon = "peek");
        page.Add<Panel>(90, 534, 900, 846);
        page.Add<PageHeader>(93, 537, 894, 129, header => header.Text = "Almost there!");
        // The two grips are a mirrored pair: their middles, 363 and 717, lie 177 from the centre
        // line at 540, with opposite turns.
        page.Add<IconView>(330, 498, 66, 66, view => (view.Icon, view.Turn) = ("grip", 12));
        page.Add<IconView>(684, 498, 66, 66, view => (view.Icon, view.Turn, view.Mirrored) = ("grip", -12, true));
        page.Add<RoundButton>(930, 504, 96, 96, button => (button.Icon, button.Skin) = ("sign-cross", Skin.Coral));
        Say(page, "The new hatchery still needs", 540, 729, 39, Small());
        Need(page, 0, "coin", "5\u2009000", "5\u2009000", true);
        Need(page, 1, "food", "320", "500", false);
        Need(page, 2, "egg", "1", "3", false);
        Say(page, "You can also gather them in the village.", 540, 1104, 33,
            label => (label.Align, label.Bold, label.Color) = (.5f, false, HouseColors.FaintText));
        page.Add<Button>(144, 1161, 330, 159, button => (button.Skin, button.Text) = (Skin.Pearl, "Not now"));
        // The buttons end at 498 + 438 = 936, the right edge of the third card, and begin at 144
        // like the first.
        page.Add<Button>(498, 1161, 438, 159, button => (button.Skin, button.Text, button.Detail) = (Skin.Violet, "Get the rest", "[diamond]45"));
    }

    /// <summary>
    /// Whether there is enough is told by the caller, not worked out, because both amounts are
    /// display texts with thin spaces in them. Place counts from 0 at the left.
    /// </summary>
    private static void Need(SceneObject page, int place, string icon, string have, string of, bool enough)
    {
        // Cards are 252 wide with gaps of 18, so place 2 begins at 684.
        float x = 144 + (place * 270);
        const float y = 777;
        page.Add<Panel>(x, y, 252, 276, panel => panel.Skin = Skin.Card);
        // Glow, icon and amounts share the card's middle at x + 126; a new card width means
        // shifting them all.
        page.Add<Glow>(x + 24, y - 9, 204, 204, glow => glow.Color = Rgba.Hex(enough ? 0x8BE07Au : 0xFFA080u, .55f));
        page.Add<IconView>(x + 58.5f, y + 25.5f, 135, 135, view => view.Icon = icon);
        Say(page, have, x + 126, y + 192, 48, label => (label.Align, label.Color) = (.5f, enough ? HouseColors.Gain : HouseColors.Missing));
        Say(page, "of " + of, x + 126, y + 237, 30, label => (label.Align, label.Bold, label.Color) = (.5f, false, HouseColors.FaintText));
        if (enough)
        {
            // The tick's disc is 66 wide with a radius of 33, hence round, and it sticks out over
            // the card's upper right corner by 21 and 18.
            page.Add<Panel>(x + 207, y - 18, 66, 66, panel => panel.Skin = Skin.Kelp with { Radius = 33, LipHeight = 5 });
            page.Add<IconView>(x + 218.5f, y - 9.5f, 43, 43, view => view.Icon = "sign-tick");
        }
    }
}
