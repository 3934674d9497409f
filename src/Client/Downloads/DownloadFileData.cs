namespace ZOLT.OTA;

/// <summary>How far a file is on its way.</summary>
public enum DownloadState
{
    Error = 0,
    Ready = 1,
    DownloadStart = 2,
    Downloading = 3,
    UnzipStart = 4,
    BeforeOverride = 5,
    End = 6,
    Suspended = 7,
}

/// <summary>Hears on the main thread how a file fares.</summary>
public delegate void DownloadStateDelegate(DownloadStateData report);

/// <summary>One file to fetch.</summary>
/// <param name="url">Where it lies.</param>
/// <param name="downloadMark">What the caller calls it.</param>
/// <param name="targetPath">Where it goes, below the download folder.</param>
/// <param name="callback">Hears every report.</param>
public sealed class DownloadFileData(string url, string downloadMark, string targetPath, DownloadStateDelegate? callback) : LocalDataObject
{
    /// <summary>No other request of the process has it.</summary>
    public long DownloadID => GetDataID;

    public string url { get; } = Utility.FormatPath(url);

    public string downloadMark { get; } = downloadMark;

    public string targetPath { get; } = targetPath;

    /// <summary>CRC-32 of the whole file as eight small hexadecimal digits; empty when nobody knows it.</summary>
    public string targetCrc { get; init; } = "";

    /// <summary>Bytes of the whole file; 0 when nobody knows.</summary>
    public long targetSize { get; init; }

    /// <summary>The file travels packed and is unpacked before it counts as here.</summary>
    public bool isCompressed { get; init; }

    /// <summary>The file is an archive of bundles: what it holds goes where all bundles lie.</summary>
    public bool isZipPack => url.EndsWith("zip", StringComparison.Ordinal);

    /// <summary>How often it was asked for again.</summary>
    public int retryCount { get; internal set; }

    /// <summary>How often it has failed since an attempt last brought it on.</summary>
    internal int FailuresInARow { get; set; }

    /// <summary>Bytes that earlier attempts have left.</summary>
    internal long Here { get; set; }

    /// <summary>Real time before which it is not tried again.</summary>
    internal double NotBefore { get; set; }

    internal void Call(DownloadStateData report) => callback?.Invoke(report);
}

/// <summary>News of one file.</summary>
/// <param name="fileData">The file.</param>
/// <param name="state">What has happened.</param>
/// <param name="time">Seconds since this attempt began.</param>
/// <param name="downloadedSize">Bytes that this attempt has brought.</param>
/// <param name="percent">0 to 1, while it is on its way.</param>
/// <param name="errorMessage">Why it failed; else empty.</param>
public sealed record DownloadStateData(
    DownloadFileData fileData, DownloadState state, double time, long downloadedSize, float percent = 0, string errorMessage = "")
{
    public string downloadMark => fileData.downloadMark;
}
