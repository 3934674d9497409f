using Dorvane.BaseGame.Core.Config;
using ZOLT.Server;

namespace ZOLT.Benchmarks;

/// <summary>What each thing pays to a player who logs in at a level: every prize that is unlike the others of its kind.</summary>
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
            ("an objective", tables.GetObjectiveQuestConfig().GetAllObjectives().Where(static objective => !objective.disabled)
                .Select(static objective => objective.rewards)),
            ("the next level", [tables.GetPlayerLevelConfig().GetRewards(level + 1)]),
            ("a third of the day's quests", daily.SlotChest.Select(slot => daily.GetSlotConfig(slot).rewards)),
        ];
        Console.WriteLine($"level {level}: the farms make {60 * minute:N0} an hour");
        Console.WriteLine($"{"minutes",53}{"food",20}{"coins",20}{"hearts",20}{"diamonds",20}");
        foreach ((string name, IEnumerable<List<ItemDesc>> prizes) in kinds)
        {
            IEnumerable<long[]> sums = prizes.Select(prize => Array.ConvertAll(Columns, item => Sum(packs, prize, item)));
            foreach (string sum in sums.Select(sum => $"{sum[0] / minute,8}{string.Concat(sum.Select(static amount => $"{amount,20:N0}"))}").Distinct())
            {
                Console.WriteLine($"{name,-45}{sum}");
            }
        }
    }

    private static List<ItemDesc> All(MapEventConfigBattleEvent battles) => [.. battles.progression_rewards.SelectMany(static step => step.rewards)];

    /// <summary>Of a pack that gives one of its items, the usual worth.</summary>
    private static long Sum(PackConfig packs, List<ItemDesc> prize, string item) => prize.Sum(one =>
        one.id == item ? one.amount
        : packs.NormalPacks.TryGetValue(one.id, out NormalPackConfigElement? all) ? one.amount * Sum(packs, all.items, item)
        : packs.WeightPacks.TryGetValue(one.id, out WeightPackConfigElement? some) ? one.amount * Sum(packs, some.GetItemDescs(), item) / some.items.Count
        : 0);
}
