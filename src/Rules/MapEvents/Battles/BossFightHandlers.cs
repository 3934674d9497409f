/*
 * Handles three player actions on a boss fight event: moving it to its present boss's place,
 * claiming a beaten boss's reward, and paying to clear today's fight count. Check methods throw
 * when the action isn't allowed; PreHandle methods look the event up again, change it and save the
 * player. PreHandle repeats none of the tests, so it relies on Check having passed. The actions
 * meet in the present boss: a claim calls the next one, whose area and spot then decide whether a
 * move is possible.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.World;
using ZOLT.GameAction.MapEvent.BattleEvent;

namespace ZOLT.GameAction.MapEvent.BossFightEvent;

[ActorActionHandleClass(typeof(MoveBossFightEvent))]
public static class MoveBossFightEventHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, MoveBossFightEvent action)
    {
        if (!MoveBossFightEventActionHelper.CanMove(Find(context, action)))
        {
            throw new ValidationException("MoveBossFightEvent cannot move!");
        }
    }

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, MoveBossFightEvent action)
    {
        MapEventInstanceBossFightEvent bosses = Find(context, action);
        bosses.ChangePostion(MoveBossFightEventActionHelper.GetHome(bosses));
        context.PlayerData.Save();
    }

    private static MapEventInstanceBossFightEvent Find(HandlerContext context, MoveBossFightEvent action) =>
        context.GetMapEvent<MapEventInstanceBossFightEvent>(action.eventInstanceId, "MoveBossFightEvent Unknown Event!");
}

public static class MoveBossFightEventActionHelper
{
    /// <summary>
    /// GetHome builds a new point for the comparison, so this depends on MapEventPoint comparing by
    /// value. A different area or a different spot alone allows the move; once the event stands at
    /// its boss's place, another move is refused.
    /// </summary>
    public static bool CanMove(MapEventInstanceBossFightEvent e) => e.Point != GetHome(e);

    /// <summary>Where the present boss lives.</summary>
    public static MapEventPoint GetHome(MapEventInstanceBossFightEvent e) =>
        new() { AreaId = e.CurrentBossConfig.area_id, Slot = e.CurrentBossConfig.spot_id };
}

[ActorActionHandleClass(typeof(ClaimProgressionReward))]
public static class ClaimProgressionRewardActionHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, ClaimProgressionReward action)
    {
        if (!Find(context, action).CanClaim(context.ActionTime))
        {
            throw new ValidationException("ClaimProgressionReward event cannot claim!");
        }
    }

    /// <returns>What the beaten boss has paid.</returns>
    [ReplayActionPreHandle]
    public static object PreHandle(HandlerContext context, ClaimProgressionReward action)
    {
        MapEventInstanceBossFightEvent bosses = Find(context, action);
        // The rewards are read and unpacked before CallNextBoss, because that call moves the event
        // on and UnclaimedRewards would then see the changed state.
        List<Item> given = RewardsProduceHelper.UnPackRewards(
            context.CreateItemActionContext("BossFightProgressionReward"), bosses.UnclaimedRewards());
        bosses.CallNextBoss();
        context.PlayerData.Save();
        return given;
    }

    private static MapEventInstanceBossFightEvent Find(HandlerContext context, ClaimProgressionReward action) =>
        context.GetMapEvent<MapEventInstanceBossFightEvent>(action.eventInstanceId, "ClaimProgressionReward Unknown Event!");
}

[ActorActionHandleClass(typeof(GetAdditionalFightCount))]
public static class GetAdditionalFightCountActionHandler
{
    /// <summary>
    /// Shared by Check and PreHandle, so the test of what the player can afford and the payment run
    /// under the same reason.
    /// </summary>
    private const string Reason = "BossFightGetAddionalFightCount";

    [ReplayActionCheck]
    public static void Check(HandlerContext context, GetAdditionalFightCount action)
    {
        if (!ItemQueryService.Enough(context.CreateItemActionContext(Reason), GetCost(context, Find(context, action))))
        {
            throw new InsufficientResourcesException();
        }
    }

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, GetAdditionalFightCount action)
    {
        PlayerData player = context.PlayerData;
        MapEventInstanceBossFightEvent bosses = Find(context, action);
        ItemActionContext items = context.CreateItemActionContext(Reason);
        // Costs are paid one at a time with a record for each, so two entries give two records but
        // a single reset after the loop. An empty list charges and records nothing, and the count
        // is still cleared.
        foreach (Item cost in GetCost(context, bosses))
        {
            ItemCommandService.Consume(items, cost);
            context.Tessel.NewSigmaGroupWaveBuilder()
                .AddName("mapevent_battle_reset")
                .AddNumber("tier_level", player.GetArena().Tier)
                .AddString("mapevent_type", bosses.EventType.ToString())
                .AddString("mapevent_uid", bosses.InstanceId)
                .AddNumber("mapevent_id", bosses.EventId)
                .AddNumber("event_process", bosses.CurrentBossConfig.level)
                .AddPrice(cost, items)
                .Build();
        }

        bosses.ClearFightCountToday();
        player.Save();
    }

    /// <summary>
    /// Both Check and PreHandle get the price here, so what is tested and what is consumed come
    /// from the same config list.
    /// </summary>
    private static List<Item> GetCost(HandlerContext context, MapEventInstanceBossFightEvent bosses) =>
        GetAdditionalFightCountActionHelper.GetCost(bosses).ConvertAll(context.GameConfigCollection.GetItemFactory().SpawnItem);

    private static MapEventInstanceBossFightEvent Find(HandlerContext context, GetAdditionalFightCount action) =>
        context.GetMapEvent<MapEventInstanceBossFightEvent>(action.eventInstanceId, "GetAdditionalFightCount Unknown Event!");
}

public static class GetAdditionalFightCountActionHelper
{
    public static List<ItemDesc> GetCost(MapEventInstanceBossFightEvent e) => e.Config.addional_fight_cost;
}
