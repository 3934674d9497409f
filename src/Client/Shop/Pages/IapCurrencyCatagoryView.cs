/*
 * Shows one category of the currency shop and counts down its promotion, if one runs. SetData
 * picks the slots and starts the timer; TellTimeLeft updates the text until the promotion is over,
 * then asks the shop to refresh.
 */
using Dorvane.BaseGame.Shop;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>The offers of one currency, three in a row.</summary>
public sealed class IapCurrencyCatagoryView : Base
{
    public Label tTitle { get; set; } = null!;

    /// <summary>How long the category's promotion goes on.</summary>
    public Label tPromotion { get; set; } = null!;

    public UIList slotList { get; set; } = null!;

    public void SetData(SharkShopCategory category)
    {
        SharkShopPromotionEvent? promotion = ShopPromotionManager.PromotionOf(category);
        // A promotion's slots replace the category's own as a whole. Slots with no offer or no
        // rewards are dropped, so OfferOf is not null for those left.
        List<SharkShopSlot> slots = [.. (promotion?.slots ?? category.slots).Values.Where(static slot => OfferOf(slot)?.Rewards().Count > 0)];
        tTitle.SetLocalization($"{category.categoryName!.ToUpperInvariant()}_PACK_TITLE");
        // If the usual slot sells "a" and the promotion sells "b" there, "a" is passed along as
        // the offer before.
        slotList.Fill(slots.Select(slot => new ShopSlot(OfferOf(slot)!, OfferBefore(slot, category))));
        tPromotion.SetRawText("");
        if (promotion is not null)
        {
            StartTimer(nameof(TellTimeLeft), 0, () => TellTimeLeft(new ShopPromotionEvent(promotion)), 1);
        }
    }

    private void TellTimeLeft(ShopPromotionEvent promotion)
    {
        if (!promotion.IsStarted)
        {
            // Stopped first, or each further tick would ask for another refresh.
            StopTimer(nameof(TellTimeLeft));
            facade.SendMessageCommand(NotiConst.IAP_SHOP_REFRESH);
            return;
        }

        tPromotion.SetRawText(LumentaLocalization.TryGet("IAP_PROMOTION_LEFT", ("TIME", TimeManager.GetTimeStr(promotion.GetLeftSeconds()))));
    }

    /// <summary>Null when the slot holds what it always does. A slot that only the promotion has stands for itself.</summary>
    private static string? OfferBefore(SharkShopSlot slot, SharkShopCategory category) => category.GetSlot(slot.slotId) switch
    {
        null => slot.offerId,
        { offerId: var usual } => usual == slot.offerId ? null : usual,
    };

    private static SharkShopOffer? OfferOf(SharkShopSlot slot) => DataManager.SharkShopConfig!.GetOffer(slot.offerId);
}
