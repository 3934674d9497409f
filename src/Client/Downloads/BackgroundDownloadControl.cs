using Vantor;
using ZOLT.OTA;
using static ZOLT.GameplayBusGameplayState_Flag;

namespace ZOLT;

/// <summary>The player's side of the background download: asks before a mobile network is used, and holds the start up until what they need is here.</summary>
public sealed class BackgroundDownloadControl
{
    private readonly GameEngine engine;
    private readonly AppFacade facade;
    private readonly BackgroundDownloadManager download;

    public BackgroundDownloadControl(GameEngine engine)
    {
        this.engine = engine;
        facade = engine.Part<AppFacade>();
        download = engine.Part<BackgroundDownloadManager>();
        download.FinishEvent += () => facade.SetBusFlag(eFlag.BACKGROUND_DOWNLOAD_FINISH, isOn: true);
        download.CheckpointEvent += () =>
        {
            for (int i = 0; i < BackgroundDownloadManager.CheckpointNumber; i++)
            {
                facade.TellBus(GameplayBusMVCCommand_Trigger.eTriggerType.DOWNLOAD_STATE_UPDATE, new GameplayBusTriggerDownloadStateParam
                {
                    checkpoint = i,
                    pass = download.CheckpointPass(i),
                });
                engine.Log.Debug($"Download chekpoint state : {download.CountWaiting(i)}");
            }
        };
    }

    private PageManager? Pages => facade.GetManager<PageManager>(ManagerName.PageManager);

    /// <summary>The start or the way to a scene waits, but not for the second group.</summary>
    public bool IsFirstGroupEnough { get; private set; }

    /// <summary>Whoever waits for the download is asked again, whatever they said before.</summary>
    private bool MustAsk => download.BlockMode ? download.EnableCarrierDataNetworkDownloading != 1 : download.EnableCarrierDataNetworkDownloading == -1;

    public void StartDownload() => download.StartDownload();

    /// <summary>Bytes still to come.</summary>
    public double GetRemainSize() => Math.Max(0, download.TotalDownloadSize - download.DownloadedSize);

    /// <summary>Asks the player about the mobile network, if it matters and they have not said what they want.</summary>
    public void Detect4GNetworkOnce()
    {
        if (download.IsFinished)
        {
            return;
        }

        download.ForceCarrierDataNetworkDownloading = false;
        if (download.Network != NetworkReachability.ReachableViaLocalAreaNetwork && MustAsk)
        {
            Ask(download.BlockMode);
        }
    }

    /// <summary>Asks a player who has never been asked, whatever the network.</summary>
    public void AskForConfirmation()
    {
        if (download.EnableCarrierDataNetworkDownloading == -1)
        {
            Ask(isBlocked: false);
        }
    }

    /// <summary>Watches the network until the download is over: asks when a mobile one begins, but never in a battle.</summary>
    public IEnumerable<Wait?> Detect4GNetwork()
    {
        while (!download.IsFinished)
        {
            bool isAsking = Pages?.GetPopUpPageInfo(PageEnum.BASIC_WIFI_WARNING) is not null;
            bool isInBattle = facade.GetManager<SceneSwitchManager>(ManagerName.SceneSwitch)?.GetCurrentScene() == SceneType.BATTLE;
            if (download.Network == NetworkReachability.ReachableViaLocalAreaNetwork && isAsking)
            {
                Pages?.RemovePopupPage(PageEnum.BASIC_WIFI_WARNING);
            }
            else if (download.Network == NetworkReachability.ReachableViaCarrierDataNetwork && !isAsking && MustAsk
                && (download.BlockMode ? !download.ForceCarrierDataNetworkDownloading : !isInBattle))
            {
                Ask(download.BlockMode);
            }

            yield return Wait.Seconds(1);
        }
    }

    /// <summary>Waits until the player has answered.</summary>
    public WaitCondition? WaitFor4GWarning() => Pages is { } pages ? new WaitFor4GWarning(pages) : null;

    /// <summary>Shows the download until the bundles are here that a player needs who has come so far.</summary>
    /// <param name="stage">The player's download stages, one bit each. Only the group of the highest is waited for.</param>
    public IEnumerable<Wait?> BlockUntilDownloadCompleted(uint stage)
    {
        int checkpoint = Math.Min(BasicFunc.GetHighestBitPosition(stage), BackgroundDownloadManager.CheckpointNumber - 1);
        return BlockUntil(() => download.CheckpointPass(checkpoint), isFirstGroupEnough: checkpoint == 0);
    }

    /// <summary>Shows the download until all of it is here.</summary>
    public IEnumerable<Wait?> BlockUntilDownloadCompleted() => BlockUntil(() => download.IsFinished);

    /// <summary>Lets the player wait for all of the download, wherever they are.</summary>
    public void CompleteDownloadAndRelaunch() => engine.Part<LastingRoutines>().Start(BlockUntilDownloadCompleted().GetEnumerator());

    private IEnumerable<Wait?> BlockUntil(Func<bool> isHere, bool isFirstGroupEnough = false)
    {
        if (isHere())
        {
            yield break;
        }

        IsFirstGroupEnough = isFirstGroupEnough;

        Pages?.PopUpPage(PopUpLayer.HINT, PageEnum.BASIC_DOWNLOAD_BLOCKER, PageAnimationType.SHOW_WITHOUT_ANIM, single: true);
        yield return Wait.Until(isHere);
        Pages?.RemovePopupPage(PageEnum.BASIC_DOWNLOAD_BLOCKER);
        Pages?.RemovePopupPage(PageEnum.BASIC_WIFI_WARNING);
    }

    private void Ask(bool isBlocked) => Pages?.PopUpPage(
        PopUpLayer.SYSTEM, PageEnum.BASIC_WIFI_WARNING, PageAnimationType.SHOW_WITHOUT_ANIM,
        new SimpleObject<double, bool>(GetRemainSize(), isBlocked), single: true);
}
