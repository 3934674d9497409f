/*
 * Maps a slider position to the render scale of the drawing world and writes the resulting pixel
 * size as text.
 */
using Vantor;

namespace ZOLT;

/// <summary>Lets a slider draw the world with fewer pixels, down to half its width and height. Pages stay sharp.</summary>
public sealed class ResolutionBar : Script
{
    private float fullScale;

    public Slider scrollBar { get; set; } = null!;

    public ITextWidget resolution { get; set; } = null!;

    private DrawingWorld World => Engine.Part<DrawingWorld>();

    protected override void OnStart()
    {
        // Each later scale is computed from this starting one and not from the current one, so
        // repeated moves do not compound.
        fullScale = World.Quality.Scale;
        // Set before subscribing, so this assignment does not run OnValueChanged.
        scrollBar.Value = 1;
        scrollBar.Changed += OnValueChanged;
        UpdateResolutionText();
    }

    private void OnValueChanged(float value)
    {
        // With a full scale of 1, a value of 0 gives 0.5, 0.5 gives 0.75 and 1 gives 1.
        World.Quality = World.Quality with { Scale = fullScale * (value + 1) / 2 };
        UpdateResolutionText();
        Engine.Log.Debug($"change resolution to {resolution.Text}");
    }

    private void UpdateResolutionText()
    {
        IWindow window = Engine.Platform.Window;
        resolution.Text = $"{(int)(window.Width * World.Quality.Scale)} x {(int)(window.Height * World.Quality.Scale)}";
    }
}
