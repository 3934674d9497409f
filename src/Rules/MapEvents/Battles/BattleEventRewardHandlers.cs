/*
 * Pays what the points of a battle event have earned, or a replacement when the reward is a
 * species that the player has. Check and PreHandle both read the rewards at the current win point
 * and both ask FindOwnedBreed, so they agree on which of the two is due. PreHandle then pays,
 * notes the point as claimed and saves. The helper's tests rest on what the player holds at that
 * moment, so they have to run before anything is given.
 */
using Dorvane.BaseGame.Core.Actions;

namespace ZOLT.GameAction.MapEvent.BattleEvent;

[ActorActionHandleClass(typeof(ClaimReward))]
public static class ClaimRewardActionHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, ClaimReward action)
    {
        MapEventInstanceBattleEvent battles = Find(context, action);
        if (!battles.CanClaim(context.ActionTime))
        {
            throw new ValidationException("ClaimRewardActionHandler event cannot claim!");
        }

        // Read only after CanClaim has agreed, on which the null-forgiving operator relies.
        List<ItemDesc> rewards = battles.GetRewardsInPoint(battles.WinPoint)!;
        // The selection matters only when no replacement is due. Then each selectable pack must
        // allow the same list; without such a pack All is true, and the selection is not looked
        // at.
        if (ClaimRewardHelper.FindOwnedBreed(context.CreateItemActionContext(null), rewards) is null
            && !rewards.Select(context.GameConfigCollection.GetItemFactory().SpawnItem).OfType<SelectablePackItem>()
                .All(pack => pack.Allows(action.selectRewardList)))
        {
            throw new ValidationException("ClaimRewardActionHandler selection invalid!");
        }
    }

    /// <returns>What the player got.</returns>
    [ReplayActionPreHandle]
    public static object PreHandle(HandlerContext context, ClaimReward action)
    {
        MapEventInstanceBattleEvent battles = Find(context, action);
        ItemActionContext items = context.CreateItemActionContext("MapeventReward");
        List<ItemDesc> rewards = battles.GetRewardsInPoint(battles.WinPoint)!;
        // One branch pays for the whole list: when a replacement is due, neither the rewards nor
        // the selection are used.
        List<Item> given = ClaimRewardHelper.FindOwnedBreed(items, rewards) is { } owned
            ? ClaimRewardHelper.SendBreedReplaceReward(items, owned)
            : RewardsProduceHelper.UnPackRewards(items, rewards, action.selectRewardList);
        // Notes the same point whose rewards were read above, so the progress matches what was
        // paid.
        battles.SetRewardsProgress(battles.WinPoint);
        context.PlayerData.Save();
        return given;
    }

    private static MapEventInstanceBattleEvent Find(HandlerContext context, ClaimReward action) =>
        context.GetMapEvent<MapEventInstanceBattleEvent>(action.eventInstanceId, "ClaimRewardActionHandler Unknown Event!");
}

/// <summary>An adventure gives who has its species already what the species' table row names instead.</summary>
public static class ClaimRewardHelper
{
    /// <summary>
    /// Null fails the type pattern and gives false, so callers need not test for it.
    /// </summary>
    public static bool IsUnlockedBreedReward(ItemActionContext itemActionContext, Item? reward) =>
        reward is BreedItem && ItemQueryService.Holding(itemActionContext, reward.ItemId) > 0;

    /// <summary>The reward is a choice among species, and the player has them all.</summary>
    public static bool IsUnlockedBreedsPack(ItemActionContext itemActionContext, Item? reward) =>
        reward is SelectablePackItem pack && pack.GetSubItems().TrueForAll(item => IsUnlockedBreedReward(itemActionContext, item));

    /// <summary>The reward, or what is paid in its place if it is a species that the player has.</summary>
    public static List<Item> ReplaceOwnedBreed(ItemActionContext itemActionContext, Item reward) =>
        IsUnlockedBreedReward(itemActionContext, reward)
            ? itemActionContext.GameConfigCollection.GetBreedRepository().Get<Breed>(((BreedItem)reward).BreedId).GetUnlockReplaceRewards()
            : [reward];

    /// <summary>
    /// Hands the replacement out at once, whereas ReplaceOwnedBreed only names it.
    /// </summary>
    public static List<Item> SendBreedReplaceReward(ItemActionContext itemActionContext, string breedId) =>
        RewardsProduceHelper.ProduceAndReturnSuccessItems(
            itemActionContext,
            itemActionContext.GameConfigCollection.GetBreedRepository().Get<Breed>(breedId).GetUnlockReplaceRewards());

    /// <summary>The species in whose place something else is paid; null when the rewards are given as they are.</summary>
    public static string? FindOwnedBreed(ItemActionContext itemActionContext, List<ItemDesc> rewards)
    {
        // The first reward alone decides. An empty list gives null here, fails both tests below
        // and ends in null.
        Item? first = rewards.Count == 0 ? null : itemActionContext.GameConfigCollection.GetItemFactory().SpawnItem(rewards[0]);
        if (IsUnlockedBreedReward(itemActionContext, first))
        {
            return ((BreedItem)first!).BreedId;
        }

        // A pack is replaced by what its first species names: if A, B and C are all owned, A's
        // replacement is paid. The cast holds because the pack test has found each sub-item to be
        // a BreedItem.
        return IsUnlockedBreedsPack(itemActionContext, first) ? ((BreedItem)((PackItem)first!).GetSubItems()[0]).BreedId : null;
    }
}
