using Dorvane.BaseGame.Shop;
using Dorvane.BaseGame.Shop.Shared;
using ZOLT.GameAction.Shop;

namespace ZOLT.Server;

/// <remarks>Revision 0 tells a client that it has the present catalogue.</remarks>
internal sealed class SharkShopRefreshEffect : ActionEffect<SharkShopRefreshAction>
{
    protected override object Run(ActionTurn turn, SharkShopRefreshAction action) => action.rev == turn.Services.Shop.Catalogue.rev
        ? new SharkShopRefreshResponse()
        : new SharkShopRefreshResponse { rev = turn.Services.Shop.Catalogue.rev, shopData = turn.Services.Shop.Catalogue.data };
}

/// <summary>Chooses the pack for a lost duel; clients work out the others by the player's level.</summary>
/// <remarks>A pack that was taken stays the choice for its week, so that no other presents itself.</remarks>
internal sealed class SharkShopRefreshPromotionPacks2Effect : ActionEffect<SharkShopRefreshPromotionPacks2Action>
{
    protected override object Run(ActionTurn turn, SharkShopRefreshPromotionPacks2Action action)
    {
        List<LoserPack> all = turn.Services.Shop.LoserPacks;
        string? taken = StorePurchases.FindLoserPackOfTheWeek(turn);
        ShopProxy shop = turn.World.Player.GetShop();
        LoserPack? chosen = all.Find(pack => pack.OfferId == taken)
            ?? all.Find(pack => !turn.World.Player.GetBreedCollections().IsUnlocked(pack.BreedId) && !shop.IsPackagePurchased(pack.OfferId));
        return new SharkShopRefreshPromotionPacksResponse2
        {
            PacksList =
            [
                new()
                {
                    Type = nameof(PackCategoryNameEnum.Loser),
                    Packs = chosen is null ? [] : [new() { offerId = chosen.OfferId, promotionId = chosen.OfferId, interval = chosen.Seconds }],
                },
                new()
                {
                    Type = DeliverStorePurchase.SoldOut,
                    Packs = StorePurchases.FindSoldOut(turn).ConvertAll(static offer => new BasePackSelection { offerId = offer, promotionId = offer }),
                },
            ],
        };
    }
}
