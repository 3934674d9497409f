/*
 * Opens the quest page, its daily list, the reward and skip pages and the cards for news and
 * recommendations, and plays on them with clicks, taps at screen points and cheats. Open and Place
 * bring a page or a card to the screen, while NewsOf, NextWish and FinishFirstObjective prepare
 * the data it is to show. Checks compare the views with the proxies in DataManager, so that a
 * claim has to show in the data too. Since claims change the lists in those proxies, ids are
 * picked before the actions run.
 */
using System.Numerics;
using Dorvane.BaseGame;
using Vantor;
using ZOLT.GameAction;
using static ZOLT.MilestoneQuestNotificationVisualData;

namespace ZOLT.Client.Tests.Quests;

/// <summary>The pages and cards on which quests are told and claimed.</summary>
public sealed class QuestPageTests : ServedGame
{
    /// <summary>
    /// With LastSlot this spans ten slots, 12 - 3 + 1, which is the 10 that the chest counter shows
    /// as its total.
    /// </summary>
    private const int FirstSlot = 3;
    private const int LastSlot = 12;

    /// <summary>
    /// Looked up at each use, so no test keeps a proxy from before a Restart.
    /// </summary>
    private static DailyQuestProxy Daily => DataManager.DailyQuest!;

    [Fact]
    public void APortraitFrameHidesNoneOfTheRewardsBesideIt()
    {
        EnterWithQuests();
        Open<UIBase>(PageEnum.QUEST, QuestPanel.State.MILESTONE);
        ObjectiveQuestRewardView rewards = Await<ObjectiveQuestRewardView>();
        // Fills the open view with a fixed objective whose rewards are a frame and one more card;
        // the two children checked below depend on its configuration.
        rewards.Init(new Client.Quest.Objective(225));
        Run.Game.Frames(2);
        Assert.Equal((2, true), (rewards.SceneObject.Children.Count, rewards.frameView!.SceneObject.Active));
        // Vector2.One is the far corner of the placement, so X is the right edge of the frame. It
        // must lie left of the middle of each card.
        float frameEnd = rewards.frameView.SceneObject.GetScript<Placement>()!.ScreenPoint(Vector2.One).X;
        Assert.All(rewards.SceneObject.Children, card => Assert.True(frameEnd < card.ScreenMiddle().X));
    }

    [Fact]
    public void ADaysQuestsFillThreeChestsWhichTellBeforehandWhatTheyHold()
    {
        EnterWithQuests();
        DailyQuestListView list = Open<DailyQuestListView>(PageEnum.QUEST, QuestPanel.State.DAILY);
        // While nothing is completed, a tap on a chest opens the panel that lists its contents;
        // the same tap further down opens the chest itself.
        Tap(list.ChestGroup.Chests[2]);
        Assert.NotEqual(0, Await<ChestInfoPanel>().rewardList.Count);
        ClosePopUps(PageEnum.QUEST);

        // Sends one cheat for each slot, from "quest.complete 3" to "quest.complete 12".
        Cheat([.. Enumerable.Range(FirstSlot, LastSlot - FirstSlot + 1).Select(static slot => $"quest.complete {slot}")]);
        Assert.True(Client.Quest.Service.CanClaim());
        // The cheats change only the data, so the list that is already open is told to show them
        // before its buttons are used.
        Run.Facade.SendMessageCommand(NotiConst.DAILY_QUEST_DATA_REFRESH);
        // Runs ten times and reads the counter before each claim, from 0/10 to 9/10. The first row
        // is clicked each time, which works because a claimed quest gives up its place.
        for (int claimed = 0; claimed <= LastSlot - FirstSlot; claimed++)
        {
            Assert.Equal($"{claimed}/10", list.ChestGroup.Count.Text);
            list.Quests[0].GetScript<DailyQuestItemView>()!.ActionButton.Click();
            Run.Game.Frames(2);
        }

        foreach (DailyQuestChestView chest in list.ChestGroup.Chests)
        {
            ClosePopUps(PageEnum.QUEST);
            Tap(chest);
            Run.Game.Frames(30);
            // The panel with the advertisement does not have to come; when it does, its open
            // button leads on to the reward.
            Run.Find<OpenChestAdsPanelView>()?.OpenButtn.Click();
            Await<GetRewardPanel>();
        }

        Assert.Empty(Daily.Quests);
        Assert.True(list.NoQuestHint.SceneObject.Active);
        AssertSessionLives();
    }

