/*
 * Fills the milestone quests and their ladder from two separate sets of rows, each kept in row
 * order.
 */
namespace ZOLT;

public sealed class StaticMilestoneQuestConfig : MilestoneQuestConfig, IBuiltInTable
{
    public StaticMilestoneQuestConfig()
    {
        quests = BuiltInRows.Read<MilestoneQuestConfigElement>("MilestoneQuest.quests");
        ladder = BuiltInRows.Read<MilestoneQuestLineConfigElement>("MilestoneQuest.ladder");
        configKey = nameof(GameConfigKey.MilestoneQuest);
    }
}
