using Dorvane.BaseGame.Core.Utils;
using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.Essential.Messages;
using ZOLT.Client;

namespace ZOLT;

public enum BreedingRoomKind
{
    Normal,
    Premium,
    Social,
}

/// <summary>What breeding rooms and pages ask about the player's breeding. Nothing here changes a record.</summary>
public static class BreedingHelper
{
    private const string ExclusiveEvent = "ExclusiveBreeding";

    /// <summary>Of sharks that others lend.</summary>
    private const int BorrowedLevel = 5;

    internal static GameWorld World => DataManager.DataContext!.GameWorld!;

    internal static PlayerMessageManager Mail => AppFacade.Instance.RequireManager<PlayerMessageManager>(ManagerName.PlayerMessage);

    /// <summary>The type of the running event with recipes of its own, once the player takes part in it; or null.</summary>
    public static string? GetBreedingEvent() => GetEventBreedID(ExclusiveEvent) is null ? null : ExclusiveEvent;

    /// <summary>That event, if it offers a species to the player; or null.</summary>
    public static string? GetBreedingEvent(string childBreedId) => GetEventBreedID(ExclusiveEvent) == childBreedId ? ExclusiveEvent : null;

    /// <summary>That event, if a pair breeds the species that it offers to the player; or null.</summary>
    public static string? GetBreedingEvent(string[] parentBreedIds) =>
        DataManager.BreedRecipes.HasRecipe(parentBreedIds, ExclusiveEvent)
            ? GetBreedingEvent(DataManager.BreedRecipes.GetRecipe(parentBreedIds, ExclusiveEvent).Child)
            : null;

    /// <summary>The species that such an event offers to the player while it runs, or null.</summary>
    public static string? GetEventBreedID(string breedingEvent) =>
        ExclusiveBreedingEventHelper.GetCurrectLiveEvent(World, TimeUtil.ServerTime, breedingEvent) is { } liveEvent
            ? ExclusiveBreedingEventHelper.GetAvailableBreedID(liveEvent, World.Player)
            : null;

    public static bool IsUnlocked(string breedId) => BreedFacade.IsUnlocked(DataManager.GameConfigCollection, DataManager.PlayerData!, breedId);

    public static BreedingRoomKind GetRoomKind(string roomId) =>
        BreedingActionHelper.IsPremiumRoom(DataManager.PlayerData!, roomId) ? BreedingRoomKind.Premium
        : BreedingActionHelper.IsSocialRoom(DataManager.PlayerData!, roomId) ? BreedingRoomKind.Social
        : BreedingRoomKind.Normal;

    /// <summary>Rooms for the player's own sharks, those with better odds first.</summary>
    public static List<BuildingData> GetNormalBreedingRooms() =>
        [.. BreedingActionHelper.PremiumRooms.Append(BuildingConfig.BreedingRoom).SelectMany(DataManager.Buildings!.GetWithConfigId)];

    public static List<BuildingData> GetNormalBreedingRoomsWithCondition(Predicate<BuildingData> condition) => GetNormalBreedingRooms().FindAll(condition);

    public static List<BuildingData> GetSocialBreedingRooms() => DataManager.Buildings!.GetWithConfigId(BuildingConfig.SocialBreedingRoom);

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

    /// <summary>The species of a room's child.</summary>
    public static Breed GetTarget(string roomId) => BreedingActionHelper.GetTarget(DataManager.GameConfigCollection, DataManager.PlayerData!, roomId);

    /// <summary>Seconds that it needs in all.</summary>
    public static int GetNeedTime(string roomId) => BreedingActionHelper.GetBreedingNeedTime(DataManager.GameConfigCollection, DataManager.PlayerData!, roomId);

    /// <summary>Seconds until a room's child is there.</summary>
    public static int GetLeftTime(string roomId) => BreedingActionHelper.GetBreedingLeftTime(
        DataManager.GameConfigCollection, DataManager.PlayerData!, roomId, TimeUtil.ServerTime);

    public static bool IsBreedingFinished(string roomId) => BreedingActionHelper.IsBreedingFinished(
        DataManager.GameConfigCollection, DataManager.PlayerData!, roomId, TimeUtil.ServerTime);

    /// <summary>The pair that breeds in a room; null before it has ever had one.</summary>
    public static BreedingCandidate? GetSelectedCandidate(string roomId) =>
        DataManager.BreedingStatuses?.Find(roomId) is { parents_breed.Count: 2 } session
            ? new BreedingCandidate().Load(session)
            : null;

