using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Follows a single finger that came down beside all widgets. A second finger ends it without a release.</summary>
public sealed class TouchHelper(PlayerInput input)
{
    private bool isPressed;
    private bool isMoved;

    public event Action<Vector2>? OnTouchPressed;

    /// <summary>Comes in every frame from the first move to the release.</summary>
    public event Action<Vector2>? OnTouchMoved;

    /// <summary>Tells also whether the finger has moved.</summary>
    public event Action<Vector2, bool>? OnTouchReleased;

    /// <summary>The owner calls it once a frame.</summary>
    public void Update()
    {
        if (input.Touches is not [{ Phase: not TouchPhase.Cancelled } touch])
        {
            ResetState();
            return;
        }

        if (touch.Phase == TouchPhase.Began && !input.IsOverUi)
        {
            (isPressed, isMoved) = (true, false);
            OnTouchPressed?.Invoke(touch.Position);
        }

        isMoved |= isPressed && touch.Phase == TouchPhase.Moved;
        if (isMoved)
        {
            OnTouchMoved?.Invoke(touch.Position);
        }

        if (isPressed && touch.Phase == TouchPhase.Ended)
        {
            OnTouchReleased?.Invoke(touch.Position, isMoved);
            ResetState();
        }
    }

    public void ResetState() => (isPressed, isMoved) = (false, false);
}
