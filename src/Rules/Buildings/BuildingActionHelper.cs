using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.World;

namespace ZOLT;

/// <summary>What all actions on buildings share: the one place where a finished construction takes effect.</summary>
public static class BuildingActionHelper
{
    /// <exception cref="ValidationException">The player has no such building.</exception>
    public static BuildingData GetBuilding(PlayerData playerData, string? buildingId) =>
        playerData.GetBuildings().Get(buildingId) ?? throw new ValidationException($"there is no building {buildingId}");

    /// <summary>Ends a construction or an upgrade: pays its bonus and starts the production.</summary>
    public static void Claim(PlayerData playerData, ItemActionContext itemActionContext, BuildingData building, long actionTime)
    {
        bool isLevelUp = building.WillLevelUp();
        building.Claim();
        building.Bonus.ForEach(bonus => ItemCommandService.Produce(itemActionContext, bonus));
        if (IsProducer(building))
        {
            OnAutoRenewalProducerClaimed(playerData, building, actionTime);
        }

        if (isLevelUp)
        {
            playerData.OnPlayerDataUpdatedWithString(PlayerDataUpdateEventConst.BUILDING_UPGRADE_FINISHED, building.Id);
        }

        playerData.OnPlayerDataUpdatedWithString(PlayerDataUpdateEventConst.BUILDING_CLAIMED, building.Id);
        playerData.Save();
    }

    /// <summary>Ends the production of a building that is about to go.</summary>
    public static void OnAutoRenewalProducerSold(PlayerData playerData, BuildingData building)
    {
        if (IsProducer(building) && playerData.GetProduceOrders().Get(building.Id!) is { } order)
        {
            CreateProduceOrderHelper.Remove(playerData, order.id);
        }
    }

    /// <summary>Takes a price item by item and notes what the player holds of each afterwards.</summary>
    public static List<(Item Cost, long Holding)> Pay(ItemActionContext itemActionContext, List<Item> costs) => costs.ConvertAll(cost =>
    {
        ItemCommandService.Consume(itemActionContext, cost);
        return (cost, ItemQueryService.Holding(itemActionContext, cost.ItemId));
    });

    public static List<Item> Spawn(GameConfigCollection gameConfigCollection, IEnumerable<ItemDesc> descriptions) =>
        [.. descriptions.Select(gameConfigCollection.GetItemFactory().SpawnItem)];

    private static bool IsProducer(BuildingData building) =>
        (BuildingType)building.Type is BuildingType.FACTORY or BuildingType.GOLD_MINE;

    private static void OnAutoRenewalProducerClaimed(PlayerData playerData, BuildingData building, long actionTime)
    {
        OnAutoRenewalProducerSold(playerData, building);
        bool isFullAtOnce = building.Level == 1 && !BuildingShopRules.IsDeluxeFishery(building.ConfigId);
        CreateProduceOrderHelper.Create(playerData, building.Id!, building.LevelConfig.id, serialId: 0);
        CreateProduceOrderHelper.Order(playerData, isFullAtOnce ? 1 : actionTime, building.Id!, serialId: 0, orderAmount: 1);
    }
}
