/*
 * Plays through the objectives from level 2 to level 8 in one long test and checks that each one
 * gets done and stays done after a restart. At every level Do fulfils the open quests, then they
 * are claimed, and the loop goes on until no objective follows. The lower levels claim by the
 * buttons of the page, through ClaimOnThePageThatComes; the higher ones run the claim actions
 * directly.
 */
using Vantor;
using ZOLT.GameAction;
using ZOLT.GameAction.Trial;

namespace ZOLT.Client.Tests.Quests;

/// <summary>Quests as a player meets them: announced, claimed on their page, and followed by the next.</summary>
public sealed class QuestTests : ServedGame
{
    /// <summary>
    /// Levels 2 and 3 are claimed on the page, levels 4 to 8 by actions.
    /// </summary>
    private const int LastLevelOnPages = 3;
    private const int LastLevel = 8;

    private static MilestoneObjectiveProxy Objectives => DataManager.MilestoneObjective!;

    [Fact]
    public void ObjectivesFollowEachOtherFromTheFirstLevelToTheEighth()
    {
        Enter();
        Cheat("item.add 101001 900");
        Cheat("food.add 90000000");
        for (int level = 2; level <= LastLevel; level++)
        {
            // Experience comes in small steps so that the level is not overshot, since the
            // objectives of each level are to be met in turn.
            while (DataManager.PlayerStatus!.Level < level)
            {
                Cheat("exp.add 40");
            }

            // Finished objectives may bring new ones, so the list is read again on each pass. The
            // check at the end of a pass, that all of them are done, keeps the loop from turning
            // without progress.
            while (Objectives.GetObjectiveList().Count > 0)
            {
                int[] open = [.. Objectives.GetObjectiveList().Select(static data => data.ObjectiveID)];
                // Works on a copy, because the cheats and actions in Do may change the quests.
                foreach (MilestoneQuestBase quest in DataManager.MilestoneQuest!.Quests.ToArray())
                {
                    Do(quest);
                }

                if (level <= LastLevelOnPages)
                {
                    ClaimOnThePageThatComes();
                }
                else
                {
                    // The quests are claimed before their objectives, as an objective can be
                    // claimed only when its quests are done.
                    int[] quests = [.. DataManager.MilestoneQuest.Quests.Select(static quest => quest.QuestId)];
                    Array.ForEach(quests, id => Assert.True(Actions.TryRunAction(new ClaimMilestoneQuest { questID = id })));
                    Array.ForEach(open, id => Assert.True(Actions.TryRunAction(new ClaimMilestoneObjective { objectiveID = id })));
                }

                Assert.All(open, static id => Assert.True(Objectives.IsDone(id)));
            }
        }

        int[] expected = [.. DataManager.ConfigObjectiveQuest.GetAllObjectives()
            .Where(static row => !row.disabled && row.require_player_level <= LastLevel).Select(static row => row.objective_id)];
        Assert.All(expected, static id => Assert.True(Objectives.IsDone(id)));
        Assert.All([1001, 1002, 1003], static frame => Assert.True(DataManager.AvatarData!.OwnFrame(frame)));

        Run.Game.Frames(200);
        Restart();
        Assert.All(expected, static id => Assert.True(Objectives.IsDone(id)));
    }

    /// <summary>Does what a quest asks for, or pays for it.</summary>
    private void Do(MilestoneQuestBase quest)
    {
        switch (quest.Type)
        {
            case MilestoneQuestConfig.Type.HAVE_SHARK_OF_BREED:
                Cheat($"shark.add {quest.Param1} 1");
                break;
            case MilestoneQuestConfig.Type.HAVE_BREED_OF_LEVEL:
                Cheat($"shark.add {quest.Param2} {quest.Param1}");
                break;
            case MilestoneQuestConfig.Type.COMPLETE_TRIAL_LEVEL:
                Actions.TryRunAction(new FinishTrial { section = quest.Param1, level = quest.Param2, win = true, log = "{}" });
                break;
            case MilestoneQuestConfig.Type.UNLOCK_REEF_AREA_TIMES:
                // Begins at area 2, so a total of 4 unlocks areas 2, 3 and 4. A refused unlock is
                // ignored here, as the check below decides.
                for (int area = 2; area <= quest.Total; area++)
                {
                    Actions.TryRunAction(new UnlockArea { areaId = area });
                }

                break;
        }

        // Catches the types without a case and those whose cheat was not enough; if the quest
        // cannot be marked either, the test fails with its id and type.
        if (!quest.CanClaim())
        {
            Assert.True(
                Actions.TryRunAction(new MarkMilestoneQuestCanClaim { questID = quest.QuestId }), $"Quest {quest.QuestId}, a {quest.Type}, cannot be done.");
        }
    }

    /// <summary>The page comes when the player comes home. There every quest is claimed by its button, and objectives claim themselves.</summary>
    private void ClaimOnThePageThatComes()
    {
        // Comes home up to ten times until the page stands there, clearing tutorial pages before
        // each visit.
        for (int look = 0; look < 10 && Run.Find<QuestPanel>() is null; look++)
        {
            Pages.RemoveAllTutorialPages();
            GoAndComeHome();
        }

        Run.RunUntil(() =>
        {
            // Clicks at most one claimable row on each step, so that the page can follow before
            // the next claim.
            Run.Find<QuestPanel>()?.ObjectiveScroll.SceneObject.GetScriptsInTree<MilestoneQuestItemView>()
                .FirstOrDefault(static row => row.CanClaim)?.ActionButton.Click();
            return !Client.Quest.Service.CanClaimObjective();
        });
        ClosePopUps();
        Run.RunUntil(() => Run.Find<QuestPanel>() is null);
    }
}
