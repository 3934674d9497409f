using ZOLT.OTA;

namespace ZOLT;

/// <summary>Keeps the player company while the game loads what it cannot go on without.</summary>
public sealed class DownloadBlockerView : PopupUIPanel
{
    private BackgroundDownloadManager Download => Engine.Part<BackgroundDownloadManager>();

    protected override void OnStart()
    {
        base.OnStart();
        Download.BlockMode = true;
        Engine.Part<BackgroundDownloadControl>().Detect4GNetworkOnce();
    }

    protected override void OnDestroyed()
    {
        Download.BlockMode = false;
        base.OnDestroyed();
    }
}
