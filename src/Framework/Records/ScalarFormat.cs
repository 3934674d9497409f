using System.Diagnostics.CodeAnalysis;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Dorvane.BaseGame.SerializableData;

/// <summary>Texts, numbers and truth values.</summary>
internal sealed class ScalarFormat<T>(
    Action<JsonTextOutput, T?> write, JsonToken kind, Func<JsonTextInput, T> read, Func<JValue, T?> convert) : ValueFormat<T>
{
    public override void Write(JsonTextOutput text, T? value) => write(text, value);

    public override bool TryRead(JsonTextInput text, [MaybeNullWhen(false)] out T value)
    {
        // A whole number is a floating one too; the other way round nothing would be left of the fraction.
        if (text.Kind == kind || (kind == JsonToken.Float && text.Kind == JsonToken.Integer))
        {
            value = read(text);
            return true;
        }

        text.SkipValue();
        value = default;
        return false;
    }

    public override bool TryRead(JToken token, [MaybeNullWhen(false)] out T value)
    {
        value = token is JValue simple ? convert(simple) : default;
        return token is JValue && value != null;
    }
}

internal static class ScalarFormats
{
    public static IReadOnlyDictionary<Type, object> All { get; } = new Dictionary<Type, object>
    {
        [typeof(string)] = new ScalarFormat<string>(
            (text, value) => text.Text(value), JsonToken.String, text => text.TextAsString, TextOf),
        [typeof(int)] = new ScalarFormat<int>(
            (text, value) => text.Number(value), JsonToken.Integer, text => ToInt(text.Integer), value => ToInt((long)value)),
        [typeof(long)] = new ScalarFormat<long>(
            (text, value) => text.Number(value), JsonToken.Integer, text => text.Integer, value => (long)value),
        [typeof(byte)] = new ScalarFormat<byte>(
            (text, value) => text.Number((long)value), JsonToken.Integer, text => ToByte(text.Integer), value => (byte)value),
        [typeof(bool)] = new ScalarFormat<bool>(
            (text, value) => text.Raw(value ? "true" : "false"), JsonToken.Boolean, text => text.Boolean, value => (bool)value),
        [typeof(float)] = new ScalarFormat<float>(
            (text, value) => text.Number(value), JsonToken.Float, text => text.Float, value => (float)value),
        [typeof(double)] = new ScalarFormat<double>(
            (text, value) => text.Number(value), JsonToken.Float, text => text.Double, value => (double)value),
    };

    /// <summary>Numbers out of range count as 0: a wrapped amount would look like a real one.</summary>
    public static int ToInt(long value) => value is >= int.MinValue and <= int.MaxValue ? (int)value : 0;

    /// <summary>The text of a simple value; a date is given back the form in which it stood in the JSON.</summary>
    public static string? TextOf(JValue value) =>
        value.Type == JTokenType.Date
            ? JsonConvert.ToString(value.Value).Trim('"')
            : Convert.ToString(value.Value) is { } text && value.Type != JTokenType.Null ? text : null;

    private static byte ToByte(long value) => value is >= byte.MinValue and <= byte.MaxValue ? (byte)value : (byte)0;
}
