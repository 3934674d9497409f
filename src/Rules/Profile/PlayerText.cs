using System.Diagnostics.CodeAnalysis;
using System.Globalization;

namespace ZOLT;

/// <summary>What players may write where others read it. The game's own fields take nothing else.</summary>
public static class PlayerText
{
    /// <summary>Letters of some scripts, and pictures, are joined by them.</summary>
    private const string Joiners = "\u200C\u200D";

    /// <summary>Letters by name that show nothing.</summary>
    private const string Fillers = "\u115F\u1160\u2800\u3164\uFFA0";

    /// <summary>A line without breaks and other hidden signs, of which something can be seen.</summary>
    public static bool IsLine([NotNullWhen(true)] string? text) => text is not null && HidesNothing(text) && text.Any(static letter =>
        !char.IsWhiteSpace(letter) && !Joiners.Contains(letter) && char.GetUnicodeCategory(letter) is not UnicodeCategory.NonSpacingMark);

    /// <summary>True also for an empty text.</summary>
    public static bool HidesNothing(string text) => text.All(static letter => !Fillers.Contains(letter) && (Joiners.Contains(letter)
        || char.GetUnicodeCategory(letter) is not (UnicodeCategory.Control or UnicodeCategory.Format
            or UnicodeCategory.LineSeparator or UnicodeCategory.ParagraphSeparator)));
}
