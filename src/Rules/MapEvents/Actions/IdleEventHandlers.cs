/*
 * Sends sharks on an idle map event and calls them back. Both handlers find the event by its
 * instance id and throw a ValidationException when there is none of that kind. Starting needs an
 * event not yet joined and sharks that the player has and the event accepts. Finishing needs a
 * joined event whose sharks are still out, and the skip cost if time is left. The pre-handles rely
 * on these checks, change the event, save, and only then send their tracking.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.Tessel;

namespace ZOLT.GameAction.MapEvent;

[ActorActionHandleClass(typeof(StartMapIdleEvent))]
public static class StartMapIdleEventActionHandler
{
    /// <summary>Tracking names this many sharks.</summary>
    private const int TrackedSharks = 4;

    private const string Unavailable = "can not start idle event!";

    [ReplayActionCheck]
    public static void Check(HandlerContext context, StartMapIdleEvent action)
    {
        PlayerData player = context.PlayerData;
        MapEventInstanceIdleEvent idle = Find(context, action);
        if (idle.IsJoined())
        {
            throw new ValidationException(Unavailable);
        }

        // The order counts: missing data or a missing list is refused first, then a uid without a
        // shark, so IsValid is only asked about sharks that exist. An empty list passes the first
        // two tests and is left to IsValid.
        if (action.data?.fishIds is not { } sent
            || sent.Exists(sharkId => player.GetFishes().Get(sharkId) is null)
            || !idle.IsValid(player, sent))
        {
            throw new ValidationException("start idle event data invalid!");
        }
    }

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, StartMapIdleEvent action)
    {
        PlayerData player = context.PlayerData;
        MapEventInstanceIdleEvent idle = Find(context, action);
        // The spread makes a new collection, so a later change to the action's list does not reach
        // the event.
        idle.JoinEvent([.. action.data!.fishIds], context.ActionTime);
        player.GetDailyQuest().UpdateQuestProgress(DailyQuestConfig.Type.JOIN_MAP_EVENT, (int)idle.EventType);
        player.GetMilestoneQuest().UpdateQuestProgress(MilestoneQuestConfig.Type.JOIN_MAP_EVENT, (int)idle.EventType);
        player.Save();
        // Check has found a shark for each uid, which is what the null-forgiving operator relies
        // on.
        Track(context, idle, action.data.fishIds.ConvertAll(sharkId => player.GetFishes().Get(sharkId)!));
        context.SharedHandlerContext["event_id"] = idle.EventId;
    }

    private static MapEventInstanceIdleEvent Find(HandlerContext context, StartMapIdleEvent action) =>
        context.GetMapEvent<MapEventInstanceIdleEvent>(action.eventInstanceId, Unavailable);

    private static void Track(HandlerContext context, MapEventInstanceIdleEvent idle, List<FishData> sharks)
    {
        PlayerData player = context.PlayerData;
        IWaveBuilder wave = context.Tessel.NewSigmaGroupWaveBuilder()
            .AddName("mapevent_start_idle")
            .AddNumber("tier_level", player.GetArena().Tier)
            .AddNumber("mapevent_id", idle.EventId)
            .AddNumber("shark_power_need", idle.PowerCondition(player.GetFishes().GetAll()))
            .AddNumber("shark_power", sharks.Sum(FishDataHelper.ComputeMatchmakingPower));
        // The fields are fixed in number, so empty places are sent too: with two sharks, breed_3
        // and breed_4 are empty. A fifth shark would not be named, though the sum in shark_power
        // includes it.
        for (int i = 0; i < TrackedSharks; i++)
        {
            wave.AddString($"breed_{i + 1}", sharks.ElementAtOrDefault(i)?.BreedName ?? "");
        }

        for (int i = 0; i < TrackedSharks; i++)
        {
            // The index is compared before the list is read, so a short team does not throw; its
            // empty places report 0.
            wave.AddNumber($"shark_power_{i + 1}", i < sharks.Count ? FishDataHelper.ComputeMatchmakingPower(sharks[i]) : 0);
        }

        wave.AddString("mapevent_uid", idle.InstanceId).Build();
    }
}

[ActorActionHandleClass(typeof(FinishMapIdleEvent))]
public static class FinishMapIdleEventActionHandler
{
    private const string Unavailable = "can not finish event!";

    [ReplayActionCheck]
    public static void Check(HandlerContext context, FinishMapIdleEvent action)
    {
        // Sharks that are back already are not paid for twice.
        MapEventInstanceIdleEvent idle = Find(context, action);
        if (!idle.IsJoined() || idle.IsFishFreed())
        {
            throw new ValidationException(Unavailable);
        }

        // The currency is looked at only while time is left. At 0 or below the first operand is
        // false, and the event can be finished without it.
        if (idle.LeftTime(context.ActionTime) > 0
            && !ItemQueryService.Enough(context.CreateItemActionContext("SkipMapeventTime"), [idle.SkipCost(context.ActionTime)]))
        {
            throw new ValidationException("skip currency not enough");
        }
    }

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, FinishMapIdleEvent action)
    {
        ItemActionContext items = context.CreateItemActionContext("SkipMapeventTime");
        MapEventInstanceIdleEvent idle = Find(context, action);
        // Time left and cost are read once, before EndEvent, so that payment and tracking agree
        // whatever ending does to the event.
        int left = idle.LeftTime(context.ActionTime);
        Item cost = idle.SkipCost(context.ActionTime);
        if (left > 0)
        {
            ItemCommandService.Consume(items, cost);
        }

        idle.EndEvent();
        context.PlayerData.Save();
        // An event that ran its full time has cost nothing and is not tracked as skipped.
        if (left > 0)
        {
            context.Tessel.NewSigmaGroupWaveBuilder()
                .AddName("mapevent_skip_time")
                .AddString("mapevent_uid", idle.InstanceId)
                .AddNumber("mapevent_id", idle.EventId)
                .AddNumber("skip_time", left)
                .AddPrice(cost, items)
                .Build();
        }
    }

    private static MapEventInstanceIdleEvent Find(HandlerContext context, FinishMapIdleEvent action) =>
        context.GetMapEvent<MapEventInstanceIdleEvent>(action.eventInstanceId, Unavailable);
}
