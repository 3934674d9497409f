/*
 * Collects what happens to a simulated player and turns each day into a line of a table with
 * remarks. The game's events feed it: after every action Note books coins, prosperity, gifts, new
 * species and the state of the objectives. The caller adds LookAround for what a level has opened
 * and EndVisit for the nests, and closes the day with Write. Write formats everything into Lines
 * and then empties the daily collections, including the lists of fights and refused buildings that
 * belong to its helpers. What has been seen before, and since when, stays for the whole game.
 */
using Dorvane.BaseGame.Core.World;

namespace ZOLT.Benchmarks;

/// <summary>What a player has at the end of each day, what was new on it, and what a designer should look at.</summary>
internal sealed class Diary
{
    /// <summary>
    /// The widths must match those of the row in Write, column by column, or the table shifts.
    /// </summary>
    public static readonly string Head =
        $"{"day",3} {"level",5} {"species",7} {"to breed",8} {"food/h",8} {"unused",8} {"stores",8} {"power",7} {"terraces",8} {"trial",-8} "
        + $"{"tier",4} {"diamonds",8} {"coins",8} {"hearts",6} {"quests",6} | opened | prosperity | coins | remarks";

    /// <summary>
    /// In seconds, as the game's clock counts; dividing the clock by it gives the number of the
    /// day.
    /// </summary>
    private const int Day = 86400;

    /// <summary>On which the prizes of the past week are summed up.</summary>
    private static readonly int[] WorthDays = [7, 14, 30, 60];

    /// <summary>An objective should not wait longer.</summary>
    private const int LongestWait = 3 * Day;

    /// <summary>What a player can go on with at any hour. Whatever else quests ask for may have to wait: for tomorrow's quests, a newborn, a friend.</summary>
    private static readonly MilestoneQuestConfig.Type[] Pastimes =
    [
        MilestoneQuestConfig.Type.SHARK_FEEDING, MilestoneQuestConfig.Type.LEVEL_UP_SHARK, MilestoneQuestConfig.Type.FEED_TO_LEVEL,
        MilestoneQuestConfig.Type.JOIN_BATTLE, MilestoneQuestConfig.Type.WIN_BATTLE, MilestoneQuestConfig.Type.USE_SKILL_IN_BATTLE,
        MilestoneQuestConfig.Type.REACH_TIER, MilestoneQuestConfig.Type.WIN_TRIAL, MilestoneQuestConfig.Type.COMPLETE_TRIAL_LEVEL,
    ];

    /// <summary>What a gift may be worth, in minutes of the farms.</summary>
    private const double SmallestGift = 1;
    private const double GreatestGift = 180;

    /// <summary>Food that the player has worked for; all other is a gift.</summary>
    private static readonly string[] Harvests = ["HarvestFamilyFarm", "HarvestTrialFarms", "CollectProduceOrder", "FoodExchange", "UnlockTrialFarmLevel"];

    private readonly PlayedGame game;
    private readonly Claiming claiming;
    private readonly Fighting fighting;
    private readonly Hunting hunting;
    private readonly Prizes prizes;
    private readonly Building building;
    private readonly Breeding breeding;
    /// <summary>
    /// Keys of features, buildings, trials and parties share this set, so a key that occurs in two
    /// of these tables is announced once.
    /// </summary>
    private readonly HashSet<string> known = [];
    private readonly HashSet<string> species = [];
    /// <summary>
    /// When each objective was first seen. The greatest long marks one whose long wait has been
    /// reported.
    /// </summary>
    private readonly Dictionary<int, long> objectives = [];
    private readonly Dictionary<string, int> prosperity = [];
    private readonly Dictionary<string, int> earnings = [];
    private readonly Dictionary<string, (double Least, double Most)> gifts = [];
    private readonly List<string> news = [];
    private readonly List<string> remarks = [];
    private readonly List<int> speciesToBreed = [];
    /// <summary>
    /// The wallet as it was after the last noted action. It starts at 0, so coins held before the
    /// first action are booked to that action.
    /// </summary>
    private int coins;

    public Diary(PlayedGame game, Prizes prizes, Claiming claiming, Fighting fighting, Hunting hunting, Building building, Breeding breeding)
    {
        (this.game, this.prizes, this.claiming, this.fighting) = (game, prizes, claiming, fighting);
        (this.hunting, this.building, this.breeding) = (hunting, building, breeding);
        game.ActionDone += Note;
        // The handler is bound to this very list, so the list may be emptied but must not be
        // replaced.
        game.Met += news.Add;
    }

