using Dorvane.ClientSDK.Tests;
using Vantor;

namespace ZOLT.Server.Tests;

/// <summary>A server in a folder of its own, and clients that reach it over real HTTP.</summary>
public sealed class RunningServer : IAsyncDisposable
{
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("server-");
    private readonly List<SdkClient> clients = [];
    private LocalServer? server;

    /// <summary>The time of the server; clients have clocks of their own, which count from the login on.</summary>
    public ManualClock Clock { get; } = new();

    private DriftWatch? Drift { get; init; }

    private bool IsDevelopment { get; init; }

    public LocalServer Server => server ?? throw new InvalidOperationException("The server is not running");

    private string Content { get; set; } = new ServerOptions { DataFolder = "" }.ContentFolder;

    /// <param name="drift">Compares clients and server.</param>
    /// <param name="isDevelopment">Whether cheats are allowed.</param>
    /// <param name="authored">A file that stands in place of the server's own.</param>
    public static async Task<RunningServer> StartAsync(DriftWatch? drift = null, bool isDevelopment = true, (string Name, string Text)? authored = null)
    {
        RunningServer running = new() { Drift = drift, IsDevelopment = isDevelopment };
        if (authored is var (name, text))
        {
            running.Content = CopyOf(running.Content, running.folder.CreateSubdirectory("content"));
            File.WriteAllText(Path.Combine(running.Content, name), text);
        }

        await running.RestartAsync();
        return running;
    }

    /// <summary>Starts the server on the data that it left.</summary>
    public async Task RestartAsync()
    {
        if (server is not null)
        {
            await server.DisposeAsync();
        }

        server = await LocalServer.StartAsync(new()
        {
            DataFolder = folder.FullName,
            ContentFolder = Content,
            Clock = Clock,
            IsDevelopment = IsDevelopment,
            DriftWatch = Drift,
            Keys = new("salt of the tests", "device key of the tests", "key of the tests"),
        });
    }

    /// <param name="url">Where the client turns to; the server itself when left out.</param>
    public SdkClient NewClient(string? url = null)
    {
        SdkClient client = new(url ?? Server.Url) { Md5Salt = Server.Keys.RequestSalt, DeviceIdKey = Server.Keys.DeviceIdKey };
        clients.Add(client);
        return client;
    }

    public async ValueTask DisposeAsync()
    {
        clients.ForEach(client => client.Dispose());
        if (server is not null)
        {
            await server.DisposeAsync();
        }

        folder.Delete(recursive: true);
    }

    private static string CopyOf(string source, DirectoryInfo target)
    {
        DirectoryInfo from = new(source);
        Array.ForEach(from.GetFiles(), file => file.CopyTo(Path.Combine(target.FullName, file.Name)));
        Array.ForEach(from.GetDirectories(), inner => CopyOf(inner.FullName, target.CreateSubdirectory(inner.Name)));
        return target.FullName;
    }
}
