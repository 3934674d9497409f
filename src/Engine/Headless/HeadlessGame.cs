namespace Vantor;

/// <summary>An engine whose clock and touches are driven by its owner: for tests, tools and servers.</summary>
public sealed class HeadlessGame : IDisposable
{
    /// <summary>The game's own pace.</summary>
    public const double FrameSeconds = 1.0 / 30;

    public HeadlessGame(IRenderer? renderer = null)
    {
        Engine = new GameEngine(Platform, renderer ?? new HeadlessRenderer());
        Engine.Log.Written += Entries.Add;
    }

    public HeadlessPlatform Platform { get; } = new();

    public GameEngine Engine { get; }

    /// <summary>Everything logged so far.</summary>
    public List<LogEntry> Entries { get; } = [];

    /// <summary>Lets one frame pass that took the given real time.</summary>
    public void Frame(double seconds = FrameSeconds)
    {
        Platform.Clock.Advance(seconds);
        Engine.Step();
    }

    public void Frames(int count)
    {
        for (int i = 0; i < count; i++)
        {
            Frame();
        }
    }

    /// <summary>Lets real time pass, frame by frame.</summary>
    public void Run(double seconds) => Frames((int)Math.Round(seconds / FrameSeconds));

    public void Dispose() => Engine.Dispose();
}
