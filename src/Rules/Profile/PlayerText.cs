using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Text;

namespace ZOLT;

/// <summary>What players may write where others read it. The game's own fields take nothing else.</summary>
public static class PlayerText
{
    /// <summary>Letters by name that show nothing.</summary>
    private const string Fillers = "\u115F\u1160\u2800\u3164\uFFA0";

    /// <summary>A line without breaks and other hidden signs, of which something can be seen.</summary>
    public static bool IsLine([NotNullWhen(true)] string? text) => text is not null && HidesNothing(text) && text.EnumerateRunes().Any(static letter =>
        !Rune.IsWhiteSpace(letter) && !IsJoiner(letter) && Rune.GetUnicodeCategory(letter) is not UnicodeCategory.NonSpacingMark);

    /// <summary>True also for an empty text.</summary>
    public static bool HidesNothing(string text) => text.EnumerateRunes().All(static letter => IsJoiner(letter)
        || !(letter == Rune.ReplacementChar // half a letter
            || (letter.IsBmp && Fillers.Contains((char)letter.Value))
            || Rune.GetUnicodeCategory(letter) is UnicodeCategory.Control or UnicodeCategory.Format
                or UnicodeCategory.LineSeparator or UnicodeCategory.ParagraphSeparator));

    /// <summary>Letters of some scripts, and pictures, are joined by them; flags of countries within others are spelled with the last ones.</summary>
    private static bool IsJoiner(Rune letter) => letter.Value is 0x200C or 0x200D or (>= 0xE0020 and <= 0xE007F);
}
