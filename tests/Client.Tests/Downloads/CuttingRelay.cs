using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace ZOLT.Client.Tests.Downloads;

/// <summary>Stands between a game and its server, and breaks the connection once in the middle of a file.</summary>
internal sealed class CuttingRelay : IDisposable
{
    /// <summary>Bytes of the answer that get through, with its headers.</summary>
    private const int Passed = 800;

    private readonly TcpListener listener = new(IPAddress.Loopback, 0);
    private readonly Uri server;
    private readonly string file;

    public CuttingRelay(string serverUrl, string file)
    {
        (server, this.file) = (new Uri(serverUrl), file);
        listener.Start();
        _ = Task.Run(AcceptAsync);
    }

    public string Url => $"http://{listener.LocalEndpoint}";

    /// <summary>Each request for the file, with its headers.</summary>
    public ConcurrentQueue<string> Requests { get; } = new();

    public void Dispose() => listener.Dispose();

    private async Task AcceptAsync()
    {
        while (true)
        {
            _ = RelayAsync(await listener.AcceptTcpClientAsync());
        }
    }

    private async Task RelayAsync(TcpClient accepted)
    {
        using TcpClient game = accepted, behind = new(server.Host, server.Port);
        int allowed = int.MaxValue / 2;
        await Task.WhenAny(PassAsync(game, behind, Watch), PassAsync(behind, game, Limit));

        int Watch(byte[] bytes, int count)
        {
            if (Encoding.ASCII.GetString(bytes, 0, count) is var request && request.Contains($"{file} HTTP/", StringComparison.Ordinal))
            {
                allowed = Requests.IsEmpty ? Passed : allowed;
                Requests.Enqueue(request);
            }

            return count;
        }

        int Limit(byte[] bytes, int count) => Math.Min(count, count + (allowed -= count));
    }

    /// <param name="look">Says how many of the bytes may go on; fewer than all end the connection.</param>
    private static async Task PassAsync(TcpClient from, TcpClient to, Func<byte[], int, int> look)
    {
        byte[] buffer = new byte[65536];
        for (int read = 0, passed = 0; passed == read && (read = await from.GetStream().ReadAsync(buffer)) > 0;)
        {
            await to.GetStream().WriteAsync(buffer.AsMemory(0, passed = look(buffer, read)));
        }
    }
}
