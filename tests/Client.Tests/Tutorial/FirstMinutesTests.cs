using System.Numerics;
using Vantor;
using ZOLT.Client.Tests.StartUp;
using ZOLT.Server;

namespace ZOLT.Client.Tests.Tutorial;

/// <summary>A new player who touches nothing but what the lessons leave free.</summary>
public sealed class FirstMinutesTests : IAsyncLifetime
{
    private const double HoldSeconds = 3;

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
    public void WhoFollowsTheLessonsRaisesASharkAndOpensATerrace(bool quitsAfterEveryTouch, double heldFrame)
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
        for (int touches = 0; !Lessons.IsTutorialComplete("NextArea"); touches++)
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

        FishData shark = Assert.Single(DataManager.Fishes!.GetAll());
        Assert.Equal(3, shark.Level);
        Assert.Equal(2, Player.UnlockedProgress);
        Assert.True(run.Game.Engine.Time.Now < 600);
    }

    /// <summary>Does what the lesson of the moment shows, and tells which it was.</summary>
    private static TutorialPageEnum FollowLesson(GameRun run, double heldFrame)
    {
        TutorialRoot? page = null;
        Placement? place = null;
        run.RunUntil(() => (page = run.Engine.Objects.FindScript<TutorialRoot>()) is { IsValid: true } && (place = TouchablePart(page)) is not null);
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

    private static Placement? TouchablePart(TutorialRoot page) =>
        page.SceneObject.GetScriptInTree<TutorialHotArea>() is { } area
            ? area.Target.Length == 0 ? area.Placement : area.IsOpen ? area.Hole : null
            : page.SceneObject.GetScriptInTree<Button>()?.Placement;
}
