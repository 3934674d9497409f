/*
 * Stores what BreedingProgressionProxy reads and writes; each counter is paired with the time of
 * its last increase, and the proxy takes the count as 0 once a new day has begun since then.
 */
using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>The breeding sessions of a player, one for each breeding building, and three daily counters.</summary>
[SerializableDataClass("BreedingStatusesData")]
public sealed class BreedingStatusesData : GameData
{
    public const int ConfigMigrationVersionClearAllProgress = 0;

    /// <summary>
    /// The proxy also indexes these by buildingId, so a session added here without it stays unknown
    /// to Find until the next load.
    /// </summary>
    [SerializableDataField("status_list")]
    public List<BreedingStatusData> statues = [];

    [SerializableDataField("giveup_times")]
    public int giveup_times;

    [SerializableDataField("giveup_refresh_time")]
    public long giveup_refresh_time;

    [SerializableDataField("lend_times")]
    public int lend_times;

    [SerializableDataField("lend_refresh_time")]
    public long lend_refresh_time;

    [SerializableDataField("skip_duplicated_shark_times")]
    public int skip_duplicated_shark_times;

    [SerializableDataField("skip_duplicated_shark_refresh_time")]
    public long skip_duplicated_shark_refresh_time;

    [SerializableDataField("config_mver")]
    public int ConfigMigrationVersion;
}
