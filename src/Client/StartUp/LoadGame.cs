using Vantor;

namespace ZOLT;

/// <summary>Starts the game: finds its servers, updates it, logs in and opens the first scene.</summary>
/// <remarks>
/// It stands in the loading scene, so every return to that scene starts the game again. Whatever goes wrong on the way ends
/// in a view that says so and lets the player try again.
/// </remarks>
public sealed class LoadGame : Base
{
    private static readonly IStartUpStep[] Steps =
    [
        new UnpackBundlesStep(), new FindServersStep(), new CheckRedirectStep(), new PatchContentStep(), new AddManagersStep(),
        new ChooseGroupStep(), new LogInStep(), new ResetProfileStep(), new DownloadContentStep(), new EnterGameStep(),
    ];

    private static readonly IStartUpStep[] OfflineSteps =
    [
        new UnpackBundlesStep(), new PatchContentStep(), new AddManagersStep(), new LogInOfflineStep(), new EnterGameStep(),
    ];

    private StartUpRun run = null!;
    private bool hasEntered;

    public SceneType StartScene { get; set; } = SceneType.VILLAGE;

    public StartUpErrorView ErrorView { get; set; } = null!;

    /// <summary>Lets a developer begin anew: the player is wiped after the login.</summary>
    public bool resetProfile { get; set; }

    protected override void OnStart() => StartRoutine(Run());

    private IEnumerator<Wait?> Run()
    {
        run = new StartUpRun(Engine) { ResetsProfile = resetProfile };
        yield return StartRoutine(TakeSteps());
        if (hasEntered)
        {
            OpenScene();
        }
        else
        {
            StartUpFailure why = run.Http.Pins.HasRefused ? StartUpFailure.Untrusted : run.Failure ?? StartUpFailure.Unexpected;
            Engine.Log.Warning($"The game does not start: {why.Title}. {why.Text}");
            if (why == StartUpFailure.Disconnected)
            {
                facade.SendMessageCommand(NotiConst.CLIENT_DISCONNECTED, LoginManager.Failure.Code);
            }
            else
            {
                ErrorView.Show(why, () => Answer(why));
            }
        }
    }

    /// <summary>Opens the store when a new version is needed, and quits when a retry cannot help; else tries again.</summary>
    private void Answer(StartUpFailure why)
    {
        if (why == StartUpFailure.Outdated && CommonUtil.OpenAppStore(run.Config.Data.GetAppId()))
        {
            return;
        }

        if (why == run.Config.Obstacle)
        {
            Engine.App.Quit();
        }
        else
        {
            why.Remedy?.Invoke();
            Engine.Scenes.Load(SceneSwitchManager.LoadingScene);
        }
    }

    private IEnumerator<Wait?> TakeSteps()
    {
        // Scenes name scripts that draw scenery, and are read before any of their scripts can say so.
        Engine.Assets.Types.Add(typeof(Art.VillageReef).Assembly);
        Engine.Assets.Types.Add(typeof(BattleContent).Assembly);
        Art.Icons.GameIcons.AddDrawn();
        LumentaLocalization.InitLanguage();
        LoadingPage? page = LoadingPageManager.Of(Engine).ShowLoadingPage();
        StartUpManagers.Add(facade, StartUpManagers.First);
        if ((run.Failure = run.Config.Obstacle) is not null)
        {
            yield break;
        }

        Engine.Part<PluginManager>().Start(Engine.Part<TelemetryClient>().DeviceId);
        foreach (IStartUpStep step in run.Config.Offline ? OfflineSteps : Steps)
        {
            page?.ShowProgress(step.Progress);
            foreach (Wait? wait in step.Run(run))
            {
                yield return wait;
            }

            if (run.Failure is not null)
            {
                yield break;
            }
        }

        page?.ShowProgress(0.9f);
        hasEntered = true;
    }

    private void OpenScene()
    {
        if (SceneSwitchManager.BlockVillageScene)
        {
            // A tutorial has begun that brings its own scene.
            SceneSwitchManager.BlockVillageScene = false;
            return;
        }

        if (!run.Config.Offline || !run.Config.OfflineStart.EnterBattle(BattleManager))
        {
            SceneSwitchManager.SwitchToScene(StartScene);
        }

        Qeltra.PushCustomPlayerGameLoading((float)(Engine.Time.RealNow - run.LoadingStartTime));
        foreach (Manager manager in facade.GetAllManagers())
        {
            Engine.Guard.Run(manager, static m => m.RestoreOnRelogin());
        }
    }
}
