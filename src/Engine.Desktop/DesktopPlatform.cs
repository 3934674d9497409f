using System.Runtime;

namespace Vantor.Desktop;

/// <summary>The machine under the game: its window, its speakers, what the player does.</summary>
public sealed class DesktopPlatform : IPlatform, IDisposable
{
    private readonly DesktopWindow window;
    private readonly InputReader input;
    private readonly SoundMixer sound = new();
    private readonly SpeakerOutput speakers;

    /// <param name="folder">Keeps the player's data: a whole path, or a name beside the data of other programs.</param>
    /// <exception cref="DisplayMissingException">No window can be opened.</exception>
    public DesktopPlatform(string title, string folder, int width = 720, int height = 1280)
    {
        window = new DesktopWindow(title, width, height);
        input = new InputReader();
        speakers = new SpeakerOutput(sound);
        Device = MachineReader.Read();
        string data = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create);
        string name = Path.GetFileName(Path.TrimEndingDirectorySeparator(folder));
        Directories = new GameDirectories(Path.Combine(data, folder), AppContext.BaseDirectory, Path.Combine(Path.GetTempPath(), "Vantor", name));
    }

    public TimeProvider Clock => TimeProvider.System;

    public IWindow Window => window;

    public ISoundDevice Sound => sound;

    public GameDirectories Directories { get; }

    public DeviceInfo Device { get; }

    public void GiveBackMemory()
    {
        // Large arrays are never moved otherwise, and what lies between them stays with the game.
        GCSettings.LargeObjectHeapCompactionMode = GCLargeObjectHeapCompactionMode.CompactOnce;
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        NativeHeap.Trim();
    }

    /// <summary>Notices what the player does. Where no <see cref="ButtonEvents"/> are heard, a click between two calls is missed.</summary>
    public void Poll()
    {
        window.Poll();
        input.Collect(window);
    }

    public void ReadInput(List<InputEvent> into)
    {
        Poll();
        speakers.Update();
        input.MoveTo(into);
    }

    public void OpenAddress(Uri address) => MachineReader.Open(address);

    public void Dispose()
    {
        speakers.Dispose();
        window.Dispose();
    }
}
