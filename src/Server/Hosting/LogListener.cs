/*
 * Passes each log entry to a delegate as level, formatted text and exception. One object serves as
 * provider and as logger for every category, so category names, event ids and scopes are dropped.
 */
namespace ZOLT.Server;

/// <summary>Hands the server's log to whoever has started it.</summary>
internal sealed class LogListener(Action<LogLevel, string, Exception?> listener) : ILoggerProvider, ILogger
{
    public ILogger CreateLogger(string categoryName) => this;

    public bool IsEnabled(LogLevel logLevel) => true;

    public IDisposable? BeginScope<TState>(TState state)
        where TState : notnull => null;

    public void Log<TState>(LogLevel logLevel, EventId eventId, TState state, Exception? exception, Func<TState, Exception?, string> formatter) =>
        listener(logLevel, formatter(state, exception), exception);

    public void Dispose()
    {
    }
}
