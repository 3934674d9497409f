/*
 * Opens the rewards page with coins and a shark, and checks that the page presenting the shark
 * waits until the rewards page has closed.
 */
namespace ZOLT.Client.Tests.Rewards;

public sealed class ChestTests : ServedGame
{
    [Fact]
    public void ASharkFromAChestPresentsItselfWhenTheRewardsAreTaken()
    {
        Begin(OnlyPages);
        Cheat("tutorial.close");
        List<Item> rewards = [DataManager.ItemGenerator.SpawnItem(ItemTypeConfig.Coin, 5), DataManager.ItemGenerator.SpawnItem("301102", 1)];
        Pages.PopUpPage(PageEnum.BASIC_GET_REWARD, arg: new GetRewardsParam { rewardItems = rewards });
        GetRewardPanel chest = Await<GetRewardPanel>();
        Run.RunUntil(() => chest.Rewards.Collect.IsActive);
        // The rewards are fully on show here, so an early presentation would already be visible.
        Assert.Null(Run.Find<GlobalGainSharkUI>());

        chest.CloseSelf();

        Await<GlobalGainSharkUI>();
        Assert.Equal([TutorialPageEnum.GLOBAL_GAIN_SHARK_UI], Pages.GetTutorialPopUpPages());
        Assert.Null(Run.Find<GetRewardPanel>());
    }
}
