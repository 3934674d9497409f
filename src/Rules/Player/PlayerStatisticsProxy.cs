/*
 * Keeps the lifetime and monthly shark counts in the PlayerStatistics record. Both counting
 * methods change the record first, then notify the data owner if there is one, and save last, so
 * listeners already see the new numbers.
 */
using Dorvane.BaseGame.Core.Utils;
using Dorvane.BaseGame.Core.World;

namespace ZOLT;

/// <summary>Counts what the player achieves.</summary>
public sealed class PlayerStatisticsProxy : RecordProxy<PlayerStatistics>
{
    public PlayerStatistics StatisticsData => Record;

    public override void OnMigration()
    {
        // The two tests run in sequence, so a record at version 0 leaves at 2 in one call.
        if (Record.MigrationVersion == PlayerStatistics.MigrationVersionInitTotalGainedShark)
        {
            Record.MigrationVersion++;
        }

        if (Record.MigrationVersion == PlayerStatistics.MigrationVersionInitTotalGainedAdultShark)
        {
            Record.MigrationVersion++;
        }
    }

    public void OnNewShark()
    {
        Record.totalGainedShark++;
        DataOwner?.OnPlayerDataUpdated(PlayerDataUpdateEventConst.StatisticsChangedGainedShark);
        Save();
    }

    public void OnNewAdultShark(long actionTime)
    {
        Record.totalGainedAdultShark++;
        DateTime date = TimeUtil.ConvertSecondsToDateTime(actionTime);
        int month = (date.Year * 100) + date.Month;
        // Compare before the flag is overwritten below: with flag 202403, an adult gained in April
        // 2024 gives month 202404 and restarts the count at 1.
        Record.monthGainedAdultShark = month == Record.monthGainedAdultSharkFlag ? Record.monthGainedAdultShark + 1 : 1;
        Record.monthGainedAdultSharkFlag = month;
        DataOwner?.OnPlayerDataUpdated(PlayerDataUpdateEventConst.StatisticsChangedAdultShark);
        Save();
    }
}
