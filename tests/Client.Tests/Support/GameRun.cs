using Dorvane.ClientSDK.Network;
using Vantor;

namespace ZOLT.Client.Tests.Support;

/// <summary>The whole client without a window. Its clock stands while a server is at work for it.</summary>
internal sealed class GameRun : IGameServerSource, IDisposable
{
    private const string VillageScene = "scenes/ConeBuild.vantor";

    /// <summary>Real time, of which a busy machine may leave the tests little: half a minute was once too short.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(2);

    private readonly Func<GameServers> servers;
    private readonly HeadlessPlatform platform;

    /// <param name="servers">Finds the servers at every start.</param>
    /// <param name="shipped">The folder with the game's bundles; without one everything is built in.</param>
    /// <param name="hasLooseContent">False leaves the game nothing but its bundles, as players have it.</param>
    public GameRun(Func<GameServers> servers, string? shipped = null, bool hasLooseContent = true)
    {
        this.servers = servers;
        HeadlessPlatform usual = new();
        platform = shipped is null ? usual : new HeadlessPlatform { Directories = usual.Directories with { Shipped = shipped } };
        Game = new HeadlessGame(platform: platform);
        Engine.Assets.Types.Add(typeof(AppFacade).Assembly);
        if (hasLooseContent)
        {
            Engine.Assets.AddSource(KeptContent.OfGame);
        }
        else
        {
            Assert.True(OTA.ShippedContent.Open(Engine));
        }

        Engine.Assets.KeepsUnused = shipped is null;
        Engine.Assets.AddSource(Files);
        Files[AppConfig.ConfigPath] = """{ "MainVersion": "1.0", "BuildID": "1", "ClientDebugOn": true }""";
        Engine.Part<AppConfig>().ServerSource = this;
        Engine.Scenes.Load(SceneSwitchManager.LoadingScene);
    }

    public HeadlessGame Game { get; }

    public GameEngine Engine => Game.Engine;

    public AppFacade Facade => Engine.Part<AppFacade>();

    public VantorHttpClient Http => Engine.Part<EngineNetwork>().HttpClient;

    /// <summary>Whether each long poll is either answered or held back by the server; the clock also stands until that is so.</summary>
    public Func<bool> ArePollsSettled { get; set; } = static () => true;

    /// <summary>Files that stand before those of the game.</summary>
    public MemoryContent Files { get; } = new();

    public SceneSwitchManager Scenes => Facade.AddManager<SceneSwitchManager>(ManagerName.SceneSwitch);

    /// <summary>What the player is told when the game does not start; null while all is well.</summary>
    public StartUpErrorView? ErrorView => Find<StartUpErrorView>() is { Failure: not null } view ? view : null;

    public Task<GameServers> FindAsync() => Task.FromResult(servers());

    public T? Find<T>()
        where T : class =>
        Engine.Objects.Roots.Select(static r => r.GetScriptInTree<T>(includeInactive: true)).FirstOrDefault(static s => s is not null);

    /// <summary>Puts an empty place where the village is, for tests of the way there.</summary>
    public GameRun WithoutVillage()
    {
        ReplaceVillage("objects: []");
        return this;
    }

    /// <summary>From the next way into the village on, this scene is there.</summary>
    public void ReplaceVillage(string scene)
    {
        Files[VillageScene] = scene;
        Engine.Assets.Unload(VillageScene);
    }

    /// <summary>Lets the game go on until something is so.</summary>
    public void RunUntil(Func<bool> condition, int frames = 3000)
    {
        for (int i = 0; !condition(); i++)
        {
            if (i >= frames)
            {
                IEnumerable<string> troubles = Game.Entries.Where(static e => e.Level > LogLevel.Info).Select(static e => $"{e.Message} {e.Failure}");
                Assert.Fail($"It never came to that (TEST_SEED={ServedTest.Seed}):\n{string.Join('\n', troubles.Distinct())}");
            }

            Frame();
        }
    }

    /// <summary>Lets one frame pass when the server has answered all that it was asked.</summary>
    public void Frame(double seconds = HeadlessGame.FrameSeconds)
    {
        WaitForNetwork();
        Game.Frame(seconds);
    }

    /// <summary>Time passes without a frame. What was asked before has its answer, or it would be given up.</summary>
    /// <remarks>Only what would start the game anew after a long sleep sees the time pass in small steps.</remarks>
    public void Sleep(double seconds)
    {
        WaitForNetwork();
        for (; seconds > 0; seconds -= TickManager.ClientSleepTimeOutSecs)
        {
            Game.Platform.Clock.Advance(Math.Min(seconds, TickManager.ClientSleepTimeOutSecs));
            Facade.GetManager<TickManager>(ManagerName.Tick)!.ManageUpdate();
        }
    }

    /// <summary>The widget that a finger on the middle of an object would touch.</summary>
    public SceneObject? WidgetOver(SceneObject target) => Engine.Part<CanvasSystem>().WidgetAt(target.ScreenMiddle());

    /// <summary>Whether a finger would reach an object, one of its parts, or the control that it is a part of.</summary>
    public bool IsFree(SceneObject target) => target.IsActive && WidgetOver(target) is { } front
        && (front.IsWithin(target) || (target.IsWithin(front) && front.GetScript<IPointerDown>() is not null));

    public void RunIntoVillage() =>
        RunUntil(() => ErrorView is not null || (Scenes.GetCurrentScene() == SceneType.VILLAGE && LoadingPageManager.Of(Engine).Page is null));

    public void Dispose()
    {
        Game.Dispose();
        platform.Dispose();
    }

    private void WaitForNetwork()
    {
        long start = TimeProvider.System.GetTimestamp();
        SpinWait pause = default;
        while (!IsSettled())
        {
            Assert.True(TimeProvider.System.GetElapsedTime(start) < Patience, "A request got no answer.");
            pause.SpinOnce();
        }

        // An answer may come between two looks, and its callback may ask anew.
        bool IsSettled()
        {
            bool wasSettled = ArePollsSettled();
            Http.Update();
            return wasSettled && Http.IsIdle && ArePollsSettled();
        }
    }
}
