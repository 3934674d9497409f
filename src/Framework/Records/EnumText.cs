using System.Globalization;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Dorvane.BaseGame.SerializableData;

/// <summary>The text form of enumeration values in records.</summary>
/// <remarks>
/// The runtime's own text is of no use here: where several names share a value it picks one that nobody chose.
/// </remarks>
internal static class EnumText
{
    public static bool IsNumber(Type enumeration, SerializeMethod method) =>
        method == SerializeMethod.AsInt
        || (method == SerializeMethod.Auto && enumeration.IsDefined(typeof(FlagsAttribute)));

    /// <summary>Why an enumeration cannot be written, or null when it can.</summary>
    public static string? Fault(Type enumeration, SerializeMethod method)
    {
        if (enumeration.GetEnumUnderlyingType() != typeof(int))
        {
            return $"has the enumeration {enumeration}, which is not of 32-bit integers";
        }

        return !IsNumber(enumeration, method) && NamesOf(enumeration).GroupBy(name => name.Value).FirstOrDefault(IsAmbiguous) is { } value
            ? $"has the enumeration {enumeration}, whose value {value.Key} needs one name marked as the one to write"
            : null;
    }

    internal static (string Name, int Value, bool IsMarked)[] NamesOf(Type enumeration) =>
    [
        .. enumeration.GetFields(BindingFlags.Public | BindingFlags.Static)
            .Select(name => (name.Name, (int)name.GetRawConstantValue()!, name.IsDefined(typeof(SerializedNameAttribute)))),
    ];

    private static bool IsAmbiguous(IGrouping<int, (string Name, int Value, bool IsMarked)> names) =>
        names.Count() > 1 && names.Count(name => name.IsMarked) != 1;
}

/// <summary>The names of one enumeration.</summary>
internal static class EnumText<TEnum>
    where TEnum : struct, Enum
{
    private static readonly Dictionary<int, string> ByValue = EnumText.NamesOf(typeof(TEnum))
        .GroupBy(name => name.Value)
        .ToDictionary(names => names.Key, names => names.OrderByDescending(name => name.IsMarked).First().Name);

    private static readonly Dictionary<string, int>.AlternateLookup<ReadOnlySpan<char>> ByName =
        EnumText.NamesOf(typeof(TEnum))
            .ToDictionary(name => name.Name, name => name.Value)
            .GetAlternateLookup<ReadOnlySpan<char>>();

    public static bool IsFlags { get; } = typeof(TEnum).IsDefined(typeof(FlagsAttribute));

    public static int ToInt(TEnum value) => Unsafe.As<TEnum, int>(ref value);

    public static TEnum FromInt(int value) => Unsafe.As<int, TEnum>(ref value);

    public static bool IsDefined(int value) => ByValue.ContainsKey(value);

    /// <summary>The value's name, its names joined when it combines flags, or its number when it has none.</summary>
    public static string ToText(TEnum value) =>
        ByValue.TryGetValue(ToInt(value), out string? name) ? name
            : IsFlags ? value.ToString()
            : ToInt(value).ToString();

    /// <summary>Reads a name, several names joined by commas, or a decimal number.</summary>
    public static bool TryParse(ReadOnlySpan<char> text, out TEnum value)
    {
        int sum = 0;
        foreach (Range part in text.Split(','))
        {
            ReadOnlySpan<char> name = text[part].Trim();
            if (!ByName.TryGetValue(name, out int number)
                && !int.TryParse(name, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out number))
            {
                value = default;
                return false;
            }

            sum |= number;
        }

        value = FromInt(sum);
        return true;
    }
}
