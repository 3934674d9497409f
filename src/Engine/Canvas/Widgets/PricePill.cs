using System.Numerics;

namespace Vantor;

/// <summary>The dark pill in which a price stands, so that its icon never melts into the button.</summary>
public static class PricePill
{
    public static void Paint(Painter painter, Vector2 middle, string price, float size, Skin button)
    {
        var look = new TextLook { Size = size, Color = Rgba.White, Fat = .01f, Spacing = .01f, IconSize = 1.22f };
        float width = painter.Width(price, look) + size;
        painter.Panel(
            Area.Around(middle, width, size * 1.28f), Skin.Flat(Rgba.Mix(button.Lip, Rgba.Ink, .45f).Fade(.72f), size * .64f));
        painter.Text(price, middle with { X = middle.X - (size * .04f) }, look, .5f);
    }
}
