using System.Numerics;

namespace Vantor;

/// <summary>An engine whose clock and touches are driven by its owner: for tests, tools and servers.</summary>
public sealed class HeadlessGame : IDisposable
{
    /// <summary>The game's own pace.</summary>
    public const double FrameSeconds = 1.0 / 30;

    private static readonly TimeSpan LongestErrand = TimeSpan.FromSeconds(60);

    private readonly HeadlessPlatform? ownPlatform;

    /// <param name="platform">Shared with an earlier game, the new one finds its files.</param>
    public HeadlessGame(IRenderer? renderer = null, HeadlessPlatform? platform = null)
    {
        Platform = platform ?? (ownPlatform = new HeadlessPlatform());
        Engine = new GameEngine(Platform, renderer ?? new HeadlessRenderer());
        Engine.Log.Written += entry =>
        {
            lock (Entries)
            {
                Entries.Add(entry);
            }
        };
    }

    public HeadlessPlatform Platform { get; }

    public GameEngine Engine { get; }

    /// <summary>Everything logged so far.</summary>
    public List<LogEntry> Entries { get; } = [];

    /// <summary>
    /// Lets one frame pass that took the given real time. The clock stands while requests and loads are under way, see
    /// <see cref="WorkQueue.BeginErrand"/>.
    /// </summary>
    public void Frame(double seconds = FrameSeconds)
    {
        if (Engine.Work.IsBusy)
        {
            Engine.Within(() => Engine.Work.FinishErrands(LongestErrand));
        }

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

    /// <summary>Puts a finger down; its effects come with the next frame.</summary>
    public void Press(Vector2 point, int finger = 0) => Do(new InputEvent(InputKind.FingerDown, finger, point));

    public void MoveTo(Vector2 point, int finger = 0) => Do(new InputEvent(InputKind.FingerMove, finger, point));

    public void Release(Vector2 point, int finger = 0) => Do(new InputEvent(InputKind.FingerUp, finger, point));

    /// <summary>Presses and releases at one place and lets the frames pass in which the game hears of it.</summary>
    public void Tap(Vector2 point)
    {
        Press(point);
        Release(point);
        Frames(3);
    }

    /// <summary>Taps the middle of a widget, found by its path; whatever lies above it there gets the touch.</summary>
    public void Tap(string path)
    {
        SceneObject target = Engine.Objects.Find(path) ?? throw new ArgumentException($"There is no \"{path}\" on the screen.", nameof(path));
        Tap(target.GetScript<Placement>()!.ScreenMiddle);
    }

    public void Do(InputEvent input) => Platform.Input.Enqueue(input);

    public void Dispose()
    {
        Engine.Dispose();
        ownPlatform?.Dispose();
    }
}