    [Fact]
    public void QuestsOfTheDayThatWaitForAHigherLevelAreNoNews()
    {
        Enter("exp.add 13000");
        Assert.True(Client.Quest.Service.HasNewDaily());
        // The slots are copied into an array first, since each claim changes Daily.Quests while
        // the loop runs. Only unlocked slots are completed and claimed.
        foreach (int slot in Daily.Quests.Select(static quest => quest.Slot).Where(Daily.IsSlotUnlocked).OrderDescending().ToArray())
        {
            Cheat($"quest.complete {slot}");
            Actions.RunAction(new ClaimDailyQuest { slot = slot });
        }

        // Quests marked as new are still there, but they sit in locked slots and must not count as
        // news.
        Assert.Contains(Daily.Quests, static quest => quest.IsNew);
        Assert.False(Client.Quest.Service.HasNewDaily());

        // When the next ones come, stands there.
        Behaviour way = new GoToQuestDailyBehaviour(Run.Facade.GetManager<QuestManager>(ManagerName.Quest)!, []);
        // False means that nothing stands in the way, so Go may open the page on its daily tab.
        Assert.False(way.TellObstacle());
        way.Go();
        Assert.True(Await<QuestPanel>().DailyPanel.Active);
    }

    [Fact]
    public void ADailyQuestThatIsDoneAnnouncesItselfOnceADay()
    {
        Enter("exp.add 60000", $"quest.complete {FirstSlot}");
        AssertSessionLives();
        Restart();
        Run.RunUntil(() => Run.Engine.Part<VillageMemory>().IntroFinish);
        QuestManager quests = Run.Facade.GetManager<QuestManager>(ManagerName.Quest)!;

        // The elements are evaluated from left to right, and each call builds on the one before:
        // the first announces, the second finds the quest already announced, and the third does so
        // again after the reset.
        Assert.Equal([true, false, true], [IsAnnounced(isNewDay: false), IsAnnounced(isNewDay: false), IsAnnounced(isNewDay: true)]);

        // Its page may have been lost when the game began anew.
        Restart();
        Run.RunUntil(() => Run.Engine.Part<VillageMemory>().IntroFinish);
        Assert.True(IsAnnounced(isNewDay: false));

        // Whoever has claimed it before the page's turn comes has no page to close.
        HeardRequests requests = HeardRequests.Of(Run.Facade);
        // Clears the record of what was announced, so that the check below files a new request for
        // the same slot.
        quests.ResetScheduledDaily();
        quests.CheckDailyQuestFinish(FirstSlot);
        Actions.RunAction(new ClaimDailyQuest { slot = FirstSlot });
        // Exactly one request must have been heard. Its action is run by hand after the claim,
        // when the quest it was made for is gone, and must open nothing.
        Assert.Single(requests).Action();
        Assert.Null(Pages.GetPopUpPageInfo(PageEnum.QUEST_REWARD));

        // Asks for the announcement and then comes home three times, noting whether the reward
        // page stood there on any visit. The loop does not stop at a hit, so each call makes the
        // same number of visits.
        bool IsAnnounced(bool isNewDay)
        {
            if (isNewDay)
            {
                quests.ResetScheduledDaily();
            }

            quests.CheckDailyQuestFinish(FirstSlot);
            bool hasCome = false;
            for (int time = 0; time < 3; time++)
            {
                // The new levels greet him first.
                GoAndComeHome();
                hasCome |= Run.Find<QuestRewardView>() is not null;
            }

            return hasCome;
        }
    }

