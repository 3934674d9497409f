using System.Numerics;

namespace Vantor;

/// <summary>A round button with an icon, a word below it and a mark when something waits behind it.</summary>
public sealed class RoundButton : PressWidget, ITextWidget
{
    private const float LabelGap = 15;

    public Skin Skin { get; set; } = Skin.Lagoon;

    public string Icon { get; set; } = "";

    /// <summary>0 follows from the size of the button.</summary>
    public float IconSize { get; set; }

    public string Text { get; set; } = "";

    public float TextSize { get; set; } = 30;

    /// <summary>A number or "!" at the upper right.</summary>
    public string Mark { get; set; } = "";

    /// <summary>A padlock in front, and grey.</summary>
    public bool Locked { get; set; }

    /// <summary>How far the word reaches down from the button.</summary>
    public float WordsReach => Text.Length > 0 ? LabelGap + (TextSize / 2) : 0;

    protected override void Paint(Painter painter)
    {
        double now = painter.Now;
        Area area = Bounds;
        float radius = MathF.Min(area.Width, area.Height) / 2;
        Vector2 centre = area.Centre with { X = area.Centre.X + Motion.ShakeAt(now) };
        bool off = Disabled || Locked;
        Skin skin = (off ? Skin.Off : Skin) with { Radius = radius, LipHeight = radius > 55 ? 10 : radius > 40 ? 8 : 7.5f };
        float middle = Face.Paint(painter, Area.Disc(centre, radius), skin, Motion.At(now), Motion.HoverAt(now));
        bool isSign = Icon.StartsWith("sign-", StringComparison.Ordinal);
        float size = IconSize > 0 ? IconSize : radius * (!isSign ? 1.46f : Skin == Skin.Pearl ? 1.35f : 1.05f);
        Rgba? tint = isSign && Skin == Skin.Pearl && !off ? HouseColors.SignOnPearl : null;
        painter.Icon(Icon, new(centre.X, middle - (isSign ? 0 : radius * .03f)), size, new IconTweak(off ? .55f : 1, off ? 1 : 0, Tint: tint));
        if (Locked)
        {
            painter.Icon("lock", centre + new Vector2(radius * .54f, radius * .48f), radius * .83f);
        }

        if (Text.Length > 0)
        {
            Rgba color = off ? Rgba.Hex(0xC9D6E2) : Rgba.White;
            painter.Text(Text, new(centre.X, centre.Y + radius + LabelGap), TextLook.Scene(TextSize, color), .5f);
        }

        if (Mark.Length > 0)
        {
            Badge.Paint(painter, centre + new Vector2(radius * .72f, radius * -.72f), radius > 55 ? 24 : 19.5f, Mark);
        }
    }

    protected override bool Hits(Vector2 point)
    {
        Area area = Bounds;
        float reach = MathF.Max(MathF.Min(area.Width, area.Height) / 2, 42) + TouchMargin;
        return Vector2.Distance(point, area.Centre) <= reach;
    }
}
