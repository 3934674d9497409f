namespace ZOLT.Server;

internal static class Devices
{
    /// <summary>The profile that a device opens; null for a device that has never been here.</summary>
    /// <param name="database">Where devices are kept.</param>
    /// <param name="device">The digest of its id.</param>
    public static string? FindProfileOfDevice(this ServerDatabase database, string device) =>
        database.Query("SELECT profile_id FROM device WHERE digest = $1", static row => row.GetString(0), device).SingleOrDefault();

    /// <summary>Whoever has logged in or acted last; null while nobody has.</summary>
    public static string? FindLastPlayer(this ServerDatabase database) => database.Query(
        "SELECT profile_id FROM record WHERE key = $1 ORDER BY json_extract(json, '$.time') DESC LIMIT 1",
        static row => row.GetString(0),
        PlayerState.SessionKey).SingleOrDefault();
}
