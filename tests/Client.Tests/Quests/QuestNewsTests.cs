/*
 * Plays the village with quests under way and checks how the player hears of a finished one: by
 * the news card with its claim button, by the objective page, or by the reward page of a daily
 * quest. Each test starts with EnterWithQuests, which clears away whatever entering has announced,
 * and then changes the quest data by cheats or actions. Finish returns the id of the quest it
 * completed, so that later checks look for that quest and not just any. LeaveNews closes what has
 * come up and returns the pages it met.
 */
using Dorvane.BaseGame;
using ZOLT.GameAction;
using static ZOLT.MilestoneQuestNotificationVisualData;

namespace ZOLT.Client.Tests.Quests;

/// <summary>How the village tells what the player has done, and what there is to do.</summary>
public sealed class QuestNewsTests : VillageGame
{
    /// <summary>Without a claim on the page, the news have a button for it.</summary>
    [Fact]
    public void TheNewsOfAQuestThatIsDonePayIt()
    {
        EnterWithQuests();
        Pages.PopUpPage(PageEnum.QUEST);
        Await<QuestPanel>();
        // The quest is finished under the open quest page, which is then closed unclaimed, so the
        // claim has to come from the news.
        int done = Finish();
        LeaveQuests();
        AwaitClaim(done).ClaimButton.Click();
        Assert.False(DataManager.MilestoneQuest!.IsOngoing(done));
        AssertSessionLives();
    }

    /// <summary>The page of the objective, which claims itself, would lie under the next tap, and that of a new frame above it.</summary>
    [Fact]
    public void TheLastClaimInTheVillageOpensNoPage()
    {
        EnterWithQuests();
        Client.Quest.Objective objective = Client.Quest.Objective.Ongoing.First(static one => one.GetRewards().Exists(static item => item is AvatarItem));
        // The ids are copied before anything is claimed, because the InProgress filter would give
        // another answer afterwards.
        int[] quests = [.. objective.Quests.Where(static quest => quest.InProgress).Select(static quest => quest.QuestId)];
        Cheat("item.add 101001 900");
        // Only a quest that cannot be claimed yet is marked by the action; the right side of the
        // || is not run for the others.
        Assert.All(quests, id => Assert.True(
            DataManager.MilestoneQuest!.GetByID(id)!.CanClaim() || Actions.TryRunAction(new MarkMilestoneQuestCanClaim { questID = id })));
        // Leaves quests[0] unclaimed, so that the single click on the bar below makes the last
        // claim of the objective.
        Assert.All(quests[1..], id => Assert.True(Actions.TryRunAction(new ClaimMilestoneQuest { questID = id })));

        MilestoneQuestHudItemView bar = Run.Find<MilestoneQuestHudItemView>()!;
        LeaveNews();
        bar.ActionButton.Click();
        // Gives a page the time to open; without the wait the empty lists below would prove
        // nothing.
        LetPass(2);
        Assert.True(objective.CanClaim);
        Assert.Empty(Pages.GetNormalPopUpPages());
        Assert.Empty(Pages.GetPopupPages(PopUpLayer.NORMAL_HIGH));
        AssertSessionLives();
    }

    /// <summary>Whoever goes from page to page would hear of it when he has long forgotten what he did.</summary>
    [Fact]
    public void NewsOfAGrownSharkReachWhoHasOnlyAMomentForTheVillage()
    {
        EnterWithQuests();
        int quest = Finish();
        LeaveNews();
        MilestoneQuestNotificationView news = Run.Find<MilestoneQuestNotificationView>()!;
        Assert.Equal((quest, "1/1"), (news.Data!.Quest.QuestId, news.QuestProgressionText.Text));
    }

    [Fact]
    public void AQuestThatIsFinishedAtHomeIsToldThere()
    {
        EnterWithQuests();
        Finish();
        Assert.Contains(PageEnum.QUEST_OBJECTIVE, LeaveNews());
    }

    [Fact]
    public void QuestsThatAreFinishedTogetherAreToldByOnePage()
    {
        EnterWithQuests();
        Finish();
        Finish();
        List<PageEnum> news = LeaveNews();
        // Finish skips quests that can be claimed, so its two calls complete two different ones.
        // They must touch at least two objectives, or a single page would be no proof of
        // gathering.
        int done = Client.Quest.Objective.Ongoing.Count(static objective => objective.Quests.Exists(static quest => quest.CanClaim));
        Assert.InRange(done, 2, 9);
        Assert.Single(news, static page => page == PageEnum.QUEST_OBJECTIVE);
    }

