using Vantor;

namespace ZOLT.OTA;

/// <summary>Fetches files into the player's download folder, a few at a time, in the order in which they were asked for.</summary>
/// <remarks>
/// A file that fails is tried again only when whoever wants it says so. Files on their way can be held, as on a mobile
/// network, and go on from where they stood.
/// </remarks>
public sealed class DownloadManager : IDisposable
{
    /// <summary>Seconds before a file that has failed is tried again.</summary>
    private const double ShortestPause = 0.5;

    /// <summary>Seconds before a file that keeps failing is tried again.</summary>
    private const double LongestPause = 60;

    private const double ReportEvery = 2;

    private readonly GameEngine engine;
    private readonly HttpMessageInvoker http = new(new SocketsHttpHandler
    {
        UseCookies = false,
        UseProxy = false,
        ConnectTimeout = TimeSpan.FromSeconds(15),
        MaxConnectionsPerServer = 16,
    });

    private readonly List<DownloadFileData> pending = [];
    private readonly List<FileTransfer> running = [];
    private readonly Dictionary<FileTransfer, float> reported = [];
    private long downloadedBytes;
    private double nextReport;

    public DownloadManager(GameEngine engine)
    {
        this.engine = engine;
        ContentPath = Path.Combine(engine.Platform.Directories.Persistent, "download");
        engine.Phases.Add(FramePhase.TouchesSampled, Update);
    }

    public enum Mode
    {
        /// <summary>While the player plays.</summary>
        Background = 0,

        /// <summary>While the player waits.</summary>
        Foreground = 1,
    }

    public string ContentPath { get; }

    /// <summary>Everything that has arrived in this run of the program.</summary>
    public long DownloadedBytes => Interlocked.Read(ref downloadedBytes);

    /// <summary>What all files that are asked for still lack.</summary>
    public long MissingBytes =>
        pending.Sum(static file => Math.Max(0, file.targetSize - file.Here))
        + running.Sum(static transfer => Math.Max(0, transfer.File.targetSize - transfer.Here));

    /// <summary>How long a server may be silent.</summary>
    public TimeSpan Silence { get; set; } = TimeSpan.FromSeconds(30);

    /// <summary>While set, nothing is fetched. Files on their way stop and keep what they have.</summary>
    public bool IsSuspended { get; private set; }

    /// <summary>How many files are fetched at a time. Fewer stop none that is on its way.</summary>
    public Mode DownloadingMode { get; private set; }

    /// <summary>Whether no file waits or is on its way.</summary>
    public bool IsIdle => pending.Count + running.Count == 0;

    public int GetMaxDownloadingThreadNumber() => DownloadingMode == Mode.Background ? 2 : engine.Part<QualityManager>().QualityLevel switch
    {
        DeviceLevel.Low => 5,
        DeviceLevel.Mid => 8,
        _ => 10,
    };

    /// <summary>Puts a file at the end of the queue.</summary>
    /// <returns>Its id.</returns>
    public long CreateDownloadRequest(DownloadFileData file)
    {
        MeasureLeftover(file);
        pending.Add(file);
        return file.DownloadID;
    }

    /// <summary>Changes the mode; free places are filled with the next frame.</summary>
    public void StartDownload(Mode mode) => DownloadingMode = mode;

    public void SuspendDownload()
    {
        IsSuspended = true;
        running.ForEach(static transfer => transfer.Stop());
    }

    /// <returns>False while files are still stopping; ask again then.</returns>
    public bool ResumeDownload()
    {
        IsSuspended &= running.Count > 0;
        return !IsSuspended;
    }

    /// <summary>Tries a file again before all others: one that was too slow at once, one that failed after a pause.</summary>
    public void RetryDownloadRequest(DownloadFileData file)
    {
        file.retryCount++;
        if (!pending.Contains(file))
        {
            pending.Insert(0, file);
        }
    }

