using System.Numerics;

namespace Vantor;

/// <summary>A button with a word, an icon or both, and a second line for a price or for the reason why it is disabled.</summary>
public sealed class Button : PressWidget, ITextWidget
{
    private const float MostRadius = 42;

    public Skin Skin { get; set; } = Skin.Lagoon;

    public string Text { get; set; } = "";

    public float TextSize { get; set; } = 48;

    /// <summary>A second line. With a picture in it, as in "[diamond]45", it stands in a dark pill.</summary>
    public string Detail { get; set; } = "";

    public string Icon { get; set; } = "";

    /// <summary>0 follows from the button's height.</summary>
    public float IconSize { get; set; }

    /// <summary>0 follows from the button's height, as it does for all usual ones.</summary>
    public float Radius { get; set; }

    /// <summary>Framed in gold.</summary>
    public bool Chosen { get; set; }

    protected override void Paint(Painter painter)
    {
        double now = painter.Now;
        Area area = Bounds;
        area = area with { Left = area.Left + Motion.ShakeAt(now) };
        float radius = Radius > 0 ? Radius : MathF.Min(area.Height * .36f, MostRadius);
        Skin skin = (Disabled || Grey > 0 ? Skin.Grey : Skin) with { Radius = radius };
        ChosenFrame.Paint(painter, area, radius, Chosen ? 1 : 0);
        float middle = Face.Paint(painter, area, skin, Motion.At(now), Motion.HoverAt(now));
        PaintWords(painter, area, new(area.Centre.X, middle), skin, Disabled ? .75f : 1);
    }

    private void PaintWords(Painter painter, Area area, Vector2 middle, Skin skin, float alpha)
    {
        TextLook look = LookOn(skin, TextSize);
        if (Icon.Length > 0)
        {
            float size = IconSize > 0 ? IconSize : area.Height * (Text.Length > 0 ? .62f : .68f);
            float width = Text.Length > 0 ? WidthOfWords(painter, look) + (TextSize * .4f) : 0;
            Rgba? tint = Skin == Skin.Pearl && Icon.StartsWith("sign-", StringComparison.Ordinal) ? HouseColors.SignOnPearl : null;
            painter.Icon(Icon, middle with { X = middle.X - (width / 2) }, size, new IconTweak(alpha, Disabled ? .6f : 0, Tint: tint));
            middle.X += Text.Length > 0 ? size / 2 : 0;
        }

        if (Detail.Length == 0)
        {
            painter.Text(Text, middle, look, .5f, alpha);
            return;
        }

        painter.Text(Text, middle with { Y = middle.Y - (TextSize * .56f) }, look, .5f, alpha);
        if (Detail.Contains('['))
        {
            PricePill.Paint(painter, middle with { Y = middle.Y + (TextSize * .66f) }, Detail, TextSize * .88f, skin);
        }
        else
        {
            painter.Text(Detail, middle with { Y = middle.Y + (TextSize * .62f) }, LookOn(skin, TextSize * .86f), .5f, alpha);
        }
    }

    private float WidthOfWords(Painter painter, TextLook look)
    {
        float detail = Detail.Contains('[') ? PricePill.WidthOf(painter, Detail, TextSize * .88f) : painter.Width(Detail, look with { Size = TextSize * .86f });
        return MathF.Max(painter.Width(Text, look), detail);
    }

    private TextLook LookOn(Skin skin, float size) =>
        Skin == Skin.Pearl && !Disabled ? TextLook.Page(size, Rgba.Hex(0x2B5C86)) : TextLook.Button(size, skin);
}
