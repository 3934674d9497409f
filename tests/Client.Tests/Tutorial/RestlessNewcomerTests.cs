using ZOLT.GameAction;

namespace ZOLT.Client.Tests.Tutorial;

[Long]
public sealed class RestlessNewcomerTests : ServedGame
{
    private const int MostTouches = 4000;

    /// <summary>Lessons wait for their place, whatever the player does between them: nobody is ever stuck.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void WhoTapsAnythingInAnyOrderGetsOn(int seed)
    {
        Random chance = new((100 * Seed) + seed);
        Begin();
        RestlessNewcomer player = new(Run, chance);
        for (int touches = 0; DataManager.PlayerStatus!.Level < 5; touches++)
        {
            Assert.True(touches < MostTouches, $"The player gets nowhere:\n{player.Diary()}");
            player.Touch();
            if (chance.Next(60) == 0)
            {
                player.Restart();
            }
        }
    }

    /// <summary>Nothing brings food on the first level, and a hungry shark can eat all that the player begins with.</summary>
    [Fact]
    public void WhoHasNoFoodLeftOnTheFirstLevelStillOpensTheSecondTerrace()
    {
        Enter("food.clear");
        Actions.RunAction(new UnlockArea { areaId = 2 });
        Assert.Equal(2, DataManager.PlayerStatus!.Level);
    }
}
