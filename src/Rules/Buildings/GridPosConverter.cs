/*
 * Turns a GridPos into text and back for code that converts through its TypeConverter attribute.
 */
using System.ComponentModel;
using System.Globalization;

namespace ZOLT;

/// <summary>Writes a cell as "x,y" and reads it back; further parts of a text are ignored.</summary>
public sealed class GridPosConverter : TypeConverter
{
    public override bool CanConvertFrom(ITypeDescriptorContext? context, Type sourceType) =>
        sourceType == typeof(string) || base.CanConvertFrom(context, sourceType);

    public override object? ConvertFrom(ITypeDescriptorContext? context, CultureInfo? culture, object value)
    {
        if (value is not string text)
        {
            return base.ConvertFrom(context, culture, value);
        }

        // "3,-2,9" gives (3,-2), and "3" alone throws. A part that is no whole number makes
        // int.Parse throw.
        string[] parts = text.Split(',');
        return parts.Length > 1
            ? new GridPos(int.Parse(parts[0]), int.Parse(parts[1]))
            : throw new FormatException($"'{text}' is no cell: the row is missing");
    }

    /// <summary>
    /// Differs from GridPos.ToString, whose brackets ConvertFrom could not read back.
    /// </summary>
    public override object? ConvertTo(ITypeDescriptorContext? context, CultureInfo? culture, object? value, Type destinationType) =>
        value is GridPos cell && destinationType == typeof(string)
            ? $"{cell.x},{cell.y}"
            : base.ConvertTo(context, culture, value, destinationType);
}
