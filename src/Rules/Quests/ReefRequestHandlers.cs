/*
 * Renews a player's whole set of shark requests, or hands one in for its cost. In both handlers
 * Check throws before the player's data changes, and PreHandle builds on what Check has
 * established. A refresh takes its records from RefreshReefRequestHelper and stores them through
 * the player's ReefRequestProxy; a completion charges, claims and removes a single request. Both
 * save once their changes are made.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.World;

namespace ZOLT.GameAction.ReefRequest;

[ActorActionHandleClass(typeof(RefreshReefRequest))]
public static class RefreshReefRequestHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, RefreshReefRequest action)
    {
        if (!context.PlayerData.GetReefRequestProxy().CanRefresh(context.ActionTime))
        {
            throw new ValidationException("the sharks have no new wishes yet");
        }
    }

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, RefreshReefRequest action)
    {
        ReefRequestProxy requests = context.PlayerData.GetReefRequestProxy();
        // Drawn before the old requests are deleted, so an exception during the draw, such as for
        // a food without a config row, leaves the old ones in place.
        List<ReefRequestData> drawn = RefreshReefRequestHelper.GenerateRequests(context);
        requests.DeleteAllRequest();
        drawn.ForEach(requests.NewRequest);
        // Counts from this action, like the startTime and duration of the new requests. At time
        // 1000 with an interval of 600 they run out at 1600, just when the next refresh falls due.
        requests.SetNextRefreshTime(
            context.ActionTime + context.GameConfigCollection.GetReefRequestConfig().Settings.refresh_interval);
        context.PlayerData.Save();
        foreach (ReefRequestInstance request in requests.GetAll())
        {
            context.Tessel.NewSigmaGroupWaveBuilder()
                .AddName("reef_interaction")
                .AddString("reason", request is ReefRequestInstanceLevelUp
                    ? "ZOLT.ReefRequestInstanceLevelUp"
                    : "ZOLT.ReefRequestInstanceWatchAds")
                .Build();
        }
    }
}

[ActorActionHandleClass(typeof(CompleteReefRequest))]
public static class CompleteReefRequestHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, CompleteReefRequest action)
    {
        if (action.requestId is null
            || context.PlayerData.GetReefRequestProxy().GetByInstanceId(action.requestId) is not { } request)
        {
            throw new ValidationException($"cannot claim reef request : {action.requestId}");
        }

        if (!ItemQueryService.Enough(context.CreateItemActionContext(null), request.GetCost()))
        {
            throw new InsufficientResourcesException();
        }
    }

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, CompleteReefRequest action)
    {
        PlayerData player = context.PlayerData;
        ItemActionContext items = context.CreateItemActionContext(nameof(CompleteReefRequest));
        ReefRequestInstance request = player.GetReefRequestProxy().GetByInstanceId(action.requestId!)!;
        // A video request has an empty cost list, so nothing is consumed for it.
        request.GetCost().ForEach(cost => ItemCommandService.Consume(items, cost));
        request.Claim(items);
        // Removal is by id and does nothing if the claim has already led to OnFishLevelUp deleting
        // the request.
        player.GetReefRequestProxy().DeleteRequest(action.requestId!);
        player.GetMilestoneQuest().UpdateQuestProgress(MilestoneQuestConfig.Type.COMPLETE_SHARK_REQUEST, null);
        player.Save();
    }
}
