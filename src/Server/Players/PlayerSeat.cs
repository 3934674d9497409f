namespace ZOLT.Server;

/// <summary>A player's place on the server. Whoever works on the player holds the seat, so one thing happens at a time.</summary>
internal sealed class PlayerSeat(ServerDatabase database, string profileId)
{
    private readonly SemaphoreSlim gate = new(1);
    private PlayerState? state;

    /// <summary>Works on the player and stores what has changed before the result leaves the server.</summary>
    /// <remarks>When anything fails, the player is loaded again the next time.</remarks>
    public async Task<T> RunAsync<T>(Func<PlayerState, (T Result, IEnumerable<Statement> Changes)> work)
    {
        await gate.WaitAsync();
        PlayerState? player = state;
        state = null;
        try
        {
            player ??= PlayerState.Load(database, profileId);
            (T result, IEnumerable<Statement> changes) = work(player);
            await database.CommitAsync([.. player.TakeChanges(), .. changes]);
            state = player;
            return result;
        }
        finally
        {
            gate.Release();
        }
    }
}
