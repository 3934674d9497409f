using System.Collections.Concurrent;
using Dorvane.ClientSDK.Tests;
using Microsoft.Data.Sqlite;
using Vantor;

namespace ZOLT.Server.Tests;

/// <summary>A server in a folder of its own, and clients that reach it over real HTTP.</summary>
public sealed class RunningServer : IAsyncDisposable
{
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("server-");
    private readonly List<SdkClient> clients = [];
    private LocalServer? server;
    private ServerOptions? options;

    /// <summary>The time of the server; clients have clocks of their own, which count from the login on.</summary>
    public ManualClock Clock { get; } = new();

    private DriftWatch? Drift { get; init; }

    /// <summary>Whether it runs cheats, and asks nobody what his pages would offer. Players have a server that does not.</summary>
    public bool IsDevelopment
    {
        get;
        set
        {
            field = value;
            options?.IsDevelopment = value;
        }
    }

    /// <summary>What the server has logged as faults of its own program.</summary>
    public ConcurrentQueue<string> Faults { get; } = [];

    public LocalServer Server => server ?? throw new InvalidOperationException("The server is not running");

    private string Content { get; set; } = new ServerOptions { DataFolder = "" }.ContentFolder;

    /// <param name="drift">Compares clients and server.</param>
    /// <param name="isDevelopment">Whether cheats are allowed from the start on; <see cref="ClientQuestions.Cheat"/> needs no such server.</param>
    /// <param name="authored">A file that stands in place of the server's own.</param>
    public static async Task<RunningServer> StartAsync(DriftWatch? drift = null, bool isDevelopment = false, (string Name, string Text)? authored = null)
    {
        RunningServer running = new() { Drift = drift, IsDevelopment = isDevelopment };
        if (authored is var (name, text))
        {
            running.Author(name, _ => text);
        }

        await running.RestartAsync();
        return running;
    }

    /// <summary>Starts a server on the database that a file of statements makes.</summary>
    public static async Task<RunningServer> StartOnAsync(string statements)
    {
        RunningServer running = new();
        using (SqliteConnection database = new($"Data Source={Path.Combine(running.folder.FullName, ServerDatabase.FileName)};Pooling=False"))
        {
            database.Open();
            using SqliteCommand command = new($"BEGIN; {File.ReadAllText(Path.Combine(AppContext.BaseDirectory, statements))} COMMIT;", database);
            command.ExecuteNonQuery();
        }

        await running.RestartAsync();
        return running;
    }

    /// <summary>Changes a file of the server's content, or adds one; it counts from the next start.</summary>
    public void Author(string name, Func<string, string> change)
    {
        if (!Content.StartsWith(folder.FullName, StringComparison.Ordinal))
        {
            Content = CopyOf(Content, folder.CreateSubdirectory("content"));
        }

        string path = Path.Combine(Content, name);
        File.WriteAllText(path, change(File.Exists(path) ? File.ReadAllText(path) : ""));
    }

    /// <summary>Starts the server on the data that it left.</summary>
    public async Task RestartAsync()
    {
        if (server is not null)
        {
            await server.DisposeAsync();
        }

        server = await LocalServer.StartAsync(options = new()
        {
            DataFolder = folder.FullName,
            ContentFolder = Content,
            Clock = Clock,
            IsDevelopment = IsDevelopment,
            DriftWatch = Drift,
            Log = (_, message, fault) =>
            {
                if (fault is not null)
                {
                    Faults.Enqueue($"{message}: {fault}");
                }
            },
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
