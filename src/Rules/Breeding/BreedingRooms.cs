using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.World;

namespace ZOLT.GameAction.Breeding;

/// <summary>What the breeding handlers require before anything changes.</summary>
internal static class BreedingRooms
{
    /// <summary>The session of a room.</summary>
    /// <param name="player">Whose room it is.</param>
    /// <param name="roomId">The room.</param>
    /// <param name="state">How far the breeding there must be.</param>
    /// <param name="purpose">What is to be done, for the message.</param>
    /// <exception cref="ValidationException">The breeding there is not that far, or further.</exception>
    public static BreedingStatusData Require(PlayerData player, string? roomId, BreedingState state, string purpose) =>
        player.GetBreedingStatuses().Find(roomId ?? "") is { } session && session.state == state
            ? session
            : throw new ValidationException($"breeding state must be {state} in order to {purpose}");

    /// <remarks>A second breeding over a running one would wipe it, and what was paid for it.</remarks>
    /// <exception cref="ValidationException">Nothing can be bred there now.</exception>
    public static void RequireFree(PlayerData player, string? roomId)
    {
        if (player.GetBuildings().Get(roomId) is not { Type: (int)BuildingType.BREEDING_ROOM } room || !room.IsWorking())
        {
            throw new ValidationException($"there is no breeding room {roomId}");
        }

        if (player.GetBreedingStatuses().Find(roomId!) is { state: not (BreedingState.NULL or BreedingState.CHOOSING) })
        {
            throw new ValidationException($"breeding room {roomId} is in use");
        }
    }

    /// <summary>Checks the parents and finds their recipe.</summary>
    /// <param name="context">The running action.</param>
    /// <param name="uids">What the session is to know the parents by; pages name their species here too.</param>
    /// <param name="breedIds">Their species.</param>
    /// <param name="breedingEventId">What the page says is on of the events with recipes of their own.</param>
    /// <param name="isFirstBorrowed">The recipe's first parent is still to be lent by somebody.</param>
    public static BreedRecipe RequireParents(
        HandlerContext context, List<string>? uids, List<string>? breedIds, string? breedingEventId, bool isFirstBorrowed)
    {
        PlayerData player = context.PlayerData;
        if (uids is not [var first, var second] || breedIds is not { Count: 2 })
        {
            throw new ValidationException("A breeding needs two parents");
        }

        if (first == second)
        {
            throw new ValidationException("Parents are same!");
        }

        BreedRecipe recipe = context.GameConfigCollection.GetBreedRecipeRepository()
            .GetRecipe([.. breedIds], GetEvent(context, breedingEventId, breedIds));
        if (!BreedFacade.IsUnlocked(context.GameConfigCollection, player, recipe.Child))
        {
            throw new ValidationException("Breed is locked! " + recipe.Child);
        }

        if (recipe.Parents.Skip(isFirstBorrowed ? 1 : 0).FirstOrDefault(parent => !player.GetFishes().OwnsBreed(parent)) is { } missing)
        {
            throw new ValidationException($"The player has no shark of the parent {missing}");
        }

        return BreedingActionHelper.GetBusyParent(player, context.ActionTime, uids) is null
            ? recipe
            : throw new ValidationException("Parents are busy, cannot breed. Free them, or choose different sharks as parents");
    }

    /// <summary>The event with recipes of its own if it is on and the parents breed its species, or else null.</summary>
    public static string? GetEvent(HandlerContext context, string? breedingEventId, List<string> parentBreedIds) =>
        BreedingActionHelper.GetValidBreedingEventID(
            context.GameConfigCollection,
            context.PlayerData,
            ExclusiveBreedingEventHelper.GetCurrectLiveEvent(context.GameWorld, context.ActionTime, breedingEventId),
            parentBreedIds);

    /// <summary>The price of borrowing a parent, which the player can pay.</summary>
    /// <inheritdoc cref="RequirePrice(ItemActionContext, Item)" path="/exception"/>
    public static Item RequirePrice(
        HandlerContext context, BreedRecipe recipe, string? eventId, string? breedingEventId, Func<Breed, int, Item> getPrice)
    {
        Item price = getPrice(
            context.GameConfigCollection.GetBreedRepository().Get<Breed>(recipe.Child),
            BreedingActionHelper.ComputeDiscount(context.GameWorld, context.ActionTime, eventId, breedingEventId, recipe.Child));
        RequirePrice(context.CreateItemActionContext(null), price);
        return price;
    }

    /// <exception cref="InsufficientResourcesException">The player cannot pay.</exception>
    public static void RequirePrice(ItemActionContext items, Item price)
    {
        if (!ItemQueryService.Enough(items, price.ItemId, price.Amount))
        {
            throw new InsufficientResourcesException();
        }
    }

    /// <summary>Seats the parents in a session that has just begun.</summary>
    public static void Fill(HandlerContext context, string roomId, List<string> parentUids, BreedRecipe recipe)
    {
        BreedingProgressionProxy breeding = context.PlayerData.GetBreedingStatuses();
        breeding.SetActors(roomId, [.. parentUids], recipe);
        breeding.SetPossibilities(
            roomId, [.. BreedingActionHelper.ComputePossibility(context.GameConfigCollection, context.PlayerData, roomId, recipe)]);
    }

    public static void CountForQuests(PlayerData player, DailyQuestConfig.Type type, object? questEvent = null)
    {
        player.GetDailyQuest().UpdateQuestProgress(type, questEvent);
        player.GetMilestoneQuest().UpdateQuestProgress((MilestoneQuestConfig.Type)type, questEvent);
    }
}
