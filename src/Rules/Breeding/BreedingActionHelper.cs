using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.Essential.LiveEvents;

namespace ZOLT;

/// <summary>What handlers and pages ask alike about the breeding in a room. A room is named by its building's uid.</summary>
public static class BreedingActionHelper
{
    /// <summary>A player with fewer sharks breeds for the first time, and the wheel helps.</summary>
    private const int FirstBreedingSharks = 3;

    /// <summary>Kinds of room that improve the child's odds.</summary>
    public static readonly IReadOnlyList<string> PremiumRooms = [BuildingConfig.DeluxeBreedingRoom, BuildingConfig.GoldenBreedingRoom];

    public static bool IsPremiumRoom(PlayerData playerData, string? roomId) =>
        playerData.GetBuildings().Get(roomId) is { } room && PremiumRooms.Contains(room.ConfigId);

    /// <summary>Whether a room is the one for borrowed parents.</summary>
    public static bool IsSocialRoom(PlayerData playerData, string? roomId) =>
        playerData.GetBuildings().Get(roomId)?.ConfigId == BuildingConfig.SocialBreedingRoom;

    /// <summary>The recipe of a session.</summary>
    /// <exception cref="BreedRecipeNotExistException">The room has never had parents.</exception>
    public static BreedRecipe GetRecipe(GameConfigCollection configs, PlayerData playerData, string roomId)
    {
        BreedingStatusData? session = playerData.GetBreedingStatuses().Find(roomId);
        return configs.GetBreedRecipeRepository().GetRecipe([.. session?.parents_breed ?? []], session?.breedingEvent);
    }

    /// <summary>The species of the child.</summary>
    /// <exception cref="BreedNotExistException">The room has never had parents.</exception>
    public static Breed GetTarget(GameConfigCollection configs, PlayerData playerData, string roomId) =>
        configs.GetBreedRepository().Get<Breed>(playerData.GetBreedingStatuses().Find(roomId)?.child_breed ?? "");

    /// <summary>What consoles a player when the wheel stops on a parent.</summary>
    public static Item GetReward(GameConfigCollection configs, PlayerData playerData, string roomId, int index) =>
        GetTarget(configs, playerData, roomId).GetBreedingReward(index);

    /// <summary>Seconds that the child would need without the bonus that all players have.</summary>
    public static int GetOriginalBreedingNeedTime(GameConfigCollection configs, PlayerData playerData, string roomId) =>
        GetTarget(configs, playerData, roomId).BreedTimeS;

    /// <summary>Seconds that the child needs.</summary>
    public static int GetBreedingNeedTime(GameConfigCollection configs, PlayerData playerData, string roomId) =>
        GetBreedingNeedTime(configs, GetTarget(configs, playerData, roomId));

    /// <summary>Seconds that a child of a species needs.</summary>
    public static int GetBreedingNeedTime(GameConfigCollection configs, Breed child)
    {
        int reduction = configs.GetBreedingSettingConfig().BreedingTimeReductionPercentage;
        return (int)((100 - reduction) * (long)child.BreedTimeS / 100f);
    }

    /// <summary>Seconds until the child is there; 0 or less once it is.</summary>
    public static int GetBreedingLeftTime(GameConfigCollection configs, PlayerData playerData, string roomId, long time)
    {
        long start = playerData.GetBreedingStatuses().Find(roomId)?.startTime ?? 0;
        return (int)Math.Clamp(GetBreedingNeedTime(configs, playerData, roomId) + start - time, int.MinValue, int.MaxValue);
    }

    public static bool IsBreedingFinished(GameConfigCollection configs, PlayerData playerData, string roomId, long time) =>
        CanSkipBreeding(playerData, roomId) && GetBreedingLeftTime(configs, playerData, roomId, time) < 1;

    /// <summary>The child's time runs, or has run out.</summary>
    public static bool CanSkipBreeding(PlayerData playerData, string roomId) =>
        playerData.GetBreedingStatuses().Find(roomId) is { state: BreedingState.BREEDING };

    /// <summary>The player owns a shark of the child's species already.</summary>
    public static bool IsBreedDuplicated(GameConfigCollection configs, PlayerData playerData, string roomId) =>
        playerData.GetFishes().OwnsBreed(GetTarget(configs, playerData, roomId).BreedId);

    /// <summary>The room in which a shark is a parent, until the child is there; or null.</summary>
    public static string? GetBreedingRoomOccupyingShark(
        GameConfigCollection configs, PlayerData playerData, string sharkUid, long time) =>
        playerData.GetBreedingStatuses().GetSessionsWithShark(sharkUid).Find(session => session.state switch
        {
            BreedingState.CHOOSED or BreedingState.WAITING_HELP => true,
            BreedingState.BREEDING => !IsBreedingFinished(configs, playerData, session.buildingId, time),
            _ => false,
        })?.buildingId;

