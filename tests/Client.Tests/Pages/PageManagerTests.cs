/*
 * Drives the page manager in a small headless scene and compares what a player sees with what the
 * bus reported. A test opens or closes pages, lets game time run and then reads the stage, where a
 * page appears as its name, a running number and its argument in brackets. Running time matters,
 * because pages wait for one another, slide in and refuse input that comes too early. Each test
 * gets a stage of its own, which Dispose ends.
 */
using System.Numerics;
using Vantor;
using static ZOLT.PageEnum;

namespace ZOLT.Client.Tests.Pages;

public sealed class PageManagerTests : IDisposable
{
    private readonly PageStage stage = new(ARENA, QUEST, MAILBOX, BASIC_INFO, BASIC_CONFIRM, TUTORIAL);

    private PageManager Pages => stage.Manager;

    public void Dispose() => stage.Dispose();

    [Fact]
    public void AnEveningWithPagesShowsAndTellsWhatItShould()
    {
        // The bus tells of a change of the lists first and of the shown page after it.
        Do("a page", () => Pages.transferToNewPage(ARENA, arg: "a"), "ARENA0(a)", ". +ARENA");
        Do("one over it", () => Pages.transferToNewPage(QUEST), "QUEST0", ". +QUEST");
        Assert.Equal([QUEST, ARENA], Pages.GetNormalPages());
        // Both requests change the lists, but only one page of a kind shows at a time, so argument
        // 2 waits.
        Do("two pop-ups of one page", () => Array.ForEach([1, 2], i => Pages.PopUpPage(BASIC_INFO, arg: i)), "QUEST0 BASIC_INFO0(1)", "+BASIC_INFO . .");
        // With single set, a page that is already open or waiting is not queued again, so the bus
        // stays silent too.
        Do("a third, but a single one", () => Pages.PopUpPage(BASIC_INFO, arg: 3, single: true), "QUEST0 BASIC_INFO0(1)", "");
        // The waiting page is made only now and therefore carries number 1.
        Do(
            "the first closes by its handle",
            () => Pages.RemovePopupPage(Pages.GetPopUpPageInfo(BASIC_INFO)!.page, PageAnimationType.HIDE_FROM_LEFT),
            "QUEST0 BASIC_INFO1(2)", ". -BASIC_INFO +BASIC_INFO");
        // Back takes away the normal page QUEST and leaves the pop-up alone, although that lies
        // higher.
        Do("back, below the pop-up", Pages.back, "ARENA0(a) BASIC_INFO1(2)", ". -QUEST -QUEST");
        Do("another one that has to wait", () => Pages.PopUpPage(BASIC_INFO, arg: 4), "ARENA0(a) BASIC_INFO1(2)", ".");
        // Removal by kind reaches both the shown page and the waiting one. The lists change twice,
        // but only one closing is told, since argument 4 never became a page.
        Do("all of them go, made or not", () => Pages.RemovePopupPage(BASIC_INFO), "ARENA0(a)", ". . -BASIC_INFO");
        // These do not wait for each other, and no change of the lists is heard.
        Do(
            "two of the tutorial at once",
            () => Array.ForEach([5, 6], i => Pages.PopUpPageImmediately(PopUpLayer.TUTORIAL, TUTORIAL, PageAnimationType.NULL, i)),
            "ARENA0(a) TUTORIAL0(5) TUTORIAL1(6)", "+t:TUTORIAL +t:TUTORIAL");
        Do("everything closes", () => Pages.DestroyAllPages(PageAnimationType.NULL), "", ". -ARENA -TUTORIAL -TUTORIAL -ARENA -t:TUTORIAL -t:TUTORIAL");
        Do("back, with nothing open", Pages.back, "", "");
        Assert.False(Pages.IsAnyPageShowed());
    }

    [Fact]
    public void PagesThatWaitWhenTheyAreForgottenNeverCome()
    {
        Pages.PopUpPage(BASIC_INFO, arg: 1);
        Pages.PopUpPage(BASIC_INFO, arg: 2);
        Pages.PopUpPage(BASIC_CONFIRM, arg: 3);
        stage.Game.Run(.5);
        // The list names the pages to spare. Argument 2 is still waiting here and must not move up
        // when argument 1 goes.
        Pages.DestroyAllPopUpPages(PageAnimationType.HIDE_FROM_BOTTOM, [BASIC_CONFIRM]);
        stage.Game.Run(1);
        Assert.Equal("BASIC_CONFIRM0(3)", stage.Visible);

        Pages.transferToNewPage(QUEST);
        Pages.transferToNewPage(QUEST, arg: "waits for the first");
        // No time runs between the two transfers and the two steps back, so the second QUEST is
        // still waiting when it is taken off.
        Pages.back();
        Pages.back();
        stage.Game.Run(1);
        Assert.Equal("BASIC_CONFIRM0(3)", stage.Visible);
    }

