/*
 * Maps a share of time to a share of the way: At picks an In curve from Ins by the enum's order,
 * then mirrors it for the Out and InOut forms.
 */
namespace Vantor;

public static class EasingCurves
{
    /// <summary>
    /// One entry for each In, Out, InOut triple, in the order of Easing from QuadIn on; reordering
    /// only one of the two mismatches the curves.
    /// </summary>
    private static readonly Func<float, float>[] Ins =
    [
        static t => t * t,
        static t => t * t * t,
        static t => t * t * t * t,
        static t => t * t * t * t * t,
        static t => 1 - MathF.Cos(t * MathF.PI / 2),
        static t => t <= 0 ? 0 : MathF.Pow(2, 10 * (t - 1)),
        static t => 1 - MathF.Sqrt(1 - (t * t)),
        static t => 1 - Bounce(1 - t),
        static t => t * t * ((2.70158f * t) - 1.70158f),
        static t => t is <= 0 or >= 1 ? t : -MathF.Pow(2, 10 * (t - 1)) * MathF.Sin((t - 1.075f) * MathF.Tau / 0.3f),
    ];

    /// <summary>The part of the way done after a part of the time; some kinds go past 1 and come back.</summary>
    public static float At(this Easing easing, float time)
    {
        float t = Math.Clamp(time, 0, 1);
        switch (easing)
        {
            case Easing.Linear:
                return t;
            case Easing.Immediate:
                return 1;
            case Easing.Smooth:
                return Blend.Soft(t);
            case Easing.Spring:
                float left = 1 - t;
                return ((MathF.Sin(t * MathF.PI * (0.2f + (2.5f * t * t * t))) * MathF.Pow(left, 2.2f)) + t) * (1 + (1.2f * left));
        }

        // CubicOut is 4 past QuadIn: 4 / 3 picks entry 1, the cube, and 4 % 3 mirrors it. Smooth
        // would index past the array, so the switch must return first.
        int index = easing - Easing.QuadIn;
        Func<float, float> curve = Ins[index / 3];
        return (index % 3) switch
        {
            0 => curve(t),
            1 => 1 - curve(1 - t),
            _ => t < 0.5f ? curve(t * 2) / 2 : 1 - (curve((1 - t) * 2) / 2),
        };
    }

    private static float Bounce(float t)
    {
        const float Strength = 7.5625f;
        // Picks one of four parabola arcs; 0.5 falls in the second, giving about 0.016 + 0.75.
        float from = t < 1 / 2.75f ? 0 : t < 2 / 2.75f ? 1.5f : t < 2.5f / 2.75f ? 2.25f : 2.625f;
        float floor = from switch { 0 => 0, 1.5f => 0.75f, 2.25f => 0.9375f, _ => 0.984375f };
        t -= from / 2.75f;
        return (Strength * t * t) + floor;
    }
}
