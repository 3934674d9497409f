/*
 * Brings the game to the event services and keeps what one session needs. The constructor prepares
 * and configures the library, then starts to open the session without waiting for it. Its owner
 * polls IsOpening and then IsOpen, and pushes events and reads notifications through the same
 * client. Whoever holds the session disposes of it once, at the end.
 */
using OrbekServices;

namespace ZOLT;

/// <summary>One session at the platform's services, with the objects that live as long as it.</summary>
internal sealed class ServicesSession : IDisposable
{
    private static readonly EventType[] OwnEvents =
        [EventType.GameStart, EventType.GameSuspendedStart, EventType.GameSuspendedStop, EventType.PlayerStart];

    private readonly ServicesLibrary library;
    private readonly Facade facade;
    private readonly AsyncResult_Empty opening;
    private readonly EventClient events;
    private readonly ListenerHandler_EventNotification notifications;

    /// <summary>Introduces the game and begins to open a session.</summary>
    public ServicesSession(ServicesLibrary library, string? applicationId, string? gameVersion, string buildVersion, EventPayload start)
    {
        this.library = library;
        // The order matters: the library is initialized first and configured with the finished
        // settings before the facade is made and asked for a session.
        library.initializeSdk();
        using OrbekServices.ApplicationId application = new(library, applicationId ?? "");
        using OrbekServices.String version = new(library, gameVersion);
        using OrbekServices.String build = new(library, buildVersion);
        using OrbekServices.String data = new(library, start.ToString());
        using Vector_EventTypeInfo types = new(library);
        // Each type needs its own info object, which is released as soon as it has been added.
        foreach (EventType type in OwnEvents)
        {
            using EventTypeInfo info = new(library, type);
            types.Add(info);
        }

        using GameConfigEvent atStart = new(library, version, types, data);
        using GameConfig config = new(library, application, build, atStart);
        library.configureSdk(config);
        using PlayerCredentialsSilent credentials = new(library);
        facade = new Facade(library);
        // Only begins the work; the result is polled through the two properties below.
        opening = facade.createSession(credentials);
        events = facade.getEventClient();
        notifications = events.createNotificationListener();
    }

    public bool IsOpening => opening.isProcessing();

    /// <summary>
    /// False while opening as well as after a refusal, so ask IsOpening first: false from both
    /// means refused.
    /// </summary>
    public bool IsOpen => opening.hasSucceeded();

    public string ReadProfileId()
    {
        using SessionInfo info = facade.getAuthenticationClient().getSessionInfo();
        return info.getProfileId().getTextUtf8() ?? "";
    }

    public PushEventResult Push(string name, string json)
    {
        using OrbekServices.String nameText = new(library, name);
        using OrbekServices.String jsonText = new(library, json);
        using EventInfoCustom info = new(library, nameText, jsonText);
        return events.pushEvent(info);
    }

    /// <summary>Takes one note on what became of the events; they are sent once, whatever it says.</summary>
    public EventNotificationType? ReadNotification()
    {
        // An empty queue gives null. TelemetryClient asks once a frame, so three waiting notes
        // take three frames.
        if (!notifications.isNotificationAvailable())
        {
            return null;
        }

        using EventNotification notification = notifications.popNotification();
        return notification.m_type;
    }

    public void Dispose()
    {
        // Released in the reverse order of their creation, the facade last.
        notifications.Dispose();
        opening.Dispose();
        facade.Dispose();
    }
}