    [Fact]
    public void ASkipIsPaidOnceAndItsRewardPagePaysOnce()
    {
        EnterWithQuests();
        // Remembers the quests that cannot be claimed yet, so that the one the skip completes can
        // be told from those that were ready before.
        int[] open = [.. DataManager.MilestoneQuest!.Quests.Where(static quest => !quest.CanClaim()).Select(static quest => quest.QuestId)];
        long diamonds = DataManager.Wallet!.GetDiamonds();
        MilestoneQuestItemView row = Open<QuestPanel>(PageEnum.QUEST, QuestPanel.State.MILESTONE).SceneObject
            .GetScriptsInTree<MilestoneQuestItemView>().First(static row => row.SkipButton.SceneObject.IsActive);
        row.SkipButton.Click();
        SkipQuestPanel skip = Await<SkipQuestPanel>();
        // Calls the handler twice in a row, as a double tap would. If the cost were 50, a balance
        // of 900 must end at 850 and not at 800.
        skip.CostButton.OnButtonClick!();
        skip.CostButton.OnButtonClick!();
        int id = open.Single(static id => DataManager.MilestoneQuest.GetByID(id)!.CanClaim());
        Assert.True(row.CanClaim);
        Assert.Equal(diamonds - DataManager.ConfigObjectiveQuest.GetSkipCosts(id)![0].amount, DataManager.Wallet!.GetDiamonds());

        QuestRewardView reward = Open<QuestRewardView>(PageEnum.QUEST_REWARD, new ScheduledMilestoneQuestRewardPop(id));
        Assert.False(reward.ChestPanel.SceneObject.Active);
        reward.ClaimButton.Click();
        // The second click meets a quest that has been claimed already and must do no harm to the
        // session.
        reward.ClaimButton.Click();
        Assert.False(DataManager.MilestoneQuest!.IsOngoing(id));

        // A page that comes too late goes at once.
        Pages.PopUpPage(PageEnum.QUEST_REWARD, arg: new ScheduledMilestoneQuestRewardPop(id));
        AssertSessionLives();
        Assert.Null(Run.Find<QuestRewardView>());
    }

    [Fact]
    public void AQuestThatComesAfterOthersIsLockedAlsoWhereNoWayLeadsToIt()
    {
        EnterWithQuests();
        // Finds an objective whose quests follow one another, marked by lineal, by way of a
        // training quest that belongs to it.
        int objective = DataManager.MilestoneQuest!.GetByType(MilestoneQuestConfig.Type.SHARK_TRAINING)
            .SelectMany(static quest => DataManager.ConfigObjectiveQuest.GetObjectivesByQuestID(quest.QuestId))
            .First(static objective => objective.lineal).objective_id;
        Open<QuestPanel>(PageEnum.QUEST, new ScheduledObjectivePop(objective));
        Run.Game.Frames(5);
        string name = LumentaLocalization.TryGet("QUEST_NAME_52");
        // The row is found by the localized name on its face; Single fails if no row or more than
        // one carries it.
        MilestoneQuestItemView row = Run.Find<QuestPanel>()!.SceneObject.GetScriptsInTree<MilestoneQuestItemView>()
            .Single(row => row.Face.SceneObject.GetScriptsInTree<Label>().Any(label => label.Text == name));
        Assert.Equal((true, "lock", false), (row.ActionButton.SceneObject.Active, row.ActionButton.Icon, row.SkipButton.SceneObject.Active));
        row.ActionButton.Click();
        Assert.Equal(LumentaLocalization.TryGet("QUEST_CANNOT_GO"), Await<HintUIView>().SceneObject.GetScriptsInTree<Label>()[0].Text);
    }

    [Fact]
    public void ATapOnTheLockedQuestsOfTheDayOnlySaysWhenTheyOpen()
    {
        // No experience is added here, unlike in EnterWithQuests, because the daily quests must
        // still be locked.
        Enter();
        QuestPanel page = Open<QuestPanel>(PageEnum.QUEST, QuestPanel.State.MILESTONE);
        int switches = 0;
        page.TabButtons.Callback += _ => switches++;
        Placement tabs = page.TabButtons.SceneObject.GetScript<Placement>()!;
        LetPass(0.5);
        // The point lies three quarters along the strip of tabs and halfway up. Neither the index
        // nor the number of switches may change by it.
        Run.Game.Tap(tabs.ScreenPoint(new(0.75f, 0.5f)));
        Await<HintUIView>();
        Assert.Equal(((int)QuestPanel.State.MILESTONE, 0), (page.TabButtons.Index, switches));
    }

