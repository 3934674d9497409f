using ZOLT.Client;

namespace ZOLT;

/// <summary>Opens a page of quests at an objective.</summary>
public sealed record ScheduledObjectivePop(int ObjectiveID)
{
    public static void Open(PageManager pages, int objectiveId) => pages.PopUpPage(
        PageEnum.QUEST_OBJECTIVE, PageAnimationType.SHOW_WITHOUT_ANIM, new ScheduledObjectivePop(objectiveId), single: true);
}

/// <summary>Opens the reward page for a quest that is done.</summary>
public abstract record ScheduledQuestRewardPop(int QuestID)
{
    /// <summary>Null when the quest has gone meanwhile.</summary>
    public abstract QuestItemViewData? Find();
}

public sealed record ScheduledDailyQuestRewardPop(int QuestID) : ScheduledQuestRewardPop(QuestID)
{
    public override QuestItemViewData? Find() => DataManager.DailyQuest?.GetByID(QuestID) is { } quest ? new DailyQuestCommonItemViewData(quest) : null;
}

public sealed record ScheduledMilestoneQuestRewardPop(int QuestID) : ScheduledQuestRewardPop(QuestID)
{
    public override QuestItemViewData? Find() => DataManager.MilestoneQuest?.GetByID(QuestID) is { } quest ? new MilestoneQuestItemViewData(quest) : null;
}
