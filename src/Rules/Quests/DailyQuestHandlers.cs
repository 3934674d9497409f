/*
 * Carries out three player actions on daily quests: claiming a finished one, refreshing the slots
 * and swapping a single quest. The Check methods throw a ValidationException and change nothing,
 * while the PreHandle methods change the record through DailyQuestProxy, save the player and then
 * report to Tessel. Claim and replace take their quest from the slot without a null test, so they
 * count on Check having passed first. A refresh has no Check and tests for itself whether it is
 * due.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.World;

namespace ZOLT.GameAction;

[ActorActionHandleClass(typeof(ClaimDailyQuest))]
public static class ClaimDailyQuestActionHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, ClaimDailyQuest action)
    {
        DailyQuestProxy daily = context.PlayerData.GetDailyQuest();
        DailyQuestBase? quest = daily.GetBySlot(action.slot);
        // An empty slot gives null here, which is not true either, so it is refused together with
        // an unfinished quest.
        if (quest?.CanClaim() != true)
        {
            string state = quest is null ? "null" : $"{quest.QuestId}:{quest.Progress}/{quest.Total}";
            throw new ValidationException($"cannot claim chest, slot[{action.slot}], {state}");
        }

        // RefreshQuests fills slots without looking at their tier, so a quest can sit in a slot
        // that is still closed, and in a chest slot it even counts progress there.
        if (!daily.IsSlotUnlocked(action.slot))
        {
            throw new ValidationException($"daily quest slot [{action.slot}] not unlocked.");
        }
    }

    /// <returns>What the player got.</returns>
    [ReplayActionPreHandle]
    public static object PreHandle(HandlerContext context, ClaimDailyQuest action)
    {
        PlayerData player = context.PlayerData;
        ItemActionContext items = context.CreateItemActionContext(nameof(ClaimDailyQuest));
        DailyQuestProxy daily = player.GetDailyQuest();
        DailyQuestBase quest = daily.GetBySlot(action.slot)!;
        List<Item> rewards = quest.GetRewards();
        List<Item> given = RewardsProduceHelper.ProduceAndReturnSuccessItems(items, rewards);
        // Asking for the double when no ad bonus is available is no error: the claim goes through
        // with single rewards.
        bool isDoubled = action.adsDoubleReward && player.GetProduceOrders().DailyBonus.IsDailyQuestAdsAvailable(context.ActionTime);
        if (isDoubled)
        {
            // The same rewards are produced a second time, and the merged list covers both rounds.
            given = context.GameConfigCollection.GetItemFactory().Merge(given.Concat(RewardsProduceHelper.ProduceAndReturnSuccessItems(items, rewards)));
            player.GetProduceOrders().DailyBonus.ClaimDailyQuestFromProduceAds(context.ActionTime);
        }

        // The quest leaves its slot before the completion is counted, so a COMPLETE_DAILY_QUEST
        // quest does not count its own claim. The local variable still serves the lines below.
        daily.OnClaimed(action.slot);
        daily.UpdateQuestProgress(DailyQuestConfig.Type.COMPLETE_DAILY_QUEST, (int)quest.Type);
        // The slot decides here, not the quest type: a claim counts for the chest milestones or
        // for the quest milestones, not for both.
        bool isChest = context.GameConfigCollection.GetDailyQuestConfig().SlotChest.Contains(action.slot);
        player.GetMilestoneQuest().UpdateQuestProgress(
            isChest ? MilestoneQuestConfig.Type.CLAIM_DAILY_CHEST : MilestoneQuestConfig.Type.CLAIM_DAILY_QUEST, null);
        player.Save();
        Track(context, items, quest, given, isDoubled);
        return given;
    }

    private static void Track(
        HandlerContext context, ItemActionContext items, DailyQuestBase quest, List<Item> given, bool isDoubled)
    {
        string name = quest.Type == DailyQuestConfig.Type.COMPLETE_DAILY_QUEST
            ? "quest_daily_complete_reward"
            : "quest_daily_reward";
        foreach (Item item in given)
        {
            context.Tessel.NewSigmaGroupWaveBuilder()
                .AddName(name)
                .AddNumber("quest_id", quest.QuestId)
                .AddChange(item, items)
                .Build();
        }

        // Goes out once for each claim, even when no item was given; is_ad tells whether the
        // reward was really doubled, not whether that was asked for.
        context.Tessel.NewSigmaGroupWaveBuilder()
            .AddName("daily_quest_finish")
            .AddString("quest_index", quest.QuestId.ToString())
            .AddNumber("is_ad", isDoubled ? 1 : 0)
            .Build();
    }
}

[ActorActionHandleClass(typeof(RefreshDailyQuest))]
public static class RefreshDailyQuestActionHandler
{
    [ReplayActionPreHandle(IsAlwaysAllowed = true)]
    public static void PreHandle(HandlerContext context, RefreshDailyQuest action)
    {
        PlayerData player = context.PlayerData;
        // With the next refresh at 1000, time 999 leaves one second and returns without saving or
        // tracking, while 1000 goes on.
        if (!player.GetDailyQuest().CanRefreshQuest(context.ActionTime))
        {
            return;
        }

        List<DailyQuestBase> quests = player.GetDailyQuest().RefreshQuests(player, context.Random, context.ActionTime);
        player.Save();
        quests.ForEach(quest => QuestTrackerHelper.TrackDailyQuestStart(context.Tessel, quest));
    }
}

[ActorActionHandleClass(typeof(ReplaceDailyQuest))]
public static class ReplaceDailyQuestActionHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, ReplaceDailyQuest action)
    {
        DailyQuestProxy daily = context.PlayerData.GetDailyQuest();
        // A used-up replacement passes, because PreHandle answers it with null; what throws is a
        // slot without a quest or without a candidate.
        if (daily.CanReplaceQuest() && !daily.HasReplacement(action.oldSlot))
        {
            throw new ValidationException($"daily quest in slot {action.oldSlot} can not be replaced");
        }
    }

    /// <returns>The new quest; null when the day's replacement is used up.</returns>
    [ReplayActionPreHandle]
    public static object? PreHandle(HandlerContext context, ReplaceDailyQuest action)
    {
        PlayerData player = context.PlayerData;
        DailyQuestProxy daily = player.GetDailyQuest();
        if (!daily.CanReplaceQuest())
        {
            return null;
        }

        // Must be read before the swap, which takes the old quest out of the slot, since the
        // tracking below still needs its id.
        int oldQuestId = daily.GetBySlot(action.oldSlot)!.QuestId;
        // The type to avoid comes from the action, not from the quest held; it only steers the
        // draw, and only when another type is to be had.
        DailyQuestBase quest =
            daily.ReplaceOneQuest(player, action.oldSlot, action.oldType, context.ActionTime, context.Random);
        player.Save();
        context.Tessel.NewSigmaGroupWaveBuilder()
            .AddName("daily_quest_finish")
            .AddString("quest_index", oldQuestId.ToString())
            .AddNumber("is_refresh", 1)
            .Build();
        QuestTrackerHelper.TrackDailyQuestStart(context.Tessel, quest);
        return quest;
    }
}