    [Fact]
    public void NewObjectivesAreMarkedForWhomTheQuestsOfTheDayAreOpen()
    {
        EnterWithQuests();
        // The first round expects the mark and the second does not: Open closes the page of the
        // first round before it opens the next one.
        foreach (bool isNew in (ReadOnlySpan<bool>)[true, false])
        {
            // Whoever closes the page has seen them.
            QuestPanel page = Open<QuestPanel>(PageEnum.QUEST, QuestPanel.State.DAILY);
            LetPass(1);
            QuestNewStateChecker tab = page.SceneObject.GetScriptsInTree<QuestNewStateChecker>().Single(static tab => tab.checkObjectiveQuest);
            Assert.Equal(isNew, tab.newView.Single().Active);
        }
    }

    [Fact]
    public void StepsOfOneQuestAreOnePieceOfNewsWhichComesAgainWhenItIsCutShort()
    {
        EnterWithQuests();
        MilestoneQuestNotificationTasks news = new();
        // Five pieces of news about three slots must become three tasks. The three steps of slot 3
        // join into one that runs from 0 to 3, while slots 4 and 5 keep their own.
        foreach ((int slot, int progress) in new[] { (3, 1), (4, 1), (3, 2), (5, 1), (3, 3) })
        {
            news.Add(NewsOf(slot, progress));
        }

        MilestoneQuestNotificationVisualData first = news.Pick()!;
        Assert.Equal((0, 3, 3), (first.PreviousProgression, first.Quest.CurrentProgression, news.Tasks.Count));
        // News that have begun but not ended are handed out again, so a card that was cut short
        // can be shown anew.
        first.State = eState.UpdatingProgress;
        Assert.Same(first, news.Pick());

        first.State = eState.End;
        Cheat("quest.complete 4");
        // Slot 4 would be next, but its quest is claimed before its turn comes, so Pick has to
        // pass over it and give slot 5.
        Actions.RunAction(new ClaimDailyQuest { slot = 4 });
        Assert.Equal(Daily.GetBySlot(5)!.QuestId, news.Pick()!.Quest.QuestId);
    }

    [Fact]
    public void NewsOfAQuestThatIsDoneOffersItsReward()
    {
        EnterWithQuests();
        Cheat($"quest.complete {FirstSlot}");
        MilestoneQuestNotificationView view = Place<MilestoneQuestNotificationView>("pages/Quests/Notification");
        int total = Daily.GetBySlot(FirstSlot)!.Total;
        // Progress equal to the total makes it the news of a finished quest, which is what brings
        // out the claim button.
        view.Push(NewsOf(FirstSlot, total));
        Assert.Equal($"{total}/{total}", view.QuestProgressionText.Text);
        Run.RunUntil(() => view.ClaimButton.SceneObject.Active);

        view.ClaimButton.Click();

        // A claimed quest leaves its slot, so the lookup gives null at once, while the card itself
        // takes some frames more to go.
        Assert.Null(Daily.GetBySlot(FirstSlot));
        Run.RunUntil(() => !view.Alive());
        AssertSessionLives();
    }

    [Fact]
    public void ATapThatWasMeantForWhatTheNewsHaveJustCoveredReachesIt()
    {
        EnterWithQuests();
        MilestoneQuestNotificationView view = Place<MilestoneQuestNotificationView>("pages/Quests/Notification");
        view.Push(NewsOf(FirstSlot, 1));
        // Waits until the card has faded in completely, so that the tap meets it in full view.
        Run.RunUntil(() => view.SceneObject.GetScript<CanvasGroup>()!.Alpha == 1);
        Assert.False(Run.IsFree(view.SceneObject));

        Tap(view);
        Await<QuestPanel>();
    }

