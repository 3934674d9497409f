/*
 * Fills objectives and quests from two sets of rows; the quests have the same row class as
 * milestone quests.
 */
namespace ZOLT;

public sealed class StaticObjectiveQuestConfig : ObjectiveQuestConfig, IBuiltInTable
{
    public StaticObjectiveQuestConfig()
    {
        objectives = BuiltInRows.Read<MilestoneObjectiveConfigElement>("ObjectiveQuest.objectives");
        quests = BuiltInRows.Read<MilestoneQuestConfigElement>("ObjectiveQuest.quests");
        configKey = nameof(GameConfigKey.ObjectiveQuest);
    }
}
