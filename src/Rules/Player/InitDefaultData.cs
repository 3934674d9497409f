/*
 * Fills a new player's data from the init config. Go checks the breed collections, produces the
 * starting items, places the buildings through InitDefaultBuildings and sets the player status
 * last; it does not call Save itself.
 */
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.World;

namespace ZOLT;

/// <summary>What a new player starts with.</summary>
public static class InitDefaultData
{
    public static void Go(
        string profileId,
        GameConfigCollection gameConfigCollection,
        PlayerData playerData,
        ItemActionContext itemActionContext,
        long actionTime)
    {
        playerData.GetBreedCollections().CheckUnlock(itemActionContext.Tessel);
        foreach (InitDataConfigItem row in gameConfigCollection.GetInitDataConfig().Elements)
        {
            // A row without an item id, or with an amount below 1, grants nothing.
            if (!string.IsNullOrEmpty(row.item_desc.id) && row.item_desc.amount >= 1)
            {
                ItemCommandService.Produce(itemActionContext, row.item_desc.id, row.item_desc.amount);
            }
        }

        InitDefaultBuildings(profileId, gameConfigCollection, playerData.GetBuildings(), actionTime);
        playerData.GetPlayerStatus().SetOldPlayer(false);
        playerData.GetPlayerStatus().ResetPlayerOTAStage();
    }

    public static void InitDefaultBuildings(
        string profileId, GameConfigCollection gameConfigCollection, BuildingsProxy buildingProxy, long actionTime)
    {
        foreach (InitBuildingConfigItem row in gameConfigCollection.GetInitDataConfig().Buildings)
        {
            buildingProxy.NewBuilding(profileId, row.building_id, row.building_level, new GridPos(row.pos_x, row.pos_y));
        }

        // Runs once after the loop, so that the check sees all starting buildings, whatever the
        // order of their rows.
        buildingProxy.CheckAndUnlockBuildings(actionTime);
    }
}
