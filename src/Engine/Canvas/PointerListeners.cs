using System.Numerics;

namespace Vantor;

/// <summary>What a touch does to an object of a page.</summary>
/// <param name="Touch">The finger or mouse.</param>
/// <param name="Front">The front object under the touch; the listener is it or lies above it in the tree.</param>
public sealed record PointerEvent(Touch Touch, SceneObject? Front)
{
    /// <summary>Pixels from the lower left.</summary>
    public Vector2 Position => Touch.Position;

    /// <summary>Way since the last frame, in pixels.</summary>
    public Vector2 Delta => Touch.Delta;

    /// <summary>For drags: asks that an object above the listener takes the drag over, as a list does from its buttons.</summary>
    public bool PassOn { get; set; }
}

/// <summary>Hears touches that come over its object. Any script can listen, with or without a widget of its own.</summary>
public interface IPointerEnter
{
    void OnPointerEnter(PointerEvent e);
}

public interface IPointerExit
{
    void OnPointerExit(PointerEvent e);
}

public interface IPointerDown
{
    void OnPointerDown(PointerEvent e);
}

/// <summary>Hears the end of every touch that went down on its object, wherever it ends.</summary>
public interface IPointerUp
{
    void OnPointerUp(PointerEvent e);
}

/// <summary>Hears touches that went down and up on its object and did not turn into a drag.</summary>
public interface IPointerClick
{
    void OnPointerClick(PointerEvent e);
}

/// <summary>Hears touches that moved by more than 12 units. The object below the finger then gets up without click.</summary>
public interface IPointerDrag
{
    void OnDragStart(PointerEvent e);

    void OnDrag(PointerEvent e);

    void OnDragEnd(PointerEvent e);
}

/// <summary>Hears the mouse wheel over its object.</summary>
public interface IWheel
{
    /// <param name="notches">Positive away from the player.</param>
    void OnWheel(float notches);
}
