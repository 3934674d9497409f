/*
 * Pays a step of prosperity and moves the player's claim mark to it. Check accepts a value that
 * equals a step above the mark and not above the lifetime experience. PreHandle finds the step by
 * that value, pays it according to its type, then updates the mark and saves. The two Send methods
 * append what was given to the list that PreHandle returns.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.World;

namespace ZOLT.GameAction.Prosperity;

/// <summary>Pays a step of prosperity that the player has reached.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class ClaimProsperityReward : ReplayAction
{
    /// <summary>The step's value.</summary>
    [ActionParameter("prosperity")]
    public int prosperityValue;
}

[ActorActionHandleClass(typeof(ClaimProsperityReward))]
public static class ClaimProsperityRewardActionHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, ClaimProsperityReward action)
    {
        // If levels 1 and 2 need 100 and 200, the steps of levels 2 and 3 lie at 100 and 300. With
        // the mark at 100 and 350 gathered, only 300 passes.
        if (!context.PlayerData.GetProsperityProgress().GetClaimableProsperities()
            .Exists(step => step.GetValue() == action.prosperityValue))
        {
            throw new ValidationException($"cannot claim prosperity {action.prosperityValue}");
        }
    }

    /// <returns>What the player got.</returns>
    [ReplayActionPreHandle]
    public static object PreHandle(HandlerContext context, ClaimProsperityReward action)
    {
        PlayerData player = context.PlayerData;
        ProsperityProgressProxy progress = player.GetProsperityProgress();
        List<Item> rewards = [];
        switch (progress.GetProsperity(action.prosperityValue))
        {
            case ExpProsperity step:
                SendExpReward(context, step, rewards);
                break;
            case LevelProsperity step:
                SendLevelReward(context, step, rewards);
                break;
        }

        // The mark is a single number: steps at or below it are no longer claimable, so the same
        // claim sent again fails in Check.
        progress.UpdateProgress(action.prosperityValue);
        player.Save();
        return rewards;
    }

    /// <summary>
    /// ExpAction pays levels through the same helper; here the level comes from the step, not from
    /// the player's present level.
    /// </summary>
    public static void SendLevelReward(HandlerContext context, LevelProsperity levelProsperity, List<Item> rewards) =>
        rewards.AddRange(PlayerLevelUpHelper.ApplyLevelUpChanges(
            context.GameConfigCollection, context.PlayerData, context.CreateItemActionContext("ClaimPlayerLevelUpReward"), levelProsperity.GetLevel()));

    public static void SendExpReward(HandlerContext context, ExpProsperity expProsperity, List<Item> rewards)
    {
        ItemActionContext items = context.CreateItemActionContext("ClaimExpReward");
        foreach (Item reward in expProsperity.GetRewards().Select(context.GameConfigCollection.GetItemFactory().SpawnItem))
        {
            ItemCommandService.Produce(items, reward.ItemId, reward.Amount);
            if (reward is ProduceBoostItem)
            {
                context.PlayerData.GetMilestoneQuest().UpdateQuestProgress(MilestoneQuestConfig.Type.PICK_PROSPERITY_FOOD_BONUS, null);
            }

            rewards.Add(reward);
            // One record is built per reward; a reward that is no boost is reported with
            // building_id 0.
            context.Tessel.NewSigmaGroupWaveBuilder()
                .AddName("prosperity_claim")
                .AddNumber("prosperity_number", expProsperity.GetValue())
                .AddNumber("building_id", (reward as ProduceBoostItem)?.BuildingID ?? "0")
                .AddNumber("item_id", reward.ItemId)
                .AddNumber("item_amount", reward.Amount)
                .Build();
        }
    }
}
