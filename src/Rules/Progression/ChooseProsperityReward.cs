/*
 * Lets the player take one reward from a prosperity row that offers a choice. Check and PreHandle
 * both go through Require, which compares the request with the open choice that
 * ProsperityProgressProxy finds; PreHandle then produces the item, notes the row as chosen and
 * saves. A noted row is passed over, so the next one reached becomes the open choice.
 */
using Dorvane.BaseGame.Core.Actions;

namespace ZOLT.GameAction.Prosperity;

/// <summary>Takes one of the rewards between which the player may choose at some steps of prosperity.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class ChooseProsperityReward : ReplayAction
{
    /// <summary>The row of the table of prosperity rewards.</summary>
    [ActionParameter("prosperity_reward_id")]
    public int prosperityRewardId;

    /// <summary>The reward's place in the row.</summary>
    [ActionParameter("index")]
    public int index;
}

[ActorActionHandleClass(typeof(ChooseProsperityReward))]
public static class ChooseProsperityRewardActionHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, ChooseProsperityReward action) => Require(context, action);

    /// <returns>What the player got.</returns>
    [ReplayActionPreHandle]
    public static object PreHandle(HandlerContext context, ChooseProsperityReward action)
    {
        // Require throws before anything is produced, so a refused request changes nothing.
        Item reward = context.GameConfigCollection.GetItemFactory().SpawnItem(Require(context, action));
        ItemCommandService.Produce(context.CreateItemActionContext(nameof(ChooseProsperityReward)), reward.ItemId, reward.Amount);
        if (reward is ProduceBoostItem)
        {
            context.PlayerData.GetMilestoneQuest().UpdateQuestProgress(MilestoneQuestConfig.Type.PICK_PROSPERITY_FOOD_BONUS, null);
        }

        context.PlayerData.GetProsperityProgress().NoteChoice(action.prosperityRewardId);
        context.PlayerData.Save();
        return reward;
    }

    /// <summary>
    /// Only the first open row is accepted: with rows 3 and 5 both open, asking for 5 is refused
    /// until 3 is chosen. A negative index, or one past the end, gives null and so the exception
    /// about the index.
    /// </summary>
    private static ItemDesc Require(HandlerContext context, ChooseProsperityReward action) =>
        context.PlayerData.GetProsperityProgress().GetOpenChoice() is { } row && row.level == action.prosperityRewardId
            ? row.rewards.ElementAtOrDefault(action.index) ?? throw new ValidationException($"prosperity reward {row.level} has no choice {action.index}")
            : throw new ValidationException($"cannot choose from prosperity reward {action.prosperityRewardId}");
}
