/*
 * Once the engine's loop has ended, drives the HTTP client and the remote service by hand until
 * the action worker is idle.
 */
using Dorvane.ClientSDK.Network;
using Vantor;

namespace ZOLT.Game;

/// <summary>Sends what the player did in the last seconds, before the program ends.</summary>
internal static class Farewell
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(4);

    public static void SendWhatIsLeft(GameEngine engine)
    {
        if (engine.Part<AppFacade>().GetManager<RemoteManager>(ManagerName.Remote)?.RemoteService is not { } service)
        {
            return;
        }

        long start = engine.Platform.Clock.GetTimestamp();
        // Patience bounds the wait, so a server that doesn't answer delays the exit by about four
        // seconds.
        while (!service.ActionWorker.IsIdle && engine.Platform.Clock.GetElapsedTime(start) < Patience)
        {
            engine.Part<EngineNetwork>().HttpClient.Update();
            service.Update();
            Thread.Sleep(10);
        }
    }
}
