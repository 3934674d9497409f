using Dorvane.BaseGame.Core.Utils;

namespace Dorvane.ClientSDK;

/// <summary>The server's clock, counted on from the last login.</summary>
/// <remarks>
/// On some systems the steady clock stands while the computer sleeps, and the wall clock can be set back. So it counts by the
/// first, and adds what the second has ever been ahead.
/// </remarks>
public sealed class RemoteActionTime(TimeProvider clock) : IServerTimeProvider
{
    private long serverTime;
    private long relativeTime = clock.GetTimestamp();
    private DateTimeOffset wallTime = clock.GetUtcNow();
    private TimeSpan slept;

    /// <summary>How long the computer has slept since the last synchronisation; nothing where the steady clock goes on then.</summary>
    private TimeSpan Slept
    {
        get
        {
            TimeSpan ahead = clock.GetUtcNow() - wallTime - clock.GetElapsedTime(relativeTime);
            return ahead > slept ? ahead : slept;
        }
    }

    /// <summary>Unix seconds; setting it is a synchronisation.</summary>
    public long ServerTime
    {
        get => serverTime + (long)(clock.GetElapsedTime(relativeTime) + Slept).TotalSeconds;
        set => (serverTime, relativeTime, wallTime, slept) = (value, clock.GetTimestamp(), clock.GetUtcNow(), TimeSpan.Zero);
    }

    public long GetServerTime() => ServerTime;

    /// <summary>Keeps what the wall clock is ahead, in case it is set back. Call it once a frame.</summary>
    public void Update() => slept = Slept;
}