    [Fact]
    public void TheBackKeyLeavesTheFrontPageByItsOwnButton()
    {
        // ARENA can be left by a button of its own, while MAILBOX does not block touches and so
        // does not count as the front page.
        stage.Give(ARENA, "scripts: { PlainPage: }\nchildren: [ { scripts: { Button: , BackButton: } } ]");
        stage.Give(MAILBOX, "scripts: { PlainPage: { blockScreenRaycast: false } }");
        Pages.PopUpPage(QUEST);
        Pages.PopUpPage(PopUpLayer.SYSTEM, ARENA);
        Pages.PopUpPage(BASIC_INFO);
        Pages.PopUpPage(PopUpLayer.SYSTEM, MAILBOX);
        stage.Game.Run(2);
        // MAILBOX lies on top but is passed over, so ARENA is the page that closes.
        Assert.True(Pages.LeaveFrontPage());
        stage.Game.Run(2);
        Assert.Equal("QUEST0 BASIC_INFO0 MAILBOX0", stage.Visible);
        // BASIC_INFO is in front now and has no back button, so the key does nothing and QUEST
        // below stays.
        Assert.False(Pages.LeaveFrontPage());
    }

    [Fact]
    public void APageWithoutAWayBackIsAnsweredByItsDefaultButton()
    {
        stage.Give(ARENA, "scripts: { PlainPage: }\nchildren: [ { name: Take, scripts: { Button: , DefaultButton: } } ]");
        Pages.PopUpPage(ARENA);
        stage.Game.Run(.1);
        int clicks = 0;
        stage.Game.Engine.Objects.Find("Take")!.GetScript<Button>()!.Clicked += () => clicks++;

        // The key was meant for the page before.
        Assert.False(Pages.LeaveFrontPage() || Pages.ConfirmFrontPage());
        // Together with the first .1 this makes half a second, after which the page takes the key.
        stage.Game.Run(.4);
        Assert.True(Pages.LeaveFrontPage());
        stage.Game.Run(2);
        Assert.True(Pages.ConfirmFrontPage());
        // One click comes from leaving and one from confirming. The early attempt adds none, and
        // the page is still open after the first click.
        Assert.Equal(2, clicks);
    }

    [Fact]
    public void APageThatCannotBeMadeLeavesTheOneBelow()
    {
        Pages.transferToNewPage(ARENA);
        // This page was not given to the stage, whereas the next two have templates but throw when
        // they receive their argument.
        Pages.transferToNewPage(TRIAL_LEGACY_0);
        Pages.transferToNewPage(QUEST, arg: new InvalidOperationException("no quests"));
        Pages.PopUpPage(MAILBOX, arg: new InvalidOperationException("no mails"));
        stage.Game.Run(.5);

        Assert.Equal("ARENA0", stage.Visible);
        Assert.Equal([ARENA], Pages.GetNormalPages());
        Assert.Contains(stage.Game.Entries, static e => e.Message == "No page [TRIAL_LEGACY_0]");
    }

    [Fact]
    public void CallbacksMayOpenAndClosePages()
    {
        Pages.PopUpPage(BASIC_INFO, callback: made =>
        {
            // The page closes itself from within its own callback, and the next callback opens
            // another. The manager must bear such changes while it is still at work, without
            // losing MAILBOX, which was asked for outside.
            Pages.RemovePopupPage(made.GetHandle());
            Pages.transferToNewPage(ARENA, callback: _ => Pages.PopUpPage(BASIC_CONFIRM));
        });
        Pages.PopUpPage(MAILBOX);
        stage.Game.Run(2);

        Assert.Equal("ARENA0 BASIC_CONFIRM0 MAILBOX0", stage.Visible);
    }

    [Fact]
    public void OnlyAPageThatIsSeenHearsTaps()
    {
        List<ErrorHandlingUIView.Choose> answers = [];
        HeadlessWindow window = stage.Game.Platform.Window;
        (window.Width, window.Height) = (1080, 1920);
        Ask();
        // The page object exists already but has had no time to appear, so the tap must go
        // unheard.
        stage.Game.Tap(YesButton());
        Assert.Empty(answers);

        stage.Game.Run(1);
        stage.Game.Tap(YesButton());
        Assert.Equal([ErrorHandlingUIView.Choose.YES], answers);

        stage.Game.Run(1);
        Ask();
        stage.Game.Run(1);
        // Remembered before the closing starts, so that the tap hits where the button stood.
        Vector2 place = YesButton();
        Pages.RemovePopupPage(APP_QUIT, PageAnimationType.HIDE_FROM_BOTTOM);
        stage.Game.Tap(place);
        Assert.Single(answers);

        void Ask() => Pages.PopUpPage(APP_QUIT, arg: new ErrorHandlingUIViewParam(null, null, answers.Add));

        Vector2 YesButton() => Pages.GetPageObject(APP_QUIT)!.Children[0].FindChild("Window/Body/Buttons/Yes")!.ScreenMiddle();
    }

