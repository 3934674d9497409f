/*
 * Shows frame time and game speed with controls that are asked for anew in every frame. The view
 * has to keep the typed text itself, and applies it to the engine's clock only when the button
 * reports a click.
 */
using System.Globalization;
using Vantor;

namespace ZOLT.Gallery;

/// <summary>The controls that developers get without writing a page.</summary>
public sealed class DeveloperSheet : InterfaceEntry
{
    public override string Name => "developer-controls";

    public override string Summary => "a label, a button and a text field, asked for in every frame";

    protected override void Fill(SceneObject page) => page.AddScript<SpeedView>();

    /// <summary>Shows the pace of the game and sets its speed.</summary>
    private sealed class SpeedView : DeveloperView
    {
        /// <summary>
        /// Kept as text, so that an unfinished number survives from frame to frame.
        /// </summary>
        private string speed = "1";

        protected override void Show(DeveloperControls controls)
        {
            GameTime time = Engine.Time;
            controls.Label(
                new(10, 10, 340, 40), $"{time.SmoothFrameTime * 1000:0.0} ms, speed {time.Scale:0.##}", 24);
            speed = controls.Field(new(10, 60, 160, 60), speed, 24);
            // Text that is no number leaves the speed alone. Parsing is invariant, so "0.5" works
            // in every locale.
            if (controls.Button(new(180, 60, 160, 60), "Set speed", 24)
                && float.TryParse(speed, NumberStyles.Float, CultureInfo.InvariantCulture, out float scale))
            {
                // Typing 25 gives 10, and -1 gives 0.
                time.Scale = Math.Clamp(scale, 0, 10);
            }
        }
    }
}
