using System.Text.RegularExpressions;
using Vantor;

namespace ZOLT;

/// <summary>Pictures in texts: <c>&lt;EMOJI=coin/&gt;</c>.</summary>
public static partial class EmojiText
{
    private const string SettingsPath = "texts/TextEmojiSettings";

    /// <summary>Turns the marks into those that labels know. A picture that nobody has set up shows as written.</summary>
    public static string Convert(string text) => !text.Contains("<EMOJI=", StringComparison.Ordinal) ? text
        : Mark().Replace(text, static found => GameEngine.Current.Assets.Load<TextEmojiSettings>(SettingsPath)?.Get(found.Groups[1].Value) is { } emoji
            ? $"<quad name={emoji.emojiA} size={emoji.size} width={emoji.width} height={emoji.height}/>"
            : found.Value);

    [GeneratedRegex("<EMOJI=(.*?)/>", RegexOptions.Singleline)]
    private static partial Regex Mark();
}
