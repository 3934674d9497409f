using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>What the player has achieved in a lifetime.</summary>
[SerializableDataClass("PlayerStatistics")]
public sealed class PlayerStatistics : GameData
{
    public const int MigrationVersionInitTotalGainedShark = 0;
    public const int MigrationVersionInitTotalGainedAdultShark = 1;

    [SerializableDataField("total_shark_gained")]
    public long totalGainedShark;

    [SerializableDataField("total_adult_shark_gained")]
    public long totalGainedAdultShark;

    /// <summary>Adult sharks gained in the month that <see cref="monthGainedAdultSharkFlag"/> names.</summary>
    [SerializableDataField("month_adult_shark_gained")]
    public long monthGainedAdultShark;

    /// <summary>Year × 100 + month, in UTC.</summary>
    [SerializableDataField("month_adult_shark_gained_flag")]
    public int monthGainedAdultSharkFlag;

    [SerializableDataField("mver")]
    public int MigrationVersion { get; set; }
}
