using Vantor;
using ZOLT.Client;
using ZOLT.OTA;
using static ZOLT.Qeltra;

namespace ZOLT;

/// <summary>Asks whether the game may load over a network that the player may pay for.</summary>
public sealed class DownloadWarningView : PopupUIPanel
{
    private const double Megabyte = 1 << 20;

    private bool isBlocked;

    public ITextWidget m_DownloadSize { get; set; } = null!;

    public PressWidget m_Yes { get; set; } = null!;

    public PressWidget m_No { get; set; } = null!;

    private BackgroundDownloadManager Download => Engine.Part<BackgroundDownloadManager>();

    public override void SetArg(object? argObj)
    {
        if (argObj is SimpleObject<double, bool> { val0: var bytes, val1: var block })
        {
            isBlocked = block;
            m_DownloadSize.SetRawText(LumentaLocalization.TryGet(
                "WIFI_WARNING_TEXT", ("SIZE", $"{bytes / Megabyte:0.00} {LumentaLocalization.TryGet("GENERAL_MB")}")));
        }
    }

    protected override void OnStart()
    {
        base.OnStart();
        m_Yes.AddButtonClickEvent(() => Answer(DownloadPopChoice.Accept));
        m_No.AddButtonClickEvent(() => Answer(DownloadPopChoice.Decline));
    }

    private void Answer(DownloadPopChoice choice)
    {
        bool accepts = choice == DownloadPopChoice.Accept;
        if (!isBlocked)
        {
            Download.EnableCarrierDataNetworkDownloading = accepts ? 1 : 0;
        }
        else if (accepts)
        {
            // Only for now: who waits had no real choice.
            Download.ForceCarrierDataNetworkDownloading = true;
        }
        else
        {
            PageManager?.PopUpPage(PopUpLayer.SYSTEM, PageEnum.BASIC_WIFI_EXIT, PageAnimationType.SHOW_WITHOUT_ANIM, single: true);
        }

        PushCustomPlayerAssetsDownloadPopchoice(
            DataManager.ProfileId ?? "", DataManager.PlayerStatus?.Level ?? 0, DataManager.Arena?.Tier ?? 0,
            Engine.Part<NetworkState>().QeltraNetworkType, choice);
        CloseSelf();
    }
}
