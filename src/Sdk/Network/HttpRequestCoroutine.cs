using Vantor;

namespace Dorvane.ClientSDK.Network;

/// <summary>Lets a routine wait for a request.</summary>
public sealed class HttpRequestCoroutine : WaitCondition
{
    private bool isCompleted;

    internal HttpRequestCoroutine(HttpRequest request)
    {
        RawRequest = request;
        request.OnRequestCompleted = (_, code, message) => (isCompleted, ErrorCode, ErrorMessage) = (true, code, message);
    }

    public override bool KeepWaiting => !isCompleted;

    public HttpRequest RawRequest { get; }

    public HttpRequestErrorCode ErrorCode { get; private set; }

    public string? ErrorMessage { get; private set; }

    public string? ResponseText => RawRequest.ResponseText;

    public byte[]? ResponseRawBinary => RawRequest.ResponseBinary;
}

public static class HttpClientCoroutineExtension
{
    /// <summary>Starts a request that a routine waits for; the request's own callback is replaced.</summary>
    public static HttpRequestCoroutine StartRequestCoroutine(this VantorHttpClient httpClient, HttpRequest request)
    {
        HttpRequestCoroutine condition = new(request);
        httpClient.StartRequest(request);
        return condition;
    }
}
