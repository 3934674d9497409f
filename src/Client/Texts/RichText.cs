using System.Text.RegularExpressions;
using Vantor;

namespace ZOLT;

/// <summary>Styles in texts: <c>&lt;STYLE=2&gt;words&lt;/STYLE&gt;</c>.</summary>
public static partial class RichText
{
    private const string SettingsPath = "texts/TextStyleSettings";

    /// <summary>Turns the marks into those that labels know. Style 0, and one that nobody has set up, leaves the words as they are.</summary>
    public static string Convert(string text) => !text.Contains("<STYLE=", StringComparison.Ordinal) ? text
        : Mark().Replace(text, static found =>
        {
            string words = found.Groups[2].Value;
            int number = found.Groups[1].Value[0] - '0';
            return number > 0 && GameEngine.Current.Assets.Load<TextStyleSettings>(SettingsPath)?.Get(number) is { } style
                ? style.Apply(words)
                : words;
        });

    [GeneratedRegex("<STYLE=([0-9])>(.*?)</STYLE>", RegexOptions.Singleline)]
    private static partial Regex Mark();
}
