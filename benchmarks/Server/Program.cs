using System.Diagnostics;
using ZOLT.Benchmarks;
using ZOLT.Server;
using ZOLT.Server.Tests;

// Many players at once against a server of its own process: 200 clients for 60 seconds, or as the arguments say. Each sends
// five actions, waits for the answer and sends the next five. Quiet cores are needed for a true number; the processor time
// that the server takes for an action hardly depends on them.
// With "clans 3000" so many people found a clan each, and the clans' pages are measured instead.
DirectoryInfo folder = Directory.CreateTempSubdirectory("benchmark-");
ServerKeys keys = new("salt", "device key", "signature key");
if (args is ["clans", .. var rest])
{
    await ClanCrowd.RunAsync(folder.FullName, keys, int.Parse(rest.ElementAtOrDefault(0) ?? "3000"));
    folder.Delete(recursive: true);
    return;
}

int clientCount = int.Parse(args.ElementAtOrDefault(0) ?? "200");
TimeSpan duration = TimeSpan.FromSeconds(int.Parse(args.ElementAtOrDefault(1) ?? "60"));
using (ServerProcess server = new(folder.FullName, keys))
{
    using HttpClient http = new(new SocketsHttpHandler { MaxConnectionsPerServer = clientCount }) { BaseAddress = new(server.Url) };
    LoadClient[] clients = [.. Enumerable.Range(0, clientCount).Select(number => new LoadClient(http, keys, $"device {number}"))];
    await Task.WhenAll(clients.Select(client => client.BeginAsync()));
    await RunAsync("warm-up", TimeSpan.FromSeconds(Math.Min(10, duration.TotalSeconds)));
    await RunAsync("measured", duration);

    async Task RunAsync(string name, TimeSpan time)
    {
        int before = clients.Sum(client => client.Actions);
        TimeSpan processor = server.ProcessorTime;
        long start = Stopwatch.GetTimestamp();
        using CancellationTokenSource end = new(time);
        await Task.WhenAll(clients.Select(client => client.PlayAsync(end.Token)));
        double seconds = Stopwatch.GetElapsedTime(start).TotalSeconds;
        int actions = clients.Sum(client => client.Actions) - before;
        double work = (server.ProcessorTime - processor).TotalMilliseconds;
        List<double> waits = [.. clients.SelectMany(client => client.TakeWaits()).Order()];
        Console.WriteLine(
            $"{name}: {actions / seconds:N0} actions a second, {work / actions:N3} ms of the server's processor time each; "
            + $"answers after {waits[waits.Count / 2]:N1} ms, 99 of 100 within {waits[waits.Count * 99 / 100]:N1} ms; "
            + $"{clients.Sum(client => client.Errors)} errors; server memory {server.Memory >> 20} MB; "
            + $"load of the machine {File.ReadAllText("/proc/loadavg").Split(' ')[0]}");
    }
}

folder.Delete(recursive: true);
