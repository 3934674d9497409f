using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.World;
using ZOLT.GameAction;

namespace ZOLT;

/// <summary>What all actions on buildings share: the one place where a finished construction takes effect.</summary>
public static class BuildingActionHelper
{
    /// <exception cref="ValidationException">The player has no such building.</exception>
    public static BuildingData GetBuilding(PlayerData playerData, string? buildingId) =>
        playerData.GetBuildings().Get(buildingId) ?? throw new ValidationException($"there is no building {buildingId}");

    /// <summary>Ends a construction or an upgrade: pays its bonus and starts the production.</summary>
    public static void Claim(HandlerContext context, ItemActionContext itemActionContext, BuildingData building)
    {
        PlayerData playerData = context.PlayerData;
        bool isLevelUp = building.WillLevelUp();
        OnAutoRenewalProducerSold(context, building); // before the level rises: the player's boosts find the goods by it
        building.Claim();
        building.Bonus.ForEach(bonus => ItemCommandService.Produce(itemActionContext, bonus));
        if (IsProducer(building))
        {
            OnAutoRenewalProducerClaimed(playerData, building, context.ActionTime);
        }

        if (isLevelUp)
        {
            playerData.OnPlayerDataUpdatedWithString(PlayerDataUpdateEventConst.BUILDING_UPGRADE_FINISHED, building.Id);
        }

        playerData.OnPlayerDataUpdatedWithString(PlayerDataUpdateEventConst.BUILDING_CLAIMED, building.Id);
        playerData.Save();
    }

    /// <summary>Ends the production of a building that is about to go or to change. The player gets what it has made.</summary>
    public static void OnAutoRenewalProducerSold(HandlerContext context, BuildingData building)
    {
        ProduceOrderDatasProxy orders = context.PlayerData.GetProduceOrders();
        if (IsProducer(building) && orders.Get(building.Id!) is { } order)
        {
            Item product = orders.GetProduced(order, context.ActionTime);
            CreateProduceOrderHelper.Remove(context.PlayerData, order.id);
            if (product.Amount > 0)
            {
                context.GiveHarvest(product, nameof(CollectProduceOrder));
            }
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
        bool isFullAtOnce = building.Level == 1
            && !BuildingShopRules.IsDeluxeFishery(building.ConfigId)
            && playerData.GetBuildings().TakeFirstLoad(building.ConfigId);
        CreateProduceOrderHelper.Create(playerData, building.Id!, building.LevelConfig.id, serialId: 0);
        CreateProduceOrderHelper.Order(playerData, isFullAtOnce ? 1 : actionTime, building.Id!, serialId: 0, orderAmount: 1);
    }
}
