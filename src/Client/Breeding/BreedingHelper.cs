using Dorvane.BaseGame.Core.Utils;
using Dorvane.BaseGame.Core.World;
using ZOLT.Client;

namespace ZOLT;

/// <summary>What breeding rooms and pages ask about the player's breeding. Nothing here changes a record.</summary>
public static class BreedingHelper
{
    private const string ExclusiveEvent = "ExclusiveBreeding";
    private const string Promotion = "HappyBreedingPromotion";

    private static GameWorld World => DataManager.DataContext!.GameWorld!;

    /// <summary>The type of the running event with recipes of its own, once the player takes part in it; or null.</summary>
    public static string? GetBreedingEvent() =>
        ExclusiveBreedingEventHelper.GetCurrectLiveEvent(World, TimeUtil.ServerTime, ExclusiveEvent) is { } liveEvent
        && ExclusiveBreedingEventHelper.GetAvailableBreedID(liveEvent, World.Player) is not null
            ? ExclusiveEvent
            : null;

    /// <summary>The type of the running event that makes breeding cheaper, or null.</summary>
    public static string? GetPromotion() =>
        ExclusiveBreedingEventHelper.GetCurrectLiveEvent(World, TimeUtil.ServerTime, Promotion)?.EventType;

    /// <summary>What <see cref="GetPromotion"/> and the exclusive event leave of a price, as the rules will reckon.</summary>
    public static int ComputeDiscount(string childBreedId) => BreedingActionHelper.ComputeDiscount(
        World, TimeUtil.ServerTime, GetPromotion(), GetBreedingEvent(), childBreedId);

    /// <summary>Rooms for the player's own sharks, those with better odds first.</summary>
    public static List<BuildingData> GetNormalBreedingRooms() =>
        [.. new[] { "3003", "3004", "3001" }.SelectMany(DataManager.Buildings!.GetWithConfigId)];

    public static List<BuildingData> GetSocialBreedingRooms() => DataManager.Buildings!.GetWithConfigId("3002");

    /// <summary>The room in which sharks of others breed, or null.</summary>
    public static string? GetSocialBreedingHouse() => GetSocialBreedingRooms().FirstOrDefault()?.Id;

    /// <summary>Rooms with a child on the way or there, the longest wait first.</summary>
    public static List<string> GetBusyBreedingRooms() =>
    [
        .. DataManager.Buildings!.GetWithType(BuildingType.BREEDING_ROOM)
            .Select(static room => room.Id!)
            .Where(static room => BreedingActionHelper.CanSkipBreeding(DataManager.PlayerData!, room))
            .OrderByDescending(GetLeftTime),
    ];

    /// <summary>Seconds until a room's child is there.</summary>
    public static int GetLeftTime(string roomId) => BreedingActionHelper.GetBreedingLeftTime(
        DataManager.GameConfigCollection, DataManager.PlayerData!, roomId, TimeUtil.ServerTime);

    public static bool IsBreedingFinished(string roomId) => BreedingActionHelper.IsBreedingFinished(
        DataManager.GameConfigCollection, DataManager.PlayerData!, roomId, TimeUtil.ServerTime);

    /// <summary>The pair that breeds in a room; null before it has ever had one.</summary>
    public static BreedingCandidate? GetSelectedCandidate(string roomId) =>
        DataManager.BreedingStatuses?.Find(roomId) is { parents_breed.Count: 2 } session
            ? new BreedingCandidate(session.parents_breed, session.breedingEvent)
            : null;

    /// <summary>The state of a room's session.</summary>
    public static BreedingState GetState(string roomId) => DataManager.BreedingStatuses?.Find(roomId)?.state ?? BreedingState.NULL;

    /// <summary>A room's request on the clan's board, or null.</summary>
    public static ClubMessage? GetBorrowSharkRequest(string roomId) =>
        AppFacade.Instance.GetManager<ClanManager>(ManagerName.ClanManager)!.Messages.GetWithCondition(message =>
            message.data is ClubMessageDataBreedingRequest request && request.breedingSessionId == DataManager.BreedingStatuses!.Find(roomId)?.sessionId)
            .FirstOrDefault();

    /// <summary>Seconds until a request for a shark expires.</summary>
    public static long GetBorrowSharkLeftTime(string roomId) =>
        (DataManager.BreedingStatuses?.Find(roomId)?.borrowExpiredTime ?? 0) - TimeUtil.ServerTime;

    /// <summary>Seconds for which such a request is open.</summary>
    public static int GetBorrowSharkExpireTime(string roomId) =>
        DataManager.BreedingStatuses?.Find(roomId)?.type == BreedingType.Clan
            ? DataManager.ConfigBreedingSetting.BorrowSharkExpireTime
            : DataManager.ConfigBreedingSetting.WorldWideBorrowSharkExpireTime;

    /// <summary>The child's odds before the first raise, in percent.</summary>
    public static int ComputeTargetPossibility(string roomId, BreedRecipe recipe) => BreedingActionHelper.ComputePossibility(
        DataManager.GameConfigCollection, DataManager.PlayerData!, roomId, recipe)[IncreaseFoalPossibilityHelper.ChildIndex];

    /// <summary>The part of those odds that is owed to the room.</summary>
    public static int ComputeTargetBonusPossibilityByBuilding(string roomId) =>
        BreedingActionHelper.ComputeRoomBonus(DataManager.GameConfigCollection, DataManager.PlayerData!, roomId);
}
