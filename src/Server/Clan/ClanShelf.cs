using Newtonsoft.Json;

namespace ZOLT.Server;

/// <summary>The stored clans as one action sees them: with what it has changed, though that is not on the disk yet.</summary>
/// <remarks>Clans are put back only within <see cref="ClanBoard.AloneAsync"/>.</remarks>
internal sealed class ClanShelf(ServerDatabase database)
{
    /// <remarks>A person who only asks to join stands among the members with a time that never comes.</remarks>
    public const string Schema = """
        CREATE TABLE IF NOT EXISTS clan (id TEXT PRIMARY KEY, json TEXT NOT NULL) WITHOUT ROWID;
        CREATE TABLE IF NOT EXISTS clan_member (profile_id TEXT PRIMARY KEY, clan TEXT NOT NULL, since INTEGER NOT NULL) WITHOUT ROWID;
        """;

    /// <summary>The clans that the action has met, as text; null for one that it has dissolved.</summary>
    private readonly Dictionary<string, string?> texts = [];
    private readonly HashSet<string> changed = [];

    public IEnumerable<string> Ids => database.Query("SELECT id FROM clan", static row => row.GetString(0)).Union(changed);

    /// <summary>Everybody who had a clan before the action, or wanted to join one.</summary>
    public List<string> MemberIds => database.Query("SELECT profile_id FROM clan_member", static row => row.GetString(0));

    public static bool IsMember(ServerDatabase database, string profileId, string clan, long now) => database.Query(
        "SELECT 1 FROM clan_member WHERE profile_id = $1 AND clan = $2 AND since <= $3", static _ => true, profileId, clan, now).Count > 0;

    public StoredClan? Take(string? id)
    {
        if (id is not null && !texts.ContainsKey(id))
        {
            texts[id] = database.Query("SELECT json FROM clan WHERE id = $1", static row => row.GetString(0), id).SingleOrDefault();
        }

        return id is not null && texts[id] is { } text ? JsonConvert.DeserializeObject<StoredClan>(text) : null;
    }

    /// <summary>The clan in which a player is, or wants to be.</summary>
    public StoredClan? TakeOf(string profileId) => changed
        .Concat(database.Query("SELECT clan FROM clan_member WHERE profile_id = $1", static row => row.GetString(0), profileId))
        .Select(Take)
        .FirstOrDefault(clan => clan is not null && RosterOf(clan).Any(row => row.ProfileId == profileId));

    /// <summary>The changes that store a clan. One without members is dissolved.</summary>
    public List<Statement> Put(StoredClan clan)
    {
        StoredClan? before = Take(clan.Id);
        string? text = clan.Members.Count > 0 ? JsonConvert.SerializeObject(clan) : null;
        if (text == texts[clan.Id])
        {
            return [];
        }

        texts[clan.Id] = text;
        changed.Add(clan.Id);
        List<(string ProfileId, long Since)> old = before is null ? [] : RosterOf(before);
        List<(string ProfileId, long Since)> roster = text is null ? [] : RosterOf(clan);
        return
        [
            text is null ? new("DELETE FROM clan WHERE id = $1", clan.Id) : new("INSERT OR REPLACE INTO clan VALUES ($1, $2)", clan.Id, text),
            .. old.Except(roster).Select(row => new Statement("DELETE FROM clan_member WHERE profile_id = $1 AND clan = $2", row.ProfileId, clan.Id)),
            .. roster.Except(old).Select(row => new Statement("INSERT OR REPLACE INTO clan_member VALUES ($1, $2, $3)", row.ProfileId, clan.Id, row.Since)),
        ];
    }

    /// <remarks>A computer player who asks to join stays in the old clan meanwhile.</remarks>
    private static List<(string ProfileId, long Since)> RosterOf(StoredClan clan) =>
    [
        .. clan.Members.Select(static member => (member.ProfileId, 0L)),
        .. from wish in clan.Applicants
           where ComputerPlayers.NumberOf(wish.Data.candidateProfileId) is null
           select (wish.Data.candidateProfileId, long.MaxValue),
    ];
}
