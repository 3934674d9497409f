/*
 * Looks up titles by key and builds hints from a key and two parameters. Both kinds of quest meet
 * in Fill, which asks QuestTextNames for the names their sentence needs.
 */
namespace ZOLT;

/// <summary>Titles of quests, and the sentences that say what is to be done.</summary>
public static class QuestTextHelper
{
    public static string GetTitle(DailyQuestConfigElement config) => LumentaLocalization.TryGet(config.name_loc);

    public static string GetTitle(MilestoneQuestConfigElement config) => LumentaLocalization.TryGet(config.name_loc);

    public static string GetHint(DailyQuestConfigElement config) =>
        Fill(config.quest_type, config.hint_loc, config.quest_parameter1, config.quest_parameter2);

    /// <summary>
    /// Null parameters become empty strings because the finders read their Length.
    /// </summary>
    public static string GetHint(MilestoneQuestConfigElement config) =>
        Fill(config.quest_type_id, config.hint_loc, config.quest_parameter1 ?? "", config.quest_parameter2 ?? "");

    private static string Fill(int type, string key, string first, string second)
    {
        Dictionary<string, object?> names = [];
        foreach (QuestTextName name in QuestTextNames.Of(type))
        {
            // For a kind with NUM and BREEDNAME, the parameters "3" and "" give NUM "3" and
            // BREEDNAME the words for any breed.
            names[name.Name] = name.Find(first, second);
        }

        return LumentaLocalization.TryGet(key, names);
    }
}
