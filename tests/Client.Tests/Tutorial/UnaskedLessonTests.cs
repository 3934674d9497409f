using Vantor;

namespace ZOLT.Client.Tests.Tutorial;

/// <summary>Lessons come by themselves, often while a finger is on its way to something else.</summary>
public sealed class UnaskedLessonTests : VillageGame
{
    private TutorialRoot? Lesson => Run.Find<TutorialRoot>();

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
            GameplayBusRequestProfile = Run.Engine.Assets.Load<GameplayBusRequestProfile>("bus/GameplayBusRequestProfile__Tutorial"),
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
}
