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
    public const double ClientSleepTimeOutSecs = 300;

    private double? pausedAt;
    private double sleptBefore;
    private string attributionConversionData = "";
    private string deferredDeepLinkData = "";

    private bool IsInSession => LoginManager.Logined || RemoteManager.RemoteService.OfflineMode;

    public override void Init() => PassingTime.EnterGame(GameActionManager, TimeUtil.ServerTime);

    public override void ManageUpdate()
    {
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

    protected override void OnCreated() => Engine.App.PauseChanged += OnPauseChanged;

    protected override void OnStart()
    {
        RegisterUpdateScript();
        StartTimer("Tick", 0, Tick, 1);
        StartTimer("Battle history", 0, RefreshBattleHistoryToday, 300);
    }

    protected override void OnDestroyed() => Engine.App.PauseChanged -= OnPauseChanged;

    /// <remarks>Between two sessions there are no records to look at.</remarks>
    private void Tick()
    {
        // While the window is minimised, that counts. A battle goes on where the lid was closed.
        if (pausedAt is null && TakeSleep() is var slept && SceneSwitchManager.GetCurrentScene() == SceneType.VILLAGE && RestartAfter(slept))
        {
            return;
        }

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

    private void OnPauseChanged(bool paused)
    {
        if (paused)
        {
            pausedAt = Engine.Time.RealNow;
            return;
        }

        double away = Engine.Time.RealNow - (pausedAt ?? Engine.Time.RealNow);
        pausedAt = null;
        RestartAfter(away + TakeSleep());
    }

    /// <returns>The seconds that the computer has slept since the last call. The engine's clock stood still then.</returns>
    private double TakeSleep()
    {
        double before = sleptBefore;
        sleptBefore = RemoteManager.ActionTime.Slept.TotalSeconds;
        return Math.Max(0, sleptBefore - before);
    }

    /// <returns>Whether the game starts anew, because the player was away for too long.</returns>
    private bool RestartAfter(double away)
    {
        if (away <= ClientSleepTimeOutSecs)
        {
            return false;
        }

        Engine.Log.Info($"client sleep time out, {away:0}");
        facade.SendMessageCommand(NotiConst.RESTART_GAME);
        return true;
    }
}
