namespace Vantor;

public enum LogLevel
{
    Debug,
    Info,
    Warning,
    Error,

    /// <summary>Something that must hold does not: the game cannot go on.</summary>
    Assert,
}

/// <summary>One line of the log, with the failure that caused it, if any.</summary>
public sealed record LogEntry(LogLevel Level, string Message, Exception? Failure, DateTimeOffset Time);

/// <summary>The log of one engine. Any thread may write to it.</summary>
public sealed class GameLog(TimeProvider clock)
{
    /// <summary>Hears every entry on the thread that wrote it; failures also while the log is off.</summary>
    public event Action<LogEntry>? Written;

    /// <summary>Off: only failures are passed on.</summary>
    public bool Enabled { get; set; } = true;

    public void Debug(string message) => Write(LogLevel.Debug, message);

    public void Info(string message) => Write(LogLevel.Info, message);

    public void Warning(string message) => Write(LogLevel.Warning, message);

    public void Error(string message) => Write(LogLevel.Error, message);

    public void Failure(Exception failure, string where) => Write(LogLevel.Error, $"{where}: {failure.Message}", failure);

    public void Write(LogLevel level, string message, Exception? failure = null)
    {
        if (!Enabled && failure is null)
        {
            return;
        }

        var entry = new LogEntry(level, message, failure, clock.GetUtcNow());
        foreach (Action<LogEntry> listener in Written?.GetInvocationList() ?? [])
        {
            try
            {
                listener(entry);
            }
            catch (Exception broken)
            {
                // The log cannot tell of itself.
                Console.Error.WriteLine($"{broken}\nwhile logging: {message}");
            }
        }
    }
}
