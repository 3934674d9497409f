using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Follows a single finger that came down beside all widgets. A second finger ends it without a release.</summary>
public sealed class TouchHelper(PlayerInput input)
{
    private bool m_isPressed;
    private bool m_isMoved;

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
            (m_isPressed, m_isMoved) = (true, false);
            OnTouchPressed?.Invoke(touch.Position);
        }

        m_isMoved |= m_isPressed && touch.Phase == TouchPhase.Moved;
        if (m_isMoved)
        {
            OnTouchMoved?.Invoke(touch.Position);
        }

        if (m_isPressed && touch.Phase == TouchPhase.Ended)
        {
            OnTouchReleased?.Invoke(touch.Position, m_isMoved);
            ResetState();
        }
    }

    public void ResetState() => (m_isPressed, m_isMoved) = (false, false);
}
