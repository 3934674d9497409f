/*
 * Asks the player to confirm a harvest of all farms: OnStart writes the number of orders and the
 * amount of goods, and Harvest only sends a message and closes, leaving the collecting to the
 * receiver.
 */
using Dorvane.BaseGame.Core.Utils;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>The village's harvester offers to empty all farms at once.</summary>
public sealed class HarvestFoodPanel : PopupUIPanel
{
    public ITextWidget m_FoodFactoryText { get; set; } = null!;

    public PressWidget m_HavestButton { get; set; } = null!;

    protected override void OnStart()
    {
        base.OnStart();
        ProduceOrderDatasProxy orders = DataManager.ProduceOrders!;
        // Worked out once at the start, so the amount does not grow while the panel stays open.
        m_FoodFactoryText.SetRawText(LumentaLocalization.TryGet(
            "ONE_TAP_HARVEST_HINT", ("NUM1", orders.GetAll().Count), ("NUM2", Amounts.Fitting(orders.GetTotalCurrentProductAmount(TimeUtil.ServerTime)))));
        m_HavestButton.AddButtonClickEvent(Harvest);
    }

    private void Harvest()
    {
        facade.SendMessageCommand(PlayerDataUpdateEventConst.VILLAGE_COLLECT_ALL_FOOD_FACTORY);
        AudioManager.Play("ZOLT_UI_Collectable_OS");
        CloseSelf(PageAnimationType.HIDE_FROM_LEFT);
    }
}
