using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace ZOLT.Client.Tests.Downloads;

/// <summary>A web server that hands out files and can be bad at it. It writes its answers itself, so that they can lie.</summary>
public sealed class UnreliableFiles : IDisposable
{
    private readonly TcpListener listener = new(IPAddress.Loopback, 0);
    private readonly ConcurrentQueue<Trouble> troubles = new();
    private readonly CancellationTokenSource end = new();

    public UnreliableFiles()
    {
        listener.Start();
        _ = AcceptAsync();
    }

    public enum Trouble
    {
        None,

        /// <summary>Half of the bytes, then the connection breaks.</summary>
        Cut,

        /// <summary>One wrong byte.</summary>
        Corrupt,

        /// <summary>Half of the bytes, and then silence.</summary>
        Silent,

        /// <summary>Announces half of the length and sends no more.</summary>
        ShortLength,

        /// <summary>Announces twice the length.</summary>
        LongLength,

        /// <summary>Sends the whole file whatever was asked for.</summary>
        WholeFile,

        /// <summary>Sends ever more.</summary>
        Endless,

        /// <summary>Refuses every part that is asked for.</summary>
        NoRange,

        ServerError,
    }

    public string Url => $"http://{listener.LocalEndpoint}";

    public ConcurrentDictionary<string, byte[]> Files { get; } = new();

    /// <summary>Path and first byte of each request.</summary>
    public ConcurrentQueue<(string Path, long From)> Requests { get; } = new();

    /// <summary>What goes wrong with the next requests, one each.</summary>
    public void Prepare(params Trouble[] next) => Array.ForEach(next, troubles.Enqueue);

    public void Dispose()
    {
        end.Cancel();
        listener.Dispose();
        end.Dispose();
    }

    private async Task AcceptAsync()
    {
        while (!end.IsCancellationRequested)
        {
            TcpClient client = await listener.AcceptTcpClientAsync(end.Token);
            _ = Task.Run(() => ServeAsync(client));
        }
    }

    private async Task ServeAsync(TcpClient client)
    {
        using (client)
        {
            NetworkStream stream = client.GetStream();
            using StreamReader reader = new(stream, Encoding.ASCII, leaveOpen: true);
            string path = (await reader.ReadLineAsync())!.Split(' ')[1];
            long from = 0;
            while (await reader.ReadLineAsync() is { Length: > 0 } header)
            {
                if (header.StartsWith("Range: bytes=", StringComparison.OrdinalIgnoreCase))
                {
                    from = long.Parse(header[13..].TrimEnd('-'));
                }
            }

            Requests.Enqueue((path, from));
            await AnswerAsync(stream, path, from, troubles.TryDequeue(out Trouble trouble) ? trouble : Trouble.None);
        }
    }

    private async Task AnswerAsync(NetworkStream stream, string path, long from, Trouble trouble)
    {
        if (trouble == Trouble.ServerError || !Files.TryGetValue(path, out byte[]? file))
        {
            await WriteAsync(stream, "500 Broken", 0);
            return;
        }

        if (from > 0 && (trouble == Trouble.NoRange || from >= file.Length))
        {
            await WriteAsync(stream, "416 No", 0);
            return;
        }

        from = trouble == Trouble.WholeFile ? 0 : from;
        byte[] body = file[(int)from..];
        if (trouble == Trouble.Corrupt)
        {
            body[body.Length / 2] ^= 1;
        }

        long announced = trouble switch
        {
            Trouble.ShortLength => body.Length / 2,
            Trouble.LongLength => body.Length * 2,
            Trouble.Endless => long.MaxValue / 2,
            _ => body.Length,
        };
        string status = from > 0 ? $"206 Part\r\nContent-Range: bytes {from}-{file.Length - 1}/{file.Length}" : "200 OK";
        await WriteAsync(stream, status, announced);
        bool sendsHalf = trouble is Trouble.Cut or Trouble.Silent or Trouble.ShortLength;
        await stream.WriteAsync(body.AsMemory(0, sendsHalf ? body.Length / 2 : body.Length));
        if (trouble == Trouble.Silent)
        {
            await Task.Delay(Timeout.Infinite, end.Token);
        }

        while (trouble == Trouble.Endless)
        {
            await stream.WriteAsync(body);
        }
    }

    private static ValueTask WriteAsync(NetworkStream stream, string status, long length) =>
        stream.WriteAsync(Encoding.ASCII.GetBytes($"HTTP/1.1 {status}\r\nContent-Length: {length}\r\nConnection: close\r\n\r\n"));
}
