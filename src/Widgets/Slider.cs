/*
 * Turns the horizontal place of a finger into a share of the width. Touch, drag start, drag and
 * release all go through Follow, which assigns Value; the setter clamps it and raises Changed, and
 * Paint reads the same field.
 */
using System.Numerics;

namespace Vantor;

/// <summary>A value that a finger pulls along a line of water.</summary>
public sealed class Slider : Widget, IPointerDown, IPointerDrag
{
    private const float Knob = 30;

    private float value;

    public Slider() => TakesTouches = true;

    public event Action<float>? Changed;

    /// <summary>0 to 1.</summary>
    public float Value
    {
        get => value;
        set
        {
            value = Math.Clamp(value, 0, 1);
            // Compared after clamping, so a finger that pulls on beyond an end raises Changed no
            // further.
            if (this.value != value)
            {
                this.value = value;
                Changed?.Invoke(value);
            }
        }
    }

    void IPointerDown.OnPointerDown(PointerEvent e) => Follow(e);

    void IPointerDrag.OnDragStart(PointerEvent e) => Follow(e);

    void IPointerDrag.OnDrag(PointerEvent e) => Follow(e);

    void IPointerDrag.OnDragEnd(PointerEvent e) => Follow(e);

    protected override void Paint(Painter painter)
    {
        Area area = Bounds;
        var line = new Area(0, area.Centre.Y - 15, area.Width, 30);
        painter.Panel(line, Skin.SandWell);
        painter.Water(line.Inset(4.5f), 99, value, WaterLook.Bar(30, Rgba.Hex(0x6BF3E6), Rgba.Hex(0x1488B8)));
        painter.Disc(new(area.Width * value, area.Centre.Y - 2), Knob, Skin.Pearl with { LipHeight = 7 });
    }

    /// <summary>
    /// At 0 and 1 half the knob hangs over the end of the line and has to be touchable there.
    /// </summary>
    protected override bool Hits(Vector2 point) => Bounds.Inset(-Knob, -12, -Knob, -12).Contains(point);

    /// <summary>
    /// 150 of a width of 600 gives .25; -30 gives -.05, which the setter turns into 0.
    /// </summary>
    private void Follow(PointerEvent e) =>
        Value = Engine.Part<CanvasSystem>().ToWidget(Placement, e.Position).X / MathF.Max(1, Placement.Size.X);
}
