using System.Numerics;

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

/// <summary>One thing that the player did. The left mouse button is finger 0; its moves count while it is up, too.</summary>
/// <param name="Position">Pixels from the lower left.</param>
/// <param name="Amount">Notches of the wheel, positive away from the player.</param>
public readonly record struct InputEvent(
    InputKind Kind, int Finger = 0, Vector2 Position = default, float Amount = 0, GameKey Key = default, char Letter = default);

/// <summary>Keys that the game listens to; text arrives as letters.</summary>
public enum GameKey
{
    None,
    Escape,
    Enter,
    Backspace,
    Delete,
    Tab,
    Space,
    Left,
    Right,
    Up,
    Down,
    Home,
    End,
    A,
    C,
    V,
    X,
    Control,
    Shift,
    F1,
    F2,
    F3,
    F4,
    F5,
    F6,
    F7,
    F8,
    F9,
    F10,
    F11,
    F12,
    Backquote,
}
