using System.Buffers.Binary;
using SharpCompress.Archives;
using SharpCompress.Archives.SevenZip;
using SharpCompress.Compressors.LZMA;

namespace ZOLT.OTA;

/// <summary>Unpacks what travels small: single files, and the archives that bundles may come with.</summary>
public static class LzmaExtractor
{
    private const int HeaderBytes = 13;
    private const int PropertyBytes = 5;

    /// <summary>Unpacks one file. Its header tells how, and how long the result is.</summary>
    /// <exception cref="InvalidDataException">The file is damaged.</exception>
    public static void DecompressFile(string path, string into)
    {
        using FileStream packed = File.OpenRead(path);
        byte[] header = new byte[HeaderBytes];
        packed.ReadExactly(header);
        long size = BinaryPrimitives.ReadInt64LittleEndian(header.AsSpan(PropertyBytes));
        using FileStream target = File.Create(into);
        using (LzmaStream unpacked = LzmaStream.Create(header[..PropertyBytes], packed, packed.Length - HeaderBytes, size))
        {
            unpacked.CopyTo(target);
        }

        if (size >= 0 && target.Length != size)
        {
            throw new InvalidDataException($"{path} holds {target.Length} of {size} bytes.");
        }
    }

    /// <summary>Unpacks a whole archive below a folder.</summary>
    /// <exception cref="InvalidDataException">A name leads out of the folder.</exception>
    public static void ExtractArchive(string archive, string folder)
    {
        using IArchive packed = SevenZipArchive.OpenArchive(archive);
        foreach (IArchiveEntry entry in packed.Entries.Where(static e => !e.IsDirectory))
        {
            string target = OwnFolder.PathOf(folder, entry.Key ?? "");
            FileManager.CreateFile(target);
            using Stream from = entry.OpenEntryStream();
            using FileStream into = File.Create(target);
            from.CopyTo(into);
        }
    }
}
