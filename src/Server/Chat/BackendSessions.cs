/*
 * Stores each session as one JSON row and lets players open, join, leave and stop it by form
 * actions. AnswerAsync is the way in: behind a semaphore it starts or lists sessions itself, and
 * for other actions loads the session, checks Admits and hands it to ActAsync. What is loaded is a
 * copy, so a change counts only once Store is committed. The lines of a session's buckets lie on
 * the ChatBoard, under the name that FindChannel gives to those who have joined.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace ZOLT.Server;

/// <summary>Sessions that players open among themselves, beside those that clans have anyway.</summary>
/// <remarks>Who is not let into a session is told that there is none.</remarks>
internal sealed class BackendSessions(GameServices services)
{
    /// <summary>
    /// The queries look into json by the paths $.Owner and $.Joined, so these properties of Session
    /// can't be renamed without breaking stored rows.
    /// </summary>
    public const string Schema = "CREATE TABLE IF NOT EXISTS backend_session (id TEXT PRIMARY KEY, json TEXT NOT NULL) WITHOUT ROWID;";

    private const int MostOwned = 10;
    private const int MostBuckets = 5;
    private const int MostNamed = 100;
    private const long LongestLife = 7 * TimeSpan.SecondsPerDay;

    /// <summary>A change reads a session and writes it back.</summary>
    private readonly SemaphoreSlim oneAtATime = new(1);

    /// <summary>Under which name the lines of a bucket lie on the chat's board; null for who may not use it.</summary>
    public string? FindChannel(string profileId, string sessionId, string bucket) =>
        Find(sessionId) is { } session && session.Joined.Contains(profileId) && session.Buckets.Exists(known => known.id == bucket)
            ? ChannelOf(sessionId, bucket)
            : null;

    /// <param name="cluster">The host under which the player has reached this server.</param>
    public async Task<JToken> AnswerAsync(string profileId, BackendForm form, string cluster)
    {
        // Held from reading to commit: of two joins at the same time, the later write would
        // otherwise wipe out the earlier one.
        await oneAtATime.WaitAsync();
        try
        {
            // The actions are awaited inside the try, so the semaphore is not released before
            // their commit is done. A missing session and one that does not admit the player both
            // fall through to the same refusal.
            return form["action"] switch
            {
                "clusters" => new JObject { ["clusters"] = new JArray(cluster) },
                "start" => await StartAsync(profileId, form, cluster),
                "list" => new JArray(Living("EXISTS (SELECT 1 FROM json_each(s.json, '$.Joined') WHERE value = $1)", profileId)
                    .Select(session => Name(session, cluster))),
                _ when Find(form["game_session_id"]) is { } session && session.Admits(profileId) => await ActAsync(session, profileId, form, cluster),
                _ => BackendForm.Refuse("There is no such session"),
            };
        }
        finally
        {
            oneAtATime.Release();
        }
    }

    private static string ChannelOf(string sessionId, string bucket) => $"{sessionId}/{bucket}";

    private static JObject Name(Session session, string cluster) => new() { ["game_session_id"] = session.Id, ["cluster"] = cluster };

    /// <summary>Lists come in brackets, with or without quotes around their ids.</summary>
    private static string[] Ids(string list) => list.Split(['[', ']', ',', '"'], StringSplitOptions.RemoveEmptyEntries);

    /// <summary>
    /// Writes the whole session over the row with the same id, or adds the row if there is none.
    /// </summary>
    private static Statement Store(Session session) =>
        new("INSERT OR REPLACE INTO backend_session VALUES ($1, $2)", session.Id, JsonConvert.SerializeObject(session));

    /// <summary>
    /// The lines lie in another table under names made from the bucket ids, so they have to be
    /// cleared while the session's bucket list is still at hand.
    /// </summary>
    private static Statement[] Remove(Session session) =>
    [
        new("DELETE FROM backend_session WHERE id = $1", session.Id),
        .. session.Buckets.Select(bucket => ChatBoard.Clear(ChannelOf(session.Id, bucket.id))),
    ];

    private static JObject Describe(Session session, string cluster) => JObject.FromObject(new
    {
        status = "open",
        cluster,
        owner = session.Owner,
        product = session.Product,
        portal = session.Portal,
        created = ChatBoard.DateOf(session.Created),
        expiration = ChatBoard.DateOf(session.Expires),
        allowed = session.Allowed,
        joined = session.Joined,
        banned = session.Banned,
        matchmacking = session.Matchmaking,
        game_session_id = session.Id,
    });

    private async Task<JToken> StartAsync(string profileId, BackendForm form, string cluster)
    {
        // Expired sessions are still among these. They don't count towards the limit: with 12
        // owned and 3 expired, 9 are left and a tenth may begin.
        List<Session> owned = Read("json_extract(s.json, '$.Owner') = $1", profileId);
        List<Session> over = owned.FindAll(session => session.Expires <= services.Now);
        string[] allowed = Ids(form["allowed"]);
        if (owned.Count - over.Count >= MostOwned || allowed.Length > MostNamed)
        {
            return BackendForm.Refuse("Too many sessions or players");
        }

        // Seconds, held between 1 and 604800 (7 days); what can't be read as a number gets the 7
        // days.
        long life = long.TryParse(form["expiration"], out long asked) ? Math.Clamp(asked, 1, LongestLife) : LongestLife;
        // The owner has joined from the start but is not added to the allowed, since Admits lets
        // owners in anyway.
        Session begun = new(
            $"session-{services.Options.Chance.NewId():N}", profileId, form["productid"], form["portal"], form["matchmaking"],
            services.Now, services.Now + life, [.. allowed], [profileId], [], []);
        // The owner's expired sessions and their lines are cleared away in the same commit that
        // stores the new one.
        await services.Database.CommitAsync([.. over.SelectMany(Remove), Store(begun)]);
        return Name(begun, cluster);
    }

    /// <summary>
    /// Expects a session that Admits has already passed for this player. Cases that return leave
    /// the stored row as it is or remove it; those that break have changed the copy and go on to
    /// Store.
    /// </summary>
    private async Task<JToken> ActAsync(Session session, string profileId, BackendForm form, string cluster)
    {
        (bool isOwner, bool hasJoined) = (session.Owner == profileId, session.Joined.Contains(profileId));
        switch (form["action"])
        {
            case "info":
                return Describe(session, cluster);
            case "bucket_list" when hasJoined:
                return JArray.FromObject(session.Buckets);
            case "stop" when isOwner:
                await services.Database.CommitAsync(Remove(session));
                return Name(session, cluster);
            // Needs no condition of its own, as Admits has been asked before. Joining twice
            // changes nothing, because Joined is a set.
            case "join":
                session.Joined.Add(profileId);
                break;
            case "leave" when hasJoined:
                session.Joined.Remove(profileId);
                break;
            case "ban" when isOwner:
                // Only allowed players can be banned, and never the owner: with a and b allowed,
                // [a,c] bans a alone. The banned stay in Allowed, but Admits looks at both sets.
                session.Banned.UnionWith(Ids(form["banned"]).Intersect(session.Allowed).Except([profileId]));
                // Without this a banned player would still get a channel from FindChannel, which
                // asks only whether they have joined.
                session.Joined.ExceptWith(session.Banned);
                break;
            case "bucket_create" when hasJoined && session.Buckets.Count < MostBuckets && form["bucket"] is { Length: > 0 } bucket:
                // A known id is replaced rather than doubled. Lines already said there stay, since
                // the channel's name does not change.
                session.Buckets.RemoveAll(known => known.id == bucket);
                session.Buckets.Add(new(bucket, form["rights"] is { Length: > 0 } rights ? rights : "rw", form["type"]));
                break;
            // Also reached when an action is known but its condition fails, such as stop by
            // somebody who is not the owner.
            default:
                return BackendForm.Refuse("That can't be done here");
        }

        await services.Database.CommitAsync([Store(session)]);
        return Name(session, cluster);
    }

    private Session? Find(string sessionId) => Living("s.id = $1", sessionId).SingleOrDefault();

    private List<Session> Living(string condition, string value) => Read(condition, value).FindAll(session => session.Expires > services.Now);

    /// <summary>
    /// The condition becomes part of the SQL text, so it must be fixed text from this class; what a
    /// player sends goes in as $1. LetterForLetter keeps texts that look like dates unchanged.
    /// </summary>
    private List<Session> Read(string condition, string value) => services.Database.Query(
        $"SELECT s.json FROM backend_session s WHERE {condition}",
        static row => JsonConvert.DeserializeObject<Session>(row.GetString(0), ChatBoard.LetterForLetter)!,
        value);

    /// <summary>
    /// The names are lower case because bucket_list sends these records out as they are.
    /// </summary>
    private sealed record StoredBucket(string id, string rights, string type);

    private sealed record Session(
        string Id, string Owner, string Product, string Portal, string Matchmaking, long Created, long Expires,
        HashSet<string> Allowed, HashSet<string> Joined, HashSet<string> Banned, List<StoredBucket> Buckets)
    {
        /// <summary>
        /// With nobody allowed, only the owner gets in.
        /// </summary>
        public bool Admits(string profileId) => profileId == Owner || (Allowed.Contains(profileId) && !Banned.Contains(profileId));
    }
}
