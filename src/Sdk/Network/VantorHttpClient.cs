using System.Net.Security;
using System.Threading.Channels;
using Dorvane.ClientSDK.ThreadUtils;

namespace Dorvane.ClientSDK.Network;

/// <summary>
/// Sends the client's HTTP requests. Work happens on the thread pool; time limits and callbacks follow
/// <see cref="Update"/>, which the main thread calls once a frame, so whoever drives the clock drives them too.
/// </summary>
public sealed class VantorHttpClient : IDisposable
{
    /// <summary>Transfers to the game's own servers that run at once.</summary>
    public const int ConcurrentTransfers = 2;

    private static readonly LogHelper Log = new("HttpClient");

    private readonly TimeProvider clock;
    private readonly VantorMainThreadExecutor executor = new();
    private readonly Channel<HttpRequest> waiting = Channel.CreateUnbounded<HttpRequest>();
    private readonly List<HttpTransfer> running = [];
    private readonly HttpMessageInvoker anyHost = new(new SocketsHttpHandler { UseCookies = false });
    private readonly HttpMessageInvoker ownServers;
    private volatile bool closed;
    private int open;
    private int longPolls;

    public VantorHttpClient(TimeProvider clock)
    {
        this.clock = clock;
        ownServers = new(new SocketsHttpHandler
        {
            UseCookies = false,
            AllowAutoRedirect = false, // the headers carry credentials
            SslOptions = new SslClientAuthenticationOptions
            {
                RemoteCertificateValidationCallback = (_, _, chain, errors) => Pins.Accepts(chain, errors),
            },
        });
        for (int i = 0; i < ConcurrentTransfers; i++)
        {
            _ = Task.Run(WorkAsync);
        }
    }

    public CertificatePins Pins { get; } = new();

    /// <summary>Called on the main thread for each request that succeeds, before its own callback.</summary>
    public Action? OnRequestSuccess { get; set; }

    /// <summary>Hears what a callback has thrown; without anybody, it goes into the log as text.</summary>
    public Action<Exception>? OnCallbackFailed { get; set; }

    /// <summary>Whether no request is on its way and no callback waits.</summary>
    public bool IsIdle => Volatile.Read(ref open) == 0;

    /// <summary>How many long polls have no answer yet. They don't keep the client from being idle.</summary>
    public int LongPolls => Volatile.Read(ref longPolls);

    /// <summary>Sends a request; its callback is called exactly once. Any thread may start one.</summary>
    /// <exception cref="NotSupportedException">The request's engine can't do what it asks for; nothing is sent.</exception>
    public void StartRequest(HttpRequest request)
    {
        if (!Enum.IsDefined(request.HttpEngine))
        {
            throw new NotSupportedException($"Un-supported http engine:{request.HttpEngine}");
        }

        if (request is { HttpEngine: HttpEngine.V1, ResponseMode: > HttpRequest.ResponseModeType.File })
        {
            throw new NotSupportedException("Current Http Client V1 Engine don't support file response mode with other mode at same time");
        }

        if (request.ResponseMode.HasFlag(HttpRequest.ResponseModeType.File) && request.AcceptGzipEncoding)
        {
            Log.Warn("Files are stored as they come: the request asks for no compression");
            request.AcceptGzipEncoding = false;
        }

        Interlocked.Increment(ref request.IsLongPoll ? ref longPolls : ref open);
        if (request.HttpEngine == HttpEngine.V1 && !closed)
        {
            _ = Task.Run(() => TransferAsync(request));
        }
        else if (!waiting.Writer.TryWrite(request))
        {
            Complete(request, HttpRequestErrorCode.SystemShutdown, "Http Error: Thread Pool is closing");
        }
    }

    /// <summary>Ends what has taken too long and runs callbacks; the main thread calls it once a frame.</summary>
    public void Update()
    {
        lock (running)
        {
            running.ForEach(transfer => CallGuarded(transfer.CheckTime));
        }

        executor.RunMainThread();
    }

    public void Dispose()
    {
        closed = true;
        waiting.Writer.TryComplete();
        lock (running)
        {
            running.ForEach(transfer => transfer.Abort());
        }

        anyHost.Dispose();
        ownServers.Dispose();
    }

    private async Task WorkAsync()
    {
        await foreach (HttpRequest request in waiting.Reader.ReadAllAsync().ConfigureAwait(false))
        {
            await TransferAsync(request).ConfigureAwait(false);
        }
    }

    private async Task TransferAsync(HttpRequest request)
    {
        if (closed)
        {
            Complete(request, HttpRequestErrorCode.SystemShutdown, "Http Error: Thread Pool is closing");
            return;
        }

        bool isPinned = request.NeedsPinnedAuthority || request.HttpEngine == HttpEngine.V2;
        HttpTransfer transfer = new(request, clock);
        lock (running)
        {
            running.Add(transfer);
        }

        (HttpRequestErrorCode Code, string? Message) result;
        try
        {
            result = await transfer.RunAsync(isPinned ? ownServers : anyHost).ConfigureAwait(false);
        }
        catch (Exception error)
        {
            result = (HttpRequestErrorCode.UnknownError, HttpTransfer.Failure(error));
        }
        finally
        {
            lock (running)
            {
                running.Remove(transfer);
            }
        }

        Complete(request, result.Code, result.Message);
    }

    /// <remarks>Sizes and codes only: bodies, headers and queries carry credentials.</remarks>
    private void Complete(HttpRequest request, HttpRequestErrorCode code, string? message)
    {
        string where = request.RootUrl.Split('?')[0];
        if (code == HttpRequestErrorCode.NoError)
        {
            Log.Debug($"{request.Method} {where}: {request.PostData.Length} characters sent, {request.DownloadBytes} bytes received");
        }
        else
        {
            Log.Warn($"{request.Method} {where}: {code}, {message}");
        }

        if (request.V2MultiThread)
        {
            Call();
        }
        else
        {
            executor.PushAction(Call);
        }

        Interlocked.Add(ref longPolls, request.IsLongPoll ? -1 : 0);

        void Call()
        {
            Interlocked.Add(ref open, request.IsLongPoll ? 0 : -1);
            if (code == HttpRequestErrorCode.NoError)
            {
                CallGuarded(() => OnRequestSuccess?.Invoke());
            }

            CallGuarded(() => request.OnRequestCompleted?.Invoke(request, code, message));
        }
    }

    private void CallGuarded(Action call)
    {
        try
        {
            call();
        }
        catch (Exception error)
        {
            (OnCallbackFailed ?? (static fault => Log.Error($"Failed to run action:{fault}")))(error);
        }
    }
}
