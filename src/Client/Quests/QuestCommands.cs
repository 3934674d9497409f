namespace ZOLT;

/// <summary>What quest commands share: the manager, and the number that the message carries.</summary>
public abstract class QuestCommand : ControllerCommand
{
    public sealed override void Execute(IMessage message)
    {
        if (Facade.GetManager<QuestManager>(ManagerName.Quest) is { } quests)
        {
            Execute(quests, message.Body as int?);
        }
    }

    protected abstract void Execute(QuestManager quests, int? id);
}

[MessageCommand(PlayerDataUpdateEventConst.CREATE_MILESTONE_QUEST)]
public sealed class CreateMilestoneQuestVisualCommand : QuestCommand
{
    protected override void Execute(QuestManager quests, int? id)
    {
        if (id is { } questId)
        {
            quests.CreateQuestVisualData(questId);
        }
    }
}

[MessageCommand(PlayerDataUpdateEventConst.UPDATE_MILESTONE_QUEST)]
public sealed class RefreshMilestoneQuestVisualCommand : QuestCommand
{
    protected override void Execute(QuestManager quests, int? id)
    {
        if (id is { } questId)
        {
            quests.CheckMilestoneQuestFinish(questId, markCanClaim: false);
            quests.RefreshQuestVisualData(questId);
        }
    }
}

[MessageCommand(PlayerDataUpdateEventConst.REMOVE_MILESTONE_QUEST)]
public sealed class RemoveMilestoneQuestVisualCommand : QuestCommand
{
    protected override void Execute(QuestManager quests, int? id)
    {
        if (id is { } questId)
        {
            quests.RemoveQuestVisualData(questId);
        }
    }
}

[MessageCommand(PlayerDataUpdateEventConst.REMOVE_MILESTONE_OBJECTIVE)]
public sealed class RemoveMilestoneObjectiveCommand : QuestCommand
{
    protected override void Execute(QuestManager quests, int? id) => quests.RecommendNextObjective();
}

[MessageCommand(PlayerDataUpdateEventConst.UPDATE_DAILY_QUEST)]
public sealed class RefreshDailyQuestVisualCommand : QuestCommand
{
    protected override void Execute(QuestManager quests, int? id)
    {
        if (id is { } slot)
        {
            quests.CheckDailyQuestFinish(slot);
            quests.AddDailyQuestNotificationVisualData(slot);
        }
    }
}
