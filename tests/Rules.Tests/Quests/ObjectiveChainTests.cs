/*
 * Plays seeded random players through the milestone objectives and checks the sent tables for
 * quests whose order would spoil them. In the play, each turn collects what can be done now, runs
 * one choice drawn at random and collects again, until nothing is left. An observer on the player
 * notes the objectives as they open, and the end of the play is measured against its list. The
 * other tests play nothing: they join rows of the sent tables and expect an empty result, whose
 * entries would otherwise name the offending quests.
 */
using Dorvane.BaseGame.Core.Random;
using Dorvane.BaseGame.Core.World;

namespace ZOLT.Rules.Tests.Quests;

/// <summary>Plays the chain of objectives in any order that a player may choose.</summary>
public sealed class ObjectiveChainTests
{
    /// <summary>
    /// Seeds 1 to 3 play without sent tables up to level 20 and must open 35 objectives; seeds 4
    /// and 5 play the sent tables up to level 60 and must open 139. The seeds vary only the order
    /// of play, so the count must not depend on it.
    /// </summary>
    [Theory]
    [InlineData(1, false, 20, 35)]
    [InlineData(2, false, 20, 35)]
    [InlineData(3, false, 20, 35)]
    [InlineData(4, true, 60, 139)]
    [InlineData(5, true, 60, 139)]
    public void EveryObjectiveComesOnceAndCanBeClaimed(int seed, bool isSent, int lastLevel, int count)
    {
        // One generator serves the new player, the draw of each choice and the context of each
        // action, so another draw anywhere shifts the rest of the run.
        GLibcRandR random = new(seed);
        PlayerData player = TestWorld.NewPlayer(random, isSent ? TestWorld.SentConfigs : null);
        List<int> opened = [];
        // The observer is set once the player exists, so the list holds only what opens from here
        // on.
        player.DataObserver = new OpenedObjectives(opened);
        MilestoneObjectiveProxy objectives = player.GetMilestoneObjective();
        IReadOnlyList<MilestoneQuestBase> quests = player.GetMilestoneQuest().Quests;

        List<Action> choices;
        do
        {
            // The list is built anew each turn because a claim changes what can be claimed next.
            // Quests are offered whatever their progress, as the check is switched off, while
            // objectives must pass CanClaim. The lambdas hold ids and run after the list is
            // complete, so a claim may change the collections that were read here.
            choices =
            [
                .. quests.Select(quest => quest.QuestId).Select<int, Action>(id =>
                    () => ClaimMilestoneQuestActionHelper.Claim(player.Context(random), id, checkCanClaim: false)),
                .. objectives.GetObjectiveList().Select(data => data.ObjectiveID).Where(objectives.CanClaim)
                    .Select<int, Action>(id => () => ClaimMilestoneObjectiveActionHelper.Claim(player.Context(random), id)),
            ];
            // As long as the level is too low there is at least this choice, so the loop can't end
            // before lastLevel is reached.
            if (player.GetPlayerStatus().Level < lastLevel)
            {
                choices.Add(() => ItemCommandService.Produce(
                    player.Context(random), ItemTypeConfig.Exp, player.GetPlayerStatus().GetCurrentExpMax()));
            }

            if (choices.Count > 0)
            {
                choices[random.Next(0, choices.Count)]();
            }
        }
        while (choices.Count > 0);

        // The distinct count shows that enough objectives opened; the plain count below shows that
        // none opened twice.
        Assert.Equal(count, opened.Distinct().Count());
        Assert.Equal(count, opened.Count);
        Assert.All(opened, id => Assert.True(objectives.IsDone(id)));
        Assert.Empty(objectives.GetObjectiveList());
    }

    /// <summary>What a player must have for an objective of a lower level doesn't already complete a quest.</summary>
    [Fact]
    public void NoQuestIsDoneByWhatAnEarlierOneAskedFor()
    {
        ObjectiveQuestConfig config = TestWorld.SentConfigs.GetObjectiveQuestConfig();
        (int Level, MilestoneQuestConfigElement Quest)[] measured =
        [
            .. from objective in config.GetAllObjectives()
               where !objective.disabled
               from quest in config.GetEnabledQuests(objective.objective_id).Select(id => config.GetQuestConfig(id)!)
               where MilestoneMeasure.Find((MilestoneQuestConfig.Type)quest.quest_type_id) is not null
               select (objective.require_player_level, quest),
        ];

        // The search below would also pass with nothing to compare, so there must be measured
        // quests first.
        Assert.NotEmpty(measured);
        // A pair is reported when both parameters of the later quest are covered by the earlier
        // one. Having had 300 covers a later 200, since 300 is below 1000 and greater; 100002
        // doesn't cover 100001, because numbers from 1000 on must be equal. Texts that aren't both
        // numbers are compared by ordinal order.
        Assert.Empty(
            from later in measured
            from earlier in measured
            where earlier.Level < later.Level && earlier.Quest.quest_type_id == later.Quest.quest_type_id
                && Includes(earlier.Quest.quest_parameter1, later.Quest.quest_parameter1)
                && Includes(earlier.Quest.quest_parameter2, later.Quest.quest_parameter2)
            select $"{later.Quest.quest_id} after {earlier.Quest.quest_id}");

        // Species and buildings are themselves only; amounts and the fights of the trials, whose names sort, include smaller ones.
        static bool Includes(string? earlier, string? later) =>
            earlier == later || (int.TryParse(earlier, out int had) && int.TryParse(later, out int asked)
                ? had < 1000 && had > asked
                : string.CompareOrdinal(earlier, later) > 0);
    }

