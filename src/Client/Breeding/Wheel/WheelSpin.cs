namespace ZOLT;

/// <summary>One run of the wheel: at full speed, then slower and slower, until an outcome stands under the pointer.</summary>
/// <remarks>It goes in steps of a hundredth of a second, so it ends at the same place at every frame rate.</remarks>
public sealed class WheelSpin
{
    private const float StepSeconds = 0.01f;

    /// <summary>Degrees a step.</summary>
    private const float FullSpeed = 18;
    private const float Slowing = 0.1f;

    /// <summary>Degrees of a run that ends where it began.</summary>
    private const float WholeTurns = 15 * 360;
    private const float SlowAngle = FullSpeed * ((FullSpeed / Slowing) + 1) / 2;

    private float angleBeforeSlow;
    private float speed = FullSpeed;
    private float time;

    /// <param name="possibilities">The odds of all outcomes, clockwise from the top.</param>
    /// <param name="outcome">Where it stops: in the middle of this one.</param>
    public WheelSpin(IReadOnlyList<float> possibilities, int outcome) =>
        angleBeforeSlow = WholeTurns - SlowAngle - (360 * (possibilities.Take(outcome).Sum() + (possibilities[outcome] / 2)));

    public bool HasEnded => speed < Slowing / 2;

    /// <returns>Degrees that the wheel has turned in the meantime.</returns>
    public float Advance(float seconds)
    {
        float turned = 0;
        for (time += seconds; time >= StepSeconds && !HasEnded; time -= StepSeconds)
        {
            if (angleBeforeSlow > 0)
            {
                turned += MathF.Min(speed, angleBeforeSlow);
                angleBeforeSlow -= speed;
            }
            else
            {
                turned += speed;
                speed -= Slowing;
            }
        }

        return turned;
    }
}
