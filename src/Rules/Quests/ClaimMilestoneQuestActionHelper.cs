using Dorvane.BaseGame.Core.World;

namespace ZOLT;

/// <summary>Pays a milestone quest.</summary>
public static class ClaimMilestoneQuestActionHelper
{
    /// <param name="checkCanClaim">False pays the quest whether it is complete or not.</param>
    /// <returns>What the player got.</returns>
    /// <exception cref="ValidationException">The quest is not open or not complete; nothing has changed.</exception>
    public static List<Item> Claim(ItemActionContext itemContext, int questID, bool checkCanClaim = true)
    {
        PlayerData player = itemContext.PlayerData;
        if (player.GetMilestoneQuest().GetByID(questID) is not { } quest || (checkCanClaim && !quest.CanClaim()))
        {
            throw new ValidationException($"cannot claim milestone quest, ID[{questID}].");
        }

        List<Item> given = RewardsProduceHelper.ProduceAndReturnSuccessItems(itemContext, quest.GetRewards());
        player.GetMilestoneQuest().OnClaimed(questID);
        player.GetMilestoneObjective().UpdateObjectiveProgress(questID);
        player.Save();
        return given;
    }
}

/// <summary>Pays an objective whose quests are all claimed.</summary>
public static class ClaimMilestoneObjectiveActionHelper
{
    /// <returns>What the player got.</returns>
    /// <exception cref="ValidationException">The objective is not open or not complete; nothing has changed.</exception>
    public static List<Item> Claim(ItemActionContext itemActionContext, int objectiveID)
    {
        MilestoneObjectiveProxy objectives = itemActionContext.PlayerData.GetMilestoneObjective();
        if (!objectives.IsOngoing(objectiveID) || !objectives.CanClaim(objectiveID))
        {
            throw new ValidationException($"cannot claim milestone objective, ID[{objectiveID}].");
        }

        List<Item> given = RewardsProduceHelper.UnPackRewards(
            itemActionContext, itemActionContext.GameConfigCollection.GetObjectiveQuestConfig().GetRewards(objectiveID));
        objectives.OnClaimed(objectiveID);
        return given;
    }
}
