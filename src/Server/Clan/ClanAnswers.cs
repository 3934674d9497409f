/*
 * Holds at most one decision for each player, keyed by profile_id, and offers it to their game as
 * a ClubMessage. Send and Delete only build statements, so nothing changes until the caller
 * commits them.
 */
using ZOLT.Data.ClanNext.Message;

namespace ZOLT.Server;

/// <summary>What clans have decided about people: the latest decision for each, until they throw it away.</summary>
internal static class ClanAnswers
{
    public const string Schema = """
        CREATE TABLE IF NOT EXISTS clan_answer (
            profile_id TEXT PRIMARY KEY, id TEXT NOT NULL, time INTEGER NOT NULL, clan_name TEXT NOT NULL, is_yes INTEGER NOT NULL) WITHOUT ROWID;
        """;

    /// <summary>
    /// A newer decision replaces the older one, even from another clan. The fresh Guid gives each
    /// its own id.
    /// </summary>
    public static Statement Send(string profileId, StoredClan clan, bool isYes, long time) => new(
        "INSERT OR REPLACE INTO clan_answer VALUES ($1, $2, $3, $4, $5)",
        profileId, ClubMessage.GenerateKey(clan.Id, $"answer-{Guid.NewGuid():N}"), time, clan.Data.clanName, isYes);

    /// <summary>
    /// The id must match, so deleting an older answer leaves a newer one alone. A null id deletes
    /// nothing.
    /// </summary>
    public static Statement Delete(string profileId, string? id) =>
        new("DELETE FROM clan_answer WHERE profile_id = $1 AND id = $2", profileId, id);

    public static List<ClubMessage> List(ServerDatabase database, string profileId) => database.Query(
        "SELECT id, time, clan_name, is_yes FROM clan_answer WHERE profile_id = $1",
        static row => new ClubMessage
        {
            id = row.GetString(0),
            createTime = row.GetInt64(1),
            updateTime = row.GetInt64(1),
            data = new ClanRequestResult { clanName = row.GetString(2), acceptOrReject = row.GetBoolean(3) },
        },
        profileId);
}
