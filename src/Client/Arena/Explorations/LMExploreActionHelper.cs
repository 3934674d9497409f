using Dorvane.BaseGame.Core.Actions;
using ZOLT.Client;
using ZOLT.GameAction.LandMarkExploration;

namespace ZOLT.GameAction;

/// <summary>Runs the actions of explorations for pages and timers, and tells everybody what has changed.</summary>
/// <remarks>An action that its rules refuse is not run, and nobody is told anything.</remarks>
public static class LMExploreActionHelper
{
    private static AppFacade Facade => AppFacade.Instance;

    public static bool RunStartExploreAction(int areaId, List<string> fishes) =>
        Run(new StartExplore { areaId = areaId, fishes = fishes }, NotiConst.PLAYER_SHARK_CHANGED);

    public static bool RunEndExploreAction(int areaId) => Run(new EndExplore { areaId = areaId });

    public static bool RunRefreshChestAction(int areaId) => Run(new RefreshChest { areaId = areaId });

    /// <summary>Takes an area's chest and shows what was in it.</summary>
    public static bool RunClaimChestAction(int areaId)
    {
        eChestVisualType chest = GetChestType(areaId);
        if (!Actions().TryRunAction(new ClaimChest { areaId = areaId }, out List<Item>? rewards))
        {
            return false;
        }

        Facade.SendMessageCommand(NotiConst.LANDMARK_EXPLORATION_STATE_REFRESH);
        Facade.GetManager<PageManager>(ManagerName.PageManager)?.PopUpPage(
            PageEnum.BASIC_GET_REWARD,
            PageAnimationType.SHOW_WITHOUT_ANIM,
            new GetRewardsParam { rewardItems = rewards!, chestVisual = chest },
            single: true);
        return true;
    }

    /// <summary>How the chest looks that waits in an area.</summary>
    public static eChestVisualType GetChestType(int areaId) =>
        DataManager.LandMarkExploration?.GetStatusData(areaId)?.ChestIndex switch
        {
            1 => eChestVisualType.LMEXPLORE_MEDIUM,
            2 => eChestVisualType.LMEXPLORE_HIGH,
            _ => eChestVisualType.LMEXPLORE_LOW,
        };

    private static GameActionManager Actions() => Facade.GameActions;

    private static bool Run(ReplayAction action, params string[] news)
    {
        if (!Actions().TryRunAction(action))
        {
            return false;
        }

        foreach (string message in news)
        {
            Facade.SendMessageCommand(message);
        }

        Facade.SendMessageCommand(NotiConst.LANDMARK_EXPLORATION_STATE_REFRESH);
        return true;
    }
}
