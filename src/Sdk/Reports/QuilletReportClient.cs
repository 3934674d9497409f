using System.Globalization;
using Dorvane.ClientSDK.Network;
using Newtonsoft.Json;

namespace Dorvane.ClientSDK;

/// <summary>Tells the makers in batches which assets players use, each asset once. A batch that gets lost stays lost.</summary>
public sealed class QuilletReportClient(VantorHttpClient httpClient)
{
    private const int ReportTimeOut = 60;

    private readonly Lock gate = new();
    private readonly HashSet<string> assetSet = [];
    private List<AssetUsage> batchAssetUsage = [];

    public bool EnableReport { get; set; }

    public string? RootUrl { get; set; }

    public string? DevicePlatform { get; set; }

    public string? GameMainVersion { get; set; }

    public string? GameBuildId { get; set; }

    /// <summary>Takes a use into the next batch. Any thread may call.</summary>
    public void Push(string assetPath, int playerLevel, bool preinstall)
    {
        lock (gate)
        {
            if (EnableReport && assetSet.Add(assetPath))
            {
                batchAssetUsage.Add(new AssetUsage(assetPath, playerLevel, preinstall));
            }
        }
    }

    public void SendBatch()
    {
        List<AssetUsage> usages;
        lock (gate)
        {
            (usages, batchAssetUsage) = (batchAssetUsage, []);
        }

        if (usages.Count == 0 || string.IsNullOrEmpty(RootUrl))
        {
            return;
        }

        int buildId = int.TryParse(GameBuildId, CultureInfo.InvariantCulture, out int number) ? number : 0;
        httpClient.StartRequest(new HttpRequest(RootUrl + "/quillet/usage/batch_push/v1", HttpRequest.MethodType.POST)
        {
            HttpEngine = HttpEngine.V2,
            PostData = JsonConvert.SerializeObject(new BatchAssetUsage(DevicePlatform, GameMainVersion, buildId, usages)),
            Timeout = ReportTimeOut,
            NetworkMonitorAbortTimeOut = 2 * ReportTimeOut,
        });
    }

    private sealed record AssetUsage(string assetPath, int playerLevel, bool preinstall);

    private sealed record BatchAssetUsage(string? platform, string? gameVersion, int buildId, List<AssetUsage> usages);
}
