/*
 * Compares totals and lookups over the built-in tables with fixed figures, so that a changed row,
 * or a changed way of reading it, shows up as a wrong number. The static fields hold the tables
 * that the tests share. The data properties work out the actual values from them, partly through
 * the summing helpers at the bottom, and the first theory merely compares the two numbers it is
 * handed. The theories for sharks and login days call the tables themselves. Whoever changes a
 * table on purpose has to change the figures here with it.
 */
using Newtonsoft.Json.Linq;

namespace ZOLT.Rules.Tests.Config;

/// <summary>Figures that the built-in tables of items, packs, quests, levels and rewards must come to.</summary>
public class EconomyTableTests
{
    /// <summary>
    /// The helpers match entries by these ids. Prosperity is the id that ItemTypeConfig calls Exp,
    /// so sums labelled prosperity count that item and not the exp column of the level table.
    /// </summary>
    private const string Diamond = ItemTypeConfig.Diamond;
    private const string Coin = ItemTypeConfig.Coin;
    private const string Prosperity = ItemTypeConfig.Exp;
    private const string Social = ItemTypeConfig.SocialPoint;
    private const string Food = ItemTypeConfig.CurrencyFood;

    /// <summary>
    /// Static initialisers run from top to bottom and the two entry arrays read Packs, so the
    /// tables have to stay above them. The tests share these instances and must leave them
    /// unchanged.
    /// </summary>
    private static readonly StaticItemConfig Items = new();
    private static readonly StaticPackConfig Packs = new();
    private static readonly StaticObjectiveQuestConfig Objectives = new();
    private static readonly StaticPlayerLevelConfig Levels = new();
    private static readonly StaticProsperityRewardConfig Prosperities = new();
    private static readonly StaticBreedParaConfig Species = new();
    private static readonly StaticLoginRewardConfig Logins = new();

    /// <summary>
    /// Flattened once into an array, since several rows of Sums go through the same entries.
    /// </summary>
    private static readonly ItemDesc[] NormalEntries = Entries(Packs.NormalPacks.Values);
    private static readonly ItemDesc[] WeightEntries = Entries(Packs.WeightPacks.Values);

    /// <summary>
    /// Each row holds a label, the expected figure and the computed one. An item with one price
    /// counts as not for sale; with more, the second price is added up as diamonds. Ranges include
    /// both ends: the first quests are 2000 to 2099 plus 2200 to 2245, which leaves 2100 to 2187 to
    /// the next row. The experience of all levels and the running total of the last level must both
    /// be 363300, which ties the two columns together. The highest species values look only at the
    /// last row of each species.
    /// </summary>
    public static TheoryData<string, long, long> Sums => new()
    {
        { "items", 782, Items.Elements.Count },
        { "diamond prices of all items", 117143074, Items.Elements.Where(item => item.price.Count > 1).Sum(item => item.price[1].amount) },
        { "items that are not for sale", 235, Items.Elements.Count(item => item.price.Count == 1) },
        { "normal packs", 261, Packs.NormalPacks.Count },
        { "entries of normal packs", 491, NormalEntries.Length },
        { "food of normal packs", 377118220, Of(Food, NormalEntries) },
        { "coins of normal packs", 19000, Of(Coin, NormalEntries) },
        { "diamonds of normal packs", 1667, Of(Diamond, NormalEntries) },
        { "prosperity of normal packs", 21981, Of(Prosperity, NormalEntries) },
        { "social points of normal packs", 2133, Of(Social, NormalEntries) },
        { "weight packs", 133, Packs.WeightPacks.Count },
        { "entries of weight packs", 361, WeightEntries.Length },
        { "food of weight packs", 462051, Of(Food, WeightEntries) },
        { "coins of weight packs", 270314, Of(Coin, WeightEntries) },
        { "diamonds of weight packs", 125, Of(Diamond, WeightEntries) },
        { "social points of weight packs", 2122, Of(Social, WeightEntries) },
        { "possibility packs", 143, Packs.PossibilityPacks.Count },
        { "chances of possibility packs", 3550, Packs.PossibilityPacks.Values.Sum(pack => pack.items.Sum(entry => entry.possibility)) },
        { "entries of selectable packs", 54, Packs.SelectablePacks.Sum(pack => pack.items.Count) },
        { "prosperity of the current quests", 16450, Quests(3301, 3393, Prosperity) },
        { "social points of the current quests", 100, Quests(3301, 3393, Social) },
        { "food of the current objectives", 1901000, ObjectiveRewards(301, 335, Food) },
        { "diamonds of the current objectives", 48, ObjectiveRewards(301, 335, Diamond) },
        { "prosperity of the second quests", 30650, Quests(3002, 3260, Prosperity) },
        { "food of the second objectives", 6898100, ObjectiveRewards(202, 269, Food) },
        { "diamonds of the second objectives", 116, ObjectiveRewards(202, 269, Diamond) },
        { "prosperity of the first quests", 23717, Quests(2000, 2099, Prosperity) + Quests(2200, 2245, Prosperity) },
        { "prosperity of the later first quests", 11840, Quests(2100, 2187, Prosperity) },
        { "experience up to the last level", 363300, Levels.Elements.Sum(level => level.exp) },
        { "running total of the last level", 363300, Levels.Elements[^1].t_exp },
        { "food of all levels", 61447500, Of(Food, Levels.Elements.SelectMany(level => level.rewards)) },
        { "diamonds of all levels", 111, Of(Diamond, Levels.Elements.SelectMany(level => level.rewards)) },
        { "prosperity asked for by rewards", 5484010, Prosperities.ProsperityRewards.Sum(row => row.required_prosperity) },
        { "coins for prosperity", 209700, Of(Coin, Prosperities.ProsperityRewards.SelectMany(row => row.rewards)) },
        { "rows of species values", 4681, Species.Parameters.Values.Sum(one => one.parameters.Count) },
        { "highest attack", 31633, Species.Parameters.Values.Max(one => one.parameters[^1].attack) },
        { "highest life", 1757820, Species.Parameters.Values.Max(one => one.parameters[^1].life) },
        { "highest power", 42904882, Species.Parameters.Values.Max(one => one.parameters[^1].power) },
    };

