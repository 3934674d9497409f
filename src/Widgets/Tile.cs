/*
 * Paints a button whose face, icon, word and optional badge are placed from its bounds and from
 * the motion at the painter's time. Face.Paint comes first, because the icon and the word are set
 * around the height that it returns. The badge comes last and so lies on top.
 */
namespace Vantor;

/// <summary>A large button of the main menu: an icon above a word.</summary>
public sealed class Tile : PressWidget, ITextWidget
{
    public Skin Skin { get; set; } = Skin.Lagoon;

    public string Icon { get; set; } = "";

    public float IconSize { get; set; } = 114;

    public string Text { get; set; } = "";

    public float TextSize { get; set; } = 33;

    public string Mark { get; set; } = "";

    public float Radius { get; set; } = 42;

    public float LipHeight { get; set; } = 15;

    protected override void Paint(Painter painter)
    {
        double now = painter.Now;
        Area area = Bounds;
        area = area with { Left = area.Left + Motion.ShakeAt(now) };
        Skin skin = (Disabled ? Skin.Off : Skin) with { Radius = Radius, LipHeight = LipHeight };
        float middle = Face.Paint(painter, area, skin, Motion.At(now), Motion.HoverAt(now));
        float alpha = Disabled ? .75f : 1;
        float height = area.Height - LipHeight;
        painter.Icon(Icon, new(area.Centre.X, middle - (height * .132f)), IconSize, new IconTweak(alpha, Disabled ? 1 : 0));
        // A size above 33 lifts the word by a quarter of the excess: at 41 it stands 2 higher.
        painter.Text(
            Text, new(area.Centre.X, middle + (height * .358f) - ((TextSize - 33) * .25f)), TextLook.Button(TextSize, skin) with { Outline = .095f }, .5f,
            alpha);
        if (Mark.Length > 0)
        {
            Badge.Paint(painter, new(area.Right - 12, area.Top + 9), 27, Mark);
        }
    }
}
