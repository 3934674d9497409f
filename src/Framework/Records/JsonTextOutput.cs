using System.Buffers;
using System.Globalization;

namespace Dorvane.BaseGame.SerializableData;

/// <summary>Writes compact JSON into one pooled buffer.</summary>
internal sealed class JsonTextOutput : IDisposable
{
    /// <summary>Deeper records are a cycle, or nothing that a reader would accept.</summary>
    private const int MaxDepth = JsonTextInput.MaxDepth;

    private static readonly SearchValues<char> Escaped = SearchValues.Create(
        [.. Enumerable.Range(0, ' ').Select(code => (char)code), '"', '\\', '\u0085', '\u2028', '\u2029']);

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
        for (int plain; (plain = rest.IndexOfAny(Escaped)) >= 0; rest = rest[(plain + 1)..])
        {
            Raw(rest[..plain]);
            Escape(rest[plain]);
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
    public void Number(double value)
    {
        Reserve(32);
        Span<char> target = buffer.AsSpan(length);
        value.TryFormat(target, out int written, "G15", CultureInfo.InvariantCulture);
        if (double.Parse(target[..written], CultureInfo.InvariantCulture) != value && double.IsFinite(value))
        {
            value.TryFormat(target, out written, "G17", CultureInfo.InvariantCulture);
        }

        EndFloating(written, double.IsFinite(value));
    }

    /// <summary>Writes 7 digits, or 9 when those would be read as another number.</summary>
    public void Number(float value)
    {
        Reserve(32);
        Span<char> target = buffer.AsSpan(length);
        value.TryFormat(target, out int written, "G7", CultureInfo.InvariantCulture);
        if (float.Parse(target[..written], CultureInfo.InvariantCulture) != value && float.IsFinite(value))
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

    private void Escape(char letter)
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
            default: Raw($"\\u{(int)letter:x4}"); break;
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
