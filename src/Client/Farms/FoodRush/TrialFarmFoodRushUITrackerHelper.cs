/*
 * Reports an action with the player's level and the section joined to its land level, as
 * "section_3"; without a current rush it does nothing.
 */
using ZOLT.Client;

namespace ZOLT;

/// <summary>Tells what the player does with the present food rush.</summary>
public static class TrialFarmFoodRushUITrackerHelper
{
    public static void Track(Qeltra.FoodRushUIClickType actionType)
    {
        if (AppFacade.Instance.RequireManager<TrialFarmFoodRushManager>(ManagerName.FoodRush).CurrentFoodRushData is { } rush)
        {
            Qeltra.PushCustomFoodRushUIClick(
                actionType, DataManager.PlayerStatus!.Level, $"{rush.SectionId}_{DataManager.TrialFarm!.GetLandLevel(rush.SectionId)}");
        }
    }
}
