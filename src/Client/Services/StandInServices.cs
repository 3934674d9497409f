using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;

namespace OrbekServices;

/// <summary>
/// The services library of this machine. It reaches no service: sessions open by themselves, events are kept for the
/// developer tools, and the device's identity lies in a file.
/// </summary>
/// <remarks>It sits behind the same calls as a library from elsewhere, and can delay and fail like one.</remarks>
public sealed class StandInServices : IServicesExports
{
    private const string Upcast = "_SWIGUpcast";
    private const string Delete = "delete_";
    private const int KeptEvents = 200;

    private readonly string identityFile;
    private readonly TimeProvider clock;
    private readonly Lock gate = new();
    private readonly Dictionary<nint, object> objects = [];
    private readonly Dictionary<string, Delegate> functions = [];
    private readonly Queue<(string Name, string Json)> pushedEvents = [];
    private nint lastHandle;
    private ServicesFunction1 reportError = _ => 0;
    private ServicesFunction2 reportNullArgument = (_, _) => 0;
    private ServicesFunction1 createString = _ => 0;

    /// <param name="directory">Where the device's identity is kept.</param>
    /// <param name="clock">Tells when a session is open.</param>
    public StandInServices(string directory, TimeProvider clock)
    {
        identityFile = Path.Combine(directory, "device-id");
        this.clock = clock;
        DefineCallbacks();
        DefineOperations();
    }

    /// <summary>How long a session takes to open.</summary>
    public TimeSpan SessionDelay { get; set; }

    public bool SessionSucceeds { get; set; } = true;

    /// <summary>What becomes of pushed events.</summary>
    public EventNotificationType Delivery { get; set; } = EventNotificationType.SendingSuccessful;

    /// <summary>The latest events, oldest first.</summary>
    public IReadOnlyList<(string Name, string Json)> PushedEvents
    {
        get
        {
            lock (gate)
            {
                return [.. pushedEvents];
            }
        }
    }

    /// <summary>Objects that nobody has released yet.</summary>
    public int LivingObjects
    {
        get
        {
            lock (gate)
            {
                return objects.Count;
            }
        }
    }

    public nint GetExport(string symbol)
    {
        lock (gate)
        {
            if (!functions.TryGetValue(symbol, out Delegate? function))
            {
                string entry = symbol.StartsWith(ServicesLibrary.SymbolPrefix, StringComparison.Ordinal)
                    ? symbol[ServicesLibrary.SymbolPrefix.Length..]
                    : "";
                function = entry.EndsWith(Upcast, StringComparison.Ordinal) ? Guard(handle => handle)
                    : entry.StartsWith(Delete, StringComparison.Ordinal) ? Guard(handle => Release(handle))
                    : throw new EntryPointNotFoundException($"{symbol} in {NativeServicesExports.LibraryName}");
                functions.Add(symbol, function);
            }

            return Marshal.GetFunctionPointerForDelegate(function);
        }
    }

    private void DefineCallbacks()
    {
        functions["SWIGRegisterExceptionCallbacks_orbekservices"] = (ServicesFunction11)((application, _, _, _, _, _, _, _, _, _, _) =>
        {
            reportError = Marshal.GetDelegateForFunctionPointer<ServicesFunction1>(application);
            return 0;
        });
        functions["SWIGRegisterExceptionArgumentCallbacks_orbekservices"] = (ServicesFunction3)((_, argumentNull, _) =>
        {
            reportNullArgument = Marshal.GetDelegateForFunctionPointer<ServicesFunction2>(argumentNull);
            return 0;
        });
        functions["SWIGRegisterStringCallback_orbekservices"] = (ServicesFunction1)(create =>
        {
            createString = Marshal.GetDelegateForFunctionPointer<ServicesFunction1>(create);
            return 0;
        });
        functions["SWIGRegisterWStringCallback_orbekservices"] = (ServicesFunction1)(_ => 0);
    }

