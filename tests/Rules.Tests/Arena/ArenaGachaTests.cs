/*
 * Checks how long a row of arena prize cards lives and what may change in it meanwhile. Both tests
 * fill the row through Refresh, which wraps the current player in a new context and passes a
 * session name, a time and one opposing shark to RefreshRewards. Refresh reads the player field at
 * the time of the call, so a test that wants patched tables has to replace the player first.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.Random;
using Dorvane.BaseGame.Core.World;

namespace ZOLT.Rules.Tests.Arena;

public sealed class ArenaGachaTests
{
    private PlayerData player = TestWorld.Player();

    [Fact]
    public void RowLastsADayAndItsSharkABattle()
    {
        ArenaGachaProxy gacha = player.GetArenaGacha();
        Refresh("first", TestWorld.Noon, "100001");
        List<ArenaGachaReward> row = gacha.GetRewards()!;
        ArenaGachaRewardFish shark = row.OfType<ArenaGachaRewardFish>().Single();
        Assert.Equal("100001", shark.breedId);
        Assert.True(gacha.CanClaim());

        row[0].isClaimed = true;
        gacha.AddSingleGameClaimCount();
        for (int videos = player.GameConfigCollection.GetGlobalSettingConfig().WinGachaAds; videos > 0; videos--)
        {
            gacha.AddWatchAdsCount();
        }

        Assert.Equal((false, false), (gacha.CanClaim(), gacha.CanWatchAds()));

        // Which place the shark takes is left to the draw. If it is the card claimed above, it
        // keeps 100001; otherwise the next battle turns it into 200001.
        string claimed = shark.isClaimed ? "100001" : "200001";
        Refresh("second", TestWorld.Noon + 60, "200001");
        Assert.Same(row, gacha.GetRewards());
        Assert.Equal((claimed, true, true), (shark.breedId, row[0].isClaimed, gacha.CanClaim()));

        // 86400 seconds after the first refresh the row has run out, so a new list with unclaimed
        // cards takes its place.
        Refresh("third", TestWorld.Noon + 86400, "200001");
        Assert.NotSame(row, gacha.GetRewards());
        Assert.DoesNotContain(gacha.GetRewards()!, card => card.isClaimed);
        Assert.True(gacha.CanWatchAds());
    }

    /// <summary>Late in the game food is counted in billions.</summary>
    [Fact]
    public void ACardHoldsTheWholePrize()
    {
        // Nine billion is more than an int can hold (2,147,483,647), so an amount narrowed on its
        // way to the card would not match.
        const long food = 9_000_000_000;
        string table = $"Pack.weight_pack_list[*].items[id=501061].amount = {food}";
        player = TestWorld.NewPlayer(configs: TestWorld.Patched(TablePatch.Read(new StringReader(table), "test")));
        Refresh("late", TestWorld.Noon, "100001");
        Assert.Contains(player.GetArenaGacha().GetRewards()!, static card => card is ArenaGachaRewardGeneric { itemId: "501061", amount: food });
    }

    private void Refresh(string session, long time, string opponent)
    {
        // The seed is fixed, so the same cards are drawn in each run. The context and the refresh
        // share this one generator.
        GLibcRandR random = new(11);
        HandlerContext context = new(TestWorld.ProfileId, new GameWorld(player.GameConfigCollection, player), time, random);
        Breed breed = player.GameConfigCollection.GetBreedRepository().Get<Breed>(opponent);
        player.GetArenaGacha().RefreshRewards(context, session, [new FishData("x", "", breed, 5, null, false, 0)], random);
    }
}
