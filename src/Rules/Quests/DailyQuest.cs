using Dorvane.BaseGame.Core.Utils;
using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>The daily quests a player holds.</summary>
[SerializableDataClass("DailyQuest")]
public sealed class DailyQuest : GameData
{
    /// <summary>At most one for each slot, in the order in which they were added.</summary>
    [SerializableDataField("quests")]
    public List<DailyQuestData> quests = [];

    [SerializableDataField("daily_login_quest")]
    public DailyQuestSignOn signOnQuest = new();

    [SerializableDataField("vip_daily_login_quest")]
    public DailyQuestSignOn vipSignOnQuest = new();

    /// <summary>Server seconds; 0 in a new record.</summary>
    [SerializableDataField("next_refresh_time")]
    public long nextRefreshTimeStamp;

    [SerializableDataField("replace_used")]
    public int replaceUsed;

    /// <summary>Slots that wait for a fresh quest, oldest first.</summary>
    [SerializableDataField("refresh_list")]
    public List<int> refreshList = [];

    public void QueueRefreshQuest(int slot) => refreshList.Add(slot);

    /// <summary>The slot that has waited longest; there must be one.</summary>
    public int FirstRefreshQuest() => refreshList[0];

    /// <summary>Takes all slots that wait out of the queue.</summary>
    public int[] DumpRefreshQuests()
    {
        int[] slots = [.. refreshList];
        refreshList.Clear();
        return slots;
    }
}

[SerializableDataClass("DailyQuestData")]
public sealed class DailyQuestData : QuestData
{
    [SerializableDataField("slot")]
    public int Slot { get; set; }
}

/// <summary>A run of days on which the player came back.</summary>
[SerializableDataClass("DailyQuestSignOn")]
public sealed class DailyQuestSignOn : SerializableDataBase
{
    /// <summary>Server seconds; 0 is never.</summary>
    [SerializableDataField("last_sign_on_time")]
    public long LastSignOnTimeStamp { get; set; }

    [SerializableDataField("continuous_sign_on_dates")]
    public int ContinuousSignOnDates { get; set; }

    /// <summary>Once on every date of UTC.</summary>
    public bool CanClaim(long time) => TimeUtil.HasNewDayBegun(time, LastSignOnTimeStamp);

    /// <summary>The days of the run; 0 when a whole day has been left out.</summary>
    public int ContinuousSignOnCount(long time) =>
        LastSignOnTimeStamp / TimeSpan.SecondsPerDay < (time / TimeSpan.SecondsPerDay) - 1 ? 0 : ContinuousSignOnDates;

    public void OnSignOnClaimed(long actionTime) => (ContinuousSignOnDates, LastSignOnTimeStamp) = (ContinuousSignOnCount(actionTime) + 1, actionTime);
}
