/*
 * Checks when lessons appear, wait, give way and end while the player does something else. Some
 * tests execute a single lesson action with conditions of their own, others let a Pupil play the
 * real lessons up to a certain point and then leave the path. Two go through the whole tutorial
 * configuration, so that they cover lessons added to it later. The state of the moment is read
 * through Lesson, which is null while no lesson page is open.
 */
namespace ZOLT.Client.Tests.Tutorial;

/// <summary>Lessons come by themselves, often while a finger is on its way to something else.</summary>
public sealed class UnaskedLessonTests : VillageGame
{
    private TutorialRoot? Lesson => Run.Find<TutorialRoot>();

    /// <summary>
    /// Steps that carry this profile are not shown at once but wait for their turn.
    /// </summary>
    private GameplayBusRequestProfile? WhenFree => Run.Engine.Assets.Load<GameplayBusRequestProfile>("bus/GameplayBusRequestProfile__Tutorial");

    [Fact]
    public void ALessonStaysUntilWhatItAsksForIsDone()
    {
        Enter("shark.star 1 20");
        AwaitVillage();
        ClosePopUps();
        // Met only when the experience exceeds what the player has right now, so a single point
        // more is enough.
        GameplayBusConditionData_PlayerExp isDone = new()
        {
            PlrayerExp = DataManager.PlayerStatus!.Exp, Compare = new() { Model = GameplayBusCompareCollection.eModel.MORE },
        };
        TutorialActionData_TutoriaPageUI lesson = new()
        {
            Page = TutorialPageEnum.TUTORIAL_V300_UNLOCK_INTRO_LV2, GameplayBusRequestProfile = WhenFree, CloseConditions = [isDone],
        };
        Do(() => lesson.Excute(Situation, Pages));
        Run.RunUntil(() => Lesson is not null, 300);

        // Neither another page, nor time, nor a tap may end the lesson while its condition is
        // open.
        Pages.PopUpPage(PageEnum.MAILBOX);
        LetPass(2);
        TapIt();
        Assert.NotNull(Lesson);

        // Now the condition holds, and the same tap that did nothing before must close the lesson.
        Cheat("exp.add 1");
        TapIt();
        Assert.Null(Lesson);

        void TapIt()
        {
            Run.Game.Tap(new System.Numerics.Vector2(540, 960));
            Run.Game.Frames(2);
        }
    }

    [Theory]
    [InlineData(1)]
    [InlineData(50)]
    public void WhatWasDoneWhileALessonWaitedIsNotAskedFor(int level)
    {
        Enter("shark.star 1 20");
        AwaitVillage();
        // An open page keeps the lesson waiting, so that the level can change between the request
        // and its turn.
        Pages.PopUpPage(PageEnum.APP_SETTING);
        Run.Game.Frames(30);
        TutorialActionData_TutoriaPageUI lesson = new()
        {
            Page = TutorialPageEnum.TUTORIAL_V300_ARROW_WORLD_HUD,
            GameplayBusRequestProfile = WhenFree,
            SkipConditions =
            [
                new GameplayBusConditionData_PlayerRank { PlrayerRank = level, Compare = new() { Model = GameplayBusCompareCollection.eModel.MORE } },
            ],
        };
        // The skip condition has to be judged when the lesson's turn comes, not here. For level 1
        // the experience added next fulfils it and no lesson may appear; for level 50 it stays
        // unfulfilled and the lesson must come.
        Do(() => lesson.Excute(Situation, Pages));
        Cheat("exp.add 60");
        ClosePopUps();
        LeaveNewLevels();
        Run.Game.Run(5);
        Assert.Equal(level > DataManager.PlayerStatus!.Level, Lesson is not null);
    }

    [Fact]
    public void WhoWalksAwayFromALessonGetsTheDaysGiftsAndIsLedBack()
    {
        Begin();
        Pupil pupil = new(Run);
        // FollowLesson does what a lesson asks and returns which it was, so the loop ends right
        // after the shark has been selected.
        while (pupil.FollowLesson() != TutorialPageEnum.TUTORIAL_V300_ARROW_SELECT_SHARK)
        {
        }

        Leave();
        // The lesson must first go, as its page has been closed, and then return at the step that
        // leads back to the shark.
        Run.RunUntil(() => Lesson is null, 200);
        Run.RunUntil(() => Lesson is not null, 60);
        Assert.Equal(TutorialPageEnum.TUTORIAL_V300_ARROW_SELECT_SHARK, pupil.FollowLesson());
        Leave();
        // The lesson is left unfinished a second time; the daily page, which asks for its turn in
        // the same way as others, must still get it.
        Run.Facade.AskBus(GamePlayBusId.DailyLogin, "", () => Pages.PopUpPage(PageEnum.DAILYLOGIN));
        Run.RunUntil(() => Pages.GetPopUpPageInfo(PageEnum.DAILYLOGIN) is not null, 300);

        // Waits for the feeding lesson before it closes the shark's page, so that the player walks
        // away from a lesson that has begun.
        void Leave()
        {
            Run.RunUntil(() => Lesson?.TutorialPage == TutorialPageEnum.TUTORIAL_V300_FEED_INTRO_LV1);
            Run.Game.Run(1);
            Pages.RemovePopupPage(PageEnum.SHARK_LIST_INFO);
        }
    }

