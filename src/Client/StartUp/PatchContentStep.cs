using Vantor;
using ZOLT.OTA;

namespace ZOLT;

/// <summary>Waits until the newest content is here.</summary>
internal sealed class PatchContentStep : IStartUpStep
{
    /// <summary>Bytes a second at which the player is told that it will take a while.</summary>
    private const float SlowSpeed = 5120;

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
        PageManager? pages = run.Facade.GetManager<PageManager>(ManagerName.PageManager);
        foreach ((string label, HotfixState end) in Waits)
        {
            using IDisposable sample = run.Profiler.Measure(label);
            while (update.State < end)
            {
                LoadingPageManager.Of(run.Engine).Page?.ShowProgress(
                    0.4f + (0.1f * update.GetDownloadProgress()), FormattableString.Invariant($"{update.GetDownloadProgress():0.##%}"));
                TellSlowness(pages, update.State > HotfixState.RequestManifestCompleted && update.GetCurrentSpeed() is >= 0 and <= SlowSpeed);
                yield return null;
            }
        }

        TellSlowness(pages, isSlow: false);
        run.Failure = update.State == HotfixState.Error ? StartUpFailure.Patch : null;
    }

    private static void TellSlowness(PageManager? pages, bool isSlow)
    {
        bool isTold = pages?.GetPopUpPageInfo(PageEnum.BASIC_NETWORK_SLOW) is not null;
        if (isSlow && !isTold)
        {
            pages?.PopUpPage(PopUpLayer.SYSTEM, PageEnum.BASIC_NETWORK_SLOW, PageAnimationType.SHOW_WITHOUT_ANIM);
        }
        else if (isTold && !isSlow)
        {
            pages?.RemovePopupPage(PageEnum.BASIC_NETWORK_SLOW);
        }
    }
}
