/*
 * Runs a small web server that passes each request on to the real server and brings back the body
 * of the answer. PassAsync waits for ServerStart, draws an accident and then forwards the request.
 * Late answers wait on a shared completion source until Release swaps in a new one and completes
 * the old. Requests run side by side, so the dice are locked and the held state is changed
 * atomically.
 */
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting.Server;
using Microsoft.AspNetCore.Hosting.Server.Features;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Logging;

namespace ZOLT.Server.Tests;

/// <summary>Stands between a client and the server and loses, delays or repeats what passes.</summary>
public sealed class UnreliableRoad : IAsyncDisposable
{
    private static readonly string[] OwnHeaders = ["s-sid", "s-chn", "s-sig", "s-ltoken2"];

    private readonly HttpClient server = new();
    private readonly Random dice;
    private readonly WebApplication app;
    private TaskCompletionSource held = new();
    private int holding;

    public UnreliableRoad(Func<string> serverUrl, int seed)
    {
        dice = new(seed);
        WebApplicationBuilder builder = WebApplication.CreateSlimBuilder();
        builder.Logging.ClearProviders();
        app = builder.Build();
        app.Urls.Add("http://127.0.0.1:0");
        app.Run(context => PassAsync(context, serverUrl));
        app.StartAsync().Wait();
        // The port is chosen by the system at the start, so the address can only be read
        // afterwards.
        Url = app.Services.GetRequiredService<IServer>().Features.Get<IServerAddressesFeature>()!.Addresses.Single();
    }

    public string Url { get; }

    /// <summary>Requests wait for it: the server may be starting.</summary>
    public Task ServerStart { get; set; } = Task.CompletedTask;

    /// <summary>How many answers of a hundred have an accident.</summary>
    public int AccidentsInHundred { get; set; }

    public int Accidents { get; private set; }

    /// <summary>Whether an answer waits for <see cref="Release"/>.</summary>
    public bool IsHolding => Volatile.Read(ref holding) > 0;

    /// <summary>Lets the delayed answers go on their way.</summary>
    public void Release() => Interlocked.Exchange(ref held, new()).SetResult();

    public async ValueTask DisposeAsync()
    {
        // Answers still held would keep their requests open while the web server shuts down, so
        // they are let go first.
        Release();
        await app.DisposeAsync();
        server.Dispose();
    }

    private async Task PassAsync(HttpContext context, Func<string> serverUrl)
    {
        await ServerStart;
        // Asked for at each request, and after the wait, because a restarted server may have
        // another port.
        string target = serverUrl() + context.Request.Path;
        using MemoryStream body = new();
        await context.Request.Body.CopyToAsync(body);
        int accident = NextAccident();
        try
        {
            if (accident == 1)
            {
                // This first answer is dropped; the client gets the answer to the repeat below.
                await SendAsync(context.Request, target, body.ToArray());
            }

            byte[] answer = await SendAsync(context.Request, target, body.ToArray());
            if (accident == 2)
            {
                // The source is read before the count goes up. In the other order, a test that saw
                // IsHolding could release the old source in between, and this answer would wait on
                // the new one until another Release.
                TaskCompletionSource release = Volatile.Read(ref held);
                Interlocked.Increment(ref holding);
                await release.Task;
                Interlocked.Decrement(ref holding);
            }

            if (accident == 3)
            {
                // The server has already handled the request, but the client sees only a broken
                // connection.
                context.Abort();
                return;
            }

            await context.Response.Body.WriteAsync(answer);
        }
        catch (HttpRequestException)
        {
            // A server that is down or breaks off looks to the client like a lost answer.
            context.Abort();
        }
    }

    /// <returns>1: the request comes twice; 2: the answer comes late; 3: the answer is lost; else 0.</returns>
    private int NextAccident()
    {
        // Random is not made for several threads at once, and the count of accidents needs the
        // same protection.
        lock (dice)
        {
            // The draw lies between 0 and 99: a setting of 0 gives no accidents, 100 gives one
            // every time, and 25 gives one for the draws 0 to 24.
            if (dice.Next(100) >= AccidentsInHundred)
            {
                return 0;
            }

            Accidents++;
            // The upper bound is exclusive, so this gives 1, 2 or 3 with equal chance.
            return dice.Next(1, 4);
        }
    }

    private async Task<byte[]> SendAsync(HttpRequest request, string target, byte[] body)
    {
        using HttpRequestMessage message = new(HttpMethod.Post, target) { Content = new ByteArrayContent(body) };
        foreach (string header in OwnHeaders)
        {
            if (request.Headers.TryGetValue(header, out var value))
            {
                message.Headers.TryAddWithoutValidation(header, value.ToString());
            }
        }

        using HttpResponseMessage answer = await server.SendAsync(message);
        return await answer.Content.ReadAsByteArrayAsync();
    }
}
