namespace Dorvane.ClientSDK.Network;

/// <summary>Which rules a request follows.</summary>
public enum HttpEngine
{
    /// <summary>For any host: starts at once.</summary>
    V1 = 0,

    /// <summary>For the game's own servers: waits its turn, and needs a pinned certificate authority.</summary>
    V2 = 1,
}

/// <summary>Hears once how a request ended.</summary>
public delegate void HttpRequestCompleted(HttpRequest sender, HttpRequestErrorCode errorCode, string? errorMessage);

/// <summary>When a transfer counts as slow, and who hears of it.</summary>
/// <param name="WarnContinueSeconds">So many slow seconds in a row raise the one warning.</param>
/// <param name="WarnSpeed">Bytes a second.</param>
/// <param name="SlowSpeedCallBack">Called on the main thread with the seconds.</param>
public sealed record SlowSpeedDetectorParams(int WarnContinueSeconds, float WarnSpeed, Action<int> SlowSpeedCallBack);

/// <summary>A request and, once it has completed, its answer. It serves one start.</summary>
public sealed class HttpRequest(string url, HttpRequest.MethodType method)
{
    private readonly OrderedDictionary<string, string?> fields = [];

    public enum MethodType
    {
        GET = 0,
        POST = 1,
    }

    /// <summary>What to keep of the answer.</summary>
    [Flags]
    public enum ResponseModeType
    {
        None = 0,
        Text = 1,
        Binary = 2,
        File = 4,
    }

    public HttpEngine HttpEngine { get; set; }

    /// <summary>The server holds its answer back until there is news, so the client counts as idle meanwhile.</summary>
    public bool IsLongPoll { get; init; }

    /// <summary>Sends only under a pinned certificate authority, whatever the engine: for whatever carries credentials.</summary>
    public bool NeedsPinnedAuthority { get; set; }

    public MethodType Method { get; } = method;

    public string RootUrl { get; } = url;

    public ResponseModeType ResponseMode { get; set; }

    /// <summary>Where the answer goes in file mode; an older file stays until the new one is whole.</summary>
    public string? PersistenceFilePath { get; set; }

    /// <summary>The body; a GET has none.</summary>
    public string PostData
    {
        get;
        set => field = Method == MethodType.POST ? value : "";
    }

    = "";

    /// <summary>What the body is.</summary>
    public string ContentType { get; set; } = "application/json";

    /// <summary>Calls back on a worker thread instead of the main thread.</summary>
    public bool V2MultiThread { get; set; }

    /// <summary>Seconds until the request is given up; 0 for no limit.</summary>
    public int Timeout { get; set; }

    /// <summary>A second limit in seconds, for callers that set no <see cref="Timeout"/>.</summary>
    public int NetworkMonitorAbortTimeOut { get; set; }

    /// <summary>Warns while the transfer crawls.</summary>
    public SlowSpeedDetectorParams? SlowSpeedDetectorConfig { get; set; }

    /// <summary>Asks for a compressed answer. Only text is unpacked; bytes stay as they came.</summary>
    public bool AcceptGzipEncoding { get; set; }

    public Dictionary<string, string>? CustomHttpHeaders { get; set; }

    public HttpRequestCompleted? OnRequestCompleted { get; set; }

    /// <summary>0 when no answer came.</summary>
    public long HttpStatusCode { get; internal set; }

    public Dictionary<string, string> ResponseHttpHeaders { get; internal set; } = [];

    public string? ResponseText { get; internal set; }

    public byte[]? ResponseBinary { get; internal set; }

    public bool IsCompleted { get; internal set; }

    public long DownloadBytes { get; internal set; }

    /// <summary>Announced length of the answer, −1 while unknown.</summary>
    public long TotalBytes { get; internal set; } = -1;

    /// <summary>The address with its query, every part of it escaped.</summary>
    public string Url => Method == MethodType.POST ? RootUrl : RootUrl + GetFieldString();

    /// <summary>Adds a part of the query; a second value of a key replaces the first.</summary>
    public void AddField(string key, string? value) => fields[key] = value;

    public float GetDownloadProgress() =>
        IsCompleted ? 1 : TotalBytes < 1 ? 0 : (float)DownloadBytes / TotalBytes;

    private string GetFieldString() =>
        fields.Count == 0 ? "" : "?" + string.Join('&', fields.Select(field => field.Value is null
            ? Uri.EscapeDataString(field.Key)
            : $"{Uri.EscapeDataString(field.Key)}={Uri.EscapeDataString(field.Value)}"));
}
