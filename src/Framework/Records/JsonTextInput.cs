using System.Buffers;
using System.Globalization;
using System.Text;
using Newtonsoft.Json;

namespace Dorvane.BaseGame.SerializableData;

/// <summary>Walks through a JSON text, value by value, and knows where it stands.</summary>
/// <remarks>
/// The general reader of the JSON package costs more than the whole of reading a record may, and it turns texts that
/// look like dates into dates. Here a text stays a text.
/// </remarks>
internal sealed class JsonTextInput(string json, JsonSerializeOptions options)
{
    public const int MaxDepth = 100;

    private static readonly SearchValues<char> EndOfPlainText = SearchValues.Create("\"\\");

    private int position;
    private int depth;
    private bool isFirst;
    private int start;
    private int length;
    private bool hasEscapes;

    public JsonSerializeOptions Options { get; } = options;

    /// <summary>The kind of the value read last; of an object or list only its opening bracket is read then.</summary>
    public JsonToken Kind { get; private set; }

    /// <summary>The digits of a number, or the letters of a text or name when they hold no escapes.</summary>
    private ReadOnlySpan<char> Letters => json.AsSpan(start, length);

    /// <summary>Reads the next value: a simple one whole, of an object or list the opening bracket.</summary>
    public void ReadValue()
    {
        SkipSpace();
        char first = position < json.Length ? json[position] : '\0';
        switch (first)
        {
            case '"':
                ReadQuoted();
                Kind = JsonToken.String;
                break;
            case '{':
                Open(JsonToken.StartObject);
                break;
            case '[':
                Open(JsonToken.StartArray);
                break;
            case 't':
                ReadWord("true", JsonToken.Boolean);
                break;
            case 'f':
                ReadWord("false", JsonToken.Boolean);
                break;
            case 'n':
                ReadWord("null", JsonToken.Null);
                break;
            default:
                ReadNumber();
                break;
        }
    }

    /// <summary>Inside an object, reads the next name and its colon; false at the object's end.</summary>
    public bool ReadName() => ReadName(null, out _, "wanted property name, encountered");

    /// <summary>Does the same, and saves the look at each letter when the name is the expected one.</summary>
    /// <param name="expected">The name as it stands in the text, with quotes and colon.</param>
    public bool ReadName(string? expected, out bool isExpected, string complaint = "wanted property name, but encountered")
    {
        isExpected = false;
        if (!MoveToEntry('}'))
        {
            return false;
        }

        if (expected != null && json.AsSpan(position).StartsWith(expected))
        {
            isExpected = true;
            position += expected.Length;
            return true;
        }

        if (json[position] != '"')
        {
            ReadValue();
            throw Error($"{complaint}: {Kind}");
        }

        ReadQuoted();
        Expect(':');
        return true;
    }

    /// <summary>Inside a list, moves to the next element and reads it; false at the list's end.</summary>
    public bool ReadElement()
    {
        if (!MoveToEntry(']'))
        {
            return false;
        }

        ReadValue();
        return true;
    }

    /// <summary>Passes over the value that was read last, to its end when it is an object or list.</summary>
    public void SkipValue()
    {
        if (Kind == JsonToken.StartObject)
        {
            while (ReadName())
            {
                ReadValue();
                SkipValue();
            }
        }
        else if (Kind == JsonToken.StartArray)
        {
            while (ReadElement())
            {
                SkipValue();
            }
        }
    }

    /// <summary>The text or name read last, or the letters of another simple value.</summary>
    public ReadOnlySpan<char> Text => hasEscapes ? Unescape() : Letters;

    /// <inheritdoc cref="Text"/>
    public string TextAsString => hasEscapes ? Unescape() : Letters.ToString();

    public bool Boolean => json[start] == 't';

    /// <summary>The whole number read last, or 0 when it lies outside the range.</summary>
    public long Integer
    {
        get
        {
            const int SafeLength = 18;
            if (length > SafeLength)
            {
                return long.TryParse(Letters, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out long large) ? large : 0;
            }

            bool isNegative = json[start] == '-';
            long value = 0;
            foreach (char digit in isNegative ? Letters[1..] : Letters)
            {
                value = (value * 10) + (digit - '0');
            }

            return isNegative ? -value : value;
        }
    }

