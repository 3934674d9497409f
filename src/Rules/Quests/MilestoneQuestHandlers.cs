/*
 * Carries out the player's quest actions: claiming quests and objectives, marking a quest
 * claimable, clearing the marks of new entries and reporting that a clan was joined. A Check
 * method refuses an action by throwing, and PreHandle then changes the player's data through the
 * proxies or the claim helpers. Handlers that change records through a proxy call Save themselves,
 * after the last change, since the proxy methods do not save.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.World;

namespace ZOLT.GameAction;

[ActorActionHandleClass(typeof(ClaimMilestoneQuest))]
public static class ClaimMilestoneQuestHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, ClaimMilestoneQuest action) =>
        ClaimMilestoneQuestActionHelper.Check(context.PlayerData, action.questID);

    /// <returns>What the player got.</returns>
    [ReplayActionPreHandle]
    public static object PreHandle(HandlerContext context, ClaimMilestoneQuest action)
    {
        List<Item> given = ClaimMilestoneQuestActionHelper.Claim(
            context.CreateItemActionContext(nameof(ClaimMilestoneQuest)), action.questID);
        // The report comes after the claim, so a claim that throws is not reported as finished.
        context.Tessel.NewSigmaGroupWaveBuilder()
            .AddName("milestone_quest_finish")
            .AddNumber("quest_id", action.questID)
            .Build();
        return given;
    }
}

[ActorActionHandleClass(typeof(ClaimMilestoneObjective))]
public static class ClaimMilestoneObjectiveHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, ClaimMilestoneObjective action) =>
        ClaimMilestoneObjectiveActionHelper.Check(context.PlayerData, action.objectiveID);

    /// <returns>What the player got.</returns>
    [ReplayActionPreHandle]
    public static object PreHandle(HandlerContext context, ClaimMilestoneObjective action)
    {
        List<Item> given = ClaimMilestoneObjectiveActionHelper.Claim(
            context.CreateItemActionContext(nameof(ClaimMilestoneObjective)), action.objectiveID);
        context.PlayerData.Save();
        return given;
    }
}

[ActorActionHandleClass(typeof(MarkMilestoneQuestCanClaim))]
public static class MarkMilestoneQuestCanClaimHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, MarkMilestoneQuestCanClaim action)
    {
        // An automatic mark is not refused with an error. PreHandle tests for itself whether the
        // quest is complete.
        if (action.autoMark)
        {
            return;
        }

        // GetByID searches the living quests, so a quest that was claimed, never opened or passed
        // over on loading cannot be bought.
        if (context.PlayerData.GetMilestoneQuest().GetByID(action.questID) is null)
        {
            throw new ValidationException($"cannot complete milestone quest, ID[{action.questID}].");
        }

        // Some fights have no price: they have to be won.
        ItemDesc price = PriceOf(context, action) ?? throw new ValidationException($"milestone quest {action.questID} is not for sale");
        // PreHandle asks PriceOf again, so the amount tested here is the amount that it consumes.
        if (!ItemQueryService.Enough(context.CreateItemActionContext(null), price.id, price.amount))
        {
            throw new InsufficientResourcesException();
        }
    }

    /// <remarks>Only what is complete, or paid for, can be marked.</remarks>
    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, MarkMilestoneQuestCanClaim action)
    {
        PlayerData player = context.PlayerData;
        MilestoneQuestProxy milestones = player.GetMilestoneQuest();
        if (!action.autoMark)
        {
            // This relies on Check having refused a quest without a price; PriceOf can return
            // null.
            ItemDesc price = PriceOf(context, action)!;
            ItemCommandService.Consume(context.CreateItemActionContext("SkipMilestoneQuest"), price.id, price.amount);
            player.OnPlayerDataUpdatedWithInt(PlayerDataUpdateEventConst.UPDATE_MILESTONE_QUEST, action.questID);
        }
        else if (milestones.GetByID(action.questID)?.CanClaim() != true)
        {
            // A quest that is not open gives null, and null is not true, so a missing quest and an
            // incomplete one both end here with nothing changed or saved.
            return;
        }

        // The flag makes CanClaim true whatever the progress: a quest bought at 2 of 10 can be
        // claimed although its Progress still says 2.
        milestones.MarkAsCanClaim(action.questID);
        player.Save();
    }

    /// <summary>
    /// Takes the first skip cost alone; further ones are not charged. The result is null both for a
    /// quest without a cost list and for one whose list is empty.
    /// </summary>
    private static ItemDesc? PriceOf(HandlerContext context, MarkMilestoneQuestCanClaim action) =>
        context.GameConfigCollection.GetObjectiveQuestConfig().GetSkipCosts(action.questID)?.FirstOrDefault();
}

[ActorActionHandleClass(typeof(MarkAllQuestAsRead))]
public static class MarkAllQuestAsReadHandler
{
    [ReplayActionPreHandle(IsAlwaysAllowed = true)]
    public static void PreHandle(HandlerContext context, MarkAllQuestAsRead action)
    {
        context.PlayerData.GetDailyQuest().MarkAllAsReady();
        context.PlayerData.GetMilestoneObjective().MarkAllAsRead();
        context.PlayerData.GetMilestoneQuest().MarkAllAsReady();
        // One save follows all three calls, so a further list to be marked belongs before it.
        context.PlayerData.Save();
    }
}

[ActorActionHandleClass(typeof(MarkObjectiveAsRead))]
public static class MarkObjectiveAsReadHandler
{
    [ReplayActionPreHandle(IsAlwaysAllowed = true)]
    public static void PreHandle(HandlerContext context, MarkObjectiveAsRead action)
    {
        context.PlayerData.GetMilestoneObjective().MarkAsRead(action.objectiveID);
        context.PlayerData.Save();
    }
}

[ActorActionHandleClass(typeof(HideVipSignOnQuest))]
public static class HideVipSignOnQuestHandler
{
    /// <summary>The player's records hold no such mark.</summary>
    [ReplayActionPreHandle(IsAlwaysAllowed = true)]
    public static void PreHandle(HandlerContext context, HideVipSignOnQuest action)
    {
    }
}

[ActorActionHandleClass(typeof(CompleteJoinClanQuest))]
public static class CompleteJoinClanQuestHandler
{
    /// <returns>Whether a quest has advanced.</returns>
    [ReplayActionPreHandle(IsAlwaysAllowed = true)]
    public static object PreHandle(HandlerContext context, CompleteJoinClanQuest action)
    {
        MilestoneQuestProxy milestones = context.PlayerData.GetMilestoneQuest();
        // With no open quest of this type there is nothing to change, and the save is skipped.
        if (milestones.GetByType(MilestoneQuestConfig.Type.JOIN_CLAN).Count == 0)
        {
            return false;
        }

        // The JOIN_CLAN rule counts without looking at the event, so null will do, and its total
        // is 1, so one call completes the quest. A quest that is already complete stays as it is,
        // and the answer is still true.
        milestones.UpdateQuestProgress(MilestoneQuestConfig.Type.JOIN_CLAN, null);
        context.PlayerData.Save();
        return true;
    }
}
