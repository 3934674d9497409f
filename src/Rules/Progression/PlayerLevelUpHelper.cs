/*
 * Applies what one player level brings, for both ExpAction and the claim of a level step.
 * ApplyLevelUpChanges announces the start, gives the items, marks the shop and announces the
 * finish, so listeners to the finish find rewards and marks in place. The level is passed in and
 * not read from the player, who may already stand higher when several levels are gained at once.
 */
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.World;

namespace ZOLT;

/// <summary>What reaching a player level brings.</summary>
public static class PlayerLevelUpHelper
{
    /// <returns>The items granted, with packs replaced by what was in them.</returns>
    public static List<Item> ApplyLevelUpChanges(
        GameConfigCollection gameConfigCollection, PlayerData playerData, ItemActionContext itemActionContext, int playerLevel)
    {
        playerData.OnPlayerDataUpdatedWithInt(PlayerDataUpdateEventConst.PLAYER_LEVEL_UP_START, playerLevel);
        List<Item> rewards = ApplyRewards(gameConfigCollection, playerData, itemActionContext, playerLevel);
        ApplyUnlocks(gameConfigCollection, playerData, playerLevel);
        playerData.OnPlayerDataUpdatedWithInt(PlayerDataUpdateEventConst.PLAYER_LEVEL_UP_FINISH, playerLevel);
        return rewards;
    }

    /// <summary>Level rewards arrive even when the storage is full.</summary>
    public static List<Item> ApplyRewards(
        GameConfigCollection gameConfigCollection, PlayerData playerData, ItemActionContext itemActionContext, int playerLevel)
    {
        List<Item> due = new PlayerLevelUpRewardItem(gameConfigCollection, playerLevel).Items;
        // The items are produced inside the callback because the storage lifts its limit only for
        // what is given there. The list holds what was really produced, which may differ from what
        // was due.
        List<Item> rewards = playerData.GetStorage().GiveBeyondCapacity(
            () => RewardsProduceHelper.ProduceAndReturnSuccessItems(itemActionContext, due));
        // Comes after the rewards, so the check sees what they brought.
        playerData.GetBreedCollections().CheckUnlock(itemActionContext.Tessel);
        return rewards;
    }

    /// <summary>Marks the shop when it has new buildings.</summary>
    public static void ApplyUnlocks(GameConfigCollection gameConfigCollection, PlayerData playerData, int playerLevel)
    {
        // Without this feature only the shop marks are left out; the rewards have already been
        // given.
        if (!FeatureUnlockSpecification.SatisfyBy(
            gameConfigCollection, playerData, FeatureUnlockConfigItem.eFeature.RedPoint))
        {
            return;
        }

        PlayerLevelUpRewardBuilding buildings = new(gameConfigCollection, playerLevel);
        NewHintDataProxy hints = playerData.GetNewHint();
        // A factory allowance going from 0 to 1 counts as new and from 1 to 2 as plus; either sets
        // the same mark.
        if (buildings.NewFoodFactory || buildings.PlusFoodFactory)
        {
            hints.Set(NewHintType.SHOP_FOODFACTORY, true);
        }

        // Marks are only ever set here, so a level without new buildings leaves an earlier mark
        // standing.
        if (buildings.NewElemets.Count + buildings.PlusElemets.Count > 0)
        {
            hints.Set(NewHintType.SHOP_BUILDING, true);
        }
    }
}
