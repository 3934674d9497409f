namespace Vantor;

/// <summary>How a button moves under a finger: 0 at rest, 1 pressed down, below 0 risen.</summary>
public sealed class ButtonMotion
{
    private const double PressTime = .07;
    private const double HoverTime = .12;
    private const double ShakeTime = .24;
    private const float HoverRise = -.25f;

    /// <summary>After release the button shoots up, swings once and rests.</summary>
    private static readonly (double Time, float Press)[] Release = [(.11, -.35f), (.17, .08f), (.24, 0)];

    private double pressedAt = double.NegativeInfinity;
    private double releasedAt = double.NegativeInfinity;
    private double hoverAt = double.NegativeInfinity;
    private double shakenAt = double.NegativeInfinity;
    private float from;
    private bool isHovered;

    public bool IsDown { get; private set; }

    public void Press(double now)
    {
        from = At(now);
        pressedAt = now;
        IsDown = true;
    }

    public void Let(double now)
    {
        if (IsDown)
        {
            from = At(now);
            releasedAt = now;
            IsDown = false;
        }
    }

    /// <summary>Stands still at once, as nothing had ever touched it.</summary>
    public void Reset()
    {
        (IsDown, isHovered) = (false, false);
        pressedAt = releasedAt = hoverAt = shakenAt = double.NegativeInfinity;
    }

    public void Hover(double now, bool on)
    {
        if (isHovered != on)
        {
            isHovered = on;
            hoverAt = now - (HoverTime * (1 - HoverShare(now, !on)));
        }
    }

    /// <summary>Shakes the head: this cannot be done now.</summary>
    public void Shake(double now) => shakenAt = now;

    /// <summary>0 to 1 while the mouse rests on the button.</summary>
    public float HoverAt(double now) => HoverShare(now, isHovered);

    public float At(double now)
    {
        if (IsDown)
        {
            float t = Share(now, pressedAt, PressTime);
            return float.Lerp(from, 1, Easing.CubicOut.At(t));
        }

        double passed = now - releasedAt;
        double before = 0;
        float press = from;
        foreach (var (time, target) in Release)
        {
            if (passed < time)
            {
                float t = (float)((passed - before) / (time - before));
                return float.Lerp(press, target, Easing.Smooth.At(t));
            }

            (before, press) = (time, target);
        }

        return HoverRise * HoverAt(now);
    }

    /// <summary>How far to the side a refusing button stands.</summary>
    public float ShakeAt(double now)
    {
        float t = Share(now, shakenAt, ShakeTime);
        return t < 1 ? MathF.Sin(t * MathF.Tau * 3) * 12 * (1 - t) : 0;
    }

    private static float Share(double now, double start, double length) => (float)Math.Clamp((now - start) / length, 0, 1);

    private float HoverShare(double now, bool on)
    {
        float t = Share(now, hoverAt, HoverTime);
        return on ? t : 1 - t;
    }
}
