/*
 * Buys, finishes, upgrades and speeds up a player's buildings, with one handler class for each
 * action. Check refuses a request by throwing, and PreHandle then changes the player's data,
 * relying on what Check has settled. Buying and upgrading take the payment first, start
 * construction at the action's time, and claim the building in the same call if it is already due.
 * Otherwise a later FinishBuilding, or a paid SkipBuildingTime, claims it. The records built
 * through context.Tessel come last, so they show the building as the action has left it.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.World;

namespace ZOLT.GameAction;

[ActorActionHandleClass(typeof(BuyBuilding))]
public static class BuyBuildingActionHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, BuyBuilding action)
    {
        // PreHandle reads the position without a null test of its own, so a request without one
        // has to stop here.
        if (action.position is null)
        {
            throw new ValidationException("BuyBuilding Error : no position");
        }

        // The item context bears the action's name, here as in PreHandle, so the question and the
        // payment are put under the same heading.
        if (!BuyBuildingHelper.CanBuy(action, context.GameConfigCollection, context.CreateItemActionContext(nameof(BuyBuilding))))
        {
            throw new InsufficientResourcesException();
        }
    }

    /// <returns>The new building.</returns>
    [ReplayActionPreHandle]
    public static object PreHandle(HandlerContext context, BuyBuilding action)
    {
        PlayerData player = context.PlayerData;
        ItemActionContext items = context.CreateItemActionContext(nameof(BuyBuilding));
        // Payment comes before the building exists, so if Pay throws, no building has been added.
        // Pay returns the costs together with holdings, which are kept for the records at the end.
        List<(Item Cost, long Holding)> paid = BuildingActionHelper.Pay(
            items, BuyBuildingHelper.GetCosts(context.GameConfigCollection, action.buildingConfigId));
        // A bought building starts at level 1. NewBuilding gives it a fresh id and adds it to the
        // player's buildings, and it throws if the tables lack the kind.
        BuildingData building = player.GetBuildings()
            .NewBuilding(context.PlayerID, action.buildingConfigId!, 1, action.position!.ToGridPos());
        building.StartConstruct(context.ActionTime);
        // Asked at the very moment construction starts, this holds only for a building that needs
        // no waiting. Such a building is claimed here, without a FinishBuilding action; the others
        // stay under construction.
        if (building.CanClaim(context.ActionTime))
        {
            BuildingActionHelper.Claim(context, items, building);
        }

        // Comes after the possible claim, so the event carries the building's level as it stands
        // then.
        player.GetMilestoneQuest().UpdateQuestProgress(
            MilestoneQuestConfig.Type.BUILD_FISHERY,
            new QuestBuildingEvent(building.Id!, building.ConfigId, building.Type, building.Level));
        player.Save();
        // One record is built for each cost: a price of two items gives two records with the same
        // building_uid, and an empty price gives none.
        foreach ((Item cost, long holding) in paid)
        {
            context.Tessel.NewSigmaGroupWaveBuilder()
                .AddName("building_buy")
                .AddString("building_uid", building.Id)
                .AddNumber("building_type", building.Type)
                .AddNumber("building_id", building.ConfigId)
                .AddPrice(cost, holding)
                .Build();
        }

        return building;
    }
}

[ActorActionHandleClass(typeof(FinishBuilding))]
public static class FinishBuildingActionHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, FinishBuilding action)
    {
        // Both the lookup and CanClaim use the action's time, not a clock, so a replay of the
        // action with the same time gets the same answer.
        if (!BuildingActionHelper.GetBuilding(context.PlayerData, action.buildingId).CanClaim(context.ActionTime))
        {
            throw new ValidationException("Building cannot be claimed");
        }
    }

    /// <returns>The building.</returns>
    [ReplayActionPreHandle]
    public static object PreHandle(HandlerContext context, FinishBuilding action)
    {
        BuildingData building = BuildingActionHelper.GetBuilding(context.PlayerData, action.buildingId);
        BuildingActionHelper.Claim(context, context.CreateItemActionContext(nameof(FinishBuilding)), building);
        // Here building_type holds the ConfigId and building_category the Type, whereas
        // building_buy puts the Type under building_type and the ConfigId under building_id.
        // Whoever compares the two records has to map the names.
        context.Tessel.NewSigmaGroupWaveBuilder()
            .AddName("building_finish")
            .AddString("building_uid", building.Id)
            .AddNumber("building_category", building.Type)
            .AddNumber("building_type", building.ConfigId)
            .AddNumber("building_level", building.Level)
            .Build();
        return building;
    }
}

[ActorActionHandleClass(typeof(UpgradeBuilding))]
public static class UpgradeBuildingActionHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, UpgradeBuilding action)
    {
        // CanUpgrade gives one yes or no for several conditions, so the message below names them
        // together and cannot tell which one failed.
        if (!UpgradeBuildingHelper.CanUpgrade(
            action, context.GameConfigCollection, context.PlayerData, context.CreateItemActionContext(nameof(UpgradeBuilding))))
        {
            throw new ValidationException(
                "Can't upgrade building - insufficient player level, resources, or building is already at max level");
        }
    }

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, UpgradeBuilding action)
    {
        PlayerData player = context.PlayerData;
        ItemActionContext items = context.CreateItemActionContext(nameof(UpgradeBuilding));
        BuildingData building = BuildingActionHelper.GetBuilding(player, action.buildingId);
        // Built before Upgrade and Claim can touch the level, so the + 1 counts from the old one:
        // a building at level 3 reports 4, whether it is claimed in this call or only later.
        QuestBuildingEvent upgrade = new(building.Id!, building.ConfigId, building.Type, building.Level + 1);
        // The costs are worked out and paid while the building still stands at its old level;
        // after Upgrade or a claim the same question could concern another level.
        List<(Item Cost, long Holding)> paid = BuildingActionHelper.Pay(
            items, UpgradeBuildingHelper.GetCosts(action, context.GameConfigCollection, player));
        building.Upgrade(context.ActionTime);
        player.OnPlayerDataUpdatedWithString(PlayerDataUpdateEventConst.BUILDING_UPGRADE_START, building.Id);
        // As with a purchase, an upgrade that needs no waiting is claimed at once. The start event
        // above has been sent by then, so listeners hear of the start before the claim.
        if (building.CanClaim(context.ActionTime))
        {
            BuildingActionHelper.Claim(context, items, building);
        }

        player.GetDailyQuest().UpdateQuestProgress(DailyQuestConfig.Type.LEVEL_UP_BUILDING, building.ConfigId);
        MilestoneQuestProxy milestones = player.GetMilestoneQuest();
        // Both quest types get the same event with the target level, while LEVEL_UP_BUILDING here
        // and in the daily quests gets only the ConfigId.
        milestones.UpdateQuestProgress(MilestoneQuestConfig.Type.UPGRADE_FISHERY, upgrade);
        milestones.UpdateQuestProgress(MilestoneQuestConfig.Type.UPGRADE_FISHERY_TO_LEVEL, upgrade);
        milestones.UpdateQuestProgress(MilestoneQuestConfig.Type.LEVEL_UP_BUILDING, building.ConfigId);
        player.Save();
        foreach ((Item cost, long holding) in paid)
        {
            context.Tessel.NewSigmaGroupWaveBuilder()
                .AddName("building_upgrade_start")
                .AddString("building_uid", building.Id)
                .AddNumber("building_level", building.Level)
                .AddPrice(cost, holding)
                .Build();
        }
    }
}

[ActorActionHandleClass(typeof(SkipBuildingTime))]
public static class SkipBuildingTimeActionHandler
{
    /// <remarks>Skipping nothing would give a building that already works another level for free.</remarks>
    [ReplayActionCheck]
    public static void Check(HandlerContext context, SkipBuildingTime action)
    {
        if (BuildingActionHelper.GetBuilding(context.PlayerData, action.buildingId).state != BuildingDataState.CONSTRUCTING)
        {
            throw new ValidationException("SkipBuildingTime Error : building is not under construction");
        }

        // Comes after the state test, so a price is only asked for a building that is under
        // construction.
        if (!SkipBuildingTimeHelper.CanSkip(
            action,
            context.GameConfigCollection,
            context.PlayerData,
            context.CreateItemActionContext(nameof(SkipBuildingTime)),
            context.ActionTime))
        {
            throw new InsufficientResourcesException();
        }
    }

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, SkipBuildingTime action)
    {
        PlayerData player = context.PlayerData;
        ItemActionContext items = context.CreateItemActionContext(nameof(SkipBuildingTime));
        BuildingData building = BuildingActionHelper.GetBuilding(player, action.buildingId);
        // The time left and the price both depend on the construction still running, so they are
        // read before Claim ends it. The record below needs the time left as it was before the
        // skip.
        int leftTime = building.ConstructLeftTime(context.ActionTime);
        Item cost = SkipBuildingTimeHelper.GetSkipCost(action, context.GameConfigCollection, player, context.ActionTime);
        // Consumed before the claim: if this throws, the building stays under construction.
        ItemCommandService.Consume(items, cost);
        BuildingActionHelper.Claim(context, items, building);
        context.Tessel.NewSigmaGroupWaveBuilder()
            .AddName("building_skip_time")
            .AddString("building_uid", building.Id)
            .AddNumber("building_level", building.Level)
            .AddPrice(cost, items)
            .AddNumber("skip_time", leftTime)
            .Build();
    }
}
