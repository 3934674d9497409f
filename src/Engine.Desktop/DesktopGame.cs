using System.Diagnostics;

namespace Vantor.Desktop;

/// <summary>A game in a window. Set up its scene through <see cref="Engine"/>, then let it <see cref="Run"/>.</summary>
public sealed class DesktopGame : IDisposable
{
    /// <summary>While the player works in another window.</summary>
    private const int FrameRateWithoutFocus = 10;

    private const int MillisecondsBetweenLooksWhileMinimised = 200;

    private readonly DesktopPlatform platform;
    private readonly DesktopRenderer renderer;

    /// <inheritdoc cref="DesktopPlatform(string, string, int, int)"/>
    public DesktopGame(string title, string folder, int width = 720, int height = 1280)
    {
        // The window takes its time to open.
        PatientThreads.Awaited.StartNew(DesktopRenderer.Prepare);
        platform = new DesktopPlatform(title, folder, width, height);
        renderer = new DesktopRenderer(platform);
        Engine = new GameEngine(platform, renderer);
    }

    public GameEngine Engine { get; }

    public DesktopRenderer Renderer => renderer;

    /// <summary>Runs at the engine's frame rate until the window is closed or <paramref name="isOver"/> says so.</summary>
    public void Run(Func<bool>? isOver = null)
    {
        long start = Stopwatch.GetTimestamp();
        double next = 0;
        ForgottenMemory memory = new();
        while (!Engine.App.QuitRequested && isOver?.Invoke() != true)
        {
            // Also while minimised: the engine has to notice that it pauses, and when that is over.
            Engine.Step();
            if (Engine.App.IsPaused)
            {
                Thread.Sleep(MillisecondsBetweenLooksWhileMinimised);
                platform.Poll();
                continue;
            }

            memory.Update();
            double now = Seconds();
            double frameSeconds = 1.0 / (platform.Window.HasFocus ? Engine.App.TargetFrameRate : FrameRateWithoutFocus);

            // After a slow frame the next ones come at their usual distance: nothing is caught up. Without the focus even a
            // machine that can't keep up takes a rest.
            next = Math.Max(next + frameSeconds, now - frameSeconds);
            next = platform.Window.HasFocus ? next : Math.Max(next, now + (frameSeconds / 2));
            while (next - Seconds() > 0.001)
            {
                platform.Poll();
                Thread.Sleep(next - Seconds() > 0.006 ? 4 : 1);
            }
        }

        Engine.App.Quit();

        double Seconds() => Stopwatch.GetElapsedTime(start).TotalSeconds;
    }

    public void Dispose()
    {
        Engine.Dispose();
        renderer.Dispose();
        platform.Dispose();
    }
}
