using Dorvane.BaseGame.Essential.Messages;
using Dorvane.BaseGame.Shop;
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

    /// <summary>The store is asked for money only when the server will hand over the goods, and never for what has been paid.</summary>
    public void Begin()
    {
        IsRunning = true;
        if (shop.PaidOrders.All.Find(order => order.Offer == offerId) is { } paid)
        {
            Fetch(paid);
            return;
        }

        shop.GameActionManager.RunActionBlockUI<object>(new RegisterStorePurchase { offer_id = offerId }, answer =>
        {
            if (answer.Success)
            {
                Pay();
            }
            else
            {
                End();
                ShowFailure(answer);
            }
        });
    }

    /// <summary>Asks for the goods of an order again, without a word to the player.</summary>
    public void FetchAgain(PaidOrder order) => shop.GameActionManager.RunActionEx(Delivery(order), answer => TakeDelivery(answer, order));

    private static DeliverStorePurchase Delivery(PaidOrder order) => new() { offer_id = order.Offer, order_id = order.Id };

    private static bool IsRefusal(NetActionCallbackContext answer) => Enum.IsDefined((ShopExceptionCode)answer.ErrorCode);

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
                PaidOrder order = new(offerId, product.id, outcome.OrderId);
                shop.PaidOrders.Add(order);
                Fetch(order);
            }
            else if (outcome.Error is { } error)
            {
                IapTrackerHelper.TrackIapFail(IapFailTracker.eFailStatus.ERROR_PAYMENT, null, product.id);
                shop.ShowError(TextMarkup.Plain(error));
            }
        });
    }

    private void Fetch(PaidOrder order) =>
        shop.GameActionManager.RunActionBlockUI<object>(Delivery(order), answer =>
        {
            TakeDelivery(answer, order);
            if (answer.HasError)
            {
                ShowFailure(answer);
            }
        });

    private void TakeDelivery(NetActionCallbackContext answer, PaidOrder order)
    {
        End();
        if (answer.HasError && !IsRefusal(answer))
        {
            shop.FetchPaidLater();
            return;
        }

        shop.PaidOrders.Remove(order);
        if (answer.Success)
        {
            Receive(answer.ActionResult as PlayerMessage, order.Id);
        }
        else
        {
            shop.Engine.Log.Error($"[IAP] The shop refuses what was paid: {order}");
        }
    }

    /// <param name="goods">Null when they have come before.</param>
    /// <param name="order">The store's name for what was paid.</param>
    private void Receive(PlayerMessage? goods, string order)
    {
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

    /// <summary>What is sold out may have changed, or the game did not know it.</summary>
    private void End()
    {
        IsRunning = false;
        shop.RemoteManager.RemoteService.GetActionClient<SharkShopActionClient>()!.RefreshPromotionPacks();
    }

    /// <summary>Only the shop itself can say that an offer is sold out. Any other failure lies on the way to it.</summary>
    private void ShowFailure(NetActionCallbackContext answer) =>
        shop.ShowError(LumentaLocalization.TryGet(IsRefusal(answer) ? "ERROR_IAP_SOLD_OUT" : "ERROR_IAP_CONNECTION"));
}
