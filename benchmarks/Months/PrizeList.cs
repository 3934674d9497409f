/*
 * Prints, for one level, a table of the least and greatest amounts of four items that each source
 * of prizes pays. Write loads the tables as they are at that level, gathers the prizes of each
 * source as a sequence of item lists, and reduces each list to four sums in the order of Columns.
 * Sum opens packs recursively; for a pack that gives one of its items it divides the total by the
 * number of items, cut to a whole number. Range then formats one column of these sums.
 */
using Dorvane.BaseGame.Core.Config;
using ZOLT.Server;

namespace ZOLT.Benchmarks;

/// <summary>What each kind of thing pays to a player who logs in at a level, from the least to the most.</summary>
internal static class PrizeList
{
    /// <summary>
    /// The order fixes the column numbers that Write hands to Range: 0 for food, 1 for coins, 2 for
    /// hearts, 3 for diamonds. A change here needs the same change in the header and in the calls
    /// of Range.
    /// </summary>
    private static readonly string[] Columns = [ItemTypeConfig.CurrencyFood, ItemTypeConfig.Coin, ItemTypeConfig.SocialPoint, ItemTypeConfig.Diamond];

    public static void Write(string folder, int level)
    {
        GameConfigCollection tables = ServerTables.Load(folder).AtLevel(level).Collection;
        // The cast cuts off any fraction, and the same whole number later divides the food to give
        // the minutes.
        long minute = (long)TablePatch.Read(folder).GetUnit("min", level);
        PackConfig packs = tables.GetPackConfig();
        List<ArenaConfigItem> leagues = tables.GetArenaConfig().GetAll();
        List<MapEventStoryConfig> stories = tables.GetMapEventConfig().GetStories(static story => story.enable == 1);
        TrialConfig trials = tables.GetTrialConfig();
        DailyQuestConfig daily = tables.GetDailyQuestConfig();
        BossTournamentConfig giants = tables.GetBossTournamentConfig();
        // Each item of a league's pack is a prize of its own here, so the printed range runs over
        // single cards.
        IEnumerable<WeightItemDesc> cards = leagues.SelectMany(league => packs.WeightPacks[league.win_gacha_reward_id].items);
        // Most of these queries run only in the loop below. The trial section, however, is picked
        // while the list is built, and at least one section must be unlocked at the level.
        List<(string Name, IEnumerable<List<ItemDesc>> Prizes)> kinds =
        [
            ("an errand", stories.SelectMany(static story => story.idle_event_list ?? []).Select(static errand => errand.rewards)),
            ("a card after a won duel (one of its prizes)", cards.Select(static card => new List<ItemDesc> { card })),
            ("a duel's chest", leagues.Select(static league => league.rewards)),
            ("a duel's great chest", leagues.Select(static league => league.sub_bonus_rewards)),
            ("a battle with a guest", stories.SelectMany(static story => story.trial_event_list ?? []).Select(All)),
            ("a third of a journey", stories.SelectMany(static story => story.endless_event_list ?? [])
                .SelectMany(static journey => journey.progression_rewards).Select(static step => step.rewards)),
            ("a giant", Enumerable.Range(0, 10).Select(fight => giants.GetProgressionReward(fight).rewards)),
            ("a trial of those that opened last", trials.GetAll().Where(section => section.unlock_player_level <= level)
                .MaxBy(static section => section.unlock_player_level)!.levels.Select(static trial => trial.rewards)),
            ("a won cup", stories.SelectMany(static story => story.nstar_event_list ?? []).Select(All)),
            ("an objective of the level", tables.GetObjectiveQuestConfig().GetAllObjectives()
                .Where(objective => !objective.disabled && objective.require_player_level == level).Select(static objective => objective.rewards)),
            ("the next level", [tables.GetPlayerLevelConfig().GetRewards(level + 1)]),
            ("a third of the day's quests", daily.SlotChest.Select(slot => daily.GetSlotConfig(slot).rewards)),
        ];
        Console.WriteLine($"level {level}: the farms make {60 * minute:N0} an hour");
        // The widths follow the rows below: 45 for the name and 15 for the minutes make 60.
        Console.WriteLine($"{"minutes",60}{"food",35}{"coins",20}{"hearts",15}{"diamonds",15}");
        foreach ((string name, IEnumerable<List<ItemDesc>> prizes) in kinds)
        {
            // The array runs the query once, although five ranges are read from it.
            long[][] sums = [.. prizes.Select(prize => Array.ConvertAll(Columns, item => Sum(packs, prize, item)))];
            Console.WriteLine($"{name,-45}{Range(sums, 0, minute),15}{Range(sums, 0),35}{Range(sums, 1),20}{Range(sums, 2),15}{Range(sums, 3),15}");
        }
    }

    private static string Range(long[][] sums, int column, long unit = 1)
    {
        // Prizes without the item are dropped before the division, so the lower end is the least
        // that is paid at all. Sums of 0, 600 and 1,200 with a unit of 100 give "6" and "12".
        string[] ends = [.. sums.Select(sum => sum[column]).Where(static sum => sum > 0).Order().Select(sum => $"{sum / unit:N0}")];
        // Distinct compares the finished texts: 610 and 650 with a unit of 100 both read "6" and
        // print once.
        return ends.Length == 0 ? "" : string.Join(" to ", new[] { ends[0], ends[^1] }.Distinct());
    }

    /// <summary>
    /// Joins the rewards of all steps, so that a battle counts as one prize.
    /// </summary>
    private static List<ItemDesc> All(MapEventConfigBattleEvent battles) => [.. battles.progression_rewards.SelectMany(static step => step.rewards)];

    /// <summary>Of a pack that gives one of its items, the usual worth.</summary>
    private static long Sum(PackConfig packs, List<ItemDesc> prize, string item) => prize.Sum(one =>
        one.id == item ? one.amount
        : packs.NormalPacks.TryGetValue(one.id, out NormalPackConfigElement? all) ? one.amount * Sum(packs, all.items, item)
        : packs.WeightPacks.TryGetValue(one.id, out WeightPackConfigElement? some) ? one.amount * Sum(packs, some.GetItemDescs(), item) / some.items.Count
        : 0);
}
