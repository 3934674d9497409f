using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>The chest drops, shakes and springs open.</summary>
public sealed class ChestOpening : Widget
{
    public const float OpensAfter = DropTime + ShakeTime;

    private const float DropTime = .5f;
    private const float ShakeTime = .5f;

    private double start;

    /// <summary>It lies where it has dropped until <see cref="Open"/>.</summary>
    public bool StaysShut { get; set; }

    public void Open() => (StaysShut, start) = (false, Now - DropTime);

    protected override void OnEnabled() => start = Now;

    /// <summary>The shut chest; it needs a twin that ends in "-open".</summary>
    public string Icon { get; set; } = "chest";

    protected override void Paint(Painter painter)
    {
        float time = MathF.Min((float)(painter.Now - start), StaysShut ? DropTime : float.MaxValue);
        float fall = 1 - Easing.BounceOut.At(time / DropTime);
        bool shakes = time is > DropTime and < OpensAfter;
        float turn = shakes ? MathF.Sin((time - DropTime) * 42) * 5 : 0;
        float burst = Math.Clamp((time - OpensAfter) / .25f, 0, 1);
        painter.Icon(
            time < OpensAfter ? Icon : Icon + "-open",
            Bounds.Centre - new Vector2(0, fall * 900),
            540,
            new IconTweak(1, Turn: turn, Zoom: time < OpensAfter ? 1 : float.Lerp(1.1f, 1, Easing.BackOut.At(burst))));
    }
}
