using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.Essential.Messages;

namespace ZOLT;

/// <summary>Mails that the rules write to the player themselves, beside those of the server.</summary>
public sealed class MailMessageDataProxy : RecordProxy<MailMessageData>
{
    private const string Category = "LocalPlayerMessage";

    /// <summary>What a mail is about.</summary>
    public enum MailMessageType
    {
        /// <summary>Rewards of a map event that has gone.</summary>
        MapEventCompensation = 2,

        TournamentEnding = 3,
    }

    public List<LocalPlayerMessage> GetAll() => Record.messages;

    public List<LocalPlayerMessage> Get(Predicate<LocalPlayerMessage> condition) => Record.messages.FindAll(condition);

    /// <param name="attachments">Amounts of one item arrive as one.</param>
    public void Create(
        string profileId,
        long createTime,
        MailMessageType msgType,
        IEnumerable<ItemDesc>? attachments,
        Dictionary<string, string> properties) =>
        Record.messages.Add(new LocalPlayerMessage
        {
            msgId = DataOwner!.GetUidCounter().GenerateNewUid(profileId, GameDataType.MailMessage),
            msgCategory = Category,
            msgType = msgType.ToString(),
            msgTitle = ((int)msgType).ToString(),
            timestamp = createTime,
            properties = properties,
            attachedItems =
            [
                .. (attachments ?? [])
                    .GroupBy(item => item.IdAsInt)
                    .Select(same => new PlayerMessageItemDTO
                    {
                        ItemId = same.Key,
                        Amount = same.Aggregate(0L, (sum, item) => item.amount > long.MaxValue - sum ? long.MaxValue : sum + item.amount),
                    }),
            ],
        });

    public void Delete(string msgId) => Record.messages.RemoveAll(message => message.msgId == msgId);
}
