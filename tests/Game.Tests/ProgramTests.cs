using System.Diagnostics;
using System.Security.Cryptography;
using Dorvane.BaseGame.Core.HMACUtils;
using Newtonsoft.Json.Linq;
using ZOLT.Gallery.Tests;
using ZOLT.Server;

namespace ZOLT.Game.Tests;

public sealed class ProgramTests : IDisposable
{
    private const string Middle = "180 300";

    /// <summary>The body of the shark that a lesson shows. Before it has begun, a click in the middle could reach the globe, which leads away.</summary>
    private const string Shark = "215 320";

    /// <summary>Nothing lies there: a click too soon for a lesson that has just come does no harm.</summary>
    private const string Water = "20 150";

    /// <summary>Seconds, too: a busy machine draws a frame now and then.</summary>
    private const int MaxClicks = 180;

    private static readonly TimeSpan ClickPause = TimeSpan.FromSeconds(1);

    /// <summary>Steps as the log names them, and where clicks lead there.</summary>
    private static readonly (string Step, string[] Places)[] FirstLesson =
    [
        ("Tutorial FirstShark: 2", [Middle]),
        ("Tutorial FirstFeeding: 0", ["125 570"]), // greets the new shark, where the village below has no button
        ("Tutorial FirstFeeding: 1", [Shark]), // taps her in the village
        ("Tutorial FirstFeeding: 2", ["180 605"]), // feeds her
        ("Tutorial NextArea: 2", ["330 40", .. Enumerable.Repeat(Water, 8), Shark]), // closes her page, reads on, and taps the terrace's sign
    ];

    private readonly string data = Directory.CreateTempSubdirectory("game").FullName;

    /// <summary>Players start the game from wherever they are; other programs' settings may lie there.</summary>
    public ProgramTests() => File.WriteAllText(Path.Combine(data, "appsettings.json"), "not the game's");

    public void Dispose() => Directory.Delete(data, recursive: true);

    /// <summary>What a new player does first: dive, do as Dotty says, close the game, come back, click about.</summary>
    [WindowFact]
    public async Task TheFirstLessonIsPlayedWithClicksAndDoneForGood()
    {
        using VirtualScreen screen = new();
        using (StartedGame game = new(data, screen.Show(Game())))
        {
            await game.ExpectAsync("Tutorial FirstShark: 1");
            foreach ((string step, string[] places) in FirstLesson)
            {
                for (int clicks = 0; await game.HearAsync(step, ClickPause) is null; clicks++)
                {
                    Assert.True(clicks < MaxClicks, $"Clicks don't lead to \"{step}\", but to this:\n{game.LastWords}");
                    await screen.ClickAsync(places[clicks % places.Length]);
                }
            }

            Assert.Equal(0, await game.EndAsync());
        }

        using (StartedGame game = new(data, screen.Show(Game())))
        {
            Assert.DoesNotContain("Tutorial First", await game.ExpectAsync("Tutorial "));
            foreach (string place in (string[])["60 600", "180 620", "180 300", "300 600", "340 20"])
            {
                await screen.ClickAsync(place);
                await Task.Delay(200);
            }

            Assert.Equal(0, await game.EndAsync());
        }

        await File.WriteAllTextAsync(Path.Combine(data, "server", "server.db"), "?");
        await StartUntil(screen.Show(Game()), "The last good copy is from");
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
    [InlineData("ZOLT.Game.dll", 2, "is no address of a server", "--server", "127.0.0.1:5700")]
    [InlineData("ZOLT.Server.dll", 1, "can't start", "--urls", "http://203.0.113.1:5700")]
    [InlineData("ZOLT.Server.dll", 1, "can't start", "--urls", "http://127.0.0.1:65536")]
    [InlineData("ZOLT.Server.dll", 1, "can't start", "--urls", "https://127.0.0.1:0")]
    [InlineData("ZOLT.Server.dll", 2, "\"--url\" is unknown", "--url", "http://127.0.0.1:0")]
    [InlineData("ZOLT.Server.dll", 2, "\"--urls\" needs a value", "--urls", "--development", "true")]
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

    /// <remarks>The variable GAME names a published game to start instead.</remarks>
    private ProcessStartInfo Game(params string[] arguments)
    {
        string[] own = ["--data", data, "--window", "360x640", .. arguments];
        ProcessStartInfo start = Environment.GetEnvironmentVariable("GAME") is { } published
            ? new(published, own)
            : new("dotnet", [Path.Combine(AppContext.BaseDirectory, "ZOLT.Game.dll"), .. own]);
        start.WorkingDirectory = data;
        return start;
    }

    /// <summary>Runs the game until its log has some words.</summary>
    private async Task StartUntil(ProcessStartInfo start, string words)
    {
        using StartedGame game = new(data, start);
        await game.ExpectAsync(words);
    }
}
