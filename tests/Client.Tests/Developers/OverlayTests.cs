/*
 * Runs the developer overlay in a headless game and checks what its log panel and file tools do.
 * The constructor opens the overlay and finds the one LogPanel that the tests read; xUnit makes a
 * new instance for each case, so pages and log files start afresh. Tests then send input or write
 * to the engine's log, let frames pass where the effect needs them, and look at the panel's pages
 * or at the files on disk.
 */
using System.Net;
using System.Net.Sockets;
using System.Numerics;
using System.Text;
using Dorvane.ClientSDK.Network;
using Newtonsoft.Json.Linq;
using Vantor;

namespace ZOLT.Client.Tests.Developers;

public sealed class OverlayTests : IDisposable
{
    private readonly HeadlessGame game = new();
    private readonly LogPanel panel;

    public OverlayTests()
    {
        // Types and content are registered before the overlay opens, and a frame passes before the
        // panel is looked up. The lookup may give null, which would only show later as a null
        // reference in a test.
        game.Engine.Assets.Types.Add(typeof(AppFacade).Assembly);
        game.Engine.Assets.AddSource(KeptContent.OfGame);
        DeveloperOverlay.Open(game.Engine);
        game.Frame();
        panel = game.Engine.Objects.FindScript<LogPanel>()!;
    }

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(0.02f, 0.98f, 0.8, false)]
    [InlineData(0.02f, 0.98f, 1.2, true)]
    [InlineData(0.02f, 0.02f, 1.2, false)]
    public void HoldingTheUpperLeftCornerForASecondOpensTheLog(float x, float y, double seconds, bool opens)
    {
        // The numbers are shares of the window, and y grows upwards: 0.98 is near the top. The
        // third case holds the lower left corner for 1.2 seconds and must open nothing.
        game.Press(new Vector2(x * game.Platform.Window.Width, y * game.Platform.Window.Height));
        game.Run(seconds);
        Assert.Equal(opens, panel.logShowPanel.Active);
    }

    [Theory]
    [InlineData(200, "new")]
    [InlineData(500, "old")]
    public void AFileOfTheDevelopersHostIsFetchedOnReleaseAndKeptOnlyWhenItCameWell(int status, string kept)
    {
        using TcpListener host = new(IPAddress.Loopback, 0);
        // Port 0 lets the system choose a free port, which is known only once the listener has
        // started.
        host.Start();
        DebugCodeUpdate tool = game.Engine.Objects.FindScript<DebugCodeUpdate>()!;
        (tool.codeurl, tool.Port) = ("http://127.0.0.1", ((IPEndPoint)host.LocalEndpoint).Port);
        // Both answers carry the body "new", so after a 500 only the status can be the reason that
        // "old" is still there.
        SafeFile.Write(tool.FilePath, "old");
        _ = Task.Run(async () =>
        {
            using TcpClient caller = await host.AcceptTcpClientAsync();
            using StreamReader request = new(caller.GetStream());
            // Reads the request up to the blank line after its headers; a closed connection gives
            // null and ends the loop too.
            while (await request.ReadLineAsync() is { Length: > 0 })
            {
            }

            await caller.GetStream().WriteAsync(Encoding.ASCII.GetBytes($"HTTP/1.1 {status} X\r\nContent-Length: 3\r\n\r\nnew"));
        });
        VantorHttpClient http = game.Engine.Part<EngineNetwork>().HttpClient;

        // While the key is down nothing may be requested, however long it is held. The request
        // starts in the frames after the release.
        game.Do(new InputEvent(InputKind.KeyDown, Key: GameKey.C));
        game.Run(1.2);
        Assert.True(http.IsIdle);
        game.Do(new InputEvent(InputKind.KeyUp, Key: GameKey.C));
        game.Frames(2);
        // The answer comes over a real socket, so this waits in real time and updates the client
        // by hand. The two frames after it let the game deal with the result.
        Assert.True(SpinWait.SpinUntil(
            () =>
            {
                http.Update();
                return http.IsIdle;
            },
            TimeSpan.FromSeconds(30)));
        game.Frames(2);

        Assert.Equal(kept, File.ReadAllText(tool.FilePath));
        Assert.Equal(status != 200, game.Entries.Exists(static e => e.Message.StartsWith("DownloadDebugCodeBundle error code:")));
    }

    [Fact]
    public void ALongErrorFillsOnePageAndColoursNoOther()
    {
        panel.Logs.Clear();
        game.Engine.Log.Info("first");
        game.Engine.Log.Error(new string('x', 1600));
        game.Engine.Log.Info("<size=99>last");

        // Pages count from 0: "first", the error cut to MAX_LENGTH with its closing colour tag
        // inside that length, and the last line with its markup shown as plain text. Page -1 means
        // the last one, and 3, past the end, gives Page 0.
        Assert.Equal(3, panel.Logs.PageCount);
        Assert.Equal(LogInfo.MAX_LENGTH, panel.Logs.GetLogs(1).Text.Length);
        Assert.EndsWith("x</color>", panel.Logs.GetLogs(1).Text);
        Assert.EndsWith(TextMarkup.Plain("<size=99>last\n"), panel.Logs.GetLogs(-1).Text);
        Assert.Equal(0, panel.Logs.GetLogs(3).Page);

        panel.Switch(page: 0);
        Assert.Equal((true, panel.Logs.GetLogs(0).Text), (panel.logShowPanel.Active, panel.logText.Text));
        panel.Switch();
        Assert.False(panel.logShowPanel.Active);
    }

    [Fact]
    public void CollectedRecordsStayOneArray()
    {
        ClientActionGlobalPrinter printer = new(game.Engine);
        printer.Print(ClientActionGlobalPrinter.eMode.TRACKER, "records", "{ \"a\": 1 }");
        printer.Print(ClientActionGlobalPrinter.eMode.TRACKER, "records", "{ \"a\": 2 }");
        Assert.Equal([1, 2], JArray.Parse(File.ReadAllText(LogSaver.PathOf(game.Engine, "records"))).Select(static record => (int)record["a"]!));
    }

    [Fact]
    public void AnErrorTellsWhoLoggedIt()
    {
        game.Engine.Log.Error("wrong");
        Assert.Contains(nameof(AnErrorTellsWhoLoggedIt), panel.Logs.GetLogs(-1).Text);
    }

    [Fact]
    public void LinesOfManyThreadsReachTheFileWholeWhileOldPagesGo()
    {
        const int Lines = 2000;
        string words = new('w', 700);
        Parallel.For(0, Lines, _ => game.Engine.Log.Warning(words));

        // The name with ../ must still lead to a folder with exactly one file. The file is opened
        // with shared writing because the game may still be writing to it.
        string folder = Path.GetDirectoryName(LogSaver.PathOf(game.Engine, "../../any"))!;
        using StreamReader file = new(new FileStream(Assert.Single(Directory.GetFiles(folder)), FileMode.Open, FileAccess.Read, FileShare.ReadWrite));
        // Two lines mixed into each other would fail the prefix or the ending and lower the count.
        // The file keeps all 2000 while the panel stops at MostPages.
        Assert.Equal(Lines, file.ReadToEnd().Split('\n').Count(line => line.StartsWith("[Warning][") && line.EndsWith($"]{words}")));
        Assert.Equal(LogInfo.MostPages, panel.Logs.PageCount);
    }
}
