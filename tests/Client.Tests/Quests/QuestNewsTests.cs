using Dorvane.BaseGame;
using static ZOLT.MilestoneQuestNotificationVisualData;

namespace ZOLT.Client.Tests.Quests;

/// <summary>How the village tells what the player has done, and what there is to do.</summary>
public sealed class QuestNewsTests : VillageGame
{
    /// <summary>The page comes once the player is free, also after a look at the list. Without a claim there, the news have a button for it.</summary>
    [Fact]
    public void AQuestThatIsDoneAnnouncesItselfAndItsNewsPayIt()
    {
        EnterWithQuests();
        Pages.PopUpPage(PageEnum.QUEST);
        Await<QuestPanel>();
        int done = Finish();
        Leave();
        Leave();

        MilestoneQuestNotificationView? news = null;
        Run.RunUntil(() =>
            (news = Run.Find<MilestoneQuestNotificationView>()) is { Data.State: eState.WaitingForClaiming } && news.Data!.Quest.QuestId == done);
        news!.ClaimButton.Click();
        Assert.False(DataManager.MilestoneQuest!.IsOngoing(done));
        AssertSessionLives();

        void Leave()
        {
            QuestPanel page = Await<QuestPanel>(frames: 300);
            LetPass(1.5);
            page.CloseSelf();
            Run.RunUntil(() => !page.Alive());
        }
    }

    /// <summary>Whoever goes from page to page would hear of it when he has long forgotten what he did.</summary>
    [Fact]
    public void NewsOfAGrownSharkReachWhoHasOnlyAMomentForTheVillageAndCountItsLevels()
    {
        EnterWithQuests();
        MilestoneQuestBase quest = DataManager.MilestoneQuest!.GetByID(Finish())!;
        LookAtSettings();
        Await<QuestPanel>();
        LetPass(1.5);
        ClosePopUps();
        LetPass(2.5);
        MilestoneQuestNotificationView news = Run.Find<MilestoneQuestNotificationView>()!;
        Assert.Equal((quest.QuestId, $"{quest.Param1}/{quest.Param1}"), (news.Data!.Quest.QuestId, news.QuestProgressionText.Text));
    }

    [Fact]
    public void QuestsThatAreDoneTogetherAreAnnouncedByOnePage()
    {
        EnterWithQuests();
        Cheat("shark.add 100003 12", "shark.add 300002 12", "shark.add 100001 12");
        LookAtSettings();
        Await<QuestPanel>();
        Assert.True(DataManager.MilestoneObjective!.GetObjectiveList().Count(static objective => DataManager.ConfigObjectiveQuest
            .GetEnabledQuests(objective.ObjectiveID).Exists(static id => DataManager.MilestoneQuest!.GetByID(id)?.CanClaim() == true)) > 1);
        LetPass(1.5);
        Run.Find<QuestPanel>()!.CloseSelf();
        LetPass(20);
        Assert.Null(Run.Find<QuestPanel>());
    }

    /// <summary>Who has been looking at the village for a while has a tap in mind, which the page would take.</summary>
    [Fact]
    public void AQuestThatIsDoneInTheVillageIsAnnouncedAfterThePlayersNextPage()
    {
        EnterWithQuests();
        Finish();
        LetPass(20);
        Assert.Null(Run.Find<QuestPanel>());

        LookAtSettings();
        LetPass(1);
        Assert.NotNull(Run.Find<QuestPanel>());
    }

    [Fact]
    public void WhoMakesNoProgressIsShownAnObjectiveAlsoWhileAnotherCanBeClaimed()
    {
        EnterWithQuests();
        Finish();
        double end = Run.Engine.Time.Now + 180;
        Run.RunUntil(
            () =>
            {
                Assert.InRange(Run.Engine.Time.Now, 0, end);
                Run.Find<PopupUIPanel>()?.CloseSelf();
                return Run.Find<ObjectiveHeadsView>()!.Dialogue.Active;
            },
            frames: int.MaxValue);
        Assert.True(Client.Quest.Service.CanClaimObjective());
    }

    /// <summary>Does what a quest asks for.</summary>
    private int Finish()
    {
        MilestoneQuestBase quest = DataManager.MilestoneQuest!.Quests.First(
            static quest => quest.Type == MilestoneQuestConfig.Type.HAVE_BREED_OF_LEVEL && !quest.CanClaim());
        Cheat($"shark.add {quest.Param2} {quest.Param1}");
        return quest.QuestId;
    }

    private void LookAtSettings()
    {
        Pages.PopUpPage(PageEnum.APP_SETTING);
        LetPass(1.5);
        ClosePopUps();
    }

    private void EnterWithQuests()
    {
        Enter("exp.add 2500");
        AwaitVillage();
        LeaveNewLevels();
    }
}