    [Fact]
    public void ATapThatComesTooLateForTheNewsReachesNothingBelowThem()
    {
        EnterWithQuests();
        MilestoneQuestNotificationView view = Place<MilestoneQuestNotificationView>("pages/Quests/Notification");
        MilestoneQuestNotificationVisualData news = NewsOf(FirstSlot, 1);
        view.Push(news);
        CanvasGroup look = view.SceneObject.GetScript<CanvasGroup>()!;
        // Both conditions are needed: the state alone may already be set while the card is still
        // fully visible.
        Run.RunUntil(() => news.State == eState.FadeOut && look.Alpha < 1);

        // The fading card is still the topmost widget at its place, so it takes the tap and
        // nothing below is reached.
        Assert.Same(view.SceneObject, Run.WidgetOver(view.SceneObject));
        Tap(view);

        Assert.Null(Run.Find<QuestPanel>());
        Run.RunUntil(() => look.Alpha == 0);
        Assert.False(view.Alive());
    }

    [Fact]
    public void ATapReachesTheNextQuestWhileTheRewardOfAnotherStillFlies()
    {
        EnterWithQuests();
        // More than two enabled quests are needed: two to claim and a third whose button is tapped
        // meanwhile.
        int objective = DataManager.MilestoneObjective!.GetObjectiveList().Select(static data => data.ObjectiveID)
            .First(static id => DataManager.ConfigObjectiveQuest.GetEnabledQuests(id).Count > 2);
        int[] quests = [.. DataManager.ConfigObjectiveQuest.GetEnabledQuests(objective)];
        Array.ForEach(quests[..2], quest => Actions.RunAction(new MarkMilestoneQuestCanClaim { questID = quest }));
        MilestoneObjectiveItemView cell = Open<QuestPanel>(PageEnum.QUEST, new ScheduledObjectivePop(objective)).SceneObject
            .GetScriptsInTree<MilestoneObjectiveItemView>().First(static cell => cell.SceneObject.GetScriptsInTree<MilestoneQuestItemView>().Count() > 2);
        MilestoneQuestItemView[] rows = [.. cell.SceneObject.GetScriptsInTree<MilestoneQuestItemView>()];
        LetPass(1);
        foreach (MilestoneQuestItemView row in rows[..2])
        {
            Run.Game.Tap(row.ActionButton.SceneObject.ScreenMiddle());
            // The pause is kept short so that the reward is still on its way when the next tap
            // falls.
            LetPass(0.3);
        }

        Run.Game.Tap(rows[2].SkipButton.SceneObject.ScreenMiddle());
        Await<SkipQuestPanel>();
        Assert.Equal([false, false, true], quests[..3].Select(DataManager.MilestoneQuest!.IsOngoing));
        Assert.StartsWith("2/", cell.Count.Text);
    }

    [Fact]
    public void NoTouchReachesTheObjectivesWhileAClaimedOneLeavesThem()
    {
        EnterWithQuests();
        int done = FinishFirstObjective();
        MilestoneListController list = Open<QuestPanel>(PageEnum.QUEST, new ScheduledObjectivePop(done)).ObjectiveScroll;
        ScrollArea area = list.SceneObject.GetScript<ScrollArea>()!;
        SceneObject blocker = list.SceneObject.GetScript<AnimatedList>()!.raycastBlocker;
        (float length, int moves) = (area.Most, 0);
        Run.RunUntil(() =>
        {
            bool isGone = !list.Objectives.Contains(done);
            if (!isGone && area.Most != length)
            {
                Assert.True(blocker.Active);
                (length, moves) = (area.Most, moves + 1);
            }

            return isGone;
        });

        // Without this the test could pass with no move at all, and the blocker would never have
        // been checked.
        Assert.NotEqual(0, moves);
        Assert.Equal(0, area.Offset, tolerance: 1f);
        AssertSessionLives();
    }

