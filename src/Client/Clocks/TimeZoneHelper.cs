using NodaTime.TimeZones;

namespace ZOLT;

/// <summary>Where the player's clock hangs.</summary>
public static class TimeZoneHelper
{
    private static readonly TzdbDateTimeZoneSource Zones = TzdbDateTimeZoneSource.Default;

    /// <summary>The IANA name of the machine's zone.</summary>
    public static string GetTz()
    {
        string id = TimeZoneInfo.Local.Id;
        return Zones.CanonicalIdMap.ContainsKey(id) ? id : Zones.WindowsToTzdbIds.GetValueOrDefault(id, "Etc/UTC");
    }

    /// <summary>The country that the zone belongs to, in two letters; empty when it belongs to none.</summary>
    public static string GetCountry()
    {
        string zone = Zones.CanonicalIdMap[GetTz()];
        return Zones.ZoneLocations?.FirstOrDefault(l => Zones.CanonicalIdMap[l.ZoneId] == zone)?.CountryCode ?? "";
    }
}
