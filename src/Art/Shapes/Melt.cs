namespace ZOLT.Art;

/// <summary>Joins distance fields: a field is negative inside a body and grows with the distance from its surface.</summary>
internal static class Melt
{
    /// <summary>Both bodies, with a fillet of that width where they meet.</summary>
    public static float Union(float a, float b, float fillet)
    {
        float overlap = MathF.Max(fillet - MathF.Abs(a - b), 0) / fillet;
        return MathF.Min(a, b) - (overlap * overlap * fillet * 0.25f);
    }

    /// <summary>What both bodies share, with rounded edges.</summary>
    public static float Common(float a, float b, float rounding) => -Union(-a, -b, rounding);

    /// <summary>The first body without the second, with rounded edges.</summary>
    public static float Without(float a, float b, float rounding) => Common(a, -b, rounding);
}
