/*
 * Checks the conditions of the gameplay bus against a real player in the village. Conditions that
 * can be brought about go through a table of rows, where each must fail, then hold once its change
 * has been made. Those left as they are go into two lists, one that must hold and one that must
 * fail. The rows share one player and one mark, so their order matters.
 */
using ZOLT.GameAction.Tutorial;
using static ZOLT.GameplayBusCompareCollection;
using static ZOLT.GameplayBusConditionData_Objective;
using static ZOLT.GameplayBusConditionData_Quest;

namespace ZOLT.Client.Tests.GameplayBus;

/// <summary>Conditions that lessons and requests may have, held against a player whose situation changes.</summary>
public sealed class ConditionTests : VillageGame
{
    /// <summary>
    /// Shared by the conditions that ask for an exact number.
    /// </summary>
    private static readonly GameplayBusCompareCollection Equal = new() { Model = eModel.EQUAL };

    [Fact]
    public void ConditionsFollowThePlayer()
    {
        Enter("exp.add 6000");
        AwaitVillage();
        int objective = DataManager.MilestoneObjective!.GetObjectiveList()[0].ObjectiveID;
        int quest = DataManager.MilestoneQuest!.Quests[0].QuestId;
        // Read before the changes, so the rows and lists below are measured from where the player
        // started.
        int exp = DataManager.PlayerStatus!.Exp, tier = DataManager.Arena!.Tier;
        // Count is 1 for the second mark: the condition fails after the first, which the row
        // before has set, and holds after the next.
        GameplayBusConditionData_GameplayMark twice = new() { Id = "Here", CountCheck = true, Count = 1, CountCompare = Equal };
        // Holds when the last mark is more than 60 seconds old. It must follow the rows that mark,
        // which make the mark fresh, so that it fails first and holds after 62 seconds.
        GameplayBusConditionData_GameplayMark longAgo = new()
        {
            Id = "Here", TimestampCheck = true, TimestampOffset = 60, TimestampCompare = new() { Model = eModel.MORE },
        };
        (GameplayBusConditionData Condition, Action Change)[] rows =
        [
            (new GameplayBusConditionData_PlayerExp { PlrayerExp = exp + 3, Compare = Equal }, () => Cheat("exp.add 3")),
            (new GameplayBusConditionData_GameplayMark { Id = "Here" }, Mark),
            (twice, Mark),
            (longAgo, () => LetPass(62)),
            (new GameplayBusConditionData_OTAStage { otaStage = 6 },
                () => Do(() => new TutorialActionData_PlayerOTAStage { stageId = 6 }.Excute(Situation, Pages))),
            (new GameplayBusConditionData_Quest { questCategory = QuestCategory.Daily, questState = QuestState.CanClaim }, () => Cheat("quest.complete 0")),
        ];
        foreach ((GameplayBusConditionData condition, Action change) in rows)
        {
            // Testing before the change keeps a condition that holds regardless from passing.
            Assert.False(condition.Match(Situation), $"{condition.GetType().Name} holds too early.");
            change();
            Assert.True(condition.Match(Situation), $"{condition.GetType().Name} does not hold.");
        }

        // Mostly paired with the next list: the same condition with a value that fits here and one
        // that does not. Prosperity acts as a lower bound, so 1 holds and the largest int fails.
        GameplayBusConditionData[] hold =
        [
            new GameplayBusConditionData_Arena { Tier = tier, Compare = Equal },
            new GameplayBusConditionData_ArenaChest { State = ArenaProxy.ChestState.Collecting },
            new GameplayBusConditionData_Objective { objectiveId = objective, objectiveState = ObjectiveState.Available },
            new GameplayBusConditionData_Quest { QuestId = quest, questState = QuestState.Available },
            new GameplayBusConditionData_DownloadCheckpoint { m_Checkpoint = 31, m_Pass = false },
            new GameplayBusConditionData_Prosperity { Prosperity = 1 },
        ];
        GameplayBusConditionData[] fail =
        [
            new GameplayBusConditionData_Arena { Tier = tier + 1, Compare = Equal },
            new GameplayBusConditionData_ArenaChest { State = ArenaProxy.ChestState.Full },
            new GameplayBusConditionData_Objective { objectiveId = objective, objectiveState = ObjectiveState.Completed },
            new GameplayBusConditionData_Quest { QuestId = quest, questState = QuestState.Completed },
            new GameplayBusConditionData_DownloadCheckpoint { m_Checkpoint = 31, m_Pass = true },
            new GameplayBusConditionData_Prosperity { Prosperity = int.MaxValue },
            new GameplayBusConditionData_VantorEditor(),
        ];
        // Collects the wrong ones of both lists, so a failure shows which conditions they were.
        Assert.Empty(hold.Where(condition => !condition.Match(Situation)).Concat(fail.Where(condition => condition.Match(Situation))));

        // Sets the mark the rows ask about, and fails the test if the action is not accepted.
        void Mark() => Assert.True(Actions.TryRunAction(new TutorialGameplayMark { id = "Here" }));
    }
}
