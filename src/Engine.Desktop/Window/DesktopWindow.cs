using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Vantor.Desktop;

/// <summary>The game's one window: upright, resizable, drawn by OpenGL.</summary>
internal sealed class DesktopWindow : IWindow, IDisposable
{
    private const float ShareOfMonitor = 0.9f;

    /// <summary>Opens the window in the middle of the monitor. It becomes smaller, in proportion, where the monitor is lower than asked for.</summary>
    public DesktopWindow(string title, int width, int height)
    {
        DisplayProbe.Check();
        KeepFreedMemory();
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);

        // Without "always run" the library would not return from a minimised window, and the game could neither pause nor end.
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.HiddenWindow | ConfigFlags.AlwaysRunWindow);
        Raylib.InitWindow(width, height, title);
        if (!Raylib.IsWindowReady())
        {
            throw new DisplayMissingException("No window can be opened, for this display offers no OpenGL 3.3.");
        }

        // Escape is the game's back key and must not close the window.
        Raylib.SetExitKey(KeyboardKey.Null);
        Raylib.SetWindowMinSize(270, 360);
        FitToMonitor(width, height);
        Raylib.ClearWindowState(ConfigFlags.HiddenWindow);
    }

    public int Width => Math.Max(1, Raylib.GetRenderWidth());

    public int Height => Math.Max(1, Raylib.GetRenderHeight());

    public ScreenMargins SafeMargins => default;

    public bool IsMinimized => Raylib.IsWindowMinimized();

    public bool HasFocus => Raylib.IsWindowFocused();

    public bool CloseRequested { get; private set; }

    public bool KeepsScreenAwake { get; set; }

    public string Clipboard
    {
        get => Raylib.GetClipboardText_() ?? ""; // null while it holds no text
        set => Raylib.SetClipboardText(value);
    }

    /// <summary>Takes in what happened to the window and on it since the last call.</summary>
    public void Poll()
    {
        Raylib.PollInputEvents();
        if (KeepsScreenAwake)
        {
            ScreenSaver.Postpone();
        }

        // The library tells of the wish to close only once.
        CloseRequested |= Raylib.WindowShouldClose();
    }

    public void Dispose()
    {
        Raylib.CloseWindow();
        GpuResource.ForgetWindow();
    }

    /// <remarks>
    /// Without a graphics card, the driver asks the C library for tens of megabytes in every frame. It returns such blocks to
    /// the system at once, and getting them back costs more than the drawing, until it has seen one large block freed.
    /// </remarks>
    private static unsafe void KeepFreedMemory()
    {
        byte* block = (byte*)NativeMemory.Alloc(31u << 20);
        block[0] = 1;
        NativeMemory.Free(block);
    }

    private static void FitToMonitor(int width, int height)
    {
        int monitor = Raylib.GetCurrentMonitor();
        Vector2 screen = new(Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
        Vector2 size = new(width, height);
        float room = ShareOfMonitor * Math.Min(screen.X / width, screen.Y / height);
        if (room <= 0)
        {
            return;
        }

        // The title bar needs its place, except on a monitor that is exactly as wide: that is a screen made for the game.
        if (width > screen.X || height > screen.Y * (width == screen.X ? 1 : ShareOfMonitor))
        {
            size *= room;
            Raylib.SetWindowSize((int)size.X, (int)size.Y);
        }

        Vector2 corner = Raylib.GetMonitorPosition(monitor) + ((screen - size) / 2);
        Raylib.SetWindowPosition((int)corner.X, (int)corner.Y);
    }
}
