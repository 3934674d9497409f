namespace Vantor;

/// <summary>How fog thickens with the distance from the camera.</summary>
public enum FogCurve
{
    /// <summary>Evenly from <see cref="FogSetting.Start"/> to <see cref="FogSetting.End"/>.</summary>
    Linear,

    /// <summary>Fast at first, from the start on.</summary>
    Exponential,

    /// <summary>Slowly at first, from the start on: the look of clear water.</summary>
    ExponentialSquared,
}

/// <summary>
/// Fog that hides far things in the colour of the water behind them. Beside the distance, depth and the space behind
/// a slope can thicken it.
/// </summary>
[Authored]
public sealed record FogSetting
{
    public static readonly FogSetting None = new() { On = false };

    /// <summary>For a scene on a slope that leans away from the camera.</summary>
    public static readonly FogSetting Slope = new()
    {
        Start = 24,
        Rate = 0.026f,
        BelowHeight = -4,
        BelowRate = 0.055f,
        FrontDistance = -2.5f,
        FrontSlope = 0.34f,
        BehindRate = 0.25f,
    };

    public bool On { get; init; } = true;

    public FogCurve Curve { get; init; } = FogCurve.ExponentialSquared;

    public float Start { get; init; }

    /// <summary>Where linear fog is complete.</summary>
    public float End { get; init; } = 100;

    /// <summary>Thickness for each unit of distance; linear fog does not use it.</summary>
    public float Rate { get; init; }

    /// <summary>Below this height the water grows darker.</summary>
    public float BelowHeight { get; init; }

    public float BelowRate { get; init; }

    /// <summary>The slope stands at z = distance + slope × height; what lies behind it fades.</summary>
    public float FrontDistance { get; init; }

    public float FrontSlope { get; init; }

    public float BehindRate { get; init; }

    public static FogSetting Blend(FogSetting from, FogSetting to, float share) => new()
    {
        On = share < 0.5f ? from.On : to.On,
        Curve = share < 0.5f ? from.Curve : to.Curve,
        Start = float.Lerp(from.Start, to.Start, share),
        End = float.Lerp(from.End, to.End, share),
        Rate = float.Lerp(from.Rate, to.Rate, share),
        BelowHeight = float.Lerp(from.BelowHeight, to.BelowHeight, share),
        BelowRate = float.Lerp(from.BelowRate, to.BelowRate, share),
        FrontDistance = float.Lerp(from.FrontDistance, to.FrontDistance, share),
        FrontSlope = float.Lerp(from.FrontSlope, to.FrontSlope, share),
        BehindRate = float.Lerp(from.BehindRate, to.BehindRate, share),
    };
}