    [Fact]
    public void AQuestOfTheDayIsToldAlsoToWhoReadsOfAnother()
    {
        Enter("exp.add 60000");
        EnterWithQuests();
        // Puts the page of an objective in front first, so that the daily reward has to come up
        // over another page.
        ScheduledObjectivePop.Open(Pages, Client.Quest.Objective.Ongoing.First().ObjectiveId);
        Run.RunUntil(() => Pages.GetPopUpPageInfo(PageEnum.QUEST_OBJECTIVE) is not null);
        Cheat("quest.complete 3");
        Run.Facade.GetManager<QuestManager>(ManagerName.Quest)!.CheckDailyQuestFinish(slot: 3);
        LetPass(3);
        Assert.Equal(PageEnum.QUEST_REWARD, Pages.FrontPage?.Page?.type);
    }

    [Fact]
    public void RewardsThatThePlayerHasLeftOnTheirPageDoNotCallHimAgain()
    {
        EnterWithQuests();
        Finish();
        Pages.PopUpPage(PageEnum.QUEST);
        Await<QuestPanel>();
        LeaveQuests();
        GoAndComeHome();
        Assert.Null(Run.Find<QuestPanel>());

        // A second finished quest must call the player again, which shows that the silence before
        // concerned only the rewards he had already seen.
        Finish();
        Assert.Contains(PageEnum.QUEST_OBJECTIVE, LeaveNews());
    }

    [Fact]
    public void WhoMakesNoProgressIsShownAnObjectiveAlsoWhileAnotherCanBeClaimed()
    {
        EnterWithQuests();
        Finish();
        // The frame limit is lifted below, so this deadline on the engine's clock is what ends a
        // wait in vain: the range check fails once 180 have passed.
        double end = Run.Engine.Time.Now + 180;
        Run.RunUntil(
            () =>
            {
                Assert.InRange(Run.Engine.Time.Now, 0, end);
                // Closes whatever page has come up on each step, so that the village is free for
                // the heads to speak.
                Run.Find<PopupUIPanel>()?.CloseSelf();
                return Run.Find<ObjectiveHeadsView>()!.Dialogue.Active;
            },
            frames: int.MaxValue);
        Assert.True(Client.Quest.Service.CanClaimObjective());
    }

    /// <summary>Does what a quest asks for.</summary>
    private int Finish()
    {
        // Quests that can be claimed are passed over, so repeated calls complete different quests;
        // First throws when none is left.
        MilestoneQuestBase quest = DataManager.MilestoneQuest!.Quests.First(
            static quest => quest.Type == MilestoneQuestConfig.Type.HAVE_BREED_OF_LEVEL && !quest.CanClaim());
        // The cheat takes the breed before the level, the reverse of the quest's parameters:
        // Param1 5 and Param2 100002 give "shark.add 100002 5".
        Cheat($"shark.add {quest.Param2} {quest.Param1}");
        return quest.QuestId;
    }

    /// <summary>
    /// Waits for the card to reach the claiming state for this very quest; news of other quests are
    /// let pass.
    /// </summary>
    private MilestoneQuestNotificationView AwaitClaim(int questId)
    {
        MilestoneQuestNotificationView? news = null;
        LeaveNews();
        Run.RunUntil(() =>
            (news = Run.Find<MilestoneQuestNotificationView>()) is { Data.State: eState.WaitingForClaiming } && news.Data!.Quest.QuestId == questId);
        return news!;
    }

    /// <summary>
    /// Lets the page stand for a while before closing it, then waits until that same instance is
    /// gone and not merely hidden.
    /// </summary>
    private void LeaveQuests()
    {
        LetPass(1.5);
        QuestPanel page = Run.Find<QuestPanel>()!;
        page.CloseSelf();
        Run.RunUntil(() => !page.Alive());
    }

    private void EnterWithQuests()
    {
        Enter("exp.add 2500");
        AwaitVillage();
        LeaveNews();
    }
}
