/*
 * Runs the hot update in two waits, then reloads the bundle manifest, sets the language up again
 * and starts the quality manager. Both the online and the offline list of LoadGame use it. After a
 * failed patch these last steps still run, and only the report of the pass is left out.
 */
using Vantor;
using ZOLT.OTA;

namespace ZOLT;

/// <summary>Waits until the newest content is here.</summary>
internal sealed class PatchContentStep : IStartUpStep
{
    private static readonly (string Label, HotfixState Last)[] Waits =
        [("loading...waiting CodeHotfix", HotfixState.DownloadManifestBundle), ("loading...waiting Hotfixes", HotfixState.DownloadOtherBundle)];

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
        // LoadGame measures the loading time it reports from here, so patching is not part of it.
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
        // The provider and both callbacks are in place before StartPatch, so that its first events
        // already find them.
        client.CodeFixProvider = run.Engine.Part<CodePatchManager>();
        client.OnPatchContentDownloadPass = static (version, pass, bytes) =>
            Qeltra.PushCustomPlayerContentDownload(Qeltra.ContentDownloadStatus.Started, $"patch{pass}_{version}", 0, bytes);
        client.OnBundleDownloadComplete = static (bundle, pass, bytes, seconds) =>
            Qeltra.PushCustomPlayerContentDownload(Qeltra.ContentDownloadStatus.Completed, $"patch{pass}_file_{bundle}", seconds, bytes);
        update.StartPatch();
        foreach ((string label, HotfixState last) in Waits)
        {
            using IDisposable sample = run.Profiler.Measure(label);
            yield return update.WaitForComplete(last);
        }

        // Overwriting run.Failure loses nothing, as LoadGame starts a step only while it is null.
        run.Failure = update.State == HotfixState.Error ? StartUpFailure.Patch : null;
    }
}
