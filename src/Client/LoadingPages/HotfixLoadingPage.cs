using Vantor;

namespace ZOLT;

/// <summary>Shows, while the game starts, how far the update of its content has come, and says so when the line is slow.</summary>
public sealed class HotfixLoadingPage : Script
{
    /// <summary>Bytes a second.</summary>
    private const float SlowSpeed = 5120;

    /// <summary>The part of the whole start that the update fills.</summary>
    private const float Begin = 0.4f, Share = 0.1f;

    private bool isRead;

    public SceneObject m_HotfixDownloadSlow { get; set; } = null!;

    public Button m_OkButton { get; set; } = null!;

    protected override void OnCreated() => m_OkButton.Clicked += () => isRead = true;

    protected override void OnUpdate()
    {
        IHotUpdate update = Engine.Part<AppConfig>().HotUpdate;
        bool isDownloading = update.State is >= HotfixState.PrepareDownloadingDone and <= HotfixState.DownloadOtherBundle;
        if (isDownloading)
        {
            float done = update.GetDownloadProgress();
            LoadingPageManager.Of(Engine).Page?.ShowProgress(Begin + (Share * done), $"{done:0.##%}");
        }

        bool isSlow = (isDownloading || update.State == HotfixState.RequestManifest) && update.GetCurrentSpeed() is >= 0 and <= SlowSpeed;

        // Whoever has read the notice is told again only when the line has been better in between.
        isRead &= isSlow;
        m_HotfixDownloadSlow.Active = isSlow && !isRead;
    }
}