    [Fact]
    public void TwoQuickTapsOnTheWaysOutOfTwoPagesCloseBoth()
    {
        foreach (PageEnum page in (PageEnum[])[ARENA, BASIC_INFO])
        {
            stage.Give(page, "scripts: { PlainPage: }\nchildren: [ { scripts: { Button: , BackButton: } } ]");
            Pages.PopUpPage(page);
            stage.Game.Run(1);
        }

        Vector2 cross = new(54, 150);
        stage.Game.Tap(cross);
        stage.Game.Run(.1);
        // The second tap falls a tenth of a second later on the same spot and must reach ARENA. It
        // counts because ARENA has been open for more than a second.
        stage.Game.Tap(cross);
        Assert.Equal("", stage.Visible);
    }

    [Fact]
    public void TheSecondHalfOfADoubleTapIsNoAnswerToWhatTheFirstHasAsked()
    {
        foreach (PageEnum page in (PageEnum[])[ARENA, BASIC_INFO])
        {
            // The name holds the page, so ButtonOf can tell the two apart, while equal templates
            // put both buttons in the same place.
            stage.Give(page, $"scripts: {{ PlainPage: }}\nchildren: [ {{ name: {page} button, scripts: {{ Button: }} }} ]");
        }

        Pages.PopUpPage(ARENA);
        stage.Game.Run(1);
        int answers = 0;
        ButtonOf(ARENA).Clicked += () => Pages.PopUpPage(BASIC_INFO, PageAnimationType.SHOW_WITHOUT_ANIM);
        Vector2 place = ButtonOf(ARENA).SceneObject.ScreenMiddle();
        stage.Game.Tap(place);
        // Can be attached only after the first tap, which makes the page that holds this button.
        ButtonOf(BASIC_INFO).Clicked += () => answers++;
        stage.Game.Run(.3);
        stage.Game.Tap(place);
        Assert.Equal(0, answers);

        // With the .3 before it, the page has now been up for about .8 seconds and accepts the
        // same tap.
        stage.Game.Run(.5);
        stage.Game.Tap(place);
        Assert.Equal(1, answers);

        Button ButtonOf(PageEnum page) => stage.Game.Engine.Objects.Find($"{page} button")!.GetScript<Button>()!;
    }

    [Fact]
    public void APageSlidesInWhileTheGameStandsStill()
    {
        GameTime time = stage.Game.Engine.Time;
        time.Scale = 0;
        (double now, long steps) = (time.Now, time.FixedStepCount);
        Pages.transferToNewPage(ARENA, animType: PageAnimationType.SHOW_FROM_BOTTOM);
        // A wait in real seconds must end as well, although the scaled clock stands still.
        Routine wait = Pages.StartRoutine(Second());
        stage.Game.Frames(3);
        Assert.InRange(Height(), 0, 95);
        stage.Game.Run(2);
        // The window is 192 high, so a page at rest has its middle at 96.
        Assert.Equal(96, Height(), 0.01f);
        Assert.Equal("ARENA0", stage.Visible);
        Assert.True(wait.HasEnded);
        Assert.Equal((now, steps), (time.Now, time.FixedStepCount));

        static IEnumerator<Wait?> Second()
        {
            yield return Wait.RealSeconds(1);
        }

        float Height() => Pages.GetPageObject(ARENA)!.ScreenMiddle().Y;
    }

    /// <summary>
    /// Windows narrower than 9 to 16 match the width (0), the others match the height (1). The tall
    /// window keeps a margin even without a notch.
    /// </summary>
    [Theory]
    [InlineData(1080, 2340, 90, 73.85f, 0)]
    [InlineData(1080, 2340, 0, 67.2f, 0)]
    [InlineData(1080, 1920, 60, 60, 1)]
    [InlineData(1280, 800, 0, 0, 1)]
    public void PagesKeepClearOfANotchAndFitEveryWindow(int width, int height, int notch, float margin, float matchHeight)
    {
        HeadlessWindow window = stage.Game.Platform.Window;
        (window.Width, window.Height, window.SafeMargins) = (width, height, new ScreenMargins(0, notch, 0, 0));
        stage.Game.Frame();
        Assert.Equal(margin, Pages.CanvasMargin.Top, .01f);
        Assert.Equal(matchHeight, Pages.MainCanvas!.MatchHeight);
        Assert.Equal(margin, Pages.Canvases!.CanvasRoot.GetScript<Placement>()!.Area.Top, .01f);

        // No touch beside the notch reaches what lies behind a page.
        Pages.PopUpPage(BASIC_INFO);
        stage.Game.Frame();
        // Heights count from the bottom, so this is the topmost row at the left edge.
        Assert.NotNull(stage.Game.Engine.Part<CanvasSystem>().WidgetAt(new(1, height - 1)));
    }

    /// <summary>
    /// Runs one step and lets a second pass. The step's name stands on both sides of the comparison
    /// so that a failure shows it, and taking the messages empties the list for the next step.
    /// </summary>
    private void Do(string what, Action action, string visible, string heard)
    {
        action();
        stage.Game.Run(1);
        Assert.Equal($"{what}: {visible} | {heard}", $"{what}: {stage.Visible} | {stage.TakeHeard()}");
    }
}
