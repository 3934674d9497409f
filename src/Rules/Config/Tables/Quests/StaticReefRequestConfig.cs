/*
 * Generates the reef requests band by band instead of reading them from rows. Quest and chest ids
 * both come from the number of quests added so far, so the order and sizes of the bands fix the
 * ids.
 */
namespace ZOLT;

/// <remarks>Patches in content/server/tables change some of its values.</remarks>
public sealed class StaticReefRequestConfig : ReefRequestConfig, IBuiltInTable
{
    private const int FirstQuest = 3001;
    private const int FirstChest = 202210;

    public StaticReefRequestConfig()
    {
        // The five bands make 50 quests, 3001 to 3050, with chests 202210 to 202259. A change to
        // one count shifts the ids of the later bands.
        AddBand(1, 8, 6);
        AddBand(9, 20, 11);
        AddBand(21, 30, 11);
        AddBand(31, 40, 11);
        AddBand(41, 60, 11);
        settings = new ReefRequestGlobalSetting
        {
            refresh_interval = 14400,
            refresh_min_amounts = [1, 1],
            refresh_max_amounts = [1, 3],
            threshold = 10,
            type1_weight = 10,
            type2_weight = 20,
            type1_discount = 80,
        };
        configKey = nameof(GameConfigKey.ReefQuest);
    }

    /// <summary>Chests for a band of player levels, each with an item of its own.</summary>
    private void AddBand(int from, int to, int chests)
    {
        for (int i = 0; i < chests; i++)
        {
            // Both ids are computed before Add raises the count, so they stay in step: the seventh
            // quest gets 3007 and chest 202216.
            quests.Add(new ReefRequestConfigElement
            {
                quest_id = FirstQuest + quests.Count,
                name_loc = "QUEST_NAME_50",
                hint_loc = "QUEST_HINT_50",
                quest_type_id = (int)MilestoneQuestConfig.Type.WATCH_ADS,
                quest_parameter1 = "1",
                require_player_level = from,
                max_player_level = to,
                rewards = [new ItemDesc((FirstChest + quests.Count).ToString(), 1)],
            });
        }
    }
}
