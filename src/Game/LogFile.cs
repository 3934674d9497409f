using Dorvane.BaseGame.Core.Log;
using Vantor;

namespace ZOLT.Game;

/// <summary>Keeps the log of this run in the player's data folder and shows on the console what matters.</summary>
internal sealed class LogFile : IShareLogDelegate, IDisposable
{
    private readonly GameLog log;
    private readonly TextWriter file;

    public LogFile(GameEngine engine)
    {
        string folder = engine.Platform.Directories.Persistent;
        Directory.CreateDirectory(folder);
        file = TextWriter.Synchronized(new StreamWriter(Path.Combine(folder, "log.txt")) { AutoFlush = true });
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
        file.Dispose();
    }

    private void Write(LogEntry entry)
    {
        file.WriteLine($"{entry.Time:HH:mm:ss.fff} {entry.Level,-7} {entry.Message}");
        if (entry.Failure is not null)
        {
            file.WriteLine(entry.Failure);
        }

        if (entry.Level is LogLevel.Info or LogLevel.Error)
        {
            (entry.Level == LogLevel.Info ? Console.Out : Console.Error).WriteLine(entry.Message);
        }
    }
}
