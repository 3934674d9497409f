/*
 * Settles a request for a borrowed shark while its room is in WAITING_HELP: a shark arrives, the
 * game steps in as lender after a wait, or the request ends with a refund. Both accept handlers
 * share RequireLender and Accept, and the wait is tested in TimeoutLentSharkHandler.RequireTime.
 * The two timeout-lend handlers change no breeding state; an accept action does that.
 * CancelSocialBreeding and BreedingTimeOut share Refund, which pays back the price stored when the
 * request was opened and resets the session.
 */
using Dorvane.BaseGame.Core.Actions;

namespace ZOLT.GameAction.Breeding;

[ActorActionHandleClass(typeof(AcceptLentShark))]
public static class AcceptLentSharkHandler
{
    /// <summary>Answers come late, and to a request that is no longer open nothing happens.</summary>
    [ReplayActionCheck]
    public static void Check(HandlerContext context, AcceptLentShark action) => RequireLender(context, action.breedingRoomId, action.isPlayer);

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, AcceptLentShark action)
    {
        Accept(context, action.breedingRoomId, action.requestId, action.isPlayer);
    }

    /// <summary>Where no player has lent the shark, the game does, and takes its time. Who the players are, the server knows.</summary>
    internal static void RequireLender(HandlerContext context, string? roomId, bool isPlayer)
    {
        // The wait is tested only when the game lends and the room is still waiting; any other
        // state passes, so that a late answer reaches Accept and does nothing there.
        if (!isPlayer && context.PlayerData.GetBreedingStatuses().Find(roomId ?? "") is { state: BreedingState.WAITING_HELP })
        {
            TimeoutLentSharkHandler.RequireTime(context, roomId);
        }
    }

    internal static void Accept(HandlerContext context, string? roomId, string? requestId, bool isPlayer)
    {
        // Without a session in WAITING_HELP nothing is saved and no finish is reported, which
        // keeps late answers out of the tracking.
        if (context.PlayerData.GetBreedingStatuses().Find(roomId ?? "") is { state: BreedingState.WAITING_HELP } session)
        {
            context.PlayerData.GetBreedingStatuses().AcceptLendShark(session.buildingId);
            context.PlayerData.Save();
            BreedingTracker.TrackRequestFinish(context, requestId, success: true, isPlayer);
        }
    }
}

[ActorActionHandleClass(typeof(AcceptLentSharkWorldWide))]
public static class AcceptLentSharkWorldWideHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, AcceptLentSharkWorldWide action)
    {
        // Stricter than AcceptLentShark: an answer that names an earlier session of the same room
        // is refused with an exception, not ignored.
        if (context.PlayerData.GetBreedingStatuses().Find(action.breedingRoomId ?? "")?.sessionId != action.sessionId)
        {
            throw new ValidationException("Session Id mismatch");
        }

        AcceptLentSharkHandler.RequireLender(context, action.breedingRoomId, action.isPlayer);
    }

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, AcceptLentSharkWorldWide action)
    {
        AcceptLentSharkHandler.Accept(context, action.breedingRoomId, action.requestId, action.isPlayer);
    }
}

