/*
 * Pins down the texts made from durations and sizes and the results of small number helpers, many
 * of them at their edges.
 */
namespace ZOLT.Client.Tests.Application;

public sealed class TextFormTests
{
    [Theory]
    [InlineData(59, "59s", "59 s")]
    [InlineData(120, "2m", "2 m 0 s")]
    [InlineData(3600, "1h", "1 h 0 m 0 s")]
    [InlineData(3660, "1h 1m", "1 h 1 m 0 s")]
    [InlineData(90061, "1d 1h", "1 d 1 h 1 m 1 s")]
    [InlineData(-5, "-5s", "0 s")]
    public void Durations(int seconds, string brief, string full)
    {
        // 90061 seconds are 1 d, 1 h, 1 m and 1 s. The brief form stops after two units and leaves
        // out zeros; the full one names each unit below the largest, zeros included.
        Assert.Equal(brief, TimeManager.GetTimeStr(seconds, ""));
        Assert.Equal(full, BasicFunc.GetTimeString(seconds));
    }

    [Theory]
    [InlineData(999, "999B")]
    [InlineData(1000, "1K")]
    [InlineData(1536000, "1.5M")]
    public void Sizes(double bytes, string expected) => Assert.Equal(expected, BasicFunc.GetFileSizeString(bytes, "{0}{1}"));

    [Fact]
    public void NumbersThatOthersRelyOn()
    {
        Assert.Equal([1007, 2111], new[] { "", "a" }.Select(BasicFunc.Hash));
        Assert.Equal([-1, 0, 2, 31], new uint[] { 0, 1, 6, 1u << 31 }.Select(BasicFunc.GetHighestBitPosition));
        // Gives the index of the first element not below the value: 1 for 3, the earlier of the
        // two, and the length, 4, when all are smaller.
        Assert.Equal([0, 1, 4], new[] { 0, 3, 8 }.Select(v => BasicFunc.BinarySearchBiggerOrEqual([1, 3, 3, 7], v)));
        // The remainder keeps the sign of the dividend, and a divisor of 0 gives 0, where the %
        // operator would give NaN.
        Assert.Equal([-1f, 1, 0], new (float, float)[] { (-7, 3), (7, 3), (7, 0) }.Select(static p => BasicFunc.FloatMod(p.Item1, p.Item2)));
        // Bounds given as 5 and 2 work like 2 and 5.
        Assert.Equal([2, 3, 5], new[] { 1, 3, 9 }.Select(static v => BasicFunc.Clamp(v, 5, 2)));
        // The first list keeps its order and its repeats; the 4, found only in the second, adds
        // nothing.
        Assert.Equal([3, 1, 3], BasicFunc.DifferencesOfLists([3, 2, 1, 3], [2, 4]));
    }
}
