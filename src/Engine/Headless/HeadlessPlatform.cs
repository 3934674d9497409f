namespace Vantor;

/// <summary>A machine without window, sound and real time.</summary>
public sealed class HeadlessPlatform : IPlatform, IDisposable
{
    /// <summary>Where files go. It vanishes with the platform.</summary>
    private readonly string folder = Path.Combine(Path.GetTempPath(), "vantor-" + Guid.NewGuid().ToString("N"));

    public HeadlessPlatform()
    {
        Sound = new SilentSound(Clock);
        Directories = new GameDirectories(Path.Combine(folder, "data"), AppContext.BaseDirectory, Path.Combine(folder, "temporary"));
    }

    public ManualClock Clock { get; } = new();

    public HeadlessWindow Window { get; } = new();

    public SilentSound Sound { get; }

    public GameDirectories Directories { get; init; }

    public DeviceInfo Device { get; set; } = new("Headless", "en", 8192);

    /// <summary>Addresses that the game wanted to show.</summary>
    public List<Uri> OpenedAddresses { get; } = [];

    /// <summary>What the player will have done by the next frame.</summary>
    public Queue<InputEvent> Input { get; } = new();

    TimeProvider IPlatform.Clock => Clock;

    IWindow IPlatform.Window => Window;

    ISoundDevice IPlatform.Sound => Sound;

    public void GiveBackMemory()
    {
    }

    public void OpenAddress(Uri address)
    {
        address.RequireWeb();
        OpenedAddresses.Add(address);
    }

    public void Dispose()
    {
        if (Directory.Exists(folder))
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    public void ReadInput(List<InputEvent> into)
    {
        while (Input.TryDequeue(out InputEvent input))
        {
            into.Add(input);
        }
    }
}
