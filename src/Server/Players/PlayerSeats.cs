using System.Collections.Concurrent;
using Dorvane.BaseGame.Core.Actions;

namespace ZOLT.Server;

/// <summary>The seats of the players who have been here lately.</summary>
internal sealed class PlayerSeats : IDisposable
{
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(10);

    /// <summary>By then no game waits for news any more.</summary>
    private static readonly TimeSpan Absence = TimeSpan.FromDays(1);

    private readonly ServerDatabase database;
    private readonly TimeProvider clock;
    private readonly ConcurrentDictionary<string, PlayerSeat> seats = new(StringComparer.Ordinal);
    private readonly ITimer timer;

    public PlayerSeats(ServerDatabase database, TimeProvider clock)
    {
        (this.database, this.clock) = (database, clock);
        timer = TimeProvider.System.CreateTimer(_ => ForgetIdle(), null, TimeSpan.FromMinutes(1), TimeSpan.FromMinutes(1));
    }

    /// <summary>The seat of a player, who may be new.</summary>
    public PlayerSeat this[string profileId] => seats.GetOrAdd(profileId, id => new(database, id, clock, () => this[id]));

    /// <summary>The seat of a player who has been here before, or null.</summary>
    public PlayerSeat? Find(string profileId) =>
        seats.TryGetValue(profileId, out PlayerSeat? seat) ? seat
            : database.Query("SELECT 1 FROM record WHERE profile_id = $1 LIMIT 1", row => 1, profileId).Count > 0 ? this[profileId]
            : null;

    /// <summary>Has players hear of news with their next answer; null stands for all of them.</summary>
    public void Tell(IEnumerable<(string? ProfileId, PlayerNotificationFlags News)> news)
    {
        foreach ((string? profileId, PlayerNotificationFlags flags) in news)
        {
            if (profileId is not null)
            {
                seats.GetValueOrDefault(profileId)?.AddNews(flags);
                continue;
            }

            foreach (PlayerSeat seat in seats.Values)
            {
                seat.AddNews(flags);
            }
        }
    }

    /// <summary>Gives back the memory of players who are away. Their sessions go on when they return.</summary>
    public void ForgetIdle()
    {
        foreach ((string profileId, PlayerSeat seat) in seats)
        {
            seat.ForgetAfter(Patience, Absence, () => seats.TryRemove(profileId, out _));
        }
    }

    public void Dispose() => timer.Dispose();
}
