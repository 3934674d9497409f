/*
 * Lets the remote service post and get text without knowing the HTTP client, and gives tests or
 * other transports a seam. Post and Get meet in one Send, which builds the HttpRequest and wraps
 * the callback so that HTTP error codes arrive as client protocol codes. The client runs that
 * callback from its Update, so no answer is heard unless the main thread keeps calling it.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.ClientSDK.Network;

namespace Dorvane.ClientSDK;

/// <summary>Hears the answer to a request: status 0 and the body, or a client error code and the reason.</summary>
public delegate void RemoteActionHttpCallback(int status, string? error, string? data);

/// <summary>How the remote service reaches the server.</summary>
public interface IRemoteActionHttp
{
    /// <remarks>The callback comes exactly once, on the main thread.</remarks>
    void Post(string url, string body, RemoteServiceNetOptions options, RemoteActionHttpCallback callback);

    /// <inheritdoc cref="Post"/>
    void Get(string url, RemoteServiceNetOptions options, RemoteActionHttpCallback callback);
}

/// <summary>Options of one request.</summary>
public sealed class RemoteServiceNetOptions
{
    /// <summary>
    /// Also the lower bound for batches of actions: raising it lengthens their time limit too.
    /// </summary>
    public const int DefaultNetworkTimeout = 60;

    /// <summary>Seconds.</summary>
    public int Timeout { get; init; } = DefaultNetworkTimeout;

    public bool AcceptGzipEncoding { get; init; }

    public Dictionary<string, string> CustomHeaders { get; init; } = [];
}

/// <summary>Sends over the SDK's HTTP client, under the rules for the game's own servers.</summary>
public sealed class VantorRemoteActionHttp(VantorHttpClient httpClient) : IRemoteActionHttp
{
    public void Post(string url, string body, RemoteServiceNetOptions options, RemoteActionHttpCallback callback) =>
        Send(HttpRequest.MethodType.POST, url, body, options, callback);

    /// <summary>
    /// Passes an empty body rather than null, since the client reads the length of PostData when it
    /// logs a success.
    /// </summary>
    public void Get(string url, RemoteServiceNetOptions options, RemoteActionHttpCallback callback) =>
        Send(HttpRequest.MethodType.GET, url, "", options, callback);

    /// <summary>
    /// Success must map to 0, the value that ActionProtocol.Read takes as an answer. Codes without
    /// an arm become HTTPUnknownError, which is repeatable. HTTPReponseStatusError is the one
    /// failure here missing from the repeatable codes, so on the ordered channel a bad HTTP status
    /// ends the session.
    /// </summary>
    public static int TranslateErrorCode(HttpRequestErrorCode code) => code switch
    {
        HttpRequestErrorCode.NoError => 0,
        HttpRequestErrorCode.ConnectionFailed => (int)ClientActionProtocolExceptionCode.HTTPConnectionFailed,
        HttpRequestErrorCode.StatusError => (int)ClientActionProtocolExceptionCode.HTTPReponseStatusError,
        HttpRequestErrorCode.ReponseCorrupt => (int)ClientActionProtocolExceptionCode.HTTPReponseCorrupt,
        HttpRequestErrorCode.PrepareError => (int)ClientActionProtocolExceptionCode.HTTPPrepareError,
        HttpRequestErrorCode.SystemShutdown => (int)ClientActionProtocolExceptionCode.HTTPSystemShutdown,
        HttpRequestErrorCode.WriteFileError => (int)ClientActionProtocolExceptionCode.HTTPWriteFileError,
        HttpRequestErrorCode.RecvError => (int)ClientActionProtocolExceptionCode.HTTPRecvError,
        _ => (int)ClientActionProtocolExceptionCode.HTTPUnknownError,
    };

    /// <summary>
    /// Engine V2 sends the request through the handler that checks pins and follows no redirects.
    /// It also queues behind the client's two workers, so a third request waits until one of them
    /// is free. The callback gets the response text on failure as well, so look at the status
    /// first.
    /// </summary>
    private void Send(HttpRequest.MethodType method, string url, string body, RemoteServiceNetOptions options, RemoteActionHttpCallback callback) =>
        httpClient.StartRequest(new HttpRequest(url, method)
        {
            HttpEngine = HttpEngine.V2,
            PostData = body,
            ResponseMode = HttpRequest.ResponseModeType.Text,
            Timeout = options.Timeout,
            AcceptGzipEncoding = options.AcceptGzipEncoding,
            CustomHttpHeaders = options.CustomHeaders,
            OnRequestCompleted = (request, code, message) =>
                callback(TranslateErrorCode(code), message, request.ResponseText),
        });
}
