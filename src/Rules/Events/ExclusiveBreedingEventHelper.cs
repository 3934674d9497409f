using System.Globalization;
using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.Essential.LiveEvents;

namespace ZOLT;

/// <summary>Reads the event that lets players breed a species which is not to be had otherwise.</summary>
/// <remarks>The event names up to ten species. Which of them a player gets is noted when the event is received.</remarks>
public static class ExclusiveBreedingEventHelper
{
    /// <summary>Species beyond this number are not read.</summary>
    public const int Count = 10;

    /// <summary>The event of a type that is on at a time, or null.</summary>
    public static LiveEventItem? GetCurrectLiveEvent(GameWorld world, long time, string? eventId) =>
        !string.IsNullOrEmpty(eventId) && DailyEventHelper.IsUnlocked(world.ConfigCollection, world.Player)
            ? world.LiveEventData.GetEventsWithType(eventId).Find(item => item.IsActive(time, world.PlayerPreference.TimeZone))
            : null;

    /// <summary>The player's species in the event; null before the event is received.</summary>
    public static string? GetAvailableBreedID(LiveEventItem item, PlayerData playerData) =>
        playerData.GetPeriodicEventData().GetEventReceivedDatum(item.EventType) is { } datum
            ? item.EventParams.GetValueOrDefault($"ExclusiveBreedID{datum.key}")
            : null;

    public static bool IsBreedInEvent(LiveEventItem item, PlayerData playerData, string breedId) =>
        GetAvailableBreedID(item, playerData) == breedId;

    /// <summary>Percent that the event adds to the price of a species; 0 for those that it doesn't name.</summary>
    public static int GetBreedingCostDelta(LiveEventItem item, string breedId)
    {
        for (int index = 1; index <= Count && item.EventParams.TryGetValue(Key("ExclusiveBreedID", index), out string? id); index++)
        {
            if (id == breedId)
            {
                return int.Parse(
                    item.EventParams.GetValueOrDefault(Key("PriceIncrement", index)) ?? "0",
                    NumberStyles.AllowLeadingSign,
                    CultureInfo.InvariantCulture);
            }
        }

        return 0;
    }

    private static string Key(string name, int index) => name + index.ToString(CultureInfo.InvariantCulture);
}
