using System.Globalization;
using System.Text;
using Vantor;

namespace ZOLT.OTA;

/// <summary>Brings the game up to the patch that the redirection names, while it starts.</summary>
/// <remarks>
/// A manifest counts only when its digest is the one that came with the patch's name, and a bundle only when it is the one
/// of the manifest. What is here and right is not fetched again, so a patched game also starts without a network.
/// </remarks>
public sealed class HotfixClient : IHotUpdate, IHotFix
{
    private const string Folder = "hf";
    private const int ConcurrentDownloads = 2;
    private const float ManifestShare = 0.1f;
    private const float PreparationShare = 0.1f;

    private readonly GameEngine engine;
    private readonly DownloadManager downloads;
    private readonly SpeedMeter speed = new();
    private Dictionary<string, HotfixInfo> inForce = [];
    private PatchRequest? request;
    private long wanted;
    private long received;

    public HotfixClient(GameEngine engine)
    {
        this.engine = engine;
        downloads = engine.Part<DownloadManager>();
        engine.Part<AssetManager>().HotFix = this;
        engine.Phases.Add(FramePhase.TouchesSampled, Update);
    }

    public HotfixState State { get; private set; }

    public string? PatchVersion { get; private set; }

    public AssetBundleManifest? GetPatchedAssetBundleManifest() => null;

    public float CurrentSpeed => speed.Speed;

    public float DownloadProgress => State switch
    {
        HotfixState.Initialize or HotfixState.RequestManifest => 0,
        HotfixState.RequestManifestCompleted => ManifestShare,
        HotfixState.Finish => 1,
        _ when wanted == 0 => 1,
        _ => Math.Min(1, ManifestShare + PreparationShare + (Interlocked.Read(ref received) / (float)wanted * (1 - ManifestShare - PreparationShare))),
    };

    private string Root => Path.Combine(engine.Platform.Directories.Persistent, Folder);

    public void StartPatch(string buildVersion, IReadOnlyList<string> rootAddresses, string? patchId, string? patchSignature)
    {
        // A patch that was withdrawn ends here.
        (inForce, PatchVersion, wanted, received) = ([], null, 0, 0);
        speed.Reset();
        if (rootAddresses.Count == 0 || string.IsNullOrEmpty(patchId))
        {
            (request, State) = (null, HotfixState.Finish);
            return;
        }

        State = HotfixState.RequestManifest;
        request = new PatchRequest(
            buildVersion, [.. rootAddresses.Select(root => PatchAddress.Fill(root, buildVersion, patchId))], patchId, patchSignature ?? "");
        _ = RunAsync(request);
    }

    public bool IsHotfixed(string bundleName) => inForce.ContainsKey(bundleName);

    public AssetBundle? LoadHotfixBundle(string bundleName)
    {
        HotfixInfo bundle = inForce[bundleName];
        string file = OwnFolder.PathOf(Path.Combine(Root, engine.Part<AppConfig>().BuildVersion), bundle.FileName);
        if (engine.Assets.OpenBundle(file, bundle.CRC) is { } opened)
        {
            return opened;
        }

        engine.Log.Error($"Load hotfix bundle [{bundleName}] from local cache error");
        File.Delete(file);
        return null;
    }

    private async Task RunAsync(PatchRequest patch)
    {
        using IDisposable errand = engine.Work.BeginErrand();
        try
        {
            string folder = OwnFolder.PathOf(Root, patch.BuildVersion);
            SaltedDigest digest = new(engine.Part<AppConfig>().Data.HotfixSalt);
            await Task.Run(() => RemoveOtherBuilds(folder));
            PatchManifest manifest = await FindManifestAsync(patch, folder, digest);
            if (request != patch)
            {
                return;
            }

            State = HotfixState.RequestManifestCompleted;
            HotfixInfo[] missing = await Task.Run(() => manifest.Hotfix!.Where(b => !IsHere(b, folder, digest)).ToArray());
            wanted = missing.Sum(static b => b.Size);
            State = HotfixState.PrepareDownloadingDone;
            Qeltra.PushCustomPlayerContentDownload(
                Qeltra.ContentDownloadStatus.Started, $"patch{patch.Pass}_{manifest.PatchVersion}", 0, wanted);
            HotfixInfo[] code = [.. missing.Where(static b => b.AssetBundle == CodePatchManager.BundleName)];
            HotfixInfo[] manifests = [.. missing.Except(code).Where(static b => string.IsNullOrEmpty(b.Hash))];
            await FetchAsync(HotfixState.DownloadCodeBundle, code, patch, folder, digest);
            await FetchAsync(HotfixState.DownloadManifestBundle, manifests, patch, folder, digest);
            await FetchAsync(HotfixState.DownloadOtherBundle, [.. missing.Except(code).Except(manifests)], patch, folder, digest);
            Array.ForEach(missing, bundle => TryOut(bundle, folder));
            if (request == patch)
            {
                (inForce, PatchVersion) = (manifest.Hotfix!.ToDictionary(static b => b.AssetBundle), manifest.PatchVersion);
                engine.Part<CodePatchManager>().ApplyFix(this);
                State = HotfixState.Finish;
            }
        }
        catch (Exception fault) when (request == patch)
        {
            engine.Log.Failure(fault, "The patch");
            State = HotfixState.Error;
        }
    }

