using Dorvane.BaseGame.Core.Actions;

namespace ZOLT.Server;

/// <summary>A player's place on the server. Whoever works on the player holds the seat, so one thing happens at a time.</summary>
/// <param name="database">Where the player is stored.</param>
/// <param name="profileId">The player.</param>
/// <param name="clock">Tells how long nobody has needed the seat.</param>
/// <param name="findSuccessor">Finds the seat that has taken the place of this one after a long absence.</param>
internal sealed class PlayerSeat(ServerDatabase database, string profileId, TimeProvider clock, Func<PlayerSeat> findSuccessor)
{
    private readonly SemaphoreSlim gate = new(1);
    private PlayerState? state;
    private long lastUse = clock.GetTimestamp();
    private bool isGivenUp;
    private long news;

    /// <summary>Takes the seat for one piece of work.</summary>
    public Task<T> RunAsync<T>(Func<PlayerState, (T Result, IEnumerable<Statement> Changes)> work) => HoldAsync(seat => seat.StoreAsync(work));

    /// <summary>Takes the seat for any number of calls of <see cref="StoreAsync"/>.</summary>
    /// <param name="work">Gets the seat that it holds, which is another when this one was given up meanwhile.</param>
    public async Task<T> HoldAsync<T>(Func<PlayerSeat, Task<T>> work)
    {
        await gate.WaitAsync();
        try
        {
            if (!isGivenUp)
            {
                return await work(this);
            }
        }
        finally
        {
            gate.Release();
        }

        return await findSuccessor().HoldAsync(work);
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
    /// <param name="patience">So long a player stays in memory.</param>
    /// <param name="absence">Who is away for longer loses the seat.</param>
    /// <param name="giveUp">Takes the seat away.</param>
    public void ForgetAfter(TimeSpan patience, TimeSpan absence, Action giveUp)
    {
        if (!gate.Wait(0))
        {
            return;
        }

        TimeSpan away = clock.GetElapsedTime(lastUse);
        if (away > patience)
        {
            state = null;
        }

        if (away > absence)
        {
            isGivenUp = true;
            giveUp();
        }

        gate.Release();
    }
}
