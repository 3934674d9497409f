/*
 * Handles two player actions on a battle event: reviving a shark for a price, and moving the event
 * to another area after a win. For both, Check throws if a condition fails, and PreHandle then
 * changes the event and saves the player without testing again. Two stored values set the limits:
 * the revive count is held against a configured maximum, and the area history against the wins.
 * The helper classes hold those conditions apart from the handlers.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.World;

namespace ZOLT.GameAction.MapEvent.BattleEvent;

[ActorActionHandleClass(typeof(ReviveShark))]
public static class ReviveSharkHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, ReviveShark action)
    {
        if (!ReviveSharkActionHelper.CanRevive(context.GameConfigCollection, Find(context, action)))
        {
            throw new ValidationException("ReviveShark revive count error!");
        }

        // PreHandle fetches the same shark and uses it without a null test, so this check has to
        // come first.
        if (context.PlayerData.GetFishes().Get(action.fishId) is null)
        {
            throw new ValidationException("ReviveShark unknown fish!");
        }

        if (!ItemQueryService.Enough(
            context.CreateItemActionContext(nameof(ReviveShark)),
            [ReviveSharkActionHelper.GetReviveCost(context.GameConfigCollection)]))
        {
            throw new ValidationException("ReviveShark cost not enough!");
        }
    }

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, ReviveShark action)
    {
        PlayerData player = context.PlayerData;
        ItemActionContext items = context.CreateItemActionContext(nameof(ReviveShark));
        MapEventInstanceBattleEvent battles = Find(context, action);
        FishData shark = player.GetFishes().Get(action.fishId)!;
        Item cost = ReviveSharkActionHelper.GetReviveCost(context.GameConfigCollection);
        ItemCommandService.Consume(items, cost);
        // Counting the revive here is what brings the limit in CanRevive closer; without it the
        // player could revive for as long as the price can be paid.
        battles.AddReviveCount();
        battles.SetPlayerFishHp(shark.Id, MapEventInstanceBattleEvent.FullHp);
        player.Save();
        context.Tessel.NewSigmaGroupWaveBuilder()
            .AddName("mapevent_revive_shark")
            .AddString("mapevent_uid", battles.InstanceId)
            .AddNumber("tier_level", player.GetArena().Tier)
            .AddNumber("mapevent_id", battles.EventId)
            .AddNumber("event_process", battles.WinPoint)
            .AddString("breed", shark.BreedName)
            .AddNumber("shark_power", FishDataHelper.ComputeMatchmakingPower(shark))
            .AddPrice(cost, items)
            .Build();
    }

    private static MapEventInstanceBattleEvent Find(HandlerContext context, ReviveShark action) =>
        context.GetMapEvent<MapEventInstanceBattleEvent>(action.eventInstanceId, "ReviveShark unknown event!");
}

public static class ReviveSharkActionHelper
{
    /// <summary>
    /// The count is of revives already made, so the comparison is strict: with a limit of 3, counts
    /// 0 to 2 pass and 3 is refused.
    /// </summary>
    public static bool CanRevive(GameConfigCollection config, MapEventInstanceBattleEvent e) =>
        e.Data.reviveCount < config.GetEndlessBattleConfig().GetReviveTimes();

    /// <summary>
    /// Only the first configured cost is charged, so the list needs at least one entry. Check and
    /// PreHandle both take the price from here.
    /// </summary>
    public static Item GetReviveCost(GameConfigCollection config) =>
        config.GetItemFactory().SpawnItem(config.GetEndlessBattleConfig().GetReviveCost()[0]);
}

[ActorActionHandleClass(typeof(MoveEndlessEvent))]
public static class MoveEndlessEventHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, MoveEndlessEvent action)
    {
        if (!MoveEndlessEventActionHelper.CanMove(Find(context, action), context.ActionTime))
        {
            throw new ValidationException("MoveEndlessEvent cannot move!");
        }
    }

    /// <remarks>Where no area is left to go to, the event stays, and its next move waits for the next win all the same.</remarks>
    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, MoveEndlessEvent action)
    {
        MapEventInstanceBattleEvent battles = Find(context, action);
        // The old point is kept before the move, since its slot is reused in the new area and its
        // area goes into the history afterwards.
        MapEventPoint from = battles.Point!;
        if (FindNextArea(context, battles, from) is { } next)
        {
            battles.ChangePostion(new MapEventPoint { AreaId = next.areaId, Slot = from.Slot });
        }

        // Runs whether or not an area was found. The area left is recorded, not the one entered,
        // and the entry uses up the move that the win allowed.
        battles.AddAreaHistory(from.AreaId);
        context.PlayerData.Save();
    }

    /// <summary>An area where the event has not been yet, a neighbour if possible.</summary>
    private static ExplorationConfigItem? FindNextArea(
        HandlerContext context, MapEventInstanceBattleEvent battles, MapEventPoint from)
    {
        MapEventProxy events = context.PlayerData.GetMapEvent();
        // The present area is excluded by name because it joins the history only after this
        // search. An area also drops out when another event already stands at the same slot there,
        // so the move can't land on top of it.
        List<ExplorationConfigItem> choice = context.GameConfigCollection.GetExplorationConfig().GetAll().FindAll(area =>
            area.areaId != from.AreaId
            && !battles.Data.areaHistory.Contains(area.areaId)
            && events.GetByPoint(new MapEventPoint { AreaId = area.areaId, Slot = from.Slot }) is null);
        // Among the areas left, the first one related to the present area wins; failing that, the
        // first in config order. The result is null when the list is empty.
        return choice.Find(area => area.relations.Contains(from.AreaId)) ?? choice.FirstOrDefault();
    }

    private static MapEventInstanceBattleEvent Find(HandlerContext context, MoveEndlessEvent action) =>
        context.GetMapEvent<MapEventInstanceBattleEvent>(action.eventInstanceId, "MoveEndlessEvent Unknown Event!");
}

/// <summary>
/// The length of the area history stands for the moves used up. With 2 wins and 1 recorded area, 1
/// &lt; 2 allows a move; with 2 recorded, 2 &lt; 2 refuses until a third win. An event whose wins
/// have reached MaxPoint no longer moves.
/// </summary>
public static class MoveEndlessEventActionHelper
{
    /// <summary>The event moves once for each win, when its reward has been taken.</summary>
    public static bool CanMove(MapEventInstanceBattleEvent e, long now) =>
        e.Data.areaHistory.Count < e.WinPoint && e.WinPoint < e.MaxPoint && !e.CanClaim(now);
}
