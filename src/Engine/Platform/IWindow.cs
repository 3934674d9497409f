namespace Vantor;

/// <summary>The window, or what stands for it. Sizes are pixels.</summary>
public interface IWindow
{
    int Width { get; }

    int Height { get; }

    /// <summary>What a notch or rounded corners take from each side.</summary>
    ScreenMargins SafeMargins { get; }

    /// <summary>The share of the height that a keyboard on the screen covers; desktops have none.</summary>
    float KeyboardShare => 0;

    /// <summary>A minimised window pauses the game: frames and sound stop until it returns.</summary>
    bool IsMinimized { get; }

    /// <summary>Losing focus cancels touches and pauses nothing.</summary>
    bool HasFocus { get; }

    bool CloseRequested { get; }

    /// <summary>The screen does not go to sleep, however long the player only watches.</summary>
    bool KeepsScreenAwake { get; set; }

    /// <summary>The text that the player has copied; empty when there is none.</summary>
    string Clipboard { get; set; }
}

public readonly record struct ScreenMargins(int Left, int Top, int Right, int Bottom);
