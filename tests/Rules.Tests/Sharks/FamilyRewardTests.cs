/*
 * Collects a shark family one species at a time and claims its reward, which is refused until the
 * last member is there and again once it is paid.
 */
using Dorvane.BaseGame.Core.Random;
using Dorvane.BaseGame.Core.World;
using ZOLT.GameAction;

namespace ZOLT.Rules.Tests.Sharks;

public sealed class FamilyRewardTests
{
    [Fact]
    public void AFamilyPaysOnceAndOnlyWhenItIsComplete()
    {
        PlayerData player = TestWorld.NewPlayer();
        CollectSharkFamilyReward claim = new() { familyID = 1 };
        foreach (Breed member in TestWorld.Configs.GetBreedRepository().GetBreedsWithConditon<Breed>(breed => breed.FamilyID == claim.familyID))
        {
            // The claim is tried before each member is added, so even a family that lacks just one
            // is refused.
            player.Refuses<FamilyRewardInvalidException>(claim);
            player.AddShark(member.BreedId, 1, new GLibcRandR(1));
        }

        string before = RecordTexts.Of(player);
        List<Item> paid = (List<Item>)player.Run(claim)!;

        Assert.Equal(TestWorld.Configs.GetFamilyChestConfig().Get(claim.familyID)!.rewards.Select(item => item.id), paid.Select(item => item.ItemId));
        // Comparing the stored texts shows that the payment reaches the records and not only the
        // returned list.
        Assert.NotEqual(before, RecordTexts.Of(player));
        player.Refuses<FamilyRewardInvalidException>(claim);
    }
}
