/*
 * Computes the progress of milestone quests from the player's present state, with one pair of
 * functions for each quest type in a fixed table. Find hands out the entry for a type, whose Total
 * and Value then read the quest's parameters and the player's data. Sharks builds the entries that
 * count fish by a condition, Reached those that are simply met or not. Nothing is accumulated
 * here, so a value can also fall when the player has less than before.
 */
using Dorvane.BaseGame.Core.World;
using static ZOLT.QuestRule;

namespace ZOLT;

/// <summary>How milestone quests of one type measure what the player has, instead of counting what happens.</summary>
/// <param name="Total">What must be reached.</param>
/// <param name="Value">What the player has now.</param>
/// <param name="IsClamped">The progress ends at the total.</param>
public sealed record MilestoneMeasure(Func<IQuest, int> Total, Func<IQuest, PlayerData, int> Value, bool IsClamped = true)
{
    /// <summary>
    /// The role of the parameters differs by type, so check the entry before changing a row.
    /// HAVE_SHARK_OF_BREED takes its total from Param2, where other counting types use Param1 or a
    /// fixed number. Stars must match exactly, whereas levels are minimums. REACH_TIER adds 1 to
    /// the tier, so a Param1 of 3 is met from Tier 2. HAVE_SHARK_TYPES counts distinct classes: two
    /// assassins and a tank give 2 of 3. HAVE_BUILDING with an empty Param2 counts all buildings.
    /// </summary>
    private static readonly Dictionary<MilestoneQuestConfig.Type, MilestoneMeasure> Measures = new()
    {
        [MilestoneQuestConfig.Type.HAVE_SHARK_OF_STAR] =
            Sharks((quest, fish) => fish.Breed.Star == Number(quest.Param2)),
        [MilestoneQuestConfig.Type.HAVE_SHARK_TYPES] = new(
            _ => 3,
            (_, player) => player.GetFishes().GetAllFishBreed().Select(breed => breed.SharkClass)
                .Intersect([Breed.ClassAssassin, Breed.ClassFighter, Breed.ClassTank]).Count()),
        [MilestoneQuestConfig.Type.HAVE_MAX_LEVEL_SHARK] = Sharks((_, fish) => fish.IsMaxLevel),
        [MilestoneQuestConfig.Type.HAVE_FISHERY_OF_LEVEL] = new(
            First,
            (quest, player) => player.GetBuildings().GetWithType(BuildingType.FACTORY)
                .Count(building => building.Level >= Number(quest.Param2))),
        [MilestoneQuestConfig.Type.HAVE_SHARK_OF_LEVEL] = Sharks((quest, fish) => fish.Level >= Number(quest.Param2)),
        [MilestoneQuestConfig.Type.HAVE_BUILDING] = new(
            First,
            (quest, player) => player.GetBuildings().GetAll()
                .Count(building => string.IsNullOrEmpty(quest.Param2) || building.ConfigId == quest.Param2)),
        [MilestoneQuestConfig.Type.REACH_TIER] =
            Reached((quest, player) => player.GetArena().Tier + 1 >= Number(quest.Param1)),
        [MilestoneQuestConfig.Type.HAVE_ADULT_SHARK_OF_STAR] =
            Sharks((quest, fish) => fish.IsAdult && fish.Breed.Star == Number(quest.Param2)),
        [MilestoneQuestConfig.Type.HAVE_BREED] =
            new(First, (_, player) => player.GetFishes().GetAllFishBreed().Count),
        [MilestoneQuestConfig.Type.HAVE_BREED_OF_LEVEL] = Reached((quest, player) => player.GetFishes()
            .GetAllWithBreedId(quest.Param2).Exists(fish => fish.Level >= Number(quest.Param1))),
        [MilestoneQuestConfig.Type.HAVE_SHARK_OF_BREED] = new(
            quest => Number(quest.Param2), (quest, player) => player.GetFishes().GetAllWithBreedId(quest.Param1).Count),
        [MilestoneQuestConfig.Type.HAVE_COMPLETED_FAMILY] =
            new(First, (_, player) => player.GetFishFamilyDatas().CountCompletedFamily()),
        [MilestoneQuestConfig.Type.COMPLETE_TRIAL_LEVEL] =
            Reached((quest, player) => player.GetTrial().IsCompleted(quest.Param1, quest.Param2)),
        [MilestoneQuestConfig.Type.TRIAL_EXPLORATION] = Reached((quest, player) =>
            player.GetTrialFarm().GetLand(player.GetTrialFarm().GetSectionIDWithAreaID(Number(quest.Param1)))
                is { } land && land.level >= Number(quest.Param2)),
        [MilestoneQuestConfig.Type.UNLOCK_REEF_AREA_TIMES] =
            new(First, (_, player) => player.GetPlayerStatus().UnlockedProgress - 1, IsClamped: false),
    };

    /// <summary>The measure of a type; null for types that count events.</summary>
    public static MilestoneMeasure? Find(MilestoneQuestConfig.Type type) => Measures.GetValueOrDefault(type);

    /// <summary>
    /// The total of those types whose Param1 is the number to reach.
    /// </summary>
    private static int First(IQuest quest) => Number(quest.Param1);

    /// <summary>
    /// The condition receives the quest as well as the fish, so that it can compare against Param2;
    /// Param1 stays the number of fish needed.
    /// </summary>
    private static MilestoneMeasure Sharks(Func<IQuest, FishData, bool> counts) =>
        new(First, (quest, player) => player.GetFishes().GetAll().Count(fish => counts(quest, fish)));

    /// <summary>
    /// Progress is 0 or 1 out of 1, which leaves both parameters free to serve as conditions.
    /// </summary>
    private static MilestoneMeasure Reached(Func<IQuest, PlayerData, bool> isReached) =>
        new(_ => 1, (quest, player) => isReached(quest, player) ? 1 : 0);
}
