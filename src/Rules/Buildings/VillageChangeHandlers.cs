/*
 * Sells, moves and gives away buildings, and opens areas and landmarks. Check throws on a request
 * that cannot be met, and PreHandle looks up what it needs again and makes the change. The order
 * inside PreHandle matters where a step reads what another one changes: a sold building is removed
 * only after its price is known, and an opened area is noted before the buildings that wait for it
 * are checked. The player's data is saved once the changes are made.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.World;

namespace ZOLT.GameAction;

[ActorActionHandleClass(typeof(SellBuilding))]
public static class SellBuildingActionHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, SellBuilding action)
    {
        // The building returned is not used here; PreHandle fetches it again by the same id.
        BuildingActionHelper.GetBuilding(context.PlayerData, action.buildingId);
        if (SellBuildingHelper.IsInUse(action, context.PlayerData))
        {
            throw new ValidationException("SellBuilding Error : building is in use");
        }
    }

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, SellBuilding action)
    {
        PlayerData player = context.PlayerData;
        ItemActionContext items = context.CreateItemActionContext(nameof(SellBuilding));
        BuildingData building = BuildingActionHelper.GetBuilding(player, action.buildingId);
        BuildingActionHelper.OnAutoRenewalProducerSold(context, building);
        // Price is given the action and the player rather than the building, so the building must
        // still be among the player's own at this point.
        Item price = SellBuildingHelper.Price(action, player, context.ActionTime);
        ItemCommandService.Produce(items, price);
        // Sent before the removal, so a listener that looks the id up still finds the building.
        player.OnPlayerDataUpdatedWithString(PlayerDataUpdateEventConst.BUILDING_SOLD, building.Id);
        context.Tessel.NewSigmaGroupWaveBuilder()
            .AddName("building_sell")
            .AddString("building_uid", building.Id)
            .AddNumber("building_level", building.Level)
            .AddPrice(price, items)
            .Build();
        // The last change before saving, because the steps above still need the building. It
        // leaves both the saved list and the lookup by id.
        player.GetBuildings().RemoveBuilding(building.Id!);
        player.Save();
    }
}

[ActorActionHandleClass(typeof(MoveBuilding))]
public static class MoveBuildingActionHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, MoveBuilding action)
    {
        BuildingActionHelper.GetBuilding(context.PlayerData, action.buildingId);
        // PreHandle converts the position without testing it for null.
        if (action.position is null)
        {
            throw new ValidationException("MoveBuilding Error : no position");
        }
    }

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, MoveBuilding action)
    {
        BuildingActionHelper.GetBuilding(context.PlayerData, action.buildingId).SetPosition(action.position!.ToGridPos());
        context.PlayerData.Save();
    }
}

[ActorActionHandleClass(typeof(SendRewardBuilding))]
public static class SendRewardBuildingActionHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, SendRewardBuilding action)
    {
        // One message covers a missing position and an unknown kind. NewBuilding would also throw
        // for an unknown kind, but only once PreHandle is running.
        if (action.position is null || context.GameConfigCollection.GetBuildingConfig().Get(action.buildingConfigId) is null)
        {
            throw new ValidationException("Invalid building config id " + action.buildingConfigId);
        }
    }

    /// <returns>The new building.</returns>
    [ReplayActionPreHandle]
    public static object PreHandle(HandlerContext context, SendRewardBuilding action)
    {
        BuildingData building = context.PlayerData.GetBuildings()
            .NewBuilding(context.PlayerID, action.buildingConfigId!, 1, action.position!.ToGridPos());
        building.StartConstruct(context.ActionTime);
        // Claimed straight after its start, without asking CanClaim, so a reward building skips
        // its building time. Nothing is paid for it.
        building.Claim();
        context.PlayerData.Save();
        return building;
    }
}

[ActorActionHandleClass(typeof(UnlockArea))]
public static class UnlockAreaActionHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, UnlockArea action)
    {
        // With 4 areas opened only area 5 passes, and sending 5 again afterwards fails because 6
        // is then the next.
        if (!UnlockAreaHelper.IsNext(action, context.PlayerData))
        {
            throw new ValidationException($"UnlockArea Error : area {action.areaId} is not the next one");
        }

        // An id just past the last area in the tables passes the test above, but GetRealCost
        // throws for it because it has no config.
        Item cost = UnlockAreaHelper.GetRealCost(action, context.GameConfigCollection, context.PlayerData);
        if (!UnlockAreaHelper.ResourceEnough(context.CreateItemActionContext(nameof(UnlockArea)), cost))
        {
            throw new InsufficientResourcesException();
        }
    }

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, UnlockArea action)
    {
        PlayerData player = context.PlayerData;
        ItemActionContext items = context.CreateItemActionContext(nameof(UnlockArea));
        // Fixed before the rewards are handed out, since the price depends on the player's level.
        // The record at the end uses this same cost.
        Item cost = UnlockAreaHelper.GetRealCost(action, context.GameConfigCollection, player);
        ItemCommandService.Consume(items, cost);
        UnlockAreaHelper.GetRewards(action, context.GameConfigCollection)
            .ForEach(reward => ItemCommandService.Produce(items, reward));
        player.GetMilestoneQuest().UpdateQuestProgress(MilestoneQuestConfig.Type.UNLOCK_REEF_AREA, null);
        // Must come before CheckAndUnlockBuildings, which reads UnlockedProgress from the player's
        // status. With the old value, buildings that wait for this area would not start.
        player.GetPlayerStatus().UnlockedProgress = action.areaId;
        player.GetBuildings().CheckAndUnlockBuildings(context.ActionTime);
        player.GetLandMarkCollection().UnlockByArea(action.areaId);
        // Unlike the quest update above, which passes null, this one names the area and runs when
        // the new progress is already in place.
        player.GetMilestoneQuest().UpdateQuestProgress(MilestoneQuestConfig.Type.UNLOCK_REEF_AREA_TIMES, action.areaId);
        player.Save();
        context.Tessel.NewSigmaGroupWaveBuilder()
            .AddName("unlock_area")
            .AddNumber("area_id", action.areaId)
            .AddChange(cost, items)
            .Build();
    }
}

[ActorActionHandleClass(typeof(UnlockLandMark))]
public static class UnlockLandMarkActionHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, UnlockLandMark action)
    {
        // CAN_UNLOCK is the one state let through, so a landmark in any other state is refused.
        if (context.PlayerData.GetLandMarkCollection().GetState(action.landmarkId)
            != LandMarkCollectionProxy.LandMarkUnlockState.CAN_UNLOCK)
        {
            throw new ValidationException($"cannot unlock landmark {action.landmarkId}");
        }
    }

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, UnlockLandMark action)
    {
        context.PlayerData.GetLandMarkCollection().AddCollection(action.landmarkId);
        context.PlayerData.GetMilestoneQuest().UpdateQuestProgress(MilestoneQuestConfig.Type.UNLOCK_LANDMARK, null);
        context.PlayerData.Save();
    }
}