    /// <summary>The first parent that something keeps from breeding, or null.</summary>
    public static FishData? GetBusyParent(PlayerData playerData, long time, IEnumerable<string> parentUids)
    {
        FishDatasProxy fishes = playerData.GetFishes();
        return fishes.Get(parentUids.FirstOrDefault(uid => fishes.IsBusy(uid, time)));
    }

    public static bool IsFirstBreeding(PlayerData playerData) => playerData.GetFishes().GetAll().Count < FirstBreedingSharks;

    /// <summary>Percent that events take off the price of breeding a species; negative when they add to it.</summary>
    /// <param name="world">The player's world.</param>
    /// <param name="time">Server seconds.</param>
    /// <param name="eventId">What the page says is on of the events that make breeding cheaper.</param>
    /// <param name="breedingEventId">The same for the events with recipes of their own.</param>
    /// <param name="childBreedId">The species.</param>
    /// <exception cref="ValidationException">The event is of another kind.</exception>
    public static int ComputeDiscount(GameWorld world, long time, string? eventId, string? breedingEventId, string childBreedId)
    {
        int discount = DailyEventHelper.GetActiveEventParam(world, time, eventId, DailyEventHelper.GetEventCostDiscount);
        return ExclusiveBreedingEventHelper.GetCurrectLiveEvent(world, time, breedingEventId) is { } liveEvent
            ? discount - ExclusiveBreedingEventHelper.GetBreedingCostDelta(liveEvent, childBreedId)
            : discount;
    }

    /// <summary>The event's type if two parents breed the event's species, or else null.</summary>
    /// <exception cref="BreedRecipeNotExistException">The parents have no recipe.</exception>
    public static string? GetValidBreedingEventID(
        GameConfigCollection configs, PlayerData playerData, LiveEventItem? liveEvent, IReadOnlyList<string> parentBreedIds) =>
        liveEvent is not null
        && ExclusiveBreedingEventHelper.IsBreedInEvent(
            liveEvent, playerData, configs.GetBreedRecipeRepository().GetRecipe([.. parentBreedIds], liveEvent.EventType).Child)
            ? liveEvent.EventType
            : null;

    /// <summary>The price of one turn of the wheel.</summary>
    /// <param name="context">Whose turn it is.</param>
    /// <param name="roomId">The room; the one for borrowed parents has prices of its own.</param>
    /// <param name="child">The species of the child.</param>
    /// <param name="discount">Percent; a negative one makes it dearer.</param>
    public static Item GetBreedingCost(ItemActionContext context, string roomId, Breed child, int discount)
    {
        if (ItemQueryService.Enough(context, ItemTypeConfig.FreeBreedingPrivilege, 1))
        {
            discount = 100;
        }

        return IsSocialRoom(context.PlayerData, roomId)
            ? GetBorrowWorldWideCost(child, discount)
            : Discounted(child.GetBreedingCost(), discount);
    }

    /// <inheritdoc cref="GetBreedingCost"/>
    public static Item GetBorrowInClanCost(Breed child, int discount) => Discounted(child.GetClanBreedingCost(), discount);

    /// <inheritdoc cref="GetBreedingCost"/>
    public static Item GetBorrowWorldWideCost(Breed child, int discount) => Discounted(child.GetWorldBreedingCost(), discount);

    /// <summary>What a withdrawn request for a shark gives back.</summary>
    /// <exception cref="ValidationException">Nothing was paid.</exception>
    public static Item GetRefundCost(GameConfigCollection configs, PlayerData playerData, string roomId) =>
        playerData.GetBreedingStatuses().Find(roomId)?.cost_snapshot is { } paid
            ? configs.GetItemFactory().SpawnItem(paid)
            : throw new ValidationException($"nothing was paid for room {roomId}");

    /// <summary>The odds with which a pair starts in a room: parent A, parent B and the child.</summary>
    public static int[] ComputePossibility(GameConfigCollection configs, PlayerData playerData, string roomId, BreedRecipe recipe) =>
        BreedRecipeHelper.ComputePossibility(recipe, ComputeRoomBonus(configs, playerData, roomId));

    /// <summary>Percent that the room adds to the child's odds.</summary>
    public static int ComputeRoomBonus(GameConfigCollection configs, PlayerData playerData, string roomId) =>
        IsPremiumRoom(playerData, roomId) ? configs.GetBreedingSettingConfig().PremiumBreedingBonusPercentage : 0;

    /// <summary>Nobody has lent a shark for so long that the game does.</summary>
    public static bool ShouldAIHelp(PlayerData playerData, string roomId, long time) =>
        playerData.GetBreedingStatuses().Find(roomId) is { state: BreedingState.WAITING_HELP, borrowAILendTime: not 0 } session
        && session.borrowAILendTime < time;

    public static bool IsLendSharkTimesAvailable(GameConfigCollection configs, PlayerData playerData, long time) =>
        playerData.GetBreedingStatuses().GetLendTimes(time) < configs.GetBreedingSettingConfig().LendSharkLimit;

    private static Item Discounted(Item price, int discount)
    {
        price.Amount = price.Amount * Math.Max(0, 100 - discount) / 100;
        return price;
    }
}
