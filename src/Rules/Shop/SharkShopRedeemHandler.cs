using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.Shop;

namespace ZOLT.GameAction.Shop;

/// <summary>Buys an offer whose price is in the game's own goods.</summary>
[ActorActionHandleClass(typeof(SharkShopRedeemAction))]
public static class SharkShopRedeemHandler
{
    /// <exception cref="ValidationException">There is no such offer for goods, it is closed to the player, or he lacks its price.</exception>
    [ReplayActionCheck]
    public static void Check(HandlerContext context, SharkShopRedeemAction action) => Require(context, action);

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, SharkShopRedeemAction action)
    {
        SharkShopOffer offer = Require(context, action);
        ItemActionContext items = context.CreateItemActionContext("SharkShopRedeem");
        offer.inGameItemCost!.items.ForEach(item => ItemCommandService.Consume(items, item.itemId!, item.itemAmount));
        offer.reward!.items.ForEach(item => ItemCommandService.Produce(items, item.itemId!, item.itemAmount));
        context.PlayerData.Save();
    }

    /// <remarks>An offer of the platform's store has no price in goods. It would be free here, so it is none of ours.</remarks>
    private static SharkShopOffer Require(HandlerContext context, SharkShopRedeemAction action)
    {
        if (context.GameWorld.Shop?.GetOffer(action.offerId) is not { inGameItemCost: not null } offer)
        {
            throw new ValidationException($"SharkShopRedeem cannot get offer[{action.offerId}].");
        }

        if (!SharkShopRedeemActionHelper.IsOpenTo(context.PlayerData, context.GameWorld.Shop, offer))
        {
            throw new ValidationException($"SharkShopRedeem has a species in offer[{action.offerId}] that the player does not know.");
        }

        return SharkShopRedeemActionHelper.IsCostEnough(context.CreateItemActionContext("SharkShopRedeem"), offer)
            ? offer
            : throw new ValidationException($"SharkShopRedeem cost not enough[{action.offerId}].");
    }
}

public static class SharkShopRedeemActionHelper
{
    /// <summary>The part of the catalogue from which the shark shop sells.</summary>
    public const string SharkCategory = "sharks";

    /// <summary>The shark shop sells the species that a player knows; all other offers are for everybody.</summary>
    public static bool IsOpenTo(PlayerData player, SharkShop shop, SharkShopOffer offer) =>
        shop.GetCategory(SharkCategory)?.slots.Values.Any(slot => slot.offerId == offer.offerId) != true
        || offer.reward!.items.TrueForAll(shark =>
            ItemConfigService.GetBreedID(player.GameConfigCollection, shark.itemId!) is { } breedId && player.GetBreedCollections().IsUnlocked(breedId));

    /// <summary>Whether the player holds the whole price of an offer.</summary>
    public static bool IsCostEnough(ItemActionContext items, SharkShopOffer offer) =>
        (offer.inGameItemCost?.items ?? []).TrueForAll(cost => ItemQueryService.Enough(items, cost.itemId!, cost.itemAmount));
}
