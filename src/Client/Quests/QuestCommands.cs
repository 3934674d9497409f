/*
 * Turns messages about changed player data into calls on the QuestManager. Commands built on
 * QuestCommand share its sealed Execute, which unpacks the quest's number and finds the manager,
 * and add only the calls to make. The command for removed objectives stands apart because it needs
 * no number.
 */
namespace ZOLT;

/// <summary>Tells the manager of the quest whose number the message carries.</summary>
public abstract class QuestCommand : ControllerCommand
{
    public sealed override void Execute(IMessage message)
    {
        // A body that is not an int, or a missing manager, ends the command without a word.
        if (message.Body is int id && Facade.GetManager<QuestManager>(ManagerName.Quest) is { } quests)
        {
            Execute(quests, id);
        }
    }

    protected abstract void Execute(QuestManager quests, int id);
}

[MessageCommand(PlayerDataUpdateEventConst.CREATE_MILESTONE_QUEST)]
public sealed class CreateMilestoneQuestVisualCommand : QuestCommand
{
    /// <summary>
    /// The manager replaces an entry with the same number, so a repeated message leaves one entry,
    /// not two.
    /// </summary>
    protected override void Execute(QuestManager quests, int id) => quests.CreateQuestVisualData(id);
}

[MessageCommand(PlayerDataUpdateEventConst.UPDATE_MILESTONE_QUEST)]
public sealed class RefreshMilestoneQuestVisualCommand : QuestCommand
{
    protected override void Execute(QuestManager quests, int id)
    {
        // With false the manager only announces the quest; true, which its own timer passes for
        // measuring quests, would also run the action that marks it claimable.
        quests.CheckMilestoneQuestFinish(id, markCanClaim: false);
        quests.RefreshQuestVisualData(id);
    }
}

[MessageCommand(PlayerDataUpdateEventConst.REMOVE_MILESTONE_QUEST)]
public sealed class RemoveMilestoneQuestVisualCommand : QuestCommand
{
    protected override void Execute(QuestManager quests, int id) => quests.RemoveQuestVisualData(id);
}

/// <summary>The slot of a daily quest is its number.</summary>
[MessageCommand(PlayerDataUpdateEventConst.UPDATE_DAILY_QUEST)]
public sealed class RefreshDailyQuestVisualCommand : QuestCommand
{
    protected override void Execute(QuestManager quests, int id)
    {
        // Announces the quest only if it is claimable and its slot was not announced before; the
        // notice of progress below is added either way.
        quests.CheckDailyQuestFinish(id);
        quests.AddDailyQuestNotificationVisualData(id);
    }
}

[MessageCommand(PlayerDataUpdateEventConst.REMOVE_MILESTONE_OBJECTIVE)]
public sealed class RemoveMilestoneObjectiveCommand : ControllerCommand
{
    /// <summary>
    /// The message's body is not read, as the manager works out the next objective by itself.
    /// </summary>
    public override void Execute(IMessage message) => Facade.GetManager<QuestManager>(ManagerName.Quest)?.RecommendNextObjective();
}
