using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.Random;
using Dorvane.BaseGame.Core.Utils;
using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.Essential.Accounts;
using Dorvane.BaseGame.Essential.LiveEvents;

namespace Dorvane.ClientSDK;

/// <summary>Hears how a login ended; the answer is null unless it succeeded.</summary>
public delegate void LoginCallback(
    LoginResponseDTO? loginResponse, NetActionContext? loginContext, int errorCode, string? debugErrorMessage);

public delegate void LogoutCallback(int errorCode, string? debugErrorMessage);

/// <summary>The client's connection to the game server: login, session, actions and the clients that poll.</summary>
/// <remarks>It belongs to the main thread and holds no static state: several can run in one process.</remarks>
public sealed class RemoteService
{
    public const string OfflineSessionId = "00000000-0000-0000-0000-000000000000";

    private static readonly LogHelper Log = new("RemoteService");

    private readonly TimeProvider clock;
    private readonly RemoteLogin login;
    private readonly OrderedDictionary<Type, RemoteActionClient> actionClients = [];

    /// <param name="host">What the game gives to the service.</param>
    /// <param name="http">How the server is reached.</param>
    /// <param name="clock">Counts server time, intervals and polls.</param>
    /// <param name="handlers">The handlers of actions; those of the process when left out.</param>
    public RemoteService(IRemoteServiceHost host, IRemoteActionHttp http, TimeProvider clock, ActionHandlers? handlers = null)
    {
        this.clock = clock;
        Host = host;
        ActionTime = new(clock);
        ActionWorker = new(this, http, clock, handlers ?? ActionHandlers.Instance);
        login = new(this, http);
        AddActionClient(new HeartBeatActionClient(this, clock));
    }

    public IRemoteServiceHost Host { get; }

    /// <summary>The server of this session.</summary>
    public string RootUrl { get; private set; } = "";

    public RemoteServiceDataContext DataContext { get; } = new();

    public RemoteActionTime ActionTime { get; }

    public RemoteServiceActionWorker ActionWorker { get; }

    /// <summary>Actions run locally, succeed and are never sent.</summary>
    public bool OfflineMode { get; set; }

    /// <summary>Whether a login was tried since the last call of <see cref="ResetLoginRequestSent"/>.</summary>
    public bool LoginRequestSent { get; private set; }

    public void ResetLoginRequestSent() => LoginRequestSent = false;

    /// <summary>Does what is due. Call it once a frame, after the HTTP client's own update.</summary>
    public void Update()
    {
        ActionTime.Update();
        if (ActionWorker.Update())
        {
            long now = ActionTime.ServerTime;
            foreach (RemoteActionClient client in actionClients.Values)
            {
                Guard(() => client.Update(now));
            }
        }
    }

    /// <summary>Closes the session. What has been done in it still reaches the server, but no answer comes any more.</summary>
    /// <remarks>Every open action and login is answered with an error.</remarks>
    public void Reset()
    {
        ActionWorker.SendRemaining();
        DataContext.SessionId = null;
        DisconnectActionClients();
        ActionWorker.Reset();
        login.Abandon();
    }

    /// <summary>Closes whatever session is open and logs in; the callback comes exactly once.</summary>
    /// <param name="platform">The kind of device.</param>
    /// <param name="deviceId">Names the device to the server. It opens the profile, so it is never logged.</param>
    /// <param name="request">Everything else that the server wants to know.</param>
    /// <param name="loginCallback">Hears how it ended.</param>
    /// <param name="context">Handed back to the callback.</param>
    public void Login(
        DevicePlatform platform,
        string deviceId,
        LoginRequest request,
        LoginCallback? loginCallback = null,
        NetActionContext? context = null)
    {
        Reset();
        RootUrl = Host.RootUrl;
        LoginRequestSent = true;
        login.Start(platform, deviceId, request, loginCallback, context);
    }

