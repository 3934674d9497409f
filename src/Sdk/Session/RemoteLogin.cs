/*
 * Posts a login to the server, turns the answer into an open session and tells the caller how it
 * ended. Start puts the attempt in current and sends it; the HTTP callback goes on to Finish only
 * while current equals that attempt. Finish has Apply load the configs, live events and player
 * into the service's data context and connect the polling clients, then reports through Tell.
 * Abandon ends an open attempt early by clearing current.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.Random;
using Dorvane.BaseGame.Core.Utils;
using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.Essential.Accounts;
using Dorvane.BaseGame.Essential.LiveEvents;
using Dorvane.BaseGame.SerializableData;

namespace Dorvane.ClientSDK;

/// <summary>Sends a login and builds the session from its answer.</summary>
internal sealed class RemoteLogin(RemoteService service, IRemoteActionHttp http)
{
    private const string LoginUrl = "/login2";

    private static readonly LogHelper Log = new("Login");

    private Attempt? current;

    public void Start(
        DevicePlatform platform, string deviceId, LoginRequest request, LoginCallback? callback, NetActionContext? context)
    {
        Attempt attempt = current = new(callback, context);
        SerializableDataLibrary.Instance.SerializeToJsonStringAuto(request, out string body);
        // The headers are computed from the body's text, so the body is serialized first and that
        // same string is posted.
        RemoteServiceNetOptions options = new()
        {
            AcceptGzipEncoding = true,
            CustomHeaders = ActionProtocol.Headers(ActionChannel.OrderPlayer, null, body, service.Host.Md5Salt),
        };
        options.CustomHeaders[ActionHeader.LoginTokenV2] = LoginToken(platform, deviceId, service.Host.DeviceIdKey);
        Log.Debug($"Login Start {platform}");
        http.Post(service.RootUrl + LoginUrl, body, options, (status, error, data) =>
        {
            if (current == attempt)
            {
                Finish(attempt, status, error, data);
            }
        });
    }

    /// <summary>Answers an open login with an error; what the server still sends for it is forgotten.</summary>
    public void Abandon()
    {
        if (current is { } attempt)
        {
            current = null;
            Tell(attempt, null, (int)ClientActionProtocolExceptionCode.RemoteServiceModeError, "The login was given up");
        }
    }

    /// <summary>
    /// Joins three parts with colons before encoding: platform 1 and device id a:b give 1:a:b: and
    /// then the generated part. The server splits at the first and the last colon, so the device id
    /// itself may contain one.
    /// </summary>
    private static string LoginToken(DevicePlatform platform, string deviceId, string key) =>
        Base64Util.Encode($"{(int)platform}:{deviceId}:{DeviceIdObfuscation.Generate(deviceId, key)}");

    private void Finish(Attempt attempt, int status, string? error, string? data)
    {
        // The callback may start another login at once, which runs Abandon. Were this attempt
        // still in current, it would be answered a second time; were it cleared afterwards, the
        // new attempt would be lost.
        current = null;
        try
        {
            ActionResponse response = ActionProtocol.Read(status, error, data).First();
            if (response.ErrorCode != 0)
            {
                throw new BaseActionException(response.ErrorCode, response.ErrorMessage);
            }

            if (response.Result is not LoginResponseDTO answer)
            {
                throw ActionProtocol.Fault(
                    ClientActionProtocolExceptionCode.ProtocolError, "Login Response has some object typer conversation error");
            }

            Apply(answer);
            // Comes after Apply because the notifications make the clients that it connects poll
            // sooner. Under Guard a failure here is only logged, and the login still counts as a
            // success.
            service.Guard(() => service.ProcessNotification(response.NotificationFlags));
            Log.Debug($"Login as {answer.ProfileId}:{answer.ProfileName}");
            Tell(attempt, answer, 0, "");
        }
        catch (BaseActionException fault)
        {
            Log.Error($"Login met error {fault.Code}:{fault.Message}");
            Tell(attempt, null, fault.Code, fault.Message);
        }
        catch (Exception fault)
        {
            service.LogException(fault);
            Tell(attempt, null, (int)ClientActionProtocolExceptionCode.Unknow, "OnDirectLoginHttpResponse met unexpected error");
        }
    }

    /// <exception cref="BaseActionException">The answer makes no session; none is open then.</exception>
    private void Apply(LoginResponseDTO answer)
    {
        try
        {
            InitDataContext(answer);
            using IDisposable? sample = service.Host.Measure("EnableInternalTasks");
            service.ConnectActionClients();
        }
        catch (Exception error)
        {
            // ConnectActionClients stops at the first client that throws, so some may be connected
            // already; DisconnectActionClients goes through them all. The fault then leaves as a
            // BaseActionException, whose code and message Finish hands to the callback.
            service.DisconnectActionClients();
            service.DataContext.Clear();
            service.LogException(error);
            throw ActionProtocol.Fault(
                ClientActionProtocolExceptionCode.ProtocolLoginResponseInvalid, $"Login Response has some error: {error.Message}");
        }
    }

    private void InitDataContext(LoginResponseDTO answer)
    {
        using IDisposable? sample = service.Host.Measure("InitDataContext");
        if (string.IsNullOrEmpty(answer.ProfileId) || answer.ProfileId == Guid.Empty.ToString())
        {
            throw new InvalidDataException("ProfileId is Empty Guid in LoginResponse");
        }

        PlayerProfileDTO profile = answer.PlayerProfileDTO
            ?? throw new InvalidDataException("PlayerData is null in LoginResponse");
        service.ActionTime.ServerTime = answer.ServerTime;
        GLibcRandR random = new(1);
        random.SetSeed(answer.RandomSeed);

        IRemoteServiceGameConfigLoader configs = service.Host.ConfigLoader;
        configs.LoadFromGameServer(
            answer.ConfigResponseDTO?.ConfigDTOList, answer.ConfigResponseDTO?.ConfigVersion, answer.Preference?.Tag);
        using IDisposable? records = service.Host.Measure("loading...InitDataContext");
        GameWorld world = service.NewWorld(configs.GetGameConfigCollection(), LoadLiveEvents(answer.LiveEventsDTO), answer.Preference);
        world.Player.LoadFromPlayerProfileDTO(answer.ProfileId, profile);
        service.DataContext.Begin(answer.SessionId, answer.ProfileId, answer.ProfileName, world, random);
    }

    /// <summary>
    /// Takes the loader's own events when the answer has none or names the version that the loader
    /// already holds. With version 7 in the loader and 8 in the answer, the events sent are stored
    /// in the loader, and the live event client, if registered, is set to 8.
    /// </summary>
    private LiveEventCollection LoadLiveEvents(LiveEventsResponseDTO? answer)
    {
        IRemoteServiceLiveEventConfigLoader loader = service.Host.LiveEventConfigLoader;
        if (answer is null || answer.Version == loader.GetVersion())
        {
            return loader.GetLiveEventCollection();
        }

        LiveEventCollection events = new(answer.Events);
        loader.UpdateLocalLiveEvent(events, answer.Version);
        if (service.GetActionClient<LiveEventActionClient>() is { } client)
        {
            client.CurrentLiveEventRev = answer.Version;
        }

        return events;
    }

    /// <summary>
    /// Runs under Guard, so a callback that throws is logged there and does not fall into Finish's
    /// catch blocks, which would call it again with an error.
    /// </summary>
    private void Tell(Attempt attempt, LoginResponseDTO? answer, int code, string? message) =>
        service.Guard(() => attempt.Callback?.Invoke(answer, attempt.Context, code, message));

    private sealed record Attempt(LoginCallback? Callback, NetActionContext? Context);
}
