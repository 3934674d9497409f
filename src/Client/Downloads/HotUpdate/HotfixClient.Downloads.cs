using Vantor;

namespace ZOLT.OTA;

/// <content>Fetching a patch's bundles: code first, then the manifest of bundles, then all others.</content>
public sealed partial class HotfixClient
{
    private List<HotfixDownloadRequest> requests = [];
    private AssetBundleManifest? downloadedManifest;
    private long totalDownloadBytes;
    private long lastStageDownloadedBytes;
    private int downloadErrors;

    private long DownloadedBytes => lastStageDownloadedBytes + requests.Sum(static request => request.DownloadBytes);

    /// <summary>Whether the file of a bundle of the latest manifest passes some checks; the log says which it fails.</summary>
    public bool VerifyHotfixBundle(string hotfixBundleName, VerifyMethodFlag verifyMethodFlag)
    {
        VerifyMethodFlag checks = disableVerifyBundleLoad ? verifyMethodFlag & ~VerifyMethodFlag.VerifyBundleLoad : verifyMethodFlag;
        string? fault = bundleTable.TryGetValue(hotfixBundleName, out HotfixInfo? bundle) ? Folder.FindFault(bundle, checks) : "can't find it";
        if (fault is not null)
        {
            LogError($"VerifyHotfixBundle Failed:{hotfixBundleName} because {fault}");
        }

        return fault is null;
    }

    private bool IsIntact(HotfixInfo bundle) => File.Exists(Folder.PathOf(bundle.FileName))
        && VerifyHotfixBundle(bundle.AssetBundle, VerifyMethodFlag.VerifyFileSize | VerifyMethodFlag.VerifyMD5);

    /// <summary>One pass; it ends with the first stage that fails.</summary>
    private IEnumerable<Wait?> DownloadContent(HotfixInfo[] missing)
    {
        speed.Reset();
        lastStageDownloadedBytes = 0;
        (HotfixState Stage, Action Then)[] stages =
        [
            (HotfixState.DownloadCodeBundle, ApplyCode),
            (HotfixState.DownloadManifestBundle, ReadBundleManifest),
            (HotfixState.DownloadOtherBundle, () => Tell(nameof(OnHotfixCompleted), OnHotfixCompleted)),
        ];
        foreach ((HotfixState stage, Action then) in stages)
        {
            State = stage;
            foreach (Wait? wait in DoDownloadHotfixs(missing.Where(bundle => StageOf(bundle) == stage)))
            {
                yield return wait;
            }

            if (downloadErrors > 0)
            {
                yield break;
            }

            then();
        }
    }

    private HotfixState StageOf(HotfixInfo bundle) =>
        CodeFixProvider?.GetCodeFixFiles().Contains(bundle.AssetBundle) == true ? HotfixState.DownloadCodeBundle
        : string.IsNullOrEmpty(bundle.Hash) ? HotfixState.DownloadManifestBundle
        : HotfixState.DownloadOtherBundle;

    private void ApplyCode()
    {
        CodeFixProvider?.ApplyFix(this, hasFix: true);
        Tell(nameof(OnPostCodeHotfix), OnPostCodeHotfix);
    }

    /// <remarks>Also reads one that an earlier start has fetched.</remarks>
    private void ReadBundleManifest()
    {
        downloadedManifest = null;
        foreach (AssetBundle bundle in bundleTable.Values.Where(b => StageOf(b) == State).Select(Folder.Load).OfType<AssetBundle>())
        {
            downloadedManifest = AssetBundleManifest.Parse(bundle.Read(AssetBundleManifest.AssetName)) ?? downloadedManifest;
            bundle.Close(unloadAssets: false);
        }

        Tell(nameof(OnPostBundleManifest), OnPostBundleManifest);
    }

    /// <summary>Fetches a list, a few at a time. Once a bundle has failed at every address, no further one is begun.</summary>
    private IEnumerable<Wait?> DoDownloadHotfixs(IEnumerable<HotfixInfo> hotfixes)
    {
        (requests, downloadErrors) = ([.. hotfixes.Select(static bundle => new HotfixDownloadRequest(bundle))], 0);
        foreach (HotfixDownloadRequest request in requests.Where(request => IsIntact(request.Hotfix)))
        {
            request.IsFinished = true;
            Tell(nameof(OnBundleDownloadComplete), () => OnBundleDownloadComplete?.Invoke(request.Hotfix.AssetBundle, 0, 0, 0));
        }

        while (UpdateDownloadingRequests())
        {
            yield return null;
        }

        (lastStageDownloadedBytes, requests) = (DownloadedBytes, []);
    }

    /// <returns>Whether any is still on its way.</returns>
    private bool UpdateDownloadingRequests()
    {
        requests.FindAll(static request => request.Work is { IsCompleted: true }).ForEach(End);
        int free = downloadErrors > 0 ? 0 : Math.Max(1, concurrentDownloadThread) - requests.Count(static request => request.Work is not null);
        foreach (HotfixDownloadRequest request in requests.FindAll(static request => request is { IsFinished: false, Work: null }).Take(free))
        {
            HotfixInfo bundle = request.Hotfix;
            DownloadFileData file = new(rootUrls[PassOf(request)] + bundle.AssetBundle, bundle.AssetBundle, bundle.FileName, null) { targetSize = bundle.Size };
            Tell(nameof(OnBundleDownloadStart), () => OnBundleDownloadStart?.Invoke(bundle.AssetBundle, downloadPass));
            (request.Transfer, request.Work) = engine.Part<DownloadManager>().Fetch(file, Folder.Path);
        }

        return requests.Exists(static request => request.Work is not null);
    }

    private void End(HotfixDownloadRequest request)
    {
        string name = request.Hotfix.AssetBundle;
        bool isGood = request.Work!.IsCompletedSuccessfully && VerifyHotfixBundle(name, VerifyMethodFlag.VerifyAll);
        if (request.Work.Exception?.InnerException is { } fault)
        {
            LogHelper<HotfixClient>.LogWarning(engine, $"OnDownloadHotfixBundleComplete ret {fault.GetType().Name} - {fault.Message}");
        }
        else if (!isGood)
        {
            LogError($"Failed to verify downloaded bundle:{name}");
            Delete("downloaded bundle", Folder.PathOf(request.Hotfix.FileName));
        }

        Tell(nameof(OnBundleDownloadComplete), () =>
            OnBundleDownloadComplete?.Invoke(name, PassOf(request), request.DownloadBytes, (long)request.Transfer!.Seconds));
        request.Work = null;
        request.IsFinished = isGood || ++request.Failures == rootUrls.Length;
        downloadErrors += request.IsFinished && !isGood ? 1 : 0;
    }

    /// <summary>A bundle tries every address, beginning with that of the pass.</summary>
    private int PassOf(HotfixDownloadRequest request) => (downloadPass + request.Failures) % rootUrls.Length;

    private sealed class HotfixDownloadRequest(HotfixInfo hotfix)
    {
        public HotfixInfo Hotfix { get; } = hotfix;

        /// <summary>The latest attempt.</summary>
        public FileTransfer? Transfer { get; set; }

        /// <summary>Null while no attempt is under way.</summary>
        public Task? Work { get; set; }

        public int Failures { get; set; }

        public bool IsFinished { get; set; }

        /// <summary>What counts for the progress, with the part that an earlier start has left. It never falls.</summary>
        public long DownloadBytes => field = IsFinished ? Hotfix.Size : Math.Min(Hotfix.Size, Math.Max(field, Transfer?.Here ?? 0));
    }
}
