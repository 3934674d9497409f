using Dorvane.BaseGame;
using Vantor;
using ZOLT.OTA;
using static ZOLT.GameplayBusGameplayState_Flag;

namespace ZOLT;

/// <summary>The player's side of the background download: asks before a mobile network is used, and holds the start up until what they need is here.</summary>
public sealed class BackgroundDownloadControl
{
    private readonly AppFacade facade;
    private readonly BackgroundDownloadManager download;

    public BackgroundDownloadControl(GameEngine engine)
    {
        facade = engine.Part<AppFacade>();
        download = engine.Part<BackgroundDownloadManager>();
        download.FinishEvent += () => Tell(GameplayBusMVCCommand_Trigger.eTriggerType.FLAG, new GameplayBusTriggerFlagParam
        {
            Mode = GameplayBusTriggerFlagParam.eMode.ADD,
            Flag = eFlag.BACKGROUND_DOWNLOAD_FINISH,
        });
        download.CheckpointEvent += () =>
        {
            for (int i = 0; i < BackgroundDownloadManager.CheckpointNumber; i++)
            {
                Tell(GameplayBusMVCCommand_Trigger.eTriggerType.DOWNLOAD_STATE_UPDATE, new GameplayBusTriggerDownloadStateParam
                {
                    checkpoint = i,
                    pass = download.CheckpointPass(i),
                });
            }
        };
    }

    /// <summary>Bytes still to come.</summary>
    public long RemainSize => download.TotalDownloadSize - download.DownloadedSize;

    private PageManager? Pages => facade.GetManager<PageManager>(ManagerName.PageManager);

    public void StartDownload() => download.StartDownload();

    /// <summary>Asks the player about the mobile network, if it matters and they have not said what they want.</summary>
    public void Detect4GNetworkOnce()
    {
        if (download.IsFinished || download.Network == NetworkReachability.ReachableViaLocalAreaNetwork)
        {
            return;
        }

        // Whoever waits for the download is asked again, whatever they said before.
        if (download.BlockMode ? download.EnableCarrierDataNetworkDownloading != 1 : download.EnableCarrierDataNetworkDownloading == -1)
        {
            Pages?.PopUpPage(
                PopUpLayer.SYSTEM, PageEnum.BASIC_WIFI_WARNING, PageAnimationType.SHOW_WITHOUT_ANIM,
                new SimpleObject<double, bool>(RemainSize, download.BlockMode), single: true);
        }
    }

    /// <summary>Waits until the player has answered.</summary>
    public WaitCondition? WaitFor4GWarning() => Pages is { } pages ? new WaitFor4GWarning(pages) : null;

    /// <summary>Shows the download until the bundles are here that a player needs who has come so far.</summary>
    /// <param name="stage">The player's download stages, one bit each.</param>
    public IEnumerable<Wait?> BlockUntilDownloadCompleted(uint stage)
    {
        int checkpoint = Math.Min(BasicFunc.GetHighestBitPosition(stage), BackgroundDownloadManager.CheckpointNumber - 1);
        if (checkpoint < 0 || HasPassed())
        {
            yield break;
        }

        Pages?.PopUpPage(PopUpLayer.HINT, PageEnum.BASIC_DOWNLOAD_BLOCKER, PageAnimationType.SHOW_WITHOUT_ANIM, single: true);
        yield return Wait.Until(HasPassed);
        Pages?.RemovePopupPage(PageEnum.BASIC_DOWNLOAD_BLOCKER);
        Pages?.RemovePopupPage(PageEnum.BASIC_WIFI_WARNING);

        // Who needs the second group needs the first one, too.
        bool HasPassed() => Enumerable.Range(0, checkpoint + 1).All(download.CheckpointPass);
    }

    private void Tell(GameplayBusMVCCommand_Trigger.eTriggerType type, GameplayBusTriggerParamBase param) =>
        facade.SendMessageCommand(NotiConst.GAMEPLAY_BUS, new GameplayBusMVCCommand_Trigger(type, param));
}
