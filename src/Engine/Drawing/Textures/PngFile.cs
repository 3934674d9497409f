/*
 * Encodes a picture as a PNG with eight bits for each of four channels. Write puts down the
 * signature and then the header, pixel and end chunks in the order that the format demands, each
 * framed by WritePart. Compress packs all rows in memory first, because a chunk's length stands
 * before its data. Save replaces a file already at the path; Write leaves the caller's stream
 * open.
 */
using System.Buffers.Binary;
using System.IO.Compression;
using System.IO.Hashing;
using System.Runtime.InteropServices;

namespace Vantor;

/// <summary>Saves pictures as PNG files.</summary>
public static class PngFile
{
    private const byte ColorWithAlpha = 6;

    public static void Save(Picture picture, string path)
    {
        using FileStream file = File.Create(path);
        Write(picture, file);
    }

    public static void Write(Picture picture, Stream into)
    {
        into.Write([0x89, (byte)'P', (byte)'N', (byte)'G', 0x0D, 0x0A, 0x1A, 0x0A]);
        // Bytes 10 to 12 stay zero: deflate, the standard filter set and no interlacing.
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
        // The packer must be closed before the bytes are taken, since closing writes the last
        // block and the checksum.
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
        // The checksum covers name and data but not the length, as PNG readers expect.
        Crc32 check = new();
        check.Append(name);
        check.Append(data);
        Span<byte> number = stackalloc byte[4];
        BinaryPrimitives.WriteInt32BigEndian(number, data.Length);
        into.Write(number);
        into.Write(name);
        into.Write(data);
        BinaryPrimitives.WriteUInt32BigEndian(number, check.GetCurrentHashAsUInt32());
        into.Write(number);
    }
}
