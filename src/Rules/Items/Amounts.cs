using System.Globalization;

namespace ZOLT;

/// <summary>The forms in which the player reads an amount. Amounts that stand side by side take the same one.</summary>
public static class Amounts
{
    /// <summary>Most counters have room for the digits of anything below it.</summary>
    public const long LongestNumber = 1_000_000;

    private static readonly NumberFormatInfo Gaps = new() { NumberGroupSeparator = "\u2009" };

    /// <summary>All digits, the thousands parted by a narrow gap: "12 000".</summary>
    public static string Write(long amount) => amount.ToString("N0", Gaps);

    /// <summary>For food, for power and where room is short: "999", "1.5K", "2.50M", "1.000B".</summary>
    public static string Short(long amount) => amount switch
    {
        <= 999 => amount.ToString(),
        <= 999_999 => In(amount / 1e3f, "{0:f1}K"),
        <= 999_999_999 => In(amount / 1e6f, "{0:f2}M"),
        <= 999_999_999_999 => In(amount / 1e9f, "{0:f3}B"),
        _ => In(amount / 1e12f, "{0:f3}T"),
    };

    /// <summary>All digits as long as there is room for them, then the short form, without the zeros behind the point of a round amount: "100M".</summary>
    /// <param name="amount">The amount.</param>
    /// <param name="longest">The first that has no room for all its digits.</param>
    public static string Fitting(long amount, long longest = LongestNumber)
    {
        string text = ShortFrom(longest, amount) ?? Write(amount);
        return text.Split('.') is [var whole, var rest] && rest.TrimStart('0').Length == 1 ? whole + rest[^1] : text;
    }

    /// <summary>The short form for a counter with little room; null for an amount that it can write out.</summary>
    public static string? ShortFrom(long longest, double amount) => amount < longest ? null : Short((long)amount);

    private static string In(float units, string format) => string.Format(format, units);
}
