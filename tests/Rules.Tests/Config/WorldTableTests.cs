/*
 * Pins figures computed from the built-in tables, so a change to a table or to a lookup shows up
 * as a named row. Two tests hand rows of description, expected and actual value to AssertAll,
 * which reports the mismatches together. A third test measures that lookups by id allocate no
 * memory. The tables are static and shared by the tests, which only read them; ReachedByBreeding
 * and TimeCost derive figures that take more than a single call.
 */
using Dorvane.BaseGame.Core.Config;
using static ZOLT.MapEventStoryConfig.eFlag;

namespace ZOLT.Rules.Tests.Config;

/// <summary>Figures that the built-in tables of species, battles, map events and the village must come to.</summary>
public class WorldTableTests
{
    /// <summary>
    /// Static fields are set in the order they are written, so this one must stay above those that
    /// read it.
    /// </summary>
    private static readonly GameConfigCollection Tables = TestWorld.Configs;

    private static readonly BreedConfig Breeds = Tables.GetBreedConfig();
    private static readonly MapEventConfig MapEvents = Tables.GetMapEventConfig();
    private static readonly List<TrialFarmConfigElement> FarmLands = Tables.GetTrialFarmConfig().FarmFields;
    private static readonly List<FamilyFarmConfigElement> FarmFields = Tables.GetFamilyFarmConfig().FarmFields;
    /// <summary>
    /// One entry for each slot of each species, so that slots, levels and distinct skills can be
    /// counted from a single list.
    /// </summary>
    private static readonly List<BreedSkillSlotConfigItem> SkillSlots = [.. Breeds.FindAll().SelectMany(breed => breed.skill.slots)];

    /// <summary>
    /// The arguments are evaluated before AssertAll runs, so a lookup that throws ends the test
    /// without a list of rows. Counts with Distinct show how many different ids occur: the 630
    /// skill levels share 285 skills. Whoever changes a table on purpose has to change the figure
    /// here too.
    /// </summary>
    [Fact]
    public void RowsComeToTheRightFigures() => AssertAll(
        ("species", 81, Breeds.FindAll().Count),
        ("skill slots", 157, SkillSlots.Count),
        ("skill levels", 630, SkillSlots.Sum(slot => slot.skills.Count)),
        ("skills", 285, SkillSlots.SelectMany(slot => slot.skills).Select(level => level.skill_id).Distinct().Count()),
        ("species that breeding from the first two reaches", 81, ReachedByBreeding().Species),
        ("generations that this takes", 27, ReachedByBreeding().Generations),
        ("consolation for a species of uneven price", 627938, Breeds.Get("100014")!.breeding_rewards[0].amount),
        ("species that the farm fields employ", 82, FarmFields.SelectMany(area => area.breeds).Distinct().Count()),
        ("enabled stories", 73, MapEvents.GetStories(_ => true).Count),
        ("enabled limited stories", 34, MapEvents.GetStories(story => story.HasFlag(FLAG_LIMITED)).Count),
        ("building levels", 81, Tables.GetBuildingConfig().Elements.Sum(building => building.levels.Count)),
        ("trial levels", 97, Tables.GetTrialConfig().GetAll().Sum(section => section.levels.Count)),
        ("places for farmers", 302, FarmLands.SelectMany(area => area.levels).Sum(level => level.slots.Count)),
        ("experience of the last shark level", 313406479, Tables.GetFishLevelConfig().GetMaxExpOfLevel(500)));

    /// <summary>
    /// Rows stand on both sides of a limit where they can: 299 seconds cost no diamond, 300 cost
    /// one and 601 already cost two. Values past the end of a table are asked for as well, such as
    /// boss 75, who answers with level 50. AssertAll compares numbers only, so the missing row for
    /// eleven stars is turned into 0.
    /// </summary>
    [Fact]
    public void LookupsHoldAtTheEdgesOfTheirTables() => AssertAll(
        ("waiting just past the price curve", 2283, TimeCost(86406)),
        ("waiting twice its length", 4564, TimeCost(172800)),
        ("waiting between two prices", 83, TimeCost(1439)),
        ("waiting no longer than is free", 0, TimeCost(5)),
        ("diamonds to skip just less than five minutes", 0, Tables.ComputeSkipCost(299).Amount),
        ("diamonds to skip five minutes", 1, Tables.ComputeSkipCost(300).Amount),
        ("diamonds to skip just more than ten minutes", 2, Tables.ComputeSkipCost(601).Amount),
        ("fight beyond the tournament's table", 50, Tables.GetBossTournamentConfig().GetBoss(75).level),
        ("chests for a rank between two rows", 4, Tables.GetBossTournamentConfig().GetRankReward(11)[0].amount),
        ("diamonds for sharks too weak to go", 1, Tables.GetLandMarkExplorationConfig().GetRecycleRewards(499)[0].amount),
        ("diamonds for strong sharks", 50, Tables.GetLandMarkExplorationConfig().GetRecycleRewards(1_000_000)[0].amount),
        ("tier just below the highest", 13, Tables.GetArenaConfig().GetTierByScore(1199)),
        ("free refusals of an opponent", 3, Tables.GetMatchMakingSkipConfig().GetMaxFreeCount()),
        ("price of the hundredth refusal", 50, Tables.GetMatchMakingSkipConfig().GetCost(100)[0].amount),
        ("discount on the fourth skip", 0, Tables.GetBreedingSettingConfig().GetSkippingDuplicatedSharkDiscount(4)),
        ("next collection reward after 95 species", 100, Tables.GetBreedCollectionRewardConfig().GetTargetConfig(95)!.breed_amount),
        ("levels of a trial", 9, Tables.GetTrialConfig().GetSectionLevels("PvE_13").Count),
        ("prosperity for a trial's second level", 100, Tables.GetTrialConfig().GetLevelRewards("PvE_13", 2)[0].amount),
        ("trials without battles", 1, Tables.GetTrialConfig().GetAll().Count(section => !Tables.GetTrialConfig().IsBattleMode(section.section_id))),
        ("first kind of store", 4001, int.Parse(Tables.GetBuildingConfig().GetWithType(BuildingType.STORAGE)!.id)),
        ("second try of parents with six stars", 11, Tables.GetBreedCostConfig().Get(6)!.retry_costs[0].amount),
        ("prices for parents with eleven stars", 0, Tables.GetBreedCostConfig().Get(11) is null ? 0 : 1),
        ("price of a shark with five stars", 200, Tables.GetBreedingSettingConfig().GetRecycleBasicPrice(5)),
        ("experience of a grown shark with three stars", 30, Tables.GetFishLevelupConfig().GetAdultExp(3)),
        ("sea turtles", 3, Tables.GetSeaAnimalConfig().GetByPrefix("90000").Count));

