/*
 * Turns one text or a row of floats into a boxed value of a simple type. Handles tells which types
 * are covered; the two Read methods look the type up in FromText or FromNumbers, and some types
 * stand in both. Nullable types are treated as the type inside them, and input that does not fit
 * ends in a FormatException.
 */
using System.Numerics;

namespace Vantor;

/// <summary>Values that are written as one text or as a short row of numbers.</summary>
internal static class PlainValues
{
    /// <summary>
    /// Types that are also in FromNumbers have a short form here: a Spread from one number, a
    /// Vector3 or Vector4 from a hex colour.
    /// </summary>
    private static readonly Dictionary<Type, Func<string, object>> FromText = new()
    {
        [typeof(string)] = static t => t,
        [typeof(bool)] = static t => bool.Parse(t),
        [typeof(byte)] = static t => byte.Parse(t),
        [typeof(short)] = static t => short.Parse(t),
        [typeof(int)] = static t => int.Parse(t),
        [typeof(uint)] = static t => uint.Parse(t),
        [typeof(long)] = static t => long.Parse(t),
        [typeof(float)] = static t => float.Parse(t),
        [typeof(double)] = static t => double.Parse(t),
        [typeof(Spread)] = static t => (Spread)float.Parse(t),
        [typeof(Color32)] = static t => Color32.FromHex(t),
        [typeof(Rgba)] = static t => Rgba.TryRead(t, out Rgba color) ? color : throw new FormatException($"\"{t}\" is no colour."),
        [typeof(Vector3)] = static t => Color32.FromHex(t).ToVector3(),
        [typeof(Vector4)] = static t => Color32.FromHex(t).ToVector4(),
    };

    /// <summary>
    /// Count must cover the indexes that Make uses, since Read checks nothing but the length. A
    /// Quaternion takes three numbers, which Angles turns into a rotation.
    /// </summary>
    private static readonly Dictionary<Type, (int Count, Func<float[], object> Make)> FromNumbers = new()
    {
        [typeof(Spread)] = (2, static n => new Spread(n[0], n[1])),
        [typeof(Vector2)] = (2, static n => new Vector2(n[0], n[1])),
        [typeof(Vector3)] = (3, static n => new Vector3(n[0], n[1], n[2])),
        [typeof(Vector4)] = (4, static n => new Vector4(n[0], n[1], n[2], n[3])),
        [typeof(Quaternion)] = (3, static n => Angles.ToRotation(n[0], n[1], n[2])),
    };

    public static bool Handles(Type type)
    {
        Type bare = Nullable.GetUnderlyingType(type) ?? type;
        return bare.IsEnum || FromText.ContainsKey(bare) || FromNumbers.ContainsKey(bare);
    }

    /// <summary>Throws a <see cref="FormatException"/> that says what was expected.</summary>
    public static object Read(string text, Type type)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type.IsEnum)
        {
            return Enum.TryParse(type, text, ignoreCase: false, out object? value) && !IsStrayNumber(type, text, value)
                ? value
                : throw new FormatException($"\"{text}\" is none of {string.Join(", ", Enum.GetNames(type))}.");
        }

        // A type that passes Handles and is not in FromText, such as Vector2, is in FromNumbers. A
        // type in neither table would fail on the lookup below, so ask Handles first.
        if (!FromText.TryGetValue(type, out Func<string, object>? read))
        {
            throw new FormatException($"A row of {FromNumbers[type].Count} numbers is expected, not \"{text}\".");
        }

        // Replaces the parser's message by one that names the expected form; Color32 failures keep
        // their own.
        try
        {
            return read(text);
        }
        catch (Exception failure) when (failure is FormatException or OverflowException && type != typeof(Color32))
        {
            throw new FormatException($"\"{text}\" is no {Describe(type)}.");
        }
    }

    /// <inheritdoc cref="Read(string, Type)"/>
    public static object Read(float[] numbers, Type type)
    {
        // Three numbers for a Vector2 fail on the count, and any row for an int fails because it
        // has no entry.
        type = Nullable.GetUnderlyingType(type) ?? type;
        return FromNumbers.TryGetValue(type, out (int Count, Func<float[], object> Make) row) && row.Count == numbers.Length
            ? row.Make(numbers)
            : throw new FormatException($"{numbers.Length} numbers do not make a {Describe(type)}.");
    }

    /// <summary>
    /// TryParse also takes numbers: for an enum with the values 0 to 2 it accepts "7", which is
    /// refused here. Flags are let through, as a combination need not be a defined value. The first
    /// character exists, because TryParse has already refused empty text.
    /// </summary>
    private static bool IsStrayNumber(Type type, string text, object value) =>
        (char.IsAsciiDigit(text[0]) || text[0] == '-') && !type.IsDefined(typeof(FlagsAttribute), false) && !Enum.IsDefined(type, value);

    private static string Describe(Type type) => type.Name switch
    {
        nameof(Boolean) => "true or false",
        nameof(Single) or nameof(Double) => "number",
        nameof(Byte) or nameof(Int16) or nameof(Int32) or nameof(UInt32) or nameof(Int64) => "whole number in range",
        nameof(Vector3) or nameof(Vector4) or nameof(Color32) => "colour or row of numbers",
        _ => type.Name,
    };
}
