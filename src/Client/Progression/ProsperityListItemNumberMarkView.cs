/*
 * Paints a disc as wide as the widget with a text on it, sunny once reached and pearly before; the
 * text sits 4 units higher, half the disc's lip.
 */
using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>A step's number on the line that the player climbs.</summary>
public sealed class ProsperityListItemNumberMarkView : Widget
{
    public string Text { get; set; } = "";

    public float TextSize { get; set; } = 48;

    public bool IsReached { get; set; }

    protected override void Paint(Painter painter)
    {
        painter.Disc(Bounds.Centre, Bounds.Width / 2, (IsReached ? Skin.Sun : Skin.Pearl) with { LipHeight = 8 });
        painter.Text(Text, Bounds.Centre - new Vector2(0, 4), IsReached ? TextLook.Scene(TextSize) : TextLook.Page(TextSize), .5f);
    }
}
