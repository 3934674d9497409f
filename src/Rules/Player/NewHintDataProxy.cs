/*
 * Reads and writes the player's "new" marks and the times up to which notifications were read.
 * Lasting marks are simply present or absent, while daily marks share one timestamp that decides
 * for all of them whether they still count.
 */
using Dorvane.BaseGame.Core.Utils;
using Dorvane.BaseGame.Core.World;

namespace ZOLT;

/// <summary>Which parts of the game carry a "new" mark. Daily marks end at midnight UTC.</summary>
public sealed class NewHintDataProxy : RecordProxy<NewHintData>
{
    public void Set(NewHintType type, bool isOn)
    {
        if (isOn)
        {
            Record.hints[type.ToString()] = true;
        }
        else
        {
            // Off is stored as absence, which Get reads as false.
            Record.hints.Remove(type.ToString());
        }
    }

    public bool Get(NewHintType type) => Record.hints.GetValueOrDefault(type.ToString());

    public void SetDaily(string name, NewDailyHintState state, long actionTime)
    {
        // Old marks must go before the timestamp moves; otherwise yesterday's would count as
        // today's.
        if (IsDailyHintsExpired(actionTime))
        {
            Record.dailyHints.Clear();
        }

        Record.dailyHints[name] = state;
        Record.lastDailyHintTimestamp = actionTime;
    }

    /// <summary>
    /// Reading clears nothing: expired marks stay in the record until the next SetDaily. An unknown
    /// name gives NULL too, being the enum's zero value.
    /// </summary>
    public NewDailyHintState GetDaily(string name, long actionTime) =>
        IsDailyHintsExpired(actionTime) ? NewDailyHintState.NULL : Record.dailyHints.GetValueOrDefault(name);

    public bool IsDailyHintsExpired(long actionTime) => TimeUtil.HasNewDayBegun(actionTime, Record.lastDailyHintTimestamp);

    public void SetClanNotificationReadTimestamp(ClanNotificationLogType type, long time) =>
        Record.clanNotificationLog[type.ToString()] = time;

    /// <summary>
    /// Gives 0 for a type that was never read.
    /// </summary>
    public long GetClanNotificationReadTimestamp(ClanNotificationLogType type) =>
        Record.clanNotificationLog.GetValueOrDefault(type.ToString());

    public void SetEventNotificationReadTimestamp(EventNotificationLogType type, long time) =>
        Record.eventNotificationLog[type.ToString()] = time;

    public long GetEventNotificationReadTimestamp(EventNotificationLogType type) =>
        Record.eventNotificationLog.GetValueOrDefault(type.ToString());
}
