using Dorvane.ClientSDK.Network;
using Newtonsoft.Json;

namespace Dorvane.ClientSDK;

/// <summary>Tells the makers in batches which assets players use, each asset once. A batch that gets lost stays lost.</summary>
public sealed class QuilletReportClient(VantorHttpClient httpClient)
{
    private const int ReportTimeOut = 60;

    private readonly Lock gate = new();
    private readonly HashSet<string> assetSet = [];
    private readonly List<AssetUsage> batchAssetUsage = [];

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

    /// <remarks>A batch that can't even be started stays for the next time.</remarks>
    public void SendBatch()
    {
        lock (gate)
        {
            if (batchAssetUsage.Count > 0 && !string.IsNullOrEmpty(RootUrl))
            {
                int buildId = int.TryParse(GameBuildId, out int number) ? number : 0;
                httpClient.StartRequest(new HttpRequest(RootUrl + "/quillet/usage/batch_push/v1", HttpRequest.MethodType.POST)
                {
                    HttpEngine = HttpEngine.V2,
                    PostData = JsonConvert.SerializeObject(new BatchAssetUsage(DevicePlatform, GameMainVersion, buildId, batchAssetUsage)),
                    Timeout = ReportTimeOut,
                    NetworkMonitorAbortTimeOut = 2 * ReportTimeOut,
                });
            }

            batchAssetUsage.Clear();
        }
    }

    private sealed record AssetUsage(string assetPath, int playerLevel, bool preinstall);

    private sealed record BatchAssetUsage(string? platform, string? gameVersion, int buildId, List<AssetUsage> usages);
}
