using System.Diagnostics;

namespace ZOLT.Game.Tests;

/// <summary>The real program. What it does is known from its log.</summary>
internal sealed class StartedGame : IDisposable
{
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(5);

    private readonly string log;
    private readonly Process process;

    /// <param name="data">Its data folder.</param>
    /// <param name="start">Its program and arguments.</param>
    public StartedGame(string data, ProcessStartInfo start)
    {
        log = Path.Combine(data, "game.log");
        File.Delete(log);
        process = Process.Start(start)!;
    }

    /// <summary>The end of its log.</summary>
    public string LastWords => string.Join('\n', File.ReadLines(log).TakeLast(40));

    /// <summary>Waits until the game has logged some words.</summary>
    /// <returns>All that it has logged.</returns>
    public async Task<string> ExpectAsync(string words) =>
        await HearAsync(words, Patience) ?? throw new TimeoutException($"The game's log never says \"{words}\".");

    /// <inheritdoc cref="ExpectAsync"/>
    /// <returns>All that it has logged; null when the words have not come in time.</returns>
    public async Task<string?> HearAsync(string words, TimeSpan patience)
    {
        for (long began = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(began) < patience; await Task.Delay(100))
        {
            string said = File.Exists(log) ? await File.ReadAllTextAsync(log) : "";
            if (said.Contains(words))
            {
                return said;
            }

            Assert.False(process.HasExited || said.Contains("does not start"), said);
        }

        return null;
    }

    /// <summary>Asks the game to end, as the system does when it shuts down.</summary>
    /// <returns>The exit code.</returns>
    public async Task<int> EndAsync()
    {
        Assert.False(process.HasExited);
        using Process signal = Process.Start("kill", $"-TERM {process.Id}");
        using CancellationTokenSource late = new(Patience);
        await process.WaitForExitAsync(late.Token);
        return process.ExitCode;
    }

    public void Dispose()
    {
        process.Kill();
        process.WaitForExit();
        process.Dispose();
    }
}
