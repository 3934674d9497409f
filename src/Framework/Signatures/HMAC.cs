using System.Security.Cryptography;

namespace Dorvane.BaseGame.Core.HMACUtils;

/// <summary>HMAC-MD5 with the key's characters as bytes.</summary>
public static class HMAC
{
    private const int BlockSize = 64;

    /// <remarks>
    /// A key of up to 64 characters counts with the low byte of each; only a longer one is hashed, through its UTF-8
    /// bytes. For keys outside ASCII the result therefore differs from <see cref="Md5Signature"/>'s.
    /// </remarks>
    public static byte[] Encoding(string data, string key)
    {
        byte[] keyBytes = key.Length > BlockSize
            ? MD5.Encoding(System.Text.Encoding.UTF8.GetBytes(key))
            : [.. key.Select(letter => unchecked((byte)letter))];
        return HMACMD5.HashData(keyBytes, System.Text.Encoding.UTF8.GetBytes(data));
    }
}
