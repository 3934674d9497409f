using System.Buffers.Binary;
using System.IO.Compression;
using System.Runtime.InteropServices;

namespace Vantor;

/// <summary>Saves pictures as PNG files.</summary>
public static class PngFile
{
    private const byte ColorWithAlpha = 6;

    private static readonly uint[] Checks = [.. Enumerable.Range(0, 256).Select(value => CheckOf((uint)value))];

    public static void Save(Picture picture, string path)
    {
        using FileStream file = File.Create(path);
        Write(picture, file);
    }

    public static void Write(Picture picture, Stream into)
    {
        into.Write([0x89, (byte)'P', (byte)'N', (byte)'G', 0x0D, 0x0A, 0x1A, 0x0A]);
        byte[] header = new byte[13];
        BinaryPrimitives.WriteInt32BigEndian(header, picture.Width);
        BinaryPrimitives.WriteInt32BigEndian(header.AsSpan(4), picture.Height);
        (header[8], header[9]) = (8, ColorWithAlpha);
        WritePart(into, "IHDR"u8, header);
        WritePart(into, "IDAT"u8, Compress(picture));
        WritePart(into, "IEND"u8, []);
    }

    private static byte[] Compress(Picture picture)
    {
        using MemoryStream packed = new();
        using (ZLibStream packer = new(packed, CompressionLevel.Optimal))
        {
            for (int y = 0; y < picture.Height; y++)
            {
                // Each row begins with the number of its filter; 0 is none.
                packer.WriteByte(0);
                packer.Write(MemoryMarshal.AsBytes(picture.Pixels.AsSpan(y * picture.Width, picture.Width)));
            }
        }

        return packed.ToArray();
    }

    private static void WritePart(Stream into, ReadOnlySpan<byte> name, ReadOnlySpan<byte> data)
    {
        Span<byte> number = stackalloc byte[4];
        BinaryPrimitives.WriteInt32BigEndian(number, data.Length);
        into.Write(number);
        into.Write(name);
        into.Write(data);
        BinaryPrimitives.WriteUInt32BigEndian(number, ~Check(data, Check(name, uint.MaxValue)));
        into.Write(number);
    }

    private static uint Check(ReadOnlySpan<byte> data, uint check)
    {
        foreach (byte value in data)
        {
            check = Checks[(byte)(check ^ value)] ^ (check >> 8);
        }

        return check;
    }

    private static uint CheckOf(uint value)
    {
        for (int bit = 0; bit < 8; bit++)
        {
            value = (value & 1) != 0 ? 0xEDB88320 ^ (value >> 1) : value >> 1;
        }

        return value;
    }
}
