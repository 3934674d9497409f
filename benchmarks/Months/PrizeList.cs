using Dorvane.BaseGame.Core.Config;
using ZOLT.Server;

namespace ZOLT.Benchmarks;

/// <summary>What each thing pays to a player who logs in at a level, the least first.</summary>
internal static class PrizeList
{
    private static readonly string[] Columns = [ItemTypeConfig.CurrencyFood, ItemTypeConfig.Coin, ItemTypeConfig.SocialPoint, ItemTypeConfig.Diamond];

    public static void Write(string folder, int level)
    {
        GameConfigCollection tables = ServerTables.Load(folder).AtLevel(level).Collection;
        long minute = (long)TablePatch.Read(folder).GetUnit("min", level);
        PackConfig packs = tables.GetPackConfig();
        List<ArenaConfigItem> leagues = tables.GetArenaConfig().GetAll();
        List<MapEventStoryConfig> stories = tables.GetMapEventConfig().GetStories(static story => story.enable == 1);
        TrialConfig trials = tables.GetTrialConfig();
        DailyQuestConfig daily = tables.GetDailyQuestConfig();
        BossTournamentConfig giants = tables.GetBossTournamentConfig();
        IEnumerable<WeightItemDesc> cards = leagues.SelectMany(league => packs.WeightPacks[league.win_gacha_reward_id].items);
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
            ("a trial", trials.GetAll().Where(section => section.unlock_player_level <= level)
                .SelectMany(static section => section.levels).Select(static trial => trial.rewards)),
            ("a won cup", stories.SelectMany(static story => story.nstar_event_list ?? []).Select(All)),
            ("the next level", [tables.GetPlayerLevelConfig().GetRewards(level + 1)]),
            ("a third of the day's quests", daily.SlotChest.Select(slot => daily.GetSlotConfig(slot).rewards)),
        ];
        Console.WriteLine($"level {level}: the farms make {Amounts.Short(60 * minute)} an hour");
        Console.WriteLine($"{"",-45}{"minutes",13}{"food",22}{"coins",16}{"hearts",10}{"diamonds",10}");
        foreach ((string name, IEnumerable<List<ItemDesc>> prizes) in kinds)
        {
            List<long[]> sums = [.. prizes.Select(prize => Array.ConvertAll(Columns, item => Sum(packs, prize, item)))];
            string minutes = Range(sums.Select(sum => sum[0] / minute), static amount => $"{amount}");
            Console.WriteLine($"{name,-45}{minutes,13}{Column(0),22}{Column(1),16}{Column(2),10}{Column(3),10}");

            string Column(int column) => Range(sums.Select(sum => sum[column]), Amounts.Short);
        }
    }

    private static List<ItemDesc> All(MapEventConfigBattleEvent battles) => [.. battles.progression_rewards.SelectMany(static step => step.rewards)];

    /// <summary>Of a pack that gives one of its items, the usual worth.</summary>
    private static long Sum(PackConfig packs, List<ItemDesc> prize, string item) => prize.Sum(one =>
        one.id == item ? one.amount
        : packs.NormalPacks.TryGetValue(one.id, out NormalPackConfigElement? all) ? one.amount * Sum(packs, all.items, item)
        : packs.WeightPacks.TryGetValue(one.id, out WeightPackConfigElement? some) ? one.amount * Sum(packs, some.GetItemDescs(), item) / some.items.Count
        : 0);

    private static string Range(IEnumerable<long> amounts, Func<long, string> write)
    {
        List<long> all = [.. amounts.Where(static amount => amount > 0).Order()];
        return all.Count == 0 ? "-" : all[0] == all[^1] ? write(all[0]) : $"{write(all[0])}-{write(all[^1])}";
    }
}
