/*
 * Checks that level rewards and chosen rewards are paid once and only when they are due. The claim
 * and choice tests follow the same path: a request that must be refused, one that succeeds, then
 * the same one again, refused. The last test calls the handler's payment step directly.
 */
using Dorvane.BaseGame.Core.World;
using ZOLT.GameAction.Prosperity;

namespace ZOLT.Rules.Tests.Player;

public sealed class ProsperityClaimTests
{
    [Fact]
    public void ALevelThatIsReachedPaysOnce()
    {
        PlayerData player = TestWorld.NewPlayer();
        // The value 50 is the experience that leads from level 1 to 2, so the rewards of level 2
        // are expected.
        ClaimProsperityReward second = new() { prosperityValue = 50 };
        player.Refuses<ValidationException>(second);
        player.GetPlayerStatus().AddPlayerExp(50);
        // Food is counted after the rise, so that a gain can come only from the claim.
        long food = player.GetStorage().GetFoodHoldingCount();

        List<Item> paid = (List<Item>)player.Run(second)!;

        Assert.Equal(TestWorld.Configs.GetPlayerLevelConfig().GetRewards(2).Select(item => item.id), paid.Select(item => item.ItemId));
        Assert.True(player.GetStorage().GetFoodHoldingCount() > food);
        player.Refuses<ValidationException>(second);
    }

    [Fact]
    public void OneRewardIsChosenFromEachRowThatOffersSeveral()
    {
        PlayerData player = TestWorld.NewPlayer(configs: TestWorld.SentConfigs);
        Assert.Null(player.GetProsperityProgress().GetOpenChoice());
        player.GetPlayerStatus().AddPlayerExp(9000);

        ProsperityRewardConfigItem row = player.GetProsperityProgress().GetOpenChoice()!;
        // An index equal to the count is one past the end. The next request has a valid index but
        // names a row that is not the open one.
        player.Refuses<ValidationException>(new ChooseProsperityReward { prosperityRewardId = row.level, index = row.rewards.Count });
        player.Refuses<ValidationException>(new ChooseProsperityReward { prosperityRewardId = row.level + 1 });
        ChooseProsperityReward last = new() { prosperityRewardId = row.level, index = row.rewards.Count - 1 };

        Item chosen = (Item)player.Run(last)!;

        Assert.Equal(row.rewards[^1].id, chosen.ItemId);
        player.Refuses<ValidationException>(last);
    }

    [Fact]
    public void AStepOfTheRewardTableGivesItsRow()
    {
        PlayerData player = TestWorld.NewPlayer();
        long diamonds = player.GetWallet().GetDiamonds();
        List<Item> paid = [];

        // The row is made here instead of taken from the tables. Its 3 diamonds must reach both
        // the wallet and the list passed in.
        ClaimProsperityRewardActionHandler.SendExpReward(
            player.Action(), new ExpProsperity(new() { required_prosperity = 70, rewards = [new(ItemTypeConfig.Diamond, 3)] }), paid);

        Assert.Equal((diamonds + 3, 3L), ((long)player.GetWallet().GetDiamonds(), Assert.Single(paid).Amount));
    }
}
