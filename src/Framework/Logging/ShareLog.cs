namespace Dorvane.BaseGame.Core.Log;

/// <summary>Where the framework's log lines go: the host installs it at start.</summary>
public interface IShareLogDelegate
{
    void Debug(string content);

    void Warn(string content);

    void Error(string content);
}

/// <summary>The log of code that client and server share.</summary>
public sealed class ShareLog
{
    private IShareLogDelegate logDelegate = new StandardErrorLog();

    public static ShareLog Instance { get; } = new();

    public void Init(IShareLogDelegate delegate_) => logDelegate = delegate_;

    public void Debug(string content) => logDelegate.Debug(content);

    public void Warn(string content) => logDelegate.Warn(content);

    public void Error(string content) => logDelegate.Error(content);

    /// <summary>Serves until a host installs its own log, so that early faults are not lost.</summary>
    private sealed class StandardErrorLog : IShareLogDelegate
    {
        public void Debug(string content)
        {
        }

        public void Warn(string content) => Console.Error.WriteLine(content);

        public void Error(string content) => Console.Error.WriteLine(content);
    }
}
