/*
 * Plays the first minutes of a new player against a local server with a data folder of its own.
 * Begin starts a client and brings it into the village, and a Pupil then follows the lessons while
 * the tests check which pages come and what the player owns in the end.
 */
using System.Numerics;
using Vantor;
using ZOLT.Server;

namespace ZOLT.Client.Tests.Tutorial;

/// <summary>A new player who touches nothing but what the lessons leave free.</summary>
public sealed class FirstMinutesTests : IAsyncLifetime
{
    private readonly string folder = Directory.CreateTempSubdirectory("first-minutes").FullName;
    private LocalServer server = null!;

    private static PlayerStatusProxy Player => DataManager.PlayerStatus!;

    private static TutorialStatusProxy Lessons => DataManager.TutorialStatus!;

    public async Task InitializeAsync() => server = await LocalServer.StartAsync(new ServerOptions
    {
        DataFolder = folder,
        Keys = new ServerKeys("salt of the tests", "device key of the tests", "key of the tests"),
    });

    /// <summary>
    /// The server is stopped before its folder is deleted, because it may still hold files there.
    /// </summary>
    public async Task DisposeAsync()
    {
        await server.DisposeAsync();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// The cases vary the length of the frame handed to each touch, 0.3 being a slow one, and
    /// whether the game is restarted between touches.
    /// </summary>
    [Theory]
    [InlineData(false, HeadlessGame.FrameSeconds)]
    [InlineData(false, 0.3)]
    [InlineData(true, HeadlessGame.FrameSeconds)]
    public void WhoFollowsTheLessonsRaisesAFamilyThatFeedsItself(bool quitsAfterEveryTouch, double heldFrame)
    {
        using GameRun run = Begin();
        Pupil pupil = new(run);

        HashSet<TutorialPageEnum> left = [];
        for (int touches = 0; !Lessons.IsTutorialComplete("FirstDive"); touches++)
        {
            // A lesson that keeps coming back would loop for ever, so the test gives up at the
            // sixtieth touch.
            Assert.True(touches < 60, "The lessons never end.");
            TutorialPageEnum page = pupil.FollowLesson(heldFrame);
            // Add is true only for a page that is new to the set, so the game is quit once per
            // page. Quitting at every return of a page could keep a lesson from ever ending.
            if (quitsAfterEveryTouch && left.Add(page))
            {
                run.Facade.SendMessageCommand(NotiConst.RESTART_GAME);
                run.Game.Frames(2);
                run.RunIntoVillage();
            }
        }

        // The first has grown, the second has come once, and the third is their child.
        Assert.Equal([("300001", 3), ("100001", 1), ("100003", 1)], DataManager.Fishes!.GetAll().Select(static shark => (shark.BreedId, shark.Level)));
        Assert.Equal(2, Player.UnlockedProgress);
        Assert.Equal(1, DataManager.TrialFarm!.GetLandLevel("PvE_01"));
        Assert.Equal(1, Player.PlayerOTAStage);
        Assert.True(run.Game.Engine.Time.Now < 600);
        pupil.AssertSawAll();
    }

    [Fact]
    public void WhoGreetsTheSharkUnaskedIsNotAskedToAfterwards()
    {
        using GameRun run = Begin();
        Pupil pupil = new(run);
        // Goes on until there is a shark and no lesson is open, which is the moment when the
        // player is free to tap the shark himself.
        while (DataManager.Fishes!.GetAll().Count == 0 || run.Find<TutorialRoot>() is not null)
        {
            pupil.FollowLesson();
        }

        SharkInScene shark = run.Find<SharkInScene>()!;
        // The shark's place in the village is projected to the screen, so the tap takes the same
        // way as a finger's.
        Vector3 seen = run.Facade.GetManager<CameraManager>(ManagerName.CameraManager)!.VillageCamera!.WorldToScreen(shark.Transform.Position);
        run.Game.Tap(new Vector2(seen.X, seen.Y));

        Assert.Equal(
            [
                TutorialPageEnum.TUTORIAL_V300_FEED_INTRO_LV1,
                TutorialPageEnum.TUTORIAL_ARROW_BUTTON_CLOSE_PROFILE,
                TutorialPageEnum.TUTORIAL_V300_UNLOCK_INTRO_LV2,
            ],
            Enumerable.Range(0, 3).Select(_ => pupil.FollowLesson()));
    }

    [Fact]
    public void ATouchOfADialogIsNoAnswerToTheLessonBehindIt()
    {
        using GameRun run = Begin();
        run.RunUntil(() => run.Find<TutorialRoot>() is { IsValid: true });
        TutorialRoot lesson = run.Find<TutorialRoot>()!;
        // Measured before the dialog opens, so that both taps hit the same point. Under the dialog
        // the lesson must ignore it; once the dialog is gone, the same tap must end the lesson.
        Vector2 middle = Pupil.TouchablePart(lesson)!.ScreenMiddle;

        QuitDialog.Open(run.Facade.GetManager<PageManager>(ManagerName.PageManager)!);
        run.Game.Frames(30);
        run.Game.Tap(middle);
        Assert.True(lesson.IsValid);

        run.Facade.GetManager<PageManager>(ManagerName.PageManager)!.RemovePopupPage(PageEnum.APP_QUIT);
        run.Game.Frames(30);
        run.Game.Tap(middle);
        Assert.False(lesson.IsValid);
    }

    /// <summary>
    /// Returns a client that stands in the village without an error page. The caller owns it and
    /// disposes it with using.
    /// </summary>
    private GameRun Begin()
    {
        GameRun run = new(() => new GameServers
        {
            ServerAddress = server.Url,
            RedirectionAddress = server.RedirectionUrl,
            RequestSalt = server.Keys.RequestSalt,
            DeviceIdKey = server.Keys.DeviceIdKey,
        });
        run.RunIntoVillage();
        Assert.Null(run.ErrorView);
        return run;
    }
}
