namespace ZOLT.Server;

/// <summary>Weeks from Monday to Monday in UTC, numbered from the first Monday of Unix time.</summary>
internal static class Weeks
{
    private const long Length = 7 * TimeSpan.SecondsPerDay;
    private const long FirstMonday = 4 * TimeSpan.SecondsPerDay;

    public static long NumberOf(long time) => (time - FirstMonday) / Length;

    /// <summary>The Monday on which a week begins, in Unix seconds.</summary>
    public static long BeginOf(long number) => FirstMonday + (number * Length);
}
