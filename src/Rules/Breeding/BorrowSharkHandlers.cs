/*
 * Opens a breeding request in which one parent is borrowed, from the clan or from players
 * worldwide. Both handlers take the same path: Require tests room, parents and funds and yields
 * recipe and price, the price is consumed, a session is started, and BorrowedBreeding.Begin seats
 * the parents, saves and reports. Begin has to come last, because it works on the session that has
 * just been started. Only the clan path spends a fast-lend coupon and returns the session id.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.World;

namespace ZOLT.GameAction.Breeding;

[ActorActionHandleClass(typeof(BorrowShark))]
public static class BorrowSharkHandler
{
    /// <summary>
    /// Drops the recipe and price: a bad request is refused by an exception from Require, and
    /// PreHandle calls Require again for values of its own.
    /// </summary>
    [ReplayActionCheck]
    public static void Check(HandlerContext context, BorrowShark action) => Require(context, action);

    /// <returns>The id of the session, under which the clan answers.</returns>
    [ReplayActionPreHandle]
    public static object PreHandle(HandlerContext context, BorrowShark action)
    {
        (BreedRecipe recipe, Item price) = Require(context, action);
        PlayerData player = context.PlayerData;
        string roomId = action.breedingRoomId!;
        ItemActionContext items = context.CreateItemActionContext(nameof(BorrowShark));
        ItemCommandService.Consume(items, price);
        if (action.forSocial)
        {
            BreedingRooms.CountForQuests(player, DailyQuestConfig.Type.START_SOCIAL_BREED_TIMES);
        }

        // SpendFastLend runs while the arguments are evaluated, so an owned coupon is consumed
        // before the session starts.
        string sessionId = player.GetBreedingStatuses().StartNewClanSession(
            context.PlayerID,
            roomId,
            context.ActionTime,
            BreedingRooms.GetEvent(context, action.breedingEventID, action.parentBreedIds!),
            context.Random,
            SpendFastLend(items));
        BorrowedBreeding.Begin(context, action, recipe, price, sessionId, "clan");
        return sessionId;
    }

    /// <summary>
    /// The clan price goes in as a method that takes the child's species and a discount in percent.
    /// A price of 250 at 30 percent off gives 250 * 70 / 100 = 175; a discount of -20 gives 300.
    /// </summary>
    private static (BreedRecipe Recipe, Item Price) Require(HandlerContext context, BorrowShark action) =>
        BorrowedBreeding.Require(context, action, action.parentBreedIds, BreedingActionHelper.GetBorrowInClanCost);

    /// <returns>Seconds after which the game lends a shark; 0 without a coupon.</returns>
    private static int SpendFastLend(ItemActionContext items)
    {
        if (ItemQueryService.Own(items, ItemTypeConfig.FaskLendSharkPrivilege) is not FastLendSahrkPrivilegeItem coupon)
        {
            return 0;
        }

        ItemCommandService.Consume(items, ItemTypeConfig.FaskLendSharkPrivilege, 1);
        return coupon.TimeS;
    }
}

[ActorActionHandleClass(typeof(BorrowSharkWorldWide))]
public static class BorrowSharkWorldWideHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, BorrowSharkWorldWide action) => Require(context, action);

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, BorrowSharkWorldWide action)
    {
        (BreedRecipe recipe, Item price) = Require(context, action);
        PlayerData player = context.PlayerData;
        string roomId = action.breedingRoomId!;
        ItemCommandService.Consume(context.CreateItemActionContext(nameof(BorrowSharkWorldWide)), price);
        if (action.forSocial)
        {
            BreedingRooms.CountForQuests(player, DailyQuestConfig.Type.START_SOCIAL_BREED_TIMES);
        }

        // Unlike a clan session, this one gets neither a random source nor coupon seconds, and its
        // id goes no further than Begin.
        string sessionId = player.GetBreedingStatuses().StartNewWorldWideSession(
            context.PlayerID, roomId, context.ActionTime, BreedingRooms.GetEvent(context, action.breedingEventID, action.parentBreedIds!));
        BorrowedBreeding.Begin(context, action, recipe, price, sessionId, "world");
    }

    private static (BreedRecipe Recipe, Item Price) Require(HandlerContext context, BorrowSharkWorldWide action) =>
        BorrowedBreeding.Require(context, action, action.parentBreedIds, BreedingActionHelper.GetBorrowWorldWideCost);
}

internal static class BorrowedBreeding
{
    /// <summary>What is to be bred in a free room, and its price, which the player can pay.</summary>
    public static (BreedRecipe Recipe, Item Price) Require(
        HandlerContext context, BorrowRequest request, List<string>? parentBreedIds, Func<Breed, int, Item> getPrice)
    {
        // An occupied room is turned away before parents and price are looked at; the price needs
        // the recipe, so it comes last.
        BreedingRooms.RequireFree(context.PlayerData, request.breedingRoomId);
        BreedRecipe recipe = BreedingRooms.RequireParents(
            context, request.parentUids, parentBreedIds, request.breedingEventID, isFirstBorrowed: true);
        return (recipe, BreedingRooms.RequirePrice(context, recipe, request.eventID, request.breedingEventID, getPrice));
    }

    /// <summary>Seats the parents in the session that has just begun, and reports it.</summary>
    /// <param name="context">The running action.</param>
    /// <param name="request">The action.</param>
    /// <param name="recipe">What is to be bred.</param>
    /// <param name="price">What the player has paid for it.</param>
    /// <param name="sessionId">The session.</param>
    /// <param name="circle">Who is asked.</param>
    public static void Begin(
        HandlerContext context, BorrowRequest request, BreedRecipe recipe, Item price, string sessionId, string circle)
    {
        string roomId = request.breedingRoomId!;
        BreedingRooms.Fill(context, roomId, request.parentUids!, recipe);
        // Keeps the price as paid, discount included: GetRefundCost rebuilds the refund from this
        // snapshot and throws when there is none. A coupon spent on the request is not part of it.
        context.PlayerData.GetBreedingStatuses().SnapshotCost(roomId, price);
        context.PlayerData.Save();
        BreedingTracker.TrackStart(context, new()
        {
            SessionId = sessionId,
            RoomId = roomId,
            EntranceUI = request.entranceUI,
            IsRecommend = request.isRecommend,
            RecipeIndex = request.recipeIndex,
            Cost = price,
            RequestType = circle,
            BreedingEventId = request.breedingEventID,
        });
    }
}