    /// <summary>Rules look rows up in every step of a battle and every tick of the village.</summary>
    [Fact]
    public void LookupsByIdAllocateNothing()
    {
        // The delegates are created before the measurement and read only static fields, so they
        // add nothing to the count. A lookup that returned a struct would be boxed by
        // Func<object?> and would fail the test.
        Func<object?>[] lookups =
        [
            () => Breeds.Get("300041"),
            () => MapEvents.GetStoryConfig("508"),
            () => MapEvents.GetEventConfig(508001),
            () => Tables.GetBuildingConfig().GetWithLevelId("480101"),
            () => Tables.GetProduceConfig().GetByBuildingLevelId("101005", 0),
            () => Tables.GetTrialConfig().GetLevel("PvE_13", 9),
            () => Tables.GetFamilyFarmConfig().GetFarmField("8"),
            () => Tables.GetDonateFoodConfig().GetByPlayerLevel(60),
        ];
        // Proves that the ids exist, since a lookup that finds nothing could be free of allocation
        // for the wrong reason. It also runs each lookup once beforehand, so whatever is built on
        // first use is not counted.
        Assert.All(lookups, lookup => Assert.NotNull(lookup()));

        // The runtime itself allocates now and then, so the best of some rounds counts.
        Assert.Equal(0, Enumerable.Range(0, 10).Min(_ => AllocatedBy(lookups)));
    }

    /// <summary>
    /// Counts the bytes of the current thread only, so tests running in parallel do not disturb it.
    /// The loop over an array allocates nothing itself, which leaves the lookups as the source of
    /// any difference.
    /// </summary>
    private static long AllocatedBy(Func<object?>[] lookups)
    {
        long before = GC.GetAllocatedBytesForCurrentThread();
        foreach (Func<object?> lookup in lookups)
        {
            lookup();
        }

        return GC.GetAllocatedBytesForCurrentThread() - before;
    }

    /// <summary>
    /// Compares all rows before it fails, so that one run shows each wrong figure with its
    /// description. The int values of the callers widen to long.
    /// </summary>
    private static void AssertAll(params (string What, long Expected, long Actual)[] cases)
    {
        string faults = string.Join('\n', cases.Where(row => row.Expected != row.Actual)
            .Select(row => $"{row.What}: {row.Actual} instead of {row.Expected}"));

        Assert.True(faults.Length == 0, faults);
    }

    /// <summary>
    /// The table is fetched by key and cast, so another type under that key throws here.
    /// </summary>
    private static int TimeCost(int minutes) =>
        ((TimeCostConfig)Tables.Get(GameConfigKey.TimeCost)).ComputeCost(minutes);

    /// <summary>
    /// Breeds in rounds from two species: each round adds the children of the recipes whose parents
    /// are all owned, until a round brings nothing new.
    /// </summary>
    private static (int Species, int Generations) ReachedByBreeding()
    {
        HashSet<string> owned = ["300001", "100001"];
        // The loop needs no limit, because a round either adds at least one species from a finite
        // list of recipes or returns. The round that finds nothing is not counted: a result of 27
        // means that rounds 0 to 26 added species and round 27 was empty.
        for (int generation = 0; ; generation++)
        {
            // The list is complete before the set grows. A lazy query would see children added in
            // the same round as parents and would count too few generations. Two recipes may give
            // the same child; the set keeps it once.
            List<string> children = [.. Tables.GetBreedRecipeConfig().Recipes
                .Where(recipe => recipe.parents.TrueForAll(owned.Contains) && !owned.Contains(recipe.breed_id))
                .Select(recipe => recipe.breed_id)];
            if (children.Count == 0)
            {
                return (owned.Count, generation);
            }

            owned.UnionWith(children);
        }
    }
}
