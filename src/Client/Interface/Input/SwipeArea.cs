using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Lets a finger leaf: a pull to the left does what the button for the next one does, a pull to the right the other.</summary>
public sealed class SwipeArea : Script, IPointerDrag
{
    /// <summary>Shorter pulls are none; a share of the screen's width.</summary>
    private const float ShortestWay = .08f;

    public PressWidget Previous { get; set; } = null!;

    public PressWidget Next { get; set; } = null!;

    void IPointerDrag.OnDragStart(PointerEvent e)
    {
    }

    void IPointerDrag.OnDrag(PointerEvent e)
    {
    }

    void IPointerDrag.OnDragEnd(PointerEvent e)
    {
        Vector2 way = (e.Position - e.Touch.Start) / Engine.Platform.Window.Width;
        PressWidget button = way.X < 0 ? Next : Previous;
        if (MathF.Abs(way.X) > MathF.Max(ShortestWay, MathF.Abs(way.Y)) && button.SceneObject.IsActive)
        {
            button.Click();
        }
    }
}