    public List<string> Lines { get; } = [];

    private PlayerData Player => game.Player;

    /// <summary>
    /// Counts all food in the storage except the one that serves as currency.
    /// </summary>
    private long FarmFish => Player.GameConfigCollection.GetFoodConfig().Elements
        .Where(static food => food.id != ItemTypeConfig.CurrencyFood).Sum(food => Player.GetStorage().GetItemAmount(food.id));

    /// <summary>Looks at what the player's level has opened.</summary>
    public void LookAround()
    {
        // Gathers everything that is open at this level, not only what the last level added, so
        // skipped levels lose nothing. Features open from level 1 are left out.
        int level = Player.GetPlayerStatus().Level;
        IEnumerable<string> open =
        [
            .. Player.GameConfigCollection.GetFeatureUnlockConfig().LevelConstraints.Values
                .Where(row => row.min_player_level > 1 && row.min_player_level <= level).Select(static row => row.feature_key),
            .. Player.GameConfigCollection.GetBuildingConfig().Elements
                .Where(row => !row.GetShopItem().IsRemoved() && row.type != (int)BuildingType.DECORATION && row.GetShopItem().unlock_level <= level)
                .Select(static row => row.name),
            .. Player.GameConfigCollection.GetTrialConfig().GetAll().Where(row => row.unlock_player_level <= level).Select(static row => row.section_id),
            .. Player.GameConfigCollection.GetPartyConfig().GetAll().Where(row => row.level <= level).Select(static row => $"Party{row.id}"),
        ];
        // Add is the filter: it is true only for a key that was not there yet, so each one becomes
        // news once in the whole game.
        news.AddRange(open.Where(known.Add));
    }

    /// <summary>Notes how many new species the nests have offered on this visit.</summary>
    public void EndVisit() => speciesToBreed.Add(breeding.TakeMostOffered());

    public void Write(int day)
    {
        // An empty list alone is not the end, so the player must also have reached the level of
        // the last objective.
        if (Player.GetMilestoneObjective().GetObjectiveList().Count == 0
            && Player.GetPlayerStatus().Level >= Player.GameConfigCollection.GetObjectiveQuestConfig().GetLastObjectiveLevel())
        {
            remarks.Add("the objectives are over");
        }

        List<MilestoneQuestConfig.Type> open = [.. Player.GetMilestoneObjective().GetObjectiveList()
            .SelectMany(objective => OpenQuests(objective.ObjectiveID)).Select(quest => Player.GetMilestoneQuest().GetByID(quest)!.Type)];
        // Also true when no quest is open at all; the brackets of the remark are then empty.
        if (!open.Exists(Pastimes.Contains))
        {
            remarks.Add($"no objective to work on before tomorrow ({string.Join(' ', open)})");
        }

        // A missing price is worth a remark only while the player still lacks species; with all of
        // them owned it is expected.
        if (breeding.NextPrice is null && Player.GetFishes().GetAllFishBreed().Count < Player.GameConfigCollection.GetBreedConfig().Elements.Count)
        {
            remarks.Add("no new species to breed");
        }

        remarks.AddRange(building.Refused.Select(static refused => $"no room for {refused.Value} at level {refused.Key}"));
        // One gift outside the range is enough: a source that gave between 0.4 and 20 minutes is
        // reported with both numbers, because 0.4 is below 1.
        remarks.AddRange(gifts.Where(static gift => gift.Value.Least < SmallestGift || gift.Value.Most > GreatestGift)
            .Select(static gift => $"{gift.Key} gave {gift.Value.Least:0.0} to {gift.Value.Most:0} minutes"));
        PlayerStatusProxy status = Player.GetPlayerStatus();
        WalletProxy wallet = Player.GetWallet();
        string power = Amounts.Short(Teams.PowerOf(Teams.Best(Player)));
        // Drops the first four characters of the id to fit the column; with no next trial the
        // whole chain gives null and the text says so.
        string trial = fighting.NextTrial?.Id[4..] ?? "all won";
        // The day is taken from the clock, not from the parameter, so Write must run before the
        // clock passes into the next day. A day without an entry counts as 0.
        int quests = claiming.DailyQuests.GetValueOrDefault(game.Now / Day);
        Lines.Add(
            $"{day,3} {status.Level,5} {Player.GetFishes().GetAllFishBreed().Count,7} {string.Join('/', speciesToBreed),8} {Amounts.Short(prizes.Income),8} "
            + $"{Amounts.Short(Player.GetStorage().GetFoodHoldingCount()),8} {Amounts.Short(FarmFish),8} {power,7} "
            + $"{status.UnlockedProgress,8} {trial,-8} "
            + $"{Player.GetArena().Tier,4} {wallet.GetDiamonds(),8} {wallet.GetCoins(),8} {wallet.GetCurrency(ItemTypeConfig.SocialPoint),6} {quests,6}"
            + $" | {string.Join(' ', news)} | {Sources(prosperity)} | {earnings.Values.Sum()}: {Sources(earnings)} | "
            + string.Join(", ", remarks));
        if (hunting.Fights.Count > 0)
        {
            Lines.Add($"    giants: {string.Join(", ", hunting.Fights)}");
        }

        if (WorthDays.Contains(day))
        {
            Lines.Add("    " + prizes.Sum(day));
        }

        // Starts the next day empty, and only after all rows are written. The known keys, the
        // species, the objectives and the coin count stay, because they compare across days.
        hunting.Fights.Clear();
        news.Clear();
        prosperity.Clear();
        earnings.Clear();
        gifts.Clear();
        remarks.Clear();
        speciesToBreed.Clear();
        building.Refused.Clear();
    }

