/*
 * Checks how a running server delivers store purchases: the goods come as a player message, and
 * the order id tells a repeated question from a new purchase. Both tests log a client in before
 * they ask, and both use an order id per purchase, because a used one brings nothing new.
 */
using Dorvane.BaseGame.Essential.Messages;
using Dorvane.BaseGame.Shop;
using Dorvane.ClientSDK.Tests;
using ZOLT.GameAction.Shop;

namespace ZOLT.Server.Tests.Shop;

public sealed class StorePurchaseTests
{
    /// <summary>A client that got no answer asks again, and does not know whether the goods are on their way.</summary>
    [Fact]
    public async Task AnOrderBringsItsGoodsOnce()
    {
        await using RunningServer running = await RunningServer.StartAsync();
        SdkClient client = running.NewClient();
        Assert.Equal(0, client.Login());
        DeliverStorePurchase question = new() { offer_id = "diamonds-small", order_id = "first" };

        string goods = running.Ask<PlayerMessage>(client, question)!.msgId!;
        Assert.Equal(goods, running.Ask<PlayerMessage>(client, question)!.msgId);
        // The third question with this order still passes the check for error 0 inside Ask, but
        // brings no message: the order must stay remembered after its letter is gone.
        await running.Server.Database.CommitAsync([Mailbox.Delete(client.Service.DataContext.ProfileId!, goods)]);
        Assert.Null(running.Ask<PlayerMessage>(client, question));
    }

    [Fact]
    public async Task AnOfferOfTheDayCanBeHadOnceEachDay()
    {
        await using RunningServer running = await RunningServer.StartAsync();
        SdkClient client = running.NewClient();
        Assert.Equal(0, client.Login());
        for (int day = 0; day < 3; day++)
        {
            Assert.NotNull(running.Ask<PlayerMessage>(client, new DeliverStorePurchase { offer_id = "diamonds-small", order_id = $"{day}" }));
            int? code = null;
            // Goes past Ask, which insists on error 0, because here a refusal is expected. Without
            // an answer the code stays null and the comparison fails.
            client.Worker.RunAction(new RegisterStorePurchase { offer_id = "diamonds-small" }, answer => code = answer.ErrorCode);
            client.Run(3);
            Assert.Equal((int)ShopExceptionCode.PromotionPackActiveStatusInvalid, code);
            running.Clock.Advance(TimeSpan.SecondsPerDay);
        }
    }
}
