/*
 * Takes the missing items through SetArg, lets Shortfall price them, and fills the cards, the buy
 * button and the texts from them. The panel ends in one of two ways: Confirm buys the items,
 * closes and reports success, while CloseSelf reports failure. Both go by IsValid, so a panel that
 * is no longer open reports nothing.
 */
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Shows what the player lacks for something, and gets the rest for diamonds.</summary>
public sealed class MissingItemPanel : PopupUIPanel
{
    private MissingUIViewParam param = new();

    public CostButtonController costButtonController { get; set; } = null!;

    public ITextWidget title { get; set; } = null!;

    public ITextWidget content { get; set; } = null!;

    /// <summary>A card for each missing thing.</summary>
    public UIList listObj { get; set; } = null!;

    public override void SetArg(object? argObj)
    {
        param = Need<MissingUIViewParam>(argObj);
        costButtonController.OnButtonClick = Confirm;
        costButtonController.OnAdsWatched = param.Ads;
        if (param.AdsAction is not null)
        {
            costButtonController.viewObjectAds?.Refresh();
        }

        Shortfall shortfall = new(param.MissItems);
        // A null price stands for things that diamonds can't replace, and hides the button.
        Item? price = shortfall.IsForSale ? shortfall.Price : null;
        costButtonController.SceneObject.Active = price is not null;
        costButtonController.SetData(price);
        listObj.Fill(param.MissItems.Select(static item =>
        {
            long held = ItemService.Holding(item.ItemId);
            // Amount is only the lacking part, so holding 30 and lacking 20 shows a need of 50.
            return new Need(ItemIcons.Of(item.ItemId), held, held + item.Amount);
        }));
        if (param.Title.Length > 0)
        {
            title.SetRawText(param.Title);
        }
        else if (param.MissItems is [{ ItemId: ItemTypeConfig.Coin }])
        {
            title.SetRawText(LumentaLocalization.TryGet("GENERAL_LACK_COIN"));
        }

        if (param.Content.Length > 0 && param.Content != param.Title)
        {
            content.SetRawText(param.Content);
        }
    }

    /// <summary>Without the missing things, whoever asked for them gives up.</summary>
    public override void CloseSelf(PageAnimationType animType = PageAnimationType.NULL)
    {
        // Read before the base call, which may end the validity that is asked for here.
        bool isOpen = IsValid;
        base.CloseSelf(animType);
        if (isOpen)
        {
            param.Fail();
        }
    }

    private void Confirm()
    {
        if (IsValid && new Shortfall(param.MissItems).TryBuy(GameActionManager))
        {
            // Goes past the override above, which would call Fail although the purchase went
            // through.
            base.CloseSelf(PageAnimationType.HIDE_FROM_LEFT);
            param.Success();
        }
    }
}
