/*
 * Puts the text of each log call into one queue without its level; the queue is concurrent, so
 * several threads may log at once.
 */
using System.Collections.Concurrent;
using Dorvane.BaseGame.Core.Log;

namespace Dorvane.ClientSDK.Tests;

/// <summary>Keeps log lines of every level.</summary>
public sealed class TestLog : IShareLogDelegate
{
    public ConcurrentQueue<string> Lines { get; } = new();

    public void Debug(string content) => Lines.Enqueue(content);

    public void Warn(string content) => Lines.Enqueue(content);

    public void Error(string content) => Lines.Enqueue(content);
}
