using OrbekServices;
using Vantor;
using ZOLT.Client;
using ZOLT.OTA;

namespace ZOLT;

/// <summary>The game's connection to the services that count events. Events are named by <see cref="Qeltra"/>.</summary>
/// <remarks>
/// It opens a session when it is first used, which is at the game's start. What happens before the session is there waits
/// in a queue. A library that is missing or fails costs one line in the log and nothing else.
/// </remarks>
public sealed class TelemetryClient : IDisposable
{
    private const string InstallTimeKey = "Qeltra.Game.InstallTime";
    private const string FirstSessionKey = "Qeltra.Player.FirstSession";
    private const string CustomEventPrefix = "custom.";
    private const int MostWaitingEvents = 500;

    private readonly GameEngine engine;
    private readonly AppConfig config;
    private readonly Queue<(string Id, string Json)> waiting = [];
    private readonly int mainThread = Environment.CurrentManagedThreadId;
    private ServicesSession? session;
    private bool isRefused;
    private bool isBroken;
    private double? firstStart;
    private double? sessionStart;

    public TelemetryClient(GameEngine engine)
    {
        this.engine = engine;
        config = engine.Part<AppConfig>();
        ConfigInfo build = config.Data;
        Try(() => session = new ServicesSession(
            config.Services, build.ServicesApplicationId, build.MainVersion, config.BuildVersion, DescribeStart()));
        engine.Phases.Add(FramePhase.TouchesSampled, Update);
        engine.Log.Written += HandleCrash;
        engine.App.Quitting += () => StopPlaying(Qeltra.MobileStopCause.Closed);
        _ = IntroduceDeviceAsync(config.AdvertisingId);
    }

    /// <summary>The player's id at the services; empty until the session is there.</summary>
    public string ProfileID { get; private set; } = "";

    /// <summary>The device's id for advertisers; empty when the player allows none.</summary>
    public string AcqMarketingID { get; private set; } = "";

    /// <summary>Names this device; never shown and never logged.</summary>
    internal string DeviceId => new DeviceIdHelper(config.Services, "").GetDeviceId();

    private string Level => $"{DataManager.PlayerStatus?.Level ?? 0}";

    /// <summary>Sends an event, now or as soon as there is a session.</summary>
    /// <exception cref="NotSupportedException">The event's name does not begin as those of the game do.</exception>
    internal void Push(string eventId, EventPayload data)
    {
        if (!eventId.StartsWith(CustomEventPrefix, StringComparison.Ordinal))
        {
            throw new NotSupportedException($"The event \"{eventId}\" has to begin with \"{CustomEventPrefix}\"");
        }

        if (isBroken)
        {
            return;
        }

        Try(() =>
        {
            if (TrySendWaiting())
            {
                Send(eventId, data.ToString());
                return;
            }

            waiting.Enqueue((eventId, data.ToString()));
            if (waiting.Count > MostWaitingEvents)
            {
                waiting.Dequeue();
            }
        });
    }

    /// <summary>Asks who the device is to advertisers, and tells the services.</summary>
    private async Task IntroduceDeviceAsync(IAdvertisingIdSource source)
    {
        AdvertisingId answer = await source.AskAsync();
        if (string.IsNullOrEmpty(answer.Error))
        {
            AcqMarketingID = answer.IsTrackingAllowed ? answer.Id : "";
            LocalInfo.SetBool(FirstSessionKey, true);
            engine.Log.Debug($"GAID/IDFA tracking enabled : {answer.IsTrackingAllowed}");
        }
        else
        {
            engine.Log.Error($"Request GAID/IDFA error : {answer.Error}");
        }

        Push("custom.player.info", new EventPayload().Add("acq_marketing_id", AcqMarketingID).Add("error", answer.Error));
    }

    /// <summary>The player begins to play.</summary>
    internal void StartPlaying()
    {
        if (sessionStart is null)
        {
            Push("custom.mobile.start", new EventPayload()
                .Add("abtesting", $"{DataManager.ABGroupData?.GetGroupId("battle_ui") ?? 0}")
                .Add("playerProgress", Level)
                .Add("custom_profile_id", DataManager.ProfileId));
            sessionStart = engine.Time.RealNow;
            firstStart ??= sessionStart;
        }
    }

