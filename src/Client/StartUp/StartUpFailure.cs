using Dorvane.BaseGame.Core.Actions;

namespace ZOLT;

/// <summary>Why the game cannot start, in words for the player.</summary>
/// <param name="Title">What is wrong.</param>
/// <param name="Text">What the player can do.</param>
/// <param name="Button">The word on the only button.</param>
public sealed record StartUpFailure(string Title, string Text, string Button = "Try again")
{
    public static readonly StartUpFailure Unexpected =
        new("That went wrong", "The game could not start. Please try again. If it happens again, the log in the game's data folder helps to find out why.");

    public static readonly StartUpFailure ServerOff =
        new("The server is off", "The game found no server to play on.");

    public static readonly StartUpFailure Redirection =
        new("No connection", "Redirection Service meet error! Please try again");

    public static readonly StartUpFailure Outdated =
        new("A new version is out", "This version can no longer play. Please get the new one.", "Get it");

    public static readonly StartUpFailure Unpacking =
        new("No room for the reef", "The game could not unpack its files. Is there space left on the disk?");

    public static readonly StartUpFailure Patch =
        new("The update failed", "New content could not be loaded. Check your connection.");

    public static readonly StartUpFailure Untrusted = new(
        "This server is not trusted",
        "The game can't be sure that this is the right server, so it did not connect. Ask the person who runs the server.");

    /// <summary>The page of a lost connection tells the player why, and leads on.</summary>
    public static readonly StartUpFailure Disconnected = new("Login failed", "The server did not let you in.");

    /// <summary>What the button does before the game starts again.</summary>
    public Action? Remedy { get; init; }

    public static StartUpFailure NoAnswer(string server) => new("No connection", $"Nobody answers at {server}. Is the server running there?");

    /// <summary>A failed login for which the start has words of its own: where it looked for the server, or that the village is safe; else null.</summary>
    public static StartUpFailure? Login(int code, string server) => code switch
    {
        (int)ClientActionProtocolExceptionCode.HTTPConnectionFailed or (int)ClientActionProtocolExceptionCode.HTTPRecvError => NoAnswer(server),
        (int)GameActionExceptionCode.PlayerProfileStoreFailed => new(
            "No room for the reef", "The disk where the server keeps the villages is full or can't be written to. What was saved before is safe."),
        (int)GameActionExceptionCode.PlayerLoadProfileFailed => new(
            "Village not loaded",
            "Your village holds something that the server does not know. Nothing has been changed or taken away. The log in the data folder says what it is."),
        _ => null,
    };
}

/// <summary>Ends the search for a server with a reason that the player can understand.</summary>
public sealed class StartUpException(StartUpFailure failure, string forTheLog) : Exception(forTheLog)
{
    public StartUpFailure Failure { get; } = failure;
}
