/*
 * Turns operations on one backend session into form requests, and each reply into a callback.
 * Creating and listing buckets goes to the session service whose address the manager holds; stop,
 * info, leave and ban go to the session's own cluster, so they need one. A bucket gets this
 * session and builds its own requests through the same helper. Buckets become known here only once
 * a reply has confirmed or listed them.
 */
using Vantor;

namespace ZOLT;

/// <summary>A group of players at the backend, with the buckets that are known in it.</summary>
/// <remarks>Callbacks get the words of an error, or null.</remarks>
/// <param name="cluster">The address of the servers that hold it.</param>
public sealed class GameSession(string? id, string? cluster)
{
    private readonly Dictionary<string, Bucket> known = [];

    public string? id { get; } = id;

    public string? cluster { get; } = cluster;

    public IReadOnlyDictionary<string, Bucket> buckets => known;

    private static GameLog Log => GameEngine.Current.Log;

    private static string SessionService => GameEngine.Current.Part<GameSessionManager>().GetSessionURL();

    /// <summary>
    /// Does nothing, and calls nobody, when the session has no id.
    /// </summary>
    public void CreateBucket(string bucketId, BucketType type, Action<string?, GameSession> done, string? rights = null)
    {
        if (id is null)
        {
            return;
        }

        Request(SessionService, "bucket_create").AddField("type", Bucket.BucketTypeToString(type)).AddField("bucket", bucketId)
            .AddGiven("rights", rights).Send(result =>
            {
                // A reply without a refusal must still name a session to count as success. Only a
                // refusal gets the "An error occured" wording; a failed exchange passes its own
                // words on.
                string? error = result.FindFailure(static (error, reason) => $"An error occured : {error} Reason : {reason}")
                    ?? (result.Read<CreateBucketJson>()?.game_session_id is null ? "game_Session_id not found in json" : null);
                if (error is null)
                {
                    // Takes the place of a bucket with the same id; the new one starts reading at
                    // index 1 with no messages.
                    known[bucketId] = new Bucket(bucketId, rights, type, this);
                }

                done(error, this);
            });
    }

    /// <summary>Learns the session's buckets.</summary>
    public void ListBucket(Action<string?>? done) => Request(SessionService, "bucket_list").Send(result =>
    {
        // Null for a refusal, since an object doesn't parse as an array; the loop then adds
        // nothing and the last line reports why.
        ListBucketJson[]? listed = result.Read<ListBucketJson[]>();
        foreach (ListBucketJson bucket in listed?.Where(static bucket => bucket.id is not null) ?? [])
        {
            BucketType type = bucket.type?.Contains("log") == true ? BucketType.BUCKET_LOG : BucketType.BUCKET_OBJECT;
            // Entries are added or replaced, so a known bucket that the reply lacks stays.
            known[bucket.id!] = new Bucket(bucket.id!, bucket.rights, type, this);
        }

        done?.Invoke(listed is null ? result.FindFailure() ?? VarnixResult.Unreadable : null);
    });

    /// <param name="done">Hears whether the session is closed.</param>
    public void Stop(Action<bool>? done)
    {
        Log.Debug("[GameSession][Stop]");
        Request(cluster!, "stop").Send(result => done?.Invoke(result.Read<CreateBucketJson>()?.game_session_id is not null));
    }

    /// <param name="done">Gets a refusal as a record whose error is set.</param>
    public void GetVarnixInfo(Action<string?, SessionInfoJson?> done) =>
        Request(cluster!, "info").Send(result => done(result.Error, result.Read<SessionInfoJson>()));

    public void Leave(Action<string?> done) =>
        Request(cluster!, "leave").Send(result => done(FindFailure(result, "error while leaving the session: ")));

    public void Ban(string[] ids, Action<string?> done) =>
        Request(cluster!, "ban").AddField("banned", $"[{string.Join(',', ids)}]").Send(result => done(FindFailure(result, "")));

    internal VarnixRequest Request(string address, string action) =>
        new VarnixRequest(address).AddField("action", action).AddField("game_session_id", id);

    /// <summary>
    /// The reply must name this very session: for id "7", a reply with "8" yields the prefix and
    /// the raw text. Failures and refusals come without the prefix.
    /// </summary>
    private string? FindFailure(VarnixResult result, string beforeText) =>
        result.FindFailure() ?? (result.Read<CreateBucketJson>() is { } reply && reply.game_session_id == id ? null : beforeText + result.Text);
}
