/*
 * Turns a stored record into a quest that is bound to the tables: it finds the row, picks a
 * measure or a rule by the row's type, and calls Init before it hands the quest out.
 * MilestoneQuestProxy reaches it through the extension method and passes over a record for which
 * it gets null.
 */
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.World;

namespace ZOLT;

/// <summary>Makes milestone quests out of their records.</summary>
[GameConfigDerivative("MilestoneQuestFactory")]
public sealed class MilestoneQuestFactory : GameConfigDerivative
{
    private ObjectiveQuestConfig milestoneQuestConfig = null!;

    public override void ResolveFromGameConfig() => milestoneQuestConfig = GameConfigCollection.GetObjectiveQuestConfig();

    /// <summary>The living quest of a record, or null when the tables do not know the quest or its type.</summary>
    public MilestoneQuestBase? CreateQuest(MilestoneQuestData data, PlayerData playerData)
    {
        if (milestoneQuestConfig.GetQuestConfig(data.QuestId) is not { } row)
        {
            return null;
        }

        MilestoneQuestBase? quest = null;
        // A measure wins over a rule. The rule table also holds daily types cast to this enum, so
        // Enum.IsDefined keeps out a number that only the daily enum knows.
        if (MilestoneMeasure.Find((MilestoneQuestConfig.Type)row.quest_type_id) is { } measure)
        {
            quest = new MilestoneQuestBase(data, playerData, measure);
        }
        else if (Enum.IsDefined((MilestoneQuestConfig.Type)row.quest_type_id) && QuestRule.Find(row.quest_type_id) is { } rule)
        {
            quest = new MilestoneQuestBase(data, playerData, rule);
        }

        quest?.Init(GameConfigCollection);
        return quest;
    }
}

public static class MilestoneQuestFactoryExtension
{
    public static MilestoneQuestFactory GetMilestoneQuestFactory(this GameConfigCollection collection) =>
        (MilestoneQuestFactory)collection.GetDerivative("MilestoneQuestFactory");
}
