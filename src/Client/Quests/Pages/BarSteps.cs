/*
 * Paints a thin upright panel at each inner boundary of Count equal parts.
 */
using Vantor;

namespace ZOLT;

/// <summary>Notches that divide the bar below into equal steps.</summary>
public sealed class BarSteps : Widget
{
    private const float Notch = 4.5f;

    private static readonly Skin Line = Skin.Flat(Rgba.Hex(0x7A5228, 0.55f));

    public int Count { get; set; }

    protected override void Paint(Painter painter)
    {
        Area bar = Bounds.Inset(Notch);
        // Count 4 puts notches at 25, 50 and 75 percent; 0 or 1 puts none.
        for (int step = 1; step < Count; step++)
        {
            painter.Panel(new(bar.Left + (bar.Width * step / Count) - (Notch / 2), bar.Top, Notch, bar.Height), Line);
        }
    }
}
