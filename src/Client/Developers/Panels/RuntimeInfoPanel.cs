using System.Diagnostics;
using Dorvane.BaseGame.Core.Utils;
using Vantor;
using ZOLT.OTA;

namespace ZOLT;

/// <summary>Tells how the game runs: frames, memory, downloads, delays, and which textures have come since a snapshot.</summary>
public sealed class RuntimeInfoPanel : Base
{
    private const float UpdateInterval = 0.5f;
    private const int BytesPerPixel = 4;

    private HashSet<Texture> texs = [];
    private int frames;
    private float timepass;

    /// <summary>What is measured again and again.</summary>
    public Label Measures { get; set; } = null!;

    /// <summary>Server time and delays at the moment when the panel was shown.</summary>
    public Label NetWorkInfo { get; set; } = null!;

    public Label textureMemText { get; set; } = null!;

    public PressWidget detail { get; set; } = null!;

    public PressWidget compare { get; set; } = null!;

    public static string FormatMemorySize(long bytes) => $"{bytes / 1024f / 1024f:F1}M";

    protected override void OnCreated()
    {
        detail.Clicked += TakeSnapshot;
        compare.Clicked += CompareWithSnapshot;
    }

    protected override void OnEnabled()
    {
        string time = TimeUtil.ConvertSecondsToDateTime(TimeUtil.ServerTime).ToString("yyyy/MM/dd HH:mm:ss");
        NetWorkInfo.Text = TextMarkup.Plain(facade.GetManager<RemoteManager>(ManagerName.Remote)?.RemoteService.ActionWorker.Statistics is { } delays
            ? $"""
                {time}
                Network Delay(secs)
                [Average]{delays.AverageDelay:f1}
                [Last]{delays.LastDelay:f1}
                [Max]{delays.MaxDelay:f1}
                [Min]{delays.MinDelay:f1}
                """
            : time);
    }

    protected override void OnUpdate()
    {
        frames++;
        if ((timepass += Engine.Time.RealFrameTime) > UpdateInterval)
        {
            Measures.Text = TextMarkup.Plain(Measure());
            (frames, timepass) = (0, 0);
        }
    }

    private string Measure()
    {
        using Process process = Process.GetCurrentProcess();
        AppConfig config = Engine.Part<AppConfig>();
        BackgroundDownloadManager downloads = Engine.Part<BackgroundDownloadManager>();
        HotfixClient patches = Engine.Part<HotfixClient>();
        return $"""
            {frames / timepass:F2} fps
            process {FormatMemorySize(process.WorkingSet64)}/{FormatMemorySize(process.PeakWorkingSet64)}
            heap {FormatMemorySize(GC.GetTotalMemory(false))}/{FormatMemorySize(GC.GetGCMemoryInfo().TotalCommittedBytes)}
            {config.BuildVersion} / Patch Version {config.PatchVersion}
            timezone : {TimeZoneHelper.GetTz()}
            Qeltra Profile : {Engine.Part<TelemetryClient>().ProfileID}
            patches {patches.State} {patches.progressDebug}
            {downloads.ProgressLog}
            {downloads.DownloadingProgress()}
            """;
    }

    /// <summary>What nobody holds any more goes first.</summary>
    private static HashSet<Texture> FindTextures()
    {
        GC.Collect();
        return [.. Texture.All];
    }

    private void TakeSnapshot()
    {
        texs.Clear();
        texs = FindTextures();
        Engine.Log.Error($"{texs.Count}");
        textureMemText.Text = $"{FormatMemorySize(texs.Sum(static t => (long)t.Width * t.Height * BytesPerPixel))} count={texs.Count}";
        Engine.Log.Info($"texture count = {texs.Count}");
    }

    private void CompareWithSnapshot()
    {
        List<Texture> added = [.. FindTextures().Where(texture => !texs.Remove(texture))];
        Engine.Log.Info($"diff texture count = {added.Count}");
        added.ForEach(texture => Engine.Log.Error($"{texture.Name} {texture.Width}x{texture.Height}"));
    }
}
