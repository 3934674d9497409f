using System.Numerics;

namespace Vantor;

/// <summary>A text or a surface that a widget paints.</summary>
/// <param name="Box">In pixels from the upper left of the window; of a text, what its capitals cover.</param>
/// <param name="Shown">The part of the box that masks leave.</param>
/// <param name="Alpha">How much it hides of what lies below.</param>
/// <param name="Zoom">How much larger it is drawn than its widget says.</param>
/// <param name="Text">Null for a surface.</param>
public sealed record CanvasMark(Widget Widget, Area Box, Area Shown, float Alpha, float Zoom, TextBlock? Text);

/// <summary>What the canvases show, as a list instead of a picture, so that words find a place beside it and tests can judge a page without a window.</summary>
public sealed class CanvasSurvey
{
    /// <summary>From back to front.</summary>
    public List<CanvasMark> Marks { get; } = [];

    public List<(Widget Widget, string Name)> Icons { get; } = [];

    /// <summary>The widget that is being painted.</summary>
    internal Widget Widget { get; set; } = null!;

    internal void Add(Painter painter, Area area, float alpha, TextBlock? text)
    {
        PixelArea pixels = painter.Pixels(area);
        Area box = new(pixels.X, pixels.Y, pixels.Width, pixels.Height);
        Area shown = painter.Clip.Window is { } window ? box.Overlap(new(window.X, window.Y, window.Width, window.Height)) : box;
        foreach (ShapeMask? mask in (ReadOnlySpan<ShapeMask?>)[painter.Clip.Outer, painter.Clip.Inner])
        {
            if (mask is { Inverse: false, Centre: Vector2 centre, Half: Vector2 half })
            {
                shown = shown.Overlap(Area.Around(centre, 2 * half.X, 2 * half.Y));
            }
        }

        Marks.Add(new(Widget, box, shown, alpha * painter.Alpha, painter.Pose.ScaleY / painter.Scale, text));
    }
}
