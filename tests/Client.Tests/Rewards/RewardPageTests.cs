/*
 * Shows two coin rewards at once and checks that the page makes a card for each in the given
 * order.
 */
using Vantor;

namespace ZOLT.Client.Tests.Rewards;

public sealed class RewardPageTests : ServedGame
{
    [Fact]
    public void EachRewardHasACardOfItsOwnInTheOrderInWhichItWasGiven()
    {
        Enter();
        ClosePopUps();
        // One item type in two amounts: merged cards or swapped ones would both fail the
        // comparison below.
        Item[] rewards = [.. new[] { 5, 3 }.Select(static amount => DataManager.ItemGenerator.SpawnItem(ItemTypeConfig.Coin, amount))];
        Pages.PopUpPage(PageEnum.BASIC_GET_REWARD, arg: new GetRewardsParam { rewardItems = [.. rewards] });
        GetRewardPanel page = Await<GetRewardPanel>();
        Run.RunUntil(() => page.Rewards.Stage.Active);

        Assert.Equal(["5", "3"], page.SceneObject.GetScriptsInTree<GiftCard>().Select(static card => card.Text.Text));
    }
}
