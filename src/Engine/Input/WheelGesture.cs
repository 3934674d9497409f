using System.Numerics;

namespace Vantor;

/// <summary>The mouse wheel as two fingers that begin together around the pointer and spread or close.</summary>
internal sealed class WheelGesture
{
    private const float StartSpread = 300;
    private const float PixelsPerNotch = 60;
    private const float SmallestSpread = 40;

    private readonly Touch[] touches = new Touch[2];
    private Vector2 centre;
    private float spread;
    private float notches;

    public bool IsActive { get; private set; }

    public ReadOnlySpan<Touch> Touches => IsActive ? touches : [];

    public void Turn(Vector2 pointer, float by)
    {
        notches += by;
        if (!IsActive)
        {
            centre = pointer;
        }
    }

    public void Advance(double now, float seconds)
    {
        if (IsActive && touches[0].IsOver)
        {
            IsActive = false;
        }

        if (!IsActive)
        {
            if (notches != 0)
            {
                spread = StartSpread;
                touches[0] = new Touch(0, centre - Half, now, 1, isWheel: true);
                touches[1] = new Touch(1, centre + Half, now, 1, isWheel: true);
                IsActive = true;
            }

            return;
        }

        // One frame of rest ends the gesture; so does closing to a point, and the rest of the turn begins a new one.
        TouchPhase? end = notches == 0 || (notches < 0 && spread <= SmallestSpread) ? TouchPhase.Ended : null;
        if (end is null)
        {
            float next = spread + (notches * PixelsPerNotch);
            spread = MathF.Max(next, SmallestSpread);
            notches = MathF.Min(0, next - SmallestSpread) / PixelsPerNotch;
        }

        touches[0].Advance(centre - Half, seconds, end);
        touches[1].Advance(centre + Half, seconds, end);
    }

    public void Cancel() => notches = 0;

    private Vector2 Half => new(spread / 2, 0);
}
