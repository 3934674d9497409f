using System.Numerics;
using Vantor;
using ZOLT.Client.Tests.StartUp;
using ZOLT.Server;

namespace ZOLT.Client.Tests.Tutorial;

/// <summary>A new player who touches nothing but what the lessons leave free.</summary>
public sealed class FirstMinutesTests : IAsyncLifetime
{
    private const double HoldSeconds = 3;

    /// <summary>How long the player looks at news.</summary>
    private const int NewsFrames = 60;

    private readonly string folder = Directory.CreateTempSubdirectory("first-minutes").FullName;
    private LocalServer server = null!;

    private static PlayerStatusProxy Player => DataManager.PlayerStatus!;

    private static TutorialStatusProxy Lessons => DataManager.PlayerData!.GetTutorialStatus();

    public async Task InitializeAsync() => server = await LocalServer.StartAsync(new ServerOptions
    {
        DataFolder = folder,
        Keys = new ServerKeys("salt of the tests", "device key of the tests", "key of the tests"),
    });

    public async Task DisposeAsync()
    {
        await server.DisposeAsync();
        Directory.Delete(folder, recursive: true);
    }

    [Theory]
    [InlineData(false, HeadlessGame.FrameSeconds)]
    [InlineData(false, 0.3)]
    [InlineData(true, HeadlessGame.FrameSeconds)]
    public void WhoFollowsTheLessonsRaisesAFamilyThatFeedsItself(bool quitsAfterEveryTouch, double heldFrame)
    {
        using GameRun run = new(() => new GameServers
        {
            ServerAddress = server.Url,
            RedirectionAddress = server.RedirectionUrl,
            RequestSalt = server.Keys.RequestSalt,
            DeviceIdKey = server.Keys.DeviceIdKey,
        });
        run.RunIntoVillage();
        Assert.Null(run.ErrorView);

        HashSet<TutorialPageEnum> left = [];
        for (int touches = 0; !Lessons.IsTutorialComplete("FirstDive"); touches++)
        {
            Assert.True(touches < 60, "The lessons never end.");
            TutorialPageEnum page = FollowLesson(run, heldFrame);
            if (quitsAfterEveryTouch && left.Add(page))
            {
                run.Facade.SendMessageCommand("RestartGame");
                run.Game.Frames(2);
                run.RunIntoVillage();
            }
        }

        // The first has grown, the second has come once, and the third is their child.
        Assert.Equal([("300001", 3), ("100001", 1), ("100003", 1)], DataManager.Fishes!.GetAll().Select(static shark => (shark.BreedId, shark.Level)));
        Assert.Equal(2, Player.UnlockedProgress);
        Assert.Equal(1, DataManager.TrialFarm!.GetLandLevel("PvE_01"));
        Assert.True(run.Game.Engine.Time.Now < 600);
    }

    /// <summary>Does what the lesson of the moment shows, and tells which it was.</summary>
    private static TutorialPageEnum FollowLesson(GameRun run, double heldFrame)
    {
        TutorialRoot? page = null;
        Placement? place = null;
        run.RunUntil(() =>
        {
            page = run.Engine.Objects.FindScript<TutorialRoot>();
            place = page is { IsValid: true } ? TouchablePart(page) : null;
            if (page is null && run.Engine.Time.FrameCount % NewsFrames == 0)
            {
                GoOn(run);
            }

            return place is not null;
        });
        run.Game.Frames(10);
        TutorialPageEnum shown = page!.TutorialPage;
        Vector2 point = (TouchablePart(page) ?? place!).ScreenMiddle;
        bool isHeld = run.Engine.Part<CanvasSystem>().WidgetAt(point)?.GetScript<HoldButton>() is not null;
        run.Game.Press(point);
        for (double held = 0; held < HoldSeconds && isHeld; held += heldFrame)
        {
            run.Game.Frame(heldFrame);
        }

        run.Game.Frames(2);
        run.Game.Release(point);
        run.Game.Frames(10);
        return shown;
    }

    /// <summary>Leaves a page that tells something, or goes where a fin points.</summary>
    private static void GoOn(GameRun run)
    {
        if (run.Engine.Objects.Roots.SelectMany(static root => root.GetScriptsInTree<PressWidget>()).LastOrDefault(static button =>
            button.SceneObject.Name == "Ok" || (button.SceneObject.Name != "Home" && button.SceneObject.GetScript<BackButton>() is not null)
            || button.SceneObject.FindChild("Hint") is { IsActive: true }) is { } button)
        {
            run.Game.Tap(button.Placement.ScreenMiddle);
        }
    }

    private static Placement? TouchablePart(TutorialRoot page) =>
        page.SceneObject.GetScriptInTree<TutorialHotArea>() is { } area
            ? area.Target.Length == 0 ? area.Placement : area.IsOpen ? area.Hole : null
            : page.SceneObject.GetScriptInTree<Button>()?.Placement;
}
