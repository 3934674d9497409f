/*
 * Holds a seeded generator to exact numbers, so that a change in its arithmetic shows at once.
 * Plain draws, limits and ranges are compared with written results, and GetState shows whether a
 * call moved the generator. A state handed to Rescue must carry the sequence on in another
 * instance.
 */
using Dorvane.BaseGame.Core.Random;

namespace Dorvane.BaseGame.Tests.Random;

/// <summary>Client and server draw apart from each other: one wrong number and every later draw differs.</summary>
public sealed class GLibcRandRTests
{
    /// <summary>
    /// The third seed has bit 32 set and still gives the first draw of seed 1, so the high half
    /// does not reach that draw.
    /// </summary>
    [Theory]
    [InlineData(1L, new[] { 476707713, 1186278907, 505671508 }, 3210001534L)]
    [InlineData(12345L, new[] { 1036784229, 1520991917, 1373464794 }, null)]
    [InlineData((1L << 32) + 1, new[] { 476707713 }, null)]
    public void DrawsTheKnownSequence(long seed, int[] expected, long? state)
    {
        GLibcRandR random = new(seed);
        Assert.Equal(expected, expected.Select(_ => random.Next()));
        Assert.Equal(state ?? random.GetState(), random.GetState());
    }

    [Fact]
    public void ZeroIsASeedLikeOthersUnlessItIsTheFirst()
    {
        GLibcRandR random = new(1);
        random.SetSeed(0);
        Assert.Equal(1012484, random.Next());
    }

    [Fact]
    public void LimitsTakeTheRemainderOfOneDraw()
    {
        Assert.Equal(13, new GLibcRandR(1).Next(100));
        Assert.Equal(4, new GLibcRandR(1).Next(1, 7));
        Assert.Equal(476707713, new GLibcRandR(1).Next(0));
        // In C# a remainder takes the sign of the dividend, so a negative limit still gives a
        // result of zero or more here.
        Assert.Equal(476707713 % 5, new GLibcRandR(1).Next(-5));
        Assert.Equal(0, new GLibcRandR(1).Next(-1));
        // The span of 4294967295 wraps to -1 in an int, and a remainder by -1 is 0, so min itself
        // comes back.
        Assert.Equal(int.MinValue, new GLibcRandR(1).Next(int.MinValue, int.MaxValue));
    }

    [Theory]
    [InlineData(5, 5)]
    [InlineData(6, 5)]
    public void ARefusedRangeDrawsNothing(int min, int max)
    {
        GLibcRandR random = new(1);
        ArgumentException error = Assert.Throws<ArgumentException>(() => random.Next(min, max));
        Assert.Equal($"parameter max: {max} must bigger than min: {min}", error.Message);
        Assert.Equal(1, random.GetState());
    }

    [Fact]
    public void ARescuedGeneratorGoesOnWhereTheFirstStood()
    {
        GLibcRandR first = new(77);
        first.Next();
        GLibcRandR second = new(1);
        second.Rescue(first.GetState());
        Assert.Equal(first.Next(), second.Next());
        // Reset returns to the seed of the constructor, not to the rescued state.
        second.Reset();
        Assert.Equal(476707713, second.Next());
    }
}
