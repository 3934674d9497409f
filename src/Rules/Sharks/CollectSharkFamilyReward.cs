/*
 * Pays out the reward chest of a shark family that the player has collected completely. Check
 * refuses an incomplete family and one whose reward state is already FINISHED. PreHandle produces
 * the rewards and sets that state, which is what blocks a second claim, then clears the hint,
 * advances the milestone quest and saves before it tracks the items given.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.World;

namespace ZOLT.GameAction;

/// <summary>Takes the reward for a complete family of sharks.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class CollectSharkFamilyReward : ReplayAction
{
    [ActionParameter("family_id")]
    public int familyID;
}

public static class CollectSharkFamilyRewardHelper
{
    /// <summary>
    /// A family without a chest row yields an empty list, not an error; claiming it still marks the
    /// family as finished.
    /// </summary>
    public static List<Item> GetRewards(GameConfigCollection configs, int familyId) =>
        configs.GetFamilyChestConfig().Get(familyId)?.rewards.ConvertAll(configs.GetItemFactory().SpawnItem) ?? [];
}

[ActorActionHandleClass(typeof(CollectSharkFamilyReward))]
public static class CollectSharkFamilyRewardActionHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, CollectSharkFamilyReward action)
    {
        PlayerData player = context.PlayerData;
        // A family with no entry in the player's data is refused in the same way as an incomplete
        // one.
        if (player.GetFishFamilyDatas().Get(action.familyID) is not { } family
            || !SharkFamilyHelper.IsCompleteCollected(family, player, context.GameConfigCollection))
        {
            throw new FamilyRewardInvalidException("Not collected all family member");
        }

        if (family.rewardState == FishFamilyData.eState.FINISHED)
        {
            throw new FamilyRewardInvalidException("");
        }
    }

    /// <returns>The family's rewards; packs as packs.</returns>
    [ReplayActionPreHandle]
    public static object PreHandle(HandlerContext context, CollectSharkFamilyReward action)
    {
        PlayerData player = context.PlayerData;
        ItemActionContext items = context.CreateItemActionContext("CollectSharkFamily");
        List<Item> rewards = CollectSharkFamilyRewardHelper.GetRewards(context.GameConfigCollection, action.familyID);
        // Two lists are kept apart: the items reported as produced, which are tracked below, and
        // the configured rewards, which are returned to the caller.
        List<Item> given = RewardsProduceHelper.ProduceAndReturnSuccessItems(items, rewards);
        // Check has already found this entry, hence no null test.
        player.GetFishFamilyDatas().Get(action.familyID)!.rewardState = FishFamilyData.eState.FINISHED;
        player.GetNewHint().Set(NewHintType.SHARK_FAMILY_COLLECTION_REWARD, false);
        player.GetMilestoneQuest().UpdateQuestProgress(MilestoneQuestConfig.Type.COMPLETE_PEDIA_FAMILY, action.familyID);
        player.Save();
        foreach (Item item in given)
        {
            context.Tessel.NewSigmaGroupWaveBuilder()
                .AddName("achievement_shark_family")
                .AddNumber("shark_family_id", action.familyID)
                .AddChange(item, items)
                .Build();
        }

        return rewards;
    }
}
