using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.Tessel;
using Dorvane.ClientSDK;
using Dorvane.ClientSDK.Network;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Holds the connection to the game server for as long as the program runs, and drives it.</summary>
/// <remarks>Addresses, secrets and table loaders are asked for at each login: a new start of the game may change them.</remarks>
[ManagerKey(ManagerName.Remote)]
public sealed class RemoteManager : Manager, IRemoteServiceHost
{
    private AppConfig config = null!;

    public RemoteService RemoteService { get; private set; } = null!;

    /// <summary>The way to run game actions.</summary>
    public GameActionManager GameActions { get; private set; } = null!;

    public RemoteServiceDataContext DataContext => RemoteService.DataContext;

    public RemoteActionTime ActionTime => RemoteService.ActionTime;

    /// <inheritdoc cref="EngineNetwork.Reports"/>
    public DravelClient Reports => Engine.Part<EngineNetwork>().Reports;

    /// <summary>Ready to tell which assets are used. No build of ours feeds it.</summary>
    public QuilletReportClient UsageReports { get; private set; } = null!;

    public ConfigManagerLoader ConfigLoader { get; private set; } = null!;

    public LiveEventManagerLoader LiveEventLoader { get; private set; } = null!;

    string IRemoteServiceHost.RootUrl => config.Data.ServerAddress ?? "";

    string IRemoteServiceHost.Md5Salt => Servers.RequestSalt;

    string IRemoteServiceHost.DeviceIdKey => Servers.DeviceIdKey;

    bool IRemoteServiceHost.AllowsCheats => config.Data.ClientDebugOn;

    IDisposable IRemoteServiceHost.Measure(string label) => Engine.Part<ProfilerLoading>().Measure(label);

    IRemoteServiceGameConfigLoader IRemoteServiceHost.ConfigLoader => ConfigLoader;

    IRemoteServiceLiveEventConfigLoader IRemoteServiceHost.LiveEventConfigLoader => LiveEventLoader;

    public TesselClient Tessel { get; } = new();

    /// <summary>Records live on the server; nothing is stored here.</summary>
    IPlayerDataSaver? IRemoteServiceHost.PlayerDataSaver => null;

    public IPlayerDataObserver? PlayerDataObserver { get; private set; }

    private GameServers Servers => config.Servers ?? throw new InvalidOperationException("No server is known yet");

    /// <summary>Begins with fresh tables and live events, as a new start of the game does.</summary>
    public void RenewLoaders()
    {
        ConfigLoader = new ConfigManagerLoader(new ConfigLoaderHost(Engine));
        LiveEventLoader = new LiveEventManagerLoader();
    }

    public override void ManageUpdate() => RemoteService.Update();

    /// <summary>Closes the session. Every open action is answered with an error.</summary>
    public override void Restart() => RemoteService.Reset();

    void IRemoteServiceHost.SendMessageCommand(string message, object? body) => facade.SendMessageCommand(message, body);

    void IRemoteServiceHost.ReportRemoteServiceException(string message, string stackTrace) =>
        Reports.ReportException("RemoteService", message, stackTrace);

    protected override void OnCreated()
    {
        config = Engine.Part<AppConfig>();
        VantorHttpClient http = Engine.Part<EngineNetwork>().HttpClient;
        UsageReports = new QuilletReportClient(http);
        PlayerDataObserver = new LocalPlayerDataObserver(facade.SendAsynMessageCommand, Engine.Log.Error);
        RenewLoaders();
        Tessel.RegisterWaveGenerator(TesselClient.CategorySigma, new ClientWaveGenerator());

        RemoteService = new RemoteService(this, new VantorRemoteActionHttp(http), Engine.Platform.Clock);
        GameActions = new GameActionManager(RemoteService, new WaitingPage(facade));
        RemoteService.AddActionClient(new LiveEventActionClient(RemoteService));
        RemoteService.AddActionClient(new SharkShopActionClient(RemoteService)).EnablePromotionPacks = true;
        RemoteService.AddActionClient(new MatchmakingActionClient(RemoteService));
        RemoteService.AddActionClient(new PlayerMessageActionClient(RemoteService));
        RemoteService.AddActionClient(new WorldMessageActionClient(RemoteService));
        RemoteService.AddActionClient(new FriendActionClient(RemoteService));
        RemoteService.AddActionClient(new TournamentActionClient(RemoteService));
        RemoteService.AddActionClient(new AccountBindActionClient(RemoteService));
        RemoteService.AddActionClient(new ReferralCodeActionClient(RemoteService));
    }

    protected override void OnStart() => RegisterUpdateScript();
}