    /// <summary>
    /// Edge cases stand beside ordinary ones: level 9 gives 0, level 61 gives an empty list, and
    /// 24:00 gives a full day of 86400 seconds, not 0. A lookup that throws or returns null where a
    /// row is needed breaks the building of the whole set, not just its own row.
    /// </summary>
    public static TheoryData<string, long, long> Lookups => new()
    {
        { "objective before 305", 304, Objectives.GetPredecessorObjective(305)!.objective_id },
        { "objectives after 318", 2, Objectives.GetSuccessorObjectives(318).Count },
        { "objectives that open at level 5", 2, Objectives.GetEnabledObjectivesByLevel(5).Count },
        { "quests in play of an old objective", 0, Objectives.GetEnabledQuests(242).Count },
        { "old objectives with the same quest", 2, Objectives.GetObjectivesByQuestID(3040).Count },
        { "level of the last objective", 30, Objectives.GetLastObjectiveLevel() },
        { "trees of objectives", 14, Objectives.GetTreeTags().Count },
        { "quests for the first level, without those for the second", 484, Objectives.GetQuestsByLevel(1).Count - Objectives.GetQuestsByLevel(2).Count },
        { "species that stands for an objective", 300002, int.Parse(Objectives.GetBreedID(222)) },
        { "rewards from one prosperity to another", 2, Prosperities.Get(285, 1145).Count },
        { "diamonds of a login gift", 500, new StaticLoginRewardBonusConfig().Get("216001")!.GetTotalAmount() },
        { "species that logins unlock", 4, Species.Parameters.Keys.Count(breed => Logins.IsBreedUnlockedByLoginReward(breed, TestWorld.Configs)) },
        { "offers chosen at level 25", 24, new StaticShopPackRuleConfig().GetPreviousLevelPackRefreshLevel(25) },
        { "offers chosen at level 9", 0, new StaticShopPackRuleConfig().GetPreviousLevelPackRefreshLevel(9) },
        { "rewards beyond the last level", 0, Levels.GetRewards(61).Count },
        { "last shark of a yearly subscription", 301225, new StaticYearlySubscriptionConfig().GetRewardsByIndex(11)[0].IdAsInt },
        { "shark's star in the draw at level 45", 5, new StaticMondayLuckyDrawConfig().GetReward(45)!.shark_star },
        { "seconds to the daily refresh at 4:30", 16200, RefreshTime("4:30") },
        { "seconds to the daily refresh at midnight", 86400, RefreshTime("24:00") },
    };

