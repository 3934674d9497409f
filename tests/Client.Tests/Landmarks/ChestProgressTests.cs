/*
 * Checks the fill of the chest bar, whose halves each have their own scale: 1700 lies halfway from
 * 1400 to 2000 and gives 0.5 + 0.25, while power beyond the third chest stays at 1.
 */
namespace ZOLT.Client.Tests.Landmarks;

public sealed class ChestProgressTests
{
    [Theory]
    [InlineData(700, 2000, 0.25f)]
    [InlineData(1400, 2000, 0.5f)]
    [InlineData(1700, 2000, 0.75f)]
    [InlineData(9000, 2000, 1)]
    [InlineData(1401, 1400, 1)]
    public void EachHalfOfTheBarLeadsToAChest(int power, int third, float fill) =>
        Assert.Equal(fill, LMExploreChestProgressBar.FillOf(power, second: 1400, third));
}
