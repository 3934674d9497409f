/*
 * Starts a breeding session in a free room with two parents that the player names. Check and
 * PreHandle share RequireRecipe, which tests room and parents and yields the recipe; PreHandle
 * then opens the session, fills the room, saves and tracks the start.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.World;

namespace ZOLT.GameAction.Breeding;

[ActorActionHandleClass(typeof(StartBreeding))]
public static class StartBreedingActionHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, StartBreeding action) => RequireRecipe(context, action);

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, StartBreeding action)
    {
        // Must come first: the null-forgiving reads of room and parents below rely on these tests.
        BreedRecipe recipe = RequireRecipe(context, action);
        PlayerData player = context.PlayerData;
        string roomId = action.breedingRoomId!;
        string sessionId = player.GetBreedingStatuses().StartNewNormalSession(
            context.PlayerID, roomId, context.ActionTime, BreedingRooms.GetEvent(context, action.breedingEventID, action.parentBreedIds!));
        BreedingRooms.Fill(context, roomId, action.parentUids!, recipe);
        player.Save();
        // The cost is reported as zero food because starting charges nothing here; the price is
        // taken when the wheel is spun.
        BreedingTracker.TrackStart(context, new()
        {
            SessionId = sessionId,
            RoomId = roomId,
            EntranceUI = action.entranceUI,
            IsRecommend = action.isRecommend,
            RecipeIndex = action.recipeIndex,
            Cost = context.GameConfigCollection.GetItemFactory().SpawnItem(ItemTypeConfig.CurrencyFood, 0),
            EventId = action.eventID,
            BreedingEventId = action.breedingEventID,
        });
    }

    private static BreedRecipe RequireRecipe(HandlerContext context, StartBreeding action)
    {
        // An occupied room is refused before the parents are looked at.
        BreedingRooms.RequireFree(context.PlayerData, action.breedingRoomId);
        return BreedingRooms.RequireParents(
            context, action.parentUids, action.parentBreedIds, action.breedingEventID, isFirstBorrowed: false);
    }
}
