using System.Collections.Concurrent;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting.Server;
using Microsoft.AspNetCore.Hosting.Server.Features;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Logging;

namespace Dorvane.ClientSDK.Tests;

/// <summary>A request as the server saw it.</summary>
public sealed record ReceivedRequest(string Path, Dictionary<string, string> Headers, string Body);

/// <summary>An HTTP server on a free port of this machine that answers as a test tells it.</summary>
public sealed class TestServer : IDisposable
{
    private readonly WebApplication app;

    public TestServer()
    {
        WebApplicationBuilder builder = WebApplication.CreateSlimBuilder();
        builder.Logging.ClearProviders();
        app = builder.Build();
        app.Urls.Add("http://127.0.0.1:0");
        app.Run(HandleAsync);
        app.StartAsync().Wait();
        Url = app.Services.GetRequiredService<IServer>().Features.Get<IServerAddressesFeature>()!.Addresses.Single();
    }

    public string Url { get; }

    public ConcurrentQueue<ReceivedRequest> Requests { get; } = new();

    /// <summary>Gives the body of an answer, or null to cut the connection instead.</summary>
    public Func<ReceivedRequest, string?> Answer { get; set; } = _ => "{}";

    /// <summary>Changes the answer's status and headers or holds it back.</summary>
    public Func<HttpContext, Task> BeforeAnswer { get; set; } = _ => Task.CompletedTask;

    public void Dispose() => app.DisposeAsync().AsTask().Wait();

    private async Task HandleAsync(HttpContext context)
    {
        using StreamReader reader = new(context.Request.Body);
        ReceivedRequest request = new(
            context.Request.Path + context.Request.QueryString,
            context.Request.Headers.ToDictionary(header => header.Key, header => header.Value.ToString(), StringComparer.OrdinalIgnoreCase),
            await reader.ReadToEndAsync());
        Requests.Enqueue(request);
        string? answer = Answer(request);
        await BeforeAnswer(context);
        if (answer is null)
        {
            context.Abort();
            return;
        }

        await context.Response.WriteAsync(answer);
    }
}
