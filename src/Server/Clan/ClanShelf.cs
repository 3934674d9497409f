using Newtonsoft.Json;
using ZOLT.Data.ClanNext;

namespace ZOLT.Server;

/// <summary>The stored clans as one action sees them: with what it has changed, though that is not on the disk yet.</summary>
/// <remarks>Clans are put back only within <see cref="ClanBoard.AloneAsync"/>.</remarks>
internal sealed class ClanShelf(ServerDatabase database)
{
    /// <remarks>A person who only asks to join stands among the members with a time that never comes.</remarks>
    public const string Schema = """
        CREATE TABLE IF NOT EXISTS clan (id TEXT PRIMARY KEY, json TEXT NOT NULL) WITHOUT ROWID;
        CREATE INDEX IF NOT EXISTS clan_sign ON clan (
            json_array_length(json, '$.Members'), json_extract(json, '$.Data.type'), json_extract(json, '$.Data.minTier'),
            json_extract(json, '$.Members[0].Computer'), json_extract(json, '$.Data.clanName')) WHERE json_valid(json);
        CREATE TABLE IF NOT EXISTS clan_member (profile_id TEXT PRIMARY KEY, clan TEXT NOT NULL, since INTEGER NOT NULL) WITHOUT ROWID;
        """;

    /// <summary>Its index answers, so that looking for some clans does not read all of them.</summary>
    private const string Signs = """
        SELECT id, json_array_length(json, '$.Members'), json_extract(json, '$.Data.type'), json_extract(json, '$.Data.minTier'),
            json_extract(json, '$.Members[0].Computer'), json_extract(json, '$.Data.clanName') FROM clan WHERE json_valid(json)
        """;

    /// <summary>The clans that the action has met, as text; null for one that it has dissolved.</summary>
    private readonly Dictionary<string, string?> texts = [];
    private readonly HashSet<string> changed = [];

    public bool IsEmpty => database.Query("SELECT 1 FROM clan LIMIT 1", static _ => true).Count == 0;

    /// <summary>What can be told of the stored clans without opening them.</summary>
    public List<ClanSign> List() => database.Query(Signs, static row => new ClanSign(
        row.GetString(0), row.GetInt32(1), (ClanType)row.GetInt32(2), row.GetInt32(3), !row.IsDBNull(4), row.IsDBNull(5) ? "" : row.GetString(5)));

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

        if (id is null || texts[id] is not { } text)
        {
            return null;
        }

        StoredClan clan = JsonConvert.DeserializeObject<StoredClan>(text)!;
        clan.Id = id;
        return clan;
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

/// <summary>A stored clan from afar.</summary>
/// <param name="Id">Its name on the shelf.</param>
/// <param name="Members">How many they are.</param>
/// <param name="Type">How players join.</param>
/// <param name="MinTier">The league that it asks for.</param>
/// <param name="IsOfComputers">Its first member is a computer player.</param>
/// <param name="Name">What it calls itself.</param>
internal sealed record ClanSign(string Id, int Members, ClanType Type, int MinTier, bool IsOfComputers, string Name);
