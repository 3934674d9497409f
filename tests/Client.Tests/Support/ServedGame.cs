using Dorvane.BaseGame.Essential.Accounts;
using Dorvane.ClientSDK;
using Vantor;
using ZOLT.GameAction.Tutorial;

namespace ZOLT.Client.Tests.Support;

/// <summary>A whole game with a server of its own, for tests that play. Both live in the game's time, which begins on a Saturday.</summary>
public abstract class ServedGame : ServedTest
{
    /// <summary>A place without anything instead of the village.</summary>
    protected const string NoVillage = "objects: []";

    /// <summary>A place that shows pages instead of the village.</summary>
    protected const string OnlyPages = "objects: [ { name: Pages, scripts: { ScenePages: } } ]";

    private readonly List<GameRun> devices = [];

    private protected GameRun Run { get; private set; } = null!;

    protected GameActionManager Actions => Remote.GameActions;

    protected PageManager Pages => Run.Facade.GetManager<PageManager>(ManagerName.PageManager)!;

    protected ArenaManager Arena => Run.Facade.GetManager<ArenaManager>(ManagerName.Arena)!;

    private protected BattleManager Battles => Run.Facade.GetManager<BattleManager>(ManagerName.Battle)!;

    protected RemoteManager Remote => Run.Facade.GetManager<RemoteManager>(ManagerName.Remote)!;

    /// <summary>Whatever a test has played, each device that is still logged in must hold the same records as the server.</summary>
    public override async Task DisposeAsync()
    {
        try
        {
            foreach (GameRun device in devices)
            {
                SwitchTo(device);
                AssertRecordsAreEqual();
            }
        }
        finally
        {
            foreach (GameRun device in devices)
            {
                device.Engine.Enter();
                device.Dispose();
            }

            await base.DisposeAsync();
        }
    }

    /// <summary>A new player enters the village, where the lessons begin. Each call is another device.</summary>
    /// <param name="village">What stands in the village's place; null for the village.</param>
    protected void Begin(string? village = null)
    {
        devices.Add(new GameRun(FindServer) { ArePollsSettled = () => devices.Sum(static device => device.Http.LongPolls) == Server.ChatListeners });
        Equip(devices[^1]);
        SwitchTo(devices[^1]);
        if (village is not null)
        {
            Run.ReplaceVillage(village);
        }

        Run.RunIntoVillage();
        Assert.Null(Run.ErrorView);
    }

    /// <summary>Changes a new device before its first frame.</summary>
    private protected virtual void Equip(GameRun device)
    {
    }

    /// <summary>Plays on at one of the devices, whose clock catches up with the time that has passed at the others.</summary>
    private protected void SwitchTo(GameRun device)
    {
        ManualClock own = device.Game.Platform.Clock;
        own.Advance(Run is null ? 0 : (Clock.GetUtcNow() - own.GetUtcNow()).TotalSeconds);
        (Run, Clock.Game) = (device, own);
        device.Engine.Enter();
    }

    /// <summary>A new player enters the village; lessons are over.</summary>
    protected void Enter(params string[] cheats)
    {
        Begin();
        Cheat("tutorial.close");
        Cheat(cheats);
    }

    /// <summary>The player comes back, as another login finds them.</summary>
    protected void Restart()
    {
        Run.Facade.SendMessageCommand(NotiConst.RESTART_GAME);
        Run.RunUntil(() => Run.Scenes.GetCurrentScene() != SceneType.VILLAGE);
        Run.RunIntoVillage();
        Assert.Null(Run.ErrorView);
    }

    /// <summary>Runs commands of the developers' console, each with its words.</summary>
    protected void Cheat(params string[] commands)
    {
        foreach (string[] words in commands.Select(static command => command.Split(' ')))
        {
            Actions.RunAction(new Cheat { command = words[0], args = [.. words] });
        }
    }

    /// <summary>The player has had all lessons but one.</summary>
    protected void FinishLessons(string except)
    {
        TutorialScriptCollectionData lessons = GlobalAssetbundleReference.GetInstance().TutorialConfiguration!.Collection!;
        foreach (TutorialScriptData lesson in lessons.Scripts.Where(lesson => lesson.Id != except))
        {
            Actions.TryRunAction(new FinishTutorial { scriptId = lesson.Id, collectionId = lessons.Id, scriptVersion = lessons.Version });
        }
    }

    /// <summary>Lets game and server work for a while.</summary>
    private protected void LetPass(double seconds)
    {
        double end = Run.Engine.Time.RealNow + seconds;
        Run.RunUntil(() => Run.Engine.Time.RealNow >= end, frames: int.MaxValue);
    }

    /// <summary>Lets the game go on until a page or another script is there and ready to be touched.</summary>
    protected T Await<T>(int frames = 3000)
        where T : Script
    {
        Run.RunUntil(() => Run.Find<T>() is { IsRunning: true }, frames);
        Run.Game.Frames(2);
        return Run.Find<T>()!;
    }

