using Microsoft.Data.Sqlite;

namespace ZOLT.Server;

/// <summary>Tells what is wrong with the disk from what is wrong with the data.</summary>
public static class StorageFaults
{
    private const int SqliteReadOnly = 8;
    private const int SqliteInputOutput = 10;
    private const int SqliteCorrupt = 11;
    private const int SqliteFull = 13;
    private const int SqliteCannotOpen = 14;
    private const int SqliteNoDatabase = 26;

    private const int UnixNoSpace = 28;
    private const int UnixReadOnly = 30;
    private const int WindowsDiskFull = unchecked((int)0x80070070);

    /// <remarks>SQLite reports a write to its shared memory file that finds no room as a failure of input and output.</remarks>
    public static bool IsFull(Exception fault) =>
        fault is SqliteException { SqliteErrorCode: SqliteFull or SqliteInputOutput } or IOException { HResult: UnixNoSpace or WindowsDiskFull };

    public static bool IsReadOnly(Exception fault) =>
        fault is SqliteException { SqliteErrorCode: SqliteReadOnly or SqliteCannotOpen } or UnauthorizedAccessException
            or IOException { HResult: UnixReadOnly };

    public static bool IsOfTheDisk(Exception fault) => IsFull(fault) || IsReadOnly(fault);

    public static bool IsDamage(Exception fault) => fault is SqliteException { SqliteErrorCode: SqliteCorrupt or SqliteNoDatabase };
}