    /// <summary>Opens a session without a server.</summary>
    public void LoginOffline(
        IRemoteServiceOfflinePlayerLoader loader,
        string profileId,
        string profileName,
        GameConfigCollection configCollection,
        LiveEventCollection liveEvents,
        PlayerPreferenceDTO preference)
    {
        ActionTime.ServerTime = clock.GetUtcNow().ToUnixTimeSeconds();
        GLibcRandR random = new(0);
        GameWorld world = NewWorld(configCollection, liveEvents, preference);
        loader.LoadOfflinePlayerData(world.Player, profileId, random, Host.Tessel);
        DataContext.Begin(OfflineSessionId, profileId, profileName, world, random);
    }

    public void Logout(LogoutCallback? logoutCallback = null) =>
        ActionWorker.RunAction(new LogoutRequest(), answer =>
        {
            if (answer.HasError)
            {
                Log.Warn($"Logout met error {answer.ErrorCode}:{answer.DebugErrorMessage}");
            }

            logoutCallback?.Invoke(answer.ErrorCode, answer.DebugErrorMessage);
        });

    /// <summary>Registers a polling client; the first of a class stays.</summary>
    public TClient AddActionClient<TClient>(TClient client)
        where TClient : RemoteActionClient
    {
        actionClients.TryAdd(typeof(TClient), client);
        return (TClient)actionClients[typeof(TClient)];
    }

    /// <summary>The registered client of exactly this class, or null.</summary>
    public TClient? GetActionClient<TClient>()
        where TClient : RemoteActionClient => actionClients.GetValueOrDefault(typeof(TClient)) as TClient;

    public void SendMessageCommand(string message, object? body) => Guard(() => Host.SendMessageCommand(message, body));

    /// <summary>Logs a fault and reports it to the makers.</summary>
    public void LogException(Exception error)
    {
        string trace = ExceptionUtil.FlattenException(error);
        Log.Error($"RemoteService Exception {error.Message}\n{trace}");
        try
        {
            Host.ReportRemoteServiceException(error.Message, trace);
        }
        catch (Exception failure)
        {
            Log.Error($"Failed to ReportException {error.Message} because {failure}");
        }
    }

    /// <summary>Calls code of the game so that what it throws stops nothing here.</summary>
    internal void Guard(Action call)
    {
        try
        {
            call();
        }
        catch (Exception error)
        {
            LogException(error);
        }
    }

    internal GameWorld NewWorld(GameConfigCollection configCollection, LiveEventCollection liveEvents, PlayerPreferenceDTO? preference)
    {
        PlayerData player = new(configCollection) { DataSaver = Host.PlayerDataSaver, DataObserver = Host.PlayerDataObserver };
        return new(configCollection, player, liveEvents, preference);
    }

    internal void ConnectActionClients()
    {
        foreach (RemoteActionClient client in actionClients.Values)
        {
            client.Connect();
        }
    }

    internal void DisconnectActionClients()
    {
        foreach (RemoteActionClient client in actionClients.Values)
        {
            Guard(client.Disconnect);
        }
    }

    /// <summary>Brings forward the polls for whatever the server has news of.</summary>
    internal void ProcessNotification(long notificationFlags)
    {
        PlayerNotificationFlags flags = (PlayerNotificationFlags)notificationFlags;
        if (flags.HasFlag(PlayerNotificationFlags.NewPlayerMessage))
        {
            GetActionClient<PlayerMessageActionClient>()?.PullSoon();
        }

        if (flags.HasFlag(PlayerNotificationFlags.NewBroadCastMessage))
        {
            GetActionClient<WorldMessageActionClient>()?.PullSoon();
        }

        if (flags.HasFlag(PlayerNotificationFlags.NewLiveEventConfig))
        {
            GetActionClient<LiveEventActionClient>()?.PullLiveEvent();
        }

        if ((flags & (PlayerNotificationFlags.NewShopData | PlayerNotificationFlags.NewTag)) != 0)
        {
            GetActionClient<SharkShopActionClient>()?.RefreshPromotionPacks();
        }

        if (flags.HasFlag(PlayerNotificationFlags.NewGameConfiguration))
        {
            SendMessageCommand(RemoteServiceMessageCommandConst.NewGameConfig, 0);
        }
    }
}
