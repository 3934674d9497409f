using Dorvane.ClientSDK;
using Dorvane.ClientSDK.Network;
using Vantor;

namespace ZOLT;

/// <summary>What the steps of one start of the game hand on to each other.</summary>
internal sealed class StartUpRun(GameEngine engine)
{
    public GameEngine Engine { get; } = engine;

    /// <summary>Real time at which the start began.</summary>
    public double Began { get; } = engine.Time.RealNow;

    /// <summary>Real time at which the content was up to date.</summary>
    public double LoadingStartTime { get; set; }

    public AppFacade Facade { get; } = engine.Part<AppFacade>();

    public AppConfig Config { get; } = engine.Part<AppConfig>();

    public VantorHttpClient Http { get; } = engine.Part<EngineNetwork>().HttpClient;

    public DravelClient Reports { get; } = engine.Part<EngineNetwork>().Reports;

    public ProfilerLoading Profiler => Engine.Part<ProfilerLoading>();

    public RemoteManager Remote => Facade.RequireManager<RemoteManager>(ManagerName.Remote);

    /// <inheritdoc cref="LoadGame.resetProfile"/>
    public bool ResetsProfile { get; init; }

    /// <summary>What the redirection service said; null when it was not asked.</summary>
    public RedirectionResult? Redirection { get; set; }

    /// <summary>Why the start ends here; null as long as it goes on.</summary>
    public StartUpFailure? Failure { get; set; }
}

/// <summary>A part of the way from the first frame into the game.</summary>
internal interface IStartUpStep
{
    /// <summary>How much of the way is done when the step begins.</summary>
    float Progress { get; }

    /// <summary>Runs over several frames. What is thrown ends the start with a general message.</summary>
    IEnumerable<Wait?> Run(StartUpRun run);
}
