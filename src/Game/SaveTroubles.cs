using ZOLT.Server;

namespace ZOLT.Game;

/// <summary>What can stand between players and their village on their own machine, in words for them.</summary>
internal static class SaveTroubles
{
    public static StartUpFailure OfTheFolder(Exception fault, string folder) => fault switch
    {
        FolderInUseException => new("Already running", "The game is already running: your village is open in another window. Go on playing there."),
        _ when StorageFaults.IsFull(fault) =>
            new("The disk is full", $"Your village is safe, but the game needs room to save it. Free some space on the disk that holds\n{folder}"),
        _ => new("The game can't save", $"It is not allowed to write to its data folder. Your village is safe. The folder is\n{folder}"),
    };

    public static StartUpFailure Damaged(SaveCopy? copy, string keptIn) => copy is null
        ? new("Your save is damaged", $"There is no good copy of it. If you begin anew, the damaged save is kept in\n{keptIn}", "Begin anew")
        : new(
            "Your save is damaged",
            $"The last good copy is from {Write(copy.Made)}. If you go on with it, the damaged save is kept in\n{keptIn}",
            "Use the copy");

    /// <summary>The save can be read, but not played, and neither can its copies.</summary>
    public static StartUpFailure Unknown(string keptIn) => new(
        "Village not loaded",
        "Your village holds something that this version of the game does not know. The newest version may. "
            + $"If you begin anew, your village is kept in\n{keptIn}",
        "Begin anew");

    /// <param name="lastPlayed">By the player's clock.</param>
    /// <param name="ahead">How far it lies ahead of the clock.</param>
    public static StartUpFailure ClockSetBack(DateTime lastPlayed, TimeSpan ahead) => new(
        "The clock went back",
        $"You last played on {Write(lastPlayed)}, which is still to come by this computer's clock. "
            + $"Set it right, or play on: farms and timers {(ahead.TotalSeconds > ClockCorrection.Tolerance ? "start again" : "wait until then")}.",
        "Play on");

    private static string Write(DateTime time) => time.ToString("d MMMM yyyy, HH:mm");
}
