using Dorvane.BaseGame.Essential.Messages;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT.Server;

/// <summary>The players' messages. A row stays when its message is deleted, so that no message comes twice.</summary>
internal static class Mailbox
{
    public const string Schema = """
        CREATE TABLE IF NOT EXISTS message (
            number INTEGER PRIMARY KEY AUTOINCREMENT, profile_id TEXT NOT NULL, category TEXT NOT NULL, id TEXT NOT NULL,
            is_read INTEGER NOT NULL, message TEXT, UNIQUE (profile_id, id));
        """;

    /// <summary>Sends a message; of two with one id the first stays.</summary>
    public static Statement Send(string recipientId, PlayerMessageCategory category, PlayerMessage message)
    {
        message.recipientId = recipientId;
        message.msgCategory = category.ToString();
        SerializableDataLibrary.Instance.SerializeToJsonString(message, out string? text);
        return new(
            "INSERT OR IGNORE INTO message (profile_id, category, id, is_read, message) VALUES ($1, $2, $3, 0, $4)",
            recipientId, message.msgCategory, message.msgId, text);
    }

    public static Statement MarkRead(string profileId, string? messageId) =>
        new("UPDATE message SET is_read = 1 WHERE profile_id = $1 AND id = $2", profileId, messageId);

    public static Statement Delete(string profileId, string? messageId) =>
        new("UPDATE message SET is_read = 1, message = NULL WHERE profile_id = $1 AND id = $2", profileId, messageId);

    /// <summary>Whether the player has ever been sent the message.</summary>
    public static bool Knows(ServerDatabase database, string profileId, string messageId) =>
        database.Query("SELECT 1 FROM message WHERE profile_id = $1 AND id = $2", static _ => true, profileId, messageId).Count > 0;

    /// <summary>Whether a message that is still there speaks of something.</summary>
    public static bool Mentions(ServerDatabase database, string profileId, string word) =>
        database.Query("SELECT 1 FROM message WHERE profile_id = $1 AND instr(message, $2) > 0 LIMIT 1", static _ => true, profileId, word).Count > 0;

    /// <summary>A message that is still there, or null.</summary>
    public static PlayerMessage? Find(ServerDatabase database, string profileId, string? messageId) => database.Query(
        "SELECT number, is_read, message FROM message WHERE profile_id = $1 AND id = $2 AND message IS NOT NULL",
        row => Read(row.GetInt64(0), row.GetBoolean(1), row.GetString(2)),
        profileId,
        messageId).SingleOrDefault();

    /// <summary>The messages of a category behind a number.</summary>
    public static List<PlayerMessage> List(ServerDatabase database, string profileId, string category, long after) => database.Query(
        "SELECT number, is_read, message FROM message WHERE profile_id = $1 AND category = $2 AND number > $3 AND message IS NOT NULL ORDER BY number",
        row => Read(row.GetInt64(0), row.GetBoolean(1), row.GetString(2)),
        profileId,
        category,
        after);

    private static PlayerMessage Read(long number, bool isRead, string text)
    {
        PlayerMessage message = SerializableDataLibrary.Instance.SerializeFromJsonString<PlayerMessage>(text)!;
        (message.msgIndex, message.isRead) = (number, isRead);
        return message;
    }
}
