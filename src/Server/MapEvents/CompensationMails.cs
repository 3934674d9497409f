/*
 * Turns each item list that MailsIn finds in the handler's values into one mail for the acting
 * player; no lists, no mail.
 */
using Dorvane.BaseGame.Essential.Messages;

namespace ZOLT.Server;

/// <summary>Sends after a player what an event took with it when it left the globe.</summary>
internal static class CompensationMails
{
    public static void Send(ActionTurn turn, Dictionary<string, object> handlerValues)
    {
        foreach (List<Item> items in MapEventCompensation.MailsIn(handlerValues))
        {
            // The id comes from NewId, not from the event, so a second call with the same values
            // is not recognised here.
            turn.SendMessage(turn.Player.ProfileId, PlayerMessageCategory.AttachableMessage, new()
            {
                msgId = $"compensation-{turn.Services.Options.Chance.NewId():N}",
                msgType = MsgTypes.REDEEM_MAIL,
                timestamp = turn.Time,
                attachedItems = items.ConvertAll(static item =>
                    new PlayerMessageItemDTO { ItemId = int.Parse(item.ItemId), Amount = item.Amount }),
            });
        }
    }
}
