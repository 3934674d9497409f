using Dorvane.BaseGame;

namespace ZOLT;

/// <summary>Opens a page of quests at an objective.</summary>
public sealed record ScheduledObjectivePop(int ObjectiveID)
{
    public static void Open(PageManager pages, int objectiveId) => pages.PopUpPage(
        PopUpLayer.NORMAL_HIGH, PageEnum.QUEST_OBJECTIVE, PageAnimationType.SHOW_WITHOUT_ANIM, new ScheduledObjectivePop(objectiveId), single: true);
}

/// <summary>Opens the reward page for a daily quest that is done.</summary>
public sealed record ScheduledDailyQuestRewardPop(int QuestID);
