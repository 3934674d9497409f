using System.Globalization;

namespace ZOLT;

/// <summary>Writes amounts as the interface shows them: thousands part by a narrow gap.</summary>
public static class Amounts
{
    private static readonly NumberFormatInfo Gaps = new() { NumberGroupSeparator = "\u2009" };

    public static string Write(long amount) => amount.ToString("N0", Gaps);
}
