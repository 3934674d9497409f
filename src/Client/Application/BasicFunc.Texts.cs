using System.Net;
using System.Net.Sockets;
using System.Numerics;
using System.Text;
using Vantor;

namespace ZOLT;

/// <content>Values out of texts and texts out of values, names, and addresses.</content>
public static partial class BasicFunc
{
    private const int Minute = 60;
    private const int Hour = 60 * Minute;
    private const int Day = 24 * Hour;
    private const string Digits = "0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZ";

    private static readonly string[] SizeUnits = ["B", "K", "M", "G"];

    private static readonly string[] FirstNames =
    [
        "Coral", "Marlo", "Tide", "Pearl", "Reef", "Drift", "Shelly", "Kelp", "Skipper", "Lagoon", "Finn", "Nori", "Bay",
    ];

    private static readonly string[] SecondNames =
    [
        "Deepwater", "Saltfin", "Wavebreaker", "Sandbar", "Brightgill", "Undertow", "Seagrass", "Driftwood", "Longshore", "Bluehole",
        "Whitecap", "Tidepool", "Stormglass", "Farewell",
    ];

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

    /// <summary>The same number for the same text on every machine; never negative.</summary>
    public static int Hash(string text) => (int)text.Aggregate(1007L, static (h, c) => ((h * 1_000_000_009) + c) % 1_000_000_007);

    /// <summary>A name that always belongs to the same number.</summary>
    public static string GetFirstNameByHash(int hash) => FirstNames[hash / 100 % FirstNames.Length];

    /// <inheritdoc cref="GetFirstNameByHash"/>
    public static string GetSecondNameByHash(int hash) => SecondNames[hash / 100 % SecondNames.Length];

    /// <summary>A size in the largest unit that leaves at least one, such as "1.5M".</summary>
    /// <param name="format">{0} is the number, {1} the unit.</param>
    public static string GetFileSizeString(double size, string format)
    {
        int unit = 0;
        for (; size >= 1000 && unit < SizeUnits.Length - 1; unit++)
        {
            size = (long)size / 100 / 10.0;
        }

        return string.Format(format, size, SizeUnits[unit]);
    }

    /// <summary>Minutes and seconds, such as "02:05"; hours count as minutes.</summary>
    public static string GetDurationString(long milliseconds) => $"{milliseconds / 60_000:00}:{milliseconds / 1000 % 60:00}";

    /// <param name="format">{0} seconds, {1} minutes, {2} hours, {3} days.</param>
    public static string GetTimeString(long t, string format) =>
        string.Format(format, t % Minute, t / Minute % 60, t / Hour % 24, t / Day);

    /// <summary>A duration in all its units, such as "1 h 5 m 3 s".</summary>
    public static string GetTimeString(long seconds) => GetTimeString(Math.Max(0, seconds), seconds switch
    {
        < Minute => "{0} s",
        < Hour => "{1} m {0} s",
        < Day => "{2} h {1} m {0} s",
        _ => "{3} d {2} h {1} m {0} s",
    });

    /// <summary>This machine's first IPv4 address; empty when it has none.</summary>
    public static string GetLocalIP() => Dns.GetHostAddresses("", AddressFamily.InterNetwork).FirstOrDefault()?.ToString() ?? "";

    /// <summary>Where content lies that is no bundle.</summary>
    public static string GetServerRawDataURL() => AppConfig.Instance.Data.CDNAddress + "RawData/";

    /// <summary>The address under which a file of this machine is read like one of the web.</summary>
    public static string GetWWWPath(string path) => OperatingSystem.IsAndroid() ? path : "file://" + path;
}