    /// <summary>
    /// The columns are species, level, attack, life and power. Neighbouring levels stand together
    /// so that a shift by one shows: 100001 has a power of 1800 at level 1 and 1830 at level 2.
    /// </summary>
    public static TheoryData<string, int, int, int, int> Sharks => new()
    {
        { "100001", 1, 189, 2927, 1800 },
        { "100001", 2, 190, 2954, 1830 },
        { "100001", 11, 202, 3205, 2102 },
        { "100001", 12, 204, 3235, 2151 },
        { "100001", 500, 18313, 283312, 16874495 },
        { "700001", 41, 119, 8012, 12499 },
        { "700001", 490, 935, 479194, 5881499 },
    };

    /// <summary>
    /// Day 81 pays 5 diamonds between two days of 10000 food, so a reward read one day early or
    /// late fails there.
    /// </summary>
    public static TheoryData<int, string, long> LoginDays => new()
    {
        { 1, Diamond, 5 },
        { 2, "301203", 1 },
        { 3, Social, 25 },
        { 30, "301335", 1 },
        { 80, Food, 10000 },
        { 81, Diamond, 5 },
        { 82, Food, 10000 },
    };

    /// <summary>
    /// Both numbers arrive ready as data. The label goes into the message because two bare numbers
    /// would not tell which figure is off.
    /// </summary>
    [Theory]
    [MemberData(nameof(Sums))]
    [MemberData(nameof(Lookups))]
    public void ComesTo(string what, long expected, long actual) =>
        Assert.True(expected == actual, $"{what}: {actual} instead of {expected}");

    [Theory]
    [MemberData(nameof(Sharks))]
    public void ASharkHasTheValuesOfItsLevel(string breed, int level, int attack, int life, int power)
    {
        BreedParaConfigItem species = Species.Get(breed);

        // Comparing tuples puts all three values into one assertion, so a failure shows them
        // together.
        Assert.Equal((attack, life, power), (species.GetAttack(level), species.GetLife(level), species.GetPower(level)));
    }

    /// <summary>These values lie on a half, or are decided by single precision.</summary>
    [Fact]
    public void SpeciesValuesRoundAsWholeNumbers()
    {
        // The index counts from zero, so 22 is the 23rd row. The first two figures are read
        // straight from a row, the third goes through GetPower by level.
        Assert.Equal(250817, Species.Get("300034").parameters[22].power);
        Assert.Equal(182408, Species.Get("200020").parameters[22].power);
        Assert.Equal(20817448, Species.Get("100004").GetPower(497));
    }

    [Theory]
    [MemberData(nameof(LoginDays))]
    public void ALoginDayPays(int day, string item, long amount)
    {
        // Single fails as well when a day pays nothing or pays two rewards.
        ItemDesc reward = Assert.Single(Logins.GetByDay(day));

        Assert.Equal((item, amount), (reward.id, reward.amount));
    }

    private static long RefreshTime(string time)
    {
        // The time goes in as JSON with only this one setting present, so the parsing in the table
        // is what gets tested. 4:30 comes to 4 * 3600 + 30 * 60 = 16200.
        DailyQuestConfig quests = new();
        quests.FromJObject(new JObject { ["settings"] = new JObject { ["refresh_time"] = time } });
        return quests.RefreshTimeInSeconds;
    }

    private static ItemDesc[] Entries(IEnumerable<PackConfigElement> packs) =>
        [.. packs.SelectMany(pack => pack.GetItemDescs())];

    /// <summary>
    /// An item without entries comes to 0, and a sum beyond the range of long throws instead of
    /// wrapping round.
    /// </summary>
    private static long Of(string item, IEnumerable<ItemDesc> entries) =>
        entries.Where(entry => entry.id == item).Sum(entry => entry.amount);

    /// <summary>
    /// Both ends belong to the range. Numbers in it that no quest has add nothing, so a range may
    /// have gaps.
    /// </summary>
    private static long Quests(int first, int last, string item) =>
        Of(item, Objectives.GetAllQuests().Where(quest => quest.quest_id >= first && quest.quest_id <= last).SelectMany(quest => quest.rewards));

    /// <summary>
    /// Counts what the objectives themselves pay; the rewards of their quests are summed by Quests.
    /// </summary>
    private static long ObjectiveRewards(int first, int last, string item) =>
        Of(item, Objectives.GetAllObjectives().Where(one => one.objective_id >= first && one.objective_id <= last).SelectMany(one => one.rewards));
}
