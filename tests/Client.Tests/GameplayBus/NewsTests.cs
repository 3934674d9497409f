/*
 * Runs a village and checks when pages the player did not open may appear. The tests enter the
 * village, put something in the way, such as an open page, a finger held down, a started building
 * or the loading page, and let game time pass. Requests mostly go through Ask, whose action opens
 * a page, so the list of normal pop-up pages tells whether a request has been carried out or is
 * still held back. The steps of a test share one running game, so an assertion depends on what the
 * steps before it left open.
 */
using Vantor;
using ZOLT.UI;

namespace ZOLT.Client.Tests.GameplayBus;

/// <summary>When pages come that the player has not opened.</summary>
public sealed class NewsTests : VillageGame
{
    /// <summary>
    /// MAILBOX is asked for second and yet comes first, so the order follows from the profile and
    /// not from the time of asking.
    /// </summary>
    [Fact]
    public void NewsComeOneAfterTheOtherAsSoonAsThePlayerIsFreeAndNeverUnderAHand()
    {
        Enter();
        AwaitVillage();
        Pages.PopUpPage(PageEnum.APP_SETTING);
        Ask("IapPopUp", PageEnum.QUEST);
        Ask("SystemParty", PageEnum.MAILBOX);
        LetPass(1);
        Assert.Equal([PageEnum.APP_SETTING], Pages.GetNormalPopUpPages());

        // The finger goes down before the pages are closed, so in the second with nothing open it
        // is the press that holds both requests back.
        Run.Game.Press(new(2, 2));
        ClosePopUps();
        LetPass(1);
        Assert.False(Pages.IsAnyPageShowed());

        // The first page has 1.6 seconds to come after the release, the second just 0.1 seconds
        // after the first is closed: the wait is not repeated between two requests.
        Run.Game.Release(new(2, 2));
        LetPass(1.6);
        Assert.Equal([PageEnum.MAILBOX], Pages.GetNormalPopUpPages());
        ClosePopUps();
        LetPass(0.1);
        Assert.Equal([PageEnum.QUEST], Pages.GetNormalPopUpPages());
    }

    [Fact]
    public void OnAGlobeAHandHoldsNoNewsBack()
    {
        Enter();
        AwaitVillage();
        Run.Scenes.SwitchToScene(SceneType.ARENA);
        // The switch and the loading page end separately. A request sent while the loading page
        // still stood would be held back for that reason and would tell nothing about the hand.
        Run.RunUntil(() => !Run.Scenes.IsSwitching && LoadingPageManager.Of(Run.Engine).Page is null);
        LeaveNews();
        Run.Game.Press(new(2, 2));
        Ask("IapPopUp", PageEnum.MAILBOX);
        LetPass(1);
        Assert.Equal([PageEnum.MAILBOX], Pages.GetNormalPopUpPages());
    }

    /// <summary>The pack with a second gift shows on the calendar, which opens by itself for both together.</summary>
    [Fact]
    public void TheCalendarGreetsOnceForTheGiftAndThePackTogether()
    {
        Enter("exp.add 9000");
        AssertSessionLives();
        Restart();
        AwaitVillage();
        // Single with an expected value counts that page alone, so other news may be among the
        // pages, but a second calendar would fail.
        Assert.Single(LeaveNews(), PageEnum.DAILYLOGIN);
        // Without a pack on offer, one calendar would not show that the gift and the pack share
        // it.
        Assert.True(Run.Facade.RequireManager<PromotionPacksManager>(ManagerName.PromotionPacks).DailyGiftPack!.IsForPurchase());
        GoAndComeHome();
        Assert.DoesNotContain(PageEnum.DAILYLOGIN, LeaveNews());
        AssertSessionLives();
    }

    [Fact]
    public void TheGiftsOfTheDayComeToWhoStartsTheGameAndToWhoPlaysOnOverMidnight()
    {
        Enter("exp.add 9000");
        AssertSessionLives();
        // Sleeps until 200 seconds before local midnight: at second 80,000 of the day that is
        // 86,400 - 80,000 - 200 = 6,200. The restart then falls in the old day, and the later
        // sleep of 200 seconds leads into the new one without another restart.
        Run.Sleep(TimeSpan.SecondsPerDay - (PlayerDay.LocalTime % TimeSpan.SecondsPerDay) - 200);
        Restart();
        AwaitVillage();
        Assert.Contains(PageEnum.DAILYLOGIN, LeaveNews());
        Run.Sleep(200);
        Run.Frame();
        Assert.Contains(PageEnum.DAILYLOGIN, LeaveNews());
    }

    /// <summary>What it has asked for may take the player days.</summary>
    [Fact]
    public void ALessonThatWaitsHoldsBackNothingButLessons()
    {
        Begin();
        // The lesson has to be in the configuration before FinishLessons runs, which leaves it
        // open by its name, so that a lesson is being taught while the pages are asked for.
        GlobalAssetbundleReference.GetInstance().TutorialConfiguration!.Collection!.Scripts.Add(new()
        {
            Name = "Patience", Actions = [new TutorialActionData_Dummy { Conditions = [new GameplayBusConditionData_VantorEditor()] }],
        });
        FinishLessons(except: "Patience");
        AwaitVillage();
        Run.RunUntil(() => Run.Facade.GetManager<TutorialManager>(ManagerName.Tutorial)!.IsTeaching);
        Pages.RemoveAllTutorialPages();
        ClosePopUps();

        // Two ways to a page are tried, one scheduled directly and one requested over the bus, and
        // both get two frames.
        Run.Facade.GetManager<SchedulePageManager>(ManagerName.SchedulePage)!.SchedulePopUpPage(PageEnum.QUEST, new(), PageAnimationType.NULL);
        Run.Game.Frames(2);
        Assert.Equal([PageEnum.QUEST], Pages.GetNormalPopUpPages());
        ClosePopUps();
        Ask("SystemParty", PageEnum.MAILBOX);
        Run.Game.Frames(2);
        Assert.Equal([PageEnum.MAILBOX], Pages.GetNormalPopUpPages());
    }

