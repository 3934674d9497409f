using System.Security.Cryptography;
using System.Text;

namespace ZOLT.Server;

/// <summary>Stands in the database for secrets that the server only has to recognise.</summary>
internal static class Digests
{
    public static string Of(string secret) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(secret)));

    /// <summary>Compares secrets in a time that tells nothing about them.</summary>
    public static bool AreEqual(string given, string expected) =>
        CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(given), Encoding.UTF8.GetBytes(expected));
}
