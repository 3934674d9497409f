using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Shows what the player lacks for something, and gets the rest for diamonds.</summary>
public sealed class MissingItemPanel : PopupUIPanel
{
    /// <summary>Diamonds from which on the page says that it is dear: some days of play bring no more.</summary>
    private const int DearPrice = 50;

    private MissingUIViewParam param = new();
    private bool isConverted;

    public CostButtonController costButtonController { get; set; } = null!;

    public ITextWidget title { get; set; } = null!;

    public ITextWidget content { get; set; } = null!;

    /// <summary>A card for each missing thing.</summary>
    public UIList listObj { get; set; } = null!;

    /// <summary>To pay or not to pay: absent where nothing is for sale.</summary>
    public SceneObject Choice { get; set; } = null!;

    /// <summary>Leads to where the missing things can be had without diamonds.</summary>
    public Button Elsewhere { get; set; } = null!;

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
        Item? price = shortfall.IsForSale ? shortfall.Price : null;
        Choice.Active = price is not null;
        costButtonController.SetData(price);
        listObj.Fill(param.MissItems.Select(static item =>
        {
            long held = ItemService.Holding(item.ItemId);
            return new Need(ItemIcons.Of(item.ItemId), held, held + item.Amount);
        }));
        Elsewhere.SceneObject.Active = param.Way is not null;
        Elsewhere.SetRawText(param.Way?.Name ?? "");
        if (param.Title.Length > 0)
        {
            title.SetRawText(param.Title);
        }
        else if (param.MissItems is [{ ItemId: ItemTypeConfig.Coin }])
        {
            title.SetRawText(LumentaLocalization.TryGet("GENERAL_LACK_COIN"));
        }

        if (param.MissItems is [{ ItemId: ItemTypeConfig.SocialPoint }])
        {
            // Few players know where hearts come from.
            content.SetRawText(LumentaLocalization.TryGet("MISSING_SOCIALPOINT_SOURCES"));
        }
        else if (param.Content.Length > 0 && param.Content != param.Title)
        {
            content.SetRawText(param.Content);
        }
        else if (price?.Amount >= DearPrice)
        {
            content.SetRawText(LumentaLocalization.TryGet("MISSING_DEAR", ("PRICE", ItemIcons.Price(price))));
        }
    }

    /// <summary>Without the missing things, whoever asked for them gives up.</summary>
    public override void CloseSelf(PageAnimationType animType = PageAnimationType.NULL)
    {
        bool isOpen = IsValid;
        base.CloseSelf(animType);
        if (isOpen && !isConverted)
        {
            param.Fail();
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Elsewhere.AddButtonClickEvent(() => param.Way?.Go());
    }

    private void Confirm()
    {
        if (IsValid && new Shortfall(param.MissItems).TryBuy(GameActionManager))
        {
            isConverted = true;
            CloseSelf(PageAnimationType.HIDE_FROM_LEFT);
            param.Success();
        }
    }
}
