using Dorvane.BaseGame.Essential.Messages;

namespace ZOLT.Server;

/// <summary>Gifts of the first days. They arrive whether the player looks or not, each once.</summary>
internal sealed class WelcomeMails(List<Dictionary<int, long>> days)
{
    public static WelcomeMails Load(string contentFolder) =>
        new(ContentFile.Read<List<Dictionary<int, long>>>(contentFolder, "welcome-mails.yaml"));

    /// <summary>Puts into the mailbox what has arrived by now.</summary>
    public IEnumerable<Statement> Deliver(string profileId, PlayerAccount account, long now)
    {
        long today = Math.Min((now / TimeSpan.SecondsPerDay) - (account.Created / TimeSpan.SecondsPerDay), days.Count - 1);
        for (; account.WelcomeMails <= today; account.WelcomeMails++)
        {
            yield return Mailbox.Send(profileId, PlayerMessageCategory.AttachableMessage, new()
            {
                msgId = $"{profileId}-welcome-{account.WelcomeMails}",
                msgType = MsgTypes.REDEEM_MAIL,
                timestamp = now,
                attachedItems = [.. days[account.WelcomeMails].Select(item => new PlayerMessageItemDTO { ItemId = item.Key, Amount = item.Value })],
            });
        }
    }
}
