using Dorvane.BaseGame.Core.Actions;
using Vantor;

namespace ZOLT.Client.Tests.Walk;

/// <summary>A game that goes on from one of the walk's two saved players, in a quiet village. Rows prepare and open their page through it.</summary>
public sealed partial class WalkGame(bool isExtreme) : ServedGame
{
    /// <summary>Waits take long frames: they cost a third.</summary>
    private const double LongFrame = 0.1;

    private static readonly Lazy<Task<SavedGame>> Usual = new(static () => Task.Run(static () => PrepareAsync(isExtreme: false)));
    private static readonly Lazy<Task<SavedGame>> Extreme = new(static () => Task.Run(static () => PrepareAsync(isExtreme: true)));

    private SavedGame? saved;
    private SceneType scene;
    private bool hasActed;

    /// <summary>The player has the longest name, the highest levels and the largest amounts, and gets the most rewards.</summary>
    public bool IsExtreme => isExtreme;

    public new PageManager Pages => base.Pages;

    internal new GameRun Run => base.Run;

    internal IEnumerable<PageEnum> OpenPages =>
        PagesIfAny is { } pages ? [.. Enum.GetValues<PopUpLayer>().SelectMany(pages.GetPopupPages), .. pages.GetNormalPages()] : [];

    /// <summary>From the front to the back. Those that let touches through don't count.</summary>
    internal IEnumerable<PageEnum> PagesInSight =>
        PagesIfAny?.PagesInSight.Where(static page => page.BlockScreenRaycast).Select(static page => page.Page!.type) ?? [];

    internal bool IsLoggedIn => Remote.DataContext.SessionId is not null;

    internal bool HasLeftScene => Run.Scenes.GetCurrentScene() != scene;

    internal bool IsUntouched => !hasActed && scene == SceneType.VILLAGE && !HasLeftScene && IsLoggedIn && !Battles.InBattle;

    /// <summary>Between two scenes there are none.</summary>
    private PageManager? PagesIfAny => Run.Facade.GetManager<PageManager>(ManagerName.PageManager);

    public override async Task InitializeAsync()
    {
        // Both are needed soon, so they grow side by side.
        (Task<SavedGame> usual, Task<SavedGame> extreme) = (Usual.Value, Extreme.Value);
        saved = await (isExtreme ? extreme : usual);
        saved.Server.CopyTo(Folder);
        await base.InitializeAsync();
    }

    public T Manager<T>(string name)
        where T : Manager => Run.Facade.GetManager<T>(name)!;

    public void Send(string message, object? body = null) => Run.Facade.SendMessageCommand(message, body);

    /// <inheritdoc cref="ServedGame.Cheat"/>
    public new void Cheat(params string[] commands) => base.Cheat(commands);

    /// <summary>Runs an action that the rules must allow.</summary>
    public void Do(BaseAction action)
    {
        Exception? obstacle = Remote.RemoteService.ActionWorker.FindObstacle(action);
        Assert.True(obstacle is null, $"{action.GetType().Name} is refused: {obstacle?.Message}");
        Actions.RunAction(action);
    }

    /// <inheritdoc cref="ServedGame.AssertSessionLives"/>
    public new void AssertSessionLives() => base.AssertSessionLives();

    /// <inheritdoc cref="ServedGame.Restart"/>
    public new void Restart()
    {
        Until(() => Remote.RemoteService.ActionWorker.IsIdle);
        base.Restart();
    }

    public void Pass(double seconds)
    {
        for (int i = 0; i < Math.Round(seconds / LongFrame); i++)
        {
            Run.Frame(LongFrame);
        }
    }

    public void Until(Func<bool> condition, int seconds = 30)
    {
        for (int i = 0; !condition(); i++)
        {
            Assert.True(i < seconds / LongFrame, $"It never came to that. Open are: {string.Join(", ", OpenPages)}");
            Run.Frame(LongFrame);
        }
    }

    /// <summary>Waits for a page or another script.</summary>
    public T Await<T>()
        where T : Script
    {
        Until(() => Run.Find<T>() is { IsRunning: true });
        Pass(0.2);
        return Run.Find<T>()!;
    }

    /// <summary>Waits for a page, and closes the pop-ups that come before it.</summary>
    public void AwaitAmongNews(PageEnum page) => Until(() =>
    {
        ClosePopUps(except: page);
        return ObjectOf(page) is not null;
    });

    /// <summary>Closes all news until none has come for a while.</summary>
    public void Quiet(double seconds = 1)
    {
        double last = Run.Engine.Time.RealNow;
        Until(
            () =>
            {
                last = Pages.IsAnyPageShowed() || !CameraManager.IntroFinish ? Run.Engine.Time.RealNow : last;
                Pages.DestroyAllPages(PageAnimationType.NULL);
                return Run.Engine.Time.RealNow - last >= seconds;
            },
            seconds: 600);
    }

    internal void Resume()
    {
        Begin();
        Quiet(2);
        NoteScene();
        Remote.RemoteService.ActionWorker.ActionRan += _ => hasActed = true;
    }

    internal void NoteScene() => scene = Run.Scenes.GetCurrentScene();

    /// <summary>Opens a page once the news of whatever was done for its argument are over.</summary>
    internal void Open(Func<WalkGame, object?>? argument, Action<object?> open)
    {
        object? made = argument?.Invoke(this);
        if (hasActed && Run.Scenes.GetCurrentScene() == SceneType.VILLAGE)
        {
            Quiet();
        }

        open(made);
    }

    internal SceneObject AwaitPage(PageEnum page)
    {
        Until(() => ObjectOf(page) is not null && LoadingPageManager.Of(Run.Engine).Page is null);
        return ObjectOf(page)!;
    }

    internal SceneObject? ObjectOf(PageEnum page) => PagesIfAny?.GetPageObject(page);

    internal CanvasSurvey Survey() => Run.Engine.Part<CanvasSystem>().Survey();

    /// <summary>The errors that were logged since the last call.</summary>
    internal string TakeErrors(ref int read, string? expected = null)
    {
        List<LogEntry> entries = base.Run?.Game.Entries[read..] ?? [];
        read += entries.Count;
        return string.Join('\n', entries.Where(static e => e.Level >= LogLevel.Error).Select(static e => $"{e.Message} {e.Failure}")
            .Where(error => expected is null || !error.Contains(expected, StringComparison.Ordinal)).Distinct());
    }

    private protected override void Equip(GameRun device)
    {
        if (saved is not null)
        {
            saved.Device.CopyTo(device.Game.Platform.Directories.Persistent);
            device.Game.Platform.Clock.Advance((saved.Time - device.Game.Platform.Clock.GetUtcNow()).TotalSeconds);
        }
    }

    private static async Task<SavedGame> PrepareAsync(bool isExtreme)
    {
        WalkGame game = new(isExtreme);
        await game.StartEmptyAsync();
        try
        {
            game.Begin();
            game.Grow();

            // What waits for the next start is told now, and not in every game of the walk.
            game.Restart();
            game.Quiet(5);
            game.AssertSessionLives();
            game.Run.Engine.Preferences.Save();
            return new(new(game.Folder), new(game.Run.Game.Platform.Directories.Persistent), game.Clock.GetUtcNow());
        }
        finally
        {
            await game.DisposeAsync();
        }
    }

    private Task StartEmptyAsync() => base.InitializeAsync();
}
