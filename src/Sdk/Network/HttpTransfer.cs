using System.IO.Compression;
using System.Net;
using System.Text;

namespace Dorvane.ClientSDK.Network;

/// <summary>One request on its way: sends it, reads the answer and knows when its time is up.</summary>
internal sealed class HttpTransfer(HttpRequest request, TimeProvider clock)
{
    private readonly CancellationTokenSource abort = new();
    private readonly long started = clock.GetTimestamp();
    private readonly SlowSpeedDetector? detector =
        request.SlowSpeedDetectorConfig is { WarnContinueSeconds: > 0, WarnSpeed: > 0 } config ? new SlowSpeedDetector(config, clock) : null;

    private UploadContent? upload;

    /// <summary>Gives the request up once its time has passed, and notices when it crawls.</summary>
    public void CheckTime()
    {
        detector?.Check((upload?.SentBytes ?? 0) + request.DownloadBytes);
        if (HasPassed(request.Timeout) || HasPassed(request.NetworkMonitorAbortTimeOut))
        {
            Abort();
        }

        bool HasPassed(int limit) => limit > 0 && clock.GetElapsedTime(started).TotalSeconds >= limit;
    }

    /// <remarks>What follows runs on the thread pool, never inside this call.</remarks>
    public void Abort() => _ = abort.CancelAsync();

    public static string Failure(Exception error) => $"Http Error: Failed to connect, exception:[{error.Message}]";

    /// <returns>How the request ended, with a message unless it succeeded.</returns>
    public async Task<(HttpRequestErrorCode Code, string? Message)> RunAsync(HttpMessageInvoker http)
    {
        (HttpRequestErrorCode code, string? message) = await ExchangeAsync(http).ConfigureAwait(false);

        // Callers of the simple engine know one code for all that keeps an answer from arriving.
        return (request.HttpEngine == HttpEngine.V1 && code > HttpRequestErrorCode.ReponseCorrupt ? HttpRequestErrorCode.ConnectionFailed : code, message);
    }

    private async Task<(HttpRequestErrorCode Code, string? Message)> ExchangeAsync(HttpMessageInvoker http)
    {
        HttpRequestMessage message;
        try
        {
            message = Prepare();
        }
        catch (Exception error) when (error is FormatException or InvalidOperationException)
        {
            return (HttpRequestErrorCode.PrepareError, Failure(error));
        }

        using (message)
        {
            try
            {
                using HttpResponseMessage response = await http.SendAsync(message, abort.Token).ConfigureAwait(false);
                return await ReceiveAsync(response).ConfigureAwait(false);
            }
            catch (HttpRequestException error) when (error.HttpRequestError is HttpRequestError.ConnectionError
                or HttpRequestError.NameResolutionError or HttpRequestError.SecureConnectionError)
            {
                return (HttpRequestErrorCode.ConnectionFailed, Failure(error));
            }
            catch (ResponseFileException error)
            {
                return (HttpRequestErrorCode.WriteFileError, Failure(error));
            }
            catch (Exception error) when (error is HttpRequestException or IOException or OperationCanceledException)
            {
                return (HttpRequestErrorCode.RecvError, Failure(error));
            }
        }
    }

    private HttpRequestMessage Prepare()
    {
        HttpRequestMessage message = new(new HttpMethod(request.Method.ToString()), new Uri(request.Url, UriKind.Absolute));
        if (request.Method == HttpRequest.MethodType.POST)
        {
            message.Content = upload = new UploadContent(request.PostData, request.ContentType);
        }

        if (request.AcceptGzipEncoding)
        {
            message.Headers.Add("Accept-Encoding", "gzip");
        }

        foreach ((string name, string value) in request.CustomHttpHeaders ?? [])
        {
            if (name.Length > 0 && (value.Length > 0 || request.HttpEngine == HttpEngine.V1))
            {
                message.Headers.Add(name, value);
            }
        }

        return message;
    }

    private async Task<(HttpRequestErrorCode Code, string? Message)> ReceiveAsync(HttpResponseMessage response)
    {
        request.HttpStatusCode = (long)response.StatusCode;
        request.TotalBytes = response.Content.Headers.ContentLength ?? -1;
        request.ResponseHttpHeaders = response.Headers.Concat(response.Content.Headers)
            .ToDictionary(header => header.Key, header => string.Join(", ", header.Value), StringComparer.OrdinalIgnoreCase);
        if (response.StatusCode != HttpStatusCode.OK)
        {
            string status = $"{response.StatusCode}({response.ReasonPhrase})";
            return (HttpRequestErrorCode.StatusError, $"Http Error: Status code is not 200(ok), code:[{status}]");
        }

        byte[] body = await ReadBodyAsync(response.Content).ConfigureAwait(false);
        if (request.ResponseMode.HasFlag(HttpRequest.ResponseModeType.Binary))
        {
            request.ResponseBinary = body;
        }

        if (request.ResponseMode.HasFlag(HttpRequest.ResponseModeType.Text))
        {
            try
            {
                request.ResponseText = ReadText(body);
            }
            catch (InvalidDataException error)
            {
                return (HttpRequestErrorCode.ReponseCorrupt, $"Http Error, failed to read response: {error.Message}");
            }
        }

        request.IsCompleted = true;
        return (HttpRequestErrorCode.NoError, null);
    }

    /// <returns>The bytes, unless the request keeps them in a file only.</returns>
    private async Task<byte[]> ReadBodyAsync(HttpContent content)
    {
        const HttpRequest.ResponseModeType InMemory = HttpRequest.ResponseModeType.Text | HttpRequest.ResponseModeType.Binary;
        using MemoryStream? memory = (request.ResponseMode & InMemory) != 0 ? new() : null;
        using ResponseFile? file =
            request.ResponseMode.HasFlag(HttpRequest.ResponseModeType.File) ? new(request.PersistenceFilePath) : null;

        using Stream body = await content.ReadAsStreamAsync(abort.Token).ConfigureAwait(false);
        byte[] chunk = new byte[16 * 1024];
        int read;
        while ((read = await body.ReadAsync(chunk, abort.Token).ConfigureAwait(false)) > 0)
        {
            memory?.Write(chunk, 0, read);
            file?.Write(chunk.AsSpan(0, read));
            request.DownloadBytes += read;
        }

        file?.Finish();
        return memory?.ToArray() ?? [];
    }

    private string ReadText(byte[] body)
    {
        if (request.ResponseHttpHeaders.GetValueOrDefault("Content-Encoding") != "gzip")
        {
            return Encoding.UTF8.GetString(body);
        }

        using GZipStream unpacked = new(new MemoryStream(body), CompressionMode.Decompress);
        using StreamReader reader = new(unpacked, Encoding.UTF8);
        return reader.ReadToEnd();
    }
}
