using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.Log;
using Dorvane.BaseGame.Core.Random;
using Dorvane.BaseGame.Core.World;

namespace ZOLT;

/// <summary>The daily quests that the player holds, at most one for each slot.</summary>
public sealed class DailyQuestProxy : RecordProxy<DailyQuest>
{
    private const int ReplacementsPerDay = 1;
    private const int NoType = 0;

    private readonly List<DailyQuestBase> quests = [];

    public IReadOnlyList<DailyQuestBase> Quests => quests;

    private DailyQuestConfig Config => GameConfigCollection.GetDailyQuestConfig();

    private DailyQuestFactory Factory => GameConfigCollection.GetDailyQuestFactory();

    public override void PostLoad(GameConfigCollection gameConfigCollection)
    {
        base.PostLoad(gameConfigCollection);
        quests.Clear();
        foreach (DailyQuestData data in Record.quests)
        {
            // The record stays in its slot until the next refresh, so that nothing is lost to a newer table.
            if (Factory.CreateQuest(data) is { } quest)
            {
                quests.Add(quest);
            }
            else
            {
                ShareLog.Instance.Warn($"Daily quest {data.QuestId} in slot {data.Slot} passed over: no rule counts it");
            }
        }
    }

    public DailyQuestBase? GetBySlot(int slot) => quests.Find(quest => quest.Slot == slot);

    public DailyQuestBase? GetByID(int questID) => quests.Find(quest => quest.QuestId == questID);

    public List<DailyQuestBase> GetByType(DailyQuestConfig.Type questType) =>
        quests.FindAll(quest => quest.Type == questType);

    public bool IsUnlocked() => IsOpen(FeatureUnlockConfigItem.eFeature.DailyQuest);

    public bool IsUnlocked2() => IsOpen(FeatureUnlockConfigItem.eFeature.DailyQuest2);

    public bool IsUnlocked3() => IsOpen(FeatureUnlockConfigItem.eFeature.DailyQuest3);

    public bool IsSlotUnlocked(int slot) =>
        (Config.SlotTier1.Contains(slot) && IsUnlocked())
        || (Config.SlotTier2.Contains(slot) && IsUnlocked2())
        || (Config.SlotTier3.Contains(slot) && IsUnlocked3());

    public bool IsCooling() => Record.refreshList.Count > 0 || Record.replaceUsed > 0;

    public int RefreshListCount() => Record.refreshList.Count;

    /// <summary>Seconds until the next refresh is due.</summary>
    public int CoolDownLeftTime(long time) => (int)Math.Clamp(Record.nextRefreshTimeStamp - time, 0, int.MaxValue);

    public bool CanRefreshQuest(long time) => CoolDownLeftTime(time) < 1;

    public bool CanReplaceQuest() => Record.replaceUsed < ReplacementsPerDay;

    /// <summary>Whether the slot has a quest that could take the place of the present one.</summary>
    public bool HasReplacement(int slot) =>
        GetBySlot(slot) is not null
        && Config.GetSlotConfig(slot).quests.Exists(id => Factory.CanCreate(Config.GetQuestConfig(id), DataOwner!));

    public void InitDefaultQuests(PlayerData playerData, IRandom random, long actionTime)
    {
        Record.quests.Clear();
        quests.Clear();
        RefreshQuests(playerData, random, actionTime);
    }

    /// <summary>Fills every slot anew and gives the day's replacement back.</summary>
    /// <remarks>Slots draw in their order, which client and server share.</remarks>
    public List<DailyQuestBase> RefreshQuests(PlayerData playerData, IRandom random, long actionTime)
    {
        List<DailyQuestBase> created = [];
        for (int slot = 0; slot < Config.SlotCount; slot++)
        {
            RemoveQuestBySlot(slot);
            if (!Config.GetSlotConfig(slot).disabled && CreateQuest(playerData, slot, random, NoType) is { } quest)
            {
                created.Add(quest);
            }
        }

        RefreshUsedReplace();
        UpdateNextRefreshTime(actionTime);
        return created;
    }