    [Fact]
    public void APageToWhichAQuestLeadsListensAsSoonAsOneThatWasOpenedByHand()
    {
        Enter();
        AwaitVillage();
        int byHand = FramesUntilItListens(Open);
        Assert.InRange(FramesUntilItListens(() => Run.Facade.AskBus("QuestGoVillage", "", Open)), 1, byHand);

        void Open() => Pages.PopUpPage(PageEnum.APP_SETTING);

        int FramesUntilItListens(Action open)
        {
            ClosePopUps();
            Run.Game.Run(1);
            open();
            // Counting starts when the panel exists, so the time until it is created does not
            // enter the comparison.
            Run.RunUntil(() => Run.Find<AppSettingPanel>() is not null);
            SceneObject cross = Run.Find<AppSettingPanel>()!.SceneObject.GetScriptInTree<BackButton>()!.SceneObject;
            int frames = 0;
            // The right side is false for any count from 0 up and is there to count the failed
            // looks: a cross that is free at the fourth look gives 3.
            Run.RunUntil(() => Run.IsFree(cross) || frames++ < 0);
            return frames;
        }
    }

    [Fact]
    public void NewsLeaveThePlayerAloneWhoDecorates()
    {
        Enter();
        AwaitVillage();
        Do(() => Placement.StartDecorate(DataManager.Buildings!.NewBuildingIllusion("9001", 1)));
        ClosePopUps();
        Ask("SystemParty", PageEnum.MAILBOX);
        LetPass(3);
        Assert.Empty(Pages.GetNormalPopUpPages());

        // The three seconds before were ample for a free player, as a first page needs no more
        // than 1.6, so the page now comes because the building was given up.
        Do(Placement.CancelBuild);
        LetPass(1);
        Assert.Equal([PageEnum.MAILBOX], Pages.GetNormalPopUpPages());
    }

    [Fact]
    public void NewsWaitUntilTheLoadingPageShowsTheVillage()
    {
        Enter();
        AwaitVillage();
        LoadingPageManager loading = LoadingPageManager.Of(Run.Engine);
        loading.ShowLoadingPage();
        Ask("SystemParty", PageEnum.MAILBOX);
        LetPass(5);
        Assert.Empty(Pages.GetNormalPopUpPages());

        loading.SetSceneLoaded();
        LetPass(5);
        Assert.Equal([PageEnum.MAILBOX], Pages.GetNormalPopUpPages());
    }

    /// <summary>Who goes straight on to another page would read of it minutes later.</summary>
    [Fact]
    public void ANewLevelIsToldAsSoonAsTheQuestsAreLeft()
    {
        Enter();
        AwaitVillage();
        Pages.PopUpPage(PopUpLayer.NORMAL_HIGH, PageEnum.QUEST_OBJECTIVE);
        LetPass(1);
        Cheat("exp.add 60");
        LetPass(1.5);
        Pages.RemovePopupPage(PageEnum.QUEST_OBJECTIVE, PageAnimationType.NULL);
        // The level was reached 1.5 seconds before the quests closed, and 0.3 seconds must now do:
        // the wait may not start anew when the page is left.
        LetPass(0.3);
        Assert.Equal([PageEnum.VILLAGE_PLAYER_LEVEL_UP], Pages.GetNormalPopUpPages());
    }

    /// <summary>A page over the quests would take a tap on the next one.</summary>
    [Fact]
    public void ANewFrameShowsWhenTheQuestsAreClosed()
    {
        Enter();
        AwaitVillage();
        Pages.PopUpPage(PageEnum.QUEST);
        LetPass(1);
        QuestPanel quests = Run.Find<QuestPanel>()!;
        Item[] rewards = [DataManager.ItemGenerator.SpawnItem(ItemTypeConfig.CurrencyFood, 9), DataManager.ItemGenerator.SpawnItem("209005", 1)];
        QuestRewards.ShowObjectiveRewards(quests, rewards, quests.SceneObject.GetScript<Placement>()!, hudSeconds: 3);
        LetPass(3);
        Assert.Equal([PageEnum.QUEST], Pages.GetNormalPopUpPages());

        quests.CloseSelf();
        LetPass(1);
        Assert.Equal([PageEnum.AVATAR_UNLOCK], Pages.GetNormalPopUpPages());
    }

    /// <summary>
    /// Sends a request and opens nothing itself. The page appears when the action is run, so its
    /// absence means that the request still waits.
    /// </summary>
    private void Ask(string profile, PageEnum page) => Run.Facade.SendMessageCommand(
        NotiConst.ADD_GAMEPLAYBUS_REQUEST, new GameplayBusRequestOrder { ProfileId = profile, Action = () => Pages.PopUpPage(page) });
}
