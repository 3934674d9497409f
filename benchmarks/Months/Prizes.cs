/*
 * Keeps the food prizes of a played game as minutes of farm income and sums up the last seven days
 * in one line. The constructor listens to the game's ActionDone and notes the actions listed in
 * Kinds; other prizes enter through Note. The minutes are worked out when a prize is noted, so
 * farms that grow later do not change them.
 */
using Dorvane.BaseGame.Core.World;

namespace ZOLT.Benchmarks;

/// <summary>What the events of a week have brought, in minutes of the player's farms. Only food counts.</summary>
internal sealed class Prizes
{
    /// <summary>
    /// In seconds, like the game's clock from which it is subtracted.
    /// </summary>
    private const long Week = 7 * 86400;

    /// <summary>
    /// The handler passes over actions that have no entry here.
    /// </summary>
    private static readonly Dictionary<string, string> Kinds = new()
    {
        ["ClaimArenaChest"] = "duel's chest",
        ["ClaimProgressionReward"] = "giant",
        ["ContinueStoryLine"] = "errand",
    };

    private readonly PlayedGame game;
    private readonly List<(long Time, string Kind, double Minutes)> prizes = [];

    public Prizes(PlayedGame game)
    {
        this.game = game;
        game.ActionDone += (action, _, food) =>
        {
            if (food > 0 && Kinds.TryGetValue(action, out string? kind))
            {
                Note(kind, food);
            }
        };
    }

    /// <summary>Food that the player's farms make in an hour.</summary>
    public long Income
    {
        // Adds up unlocked areas and producing lands afresh at each read.
        get
        {
            (FamilyFarmProxy family, TrialFarmProxy lands) = (Player.GetFamilyFarm(), Player.GetTrialFarm());
            return family.Areas.Where(static area => area.unlocked).Sum(area => family.GetProduceSpeed(area.id))
                + lands.Lands.Where(land => lands.IslandProducing(land.id)).Sum(land => lands.GetProduceSpeed(land.id, land.level));
        }
    }

    private PlayerData Player => game.Player;

    /// <summary>
    /// At an income of 6,000 an hour, 500 food are 5 minutes. Max avoids a division by zero while
    /// nothing is produced.
    /// </summary>
    public double MinutesOf(long food) => food * 60.0 / Math.Max(1, Income);

    public void Note(string kind, long food) => prizes.Add((game.Now, kind, MinutesOf(food)));

    /// <summary>The least and the usual worth of each kind.</summary>
    public string Sum(int day)
    {
        int next = Player.GetPlayerStatus().Level + 1;
        // Counts food listed directly, without opening packs. Past the last level in the table no
        // row is found and the gift is 0.
        long gift = Player.GameConfigCollection.GetPlayerLevelConfig().Elements.Find(row => row.level == next)?.rewards
            .Where(static item => item.id == ItemTypeConfig.CurrencyFood).Sum(static item => item.amount) ?? 0;
        IEnumerable<string> kinds = prizes.Where(prize => prize.Time > game.Now - Week).GroupBy(static prize => prize.Kind)
            .OrderBy(static kind => kind.Key, StringComparer.Ordinal)
            .Select(static kind => $"{kind.Key} {kind.Min(static prize => prize.Minutes):0}-{kind.Average(static prize => prize.Minutes):0} ({kind.Count()})");
        return $"day {day}: the farms make {Amounts.Short(Income)} an hour; minutes of it: {string.Join(", ", kinds)}, level {next} {MinutesOf(gift):0}";
    }
}
