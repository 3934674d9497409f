using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.Utils;
using Dorvane.BaseGame.Essential.Accounts;
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction;

namespace ZOLT;

/// <summary>Does what time brings about while the player does nothing, and watches how long the game slept.</summary>
[ManagerKey(ManagerName.Tick)]
public sealed class TickManager : Manager
{
    /// <summary>A player who stays away longer than this many seconds starts anew: the world has moved on.</summary>
    public const long ClientSleepTimeOutSecs = 300;

    private long lastFrameTime;
    private string attributionConversionData = "";
    private string deferredDeepLinkData = "";

    private bool IsInSession => LoginManager.Logined || RemoteManager.RemoteService.OfflineMode;

    public override void Init() => PassingTime.EnterGame(GameActionManager, TimeUtil.ServerTime);

    public override void ManageUpdate()
    {
        // No frames come while the computer sleeps or the window is minimised. In the loading scene the login sets the time.
        long away = TimeUtil.ServerTime - lastFrameTime;
        lastFrameTime += away;
        if (away > ClientSleepTimeOutSecs && SceneSwitchManager.GetCurrentScene() != SceneType.LOADING)
        {
            Engine.Log.Info($"client sleep time out, {away}");
            facade.SendMessageCommand(NotiConst.RESTART_GAME);
            return;
        }

        if (Engine.Input.BackPressed && PageManager is { } pages && !pages.LeaveFrontPage() && pages.FrontPage is null
            && SceneSwitchManager.GetCurrentScene() == SceneType.VILLAGE && PutBuilding?.GiveUp() != true
            && !Engine.Objects.FindScripts<HudButtonList>().Exists(static list => list.Fold()))
        {
            QuitDialog.Open(pages);
        }
        else if (Engine.Input.IsPressed(GameKey.Enter))
        {
            PageManager?.ConfirmFrontPage();
        }
    }

    /// <summary>What the services know by now travels with the login; only news after it is sent.</summary>
    public void InitServiceData()
    {
        PluginManager plugins = Engine.Part<PluginManager>();
        attributionConversionData = plugins.ConversionData;
        deferredDeepLinkData = plugins.DeferredDeepLinkData;
    }

    protected override void OnStart()
    {
        RegisterUpdateScript();
        StartTimer("Tick", 0, Tick, 1);
        StartTimer("Battle history", 0, RefreshBattleHistoryToday, 300);
    }

    /// <remarks>Between two sessions there are no records to look at.</remarks>
    private void Tick()
    {
        if (SceneSwitchManager.GetCurrentScene() == SceneType.VILLAGE
            && DataManager.DailyQuest?.CanRefreshQuest(TimeUtil.ServerTime) == true
            && GameActionManager.TryRunAction(new RefreshDailyQuest()))
        {
            facade.SendMessageCommand(NotiConst.DAILY_QUEST_DATA_REFRESH);
            QuestManager.ResetScheduledDaily();
        }

        if (IsInSession)
        {
            if (SceneSwitchManager.GetCurrentScene() is not (SceneType.LOADING or SceneType.BATTLE) && DataManager.PlayerData is not null)
            {
                PassingTime.RefreshMapEvents(TimeUtil.ServerTime);
                PassingTime.RefreshLandMarkChests(TimeUtil.ServerTime);
            }

            PluginManager plugins = Engine.Part<PluginManager>();
            SendNews(plugins.ConversionData, ref attributionConversionData, static data => new UpdateGroupCDataAction { Data = data });
            SendNews(plugins.DeferredDeepLinkData, ref deferredDeepLinkData, static data => new UpdateGroupFDataAction { Data = data });
        }
    }

    private void RefreshBattleHistoryToday()
    {
        if (IsInSession && DataManager.PlayerData is not null)
        {
            PassingTime.ClearBattleHistory(GameActionManager, TimeUtil.ServerTime);
        }
    }

    private void SendNews(string data, ref string sent, Func<string, BaseAction> actionWith)
    {
        if (data.Length > 0 && data != sent && GameActionManager.TryRunAction(actionWith(data)))
        {
            sent = data;
        }
    }
}
