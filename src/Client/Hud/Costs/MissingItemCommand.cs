/*
 * Answers a shortage in one of three ways, tested in this order: a missing diamond opens the shop,
 * a Shortfall that is for sale opens a pop-up with the same parameter, and the rest ends in a
 * hint.
 */
namespace ZOLT;

/// <summary>Leads the player to where missing things can be got: diamonds in the shop, all else for diamonds.</summary>
[MessageCommand(NotiConst.ON_MISSING_ITEM)]
public sealed class MissingItemCommand : ControllerCommand
{
    public override void Execute(IMessage message)
    {
        if (message.Body is not MissingUIViewParam missing)
        {
            return;
        }

        if (missing.MissItems.Exists(static item => item.ItemId == ItemTypeConfig.Diamond))
        {
            Facade.RequireManager<IapManager>(ManagerName.Iap).ShowIapShop(IapShopViewCatagory.DIAMOND, "diamond_not_enough");
        }
        else if (new Shortfall(missing.MissItems).IsForSale)
        {
            bool isCurrency = missing.MissItems.Exists(static item => item is Currency);
            PageEnum page = isCurrency ? PageEnum.BASIC_MISSING_CURRENCY : PageEnum.BASIC_MISSING_RESOURCE;
            Facade.GetManager<PageManager>(ManagerName.PageManager)?.PopUpPage(
                PopUpLayer.ECONOMY, page, PageAnimationType.SHOW_FROM_BOTTOM, missing, single: true);
        }
        else
        {
            Facade.ShowHint(
                "MISSING_ITEMS", ("ITEMS", string.Join("  ", missing.MissItems.Select(ItemIcons.Price))));
            // No pop-up opens on this way, so the request is failed here; on the way above,
            // MissingItemPanel calls Success or Fail as it closes.
            missing.Fail();
        }
    }
}
