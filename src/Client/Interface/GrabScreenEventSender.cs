using Vantor;

namespace ZOLT;

/// <summary>Shows the village behind a page as it lives on, at half its size and darkened. Fills the window; a page has it below its first widget.</summary>
/// <remarks>For pages that leave much of the window free. Those that come and go quickly have the still and blurred <see cref="Backdrop"/>.</remarks>
public sealed class GrabScreenEventSender : Widget
{
    private static readonly Rgba Tint = Rgba.Mix(Rgba.White, Rgba.Hex(0x14336B), 0.55f);

    /// <summary>The layers that the picture shows; all but one unless a page says otherwise.</summary>
    public int m_maskExclude { get; set; } = ~(1 << 14);

    private ScreenGrabUpdate Grab => Engine.Part<ScreenGrabUpdate>();

    protected override void OnEnabled() => Grab.EnableGrabScreen(m_maskExclude);

    protected override void OnDisabled() => Grab.DisableGrabScreen();

    protected override void OnLateUpdate() => Grab.Follow(isAlone: CanvasSystem.AlphaOf(SceneObject) >= 1);

    protected override void Paint(Painter painter)
    {
        if (Grab.Picture is { } picture)
        {
            if (painter.Alpha >= 1)
            {
                painter.DropAllBelow();
            }

            painter.Screen(picture, Tint);
        }
    }
}
