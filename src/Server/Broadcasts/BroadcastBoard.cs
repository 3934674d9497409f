/*
 * Keeps the players' broadcasts as JSON rows, and gives the caller the statements that add one and
 * clear out old ones.
 */
using Dorvane.BaseGame.Essential.Messages;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT.Server;

/// <summary>What players have told everybody lately.</summary>
internal static class BroadcastBoard
{
    public const string Schema =
        "CREATE TABLE IF NOT EXISTS broadcast (number INTEGER PRIMARY KEY AUTOINCREMENT, time INTEGER NOT NULL, message TEXT NOT NULL);";

    private const long SecondsToKeep = TimeSpan.SecondsPerDay;

    public static IEnumerable<Statement> Add(BroadcastMessageDTO message)
    {
        SerializableDataLibrary.Instance.SerializeToJsonString(message, out string? text);
        yield return new("INSERT INTO broadcast (time, message) VALUES ($1, $2)", message.SendTimestamp, text);
        // The age is measured from the new message, not from a clock: one sent at 200000 removes
        // rows before 113600.
        yield return new("DELETE FROM broadcast WHERE time < $1", message.SendTimestamp - SecondsToKeep);
    }
}
