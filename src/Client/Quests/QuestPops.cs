using Dorvane.BaseGame;

namespace ZOLT;

/// <summary>Opens a page of quests at an objective.</summary>
/// <remarks>It lies where other pages lie, so that those which it opens come before it.</remarks>
public sealed record ScheduledObjectivePop(int ObjectiveID)
{
    public static void Open(PageManager pages, int objectiveId) => pages.PopUpPage(
        PageEnum.QUEST_OBJECTIVE, PageAnimationType.SHOW_WITHOUT_ANIM, new ScheduledObjectivePop(objectiveId), single: true);
}

/// <summary>Opens the reward page for a daily quest that is done.</summary>
public sealed record ScheduledDailyQuestRewardPop(int QuestID);
