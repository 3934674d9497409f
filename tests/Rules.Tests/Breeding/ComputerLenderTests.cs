using Dorvane.BaseGame.Core.Random;
using Dorvane.BaseGame.Core.World;

namespace ZOLT.Rules.Tests.Breeding;

/// <summary>Where no member of the clan answers a request for a parent, the game may.</summary>
public sealed class ComputerLenderTests
{
    private const string Room = "nest";

    [Theory]
    [InlineData(300, 0, null)] // too early to look like a person
    [InlineData(301, 0, 301)]
    [InlineData(null, 5, 5)] // a coupon fixes the time, and nothing is drawn
    public void TheGameLendsAfterTheDrawnTime(int? drawn, int forced, int? expected)
    {
        PlayerData player = TestWorld.NewPlayer();
        player.GetBreedingStatuses().StartNewClanSession(TestWorld.ProfileId, Room, TestWorld.Noon, null, new Fixed(drawn), forced);

        long due = TestWorld.Noon + (expected ?? 100_000);
        Assert.False(BreedingActionHelper.ShouldAIHelp(player, Room, due));
        Assert.Equal(expected is not null, BreedingActionHelper.ShouldAIHelp(player, Room, due + 1));
    }

    private sealed class Fixed(int? number) : IRandom
    {
        public int Next() => number ?? throw new InvalidOperationException("Nothing may be drawn.");

        public int Next(int max) => Next();

        public int Next(int min, int max) => Next();

        public void SetSeed(long seed) => throw new NotSupportedException();

        public void Rescue(long state) => throw new NotSupportedException();

        public long GetState() => 0;
    }
}
