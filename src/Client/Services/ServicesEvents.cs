namespace OrbekServices;

/// <summary>Takes events and tells later what became of them.</summary>
public sealed class EventClient(ServicesLibrary library, nint pointer) : RootObject(library, pointer, false)
{
    public PushEventResult pushEvent(EventInfoBase gameEvent)
    {
        nint result = Library.Call("EventClient_pushEvent", At<EventClient>(), getCPtr<EventInfoBase>(gameEvent));
        ServicesErrors.ThrowPending();
        return (PushEventResult)(int)result;
    }

    public ListenerHandler_EventNotification createNotificationListener() =>
        new(Library, Library.Call("EventClient_createNotificationListener", At<EventClient>()));
}

public abstract class EventInfoBase(ServicesLibrary library, nint pointer) : RefCountedObject(library, pointer, true);

/// <summary>An event of the game's own, with its data as JSON.</summary>
public sealed class EventInfoCustom : EventInfoBase
{
    public EventInfoCustom(ServicesLibrary library, String name, String customDataJson)
        : base(library, library.Call("new_EventInfoCustom__SWIG_0", getCPtr<String>(name), getCPtr<String>(customDataJson))) =>
        ServicesErrors.ThrowPending();
}

public sealed class ListenerHandler_EventNotification(ServicesLibrary library, nint pointer) : RootObject(library, pointer, true)
{
    public bool isNotificationAvailable() =>
        (int)Library.Call("ListenerHandler_EventNotification_isNotificationAvailable", At<ListenerHandler_EventNotification>()) != 0;

    public EventNotification popNotification() =>
        new(Library, Library.Call("ListenerHandler_EventNotification_popNotification", At<ListenerHandler_EventNotification>()));
}

public sealed class EventNotification(ServicesLibrary library, nint pointer) : RefCountedObject(library, pointer, true)
{
    public EventNotificationType m_type =>
        (EventNotificationType)(int)Library.Call("EventNotification_m_type_get", At<EventNotification>());
}
