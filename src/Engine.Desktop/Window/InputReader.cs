/*
 * Gathers mouse, wheel, key and letter input into one list of waiting events. Collect is meant to
 * follow each poll of the window: it compares the library's present state with what was remembered
 * from the last call and adds an event for each difference. MoveTo then hands the events over and
 * empties the list. Left clicks come from ButtonEvents where that can listen, and otherwise from
 * the button's state at the time of the call.
 */
using System.Numerics;
using Raylib_cs;

namespace Vantor.Desktop;

/// <summary>Turns the state of mouse and keyboard into events. The left mouse button is finger 0.</summary>
/// <remarks>The window has to be open before it is made.</remarks>
internal sealed class InputReader
{
    private static readonly Dictionary<KeyboardKey, GameKey> Keys = MatchKeys();

    private readonly List<InputEvent> waiting = [];
    /// <summary>
    /// Keys told as down and not yet as up. Only keys found in Keys get in, so looking them up
    /// there cannot fail.
    /// </summary>
    private readonly HashSet<KeyboardKey> heldKeys = [];
    private readonly bool hearsButton = ButtonEvents.TryListen();
    /// <summary>
    /// Starts outside the window, so that the first place inside it is told as a move.
    /// </summary>
    private Vector2 lastPosition = new(-1);
    private bool isDown;
    private bool hadFocus;

    /// <summary>Reads what the last poll of the window brought.</summary>
    public void Collect(IWindow window)
    {
        // Noted clicks come first, each at its own place, so that a press and release between two
        // calls both arrive. The present position follows as a move if it differs from the last
        // click's.
        while (ButtonEvents.TryTake(out (bool IsDown, Vector2 Place) change))
        {
            TellButton(change.IsDown, PositionIn(window, change.Place));
        }

        Vector2 position = PositionIn(window, Raylib.GetMousePosition());
        if (position != lastPosition)
        {
            lastPosition = position;
            waiting.Add(new InputEvent(InputKind.FingerMove, Position: position));
        }

        if (!hearsButton)
        {
            TellButton(Raylib.IsMouseButtonDown(MouseButton.Left), position);
        }
        else if (!window.HasFocus && hadFocus)
        {
            // The release may go to another window.
            TellButton(down: false, position);
        }

        // Updated after the check above, so that losing focus lets go of the button once and not
        // in each later call.
        hadFocus = window.HasFocus;
        float notches = Raylib.GetMouseWheelMove();
        if (notches != 0)
        {
            waiting.Add(new InputEvent(InputKind.Wheel, Position: position, Amount: notches));
        }

        if (Raylib.IsMouseButtonPressed(MouseButton.Right))
        {
            waiting.Add(new InputEvent(InputKind.KeyDown, Key: GameKey.RightMouseButton));
        }
        else if (Raylib.IsMouseButtonReleased(MouseButton.Right))
        {
            waiting.Add(new InputEvent(InputKind.KeyUp, Key: GameKey.RightMouseButton));
        }

        CollectKeys();
        for (int letter = Raylib.GetCharPressed(); letter != 0; letter = Raylib.GetCharPressed())
        {
            // An event holds a single char, so letters beyond that range are dropped.
            if (letter <= char.MaxValue)
            {
                waiting.Add(new InputEvent(InputKind.Letter, Letter: (char)letter));
            }
        }
    }

    public void MoveTo(List<InputEvent> into)
    {
        // Events are added behind what the list already holds.
        into.AddRange(waiting);
        waiting.Clear();
    }

    private static Dictionary<KeyboardKey, GameKey> MatchKeys()
    {
        Dictionary<KeyboardKey, GameKey> keys = new()
        {
            [KeyboardKey.Grave] = GameKey.Backquote,
            [KeyboardKey.KpEnter] = GameKey.Enter,
            [KeyboardKey.LeftControl] = GameKey.Control,
            [KeyboardKey.RightControl] = GameKey.Control,
            [KeyboardKey.LeftSuper] = GameKey.Control,
            [KeyboardKey.RightSuper] = GameKey.Control,
            [KeyboardKey.LeftShift] = GameKey.Shift,
            [KeyboardKey.RightShift] = GameKey.Shift,
            [KeyboardKey.LeftAlt] = GameKey.Alt,
        };
        // Keys with the same name in both enums are matched by that name; the table above only
        // lists those that differ. Where both give an entry, the name wins.
        foreach (GameKey key in Enum.GetValues<GameKey>())
        {
            if (key != GameKey.None && Enum.TryParse(key.ToString(), out KeyboardKey same))
            {
                keys[same] = key;
            }
        }

        return keys;
    }

    /// <summary>Mouse places count from the upper left and ignore how finely the monitor draws.</summary>
    private static Vector2 PositionIn(IWindow window, Vector2 mouse)
    {
        // With 1600 pixels drawn for a window 800 wide, the scale is 2. At a height of 1200, mouse
        // (100, 50) becomes (200, 1100), counted from the lower left.
        float scale = window.Width / (float)Math.Max(1, Raylib.GetScreenWidth());
        return new Vector2(mouse.X * scale, window.Height - (mouse.Y * scale));
    }

    private void TellButton(bool down, Vector2 position)
    {
        // Only changes pass, so a release that arrives after the one told on losing focus is not
        // told twice.
        if (down != isDown)
        {
            (isDown, lastPosition) = (down, position);
            waiting.Add(new InputEvent(down ? InputKind.FingerDown : InputKind.FingerUp, Position: position));
        }
    }

    /// <summary>The library queues keys that went down, so that none is too quick to be seen.</summary>
    private void CollectKeys()
    {
        for (int pressed = Raylib.GetKeyPressed(); pressed != 0; pressed = Raylib.GetKeyPressed())
        {
            // Add returns false for a key already held, so a second press in the queue adds no
            // event.
            if (Keys.ContainsKey((KeyboardKey)pressed) && heldKeys.Add((KeyboardKey)pressed))
            {
                Tell(InputKind.KeyDown, (KeyboardKey)pressed);
            }
        }

        // Runs after the queue is read, so a key already up again gets its KeyDown and KeyUp in
        // the same call.
        foreach (KeyboardKey key in heldKeys)
        {
            if (!Raylib.IsKeyDown(key))
            {
                // A HashSet may lose entries while it is being walked; adding one here would make
                // the loop throw.
                heldKeys.Remove(key);
                Tell(InputKind.KeyUp, key);
            }
            else if (Raylib.IsKeyPressedRepeat(key))
            {
                // A held key that repeats is told as a further KeyDown, without a KeyUp between.
                Tell(InputKind.KeyDown, key);
            }
        }

        void Tell(InputKind kind, KeyboardKey key) => waiting.Add(new InputEvent(kind, Key: Keys[key]));
    }
}