    /// <summary>Fetches a file into any folder, at once and once. The task fails when it does not come; what has arrived is kept.</summary>
    internal (FileTransfer Transfer, Task Work) Fetch(DownloadFileData file, string folder)
    {
        FileTransfer transfer = new(file, folder, engine.Platform.Clock, Silence);
        IDisposable errand = engine.Work.BeginErrand();
        Task work = Task.Run(() => transfer.RunAsync(http, static _ => { }));
        work.ContinueWith(_ => errand.Dispose(), TaskScheduler.Default);
        return (transfer, work);
    }

    /// <summary>Breaks a slow connection off; the file goes on over a new one.</summary>
    public void SetRestartID(long downloadID) => running.Find(transfer => transfer.File.DownloadID == downloadID)?.Stop();

    public void Dispose()
    {
        running.ForEach(static transfer => transfer.Stop());
        http.Dispose();
    }

    private void Update()
    {
        Fill();
        if (running.Count == 0 || engine.Time.RealNow < nextReport)
        {
            return;
        }

        nextReport = engine.Time.RealNow + ReportEvery;
        foreach (FileTransfer transfer in running.ToArray())
        {
            if (transfer.Percent > reported[transfer])
            {
                reported[transfer] = transfer.Percent;
                Report(transfer, DownloadState.Downloading, transfer.Percent);
            }
        }
    }

    private void Fill()
    {
        while (!IsSuspended && running.Count < GetMaxDownloadingThreadNumber()
            && pending.FindIndex(file => file.NotBefore <= engine.Time.RealNow) is >= 0 and var next)
        {
            DownloadFileData file = pending[next];
            pending.RemoveAt(next);
            FileTransfer transfer = new(file, ContentPath, engine.Platform.Clock, Silence);
            running.Add(transfer);
            reported.Add(transfer, 0);
            _ = RunAsync(transfer);
        }
    }

    private async Task RunAsync(FileTransfer transfer)
    {
        Report(transfer, DownloadState.DownloadStart);
        Exception? fault = null;
        IDisposable errand = engine.Work.BeginErrand();
        try
        {
            await Task.Run(() => transfer.RunAsync(http, bytes => Interlocked.Add(ref downloadedBytes, bytes)));
        }
        catch (Exception thrown)
        {
            fault = thrown;
        }
        finally
        {
            errand.Dispose();
        }

        NoteEnd(transfer.File, hasFailed: fault is not (null or OperationCanceledException));
        running.Remove(transfer);
        reported.Remove(transfer);
        if (fault is OperationCanceledException && IsSuspended)
        {
            pending.Insert(0, transfer.File);
            Report(transfer, DownloadState.Suspended);
        }
        else
        {
            string? why = fault is OperationCanceledException ? transfer.Describe("downloding slow") : fault?.Message;
            Report(transfer, fault is null ? DownloadState.End : DownloadState.Error, message: why ?? "");
        }
    }

    /// <summary>The pause doubles with each failure, unless the attempts bring the file on.</summary>
    private void NoteEnd(DownloadFileData file, bool hasFailed)
    {
        long before = file.Here;
        MeasureLeftover(file);
        file.FailuresInARow = file.Here > before ? 0 : file.FailuresInARow + (hasFailed ? 1 : 0);
        file.NotBefore = hasFailed ? engine.Time.RealNow + Math.Clamp(Math.Pow(2, file.FailuresInARow) / 4, ShortestPause, LongestPause) : 0;
    }

    private void MeasureLeftover(DownloadFileData file)
    {
        FileInfo leftover = new(Path.Combine(ContentPath, file.targetPath + FileTransfer.UnfinishedEnding));
        file.Here = leftover.Exists ? leftover.Length : 0;
    }

    private void Report(FileTransfer transfer, DownloadState state, float percent = 0, string message = "") => engine.Guard.Run(
        transfer.File,
        file => file.Call(new DownloadStateData(file, state, transfer.Seconds, transfer.Received, percent, message)));
}
