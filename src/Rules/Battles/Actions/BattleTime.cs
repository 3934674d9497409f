namespace ZOLT;

/// <summary>Sums of seconds that come out the same on every machine: battles add time in whole ten-thousandths.</summary>
public static class BattleTime
{
    private const float Parts = 10000;

    public static float Seconds(long parts) => parts / Parts;

    /// <summary>Seconds in ten-thousandths, halves to the even neighbour.</summary>
    public static long Round(float seconds) => (long)MathF.Round(seconds * Parts);

    /// <summary>Seconds in the ten-thousandths that have passed whole.</summary>
    /// <remarks>A float would round up what lies just below a whole one.</remarks>
    public static long Truncate(float seconds) => (long)((double)seconds * Parts);

    public static float Add(float seconds, float more) => Seconds(Round(seconds) + Round(more));

    public static float Subtract(float seconds, float less) => Seconds(Round(seconds) - Round(less));
}
