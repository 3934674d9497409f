using System.Collections.Concurrent;

namespace ZOLT.Server;

/// <summary>The seats of the players who have been here since the server started.</summary>
internal sealed class PlayerSeats(ServerDatabase database)
{
    private readonly ConcurrentDictionary<string, PlayerSeat> seats = new(StringComparer.Ordinal);

    public PlayerSeat this[string profileId] => seats.GetOrAdd(profileId, id => new(database, id));
}
