/*
 * Writes and reads one enumeration type as a name or a number, a choice made once per instance
 * from the serialize method and the flags attribute. Conversion itself lies in EnumText. Reading
 * from text throws on an unknown value unless the options ignore it, while reading from a token
 * answers only true or false.
 */
using System.Diagnostics.CodeAnalysis;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Dorvane.BaseGame.SerializableData;

/// <summary>Enumeration values, as names or as numbers.</summary>
internal sealed class EnumFormat<TEnum>(SerializeMethod method) : ValueFormat<TEnum>
    where TEnum : struct, Enum
{
    private readonly bool isNumber = EnumText.IsNumber(typeof(TEnum), method);

    public override void Write(JsonTextOutput text, TEnum value)
    {
        if (isNumber)
        {
            text.Number((long)EnumText<TEnum>.ToInt(value));
        }
        else
        {
            text.Text(EnumText<TEnum>.ToText(value));
        }
    }

    public override bool TryRead(JsonTextInput text, [MaybeNullWhen(false)] out TEnum value)
    {
        value = default;
        string? fault = null;
        if (isNumber)
        {
            // The 0 for another kind of token is only a filler: the fault set below keeps it from
            // being returned as read.
            int number = text.Kind == JsonToken.Integer ? ScalarFormats.ToInt(text.Integer) : 0;
            value = EnumText<TEnum>.FromInt(number);
            fault = text.Kind != JsonToken.Integer ? "it is not a whole number" : IsKnown(number) ? null : "no value has this number";
        }
        else if (text.Kind != JsonToken.String || text.Text.IsEmpty)
        {
            // A missing name, such as null or empty text, is no fault: it is skipped whatever the
            // options say.
            text.SkipValue();
            return false;
        }
        else if (!EnumText<TEnum>.TryParse(text.Text, out value))
        {
            // Undeclared numbers in text, such as "99", do not get here, as TryParse accepts
            // decimals.
            fault = "no value has this name";
        }

        if (fault == null)
        {
            return true;
        }

        if (!text.Options.ignoreUndefinedEnumType)
        {
            throw text.Error($"enum convert failed: '{text.Kind switch
            {
                JsonToken.StartObject or JsonToken.StartArray => text.Kind.ToString(),
                _ => text.TextAsString,
            }}' exception: {fault} in {typeof(TEnum).Name}");
        }

        text.SkipValue();
        // Clears an undeclared number that FromInt may have left in value.
        value = default;
        return false;
    }

    public override bool TryRead(JToken token, [MaybeNullWhen(false)] out TEnum value)
    {
        value = default;
        if (isNumber)
        {
            int number = token is JValue simple ? ScalarFormats.ToInt((long)simple) : 0;
            value = EnumText<TEnum>.FromInt(number);
            return IsKnown(number);
        }

        return token is JValue name && ScalarFormats.TextOf(name) is { Length: > 0 } text
            && EnumText<TEnum>.TryParse(text, out value);
    }

    /// <summary>
    /// Flags pass with any number, since a combination such as 1 | 4 = 5 need not be declared
    /// itself.
    /// </summary>
    private static bool IsKnown(int number) => EnumText<TEnum>.IsFlags || EnumText<TEnum>.IsDefined(number);
}
