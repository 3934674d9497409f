using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.World;

namespace ZOLT.GameAction;

[ActorActionHandleClass(typeof(ClanShopPurchase))]
public static class ClanShopPurchaseHandler
{
    /// <exception cref="ValidationException">The clan's shop does not sell it, or the player lacks room or social points.</exception>
    [ReplayActionCheck]
    public static void Check(HandlerContext context, ClanShopPurchase action)
    {
        if (!ClanShopPurchaseHelper.CanBuy(context.CreateItemActionContext(nameof(ClanShopPurchase)), action.itemId))
        {
            throw new ValidationException("Clan Shop : Failed to create product");
        }
    }

    /// <returns>What the player got.</returns>
    [ReplayActionPreHandle]
    public static object PreHandle(HandlerContext context, ClanShopPurchase action)
    {
        ItemActionContext items = context.CreateItemActionContext(nameof(ClanShopPurchase));
        Item cost = ClanShopPurchaseHelper.GetCost(items.GameConfigCollection, items.PlayerData, action.itemId);
        List<Item> produced = RewardsProduceHelper.ProduceAndReturnSuccessItems(
            items, [items.GameConfigCollection.GetItemFactory().SpawnItem(action.itemId, 1)]);
        ItemCommandService.Consume(items, cost);
        context.PlayerData.Save();
        return produced;
    }
}

public static class ClanShopPurchaseHelper
{
    /// <summary>Whether the player has room for one more, and can pay for it.</summary>
    /// <inheritdoc cref="GetCost" path="/exception"/>
    public static bool CanBuy(ItemActionContext items, string itemId)
    {
        Item cost = GetCost(items.GameConfigCollection, items.PlayerData, itemId);
        return !ItemQueryService.Overload(items, itemId, 1) && ItemQueryService.Enough(items, cost.ItemId, cost.Amount);
    }

    /// <summary>What one piece costs in whole social points: both are worth diamonds. Nothing is free.</summary>
    /// <exception cref="ValidationException">The clan's shop does not sell it.</exception>
    public static Item GetCost(GameConfigCollection tables, PlayerData player, string itemId)
    {
        if (!tables.GetClanShopConfig().IsItemAvailableInClanShop(itemId))
        {
            throw new ValidationException($"ClanShopPurchase Error : the item '{itemId}' is not available in clan shop.");
        }

        ItemFactory factory = tables.GetItemFactory();
        float worth = ItemExchangeService.ComputeHCPrice(factory.SpawnItem(itemId, 1), tables, player);
        float point = ItemExchangeService.ComputeHCPrice(factory.SpawnItem(ItemTypeConfig.SocialPoint, 1), tables, player);
        float price = worth / point;
        return factory.SpawnItem(ItemTypeConfig.SocialPoint, price >= int.MaxValue ? int.MaxValue : Math.Max(1, (int)price));
    }
}
