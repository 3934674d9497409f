using System.Diagnostics;
using System.Security.Cryptography;
using Dorvane.BaseGame.Core.HMACUtils;
using Newtonsoft.Json.Linq;
using ZOLT.Gallery.Tests;
using ZOLT.Server;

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
            using Process game = Process.Start(Game())!;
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

    [WindowFact]
    public async Task WithoutAServerTheVillageComesUp() => await StartUntil(Game("--server", "none"), "village ready");

    [WindowFact]
    public async Task OverHttpsOnlyThePinnedAuthorityIsBelieved()
    {
        await using LocalServer server = await LocalServer.StartAsync(new ServerOptions
        {
            DataFolder = Path.Combine(data, "elsewhere"),
            Keys = new ServerKeys("salt", "device key", Md5Signature.DEFAULT_HMAC_KEY),
        });
        using TlsFront front = new(new Uri(server.Url));
        string roots = Path.Combine(data, "roots.pem");
        await File.WriteAllTextAsync(roots, front.Authority.ExportCertificatePem());
        ProcessStartInfo start = Game("--server", front.Url);
        start.Environment["SSL_CERT_FILE"] = roots;

        JObject keys = JObject.FromObject(server.Keys);
        foreach ((string pin, string outcome) in ((string, string)[])
            [(new string('0', 64), StartUpFailure.Untrusted.Title), (front.Authority.GetCertHashString(HashAlgorithmName.SHA256), "village ready")])
        {
            keys["PinnedAuthority"] = pin;
            await File.WriteAllTextAsync(Path.Combine(data, "server-keys.json"), keys.ToString());
            await StartUntil(start, outcome);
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

    private ProcessStartInfo Game(params string[] arguments) =>
        new("dotnet", [Path.Combine(AppContext.BaseDirectory, "ZOLT.Game.dll"), "--data", data, "--window", "360x640", .. arguments])
        {
            RedirectStandardOutput = true,
        };

    /// <summary>Runs the game until its log has some words.</summary>
    private async Task StartUntil(ProcessStartInfo start, string words)
    {
        string file = Path.Combine(data, "game.log");
        File.Delete(file);
        using Process game = Process.Start(start)!;
        try
        {
            string log = "";
            for (long began = Stopwatch.GetTimestamp(); !log.Contains(words); await Task.Delay(200))
            {
                Assert.False(game.HasExited || log.Contains("does not start") || Stopwatch.GetElapsedTime(began) > Patience, log);
                log = File.Exists(file) ? await File.ReadAllTextAsync(file) : "";
            }
        }
        finally
        {
            game.Kill();
            await game.WaitForExitAsync();
        }
    }

    private static async Task Run(string program, string arguments, CancellationToken late)
    {
        using Process process = Process.Start(program, arguments);
        await process.WaitForExitAsync(late);
    }
}
