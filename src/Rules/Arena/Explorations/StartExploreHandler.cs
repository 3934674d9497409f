/*
 * Sends a team of the player's sharks to explore a sea area, which takes them out of the player's
 * own sharks. Check tests the feature, the team, the sharks left at home, the area's state,
 * whether a shark is occupied, and the team's strength. PreHandle relies on those results when it
 * moves the sharks into the area's status and sets the times by which chests and the end are
 * reckoned.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.World;

namespace ZOLT.GameAction.LandMarkExploration;

[ActorActionHandleClass(typeof(StartExplore))]
public static class StartExploreHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, StartExplore action)
    {
        context.RequireFeature(FeatureUnlockConfigItem.eFeature.LandmarkExploration);
        PlayerData player = context.PlayerData;
        LandMarkExplorationProxy explorations = player.GetLandMarkExploration();
        int? places = context.GameConfigCollection.GetLandMarkExplorationConfig().GetByAreaId(action.areaId)?.max_shark;
        List<FishData?> team = action.fishes.ConvertAll(player.GetFishes().Get);
        // An area without config leaves places null, and a comparison with null is false, so the
        // negated form refuses it where a plain greater-than would let it pass. An unknown id
        // shows up as null in the team. The Distinct test stops one shark named twice from adding
        // its power twice.
        if (team.Count == 0 || !(team.Count <= places) || team.Contains(null) || team.Distinct().Count() != team.Count)
        {
            throw new ValidationException("shark team count invalid!");
        }

        if (!StartExploreHelper.RemainSharkCountEnough(player, team.Count))
        {
            throw new ValidationException("remain shark count invalid!");
        }

        // FREE excludes a LOCKED area too, so PreHandle finds a status to fill.
        explorations.RequireState(
            action.areaId, LandMarkExplorationProxy.eLandMarkExploreState.FREE, "start landmark exploration error");

        // Whatever keeps a shark busy would wait for it for ever.
        if (action.fishes.Exists(sharkId => player.GetFishes().FishStateChecker.IsBusy(sharkId, context.ActionTime)))
        {
            throw new ValidationException("start landmark exploration error, a shark is busy!");
        }

        if (action.fishes.Exists(sharkId => SellSharkHelper.IsSharkInHunting(sharkId, player)))
        {
            throw new ValidationException("start landmark exploration error, a shark is in hunting!");
        }

        // A result of -1 means that the team is too weak for every chest of the area, and
        // RefreshChest would have no weights to draw from.
        if (explorations.CalcChestPossibilityIndex(action.areaId, team!) < 0)
        {
            throw new ValidationException("start landmark exploration chest index error!");
        }
    }

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, StartExplore action)
    {
        PlayerData player = context.PlayerData;
        LandMarkExplorationProxy explorations = player.GetLandMarkExploration();
        // The list is complete before the loop starts, because a shark can no longer be looked up
        // among the player's own once it is removed.
        List<FishData> team = action.fishes.ConvertAll(sharkId => player.GetFishes().Get(sharkId)!);
        foreach (FishData shark in team)
        {
            player.GetFishes().Remove(shark.Id);
            // Without this the player's teams would go on naming a shark that is no longer there.
            SharkTeam.LeaveAll(player, shark.Id);
        }

        LandMarkExplorationStatus status = explorations.GetStatusData(action.areaId)!;
        int days = context.GameConfigCollection.GetLandMarkExplorationConfig().GetByAreaId(action.areaId)!.duration_day;
        status.Fishes = team;
        status.ChestPossibilityIndex = explorations.CalcChestPossibilityIndex(action.areaId, team);
        // Needed because 0 is a real chest: with sharks aboard, GetState would report a chest to
        // claim before any was drawn.
        status.ChestIndex = -1;
        // Counts full days from the start, so 3 days add 259200 seconds, while chests follow the
        // daily refresh time. Starting at 10:00 with a refresh at 08:00, the refreshes of the next
        // three mornings fall before the end and the fourth after it.
        status.EndTime = context.ActionTime + (days * TimeSpan.SecondsPerDay);
        status.NextChestRefreshTimeStamp =
            explorations.CalcNextRefreshTime(context.ActionTime, context.GameWorld.PlayerPreference.TimeZone);
    }
}

public static class StartExploreHelper
{
    /// <summary>
    /// The least number of adults that must remain once the team's size is taken off: with 5 adults
    /// a team of 2 may leave, but a team of 3 may not.
    /// </summary>
    private const int AdultsAtHome = 3;

    /// <summary>Enough adult sharks stay at home.</summary>
    public static bool RemainSharkCountEnough(PlayerData playerData, int fishCount) =>
        playerData.GetFishes().GetAll().Count(shark => shark.IsAdult) - fishCount >= AdultsAtHome;
}