    [Fact]
    public void WhoReadsAboutASpeciesIsNotAskedAgainAndAgainToFeedIt()
    {
        Pupil pupil = BeginToFeed();
        Do(() => SharkInfo.Open(Pages, "100001"));
        // A lesson that was already on its way may come and go in this time; after it, no frame of
        // the next seven seconds may show one.
        LetPass(7);
        for (double end = Run.Engine.Time.RealNow + 7; Run.Engine.Time.RealNow < end; Run.Frame())
        {
            Assert.Null(Lesson);
        }

        ClosePopUps();
        // Once the page about the species is closed, the lesson has to take up where it was.
        Assert.Equal(TutorialPageEnum.TUTORIAL_V300_ARROW_SELECT_SHARK, pupil.FollowLesson());
    }

    [Fact]
    public void WhoHasFedTheFirstSharkFromTheListIsLeftAloneWithTheList()
    {
        Pupil pupil = BeginToFeed();
        // The profile is opened on top of the list, so the list must still be there when the
        // lessons have led out of the profile.
        Do(() => Pages.PopUpPage(PageEnum.SHARK_LIST));
        Do(() => SharkInfo.Open(Pages, DataManager.Fishes!.GetAll()[0]));
        while (pupil.FollowLesson() != TutorialPageEnum.TUTORIAL_ARROW_BUTTON_CLOSE_PROFILE)
        {
        }

        LetPass(1);
        Assert.NotNull(Pages.GetPopUpPageInfo(PageEnum.SHARK_LIST));
        Assert.Null(Lesson);
    }

    /// <summary>A card in the ring may have a button of its own that leads elsewhere.</summary>
    [Fact]
    public void APageThatOpensOverWhatALessonPointsAtCanBeLeft()
    {
        Assert.Equal(TutorialPageEnum.TUTORIAL_V300_ARROW_SELECT_SHARK, BeginToFeed().FollowLesson());
        Run.RunUntil(() => Lesson?.TutorialPage == TutorialPageEnum.TUTORIAL_V300_FEED_INTRO_LV1);
        // This page covers what the feeding lesson points at; the lesson has to give way by
        // itself, without a touch.
        Do(() => Pages.PopUpPage(PageEnum.MAILBOX));
        Run.RunUntil(() => Lesson is null, 200);
    }

    /// <summary>All other pages wait until it has gone.</summary>
    [Fact]
    public void NoLessonStaysWhereThereIsNothingToTouch()
    {
        Begin(OnlyPages);
        Cheat("tutorial.close");
        Pages.RemoveAllTutorialPages();
        // Takes every page step of every configured lesson, except the rating page.
        TutorialActionData_TutoriaPageUI[] steps = [.. GlobalAssetbundleReference.GetInstance().TutorialConfiguration!.Collection!.Scripts
            .SelectMany(static lesson => lesson.Actions).OfType<TutorialActionData_TutoriaPageUI>()
            .Where(static step => step.Page != TutorialPageEnum.NONTUTORIAL_UI_RATING)];
        Assert.NotEmpty(steps);
        foreach (TutorialActionData_TutoriaPageUI step in steps)
        {
            // The step's own conditions would need progress in the game. One other condition takes
            // their place, so that the page is still opened as one with conditions, while a step
            // without any keeps an empty list.
            List<GameplayBusConditionData> isDone = step.CloseConditions.Count > 0 ? [new GameplayBusConditionData_VantorEditor()] : [];
            Do(() => TutorialPanelParam.Open(Pages, new TutorialPanelParam { page = step.Page, closeConditions = isDone }));
            Run.Game.Run(6);
            // Some pages wait for a touch before they close, so each gets one tap after its time.
            Run.Game.Tap(new System.Numerics.Vector2(540, 960));
            Run.Game.Frames(2);
            Assert.True(Lesson is null, $"{step.Page} stays.");
        }
    }

    /// <summary>The page would be passed over before it had shown.</summary>
    [Fact]
    public void AStepThatWaitsForItsMomentAndAsksForSomethingIsFollowedByOneThatWaitsForThePlayer()
    {
        Begin(OnlyPages);
        List<TutorialScriptData> lessons = GlobalAssetbundleReference.GetInstance().TutorialConfiguration!.Collection!.Scripts;
        // Pairs each action with its follower: A, B, C gives (A, B), (B, C) and (C, null). A pair
        // fails if the first is a page with both a profile and closing conditions and the second
        // is missing or has no conditions. Such a page may therefore not be the last action of a
        // lesson either.
        Assert.All(lessons.SelectMany(static lesson => lesson.Actions.Zip([.. lesson.Actions.Skip(1), null])), static steps => Assert.False(
            steps.First is TutorialActionData_TutoriaPageUI { GameplayBusRequestProfile: not null, CloseConditions.Count: > 0 } page
            && steps.Second?.Conditions.Count is null or 0, $"{(steps.First as TutorialActionData_TutoriaPageUI)?.Page}"));
    }

    /// <summary>The player has his first shark, and nobody has asked him yet to touch it.</summary>
    private Pupil BeginToFeed()
    {
        Begin();
        Pupil pupil = new(Run);
        while (pupil.FollowLesson() != TutorialPageEnum.GLOBAL_GAIN_SHARK_UI)
        {
        }

        // Stops as soon as the feeding script is the current one, before the pupil has followed
        // any of its steps.
        Run.RunUntil(() => Pages.TutorialManager.CurrentTutorialScript?.Id == "FirstFeeding");
        return pupil;
    }
}
