using Vantor;

namespace ZOLT.OTA;

/// <summary>Downloads the bundles that come after the game itself, while the player plays.</summary>
/// <remarks>
/// The first group of bundles comes before the second, and within a group the largest first. A group has passed when all of
/// its bundles can be opened. Over a mobile network nothing is loaded unless the player has agreed.
/// </remarks>
public sealed class BackgroundDownloadManager
{
    /// <summary>Bundles come in so many groups that somebody may wait for.</summary>
    public const int CheckpointNumber = 2;

    private const string ConsentKey = "EnableCarrierDataNetworkDownloading";
    private const int SpeedWindow = 20;
    private const double LeastPatience = 10;

    /// <summary>A file that failed so often in a row is worth telling the player.</summary>
    private const int TroubleAfter = 3;

    private readonly GameEngine engine;
    private readonly DownloadManager downloads;
    private readonly BackgroundDownloadHelper bundles;
    private readonly HashSet<string>[] waiting = [[], []];
    private readonly HashSet<string> all = [];
    private readonly Dictionary<string, DownloadStateData> progress = [];
    private readonly Queue<long> speeds = [];
    private long lastBytes;
    private double nextLook;

    public BackgroundDownloadManager(GameEngine engine)
    {
        this.engine = engine;
        downloads = engine.Part<DownloadManager>();
        bundles = engine.Part<BackgroundDownloadHelper>();
        engine.Phases.Add(FramePhase.TouchesSampled, Update);
    }

    /// <summary>A group may have changed.</summary>
    public event Action? CheckpointEvent;

    /// <summary>There is nothing more to load.</summary>
    public event Action? FinishEvent;

    /// <summary>Root of the bundles' addresses.</summary>
    public string RootUrl { get; set; } = "";

    /// <summary>Allows the mobile network until the program ends.</summary>
    public bool ForceCarrierDataNetworkDownloading { get; set; }

    /// <summary>The player waits for the download.</summary>
    public bool BlockMode
    {
        get;
        set
        {
            field = value;
            downloads.DownloadingMode = value ? DownloadManager.Mode.Foreground : DownloadManager.Mode.Background;
        }
    }

    /// <summary>Whether the player lets the game load over a mobile network: −1 not asked yet, 0 no, 1 yes.</summary>
    public int EnableCarrierDataNetworkDownloading
    {
        get => engine.Preferences.Has(ConsentKey) ? engine.Preferences.GetInt(ConsentKey) : -1;
        set => engine.Preferences.SetInt(ConsentKey, Math.Clamp(value, 0, 1));
    }

    public bool IsFinished { get; private set; }

    /// <summary>Bytes of all bundles that this run loads.</summary>
    public long TotalDownloadSize { get; private set; }

    /// <summary>Bytes of those that belong to the second group.</summary>
    public long TotalDownloadCP2Size { get; private set; }

    /// <summary>Bytes of these bundles that are here.</summary>
    public long DownloadedSize => TotalDownloadSize - (all.Count > 0 ? downloads.MissingBytes : 0);

    /// <summary>Why nothing moves, when files fail again and again; else empty.</summary>
    public string Trouble { get; private set; } = "";

    public NetworkReachability Network => engine.Part<NetworkState>().Find(RootUrl);

    /// <param name="serverURLFormat">"{platform}" and "{game_version}" are filled in.</param>
    public void SetupBackgroundDownloadingURL(string serverURLFormat, string gameVersion) =>
        RootUrl = PatchAddress.Fill(serverURLFormat, gameVersion).TrimEnd('/');

    public bool CheckpointPass(int checkpoint) => waiting[checkpoint].Count == 0;

