using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Essential.Messages;
using Dorvane.ClientSDK;
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction.Shop;

namespace ZOLT;

/// <summary>The way of one offer to the player: the server agrees, the player pays in the store, the server hands over the goods.</summary>
internal sealed class StorePurchase(IapManager shop, string offerId, StoreProduct product)
{
    /// <summary>The goods are not here yet, and nothing has come between.</summary>
    public bool IsRunning { get; private set; }

    /// <summary>The store is asked for money only when the server will hand over the goods.</summary>
    public void Begin()
    {
        IsRunning = true;
        Ask(new RegisterStorePurchase { offer_id = offerId }, _ => Pay());
    }

    private void Pay()
    {
        WaitingPage waiting = new(shop.facade);
        waiting.Open();
        shop.Store.Purchase(product, outcome =>
        {
            waiting.Close();
            IsRunning = outcome.IsPaid;
            if (outcome.IsPaid)
            {
                Ask(new DeliverStorePurchase { offer_id = offerId }, goods => Receive(goods as PlayerMessage, outcome.OrderId));
            }
            else if (outcome.Error is { } error)
            {
                IapTrackerHelper.TrackIapFail(IapFailTracker.eFailStatus.ERROR_PAYMENT, null, product.id);
                shop.ShowError(TextMarkup.Plain(error));
            }
        });
    }

    /// <param name="goods">Null when the answer was lost on its way; they come with the next messages then.</param>
    /// <param name="order">The store's name for what was paid.</param>
    private void Receive(PlayerMessage? goods, string order)
    {
        IsRunning = false;
        RefreshOffers();
        IapTrackerHelper.TrackPurchase(product, order, goods?.msgId ?? "");
        if (!DataManager.Shop!.HasPurchased)
        {
            PluginManager.TrackEvent("first_purchase");
            shop.GameActionManager.TryRunAction(new RecordFirstPurchase { offer_id = offerId });
        }

        if (goods is not null && shop.RemoteManager.RemoteService.GetActionClient<PlayerMessageActionClient>()!.AddNewPendingPlayerMessage(goods))
        {
            shop.PlayerMessageManager.UpdateMessage(goods);
        }
    }

    /// <summary>Goes on with the server's answer. A refusal ends the purchase.</summary>
    private void Ask(BaseAction question, Action<object?> next) => shop.GameActionManager.RunActionBlockUI<object>(question, answer =>
    {
        if (answer.Success)
        {
            next(answer.ActionResult);
            return;
        }

        IsRunning = false;
        RefreshOffers();
        shop.ShowError(LumentaLocalization.TryGet("ERROR_IAP_SOLD_OUT"));
    });

    /// <summary>What is sold out has changed, or the game did not know it.</summary>
    private void RefreshOffers() => shop.RemoteManager.RemoteService.GetActionClient<SharkShopActionClient>()!.RefreshPromotionPacks();
}