    /// <summary>The state of a room's session.</summary>
    public static BreedingState GetState(string roomId) => DataManager.BreedingStatuses?.Find(roomId)?.state ?? BreedingState.NULL;

    /// <summary>A room's request on the clan's board, or null.</summary>
    public static ClubMessage? GetBorrowSharkRequest(string roomId) =>
        AppFacade.Instance.RequireManager<ClanManager>(ManagerName.ClanManager).Messages.GetWithCondition(message =>
            message.data is ClubMessageDataBreedingRequest request && request.breedingSessionId == DataManager.BreedingStatuses!.Find(roomId)?.sessionId)
            .FirstOrDefault();

    public static ClubMessageDataBreedingRequest? GetBorrowSharkRequestData(string roomId) =>
        GetBorrowSharkRequest(roomId)?.data as ClubMessageDataBreedingRequest;

    /// <summary>What others could lend: a shark of every species that the player has unlocked, but for those of events.</summary>
    public static List<FishData> GetBorrowableSharks() =>
    [
        .. DataManager.Breeds.GetBreedsWithConditon<NormalBreed>(static breed => IsUnlocked(breed.BreedId)).Select(
            static breed => new FishData(breed.BreedId, Base64Util.Encode(SharkNames.Of(breed)), breed, BorrowedLevel, null, isNew: false, skin: 0)),
    ];

    /// <summary>The species that a room has asked for.</summary>
    public static string GetBorrowSharkBreed(string roomId) => DataManager.BreedingStatuses!.Find(roomId)!.GetBorrowedBreed();

    public static string? GetSocialBreedingSessionID(string roomId) => DataManager.BreedingStatuses!.Find(roomId)?.sessionId;

    /// <summary>The word that a member of the clan has lent the shark, or null.</summary>
    public static PlayerMessage? GetClanHelpMessage(string roomId) =>
        Mail.GetAllByType(MsgTypes.LENT_SHARK_IN_CLAN).Find(message => IsForSession(message, roomId));

    /// <summary>The word that somebody has, or null.</summary>
    public static PlayerMessage? GetWorldWideHelpMessage(string roomId) =>
        Mail.GetAllByType(MsgTypes.LENT_SHARK_WORLD_WIDE).Find(message => IsWorldWideHelpMessageValid(message, roomId));

    /// <summary>It answers the request that is open in a room.</summary>
    public static bool IsWorldWideHelpMessageValid(PlayerMessage playerMessage, string roomId) =>
        GetState(roomId) == BreedingState.WAITING_HELP && IsForSession(playerMessage, roomId);

    /// <summary>Seconds until a request for a shark expires.</summary>
    public static long GetBorrowSharkLeftTime(string roomId) =>
        (DataManager.BreedingStatuses?.Find(roomId)?.borrowExpiredTime ?? 0) - TimeUtil.ServerTime;

    /// <summary>Seconds for which such a request is open.</summary>
    public static int GetBorrowSharkExpireTime(string roomId) =>
        DataManager.BreedingStatuses?.Find(roomId)?.type == BreedingType.Clan
            ? DataManager.ConfigBreedingSetting.BorrowSharkExpireTime
            : DataManager.ConfigBreedingSetting.WorldWideBorrowSharkExpireTime;

    /// <summary>The child's odds before the first raise, in percent.</summary>
    /// <param name="breedingEvent">The event under which the pair breeds, or null.</param>
    public static int ComputeTargetPossibility(string roomId, string[] parentBreedIds, string? breedingEvent)
    {
        BreedRecipe recipe = DataManager.BreedRecipes.GetRecipe(parentBreedIds, breedingEvent);
        return ComputeTargetMergingSameParent(
            recipe, BreedingActionHelper.ComputePossibility(DataManager.GameConfigCollection, DataManager.PlayerData!, roomId, recipe));
    }

    /// <summary>A parent of the child's own species counts as the child.</summary>
    public static int ComputeTargetMergingSameParent(BreedRecipe recipe, int[] possibilities) =>
        possibilities.Where((_, index) => BreedRecipeHelper.GetSharkByIndex(recipe, index) == recipe.Child).Sum();

    /// <summary>The part of those odds that is owed to the room.</summary>
    public static int ComputeTargetBonusPossibilityByBuilding(string roomId) =>
        BreedingActionHelper.ComputeRoomBonus(DataManager.GameConfigCollection, DataManager.PlayerData!, roomId);

    private static bool IsForSession(PlayerMessage message, string roomId) =>
        message.properties?.GetValueOrDefault(BorrowSharkWorldWideMsgProps.SESSION_ID) == GetSocialBreedingSessionID(roomId);
}
