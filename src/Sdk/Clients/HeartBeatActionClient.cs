/*
 * Sends a HeartBeat from OnUpdate once the last replay action lies more than 60 seconds back.
 */
using Dorvane.BaseGame.Essential.Accounts;

namespace Dorvane.ClientSDK;

/// <summary>Keeps the session alive while the player does nothing.</summary>
public sealed class HeartBeatActionClient(RemoteService service, TimeProvider clock) : RemoteActionClient(service)
{
    private static readonly TimeSpan Interval = TimeSpan.FromSeconds(60);

    protected override void OnUpdate(long now)
    {
        // Measured with clock timestamps, not with now; a recent replay action postpones the beat.
        if (clock.GetElapsedTime(Service.ActionWorker.LastReplayActionRunTime) > Interval)
        {
            Run(new HeartBeat());
        }
    }
}
