/*
 * Fills the arena table with 15 tiers when it is constructed. The columns that change from tier to
 * tier without a simple rule stand in Tiers. The constructor turns a row's position into the tier
 * number, derives the ids and the text key from it, and gives the other columns one value for all
 * tiers.
 */
namespace ZOLT;

/// <remarks>Patches in content/server/tables change some of its values.</remarks>
public sealed class StaticArenaConfig : ArenaConfig, IBuiltInTable
{
    /// <summary>
    /// The position is the tier, counted from 0, so a row put in between shifts the reward ids and
    /// text keys of those after it. Scores rise from row to row.
    /// </summary>
    private static readonly (int Score, int FreeChests, int MapEvents, int LoseScore, int ScoreTaken, int Reaction)[] Tiers =
    [
        (0, 1, 0, 0, 0, 0),
        (30, 1, 1, 0, 0, 10),
        (70, 1, 1, 0, 0, 10),
        (120, 2, 2, 0, 0, 3),
        (170, 2, 2, 0, 0, 2),
        (240, 2, 3, 0, 0, 1),
        (320, 3, 3, 5, 0, 0),
        (400, 3, 4, 5, 0, 0),
        (500, 3, 4, 8, 0, 0),
        (600, 3, 5, 8, 0, 0),
        (700, 3, 5, 10, 10, 0),
        (800, 3, 5, 10, 10, 0),
        (900, 3, 5, 10, 10, 0),
        (1050, 3, 5, 10, 10, 0),
        (1200, 3, 5, 10, 10, 0),
    ];

    public StaticArenaConfig()
    {
        arenaDuration = 30;
        initialScore = 0;
        chestMaximum = 3;
        chestRefresh = "5:00";
        chestCD = 4;
        battleUIType = 0;
        // Row 3 becomes tier 3 with score 120, text ARENA_4, rewards 202103, 202503 and 202133,
        // and gacha reward 203313. The ids from 202100 and from 202130 lie 30 apart, so more than
        // 30 tiers would make them overlap.
        elements = [.. Tiers.Select((row, tier) => new ArenaConfigItem
        {
            tier = tier,
            capacity = 15,
            score = row.Score,
            chestPoint = 10,
            win_gacha_reward_id = $"{203310 + tier}",
            winRewards = [new(ItemTypeConfig.SharkExp, 0), new(ItemTypeConfig.Exp, 0)],
            loseRewards = [new(ItemTypeConfig.SharkExp, 0), new(ItemTypeConfig.Exp, 0)],
            locKey = $"ARENA_{tier + 1}",
            rewards = [new($"{202100 + tier}", 1)],
            sub_bonus_rewards = [new($"{202500 + tier}", 1)],
            occupied_rewards = [new($"{202130 + tier}", 1)],
            free_chest_hourly_refresh_amount = row.FreeChests,
            map_event_point = row.MapEvents,
            win_score = 10,
            lose_score = row.LoseScore,
            lose_score_sub_bonus = row.ScoreTaken,
            skill_trigger_timer = row.Reaction,
            chest_point_sub_bonus = 10,
        })];
        configKey = nameof(GameConfigKey.Arena);
    }
}
