using Dorvane.BaseGame.Essential.Messages;

namespace ZOLT.Server;

/// <summary>Gifts of the first days. They arrive whether the player looks or not, each once.</summary>
internal sealed class WelcomeMails(List<Dictionary<int, long>> days)
{
    private const int SecondsPerDay = 86400;

    public static WelcomeMails Load(string contentFolder) =>
        new(ContentFile.Read<List<Dictionary<int, long>>>(contentFolder, "welcome-mails.yaml"));

    /// <summary>Puts into the mailbox what has arrived by now.</summary>
    public void Deliver(ActionTurn turn)
    {
        long created = turn.Player.Account!.Created;
        long today = Math.Min((turn.Time / SecondsPerDay) - (created / SecondsPerDay), days.Count - 1);
        for (int day = turn.Player.Account.WelcomeMails; day <= today; day++)
        {
            turn.SendMessage(turn.Player.ProfileId, PlayerMessageCategory.AttachableMessage, new()
            {
                msgId = $"{turn.Player.ProfileId}-welcome-{day}",
                msgType = PlayerMessageTypes.RedeemMail,
                timestamp = turn.Time,
                attachedItems = [.. days[day].Select(item => new PlayerMessageItemDTO { ItemId = item.Key, Amount = item.Value })],
            });
            turn.Player.Account.WelcomeMails = day + 1;
        }
    }
}