    /// <summary>A quest is claimed once, so a second objective would open with it ticked and unpaid.</summary>
    [Fact]
    public void NoQuestStandsInTwoObjectives()
    {
        ObjectiveQuestConfig config = TestWorld.SentConfigs.GetObjectiveQuestConfig();

        // Ids of all enabled objectives are put in one row and grouped; a group of two or more is
        // a quest that stands twice, and its id is reported.
        Assert.Empty(
            config.GetAllObjectives().Where(static objective => !objective.disabled)
                .SelectMany(objective => config.GetEnabledQuests(objective.objective_id))
                .GroupBy(static quest => quest).Where(static same => same.Count() > 1).Select(static same => same.Key));
    }

    /// <summary>Whoever skips a fight has not won what it opens.</summary>
    [Fact]
    public void NoSkippedFightWasToOpenTheSpeciesThatIsAskedForNext()
    {
        ObjectiveQuestConfig config = TestWorld.SentConfigs.GetObjectiveQuestConfig();
        ItemFactory items = TestWorld.SentConfigs.GetItemFactory();
        // Rows keep the order of sections and levels, which the search below needs to tell what
        // comes up to a fight. A level that gives no species has null there.
        List<(string Fight, string? Species)> fights =
        [
            .. from section in TestWorld.SentConfigs.GetTrialConfig().GetAll()
               from level in section.levels
               let species = level.breed_rewards.Select(items.SpawnItem).OfType<BreedItem>().FirstOrDefault()
               select ($"{section.section_id}_{level.section_level}", species?.BreedId),
        ];
        // Only lineal objectives count here, and their quests keep the order of the table.
        MilestoneQuestConfigElement[][] orders =
        [
            .. config.GetAllObjectives().Where(static objective => objective is { disabled: false, lineal: true })
                .Select(objective => config.GetEnabledQuests(objective.objective_id).Select(id => config.GetQuestConfig(id)!).ToArray()),
        ];

        Assert.NotEmpty(orders);
        // For each fight that can be skipped at a price, the quests from it onward are searched
        // for a species that this fight or one before it gives. A fight in row 4 takes the first
        // five rows, hence the + 1; a fight that isn't found has index -1 and takes none.
        Assert.Empty(
            from order in orders
            from fight in order
            where fight.quest_type_id == (int)MilestoneQuestConfig.Type.COMPLETE_TRIAL_LEVEL && fight.skip_costs.Count > 0
            from next in order.SkipWhile(quest => quest != fight)
            where next.quest_type_id == (int)MilestoneQuestConfig.Type.HAVE_SHARK_OF_BREED
                && fights.Take(fights.FindIndex(row => row.Fight == fight.quest_parameter2) + 1).Any(row => row.Species == next.quest_parameter1)
            select $"{next.quest_id} after {fight.quest_id}");
    }

    /// <summary>
    /// Notes ids in the order of opening, repeats included, in the list that the test hands in and
    /// reads afterwards.
    /// </summary>
    private sealed class OpenedObjectives(List<int> opened) : IPlayerDataObserver
    {
        public void OnPlayerDataUpdated(
            PlayerData playerData, string eventType, PlayerDataUpdateEventParameter? eventParameter)
        {
            if (eventType == PlayerDataUpdateEventConst.CREATE_MILESTONE_OBJECTIVE)
            {
                int id = eventParameter!.IntParameter;
                MilestoneObjectiveConfigElement row = playerData.GameConfigCollection.GetObjectiveQuestConfig().GetObjectiveConfig(id)!;
                // The level is checked at the moment of opening, since at the end of the play the
                // player would be high enough for nearly anything.
                Assert.InRange(row.require_player_level, 0, playerData.GetPlayerStatus().Level);
                opened.Add(id);
            }
        }

        public void OnPostLoad(PlayerData playerData)
        {
        }
    }
}
