using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Lifts parts of a page while a keyboard on the screen would cover them.</summary>
public sealed class InputMethodSlide : Script
{
    /// <summary>Pixels that stay free above the keyboard.</summary>
    private const float Clearance = 200;

    private float lifted;

    public Placement[] rects { get; set; } = [];

    protected override void OnUpdate()
    {
        IWindow window = Engine.Platform.Window;
        float lift = window.KeyboardShare > 0 ? (window.KeyboardShare + (Clearance / window.Height)) * Canvas.DesignSize.Y : 0;
        if (lift == lifted)
        {
            return;
        }

        Vector2 step = new(0, lift - lifted);
        foreach (Placement rect in rects)
        {
            (rect.OffsetLow, rect.OffsetHigh) = (rect.OffsetLow + step, rect.OffsetHigh + step);
        }

        lifted = lift;
    }
}