    public void RemoveQuestBySlot(int slot)
    {
        quests.RemoveAll(quest => quest.Slot == slot);
        Record.quests.RemoveAll(data => data.Slot == slot);
    }

    /// <summary>Draws a quest for an empty slot; null when there is none to be had.</summary>
    public DailyQuestBase? CreateQuest(PlayerData playerData, int slot, IRandom random, int excludeType)
    {
        if (Factory.CreateBySlotId(playerData, slot, random, excludeType) is not { } quest)
        {
            return null;
        }

        quests.Add(quest);
        Record.quests.Add(quest.Data);
        return quest;
    }

    /// <summary>The next refresh is due at the next time of day that the table names, in UTC.</summary>
    public void UpdateNextRefreshTime(long actionTime) =>
        Record.nextRefreshTimeStamp =
            actionTime - ((actionTime - Config.RefreshTimeInSeconds) % TimeSpan.SecondsPerDay) + TimeSpan.SecondsPerDay;

    /// <param name="type">The type of the present quest, which the new one avoids.</param>
    /// <exception cref="ValidationException">The slot holds no quest, or none can take its place; nothing has changed.</exception>
    public DailyQuestBase ReplaceOneQuest(PlayerData playerData, int slot, int type, long actionTime, IRandom random)
    {
        DailyQuestBase quest = ReplaceQuest(playerData, slot, random, type);
        Record.replaceUsed++;
        UpdateNextRefreshTime(actionTime);
        return quest;
    }

    /// <exception cref="ValidationException">The slot holds no quest, or none can take its place; nothing has changed.</exception>
    public DailyQuestBase ReplaceQuest(PlayerData playerData, int slot, IRandom random, int excludeType)
    {
        int position = quests.FindIndex(quest => quest.Slot == slot);
        if (position < 0 || Factory.CreateBySlotId(playerData, slot, random, excludeType) is not { } replacement)
        {
            throw new ValidationException($"daily quest in slot {slot} can not be replaced");
        }

        Record.quests[Record.quests.IndexOf(quests[position].Data)] = replacement.Data;
        quests[position] = replacement;
        return replacement;
    }

    public void RefreshUsedReplace() => Record.replaceUsed = 0;

    /// <summary>The slot stays empty until the next refresh.</summary>
    public void OnClaimed(int slot) => RemoveQuestBySlot(slot);

    /// <summary>Tells the quests of a type what has happened. Chests count even while their tier is closed.</summary>
    public void UpdateQuestProgress(DailyQuestConfig.Type questType, object? questEvent)
    {
        foreach (DailyQuestBase quest in quests)
        {
            bool isChest = Config.SlotChest.Contains(quest.Slot);
            if (quest.Type != questType || (!isChest && !IsSlotUnlocked(quest.Slot)))
            {
                continue;
            }

            quest.UpdateProgress(questEvent);
            if (!isChest)
            {
                DataOwner?.OnPlayerDataUpdatedWithInt(PlayerDataUpdateEventConst.UPDATE_DAILY_QUEST, quest.Slot);
            }
        }
    }

    public void MarkAllAsReady() => Record.quests.ForEach(data => data.IsNew = false);

    public void CheatRefresh(long cheatRefreshTime) => Record.nextRefreshTimeStamp = cheatRefreshTime;

    /// <summary>Makes as many days in a row lie behind the player, up to yesterday.</summary>
    public void CheatSignOnDates(int dates, long time) =>
        (Record.signOnQuest.ContinuousSignOnDates, Record.signOnQuest.LastSignOnTimeStamp) = (dates, time - TimeSpan.SecondsPerDay);

    private bool IsOpen(FeatureUnlockConfigItem.eFeature feature) =>
        FeatureUnlockSpecification.SatisfyBy(GameConfigCollection, DataOwner!, feature);
}
