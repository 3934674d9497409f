using Vantor;
using ZOLT.OTA;

namespace ZOLT;

/// <summary>Waits until the newest content is here.</summary>
internal sealed class PatchContentStep : IStartUpStep
{
    private static readonly (string Label, HotfixState End)[] Waits =
        [("loading...waiting CodeHotfix", HotfixState.DownloadOtherBundle), ("loading...waiting Hotfixes", HotfixState.Finish)];

    public float Progress => 0.4f;

    public IEnumerable<Wait?> Run(StartUpRun run)
    {
        foreach (Wait? wait in Patch(run, run.Config.HotUpdate))
        {
            yield return wait;
        }

        using (run.Profiler.Measure("loading...Asset2BundlesManifestManager Reload"))
        {
            run.Engine.Part<Asset2BundlesManifestManager>().ReloadFile();
        }

        LumentaLocalization.InitLanguage();
        run.LoadingStartTime = run.Engine.Time.RealNow;
        if (run.Failure is null)
        {
            Qeltra.PushCustomPlayerCheckRedirectPass((float)(run.LoadingStartTime - run.Began));
        }

        run.Engine.Part<QualityManager>().Init(run.Engine.Platform.Device);
    }

    private static IEnumerable<Wait?> Patch(StartUpRun run, IHotUpdate update)
    {
        HotfixClient client = run.Engine.Part<HotfixClient>();
        client.CodeFixProvider = run.Engine.Part<CodePatchManager>();
        client.OnPatchContentDownloadPass = static (version, pass, bytes) =>
            Qeltra.PushCustomPlayerContentDownload(Qeltra.ContentDownloadStatus.Started, $"patch{pass}_{version}", 0, bytes);
        client.OnBundleDownloadComplete = static (bundle, pass, bytes, seconds) =>
            Qeltra.PushCustomPlayerContentDownload(Qeltra.ContentDownloadStatus.Completed, $"patch{pass}_file_{bundle}", seconds, bytes);
        update.StartPatch();
        foreach ((string label, HotfixState end) in Waits)
        {
            using IDisposable sample = run.Profiler.Measure(label);
            yield return Wait.Until(() => update.State >= end);
        }

        run.Failure = update.State == HotfixState.Error ? StartUpFailure.Patch : null;
    }
}
