/*
 * Signs text with HMAC-SHA256 over the UTF-8 bytes of input and key; the 32-byte result becomes 64
 * hexadecimal characters through Md5Signature.
 */
using System.Security.Cryptography;
using System.Text;

namespace Dorvane.BaseGame.Core.HMACUtils;

/// <summary>HMAC-SHA256 signatures of text, as lowercase hexadecimal text.</summary>
public static class Sha256Signature
{
    public static string GenerateSignature(string input, string key) =>
        ByteArrayToHex(HMACSHA256.HashData(Encoding.UTF8.GetBytes(key), Encoding.UTF8.GetBytes(input)));

    public static string ByteArrayToHex(byte[] bytes) => Md5Signature.ByteArrayToHex(bytes);
}
