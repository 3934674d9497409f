using Dorvane.BaseGame.Core.Log;

namespace Dorvane.ClientSDK;

/// <summary>Writes log lines that begin with their owner's name.</summary>
public sealed class LogHelper(string logClassName)
{
    public void Debug(string message) => ShareLog.Instance.Debug(Line(message));

    public void Warn(string message) => ShareLog.Instance.Warn(Line(message));

    public void Error(string message) => ShareLog.Instance.Error(Line(message));

    private string Line(string message) => $"[{logClassName}] {message}";
}
