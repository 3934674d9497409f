using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Essential.Messages;
using Dorvane.BaseGame.Shop;
using ZOLT.GameAction.Shop;

namespace ZOLT.Server;

/// <summary>What players have had of the store's offers. Nothing costs money here, so each offer has its time until it can be had again.</summary>
internal static class StorePurchases
{
    public const string Schema =
        "CREATE TABLE IF NOT EXISTS purchase (profile_id TEXT NOT NULL, offer TEXT NOT NULL, time INTEGER NOT NULL, PRIMARY KEY (profile_id, offer)) WITHOUT ROWID;";

    private const long Day = TimeSpan.SecondsPerDay;
    private const int Week = 7;

    /// <summary>The offer for losers that the player has taken in the last seven days; null for none.</summary>
    public static string? FindLoserPackOfTheWeek(ActionTurn turn) => turn.Services.Database
        .Query(
            "SELECT offer FROM purchase WHERE profile_id = $1 AND time >= $2",
            static row => row.GetString(0),
            turn.Player.ProfileId,
            ((turn.Time / Day) - Week + 1) * Day)
        .Find(offer => turn.Services.Shop.LoserPacks.Exists(pack => pack.OfferId == offer));

    /// <summary>The offers that the player has had, and cannot have again today.</summary>
    public static List<string> FindSoldOut(ActionTurn turn) =>
    [
        .. from bought in turn.Services.Database.Query(
               "SELECT offer, time FROM purchase WHERE profile_id = $1", static row => (Offer: row.GetString(0), Time: row.GetInt64(1)), turn.Player.ProfileId)
           where turn.Services.Shop.Catalogue.GetOffer(bought.Offer) is { } offer && !IsAvailableAgain(turn, offer, bought.Time)
           select bought.Offer,
    ];

    /// <exception cref="BaseActionException">The player cannot have the offer now.</exception>
    public static void RequireAvailable(ActionTurn turn, string offerId)
    {
        if (turn.Services.Shop.Catalogue.GetOffer(offerId) is not { iapCost: not null } offer)
        {
            throw new BaseActionException((int)ShopExceptionCode.PromotionPackNull, "The store has no such offer");
        }

        long? last = turn.Services.Database.Query(
            "SELECT time FROM purchase WHERE profile_id = $1 AND offer = $2",
            row => (long?)row.GetInt64(0),
            turn.Player.ProfileId,
            offerId).SingleOrDefault();
        if ((last is { } time && !IsAvailableAgain(turn, offer, time))
            || (offer.offerType == SharkShopOfferType.LoserPack && FindLoserPackOfTheWeek(turn) is not null))
        {
            throw new BaseActionException((int)ShopExceptionCode.PromotionPackActiveStatusInvalid, "The player has had the offer");
        }
    }

    public static void Note(ActionTurn turn, string offerId) =>
        turn.Write("INSERT OR REPLACE INTO purchase VALUES ($1, $2, $3)", turn.Player.ProfileId, offerId, turn.Time);

    /// <summary>What was had while the clock ran ahead counts from now on, or it would stay sold out until then.</summary>
    public static Statement CorrectClock(string profileId, long now) =>
        new("UPDATE purchase SET time = $2 WHERE profile_id = $1 AND time > $2 + $3", profileId, now, ClockCorrection.Tolerance);

    private static bool IsAvailableAgain(ActionTurn turn, SharkShopOffer offer, long lastTime) => (turn.Time / Day) - (lastTime / Day) >= offer.tags switch
    {
        [nameof(StoreLimit.Once)] => long.MaxValue,
        [nameof(StoreLimit.Weekly)] => Week,
        _ => 1,
    };
}

internal sealed class DeliverStorePurchaseEffect : ActionEffect<DeliverStorePurchase>
{
    protected override void Check(ActionTurn turn, DeliverStorePurchase action)
    {
        if (!IsDelivered(turn, action))
        {
            StorePurchases.RequireAvailable(turn, action.offer_id);
        }
    }

    protected override object? Run(ActionTurn turn, DeliverStorePurchase action)
    {
        if (IsDelivered(turn, action))
        {
            return Mailbox.Find(turn.Services.Database, turn.Player.ProfileId, MessageOf(action));
        }

        PlayerMessage goods = new()
        {
            msgId = MessageOf(action),
            msgType = MsgTypes.IAP_REDEEM,
            timestamp = turn.Time,
            properties = new() { ["offer_id"] = action.offer_id },
            attachedItems =
            [
                .. turn.Services.Shop.Catalogue.GetOffer(action.offer_id)!.reward!.items.Select(item => new PlayerMessageItemDTO
                {
                    ItemId = int.Parse(item.itemId!), Amount = item.itemAmount,
                }),
            ],
        };
        turn.SendMessage(turn.Player.ProfileId, PlayerMessageCategory.IapRedeemMessage, goods);
        StorePurchases.Note(turn, action.offer_id);
        return goods;
    }

    private static string MessageOf(DeliverStorePurchase action) => $"{action.offer_id}-{action.order_id}";

    private static bool IsDelivered(ActionTurn turn, DeliverStorePurchase action) =>
        Mailbox.Knows(turn.Services.Database, turn.Player.ProfileId, MessageOf(action));
}

internal sealed class RegisterStorePurchaseEffect : ActionEffect<RegisterStorePurchase>
{
    protected override void Check(ActionTurn turn, RegisterStorePurchase action) => StorePurchases.RequireAvailable(turn, action.offer_id);

    protected override object? Run(ActionTurn turn, RegisterStorePurchase action) => null;
}
