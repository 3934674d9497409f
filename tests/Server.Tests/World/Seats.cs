/*
 * Checks that PlayerSeats keeps a player's seat after half a day, drops it after a full idle day,
 * and leads whoever still holds the dropped one to its successor.
 */
using Vantor;

namespace ZOLT.Server.Tests.World;

public sealed class Seats
{
    /// <summary>Two seats for one player would undo each other's work.</summary>
    [Fact]
    public async Task WhoComesWithASeatThatWasGivenUpGetsTheNewOne()
    {
        DirectoryInfo folder = Directory.CreateTempSubdirectory("seats");
        await using (ServerDatabase database = new(folder.FullName))
        {
            ManualClock clock = new();
            using PlayerSeats seats = new(database, clock);
            PlayerSeat old = seats["player"];
            clock.Advance(TimeSpan.SecondsPerDay / 2);
            seats.ForgetIdle();
            Assert.Same(old, seats["player"]);

            clock.Advance(TimeSpan.SecondsPerDay);
            seats.ForgetIdle();
            // Task.FromResult hands back the seat that was really held, which tells whether the
            // old one passed the caller on.
            PlayerSeat held = await old.HoldAsync(Task.FromResult);
            Assert.NotSame(old, held);
            Assert.Same(seats["player"], held);
        }

        // The database is disposed by now, so its files are closed.
        folder.Delete(recursive: true);
    }
}
