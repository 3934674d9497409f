using Dorvane.BaseGame.Shop;

namespace ZOLT.Server;

/// <remarks>Revision 0 tells a client that it has the present catalogue.</remarks>
internal sealed class SharkShopRefreshEffect : ActionEffect<SharkShopRefreshAction>
{
    protected override object Run(ActionTurn turn, SharkShopRefreshAction action) => action.rev == turn.Services.Shop.rev
        ? new SharkShopRefreshResponse()
        : new SharkShopRefreshResponse { rev = turn.Services.Shop.rev, shopData = turn.Services.Shop.data };
}

/// <remarks>Clients work out by the player's level which packs they offer; this server adds none.</remarks>
internal sealed class SharkShopRefreshPromotionPacks2Effect : ActionEffect<SharkShopRefreshPromotionPacks2Action>
{
    protected override object Run(ActionTurn turn, SharkShopRefreshPromotionPacks2Action action) =>
        new SharkShopRefreshPromotionPacksResponse2 { PacksList = [] };
}
