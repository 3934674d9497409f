using System.Numerics;

namespace Vantor;

/// <summary>An icon by name, or a picture made elsewhere, as large as the rectangle allows.</summary>
public sealed class IconView : Widget, ISizedContent
{
    public string Icon { get; set; } = "";

    /// <summary>Shown in place of an icon.</summary>
    public Picture? Picture { get; set; }

    /// <summary>Size of the icon's sheet; 0 fills the rectangle.</summary>
    public float Size { get; set; }

    public Rgba? Tint { get; set; }

    /// <summary>Degrees, clockwise.</summary>
    public float Turn { get; set; }

    public bool Mirrored { get; set; }

    /// <summary>Share that shows, for pictures that fill up.</summary>
    public float Fill { get; set; } = 1;

    public PictureFill FillKind { get; set; }

    internal MirrorImage? Mirror { get; set; }

    public Vector2 Measure(float widthLimit) => Size > 0 ? new(Size) : new(100);

    protected internal override void Paint(Painter painter)
    {
        if (Mirror is { } mirror && FillKind == PictureFill.None)
        {
            mirror.Paint(painter, Bounds, PaintInto);
        }
        else
        {
            PaintInto(painter, Bounds);
        }
    }

    private void PaintInto(Painter painter, Area bounds)
    {
        var tweak = new IconTweak(1, Grey, Turn, 1, Tint, Mirrored, false, Fill, FillKind);
        if (Picture is not null)
        {
            painter.Picture(Picture, bounds, tweak);
        }
        else if (Icon.Length > 0)
        {
            painter.Icon(Icon, bounds.Centre, Size > 0 ? Size : MathF.Min(bounds.Width, bounds.Height), tweak);
        }
    }
}
