using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Hears taps on a thing of the scene that has a collider. A drag is none, nor is a tap on a page before it.</summary>
public sealed class ClickableView : View, IColliderTouch
{
    private const float DragPixels = 10;

    private Vector2 pos;
    private bool dragging;

    [NotAuthored]
    public Action? OnClick { get; set; }

    /// <summary>Hears taps on pages that lie before it, too.</summary>
    public bool clickThroughUI { get; set; }

    void IColliderTouch.OnPress(Touch touch) => (pos, dragging) = (touch.Position, false);

    void IColliderTouch.OnDrag(Touch touch) => Follow(touch);

    void IColliderTouch.OnRelease(Touch touch, bool inside)
    {
        Follow(touch);
        if (inside && !dragging && (clickThroughUI || !Engine.Input.IsOverUi))
        {
            OnClick?.Invoke();
        }
    }

    private void Follow(Touch touch)
    {
        dragging |= Vector2.Distance(pos, touch.Position) > DragPixels;
        pos = touch.Position;
    }
}
