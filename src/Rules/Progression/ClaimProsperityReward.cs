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
        Check(context, action);
        PlayerData player = context.PlayerData;
        ProsperityProgressProxy progress = player.GetProsperityProgress();
        List<Item> rewards = [];
        if (progress.GetProsperity(action.prosperityValue) is LevelProsperity step)
        {
            rewards = PlayerLevelUpHelper.ApplyLevelUpChanges(
                context.GameConfigCollection, player, context.CreateItemActionContext("ClaimPlayerLevelUpReward"), step.GetLevel());
        }

        progress.UpdateProgress(action.prosperityValue);
        player.Save();
        return rewards;
    }
}
