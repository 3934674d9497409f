using System.Collections.Concurrent;
using System.Globalization;
using System.Text;

namespace Vantor;

/// <summary>
/// The marks that texts may carry: <c>&lt;color=faint&gt;</c>, <c>&lt;color=#FF9A72&gt;</c> and <c>&lt;size=48&gt;</c> with their
/// closing tags, and small pictures as <c>[sign-plus]</c> or <c>&lt;quad name=sign-plus size=30 width=1 height=0.5/&gt;</c>. Whatever else looks like
/// a tag is shown as written.
/// </summary>
public static class TextMarkup
{
    /// <summary>Letters that would start a mark stand here when they are meant as letters.</summary>
    private const int LetterBase = 0xE000;

    /// <summary>Characters that stand for a small picture; the game names them.</summary>
    public static ConcurrentDictionary<char, string> Signs { get; } = [];

    /// <summary>
    /// Makes any text show letter by letter within a text that has marks. For all names, chat and whatever else players write.
    /// </summary>
    public static string Plain(string? text)
    {
        if (string.IsNullOrEmpty(text))
        {
            return "";
        }

        var plain = new StringBuilder(text.Length);
        foreach (char c in text)
        {
            plain.Append(c switch
            {
                '<' or '>' or '[' or ']' => (char)(LetterBase + c),
                _ when Signs.ContainsKey(c) => (char)(LetterBase + c),
                >= (char)LetterBase and <= (char)(LetterBase + 0xFF) => '\uFFFD',
                _ => c,
            });
        }

        return plain.ToString();
    }

    /// <summary>Takes a text apart into letters and pictures.</summary>
    internal static List<TextItem> Read(string text, TextLook look)
    {
        var items = new List<TextItem>(text.Length);
        var colors = new Stack<Rgba>();
        var sizes = new Stack<float>();
        int at = 0;
        while (at < text.Length)
        {
            float size = sizes.Count > 0 ? sizes.Peek() : look.Size;
            Rgba? color = colors.Count > 0 ? colors.Peek() : null;
            char c = text[at];
            if (c == '<' && TryTag(text, at, colors, sizes, out int end, out string? icon, out float iconSize))
            {
                if (icon is not null)
                {
                    items.Add(new TextItem(0, icon, color, iconSize > 0 ? iconSize : size, at, end - at));
                }

                at = end;
                continue;
            }

            if (c == '[')
            {
                int close = text.IndexOf(']', at);
                if (close > at && IconLibrary.Has(text[(at + 1)..close]))
                {
                    items.Add(new TextItem(0, text[(at + 1)..close], color, size, at, close + 1 - at));
                    at = close + 1;
                    continue;
                }
            }

            if (Signs.TryGetValue(c, out string? sign))
            {
                items.Add(new TextItem(0, sign, color, size, at, 1));
                at++;
                continue;
            }

            int letter = char.IsHighSurrogate(c) && at + 1 < text.Length && char.IsLowSurrogate(text[at + 1])
                ? char.ConvertToUtf32(c, text[at + 1])
                : c;
            int length = letter > 0xFFFF ? 2 : 1;
            items.Add(new TextItem(letter is >= LetterBase and <= LetterBase + 0xFF ? letter - LetterBase : letter, null, color, size, at, length));
            at += length;
        }

        return items;
    }

    private static bool TryTag(
        string text, int at, Stack<Rgba> colors, Stack<float> sizes, out int end, out string? icon, out float iconSize)
    {
        icon = null;
        iconSize = 0;
        end = text.IndexOf('>', at) + 1;
        if (end == 0)
        {
            return false;
        }

        ReadOnlySpan<char> tag = text.AsSpan(at + 1, end - at - 2);
        if (tag is "/color" && colors.Count > 0)
        {
            colors.Pop();
            return true;
        }

        if (tag is "/size" && sizes.Count > 0)
        {
            sizes.Pop();
            return true;
        }

        if (tag.StartsWith("color=") && Rgba.TryRead(tag[6..].Trim("\"'").ToString(), out Rgba color))
        {
            colors.Push(color);
            return true;
        }

        if (tag.StartsWith("size=") && TryNumber(tag[5..].Trim("\"'"), out float size))
        {
            sizes.Push(size);
            return true;
        }

        if (tag.StartsWith("quad name="))
        {
            ReadOnlySpan<char> rest = tag[10..];
            int blank = rest.IndexOf(' ');
            string name = (blank < 0 ? rest.TrimEnd('/') : rest[..blank]).ToString();
            int sizeAt = rest.IndexOf(" size=");
            if (sizeAt >= 0)
            {
                ReadOnlySpan<char> number = rest[(sizeAt + 6)..];
                int stop = number.IndexOfAny(" /");
                TryNumber(stop < 0 ? number : number[..stop], out iconSize);
            }

            icon = name;
            return IconLibrary.Has(name);
        }

        return false;
    }

    private static bool TryNumber(ReadOnlySpan<char> text, out float value) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out value) && value is > 0 and < 1000;
}

/// <summary>One letter or picture of a text, and the characters of the source that it stands for.</summary>
internal readonly record struct TextItem(int Letter, string? Icon, Rgba? Color, float Size, int Source, int SourceLength);
