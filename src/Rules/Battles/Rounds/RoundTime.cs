namespace ZOLT;

/// <summary>Sums of seconds in whole ten-thousandths, cut and not rounded.</summary>
/// <remarks>Ten frames of 0.1 s make exactly one second.</remarks>
internal static class RoundTime
{
    private const float Parts = 10000;

    public static float Add(float seconds, float more) => ((int)(seconds * Parts) + (int)(more * Parts)) / Parts;
}
