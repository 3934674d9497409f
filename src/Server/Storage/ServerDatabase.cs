using System.Threading.Channels;
using Microsoft.Data.Sqlite;
using Microsoft.Extensions.Logging.Abstractions;

namespace ZOLT.Server;

/// <summary>Keeps everything that must survive the server.</summary>
/// <remarks>
/// One thread writes. What has gathered while it wrote goes into the next transaction together, so a commit that waits
/// for the disk serves many players at once; a change that fails is undone alone. Reads see the last commit.
/// </remarks>
internal sealed class ServerDatabase : IAsyncDisposable
{
    public const string FileName = "server.db";

    private const int MostInOneCommit = 500;

    private const string Schema = """
        CREATE TABLE IF NOT EXISTS setting (name TEXT PRIMARY KEY, value TEXT NOT NULL) WITHOUT ROWID;
        CREATE TABLE IF NOT EXISTS device (digest TEXT PRIMARY KEY, profile_id TEXT NOT NULL) WITHOUT ROWID;
        CREATE TABLE IF NOT EXISTS record (
            profile_id TEXT NOT NULL, key TEXT NOT NULL, json TEXT NOT NULL, PRIMARY KEY (profile_id, key)) WITHOUT ROWID;
        CREATE TABLE IF NOT EXISTS session_start (profile_id TEXT PRIMARY KEY, profile TEXT NOT NULL) WITHOUT ROWID;
        CREATE TABLE IF NOT EXISTS journal (
            profile_id TEXT NOT NULL, number INTEGER NOT NULL, actions TEXT NOT NULL, PRIMARY KEY (profile_id, number)) WITHOUT ROWID;
        CREATE TABLE IF NOT EXISTS live_event_set (version INTEGER PRIMARY KEY, events TEXT NOT NULL);
        """;

    private static readonly string[] Schemas =
    [
        Schema, Mailbox.Schema, BroadcastBoard.Schema, FriendBoard.Schema, PlatformBindings.Schema, ExceptionReports.Schema, TrackingEffect.Schema,
        BackendSessions.Schema, BackendMailbox.Schema, ChatBoard.Schema, ServerTournaments.Schema, ClanShelf.Schema, ClanAnswers.Schema,
        StorePurchases.Schema, BattleProgressEffect.Schema, BuildingBounds.Schema, BorrowSharkWorldWideEffect.Schema,
    ];

    private readonly string connectionString;
    private readonly SqliteConnection connection;
    private readonly Dictionary<string, SqliteCommand> commands = [];
    private readonly Channel<Change> changes = Channel.CreateUnbounded<Change>(new() { SingleReader = true });
    private readonly Task writer;

    public ServerDatabase(string dataFolder)
    {
        Directory.CreateDirectory(dataFolder);
        connectionString = new SqliteConnectionStringBuilder { DataSource = Path.Combine(dataFolder, FileName) }.ToString();
        connection = new(connectionString);
        try
        {
            connection.Open();
            Execute("PRAGMA journal_mode = WAL");
            Execute("PRAGMA synchronous = FULL");
            Array.ForEach(Schemas, sql => Execute(sql));
            Execute(SaveSeal.Break);
        }
        catch
        {
            Close();
            throw;
        }

        writer = Task.Factory.StartNew(Write, TaskCreationOptions.LongRunning);
    }

    public ILogger Log { get; set; } = NullLogger.Instance;

    /// <summary>Makes the changes together or not at all. When the task ends they are on the disk.</summary>
    public Task CommitAsync(IReadOnlyList<Statement> statements)
    {
        if (statements.Count == 0)
        {
            return Task.CompletedTask;
        }

        Change change = new(statements, new(TaskCreationOptions.RunContinuationsAsynchronously));
        return changes.Writer.TryWrite(change)
            ? change.Done.Task
            : Task.FromException(new ObjectDisposedException(nameof(ServerDatabase)));
    }

    public List<T> Query<T>(string sql, Func<SqliteDataReader, T> read, params object?[] values)
    {
        using SqliteConnection reading = new(connectionString);
        reading.Open();
        using SqliteCommand command = reading.CreateCommand();
        command.CommandText = sql;
        Bind(command, values);
        using SqliteDataReader reader = command.ExecuteReader();
        List<T> rows = [];
        while (reader.Read())
        {
            rows.Add(read(reader));
        }

        return rows;
    }

    public async ValueTask DisposeAsync()
    {
        changes.Writer.TryComplete();
        await writer;
        Close();
    }

    private void Close()
    {
        foreach (SqliteCommand command in commands.Values)
        {
            command.Dispose();
        }

        connection.Dispose();
        SqliteConnection.ClearPool(new(connectionString));
    }

    private static void Bind(SqliteCommand command, object?[] values)
    {
        for (int i = 0; i < values.Length; i++)
        {
            command.Parameters.AddWithValue($"${i + 1}", values[i] ?? DBNull.Value);
        }
    }

    private void Write()
    {
        List<Change> batch = [];
        while (changes.Reader.WaitToReadAsync().AsTask().GetAwaiter().GetResult())
        {
            while (batch.Count < MostInOneCommit && changes.Reader.TryRead(out Change? change))
            {
                batch.Add(change);
            }

            Commit(batch);
            batch.Clear();
        }
    }

    private void Commit(List<Change> batch)
    {
        List<Change> made = [];
        try
        {
            Execute("BEGIN IMMEDIATE");
            foreach (Change change in batch)
            {
                if (TryMake(change))
                {
                    made.Add(change);
                }
            }

            Execute("COMMIT");
        }
        catch (Exception failure)
        {
            // Whatever it is, the writer goes on: without it every change would wait for ever.
            Abandon(failure);
            batch.ForEach(change => change.Done.TrySetException(failure));
            return;
        }

        made.ForEach(change => change.Done.SetResult());
    }

    private bool TryMake(Change change)
    {
        Execute("SAVEPOINT change");
        try
        {
            foreach (Statement statement in change.Statements)
            {
                Execute(statement.Sql, statement.Values);
            }

            Execute("RELEASE change");
            return true;
        }
        catch (Exception failure) when (!StorageFaults.IsOfTheDisk(failure))
        {
            Execute("ROLLBACK TO change");
            Execute("RELEASE change");
            change.Done.SetException(failure);
            return false;
        }
    }

    /// <remarks>A full disk ends the transaction by itself; there is nothing left to undo then.</remarks>
    private void Abandon(Exception cause)
    {
        try
        {
            Execute("ROLLBACK");
        }
        catch (Exception failure)
        {
            if (!StorageFaults.IsFull(cause))
            {
                Log.LogError(failure, "A transaction cannot be undone that failed: {Cause}", cause.Message);
            }
        }
    }

    private void Execute(string sql, params object?[] values)
    {
        if (!commands.TryGetValue(sql, out SqliteCommand? command))
        {
            commands[sql] = command = connection.CreateCommand();
            command.CommandText = sql;
        }

        command.Parameters.Clear();
        Bind(command, values);
        command.ExecuteNonQuery();
    }

    private sealed record Change(IReadOnlyList<Statement> Statements, TaskCompletionSource Done);
}
