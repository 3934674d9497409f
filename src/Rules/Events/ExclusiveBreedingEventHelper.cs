using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.Essential.LiveEvents;

namespace ZOLT;

/// <summary>Reads the event that lets players breed a species which is not to be had otherwise.</summary>
/// <remarks>The event names up to ten species. Which of them a player gets is noted when the event is received.</remarks>
public static class ExclusiveBreedingEventHelper
{
    /// <summary>Species beyond this number are not read.</summary>
    public const int Count = 10;

    /// <summary>An offer from this level on is meant for nobody.</summary>
    private const int LevelOfNobody = 100;

    /// <summary>The event of a type that is on at a time, or null.</summary>
    public static LiveEventItem? GetCurrectLiveEvent(GameWorld world, long time, string? eventId) =>
        !string.IsNullOrEmpty(eventId) && DailyEventHelper.IsUnlocked(world.ConfigCollection, world.Player)
            ? world.LiveEventData.GetEventsWithType(eventId).Find(item => item.IsActive(time, world.PlayerPreference.TimeZone))
            : null;

    /// <summary>The first event of a type that is not over, though it may not have begun; or null.</summary>
    public static LiveEventItem? GetLiveEvent(GameWorld world, long time, string? eventId) =>
        DailyEventHelper.IsUnlocked(world.ConfigCollection, world.Player) ? DailyEventHelper.GetFirstActiveEvent(world.LiveEventData, eventId, time) : null;

    /// <summary>The player's species in the event; null before the event is received.</summary>
    public static string? GetAvailableBreedID(LiveEventItem item, PlayerData playerData) =>
        playerData.GetPeriodicEventData().GetEventReceivedDatum(item.EventType) is { } datum
            ? item.EventParams.GetValueOrDefault($"ExclusiveBreedID{datum.key}")
            : null;

    public static bool IsBreedInEvent(LiveEventItem item, PlayerData playerData, string breedId) =>
        GetAvailableBreedID(item, playerData) == breedId;

    /// <summary>Percent that the event adds to the price of a species; 0 for those that it doesn't name.</summary>
    public static int GetBreedingCostDelta(LiveEventItem item, string breedId) =>
        IndexOf(item, breedId) is > 0 and var index ? GetBreedingCostDelta(item, index) : 0;

    /// <exception cref="ValidationException">The offer names no price.</exception>
    public static int GetBreedingCostDelta(LiveEventItem item, int index) => DailyEventHelper.GetDailyEventParam(item, Key("PriceIncrement", index));

    /// <summary>What the event adds to the chance of a species; 0 for those that it doesn't name.</summary>
    public static int GetPossibilityModifierForBreed(LiveEventItem item, string breedId) =>
        IndexOf(item, breedId) is > 0 and var index ? GetPossibilityModifier(item, index) : 0;

    /// <exception cref="ValidationException">The offer names none.</exception>
    public static int GetPossibilityModifier(LiveEventItem item, int index) => DailyEventHelper.GetDailyEventParam(item, Key("PossibilityModifier", index));

    /// <summary>The first event of a type whose warm-up has begun and that is not over.</summary>
    public static LiveEventItem? GetFirstActiveEvent(LiveEventCollection liveEvents, string eventType, long time) =>
        liveEvents.GetEventsWithType(eventType).Find(item => item.WarmupTimestamp <= time && time < item.EndTimestamp);

    /// <summary>
    /// The offer for a player's level: the one with the highest level that he has reached, else the lowest ahead of him; -1 when there is
    /// none.
    /// </summary>
    public static int GetUtmostIndexForCurrentLevel(LiveEventItem item, int playerLevel)
    {
        (int Index, int Level)[] offers = [.. Enumerable.Range(1, GetMaxIndex(item)).Select(index => (index, GetPlayerLevel(item, index)))];
        (int Index, int Level)[] reached = [.. offers.Where(offer => offer.Level >= 1 && offer.Level <= playerLevel)];
        (int Index, int Level)[] ahead = [.. offers.Where(offer => offer.Level > playerLevel && offer.Level < LevelOfNobody)];
        return reached.Length > 0 ? reached.MaxBy(static offer => offer.Level).Index
            : ahead.Length > 0 ? ahead.MinBy(static offer => offer.Level).Index
            : -1;
    }

    /// <summary>The player has reached the level of an offer.</summary>
    public static bool IsValidForCurrentLevel(LiveEventItem item, int playerLevel) =>
        GetUtmostIndexForCurrentLevel(item, playerLevel) is > 0 and var index && playerLevel >= GetPlayerLevel(item, index);

    /// <summary>All species that the event names.</summary>
    public static List<string> GetAllBreedIDs(LiveEventItem item) =>
        [.. Enumerable.Range(1, GetMaxIndex(item)).Select(index => item.EventParams[Key("ExclusiveBreedID", index)] ?? "").Where(static id => id.Length > 0)];

    private static int IndexOf(LiveEventItem item, string breedId) =>
        Enumerable.Range(1, GetMaxIndex(item)).FirstOrDefault(index => item.EventParams[Key("ExclusiveBreedID", index)] == breedId);

    private static int GetMaxIndex(LiveEventItem item) =>
        Enumerable.Range(1, Count).TakeWhile(index => item.EventParams.ContainsKey(Key("ExclusiveBreedID", index))).Count();

    private static int GetPlayerLevel(LiveEventItem item, int index) => DailyEventHelper.GetDailyEventParam(item, Key("PlayerLevel", index));

    private static string Key(string name, int index) => name + index.ToString();
}
