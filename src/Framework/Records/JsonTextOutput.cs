using System.Buffers;
using System.Globalization;

namespace Dorvane.BaseGame.SerializableData;

/// <summary>Writes compact JSON into one pooled buffer.</summary>
internal sealed class JsonTextOutput : IDisposable
{
    /// <summary>Deeper records are a cycle, or nothing that a reader would accept.</summary>
    private const int MaxDepth = JsonTextInput.MaxDepth;

    /// <summary>Letters that are copied as they are. A set within ASCII is searched far faster than a wider one.</summary>
    private static readonly SearchValues<char> Plain = SearchValues.Create(
        [.. Enumerable.Range(' ', 0x7F - ' ').Select(code => (char)code).Except(['"', '\\'])]);

    private char[] buffer = ArrayPool<char>.Shared.Rent(4096);
    private int length;
    private int depth;

    /// <summary>Writes null for an empty place in a list of records, which the text form leaves out.</summary>
    public bool KeepsEmptyPlaces { get; init; }

    public void Open(char bracket)
    {
        if (++depth > MaxDepth)
        {
            throw new SerializableDataException("the record holds itself or is nested too deeply");
        }

        Append(bracket);
    }

    public void Close(char bracket)
    {
        depth--;
        Append(bracket);
    }

    /// <summary>Writes the comma before every entry of an object or list but the first.</summary>
    public void Separate()
    {
        if (buffer[length - 1] is not ('{' or '['))
        {
            Append(',');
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
        Append(':');
    }

    public void Text(string? text)
    {
        if (text == null)
        {
            Raw("null");
            return;
        }

        Append('"');
        ReadOnlySpan<char> rest = text;
        for (int plain; (plain = rest.IndexOfAnyExcept(Plain)) >= 0; rest = rest[(plain + 1)..])
        {
            Raw(rest[..plain]);
            Letter(rest[plain]);
        }

        Raw(rest);
        Append('"');
    }

    public void Number(long value)
    {
        Reserve(20);
        value.TryFormat(buffer.AsSpan(length), out int written, default, CultureInfo.InvariantCulture);
        length += written;
    }

    /// <summary>Writes 15 digits, or 17 when those would be read as another number.</summary>
    /// <remarks>
    /// The shortest exact text is found much faster than 15 digits are, and up to that length it is the same text. Only
    /// numbers next to zero have fewer exact digits and take the long way.
    /// </remarks>
    public void Number(double value)
    {
        Reserve(32);
        Span<char> target = buffer.AsSpan(length);
        value.TryFormat(target, out int written, default, CultureInfo.InvariantCulture);
        if (double.IsSubnormal(value) || CountDigits(target[..written]) > 15)
        {
            value.TryFormat(target, out written, "G15", CultureInfo.InvariantCulture);
            if (double.Parse(target[..written]) != value)
            {
                value.TryFormat(target, out written, "G17", CultureInfo.InvariantCulture);
            }
        }

        EndFloating(written, double.IsFinite(value));
    }

    /// <summary>Writes 7 digits, or 9 when those would be read as another number.</summary>
    public void Number(float value)
    {
        Reserve(32);
        Span<char> target = buffer.AsSpan(length);
        value.TryFormat(target, out int written, "G7", CultureInfo.InvariantCulture);
        if (float.Parse(target[..written]) != value && float.IsFinite(value))
        {
            value.TryFormat(target, out written, "G9", CultureInfo.InvariantCulture);
        }

        EndFloating(written, float.IsFinite(value));
    }

    public void Raw(ReadOnlySpan<char> text)
    {
        Reserve(text.Length);
        text.CopyTo(buffer.AsSpan(length));
        length += text.Length;
    }

    public void Dispose()
    {
        ArrayPool<char>.Shared.Return(buffer);
        buffer = [];
    }

    public override string ToString() => new(buffer, 0, length);

    /// <summary>A member's name as it stands in the text, quotes and colon included.</summary>
    public static string Quote(string name)
    {
        using JsonTextOutput output = new();
        output.Text(name);
        output.Append(':');
        return output.ToString();
    }

    /// <summary>Counts the digits of a number from its first that is not 0.</summary>
    private static int CountDigits(ReadOnlySpan<char> number)
    {
        int end = number.IndexOf('E');
        ReadOnlySpan<char> digits = (end < 0 ? number : number[..end]).TrimStart("-0.");
        return digits.Length - (digits.Contains('.') ? 1 : 0);
    }

    private void EndFloating(int written, bool isFinite)
    {
        if (!isFinite)
        {
            string name = buffer.AsSpan(length, written).ToString();
            Text(name);
            return;
        }

        bool looksWhole = buffer.AsSpan(length, written).IndexOfAny('.', 'E') < 0;
        length += written;
        if (looksWhole)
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
            default: Append(letter); break;
        }
    }

    private void Append(char letter)
    {
        Reserve(1);
        buffer[length++] = letter;
    }

    private void Reserve(int count)
    {
        if (buffer.Length - length >= count)
        {
            return;
        }

        char[] larger = ArrayPool<char>.Shared.Rent(Math.Max(buffer.Length * 2, length + count));
        buffer.AsSpan(0, length).CopyTo(larger);
        ArrayPool<char>.Shared.Return(buffer);
        buffer = larger;
    }
}
