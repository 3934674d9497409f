/*
 * Keeps two lists in step: the stored records and the living quests built over the same record
 * objects, so a change made through one is seen through the other. PostLoad builds the living
 * list; Open and RemoveQuest then change both lists and tell the player's data about it. A record
 * that no rule or measure can drive stays stored without a living quest, so the living list can be
 * the shorter one. Saving is left to the caller.
 */
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.Log;
using Dorvane.BaseGame.Core.World;

namespace ZOLT;

/// <summary>The player's milestone quests, newest first. They open with the objectives that they belong to.</summary>
public sealed class MilestoneQuestProxy : RecordProxy<MilestoneQuest>
{
    private readonly List<MilestoneQuestBase> quests = [];

    public IReadOnlyList<MilestoneQuestBase> Quests => quests;

    private ObjectiveQuestConfig Config => GameConfigCollection.GetObjectiveQuestConfig();

    public override void OnMigration()
    {
        // A version of 0 clears the open quests once, and the step to 1 keeps later runs from
        // doing so again. The claimed ids are kept.
        if (Record.ConfigMigrationVersion <= MilestoneQuest.ConfigMigrationVersionClearAllQuest)
        {
            Record.quests.Clear();
            Record.ConfigMigrationVersion = MilestoneQuest.ConfigMigrationVersionClearAllQuest + 1;
        }
    }

    public override void PostLoad(GameConfigCollection gameConfigCollection)
    {
        base.PostLoad(gameConfigCollection);
        // Only rows marked disabled lose their records. A quest without a row does not match the
        // pattern; its record stays and is passed over below.
        Record.quests.RemoveAll(data => Config.GetQuestConfig(data.QuestId) is { disabled: true });
        // Emptied first, so that a second load does not double the living quests.
        quests.Clear();
        foreach (MilestoneQuestData data in Record.quests)
        {
            if (CreateQuest(data) is { } quest)
            {
                quests.Add(quest);
            }
            else
            {
                ShareLog.Instance.Warn($"Milestone quest {data.QuestId} passed over: no rule counts it");
            }
        }
    }

    public MilestoneQuestBase? GetByID(int questId) => quests.Find(quest => quest.QuestId == questId);

    public List<MilestoneQuestBase> GetByType(MilestoneQuestConfig.Type type) => quests.FindAll(quest => quest.Type == type);

    /// <summary>The quest has been claimed.</summary>
    public bool IsDone(int questId) => Record.done.Contains(questId);

    /// <summary>
    /// Asks the records and not the living quests, so a record that was passed over still counts as
    /// open and is not opened twice.
    /// </summary>
    public bool IsOngoing(int questId) => Record.quests.Exists(data => data.QuestId == questId);

    /// <summary>Opens the quests that are neither open nor claimed.</summary>
    public void CreateQuests(IEnumerable<int> questIds)
    {
        foreach (int questId in questIds)
        {
            if (!IsOngoing(questId) && !IsDone(questId))
            {
                Open(new MilestoneQuestData { QuestId = questId });
            }
        }
    }

    public void CheatUnlock(int questId, int initialProgress)
    {
        if (Config.GetQuestConfig(questId) is not null)
        {
            // Unlike CreateQuests, this does not ask whether the quest is open or claimed, and the
            // progress is stored as given, without a clamp.
            Open(new MilestoneQuestData { QuestId = questId, Progress = initialProgress });
        }
    }

    /// <summary>Tells the quests of a type what has happened.</summary>
    public void UpdateQuestProgress(MilestoneQuestConfig.Type questType, object? questEvent)
    {
        // The notice goes out for each quest of the type, even if its progress did not move.
        // Whatever it sets off must not open or remove quests, because changing the list during
        // this loop makes the enumeration throw.
        foreach (MilestoneQuestBase quest in quests)
        {
            if (quest.Type == questType)
            {
                quest.UpdateProgress(questEvent);
                DataOwner!.OnPlayerDataUpdatedWithInt(PlayerDataUpdateEventConst.UPDATE_MILESTONE_QUEST, quest.QuestId);
            }
        }
    }

    public void MarkAsCanClaim(int questId)
    {
        if (Record.quests.Find(data => data.QuestId == questId) is { } found)
        {
            found.canClaim = true;
        }
    }

    public void OnClaimed(int questId)
    {
        // The removal notice is sent before the id joins the claimed ones, so during that notice
        // IsDone does not yet count this claim.
        RemoveQuest(questId);
        Record.done.Add(questId);
    }

    /// <summary>
    /// Does not note the quest as claimed, so CreateQuests can open it again; OnClaimed adds that
    /// note.
    /// </summary>
    public void RemoveQuest(int questId)
    {
        Record.quests.RemoveAll(data => data.QuestId == questId);
        if (quests.RemoveAll(quest => quest.QuestId == questId) > 0)
        {
            DataOwner!.OnPlayerDataUpdatedWithInt(PlayerDataUpdateEventConst.REMOVE_MILESTONE_QUEST, questId);
        }
    }

    public void MarkAllAsReady() => Record.quests.ForEach(data => data.IsNew = false);

    /// <summary>
    /// Empties both lists without notices. The claimed ids stay, so CreateQuests will still skip
    /// those quests.
    /// </summary>
    public void InitDefaultQuests()
    {
        Record.quests.Clear();
        quests.Clear();
    }

    private MilestoneQuestBase? CreateQuest(MilestoneQuestData data) =>
        GameConfigCollection.GetMilestoneQuestFactory().CreateQuest(data, DataOwner!);

    private void Open(MilestoneQuestData data)
    {
        // The quest is built before either list is touched, so a failure leaves no record behind.
        if (CreateQuest(data) is not { } quest)
        {
            ShareLog.Instance.Warn($"Milestone quest {data.QuestId} not opened: no rule counts it");
            return;
        }

        // Both inserts go to the front, which keeps the two lists in the same order, newest first.
        // The notice follows once both hold the quest.
        quests.Insert(0, quest);
        Record.quests.Insert(0, data);
        DataOwner!.OnPlayerDataUpdatedWithInt(PlayerDataUpdateEventConst.CREATE_MILESTONE_QUEST, data.QuestId);
    }
}
