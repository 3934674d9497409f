using Vantor;

namespace ZOLT;

/// <summary>Brings to life the managers that a login needs.</summary>
internal sealed class AddManagersStep : IStartUpStep
{
    public float Progress => 0.5f;

    public IEnumerable<Wait?> Run(StartUpRun run)
    {
        using IDisposable sample = run.Profiler.Measure("loading...DownloadAssets");
        StartUpManagers.Add(run.Facade, StartUpManagers.BeforeLogin);
        yield break;
    }
}
