namespace OrbekServices;

/// <summary>The way to a session and to what it offers.</summary>
public sealed class Facade(ServicesLibrary library) : RootObject(library, library.Call("new_Facade"), true)
{
    /// <summary>Begins to open a session; the result tells when it is there.</summary>
    public AsyncResult_Empty createSession(PlayerCredentialsBase credentials)
    {
        AsyncResult_Empty result = new(
            Library, Library.Call("Facade_createSession__SWIG_5", At<Facade>(), getCPtr<PlayerCredentialsBase>(credentials)));
        ServicesErrors.ThrowPending();
        return result;
    }

    /// <summary>Valid as long as the facade.</summary>
    public AuthenticationClient getAuthenticationClient() =>
        new(Library, Library.Call("Facade_getAuthenticationClient", At<Facade>()));

    /// <summary>Valid as long as the facade.</summary>
    public EventClient getEventClient() => new(Library, Library.Call("Facade_getEventClient", At<Facade>()));
}

public abstract class AsyncResultBase(ServicesLibrary library, nint pointer) : RootObject(library, pointer, true)
{
    public bool isProcessing() => (int)Library.Call("AsyncResultBase_isProcessing", At<AsyncResultBase>()) != 0;

    public bool hasSucceeded() => (int)Library.Call("AsyncResultBase_hasSucceeded", At<AsyncResultBase>()) != 0;
}

public sealed class AsyncResult_Empty(ServicesLibrary library, nint pointer) : AsyncResultBase(library, pointer);

public abstract class PlayerCredentialsBase(ServicesLibrary library, nint pointer) : RefCountedObject(library, pointer, true);

public abstract class PlayerCredentials(ServicesLibrary library, nint pointer) : PlayerCredentialsBase(library, pointer);

/// <summary>Logs the device in without asking the player.</summary>
public sealed class PlayerCredentialsSilent(ServicesLibrary library)
    : PlayerCredentials(library, library.Call("new_PlayerCredentialsSilent"));

public sealed class AuthenticationClient(ServicesLibrary library, nint pointer) : RootObject(library, pointer, false)
{
    public SessionInfo getSessionInfo() =>
        new(Library, Library.Call("AuthenticationClient_getSessionInfo", At<AuthenticationClient>()));
}

public sealed class SessionInfo(ServicesLibrary library, nint pointer) : RefCountedObject(library, pointer, true)
{
    /// <summary>Valid as long as the session information.</summary>
    public ProfileId getProfileId() => new(Library, Library.Call("SessionInfo_getProfileId", At<SessionInfo>()));
}
