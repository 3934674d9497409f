using Vantor;
using ZOLT.Client;
using ZOLT.GameAction;

namespace ZOLT;

/// <summary>Shows what the player lacks for something, and gets the rest for diamonds.</summary>
public sealed class MissingItemPanel : PopupUIPanel
{
    private MissingUIViewParam param = new();
    private ConvertResources convertGameAction = new();
    private bool isConverted;

    public CostButtonController? costButtonController { get; set; }

    public ITextWidget? title { get; set; }

    public ITextWidget? content { get; set; }

    /// <summary>A card for each missing thing.</summary>
    public UIList? listObj { get; set; }

    public override void SetArg(object? argObj)
    {
        param = (MissingUIViewParam)argObj!;
        convertGameAction = new ConvertResources { Items = param.MissItems.ConvertAll(static item => new ItemDesc(item.ItemId, item.Amount)) };
        costButtonController!.OnButtonClick = Confirm;
        costButtonController.SetData(Price());
        listObj!.Fill(param.MissItems.Select(static item =>
        {
            long held = ItemService.Own(item.ItemId)?.Amount ?? 0;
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

        if (param.Content.Length > 0)
        {
            content.SetRawText(param.Content);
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

    private Item Price() => ConvertResourcesHelper.ComputePrice(DataManager.GameConfigCollection, DataManager.PlayerData!, param.MissItems);

    private void Confirm()
    {
        convertGameAction.reason = TrackingAggregate.Instance?.GetReason(TrackingAggregate.ResourceCurrencyExchange);
        convertGameAction.reason_detail = TrackingAggregate.Instance?.GetReasonDetail(TrackingAggregate.ResourceCurrencyExchange);
        if (IsValid && GameActionManager!.TryRunAction(convertGameAction))
        {
            isConverted = true;
            CloseSelf(PageAnimationType.HIDE_FROM_LEFT);
            param.Success();
        }
    }
}
