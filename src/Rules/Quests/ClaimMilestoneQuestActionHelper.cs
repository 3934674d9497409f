using Dorvane.BaseGame.Core.World;

namespace ZOLT;

/// <summary>Pays a milestone quest.</summary>
public static class ClaimMilestoneQuestActionHelper
{
    /// <exception cref="ValidationException">The quest is not open or not complete.</exception>
    public static void Check(PlayerData playerData, int questID, bool checkCanClaim = true)
    {
        if (playerData.GetMilestoneQuest().GetByID(questID) is not { } quest || (checkCanClaim && !quest.CanClaim()))
        {
            throw new ValidationException($"cannot claim milestone quest, ID[{questID}].");
        }
    }

    /// <param name="checkCanClaim">False pays the quest whether it is complete or not.</param>
    /// <returns>What the player got.</returns>
    /// <exception cref="ValidationException">The quest is not open or not complete; nothing has changed.</exception>
    public static List<Item> Claim(ItemActionContext itemContext, int questID, bool checkCanClaim = true)
    {
        PlayerData player = itemContext.PlayerData;
        Check(player, questID, checkCanClaim);
        List<Item> given = RewardsProduceHelper.ProduceAndReturnSuccessItems(
            itemContext, player.GetMilestoneQuest().GetByID(questID)!.GetRewards());
        player.GetMilestoneQuest().OnClaimed(questID);
        player.GetMilestoneObjective().UpdateObjectiveProgress(questID);
        player.Save();
        return given;
    }
}

/// <summary>Pays an objective whose quests are all claimed.</summary>
public static class ClaimMilestoneObjectiveActionHelper
{
    /// <exception cref="ValidationException">The objective is not open or not complete.</exception>
    public static void Check(PlayerData playerData, int objectiveID)
    {
        MilestoneObjectiveProxy objectives = playerData.GetMilestoneObjective();
        if (!objectives.IsOngoing(objectiveID) || !objectives.CanClaim(objectiveID))
        {
            throw new ValidationException($"cannot claim milestone objective, ID[{objectiveID}].");
        }
    }

    /// <returns>What the player got.</returns>
    /// <exception cref="ValidationException">The objective is not open or not complete; nothing has changed.</exception>
    public static List<Item> Claim(ItemActionContext itemActionContext, int objectiveID)
    {
        Check(itemActionContext.PlayerData, objectiveID);
        List<Item> given = RewardsProduceHelper.UnPackRewards(
            itemActionContext, itemActionContext.GameConfigCollection.GetObjectiveQuestConfig().GetRewards(objectiveID));
        itemActionContext.PlayerData.GetMilestoneObjective().OnClaimed(objectiveID);
        return given;
    }
}
