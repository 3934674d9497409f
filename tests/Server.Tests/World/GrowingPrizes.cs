/*
 * Checks that giants and their prizes grow with the player's level, but only from the next login
 * on. Giant reads the prize and the life of the first boss from the tables the client holds for
 * its player, and the test compares these figures before and after a gain of experience.
 */
using Dorvane.BaseGame.Core.World;
using Dorvane.ClientSDK.Tests;

namespace ZOLT.Server.Tests.World;

public sealed class GrowingPrizes
{
    [Fact]
    public async Task WhoComesBackAtAHigherLevelMeetsStrongerGiantsAndGetsMore()
    {
        await using RunningServer running = await RunningServer.StartAsync();
        SdkClient client = running.NewClient();
        Assert.Equal(0, client.Login());
        (long prize, int life) = Giant();
        running.Cheat(client, "exp.add 200000");
        // The experience is already added, yet the tables must stay the same for the rest of the
        // session.
        Assert.Equal((prize, life), Giant());

        Assert.Equal(0, client.Login());
        (long laterPrize, int laterLife) = Giant();
        // With a first prize of 50, for example, the later one would have to be above 5000.
        Assert.True(laterPrize > 100 * prize && laterLife > life);

        // A restarted server goes on with a session, and must do so with the tables of its player.
        running.Cheat(client, "coins.add 1");
        Assert.Null(await running.Server.CompareAsync(Player(), client.Service.DataContext.SharedRandom!));

        PlayerData Player() => client.Service.DataContext.PlayerData!;

        (long Prize, int Life) Giant()
        {
            BossTournamentConfig giants = Player().GameConfigCollection.GetBossTournamentConfig();
            BossConfigElement first = giants.GetBoss(0);
            return (
                giants.GetProgressionReward(0).rewards.Find(static item => item.id == ItemTypeConfig.CurrencyFood)!.amount,
                Player().GameConfigCollection.GetBreedRepository().Get<IBreedFightable>(first.breed).ComputeLife(first.level));
        }
    }
}
