using System.Drawing;
using System.Net;
using System.Net.Sockets;
using System.Numerics;
using System.Text;
using Vantor;

namespace ZOLT;

// Values out of texts, and addresses.
public static partial class BasicFunc
{
    private const string Digits = "0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZ";

    /// <summary>Refuses what is no text, where the usual encoding would put other signs in its place.</summary>
    private static readonly UTF8Encoding WholeText = new(encoderShouldEmitUTF8Identifier: false, throwOnInvalidBytes: true);

    public static bool IsChinese(string text) => text.Length > 0 && !text.AsSpan().ContainsAnyExceptInRange('\u4e00', '\u9fa5');

    /// <summary>A path without its file's ending; dots in the names of folders are none.</summary>
    public static string RemoveSuffix(string path) => path.LastIndexOf('.') is var dot && dot > path.LastIndexOf('/') ? path[..dot] : path;

    /// <summary>Red, green, blue and opacity in 256ths, from six hexadecimal digits or from eight with the opacity first.</summary>
    public static Vector4 ToColor(string text)
    {
        string digits = text.ToLowerInvariant().Replace("0x", "").Replace("#", "");
        digits = digits.Length == 6 ? "ff" + digits : digits;
        if (digits.Length == 8 && digits.All(char.IsAsciiHexDigit))
        {
            byte[] parts = Convert.FromHexString(digits);
            return new Vector4(parts[1], parts[2], parts[3], parts[0]) / 256;
        }

        GameEngine.Current.Log.Warning($"[{text}] is not a valid color string");
        return Vector4.One;
    }

    /// <summary>A number in any base up to 36; 0, with an error in the log, for a text with other signs.</summary>
    public static int stringConvertToNumber(string text, int numberBase)
    {
        int number = 0;
        foreach (char sign in text)
        {
            int digit = Digits.IndexOf(char.ToUpperInvariant(sign));
            if (digit < 0)
            {
                GameEngine.Current.Log.Error($"stringConvertToNumber error : '{sign}' is no digit");
                return 0;
            }

            number = (number * numberBase) + digit;
        }

        return number;
    }

    /// <summary>The Base64 form of a text; the text itself when it has signs that can't be written.</summary>
    public static string EncodeBase64(string text)
    {
        try
        {
            return Convert.ToBase64String(WholeText.GetBytes(text));
        }
        catch (EncoderFallbackException)
        {
            return text;
        }
    }

    /// <summary>The text behind its Base64 form; the form itself when there is no text behind it.</summary>
    /// <exception cref="FormatException">The text is no Base64.</exception>
    public static string DecodeBase64(string text)
    {
        byte[] bytes = Convert.FromBase64String(text);
        try
        {
            return WholeText.GetString(bytes);
        }
        catch (DecoderFallbackException)
        {
            return text;
        }
    }

    public static bool Vector2Equal(Vector2 a, Vector2 b) => FloatEqual(a.X, b.X) && FloatEqual(a.Y, b.Y);

    /// <summary>The smallest rectangle that holds all points.</summary>
    public static RectangleF makeRectWithPoints(IReadOnlyCollection<Vector2> points) => points.Count == 0
        ? RectangleF.Empty
        : RectangleF.FromLTRB(points.Min(static p => p.X), points.Min(static p => p.Y), points.Max(static p => p.X), points.Max(static p => p.Y));

    /// <summary>This machine's first IPv4 address; empty when it has none.</summary>
    public static string GetLocalIP() => Dns.GetHostAddresses("", AddressFamily.InterNetwork).FirstOrDefault()?.ToString() ?? "";

    /// <summary>Where content lies that is no bundle.</summary>
    public static string GetServerRawDataURL() => AppConfig.Instance.Data.CDNAddress + "RawData/";

    /// <summary>The address under which a file of this machine is read like one of the web.</summary>
    public static string GetWWWPath(string path) => OperatingSystem.IsAndroid() ? path : "file://" + path;
}
