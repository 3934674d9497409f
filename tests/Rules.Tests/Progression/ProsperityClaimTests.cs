using Dorvane.BaseGame.Core.World;
using ZOLT.GameAction.Prosperity;

namespace ZOLT.Rules.Tests.Player;

public sealed class ProsperityClaimTests
{
    [Fact]
    public void ALevelThatIsReachedPaysOnce()
    {
        PlayerData player = TestWorld.NewPlayer();
        ClaimProsperityReward second = new() { prosperityValue = 50 };
        player.Refuses<ValidationException>(second);
        player.GetPlayerStatus().AddPlayerExp(50);
        long food = player.GetStorage().GetFoodHoldingCount();

        List<Item> paid = (List<Item>)player.Run(second)!;

        Assert.Equal(TestWorld.Configs.GetPlayerLevelConfig().GetRewards(2).Select(item => item.id), paid.Select(item => item.ItemId));
        Assert.True(player.GetStorage().GetFoodHoldingCount() > food);
        player.Refuses<ValidationException>(second);
    }

    [Fact]
    public void AStepOfTheRewardTableGivesItsRow()
    {
        PlayerData player = TestWorld.NewPlayer();
        long diamonds = player.GetWallet().GetDiamonds();
        List<Item> paid = [];

        ClaimProsperityRewardActionHandler.SendExpReward(
            player.Action(), new ExpProsperity(new() { required_prosperity = 70, rewards = [new(ItemTypeConfig.Diamond, 3)] }), paid);

        Assert.Equal((diamonds + 3, 3L), ((long)player.GetWallet().GetDiamonds(), Assert.Single(paid).Amount));
    }
}
