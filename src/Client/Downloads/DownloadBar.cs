/*
 * Polls the download manager on each update and turns its byte counts into a bar, a figure in
 * megabytes and a status line; no progress is kept here between updates.
 */
using Vantor;
using ZOLT.OTA;

namespace ZOLT;

/// <summary>Shows how much of the download is here that the player waits for.</summary>
public sealed class DownloadBar : Base
{
    private const int Megabyte = 1 << 20;

    public WaterBar? m_Bar { get; set; }

    public ITextWidget m_Progress { get; set; } = null!;

    /// <summary>Tells why nothing moves.</summary>
    public ITextWidget Trouble { get; set; } = null!;

    protected override void OnUpdate()
    {
        BackgroundDownloadManager download = Engine.Part<BackgroundDownloadManager>();
        bool isForFirstGroup = Engine.Part<BackgroundDownloadControl>().IsFirstGroupEnough;
        // Bytes of the second group are left out when the first is enough: 300 MB with 100 of them
        // in the second group gives 200.
        double total = (download.TotalDownloadSize - (isForFirstGroup ? download.TotalDownloadCP2Size : 0)) / (double)Megabyte;
        // DownloadedSize covers both groups, so it is capped lest it pass a total that leaves the
        // second out.
        double here = Math.Min(download.DownloadedSize / Megabyte, total);
        string unit = LumentaLocalization.TryGet("GENERAL_MB");
        // With nothing to load the bar is full, which also avoids dividing by zero.
        m_Bar?.Show(total > 0 ? (float)(here / total) : 1);
        m_Progress.SetRawText($"{here:0.00}{unit}/{total:0.00}{unit}");
        // Repeated failures are told before a missing network.
        Trouble.SetRawText(download.Trouble.Length > 0 ? LumentaLocalization.TryGet("DOWNLOAD_TROUBLE")
            : download.Network == NetworkReachability.NotReachable ? LumentaLocalization.TryGet("DOWNLOAD_NO_NETWORK")
            : LumentaLocalization.TryGet("DOWNLOAD_TEXT"));
    }
}
