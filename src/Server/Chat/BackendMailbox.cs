/*
 * Keeps backend_mail, with one row for each recipient of a text, and serves three form actions on
 * it. A sender adds rows, the recipient lists their numbers with get_messagebox and then fetches
 * one with read_message, which may also delete it. Expired rows are hidden by the conditions on
 * expires in both queries.
 */
using Newtonsoft.Json.Linq;

namespace ZOLT.Server;

/// <summary>Short texts that players leave for each other at the backend. They bring no items: those come by <see cref="Mailbox"/>.</summary>
internal sealed class BackendMailbox(GameServices services)
{
    public const string Schema = """
        CREATE TABLE IF NOT EXISTS backend_mail (
            number INTEGER PRIMARY KEY AUTOINCREMENT, recipient TEXT NOT NULL, sender TEXT NOT NULL, portal TEXT NOT NULL,
            title TEXT NOT NULL, message TEXT NOT NULL, expires INTEGER NOT NULL, goes_when_read INTEGER NOT NULL);
        CREATE INDEX IF NOT EXISTS backend_mail_by_recipient ON backend_mail (recipient);
        """;

    private const int MostRecipients = 50;
    private const int KeptOfOneSender = 20;
    private const long LongestLife = 30 * TimeSpan.SecondsPerDay;

    /// <summary>
    /// A message without a portal is listed whatever portal is asked for, and a request without one
    /// lists all; otherwise the two must be equal.
    /// </summary>
    public async Task<JToken> AnswerAsync(string profileId, BackendForm form) => form["action"] switch
    {
        "send_message" => await SendAsync(profileId, form),
        "get_messagebox" => new JArray(services.Database.Query(
            "SELECT number FROM backend_mail WHERE recipient = $1 AND expires > $2 AND (portal = '' OR $3 = '' OR portal = $3) ORDER BY number",
            static row => new JObject { ["message_id"] = row.GetString(0) },
            profileId,
            services.Now,
            form["portal"])),
        "read_message" => await ReadAsync(profileId, form["messageid"]),
        _ => BackendForm.Refuse("That can't be done here"),
    };

    private async Task<JToken> SendAsync(string sender, BackendForm form)
    {
        // Duplicates go first, so that nobody gets the text twice. One unknown id refuses the
        // whole sending.
        string[] recipients = [.. form["destinations"].Split('|').Distinct()];
        if (recipients.Length > MostRecipients || recipients.Any(id => services.Players.Find(id) is null))
        {
            return BackendForm.Refuse("Too many recipients, or one who is unknown");
        }

        // Seconds from now: 0 or less becomes 1, 9999999 becomes 2592000 (30 days), and a missing
        // or unreadable number gets the 30 days too.
        long life = long.TryParse(form["expiry"], out long asked) ? Math.Clamp(asked, 1, LongestLife) : LongestLife;
        await services.Database.CommitAsync([.. recipients.SelectMany(Deliver)]);
        return new JObject();

        // The new row goes in first, so that it counts among the 20 newest from this sender to
        // this recipient; a 21st pushes the oldest out. SQLite takes OFFSET only after a LIMIT,
        // and -1 means no limit. Without autodestruct in the form, the message goes when read.
        Statement[] Deliver(string recipient) =>
        [
            new("INSERT INTO backend_mail VALUES (NULL, $1, $2, $3, $4, $5, $6, $7)",
                recipient, sender, form["portal"], form["title"], form["message"], services.Now + life, form["autodestruct"] != "0"),
            new("""
                DELETE FROM backend_mail WHERE number IN (
                    SELECT number FROM backend_mail WHERE recipient = $1 AND sender = $2 ORDER BY number DESC LIMIT -1 OFFSET $3)
                """, recipient, sender, KeptOfOneSender),
        ];
    }

    /// <returns>An empty object for a message that is gone or somebody else's.</returns>
    private async Task<JToken> ReadAsync(string profileId, string messageId)
    {
        JObject? message = services.Database.Query(
            "SELECT sender, portal, title, message FROM backend_mail WHERE number = $1 AND recipient = $2 AND expires > $3",
            static row => new JObject
            {
                ["from_fedid"] = row.GetString(0),
                ["from_source"] = row.GetString(1),
                ["title"] = row.GetString(2),
                ["message"] = row.GetString(3),
            },
            messageId,
            profileId,
            services.Now).SingleOrDefault();
        // Must follow the query, which would otherwise find nothing. Rows whose goes_when_read is
        // 0 stay.
        await services.Database.CommitAsync(
            [new("DELETE FROM backend_mail WHERE number = $1 AND recipient = $2 AND goes_when_read", messageId, profileId)]);
        return message ?? [];
    }
}
