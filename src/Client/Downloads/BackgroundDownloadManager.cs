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
        engine.Guard.Run(bundles, static kept => kept.CleanObsoleteBundles());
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
            downloads.StartDownload(value ? DownloadManager.Mode.Foreground : DownloadManager.Mode.Background);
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

    /// <summary>How many bundles of a group are still to come.</summary>
    public int CountWaiting(int checkpoint) => waiting[checkpoint].Count;

    /// <summary>Begins to load what this build lacks; a run that goes on is left alone.</summary>
    public void StartDownload()
    {
        if (all.Count > 0)
        {
            return;
        }

        if (bundles.IsSwitchedOff)
        {
            LogHelper<BackgroundDownloadManager>.LogWarning(engine, "Block download cheat enabled");
            SkipDownload();
            return;
        }

        if (bundles.GetDownloadList().Count > 0 && !Uri.TryCreate(RootUrl, UriKind.Absolute, out _))
        {
            LogHelper<BackgroundDownloadManager>.LogWarning(engine, "There is no address to download from");
            SkipDownload();
            return;
        }

        AssetBundleDownloadInfo[] needed = [.. bundles.GetDownloadList().Where(bundles.NeedUpdateOrHasBreakpoint)];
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
                isCompressed = AssetBundleHelper.IsDownloadCompressed(),
            });
        }

        if (all.Count == 0)
        {
            SkipDownload();
        }
        else
        {
            CheckNetworkForDownload();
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

    /// <summary>How far all files together have come, for developers.</summary>
    public string ProgressLog => $"downloads {DownloadedSize / 1e6:0.0}/{TotalDownloadSize / 1e6:0.0} MB {Trouble}";

    /// <summary>One line for each file that is on its way, for developers.</summary>
    public string DownloadingProgress() =>
        string.Concat(progress.Values.Where(static p => p.state != DownloadState.End).Select(static p => PrintDownloadingProgress(p) + "\n"));

    private static string PrintDownloadingProgress(DownloadStateData data)
    {
        string name = AssetBundleHelper.TrimAssetPath(data.fileData.targetPath);
        double speed = data.time > 0 ? data.downloadedSize / 1_000_000 / data.time : 0;
        return $"{name} v:{speed:0.00} t:{data.time:0.00} %:{data.percent:0.00} r:{data.fileData.retryCount:00}";
    }

    private void OnBundleDownloadStateUpdate(DownloadStateData report)
    {
        progress[report.downloadMark] = report;
        switch (report.state)
        {
            case DownloadState.Downloading:
                Trouble = "";
                TryRestartDownload(report);
                break;
            case DownloadState.Error:
                LogHelper<BackgroundDownloadManager>.LogWarning(engine, $"{report.downloadMark} is tried again: {report.errorMessage}");
                Trouble = report.fileData.FailuresInARow switch
                {
                    0 => "",
                    >= TroubleAfter => report.errorMessage,
                    _ => Trouble,
                };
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
        LogHelper<BackgroundDownloadManager>.Log(engine, $"DownloadOneBundle {bundle}");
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
            CheckNetworkForDownload();
            speeds.Enqueue(downloads.DownloadedBytes - lastBytes);
            lastBytes = downloads.DownloadedBytes;
            if (speeds.Count > SpeedWindow)
            {
                speeds.Dequeue();
            }
        }
    }

    private void CheckNetworkForDownload()
    {
        bool mayLoad = Network switch
        {
            NetworkReachability.ReachableViaLocalAreaNetwork => true,
            NetworkReachability.ReachableViaCarrierDataNetwork =>
                ForceCarrierDataNetworkDownloading || EnableCarrierDataNetworkDownloading == 1,
            _ => false,
        };
        if (mayLoad)
        {
            downloads.ResumeDownload();
        }
        else
        {
            downloads.SuspendDownload();
        }
    }

    /// <summary>A connection that is much slower than the others, and takes longer than the file should, is begun anew.</summary>
    private void TryRestartDownload(DownloadStateData report)
    {
        double usual = speeds.Count == 0 ? 0 : speeds.Average() / downloads.GetMaxDownloadingThreadNumber();
        if (usual > 0 && report.downloadedSize / report.time < usual
            && report.time > Math.Max(LeastPatience, report.fileData.targetSize / usual))
        {
            downloads.SetRestartID(report.fileData.DownloadID);
        }
    }
}
