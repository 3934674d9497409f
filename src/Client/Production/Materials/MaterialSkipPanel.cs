/*
 * Offers to end a room's running search for a price. SetArg reads the room's order, shows the
 * whole find and hands the countdown to the time bar, which renews the price as it runs and closes
 * the panel at the end. Skip only closes the panel and sends the request; the payment isn't made
 * here.
 */
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Shows a running search for material, and offers its whole find at once for diamonds.</summary>
public sealed class MaterialSkipPanel : PopupUIPanel
{
    private string room = "";

    public ITextWidget titleText { get; set; } = null!;

    public IconView materialImage { get; set; } = null!;

    public ITextWidget content { get; set; } = null!;

    public CooldownTimeBar cooldownTimeBar { get; set; } = null!;

    public CostButtonController costButtonController { get; set; } = null!;

    /// <summary>
    /// Needs the id of a room that has an order.
    /// </summary>
    public override void SetArg(object? argObj)
    {
        room = Need<string>(argObj);
        ProduceOrderData order = ProduceManager.GetOrder(room)!;
        ProduceOrderDatasProxy orders = DataManager.ProduceOrders!;
        Item find = DataManager.ItemGenerator.SpawnItem(orders.GetOrderItemID(order), orders.GetMaxProductAmount(order));
        titleText.SetLocalization(DataManager.Buildings!.Get(room)!.Name);
        materialImage.Icon = ItemIcons.Of(find);
        content.SetRawText(LumentaLocalization.TryGet("MATERIAL_SKIP_TEXT", ("FIND", ItemIcons.Price(find))));
        costButtonController.OnButtonClick = Skip;
        cooldownTimeBar.OnCooldownUpdated = _ => costButtonController.SetData(ProduceManager.GetSkipCost(room));
        cooldownTimeBar.OnCooldownFinished = () => CloseSelf();
        // A null cost means that there is nothing left to skip, so the time reads 0 then, whatever
        // GetLeftTime would say. The callbacks are set before Init starts the bar.
        cooldownTimeBar.Init(() => ProduceManager.GetSkipCost(room) is null ? 0 : ProduceManager.GetLeftTime(room), orders.GetOrderDuration(order));
    }

    private void Skip()
    {
        if (IsValid)
        {
            CloseSelf();
            facade.SendMessageCommand(NotiConst.MATERIAL_SEARCH_SKIP, new SimpleObject<string?>(room));
        }
    }
}
