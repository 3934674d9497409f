/*
 * Copies the entries of the engine's log to game.log and stands behind ShareLog, whose messages go
 * into that same log and come back through its Written event to Write. All work on the file goes
 * through Try, which takes the lock and drops disk faults.
 */
using System.Text;
using Dorvane.BaseGame.Core.Log;
using Vantor;

namespace ZOLT.Game;

/// <summary>Keeps the log of this run in the player's data folder and shows on the console what matters.</summary>
/// <remarks>What the disk does not take is left out: the game has to run to tell the player about that disk.</remarks>
internal sealed class LogFile : IShareLogDelegate, IDisposable
{
    private readonly GameLog log;
    /// <summary>
    /// Entries can come from other threads, such as the notes of the player's own server.
    /// </summary>
    private readonly Lock gate = new();
    private FileStream? file;

    public LogFile(GameEngine engine)
    {
        string folder = engine.Platform.Directories.Persistent;
        string path = Path.Combine(folder, "game.log");
        // Has to precede FileMode.Create, which would empty the last run's log. On a first run the
        // move fails for want of a file, and Try swallows that.
        Try(() => File.Move(path, Path.Combine(folder, "game-before.log"), overwrite: true));
        Try(() =>
        {
            Directory.CreateDirectory(folder);
            file = new FileStream(path, FileMode.Create, FileAccess.Write, FileShare.Read, bufferSize: 0);
        });
        log = engine.Log;
        log.Written += Write;
        ShareLog.Instance.Init(this);
    }

    public void Debug(string content) => log.Debug(content);

    public void Warn(string content) => log.Warning(content);

    public void Error(string content) => log.Error(content);

    public void Dispose()
    {
        log.Written -= Write;
        Try(() =>
        {
            file?.Dispose();
            file = null;
        });
    }

    private void Write(LogEntry entry)
    {
        string failure = entry.Failure is null ? "" : entry.Failure + Environment.NewLine;
        // The file is null if it could not be opened or is already closed; the console still gets
        // its line.
        Try(() => file?.Write(Encoding.UTF8.GetBytes($"{entry.Time:HH:mm:ss.fff} {entry.Level,-7} {entry.Message}{Environment.NewLine}{failure}")));
        if (entry.Level is LogLevel.Info or >= LogLevel.Error)
        {
            (entry.Level == LogLevel.Info ? Console.Out : Console.Error).WriteLine(entry.Message);
        }
    }

    private void Try(Action write)
    {
        lock (gate)
        {
            try
            {
                write();
            }
            catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
            {
                return;
            }
        }
    }
}
