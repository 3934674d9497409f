using Dorvane.BaseGame.Core.Actions;

namespace ZOLT.Server;

/// <summary>A player's place on the server. Whoever works on the player holds the seat, so one thing happens at a time.</summary>
internal sealed class PlayerSeat(ServerDatabase database, string profileId, TimeProvider clock)
{
    private readonly SemaphoreSlim gate = new(1);
    private PlayerState? state;
    private long lastUse;
    private long news;

    /// <summary>Takes the seat for one piece of work.</summary>
    public Task<T> RunAsync<T>(Func<PlayerState, (T Result, IEnumerable<Statement> Changes)> work) => HoldAsync(() => StoreAsync(work));

    /// <summary>Takes the seat for any number of calls of <see cref="StoreAsync"/>.</summary>
    public async Task<T> HoldAsync<T>(Func<Task<T>> work)
    {
        await gate.WaitAsync();
        try
        {
            return await work();
        }
        finally
        {
            gate.Release();
        }
    }

    /// <summary>Works on the player, whose seat the caller holds, and stores what has changed before the result leaves the server.</summary>
    /// <remarks>When anything fails, the player is loaded again the next time.</remarks>
    public async Task<T> StoreAsync<T>(Func<PlayerState, (T Result, IEnumerable<Statement> Changes)> work)
    {
        PlayerState player = state ?? PlayerState.Load(database, profileId);
        state = null;
        (T result, IEnumerable<Statement> changes) = work(player);
        await database.CommitAsync([.. player.TakeChanges(), .. changes]);
        state = player;
        lastUse = clock.GetTimestamp();
        return result;
    }

    public void AddNews(PlayerNotificationFlags flags) => Interlocked.Or(ref news, (long)flags);

    public long TakeNews() => Interlocked.Exchange(ref news, 0);

    /// <summary>Drops the player from memory, unless somebody works on the player or has lately.</summary>
    public void ForgetAfter(TimeSpan patience)
    {
        if (!gate.Wait(0))
        {
            return;
        }

        if (clock.GetElapsedTime(lastUse) > patience)
        {
            state = null;
        }

        gate.Release();
    }
}
