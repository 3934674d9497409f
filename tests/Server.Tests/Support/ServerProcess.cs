/*
 * Runs the server in a process of its own on a given data folder, so that a test can kill it in
 * the middle of its work and start it again on the same files. The constructor writes the keys
 * into that folder and starts the program; each start sets Url anew.
 */
using System.Diagnostics;
using System.Text.Json;

namespace ZOLT.Server.Tests;

/// <summary>The server as a program of its own, which can be killed.</summary>
public sealed class ServerProcess : IDisposable
{
    private readonly string folder;
    private readonly string[] arguments;
    private Process process;

    public ServerProcess(string folder, ServerKeys keys, params string[] arguments)
    {
        (this.folder, this.arguments, Keys) = (folder, arguments, keys);
        File.WriteAllText(Path.Combine(folder, "keys.json"), JsonSerializer.Serialize(keys));
        process = Start();
    }

    public ServerKeys Keys { get; }

    public string Url { get; private set; } = "";

    public TimeSpan ProcessorTime => Read(process => process.TotalProcessorTime);

    public long Memory => Read(process => process.WorkingSet64);

    /// <summary>Ends the program without a warning and starts it again on what it has left.</summary>
    public void KillAndRestart()
    {
        Kill();
        process = Start();
    }

    public void Dispose() => Kill();

    private T Read<T>(Func<Process, T> value)
    {
        // Process keeps the figures it has read once, so they are dropped before each reading.
        process.Refresh();
        return value(process);
    }

    private void Kill()
    {
        process.Kill();
        // Kill returns before the process has ended; waiting keeps the old and the new program
        // from using the folder together.
        process.WaitForExit();
        process.Dispose();
    }

    private Process Start()
    {
        ProcessStartInfo start = new("dotnet") { RedirectStandardOutput = true };
        string[] line =
        [
            "exec", Path.Combine(AppContext.BaseDirectory, "ZOLT.Server.dll"),
            "--urls", "http://127.0.0.1:0", "--data", folder, .. arguments,
        ];
        Array.ForEach(line, start.ArgumentList.Add);
        Process started = Process.Start(start)!;
        // Port 0 lets the system choose, so the address is taken from the last word of the first
        // line printed. ReadLine waits for that line and gives null if the output ends first.
        Url = started.StandardOutput.ReadLine()?.Split(' ')[^1] ?? throw new InvalidOperationException("The server did not start");
        return started;
    }
}