    [Fact]
    public void ThePageClosesAtOneTapAlsoWhileAClaimedObjectiveLeaves()
    {
        EnterWithQuests();
        int done = FinishFirstObjective();
        QuestPanel page = Open<QuestPanel>(PageEnum.QUEST, new ScheduledObjectivePop(done));
        ScrollArea area = page.ObjectiveScroll.SceneObject.GetScript<ScrollArea>()!;
        float length = area.Most;
        // A changed scroll length shows that the objective has begun to leave, so the tap falls
        // into that movement.
        Run.RunUntil(() => area.Most != length);

        Run.Game.Tap(page.SceneObject.GetScriptsInTree<BackButton>().Single().SceneObject.ScreenMiddle());

        // No frame is run between the tap and this check, so the page has to close at once.
        Assert.Null(Pages.GetPopUpPageInfo(PageEnum.QUEST));
        AssertSessionLives();
    }

    [Fact]
    public void AnObjectiveThatLeavesWhileTheOtherTabShowsIsGoneAfterwards()
    {
        EnterWithQuests();
        int done = FinishFirstObjective();
        QuestPanel panel = Open<QuestPanel>(PageEnum.QUEST, new ScheduledObjectivePop(done));
        ScrollArea area = panel.ObjectiveScroll.SceneObject.GetScript<ScrollArea>()!;
        float length = area.Most;
        Run.RunUntil(() => area.Most != length);
        // The objective must still be listed here, or the switch of tabs would not interrupt its
        // leaving.
        Assert.Contains(done, panel.ObjectiveScroll.Objectives);

        // Hides the list in the middle of the movement; coming back must show it without the
        // objective, with no further wait.
        panel.SwitchTo(QuestPanel.State.DAILY);
        Assert.False(panel.ObjectiveScroll.SceneObject.IsActive);
        panel.SwitchTo(QuestPanel.State.MILESTONE);

        Assert.DoesNotContain(done, panel.ObjectiveScroll.Objectives);
        // Touch is turned off and on once more, and the blocker must end inactive even after a
        // movement that was cut short.
        panel.ObjectiveScroll.DisableTouch();
        panel.ObjectiveScroll.EnableTouch();
        Assert.False(panel.ObjectiveScroll.SceneObject.GetScript<AnimatedList>()!.raycastBlocker.Active);
        AssertSessionLives();
    }

    [Fact]
    public void TheObjectiveThatIsNearestToItsEndIsRecommendedAndItsCardLeadsThere()
    {
        EnterWithQuests();
        // At least two quests are needed, so that claiming one leaves the objective begun but
        // unfinished. Last is used so that the choice does not rest on the first entry of the
        // list.
        int wanted = DataManager.MilestoneObjective!.GetObjectiveList().Select(static data => data.ObjectiveID)
            .Last(static id => DataManager.ConfigObjectiveQuest.GetEnabledQuests(id).Count > 1);
        int quest = DataManager.ConfigObjectiveQuest.GetEnabledQuests(wanted)[0];
        Actions.RunAction(new MarkMilestoneQuestCanClaim { questID = quest });
        Actions.RunAction(new ClaimMilestoneQuest { questID = quest });
        Assert.Equal(wanted, ObjectiveRecommender.FindMostFinishedQuest(DataManager.MilestoneObjective));

        MilestoneQuestRecommendationView card = Place<MilestoneQuestRecommendationView>("pages/Quests/Recommendation");
        bool isTold = false;
        card.Init(wanted, () => isTold = true);
        card.DisplayShark3D(false);
        Assert.False(card.SharkView.SceneObject.IsActive);
        card.DisplayShark3D(true);
        Assert.True(card.SharkView.SceneObject.IsActive);
        card.GoButton.Click();

        Assert.Contains(wanted, Await<QuestPanel>().ObjectiveScroll.Objectives);
        Assert.True(isTold);
        AssertSessionLives();
    }

