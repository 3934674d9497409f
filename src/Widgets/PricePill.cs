using System.Numerics;

namespace Vantor;

/// <summary>The dark pill in which a price stands, so that its icon never melts into the button.</summary>
public static class PricePill
{
    public static void Paint(Painter painter, Vector2 middle, string price, float size, Skin button)
    {
        painter.Panel(
            Area.Around(middle, WidthOf(painter, price, size), size * 1.28f), Skin.Flat(Rgba.Mix(button.Lip, Rgba.Ink, .45f).Fade(.72f), size * .64f));
        painter.Text(price, middle with { X = middle.X - (size * .04f) }, LookOf(size), .5f);
    }

    public static float WidthOf(Painter painter, string price, float size) => painter.Width(price, LookOf(size)) + size;

    private static TextLook LookOf(float size) => new() { Size = size, Color = Rgba.White, Fat = .01f, Spacing = .01f, IconSize = 1.22f };
}
