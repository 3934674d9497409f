/*
 * Plays a start that is held up by a download. Open puts a list with one bundle into memory,
 * pretends to be on a mobile network and points the downloads at the local machine, all before
 * StartDownload, so that the download begins under these conditions. Then it shows the loading
 * page and starts the routine that waits for the download.
 */
using Newtonsoft.Json;
using Vantor;
using ZOLT.OTA;

namespace ZOLT.Gallery;

public sealed class DownloadEntry : PageEntry
{
    public override string Name => "page-download";

    public override string Summary => "the start waits for a download, first for the player's leave to use a mobile network, then for a server";

    protected override void Open(PageManager pages)
    {
        GameEngine engine = pages.Engine;
        MemoryContent files = new()
        {
            [BackgroundDownloadHelper.DownloadListPath] =
                JsonConvert.SerializeObject(new BackgroundDownloadList([new AssetBundleDownloadInfo("trench.b", "00000000", 48_300_000, 0)])),
        };
        engine.Assets.AddSource(files);
        engine.Part<NetworkState>().Simulated = NetworkReachability.ReachableViaCarrierDataNetwork;
        engine.Part<BackgroundDownloadManager>().RootUrl = "http://127.0.0.1:9";
        engine.Part<BackgroundDownloadControl>().StartDownload();
        LoadingPageManager.Of(engine).ShowLoadingPage();
        pages.StartRoutine(engine.Part<BackgroundDownloadControl>().BlockUntilDownloadCompleted(1).GetEnumerator());
    }
}
