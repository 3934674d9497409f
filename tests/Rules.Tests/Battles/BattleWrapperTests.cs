/*
 * Checks by examples that attack and life gain four percent of their base per level after the
 * first, in whole numbers (life 101 is 113 at level 4), while speed stays.
 */
namespace ZOLT.Tests.Battles;

public sealed class BattleWrapperTests
{
    [Theory]
    [InlineData(BattleWrapper.eStatus.Attack, 101, 1, 101)]
    [InlineData(BattleWrapper.eStatus.Attack, 100, 11, 140)]
    [InlineData(BattleWrapper.eStatus.Life, 101, 4, 113)]
    [InlineData(BattleWrapper.eStatus.Speed, 100, 11, 100)]
    public void AttackAndLifeGrowWithTheLevel(BattleWrapper.eStatus status, int value, int level, int expected) =>
        Assert.Equal(expected, BattleWrapper.GetLevelBonus(status, value, level));
}