    /// <summary>Begins to load what this build lacks; a run that goes on is left alone.</summary>
    public void StartDownload()
    {
        if (all.Count > 0)
        {
            return;
        }

        if (bundles.IsSwitchedOff)
        {
            engine.Log.Warning("Block download cheat enabled");
            SkipDownload();
            return;
        }

        if (!Uri.TryCreate(RootUrl, UriKind.Absolute, out _))
        {
            engine.Log.Warning("There is no address to download from");
            SkipDownload();
            return;
        }

        bundles.CleanObsoleteBundles();
        AssetBundleDownloadInfo[] needed = [.. bundles.List.Where(bundles.NeedUpdateOrHasBreakpoint)];
        IsFinished = false;
        (TotalDownloadSize, TotalDownloadCP2Size) =
            (needed.Sum(static b => b.Size), needed.Where(static b => b.Checkpoint == 1).Sum(static b => b.Size));
        progress.Clear();
        foreach (AssetBundleDownloadInfo bundle in needed.OrderBy(static b => b.Checkpoint).ThenByDescending(static b => b.Size))
        {
            all.Add(bundle.BundleName);
            if (bundle.Checkpoint is >= 0 and < CheckpointNumber)
            {
                waiting[bundle.Checkpoint].Add(bundle.BundleName);
            }

            downloads.CreateDownloadRequest(new DownloadFileData(
                $"{RootUrl}/{bundle.BundleName}",
                bundle.BundleName,
                $"{BackgroundDownloadHelper.DownloadBundleRelativePath}/{bundle.BundleName}",
                OnBundleDownloadStateUpdate)
            {
                targetCrc = bundle.Crc ?? "",
                targetSize = bundle.Size,
                isCompressed = (engine.Part<AppConfig>().Data.LzmaCompressionOption & 2) != 0,
            });
        }

        Look();
        if (all.Count == 0)
        {
            SkipDownload();
        }
        else
        {
            CheckpointEvent?.Invoke();
        }
    }

    /// <summary>Says that nothing will be loaded; nobody waits any more.</summary>
    public void SkipDownload()
    {
        IsFinished = true;
        FinishEvent?.Invoke();
        CheckpointEvent?.Invoke();
    }

    /// <summary>One line for each file that is on its way, for developers.</summary>
    public string DownloadingProgress() => string.Concat(progress.Values.Where(static p => p.state != DownloadState.End).Select(static p =>
        FormattableString.Invariant(
            $"{p.downloadMark} v:{(p.time > 0 ? p.downloadedSize / 1e6 / p.time : 0):0.00} t:{p.time:0.00} %:{p.percent:0.00} r:{p.fileData.retryCount:00}\n")));

    private void OnBundleDownloadStateUpdate(DownloadStateData report)
    {
        progress[report.downloadMark] = report;
        switch (report.state)
        {
            case DownloadState.Downloading:
                RestartWhenSlow(report);
                break;
            case DownloadState.Error:
                engine.Log.Warning($"{report.downloadMark} is tried again: {report.errorMessage}");
                Trouble = report.fileData.retryCount + 1 >= TroubleAfter ? report.errorMessage : Trouble;
                downloads.RetryDownloadRequest(report.fileData);
                break;
            case DownloadState.End:
                Finish(report.downloadMark);
                break;
        }
    }

    private void Finish(string bundle)
    {
        Trouble = "";
        bundles.SetBundleComplete(bundle, true);
        all.Remove(bundle);
        Array.ForEach(waiting, group => group.Remove(bundle));
        CheckpointEvent?.Invoke();
        if (all.Count == 0)
        {
            IsFinished = true;
            FinishEvent?.Invoke();
        }
    }

    /// <summary>Each second: may anything be loaded, and how fast does it come.</summary>
    private void Update()
    {
        if (all.Count > 0 && engine.Time.RealNow >= nextLook)
        {
            nextLook = engine.Time.RealNow + 1;
            Look();
            speeds.Enqueue(downloads.DownloadedBytes - lastBytes);
            lastBytes = downloads.DownloadedBytes;
            if (speeds.Count > SpeedWindow)
            {
                speeds.Dequeue();
            }
        }
    }

    private void Look()
    {
        bool mayLoad = Network switch
        {
            NetworkReachability.ReachableViaLocalAreaNetwork => true,
            NetworkReachability.ReachableViaCarrierDataNetwork =>
                ForceCarrierDataNetworkDownloading || EnableCarrierDataNetworkDownloading == 1,
            _ => false,
        };
        if (downloads.IsSuspended == mayLoad)
        {
            downloads.IsSuspended = !mayLoad;
        }
    }

    /// <summary>A connection that is much slower than the others, and takes longer than the file should, is begun anew.</summary>
    private void RestartWhenSlow(DownloadStateData report)
    {
        double usual = speeds.Count == 0 ? 0 : speeds.Average() / downloads.MaxDownloadingThreadNumber;
        if (usual > 0 && report.downloadedSize / report.time < usual
            && report.time > Math.Max(LeastPatience, report.fileData.targetSize / usual))
        {
            downloads.Restart(report.fileData);
        }
    }
}
