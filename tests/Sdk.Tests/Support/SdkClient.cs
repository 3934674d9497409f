/*
 * Hosts a RemoteService for tests by playing the game's part itself: it is the service's host and
 * its loader of configs and live events, and it records what the service tells it. Login and Run
 * drive the service, and both use WaitForNetwork to pump the HTTP client until no request is open.
 * The service and the HTTP client share one manual clock, while waiting for the network is
 * measured in real time.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.Essential.Accounts;
using Dorvane.BaseGame.Essential.LiveEvents;
using Dorvane.BaseGame.Tessel;
using Dorvane.ClientSDK.Network;
using Vantor;

namespace Dorvane.ClientSDK.Tests;

/// <summary>
/// The client's whole connection without a game around it. Its clock moves only in <see cref="Run"/>, so intervals and
/// time-outs cost no real time.
/// </summary>
public sealed class SdkClient : IRemoteServiceHost, IRemoteServiceGameConfigLoader, IRemoteServiceLiveEventConfigLoader, IDisposable
{
    private const double Tick = 0.1;

    /// <summary>
    /// Real time, unlike Tick, which is time on the manual clock.
    /// </summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(30);

    /// <summary>
    /// Until the service delivers a collection, it is told of an empty start with version 0.
    /// </summary>
    private LiveEventCollection liveEvents = new(null);
    private long liveEventVersion;

    public SdkClient(string rootUrl, ActionHandlers? handlers = null)
    {
        // Set before the service receives this object as its host. Values from an object
        // initializer, such as the salt or the configs, are assigned only after this constructor
        // has ended, so the service must not depend on them while it is being built.
        RootUrl = rootUrl;
        Http = new(Clock);
        Service = new(this, new VantorRemoteActionHttp(Http), Clock, handlers);
    }

    public ManualClock Clock { get; } = new();

    public VantorHttpClient Http { get; }

    public RemoteService Service { get; }

    public RemoteServiceActionWorker Worker => Service.ActionWorker;

    /// <summary>What the service told the game.</summary>
    public List<(string Message, object? Body)> Messages { get; } = [];

    public List<string> Faults { get; } = [];

    public string RootUrl { get; set; }

    public string Md5Salt { get; init; } = "salt-07";

    public string DeviceIdKey { get; init; } = "device-key12";

    public bool AllowsCheats { get; set; } = true;

    public TesselClient Tessel { get; } = new();

    /// <summary>
    /// The service gets no saver, so player data is not stored through this host.
    /// </summary>
    public IPlayerDataSaver? PlayerDataSaver => null;

    public IPlayerDataObserver? PlayerDataObserver { get; init; }

    public GameConfigCollection Configs { get; init; } = new();

    IRemoteServiceGameConfigLoader IRemoteServiceHost.ConfigLoader => this;

    IRemoteServiceLiveEventConfigLoader IRemoteServiceHost.LiveEventConfigLoader => this;

    /// <summary>Logs in and waits for the answer.</summary>
    /// <returns>0, or why it failed.</returns>
    public int Login(string deviceId = "device-1", LoginRequest? request = null)
    {
        // Stays null until the callback runs, which keeps a missing answer apart from the success
        // code 0.
        int? result = null;
        Service.Login(DevicePlatform.GooglePlay, deviceId, request ?? new(), (_, _, code, _) => result = code);
        WaitForNetwork();
        return result ?? throw new InvalidOperationException("The login was not answered");
    }

    /// <summary>Lets time pass on the client's clock; answers that are on their way arrive in between.</summary>
    public void Run(double seconds)
    {
        // Rounds to whole ticks: 3 seconds make 30 steps, 0.2 make two, and 0 makes none, which
        // leaves just the last Update.
        for (int i = 0; i < Math.Round(seconds / Tick); i++)
        {
            Clock.Advance(Tick);
            Service.Update();
            // Waiting within each tick lets answers arrive before the clock moves on, so a slow
            // machine does not cause time-outs on the manual clock.
            WaitForNetwork();
        }

        // Lets the service act on what came in during the last tick; requests that start here are
        // not waited for.
        Service.Update();
    }

    /// <summary>Waits, in real time, until every request is answered.</summary>
    public void WaitForNetwork()
    {
        long start = TimeProvider.System.GetTimestamp();
        SpinWait pause = default;
        // Update runs before each look at IsIdle, since the client makes progress only when it is
        // pumped.
        for (Http.Update(); !Http.IsIdle; Http.Update())
        {
            if (TimeProvider.System.GetElapsedTime(start) > Patience)
            {
                throw new TimeoutException("A request got no answer");
            }

            pause.SpinOnce();
        }
    }

    public void Dispose() => Http.Dispose();

    void IRemoteServiceHost.SendMessageCommand(string message, object? body) => Messages.Add((message, body));

    void IRemoteServiceHost.ReportRemoteServiceException(string message, string stackTrace) => Faults.Add(message);

    /// <summary>
    /// Takes the configs as they come; the version and the tag are ignored.
    /// </summary>
    void IRemoteServiceGameConfigLoader.LoadFromGameServer(List<GameConfigDTO>? updatedConfigs, string? configVersion, string? tag) =>
        Configs.LoadFromDTOList(updatedConfigs, resolveConfig: true);

    GameConfigCollection IRemoteServiceGameConfigLoader.GetGameConfigCollection() => Configs;

    /// <summary>
    /// Collection and version are replaced together, so that the version handed back belongs to the
    /// collection in use.
    /// </summary>
    void IRemoteServiceLiveEventConfigLoader.UpdateLocalLiveEvent(LiveEventCollection collection, long version) =>
        (liveEvents, liveEventVersion) = (collection, version);

    LiveEventCollection IRemoteServiceLiveEventConfigLoader.GetLiveEventCollection() => liveEvents;

    long IRemoteServiceLiveEventConfigLoader.GetVersion() => liveEventVersion;
}