[ActorActionHandleClass(typeof(TimeoutLentShark))]
public static class TimeoutLentSharkHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, TimeoutLentShark action)
    {
        RequireTime(context, action.breedingRoomId);
        // PreHandle reads breed_name from this same lookup without a null test, so an unknown
        // species has to be refused here.
        if (context.GameConfigCollection.GetBreedConfig().Get(action.requestBreedId ?? "") is null)
        {
            throw new ValidationException("Failed to find borrowed shark breed data.");
        }
    }

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, TimeoutLentShark action)
    {
        // Reports the loan and leaves the session as it is. An action at 5000 for a request
        // created at 4400 gives a wait_time of 600; is_player is 0 because the game lends.
        context.Tessel.NewSigmaGroupWaveBuilder()
            .AddName("breeding_social_shark_lend")
            .AddString("request_id", action.requestId)
            .AddString("breed", context.GameConfigCollection.GetBreedConfig().Get(action.requestBreedId!)!.breed_name)
            .AddString("profile_lend_uid", context.PlayerID)
            .AddNumber("wait_time", context.ActionTime - action.requestCreateTime)
            .AddNumber("is_player", 0)
            .Build();
    }

    internal static void RequireTime(HandlerContext context, string? roomId)
    {
        // ShouldAIHelp wants a room in WAITING_HELP whose lend time is not 0 and lies strictly
        // before the action's time: with 1000, an action at 1000 is refused and one at 1001
        // passes.
        if (!BreedingActionHelper.ShouldAIHelp(context.PlayerData, roomId ?? "", context.ActionTime))
        {
            BreedingStatusData? session = context.PlayerData.GetBreedingStatuses().Find(roomId ?? "");
            throw new ValidationException(
                $"It's not proper time for AI to lend shark to player: {session?.state} {session?.borrowAILendTime} {context.ActionTime}");
        }
    }
}

[ActorActionHandleClass(typeof(TimeoutLentSharkWorldWide))]
public static class TimeoutLentSharkWorldWideHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, TimeoutLentSharkWorldWide action) =>
        TimeoutLentSharkHandler.RequireTime(context, action.breedingRoomId);

    /// <remarks>The shark itself comes with <see cref="AcceptLentSharkWorldWide"/>.</remarks>
    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, TimeoutLentSharkWorldWide action) => Check(context, action);
}

[ActorActionHandleClass(typeof(CancelSocialBreeding))]
public static class CancelSocialBreedingHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, CancelSocialBreeding action) => RequireRefund(context, action.breedingRoomId);

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, CancelSocialBreeding action)
    {
        // Has to precede the report: item_holding is read afterwards and so counts the returned
        // amount, 140 for a player who held 100 and gets 40 back.
        Item refund = Refund(context, action.breedingRoomId, nameof(CancelSocialBreeding));
        context.Tessel.NewSigmaGroupWaveBuilder()
            .AddName("breeding_social_request_recall")
            .AddString("request_id", action.requestId)
            .AddString("item_id", refund.ItemId)
            .AddNumber("item_amount", refund.Amount)
            .AddNumber("item_holding", ItemQueryService.Holding(context.CreateItemActionContext(null), refund.ItemId))
            .Build();
    }

    /// <remarks>What was paid comes back once: only while the request is open.</remarks>
    internal static Item RequireRefund(HandlerContext context, string? roomId)
    {
        BreedingStatusData session = BreedingRooms.Require(context.PlayerData, roomId, BreedingState.WAITING_HELP, "cancel");
        // Taken from the stored price, not computed anew, so 175 paid under a discount comes back
        // as 175 even after the event has ended.
        return BreedingActionHelper.GetRefundCost(context.GameConfigCollection, context.PlayerData, session.buildingId);
    }

    internal static Item Refund(HandlerContext context, string? roomId, string reason)
    {
        // Must come before ResetSession, since both the state test and the refund read the session
        // that is about to be reset.
        Item refund = RequireRefund(context, roomId);
        ItemCommandService.Produce(context.CreateItemActionContext(reason), refund);
        context.PlayerData.GetBreedingStatuses().ResetSession(roomId!);
        context.PlayerData.Save();
        return refund;
    }
}

[ActorActionHandleClass(typeof(BreedingTimeOut))]
public static class BreedingTimeOutHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, BreedingTimeOut action) =>
        CancelSocialBreedingHandler.RequireRefund(context, action.breedingRoomId);

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, BreedingTimeOut action)
    {
        CancelSocialBreedingHandler.Refund(context, action.breedingRoomId, nameof(BreedingTimeOut));
        // Closes the request in the tracking as failed, the counterpart of the success that Accept
        // reports; CancelSocialBreeding sends a recall event instead.
        BreedingTracker.TrackRequestFinish(context, action.requestId, success: false, isPlayer: false);
    }
}
