using Dorvane.BaseGame.Core.Actions;
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction.MapEvent;
using ZOLT.GameAction.MapEvent.BattleEvent;
using ZOLT.GameAction.MapEvent.BossFightEvent;

namespace ZOLT.GameAction;

/// <summary>Runs the actions of map events for pages and timers, and tells everybody what has changed.</summary>
/// <remarks>An action that its rules refuse is not run, and nobody is told anything.</remarks>
public static class MapEventActionHelper
{
    private static AppFacade Facade => AppFacade.Instance;

    private static GameActionManager GameActionManager => Facade.GameActions;

    private static PageManager? PageManager => Facade.GetManager<PageManager>(ManagerName.PageManager);

    /// <summary>Takes a finished or expired event off the globe, and shows what it has paid.</summary>
    public static bool RunContinueStoryLine(string eventInstanceId)
    {
        if (!GameActionManager.TryRunAction(
            new ContinueStoryLine { eventInstanceId = eventInstanceId }, out List<Item>? rewards))
        {
            return false;
        }

        if (rewards is { Count: > 0 })
        {
            PageManager?.PopUpPage(
                PageEnum.BASIC_GET_REWARD,
                PageAnimationType.SHOW_WITHOUT_ANIM,
                new GetRewardsParam { rewardItems = rewards, chestVisual = eChestVisualType.ARENA_MAP_EVENT },
                single: true);
        }

        Facade.SendMessageCommand(NotiConst.MAP_EVENT_FINISH);
        Facade.SendMessageCommand(PlayerDataUpdateEventConst.MAP_EVENT_DATA_REFRESH);
        Facade.SendMessageCommand(
            NotiConst.ARENA_FOCUS_CAMERA, new ArenaWorldFocusData(ArenaWorldFocusData.Type.ArenaLevel, DataManager.Arena!.CurrentExploration));
        return true;
    }

    /// <summary>Puts a story on the globe, for a live event or for a tournament.</summary>
    public static bool RunCreateLiveStory(string? liveEventId, string? tournamentId, string storyId)
    {
        if (string.IsNullOrEmpty(liveEventId) && string.IsNullOrEmpty(tournamentId))
        {
            GameEngine.Current.Log.Error("create live story arguments error!");
        }

        return RunAndRefresh(new CreateLiveStory { liveEventId = liveEventId, tournamentId = tournamentId, storyId = storyId });
    }

    public static bool RunExpireLiveStory(string eventInstanceId) =>
        RunAndRefresh(new ExpireLiveStory { eventInstanceId = eventInstanceId });

    public static bool ViewMapEventRule(string eventInstanceId) =>
        GameActionManager.TryRunAction(new ViewRule { eventInstanceId = eventInstanceId });

    /// <summary>Sends sharks on an idle event.</summary>
    public static bool RunStartIdleEventAction(string eventInstanceId, List<string> fishIds) =>
        RunAndRefresh(new StartMapIdleEvent
        {
            eventInstanceId = eventInstanceId,
            data = new StartMapIdleEvent.IdleEventExtraData { fishIds = fishIds },
        });

    /// <summary>Calls the sharks of an idle event back; time that is left costs diamonds.</summary>
    public static bool RunFinishIdleEventAction(string eventInstanceId) =>
        RunAndRefresh(new FinishMapIdleEvent { eventInstanceId = eventInstanceId });

    /// <summary>The team that the event lends, by place; null where the player brings a shark. No team when it was refused.</summary>
    public static List<FishData?>? GenerateBattleEventPlayerTeam(string eventInstanceId) =>
        Run<List<FishData?>>(new GeneratePlayerTeam { eventInstanceId = eventInstanceId });

    public static List<FishData>? GenerateBattleEventOpponentTeam(string eventInstanceId, List<FishData> playerTeam) =>
        Run<List<FishData>>(new GenerateOpponentTeam { eventInstanceId = eventInstanceId, playerTeam = playerTeam });

    public static List<Item>? RunClaimBattleEventRewards(string eventInstanceId, List<string>? selectRewardList) =>
        Run<List<Item>>(new ClaimReward { eventInstanceId = eventInstanceId, selectRewardList = selectRewardList });

    public static bool RunReviveShark(string eventInstanceId, string fishId) =>
        GameActionManager.TryRunAction(new ReviveShark { eventInstanceId = eventInstanceId, fishId = fishId });

    public static bool RunMoveEndlessEvent(string eventInstanceId) =>
        RunAndRefresh(new MoveEndlessEvent { eventInstanceId = eventInstanceId });

    public static bool RunSetLastPlayerTeam(string eventInstanceId, List<string> playerTeam) =>
        GameActionManager.TryRunAction(new SetLastPlayerTeam { eventInstanceId = eventInstanceId, playerTeam = playerTeam });

    public static bool RunSetBattleEventOpponentList(string eventInstanceId, List<ArenaPlayer> opponents) =>
        GameActionManager.TryRunAction(new SetOpponentList { eventInstanceId = eventInstanceId, opponents = opponents });

    public static List<Item>? RunClaimBossFightProgressionRewards(string eventInstanceId) =>
        Run<List<Item>>(new ClaimProgressionReward { eventInstanceId = eventInstanceId });

    public static bool RunMoveBossFightEvent(string eventInstanceId) =>
        RunAndRefresh(new MoveBossFightEvent { eventInstanceId = eventInstanceId });

    /// <summary>Tells the player when an event has gone meanwhile.</summary>
    public static bool CheckEventExist(string eventInstanceId)
    {
        bool exists = DataManager.MapEvent?.GetByInstanceId(eventInstanceId) is not null;
        if (!exists)
        {
            Facade.ShowHint("EVENT_IS_EXPIRED");
        }

        return exists;
    }

    private static TResult? Run<TResult>(ReplayAction action)
        where TResult : class =>
        GameActionManager.TryRunAction(action, out TResult? result) ? result : null;

    private static bool RunAndRefresh(ReplayAction action)
    {
        bool hasRun = GameActionManager.TryRunAction(action);
        if (hasRun)
        {
            Facade.SendMessageCommand(PlayerDataUpdateEventConst.MAP_EVENT_DATA_REFRESH);
        }

        return hasRun;
    }
}
