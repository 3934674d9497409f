using Dorvane.BaseGame.Core.Utils;

namespace Dorvane.ClientSDK;

/// <summary>The server's clock, counted on from the last login.</summary>
public sealed class RemoteActionTime(TimeProvider clock) : IServerTimeProvider
{
    private long serverTime;
    private long relativeTime = clock.GetTimestamp();

    /// <summary>Unix seconds; setting it is a synchronisation.</summary>
    public long ServerTime
    {
        get => serverTime + (long)clock.GetElapsedTime(relativeTime).TotalSeconds;
        set => (serverTime, relativeTime) = (value, clock.GetTimestamp());
    }

    public long GetServerTime() => ServerTime;
}
