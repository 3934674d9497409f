using System.Text;

namespace Dorvane.BaseGame.Core.Utils;

/// <summary>Base64 of UTF-8 text and back.</summary>
public static class Base64Util
{
    public static string Encode(string sourceString) => Convert.ToBase64String(Encoding.UTF8.GetBytes(sourceString));

    /// <exception cref="FormatException">The text is no Base64.</exception>
    public static string Decode(string sourceCode) => Encoding.UTF8.GetString(Convert.FromBase64String(sourceCode));

    /// <summary>For texts of other players.</summary>
    /// <returns>Null when it is no such code.</returns>
    public static string? TryDecode(string? sourceCode)
    {
        byte[] bytes = new byte[sourceCode?.Length ?? 0];
        return Convert.TryFromBase64String(sourceCode ?? "", bytes, out int count) ? Encoding.UTF8.GetString(bytes, 0, count) : null;
    }
}
