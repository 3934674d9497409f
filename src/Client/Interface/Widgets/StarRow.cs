using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>So many stars out of so many.</summary>
public sealed class StarRow : Widget
{
    private const string PlainStar = "star";

    public int Count { get; set; }

    public int Of { get; set; } = 5;

    /// <summary>What a star looks like that is there.</summary>
    public string Icon { get; set; } = PlainStar;

    /// <summary>Distance between neighbours as a share of a star.</summary>
    public float Gap { get; set; } = .95f;

    /// <summary>Where the row stands in its place: 0 at the left, 1 at the right.</summary>
    public float Align { get; set; } = .5f;

    /// <summary>Missing stars are pits in the sand; otherwise dim ones on dark ground.</summary>
    public bool OnSand { get; set; } = true;

    public static void Paint(Painter painter, Vector2 middle, float size, int count, int of, float gap, bool onSand, string icon = PlainStar)
    {
        for (int i = 0; i < of; i++)
        {
            float x = middle.X + ((i - ((of - 1) / 2f)) * size * gap);
            painter.Icon(i < count ? icon : onSand ? "star-pit" : "star-dim", middle with { X = x }, size);

            // A shark's star that it has yet to grow into already shows its metal, small in its pit.
            if (i >= count && icon != PlainStar)
            {
                painter.Icon(icon, middle with { X = x }, size * .52f);
            }
        }
    }

    protected override void Paint(Painter painter)
    {
        Area area = Bounds;
        float half = area.Height * Gap * Of / 2;
        Paint(painter, area.Centre with { X = float.Lerp(area.Left + half, area.Right - half, Align) }, area.Height, Count, Of, Gap, OnSand, Icon);
    }
}