    private void DefineOperations()
    {
        Define("initializeSdk__SWIG_2", () => 0);
        Define("configureSdk__SWIG_1", config => System.Guid.TryParse(Get<Config>(config).ApplicationId, out _)
            ? (nint)ConfigureResult.Success
            : (nint)ConfigureResult.ApplicationIdNotValid);
        Define("PlatformHelper_getDeviceId", () => Add(ReadDeviceId()));

        Define("new_String__SWIG_1", text => Add(Marshal.PtrToStringUTF8(text) ?? ""));
        Define("String_getUtf8", text => Text(Get<string>(text)));
        Define("new_ApplicationId__SWIG_2", text => Add(Marshal.PtrToStringUTF8(text) ?? ""));
        Define("Guid_getTextUtf8", id => Text(Get<string>(id)));

        Define("new_EventTypeInfo__SWIG_2", type => Add((EventType)(int)type));
        Define("new_Vector_EventTypeInfo__SWIG_0", () => Add(new List<nint>()));
        Define("std_vector_EventTypeInfo_size", list => Get<List<nint>>(list).Count);
        Define("std_vector_EventTypeInfo_getitem", (list, index) => Get<List<nint>>(list)[(int)index]);
        Define("std_vector_EventTypeInfo_Add", (list, item) =>
        {
            Get<List<nint>>(list).Add(Add(Get<EventType>(item)));
            return 0;
        });
        Define("new_GameConfigEvent__SWIG_3", (version, types, data) =>
            Add((Get<string>(version), Get<List<nint>>(types).Count, Get<string>(data))));
        Define("new_GameConfig__SWIG_2", (application, build, events) =>
            Add(new Config(Get<string>(application), Get<string>(build), Get<object>(events))));

        Define("new_PlayerCredentialsSilent", () => Add(new object()));
        Define("new_Facade", () => Add(new List<Queue<EventNotificationType>>()));
        Define("Facade_getAuthenticationClient", facade => facade);
        Define("Facade_getEventClient", facade => facade);
        Define("Facade_createSession__SWIG_5", (facade, credentials) =>
        {
            Get<object>(credentials);
            return Add(new Opening(clock.GetTimestamp()));
        });
        Define("AsyncResultBase_isProcessing", result => IsOpening(Get<Opening>(result)) ? 1 : 0);
        Define("AsyncResultBase_hasSucceeded", result => SessionSucceeds && !IsOpening(Get<Opening>(result)) ? 1 : 0);
        Define("AuthenticationClient_getSessionInfo", _ => Add(ProfileIdText()));
        Define("SessionInfo_getProfileId", info => info);

        Define("new_EventInfoCustom__SWIG_0", (name, json) => Add((Get<string>(name), Get<string>(json))));
        Define("EventClient_pushEvent", (client, info) => Push(Get<List<Queue<EventNotificationType>>>(client), Get<(string, string)>(info)));
        Define("EventClient_createNotificationListener", client =>
        {
            Queue<EventNotificationType> listener = new();
            Get<List<Queue<EventNotificationType>>>(client).Add(listener);
            return Add(listener);
        });
        Define("ListenerHandler_EventNotification_isNotificationAvailable", listener =>
            Get<Queue<EventNotificationType>>(listener).Count > 0 ? 1 : 0);
        Define("ListenerHandler_EventNotification_popNotification", listener =>
            Add(Get<Queue<EventNotificationType>>(listener).Dequeue()));
        Define("EventNotification_m_type_get", notification => (nint)Get<EventNotificationType>(notification));
    }

    private nint Push(List<Queue<EventNotificationType>> listeners, (string Name, string Json) gameEvent)
    {
        pushedEvents.Enqueue(gameEvent);
        if (pushedEvents.Count > KeptEvents)
        {
            pushedEvents.Dequeue();
        }

        listeners.ForEach(listener => listener.Enqueue(Delivery));
        return (nint)PushEventResult.Success;
    }

    private bool IsOpening(Opening opening) => clock.GetElapsedTime(opening.Since) < SessionDelay;

    /// <summary>Makes the identity at the first start; whoever loses the file, or what it holds, is a new device.</summary>
    private string ReadDeviceId()
    {
        string id = File.Exists(identityFile) ? File.ReadAllText(identityFile).Trim() : "";
        if (id.Length == 0 || id.Any(char.IsControl))
        {
            id = System.Guid.NewGuid().ToString("N");
            Vantor.SafeFile.Write(identityFile, id);
        }

        return id;
    }

    private string ProfileIdText() =>
        new System.Guid(SHA256.HashData(Encoding.UTF8.GetBytes(ReadDeviceId())).AsSpan(0, 16)).ToString();

    private nint Text(string text) => Lend(text, copy => createString(copy));

    private nint Add(object state)
    {
        objects.Add(++lastHandle, state);
        return lastHandle;
    }

    private T Get<T>(nint handle) => handle == 0 ? throw new ArgumentNullException(typeof(T).Name) : (T)objects[handle];

    private nint Release(nint handle)
    {
        if (!objects.Remove(handle, out object? state))
        {
            throw new InvalidOperationException("An object was released twice");
        }

        // A list owns its elements.
        (state as List<nint>)?.ForEach(element => objects.Remove(element));
        return 0;
    }

    private void Define(string entry, Func<nint> function) =>
        functions[ServicesLibrary.SymbolPrefix + entry] = (ServicesFunction0)(() => Run(function));

    private void Define(string entry, Func<nint, nint> function) =>
        functions[ServicesLibrary.SymbolPrefix + entry] = Guard(function);

    private void Define(string entry, Func<nint, nint, nint> function) =>
        functions[ServicesLibrary.SymbolPrefix + entry] = (ServicesFunction2)((a, b) => Run(() => function(a, b)));

    private void Define(string entry, Func<nint, nint, nint, nint> function) =>
        functions[ServicesLibrary.SymbolPrefix + entry] = (ServicesFunction3)((a, b, c) => Run(() => function(a, b, c)));

    private ServicesFunction1 Guard(Func<nint, nint> function) => a => Run(() => function(a));

    /// <summary>No error leaves the library but through the callbacks.</summary>
    private nint Run(Func<nint> function)
    {
        try
        {
            lock (gate)
            {
                return function();
            }
        }
        catch (ArgumentNullException error)
        {
            Lend(error.ParamName, parameter => Lend(error.Message, message => reportNullArgument(message, parameter)));
        }
        catch (Exception error)
        {
            Lend(error.Message, message => reportError(message));
        }

        return 0;
    }

    /// <summary>Calls back with a text that lives as long as the call.</summary>
    private static nint Lend(string? text, Func<nint, nint> callback)
    {
        nint copy = Marshal.StringToCoTaskMemUTF8(text);
        nint result = callback(copy);
        Marshal.FreeCoTaskMem(copy);
        return result;
    }

    private sealed record Config(string ApplicationId, string BuildId, object Events);

    private sealed record Opening(long Since);
}
