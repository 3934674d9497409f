using Vantor;

namespace ZOLT.OTA;

/// <summary>Brings the game up to the patch that the redirection names, while it starts.</summary>
/// <remarks>
/// A manifest counts only when its digest is the one that came with the patch's name, and a bundle only when it is the one
/// of the manifest. What is here and right is not fetched again, so a patched game also starts without a network. Content
/// changes only when all of a patch is here: one that fails leaves the game as it was.
/// </remarks>
public sealed partial class HotfixClient : IHotUpdate, IHotFix
{
    private const float ManifestShare = 0.1f;
    private const float PreparationShare = 0.1f;

    private readonly GameEngine engine;
    private readonly SpeedMeter speed = new();
    private string[] rootUrls = [];
    private int downloadPass;
    private Dictionary<string, HotfixInfo> bundleTable = [];
    private Dictionary<string, HotfixInfo> inForce = [];
    private Routine? patching;

    public HotfixClient(GameEngine engine)
    {
        this.engine = engine;
        engine.Part<AssetManager>().HotFix = this;
        engine.Phases.Add(FramePhase.TouchesSampled, Update);
    }

    public HotfixState State { get; set; }

    public string? GameBuildVersion { get; set; }

    public string? TargetPatchId { get; private set; }

    public string? TargetPatchSignature { get; private set; }

    public string? PatchVersion { get; private set; }

    /// <summary>The manifest of all bundles that came with the patch in force; null when none did.</summary>
    public AssetBundleManifest? PatchedAssetBundleManifest { get; private set; }

    /// <summary>What is going on, for developers.</summary>
    public string progressDebug { get; private set; } = "";

    private PatchFolder Folder => new(engine, GameBuildVersion ?? "");

    public void SetupPatchParameters(IEnumerable<string?> urls, string? targetPatchId, string? targetPatchSignature)
    {
        if (string.IsNullOrEmpty(GameBuildVersion))
        {
            throw new ArgumentException("GameBuildVersion is not setup");
        }

        if (targetPatchId is { Length: > 0 } && !(int.TryParse(targetPatchId, out int id) && id >= 1))
        {
            throw new ArgumentException($"TargetPatchId:[{targetPatchId}] is not valid");
        }

        TargetPatchId = targetPatchId;
        TargetPatchSignature = targetPatchSignature;
        downloadPass = 0;
        rootUrls = [.. urls.OfType<string>().Where(static url => url.Length > 0)
            .Select(url => PatchAddress.Fill(url, GameBuildVersion, targetPatchId, patchPlatform))];
    }

    /// <summary>Ends an attempt; the patch in force stays.</summary>
    public void ResetPatch()
    {
        patching?.Stop();
        manifestRequest?.Stop();
        requests.ForEach(static request => request.Transfer?.Stop());
        manifestRequest = null;
        requests = [];
        downloadPass = 0;
        downloadErrors = 0;
        State = HotfixState.Initialize;
        speed.Reset();
    }

    public void StartPatch()
    {
        ResetPatch();
        if (rootUrls.Length == 0 || string.IsNullOrEmpty(TargetPatchId))
        {
            // Without an answer it can't be told whether the patch in force was withdrawn: it holds until the program ends.
            State = HotfixState.Finish;
            LogHelper<HotfixClient>.Log(engine, "Skip Patch because of no patch");
            return;
        }

        Folder.RemoveOtherBuilds();
        patching = engine.Part<LastingRoutines>().Start(Patch());
    }

    public float GetCurrentSpeed() => speed.Speed;

    public float GetDownloadProgress() => State switch
    {
        HotfixState.Initialize => 0,
        HotfixState.RequestManifest => (manifestRequest?.Percent ?? 0) * ManifestShare,
        HotfixState.RequestManifestCompleted => ManifestShare,
        HotfixState.PrepareDownloadingDone => ManifestShare + PreparationShare,
        _ when State == HotfixState.Finish || totalDownloadBytes == 0 => 1,
        _ => float.Lerp(ManifestShare + PreparationShare, 1, Math.Min(1, DownloadedBytes / (float)totalDownloadBytes)),
    };

