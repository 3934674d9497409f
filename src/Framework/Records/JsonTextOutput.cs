using System.Buffers;
using System.Globalization;
using System.Text;

namespace Dorvane.BaseGame.SerializableData;

/// <summary>Writes compact JSON.</summary>
internal sealed class JsonTextOutput
{
    /// <summary>Deeper records are a cycle, or nothing that a reader would accept.</summary>
    private const int MaxDepth = JsonTextInput.MaxDepth;

    /// <summary>Letters that are copied as they are. A set within ASCII is searched far faster than a wider one.</summary>
    private static readonly SearchValues<char> Plain = SearchValues.Create(
        [.. Enumerable.Range(' ', 0x7F - ' ').Select(code => (char)code).Except(['"', '\\'])]);

    private readonly StringBuilder written = new();
    private int depth;

    /// <summary>Writes null for an empty place in a list of records, which the text form leaves out.</summary>
    public bool KeepsEmptyPlaces { get; init; }

    public void Open(char bracket)
    {
        if (++depth > MaxDepth)
        {
            throw new SerializableDataException("the record holds itself or is nested too deeply");
        }

        written.Append(bracket);
    }

    public void Close(char bracket)
    {
        depth--;
        written.Append(bracket);
    }

    /// <summary>Writes the comma before every entry of an object or list but the first.</summary>
    public void Separate()
    {
        if (written[^1] is not ('{' or '['))
        {
            written.Append(',');
        }
    }

    /// <summary>Writes a member's name that <see cref="Quote"/> has prepared.</summary>
    public void QuotedName(string quotedName)
    {
        Separate();
        Raw(quotedName);
    }

    public void Name(string name)
    {
        Separate();
        Text(name);
        written.Append(':');
    }

    public void Text(string? text)
    {
        if (text == null)
        {
            Raw("null");
            return;
        }

        written.Append('"');
        ReadOnlySpan<char> rest = text;
        for (int plain; (plain = rest.IndexOfAnyExcept(Plain)) >= 0; rest = rest[(plain + 1)..])
        {
            Raw(rest[..plain]);
            Letter(rest[plain]);
        }

        Raw(rest);
        written.Append('"');
    }

    public void Number(long value) => written.Append(CultureInfo.InvariantCulture, $"{value}");

    /// <summary>Writes 15 digits, or 17 when those would be read as another number.</summary>
    /// <remarks>
    /// The shortest exact text is found much faster than 15 digits are, and up to that length it is the same text. Only
    /// numbers next to zero have fewer exact digits and take the long way.
    /// </remarks>
    public void Number(double value)
    {
        Span<char> digits = stackalloc char[32];
        value.TryFormat(digits, out int length, default, CultureInfo.InvariantCulture);
        if (double.IsSubnormal(value) || CountDigits(digits[..length]) > 15)
        {
            value.TryFormat(digits, out length, "G15", CultureInfo.InvariantCulture);
            if (double.Parse(digits[..length]) != value)
            {
                value.TryFormat(digits, out length, "G17", CultureInfo.InvariantCulture);
            }
        }

        Floating(digits[..length], double.IsFinite(value));
    }

    /// <summary>Writes 7 digits, or 9 when those would be read as another number.</summary>
    public void Number(float value)
    {
        Span<char> digits = stackalloc char[32];
        value.TryFormat(digits, out int length, "G7", CultureInfo.InvariantCulture);
        if (float.Parse(digits[..length]) != value && float.IsFinite(value))
        {
            value.TryFormat(digits, out length, "G9", CultureInfo.InvariantCulture);
        }

        Floating(digits[..length], float.IsFinite(value));
    }

    public void Raw(ReadOnlySpan<char> text) => written.Append(text);

    public override string ToString() => written.ToString();

    /// <summary>A member's name as it stands in the text, quotes and colon included.</summary>
    public static string Quote(string name)
    {
        JsonTextOutput output = new();
        output.Text(name);
        return $"{output}:";
    }

    /// <summary>Counts the digits of a number from its first that is not 0.</summary>
    private static int CountDigits(ReadOnlySpan<char> number)
    {
        int end = number.IndexOf('E');
        ReadOnlySpan<char> digits = (end < 0 ? number : number[..end]).TrimStart("-0.");
        return digits.Length - (digits.Contains('.') ? 1 : 0);
    }

    private void Floating(ReadOnlySpan<char> digits, bool isFinite)
    {
        if (!isFinite)
        {
            Text(digits.ToString());
            return;
        }

        Raw(digits);
        if (digits.IndexOfAny('.', 'E') < 0)
        {
            Raw(".0");
        }
    }

    private void Letter(char letter)
    {
        switch (letter)
        {
            case '"': Raw("\\\""); break;
            case '\\': Raw("\\\\"); break;
            case '\n': Raw("\\n"); break;
            case '\r': Raw("\\r"); break;
            case '\t': Raw("\\t"); break;
            case '\b': Raw("\\b"); break;
            case '\f': Raw("\\f"); break;
            case < ' ' or '\u0085' or '\u2028' or '\u2029': Raw($"\\u{(int)letter:x4}"); break;
            default: written.Append(letter); break;
        }
    }
}
