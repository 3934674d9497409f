namespace Vantor;

/// <summary>What the engine needs from the machine. The desktop half implements it with a window, tests without one.</summary>
public interface IPlatform
{
    /// <summary>Real time. Tests drive it; a server in the same process reads it too.</summary>
    TimeProvider Clock { get; }

    IWindow Window { get; }

    ISoundDevice Sound { get; }

    GameDirectories Directories { get; }

    DeviceInfo Device { get; }

    /// <summary>Shows a page of the web in the player's browser.</summary>
    /// <exception cref="ArgumentException">The address leads elsewhere.</exception>
    void OpenAddress(Uri address);

    /// <summary>Returns to the system what is held in reserve, such as the room of former pictures. All stands still for some tenths of a second.</summary>
    void GiveBackMemory();

    /// <summary>Adds what the player did since the last call, in order.</summary>
    void ReadInput(List<InputEvent> into);
}
