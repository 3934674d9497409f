using System.Globalization;

namespace ZOLT.Game;

/// <summary>What the game is told on its command line.</summary>
internal sealed record GameArguments
{
    public const string Usage = """
        --data FOLDER       where the player's data lies
        --window 720x1280   size of the window
        --server URL        another server than the game's own; its keys lie in FOLDER/server-keys.json,
                            for https with "PinnedAuthority": the SHA-256 of the certificate of its authority
        --server none       no server: the player comes from FOLDER/SavedData, and nothing is kept
        --tools on          the developers' log and console (hold L); the game's own server obeys their commands
        --help              shows this
        """;

#if DEBUG
    private const bool IsDebugBuild = true;
#else
    private const bool IsDebugBuild = false;
#endif

    private const string NoServer = "none";
    private const int Smallest = 200;

    /// <summary>Where the player's data lies; the usual place unless told otherwise.</summary>
    public string Data { get; private init; } = Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), "reef-village");

    public int Width { get; private init; } = 720;

    public int Height { get; private init; } = 1280;

    /// <summary>The server to play on; null starts one.</summary>
    public string? Server { get; private init; }

    /// <summary>On by itself in debug builds.</summary>
    public bool HasTools { get; private init; } = IsDebugBuild;

    public bool IsOffline => Server == NoServer;

    public static bool AsksForHelp(string[] args) => args.Any(static argument => argument is "--help" or "-h");

    /// <exception cref="FormatException">An argument is unknown or makes no sense.</exception>
    public static GameArguments Parse(string[] args)
    {
        GameArguments parsed = new();
        for (int i = 0; i < args.Length; i += 2)
        {
            string value = args.ElementAtOrDefault(i + 1) is { Length: > 0 } given
                ? given
                : throw new FormatException($"\"{args[i]}\" needs a value.");
            parsed = args[i] switch
            {
                "--data" => parsed with { Data = Path.GetFullPath(value) },
                "--window" => parsed.WithWindow(value),
                "--server" => parsed.WithServer(value),
                "--tools" => parsed with { HasTools = value == "on" },
                _ => throw new FormatException($"\"{args[i]}\" is unknown."),
            };
        }

        return parsed;
    }

    private GameArguments WithServer(string address) =>
        address == NoServer || (Uri.TryCreate(address, UriKind.Absolute, out Uri? root) && root.Scheme is "http" or "https")
            ? this with { Server = address.TrimEnd('/') }
            : throw new FormatException($"\"{address}\" is no address of a server, such as http://192.168.1.20:5700.");

    private GameArguments WithWindow(string size) =>
        size.Split('x') is [var width, var height]
        && int.TryParse(width, NumberStyles.None, CultureInfo.InvariantCulture, out int x)
        && int.TryParse(height, NumberStyles.None, CultureInfo.InvariantCulture, out int y)
        && Math.Min(x, y) >= Smallest
            ? this with { Width = x, Height = y }
            : throw new FormatException($"\"{size}\" is no size of a window, such as 720x1280.");
}