    public double Double => double.Parse(Letters);

    public float Float => float.Parse(Letters);

    /// <summary>An error that names the place in the text.</summary>
    public SerializableDataException Error(string message, Exception? inner = null)
    {
        int end = Math.Min(position, json.Length);
        ReadOnlySpan<char> passed = json.AsSpan(0, end);
        int line = passed.Count('\n') + 1;
        int column = end - (passed.LastIndexOf('\n') + 1);
        return new SerializableDataException(
            $"caught exception: {message}, line number: {line}, position: {column}", inner);
    }

    private void Open(JsonToken kind)
    {
        if (++depth > MaxDepth)
        {
            throw Error("the text is nested too deeply");
        }

        position++;
        isFirst = true;
        Kind = kind;
    }

    private bool MoveToEntry(char end)
    {
        SkipSpace();
        if (position < json.Length && json[position] == end)
        {
            position++;
            depth--;
            isFirst = false;
            return false;
        }

        if (!isFirst)
        {
            Expect(',');
        }

        isFirst = false;
        SkipSpace();
        return position < json.Length ? true : throw Error("the text ends too early");
    }

    private void Expect(char letter)
    {
        SkipSpace();
        if (position >= json.Length || json[position] != letter)
        {
            throw Error($"wanted '{letter}'");
        }

        position++;
    }

    private void ReadQuoted()
    {
        start = ++position;
        hasEscapes = false;
        while (true)
        {
            int plain = json.AsSpan(position).IndexOfAny(EndOfPlainText);
            if (plain < 0)
            {
                position = json.Length;
                throw Error("a text has no end");
            }

            position += plain;
            if (json[position] == '"')
            {
                length = position++ - start;
                return;
            }

            hasEscapes = true;
            position += 2;
            if (position > json.Length)
            {
                throw Error("a text has no end");
            }
        }
    }

    private void ReadWord(string word, JsonToken kind)
    {
        if (!json.AsSpan(position).StartsWith(word, StringComparison.Ordinal))
        {
            throw Error("the text holds no value here");
        }

        start = position;
        length = word.Length;
        hasEscapes = false;
        Kind = kind;
        position += word.Length;
    }

    private void ReadNumber()
    {
        start = position;
        hasEscapes = false;
        Kind = JsonToken.Integer;
        if (Peek() == '-')
        {
            position++;
        }

        ReadDigits();
        if (Peek() == '.')
        {
            Kind = JsonToken.Float;
            position++;
            ReadDigits();
        }

        if (Peek() is 'e' or 'E')
        {
            Kind = JsonToken.Float;
            position++;
            if (Peek() is '+' or '-')
            {
                position++;
            }

            ReadDigits();
        }

        length = position - start;
    }

    private void ReadDigits()
    {
        int first = position;
        while (char.IsAsciiDigit(Peek()))
        {
            position++;
        }

        if (position == first)
        {
            throw Error("the text holds no value here");
        }
    }

    private char Peek() => position < json.Length ? json[position] : '\0';

    private void SkipSpace()
    {
        while (position < json.Length && json[position] is ' ' or '\n' or '\r' or '\t')
        {
            position++;
        }
    }

    private string Unescape()
    {
        StringBuilder text = new(length);
        ReadOnlySpan<char> letters = Letters;
        for (int i = 0; i < letters.Length; i++)
        {
            if (letters[i] != '\\')
            {
                text.Append(letters[i]);
                continue;
            }

            i++;
            text.Append(letters[i] switch
            {
                'n' => '\n',
                'r' => '\r',
                't' => '\t',
                'b' => '\b',
                'f' => '\f',
                '"' or '\\' or '/' => letters[i],
                'u' when i + 4 < letters.Length
                    && ushort.TryParse(letters.Slice(i + 1, 4), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out ushort code) =>
                    (char)code,
                _ => throw Error("a text holds an unknown escape"),
            });
            i += letters[i] == 'u' ? 4 : 0;
        }

        return text.ToString();
    }
}