    internal void StopPlaying(Qeltra.MobileStopCause cause)
    {
        if (sessionStart is { } began)
        {
            Push("custom.mobile.stop", new EventPayload()
                .Add("isPayingSession", 0)
                .Add("playerProgress", Level)
                .Add("stopCause", cause switch
                {
                    Qeltra.MobileStopCause.Closed => "app_closed",
                    Qeltra.MobileStopCause.Disconnected => "no_activity",
                    Qeltra.MobileStopCause.Crashed => "app_crashed",
                    _ => "",
                })
                .Add("totalPlaytime", (long)(engine.Time.RealNow - firstStart!.Value))
                .Add("sessionPlaytime", (long)(engine.Time.RealNow - began)));
            sessionStart = null;
        }
    }

    public void Dispose()
    {
        engine.Log.Written -= HandleCrash;
        session?.Dispose();
    }

    private void HandleCrash(LogEntry entry)
    {
        if (entry.Level != LogLevel.Assert)
        {
            return;
        }

        // On the main thread there may be no next frame to wait for.
        if (Environment.CurrentManagedThreadId == mainThread)
        {
            StopPlaying(Qeltra.MobileStopCause.Crashed);
        }
        else
        {
            engine.Work.Post(() => StopPlaying(Qeltra.MobileStopCause.Crashed));
        }
    }

    private EventPayload DescribeStart()
    {
        if (!LocalInfo.HasKey(InstallTimeKey))
        {
            LocalInfo.SetInt(InstallTimeKey, (int)engine.Platform.Clock.GetUtcNow().ToUnixTimeSeconds());
        }

        return new EventPayload()
            .Add("deviceID", DeviceId)
            .Add("subVersion", "SoftLaunch")
            .Add("osVersion", System.Runtime.InteropServices.RuntimeInformation.OSDescription)
            .Add("hardware", engine.Platform.Device.Model)
            .Add("pushNotif", 0)
            .Add("typeNotif", "")
            .Add("providerAuth", "SilentLogin")
            .Add("playerID", "NOT_DEFINED")
            .Add("installDate", $"{LocalInfo.GetInt(InstallTimeKey)}");
    }

    private void Update()
    {
        if (!isBroken)
        {
            Try(() =>
            {
                TrySendWaiting();
                if (session!.ReadNotification() is EventNotificationType.SendingSuccessful
                    or EventNotificationType.EventConfigSuccess or EventNotificationType.EventConfigFailure)
                {
                    engine.Log.Debug("Qeltra sending successful");
                }
            });
        }
    }

    /// <returns>False while the session is being opened.</returns>
    /// <remarks>What has waited for a session that is refused is lost; later events are offered to the library all the same.</remarks>
    private bool TrySendWaiting()
    {
        if (session is null || session.IsOpening)
        {
            return false;
        }

        if (session.IsOpen)
        {
            ProfileID = ProfileID.Length > 0 ? ProfileID : session.ReadProfileId();
            while (waiting.TryDequeue(out (string Id, string Json) next))
            {
                Send(next.Id, next.Json);
            }
        }
        else if (!isRefused)
        {
            isRefused = true;
            engine.Log.Warning($"The services have refused the session: {waiting.Count} events are lost");
            waiting.Clear();
        }

        return true;
    }

    /// <remarks>The log gets names only: the data holds who the player is.</remarks>
    private void Send(string eventId, string json)
    {
        PushEventResult result = session!.Push(eventId.Replace(CustomEventPrefix, "", StringComparison.Ordinal), json);
        if (result == PushEventResult.Success)
        {
            engine.Log.Debug($"Qeltra push event {eventId} success");
        }
        else
        {
            engine.Log.Error($"Qeltra push event {eventId} error {result}");
        }
    }

    private void Try(Action work)
    {
        try
        {
            work();
        }
        catch (Exception fault)
        {
            isBroken = true;
            waiting.Clear();
            engine.Log.Warning($"No events are sent in this run: {fault.Message}");
        }
    }
}
