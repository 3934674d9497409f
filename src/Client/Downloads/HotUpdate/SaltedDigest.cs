using System.Security.Cryptography;
using System.Text;

namespace ZOLT.OTA;

/// <summary>The digest by which patches are known: MD5 of the bytes, then of a salt that the build knows.</summary>
internal sealed class SaltedDigest(string? salt)
{
    private readonly byte[] end = Encoding.UTF8.GetBytes(salt ?? "");

    public string Of(byte[] bytes) => Of(new MemoryStream(bytes));

    /// <returns>32 small hexadecimal letters; null when the file cannot be read.</returns>
    public string? OfFile(string path)
    {
        try
        {
            using FileStream file = File.OpenRead(path);
            return Of(file);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    private string Of(Stream bytes)
    {
        using IncrementalHash hash = IncrementalHash.CreateHash(HashAlgorithmName.MD5);
        byte[] block = new byte[64 * 1024];
        for (int read; (read = bytes.Read(block)) > 0;)
        {
            hash.AppendData(block, 0, read);
        }

        hash.AppendData(end);
        return Convert.ToHexStringLower(hash.GetHashAndReset());
    }
}
