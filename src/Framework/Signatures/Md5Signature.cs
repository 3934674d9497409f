using System.Security.Cryptography;
using System.Text;

namespace Dorvane.BaseGame.Core.HMACUtils;

/// <summary>MD5 digests and HMAC-MD5 signatures of text, as lowercase hexadecimal text.</summary>
public static class Md5Signature
{
    private static string? defaultKey;

    /// <summary>The key of table and breeding signatures. Client and server of one game hold the same.</summary>
    public static string DEFAULT_HMAC_KEY =>
        defaultKey ?? throw new InvalidOperationException("The signature key has not been set at start.");

    /// <summary>Hands in the key from the settings. A later one takes its place: the player has got those of another server.</summary>
    public static void SetDefaultKey(string key)
    {
        ArgumentException.ThrowIfNullOrEmpty(key);
        defaultKey = key;
    }

    public static string GenerateMd5(string input) => ByteArrayToHex(System.Security.Cryptography.MD5.HashData(Encoding.UTF8.GetBytes(input)));

    /// <summary>Signs with the key of the settings.</summary>
    public static string GenerateSignature(string input) => GenerateSignature(input, DEFAULT_HMAC_KEY);

    public static string GenerateSignature(string input, string key) =>
        ByteArrayToHex(HMACMD5.HashData(Encoding.UTF8.GetBytes(key), Encoding.UTF8.GetBytes(input)));

    public static string ByteArrayToHex(byte[] bytes) => Convert.ToHexStringLower(bytes);
}
