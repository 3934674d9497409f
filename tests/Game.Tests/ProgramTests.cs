using System.Diagnostics;
using ZOLT.Gallery.Tests;

namespace ZOLT.Game.Tests;

public sealed class ProgramTests : IDisposable
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(120);

    private readonly string data = Directory.CreateTempSubdirectory("game").FullName;

    public void Dispose() => Directory.Delete(data, recursive: true);

    /// <summary>What a player does first: start, wait for the village, click about, close the game, come back.</summary>
    [WindowFact]
    public async Task TheGameComesUpTakesClicksAndEndsInOrderTwice()
    {
        for (int start = 0; start < 2; start++)
        {
            using Process game = Process.Start(new ProcessStartInfo("dotnet")
            {
                ArgumentList = { Path.Combine(AppContext.BaseDirectory, "ZOLT.Game.dll"), "--data", data, "--window", "360x640" },
                RedirectStandardOutput = true,
            })!;
            using CancellationTokenSource late = new(Patience);
            try
            {
                string? line;
                do
                {
                    line = await game.StandardOutput.ReadLineAsync(late.Token);
                    Assert.True(line is not null, "The game ended before the village was ready.");
                }
                while (!line.StartsWith("village ready", StringComparison.Ordinal));

                foreach (string place in (string[])["60 600", "180 620", "180 300", "300 600", "340 20"])
                {
                    await Run("xdotool", $"mousemove {place} click 1", late.Token);
                    await Task.Delay(200, late.Token);
                }

                Assert.False(game.HasExited);
                await Run("kill", $"-TERM {game.Id}", late.Token);
                await game.WaitForExitAsync(late.Token);
                Assert.Equal(0, game.ExitCode);
            }
            finally
            {
                if (!game.HasExited)
                {
                    game.Kill();
                }
            }
        }
    }

    [Theory]
    [InlineData("ZOLT.Game.dll", 0, "--window", "--help")]
    [InlineData("ZOLT.Game.dll", 2, "needs a value", "--data", "")]
    [InlineData("ZOLT.Server.dll", 0, "--urls", "-h")]
    [InlineData("ZOLT.Server.dll", 1, "can't start", "--urls", "http://203.0.113.1:5700")]
    public async Task TheCommandLineIsAnsweredInWords(string program, int exitCode, string words, params string[] arguments)
    {
        ProcessStartInfo start = new("dotnet", [Path.Combine(AppContext.BaseDirectory, program), "--data", data, .. arguments])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        };
        using Process process = Process.Start(start)!;
        string said = string.Concat(await Task.WhenAll(process.StandardOutput.ReadToEndAsync(), process.StandardError.ReadToEndAsync()));
        await process.WaitForExitAsync();

        Assert.Contains(words, said);
        Assert.DoesNotContain("   at ", said);
        Assert.Equal(exitCode, process.ExitCode);
    }

    private static async Task Run(string program, string arguments, CancellationToken late)
    {
        using Process process = Process.Start(program, arguments);
        await process.WaitForExitAsync(late);
    }
}
