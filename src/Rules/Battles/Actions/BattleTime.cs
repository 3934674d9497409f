namespace ZOLT;

/// <summary>Sums of seconds that come out the same on every machine: battles add time in whole ten-thousandths.</summary>
public static class BattleTime
{
    private const float Parts = 10000;

    /// <summary>Seconds in ten-thousandths, halves to the even neighbour.</summary>
    public static long Round(float seconds) => (long)MathF.Round(seconds * Parts);

    public static float Add(float seconds, float more) => (Round(seconds) + Round(more)) / Parts;

    public static float Subtract(float seconds, float less) => (Round(seconds) - Round(less)) / Parts;
}
