/*
 * Sorts each InputEvent, so that PlayerInput knows which of its fields to read.
 */
namespace Vantor;

public enum InputKind
{
    FingerDown,
    FingerMove,
    FingerUp,
    Wheel,
    KeyDown,
    KeyUp,
    Letter,
}