    [Fact]
    public void AReefRequestIsPaidWithFoodAndItsPageGoesWhenItsTimeIsOver()
    {
        // The food pays for the level-up, and the sharks are there so that a request can concern
        // one of them.
        Enter("exp.add 30000", "food.add 9000000", "shark.add 100002 12", "shark.add 100003 12", "shark.add 200001 12", "shark.add 300001 12");
        List<object?> resumed = [];
        // Registered before the first page opens, so that the list holds each resumed shark in the
        // order in which the pages closed.
        Run.Facade.Controller.RegisterCommand(NotiConst.REEF_REQUEST_RESUME_SHARK, new Note(resumed.Add));
        ReefRequestPanelParam paid = NextWish();
        int level = DataManager.Fishes!.Get(paid.FishId)!.Level;
        Open<ReefRequestLevelUpPanel>(PageEnum.REEFREQUEST_LEVELUP, paid).ConfirmButton.OnButtonClick!();
        Assert.Equal(level + 1, DataManager.Fishes.Get(paid.FishId)!.Level);

        ReefRequestPanelParam late = NextWish();
        ReefRequestLevelUpPanel page = Open<ReefRequestLevelUpPanel>(PageEnum.REEFREQUEST_LEVELUP, late);
        // Replaces the request while its page is open; the page has to go by itself, with no
        // button pressed.
        Cheat("reefrequest.refresh 1");
        Run.RunUntil(() => !page.Alive());

        ReefRequestPanelParam left = NextWish();
        Open<ReefRequestLevelUpPanel>(PageEnum.REEFREQUEST_LEVELUP, left);
        ClosePopUps();
        AssertSessionLives();

        // Whatever closes the page, its shark may swim on.
        Assert.Equal([paid.FishId, late.FishId, left.FishId], resumed);
    }

    /// <summary>
    /// Makes news of one step for the quest in a slot without touching its real progress: a
    /// progress of 3 is shown as going from 2 to 3.
    /// </summary>
    private static MilestoneQuestNotificationVisualData NewsOf(int slot, int progress) => new(
        MilestoneQuestVisualData.Of(new DailyQuestCommonItemViewData(Daily.GetBySlot(slot)!)) with { CurrentProgression = progress }, true, progress - 1);

    /// <summary>
    /// Refreshes the requests up to ten times until one asks for a level-up, and does nothing if
    /// there is one already. First throws when none has come by then.
    /// </summary>
    private ReefRequestPanelParam NextWish()
    {
        for (int tries = 0; tries < 10 && !DataManager.ReefRequest!.GetAll().OfType<ReefRequestInstanceLevelUp>().Any(); tries++)
        {
            Cheat("reefrequest.refresh 1");
            LetPass(8);
        }

        return new(DataManager.ReefRequest!.GetAll().OfType<ReefRequestInstanceLevelUp>().First().RawData.fishId);
    }

    /// <summary>
    /// Claims all enabled quests of the first objective but not the objective itself, so that it is
    /// still listed when the page opens and leaves from there.
    /// </summary>
    private int FinishFirstObjective()
    {
        int objective = DataManager.MilestoneObjective!.GetObjectiveList()[0].ObjectiveID;
        foreach (int quest in DataManager.ConfigObjectiveQuest.GetEnabledQuests(objective))
        {
            Actions.RunAction(new MarkMilestoneQuestCanClaim { questID = quest });
            Actions.RunAction(new ClaimMilestoneQuest { questID = quest });
        }

        return objective;
    }

    /// <summary>
    /// The restart comes last, so that the tests begin in a session that starts with the raised
    /// level and the added diamonds.
    /// </summary>
    private void EnterWithQuests()
    {
        Begin(OnlyPages);
        Cheat("tutorial.close", "exp.add 60000", "diamonds.add 900");
        Restart();
    }

    /// <summary>
    /// Other pages are closed first, so that Await cannot find a script left over from an earlier
    /// one. The argument tells the page which tab or objective to show.
    /// </summary>
    private T Open<T>(PageEnum page, object arg)
        where T : Script
    {
        ClosePopUps();
        Run.Game.Frames(2);
        Pages.PopUpPage(page, arg: arg);
        return Await<T>();
    }

    /// <summary>
    /// Copies a card into an unrelated page that serves only as its parent. The quest page is
    /// therefore not open, and its appearance can be put down to a tap on the card.
    /// </summary>
    private T Place<T>(string template)
        where T : Script
    {
        Pages.PopUpPage(PageEnum.PROSPERITY_LIST);
        return Run.Engine.Assets.Load<Template>(template)!.Copy(Await<ProsperityListPanel>().SceneObject).GetScript<T>()!;
    }
}
