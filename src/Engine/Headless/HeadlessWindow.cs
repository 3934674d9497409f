/*
 * Holds the window's state as plain values that the owner of a headless game sets; a change takes
 * effect only when something reads it.
 */
namespace Vantor;

public sealed class HeadlessWindow : IWindow
{
    public int Width { get; set; } = 1080;

    public int Height { get; set; } = 1920;

    public ScreenMargins SafeMargins { get; set; }

    public float KeyboardShare { get; set; }

    public bool IsMinimized { get; set; }

    public bool HasFocus { get; set; } = true;

    public bool CloseRequested { get; set; }

    public bool KeepsScreenAwake { get; set; }

    public string Clipboard { get; set; } = "";
}
