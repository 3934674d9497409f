using Vantor;

namespace ZOLT.Client.Tests.Tutorial;

/// <summary>Lessons come by themselves, often while a finger is on its way to something else.</summary>
public sealed class UnaskedLessonTests : VillageGame
{
    private TutorialRoot? Lesson => Run.Find<TutorialRoot>();

    private GameplayBusRequestProfile? WhenFree => Run.Engine.Assets.Load<GameplayBusRequestProfile>("bus/GameplayBusRequestProfile__Tutorial");

    [Theory]
    [InlineData(TutorialPageEnum.TUTORIAL_V300_UNLOCK_INTRO_LV2, false)] // words alone
    [InlineData(TutorialPageEnum.TUTORIAL_V300_ARROW_WORLD_HUD, true)] // a button
    [InlineData(TutorialPageEnum.TUTORIAL_V300_ARROW_SELECT_SHARK, true)] // something of the village
    public void WhateverButtonThePlayerMeansWorksAndTheLessonComesBack(TutorialPageEnum page, bool asksForSomething)
    {
        Enter("shark.star 1 20");
        AwaitVillage();
        ClosePopUps();
        TutorialActionData_TutoriaPageUI lesson = new()
        {
            Page = page,
            GameplayBusRequestProfile = WhenFree,
            CloseConditions = asksForSomething ? [new GameplayBusConditionData_GameplayUI { Page = PageEnum.APP_SETTING }] : [],
        };
        Do(() => lesson.Excute(Situation, Pages));
        foreach (double secondsAfterItsStart in new[] { 0, .1, .3, .6, 3 })
        {
            Run.RunUntil(() => Lesson is not null, 300);
            Run.Game.Run(secondsAfterItsStart);
            Run.Game.Tap(Run.Engine.Objects.Find("Quest")!.ScreenMiddle());
            Run.RunUntil(() => Pages.GetNormalPopUpPages() is [PageEnum.QUEST] && Lesson is null, 60);
            Run.Game.Frames(30);
            ClosePopUps();
        }
    }

    [Theory]
    [InlineData(1)]
    [InlineData(50)]
    public void WhatWasDoneWhileALessonWaitedIsNotAskedFor(int level)
    {
        Enter("shark.star 1 20");
        AwaitVillage();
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
        Do(() => lesson.Excute(Situation, Pages));
        Cheat("exp.add 60");
        ClosePopUps();
        LeaveNewLevels();
        Run.Game.Run(5);
        Assert.Equal(level > DataManager.PlayerStatus!.Level, Lesson is not null);
    }

    [Fact]
    public void AHeadThatSpeaksOfQuestsFallsSilentForALesson()
    {
        Enter("exp.add 13000");
        AwaitVillage();
        ClosePopUps();
        ObjectiveHeadsView heads = Run.Find<ObjectiveHeadsView>()!;
        Do(() => Run.Facade.SendMessageCommand(NotiConst.RECOMMEND_OBJECTIVE));
        Assert.True(heads.Dialogue.Active);

        Do(() => TutorialPanelParam.Open(Pages, new TutorialPanelParam { page = TutorialPageEnum.TUTORIAL_V300_UNLOCK_INTRO_LV2 }));
        Assert.False(heads.Dialogue.Active);
    }

    /// <summary>The page would be passed over before it had shown.</summary>
    [Fact]
    public void AStepThatWaitsForItsMomentAndAsksForSomethingIsFollowedByOneThatWaitsForThePlayer()
    {
        Begin(OnlyPages);
        List<TutorialScriptData> lessons = GlobalAssetbundleReference.GetInstance().TutorialConfiguration!.Collection!.Scripts;
        Assert.All(lessons.SelectMany(static lesson => lesson.Actions.Zip([.. lesson.Actions.Skip(1), null])), static steps => Assert.False(
            steps.First is TutorialActionData_TutoriaPageUI { GameplayBusRequestProfile: not null, CloseConditions.Count: > 0 } page
            && steps.Second?.Conditions.Count is null or 0, $"{(steps.First as TutorialActionData_TutoriaPageUI)?.Page}"));
    }
}
