/*
 * Exercises the wrapper classes of the services library against StandInServices, which counts
 * living objects and records pushed events. The main test walks from initialising and configuring
 * through a session to a pushed event, and then expects every object to be released. The others
 * cover errors passed up from the library, a library that can't be loaded, and the identity of the
 * device. A manual clock decides when the session is ready, so no test has to wait.
 */
using Dorvane.BaseGame.Core.HMACUtils;
using OrbekServices;
using Vantor;

namespace ZOLT.Client.Tests.Services;

public sealed class ServicesLibraryTests : IDisposable
{
    private readonly string directory = Directory.CreateTempSubdirectory().FullName;
    private readonly ManualClock clock = new();
    private readonly StandInServices services;
    private readonly ServicesLibrary library;

    public ServicesLibraryTests()
    {
        // The delay keeps a new session in processing until the clock has been advanced by five
        // seconds.
        services = new(directory, clock) { SessionDelay = TimeSpan.FromSeconds(5) };
        library = new(services);
    }

    public void Dispose() => Directory.Delete(directory, recursive: true);

    /// <summary>The way that the game takes through the library, from its start to the fate of an event.</summary>
    [Fact]
    public void OneRunLeavesNoObjectBehind()
    {
        library.initializeSdk();
        using (OrbekServices.ApplicationId application = new(library, System.Guid.NewGuid().ToString()))
        using (Vector_EventTypeInfo types = new(library))
        using (EventTypeInfo start = new(library, EventType.GameStart))
        using (OrbekServices.String version = new(library, "1.0 ü"))
        using (OrbekServices.String json = new(library, "{}"))
        {
            types.Add(start);
            // Adding the same object twice must give two entries, and releasing it afterwards must
            // still work out.
            types.Add(start);
            Assert.Equal(2, types.ToList().Count);
            using GameConfigEvent atStart = new(library, version, types, json);
            using GameConfig config = new(library, application, version, atStart);
            Assert.Equal(ConfigureResult.Success, library.configureSdk(config));

            using PlayerCredentialsSilent credentials = new(library);
            using Facade facade = new(library);
            using AsyncResult_Empty session = facade.createSession(credentials);
            Assert.True(session.isProcessing());
            clock.Advance(5);
            // The clock has moved by exactly the delay, which is enough for the session to be
            // finished.
            Assert.Equal((false, true), (session.isProcessing(), session.hasSucceeded()));
            using (SessionInfo info = facade.getAuthenticationClient().getSessionInfo())
            {
                Assert.True(System.Guid.TryParse(info.getProfileId().getTextUtf8(), out _));
            }

            using ListenerHandler_EventNotification listener = facade.getEventClient().createNotificationListener();
            using EventInfoCustom gameEvent = new(library, version, json);
            // The notification may exist only after the push; popNotification below relies on
            // that.
            Assert.False(listener.isNotificationAvailable());
            Assert.Equal(PushEventResult.Success, facade.getEventClient().pushEvent(gameEvent));
            using EventNotification notification = listener.popNotification();
            Assert.Equal(EventNotificationType.SendingSuccessful, notification.m_type);
            Assert.Equal([("1.0 ü", "{}")], services.PushedEvents);
            // The using declaration disposes this event again at the end of the block, so the test
            // also covers a second Dispose.
            gameEvent.Dispose();
        }

        // Read after the block, when the using declarations and statements have released what they
        // hold.
        Assert.Equal(0, services.LivingObjects);
    }

    [Fact]
    public void AnErrorInsideTheLibraryReachesWhoeverCalled()
    {
        using Vector_EventTypeInfo types = new(library);
        // Reading past the end of the empty vector fails inside the library and has to surface as
        // an exception in the caller.
        Assert.Throws<ApplicationException>(() => types[3]);
        OrbekServices.String released = new(library, "gone");
        released.Dispose();
        // A released wrapper has to be refused as an argument before an event can be made of it.
        Assert.Throws<ArgumentNullException>(() => new EventInfoCustom(library, released, released));
        Assert.Empty(types);
    }

    [Fact]
    public void AMissingLibraryIsNamedAtEveryCall()
    {
        ServicesLibrary missing = new(new NativeServicesExports());
        // The second round makes sure that a failed first load doesn't change what later calls
        // report.
        for (int i = 0; i < 2; i++)
        {
            Assert.Contains(NativeServicesExports.LibraryName, Assert.Throws<DllNotFoundException>(missing.initializeSdk).Message);
        }
    }

    [Fact]
    public void TheDeviceKeepsItsIdentity()
    {
        DeviceIdHelper device = new(library, "device-key12");
        string id = device.GetDeviceId();
        // A new library on the same directory with a different key still finds the same id: the id
        // belongs to the directory, and the key matters only for the signature checked below.
        Assert.Equal(id, new DeviceIdHelper(new(new StandInServices(directory, clock)), "another").GetDeviceId());
        Assert.Equal(Sha256Signature.GenerateSignature(id, "device-key12"), device.GetObfuscationDeviceId());
    }
}