    public bool IsHotfixed(string bundleName) => inForce.ContainsKey(bundleName);

    /// <summary>A bundle of the latest manifest, also while the rest of it is still on its way.</summary>
    public AssetBundle? LoadHotfixBundle(string bundleName) => bundleTable.TryGetValue(bundleName, out HotfixInfo? bundle) ? Folder.Load(bundle) : null;

    AssetBundle? IHotFix.LoadHotfixBundle(string bundleName) => Folder.Load(inForce[bundleName]);

    AssetBundleManifest? IHotFix.GetPatchedAssetBundleManifest() => PatchedAssetBundleManifest;

    private IEnumerator<Wait?> Patch()
    {
        foreach (Wait? wait in FindManifest())
        {
            yield return wait;
        }

        if (patchManifest is not { PatchVersion: { } version, Hotfix: { } bundles })
        {
            Fail("Can't load patch manifest");
            yield break;
        }

        bundleTable = bundles.ToDictionary(static bundle => bundle.AssetBundle);
        HotfixInfo[] missing = [.. bundles.Where(bundle => !IsIntact(bundle))];
        totalDownloadBytes = missing.Sum(static bundle => bundle.Size);
        lastStageDownloadedBytes = 0;
        State = HotfixState.PrepareDownloadingDone;
        ContentDownloadApproved = OnPatchContentDownloadApprove is null || totalDownloadBytes == 0;
        foreach (Wait? wait in ContentDownloadApproved ? [] : OnPatchContentDownloadApprove!(version, totalDownloadBytes))
        {
            yield return wait;
        }

        if (!ContentDownloadApproved)
        {
            Fail("ContentDownload is not approved!");
            yield break;
        }

        Tell(nameof(OnPatchContentDownloadStart), () => OnPatchContentDownloadStart?.Invoke(version, totalDownloadBytes));
        do
        {
            Tell(nameof(OnPatchContentDownloadPass), () => OnPatchContentDownloadPass?.Invoke(version, downloadPass, totalDownloadBytes));
            foreach (Wait? wait in DownloadContent(missing))
            {
                yield return wait;
            }
        }
        while (downloadErrors > 0 && TakeNextPass("bundles"));

        Tell(nameof(OnPatchContentDownloadComplete), OnPatchContentDownloadComplete);
        if (downloadErrors == 0)
        {
            inForce = bundleTable;
            PatchVersion = version;
            PatchedAssetBundleManifest = downloadedManifest;
        }

        State = downloadErrors == 0 ? HotfixState.Finish : HotfixState.Error;
    }

    /// <returns>False when no address is left.</returns>
    private bool TakeNextPass(string what)
    {
        LogHelper<HotfixClient>.LogWarning(engine, $"Request {what} from CDN failed, try another pass");
        return ++downloadPass < rootUrls.Length;
    }

    private void Fail(string why)
    {
        LogError(why);
        State = HotfixState.Error;
    }

    private void LogError(string what) => LogHelper<HotfixClient>.LogError(engine, what);

    private void Update()
    {
        if (State is HotfixState.Initialize or >= HotfixState.Finish)
        {
            return;
        }

        // Looking through the disk and fetching a few small files say nothing about the network.
        if (manifestRequest is not null || State == HotfixState.DownloadOtherBundle)
        {
            speed.Look(engine.Time.RealNow, manifestRequest?.Received ?? DownloadedBytes);
        }

        string status = State switch
        {
            HotfixState.RequestManifest when manifestRequest is { } request => $"hotfix downloading Manifest {request.Received} / {request.Total}",
            HotfixState.RequestManifest => "hotfix start downloading Manifest",
            HotfixState.RequestManifestCompleted => "hotfix complete downloading Manifest",
            HotfixState.PrepareDownloadingDone => "hotfix complete prepare downloading bundles",
            _ => totalDownloadBytes == 0 ? "unable to calculate" : "hotfix download state : ",
        };
        progressDebug = $"{status}[{GetDownloadProgress():0.##%}]";
    }
}
