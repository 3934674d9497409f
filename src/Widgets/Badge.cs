/*
 * Chooses the mark's shape by the length of its text: nothing when empty, a disc up to two
 * characters, a tag from three on. Callers of the static painters choose the shape themselves.
 */
using System.Numerics;

namespace Vantor;

/// <summary>A red mark with a number or "!"; longer words make a tag such as "New!".</summary>
public sealed class Badge : Widget, ITextWidget
{
    public string Text { get; set; } = "!";

    /// <summary>Draws a round mark.</summary>
    public static void Paint(Painter painter, Vector2 centre, float radius, string text)
    {
        painter.Disc(centre, radius, Skin.Mark);
        if (text == "!")
        {
            painter.Icon("sign-bang", centre, radius * 1.35f);
        }
        else
        {
            // Only direct callers get the smaller size, as the widget makes tags of longer texts.
            float size = radius * (text.Length > 2 ? .95f : 1.22f);
            painter.Text(text, centre, TextLook.Page(size, Rgba.White) with { Fat = .014f }, .5f);
        }
    }

    /// <summary>Draws a tag round a word.</summary>
    public static void PaintTag(Painter painter, Vector2 centre, string text, float size = 33)
    {
        TextLook look = TextLook.Page(size, Rgba.White) with { Fat = .018f };
        painter.Panel(Area.Around(centre, painter.Width(text, look) + (size * 1.45f), size * 1.45f), Skin.Mark);
        painter.Text(text, centre, look, .5f);
    }

    protected override void Paint(Painter painter)
    {
        if (Text.Length > 2)
        {
            // Undoes the factor by which PaintTag pads its height: bounds 58 high give size 40,
            // and 40 * 1.45 is 58 again. The width follows the word, not the bounds.
            PaintTag(painter, Bounds.Centre, Text, Bounds.Height / 1.45f);
        }
        else if (Text.Length > 0)
        {
            Paint(painter, Bounds.Centre, Bounds.Height / 2, Text);
        }
    }
}
