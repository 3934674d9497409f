using Vantor;

namespace ZOLT;

/// <summary>Lets the number on the label beside it run to a new value.</summary>
public sealed class RollingLabel : Script
{
    private const float Duration = 0.6f;

    private double from;
    private double target;
    private float passed = Duration;

    /// <summary>Stands before the number.</summary>
    public string Prefix { get; set; } = "";

    /// <summary>Shows a value at once.</summary>
    public void Show(long value)
    {
        (from, target, passed) = (value, value, Duration);
        Write();
    }

    public void RollTo(long value)
    {
        if ((long)target != value)
        {
            (from, target, passed) = (Now(), value, 0);
        }
    }

    protected override void OnUpdate()
    {
        if (passed < Duration)
        {
            passed += Engine.Time.RealFrameTime;
            Write();
        }
    }

    private double Now() => from + ((target - from) * Easing.CubicOut.At(Math.Clamp(passed / Duration, 0, 1)));

    private void Write() => SceneObject.GetScript<Label>()!.Text = Prefix + Amounts.Write((long)Math.Round(Now()));
}
