namespace Dorvane.ClientSDK;

/// <summary>When a client asks the server next.</summary>
internal sealed class PullSchedule(int intervalSeconds)
{
    private long? next;

    /// <summary>Asks at the next turn.</summary>
    public void Soon() => next = 0;

    public void Stop() => next = null;

    /// <summary>Whether it is time; if so, the next time is one interval from now.</summary>
    public bool TakeTurn(long now)
    {
        if (next is null || now < next)
        {
            return false;
        }

        next = now + intervalSeconds;
        return true;
    }
}
