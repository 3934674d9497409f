using System.Numerics;

namespace Vantor;

/// <summary>A colour of four bytes, as vertices and pictures hold it.</summary>
public readonly record struct Color32(byte R, byte G, byte B, byte A = 255)
{
    public static readonly Color32 White = new(255, 255, 255);

    /// <summary>Reads "4c4a98" or "4c4a98ff", with or without a leading "#".</summary>
    public static Color32 FromHex(string text)
    {
        ReadOnlySpan<char> digits = text.AsSpan().TrimStart('#');
        if (digits.Length is not (6 or 8) || !uint.TryParse(digits, System.Globalization.NumberStyles.HexNumber, null, out uint value))
        {
            throw new FormatException($"\"{text}\" is no colour: six or eight hexadecimal digits are expected.");
        }

        if (digits.Length == 6)
        {
            value = (value << 8) | 255;
        }

        return new((byte)(value >> 24), (byte)(value >> 16), (byte)(value >> 8), (byte)value);
    }

    /// <summary>Takes parts from 0 to 1; what lies outside is clamped.</summary>
    public static Color32 FromVector(Vector4 color) => new(ToByte(color.X), ToByte(color.Y), ToByte(color.Z), ToByte(color.W));

    /// <inheritdoc cref="FromVector(Vector4)"/>
    public static Color32 FromVector(Vector3 color) => new(ToByte(color.X), ToByte(color.Y), ToByte(color.Z));

    public Vector4 ToVector4() => new Vector4(R, G, B, A) / 255f;

    public Vector3 ToVector3() => new Vector3(R, G, B) / 255f;

    private static byte ToByte(float part) => (byte)MathF.Round(Math.Clamp(part, 0, 1) * 255);
}
