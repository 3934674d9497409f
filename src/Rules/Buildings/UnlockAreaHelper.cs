/*
 * Answers the questions that the UnlockArea handlers ask: whether the area is next, what it costs
 * this player, and what it gives. Most answers start from GetConfig, so an unknown area id ends in
 * its ValidationException.
 */
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.World;
using ZOLT.GameAction;

namespace ZOLT;

/// <summary>What the next area of the reef costs and brings.</summary>
public static class UnlockAreaHelper
{
    /// <exception cref="ValidationException">There is no such area.</exception>
    public static AreaConfigItem GetConfig(UnlockArea source, GameConfigCollection gameConfigCollection) =>
        gameConfigCollection.GetAreaConfig().Get(source.areaId)
        ?? throw new ValidationException($"there is no area {source.areaId}");

    /// <summary>
    /// Reaching the level exactly is enough: for an area that asks for level 10, a player at 10
    /// meets it and one at 9 does not.
    /// </summary>
    public static bool MeetLevel(UnlockArea source, GameConfigCollection gameConfigCollection, PlayerData playerData) =>
        playerData.GetPlayerStatus().Level >= GetConfig(source, gameConfigCollection).playerLevel;

    /// <summary>Areas open one after the other.</summary>
    public static bool IsNext(UnlockArea source, PlayerData playerData) =>
        source.areaId == playerData.GetPlayerStatus().UnlockedProgress + 1;

    public static Item GetCommonCost(UnlockArea source, GameConfigCollection gameConfigCollection) =>
        gameConfigCollection.GetItemFactory().SpawnItem(GetConfig(source, gameConfigCollection).cost);

    /// <summary>The price below the level that the area asks for.</summary>
    public static Item GetForceCost(UnlockArea source, GameConfigCollection gameConfigCollection) =>
        gameConfigCollection.GetItemFactory().SpawnItem(GetConfig(source, gameConfigCollection).forceCost);

    /// <summary>
    /// A level that is too low does not bar the area, it only changes the price: cost from the
    /// asked level on, forceCost below it. The answer can change when the player's level does.
    /// </summary>
    public static Item GetRealCost(UnlockArea source, GameConfigCollection gameConfigCollection, PlayerData playerData) =>
        MeetLevel(source, gameConfigCollection, playerData)
            ? GetCommonCost(source, gameConfigCollection)
            : GetForceCost(source, gameConfigCollection);

    /// <summary>
    /// Only asks; the handler's PreHandle does the consuming.
    /// </summary>
    public static bool ResourceEnough(ItemActionContext itemActionContext, Item cost) =>
        ItemQueryService.Enough(itemActionContext, [cost]);

    public static List<Item> GetRewards(UnlockArea source, GameConfigCollection gameConfigCollection) =>
        BuildingActionHelper.Spawn(gameConfigCollection, GetConfig(source, gameConfigCollection).unlock_rewards);
}
