namespace Vantor;

/// <summary>How an icon is drawn where it differs from its picture.</summary>
/// <param name="Turn">Degrees, clockwise.</param>
/// <param name="Adds">Adds its light to what lies behind.</param>
/// <param name="Fill">Share that is shown, see <paramref name="FillKind"/>.</param>
public readonly record struct IconTweak(
    float Alpha = 1, float Grey = 0, float Turn = 0, float Zoom = 1, Rgba? Tint = null, bool Mirrored = false, bool Adds = false,
    float Fill = 1, PictureFill FillKind = PictureFill.None)
{
    public static readonly IconTweak None = new(1);
}

/// <summary>Which part of a picture shows when it is filled only so far.</summary>
public enum PictureFill
{
    None,
    FromLeft,
    FromRight,
    FromTop,
    FromBottom,

    /// <summary>Clockwise from the top.</summary>
    Clockwise,
    CounterClockwise,
}
