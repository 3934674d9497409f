namespace Vantor;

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
    D,
    L,
    V,
    X,
    Control,
    Shift,
    Alt,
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

    /// <summary>No finger: tools read it like a key, and ask where the pointer is.</summary>
    RightMouseButton,
}