    private async Task<PatchManifest> FindManifestAsync(PatchRequest patch, string folder, SaltedDigest digest)
    {
        if (!int.TryParse(patch.Id, CultureInfo.InvariantCulture, out int id) || id < 1)
        {
            throw new InvalidDataException($"TargetPatchId:[{patch.Id}] is not valid");
        }

        string saved = OwnFolder.PathOf(folder, $"PatchManifest.{id}.json");
        if (digest.OfFile(saved) == patch.Signature)
        {
            return PatchManifest.Parse(await File.ReadAllTextAsync(saved));
        }

        for (; patch.Pass < patch.Roots.Length; patch.Pass++)
        {
            // Whatever comes is looked at before it takes the place of anything.
            string answer = saved + ".new";
            File.Delete(answer);
            File.Delete(answer + FileTransfer.UnfinishedEnding);
            try
            {
                await downloads.FetchAsync(new DownloadFileData(
                    patch.Roots[patch.Pass] + PatchManifest.FileName, PatchManifest.FileName, Path.GetFileName(answer), null), folder);
                byte[] bytes = await File.ReadAllBytesAsync(answer);
                if (digest.Of(bytes) != patch.Signature)
                {
                    throw new InvalidDataException("The manifest is not the one of this patch.");
                }

                PatchManifest manifest = PatchManifest.Parse(Encoding.UTF8.GetString(bytes));
                File.Move(answer, saved, overwrite: true);
                return manifest;
            }
            catch (Exception fault) when (fault is not OperationCanceledException)
            {
                engine.Log.Warning($"Request manifest from CDN failed, try another pass: {fault.Message}");
            }
        }

        throw new InvalidDataException("Can't load patch manifest");
    }

    private async Task FetchAsync(HotfixState stage, HotfixInfo[] bundles, PatchRequest patch, string folder, SaltedDigest digest)
    {
        State = request == patch ? stage : State;
        await Parallel.ForEachAsync(
            bundles, new ParallelOptions { MaxDegreeOfParallelism = ConcurrentDownloads }, async (bundle, _) =>
                await FetchAsync(bundle, patch, folder, digest));
    }

    /// <summary>Tries every address, beginning with the one that had the manifest.</summary>
    /// <remarks>Not on the main thread.</remarks>
    private async Task FetchAsync(HotfixInfo bundle, PatchRequest patch, string folder, SaltedDigest digest)
    {
        Exception? last = null;
        for (int i = 0; i < patch.Roots.Length; i++)
        {
            int pass = (patch.Pass + i) % patch.Roots.Length;
            long start = engine.Platform.Clock.GetTimestamp();
            long before = Interlocked.Read(ref received);
            try
            {
                await downloads.FetchAsync(
                    new DownloadFileData(patch.Roots[pass] + bundle.AssetBundle, bundle.AssetBundle, bundle.FileName, null)
                    {
                        targetCrc = $"{bundle.CRC:x8}",
                        targetSize = bundle.Size,
                    },
                    folder,
                    bytes => Interlocked.Add(ref received, bytes)).ConfigureAwait(false);
                if (!IsHere(bundle, folder, digest))
                {
                    File.Delete(OwnFolder.PathOf(folder, bundle.FileName));
                    throw new InvalidDataException($"Failed to verify downloaded bundle:{bundle.AssetBundle}");
                }

                float seconds = (float)engine.Platform.Clock.GetElapsedTime(start).TotalSeconds;
                engine.Work.Post(() => Qeltra.PushCustomPlayerContentDownload(
                    Qeltra.ContentDownloadStatus.Completed, $"patch{pass}_file_{bundle.AssetBundle}", seconds, bundle.Size));
                return;
            }
            catch (Exception fault) when (fault is not OperationCanceledException)
            {
                last = fault;
                engine.Log.Warning($"Request bundles from CDN failed, try another pass: {fault.Message}");
            }
        }

        throw new IOException($"{bundle.AssetBundle} could not be had: {last!.Message}", last);
    }

    /// <summary>A file that is as the manifest says may still be no bundle; the game must not find that out while it is played.</summary>
    private void TryOut(HotfixInfo bundle, string folder)
    {
        string file = OwnFolder.PathOf(folder, bundle.FileName);
        if (engine.Assets.OpenBundle(file, bundle.CRC) is not { } opened)
        {
            File.Delete(file);
            throw new InvalidDataException($"VerifyHotfixBundle Failed:{bundle.AssetBundle} because can't load bundle");
        }

        opened.Close(unloadAssets: false);
    }

    private static bool IsHere(HotfixInfo bundle, string folder, SaltedDigest digest)
    {
        FileInfo file = new(OwnFolder.PathOf(folder, bundle.FileName));
        return file.Exists && file.Length == bundle.Size && digest.OfFile(file.FullName) == bundle.Sig;
    }

    private void RemoveOtherBuilds(string folder)
    {
        Directory.CreateDirectory(folder);
        foreach (string other in Directory.GetDirectories(Root).Where(other => other != folder))
        {
            Directory.Delete(other, recursive: true);
        }
    }

    private void Update()
    {
        if (State is > HotfixState.Initialize and < HotfixState.Finish)
        {
            speed.Look(engine.Time.RealNow, Interlocked.Read(ref received));
        }
    }

    private sealed record PatchRequest(string BuildVersion, string[] Roots, string Id, string Signature)
    {
        /// <summary>The address in use.</summary>
        public int Pass { get; set; }
    }
}