    /// <summary>Closes every pop-up at once, but for some.</summary>
    protected void ClosePopUps(params PageEnum[] except) => Pages.DestroyAllPopUpPages(PageAnimationType.NULL, [.. except]);

    /// <summary>Closes the pages that come by themselves, one after the other, until none has come for four seconds.</summary>
    /// <returns>Which they were.</returns>
    protected List<PageEnum> LeaveNews()
    {
        List<PageEnum> news = [];
        for (double end = Run.Engine.Time.RealNow + 4; Run.Engine.Time.RealNow < end; LetPass(0.1))
        {
            PageEnum[] open = [.. new[] { PopUpLayer.NORMAL, PopUpLayer.NORMAL_HIGH, PopUpLayer.ECONOMY }.SelectMany(Pages.GetPopupPages)];
            if (open.Length > 0)
            {
                news.AddRange(open);
                Array.ForEach(open, page => Pages.RemovePopupPage(page));
                end = Run.Engine.Time.RealNow + 4;
            }
        }

        return news;
    }

    /// <summary>Closes all pages, goes elsewhere and back, and ends a quarter of a second after the village has come into sight.</summary>
    protected void GoAndComeHome(SceneType elsewhere = SceneType.Trial)
    {
        GoAndSetOutForHome(elsewhere);
        Run.RunUntil(() => !Run.Scenes.IsSwitching && LoadingPageManager.Of(Run.Engine).Page is null);
        LetPass(0.25);
    }

    /// <summary>Closes all pages, goes elsewhere and presses what leads back to the village.</summary>
    protected void GoAndSetOutForHome(SceneType elsewhere)
    {
        ClosePopUps();
        Run.Scenes.SwitchToScene(elsewhere);
        Run.RunUntil(() => !Run.Scenes.IsSwitching);
        LetPass(3);
        Run.Engine.Work.Post(() =>
        {
            if (elsewhere == SceneType.ARENA)
            {
                ArenaWays.GoToVillage(Pages);
            }
            else
            {
                Run.Scenes.SwitchToScene(SceneType.VILLAGE);
            }
        });
        Run.RunUntil(() => Run.Scenes.GetCurrentScene() == SceneType.VILLAGE);
    }

    /// <summary>Closes the pages that tell of new levels, which come one after the other.</summary>
    protected void LeaveNewLevels()
    {
        Run.RunUntil(() => Pages.GetPopUpPageInfo(PageEnum.VILLAGE_PLAYER_LEVEL_UP) is not null);
        while (Pages.RemovePopupPage(PageEnum.VILLAGE_PLAYER_LEVEL_UP))
        {
            Run.Game.Run(1);
        }
    }

    /// <inheritdoc cref="Tap(SceneObject)"/>
    protected void Tap(Script target) => Tap(target.SceneObject);

    /// <summary>Taps the middle of a widget with a finger, as soon as nothing covers it.</summary>
    protected void Tap(SceneObject target)
    {
        for (int frame = 0; !Run.IsFree(target); frame++)
        {
            Assert.True(frame < 300, $"{target.Name} stays hidden or covered by {Run.WidgetOver(target)?.Name}.");
            Run.Frame();
        }

        Run.Game.Tap(target.ScreenMiddle());
    }

    /// <summary>The server has taken every action and came to the same records.</summary>
    protected void AssertSessionLives()
    {
        int frames = 0;
        Run.RunUntil(() => frames++ > 90);
        string[] errors = [.. Run.Game.Entries.Where(static e => e.Level >= LogLevel.Error).Select(static e => $"{e.Message}\n{e.Failure}").Distinct()];
        Assert.True(errors.Length == 0, string.Join("\n\n", errors));
        Assert.NotNull(Remote.DataContext.SessionId);
        Assert.DoesNotContain(PageEnum.BASIC_DISCONNECTED, Pages.GetPopupPages(PopUpLayer.SYSTEM));
        AssertRecordsAreEqual();
    }

    private void AssertRecordsAreEqual()
    {
        Run.RunUntil(() => Remote.DataContext.SessionId is null || Remote.RemoteService.ActionWorker.IsIdle);
        Assert.True(
            Remote.RemoteService.ActionWorker.Mode != RemoteServiceActionWorker.WorkMode.Error,
            "The session has ended: an action was refused, or had no answer twice. The standard error output names it.");
        if (Remote.DataContext is { SessionId: { } session, PlayerData: { } player, SharedRandom: { } random })
        {
            string? difference = Task.Run(async () => await Server.IsOpenAsync(session) ? await Server.CompareAsync(player, random) : null).Result;
            Assert.True(difference is null, $"Client and server have drifted apart (TEST_SEED={Seed}){difference}");
        }
    }
}
