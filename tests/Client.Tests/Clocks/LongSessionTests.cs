using ZOLT.Client.Tests.Tutorial;
using ZOLT.Client.Tests.Walk;

namespace ZOLT.Client.Tests.Clocks;

/// <summary>Weeks without a new login, for players who have everything that time can change.</summary>
[Long]
public sealed class LongSessionTests
{
    private const long Day = TimeSpan.SecondsPerDay;

    /// <summary>Whatever the player is doing when an hour, a day or a week ends, both sides make the same of it.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task ClientAndServerAgreeOnWhatTimeBrings(bool isExtreme)
    {
        Random chance = new(ServedTest.Seed);
        WalkGame game = new(isExtreme);
        await game.InitializeAsync();
        try
        {
            game.Resume();
            RestlessNewcomer player = new(game.Run, chance);
            for (int turn = 0; turn < 24; turn++)
            {
                // Now and then the day ends between two frames.
                long now = game.Run.Game.Platform.Clock.GetUtcNow().ToUnixTimeSeconds();
                game.Run.Frame(turn % 3 == 0 ? Day - 1 - (now % Day) : chance.Next(1, 30) * 3600);
                for (int touches = chance.Next(1, 8); touches > 0; touches--)
                {
                    player.Touch();
                }

                game.AssertSessionLives();
            }
        }
        finally
        {
            await game.DisposeAsync();
        }
    }
}
