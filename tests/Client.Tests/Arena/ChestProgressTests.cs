/*
 * Checks two calculations of the exploration display: how far the chest bar is filled, and how a
 * power is written beside the one asked for.
 */
namespace ZOLT.Client.Tests.Arena;

public sealed class ChestProgressTests
{
    /// <summary>
    /// With chests at 1400 and 2000, 1700 is halfway through the second half: 0.5 + 0.25. Beyond
    /// the last chest the bar stays at 1, also when both chests coincide.
    /// </summary>
    [Theory]
    [InlineData(700, 2000, 0.25f)]
    [InlineData(1400, 2000, 0.5f)]
    [InlineData(1700, 2000, 0.75f)]
    [InlineData(9000, 2000, 1)]
    [InlineData(1401, 1400, 1)]
    public void EachHalfOfTheBarLeadsToAChest(int power, int third, float fill) =>
        Assert.Equal(fill, LMExploreChestProgressBar.FillOf(power, second: 1400, third));

    /// <summary>Whoever reads "4.3M" of 4.3M takes a closed chest for a fault.</summary>
    [Theory]
    [InlineData(4_283_120, 4_310_000, "4 283 120")]
    [InlineData(4_283_120, 4_400_000, "4.3M")]
    [InlineData(4_310_000, 4_310_000, "4.3M")]
    public void APowerThatFallsShortNeverReadsLikeTheOneAskedFor(int power, int wanted, string expected) =>
        Assert.Equal(expected.Replace(' ', '\u2009'), BattlePowerHelper.FormatBeside(power, wanted)(power));
}
