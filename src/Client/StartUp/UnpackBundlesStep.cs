using Vantor;
using ZOLT.OTA;

namespace ZOLT;

/// <summary>Unpacks what came with the game, at the first start of a version.</summary>
internal sealed class UnpackBundlesStep : IStartUpStep
{
    public float Progress => 0.02f;

    public IEnumerable<Wait?> Run(StartUpRun run)
    {
        Task work = run.Engine.Part<UnZipPreinstallAsset>().PreparePreinsallAssetsAsync();
        if (!work.IsCompleted)
        {
            yield return Wait.Until(() => work.IsCompleted);
        }

        if (work.Exception?.InnerException is { } fault)
        {
            run.Engine.Log.Failure(fault, "The game's bundles");
            run.Failure = StartUpFailure.Unpacking;
        }
    }
}