    /// <summary>
    /// Largest first, so sums of 40 and 120 are listed as 120 and then 40.
    /// </summary>
    private static string Sources(Dictionary<string, int> sums) =>
        string.Join(' ', sums.OrderByDescending(static source => source.Value).Select(static source => $"{source.Key} {source.Value}"));

    /// <summary>Looks at the objectives, sums prosperity and coins up by source, and keeps the least and the most that each kind of gift was worth.</summary>
    private void Note(string action, int gainedProsperity, long gainedFood)
    {
        Player.GetMilestoneObjective().GetObjectiveList().ForEach(objective => Watch(objective.ObjectiveID));
        // Goes through all species owned and keeps those that are new to the set, so a species is
        // credited to the action after which it was first seen.
        news.AddRange(Player.GetFishes().GetAllFishBreed().Where(breed => species.Add(breed.BreedId)).Select(breed => $"{breed.BreedName}({action})"));
        if (gainedProsperity > 0)
        {
            prosperity[action] = prosperity.GetValueOrDefault(action) + gainedProsperity;
        }

        // The net change since the last noted action. From 500 to 620 books 120; from 620 to 450
        // books nothing, but the count still moves to 450, so later gains are measured from there.
        int earned = Player.GetWallet().GetCoins() - coins;
        coins += earned;
        if (earned > 0)
        {
            earnings[action] = earnings.GetValueOrDefault(action) + earned;
        }

        if (gainedFood > 0 && !Harvests.Contains(action))
        {
            double minutes = prizes.MinutesOf(gainedFood);
            (double least, double most) = gifts.GetValueOrDefault(action, (minutes, minutes));
            gifts[action] = (Math.Min(least, minutes), Math.Max(most, minutes));
        }
    }

    /// <summary>
    /// Remembers when an objective came and remarks on two cases: nothing was left to do on
    /// arrival, or it is still open after more than three days.
    /// </summary>
    private void Watch(int objective)
    {
        if (objectives.TryAdd(objective, game.Now))
        {
            if (OpenQuests(objective).Count == 0)
            {
                remarks.Add($"objective {objective} was done when it came");
            }
        }
        else if (game.Now - objectives[objective] > LongestWait && OpenQuests(objective) is { Count: > 0 } open)
        {
            remarks.Add($"objective {objective} has waited for days (quests {string.Join(' ', open)})");
            // From now on the difference above is far below zero, so the same objective is not
            // reported again after every action.
            objectives[objective] = long.MaxValue;
        }
    }

    /// <summary>
    /// Quests that are neither done nor ready to be claimed. One for which the player has no entry
    /// counts as open, since null is not true.
    /// </summary>
    private List<int> OpenQuests(int objective) =>
        Player.GameConfigCollection.GetObjectiveQuestConfig().GetEnabledQuests(objective)
            .FindAll(quest => !Player.GetMilestoneQuest().IsDone(quest) && Player.GetMilestoneQuest().GetByID(quest)?.CanClaim() != true);
}
