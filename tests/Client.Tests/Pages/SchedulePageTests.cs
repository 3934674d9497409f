/*
 * Checks that queued pages open one at a time, each when its own condition holds and the game is
 * ready for pages. The conditions read isBattle afresh whenever they are asked, so flipping the
 * field moves the queue on.
 */
using Dorvane.BaseGame;
using static ZOLT.PageEnum;

namespace ZOLT.Client.Tests.Pages;

public sealed class SchedulePageTests : IDisposable
{
    private readonly PageStage stage = new(ARENA, QUEST, MAILBOX, BASIC_INFO);
    private bool isBattle = true;

    public void Dispose() => stage.Dispose();

    [Fact]
    public void QueuedPagesOpenOneAfterTheOtherOnceTheirTimeHasCome()
    {
        stage.Game.Engine.Part<AppFacade>().AddManager<GameplayBusManager>(ManagerName.GameplayBusManager);
        stage.Game.Engine.Part<AppFacade>().SwitchBusScene(GameplayBusGameplayState_Scene.eScene.VILLAGE);
        SchedulePageManager queue = stage.Game.Engine.Part<AppFacade>().AddManager<SchedulePageManager>(ManagerName.SchedulePage);
        ScheduledPageConditions village = new(new When(() => !isBattle));
        ScheduledPageConditions battle = new(new When(() => isBattle));
        queue.ScheduleAggregatedPopUpPage(MAILBOX, village, PageAnimationType.NULL, "first");
        queue.ScheduleTransferPage(ARENA, battle, PageAnimationType.NULL);
        queue.ScheduleSinglePopUpPage(BASIC_INFO, village, PageAnimationType.NULL, 1);
        queue.ScheduleSinglePopUpPage(BASIC_INFO, village, PageAnimationType.NULL, 2);
        queue.ScheduleAggregatedPopUpPage(MAILBOX, village, PageAnimationType.NULL, "second");
        queue.IsSwitching = true;
        Expect("");
        // Still nothing opens, because the camera's intro has not finished.
        queue.IsSwitching = false;
        Expect("");
        CameraManager.IntroFinish = true;
        // ARENA comes first although MAILBOX was queued earlier, since only its condition holds
        // during battle.
        Expect("ARENA0");
        isBattle = false;
        // The village pages may come now, but the open ARENA holds them back until it is left.
        Expect("ARENA0");
        stage.Manager.back();
        stage.Game.Run(1);
        var mails = (SimpleObject<List<object?>>)stage.Manager.GetPageObject(MAILBOX)!.Children[0].GetScript<PlainPage>()!.Arg!;
        // The two aggregated requests share one page, even with others queued between them.
        Assert.Equal(["first", "second"], mails.val);
        stage.Manager.RemovePopupPage(MAILBOX);
        // Of the two single requests, the second still waits for the first.
        Expect("BASIC_INFO0(1)");
    }

    private void Expect(string visible)
    {
        stage.Game.Run(1);
        Assert.Equal(visible, stage.Visible);
    }

    private sealed class When(Func<bool> holds) : ScheduledPageCondition
    {
        public override bool Match() => holds();
    }
}
