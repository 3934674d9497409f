using Dorvane.ClientSDK;
using Vantor;
using ZOLT.OTA;

namespace ZOLT;

/// <summary>Waits until the newest content is here.</summary>
internal sealed class PatchContentStep : IStartUpStep
{
    public float Progress => 0.4f;

    public IEnumerable<Wait?> Run(StartUpRun run)
    {
        if (run.Config.HotUpdate is { } update)
        {
            foreach (Wait? wait in Patch(run, update))
            {
                yield return wait;
            }
        }

        run.Engine.Part<Asset2BundlesManifestManager>().ReloadFile();
        LumentaLocalization.InitLanguage();
        run.Engine.Part<QualityManager>().Init(run.Config.DeviceNames, GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20);
    }

    private static IEnumerable<Wait?> Patch(StartUpRun run, IHotUpdate update)
    {
        RedirectionResult.ExtraParameters? target = run.Redirection?.Extra;
        string?[] roots = [target?.PatchServerUrl, target?.FallbackPatchServerUrl];
        update.StartPatch(
            run.Config.BuildVersion, [.. roots.OfType<string>().Where(static r => r.Length > 0)], target?.TargetPatchId, target?.TargetPatchSignature);
        yield return Wait.Until(() => update.State >= HotfixState.Finish);
        run.Failure = update.State == HotfixState.Error ? StartUpFailure.Patch : null;
    }
}
