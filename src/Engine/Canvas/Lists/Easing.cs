/*
 * Turns a progress into a value between two ends. At clamps the progress and blends by the factor
 * that Share finds; only the rising form of each curve is stored, and the other two forms are
 * mirrored from it.
 */
namespace Vantor;

/// <summary>Computes the curves of <see cref="Ease"/>.</summary>
public static class Easing
{
    private const float Overshoot = 1.70158f;
    private const int CurvesOfAKind = 3;

    /// <summary>
    /// The order must match Ease from InQuad on, three members to each entry, because Share finds
    /// the curve by division.
    /// </summary>
    private static readonly Func<float, float>[] InCurves =
    [
        t => t * t,
        t => t * t * t,
        t => t * t * t * t,
        t => t * t * t * t * t,
        t => 1 - MathF.Cos(t * MathF.PI / 2),
        t => t <= 0 ? 0 : MathF.Pow(2, 10 * (t - 1)),
        t => 1 - MathF.Sqrt(1 - (t * t)),
        t => 1 - Bounce(1 - t),
        t => t * t * (((Overshoot + 1) * t) - Overshoot),
        t => t is <= 0 or >= 1 ? t : -MathF.Pow(2, 10 * (t - 1)) * MathF.Sin((t - 1.075f) * MathF.Tau / .3f),
    ];

    /// <summary>The value at a progress of 0 to 1.</summary>
    public static float At(Ease ease, float from, float to, float progress)
    {
        progress = Math.Clamp(progress, 0, 1);
        // The share may leave 0 to 1, as with the overshoot curve, so the result can pass either
        // end.
        return from + ((to - from) * Share(ease, progress));
    }

    private static float Share(Ease ease, float t)
    {
        switch (ease)
        {
            case Ease.Immediate:
                // Holds at progress 0 too, so the end value applies at once.
                return 1;
            case Ease.Linear:
                return t;
            case Ease.Spring:
                return ((MathF.Sin(t * MathF.PI * (.2f + (2.5f * t * t * t))) * MathF.Pow(1 - t, 2.2f)) + t) * (1 + (1.2f * (1 - t)));
        }

        // A place of 4 gives entry 1, the cube, and remainder 1, its mirrored form: at t = 0.5
        // that is 1 - 0.125 = 0.875.
        int place = ease - Ease.InQuad;
        Func<float, float> curve = InCurves[place / CurvesOfAKind];
        return (place % CurvesOfAKind) switch
        {
            0 => curve(t),
            1 => 1 - curve(1 - t),
            _ => t < .5f ? curve(2 * t) / 2 : 1 - (curve(2 - (2 * t)) / 2),
        };
    }

    /// <summary>
    /// Parabolas that meet at 1, since 7.5625 is 2.75 squared; this one settles at the end, so its
    /// table entry flips it.
    /// </summary>
    private static float Bounce(float t)
    {
        const float strength = 7.5625f;
        return t switch
        {
            < 1 / 2.75f => strength * t * t,
            < 2 / 2.75f => (strength * Square(t - (1.5f / 2.75f))) + .75f,
            < 2.5f / 2.75f => (strength * Square(t - (2.25f / 2.75f))) + .9375f,
            _ => (strength * Square(t - (2.625f / 2.75f))) + .984375f,
        };
    }

    private static float Square(float value) => value * value;
}
